/*
 * Plays the client's managers against a server world that runs in the same process, moved by a
 * clock that the tests turn themselves. Before each test a fresh game is built, and the shared
 * variables then point at its tutorial manager and its notes. A test changes the player on the
 * server's side, lets time pass where messages or timers need it, and then compares what both
 * sides hold. Pages and tips that came up are read from the game's list of lines, such as "top 63"
 * for page 63 on the top layer, so the order in which they appear is tested too.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { questCounters } from '../../../content/tables/counters';
import type { Player } from '../../../server/Player';
import { countOf, give, pay } from '../../../server/rules/items';
import { MIDDAY } from '../../../test/support/midday';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../../server/World';
import { Clock } from '../../base/Clock';
import { L } from '../../utils/L';
import { guideSteps } from '../data/guide/guideSteps';
import { pointsNeeded } from '../data/film/filmRules';
import { item } from '../data/item';
import { advancement } from '../data/star/starRules';
import { Template, type TableData } from '../data/Template';
import { loadTables } from '../../../test/support/tables';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { GuideMgr } from './GuideMgr';

const { GUID_TYPE_END } = guideSteps;
const { CLIENTDATA_FINISH_SYS_BIT_STAR } = ClientDataRemoteMgr;

let game: TestGame;
let guide: GuideMgr;
let notes: ClientDataRemoteMgr;
/**
 * Replaces all three shared variables, so whatever a test took from the former game is stale after
 * a second start. The list of lines is emptied last: what came up while the game was being built
 * doesn't count.
 */
const start = (tutorial = false) => {
  game = new TestGame(new World({ clock: new Clock(MIDDAY), tutorial }));
  ({ guideMgr: guide, clientDataRemoteMgr: notes } = game.app);
  game.shown.length = 0;
};
beforeAll(() => L.loadLangs('84:火星市\r\n205:第{0}档\r\n531:未解锁\r\n987:升档可开启'));
// Several tests put tables of their own into Template; without loading them anew, a table cut down
// to one row would reach the tests behind it.
beforeEach(() => {
  loadTables();
  start();
});

it('writes notes at once, and reads what the server says', () => {
  const heard: number[] = [];
  notes.AddListen(24, heard, (change) => heard.push(change.index));
  notes.setIntFieldData(24, 1699999999.25);
  notes.setStrFieldData(26, '1699999999.25');
  notes.setJuBenGoldState(31);
  notes.setCommonBit(17);
  notes.setMarketState(1, true);
  // Before the clock moves, the client already reads its own values, with the fraction cut off,
  // but the listener has heard nothing: it waits for the server's word.
  expect([notes.getIntFieldData(24), notes.getCommonBit(17), heard]).toEqual([1699999999, true, []]);
  game.world.clock.advance(100);
  const { clientdata } = game.player;
  // Each flag is one bit of its slot: 31 gives 2 ** 31 in slot 9, 17 gives 1 << 17 in slot 1, and
  // market 1 gives 1 << 1 = 2 in slot 6. The first is written as a power because 1 << 31 is
  // negative in JavaScript, while the slot is read unsigned.
  expect([clientdata.GetUInt32(24), clientdata.GetStr(26), clientdata.GetUInt32(9), clientdata.GetUInt32(1), clientdata.GetUInt32(6), heard]).toEqual([
    1699999999,
    '1699999999.25',
    2 ** 31,
    1 << 17,
    2,
    [24],
  ]);
  notes.setMarketState(1, false);
  notes.clearSomeIntFieldData(24);
  // Only what the client knows of is kept.
  const send = vi.spyOn(game.network, 'call_save_clientdata');
  notes.setJuBenGoldState(320);
  expect([send.mock.calls, notes.getJuBenGoldState(320), notes.getJuBenGoldState(31)]).toEqual([[], true, true]);
  // These go straight to the network, past the setters, so it is the server that has to refuse
  // them. 'x' is no number, and 99999999999 is more than the 4294967295 that 32 bits hold.
  for (const [type, key, value] of [
    [0, 34, '1'],
    [6, 3, 'x'],
    [0, 5, 'x'],
    [0, 5, '99999999999'],
    [1, 5, '1'],
  ] as const)
    game.network.call_save_clientdata(type, key, value);
  game.world.clock.advance(100);
  // Slots 6 and 24 are zero because they were cleared above; 34, 3 and 5 are empty because nothing
  // of the five messages was kept.
  expect([clientdata.GetUInt32(6), clientdata.GetUInt32(24), clientdata.GetUInt32(34), clientdata.GetStr(3), clientdata.GetUInt32(5)]).toEqual([
    0,
    0,
    0,
    '',
    0,
  ]);
});

