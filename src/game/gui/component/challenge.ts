import type { GameApp } from '../../../GameApp';
import type { Node } from '../../../engine';
import type { component } from '../../../ui';
import { HtmlFormat } from '../../../utils/HtmlFormat';
import { L } from '../../../utils/L';
import { TeaStyle } from '../../../utils/TeaStyle';
import { LEAD } from '../../data/event/filmChallenge';
import { pairsOf } from '../../data/pairs';
import { Template, type Row } from '../../data/Template';
import { EffectMgr } from '../../managers/EffectMgr';
import type { PageScope } from '../base/PageScope';
import { PageDef } from '../PageDef';
import { AnimationFrame } from './AnimationFrame';
import { showStarHead } from './starHead';

/* What the pages of the film challenge have in common. */

type Challenge = Row<'tb_kf_pve'>;

const LEVEL = 724;
const STAGE = 725;
const FONDNESS = 726;

const isLent = ({ npc_id }: Challenge, star: number): boolean => pairsOf(npc_id).some(([, id]) => id === star);

/** Shows somebody of the cast that it recommends: lent, not signed yet, or the player's own. */
export function showRecommended(app: GameApp, view: component.PaiSheT_PVEUI, challenge: Challenge, star: number): void {
  showStarHead(app, view, star);
  view.img_lock.visible = isLent(challenge, star);
  view.image_head.grey = view.img_unsign.visible = !view.img_lock.visible && !app.starMgr.isHaveStarById(star);
}

/** Tells more of them at a tap. Whoever is lent has a bubble for it, which then hangs below their head. */
export function explainRecommended(app: GameApp, view: component.PaiSheT_PVEUI, challenge: Challenge, star: number, tellLent: () => void): void {
  if (isLent(challenge, star)) return tellLent();
  const row = Template.getStarTempById(star);
  if (row) app.uiRoot.top.open(PageDef.ITEM_DETAILS_PAGE, (page) => page.setData(row.item_id, view));
}

/** What lets the lead pass without a film, in the colour of whether they do. */
export function leadNeed({ starMgr, filmMgr }: GameApp, challenge: Challenge): { ready: boolean; text: string } {
  const {
    role_id,
    ticket_1: [kind, value],
  } = challenge;
  const ready = filmMgr.isLeadReady(challenge);
  const { title = '', level = '' } = Template.getStar_titleTempById(value) ?? {};
  const texts: Record<number, string | undefined> = {
    [LEAD.LEVEL]: L.GetLang(LEVEL, starMgr.getStarBYIndex(role_id - 1)?.starLv ?? 0, value),
    [LEAD.STAGE]: L.GetLang(STAGE, title + level),
    [LEAD.FONDNESS]: L.GetLang(FONDNESS, Template.getFriendlyTempById(value)?.name ?? ''),
  };
  return { ready, text: HtmlFormat.addHtmlColor(texts[kind] ?? '', TeaStyle.verdict(ready)) };
}

/** Lets the button shine that leads to the packs. */
export function shineOnPacks(scope: PageScope, button: Node): void {
  const place = { x: button.width / 2, y: button.height / 2 };
  const light = button.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_QUICK_UP_BTN, true), place, { blendMode: 'add' }));
  light.play(true);
  scope.add(() => light.destroy());
}

/** Celebrates a target that was passed: with its reward, or with the script that has turned to gold. Then comes what else waits. */
export function showPassed({ uiRoot }: GameApp, { award, juben_id }: Challenge): void {
  const next = (): void => void uiRoot.checkPvePop();
  if (award.length) uiRoot.topUnder.showReward(award, { raw: true, isFly: false, closed: next });
  else uiRoot.general.open(PageDef.FILM_JUBENJINJIE_PAGE, (page) => page.setData(juben_id), { closed: next });
}
