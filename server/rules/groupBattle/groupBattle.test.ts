/*
 * Plays group battles with test clients against a server in memory: the clock starts shortly
 * before eight on a Tuesday and is moved on by hand, requests go out as a client sends them, and
 * the expectations read what the clients were told. The longest case takes the server down at
 * several stages and brings it up again from the same storage, so matching, entering, fighting and
 * ranking have to survive as stored data. Its steps build on each other and can't be reordered.
 * Two shorter cases cover a battle between two groups of players and how strong a rival is made.
 */
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { loadTables } from '../../../test/support/tables';
import { GlobalDef } from '../../../src/game/object/GlobalDef';
import type { Kind } from '../../../src/hanlder/kind';
import { BATTLE_LIKED, GROUP_FIGHTS_LISTED, GROUP_FOUGHT, GROUP_POINTS_LISTED, tells, type Told } from '../../../src/hanlder/results';
import { L } from '../../../src/utils/L';
import { join, membership } from '../groups/membership';
import { personFrom, town } from '../../people';
import { MemoryStorage } from '../../Storage';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';

/**
 * In the order of a battle day: ENTRY follows the matching at eight in the morning, PREPARATION
 * starts at eight in the evening, and PAUSE follows the decision at half past eight.
 */
const { JITUANFIGHT_TYPE_PIPEI: ENTRY, JITUANFIGHT_TYPE_FIGHT: PREPARATION, JITUANFIGHT_TYPE_KONGDANG: PAUSE } = GlobalDef;
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** A Tuesday, on which groups are matched at eight. */
const MIDNIGHT = new Date(2027, 2, 2).getTime();
/**
 * One minute to eight, so that the first matching happens while a test looks on.
 */
const MORNING = MIDNIGHT + 8 * HOUR - MINUTE;

beforeAll(() => {
  loadTables();
  L.loadLangs('186:《{0}》\r\n');
});

/** A town with a clock, which can be closed and opened again. */
class Town {
  readonly storage = new MemoryStorage();
  clock = new Clock(MORNING);
  world = new World({ clock: this.clock, storage: this.storage });

  /** A director with a film behind them. */
  enter(name: string, ticket = 0): TestGame {
    const game = new TestGame(this.world, name);
    // Without takings nothing is written, so a player who comes back through reopen keeps the film
    // that is stored.
    if (ticket) {
      game.change(({ data }) => {
        data.SetCurJieQu(6);
        data.SetDiamond(5000);
        data.SetMaxMovieId(5);
        data.SetMaxMovieName(`${name}的电影`);
        data.SetMaxTicket(ticket);
      });
    }
    return game;
  }

  /** Everything goes dark for some time, and whoever was there comes back. */
  reopen(after: number, ...names: string[]): TestGame[] {
    // Time jumps instead of running: the new world has to catch up from storage on whatever came
    // due in between.
    this.clock = new Clock(this.clock.time + after);
    this.world = new World({ clock: this.clock, storage: this.storage });
    const games = names.map((name) => this.enter(name));
    // These ten seconds come on top of the time that a caller asks for.
    this.clock.advance(10_000);
    return games;
  }
}

/** What the server answers to a question. */
function hear<Data, K extends Kind>(game: TestGame, told: Told<Data, K>, ask: () => void): Data {
  // Stays undefined when no matching record comes, which is how a refused second like shows
  // further down.
  let heard: Data | undefined;
  const listen = (_kind: unknown, record: unknown): void => {
    if (tells(record as object, told)) heard = told.read((record as Record<string, string>)[told.field]);
  };
  game.network.addHanlder(told.kind, game, listen);
  game.ask(ask);
  game.network.removeHanlder(told.kind, game, listen);
  return heard!;
}

const phase = ({ app }: TestGame): number[] => [
  app.globalMgr.globalObj.GetJiTuanFightState(),
  new Date(1000 * app.globalMgr.globalObj.GetJiTuanFightTime()).getHours(),
];

