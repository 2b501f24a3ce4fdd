import type { Node } from '../../../../engine';
import type { T_WPXQUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { Page } from '../../base/Page';
import { DisplayU } from '../../component/DisplayU';

/** Width and height of the design, and the room that stays free below. */
const WIDTH = 720;
const HEIGHT = 1280;
const MARGIN = 10;

/** Pixels between the parts, from above. */
const TOP = 16;
const TITLE = 10;
const FIRST = 38;
const LINE = 32;
const LINES = 4;
/** The sign before each source. */
const DOT = 309;

/** Tells what an item is for and where to get it, beside the cell that was tapped. */
export class ItemDetailsPage extends Page<T_WPXQUI> {
  protected override scene = 'T_WPXQUI' as const;
  protected override _isModal = false;
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  override onOpen(): void {
    super.onOpen();
    const { box_content } = this.view;
    box_content.setScale(0);
    this.scope.tween(box_content, { scaleX: 1, scaleY: 1 }, 200, { ease: 'backOut' });
  }

  /** Explains an item at the upper right corner of a control. */
  setData(item: number, anchor: Node): void {
    const { view } = this;
    const { box_content, img_bg, lb_desc, img_line, lb_title } = view;
    const row = Template.getItemTempById(item);
    lb_desc.text = row?.itemdesc ?? '';
    img_line.y = TOP + lb_desc.textHeight;
    lb_title.y = img_line.y + TITLE;
    const sources = (row?.come ?? '').split('|').slice(0, LINES);
    let y = lb_title.y + FIRST;
    for (let index = 0; index < LINES; index++) {
      const line = view[`box_line${index as 0}`];
      line.visible = index < sources.length;
      line.y = y;
      view[`lb_line${index as 0}`].text = L.GetLang(DOT) + sources[index];
      if (line.visible) y += LINE;
    }
    box_content.height = y + MARGIN;
    img_bg.height = box_content.height - img_bg.y;
    const corner = DisplayU.targetToPageView(anchor, { x: anchor.width, y: 0 });
    box_content.x = Math.min(corner.x, WIDTH - box_content.width);
    box_content.y = Math.min(corner.y, HEIGHT + this._app.bottom_offsetY - box_content.height - MARGIN);
  }
}
