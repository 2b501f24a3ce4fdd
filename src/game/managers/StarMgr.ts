import type { GameApp } from '../../GameApp';
import { CONTRACT_SIGNED, STAR_SIGNED } from '../../hanlder/results';
import { StringU } from '../../utils/StringU';
import { pairsOf, valueIn } from '../data/pairs';
import { item } from '../data/item';
import { filmPrice } from '../data/film/filmRules';
import { isNickName } from '../data/people/nickName';
import { questKinds, questProgress } from '../data/quest/questRules';
import {
  advancement,
  BADGE_BLOCK,
  canBeCollected,
  isMemberReady,
  isSetReady,
  lessonsCost,
  levelCap,
  MAX_LV,
  returnFactor,
  trainCost,
  trainMany,
  type Roster,
} from '../data/star/starRules';
import { systems } from '../data/systemRules';
import { Template, type Row } from '../data/Template';
import { PageDef } from '../gui/PageDef';
import { BAG_TYPE_CAILIAO } from '../object/ItemField';
import type { Star } from '../object/Star';
import { STATE_TYPE_HIDE } from '../object/StarField';
import { StarRoster } from './StarRoster';

/** Steps of the tutorial that end when a new star was seen. */
const NEW_STAR_STEPS = [2, 22];

/** Stars of one talent, as a list shows them. */
export interface TalentGroups {
  /** Talents in the order in which they appear. */
  ids: number[];
  obj: Record<number, { data: number; app: GameApp }[]>;
}

/** The player's stars, and what can be done with them now. Every answer is worked out from what the server has said last. */
export class StarMgr extends StarRoster {
  /** How sets of stars see this player. */
  private readonly roster: Roster = {
    isSigned: (star) => this.isHaveStarById(star),
    fondnessOf: (star) => this.GetStarFriendlyLv(star - 1),
  };

  constructor(app: GameApp) {
    super(app);
    for (const signed of [CONTRACT_SIGNED, STAR_SIGNED]) this.scope.result(signed, (star) => this.showSigned(star));
  }

  /** Shows a star whom the server has just signed. */
  private showSigned(star: number): void {
    const { general } = this._app.uiRoot;
    general.close(PageDef.SELECT_STAR);
    general.open(PageDef.STAR_LOOK_FIND_STAR, (page) => page.setData(star, 0, false), {
      closed: () => {
        const { guideMgr } = this._app;
        if (NEW_STAR_STEPS.includes(guideMgr.yindao_id)) guideMgr.addYinDao();
      },
    });
  }

  // ---- Training, advancement, likability ----------------------------------------------------------------------------------

  /** Dollars for the next level. @public */
  getTrainCost(level: number, marks: number): number {
    return trainCost(level, marks);
  }

  starCanTrain({ starLv, starXing }: Star): boolean {
    return starLv < MAX_LV && starLv < levelCap(this.block) && (this._app.player?.GetDollar() ?? 0) >= trainCost(starLv, starXing);
  }

  /**
   * Whether a hand may lead to a lesson of a star, or to as many as a tap gives: only if the next film can still be paid afterwards. Who can
   * finish their quest that way spends what it takes.
   */
  mayTrain(star: Star, many = false): boolean {
    if (!this.starCanTrain(star)) return false;
    const { block, starList } = this;
    const { starLv, starXing } = star;
    const { levels, cost } = many ? trainMany(starLv, starXing, levelCap(block)) : { levels: 1, cost: trainCost(starLv, starXing) };
    const left = (this._app.player?.GetDollar() ?? 0) - cost;
    return left >= filmPrice(block, starList) || left >= this.priceOfQuest(star, levels);
  }

  /** Dollars for the lessons that the main quest still asks for once a star has had some; Infinity when it asks for none. */
  private priceOfQuest(trained: Star, levels: number): number {
    const { player } = this._app;
    const quest = Template.getTaskTempById(player?.GetZhuXianId() ?? 0);
    if (quest?.type !== questKinds.TRAINING) return Infinity;
    const left = quest.target - questProgress(quest, player!);
    const roster = this.starList.map((star) => ({ level: star.starLv + (star === trained ? levels : 0), marks: star.starXing }));
    return left > 0 ? lessonsCost(roster, Math.max(0, left - levels), levelCap(this.block)) : Infinity;
  }

