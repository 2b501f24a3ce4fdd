/*
 * Plays the group rules from the client's side: players in one shared world send network calls
 * through ask, and the tests compare the answers with what each client's groupMgr and the server's
 * group record then hold. Setups that would take long to play are written straight into the data
 * through change or world.act. A fresh clock and world precede each test, so only the loaded
 * tables and texts are shared. Time moves when a test advances the clock, sleeps until an hour or
 * adds to world.skipped.days, and many expectations depend on whether 21:00, the end of the game's
 * day, has passed by then.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { ByteArray } from '../../../src/core/obj/ByteArray';
import type { DonorInfoList, GroupShopInfo } from '../../../src/game/data/groups/groupRecords';
import { item } from '../../../src/game/data/item';
import { sumIn, valueIn } from '../../../src/game/data/pairs';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { GroupMgr } from '../../../src/game/managers/GroupMgr';
import { MAX_MAIL } from '../../../src/game/object/slots/mail';
import { JITUAN_STR_OFFSET, JITUANMAIN_STR_MEMBER_BUY_STOP, JITUANMAIN_STR_NOTICE } from '../../../src/game/object/JiTuanMainField';
import { L } from '../../../src/utils/L';
import { allGroups, groupOf, join, membership } from './membership';
import { town } from '../../people';
import { TestGame } from '../../../test/support/TestGame';
import type { Player } from '../../Player';
import { World } from '../../World';
import { later } from '../days';
import { countOf, give } from '../items';
import { post } from '../people/letters';
import { count } from '../quest/progress';

const HOUR = 3600_000;
/** A Thursday evening, two hours before the game's day ends. */
const EVENING = new Date(2027, 2, 4, 19).getTime();

/**
 * Helpers such as enter read clock and world at the moment they are called. The test that needs to
 * begin at noon therefore replaces both before its first player enters.
 */
let clock: Clock;
let world: World;
beforeAll(() => {
  loadTables();
  L.loadLangs('980:干事\r\n');
});
beforeEach(() => {
  // A clock of its own for each test keeps hours advanced in one from shifting the day's end in
  // the next.
  clock = new Clock(EVENING);
  world = new World({ clock });
});

/** A director who has come far enough for groups. */
function enter(name: string): TestGame {
  const game = new TestGame(world, name);
  game.change(({ data }) => {
    data.SetCurJieQu(6);
    // The renaming test counts on this sum: after founding and one new name 5000 - 300 - 200 =
    // 4500 are left. Entering again under the same name sets it back to 5000.
    data.SetDiamond(5000);
  });
  return game;
}

/** Two players in the group of the first. */
function together(): [TestGame, TestGame] {
  const [ada, ben] = [enter('Ada'), enter('Ben')];
  // The order fixes the places that later tests write as plain numbers: the founder sits at place
  // 0 with post 1, and Ben, admitted afterwards, at place 1 with post 0.
  expect(ada.ask((network) => network.call_jituan_create('星光联盟', 3))).toEqual(['GROUP_FOUNDED']);
  expect(ben.ask((network) => network.call_jituan_apply(ada.player.data.GetJiTuanGuid()))).toEqual([`APPLICATION_SENT ${ada.player.data.GetJiTuanGuid()}`]);
  expect(ada.ask((network) => network.call_jituan_agree_apply(ben.player.id, 1))).toEqual([`OPRATE_JITUAN_AGREE_APPLY_SUCCESS ${ben.player.id}`]);
  return [ada, ben];
}

