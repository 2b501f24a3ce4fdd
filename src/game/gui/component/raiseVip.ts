import type { GameApp } from '../../../GameApp';
import type { Label, Node } from '../../../engine';
import { L } from '../../../utils/L';
import { Template, type Row } from '../../data/Template';
import { vipRow } from '../../data/vipRow';
import type { PageScope } from '../base/PageScope';
import { PageDef } from '../PageDef';

const GO = 374;

export interface RaiseVipOptions {
  /** Shows where a higher VIP level would allow more; a tap on it offers that. */
  button: Node;
  /** Says which level. */
  hint: Label;
  /** The text of the hint, with {0} for the level. */
  text: number;
  /** How much a level allows. */
  allowed: (row: Row<'tb_vip'>) => number;
}

/** Tells the player from which VIP level on more is allowed. The returned function offers it, where there is such a level. */
export function raiseVip(app: GameApp, scope: PageScope, { button, hint, text, allowed }: RaiseVipOptions): () => boolean {
  const own = vipRow(app.player?.GetVip() ?? 0);
  const next = Template.data.tb_vip.find((row) => row.id > own.id && allowed(row) > allowed(own));
  button.visible = !!next;
  hint.text = next ? L.GetLang(text, next.id) : '';
  const offer = (): boolean => {
    if (next) app.uiRoot.alert(hint.text, () => app.uiRoot.general.goTo(PageDef.VIP_PRIVILEGE_PAGE), L.GetLang(GO));
    return !!next;
  };
  scope.click(button, offer);
  return offer;
}
