import type { WheelDraw } from '../../../../hanlder/results';
import type { activity } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { drawCost, shownPrizes, sharesWorth } from '../../../data/event/wheelRules';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_PACK, ITEM_TYPE_STAR } from '../../../object/ItemField';
import { PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { WheelTurn } from '../../component/WheelTurn';
import { WinnerLines } from '../../component/WinnerLines';
import { PageDef } from '../../PageDef';
import { CommonUsePage } from '../common/CommonUsePage';
import { EventTab } from './EventTab';
import { WheelChests } from './WheelChests';

const LEFT = 109;
const RENEWED = 735;
const MISSING = '大幸运币不足，是否使用钻石补齐？';
const AGREE = '确定';

const FIELDS = 8;
/** The light runs over all fields so often before it looks for its own. */
const ROUNDS = 3;
/** Milliseconds of a step: two frames of sixty a second, and four from the third round on. */
const STEP = 2000 / 60;
/** From the prize on until other tabs can be chosen again. */
const REST = 500;
/** A jackpot below this pops when it changes. */
const CALM = 50_000;

/** A reward for so many draws. */
export interface WheelChest {
  id: number;
  goal: number;
  reward: readonly number[];
}

/** A wheel with a jackpot that all players feed, and chests for those who draw often. Its event says what it holds. */
export abstract class PrizeWheel extends EventTab<activity.ChongXiaoHaoLi_ZPUI> {
  /** Triples of item, count and weight; diamonds count in hundredths of the jackpot. */
  abstract readonly prizes: readonly number[];
  /** Whether the player has signed the greatest star of the wheel. */
  abstract readonly hasStar: boolean;
  abstract readonly jackpot: number;
  abstract readonly draws: number;
  abstract readonly chests: readonly WheelChest[];
  abstract isTaken(chest: WheelChest): boolean;
  /** Pictures of its chests by number, and the folder with the frames of its prizes. */
  abstract readonly looks: readonly number[];
  protected abstract readonly folder: string;
  protected abstract draw(): void;
  abstract openChest(chest: WheelChest, scope: PageScope): void;

  private readonly grids: TemplateInfoGrid<Row<'tb_item'>>[] = [];
  /** The prizes as they show. */
  private shown: number[] = [];
  /** The field that is lit. */
  private lit = 0;
  private turn!: WheelTurn;
  private winners!: WinnerLines;
  private strip!: WheelChests;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    for (const { grid } of this.grids.length ? [] : this.fields) {
      const cell = new TemplateInfoGrid<Row<'tb_item'>>(app).init(grid);
      this.grids.push(cell);
    }
    view.image_z.visible = false;
    view.btn_chou.disabled = false;
    this.turn = new WheelTurn(app, scope, (on) => this.hold(on));
    scope.click(view.btn_chou, () => this.drawOnce());
    scope.slot(app.player, PLAYERDATA_INT_DIAMOND, () => this.showCost());
    scope.on(app.itemMgr, ItemMgr.CHANGED, () => this.showCost());
    // The last second counts too.
    scope.countDown(this.page.endTime + 1, (left) => {
      view.txt_z_time.text = left ? L.GetLang(LEFT) + L.GetLang(RENEWED, HtmlFormat.addHtmlColor(Sync.getTimeShortStr10(left), TeaStyle.COLOR_GREEN)) : '';
    });
    this.strip = new WheelChests(app, scope, view, this);
    this.refresh();
    this.winners = new WinnerLines(app, scope, view.txt_gonggao, () =>
      this.fields.map((_, field) => sharesWorth(this.prizeAt(field), this.jackpot) as [number, number]),
    );
  }

  override onReconnect(): void {
    this.refresh();
  }

  /** Something of the event has changed. */
  protected refresh(): void {
    // A star who was just won stays on the wheel until they have been seen.
    if (!this._view.btn_chou.disabled) this.showPrizes();
    this.showCost();
    this.showJackpot();
    this.strip.show();
    this.page.updateRedPoint();
  }

  protected showJackpot(): void {
    const { scope, _view: view, jackpot } = this;
    const changed = view.txt_jiang.text !== `${jackpot}`;
    view.txt_jiang.text = `${jackpot}`;
    if (!changed || jackpot >= CALM) return;
    Object.assign(view.txt_jiang, { scaleX: 2, scaleY: 2 });
    scope.tween(view.txt_jiang, { scaleX: 1, scaleY: 1 }, 400, { ease: 'sineOut' });
  }

  /** The server has drawn: the light runs to the prize. */
  protected spin(won: WheelDraw): void {
    const { _view: view, lit } = this;
    const field = this.fieldOf(won.temp_award);
    const steps = ROUNDS * FIELDS + ((field - lit + FIELDS - 1) % FIELDS) + 1;
    const prize = sharesWorth(won.temp_award, this.jackpot);
    const { btn_close, btn_leave } = this.page.view;
    view.btn_chou.disabled = view.image_z.visible = true;
    btn_close.visible = btn_leave.visible = false;
    this.turn.run(won.is_wanneng ? won.result : prize, {
      steps,
      pace: (step) => (lit + step > 2 * FIELDS ? 2 * STEP : STEP),
      light: (step) => this.light((lit + step + 1) % FIELDS),
      blink: (on) => (view.image_z.visible = on),
      blinks: 2,
      end: () => this.reveal({ ...won, temp_award: prize }),
    });
  }

  private get fields() {
    return numbered(this._view, 'box_z_');
  }

  private prizeAt(field: number): [item: number, count: number] {
    return [this.shown[3 * field], this.shown[3 * field + 1]];
  }

  /** Where a prize lies: as the wheel shows it, or as it was before a voucher took the place of a star. */
  private fieldOf([id, count]: readonly number[]): number {
    const places = [this.shown, this.prizes].map((list) => list.findIndex((value, place) => place % 3 === 0 && value === id && list[place + 1] === count));
    return Math.max(0, places.find((place) => place >= 0) ?? 0) / 3;
  }

  private light(field: number): void {
    this.lit = field;
    this._view.image_z.angle = (360 / FIELDS) * field;
  }

  private showPrizes(): void {
    const { grids, folder } = this;
    this.shown = shownPrizes(this.prizes, this.hasStar);
    this.fields.forEach((view, field) => {
      const [id, count] = this.prizeAt(field);
      const row = Template.getItemTempById(id);
      view.visible = !!row;
      if (!row) return;
      grids[field].setData(row);
      grids[field].setQuality(-1);
      grids[field].setCount(0);
      view.txt_name.text = row.name;
      view.txt_num.text = id === item.diamonds ? `${count}%` : `${count}`;
      view.image_q.skin = `${Path.ui}${folder}/q_wpk_${Math.max(5, row.quality)}.png`;
    });
  }

  private get cost() {
    return drawCost((coin) => this._app.itemMgr.getItemCount(BAG_TYPE_PACK, coin));
  }

  private showCost(): void {
    const { _view: view, _app: app } = this;
    const { coin, coins, held, diamonds } = this.cost;
    view.image_z_icon.skin = `${Path.icon}${held ? coin.icon : `item_${item.diamonds}`}.png`;
    view.txt_z_cost.text = held ? `${held}/${coins}` : `${diamonds}`;
    view.txt_z_cost.color = TeaStyle.verdict(held ? held >= coins : (app.player?.GetDiamond() ?? 0) >= diamonds);
  }

  private drawOnce(): void {
    const {
      _app: { uiRoot, player },
    } = this;
    const { held, diamonds } = this.cost;
    if (!this.runs()) return;
    if (player!.GetDiamond() < diamonds) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    if (!held || !diamonds) return this.ask();
    uiRoot.general.open(PageDef.COMMON_USE, (page) =>
      page.setInfo(MISSING, 2, { currency: CommonUsePage.TYPE_DIAMOND, cost: diamonds, button: AGREE, done: () => this.ask() }),
    );
  }

  private ask(): void {
    this.turn.ask(() => this.draw());
  }

  /** Nobody changes the tab or asks again until the server has drawn. */
  private hold(on: boolean): void {
    const { btn_close, btn_leave } = this.page.view;
    this._view.btn_chou.disabled = on;
    if (on) return this.page.closeEnmouseable();
    btn_close.visible = btn_leave.visible = true;
    this.page.openEnmouseable();
  }

  /** Shows what was won: a star in person. */
  private reveal({ temp_award: prize, result, is_wanneng: voucher }: WheelDraw): void {
    const { _app: app, scope } = this;
    const { general, topUnder } = app.uiRoot;
    const row = Template.getItemTempById(prize[0]);
    scope.after(REST, this.turn.letGo);
    this.winners.add(...((voucher ? result : prize) as [number, number]));
    if (voucher || row?.type !== ITEM_TYPE_STAR) topUnder.showReward(voucher ? result : prize, { raw: true });
    else
      general.open(PageDef.STAR_LOOK_FIND_STAR, (page) => page.setData(row.pos, result[1] === 1 ? 0 : 1, false), {
        closed: () => scope.open && this.showPrizes(),
      });
  }
}
