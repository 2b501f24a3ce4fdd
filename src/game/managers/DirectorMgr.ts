import { canBuyDollars } from '../data/moneyRules';
import { systems } from '../data/systemRules';
import { Template } from '../data/Template';
import { BAG_TYPE_CAILIAO } from '../object/ItemField';
import { managed } from './managed';

/** With them a director rises to the next grade. */
const LETTERS = 15;

/** The player as a director. */
export class DirectorMgr extends managed() {
  isBuyDollar(): boolean {
    return canBuyDollars(this._app.player?.GetCurJieQu() ?? 0);
  }

  /** Whether the player can come further as a director. */
  checkDirector(): boolean {
    return this._app.guideMgr.isSysOpen(systems.SYS_OPEN_DAOYUAN) && this.isCanYueLi();
  }

  /** Whether the player can gain experience, or rise to the next grade. */
  isCanYueLi(): boolean {
    const { player, itemMgr } = this._app;
    const { tb_director_grade: grades, tb_director_lv: levels } = Template.data;
    const grade = player?.GetDirectorStage() ?? grades.length;
    if (!player || grade >= grades.length) return false;
    if (player.GetYueLiLevel() !== levels.filter((level) => level.grade <= grade).length) return player.GetMoShui() >= Template.getConfigTempById(1).look_once[0];
    const block = Template.getJiequTempById(player.GetCurJieQu());
    const letters = Template.getDirector_gradeTempById(grade)?.cost[1] ?? Infinity;
    return !!block && grade < block.direct_lv && itemMgr.getItemCount(BAG_TYPE_CAILIAO, LETTERS) >= letters;
  }
}
