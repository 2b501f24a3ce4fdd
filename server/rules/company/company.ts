/*
 * Raises a player's company buildings one level at a time and hands out gifts for the size
 * reached. A build request is checked, then paid, and only then stored; buildings that follow
 * others catch up next, and quests, stars, the director, production and the share price are dealt
 * with after that. Bricks spent on building add up to the size that the gifts ask for.
 */
import { buildingRow, followers, unlockedBy } from '../../../src/game/data/company/companyRules';
import { item } from '../../../src/game/data/item';
import { valueIn } from '../../../src/game/data/pairs';
import { Template, type Row } from '../../../src/game/data/Template';
import { BUILT } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { stir } from './prices';
import { claim } from '../claims';
import { setDirector } from '../director/directorRecords';
import type { Hooks } from '../hooks';
import { pay } from '../items';
import { dealOrder } from './production';
import { reach, type Deed } from '../quest/progress';
import { setAttributes, signedStars } from '../star/starRecords';
import { needSystem } from '../systems';

/** What quests call the levels of the first buildings. */
const deeds: readonly Deed[] = ['office', 'artists', 'directors', 'market', 'publicity'];
const ARTISTS = 1;
const DIRECTORS = 2;
/** Percent by which a building lifts the price of the company. */
const GROWN = 1;
/** The news of that: a row of tb_qy_word. */
const TALLER = 5;

/** Lets those buildings grow that nobody builds. */
function growFollowers({ data }: Player): void {
  for (const { building, follows, behind } of followers) {
    // With the leading building at level 5 and behind at 2 this gives 3; at level 1 it gives 0,
    // not -1.
    const level = Math.max(0, data.GetQiYeBuildLevel(follows) - behind);
    // A follower that is already further is left as it is, never lowered.
    if (level > data.GetQiYeBuildLevel(building)) data.SetQiYeBuildLevel(building, level);
  }
}

export const company: Rules = {
  qiye_build(player, { type }) {
    const { data } = player;
    const level = data.GetQiYeBuildLevel(type) + 1;
    const row = buildingRow(type, level);
    // Without a row there is no such next level. Followers are refused because their level is
    // derived in growFollowers, not bought.
    if (!row || followers.some(({ building }) => building === type) || data.GetCurJieQu() < row.dw_limt) throw new Refusal();
    if (!row.dw_limt) needSystem(player, unlockedBy[type]!);
    pay(player, row.add_cost);
    data.SetQiYeBuildLevel(type, level);
    growFollowers(player);
    data.SetQiYeGuiMoExp(data.GetQiYeGuiMoExp() + valueIn(row.add_cost, item.brick));
    // Types from 5 on have no entry in deeds and count only as 'building'.
    if (deeds[type]) reach(player, deeds[type], level);
    reach(player, 'building', level);
    if (type === ARTISTS) for (const star of signedStars(player)) setAttributes(player, star);
    if (type === DIRECTORS) setDirector(player);
    if (!data.GetQiYeShengChanId()) dealOrder(player);
    stir(player.world, player.id, GROWN, TALLER);
    player.tell(BUILT, [type, level]);
  },

  /** The gift for a company that has grown so far. */
  qiye_guimo: claim<{ id: number }, Row<'tb_qy_guimo'>>({
    row: ({ id }) => Template.getQy_guimoTempById(id),
    ready: ({ data }, { target }) => data.GetQiYeGuiMoExp() >= target,
    mark: ['QiYeGuiMoFlag', ({ id }) => id],
    reward: (_player, { award }) => award,
  }),
};

/**
 * Followers also catch up on entering, without waiting for the next build.
 */
export const companyHooks: Hooks = { enter: growFollowers };