it('opens systems as the player comes along, and announces them', () => {
  const heard = vi.fn();
  guide.on(GuideMgr.EVENT_SYS_OPEN, heard);
  guide.init();
  // The new player's tutorial counts as over, so init() sets the step to one behind the last. Its
  // check for open systems raises the event once, even though no page comes up.
  expect([guide.is_over, guide.yindao_id, heard.mock.calls.length]).toEqual([true, GUID_TYPE_END + 1, 1]);
  expect(Array.from({ length: 25 }, (_, index) => index + 1).filter((system) => guide.isSysOpen(system))).toEqual([1, 2, 3, 4]);
  game.change(({ data }) => data.SetZhuXianId(2));
  game.change(({ data }) => {
    data.SetCurJieQu(3);
    data.SetQiYeBuildLevel(0, 1);
  });
  // Systems 1 to 4 opened without a splash, so the list holds just the three that came with the
  // quest, the block and the building.
  expect(game.shown).toEqual(['topUnder 139 5', 'topUnder 139 11', 'topUnder 139 15']);
  expect([5, 11, 15].map((system) => guide.isSysOpen(system))).toEqual([true, true, true]);
  // System n is bit n of one number: 1 to 4 make 30, and 5, 11 and 15 add 32, 2048 and 32768,
  // which gives 34878.
  expect(game.player.clientdata.GetUInt32(CLIENTDATA_FINISH_SYS_BIT_STAR)).toBe([1, 2, 3, 4, 5, 11, 15].reduce((bits, system) => bits | (1 << system), 0));
});

it('waits for the notes before it adds to them', () => {
  const other = new ClientDataRemoteMgr(game.app);
  // Has to happen before init(), which listens for the arrival of whichever notes the app hands
  // out at that moment.
  Object.defineProperty(game.app, 'clientDataRemoteMgr', { get: () => other });
  guide.init();
  // checkSysOpen() turns back until the notes have arrived. Bits written earlier would start from
  // an empty number that knows nothing of bit 20, which the server holds.
  expect(other.getIntFieldData(CLIENTDATA_FINISH_SYS_BIT_STAR)).toBe(0);
  other.guid = notes.guid;
  other.SetUInt32(CLIENTDATA_FINISH_SYS_BIT_STAR, 1 << 20);
  other.onBaseCreated();
  // The arrival itself starts the check again: 0b11110 stands for systems 1 to 4, and bit 20 is
  // still there beside them.
  expect(other.getIntFieldData(CLIENTDATA_FINISH_SYS_BIT_STAR)).toBe((1 << 20) | 0b11110);
});

it('says why a system is locked', () => {
  // With a single row left, system 5 has tip 7 of its own, while 12, 13 and 14 have no row and
  // fall back to the general texts in tellLocked(). Once everything is opened, asking for 5 adds
  // no fifth line.
  Template.setData({ ...Template.data, tb_open: [{ id: 5, ts_id: 7 }] } as unknown as TableData);
  for (const system of [5, 12, 13, 14]) expect(guide.isSysOpen(system, true)).toBe(false);
  guide.openSysGm();
  expect(guide.isSysOpen(5, true)).toBe(true);
  expect(game.shown).toEqual(['tip 7', 'tip 升档可开启', 'tip 279', 'tip 未解锁']);
});

it('follows the steps of the server, once for each', () => {
  start(true);
  const steps: number[] = [];
  guide.on(GuideMgr.EVENT_GUID, () => steps.push(guide.yindao_id));
  guide.init();
  // A second init() must not leave two listeners or two timers behind, or the steps below would be
  // heard twice. The step stays -1 until the 300 milliseconds before the first one are over.
  guide.init();
  expect(guide.yindao_id).toBe(-1);
  game.world.clock.advance(400);
  for (const step of [2, 2, 51, 52]) game.change(({ data }) => data.SetNewYinDaoId(step));
  // The repeated 2 is heard once. Step 51 ends the tutorial but is still announced; 52 comes after
  // the end and is dropped.
  expect([steps, guide.is_over]).toEqual([[1, 2, 51], true]);
  const send = vi.spyOn(game.network, 'call_complete_yindao');
  guide.addYinDao();
  // The argument is the step that is done, not the one wanted: 33 asks for 34, and without an
  // argument the present 51 asks for 52.
  guide.addYinDao(33);
  expect(send.mock.calls).toEqual([
    [52, 0, 0],
    [34, 0, 0],
  ]);
});

