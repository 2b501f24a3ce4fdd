/*
 * Plays friendships, cooperation, letters and names through whole games that share a world, and
 * checks both what the clients are told and what the slots hold. A request goes through ask, which
 * gives back the notes that came of it, while change works on the player directly to set a scene.
 * The clock moves only where a step says so in the checks that depend on days, and many steps
 * build on the ones before them, so their order within a case matters.
 */
import { expect, it } from 'vitest';
import { cooperationDeeds } from '../../../content/tables/counters';
import { Clock } from '../../../src/base/Clock';
import { EnumToString } from '../../../src/game/data/EnumToString';
import { item, pack } from '../../../src/game/data/item';
import { valueIn } from '../../../src/game/data/pairs';
import { readRecord } from '../../../src/game/data/readRecord';
import type { PersonRecord, PlayerProfileInfo, PrivateChatMessage, TeamTaskInfo } from '../../../src/game/data/people/socialRecords';
import { loadTables } from '../../../test/support/tables';
import { Template } from '../../../src/game/data/Template';
import { SocialMgr } from '../../../src/game/managers/SocialMgr';
import { MSG_COMMEND_FRIEND, MSG_FIND_FRIEND, MSG_QUERY_MESSAGE, MSG_TEAM_TASK_QUEY, SMSG_QUERY_PLAYER_INFO_RESULT } from '../../../src/hanlder/messages';
import type { Kind, RecordOf } from '../../../src/hanlder/kind';
import { bondOf, friendsOf, invitationsOf } from './bonds';
import { post } from './letters';
import { near } from '../../people';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { countOf } from '../items';
import { count } from '../quest/progress';

// Runs while the module loads, so that the tables are there before any case reads Template.
loadTables();

/**
 * Months count from 0: the first of May at noon, from which the hours below are counted.
 */
const open = (): World => new World({ clock: new Clock(new Date(2024, 4, 1, 12).getTime()), developer: true, tutorial: false });
/**
 * Free places drop out, so an index in this list is a place in the box only while no gap lies
 * before it.
 */
const lettersOf = ({ player: { mail } }: TestGame): string[] => Array.from({ length: 100 }, (_, place) => mail.GetMailTitle(place)).filter(Boolean);

/** Everything that a client hears of a kind. */
function heard<K extends Kind>({ network }: TestGame, kind: K): RecordOf<K>[] {
  // The list goes on growing after it is returned. Callers have to start listening before they
  // ask, and may look at the same list again later.
  const records: RecordOf<K>[] = [];
  // Each record is copied as it comes, so that fields set on it later don't change what was heard.
  network.addHanlder(kind, records, (_kind: unknown, record: unknown) => void records.push({ ...(record as object) } as RecordOf<K>));
  return records;
}

