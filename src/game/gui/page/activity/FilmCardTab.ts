/*
 * Shows the three windows of the day in which a film card can be had, free while one is open and
 * for diamonds once it was missed. The states come from the activity manager; refresh draws them
 * and remembers them, and a tick each second moves the line of the day and calls refresh when a
 * state has changed by time alone. A claim only sends a request, and the card is noticed when the
 * player's count grows beyond the one last held.
 */
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { BIT_1_FILM_CARD, BIT_3_FILM_CARD, PLAYERDATA_INT_BYTE1 } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

/** States of a window: not open yet, open, missed, taken. */
const [WAITS, OPEN, MISSED, TAKEN] = [0, 1, 2, 3];
const TOO_LATE = 294;
const ALL_TAKEN = 303;
const PRINTING = 304;
const FULL = 177;
/**
 * With this many cards a claim is refused and both buttons turn grey.
 */
const MOST = 3;
/** Where the windows open on the line of the day, which ends at nine in the evening. */
const MARKS = [0.06, 0.46, 0.84, 1];
const CARDS = { x: 635, y: 1219, edge: 'bottom' } as const;

/** Free film cards: three a day, each at its hour. */
export class FilmCardTab extends TabBox<activity.HuoDongShiUI> {
  /**
   * Cards at the last look; cardCame compares with it to tell a new card from another change of
   * the slot.
   */
  private held = 0;
  /** The window whose card the button gives. */
  private target = 0;
  /**
   * The states as last drawn, which tick compares with the present ones.
   */
  private states: number[] = [];

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { network, uiRoot } = app;
    const { player } = this;
    view.box_card.visible = true;
    scope.add(() => (view.box_card.visible = false));
    this.held = player.GetFilmCard();
    const [, price] = Template.getConfigTempById(1).film_card_cost;
    view.lb_late.text = `${price}`;
    // Takes 0 for an open window and the price for a missed one. Full hands are checked before
    // diamonds, so nobody is sent to buy diamonds for a card they cannot hold. The request names
    // no window.
    const claim = (cost: number): void => {
      this.held = player.GetFilmCard();
      if (this.held >= MOST) return uiRoot.topUnder.showTipById(FULL);
      if (player.GetDiamond() < cost) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
      const ask = (): void => network.call_get_film_card();
      // The effect of spent diamonds plays only if scope.pay reports that the payment went
      // through.
      if (!cost) scope.take(ask);
      else if (scope.pay(ask)) uiRoot.top.moneyCommonEffect([item.diamonds, cost], CommonShowEff.TYPE_USE_MONEY, view.btn_late);
    };
    scope.click(view.btn_card, () => claim(0));
    scope.click(view.btn_late, () => claim(price));
    scope.slot(player, PLAYERDATA_INT_BYTE1, () => this.cardCame());
    scope.marks(BIT_1_FILM_CARD, BIT_3_FILM_CARD, () => this.refresh());
    scope.every(1000, () => this.tick());
    view.zi.play({ loop: true });
    scope.add(() => view.zi.gotoAndStop(0));
    // Draws first, so that the tick has states to compare with.
    this.refresh();
    this.tick();
  }

  override onReconnect(): void {
    this.refresh();
  }

  private get windows(): number[] {
    return [0, 1, 2].map((window) => this._app.activityMgr.getlingqustate(window));
  }

  private refresh(): void {
    const { _view: view, windows } = this;
    this.states = windows;
    // The first open window goes before any missed one, and of the missed ones the latest counts.
    // States 2, 2, 0 give target 1 and the button with the price; 3, 1, 0 give target 1 and the
    // free button; 3, 3, 3 give neither, and the target falls back to 0.
    const open = windows.indexOf(OPEN);
    const missed = windows.lastIndexOf(MISSED);
    this.target = Math.max(open, open < 0 ? missed : open, 0);
    view.btn_card.visible = open >= 0;
    view.btn_late.visible = open < 0 && missed >= 0;
    view.lb_cardTip.visible = open < 0 && missed < 0;
    view.btn_card.grey = view.btn_late.grey = this.player.GetFilmCard() >= MOST;
    view.lb_cardTip.text = L.GetLang(windows.every((state) => state === TAKEN) ? ALL_TAKEN : PRINTING);
    // The times are numbers such as 900, which lack the leading zero: 900 becomes 0900 and then
    // 09:00.
    const times = Template.getConfigTempById(1).film_card.map((time) => `${time}`.padStart(4, '0'));
    const hours = times.map((time) => `${time.slice(0, 2)}:${time.slice(2)}`);
    // Only the mark of the last window that is open or missed moves; with none the place is -1 and
    // all stand still.
    const latest = windows.findLastIndex((state) => state === OPEN || state === MISSED);
    numbered(view, 'view_time').forEach((mark, window) => {
      const state = windows[window];
      mark.img_wait.visible = state === WAITS;
      mark.lb_time.text = state === MISSED ? L.GetLang(TOO_LATE) : hours[window];
      mark.ani1.repeat(window === latest);
    });
    numbered(view, 'view_machine').forEach((machine, window) => {
      const state = windows[window];
      machine.img_bg.skin = `ui/huodongshi/tu_jiqi_${state === WAITS ? 2 : 0}.png`;
      machine.img_card.visible = state === OPEN || state === MISSED;
      machine.img_got.visible = state === TAKEN;
      machine.lb_hour.text = hours[window];
      machine.img_lamp.skin = `ui/tongyong/kit_round_${machine.img_card.visible ? 'green' : 'violet'}.png`;
      for (const [move, on] of [
        [machine.yinshua, state === WAITS],
        [machine.ka, machine.img_card.visible],
      ] as const)
        move.repeat(on);
    });
  }

  /** The line of the day goes on; a window opens or closes. */
  private tick(): void {
    const { _view: view, _app: app } = this;
    const now = app.sync.serverTimeBys;
    // A time of day as seconds, on the day of the present server time.
    const at = (time: string): number => Sync.getDaySomeTimeString(time, now);
    const evening = at(`${Sync.EVENING}00`);
    // Five points in rising order: the evening before, the three windows and this evening. They
    // match the five marks one to one.
    const points = [evening - Sync.DAY_SECONDS, ...Template.getConfigTempById(1).film_card.map((time) => at(`${time}`.padStart(4, '0'))), evening];
    const marks = [0, ...MARKS];
    // The last point already passed. Between it and the next the bar moves evenly: halfway from
    // the second window to the third it stands at 0.46 + 0.38 / 2 = 0.65. At the last point there
    // is no next one to reckon with, so that case is taken apart.
    const place = Math.max(
      0,
      points.findLastIndex((point) => point <= now),
    );
    // From nine in the evening on it is the next day's.
    view.pro_time.value =
      place === points.length - 1 ? 0 : marks[place] + ((marks[place + 1] - marks[place]) * (now - points[place])) / (points[place + 1] - points[place]);
    // Redraws only on a difference, not each second.
    if (this.windows.some((state, window) => state !== this.states[window])) this.refresh();
  }

  private cardCame(): void {
    const { _view: view, _app: app, target } = this;
    const count = this.player.GetFilmCard();
    if (count > this.held) {
      // The card flies from the machine that was the target when the button was drawn, so refresh,
      // which picks a new target, has to come after this.
      const machine = numbered(view, 'view_machine')[target];
      app.uiRoot.top.itemCommonEffectToPos([item.filmCard, 1], machine.toStage({ x: 110, y: 210 }, view), CARDS);
    }
    this.held = count;
    this.refresh();
  }
}
