import type { PaiShe_MXXZ3UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';

const MISSING = 231;
/** Milliseconds until somebody comes and speaks. */
const PAUSE = 500;

/** Asks whether to go on although some roles have nobody yet. */
export class FilmSelectWarning extends TyperPage<PaiShe_MXXZ3UI> {
  protected override scene = 'PaiShe_MXXZ3UI' as const;
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private go: (() => void) | undefined;

  /** Takes what happens when the player goes on. */
  setData(go: () => void): void {
    this.go = go;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope } = this;
    const { box_lable, image_avacom, box_0, btn_go } = this.view;
    for (const part of [box_lable, image_avacom, box_0]) part.visible = false;
    scope.after(PAUSE, () => {
      box_lable.visible = true;
      this.typerTxt(L.GetLang(MISSING));
      for (const part of [image_avacom, box_0]) appear(scope, part);
    });
    scope.click(btn_go, () => {
      this.go?.();
      this.close();
    });
  }
}
