import { createView } from '../../base/createView';
import { Node, Tween } from '../../../../engine';
import type { StockComponent } from './StockComponent';

/** What the paper is larger than its text. */
const WIDER = 25;
const TALLER = 15;
/** How far it stays from the edges of the chart. */
const EDGE = 8;

/** The bubble of a point on the price chart. */
export class StockTips extends Node {
  static readonly TYPE_TOP = 0;
  static readonly TYPE_BOTTOM = 1;

  private readonly view = this.addChild(createView('component.QiYeT_StockTipsUI'));

  constructor(private readonly chart: StockComponent) {
    super();
    this.noInput = true;
    this.visible = false;
  }

  setData(text: string): void {
    const { label_Desc: label, image_BG: paper, image_Arrow: arrow } = this.view;
    label.text = text;
    paper.setSize(label.contentWidth + WIDER, label.contentHeight + TALLER);
    this.setSize(paper.width, paper.height + arrow.height / 2);
  }

  show(shown: boolean): void {
    Tween.stop(this);
    this.visible = shown;
    this.setScale(0);
    if (shown) this.chart.scope.tween(this, { scaleX: 1, scaleY: 1 }, 200, { ease: 'backOut' });
  }

  /** Opens above a place of the chart, or below it, where the player sees all of it. */
  setPos(type: number, x: number, y: number): void {
    const { image_BG: paper, image_Arrow: arrow, label_Desc: label } = this.view;
    const isBelow = type === StockTips.TYPE_BOTTOM;
    const tall = arrow.height / 2;
    paper.y = isBelow ? tall : 0;
    label.moveTo(WIDER / 2, paper.y + TALLER / 2 - 1);
    arrow.scaleY = isBelow ? -0.5 : 0.5;
    arrow.y = isBelow ? tall + 3 : paper.height - 3;
    const { begin, wide } = this.chart.shown;
    const first = begin + EDGE;
    const left = Math.max(first, Math.min(x - paper.width / 2, begin + wide - EDGE - paper.width));
    const tip = x - left;
    arrow.x = Math.max(arrow.width / 2, Math.min(tip, paper.width - arrow.width / 2));
    Object.assign(this, { x, y, anchorX: tip / this.width, anchorY: isBelow ? 0 : 1 });
    this.show(true);
  }
}
