import { badgeOf } from '../../../src/game/data/starRules';
import { Template } from '../../../src/game/data/Template';
import { BAG_TYPE_CAILIAO } from '../../../src/game/object/ItemField';
import type { TestGame } from '../../../server/testGame';
import type { Habit } from '../Life';

/** Stars who get a car, and how many times its price somebody needs to have. */
const DRIVERS = 5;
const RICH = 3;

/** Buys a car for the best stars, builds it up with the parts that there are, and paints it with what is left. */
function lookAfterCar(game: TestGame, index: number): void {
  const { starMgr } = game.app;
  const star = () => starMgr.getStarBYIndex(index)!;
  const [, price] = Template.getConfigTempById(1).mx_zj_jihuo;
  if (!starMgr.checkCarOpen()) return;
  if (!starMgr.checkCarActive(star()) && game.app.player!.GetDiamond() > RICH * price) game.ask((network) => network.call_activate_mount(index));
  if (!starMgr.checkCarActive(star())) return;
  for (;;) {
    if (starMgr.checkCarJinJie(star())) game.ask((network) => network.call_upgrade_mount_stage(index));
    else if (starMgr.checkCarGaiZhuang(star())) game.ask((network) => network.call_upgrade_mount(index));
    else break;
  }
  const block = game.app.player!.GetCurJieQu();
  for (const { id, cailiao, lim_jiequ } of Template.data.tb_skin) {
    const isSold = cailiao.length > 0 && lim_jiequ <= block && !star().getCarList().includes(id);
    if (isSold && game.app.itemMgr.checkItemCount(cailiao, BAG_TYPE_CAILIAO)) game.ask((network) => network.call_buy_mount_skin(index, id));
  }
}

/** Wins the hearts of stars, forges their badges, and puts cars under the best. */
export const habit: Habit = {
  visit(game) {
    const { starMgr } = game.app;
    starMgr.starList.forEach(({ index, starId }, place) => {
      const star = () => starMgr.getStarBYIndex(index)!;
      while (starMgr.starCanShenZao(star())) game.ask((network) => network.call_haogan_star(starId));
      while (starMgr.checkHuiZhang(star())) game.ask((network) => network.call_star_badge_up(starId, 0));
      if (place < DRIVERS) lookAfterCar(game, index);
    });
  },
  news({ app: { starMgr } }) {
    const best = (value: (index: number) => number): number => Math.max(0, ...starMgr.starList.map(({ index }) => value(index)));
    const badge = badgeOf(best((index) => starMgr.GetStarBadgeLv(index)));
    const measures = { favour: best((index) => starMgr.GetStarFriendlyLv(index)), 'car stage': best((index) => starMgr.GetStarMountStage(index)), 'skins of a car': best((index) => starMgr.getStarBYIndex(index)!.getCarList().length), badge: badge.streng_id };
    return Object.entries(measures).flatMap(([what, value]) => (value ? [`${what} ${value}`] : []));
  },
};
