import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import type { UpdateMask } from '../../core/obj/UpdateMask';
import type { GameApp } from '../../GameApp';
import { LocalStorageMgr } from '../../utils/LocalStorageMgr';
import { MathU } from '../../utils/MathU';
import { EnumToString } from '../data/EnumToString';
import { readRecord } from '../data/readRecord';
import { Template } from '../data/Template';
import {
  FRIEND_BIT_GET,
  FRIEND_BIT_GIVE,
  FRIEND_BIT_IS_MSG,
  FRIEND_BIT_QIYE_SC,
  FRIEND_BITS,
  MAX_APPLY,
  MAX_FRIEND,
  SOCIAL_INT_APPLY_SEX,
  SOCIAL_INT_FRIEND_BIT,
  SOCIAL_STR_APPLY_NAME,
  SocialField,
} from '../object/SocialField';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { managed } from './managed';

/** Somebody whom lists show. */
interface PersonData {
  sex: number;
  vip: number;
  /** City block. */
  jiequ: number;
  lv: number;
  /** As players read it. */
  name: string;
  guid: string;
  /** Address of the picture, as the server keeps it. */
  head: string;
}

export interface FriendData extends PersonData {
  /** The name as the server keeps it, for whoever shows it in their own way. */
  storedName: string;
  /** Intimacy. */
  qm: number;
  state: 1;
  /** The player has given this friend a gift today. */
  isGive: boolean;
  /** A gift of theirs waits. */
  isAccept: boolean;
  /** The friend has written something that the player hasn't read. */
  isNewChat: boolean;
  /** The friend asks for help with the production of their company. */
  isQiYeHelp: boolean;
  app: GameApp;
}

export interface ApplyFriendData extends PersonData {
  /** Place among the applications. */
  index: number;
}

/** What the client makes up of somebody who fills a list. Lists of numbers lie as in tb_robot. */
export interface RobotPlayerInfo {
  guid: string;
  head: string;
  name: string;
  sex: number;
  /** What stands before the name. */
  server: string;
  jiequ: number;
  lv: number;
  vip: number;
  /** Days in business. */
  day: number;
  is_apply: boolean;
  is_friend: boolean;
  isrobet: true;
  prizeid: number;
  playerId: string;
  movie: readonly number[];
  trophy_info: readonly number[];
  star_info: readonly number[];
  ticket_info: readonly number[];
}

/** The same for the page with somebody's details. */
export interface RobotProfileInfo extends Omit<RobotPlayerInfo, 'head' | 'name' | 'isrobet' | 'prizeid'> {
  roleIcon: string;
  robotName: string;
}

/** Places of the table of names that are never used, and the last one that is. */
const NAMES = [1, 38] as const;
const ROBOTS = 100;
const HEADS = 108;
/** Level of somebody in a block that has none, and the highest that only goes up. */
const USUAL_LEVEL = 8;
const LOW_LEVEL = 20;
/** How many slots of each kind the events hang on. */
const FRIENDS = { ints: 449, texts: 599 };
const APPLICATIONS = { ints: 464, texts: 620 };

const places = (count: number): number[] => Array.from({ length: count }, (_, place) => place);

/** The player's friends, who would like to be one, and the one with whom they work. */
export class SocialMgr extends managed(SocialField) {
  static readonly STATE_NONE = 1;
  /** Looks for a partner. */
  static readonly STATE_INVITING = 2;
  /** Has one, and does not know it yet. */
  static readonly STATE_MATCH = 3;
  static readonly STATE_COOPRATING = 4;
  /** The partner has left, and the player does not know it yet. */
  static readonly STATE_TERMINATE = 5;
  static readonly COOPERATION_STATE_CHANGED = 'cooperation_state_changed';
  /** Events: the friends, those who would like to be one, and the gifts are others now. */
  static readonly FRIEND_DATA_CHANGED = 'new_friend';
  static readonly FRIEND_DATA_APPLY_CHANGER = 'new_apply_friend';
  static readonly FRIEND_DATA_GIFT_STATE = 'new_gift_State';
  /** Begins the guid of somebody whom the client has made up. */
  static readonly ROBOT_FRIEND_GUID_PREFIX = 'jqr_!!_';

  private state = 0;
  /** The partner whom the player is about to leave. */
  private leaving = '';
  private friends: FriendData[] = [];
  private applications: ApplyFriendData[] = [];

  override onUpdate(flags: number, ints: UpdateMask, texts: UpdateMask): void {
    if (flags & OBJ_OPT_NEW) return;
    if (ints.GetBits(0, FRIENDS.ints) || texts.GetBits(0, FRIENDS.texts)) this.event(SocialMgr.FRIEND_DATA_CHANGED);
    if (ints.GetBits(SOCIAL_INT_APPLY_SEX, APPLICATIONS.ints) || texts.GetBits(SOCIAL_STR_APPLY_NAME, APPLICATIONS.texts))
      this.event(SocialMgr.FRIEND_DATA_APPLY_CHANGER);
    if (ints.GetBits(SOCIAL_INT_FRIEND_BIT, FRIENDS.ints)) this.event(SocialMgr.FRIEND_DATA_GIFT_STATE);
  }

