import { guideSteps } from '../../../src/game/data/guide/guideSteps';
import { item } from '../../../src/game/data/item';
import { heed } from '../../calendar';
import type { Player } from '../../Player';
import { LAST_CUP } from '../awards/awards';
import { beginFilms } from '../film/filmScripts';
import type { Hooks } from '../hooks';
import { give } from '../items';
import { setAttributes, signStar } from '../star/starRecords';

/** Cells of each bag. */
const CELLS = 100;
const ROSTER = 20;
/** Numbers of players begin here. */
const FIRST_NUMBER = 100001;

/** What somebody holds at the beginning, as pairs of item and count. */
const PURSE = [item.diamonds, 300, item.dollars, 50_000, item.filmCard, 3, item.drawTicket, 1];
/** Whom the tutorial would have won for the player, and how well it would have taught them: men and women, young and old, of all countries and grades. */
const CREW = [17, 35, 12, 25, 2, 16, 14, 29, 5];
const CREW_LEVEL = 5;

/** Slot of the client's notes: the town shows its buttons one by one. */
const FIRST_SHOW = 8;

/** The last award of a day. */
const LAST_AWARD = 11;

/** Everything that a new player begins with. */
export function beginProfile(player: Player): void {
  const { data, star, world } = player;
  const players = world.object('globalobject', 'global');
  data.SetPlayerId(`${FIRST_NUMBER + players.GetPlayerNum()}`);
  players.SetPlayerNum(players.GetPlayerNum() + 1);
  data.SetRegTime(world.seconds);
  data.SetOnlineTime(1);
  // As if they had been there when each hour struck last: the game tells from it when the next one brings something.
  for (let hour = 0; hour < 24; hour++) heed(player, hour);
  // The first awards that call a player are those of the next day: now the tutorial does.
  data.SetSeeWinAwardInfo(LAST_AWARD);
  data.SetSeeAoSiKaAwardInfo(LAST_CUP);
  data.SetLevel(1);
  data.SetVip(1);
  data.SetCurJieQu(1);
  data.SetZhuXianId(1);
  data.SetItemGrid(CELLS);
  data.SetCaiLiaoGrid(CELLS);
  data.SetHeTongGrid(CELLS);
  data.SetStarGrid(ROSTER);
  give(player, PURSE);
  beginFilms(player);

  if (world.options.tutorial) return player.clientdata.SetUInt32(FIRST_SHOW, 1);
  data.SetNewYinDaoId(guideSteps.GUID_TYPE_END);
  for (const id of CREW) {
    signStar(player, id);
    star.SetStarLv(id - 1, CREW_LEVEL);
    setAttributes(player, id);
  }
}

export const profileHooks: Hooks = { ahead: { RegTime: 0 } };
