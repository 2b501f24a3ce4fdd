import { Tween, type Node } from '../../../../engine';
import type { component, PaiShe_JBXZUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { scriptCards, SUITS, type ScriptCard } from '../../../data/film/filmPages';
import type { FilmScenarioInfo } from '../../../data/film/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { marketShares, nextVipWithMore, scriptOffers } from '../../../data/film/filmRules';
import { guideSteps } from '../../../data/guide/guideSteps';
import { posterTitle } from '../../../data/film/posterTitle';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { shine, showScript } from '../../component/scriptCard';
import { TextFieldU } from '../../component/TextFieldU';
import { PageDef } from '../../PageDef';
import { keepFilmBar } from './filmBar';

const { GUID_TYPE_7, GUID_TYPE_9, GUID_TYPE_16 } = guideSteps;

/** A place for a card: its middle, and how it lies there. */
type Place = readonly [x: number, y: number, scale?: number, angle?: number];
/** The places by how many cards there are. Three are held like a hand of cards, and whichever is chosen comes to the front. */
// prettier-ignore
const PLACES: Record<number, Place[]> = {
  3: [[126, 468, 1.1, -5], [340, 508, 1.45], [554, 468, 1.1, 5]],
  4: [[221, 264], [475, 264], [221, 612], [475, 612]],
  5: [[111, 264], [347, 264], [583, 264], [221, 612], [475, 612]],
  6: [[111, 264], [347, 264], [583, 264], [111, 612], [347, 612], [583, 612]],
};
const HAND = 3;
const [LEFT, FRONT, RIGHT] = [0, 1, 2];
/** The marks of a card stand out a little beyond its edges. */
const EDGES = [-12, 220] as const;
/** Between these a chosen card can be seen whole. */
const SEEN = [125, 573] as const;
const MARKS = { hot: 'ui/paishe/tu_xb2.png', match: 'ui/paishe/tu_xb3.png', '': '' } as const;

/** Milliseconds until the first card comes. */
const PAUSE = 200;
/** Milliseconds from one card to the next. */
const CARD = 150;
/** Milliseconds for which a tip can be read. */
const TIP = 1500;
const STEP = 300;

/** The script that a hand points at when it is offered for the first time. */
const NOVELTY = 124;
/** Main quest from which on the expectation is explained. */
const EXPECTATION_QUEST = 21;

/** Lets the player choose the script of the new film. */
export class FilmScriptSelectPage extends Page<PaiShe_JBXZUI> {
  protected override scene = 'PaiShe_JBXZUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _isTweenOpen = false;
  protected override _avaScale = 0.5;

  private cards: ScriptCard[] = [];
  private selected = -1;
  /** Which of the places each card has. */
  private readonly lie = [0, 1, 2, 3, 4, 5];

  override onOpen(): void {
    super.onOpen();
    const { scope, _app: app, view } = this;
    const { label_num_gold: dollars, label_num_jewel: expectation } = view;
    keepFilmBar(app, scope, { ...view, dollars, expectation });
    for (const part of [...this.places, view.box_root, view.img_allBtn, view.image_avacom, view.box_Say, view.box_rank]) part.visible = false;
    const shares = marketShares(this.player.GetRandomFilmMarketId(), this.player.GetFilmMarketPro());
    [view.label_hot_man, view.label_hot_women, view.label_hot_child].forEach((label, group) => (label.text = `${shares[group]}%`));
    this.readScripts(shares);
    this.showStanding();
    scope.after(PAUSE, () => this.dealCards());
    this.offerWays();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.showStanding();
  }

  /** Somebody has tapped a script. */
  get isChosen(): boolean {
    return this.selected >= 0;
  }

  // ---- What is on offer ---------------------------------------------------------------------------------------------------

  private get places(): component.PaiSheT_JBUI[] {
    return numbered(this.view, 'view_');
  }

  private readScripts(shares: readonly number[]): void {
    const { starMgr, activityMgr, filmMgr } = this._app;
    const { player } = this;
    const offers = readRecord<FilmScenarioInfo[]>(player.GetFilmAllScenarioInfo()) ?? [];
    const challenge = activityMgr.getPveOpen() ? filmMgr.pveDataInfo?.juben_id : undefined;
    this.cards = scriptCards(offers, { shares, stars: starMgr.starList.map(({ starId }) => starId), challenge }).slice(0, this.places.length);
    this.cards.forEach((card, place) => this.drawCard(card, place));
    if (this.cards.length === HAND) this.view.box_root.addChild(this.places[FRONT]);
    this.view.box_sign.visible = this.cards.length <= 3;
  }

  private drawCard({ id, temp, name, mark, challenge }: ScriptCard, place: number): void {
    const card = this.places[place];
    const { label_JuBen_Name, img_JuBen_tab, img_challenge, img_Click } = card;
    showScript(this._app, card, temp);
    if (this._app.scenarioDataMgr.getJinJieByID(id)) shine(card.img_JuBen, { x: 30 });
    label_JuBen_Name.text = posterTitle(name);
    img_JuBen_tab.skin = MARKS[mark];
    img_challenge.visible = challenge;
    img_Click.visible = false;
    const at = this.placeOf(place);
    if (at) Object.assign(card, at);
    this.hangMarks(place);
    this.scope.pick(card, () => this.select(place));
  }

  /** The cards fall into their places one by one; then somebody says what they think of them. */
  private dealCards(): void {
    const { scope } = this;
    const { box_root, box_rank, image_avacom, box_Say } = this.view;
    box_root.visible = true;
    this.cards.forEach((_, place) => appear(scope, this.places[place], { from: 1.5, duration: 400, delay: CARD * (place + 1) }));
    scope.after(CARD * (this.cards.length + 1), () => {
      appear(scope, box_rank, { from: 1.5, delay: STEP });
      if (this._app.guideMgr.yindao_id >= GUID_TYPE_16) appear(scope, image_avacom, { end: () => appear(scope, box_Say) });
    });
    this.pointAtNovelty();
  }

  /** How the player stands among the others, and what a higher VIP level would bring. */
  private showStanding(): void {
    const { filmMgr } = this._app;
    const { player } = this;
    const { txt_rank, txt_dang, txt_vip } = this.view;
    const rank = player.GetRankNum();
    const more = nextVipWithMore(player.GetVip());
    txt_rank.text = L.GetLang(223) + (rank || L.GetLang(224));
    TextFieldU.setHtmlText(txt_dang, filmMgr.JieQuName);
    TextFieldU.setHtmlText(txt_vip, more ? L.GetLang(225, `VIP&nbsp;${more}&nbsp;`, scriptOffers(more)) : '');
  }

  private pointAtNovelty(): void {
    const { JUBEN_GUID } = ClientDataRemoteMgr;
    const notes = this._app.clientDataRemoteMgr;
    const place = this.cards.findIndex(({ id }) => id === NOVELTY);
    if (place < 0 || notes.getCommonBit(JUBEN_GUID)) return;
    notes.setCommonBit(JUBEN_GUID);
    this.addGuideEffect(this.places[place]);
  }

  // ---- The choice ---------------------------------------------------------------------------------------------------------

  private select(place: number): void {
    if (place === this.selected) return;
    const { scope, _app: app } = this;
    const { txt_vip, box_Tips, img_allBtn, img_hor, img_team } = this.view;
    this.clearGuideEffect();
    const before = this.selected;
    this.selected = place;
    this.mark(before, false);
    if (this.cards.length === HAND) this.bringForward(place);
    this.mark(place, true);
    const { hot_num, qihe_num } = this.cards[place];
    img_hor.skin = `ui/tongyong/item_redu${hot_num >= SUITS ? 2 : 1}.png`;
    img_team.skin = `ui/tongyong/item_zhenrong${qihe_num >= SUITS ? 2 : 1}.png`;
    txt_vip.visible = box_Tips.visible = false;
    this.hideTips();
    img_allBtn.visible = true;
    img_allBtn.x = -365;
    scope.tween(img_allBtn, { x: 360 }, STEP, { ease: 'sineOut' });
    if (app.guideMgr.yindao_id === GUID_TYPE_7) app.guideMgr.addYinDao();
  }

  private placeOf(card: number): { x: number; y: number; scaleX: number; scaleY: number; angle: number } | undefined {
    const place = PLACES[this.cards.length]?.[this.lie[card]];
    if (!place) return undefined;
    const [x, y, scale = 1, angle = 0] = place;
    return { x, y, scaleX: scale, scaleY: scale, angle };
  }

  /** The card that lay in front takes the place of the chosen one. */
  private bringForward(card: number): void {
    const front = this.lie.indexOf(FRONT);
    [this.lie[front], this.lie[card]] = [this.lie[card], this.lie[front]];
    if (front !== card) this.mark(front, false);
  }

  /** The card in front covers one side of the others in a hand: their marks hang at the other. */
  private hangMarks(card: number): void {
    const { img_JuBen_tab: fit, img_challenge: challenge } = this.places[card];
    const place = this.cards.length === HAND ? this.lie[card] : FRONT;
    const [left, right] = EDGES;
    fit.x = place === RIGHT ? right - fit.width : left;
    challenge.x = place === LEFT ? left : right - challenge.width;
  }

  /** The chosen card stands out, before its neighbours. */
  private mark(place: number, on: boolean): void {
    const card = this.places[place];
    if (!card) return;
    card.img_Click.visible = on;
    if (on) this.view.box_root.addChild(card);
    this.hangMarks(place);
    const rest = this.placeOf(place) ?? { x: card.x, scaleX: 1, scaleY: 1 };
    Tween.stop(card);
    // In a hand it is the largest already. At the edges of the screen it has to step aside to grow.
    const grown = on && this.cards.length !== HAND ? { x: Math.min(Math.max(rest.x, SEEN[0]), SEEN[1]), scaleX: 1.1, scaleY: 1.1 } : {};
    this.scope.tween(card, { ...rest, ...grown }, STEP, { ease: 'sineOut' });
  }

  private offerWays(): void {
    const { scope, view, _app: app } = this;
    const { guideMgr, uiRoot, clientDataRemoteMgr: notes } = app;
    const { player } = this;
    const chosen = (): ScriptCard => this.cards[this.selected];
    scope.click(view.btn_JuBenXuanZe, () => {
      const { id, pos, name } = chosen();
      uiRoot.general.open(PageDef.FILM_SCRIPT_NAME_CHANGE, (page) => page.setData(id, pos, name));
      if (guideMgr.yindao_id === GUID_TYPE_9) guideMgr.addYinDao();
      else guideMgr.clearMask();
    });
    scope.click(view.btn_JuBenXiangQing, () => void uiRoot.general.open(PageDef.FILM_SCRIPT_DETAILS_PAGE, (page) => page.setData(chosen().id)));
    scope.click(view.img_hor, () => this.showTip(87, chosen().hot_num >= SUITS ? 116 : 118));
    scope.click(view.img_team, () => this.showTip(177, chosen().qihe_num >= SUITS ? 117 : 176));
    scope.click(view.box_hot, () => this.letRead(view.tips_hot));
    scope.tap(view.image_back, () => this.hideTips());

    const { GUID_QIDAI } = ClientDataRemoteMgr;
    // It leads to a button that wants enough trailers.
    if (player.GetZhuXianId() < EXPECTATION_QUEST || notes.getCommonBit(GUID_QIDAI) || !this._app.filmMgr.checkQiDaiUp) return;
    guideMgr.openLockMask(view.image_qidai);
    notes.setCommonBit(GUID_QIDAI);
  }

  // ---- Tips ---------------------------------------------------------------------------------------------------------------

  private showTip(x: number, tip: number): void {
    const { hot_tips, txt_hot_tips } = this.view;
    txt_hot_tips.text = Template.getPhb_goodTempById(tip)?.word ?? '';
    hot_tips.x = x;
    this.letRead(hot_tips);
  }

  private letRead(tip: Node): void {
    this.scope.clear(this.hideTips);
    appear(this.scope, tip, { duration: 200 });
    this.scope.after(TIP, this.hideTips);
  }

  private readonly hideTips = (): void => {
    this.view.hot_tips.visible = this.view.tips_hot.visible = false;
  };
}