  private studiesOf({ starId, starStage }: Star): Row<'tb_star_advance'> | null {
    return this.isOpen('SYS_OPEN_STAR_JINXIU') ? advancement(starId, starStage + 1) : null;
  }

  starCanJinXiu(star: Star): boolean {
    const next = this.studiesOf(star);
    return !!next && star.starLv >= next.lim_level && this.has(next.cost);
  }

  /** The level that a star needs for their next studies, as soon as there is all else for these; 0 before. */
  levelForStudies(star: Star): number {
    const next = this.studiesOf(star);
    return next && this.has(next.cost) ? next.lim_level : 0;
  }

  /** Whether only lessons stand between a star and their next studies, and there is money for both and the next film. */
  mayCatchUp(star: Star): boolean {
    const { starLv, starXing } = star;
    const next = this.studiesOf(star);
    if (!next || starLv >= next.lim_level || next.lim_level > levelCap(this.block) || !this.has(next.cost)) return false;
    const lessons = Array.from({ length: next.lim_level - starLv }, (_, step) => trainCost(starLv + step, starXing));
    const left = lessons.reduce((rest, cost) => rest - cost, (this._app.player?.GetDollar() ?? 0) - valueIn(next.cost, item.dollars));
    return left >= filmPrice(this.block, this.starList);
  }

  /** Who needs the fewest lessons for that. */
  get nextStudent(): Star | undefined {
    const missing = (star: Star): number => this.levelForStudies(star) - star.starLv;
    return this.starList.filter((star) => this.mayCatchUp(star)).sort((one, other) => missing(one) - missing(other))[0];
  }

  /** Whether the player can deepen the friendship with a star. */
  starCanShenZao({ starFriendLv, starDebris }: Star): boolean {
    const next = this.isOpen('SYS_OPEN_STAR_SZ') && Template.getFriendlyTempById(starFriendLv + 1);
    return !!next && this.block >= next.limit && starDebris >= next.consume;
  }

  /** Whether a star's badge can be improved. */
  checkHuiZhang({ index }: Star): boolean {
    const { block } = this;
    if (block < BADGE_BLOCK) return false;
    const steps = Template.data.tb_streng.length;
    const next = Template.getStrengTempById(Math.min(this.GetStarBadgeLv(index) + 1, steps));
    if (!next || next.streng_id === steps - 1) return false;
    const { player } = this._app;
    const purse: Record<number, number | undefined> = { [item.diamonds]: player?.GetDiamond(), [item.prestige]: player?.GetPrestige() };
    if (next.streng_id && !next.ascend) return (purse[item.prestige] ?? 0) >= next.cost[1];
    return block >= next.limit && pairsOf(next.cost).every(([id, count]) => !(id in purse) || (purse[id] ?? 0) >= count);
  }

  // ---- Cars ---------------------------------------------------------------------------------------------------------------

  checkCarOpen(): boolean {
    return this.isOpen('SYS_OPEN_UN_LOCK_ZJ');
  }

  /** Whether a star has a car. */
  checkCarActive({ index }: Star): boolean {
    return this.GetStarMountLevelId(index) > 0;
  }

  /** Whether a star's car can be built up, or bought. */
  checkCarGaiZhuang({ index }: Star): boolean {
    if (!this.checkCarOpen()) return false;
    const { player } = this._app;
    const level = this.GetStarMountLevelId(index);
    if (!level) return (player?.GetDiamond() ?? 0) >= Template.getConfigTempById(1).mx_zj_jihuo[1];
    const row = Template.getRefitTempById(level);
    return !!row && this.GetStarMountStage(index) >= row.lim_jinjie && (player?.GetCoatings() ?? 0) >= row.cost[1];
  }

  /** Whether it can rise to its next stage. */
  checkCarJinJie(star: Star): boolean {
    if (!this.checkCarOpen() || !this.checkCarActive(star)) return false;
    const stage = this.GetStarMountStage(star.index) + 1;
    const row = stage < Template.data.tb_jinjie.length && Template.getJinjieTempById(stage);
    return !!row && this.block >= row.lim_jinjie && this.has(row.cailiao);
  }

