/*
 * Draws one level of the season with its progress and two chests. Reaching the level opens the
 * base chest, while the advanced one also needs the purchase; the lock, the look of a chest and
 * the answer to a click follow from this. Levels with special_frame8 set get a shine as well.
 */
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { ADVANCED_PASS, BASE, seasonReward } from '../../../data/activity/seasonRules';
import type { SeasonLevel } from '../../../managers/ActivityWaits';
import { EffectMgr } from '../../../managers/EffectMgr';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { AnimationFrame } from '../../component/AnimationFrame';
import { RewardRow } from '../../component/rewards';
import { showChest } from '../../component/showChest';

const REACHED = 915;
/** Tip: it is not open to the player. */
const NOT_OPEN = 260;
const BEHIND = '#435d84';

/** A level of the season, with a chest for everybody and one for who has unlocked it. */
export class kouBenRewardRender extends Cell('activity.KouBeiT_1UI') {
  /**
   * The order matters: place 0 is the base row and 1 the advanced one, matching the list that show
   * walks through.
   */
  private readonly rewards = [numbered(this.view, 'img_base'), numbered(this.view, 'img_top')].map((places) => new RewardRow(this.app, places));

  show({ row, isBought, isTaken, level, season }: SeasonLevel): void {
    const { view, app, scope } = this;
    const isReached = level >= row.kb_level;
    view.lb_level.text = L.GetLang(REACHED, row.kb_level);
    view.lb_progress.text = `${level}/${row.kb_level}`;
    view.lb_progress.color = isReached ? TeaStyle.COLOR_GREEN : BEHIND;
    view.img_bg.skin = `ui/koubei/tu_di${row.special_frame8 ? 2 : 1}.png`;
    view.img_lock.visible = !(isReached && isBought);
    [
      { track: BASE, chest: view.view_bx1, isOpen: isReached },
      { track: ADVANCED_PASS, chest: view.view_bx2, isOpen: isReached && isBought },
    ].forEach(({ track, chest, isOpen }, side) => {
      const goods = seasonReward(row, season, track);
      this.rewards[side].show(goods);
      // Taken outweighs the rest, and an open chest without goods still looks locked. At level 4,
      // a row for level 5 shows both chests locked unless they were taken.
      showChest(chest, isTaken[track] ? 'open' : isOpen && goods ? 'ready' : 'locked');
      const own = scope.part();
      own.click(chest, () => {
        // A chest that is open and already taken does nothing when clicked.
        if (!isOpen) app.uiRoot.topUnder.showTipById(NOT_OPEN);
        else if (!isTaken[track]) own.take(() => app.network.call_koubei_level_reward(row.id, track));
      });
    });
    if (!row.special_frame8) return;
    // The star of the season is the first of the advanced rewards.
    const [best] = this.rewards[1].grids;
    const shine = best.addChild(
      Object.assign(new AnimationFrame(EffectMgr.EFFECT_KOUBEI_ITEM, true), { x: best.width / 2, y: best.height / 2, blendMode: 'add' }),
    );
    shine.play(true);
    // Every show of such a row adds a new shine, so the old one has to go with the scope or they
    // would pile up on the grid.
    scope.add(() => shine.destroy());
  }
}
