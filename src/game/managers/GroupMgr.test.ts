/*
 * Checks the group manager from the player's side: `game.change` alters the data of a server world
 * that the test holds itself, and the expectations read what the manager makes of it. Tables and
 * texts are loaded once, but each test gets a new game and world, so no group or clock carries
 * over. Tests that need a group call `begin` first. It puts the player at place 1, so a 1 passed
 * to the member setters or listed in a line-up is the player, and 0 is the chairman.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { found, join, leave, membership } from '../../../server/rules/groups/membership';
import { personFrom, town } from '../../../server/people';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../../server/World';
import { Clock } from '../../base/Clock';
import { L } from '../../utils/L';
import { ROBOT_GUID, type BattleEnemyInfo } from '../data/groups/groupRecords';
import { loadTables } from '../../../test/support/tables';
import { GlobalDef } from '../object/GlobalDef';
import { GroupMgr } from './GroupMgr';

/**
 * Months count from 0, so this is 6 March at 07:59 local time, one minute before the matching at
 * eight.
 */
const SATURDAY = new Date(2027, 2, 6, 7, 59).getTime();

let game: TestGame;
let groups: GroupMgr;
beforeAll(() => {
  loadTables();
  L.loadLangs('186:《{0}》\r\n26:二\r\n30:六\r\n986:周{0}08:00匹配');
});
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(SATURDAY) }));
  groups = game.app.groupMgr;
  game.app.guideMgr._is_open_gm = true;
});

/** The player joins a group of the town, whose chairman has the first place. */
function begin(): void {
  game.change(({ world, data }) => {
    data.SetCurJieQu(8);
    const group = found(world, { name: '银河', icon: 1, level: 4, chairman: town(world)[100] });
    join(group, personFrom(game.player));
  });
}
/**
 * Looks the group up anew at each call, because a test may found a second one. It fails if the
 * player has no group.
 */
const group = () => membership(game.player)!.group;

it('tells that the group has come, and later which places have changed, each once', () => {
  const heard: unknown[] = [];
  groups.on(GroupMgr.GROUP_INFO_CHANGE, () => heard.push('group'));
  groups.on(GroupMgr.CHANGED, (places: number[]) => heard.push(places));
  // Listens before the player has a group, so the member object of a place must exist while the
  // place is empty and stay the same one when somebody takes it.
  groups.getMemberByIdx(1)!.__on('changed', ({ index }) => heard.push(index));
  begin();
  // `splice(0)` empties the list as well, so the later expectation sees only what comes after the
  // joining.
  expect([heard.splice(0), groups.myIndex]).toEqual([['group'], 1]);
  game.change(() => {
    const { data } = group();
    data.SetMemberGuFen(1, 70);
    data.SetMemberFightJuBen(1, '{"id":3,"name":"月亮","ticket":5}');
    data.SetMemberHypeCount(0, 2);
  });
  // No member changes here, yet CHANGED still fires, with an empty list. Before it, two setters
  // for place 1 gave a single 1, followed by [0, 1] for both places.
  game.change(() => group().data.SetExp(9));
  expect([heard, groups.getGufenByIndex(), groups.myFightJuBen?.name]).toEqual([[1, [0, 1], []], 70, '月亮']);
});

it('forgets a group that has let the player go while the connection was gone', () => {
  begin();
  game.network.close();
  game.world.clock.advance(100);
  game.world.act(() => leave(group(), 1));
  // The manager still believes in the group, since nothing reaches it until the player enters
  // again.
  expect(groups.is_creat).toBe(true);
  game['enter']('Ada');
  expect([groups.is_creat, groups.getMyMemberInfo(), groups.allMember]).toEqual([false, null, []]);
  begin();
  expect([groups.is_creat, groups.myIndex]).toEqual([true, 1]);
});

it('lets the player apply to a group again after half an hour', () => {
  groups.setApplyGroupTime('a');
  game.sleep(0.49);
  expect([groups.checkApply('a'), groups.checkApply('b'), groups.getApplyGroupTime('a') !== null]).toEqual([false, true, true]);
  game.sleep(0.01);
  expect([groups.checkApply('a'), groups.getApplyGroupTime('a')]).toEqual([true, null]);
});

