/*
 * Shows the supporters of one star at a time, the player's own place among them and the rewards
 * for each place. It needs setData before onOpen, which draws at once from both lists; these share
 * the index _starIdx. Two boxes take turns in showing the star: browse draws the next one into the
 * hidden box, slides both, and lets showFans fill the list once the slide is over.
 */
import { Tween } from '../../../../engine';
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { chartReward, type ChartStar } from '../../../data/event/starChart';
import { atlas, Page } from '../../base/Page';
import { numbered } from '../../base/numbered';
import { showPresenter } from '../../component/presenter';
import { RewardRow } from '../../component/rewards';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { FHPHRender, type GivingPlace } from './FHPHRender';
import { showChartStar, showTopFan } from './FuLianGuiLaiMXFDBrender';

const DIAMONDS = 111;
const SLIDE = 300;

/** All who support a star, star by star. */
export class FuLianKuangHuanFSB extends Page<activity.ZhuTiHuoDong_FSBUI> {
  protected override scene = 'activity.ZhuTiHuoDong_FSBUI' as const;
  protected override _asset = [atlas('huodong')];

  private _rankInfo: readonly ChartStar[] = [];
  /** The player's place among the supporters of each star, and what they gave. */
  private _myRankNum: readonly { ranknum: number; cost: number }[] = [];
  private _starIdx = 0;
  private _subType = 1;
  /** The one of the two boxes that shows. */
  private front = 0;
  private rewards!: RewardRow;

  setData(rankInfo: readonly ChartStar[], myRankNum: readonly { ranknum: number; cost: number }[], starIdx = 0, subType = 1): void {
    Object.assign(this, { _rankInfo: rankInfo, _myRankNum: myRankNum, _starIdx: starIdx, _subType: subType });
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    this.rewards = new RewardRow(app, numbered(view, 'img_rd'));
    view.list_fsb.makeCell = () => new FHPHRender(app);
    // Only the front box may be seen, and front starts at 0.
    view.box_star1.alpha = 0;
    scope.click(view.btn_left, () => this.browse(-1));
    scope.click(view.btn_right, () => this.browse(1));
    this.showStar();
    this.showFans();
    softEdges(scope, view.list_fsb);
  }

  private get boxes() {
    return numbered(this.view, 'box_star');
  }

  private showStar(): void {
    const { view, front, _starIdx: index, _app: app } = this;
    const { id, top } = this._rankInfo[index];
    // Picks from a pair of parts the one that belongs to the front box, so the same code draws
    // into either.
    const at = <Part>(parts: readonly Part[]): Part => parts[front];
    showChartStar(app, id, index + 1, {
      icon: at(numbered(view, 'img_icon')),
      frame: at(numbered(view, 'img_frame')),
      top: at(numbered(view, 'img_top')),
      name: at(numbered(view, 'lab_star')),
      marks: front ? numbered(view, 'star1_') : numbered(view, 'star0_'),
    });
    showTopFan(at(numbered(view, 'img_fan')), at(numbered(view, 'lab_fan')), top);
  }

  /** The next star comes in as the present one leaves. */
  private browse(step: 1 | -1): void {
    const { scope, _rankInfo: stars } = this;
    const old = this.boxes[this.front];
    this.front = 1 - this.front;
    // Adding the length keeps the remainder from turning negative: from star 0 of 5, a step of -1
    // gives (0 - 1 + 5) % 5 = 4.
    this._starIdx = (this._starIdx + step + stars.length) % stars.length;
    const next = this.boxes[this.front];
    // Draws into the box that is about to come in, so front and _starIdx must have changed before.
    this.showStar();
    // A tap during a slide finds both boxes on their way; they are stopped and put at fixed
    // starting points, so the new slide does not begin halfway.
    for (const box of this.boxes) Tween.stop(box);
    const home = 28;
    Object.assign(old, { x: home, alpha: 1 });
    // With step 1 the new box comes from the right and the old one leaves to the left; with -1 the
    // sides change. At a width of 500 and step 1, the new one goes from 528 to 28 and the old one
    // from 28 to -472.
    Object.assign(next, { x: home + step * next.width, alpha: 0 });
    scope.tween(old, { x: home - step * old.width, alpha: 0 }, SLIDE, { ease: 'sineOut' });
    scope.tween(next, { x: home, alpha: 1 }, SLIDE, { ease: 'sineOut' });
    scope.after(SLIDE, this.showFans);
  }

  /**
   * Reads _starIdx when it runs, so a delayed call after several quick taps shows the star that is
   * current by then.
   */
  private readonly showFans = (): void => {
    const { scope, view, _app: app, _subType: set } = this;
    const { id, all_top: fans } = this._rankInfo[this._starIdx];
    const { ranknum: own, cost } = this._myRankNum[this._starIdx];
    // Places count from 1 while the array counts from 0. A player without a place has 0, which
    // matches no row.
    view.list_fsb.array = fans.map((who, index): GivingPlace => ({ place: index + 1, who, isOwn: index + 1 === own, reward: chartReward(id, index + 1, set) }));
    slideCells(scope, view.list_fsb);
    view.box_empty.visible = !fans.length;
    // The presenter of the former star goes first; a new one is made only when nobody supports the
    // present star.
    this.presenter?.destroy();
    this.presenter = fans.length ? undefined : showPresenter(app, view.image_avacom, id, 1.2);
    // A place of 0 stands for no support yet: the boxes with place and reward give way to lb_Try.
    view.box_myrank.visible = view.box_myreward.visible = own > 0;
    view.lb_Try.visible = !own;
    view.lb_myrank.text = `${own}`;
    view.lb_mycost.text = `${cost}${L.GetLang(DIAMONDS)}`;
    this.rewards.show(chartReward(id, own, set));
  };
}
