import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';

/** Somebody who helps with a bargain: their head; or a place for one more, which invites. */
export class RenderZhuli extends Cell('activity.KanJiaHuoDong_TUI') {
  override show({ head, invite }: { head?: string; invite?: () => void }): void {
    const { img_head, img_plus } = this.view;
    img_plus.visible = !!invite;
    img_head.visible = !invite;
    if (invite) this.scope.click(this, invite);
    else showPlayerHead(img_head, head ?? '');
  }
}
