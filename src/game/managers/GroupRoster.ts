import type { Skin } from '../../engine';
import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import type { UpdateMask } from '../../core/obj/UpdateMask';
import type { GameApp } from '../../GameApp';
import { L } from '../../utils/L';
import { GroupMember } from '../object/GroupMember';
import {
  JITUAN_CEO,
  JITUAN_INT_OFFSET,
  JITUAN_PS_MANAGER,
  JITUAN_STR_OFFSET,
  JITUANMAIN_INT_MEMBER_GU_FEN,
  JITUANMAIN_INT_UINT2,
  JITUANMAIN_STR_MEMBER_DONOR_INFO,
  JITUANMAIN_STR_MEMBER_NAME,
  JiTuanMainField,
  MAX_JITUAN_MEMBER_NUM,
} from '../object/JiTuanMainField';
import { Path } from '../PathConst';
import { managed } from './managed';

/** Slots and texts of one member. */
const NUMBERS = JITUANMAIN_INT_UINT2 - JITUANMAIN_INT_MEMBER_GU_FEN + 1;
const TEXTS = JITUANMAIN_STR_MEMBER_DONOR_INFO - JITUANMAIN_STR_MEMBER_NAME + 1;
/** Names of the posts by their numbers. */
const POSTS = [980, 981, 982, 983, 268] as const;

/** Mirrors the player's group: who is in it, and where the player stands there. */
export class GroupRoster extends managed(JiTuanMainField) {
  /** Event: the player's group has arrived. */
  static readonly GROUP_INFO_CHANGE = 'group_info_change';
  /** Event: the server has changed the group; the places that differ come along. */
  static readonly CHANGED = 'changed';
  static MEMBER_POST_NAME: readonly string[] = POSTS.map(() => '');

  /** The player's own place, -1 while nobody knows. */
  myIndex = -1;
  /** Whether the server has told of the player's group. The guid would not do: it outlives the group. */
  is_creat = false;
  /** Members in the game, as they were last listed. */
  activityNum = 0;
  private readonly members: readonly GroupMember[];

  constructor(app: GameApp) {
    super(app);
    this.members = Array.from({ length: MAX_JITUAN_MEMBER_NUM }, (_, index) => new GroupMember(app, index));
    GroupRoster.MEMBER_POST_NAME = POSTS.map((id) => L.GetLang(id));
  }

  /** A player who was removed while the connection was gone still has the old group: nobody tells of what is no more. */
  override init(): void {
    super.init();
    if (this.is_creat && this.guid !== `jituanmain.${this._app.player?.GetJiTuanGuid()}`) this.dispose();
  }

  override onUpdate(flags: number, ints: UpdateMask, texts: UpdateMask): void {
    if (flags & OBJ_OPT_NEW) {
      for (const member of this.members) this.updateMember(member);
      this.is_creat = true;
      // The end of the last group has ended what was listened to.
      this.init();
      this.event(GroupRoster.GROUP_INFO_CHANGE);
      return;
    }
    const isChanged = ({ index }: GroupMember): boolean =>
      ints.GetBits(JITUANMAIN_INT_MEMBER_GU_FEN + JITUAN_INT_OFFSET * index, NUMBERS) ||
      texts.GetBits(JITUANMAIN_STR_MEMBER_NAME + JITUAN_STR_OFFSET * index, TEXTS);
    const changed = this.members.filter(isChanged);
    for (const member of changed) {
      this.updateMember(member);
      member.__event(GroupMember.CHANGED, member);
    }
    this.event(
      GroupRoster.CHANGED,
      changed.map(({ index }) => index),
    );
  }

  /** The player has no group any more, but may join another one. */
  override dispose(): void {
    super.dispose();
    this.is_creat = false;
    this.myIndex = -1;
    this.activityNum = 0;
    for (const member of this.members) member.read(this);
  }

  private updateMember(member: GroupMember): void {
    member.read(this);
    if (member.guid && member.guid === this._app.player?.getGuid()) this.myIndex = member.index;
  }

  // ---- Members ------------------------------------------------------------------------------------------------------------

  /** Everybody, by place. */
  get allMember(): GroupMember[] {
    const all = this.members.filter(({ guid }) => guid);
    this.activityNum = all.filter(({ isOnline }) => isOnline).length;
    return all;
  }

  /** Everybody but the chairman and the general manager. */
  get allMemberWithoutManager(): GroupMember[] {
    return this.allMember.filter(({ post }) => post !== JITUAN_CEO && post !== JITUAN_PS_MANAGER);
  }

  getMemberByIdx(index: number): GroupMember | null {
    return this.members[index] ?? null;
  }

  getInfoByPost(post: number): GroupMember | null {
    return this.members.find((member) => member.post === post) ?? null;
  }

  getCeoInfo(): GroupMember | null {
    return this.getInfoByPost(JITUAN_CEO);
  }

  getManagerInfo(): GroupMember | null {
    return this.getInfoByPost(JITUAN_PS_MANAGER);
  }

  /** The badge of a post; both directors wear the same. */
  getQualityImgByPost(post: number): Skin {
    return post > 0 && post < POSTS.length ? `${Path.ui}tongyong/tu_zhiwei${Math.min(post, 3)}.png` : '';
  }

  // ---- The player's own place ---------------------------------------------------------------------------------------------

  getMyMemberInfo(): GroupMember | null {
    if (this.myIndex < 0) this.myIndex = this.members.findIndex(({ guid }) => guid && guid === this._app.player?.getGuid());
    return this.getMemberByIdx(this.myIndex);
  }

  /** What a getter of places says of the own one; something else while the player has none. */
  protected mine<Value, Otherwise>(read: (index: number) => Value, otherwise: Otherwise): Value | Otherwise {
    const own = this.getMyMemberInfo();
    return own ? read(own.index) : otherwise;
  }

  /** Shares to spend. */
  getGufenByIndex(): number {
    return this.mine((index) => this.GetMemberGuFen(index), -1);
  }

  /** The task in hand, and whether it is done. */
  GetMemberTakId(): number {
    return this.mine((index) => this.GetMemberTaskId(index), -1);
  }

  GetMemberTakIdJjndu(): boolean {
    return this.mine((index) => this.IsMemberTask(index), false);
  }

  get memberHypeCount(): number {
    return this.mine((index) => this.GetMemberHypeCount(index), 0);
  }

  /** When the player may enter the battle or leave it again, in seconds. */
  get memberSignUpCd(): number {
    return this.mine((index) => this.GetMemberSignUpCd(index), 0);
  }
}