it('lets two players share a group through a day, and come and go without a new login', () => {
  const [ada, ben] = together();
  const [mine, theirs] = [ada.app.groupMgr, ben.app.groupMgr];
  // Reads the list from both clients, so one comparison shows that the two were told the same.
  const members = () => [mine, theirs].map((group) => group.allMember.map(({ guid, post }) => [guid, post]));
  const both = [
    [ada.player.id, 1],
    [ben.player.id, 0],
  ];
  expect(members()).toEqual([both, both]);
  expect(theirs.myIndex).toBe(1);

  // A task that Ben does by what he does elsewhere.
  const task = Template.data.tb_group_task.find(({ typ }) => typ === 5)!;
  // The board has twelve rows and its order isn't known beforehand, so the row is looked up by the
  // type of its task. Taking a task goes by row, while the member's own record holds the task's
  // id.
  const row = Array.from({ length: 12 }, (_, place) => place).find((place) => Template.getGroup_taskTempById(theirs.GetTaskId(place))?.typ === 5)!;
  expect(theirs.GetTaskId(row)).toBe(task.id);
  expect(ben.ask((network) => network.call_jituan_get_task(row))).toEqual(['GROUP_TASK_TAKEN']);
  expect([mine.GetTaskCur(row), theirs.GetMemberTakId()]).toEqual([1, task.id]);
  expect(ben.ask((network) => network.call_jituan_get_task_reward())).toEqual(['OPRATE_JITUAN_GET_TASK_REWARD_NOT_COMPLETE']);
  // Counts the whole amount at once. The request just before shows that the reward is refused
  // while the count is still short.
  ben.change((player) => count(player, 'training', task.invest_amount));
  expect(theirs.GetMemberTakIdJjndu()).toBe(true);
  expect(ben.ask((network) => network.call_jituan_get_task_reward())[0]).toContain(`GROUP_TASK_PAID [${item.groupShares},`);
  // Payment frees Ben's hand (0), adds the task's marks to the progress that Ada sees too, and
  // counts one finished task for him.
  expect([theirs.GetMemberTakId(), mine.GetTaskJinDu(), ben.app.player!.GetJiTuanTaskCount()]).toEqual([0, task.award_mark, 1]);

  // Investing pays both: him with shares, the group with experience.
  const [, shares, , experience] = Template.getInvestTempById(1)!.award_amount;
  // Ben already holds shares from the task, so only the difference shows what the investment paid.
  const before = theirs.getGufenByIndex();
  expect(ben.ask((network) => network.call_jituan_donate(1))).toEqual(['DONATED 1']);
  expect([theirs.getGufenByIndex() - before, mine.GetExp()]).toEqual([shares, experience]);

  // Each takes the chest for themselves, once.
  ada.change(() => membership(ada.player)!.group.data.SetTaskJinDu(75));
  // With 75 points chest 3 is open and chest 4 isn't. Only the answer for chest 3 is kept here;
  // asking again below gives "already taken" for 3 and "not enough progress" for 4.
  const [chest] = [3, 4].map((id) => ben.ask((network) => network.call_jituan_total_task_reward(id)));
  expect(JSON.parse(chest[0].replace('GROUP_BOX_OPENED', ''))).toMatchObject({
    id: 3,
    award: expect.arrayContaining([...Template.getTask_awardTempById(3)!.award]) as number[],
  });
  expect([3, 4].map((id) => ben.ask((network) => network.call_jituan_total_task_reward(id))[0])).toEqual([
    'OPRATE_JITUAN_TOTAL_TASK_GET',
    'OPRATE_JITUAN_TOTAL_TASK_JIN_DU',
  ]);

  // Whoever leaves is gone from both sides at once, and inherits nothing when they come back.
  const heard: number[][] = [];
  // Listening starts just before Ben leaves, and the list must stay empty: leaving shows in
  // is_creat and myIndex, not as a change of places.
  theirs.on(GroupMgr.CHANGED, (places: number[]) => heard.push(places));
  expect(ben.ask((network) => network.call_jituan_exit())).toEqual(['GROUP_LEFT']);
  expect([heard, theirs.is_creat, theirs.myIndex, theirs.getMyMemberInfo(), mine.GetTotalMember()]).toEqual([[], false, -1, null, 1]);
  // Leaving by one's own wish starts a pause, so the same request fails now and succeeds an hour
  // later.
  expect(ben.ask((network) => network.call_jituan_apply(ada.player.data.GetJiTuanGuid()))).toEqual(['OPRATE_JITUAN_APPLY_JOIN_CD']);
  clock.advance(HOUR);
  // Asking once more changes nothing, and a group that is no more is passed over.
  const group = ada.player.data.GetJiTuanGuid();
  // Ids are joined by a bar. The unknown one is dropped without a refusal because the other fits,
  // and the answer names only the group that was really asked.
  const apply = () => ben.ask((network) => network.call_jituan_apply(`${group}|gone`));
  expect([apply(), apply()]).toEqual([[`APPLICATION_SENT ${group}`], [`APPLICATION_SENT ${group}`]]);
  expect(membership(ada.player)!.group.notes.applicants.filter((guid) => guid === ben.player.id)).toHaveLength(1);
  ada.ask((network) => network.call_jituan_agree_apply(ben.player.id, 1));
  // Ben gets place 1 back, but the shares he had earned there before are gone.
  expect([members(), theirs.getGufenByIndex()]).toEqual([[both, both], 0]);

  // The game's day ends at nine: a task in hand stays where it is, everything else begins anew.
  ben.ask((network) => network.call_jituan_get_task(4));
  const held = theirs.GetMemberTakId();
  // 19:00 plus the hour already advanced plus 1.01 hours is just past 21:00, so the day has ended
  // once.
  clock.advance(1.01 * HOUR);
  expect([
    mine.GetTaskId(4),
    mine.GetTaskCur(4),
    mine.GetTaskJinDu(),
    mine.GetDayExp(),
    ben.app.player!.GetJiTuanTaskCount(),
    ben.app.player!.GetPlayerBit(23),
  ]).toEqual([held, 1, 0, 0, 0, false]);
});

