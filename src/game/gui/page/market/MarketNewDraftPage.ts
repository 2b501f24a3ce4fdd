/*
 * Draws a city's stages as passed, current or ahead, and opens the contest when the current one is
 * clicked. updateView chooses the wave to show and has showStage dress each node; it runs again
 * whenever one of the two watched player fields changes. Stages count from 0 here but id_guanqia
 * counts from 1, hence the steps of one between them. The map may still show a wave whose reward
 * waits, while a click goes by the next wave.
 */
import type { Drawing, Skin } from '../../../../engine';
import type { ShiChangBu2UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { daysOf, FINAL } from '../../../data/market/marketRules';
import { Template, type Row } from '../../../data/Template';
import { MarketMgr } from '../../../managers/MarketMgr';
import { PLAYERDATA_INT_MARKET_AWARD_ID, PLAYERDATA_INT_MARKET_ID } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { helpBox } from '../../component/HelpBox';
import { PageDef } from '../../PageDef';
import { cityPrize } from './cityPrize';
import type { MarketNewMainPage } from './MarketNewMainPage';

const CITIES = ['tu_zhi', 'tu_zhi2', 'tu_zhi3'];
const OPENS_AT = 1061;
const NOT_YET = 1062;
/** What the guide points at: the stage that is played. */
const TO_STAGE = 15;
/** Milliseconds from one stage to the next. */
const STEP = 120;

/** The stages before the one that is played, that one, and those to come; pictures of the last stage differ. */
const looks = {
  passed: { icon: 'tu_biao6', final: 'tu_biao4', line: 'tu_xian5' },
  current: { icon: 'tu_biao7', final: 'tu_biao3', line: 'tu_xian' },
  ahead: { icon: 'tu_biao5', final: 'tu_biao3', line: 'tu_xian2' },
};

const picture = (name: string): Skin => `${Path.ui}shichangbu/${name}.png`;

/** The map of the city that is to be won next. */
export class MarketNewDraftPage extends TabBox<ShiChangBu2UI, MarketNewMainPage> {
  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, guideMgr, uiRoot } = app;
    attach(scope, view, view.box_draft);
    // Either field can change the wave that is shown: taking a reward clears the way for the next
    // wave, and winning moves it on.
    for (const slot of [PLAYERDATA_INT_MARKET_AWARD_ID, PLAYERDATA_INT_MARKET_ID]) scope.slot(player, slot, () => this.updateView());
    helpBox(scope, { button: view.img_draft_doubt, box: view.box_draft_help, catcher: view.box_draft_click });
    numbered(view, 'view_').forEach((node, stage) => scope.click(node, () => this.onClick(stage)));
    scope.click(view.btn_draft, () => void uiRoot.general.open(PageDef.MARKET_WIN_HISTORY_PAGE));
    this.updateView();
    const next = Template.getGuanqiaTempById(this.player.GetMarketId());
    if (next && guideMgr.guide_sysopen_scb === TO_STAGE) this.page.addGuideEffect(numbered(view, 'view_')[next.id_guanqia - 1]);
  }

  override onReconnect(): void {
    // After a lost connection the nodes are only brought up to date, without being hidden and
    // coming in again.
    this.updateView(false);
  }

  /** Draws the map: of the wave whose reward still waits, or else of the next one. Its stages may come in one after the other. */
  private updateView(comesIn = true): void {
    const { scope, _view: view, _app: app } = this;
    // An award id of 0 means that no reward waits, and the next wave is taken.
    const shown = this.player.GetMarketAwardId() || this.player.GetMarketId();
    const present = Template.getGuanqiaTempById(shown);
    // When all is won, the last city stays.
    const wave = present ?? Template.getGuanqiaTempById(shown - 1);
    const city = wave && Template.getCityTempById(wave.id_city);
    if (!city) return;
    view.img_draft_bg.skin = `${Path.ui}shichangbu/${CITIES[shown % CITIES.length]}.jpg`;
    view.lab_draft_city.text = `${city.id}.${city.name}`;
    cityPrize(app, { text: view.lab_draft_desc, box: view.box_draft_sponsor, picture: view.img_draft_sponsor, name: view.lab_draft_sponsor }, city);
    numbered(view, 'view_').forEach((node, stage) => {
      // Dressed before it is hidden, so each node is complete when its turn comes. The first
      // appears after 120 milliseconds, the third after 360.
      this.showStage(stage, wave, !!present);
      if (!comesIn) return;
      node.visible = false;
      scope.after(STEP * (stage + 1), () => {
        node.visible = true;
        node.ani1.play();
      });
    });
  }

  private showStage(stage: number, wave: Row<'tb_guanqia'>, isOpen: boolean): void {
    const { _view: view } = this;
    const node = numbered(view, 'view_')[stage];
    const at = wave.id_guanqia - 1;
    // With id_guanqia 3, at is 2: stages 0 and 1 are passed, 2 is current, and from 3 on they lie
    // ahead. Without an open wave, the stage at this place counts as passed too, which is how the
    // last city looks when all is won.
    const state = stage > at ? 'ahead' : stage === at && isOpen ? 'current' : 'passed';
    const isFinal = stage + 1 === FINAL;
    const look = looks[state];
    const days = daysOf(wave.id_city, stage + 1);
    node.lab_name.text = node.lab_name1.text = MarketMgr.MARKET_DRAFT_NAME[stage];
    node.img_icon.skin = picture(isFinal ? look.final : look.icon);
    // A line leads to a stage from the one before, so the first stage has none and the index is
    // one lower.
    if (stage) numbered(view, 'img_draft_line_')[stage - 1].skin = picture(look.line);
    node.box_info.visible = state !== 'ahead';
    node.box_ahead.visible = state === 'ahead';
    node.lab_num.visible = state === 'current';
    node.lab_num.text = `${wave.num}/${wave.all_num}`;
    node.lab_add.visible = state === 'passed' && days > 0;
    node.lab_add.text = `+${days}天`;
    node.lab_add.color = TeaStyle.COLOR_GREEN;
    // The name moves left when a number or the added days stand beside it.
    node.lab_name.x = state === 'current' || node.lab_add.visible ? 10 : 45;
    // The wave being played is not won yet: number 3 of 5 fills 2 / 5, or 0.4 of the ring. The
    // final has no ring.
    drawProgress(node.img_progress, state === 'current' && !isFinal ? (wave.num - 1) / wave.all_num : 0);
    node.daiji.repeat(state === 'current');
  }

  private onClick(stage: number): void {
    const { uiRoot, stageMgr, guideMgr } = this._app;
    const { player } = this;
    const wave = Template.getGuanqiaTempById(player.GetMarketId());
    // No row means that no wave is left to play, so clicks do nothing.
    if (!wave) return;
    const limit = Template.getCityTempById(wave.id_city)?.limit ?? 0;
    // Too low a rank ends the click here, for whichever stage it was, and the guide keeps
    // pointing.
    if (player.GetCurJieQu() < limit) return uiRoot.topUnder.showTip(L.GetLang(OPENS_AT, stageMgr.getBlockGearName(limit)));
    const at = wave.id_guanqia - 1;
    // A click on a passed stage opens nothing and gives no tip.
    if (stage === at) uiRoot.general.open(wave.id_guanqia === FINAL ? PageDef.MARKET_FINAL_PAGE : PageDef.MARKET_HAIXUAN_PAGE);
    else if (stage > at) uiRoot.topUnder.showTip(L.GetLang(NOT_YET));
    if (guideMgr.guide_sysopen_scb === TO_STAGE) this.page.clearGuideEffect();
  }
}

/** A blue ring around a stage, for the part of its waves that is won. */
function drawProgress(drawing: Drawing, part: number): void {
  // The same drawing is used for each update, so the old ring has to go first; a part of 0 leaves
  // it empty.
  drawing.clear();
  // The ring ends at -90 degrees and its start moves back as the part grows: 0.25 runs from -180
  // to -90.
  if (part) drawing.pie(51.5, 59, 59, -90 - 360 * part, -90, '#129eec');
}
