import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import { L } from '../../utils/L';
import { GOLD_LEVEL } from '../data/film/filmRules';
import { pairsOf } from '../data/pairs';
import { Template } from '../data/Template';
import { ScenarioField } from '../object/ScenarioField';
import { managed } from './managed';

/** A script of the player's collection. */
export interface ScriptData {
  id: number;
  /** Not 0: the player owns it. */
  state: number;
  /** Its film, as JSON; empty before it was shot. */
  info: string;
  lv: number;
  /** Progress of its goals. */
  target1: number;
  target2: number;
  target3: number;
}

/** The first text of the kinds of achievements, and of goals. */
const ACHIEVEMENTS = [536, 537, 538] as const;
const GOALS = [539, 540, 541, 542] as const;

/** The scripts that the player owns, and what became of them. */
export class ScenarioDataMgr extends managed(ScenarioField) {
  /** Event: something about the scripts is new. */
  static readonly CHANGED = 'changed';
  static readonly MAX_NUM = 250;

  override onUpdate(flags: number): void {
    if (!(flags & OBJ_OPT_NEW)) this.event(ScenarioDataMgr.CHANGED);
  }

  getScenarioDataByID(id: number): ScriptData {
    const record = id - 1;
    return {
      id,
      state: this.GetScenarioId(record),
      info: this.GetScenarioInfo(record),
      lv: this.GetScenarioLv(record),
      target1: this.GetScenarioQuest1(record),
      target2: this.GetScenarioQuest2(record),
      target3: this.GetScenarioQuest3(record),
    };
  }

  /** The rating to show for a script, as JSON; it goes before that of its film. */
  getScoreByScriptId(id: number): string {
    return this.GetScenarioScore(id - 1);
  }

  /** What a script asks for to be complete. */
  getScenarioTarget(id: number): { type: number; parameter: number }[] {
    return pairsOf(Template.getJubenTempById(id)?.goal ?? []).map(([type, parameter]) => ({ type, parameter }));
  }

  /** Whether goal 1 to 3 of a script is reached. */
  isAchievedTarget(id: number, goal: number): boolean {
    const { target1, target2, target3 } = this.getScenarioDataByID(id);
    const wanted = this.getScenarioTarget(id)[goal - 1];
    return wanted !== undefined && [target1, target2, target3][goal - 1] >= wanted.parameter;
  }

  /** Whether a script is gold. */
  getJinJieByID(id: number): boolean {
    return this.GetScenarioLv(id - 1) >= GOLD_LEVEL;
  }

  /** Scripts, their star marks, and those with all goals reached. */
  getScenarios(): number {
    return this._app.player?.GetJiHuoJuBenCount() ?? 0;
  }

  getStars(): number {
    return this._app.player?.GetJiHuoJuBenStarsCount() ?? 0;
  }

  getTarget(): number {
    return this._app.player?.GetJiHuoJuBenGoldCount() ?? 0;
  }

  /** What an achievement from 0 to 2 counts. */
  getScenarioaChievType(kind: number): string {
    return kind in ACHIEVEMENTS ? L.GetLang(ACHIEVEMENTS[kind]) : '';
  }

  /** What a goal of type 1 to 4 asks for. */
  getSeriesTarget(type: number): string {
    return type - 1 in GOALS ? L.GetLang(GOALS[type - 1]) : '';
  }
}