it('lets two players become friends, give, talk and part', () => {
  const world = open();
  const [ada, bob] = [new TestGame(world, 'Ada'), new TestGame(world, 'Bob')];
  // The same order as the games: 0 is Ada and 1 is Bob, which the loops over both rely on.
  const guids = [ada, bob].map(({ player }) => player.id);
  const changes: string[] = [];
  // Both events land in one list, so their order can be checked as well as their coming.
  for (const event of [SocialMgr.FRIEND_DATA_CHANGED, SocialMgr.FRIEND_DATA_APPLY_CHANGER])
    bob.app.socialMgr.on(event as never, () => void changes.push(event));
  const found = heard(ada, MSG_FIND_FRIEND);
  expect(ada.ask((net) => net.call_find_friend('Nobody%'))).toEqual(['OPRATE_SOCIAL_CANT_FIND_FRIEND']);
  ada.ask((net) => net.call_find_friend('Bob'));
  expect(readRecord<PersonRecord>(found[0].data)).toMatchObject({ guid: guids[1], is_apply: false });

  expect(ada.ask((net) => net.call_apply_friend(guids[1], ' '))[0]).toMatch(/^FRIEND_ASKED /);
  // The first request still waits, so a second one is answered with a note of its own.
  expect(ada.ask((net) => net.call_apply_friend(guids[1], ' '))).toEqual(['OPRATE_SOCIAL_IS_APPLY']);
  expect([changes[0], bob.app.socialMgr.getApplyFriend()[0]?.name]).toEqual([SocialMgr.FRIEND_DATA_APPLY_CHANGER, 'Ada']);
  // Who was asked needs to ask nobody.
  bob.ask((net) => net.call_apply_friend(guids[0], ''));
  // Bob's request meets the one that Ada has sent, and both lists change at once.
  expect([ada, bob].map(({ app }) => app.socialMgr.getFirendData().map(({ name }) => name))).toEqual([['Bob'], ['Ada']]);
  expect([bob.app.socialMgr.isHaveApplyFriend(), changes.includes(SocialMgr.FRIEND_DATA_CHANGED)]).toEqual([false, true]);

  // The second gift of the same day gives no note at all.
  expect([ada.ask((net) => net.call_gift_friend(guids[1], 1)), ada.ask((net) => net.call_gift_friend(guids[1], 1))]).toEqual([['GIFT_GIVEN'], []]);
  expect(bob.app.socialMgr.CanAcceptOrSend()).toBe(true);
  expect(bob.ask((net) => net.call_gift_friend('', 2))).toEqual([`GIFTS_EXCHANGED [${item.friendship},10]`]);
  expect(ada.app.socialMgr.getFirendData()[0]).toMatchObject({ qm: 4, isAccept: true, isGive: true });

  const talk = heard(bob, MSG_QUERY_MESSAGE);
  // Markup and a percent sign are sent on purpose: the line has to arrive below exactly as it was
  // written.
  ada.ask((net) => net.call_friend_chat(guids[1], '<b>%41</b>'));
  // Bob's client learns that there is something new, but the words come only when he asks for
  // them.
  expect([bob.app.socialMgr.isNewPrivateChat(guids[0]), talk.length]).toEqual([true, 0]);
  bob.ask((net) => net.call_query_message(guids[0], ''));
  expect(readRecord<PrivateChatMessage[]>(talk[0].message)).toMatchObject([{ talk_guid: guids[0], message: '<b>%41</b>' }]);
  // Asking for the lines is also what marks them as seen.
  expect(bob.app.socialMgr.isNewPrivateChat(guids[0])).toBe(false);

  expect(ada.ask((net) => net.call_del_friend(guids[1]))[0]).toMatch(/^FRIEND_DELETED /);
  // Ada alone ended it, and it is gone from both lists.
  expect([ada, bob].map(({ player }) => friendsOf(player))).toEqual([[], []]);
  // What they were to each other stays between them.
  expect(bondOf(world, guids[1], guids[0]).intimacy).toBe(9);
  // Friends who were one before today have given what a day allows.
  ada.ask((net) => net.call_apply_friend(guids[1], ''));
  bob.ask((net) => net.call_apply_friend(guids[0], ''));
  // Becoming friends anew doesn't open the day again: neither of them gets a gift through.
  expect([ada, bob].map((game, place) => game.ask((net) => net.call_gift_friend(guids[1 - place], 1)))).toEqual([[], []]);
  // From noon to 22:00, and between the two a new day for gifts begins.
  world.clock.advance(10 * 3600_000);
  expect(ada.ask((net) => net.call_gift_friend(guids[1], 1))).toEqual(['GIFT_GIVEN']);
  // The clock is ahead for a while, first when nobody gives anything.
  const given = [24, -24, 24, -24, 24, 24].map((hours, step) => {
    ada.sleep(hours);
    return step ? ada.ask((net) => net.call_gift_friend(guids[1], 1)) : [];
  });
  // Counted in days from the last gift, the steps stand at 1, 0, 1, 0, 1 and 2. Nothing is given
  // at the first, so day 1 is still free at the third. After that only day 2 is later than every
  // day with a gift, which is why just the third and the last go through.
  expect(given.map(({ length }) => length)).toEqual([0, 0, 1, 0, 0, 1]);
});

