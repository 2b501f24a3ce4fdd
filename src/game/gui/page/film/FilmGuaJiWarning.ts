import type { PaiShe_GJTSUI } from '../../../../ui';
import { SHARE_SUBTYPE_GUAJI } from '../../../../platform/shares';
import { WXTool } from '../../../../platform/WXTool';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { earn } from '../../component/earn';

const PAUSE = 400;
/** Words and signs of the way to everything: players who pay share, the others watch something. */
const SHARE = { text: 754, icon: 'ui/tongyong/tu_fenxiang2.png' } as const;
const WATCH = { text: 755, icon: 'ui/tongyong/tu_fenxiang1.png' } as const;

/** Asks whether a film is to end before its time. */
export class FilmGuaJiWarning extends TyperPage<PaiShe_GJTSUI> {
  protected override scene = 'PaiShe_GJTSUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  /** Ends it. 1 for a player who has done something to get everything. */
  private answer: ((shared: 0 | 1) => void) | undefined;

  /** Takes what ends the film, and the dollars that it pays then. */
  setData(end: (shared: 0 | 1) => void, money: number): void {
    this.answer = end;
    this.view.txt_money.text = EnumToString.sampleNum(money);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { text, icon } = this.player.getIsFuFei() ? SHARE : WATCH;
    for (const part of [view.box0, view.box1, view.image_avacom]) part.visible = false;
    view.btn_check.visible = view.btn_check.selected = app.havaShareApi && (app.isDebug || app.passExamine);
    view.txt_share.text = L.GetLang(text);
    view.image_share.skin = icon;
    this.chooseButton();
    scope.on(view.btn_check, 'change', () => this.chooseButton());
    scope.click(view.btn_go, () => this.confirm(0));
    scope.click(view.btn_share, () => earn(app, () => this.confirm(1), { unit: WXTool.VIDEO_COMMON_ID, share: SHARE_SUBTYPE_GUAJI, button: view.btn_share }));
    scope.after(PAUSE, () => {
      for (const part of [view.box0, view.box1, view.image_avacom]) appear(scope, part);
      this.typerTxt(L.GetLang(202));
    });
  }

  private chooseButton(): void {
    const { btn_check, btn_share, btn_go } = this.view;
    btn_share.visible = btn_check.visible && btn_check.selected;
    btn_go.visible = !btn_share.visible;
  }

  private confirm(shared: 0 | 1): void {
    this.answer?.(shared);
    this.close();
  }
}
