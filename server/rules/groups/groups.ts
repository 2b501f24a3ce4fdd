/*
 * Answers the requests by which players found, enter, leave and run a group. Each handler first
 * finds the group and checks the player's right, throwing a Refusal with the operation and its
 * reason, and changes anything only after that. Places are the key to a member's post, shares and
 * task, so what is needed from a place has to be read before leave gives it up. Applicants wait in
 * group.notes.applicants until an officer or somebody of the town answers them.
 */
import type { GroupApplyEntry } from '../../../src/game/data/groups/groupRecords';
import { levelOfPost, outranks } from '../../../src/game/data/groups/groupRules';
import { EnumToString } from '../../../src/game/data/EnumToString';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { JITUAN_LOG_TYPE_RM, JITUAN_LOG_TYPE_TC, JITUAN_LOG_TYPE_TR } from '../../../src/game/object/slots/jituanchat';
import { JITUAN_CEO, JITUAN_MEMBER, JITUAN_PS_MANAGER, JITUAN_TX_MANAGER, MAX_JITUAN_MEMBER_NUM } from '../../../src/game/object/slots/jituanmain';
import { Operation_Fields as code } from '../../../src/hanlder/Operation_Fields';
import {
  APPLICANTS_LISTED,
  APPLICATION_ANSWERED,
  APPLICATION_SENT,
  GROUP_FOUNDED,
  GROUP_LEFT,
  MEMBER_APPOINTED,
  MEMBER_DISMISSED,
} from '../../../src/hanlder/results';
import type { Group } from './Group';
import { addGroupApplicant, admit, findGroup, forgetApplicant, found, isWaiting, leastBlock, leave, PAUSE } from './membership';
import { personFrom, personOf } from '../../people';
import { playerOf } from '../people/friends';
import { post, sendGoods } from '../people/letters';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { rankGroups, renewGroup } from './groupDays';
import { answerApplicantLater, answerApplicants } from './groupFolk';
import { checkName } from './groupNames';
import { isPreparing, needGroup } from './groupNeeds';
import { restock } from './groupShop';
import { workLeft } from './groupTasks';
import { renewDay } from '../days';
import { pay } from '../items';
import { needSystem } from '../systems';

/**
 * Icons are numbered from 0, so 7 is the last one that can be chosen.
 */
const EMBLEMS = 8;
/** Groups that somebody can ask at once. */
const ASKED = 100;
/** Applications that wait at a time. */
const APPLICATIONS = 50;

/** Names of the posts, as the chat calls them. */
const POSTS = ['干事', '董事长', '总经理', '市场总监', '特效总监'];

/** Why a player can't apply to a group; nothing if they can, or have done it. */
function obstacle({ id, data }: Player, group: Group | undefined): number | undefined {
  if (!group) return code.OPRATE_JITUAN_APPLY_CANT_FIND;
  // Comes before the checks of block and room, so that repeating an application succeeds even if
  // the group has filled up since.
  if (group.notes.applicants.includes(id)) return undefined;
  if (data.GetCurJieQu() < leastBlock(group)) return code.OPRATE_JITUAN_APPLY_JUEQU;
  // A full queue is reported like a full group: with 50 applications waiting, the next player is
  // refused.
  return !group.hasRoom || group.notes.applicants.length >= APPLICATIONS ? code.OPRATE_JITUAN_APPLY_MEMBER_FULL : undefined;
}

/** Whether somebody may give a post to a member. Everybody may hand over their own. */
function mayAppoint(own: number, held: number, post: number, isSelf: boolean): boolean {
  // Nobody changes the post of a member who stands above them, whatever post is to be given.
  if (outranks(held, own)) return false;
  // The chairman may give any post, a holder may pass on their own, and everybody may step down to
  // plain member. The manager may also give posts below theirs: holding 2 they can give 3, but not
  // 1.
  return own === JITUAN_CEO || post === own || (isSelf && post === JITUAN_MEMBER) || (own === JITUAN_PS_MANAGER && outranks(own, post));
}

/** Removes a member, who may be away, and writes to them: with all that they have earned there. Their shares wait in the letter for the next group. */
function dismiss(member: Player, group: Group, place: number): void {
  // The member may not have played for days, so their day is brought up to date before their
  // unfinished rewards are worked out.
  renewDay(member);
  const shares = group.data.GetMemberGuFen(place);
  // Goods are a flat list of pairs. Somebody with 1000 shares and no open rewards gets
  // [item.groupShares, 1000]; with no shares the pair is left out, not sent as zero.
  const goods = [...workLeft(member, group), ...(shares ? [item.groupShares, shares] : [])];
  const name = EnumToString.richName(group.data.GetName());
  const more = goods.length ? '你的股份和没领的奖励都在这封信里，股份等加入新集团后再领。' : '';
  // First of all: a full letter box pays out its oldest letter, and what belongs to a group would stay in this one.
  leave(group, place);
  post(member, { title: '离开集团', text: `你已经不在集团“${name}”里了。${more}片场这么多，换一家再出发吧！`, goods: EnumToString.arrangeArr(goods) });
}

