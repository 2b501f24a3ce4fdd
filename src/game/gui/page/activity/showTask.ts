import type { Skin } from '../../../../engine';
import type { activity } from '../../../../ui';

type Row = Pick<activity.KouBeiT_2UI, 'img_bg' | 'img_emblem' | 'lb_progress' | 'btn_get' | 'img_no' | 'img_got'>;

/** How a task stands, in its row: its emblem, and a button, a stamp or neither. */
export function showTask(row: Row, { emblem, isReady, isTaken }: { emblem: Skin; isReady: boolean; isTaken: boolean }): void {
  row.img_bg.skin = `ui/tongyong/kit_row${isTaken ? '_done' : isReady ? '_gold' : ''}.png`;
  row.img_emblem.skin = emblem;
  row.lb_progress.visible = !isTaken;
  row.btn_get.visible = isReady;
  row.img_got.visible = isTaken;
  row.img_no.visible = !isReady && !isTaken;
}