it('removes who is away, and tells them when they come back: with all that they have earned', () => {
  const [ada, ben] = together();
  const { app, player } = ben;
  const { group, place } = membership(player)!;
  const task = Template.data.tb_group_task.find(({ typ }) => typ === 5)!;
  // Prepares three things that removal must not swallow: 1000 shares, a task in hand, and 25
  // points of progress, which open the first chest.
  ben.change(() => {
    give(player, [item.groupShares, 1000]);
    group.data.SetMemberTaskId(place, task.id);
    group.data.SetTaskJinDu(25);
  });
  // The work is counted only once the task is in hand. Nobody collects the reward, so it is still
  // owed when Ben is removed.
  ben.change(() => count(player, 'training', task.invest_amount));
  ben.leave();
  // Compared after the removal: taking the group from an absent player's record must not count as
  // a login.
  const login = player.data.GetLastLoginTime();
  clock.advance(20_000);
  expect(ada.app.groupMgr.getMemberByIdx(1)!.isOnline).toBe(false);
  expect(ada.ask((network) => network.call_jituan_kick(1))).toEqual(['MEMBER_DISMISSED']);
  expect([player.data.GetJiTuanGuid(), player.data.GetLastLoginTime()]).toEqual(['', login]);
  expect(app.groupMgr.is_creat).toBe(false);
  // Logs in without enter, which would write block and diamonds anew. It is the same player as
  // before, so the record in player still shows what he receives.
  const back = new TestGame(world, 'Ben');
  expect(back.app.groupMgr.is_creat).toBe(false);
  const chest = Template.getTask_awardTempById(1)!.award;
  // The letter must hold the shares he owned plus the share parts of the unpaid task and of the
  // chest. valueIn picks that one item out of each list of pairs.
  const earned = 1000 + valueIn(task.award_amount, item.groupShares) + valueIn(chest, item.groupShares);
  const take = () => back.ask((network) => network.call_get_mail(0, 1));
  // Trying twice shows that a refused letter stays in the box instead of being used up.
  expect([take(), take()]).toEqual([['GROUP_NEEDED'], ['GROUP_NEEDED']]);
  // Founding works right after a removal, with no pause to wait for, and once he has a group the
  // letter can be taken.
  back.ask((network) => network.call_jituan_create('银河影业', 3));
  expect([take(), countOf(player, item.groupShares)]).toEqual([['MAIL_TAKEN'], earned]);
});

it('keeps what waits in a full letter box for the next group, however somebody leaves', () => {
  const [ada, ben] = together();
  // Adds up the shares lying in all letters. Each letter stores its goods as numbers joined by
  // commas, which are split and strung together into one list of pairs.
  const shares = ({ mail }: Player) =>
    sumIn(Array.from({ length: MAX_MAIL }, (_, letter) => mail.GetMailItems(letter).split(',').map(Number)).flat(), item.groupShares);
  for (const { player } of [ada, ben]) {
    ada.change(() => {
      // Every letter carries one share, so a letter lost from the full box would show in the sum.
      for (let letter = 0; letter < MAX_MAIL; letter++) post(player, { title: `${letter}`, text: '', goods: [item.groupShares, 1] });
      give(player, [item.groupShares, 1000]);
    });
  }
  const before = [ada, ben].map(({ player }) => shares(player));
  // Ben has to go first, since a chairman can't leave while other members remain.
  ada.ask((network) => network.call_jituan_kick(1));
  const task = Template.data.tb_group_task.find(({ typ }) => typ === 5)!;
  ada.change((player) => {
    const { group, place } = membership(player)!;
    group.data.SetMemberTaskId(place, task.id);
    count(player, 'training', task.invest_amount);
  });
  expect(ada.ask((network) => network.call_jituan_exit())).toEqual(['GROUP_LEFT']);
  // Ada left of her own accord, so her letters gain just the shares of the finished task and not
  // the 1000 she held. Ben was removed, so his gain exactly those 1000. Neither sum is short of
  // the share in a letter that had to make room.
  expect([ada, ben].map(({ player }, place) => shares(player) - before[place])).toEqual([valueIn(task.award_amount, item.groupShares), 1000]);
});

