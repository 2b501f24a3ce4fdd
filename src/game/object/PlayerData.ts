import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import type { UpdateMask } from '../../core/obj/UpdateMask';
import { LocalStorageMgr } from '../../utils/LocalStorageMgr';
import type { TodayTargetInfo } from '../data/career/careerRecords';
import { buildingRow, BUILDINGS, isUnlocked, mostPresses } from '../data/company/companyRules';
import { questProgress } from '../data/quest/questRules';
import { readRecord } from '../data/readRecord';
import { Template, type Row } from '../data/Template';
import { BAG_TYPE_CAILIAO } from './ItemField';
import type { ObjectApp } from './ObjectApp';
import { PLAYERDATA_INT_LEVEL, PLAYERDATA_STR_TEAM_TASK_GUID, PlayerDataField } from './PlayerDataField';

/** From this VIP level on somebody counts as a paying player. */
const PAYING = 5;
/** The host hears when the player reaches this level … */
const TOLD_LEVEL = 9;
/** … under this type of message. */
const LEVEL_MESSAGE = 1;

/** The player of this device, or another one. */
export class PlayerData extends PlayerDataField {
  /** Whether the target of the company page was opened in this run. */
  isClickEnterpriseTarget = false;

  constructor(private readonly _app: ObjectApp) {
    super();
  }

  override onUpdate(flags: number, ints: UpdateMask, texts: UpdateMask): void {
    if (flags & OBJ_OPT_NEW) return;
    if (texts.GetBit(PLAYERDATA_STR_TEAM_TASK_GUID)) this._app.socialMgr.updateCooperationState();
    if (ints.GetBit(PLAYERDATA_INT_LEVEL) && this.GetLevel() === TOLD_LEVEL) this._app.wxTool.senMsgToPlatform(LEVEL_MESSAGE, TOLD_LEVEL);
  }

  /** The player's id: the guid without the kind. */
  getGuid(): string {
    return this.guid.replace('playerdata.', '');
  }

  /** @public */
  getCidByGuid(): string {
    return this.getGuid().slice(0, 6);
  }

  /** @public */
  getUidByGuid(): string {
    return this.getGuid().split('.')[0];
  }

  /** Progress of a main quest. */
  zhuxianValue(id: number): number {
    const quest = Template.getTaskTempById(id);
    return quest ? questProgress(quest, this) : 0;
  }

  /** When the round of a mini-game of this kind ends; 0 without one. */
  getGameCenterEndTime(kind: number): number {
    const begin = this.GetYxzxBeginTm();
    const settings = Template.getGame_configTempById(1);
    const length = settings?.game_time[kind - 1];
    if (!begin || !length) return 0;
    return begin + length + this.GetYxzxPause() * settings.stop_bufftime + this.getGameCenterPauseTime();
  }

  getIsFuFei(): boolean {
    return this.GetVip() >= PAYING;
  }

  /** @public */
  isTodayAimComplete(): boolean {
    const target = this.target();
    return target !== undefined && target.state > 0 && this.GetTodayTicket() > target.ticket;
  }

  isTodayAimGet(): boolean {
    return (this.target()?.state ?? 0) > 0;
  }

  setGameCenterPauseTime(seconds: number): void {
    this._app.localStorageMgr.setItem(LocalStorageMgr.GAME_CENTER_PAUSE_TIME, `${seconds}`);
  }

  getGameCenterPauseTime(): number {
    return Math.trunc(Number(this._app.localStorageMgr.getItem(LocalStorageMgr.GAME_CENTER_PAUSE_TIME))) || 0;
  }

  /** Whether any building of the company can be built or raised now. Those behind a closed door don't count. */
  checkAllBuildGradeUp(): boolean {
    return Array.from({ length: BUILDINGS }, (_, building) => building).some((building) => this.checkBuildGradeUp(building) && isUnlocked(this, building));
  }

  checkBuildGradeUp(building: number): boolean {
    const next = buildingRow(building, this.GetQiYeBuildLevel(building) + 1);
    return next !== undefined && this.GetCurJieQu() >= next.dw_limt && this._app.itemMgr.checkItemCount(next.add_cost, BAG_TYPE_CAILIAO);
  }

  /** The first scale of the company whose reward was not taken, or the last. */
  getCurQiYeGuiMo(): Row<'tb_qy_guimo'> {
    const scales = Template.data.tb_qy_guimo;
    return scales.find(({ id }) => !this.GetQiYeGuiMoFlag(id)) ?? scales[scales.length - 1];
  }

  /** The scale whose reward waits; null for none. */
  getQiYeAwardId(): number | null {
    return Template.data.tb_qy_guimo.find(({ id, target }) => target <= this.GetQiYeGuiMoExp() && !this.GetQiYeGuiMoFlag(id))?.id ?? null;
  }

  /** How many productions a day allows. */
  getMaxKSC(): number {
    return mostPresses(this.GetVip());
  }

  /** With how many productions the player may help. */
  getMaxXZSC(): number {
    return Template.getConfigTempById(1).help_shengchan;
  }

  /** What the main building adds to attributes. @public */
  getBuildAddAttr(): number {
    return buildingRow(1, this.GetQiYeBuildLevel(1))?.add_atr[1] ?? 0;
  }

  target(): TodayTargetInfo | undefined {
    return readRecord<TodayTargetInfo>(this.GetTargetInfo());
  }
}