/** Founding, joining and leaving a group, and who does what there. */
export const groups: Rules = {
  jituan_create(player, { name, icon_id }) {
    const { OPRATE_JITUAN_CREATE: type } = code;
    const { world, data } = player;
    needSystem(player, 'SYS_OPEN_GROUP');
    if (data.GetJiTuanGuid()) throw new Refusal(type, code.OPRATE_JITUAN_CREATE_HAS);
    if (isWaiting(player)) throw new Refusal(type, code.OPRATE_JITUAN_CREATE_CD);
    // The reason that checkName gives completes the name of the code, so each of its reasons needs
    // a constant with this beginning.
    checkName(world, name, (why) => new Refusal(type, code[`OPRATE_JITUAN_CREATE_NAME_${why}`]));
    if (icon_id >= EMBLEMS) throw new Refusal();
    // Payment is the last step that can refuse before the group exists, so a forbidden name or
    // icon costs nothing.
    pay(player, [item.diamonds, Template.getConfigTempById(1).set_group]);
    const group = found(world, { name, icon: icon_id, chairman: personFrom(player) });
    renewGroup(group);
    restock(group);
    rankGroups(world);
    player.tell(GROUP_FOUNDED);
  },

  /** Of several groups those that won't do are passed over. Whoever asks once more, from another device or after a while, has asked. */
  jituan_apply(player, { guid }) {
    const { OPRATE_JITUAN_APPLY: type } = code;
    const { world, id, data } = player;
    needSystem(player, 'SYS_OPEN_GROUP');
    if (data.GetJiTuanGuid()) throw new Refusal(type, code.OPRATE_JITUAN_APPLY_HAS);
    if (isWaiting(player)) throw new Refusal(type, code.OPRATE_JITUAN_APPLY_JOIN_CD);
    // Repeated ids are dropped before the cut to 100, so they don't use up places in it. An id
    // without a group stays in the list as undefined.
    const wanted = [...new Set(guid.split('|'))].slice(0, ASKED).map((one) => findGroup(world, one));
    const fitting = wanted.flatMap((group) => (group && !obstacle(player, group) ? [group] : []));
    // When no group fits, the player hears the reason for the first one asked, even if the others
    // failed for different reasons.
    if (!fitting.length) throw new Refusal(type, obstacle(player, wanted[0]));
    for (const group of fitting) {
      // Whoever is already waiting isn't entered twice, and no second answer is scheduled; the
      // group is still named in the reply below.
      if (group.notes.applicants.includes(id)) continue;
      addGroupApplicant(group, id);
      answerApplicantLater(group, id);
    }
    player.tell(APPLICATION_SENT, fitting.map((group) => group.id).join('|'));
  },

  jituan_get_apply_list(player) {
    const { group, place } = needGroup(player);
    if (group.data.GetMemberZhiWei(place) === JITUAN_MEMBER) throw new Refusal();
    // Applicants who can no longer be found are left out of the list instead of breaking it.
    const people = group.notes.applicants.flatMap((guid) => personOf(player.world, guid) ?? []);
    player.tell(
      APPLICANTS_LISTED,
      people.map(({ guid, name, vip, level, head, block }): GroupApplyEntry => ({ guid, name, vip, level, head, jiequ: block })),
    );
  },

  jituan_agree_apply(player, { guid, is_agree }) {
    const { group, place } = needGroup(player, code.OPRATE_JITUAN_AGREE_APPLY, code.OPRATE_JITUAN_AGREE_APPLY_NOT_JITUAN);
    if (group.data.GetMemberZhiWei(place) === JITUAN_MEMBER) throw new Refusal(code.OPRATE_JITUAN_AGREE_APPLY, code.OPRATE_JITUAN_AGREE_APPLY_NOT_MASTER, guid);
    const answer = (one: string): number => {
      if (is_agree) return admit(group, one);
      forgetApplicant(group, one);
      return code.OPRATE_JITUAN_AGREE_APPLY_SUCCESS;
    };
    // An empty guid answers everybody who waits. The loop runs over a copy because answering takes
    // people off the list. The codes begin at 1 and the table of answers at 0, hence the
    // subtraction.
    for (const one of guid ? [guid] : [...group.notes.applicants]) player.tell(APPLICATION_ANSWERED[answer(one) - 1], one);
  },

  jituan_exit(player) {
    const { OPRATE_JITUAN_EXIT: type } = code;
    const { group, place } = needGroup(player, type, code.OPRATE_JITUAN_EXIT_NOT_JITUAN);
    if (isPreparing(group)) throw new Refusal(type, code.OPRATE_JITUAN_EXIT_FIGHT);
    // A chairman who is the last member may go; with others left they must hand over first.
    if (group.data.GetMemberZhiWei(place) === JITUAN_CEO && group.data.GetTotalMember() > 1) throw new Refusal(type, code.OPRATE_JITUAN_EXIT_CEO_EXIT);
    group.tell(JITUAN_LOG_TYPE_TC, '{0}离开了集团', player.data.GetName());
    // Rewards are worked out while the player still has the place. Unlike in dismiss, the shares
    // aren't added: whoever leaves by choice gives them up.
    const goods = workLeft(player, group);
    leave(group, place);
    sendGoods(player, '离开集团', '你在集团里完成的任务和达成的宝箱，奖励都在这里。后会有期！', goods);
    // Stored as the second at which the pause ends. Being removed by others doesn't set it, so
    // such a player can join elsewhere at once.
    player.data.SetJiTuanJoinCd(player.world.seconds + PAUSE);
    player.tell(GROUP_LEFT);
  },

  jituan_kick(player, { index }) {
    const { OPRATE_JITUAN_KICK: type } = code;
    const { group, place } = needGroup(player, type, code.OPRATE_JITUAN_KICK_NOT_JITUAN);
    const { data } = group;
    const own = data.GetMemberZhiWei(place);
    // Read before the member is removed, since the name is still needed for the message to the
    // group afterwards.
    const person = group.memberAt(index);
    if (index >= MAX_JITUAN_MEMBER_NUM || index === place) throw new Refusal(type, code.OPRATE_JITUAN_KICK_PARMS_ERROR);
    if (own !== JITUAN_CEO && own !== JITUAN_PS_MANAGER) throw new Refusal(type, code.OPRATE_JITUAN_KICK_NOT_MASTER);
    if (!person) throw new Refusal(type, code.OPRATE_JITUAN_KICK_NOT_MEMBER);
    if (outranks(data.GetMemberZhiWei(index), own)) throw new Refusal(type, code.OPRATE_JITUAN_KICK_ZHIWEI_LOW);
    if (isPreparing(group)) throw new Refusal(type, code.OPRATE_JITUAN_KICK_FIGHT);
    // People of the town have no player behind them; they just leave, without a letter or goods.
    const removed = playerOf(player.world, person);
    if (removed) dismiss(removed, group, index);
    else leave(group, index);
    group.tell(JITUAN_LOG_TYPE_TR, '{0}被请出了集团', person.name);
    player.tell(MEMBER_DISMISSED);
  },

  /** Whoever held the post before becomes a plain member. */
  jituan_edit_zhi_wei(player, { index, zhiwei: post }) {
    const { OPRATE_JITUAN_ZHIWEI: type } = code;
    const { group, place } = needGroup(player, type, code.OPRATE_JITUAN_ZHIWEI_NOT_JITUAN);
    const { data } = group;
    const own = data.GetMemberZhiWei(place);
    const person = group.memberAt(index);
    if (!person || post > JITUAN_TX_MANAGER) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_PARMS_ERROR);
    const held = data.GetMemberZhiWei(index);
    if (own === JITUAN_MEMBER) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_NOT_MASTER);
    if (held === post) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_SAME);
    // A group is never without a chairman: they hand over, and don't step down.
    if (held === JITUAN_CEO || !mayAppoint(own, held, post, index === place)) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_CEO);
    if (levelOfPost(post) > data.GetLevel()) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_FULL);
    if (isPreparing(group)) throw new Refusal(type, code.OPRATE_JITUAN_ZHIWEI_FIGHT);
    // Being a plain member is no single post, so nobody has to give it up. When a chairman hands
    // over, the holder found here is the chairman.
    const holder = post === JITUAN_MEMBER ? -1 : group.holderOf(post);
    // The former holder steps down before the new one is appointed, so two members never hold the
    // same post.
    if (holder >= 0) group.appoint(holder, JITUAN_MEMBER);
    group.appoint(index, post);
    // The new chairman may be somebody of the town, who won't send an answer as a player does, so
    // those already waiting are dealt with now.
    if (post === JITUAN_CEO) answerApplicants(group);
    group.tell(JITUAN_LOG_TYPE_RM, `{0}被任命为${POSTS[post]}`, person.name);
    player.tell(MEMBER_APPOINTED);
  },
};
