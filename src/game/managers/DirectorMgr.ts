import type { Skin } from '../../engine';
import { L } from '../../utils/L';
import { booksOf, experienceGains, FINISHED, FREE_SEARCH, lastLevel, nextSearch, type Search } from '../data/director/directorRules';
import { canBuyDollars } from '../data/shop/moneyRules';
import { systems } from '../data/systemRules';
import { Template } from '../data/Template';
import { BAG_TYPE_CAILIAO } from '../object/ItemField';
import { Path } from '../PathConst';
import { managed } from './managed';

/** With them a director rises to the next grade. */
const LETTERS = 15;
/** The first text of the attributes. */
const ATTRIBUTES = [16, 17, 18, 19, 20] as const;
/** How far a class of achievements has come. */
export const CLAIMED = 0;
export const CLAIMABLE = 2;

/** The player as a director. */
export class DirectorMgr extends managed() {
  static MAX_GRADE = 1;
  static MAX_DIRECTOR_LV = 1;
  /** The titles, each for some grades. */
  static GRADE_NAME: string[] = [];
  static PRO_NAME: string[] = [];

  override init(): void {
    super.init();
    const { tb_director_grade: grades, tb_director_lv: levels } = Template.data;
    DirectorMgr.PRO_NAME = ATTRIBUTES.map((text) => L.GetLang(text));
    DirectorMgr.MAX_GRADE = grades.length;
    DirectorMgr.MAX_DIRECTOR_LV = levels.length;
    DirectorMgr.GRADE_NAME = grades.filter(({ grade }, place) => grade !== (grades[place - 1]?.grade ?? 0)).map(({ name }) => name);
  }

  isBuyDollar(): boolean {
    return canBuyDollars(this._app.player?.GetCurJieQu() ?? 0);
  }

  /** The last level of experience in a grade. @public */
  getTotalLvInGrade(grade: number): number {
    return lastLevel(grade);
  }

  // ---- What can be done now -----------------------------------------------------------------------------------------------

  /** Whether the player can come further as a director. */
  checkDirector(): boolean {
    const { guideMgr, collectionMgr } = this._app;
    // Nobody is called to a part of the home that is still locked.
    const works = (): boolean => guideMgr.isSysOpen(systems.SYS_OPEN_DAOYUAN_ZUOPIN) && this.isCanZuopin();
    const room = (): boolean => guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_BW) && collectionMgr.checkCpzh();
    return guideMgr.isSysOpen(systems.SYS_OPEN_DAOYUAN) && (this.isCanYueLi() || this.isCanXiuyang() || works() || room());
  }

  /** Whether the player can gain experience, or rise to the next grade. */
  isCanYueLi(): boolean {
    const { player, itemMgr } = this._app;
    const grade = player?.GetDirectorStage() ?? Infinity;
    if (!player || grade >= Template.data.tb_director_grade.length) return false;
    if (player.GetYueLiLevel() !== lastLevel(grade)) return player.GetMoShui() >= Template.getConfigTempById(1).look_once[0];
    const block = Template.getJiequTempById(player.GetCurJieQu());
    const letters = Template.getDirector_gradeTempById(grade)?.cost[1] ?? Infinity;
    return !!block && grade < block.direct_lv && itemMgr.getItemCount(BAG_TYPE_CAILIAO, LETTERS) >= letters;
  }

  /** The next books can't be read before the player has risen to another grade. */
  get needsGrade(): boolean {
    const { player } = this._app;
    const grade = Template.getDirector_gradeTempById(player?.GetDirectorStage() ?? 0);
    return !!player && !!grade && grade.skill_id <= player.GetSkillId();
  }

  /** All books for the next skill are read: it waits to be learned. */
  get hasRead(): boolean {
    const { player } = this._app;
    const books = booksOf((player?.GetSkillId() ?? 0) + 1);
    return books.length > 0 && books.every((_, book) => player!.GetSkillPosLv(book) === FINISHED);
  }

  /** Whether the player can read a step of a book. */
  isCanXiuyang(): boolean {
    const { player } = this._app;
    if (!player || this.needsGrade) return false;
    return booksOf(player.GetSkillId() + 1).some(
      ({ cost }, book) => player.GetSkillPosLv(book) !== FINISHED && cost[player.GetSkillPosLv(book)] <= player.GetBook(),
    );
  }

  /** Whether there is something to do for the player's works. */
  isCanZuopin(): boolean {
    const { player, scenarioDataMgr } = this._app;
    if (!player) return false;
    if (['ticket', 'free'].includes(this.nextSearch().way)) return true;
    const isOwned = (script: number): boolean => scenarioDataMgr.getScenarioDataByID(script).state !== 0;
    return (
      Template.data.tb_book_series.some(({ id, book_id }) => book_id.length > 0 && !player.GetJubenCollectBit(id - 1) && book_id.every(isOwned)) ||
      this.isAchievAward()
    );
  }

  /** How the player would search for a script now. */
  nextSearch(): Search {
    const { activityMgr, player, itemMgr, isH5Platform } = this._app;
    return nextSearch({
      tickets: itemMgr.getItemCount(BAG_TYPE_CAILIAO, Template.getConfigTempById(1).book_cost[0]),
      free: isH5Platform ? player!.GetAdLimitCount(FREE_SEARCH - 1) : Infinity,
      searched: player!.GetJubenSearchCount(),
      vip: player!.GetVip(),
      more: activityMgr.getJBKHOpen() ? Template.getConfigTempById(1).zt_lbpd_give : 0,
    });
  }

  // ---- Achievements, by their classes 1 to 3 ------------------------------------------------------------------------------

  isAchievAward(): boolean {
    return [1, 2, 3].some((kind) => this.checkState(kind) === CLAIMABLE);
  }

  /** The achievement that comes next; the last one when all are claimed. */
  achievement(kind: number) {
    const rows = Template.data.tb_book_achievement.filter(({ calss }) => calss === kind);
    const claimed = this._app.player?.GetJubenchengjiu(kind - 1) ?? 0;
    const next = rows.find(({ id }) => id > claimed);
    return { row: next ?? rows.at(-1), isOver: !next };
  }

  /** How much a class counts by now. */
  progress(kind: number): number {
    const { scenarioDataMgr } = this._app;
    return [scenarioDataMgr.getScenarios(), scenarioDataMgr.getStars(), scenarioDataMgr.getTarget()][kind - 1];
  }

  /** 0 all claimed, 1 on the way, 2 the next one can be claimed. */
  checkState(kind: number): number {
    const wanted = this.taskData(kind);
    return wanted < 0 ? CLAIMED : this.progress(kind) >= wanted ? CLAIMABLE : 1;
  }

  /** What the next achievement asks for; -1 when all are claimed. */
  taskData(kind: number): number {
    const { row, isOver } = this.achievement(kind);
    return isOver || !row ? -1 : row.parameter;
  }

  // ---- Attributes ---------------------------------------------------------------------------------------------------------

  getAttrNameByType(type: number): string {
    return L.GetLang(ATTRIBUTES[type]);
  }

  getAttrSkinByType(type: number): Skin {
    return `${Path.ui}tongyong/item_${type}.png`;
  }

  /** What experience has brought, as pairs of attribute and value. @public */
  getYueliAttr(): number[] {
    return experienceGains(this._app.player?.GetYueLiLevel() ?? 0).flatMap((value, type) => [type, value]);
  }
}
