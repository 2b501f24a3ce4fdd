import { Slots } from '../Slots';

/* A group and its members, one record a member. */

export const slots = new Slots('JITUANMAIN');
/** Integer slots a member. */ export const JITUAN_INT_OFFSET = 30;
/** Text slots a member. */ export const JITUAN_STR_OFFSET = 20;
const member = slots.records(JITUAN_INT_OFFSET, JITUAN_STR_OFFSET);

/** Experience. */ export const JITUANMAIN_INT_EXP = slots.u32(0);
/** Created at; unused. */ export const JITUANMAIN_INT_CREATION_TIME = slots.u32(1);
export const JITUANMAIN_INT_BYTE0 = slots.bytes(2, [
  'TotalMember', // members
  'Level', // level
  'IconId', // icon
  'ApplyCount', // open applications
]);
export const JITUANMAIN_INT_UINT0 = slots.halves(3, [
  'TaskJinDu', // task score, opens the reward boxes
]);
/** Rank; 0 or above 100 = "100+". */ export const JITUANMAIN_INT_RANK = slots.u32(4);
/** Total box office. */ export const JITUANMAIN_INT_TOTAL_TICKET = slots.f64(5);
/** Public number. */ export const JITUANMAIN_INT_CODE_ID = slots.u32(7);
/** Task ids; the first 0 ends the list. */ export const JITUANMAIN_INT_TASK_ID = slots.halves(8, 12);
/** Progress. */ export const JITUANMAIN_INT_TASK_CUR = slots.bytes(14, 12);
/** Target. */ export const JITUANMAIN_INT_TASK_ID_MAX = slots.bytes(17, 12);
/** Experience today. */ export const JITUANMAIN_INT_DAY_EXP = slots.u32(20);
/** No renaming before. */ export const JITUANMAIN_INT_RENAME_CD = slots.u32(21);
/** Reset times; unused. */ export const JITUANMAIN_INT_JI_TUAN_RESET_TIME = slots.u32(22, 24);
export const JITUANMAIN_INT_BYTE3 = slots.bytes(46, [
  'TaskOpenLv', // tier t of the boxes: award rows 4(t − 1) to 4(t − 1) + 3
]);
/** Hype experience. */ export const JITUANMAIN_INT_HYPE_EXP = slots.u32(47);
/** Battle score; above 0 = has fought. */ export const JITUANMAIN_INT_FIGHT_JI_FEN = slots.f64(48);
/** Times battle tool i + 1 was used. */ export const JITUANMAIN_INT_ITEM_SKILLS = slots.bytes(50, 20);
/** Held toward tool i + 1. */ export const JITUANMAIN_INT_ITEM_SKILL_COUNT = slots.halves(55, 20);
/** JITUAN_FLAG_… */ export const JITUANMAIN_INT_JI_TUAN_FLAG = slots.bits(65, 32);
/** Reserved. */ export const JITUANMAIN_INT_INT_YU_LIU = slots.u32(66, 100);
/** Shares. */ export const JITUANMAIN_INT_MEMBER_GU_FEN = member.u32(166);
/** Joined at. */ export const JITUANMAIN_INT_MEMBER_JOIN_TIME = member.u32(167);
/** Offline since. */ export const JITUANMAIN_INT_MEMBER_OFFLINE_TM = member.u32(168);
/** Takings of this week. */ export const JITUANMAIN_INT_MEMBER_MAX_TICKET = member.f64(169);
export const JITUANMAIN_INT_BYTE1 = member.bytes(171, [
  'MemberZhiWei', // post
  'MemberVip', // VIP level
  'MemberSex', // sex
  'MemberHypeCount', // times hyped
]);
export const JITUANMAIN_INT_UINT1 = member.halves(172, [
  'MemberTaskId', // task taken
  'MemberLevel', // level
]);
/** Flags. */ export const JITUANMAIN_INT_BIT0 = member.bits(173, 32, [
  'MemberOnLine', // online
  'MemberTask', // task state
  'MemberBaoMing', // signed up for the battle; unused
  'MemberJinBen', // special frame; unused
]);
/** Script; unused. */ export const JITUANMAIN_INT_MEMBER_JU_BEN_ID = member.u32(174);
export const JITUANMAIN_INT_BYTE2 = member.bytes(175, [
  'MemberTaskJinDu', // task progress
  'MemberFightClientState', // battle state: 1 entered, 2 seen
  'MemberAcceptCount', // tasks taken
]);
/** No signing up before. */ export const JITUANMAIN_INT_MEMBER_SIGN_UP_CD = member.u32(176);
/** Total shares. */ export const JITUANMAIN_INT_MEMBER_TOTAL_GU_FEN = member.u32(177);
export const JITUANMAIN_INT_UINT2 = member.halves(178, [
  'MemberRequestId', // contract item asked for; 0 = none
]);

