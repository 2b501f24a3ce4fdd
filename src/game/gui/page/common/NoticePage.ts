import type { GongGaoUI } from '../../../../ui';
import { currentNotices } from '../../../data/notices';
import { atlas, Page } from '../../base/Page';
import { DisplayU } from '../../component/DisplayU';
import { NoticeRender } from './NoticeRender';

/** Pixels between two notices. */
const GAP = 15;
/** The least heights of the board: with nothing on it, and with a short notice. */
const EMPTY = 740;
const SHORT = 460;

/** The board with what is new in the game. */
export class NoticePage extends Page<GongGaoUI> {
  protected override scene = 'GongGaoUI' as const;
  protected override _asset = [atlas('emoji')];

  override onOpen(): void {
    super.onOpen();
    const { box_info, box_show, box_empty, box_all, panel_list } = this.view;
    const notices = currentNotices(this._app.sync.serverTimeBys);
    this._app.activityMgr.readNotices();
    box_empty.visible = !notices.length;
    for (const notice of notices) {
      const block = box_show.addChild(new NoticeRender(notice));
      block.y = box_show.height;
      box_show.height += block.height + GAP;
    }
    // The board is as high as what hangs on it, and stays in the middle.
    const room = panel_list.height - box_show.y - box_show.height;
    const spare = Math.min(Math.max(room, 0), box_all.height - (notices.length ? SHORT : EMPTY));
    box_all.height -= spare;
    box_info.y += spare / 2;
    panel_list.elastic = room < 0 ? 100 : 0;
    DisplayU.onScrollChange(panel_list, DisplayU.MASK_TYPE_RESET);
    this.scope.on(panel_list.scrollBar, 'change', () => DisplayU.onScrollChange(panel_list));
    this.scope.add(() => DisplayU.onScrollChange(panel_list, DisplayU.MASK_TYPE_NULL));
  }
}