it('goes from the matching to the log, whatever is reloaded on the way', () => {
  const place = new Town();
  let [ada, ben] = [place.enter('Ada', 900_000), place.enter('Ben', 700_000)];
  ada.ask((network) => network.call_jituan_create('星光联盟', 3));
  ben.ask((network) => network.call_jituan_apply(ada.player.data.GetJiTuanGuid()));
  ada.ask((network) => network.call_jituan_agree_apply(ben.player.id, 1));
  ada.change(({ world }) => {
    const { group } = membership(ada.player)!;
    // With Ada and Ben that makes eight members for five seats, so not everybody can enter.
    for (const person of town(world).slice(100, 106)) join(group, person);
    group.data.SetItemSkillCount(0, 1);
    group.data.SetItemSkillCount(1, 5);
    // A hype is refused until some hours after joining. 90,000 seconds put the joining 25 hours
    // back.
    for (const member of group.places) group.data.SetMemberJoinTime(member, world.seconds - 90_000);
  });
  place.clock.advance(5000);
  expect([phase(ada)[0], ada.app.groupMgr.battleEnemyInfo]).toEqual([PAUSE, null]);

  // Eight o'clock: a rival, the chairman's film, and made-up members who leave Ben his seat.
  place.clock.advance(MINUTE);
  let { groupMgr } = ada.app;
  const rival = groupMgr.battleEnemyInfo!;
  expect([phase(ada), phase(ben)]).toEqual([
    [ENTRY, 20],
    [ENTRY, 20],
  ]);
  expect([groupMgr.battleNum, groupMgr.battleTotalNum, groupMgr.IsbattleBaoMing, ben.app.groupMgr.IsbattleBaoMing, rival.num]).toEqual([4, 5, true, false, 5]);
  ada.ask(() => groupMgr.enterBattle());
  expect(ada.shown.at(-1)).toBe('general 176');

  [ada, ben] = place.reopen(MINUTE, 'Ada', 'Ben');
  // The restart made new clients, so the manager has to be taken from the new one; the old one
  // would still show the closed world.
  ({ groupMgr } = ada.app);
  expect([phase(ada), groupMgr.battleEnemyInfo, groupMgr.GetMemberFightClientState(0)]).toEqual([[ENTRY, 20], rival, 1]);

  // Ben enters, thinks again too soon, and hypes. A tool helps, and gives a seat; only the chairman uses one.
  expect(ben.ask((network) => network.call_jituan_sign_up_fighting(1))).toEqual([]);
  // Ben is the fifth after Ada and three made-up members. Leaving at once falls into the 60
  // seconds between two changes, so he stays in.
  expect([groupMgr.battleNum, ben.ask((network) => network.call_jituan_sign_up_fighting(0))]).toEqual([5, ['OPRATE_JITUAN_FIGHT_SIGN_UP_CD']]);
  const hype = groupMgr.GetHypeExp();
  ben.ask((network) => {
    network.call_jituan_chao_zuo();
    network.call_jituan_chao_zuo();
    network.call_jituan_chao_zuo();
    network.call_jituan_use_tools(1);
  });
  // Two hypes at 8 points each make 16. The third is refused, and so is the tool, because Ben
  // isn't the chairman.
  expect([groupMgr.GetHypeExp() - hype, groupMgr.GetMemberHypeCount(1), groupMgr.GetItemSkills(0)]).toEqual([16, 2, 0]);
  // Ids start at 1, places at 0. The first 1 uses the single tool given above and the second 1
  // finds none left; 2 brings the sixth seat; 3 and 9 change nothing.
  for (const tool of [1, 1, 2, 3, 9]) ada.ask((network) => network.call_jituan_use_tools(tool));
  expect([[0, 1, 2].map((tool) => groupMgr.GetItemSkills(tool)), groupMgr.battleTotalNum]).toEqual([[1, 1, 0], 6]);

  // A better film, in a better order: what the chairman doesn't name goes to the end.
  ben.change(({ data }) => data.SetMaxTicket(800_000));
  // Exactly the 60 seconds that Ben has to wait after entering. Without them the change of film
  // would be refused.
  place.clock.advance(MINUTE);
  ben.ask((network) => network.call_jituan_change_ju_ben());
  expect(ben.app.groupMgr.myFightJuBen?.ticket).toBe(800_000);
  const order = groupMgr.battleMenberInfo.map(({ index }) => index);
  // The second 1 is a duplicate, 49 and "x" are no entrants, so 1 and 0 remain and the others
  // follow in their old order.
  ada.ask((network) => network.call_jituan_bu_zhen('[1,1,49,"x",0]'));
  expect(groupMgr.battleMenberInfo.map(({ index }) => index)).toEqual([1, 0, ...order.filter((index) => index > 1)]);
  ben.ask((network) => network.call_jituan_bu_zhen('[0]'));
  ada.ask((network) => network.call_jituan_bu_zhen('no list'));
  expect(groupMgr.battleMenberInfo[0].index).toBe(1);

  // Eight in the evening: the last seat is taken, and nobody comes or goes.
  [ada, ben] = place.reopen(12 * HOUR, 'Ada', 'Ben');
  ({ groupMgr } = ada.app);
  expect([phase(ada), groupMgr.battleNum]).toEqual([[PREPARATION, 20], 6]);
  expect(ben.ask((network) => network.call_jituan_exit())).toEqual(['OPRATE_JITUAN_EXIT_FIGHT']);
  // His wait is long over and he has a film in the line-up, so it is the phase alone that keeps
  // him from withdrawing.
  ben.ask((network) => network.call_jituan_sign_up_fighting(0));
  expect(groupMgr.battleNum).toBe(6);
  const shares = groupMgr.GetMemberGuFen(1);

  // Half past eight it is decided, and Ben sees how when he looks.
  [ada, ben] = place.reopen(20.5 * HOUR - (place.clock.time - MIDNIGHT) - 20_000, 'Ada', 'Ben');
  ({ groupMgr } = ada.app);
  expect(phase(ada)[0]).toBe(PREPARATION);
  place.clock.advance(20_000);
  const battle = hear(ben, GROUP_FOUGHT, () => ben.network.call_jituan_fight_data(''))!;
  const { self_jituan: own, fight } = battle;
  expect([phase(ada), groupMgr.GetFightJiFen(), !!own.win]).toEqual([[PAUSE, 8], own.jifen, groupMgr.GetJiTuanFlag(0)]);
  // Ben's film comes first because the chairman's order has outlasted two restarts.
  expect([own.fight_list.length, own.fight_list[0].guid, own.skill_num, fight.length]).toEqual([6, ben.player.id, [1, 1, 0], battle.total_round]);
  // Who wins isn't fixed, since the town turns its order round by chance, one time in three. The
  // expected shares and tools therefore follow the result.
  expect([groupMgr.GetMemberGuFen(1) - shares, groupMgr.GetItemSkillCount(2)]).toEqual(own.win ? [600, 2] : [300, 1]);
  ben.ask(() => ben.app.groupMgr.enterBattle());
  expect(ben.shown.at(-1)).toBe('general 178');

  [ada, ben] = place.reopen(HOUR, 'Ada', 'Ben');
  ben.app.groupMgr.enterBattle();
  expect(ben.shown.at(-1)).toBe('general 174');
  const log = hear(ada, GROUP_FIGHTS_LISTED, () => ada.network.call_jituan_fight_log(''))!;
  expect(log).toMatchObject([{ jifen: own.jifen, rival_guid: rival.guid, rival_name: rival.name, win: own.win }]);
  expect(new Date(1000 * log[0].tm).getMinutes()).toBe(30);

  // Everybody likes one of the best groups, once.
  const ranking = () => hear(ada, GROUP_POINTS_LISTED, () => ada.network.call_jituan_ji_fen_rank(''))!;
  const { ranks, my_rank } = ranking();
  // my_rank counts from 1, so the group's own entry lies one place before it in the array.
  expect([ranks[my_rank - 1].guid, ranks[my_rank - 1].jifen, ranks.length]).toEqual([ada.player.data.GetJiTuanGuid(), own.jifen, 12]);
  expect(hear(ada, BATTLE_LIKED, () => ada.network.call_jituan_dian_zan(2))).toEqual([1, 2]);
  expect(hear(ada, BATTLE_LIKED, () => ada.network.call_jituan_dian_zan(1))).toBeUndefined();
  // Only the second entry has the like, and the player's own field holds the rank that was liked,
  // not a count.
  expect([
    ranking()
      .ranks.map(({ dianzan }) => dianzan)
      .slice(0, 3),
    ada.app.player!.GetJiFenRankDianZan(),
  ]).toEqual([[0, 1, 0], 2]);

  // On Thursday nothing of it is left but the log.
  ben.leave();
  // From about half past nine on Tuesday evening, 34 hours and 36 minutes lead to a few minutes
  // after eight on Thursday, when the next groups are matched.
  [ada] = place.reopen(34.6 * HOUR, 'Ada');
  ({ groupMgr } = ada.app);
  expect([phase(ada), groupMgr.GetFightJiFen(), groupMgr.GetItemSkills(0), groupMgr.GetMemberFightClientState(1), groupMgr.myFightJuBen?.ticket]).toEqual([
    [ENTRY, 20],
    0,
    0,
    0,
    900_000,
  ]);
  expect(groupMgr.battleEnemyInfo!.guid).not.toBe(rival.guid);
  // The fight that came due meanwhile is decided before anything else, and so is that of the Saturday after it, which nobody knew of.
  [ada] = place.reopen(5 * 24 * HOUR, 'Ada');
  // The log holds Tuesday, Thursday and Saturday. The clock is back on a Tuesday just after eight,
  // so entering is open, and the later battles have cleared Ada's like.
  expect([hear(ada, GROUP_FIGHTS_LISTED, () => ada.network.call_jituan_fight_log(''))!.length, phase(ada)[0], ada.app.player!.GetJiFenRankDianZan()]).toEqual([
    3,
    ENTRY,
    0,
  ]);
});

