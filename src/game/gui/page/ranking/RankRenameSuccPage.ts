import type { PaiHangBang_MMCGUI } from '../../../../ui';
import { Celebration } from '../../component/Celebration';

/** Celebrates the server's new name. */
export class RankRenameSuccPage extends Celebration<PaiHangBang_MMCGUI> {
  protected override scene = 'PaiHangBang_MMCGUI' as const;
  protected override _needsData = true;

  setData(name: string): void {
    this.view.lab_sever_name.text = name;
  }
}
