import type { GameApp } from '../../../GameApp';
import type { Label, Node } from '../../../engine';
import { HtmlFormat } from '../../../utils/HtmlFormat';
import { L } from '../../../utils/L';
import { TeaStyle } from '../../../utils/TeaStyle';
import { Template, type Row } from '../../data/Template';
import { diamondsToVip, vipRow } from '../../data/shop/vipRow';
import { PLAYERDATA_INT_BYTE0 } from '../../object/PlayerDataField';
import type { PageScope } from '../base/PageScope';
import { PageDef } from '../PageDef';
import type { TextId } from '../../../ui/names';

const GO = 374;
/** A VIP level that is missing: the diamonds to it, and the way there. */
const TAKES = 372;
const DIAMONDS = 111;
const RISE = 373;
const RECHARGE = 429;

export interface RaiseVipOptions {
  /** Shows where a higher VIP level would allow more; a tap on it offers that. */
  button: Node;
  /** Says which level. */
  hint: Label;
  /** The text of the hint, with {0} for the level. */
  text: TextId;
  /** How much a level allows. */
  allowed: (row: Row<'tb_vip'>) => number;
}

type Allowed = RaiseVipOptions['allowed'];

/** The next VIP level that allows more. */
function better({ player }: GameApp, allowed: Allowed): Row<'tb_vip'> | undefined {
  const own = vipRow(player?.GetVip() ?? 0);
  return Template.data.tb_vip.find((row) => row.id > own.id && allowed(row) > allowed(own));
}

/** Offers the way to that level; false where there is none. */
export function offerVip(app: GameApp, text: TextId, allowed: Allowed): boolean {
  const next = better(app, allowed);
  if (next) app.uiRoot.alert(L.GetLang(text, next.id), () => app.uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE), L.GetLang(GO));
  return !!next;
}

/** Tells the player from which VIP level on more is allowed. The returned function offers it, where there is such a level. */
export function raiseVip(app: GameApp, scope: PageScope, { button, hint, text, allowed }: RaiseVipOptions): () => boolean {
  const show = (): void => {
    const next = better(app, allowed);
    button.visible = !!next;
    hint.text = next ? L.GetLang(text, next.id) : '';
  };
  // Who takes the offer comes back with another level.
  scope.slot(app.player, PLAYERDATA_INT_BYTE0, show);
  show();
  const offer = (): boolean => offerVip(app, text, allowed);
  scope.click(button, offer);
  return offer;
}

/** Says which VIP level something needs and what is missing to it, and offers the way there. */
export function demandVip({ player, uiRoot }: GameApp, needs: string, level: number): void {
  const marked = (words: string): string => HtmlFormat.addHtmlColor(words, TeaStyle.COLOR_ORANGE);
  const text = needs + marked(`VIP${level}`) + L.GetLang(TAKES) + marked(`${diamondsToVip(player!, level)}${L.GetLang(DIAMONDS)}`) + L.GetLang(RISE);
  uiRoot.alert(text, () => uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE), L.GetLang(RECHARGE));
}