it('lets two groups of players meet, and each see what the other does', () => {
  const place = new Town();
  let [ada, ben] = [place.enter('Ada', 900_000), place.enter('Ben', 800_000)];
  ada.ask((network) => network.call_jituan_create('星光联盟', 3));
  ben.ask((network) => network.call_jituan_create('月光联盟', 4));
  ada.change(({ world }) => {
    // Both groups consist of their founder alone, and both founders must have been members long
    // enough to hype.
    for (const game of [ada, ben])
      for (const member of membership(game.player)!.group.places) membership(game.player)!.group.data.SetMemberJoinTime(member, world.seconds - 90_000);
  });
  place.clock.advance(2 * MINUTE);
  const enemy = () => ada.app.groupMgr.battleEnemyInfo!;
  expect([enemy().guid, ben.app.groupMgr.battleEnemyInfo!.guid, enemy().num, enemy().hype_exp]).toEqual([
    ben.player.data.GetJiTuanGuid(),
    ada.player.data.GetJiTuanGuid(),
    1,
    0,
  ]);
  ben.ask((network) => network.call_jituan_chao_zuo());
  // What a rival does isn't expected to show at once, so some time passes before Ada's client is
  // asked.
  place.clock.advance(10_000);
  expect(enemy().hype_exp).toBe(8);
  // 12 hours and 36 minutes from shortly after eight end past half past eight in the evening, so
  // the whole end of the battle is caught up on.
  [ada, ben] = place.reopen(12.6 * HOUR, 'Ada', 'Ben');
  const [mine, theirs] = [ada, ben].map((game) => hear(game, GROUP_FOUGHT, () => game.network.call_jituan_fight_data(''))!);
  // One battle is stored for both groups with the sides swapped; two separate fights could
  // contradict each other.
  expect([mine.self_jituan, mine.rival_jituan]).toEqual([theirs.rival_jituan, theirs.self_jituan]);
  // One film each means a single duel. Ada gets 100 for entering, 100 for the beaten film and 300
  // for the victory; Ben keeps the 100 for entering.
  expect([mine.self_jituan.win, mine.self_jituan.jifen, theirs.self_jituan.jifen]).toEqual([1, 500, 100]);
});

it('measures a rival by who takes part, not by a great director who stays away', () => {
  const place = new Town();
  const [ada, ben] = [place.enter('Ada', 400_000), place.enter('Ben', 90_000_000)];
  ada.ask((network) => network.call_jituan_create('星光联盟', 3));
  // Ben joins directly and never signs up, so his film counts for what the group could field but
  // not for what it does field.
  ada.change(() => join(membership(ada.player)!.group, personFrom(ben.player)));
  place.clock.advance(2 * MINUTE);
  const { groupMgr } = ada.app;
  // At the matching nobody knows yet who will enter, so Ben's 90 million still raise the rival.
  expect(groupMgr.battleEnemyInfo!.ticket).toBeGreaterThan(50_000_000);
  place.clock.advance(12 * HOUR);
  expect([phase(ada)[0], groupMgr.battleNum, groupMgr.battleEnemyInfo!.num]).toEqual([PREPARATION, 1, 1]);
  // With Ada's 400,000 as the only entry, the rival has been brought down to her size once the
  // seats are settled.
  expect(groupMgr.battleEnemyInfo!.ticket).toBeLessThan(500_000);
});
