/*
 * Answers what players ask of groups: finding and founding one, applying, answering applicants,
 * leaving, dismissing, appointing, renaming and posting a notice. Handlers that change something
 * check first and throw a Refusal with the code for the client, and only then take payment, change
 * the group and report success. Who belongs to a group is changed through imported helpers,
 * whereas posts, name and notice are set here through the group and its data. The one state kept
 * here is the batch of offers that a player saw last.
 */
import { EnumToString } from '../../src/game/data/EnumToString';
import type { GroupApplyEntry, GroupListEntry } from '../../src/game/data/groupRecords';
import { levelOfPost, outranks } from '../../src/game/data/groupRules';
import { item } from '../../src/game/data/item';
import { isNickName } from '../../src/game/data/nickName';
import { Template } from '../../src/game/data/Template';
import { JITUAN_LOG_TYPE_GG, JITUAN_LOG_TYPE_RM, JITUAN_LOG_TYPE_TC, JITUAN_LOG_TYPE_TR } from '../../src/game/object/slots/jituanchat';
import { JITUAN_CEO, JITUAN_MEMBER, JITUAN_PS_MANAGER, JITUAN_TX_MANAGER, MAX_JITUAN_MEMBER_NUM } from '../../src/game/object/slots/jituanmain';
import { Operation_Fields as code } from '../../src/hanlder/Operation_Fields';
import { APPLICANTS_LISTED, APPLICATION_ANSWERED, GROUPS_FOUND, GROUPS_LISTED } from '../../src/hanlder/results';
import { DAY } from '../calendar';
import type { Group } from '../Group';
import { addApplicant, admit, allGroups, findGroup, forgetApplicant, found, foundTown, isNameTaken, isWaiting, leastTier, leave } from '../groups';
import { personFrom, personOf } from '../people';
import type { Player } from '../Player';
import { Refusal } from '../Refusal';
import type { Rules } from '../Rules';
import { isDecent } from '../words';
import type { World } from '../World';
import { rankGroups, renewGroup } from './groupDays';
import { answerLater } from './groupFolk';
import { isPreparing, need } from './groupNeeds';
import { restock } from './groupShop';
import { pay } from './items';
import { needSystem } from './systems';

/** Groups that a player is offered at a time, and those that the ranking names. */
const OFFERED = 8;
/**
 * Also caps the hits of a search and the groups named in one application.
 */
const RANKED = 100;
const EMBLEMS = 8;
const LONGEST_NAME = 8;
const LONGEST_NOTICE = 50;
/** Applications that wait at a time. */
const APPLICATIONS = 50;
/** Seconds until somebody who has left can join again, and until a name can be changed again. */
const PAUSE = 3600;
const RENAMING = 7 * DAY;
/** Lists that clients ask for: another batch to join, all by rank. */
const NEXT = 1;
/**
 * With any other typ the offers start again at the first batch.
 */
const RANKING = 2;

/** Names of the posts, as the chat calls them. */
const POSTS = ['干事', '董事长', '总经理', '市场总监', '特效总监'];

/**
 * What the lists and the search show of a group. Without a chairman the master's name is empty.
 */
function entryOf({ id, data, chairman }: Group): GroupListEntry {
  return {
    guid: id, name: data.GetName(), level: data.GetLevel(), master_name: chairman?.name ?? '', total_member: data.GetTotalMember(), icon_id: data.GetIconId(), rank: data.GetRank(),
    ticket: data.GetTotalTicket(),
  };
}

/** Batches that players have seen, so that the next one brings others. */
const turns = new WeakMap<Player, number>();

/** Groups that would take a player: those of players first, then the nearest. */
function offersFor(player: Player, isNext: boolean): Group[] {
  const { world, data } = player;
  const tier = data.GetCurJieQu();
  // How many tiers lie between the player and the chairman. A group without a chairman counts as
  // tier 0.
  const distance = (group: Group): number => Math.abs((group.chairman?.tier ?? 0) - tier);
  // Worked out anew for each request, so batches can shift when groups fill up or change chairmen
  // in between.
  const open = allGroups(world)
    .filter((group) => group.hasRoom && tier >= leastTier(group))
    .map((group) => ({ group, strange: group.players.length ? 0 : 1, far: distance(group) }))
    .sort((one, other) => one.strange - other.strange || one.far - other.far);
  // Only a request for the next batch moves on; the others go back to batch 0.
  const turn = isNext ? (turns.get(player) ?? 0) + 1 : 0;
  turns.set(player, turn);
  // Wraps around at the end: with 10 open groups, turn 1 gives places 8, 9 and then 0 to 5. The
  // length never exceeds the number of open groups, so no batch names a group twice, and with none
  // open it is empty.
  return Array.from({ length: Math.min(OFFERED, open.length) }, (_, place) => open[(turn * OFFERED + place) % open.length].group);
}

