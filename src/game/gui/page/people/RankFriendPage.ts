/*
 * Shows the reward for friends, a button to invite them, and a ranking that the platform draws on
 * its own canvas. The page lays that canvas into mouseLayer, asks once for the sorted list and
 * then turns finger movements into scroll messages. Messages go one way through
 * WXTool.postDataOpen; no friend's data comes back into this page.
 */
import { LiveCanvas, type PointerHit } from '../../../../engine';
import { platform } from '../../../../platform/Platform';
import { SHARE_SUBTYPE_NORMAL, SHARE_TYPE_NORMAL } from '../../../../platform/shares';
import { WXTool } from '../../../../platform/WXTool';
import type { PaiHangBang_HY2UI } from '../../../../ui';
import { Template, type Row } from '../../../data/Template';
import { Page } from '../../base/Page';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

const GRID = 0.75;

/** How far the player's friends on the platform have come. Only the platform may know them: it draws their list, and hears how far to scroll. */
export class RankFriendPage extends Page<PaiHangBang_HY2UI> {
  protected override scene = 'PaiHangBang_HY2UI' as const;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const [thing, count] = Template.getConfigTempById(1).friends_reward;
    const grid = new TemplateInfoGrid<Row<'tb_item'>>(app).init(view.img_grid);
    grid.setScale(GRID);
    grid.setData(Template.getItemTempById(thing), count);
    scope.on(view.mouseLayer, 'press', (hit: PointerHit) => this.drag(hit));
    scope.click(view.btn_invite, () => app.wxTool.shareFriend(SHARE_TYPE_NORMAL, SHARE_SUBTYPE_NORMAL));
    this.showFriends();
    WXTool.postDataOpen({ type: 'opensort', showType: '', time: app.clock.now });
  }

  private showFriends(): void {
    const { mouseLayer } = this.view;
    // Where the platform offers no open data context, the page still opens, just without the
    // ranking.
    const canvas = platform().getOpenDataContext?.().canvas;
    if (!canvas) return;
    // Setting the size of a canvas wipes it, so this happens before onOpen asks for the list to be
    // drawn.
    canvas.width = mouseLayer.width;
    canvas.height = mouseLayer.height;
    // The canvas takes no input, so that presses still reach mouseLayer, where the drag begins.
    mouseLayer.addChild(Object.assign(new LiveCanvas(canvas), { noInput: true }));
  }

  private drag({ finger, stageY }: PointerHit): void {
    let last = stageY;
    finger.follow({
      move: (hit) => {
        // Sends the step since the last move, not since the press: from 500 to 480 and on to 450
        // gives 20, then 30. Upward movement is positive.
        WXTool.postDataOpen({ type: 'ScollSortPage', ctntrol: last - hit.stageY });
        last = hit.stageY;
      },
      end: () => {},
    });
  }
}
