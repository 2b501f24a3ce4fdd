import type { Node, Picture } from '../../../../engine';
import type { QiYe_JJUI } from '../../../../ui';
import { stageOf } from '../../../data/company/stockRules';
import { EffectMgr } from '../../../managers/EffectMgr';
import { Path } from '../../../PathConst';
import { atlas, Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { EnterpriseTool } from './EnterpriseTool';

/** Milliseconds until the new emblem takes the place of the old one; until a new star comes, and until it has burst; and for which all of it stays. */
const BREAK = (1000 / 24) * 17;
const STAR = 500;
const BURST = (1000 / 12) * 5;
const STAY = 800;

/** The company rises to another stage, before the eyes of its owner. */
export class EnterpriseClickJJPage extends Page<QiYe_JJUI> {
  protected override scene = 'QiYe_JJUI' as const;
  protected override _asset = [atlas('qiye')];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { tempID } = app.stockMgr.myStockInfo;
    const stage = stageOf(tempID);
    const before = stageOf(tempID - 1);
    // Without a stage before it there is nothing to rise from.
    if (!stage || !before) return this.close();
    const show = (photo: string): void => void (view.img_stage.skin = `${Path.ui}qiye/${photo}.png`);
    const shine = (): void => {
      app.playSound('sounds/target.wav');
      view.daiji.play({ loop: true });
      scope.after(STAY, () => this.close());
    };
    if (stage.grade !== before.grade) {
      view.box_star.visible = false;
      show(before.photo);
      view.dianji.play();
      scope.after(BREAK, () => {
        show(stage.photo);
        shine();
      });
      return;
    }
    show(stage.photo);
    EnterpriseTool.showStar(view.box_star, before.id);
    const star = (view.box_star.children as Node[])[stage.star - 1] as Picture;
    const burst = star.addChild(
      Object.assign(new AnimationFrame(EffectMgr.EFFECT_SHICHANGBU_STAR, true), { x: star.width / 2, y: star.height / 2, scaleX: 2, scaleY: 2 }),
    );
    scope.after(STAR, () => {
      burst.play();
      scope.after(BURST, () => {
        EnterpriseTool.showStar(view.box_star, stage.id);
        shine();
      });
    });
  }
}