it('lets nobody wait longer because the clock was ahead', () => {
  const [ada, ben] = together();
  const group = membership(ada.player)!.group;
  // The jump happens in the world's own count of days. The eleven seconds of clock time after it
  // give whatever runs on timers its turn.
  const skip = (days: number) => {
    ada.change(() => void (world.skipped.days += days));
    clock.advance(11_000);
  };
  // To a Friday: no battle keeps anybody in the group, not even where summer has moved the clocks.
  skip(99);
  expect(ben.ask((network) => network.call_jituan_exit())).toEqual(['GROUP_LEFT']);
  expect(ada.ask((network) => network.call_jituan_rename('星河联盟'))).toEqual(['GROUP_RENAMED']);
  // Ben's pause and the week between two names were both stamped 99 days ahead. Back on the first
  // day they would last for months if taken literally; the eight days that follow must be enough
  // for both.
  skip(-99);
  skip(8);
  expect(ben.ask((network) => network.call_jituan_apply(group.id))).toEqual([`APPLICATION_SENT ${group.id}`]);
  expect(ada.ask((network) => network.call_jituan_rename('星光联盟'))).toEqual(['GROUP_RENAMED']);
});

it('gives posts only to whom, and by whom, they may be given', () => {
  const [ada, ben] = together();
  const group = membership(ada.player)!.group;
  // Gives the first answer only, as the game asks for a member's place and the new post.
  const post = (game: TestGame, place: number, to: number) => game.ask((network) => network.call_jituan_edit_zhi_wei(place, to))[0];
  ada.change(() => {
    // Posts need a group of a certain level; at level 5 no refusal here comes from that rule. The
    // two people who join take places 2 and 3.
    group.data.SetLevel(5);
    for (const person of town(world).slice(130, 132)) join(group, person);
  });
  expect(post(ben, 2, 3)).toBe('OPRATE_JITUAN_ZHIWEI_NOT_MASTER');
  expect(post(ada, 0, 3)).toBe('OPRATE_JITUAN_ZHIWEI_CEO');
  expect(post(ada, 1, 2)).toBe('MEMBER_APPOINTED');
  // Ben now holds post 2. He can't touch the chairman at place 0 or make somebody chairman, but
  // may give the lower post 3. Giving it to place 3 as well takes it from place 2, which explains
  // the posts 1, 2, 0, 3 below.
  expect([post(ben, 0, 3), post(ben, 2, 1), post(ben, 2, 3), post(ben, 3, 3)]).toEqual([
    'OPRATE_JITUAN_ZHIWEI_CEO',
    'OPRATE_JITUAN_ZHIWEI_CEO',
    'MEMBER_APPOINTED',
    'MEMBER_APPOINTED',
  ]);
  expect([0, 1, 2, 3].map((place) => group.data.GetMemberZhiWei(place))).toEqual([1, 2, 0, 3]);
  // The chairman can't leave, but hand over.
  expect(ada.ask((network) => network.call_jituan_exit())).toEqual(['OPRATE_JITUAN_EXIT_CEO_EXIT']);
  // Making Ben chairman turns Ada into a plain member in the same step, and that is what allows
  // her to leave next.
  expect([post(ada, 1, 1), group.data.GetChairmanGuid(), group.data.GetMemberZhiWei(0)]).toEqual(['MEMBER_APPOINTED', ben.player.id, 0]);
  expect(ada.ask((network) => network.call_jituan_exit())).toEqual(['GROUP_LEFT']);
});

it('goes on under somebody else when the chairman stays away for a week, but only while others are there', () => {
  const [ada, ben] = together();
  const { data } = membership(ada.player)!.group;
  const post = () => [0, 1].map((place) => data.GetMemberZhiWei(place));
  ben.leave();
  ada.leave();
  // Nobody is logged in at this point, so the days are skipped through the world itself and not
  // through a player's game.
  const pass = (days: number) => world.act(() => void (world.skipped.days += days));
  // Nine days are longer than the week, yet Ada keeps the chair: no other member was there in that
  // time.
  pass(9);
  const back = new TestGame(world, 'Ada');
  clock.advance(10_000);
  expect(post()).toEqual([1, 0]);
  back.leave();
  // Six days after Ada's last visit is still within the week, so Ben's coming changes nothing. The
  // two days added later make eight, and then the chair passes to him.
  pass(6);
  const other = new TestGame(world, 'Ben');
  clock.advance(10_000);
  expect(post()).toEqual([1, 0]);
  other.change(() => void (world.skipped.days += 2));
  clock.advance(10_000);
  expect([post(), data.GetChairmanGuid()]).toEqual([[0, 1], other.player.id]);
});

