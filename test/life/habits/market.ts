import { FINAL, wonCities } from '../../../src/game/data/market/marketRules';
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import type { TestGame } from '../../support/TestGame';
import type { Habit } from '../Life';

/** A rival may be so many times as strong, if there is money for several such fights. */
const RISK = 1.2;
const RESERVE = 4;

/** Whether the next wave of the campaign can be won without hurting. */
function isWorthIt({ app }: TestGame): boolean {
  const { marketMgr, starMgr } = app;
  const player = app.player!;
  const wave = Template.getGuanqiaTempById(player.GetMarketId());
  if (!wave || Template.getCityTempById(wave.id_city)!.limit > player.GetCurJieQu() || marketMgr.tickets < wave.cost) return false;
  const score = marketMgr.calcStarScore(starMgr.starListUnsort);
  return wave.id_guanqia === FINAL ? score >= wave.pingfen : wave.pingfen <= RISK * score && player.GetDollar() > RESERVE * wave.meijin;
}

/** Goes as far in the market campaign as tickets and stars allow. */
export const habit: Habit = {
  visit(game) {
    if (!game.app.guideMgr.isSysOpen(systems.SYS_OPEN_SHICHANG)) return;
    while (isWorthIt(game)) game.ask((network) => network.call_signed(0));
    if (game.app.player!.GetMarketAwardId()) game.ask((network) => network.call_sponsor_award());
  },
  news({ app }) {
    const [city] = wonCities(app.player!.GetMarketId());
    return city ? [`city ${city} won`] : [];
  },
};