  override dispose(): void {
    this.friends = [];
    this.applications = [];
    super.dispose();
  }

  // ---- Lists --------------------------------------------------------------------------------------------------------------

  /** The friends, the closest first. */
  getFirendData(): FriendData[] {
    const own = this._app.player?.getGuid();
    this.friends = places(MAX_FRIEND)
      .filter((friend) => this.GetFriendGuid(friend) && this.GetFriendGuid(friend) !== own)
      .map((friend) => this.friendAt(friend))
      .sort((one, other) => other.qm - one.qm);
    return this.friends;
  }

  getApplyFriend(): ApplyFriendData[] {
    this.applications = places(MAX_APPLY)
      .filter((place) => this.GetApplyGuid(place))
      .map((place) => ({
        index: place,
        sex: this.GetApplySex(place),
        vip: this.GetApplyVip(place),
        jiequ: this.GetApplyJieQu(place),
        lv: this.GetApplyLevel(place),
        name: EnumToString.getPlayerName(this.GetApplyName(place)),
        guid: this.GetApplyGuid(place),
        head: this.GetApplyHead(place),
      }));
    return this.applications;
  }

  /** The friends who ask for help with their production. */
  getQiYeHelpFriend(): FriendData[] {
    return this.getFirendData().filter(({ isQiYeHelp }) => isQiYeHelp);
  }

  /** Whether somebody is a friend by now. */
  isMyFriend(guid: string): boolean {
    return this.placeOf(guid) >= 0;
  }

  /** Whether a friend has written something new. */
  isNewPrivateChat(guid: string): boolean {
    const place = this.placeOf(guid);
    return place >= 0 && this.flag(place, FRIEND_BIT_IS_MSG);
  }

  /** Whether somebody was in the list that was made last. */
  isFriend(guid: string): boolean {
    return !!this.getFriendDataByGuid(guid);
  }

  getFriendDataByGuid(guid: string): FriendData | undefined {
    return this.friends.find((friend) => friend.guid === guid);
  }

  /** Reads the people of an answer, which stand behind each other with commas between them. */
  getFriendDataByJson<Person>(text: string): Person[] | undefined {
    return text ? readRecord<Person[]>(`[${text}]`) : undefined;
  }

  private placeOf(guid: string): number {
    return guid ? places(MAX_FRIEND).findIndex((place) => this.GetFriendGuid(place) === guid) : -1;
  }

  private flag(friend: number, flag: number): boolean {
    return this.GetFriendBit(friend * FRIEND_BITS + flag);
  }

  private friendAt(friend: number): FriendData {
    return {
      sex: this.GetFriendSex(friend),
      vip: this.GetFriendVip(friend),
      jiequ: this.GetFriendJieQu(friend),
      lv: this.GetFriendLevel(friend),
      name: EnumToString.getPlayerName(this.GetFriendName(friend)),
      storedName: this.GetFriendName(friend),
      guid: this.GetFriendGuid(friend),
      head: this.GetFriendHead(friend),
      qm: this.GetFriendQinMi(friend),
      state: 1,
      isGive: this.flag(friend, FRIEND_BIT_GIVE),
      isAccept: this.flag(friend, FRIEND_BIT_GET),
      isNewChat: this.flag(friend, FRIEND_BIT_IS_MSG),
      isQiYeHelp: this.flag(friend, FRIEND_BIT_QIYE_SC),
      app: this._app,
    };
  }

  // ---- What waits, and how much of it there may be ------------------------------------------------------------------------

  /** Whether somebody would like to be a friend. */
  isHaveApplyFriend(): boolean {
    return this.getApplyFriend().length > 0;
  }

  isHaveNewChat(): boolean {
    return this.getFirendData().some(({ isNewChat }) => isNewChat);
  }

  /** Whether a gift waits that may still be taken today. */
  CanAcceptOrSend(): boolean {
    return !this.isAcceptMax() && places(MAX_FRIEND).some((friend) => this.GetFriendGuid(friend) && this.flag(friend, FRIEND_BIT_GET));
  }

  /** Whether the player has taken all gifts that a day allows. */
  isAcceptMax(): boolean {
    const most = Template.getConfigTempById(1)?.gift_max[1];
    return most !== undefined && most <= (this._app.player?.GetGiftCount() ?? most);
  }

  /** The same for gifts that the player gives. */
  isSendMax(): boolean {
    const most = Template.getConfigTempById(1)?.gift_max[0];
    return most !== undefined && most <= (this._app.player?.GetFriendGift() ?? most);
  }

  /** Whether there is no room for another friend. */
  isMaxCountFriend(): boolean {
    const most = Template.data.tb_config[0]?.friend_max;
    return most !== undefined && this.getFirendData().length >= most;
  }