it('answers who waits when somebody made up takes the chair', () => {
  const [ada, ben] = [enter('Ada'), enter('Ben')];
  ada.ask((network) => network.call_jituan_create('星光联盟', 3));
  const { group } = membership(ada.player)!;
  ada.change(() => join(group, town(world)[130]));
  ben.ask((network) => network.call_jituan_apply(group.id));
  clock.advance(100_000);
  // While a player holds the chair, the application waits for that player's answer, however many
  // seconds pass.
  expect(membership(ben.player)).toBeUndefined();
  // Place 1 belongs to the person from the town who joined above. With them in the chair Ben is
  // admitted without anybody agreeing by hand.
  ada.ask((network) => network.call_jituan_edit_zhi_wei(1, 1));
  clock.advance(100_000);
  expect(membership(ben.player)?.group).toBe(group);
});

it('takes in who applies to a group whose founder never comes back, hands it over to them, and leaves nothing when it ends', () => {
  const [ada, ben] = [enter('Ada'), enter('Ben')];
  ada.ask((network) => network.call_jituan_create('星光联盟', 3));
  const group = membership(ada.player)!.group;
  ada.leave();
  ben.ask((network) => network.call_jituan_apply(group.id));
  const pass = (days: number) => {
    ben.change(() => void (world.skipped.days += days));
    clock.advance(21_000);
  };
  // Six days leave the absent founder in the chair and Ben waiting. Two more make eight, and Ben
  // is taken in and becomes chairman.
  pass(6);
  expect(membership(ben.player)).toBeUndefined();
  pass(2);
  expect([ben.app.groupMgr.myIndex, group.data.GetChairmanGuid()]).toEqual([1, ben.player.id]);
  // The founder still sits at place 0. Once she is removed Ben is alone, and a chairman without
  // other members may leave, which ends the group.
  expect(ben.ask((network) => network.call_jituan_kick(0))).toEqual(['MEMBER_DISMISSED']);
  expect(ben.ask((network) => network.call_jituan_exit())).toEqual(['GROUP_LEFT']);
  // Writes out what the group's two objects still hold. A block this short shows that names,
  // members and chat lines weren't left behind.
  const kept = new ByteArray();
  for (const object of [group.data, group.chat]) object.WriteCreateBlock(kept);
  expect(kept.length).toBeLessThan(100);
});

it('begins with groups of the town, which take in whoever applies', () => {
  const ada = enter('Ada');
  ada.ask((network) => network.call_jituan_get_list(0, 0, ''));
  const groups = allGroups(world);
  // Eleven groups of nine members each exist before any player has founded one.
  expect([groups.length, groups.map(({ data }) => data.GetTotalMember())]).toEqual([11, Array(11).fill(9)]);
  const list = ada.app.groupMgr.rankList!;
  expect([list.length, new Set(list.map(({ name }) => name)).size, list.every(({ rank }) => rank)]).toEqual([5, 5, true]);
  ada.ask((network) => network.call_jituan_apply(list[0].guid));
  clock.advance(100_000);
  // Nine members fill places 0 to 8, so Ada gets place 9.
  expect([groupOf(world, ada.player.id)?.id, ada.app.groupMgr.getMyMemberInfo()?.index]).toEqual([list[0].guid, 9]);
});

it('brings members to somebody who founds a group alone, and work gets done there', () => {
  // Seven hours before the usual start is noon, which leaves an afternoon for applicants to
  // appear. The world needs replacing too, since it was built with the other clock.
  clock = new Clock(EVENING - 7 * HOUR);
  world = new World({ clock });
  const ada = enter('Ada');
  ada.ask((network) => network.call_jituan_create('一个人', 0));
  clock.advance(4 * HOUR);
  expect(ada.app.groupMgr.GetApplyCount()).toBe(3);
  // An empty id answers everybody who waits, so all three join: together with Ada that makes the
  // four members expected below.
  ada.ask((network) => network.call_jituan_agree_apply('', 1));
  // On the next evening they have worked, and somebody else has heard of it.
  ada.change(() => void world.skipped.days++);
  ada.sleepUntil(EVENING + 1.5 * HOUR);
  const { groupMgr } = ada.app;
  // Either a higher level or some experience proves the work, so the test doesn't depend on how
  // much was done.
  expect([groupMgr.GetTotalMember(), groupMgr.GetApplyCount(), groupMgr.GetTaskJinDu() > 0, groupMgr.GetLevel() > 1 || groupMgr.GetExp() > 0]).toEqual([
    4,
    1,
    true,
    true,
  ]);
});

