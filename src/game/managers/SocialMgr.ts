import { LocalStorageMgr } from '../../utils/LocalStorageMgr';
import { Template } from '../data/Template';
import { FRIEND_BIT_GET, FRIEND_BIT_IS_MSG, FRIEND_BIT_QIYE_SC, MAX_APPLY, MAX_FRIEND, SocialField } from '../object/SocialField';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { managed } from './managed';

/** Notes on each friend. */
const FRIEND_BITS = 32;
const places = (count: number): number[] => Array.from({ length: count }, (_, place) => place);

/** The player's friends, and the one with whom they work. */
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

  private state = 0;

  get cooperationState(): number {
    if (!this.state) this.updateCooperationState();
    return this.state;
  }

  /** Notes to whose partner the player belongs; an empty text for nobody's. */
  setRemoteGuid(guid: string): void {
    this._app.clientDataRemoteMgr.setStrFieldData(ClientDataRemoteMgr.CLIENTDATA_COOPERATION_GUID, guid);
  }

  /** Whether somebody would like to be a friend. */
  isHaveApplyFriend(): boolean {
    return places(MAX_APPLY).some((place) => this.GetApplyGuid(place));
  }

  /** Whether a gift waits that may still be taken today. */
  CanAcceptOrSend(): boolean {
    const [, most] = Template.getConfigTempById(1).gift_max;
    return (this._app.player?.GetGiftCount() ?? most) < most && this.friendsWith(FRIEND_BIT_GET).length > 0;
  }

  isHaveNewChat(): boolean {
    return this.friendsWith(FRIEND_BIT_IS_MSG).length > 0;
  }

  /** Places of the friends who ask for help with their production. */
  getQiYeHelpFriend(): number[] {
    return this.friendsWith(FRIEND_BIT_QIYE_SC);
  }

  private friendsWith(bit: number): number[] {
    return places(MAX_FRIEND).filter((friend) => this.GetFriendGuid(friend) && this.GetFriendBit(friend * FRIEND_BITS + bit));
  }

  /** Compares what the server says with what the player has acknowledged. */
  updateCooperationState(): void {
    const { player, clientDataRemoteMgr: notes, localStorageMgr } = this._app;
    const task = player?.GetTeamTaskGuid() ?? '';
    const known = notes.GetStr(ClientDataRemoteMgr.CLIENTDATA_COOPERATION_GUID);
    let state = 0;
    if (task && known) state = task === known ? SocialMgr.STATE_COOPRATING : 0;
    else if (task) state = SocialMgr.STATE_MATCH;
    else if (known) state = SocialMgr.STATE_TERMINATE;
    else state = notes.GetUInt32(ClientDataRemoteMgr.CLIENTDATA_COOPERATION_INVITE_END_TIME) ? SocialMgr.STATE_INVITING : SocialMgr.STATE_NONE;
    if (state === SocialMgr.STATE_MATCH || state === SocialMgr.STATE_TERMINATE) localStorageMgr.setItem(LocalStorageMgr.INVITE_FRIEND_GUID, '');
    if (state === this.state) return;
    this.state = state;
    this.event(SocialMgr.COOPERATION_STATE_CHANGED);
  }
}