  // ---- People who fill a list ---------------------------------------------------------------------------------------------

  getrobetInfo(index: number): RobotPlayerInfo {
    const sex = MathU.randomRange(1, 2);
    const [family, given] = [0, 1].map(() => Template.data.tb_name[MathU.randomRange(...NAMES)]);
    const servers = this._app.globalMgr.globalConfigObj.GetAllServerName();
    const jiequ = Math.max(0, this._app.player?.GetCurJieQu() ?? 0) || 3;
    const base = Template.getJiequTempById(jiequ)?.robot_lv ?? USUAL_LEVEL;
    const prizeid = MathU.randomRange(1, ROBOTS);
    const { vip, playerId, movie, trophy_info, star_info, ticket_info } = Template.getRobotTempById(prizeid)!;
    return {
      sex,
      name: family.family_name + (sex === 2 ? given.name_female : given.name_male),
      server: servers.length > 1 ? `s${EnumToString.getPlayerName(MathU.oneOf(servers))}.` : '',
      jiequ,
      lv: base + (base > LOW_LEVEL ? MathU.randomRange(-20, 20) : MathU.randomRange(0, 5)),
      head: `head_${MathU.randomRange(0, HEADS)}`,
      prizeid,
      vip,
      playerId,
      movie,
      trophy_info,
      star_info,
      ticket_info,
      day: MathU.randomRange(20, 40),
      guid: SocialMgr.ROBOT_FRIEND_GUID_PREFIX + index,
      is_apply: false,
      is_friend: false,
      isrobet: true,
    };
  }

  /** The form in which the page with somebody's details takes them. */
  getrobetxq({ head, name, ...person }: RobotPlayerInfo): RobotProfileInfo {
    return { roleIcon: head, robotName: name, ...person };
  }

  // ---- Working with somebody ----------------------------------------------------------------------------------------------

  get cooperationState(): number {
    if (!this.state) this.updateCooperationState();
    return this.state;
  }

  /** Notes to whose partner the player belongs; an empty text for nobody's. */
  setRemoteGuid(guid: string): void {
    this._app.clientDataRemoteMgr.setStrFieldData(ClientDataRemoteMgr.CLIENTDATA_COOPERATION_GUID, guid);
  }

  /** Leaves the partner. They stay the known one until the server has heard it: else they would look like a new one. */
  leavePartner(guid: string): void {
    this.leaving = guid;
    this._app.network.call_team_task_out(guid);
  }

  /** Compares what the server says with what the player has acknowledged. */
  updateCooperationState(): void {
    const { player, clientDataRemoteMgr: notes } = this._app;
    const task = player?.GetTeamTaskGuid() ?? '';
    if (this.leaving && task !== this.leaving) {
      this.leaving = '';
      this.setRemoteGuid('');
    }
    const known = notes.GetStr(ClientDataRemoteMgr.CLIENTDATA_COOPERATION_GUID);
    let state = notes.GetUInt32(ClientDataRemoteMgr.CLIENTDATA_COOPERATION_INVITE_END_TIME) ? SocialMgr.STATE_INVITING : SocialMgr.STATE_NONE;
    // A partner other than the known one is new, too: the old one left while nobody was there to see it.
    if (task) state = task === known ? SocialMgr.STATE_COOPRATING : SocialMgr.STATE_MATCH;
    else if (known) state = SocialMgr.STATE_TERMINATE;
    if (state === SocialMgr.STATE_MATCH || state === SocialMgr.STATE_TERMINATE) this.clearInviteGuid();
    if (state === this.state) return;
    this.state = state;
    this.event(SocialMgr.COOPERATION_STATE_CHANGED);
  }

  /** Friends whom the player has invited lately. */
  get inviteGuids(): string[] {
    return this._app.localStorageMgr.getItem(LocalStorageMgr.INVITE_FRIEND_GUID).split('|').filter(Boolean);
  }

  addInviteGuid(guid: string): void {
    this._app.localStorageMgr.setItem(LocalStorageMgr.INVITE_FRIEND_GUID, [...this.inviteGuids, guid].join('|'));
  }

  clearInviteGuid(): void {
    this._app.localStorageMgr.setItem(LocalStorageMgr.INVITE_FRIEND_GUID, '');
  }

  updateInviteTime(): void {
    this._app.localStorageMgr.setItem(LocalStorageMgr.INVITE_LAST_TIME, `${this._app.sync.serverTimeBys}`);
  }

  clearInviteTime(): void {
    this._app.localStorageMgr.setItem(LocalStorageMgr.INVITE_LAST_TIME, '');
  }

  /** When somebody was invited last, in seconds; not a number if nobody was. */
  getInviteTime(): number {
    return Number.parseInt(this._app.localStorageMgr.getItem(LocalStorageMgr.INVITE_LAST_TIME), 10);
  }
}