it('keeps chests, pages and battles for somebody who only ever comes after nine in the evening', () => {
  const come = (day: number): TestGame => {
    // For day 0 this is 19:00 plus 2.2 hours, 21:12, and each further day adds 24 hours. Ada is
    // therefore always away at the moment when a day ends.
    clock.advance(1, EVENING + (24 * day + 2.2) * HOUR);
    const game = enter('Ada');
    clock.advance(60_000);
    return game;
  };
  let ada = come(0);
  ada.ask((network) => network.call_jituan_create('夜猫子', 0));
  const group = membership(ada.player)!.group;
  const page = Template.data.tb_star.find(({ article }) => Template.getItemTempById(article)?.quality === 5)!.article;
  ada.change((player) => {
    // People of the town may already belong to one of its own groups, so those are skipped instead
    // of being put into two.
    for (const person of town(world).slice(130, 142)) if (!groupOf(world, person.guid)) join(group, person);
    give(player, [page, 1]);
  });
  ada.ask((network) => network.call_jituan_please_give(page));
  ada.leave();
  ada = come(1);
  const { mail } = ada.player;
  const letters = Array.from({ length: 20 }, (_, place) => mail.GetMailTitle(place));
  expect(letters).toEqual(expect.arrayContaining(['合同页送到', '集团宝箱送到']));
  // Both pages came in one letter. The log is still empty because this is Friday evening.
  expect([mail.GetMailItems(letters.indexOf('合同页送到')), group.past.log.length]).toEqual([`${page},2`, 0]);
  ada.leave();
  // Groups fight on Saturday.
  come(2);
  expect(group.past.log.length).toBe(1);
});

it('sends each chest once that a day has opened, also when the clock goes back and the day ends again', () => {
  const ada = enter('Ada');
  ada.ask((network) => network.call_jituan_create('环球旅行', 0));
  const { data } = membership(ada.player)!.group;
  const { mail } = ada.player;
  const sent = () => Array.from({ length: MAX_MAIL }, (_, place) => mail.GetMailTitle(place)).filter((title) => title === '集团宝箱送到').length;
  // Sets the progress, passes the day's end at 21:06 and goes back to 19:00, so that the next call
  // ends the same day once more.
  const evening = (points: number): number => {
    ada.change(() => data.SetTaskJinDu(points));
    ada.sleepUntil(EVENING + 2.1 * HOUR);
    ada.sleepUntil(EVENING);
    return sent();
  };
  const [first, second] = Template.data.tb_task_award.map(({ factor }) => factor);
  // Reaching the first threshold sends one chest, and repeating it sends none. The second
  // threshold opens both chests but adds only the second, so the total goes 1, 1, 2, 2.
  expect([first, first, second, second].map(evening)).toEqual([1, 1, 2, 2]);
});

it('brings pages that were on their way in a save of an earlier version', () => {
  const ada = enter('Ada');
  ada.ask((network) => network.call_jituan_create('老朋友', 0));
  const { group, place } = membership(ada.player)!;
  const page = Template.data.tb_star.find(({ article }) => Template.getItemTempById(article)?.quality === 5)!.article;
  ada.change((player) => {
    for (const person of town(world).slice(130, 142)) if (!groupOf(world, person.guid)) join(group, person);
    give(player, [page, 1]);
  });
  ada.ask((network) => network.call_jituan_please_give(page));
  ada.change(({ id }) => {
    // Takes the gifts out of the group's notes and enters them as separate appointments. A gift
    // stores the second at which it is due, while later wants the wait from now, hence the
    // subtraction.
    for (const { at } of group.notes.gifts!.splice(0)) later(world, at - world.seconds, 'groupGift', { group: group.id, guid: id, day: group.notes.day });
    // The first one is nearly there.
    later(world, 90, 'groupGift', { group: group.id, guid: id, day: group.notes.day });
  });
  // Three minutes are enough for the appointment set at 90 seconds, and the group must count
  // exactly one page as received.
  clock.advance(180_000);
  expect(group.data.GetMemberAcceptCount(place)).toBe(1);
  ada.leave();
  // Ada comes back at 22:00, after the day's end, and finds a page in a letter.
  clock.advance(1, EVENING + 3 * HOUR);
  const { mail } = enter('Ada').player;
  expect(Array.from({ length: 20 }, (_, letter) => mail.GetMailItems(letter))).toContain(`${page},1`);
});