  /** Whether it has a skin that nobody has looked at, or could get one. */
  checkCarSkin(star: Star): boolean {
    if (!this.checkCarOpen() || !this.checkCarActive(star)) return false;
    if (this._app.localStorageMgr.getCarNewSkinFlag(star.index) > 0) return true;
    const owned = star.getCarList();
    return Template.data.tb_skin.some(
      ({ id, lim_jiequ, cailiao }) => lim_jiequ <= this.block && cailiao.length > 0 && !owned.includes(id) && this.has(cailiao),
    );
  }

  checkCar(star: Star): boolean {
    return this.checkCarGaiZhuang(star) || this.checkCarJinJie(star) || this.checkCarSkin(star);
  }

  // ---- Red points ---------------------------------------------------------------------------------------------------------

  /** Whether any star of the roster can be improved. */
  checkStar(): boolean {
    return this.isOpen('SYS_OPEN_STAR') && this.stars.some((star) => this.canImprove(star));
  }

  canImprove(star: Star): boolean {
    return (
      star.starId > 1 &&
      star.starState !== STATE_TYPE_HIDE &&
      (this.starCanTrain(star) || this.starCanJinXiu(star) || this.starCanShenZao(star) || this.checkHuiZhang(star))
    );
  }

  /** Whether contracts can sign somebody. */
  checkHeChengStar(): boolean {
    return Template.data.tb_star.some(({ id, cost }) => canBeCollected(id) && !this.isHaveStarById(id) && this.GetStarDebris(id - 1) >= cost);
  }

  /** Whether the reward of a set of stars waits. */
  checkCollectRed(): boolean {
    return this.isOpen('SYS_OPEN_STAR') && Template.data.tb_collect.some((set) => this.checkActive(set) && !this._app.player?.GetGatherStarFlag(set.id - 1));
  }

  /** Whether a set of stars is complete. */
  checkActive(set: Row<'tb_collect'> | null | undefined): boolean {
    return !!set && isSetReady(set, this.roster);
  }

  /** Whether its member at a place, counted from 0, does what the set asks. */
  checkStarActive(set: Row<'tb_collect'>, place: number): boolean {
    return isMemberReady(set, place, this.roster);
  }

  // ---- What pages tell of stars -------------------------------------------------------------------------------------------

  /** How strong a star is under this director. */
  getStarAbility(star: Star): number {
    const sum = (value: (type: number) => number): number => [0, 1, 2, 3, 4].reduce((total, type) => total + value(type), 0);
    return Math.floor(sum((type) => star.starAttrByType(type)) + sum((type) => this._app.player?.GetDirectorAttr(type) ?? 0) / 5);
  }

  /** What a star's skill does, now or one level on. */
  starSpellInfo(id: number, skill: Row<'tb_star_skill'> | null | undefined, next = false): string {
    const star = this.getStarBYIndex(id - 1);
    if (!star || !skill) return '';
    const level = Math.min(3, Math.max(1, star.starSpellLv + (next ? 1 : 0)));
    const marks = Template.getStarTempById(id)?.stars ?? 1;
    const value = skill[marks > 3 ? 'skill_val_4' : 'skill_val_3'][level - 1];
    return skill.number === 1 || skill.number === 2 ? StringU.substitute(skill.tips, value, 1.5 * value) : '';
  }

  /** Whether a name has letters, digits and Chinese characters only. */
  checkNickName(name: string): boolean {
    return isNickName(name);
  }

  /** Puts stars together who share a talent. */
  getStarTalentShowData(stars: readonly number[]): TalentGroups {
    const groups: TalentGroups = { ids: [], obj: {} };
    for (const data of stars.slice(0, StarMgr.MAX_NUM)) {
      const talent = Template.getStarTempById(data)?.talent;
      if (!talent) continue;
      if (!groups.obj[talent]) groups.ids.push(talent);
      (groups.obj[talent] ??= []).push({ data, app: this._app });
    }
    return groups;
  }

  /** How dear it is to take a star off the shelf. @public */
  getQiYongXiShuByStarNum(marks: number): number {
    return returnFactor(marks);
  }

  private get block(): number {
    return this._app.player?.GetCurJieQu() ?? 0;
  }

  private isOpen(system: keyof typeof systems): boolean {
    return this._app.guideMgr.isSysOpen(systems[system]);
  }

  private has(cost: readonly number[]): boolean {
    return this._app.itemMgr.checkItemCount(cost, BAG_TYPE_CAILIAO);
  }
}