/** Name. */ export const JITUANMAIN_STR_NAME = slots.text(0);
/** Information; unused. */ export const JITUANMAIN_STR_INFO = slots.text(1);
/** Notice; empty = none. */ export const JITUANMAIN_STR_NOTICE = slots.text(2);
/** Chairman's guid. */ export const JITUANMAIN_STR_CHAIRMAN_GUID = slots.text(3);
/** Chairman's name; unused. */ export const JITUANMAIN_STR_CHAIRMAN_NAME = slots.text(4);
/** Shop goods as JSON. */ export const JITUANMAIN_STR_JI_TUAN_SHOP_INFO = slots.text(5);
/** Battle line-up: JSON array of member indexes. */ export const JITUANMAIN_STR_JI_TUAN_BU_ZHEN = slots.text(6);
/** Opponent group as JSON; empty = none. */ export const JITUANMAIN_STR_JI_TUAN_PI_PEI_INFO = slots.text(7);
/** Reserved. */ export const JITUANMAIN_STR_STR_YULIU = slots.text(8, 30);
/** Name. */ export const JITUANMAIN_STR_MEMBER_NAME = member.text(38);
/** Head picture, URL-encoded. */ export const JITUANMAIN_STR_MEMBER_HEAD = member.text(39);
/** Guid. */ export const JITUANMAIN_STR_MEMBER_GUID = member.text(40);
/** Shop purchases as JSON; empty = {}. */ export const JITUANMAIN_STR_MEMBER_BUY_STOP = member.text(41);
/** Script name; unused. */ export const JITUANMAIN_STR_MEMBER_JU_BEN_NAME = member.text(42);
/** Battle script as JSON. */ export const JITUANMAIN_STR_MEMBER_FIGHT_JU_BEN = member.text(43);
/** Who gave for the request. */ export const JITUANMAIN_STR_MEMBER_DONOR_INFO = member.text(44);

/** Member. */ export const JITUAN_MEMBER = 0;
/** Chairman. */ export const JITUAN_CEO = 1;
/** Manager. */ export const JITUAN_PS_MANAGER = 2;
/** Manager. */ export const JITUAN_SC_MANAGER = 3;
/** Manager. */ export const JITUAN_TX_MANAGER = 4;
/** Members. */ export const MAX_JITUAN_MEMBER_NUM = 50;
/** Hits. */ export const JITUAN_TASK_TYPE_DAMAI = 1;
/** Box office. */ export const JITUAN_TASK_TYPE_PIAOFANG = 2;
/** Donations. */ export const JITUAN_TASK_TYPE_JUANXIAN = 3;
/** Purchases. */ export const JITUAN_TASK_TYPE_GOUMAI = 4;
/** Tiaotian. */ export const JITUAN_TASK_TYPE_TIAOTIAN = 5;
/** Group skills. */ export const JITUAN_SKILL_MAX_TYPE = 5;
/** Won the last battle. */ export const JITUAN_FLAG_FIGHT = 0;
/** Deleted; unused. */ export const JITUAN_FLAG_DEL = 1;