/** Refuses names that no group can have, each for its reason. */
function checkName(world: World, name: string, refuse: (why: 'LEN' | 'ERROR' | 'REPEAT') => Refusal): void {
  // The first failing check decides the reason. The caller turns that reason into a code of its
  // own, as founding and renaming answer with different ones.
  if (name.length > LONGEST_NAME) throw refuse('LEN');
  if (!isNickName(name) || !isDecent(name)) throw refuse('ERROR');
  if (isNameTaken(world, name)) throw refuse('REPEAT');
}

/** Why a player can't apply to a group; nothing if they can. */
function obstacle({ id, data }: Player, group: Group | undefined): number | undefined {
  if (!group) return code.OPRATE_JITUAN_APPLY_CANT_FIND;
  if (data.GetCurJieQu() < leastTier(group)) return code.OPRATE_JITUAN_APPLY_JUEQU;
  // Too many waiting applications count as full as well: the 51st applicant is refused even if
  // there is room for members.
  if (!group.hasRoom || group.notes.applicants.length >= APPLICATIONS) return code.OPRATE_JITUAN_APPLY_MEMBER_FULL;
  return group.notes.applicants.includes(id) ? code.OPRATE_JITUAN_APPLY_NOTICE_HVAE_APPLY : undefined;
}

/** Whether somebody may give a post to a member. Everybody may hand over their own. */
function mayAppoint(own: number, held: number, post: number, isSelf: boolean): boolean {
  // Comes before all else: not even one's own post can be given to somebody of higher rank.
  if (outranks(held, own)) return false;
  // The chairman may give any post. Others may pass on the very post they hold, step down to plain
  // member themselves, or, as JITUAN_PS_MANAGER, give posts that rank below their own.
  return own === JITUAN_CEO || post === own || (isSelf && post === JITUAN_MEMBER) || (own === JITUAN_PS_MANAGER && outranks(own, post));
}