it('brings people to somebody who plays alone', () => {
  const world = open();
  const ada = new TestGame(world, 'Ada');
  const lists = heard(ada, MSG_COMMEND_FRIEND);
  ada.ask((net) => net.call_commend_friend(' ', 0));
  ada.ask((net) => net.call_commend_friend(' ', 1));
  // The answer is a row of records parted by commas, without brackets; they are added to make it a
  // list that can be read.
  const [first, second] = lists.map(({ data }) => readRecord<PersonRecord[]>(`[${data}]`)!.map(({ guid }) => guid));
  // Two pages of eight, and nobody stands on both.
  expect([first.length, second.length, second.some((guid) => first.includes(guid))]).toEqual([8, 8, false]);
  ada.ask((net) => net.call_apply_friend(first[0], ''));
  // Time enough for the person who was asked to accept, and for others to ask Ada of their own
  // accord.
  world.clock.advance(45 * 60_000);
  const { social } = ada.player;
  expect(friendsOf(ada.player)).toEqual([first[0]]);
  // Two requests wait, and the third place is still free.
  expect([0, 1, 2].map((place) => !!social.GetApplyGuid(place))).toEqual([true, true, false]);
  expect(lettersOf(ada)).toContain('欢迎来到星光大道');
  const profiles = heard(ada, SMSG_QUERY_PLAYER_INFO_RESULT);
  ada.ask((net) => net.call_query_player_info(first[0], 0, '', ''));
  // Nobody has this guid, so the request is refused and just one profile arrives.
  ada.ask((net) => net.call_query_player_info('jqr_!!_1', 0, '', ''));
  expect(profiles).toHaveLength(1);
  const profile = readRecord<PlayerProfileInfo>(profiles[0].info)!;
  expect([profile.is_friend, profile.star_info.length > 0, profile.juben_info.length > 0, profile.ticket_info.length]).toEqual([true, true, true, 6]);
  // A friend answers, and gives something in the course of a day.
  ada.ask((net) => net.call_friend_chat(first[0], '你好'));
  world.clock.advance(60_000);
  // Her own line comes first and the friend's answer after it; a minute was enough.
  expect(bondOf(world, ada.player.id, first[0]).lines.map(({ talk_guid }) => talk_guid)).toEqual([ada.player.id, first[0]]);
});

it('takes two through the stages of a cooperation, and nothing that they reached is lost', () => {
  const world = open();
  const [ada, bob] = [new TestGame(world, 'Ada'), new TestGame(world, 'Bob')];
  const [one, other] = [ada, bob].map(({ player }) => player.id);
  // Only friends are brought together here: one applies, the other accepts, and then the
  // invitation can go out.
  ada.ask((net) => net.call_apply_friend(other, ''));
  bob.ask((net) => net.call_add_friend(one));
  expect(ada.ask((net) => net.call_team_task_invite(other))).toEqual([`PARTNER_ASKED ${other}`]);
  expect(bob.app.player!.GetTeamTaskInviteInfo()).toContain(one);
  bob.ask((net) => net.call_team_task_receive(one));
  expect([ada, bob].map(({ app }) => app.socialMgr.cooperationState)).toEqual([SocialMgr.STATE_MATCH, SocialMgr.STATE_MATCH]);
  const told = heard(ada, MSG_TEAM_TASK_QUEY);
  // Asks afresh and reads the newest answer, since the list also keeps those that came before.
  const look = (): TeamTaskInfo => {
    ada.ask((net) => net.call_team_task_quey(''));
    return readRecord<TeamTaskInfo>(told.at(-1)!.data)!;
  };
  const { task_1, target_info } = look();
  expect([task_1.length, target_info.guid]).toEqual([5, other]);
  // Several tasks may count the same deed. The set makes sure that each deed is counted once for
  // each player, so that 30 and 20 add up to 50 everywhere.
  for (const deed of new Set(Object.values(cooperationDeeds))) {
    ada.change((player) => count(player, deed, 30));
    bob.change((player) => count(player, deed, 20));
  }
  // Ada sees what Bob does without asking.
  expect(readRecord<TeamTaskInfo>(told.at(-1)!.data)!.task_1.map(({ count: done }) => done)).toEqual(task_1.map(() => 50));
  // Each award is asked for twice, and the second time must bring nothing.
  for (const { id } of task_1) for (let twice = 0; twice < 2; twice++) ada.ask((net) => net.call_team_task_award(1, id));
  const { data } = ada.player;
  // Five tasks bring 25 points together; if the repeated requests counted, there would be more.
  expect([data.GetXieZuoRenWu(0), data.GetXieZuoRenWu(1), data.GetXieZuoJiFen()]).toEqual([1, 100, 25]);
  // look runs first, as entries are worked out from left to right. So the slots after it are read
  // when the next stage has opened, with its first task not yet taken.
  expect([look().jieduan, data.GetXieZuoRenWu(0), data.GetTeamTaskRWBit(task_1[0].id - 1)]).toEqual([1, 2, false]);
  const diamonds = data.GetDiamond();
  for (let twice = 0; twice < 2; twice++) ada.ask((net) => net.call_team_task_award(0, 2));
  // The award is a pair of item and count, so entry 1 is the number of diamonds, paid once for two
  // requests.
  expect([data.GetDiamond() - diamonds, bondOf(world, one, other).intimacy]).toEqual([Template.getXzrwTempById(2)!.xz_award[1], 10]);

  bob.ask((net) => net.call_team_task_out(one));
  // Bob leaves, yet partner, stage and points are cleared for both.
  expect([ada, bob].map(({ player }) => [player.data.GetTeamTaskGuid(), player.data.GetXieZuoRenWu(0), player.data.GetXieZuoJiFen()])).toEqual([
    ['', 0, 0],
    ['', 0, 0],
  ]);
  // Each of the two gets one letter with the reward, not only the one who stayed.
  expect([ada, bob].map(lettersOf)).toEqual([['协作奖励'], ['协作奖励']]);
  // Whoever leaves waits an hour.
  bob.ask((net) => net.call_team_task_matching());
  ada.ask((net) => net.call_team_task_matching());
  // Ada, who was left, finds a new partner at once.
  expect([ada, bob].map(({ player }) => !!player.data.GetTeamTaskGuid())).toEqual([true, false]);
});