it('sells for shares what an hour of the shop brings, and other things after the next', () => {
  const [ada, ben] = together();
  const { groupMgr } = ben.app;
  const shelf = () => readRecord<GroupShopInfo>(groupMgr.GetJiTuanShopInfo())!;
  const buy = (good: number) => ben.ask((network) => network.call_jituan_buy_shop(good, 1))[0];
  const heard: string[] = [];
  // Ben sits at place 1, so this notes down his record of purchases each time it changes.
  groupMgr.AddListenString(JITUANMAIN_STR_MEMBER_BUY_STOP + JITUAN_STR_OFFSET, heard, () => void heard.push(groupMgr.GetMemberBuyStop(1)));
  expect(shelf().limit.length).toBe(9);
  expect(buy(1)).toBe('OPRATE_JITUAN_BUY_SHOP_COST_NOT_ENOUGH');
  ben.change((player) => void give(player, [item.groupShares, 10_000]));
  // Looks for something that may be bought only once, so that the second attempt below runs into
  // the limit and not into the price.
  const good = shelf().limit.indexOf(1);
  // Goods and prices are flat lists of pairs: what stands at position 3 on the shelf takes entries
  // 6 and 7.
  const [[id, count], [, cost]] = [shelf().goodIds, shelf().cost].map((pairs) => pairs.slice(2 * good, 2 * good + 2));
  // The shop counts from 1, hence good + 1, and 10 lies beyond its nine goods. The balance shows
  // that only the first attempt was paid for.
  expect([buy(good + 1), buy(good + 1), buy(10), groupMgr.getGufenByIndex()]).toEqual([
    `GROUP_GOODS_BOUGHT [${id},${count}]`,
    'OPRATE_JITUAN_BUY_SHOP_NOT_COUNT',
    'OPRATE_JITUAN_BUY_SHOP_ERROR',
    10_000 - cost,
  ]);
  expect(ada.app.groupMgr.GetMemberBuyStop(0)).toBe('');
  // Whoever has the shop open hears of new goods by what they have bought.
  const before = shelf();
  // From 19:00 this passes the full hour twice and the day's end as well, so the shelf has changed
  // and Ben's purchases are cleared.
  clock.advance(2.01 * HOUR);
  expect([heard, shelf()]).toEqual([[`{"${good}":1}`, ''], expect.not.objectContaining(before)]);
});

it('passes pages of a contract from one member to another, once each', () => {
  const [ada, ben] = together();
  const star = Template.data.tb_star.find(({ article, id }) => !ada.app.starMgr.isHaveStarById(id) && Template.getItemTempById(article)?.quality === 5)!;
  const page = star.article;
  const askFor = (game: TestGame) => game.ask((network) => network.call_jituan_please_give(page));
  const donate = (game: TestGame, place: number) => game.ask((network) => network.call_jituan_donor(place, 1));
  // Ada doesn't hold the page yet, so her request isn't taken and requestId stays 0.
  askFor(ada);
  expect(ada.app.groupMgr.getMyMemberInfo()!.requestId).toBe(0);
  ada.change((player) => void give(player, [page, 1]));
  // Fixes whatever chance decides while the request is made, and gives the real one back directly
  // afterwards.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0);
  askFor(ada);
  luck.mockRestore();
  expect(ben.app.groupMgr.getMemberByIdx(0)).toMatchObject({ requestId: page, acceptCount: 0, donorInfo: '' });
  // Gifts that can't be made get no answer at all: Ben has no such page, and Ada can't give to
  // herself.
  expect([donate(ben, 0), donate(ada, 0)]).toEqual([[], []]);
  ben.change((player) => void give(player, [page, 5]));
  // The first gift earns Ben 300 shares; a second to the same request does nothing. Ada then has 1
  // + 1 = 2 pages and Ben 5 - 1 = 4.
  expect([donate(ben, 0), donate(ben, 0)]).toEqual([[`GROUP_ITEM_GIVEN [${item.groupShares},300]`], []]);
  expect([countOf(ada.player, page), countOf(ben.player, page), readRecord<DonorInfoList>(ada.app.groupMgr.getMyMemberInfo()!.donorInfo)]).toEqual([
    2,
    4,
    [expect.objectContaining({ guid: ben.player.id })],
  ]);
  // Somebody who is made up brings the other page after an hour. In the evening members can ask again.
  ada.change(() =>
    town(world)
      .slice(130, 133)
      .forEach((person) => join(membership(ada.player)!.group, person)),
  );
  clock.advance(1.01 * HOUR);
  expect([ada.app.groupMgr.getMyMemberInfo()!.acceptCount, countOf(ada.player, page)]).toEqual([2, 3]);
  // The two advances add up to 2.01 hours, just past 21:00, so the request and its givers are
  // cleared.
  clock.advance(HOUR);
  expect(ada.app.groupMgr.getMyMemberInfo()).toMatchObject({ requestId: 0, donorInfo: '' });
});