/** Finding, founding and leaving a group, and who does what there. */
export const groups: Rules = {
  jituan_get_list(player, { typ, page }) {
    const { world } = player;
    if (foundTown(world)) rankGroups(world);
    // Sorts a copy, as sort would reorder the array it gets. A rank of 0 means unranked and goes
    // to the end. Two unranked groups yield NaN, which sort takes as equal.
    const byRank = (): Group[] => [...allGroups(world)].sort((one, other) => (one.data.GetRank() || Infinity) - (other.data.GetRank() || Infinity)).slice(0, RANKED);
    // The page is only sent back; it has no say in which groups are listed.
    player.tell(GROUPS_LISTED, (typ === RANKING ? byRank() : offersFor(player, typ === NEXT)).map(entryOf), { typ, page });
  },

  jituan_search(player, { id, name }) {
    const { world } = player;
    foundTown(world);
    // An id takes precedence and the name is then ignored. With neither, nothing matches: without
    // the check an empty name would be part of every name.
    const isMeant = ({ data }: Group): boolean => (id ? data.GetCodeId() === id : !!name && EnumToString.getAllName(data.GetName()).includes(name));
    player.tell(GROUPS_FOUND, allGroups(world).filter(isMeant).slice(0, RANKED).map(entryOf), { id, name });
  },

  jituan_create(player, { name, icon_id }) {
    const { OPRATE_JITUAN_CREATE: type } = code;
    const { world, data } = player;
    needSystem(player, 'SYS_OPEN_GROUP');
    if (data.GetJiTuanGuid()) throw new Refusal(type, code.OPRATE_JITUAN_CREATE_HAS);
    if (isWaiting(player)) throw new Refusal(type, code.OPRATE_JITUAN_CREATE_CD);
    // The reason completes the name of the code, so LEN becomes OPRATE_JITUAN_CREATE_NAME_LEN.
    checkName(world, name, (why) => new Refusal(type, code[`OPRATE_JITUAN_CREATE_NAME_${why}`]));
    if (icon_id >= EMBLEMS) throw new Refusal();
    // Payment follows the checks, so that a refusal above costs nothing.
    pay(player, [item.diamonds, Template.getConfigTempById(1).set_group]);
    const group = found(world, { name, icon: icon_id, chairman: personFrom(player) });
    renewGroup(group);
    restock(group);
    // Listing ranks the groups only when foundTown gives the cue, so founding has to do it itself.
    rankGroups(world);
    player.result(type, code.OPRATE_JITUAN_CREATE_SUCCESS);
  },

  /** Of several groups those that won't do are passed over. */
  jituan_apply(player, { guid }) {
    const { OPRATE_JITUAN_APPLY: type } = code;
    const { world, id, data } = player;
    needSystem(player, 'SYS_OPEN_GROUP');
    if (data.GetJiTuanGuid()) throw new Refusal(type, code.OPRATE_JITUAN_APPLY_HAS);
    if (isWaiting(player)) throw new Refusal(type, code.OPRATE_JITUAN_APPLY_JOIN_CD);
    // Ids come joined by a bar. Repeated ones are dropped, lest somebody applies twice to the same
    // group, and unknown ones stay as undefined.
    const wanted = [...new Set(guid.split('|'))].slice(0, RANKED).map((one) => findGroup(world, one));
    const fitting = wanted.flatMap((group) => (group && !obstacle(player, group) ? [group] : []));
    // With several groups and none fitting, the player hears only what is wrong with the first one
    // named.
    if (!fitting.length) throw new Refusal(type, obstacle(player, wanted[0]));
    for (const group of fitting) {
      addApplicant(group, id);
      answerLater(group, id);
    }
    player.result(type, code.OPRATE_JITUAN_APPLY_SUCCESS);
  },

  jituan_get_apply_list(player) {
    const { group, place } = need(player);
    if (group.data.GetMemberZhiWei(place) === JITUAN_MEMBER) throw new Refusal();
    // Applicants whom personOf doesn't find are left out of the answer, but stay in the notes.
    const people = group.notes.applicants.flatMap((guid) => personOf(player.world, guid) ?? []);
    player.tell(APPLICANTS_LISTED, people.map(({ guid, name, vip, level, head, tier }): GroupApplyEntry => ({ guid, name, vip, level, head, jiequ: tier })));
  },

  jituan_agree_apply(player, { guid, is_agree }) {
    const { group, place } = need(player, code.OPRATE_JITUAN_AGREE_APPLY, code.OPRATE_JITUAN_AGREE_APPLY_NOT_JITUAN);
    if (group.data.GetMemberZhiWei(place) === JITUAN_MEMBER) throw new Refusal(code.OPRATE_JITUAN_AGREE_APPLY, code.OPRATE_JITUAN_AGREE_APPLY_NOT_MASTER, guid);
    // Gives a result code, from admit or from the plain removal.
    const answer = (one: string): number => {
      if (is_agree) return admit(group, one);
      forgetApplicant(group, one);
      return code.OPRATE_JITUAN_AGREE_APPLY_SUCCESS;
    };
    // Without a guid the answer goes to all who wait. The list is copied first, because answering
    // takes applicants off it during the loop. Codes start at 1 and the messages at 0, hence the
    // subtraction.
    for (const one of guid ? [guid] : [...group.notes.applicants]) player.tell(APPLICATION_ANSWERED[answer(one) - 1], one);
  },

  jituan_exit(player) {
    const { OPRATE_JITUAN_EXIT: type } = code;
    const { group, place } = need(player, type, code.OPRATE_JITUAN_EXIT_NOT_JITUAN);
    // A line-up names members by their places, so nobody leaves while the group prepares.
    if (isPreparing(group)) throw new Refusal(type, code.OPRATE_JITUAN_EXIT_FIGHT);
    // A chairman can go only as the last member; before that they have to hand over the post.
    if (group.data.GetMemberZhiWei(place) === JITUAN_CEO && group.data.GetTotalMember() > 1) throw new Refusal(type, code.OPRATE_JITUAN_EXIT_CEO_EXIT);
    leave(group, place);
    group.tell(JITUAN_LOG_TYPE_TC, '{0}离开了集团', player.data.GetName());
    player.data.SetJiTuanJoinCd(player.world.seconds + PAUSE);
    player.result(type, code.OPRATE_JITUAN_EXIT_SUCCESS);
  },

  jituan_kick(player, { index }) {
    const { OPRATE_JITUAN_KICK: type } = code;
    const { group, place } = need(player, type, code.OPRATE_JITUAN_KICK_NOT_JITUAN);
    const { data } = group;
    const own = data.GetMemberZhiWei(place);
    // Fetched before leave empties the place, as the message below still needs the name.
    const person = group.memberAt(index);
    // Nobody can dismiss themselves; leaving has its own handler with its own rules.
    if (index >= MAX_JITUAN_MEMBER_NUM || index === place) throw new Refusal(type, code.OPRATE_JITUAN_KICK_PARMS_ERROR);
    if (own !== JITUAN_CEO && own !== JITUAN_PS_MANAGER) throw new Refusal(type, code.OPRATE_JITUAN_KICK_NOT_MASTER);
    if (!person) throw new Refusal(type, code.OPRATE_JITUAN_KICK_NOT_MEMBER);
    if (outranks(data.GetMemberZhiWei(index), own)) throw new Refusal(type, code.OPRATE_JITUAN_KICK_ZHIWEI_LOW);
    if (isPreparing(group)) throw new Refusal(type, code.OPRATE_JITUAN_KICK_FIGHT);
    leave(group, index);
    group.tell(JITUAN_LOG_TYPE_TR, '{0}被请出了集团', person.name);
    player.result(type, code.OPRATE_JITUAN_KICK_SUCCESS);
  },

  /** Whoever held the post before becomes a plain member. */
  jituan_edit_zhi_wei(player, { index, zhiwei: post }) {
    const { OPRATE_JITUAN_ZHIWEI: type } = code;
    const { group, place } = need(player, type, code.OPRATE_JITUAN_ZHIWEI_NOT_JITUAN);
    const { data } = group;
    const own = data.GetMemberZhiWei(place);
    const person = group.memberAt(index);
    if (!person || post > JITUAN_TX_MANAGER) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_PARMS_ERROR);
    const held = data.GetMemberZhiWei(index);
    if (own === JITUAN_MEMBER) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_NOT_MASTER);
    if (held === post) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_SAME);
    // A group is never without a chairman: they hand over, and don't step down.
    if (held === JITUAN_CEO || !mayAppoint(own, held, post, index === place)) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_CEO);
    // Posts open up with the level of the group: one that needs level 3 is refused at level 2.
    if (levelOfPost(post) > data.GetLevel()) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_FULL);
    if (isPreparing(group)) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_FIGHT);
    // Many can be plain members, so nobody has to make way for that post.
    const holder = post === JITUAN_MEMBER ? -1 : group.holderOf(post);
    // The former holder steps down first, so that two never hold the post at once. When a chairman
    // hands over, the holder found here is the chairman, who thus becomes a plain member.
    if (holder >= 0) group.appoint(holder, JITUAN_MEMBER);
    group.appoint(index, post);
    // The number of the post picks its name, so POSTS must keep the order of the JITUAN constants.
    // The {0} is left for the chat to fill in.
    group.tell(JITUAN_LOG_TYPE_RM, `{0}被任命为${POSTS[post]}`, person.name);
    player.result(type, code.OPRATE_JITUAN_ZHIWEI_SUCCESS);
  },

  jituan_rename(player, { name }) {
    const { OPRATE_JITUAN_RENAME: type } = code;
    const { world } = player;
    const { group, place } = need(player, type, code.OPRATE_JITUAN_RENAME_NOT_JITUAN);
    const { data } = group;
    if (data.GetMemberZhiWei(place) !== JITUAN_CEO) throw new Refusal(type, code.OPRATE_JITUAN_RENAME_NOT_MASTER);
    if (data.GetRenameCd() > world.seconds) throw new Refusal(type, code.OPRATE_JITUAN_RENAME_CD);
    // These codes follow no common pattern, so a table maps each reason to its code.
    checkName(world, name, (why) => new Refusal(type, { LEN: code.OPRATE_JITUAN_RENAME_NAME_LEN, ERROR: code.OPRATE_JITUAN_RENAME_ERROR, REPEAT: code.OPRATE_JITUAN_RENAME_REPEAT }[why]));
    pay(player, [item.diamonds, Template.getConfigTempById(1).group_name]);
    // Stored with the id of the world in front. Encoding turns a comma in the name into %2C, so
    // the first comma still marks where the name begins.
    data.SetName(`v_${world.id},${encodeURIComponent(name)}`);
    data.SetRenameCd(world.seconds + RENAMING);
    player.result(type, code.OPRATE_JITUAN_RENAME_SUCCESS);
  },

  jituan_edit_notice(player, { content }) {
    const { OPRATE_JITUAN_NOTICE: type } = code;
    const { group, place } = need(player, type, code.OPRATE_JITUAN_NOTICE_NOT_JITUAN);
    const { data } = group;
    if (data.GetMemberZhiWei(place) !== JITUAN_CEO) throw new Refusal(type, code.OPRATE_JITUAN_NOTICE_NOT_MASTER);
    const notice = content.replace(/\s+/g, ' ').trim();
    // Counts the text as it was sent, before runs of white space shrink to single spaces.
    if (content.length > LONGEST_NOTICE) throw new Refusal(type, code.OPRATE_JITUAN_NOTICE_TOO_LONG);
    // A notice of nothing but white space is empty by now and is refused too.
    if (!notice || !isDecent(notice)) throw new Refusal(type, code.OPRATE_JITUAN_NOTICE_ERROR);
    // The editor closes when it hears of the notice, also if it is the same.
    data.mark(() => data.SetNotice(notice));
    group.tell(JITUAN_LOG_TYPE_GG, '{0}更新了集团公告，快去看看！', player.data.GetName());
    player.result(type, code.OPRATE_JITUAN_NOTICE_SUCCESS);
  },
};
