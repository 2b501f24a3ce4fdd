/*
 * Celebrates with the server's new name, handed in through setData by the dialog that got it
 * accepted, and lets the player share it; the base class does the rest.
 */
import { SHARE_SUBTYPE_SERVER_RENAME } from '../../../../platform/shares';
import type { PaiHangBang_MMCGUI } from '../../../../ui';
import { Celebration } from '../../component/Celebration';

/** Celebrates the server's new name. */
export class RankRenameSuccPage extends Celebration<PaiHangBang_MMCGUI> {
  protected override scene = 'PaiHangBang_MMCGUI' as const;
  protected override _needsData = true;

  override onOpen(): void {
    super.onOpen();
    this.share(this.view.btn_share, SHARE_SUBTYPE_SERVER_RENAME);
  }

  setData(name: string): void {
    this.view.lab_sever_name.text = name;
  }
}