it('ends an invitation with the freedom of who sent it, and with the friendship', () => {
  const world = open();
  const [ada, bob, cy] = ['Ada', 'Bob', 'Cy'].map((name) => new TestGame(world, name));
  const invite = (from: TestGame, to: TestGame): void => {
    from.ask((net) => net.call_apply_friend(to.player.id, ''));
    to.ask((net) => net.call_add_friend(from.player.id));
    from.ask((net) => net.call_team_task_invite(to.player.id));
  };
  // The order matters: Bob has to hear from Cy first and then from Ada, as the list below expects.
  invite(cy, bob);
  invite(ada, bob);
  invite(ada, cy);
  // Names are kept with a prefix and encoded, so they are turned into plain ones before they are
  // compared.
  const waiting = (): string[][] => [bob, cy].map(({ player }) => invitationsOf(player).map(({ name }) => EnumToString.getAllName(name)));
  expect(waiting()).toEqual([['Cy', 'Ada'], ['Ada']]);
  cy.ask((net) => net.call_del_friend(bob.player.id));
  // With the friendship goes Cy's invitation to Bob; those that Ada sent are untouched.
  expect(waiting()).toEqual([['Ada'], ['Ada']]);
  bob.ask((net) => net.call_team_task_receive(ada.player.id));
  // Bob accepts Ada, so she is no longer free and her invitation to Cy ends too. The slot that
  // Cy's client reads has to be empty as well.
  expect([waiting(), cy.app.player!.GetTeamTaskInviteInfo()]).toEqual([[[], []], '']);
  expect(cy.ask((net) => net.call_team_task_invite(ada.player.id))).toEqual(['OPRATE_SOCIAL_XIEZUO_HAS']);
});

