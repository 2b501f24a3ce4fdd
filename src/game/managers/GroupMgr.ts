import { systems } from '../data/systemRules';
import { JiTuanMainField } from '../object/JiTuanMainField';
import { managed } from './managed';

/** The player's group and its members. */
export class GroupMgr extends managed(JiTuanMainField) {
  /** Whether the server has told of the player's group. */
  get is_creat(): boolean {
    return this.guid !== '';
  }

  /** Whether the player can join a group, or give something to the own one today. */
  showRedPoint(): boolean {
    const { player, guideMgr } = this._app;
    return this.is_creat && guideMgr.isSysOpen(systems.SYS_OPEN_GROUP) && (!player?.GetJiTuanGuid() || player.GetJiTuanGxCount() === 0);
  }
}