it('names the day of the next battle, which changes at eight', () => {
  expect(groups.battlePiPeiStr).toBe('周六08:00匹配');
  // At eight sharp the matching of that day no longer counts, so the text moves on from Saturday
  // to Tuesday.
  game.world.clock.advance(60_000);
  expect(groups.battlePiPeiStr).toBe('周二08:00匹配');
});

it('adds up the films that fight, with what lifts them', () => {
  begin();
  game.change(() => {
    const { data } = group();
    // Nobody holds place 7: it adds nothing to the takings and is left out of the list, but keeps
    // its rank, so the chairman comes third. The takings are (100 + 333) * 136 / 100 = 588.88,
    // rounded down to 588.
    data.SetJiTuanBuZhen('[1,7,0]');
    data.SetMemberFightJuBen(0, '{"id":4,"name":"太阳","ticket":333}');
    data.SetMemberFightJuBen(1, '{"id":3,"name":"月亮","ticket":100}');
    data.SetHypeExp(30);
    data.SetItemSkills(0, 9);
    data.SetItemSkills(1, 2);
  });
  // Six percent for the hype, thirty for a tool that was used up; two seats more.
  expect([groups.battlePiaoFangAdd, groups.battleTotalPiaoFang, groups.battleAddNum, groups.battleTotalNum]).toEqual([36, 588, 2, 8]);
  expect(groups.battleMenberInfo.map(({ rank, name, is_my, index }) => [rank, name, is_my, index])).toEqual([
    [1, '《月亮》', true, 1],
    [3, '《太阳》', false, 0],
  ]);
});

const rival: BattleEnemyInfo = { guid: '1002_1', name: 'B', lv: 3, icon_id: 1, ticket: 5, hype_exp: 0, use_tool1: 0, num: 2, add_num: 0 };

// Columns after the title: rival, points, what the player has seen (0 nothing, 1 the rival, 2 the
// result), pages opened in order, and what the player has seen afterwards. Points above 0 mean
// that the battle is decided.
it.each([
  ['shows a new rival first', rival, 0, 0, ['general 176', 'general 174'], 1],
  ['leads on where nobody was found', { ...rival, guid: ROBOT_GUID }, 0, 0, ['general 174'], 1],
  ['leads on when the rival is known', rival, 0, 1, ['general 174'], 1],
  ['shows how the battle went', rival, 700, 1, ['general 178'], 2],
  ['says that it was won without a rival', { ...rival, guid: ROBOT_GUID }, 700, 0, ['general 177 [object Object]'], 2],
  ['leads on when the result was seen', rival, 700, 2, ['general 174'], 2],
  ['leads on before there is any battle', undefined, 0, 0, ['general 174'], 0],
])('the way to the battle %s', (_, enemy, points, state, pages, then) => {
  begin();
  game.change(() => {
    const { data } = group();
    data.SetJiTuanPiPeiInfo(enemy ? JSON.stringify(enemy) : '');
    data.SetFightJiFen(points);
    data.SetMemberFightClientState(1, state);
  });
  // Drops the pages opened during the preparation, so that only those of `enterBattle` are
  // compared.
  game.shown.length = 0;
  game.ask(() => groups.enterBattle());
  // The page of a new rival leads on to the battle only when it is closed, so 174 follows 176
  // here.
  game.closing.splice(0).forEach((close) => close());
  expect([game.shown, groups.GetMemberFightClientState(1)]).toEqual([pages, then]);
});

// The player's place 1 is in none of the line-ups, as somebody who already fights isn't called. No
// points are set either, so an unseen result can't be what calls.
it.each([
  ['a seat is free', [0, 2], 50, true],
  ['every seat is taken', [0, 2, 3, 4, 5, 6, 7, 8], 50, false],
  ['the player has shown no film', [0], 0, false],
])('calls to the battle: %s', (_, lineUp, film, calls) => {
  begin();
  game.change(({ world, data }) => {
    world.object('globalobject', 'global').SetJiTuanFightState(GlobalDef.JITUANFIGHT_TYPE_PIPEI);
    group().data.SetJiTuanPiPeiInfo(JSON.stringify(rival));
    group().data.SetJiTuanBuZhen(JSON.stringify(lineUp));
    data.SetMaxMovieId(film);
  });
  expect(groups.canbattleBaoMing).toBe(calls);
});