it('opens a stage of the cooperation every other day, and sends at the end of the week what was reached in all of them', () => {
  // The sixth of May 2030 is a Monday, so the days below count from the start of a week.
  const monday = new Date(2030, 4, 6, 12).getTime();
  const world = new World({ clock: new Clock(monday), developer: true });
  const ada = new TestGame(world, 'Ada');
  ada.ask((net) => net.call_team_task_matching());
  // Enough is done beforehand, so that only the calendar holds back the stages.
  for (const deed of new Set(Object.values(cooperationDeeds))) ada.change((player) => count(player, deed, 100));
  const { data } = ada.player;
  /** Takes whatever there is, and looks on. */
  const stageOn = (day: number): number => {
    // The time is counted from Monday and not from the last step, so no delay adds up.
    ada.sleepUntil(monday + day * 24 * 3_600_000);
    // A look may open the next stage, whose tasks can be taken only in the turn after it. Several
    // turns show that no more stages open than the day allows.
    for (let turn = 0; turn < 4; turn++) {
      // Every task of the table is asked for, drawn or not; those that aren't open change nothing.
      for (const { id } of Template.data.tb_rw) ada.ask((net) => net.call_team_task_award(1, id));
      ada.ask((net) => net.call_team_task_quey(''));
    }
    return data.GetXieZuoRenWu(0);
  };
  // Day 0 shows stage 1, days 1 and 2 show stage 2, and day 3 shows stage 3.
  expect([0, 1, 2, 3].map(stageOn)).toEqual([1, 2, 2, 3]);
  ada.sleepUntil(monday + 7 * 24 * 3_600_000);
  // The last stage had opened, and nobody came for it.
  const letter = lettersOf(ada).indexOf('协作奖励');
  // At least, and not exactly, since the same letter may hold diamonds from other rewards, put
  // together into one pair.
  expect(valueIn(ada.player.mail.GetMailItems(letter).split(',').map(Number), item.diamonds)).toBeGreaterThanOrEqual(Template.getXzrwTempById(5)!.xz_award[1]);
});

it('gives nobody a task that neither of two can finish any more', () => {
  const ada = new TestGame(open(), 'Ada');
  // Puts Ada at the end of what can be reached, so that tasks asking for more of it could never be
  // finished.
  ada.change(({ data }) => {
    data.SetMarketId(Template.data.tb_guanqia.length + 1);
    data.SetSkillId(25);
    data.SetYueLiLevel(Template.data.tb_director_lv.length);
  });
  ada.ask((net) => net.call_team_task_matching());
  // Tasks are kept in groups, which are laid into one list here.
  const drawn = bondOf(ada.world, ada.player.id, ada.player.data.GetTeamTaskGuid()).work!.tasks.flat();
  // The full number of tasks is still drawn, so the ones left out are replaced and not just
  // dropped.
  expect([drawn.length, drawn.filter((task) => ['waves', 'reading', 'experience'].includes(cooperationDeeds[task]))]).toEqual([20, []]);
});

it('gives what letters hold once, and keeps what found no room', () => {
  const world = open();
  const ada = new TestGame(world, 'Ada');
  ada.change((player) => post(player, { title: 'a', text: '', goods: [item.diamonds, 5, item.loudspeaker, 2] }));
  // Without goods a letter would stay for a week; 0 days lets this one stay for ever.
  ada.change((player) => post(player, { title: 'b', text: '', days: 0 }));
  const diamonds = ada.player.data.GetDiamond();
  // The second time no letter holds goods any more, so the request is refused without a note.
  expect([1, 2].map(() => ada.ask((net) => net.call_get_mail(0, 1)))).toEqual([['MAIL_TAKEN'], []]);
  expect([ada.player.data.GetDiamond() - diamonds, countOf(ada.player, item.loudspeaker)]).toEqual([5, 2]);
  // Clearing all letters passes over new ones, so the second has to be read first. The first was
  // emptied and is no longer new.
  ada.ask((net) => net.call_read_mail(1, 0));
  expect([ada.ask((net) => net.call_del_mail(0, 1)), lettersOf(ada)]).toEqual([['ALL_MAIL_DELETED'], []]);

  const places = Array.from({ length: 500 }, (_, place) => place);
  // Fills each free place of the bag and leaves what is already there.
  ada.change(({ item }) => places.forEach((place) => item.GetEntry(place) || item.SetEntry(place, pack(1))));
  // This one lands in place 2: clearing a letter leaves its beginning, so places 0 and 1 count as
  // younger than those never used.
  ada.change((player) => post(player, { title: 'c', text: '', goods: [pack(2), 3, item.diamonds, 5] }));
  expect([1, 2].map(() => ada.ask((net) => net.call_get_mail(0, 1)))).toEqual([['BAG_FULL'], ['BAG_FULL']]);
  // Diamonds need no place in the bag and are paid at the first try: 5 from before and 5 now. A
  // second try must not pay them again.
  expect([ada.player.data.GetDiamond() - diamonds, ada.player.mail.GetMailItems(2)]).toEqual([10, `${pack(2)},3`]);
  // One free place is enough for all three, as they are of one kind.
  ada.change(({ item }) => item.SetEntry(99, 0));
  expect([ada.ask((net) => net.call_get_mail(0, 1)), countOf(ada.player, pack(2))]).toEqual([['MAIL_TAKEN'], 3]);
});

