import type { Node } from '../../../../engine';
import type { Tips_HQTJUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { DisplayU } from '../../component/DisplayU';

/** The sign before each source. */
const DOT = 309;
/** How far it stands above its button, its own margin, and the room of a line. */
const [ABOVE, MARGIN, LINE] = [10, 41, 5];

/** Tells where to get an item, beside the button that was tapped. */
export class ItemGetTuJing extends Page<Tips_HQTJUI> {
  protected override scene = 'Tips_HQTJUI' as const;
  protected override _isModal = false;
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  override onOpen(): void {
    super.onOpen();
    appear(this.scope, this.view.box_content, { duration: 200 });
  }

  setData(item: number, anchor: Node): void {
    const { view } = this;
    const sources = (Template.getItemTempById(item)?.come ?? '').split('|');
    const lines = numbered(view, 'lb_line');
    let height = MARGIN;
    numbered(view, 'box_line').forEach((box, place) => {
      box.visible = place < sources.length;
      if (!box.visible) return;
      lines[place].text = L.GetLang(DOT) + sources[place];
      height += lines[place].textHeight + LINE;
    });
    view.img_bg.height = height;
    const corner = DisplayU.targetToPageView(anchor, { x: anchor.width, y: 0 });
    view.box_content.moveTo(corner.x, corner.y - ABOVE);
  }
}