describe('the tutorial', () => {
  /** Enters the game at a step, as after a break. */
  const enter = (step: number) => {
    start(true);
    // The step must stand before init(), which reads it to decide how to resume. The 400
    // milliseconds further down outlast the delay of 300 before the step is taken.
    game.change(({ data }) => data.SetNewYinDaoId(step));
    guide.init();
    game.world.clock.advance(400);
    return [game.player.data.GetNewYinDaoId(), ...game.shown];
  };

  // A row holds the step at which the player returns, the step the server has afterwards, and the
  // first lines shown. From 27, resume() counts 28 as done and asks for 29; that step opens the
  // challenge and asks for 30. From 36 it goes back, since 33 counts as done and 34 is asked for.
  // Step 24 stays, because its splash must be closed first, and 30 and 41 stay while their
  // challenge is opened again.
  it.each([
    [1, 1],
    [2, 2, 'general 129'],
    [22, 23],
    [24, 24, 'topUnder 139 1'],
    [27, 30, 'top 63'],
    [29, 30, 'top 63'],
    [30, 30, 'top 63'],
    [36, 34],
    [39, 40, 'top 63'],
    [41, 41, 'top 63'],
    [43, 45],
    [49, 50],
  ])('goes on from step %i', (step, next, ...shown) => {
    // Steps that are asked for at once come with their own pages a moment later.
    expect(enter(step).slice(0, 1 + shown.length)).toEqual([next, ...shown]);
  });

  it('does not challenge a player again who loses the line in the middle of the film', () => {
    enter(31);
    // resume() takes an open page of the general layer as a sign that the player is still busy
    // with the film. The one line expected below comes from enter().
    Object.assign(game.app.uiRoot.general, { isHavePage: true });
    guide.init();
    expect(game.shown).toEqual(['top 63']);
  });

  it('asks for no other film when a break came while the first duel ended', () => {
    start(true);
    game.change(({ data }) => {
      data.SetNewYinDaoId(31);
      // Makes the count of films exceed one while no film is running, which is how isDuelShot
      // tells that the duel's film is made. Step 31 then neither opens the challenge again nor
      // allows a film.
      data.SetTicketTypeCount(0, 2);
    });
    guide.init();
    game.world.clock.advance(400);
    expect([game.shown, guide.mayFilm]).toEqual([[], false]);
  });

  it('ends with the quests, and then never comes back', () => {
    enter(50);
    const told = vi.fn();
    Object.assign(game.app.uiRoot, { event: told });
    guide.addYinDao();
    game.world.clock.advance(100);
    expect([game.shown, guide.is_over]).toEqual([['topUnder 139 4'], true]);
    // Closes the splash by hand. Behind the last step no further one is asked for, so the server
    // stays at 51, and the main screen is told of a closed page instead.
    game.closing.at(-1)!();
    game.world.clock.advance(100);
    expect([told.mock.calls, game.player.data.GetNewYinDaoId()]).toEqual([[['page_open_close', 139, 2]], 51]);
  });

  it('lets the second rival wait until the player leaves the stars', () => {
    enter(33);
    const { general } = game.app.uiRoot;
    Object.assign(general, { isHavePage: true });
    // Asks for step 39, whose challenge doStep() holds back while a page is open. Nothing repeats
    // it by itself: it takes the call of challenge() below, which also asks for 40.
    guide.addYinDao(38);
    game.world.clock.advance(100);
    expect(game.shown).not.toContain('top 63');
    guide.challenge();
    game.world.clock.advance(100);
    expect([game.shown.at(-1), guide.yindao_id]).toEqual(['top 63', 40]);
  });
});