it('loses nothing from a full letter box: what holds nothing goes first, and the goods of others are paid out', () => {
  const ada = new TestGame(open(), 'Ada');
  const { data, mail } = ada.player;
  const send = (title: string, goods: number[]) => ada.change((player) => post(player, { title, text: '', goods }));
  const diamonds = data.GetDiamond();
  send('shares', [item.groupShares, 7, item.diamonds, 5]);
  // With the shares these make 99 letters that hold goods, one less than the box has room for.
  for (let letter = 2; letter < 100; letter++) send('diamonds', [item.diamonds, 5]);
  // Counted before the news goes out, so that both loops run once for each place without goods.
  const free = Array.from({ length: 100 }, (_, place) => place).filter((place) => !mail.GetMailItems(place));
  for (const _ of free) send('news', []);
  // These take the places of the news and of nothing else. No diamonds have been paid so far, and
  // the shares still lie in place 0.
  for (const _ of free) send('dollars', [item.dollars, 5]);
  expect([data.GetDiamond() - diamonds, mail.GetMailTitle(0)]).toEqual([0, 'shares']);
  // Shares wait for a group, now in another letter.
  send('last', [item.dollars, 1]);
  // Now each letter holds goods, and the oldest gives way. Its 5 diamonds are paid, while its
  // shares go on behind the goods of the new letter.
  expect([data.GetDiamond() - diamonds, mail.GetMailTitle(0), mail.GetMailItems(0)]).toEqual([5, 'last', `${item.dollars},1,${item.groupShares},7`]);
  // The dollar is taken, and only the shares stay, so the note speaks of the group and not of the
  // bag.
  expect([ada.ask((net) => net.call_get_mail(0, 0)), mail.GetMailItems(0)]).toEqual([['GROUP_NEEDED'], `${item.groupShares},7`]);
});

it('takes a name that nobody has, first for nothing', () => {
  const world = open();
  const ada = new TestGame(world, 'Ada');
  // A name is kept as a prefix, a comma and the encoded words; the part after the comma is decoded
  // before it is tried.
  const taken = near(world, 1, 1)[0].name.split(',')[1];
  const rename = (name: string): string[] => ada.ask((net) => net.call_change_name(name));
  // An empty list can mean a refusal without words as well as success, so the name itself is
  // checked below.
  expect([rename('a b'), rename('fuck'), rename(decodeURIComponent(taken)), rename('影后1')]).toEqual([
    [],
    ['OPRATE_DIRECTOR_NAME_FUCK_PINGBI'],
    ['OPRATE_LOGIN_NAME_EXIST'],
    [],
  ]);
  const diamonds = ada.player.data.GetDiamond();
  rename('影后2');
  // The first change was free, this one costs 100. What is stored begins with the id of the world.
  expect([ada.player.data.GetName(), diamonds - ada.player.data.GetDiamond()]).toEqual([`v_1,${encodeURIComponent('影后2')}`, 100]);
});

// The columns are the partner, the partner already known to the client, the number of the search,
// and the state that follows.
it.each([
  ['nobody', '', '', 0, SocialMgr.STATE_NONE],
  ['a search', '', '', 5, SocialMgr.STATE_INVITING],
  ['a new partner', 'a', '', 5, SocialMgr.STATE_MATCH],
  ['a known one', 'a', 'a', 0, SocialMgr.STATE_COOPRATING],
  ['one who has left', '', 'a', 0, SocialMgr.STATE_TERMINATE],
  ['another one than the known', 'b', 'a', 0, SocialMgr.STATE_MATCH],
])('works with %s', (_, partner, known, search, state) => {
  const ada = new TestGame(open(), 'Ada');
  // The slots are set by hand, without any request, so that only the client's own reasoning is
  // checked.
  ada.change(({ clientdata, data }) => {
    clientdata.SetStr(2, known);
    clientdata.SetUInt32(31, search);
    data.SetTeamTaskGuid(partner);
  });
  // A partner decides first: the same as the known one is cooperation, any other is a match, even
  // during a search. Without a partner a known one means that somebody left.
  ada.app.socialMgr.updateCooperationState();
  expect(ada.app.socialMgr.cooperationState).toBe(state);
});