it('gives nobody another day by removing them and taking them back, nor by another group', () => {
  const [ada, ben] = together();
  const page = Template.data.tb_star.find(({ article }) => Template.getItemTempById(article)?.quality === 5)!.article;
  for (const { player } of [ada, ben]) player.world.act(() => void give(player, [page, 5, item.groupShares, 10_000]));
  const good = 1 + readRecord<GroupShopInfo>(ada.app.groupMgr.GetJiTuanShopInfo())!.limit.indexOf(1);
  // Two calls are sent together, but the list of answers has one entry, as the request for a page
  // brings no answer of its own.
  const askAndBuy = () =>
    ben.ask((network) => {
      network.call_jituan_please_give(page);
      network.call_jituan_buy_shop(good, 1);
    });
  const donate = () => ada.ask((network) => network.call_jituan_donor(1, 1));
  // What belongs to the day: Ben's entry as a member and his purchases, compared before and after
  // he is removed and taken back.
  const ofToday = () => [ben.app.groupMgr.getMyMemberInfo(), ben.app.groupMgr.GetMemberBuyStop(ben.app.groupMgr.myIndex)];
  expect([askAndBuy(), donate()]).toEqual([[expect.stringMatching(/^GROUP_GOODS_BOUGHT /)], [expect.stringMatching(/^GROUP_ITEM_GIVEN /)]]);
  const before = ofToday();
  ada.ask((network) => network.call_jituan_kick(1));
  ben.ask((network) => network.call_jituan_apply(ada.player.data.GetJiTuanGuid()));
  ada.ask((network) => network.call_jituan_agree_apply(ben.player.id, 1));
  // The removal took his shares from him. With new ones the refusal can only come from the limit
  // on purchases, not from the price.
  ben.change((player) => void give(player, [item.groupShares, 10_000]));
  expect([askAndBuy(), donate(), ofToday()]).toEqual([['OPRATE_JITUAN_BUY_SHOP_NOT_COUNT'], [], before]);

  ada.ask((network) => network.call_jituan_kick(1));
  ben.ask((network) => network.call_jituan_create('银河影业', 3));
  // The request and the one page received follow him even into a group that he has founded
  // himself.
  expect(ben.app.groupMgr.getMyMemberInfo()).toMatchObject({ requestId: page, acceptCount: 1 });
  // The evening lets everybody ask again.
  clock.advance(2.01 * HOUR);
  expect(ben.app.groupMgr.getMyMemberInfo()!.requestId).toBe(0);
});

it('lets its chairman alone say what the group is called, once a week, and what it tells', () => {
  const [ada, ben] = together();
  const rename = (game: TestGame, name: string) => game.ask((network) => network.call_jituan_rename(name))[0];
  const write = (game: TestGame, notice: string) => game.ask((network) => network.call_jituan_edit_notice(notice))[0];
  // Each attempt meets a different rule: not the chairman, the same name, a forbidden word, nine
  // signs where fewer are allowed, success, and the pause after success.
  expect([
    rename(ben, '银河影业'),
    rename(ada, '星光联盟'),
    rename(ada, 'fuck'),
    rename(ada, '一二三四五六七八九'),
    rename(ada, '银河影业'),
    rename(ada, '金河影业'),
  ]).toEqual([
    'OPRATE_JITUAN_RENAME_NOT_MASTER',
    'OPRATE_JITUAN_RENAME_REPEAT',
    'OPRATE_JITUAN_RENAME_ERROR',
    'OPRATE_JITUAN_RENAME_NAME_LEN',
    'GROUP_RENAMED',
    'OPRATE_JITUAN_RENAME_CD',
  ]);
  // Only the successful change was paid for, once; the refused ones cost nothing. Ben's client
  // holds the name in its encoded form.
  expect([ben.app.groupMgr.GetName(), ada.app.player!.GetDiamond()]).toEqual([`v_1,${encodeURIComponent('银河影业')}`, 5000 - 300 - 200]);
  let heard = 0;
  ada.app.groupMgr.AddListenString(JITUANMAIN_STR_NOTICE, {}, () => void heard++);
  // The editor waits for the notice, also for one that says the same.
  expect([write(ben, '好'), write(ada, '加 微\n信'), write(ada, '好'.repeat(51)), write(ada, '一起\n拍电影'), write(ada, '一起\n拍电影')]).toEqual([
    'OPRATE_JITUAN_NOTICE_NOT_MASTER',
    'OPRATE_JITUAN_NOTICE_ERROR',
    'OPRATE_JITUAN_NOTICE_TOO_LONG',
    'GROUP_NOTICE_WRITTEN',
    'GROUP_NOTICE_WRITTEN',
  ]);
  expect([heard, ben.app.groupMgr.GetNotice()]).toEqual([2, '一起 拍电影']);
});