it('leads to films as long as something is missing for a quest, and to the roster when that is full', () => {
  const view = {
    btn_star: 'stars',
    btn_shot: 'films',
    box_back_starprobe: 'scouts',
    box_back_daoyan: 'publicity',
    btn_qiye: 'company',
    btn_daoyan: 'director',
    box_my_info_1: 'block',
  };
  const hand = vi.fn();
  vi.spyOn(game.app.uiRoot.HUD, 'getPage').mockReturnValue({ view, addQuestGuid: hand } as never);
  for (const system of [GuideMgr.SYS_OPEN_STAR, GuideMgr.SYS_OPEN_XUANCHUAN, GuideMgr.SYS_OPEN_DAOYUAN]) guide.setSysComplete(system);
  const quest = (counter: keyof typeof questCounters): number => Template.data.tb_task.findLast((row) => row?.type === questCounters[counter])!.id;
  // Changes the player first and then returns the control that the hand was last given. If a quest
  // got no hand, the control of the call before would come back.
  const lead = (counter: keyof typeof questCounters, change: (player: Player) => void = () => {}): unknown => {
    game.change(change);
    guide.showGuidByQuest(quest(counter));
    return hand.mock.lastCall![0];
  };
  // The cases share one player and build on each other, so their order matters: the ticket given
  // in the fourth and the roster filled in the sixth are still there for those that follow.
  expect([
    lead('training', ({ data }) => data.SetDollar(1e6)),
    // There would be nothing left for the next film.
    lead('training', ({ data }) => data.SetDollar(5000)),
    lead('stars', (player) => pay(player, [item.drawTicket, countOf(player, item.drawTicket)])),
    // Diamonds are the player's own.
    lead('stars', (player) => give(player, [item.drawTicket, 1])),
    // They also bring the contracts that friendships grow on.
    lead('likability'),
    lead('stars', ({ data }) => data.SetStarGrid(game.app.starMgr.starList.length)),
    lead('likability'),
    lead('investments', ({ data }) => data.SetCurJieQu(1)),
    lead('office', (player) => give(player, [item.brick, 100])),
  ]).toEqual(['stars', 'films', 'films', 'scouts', 'scouts', 'stars', 'stars', 'films', 'company']);
  // What is missing has a name, and a place where it comes from.
  game.shown.length = 0;
  lead('gigs');
  lead('office', (player) => pay(player, [item.brick, 100]));
  lead('publicity', ({ data }) => data.SetQiYeBuildLevel(4, 2));
  lead('experience', ({ data }) => data.SetMoShui(0));
  // Needs no change of its own: the 5000 dollars set further up are still too few to train and
  // film.
  lead('training');
  // Two points below what block 10 needs, hence the 2 in the expected tip. The next line lifts the
  // points far above that, and the tip turns to what is lacking besides them.
  lead('block', ({ data }) => (data.SetCurJieQu(10), data.SetJiFenVal(pointsNeeded(10) - 2)));
  lead('block', ({ data }) => data.SetJiFenVal(1e6));
  expect(game.shown.filter((line) => line.startsWith('tip'))).toEqual([
    expect.stringContaining('还差通告邀请函（每日补充'),
    expect.stringContaining('还差红砖'),
    expect.stringContaining('要先升到'),
    expect.stringContaining('还差墨水'),
    'tip 留点钱拍下一部电影吧~',
    'tip 街区积分还差2，去拍部电影吧~',
    expect.stringContaining('名誉还差'),
  ]);
});

it('leads to lessons when stars only lack the level for their studies, as far as the block allows', () => {
  const view = { btn_star: 'stars', btn_shot: 'films' };
  const hand = vi.fn();
  vi.spyOn(game.app.uiRoot.HUD, 'getPage').mockReturnValue({ view, addQuestGuid: hand } as never);
  for (const system of [GuideMgr.SYS_OPEN_STAR, GuideMgr.SYS_OPEN_STAR_JINXIU]) guide.setSysComplete(system);
  const team = game.app.starMgr.starList;
  const studies = Template.data.tb_task.find((row) => row?.type === questCounters.advancement)!.id;
  // Sets the whole team to the same level and stage, so any difference made between the stars
  // before is gone after a call.
  const lead = (level: number, stage: number, dollars = 2e7): unknown => {
    game.change(({ data, star }) => {
      data.SetDollar(dollars);
      for (const { index } of team) {
        star.SetStarLv(index, level);
        star.SetStarStage(index, stage);
      }
    });
    guide.showGuidByQuest(studies);
    return hand.mock.lastCall![0];
  };
  expect(lead(1, 0)).toBe('films');
  game.change((player) => {
    // Pays for the studies to stages 1 and 9, the ones that follow stages 0 and 8 below. With the
    // materials at hand, what still holds the stars back is their level, the block or the money.
    for (const { starId } of team) for (const stage of [1, 9]) give(player, advancement(starId, stage)!.cost);
  });
  game.shown.length = 0;
  game.change(({ star }) => star.SetStarLv(team[1].index, 3));
  expect(game.app.starMgr.nextStudent).toBe(team[1]);
  expect([lead(1, 0), lead(1, 8), lead(1, 0, 10)]).toEqual(['stars', 'films', 'films']);
  expect(game.shown.filter((line) => line.startsWith('tip'))).toEqual([expect.stringContaining('要先升到'), expect.stringContaining('还差一点材料或美金')]);
});

