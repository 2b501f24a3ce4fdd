import { LocalStorageMgr } from '../../utils/LocalStorageMgr';
import { SocialField } from '../object/SocialField';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { managed } from './managed';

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

  private state = 0;

  get cooperationState(): number {
    if (!this.state) this.updateCooperationState();
    return this.state;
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
