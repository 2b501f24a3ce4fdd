import type { TestGame } from '../../support/TestGame';
import { challengeOf, challengeTicket, isChallengeOpen } from '../../../src/game/data/event/filmChallenge';
import type { Row } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { BIT_IS_PVE_WIN } from '../../../src/game/object/PlayerDataField';
import type { Habit } from '../Life';

/** Packs that let the film take a tenth less. The first holds its lead, who is dear. */
const PACKS = [2, 3];
const TENTH = 0.9;

const challengeIn = ({ app }: TestGame): Row<'tb_kf_pve'> | null => challengeOf(app.player!, app.sync.serverTimeBys);

/** The script that still has to be shot today; 0 for none. */
export const wantedScript = (game: TestGame): number => (game.app.player!.GetPveFilmId() ? 0 : (challengeIn(game)?.juben_id ?? 0));

/** Takes the challenge on, helps where little is missing, and takes what it brings: before and after each film. */
export function takeChallenge(game: TestGame): void {
  const { filmMgr, sync } = game.app;
  const player = game.app.player!;
  if (!player.GetPveId() && isChallengeOpen(player, sync.serverTimeBys)) game.ask((network) => network.call_start_pve());
  const row = challengeIn(game);
  if (!row) return;
  const isWon = (): boolean => player.GetPlayerBit(BIT_IS_PVE_WIN);
  for (const pack of PACKS) {
    const isNear = player.GetPveFilmId() === row.juben_id && player.GetTodayTicket() >= TENTH * challengeTicket(row, player);
    const isSold = player.GetPveGiftByte(pack - 1) < vipRow(player.GetVip()).pve_vip[pack - 1];
    if (isNear && !isWon() && isSold && player.GetDiamond() >= row.gift_price[pack - 1]) game.ask((network) => network.call_pve_buy_gift(pack));
  }
  if (isWon() || filmMgr.isLeadReady(row)) game.ask((network) => network.call_win_pve());
}

export const habit: Habit = {
  visit: takeChallenge,
  news: ({ app }) => (app.player!.GetPveFinishInfo() ? [`film challenge ${app.player!.GetPveFinishInfo()} passed`] : []),
};