it('leads to no fight that would be lost', () => {
  const hand = vi.fn();
  vi.spyOn(game.app.uiRoot.HUD, 'getPage').mockReturnValue({ view: { btn_shot: 'films', box_back_market: 'market' }, addQuestGuid: hand } as never);
  guide.setSysComplete(GuideMgr.SYS_OPEN_SHICHANG);
  game.change((player) => {
    player.data.SetCurJieQu(5);
    give(player, [item.marketTicket, 9]);
  });
  const { meijin } = Template.getGuanqiaTempById(1)!;
  // Block, tickets and system are already provided, so strength and money alone decide: each is
  // lacking once, and the hand goes to the market when both are there.
  for (const [strength, dollars] of [
    [0, meijin],
    [1e5, 0],
    [1e5, meijin],
  ]) {
    game.change(({ data }) => {
      [0, 1, 2, 3, 4].forEach((type) => data.SetDirectorAttr(type, strength));
      data.SetDollar(dollars);
    });
    guide.showGuidByQuest(Template.data.tb_task.find((row) => row?.type === questCounters.waves)!.id);
  }
  expect(hand.mock.calls.flat()).toEqual(['films', 'films', 'market']);
  expect(game.shown.filter((line) => line.startsWith('tip'))).toEqual([expect.stringContaining('不够强'), expect.stringContaining('还差一点美金')]);
});

it('points at where a quest is done, or else at the films', () => {
  const view = { btn_star: 'stars', btn_shot: 'shoot', btn_qiye: 'company', btn_huodong: { visible: true }, btn_dacall: { visible: false } };
  const hand = vi.fn();
  vi.spyOn(game.app.uiRoot.HUD, 'getPage').mockReturnValue({ view, films: {}, addQuestGuid: hand } as never);
  // Gives quests 1 to 7 one kind each; quest 8 has no row and must be passed over quietly. One of
  // the seven gets no hand either, which leaves six calls.
  Template.setData({ ...Template.data, tb_task: [0, 1, 3, 4, 5, 6, 12].map((big_type, index) => ({ id: index + 1, big_type })) } as unknown as TableData);
  guide.setSysComplete(GuideMgr.SYS_OPEN_STAR);
  for (let quest = 1; quest <= 8; quest++) guide.showGuidByQuest(quest);
  expect(hand.mock.calls.flat()).toEqual(['stars', 'shoot', 'company', 'shoot', 'shoot', view.btn_huodong]);
  // A hand alone sets no marker: the company was pointed at, and its marker is still 0.
  expect([guide.guide_sysopen_star, guide.guide_sysopen_qy]).toEqual([1, 0]);
});

it('asks again after a break for a step of the tutorial that was lost in it', () => {
  start(true);
  game.world.clock.advance(500);
  const step = guide.yindao_id;
  // Swallows one request, as a broken line would. The manager keeps waiting for the step it asked
  // for, and init() finds that this lies ahead of the server's step and asks for it again.
  vi.spyOn(game.network, 'call_complete_yindao').mockImplementationOnce(() => {});
  guide.addYinDao();
  game.world.clock.advance(500);
  expect(guide.yindao_id).toBe(step);
  guide.init();
  game.world.clock.advance(500);
  expect(guide.yindao_id).toBe(step + 1);
});

it('waits for the last step that was asked for, not only for the first answer', () => {
  start(true);
  game.world.clock.advance(500);
  vi.spyOn(game.network, 'call_complete_yindao').mockImplementation(() => {});
  // The requests are for 26 and 27, and the last one counts: the answer 26 leaves the manager
  // waiting, and 27 ends that.
  for (const step of [25, 26]) guide.addYinDao(step);
  const waits = (step: number) => {
    game.change(({ data }) => data.SetNewYinDaoId(step));
    return guide.isWaiting;
  };
  expect([waits(26), waits(27)]).toEqual([true, false]);
});

it('names blocks, and shows the awards of the day when no page is open', () => {
  const { stageMgr, guideMgr } = game.app;
  expect([stageMgr.getBlockGearName(), stageMgr.getBlockGearName(5), stageMgr.getBlockGearName(31)]).toEqual(['火星市第1档', '火星市第5档', '第31档']);
  guideMgr.init();
  stageMgr.init();
  // Each call brings another ranking. Ranking 0, state 1 and an open page each keep the awards
  // away; rankings 3 and 4, with no page open, bring a single page between them.
  const tell = (ranking: number, award: number[], state: number) => game.change(({ data }) => data.SetTodayRankInfo(ranking, JSON.stringify({ award, state })));
  tell(0, [], 0);
  tell(1, [1, 5], 1);
  expect(game.shown).toEqual([]);
  Object.assign(game.app.uiRoot.general, { isHavePage: true });
  tell(2, [1, 5], 0);
  expect(game.shown).toEqual([]);
  Object.assign(game.app.uiRoot.general, { isHavePage: false });
  tell(3, [], 0);
  tell(4, [], 0);
  expect(game.shown).toEqual(['general 79']);
});
