/*
 * Runs the tab where cinema chains are bought in order: the carousel picks a chain, and the panel
 * shows its income, its reward and what can be done about it. updateInfo sets the shown chain and
 * updateInvestCost fills in prices and counts for it, so the first has to run before investing or
 * pricing. Changes of player data refresh the panel, while the result of an investment plays the
 * effects and, once the chain's limit is reached, leads on to the talk.
 */
import { Carousel, Tween, type Label } from '../../../../engine';
import { INVESTED } from '../../../../hanlder/results';
import type { XuanChuangBuUI } from '../../../../ui';
import { StringU } from '../../../../utils/StringU';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { chainIncome, chainsIncome, manyInvestments } from '../../../data/publicity/publicityRules';
import { Template, type Row } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { PLAYERDATA_INT_BYTE19, PLAYERDATA_INT_DOLLAR, PLAYERDATA_INT_XCB_YX_EXP, PLAYERDATA_INT_XCB_YX_TOU_ZI_TIME } from '../../../object/PlayerDataField';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { helpBox } from '../../component/HelpBox';
import { RewardRow } from '../../component/rewards';
import { TrainHold } from '../../component/TrainHold';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { PublicityChainRender } from './PublicityChainRender';

const FREE = '免 费';
const PER_HOUR = '{0}/小时';
const INVESTS = '投资次数: {0}/{1}';
const RECOVERS = ' ({0}后恢复{1}次)';
const TALKS = '谈判次数: {0}/{1}';
const FIRST_THE_OTHER = '请先收购上一个院线';
const OPENS = '达到{0}后开启';
const POOR = '美金不足';

/** Cinema chains: invested in one after the other, and won at the table. */
export class PubliclyBuildPage extends TabBox<XuanChuangBuUI> {
  private carousel!: Carousel;
  private rewards: RewardRow | undefined;
  private hold!: TrainHold;
  /** The chain that shows. */
  private chain!: Row<'tb_yxtz'>;
  /** How many chains the carousel has followed. */
  private talkId = 0;
  /**
   * Ends the running countdown to the next recovered investments. It is called before another
   * countdown starts, since two of them would write to the same label.
   */
  private stopClock: (() => void) | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, uiRoot } = app;
    attach(scope, view, view.box_build);
    // The reward row is built once and kept for later openings, whereas the carousel below is made
    // anew each time and destroyed with the scope.
    this.rewards ??= new RewardRow(app, numbered(view, 'img_build_award_'));
    const chains = Template.data.tb_yxtz;
    const carousel = new Carousel({ makeCell: () => new PublicityChainRender(app), activeScale: 1.18, space: -10, loop: true });
    this.carousel = view.box_build_list.addChild(carousel);
    carousel.moveTo((view.box_build_list.width - carousel.width) / 2, 0);
    carousel.array = chains.map(({ id }) => id);
    scope.add(() => carousel.destroy());
    scope.on(carousel, 'change', () => this.updateInfo(carousel.selectIndex));

    helpBox(scope, { button: view.btn_build_help, box: view.box_build_help, catcher: view.img_build_mask });
    // Repeats of a held button come in with held set, a plain click without it. Held repeats skip
    // the button's tween and the money animation.
    this.hold = new TrainHold(scope, view.btn_invest, () => this.invest(false, true));
    scope.on(view.btn_invest, 'click', () => this.invest(false));
    scope.on(view.btn_invest_ten, 'click', () => this.invest(true));
    scope.click(view.btn_talk, () => this.talk());
    scope.result(INVESTED, ({ award, crit, exp }) => {
      uiRoot.topUnder.showReward(award);
      if (crit) {
        view.baoji.play();
        app.playSound('sounds/crit.wav');
      }
      view.touzi.play();
      // Compares the exp that came with the result, not the player's field, so the check does not
      // depend on which of the two arrives first.
      if (exp >= this.chain.invest_limit) this.complete();
    });
    // The carousel moves only if the last bought chain has changed; any other change of this slot
    // just refreshes prices and counts.
    scope.slot(player, PLAYERDATA_INT_BYTE19, () => this.infoChange());
    for (const slot of [PLAYERDATA_INT_XCB_YX_EXP, PLAYERDATA_INT_XCB_YX_TOU_ZI_TIME, PLAYERDATA_INT_DOLLAR])
      scope.slot(player, slot, () => this.updateInvestCost());
    // Sets the chain that the handlers above read, so it belongs to the opening and not to a later
    // step.
    this.showCurrent();

    const { box_build_info: info, box_build_list: list } = view;
    const rest = info.y;
    // Starts the panel its own height plus 200 below its resting place: with a rest of 500 and a
    // height of 300 it begins at 1000 and slides up.
    info.y = rest + info.height + 200;
    scope.tween(info, { y: rest }, 200, { ease: 'sineOut' });
    // The resting place is read from the view at each opening. Closing in the middle of the slide
    // would otherwise leave a wrong y behind, and the next opening would take it for the rest.
    scope.add(() => {
      Tween.stop(info);
      info.y = rest;
    });
    list.x = -720;
    scope.tween(list, { x: 0 }, 200, { ease: 'sineOut', delay: 100 });
  }

  override onReconnect(): void {
    this.carousel.array = this.carousel.array;
    // The chain stays at which the player looks, unless another one is for sale.
    if (this.player.GetXcbYxShouGouId() === this.talkId) this.updateInfo(this.carousel.selectIndex);
    else this.showCurrent();
  }

  /** Shows the chain that is for sale, or the last one when all are bought. */
  private showCurrent(): void {
    // Remembered so that infoChange and onReconnect can tell a new purchase from other news, and
    // leave the player's place in the carousel alone.
    this.talkId = this.player.GetXcbYxShouGouId();
    // The id of the last bought chain serves as the index of the next one: with 3 bought, index 3
    // is the fourth row. This needs the rows in order with ids from 1. When all are bought, the
    // minimum keeps the index on the last row.
    this.carousel.selectIndex = Math.min(this.talkId, Template.data.tb_yxtz.length - 1);
    this.updateInfo(this.carousel.selectIndex);
  }

  private infoChange(): void {
    if (this.player.GetXcbYxShouGouId() !== this.talkId) this.showCurrent();
    else this.updateInvestCost();
  }

  /** What is known of a chain, and what can be done about it. */
  private updateInfo(index: number): void {
    const { _view: view, _app: app } = this;
    const player = this.player;
    const bought = player.GetXcbYxShouGouId();
    const chain = (this.chain = Template.data.tb_yxtz[index]);
    // Chains are bought strictly by id. With 3 as the last one bought, 1 to 3 count as bought, 4
    // can be for sale, and 5 is refused until 4 is bought, whatever its own limit says.
    const isBought = chain.id <= bought;
    const refusal =
      chain.id > bought + 1
        ? FIRST_THE_OTHER
        : chain.dw_limit > player.GetCurJieQu()
          ? StringU.substitute(OPENS, app.stageMgr.getBlockGearName(chain.dw_limit))
          : '';
    view.img_build_got.visible = isBought;
    // A bought chain can still carry a refusal from its limit, so being bought has to be tested as
    // well.
    view.lab_build_limit.visible = !isBought && !!refusal;
    view.lab_build_limit.text = refusal;
    view.box_build_btns.visible = view.lab_build_count.visible = !isBought && !refusal;
    const total = chainsIncome(player);
    view.lab_build_total.text = StringU.substitute(PER_HOUR, EnumToString.sampleNum(total));
    view.lab_build_income.text = StringU.substitute(PER_HOUR, EnumToString.sampleNum(chainIncome(chain, player)));
    view.jinbi.repeat(total > 0);
    this.rewards!.show(chain.buy_award);
    // Needed here too, because updateInvestCost does not run for a chain without buttons, and the
    // old countdown would go on writing the count of the chain shown before.
    this.stopClock?.();
    if (view.box_build_btns.visible) this.updateInvestCost();
  }

  /** Investments that a button makes. */
  private times(many: boolean): number {
    // The price on the button and the cost in invest() both multiply by this number, so they have
    // to keep taking it from the same place.
    return many ? manyInvestments(this.chain, this.player.GetXcbYxExp()) : 1;
  }

  /**
   * The exp is one value of the player, not one per chain, so the answer counts only for the chain
   * for sale, the one whose buttons show.
   */
  private get isTalking(): boolean {
    return this.player.GetXcbYxExp() >= this.chain.invest_limit;
  }

  /** Prices, and what is left of investments or talks. */
  private updateInvestCost(): void {
    const { scope, _view: view, _app: app, chain, isTalking } = this;
    const { player, sync, network } = app;
    // Player data changes whichever chain is shown. Hidden buttons mean that it is bought or
    // refused, and then there is nothing to price.
    if (!player || !view.box_build_btns.visible) return;
    this.stopClock?.();
    view.btn_talk.visible = isTalking;
    view.btn_invest.visible = view.btn_invest_ten.visible = !isTalking;
    const { buy_times, buy_cost, invest_recovery } = Template.getXcb_configTempById(1);
    if (isTalking) {
      // Counts the talks already used, which makes it the index of the next price as well: with 2
      // of 5 used, the label says 3/5 and the price is buy_cost[2]. A price of 0 reads as free.
      const talks = player.GetXcbYxTanPanCount();
      view.lab_build_count.text = StringU.substitute(TALKS, buy_times - talks, buy_times);
      view.lab_talk.text = buy_cost[talks] > 0 ? `${buy_cost[talks]}` : FREE;
      return;
    }
    const price = (label: Label, cost: number): void => {
      label.text = cost > 0 ? EnumToString.sampleNum(cost) : FREE;
      label.color = TeaStyle.price(cost <= player.GetDollar());
    };
    price(view.lab_invest, chain.invest_cost[1]);
    price(view.lab_invest_ten, this.times(true) * chain.invest_cost[1]);

    // The first number is the time between recoveries, the second how many investments come back.
    // With a last recovery at 1000 and a period of 600, the next is due at 1600.
    const [period, each] = invest_recovery;
    const next = player.GetXcbYxTouZiTime() + period;
    const [left, most] = [player.GetXcbYxTouZi(), chain.invest_frequency];
    const count = StringU.substitute(INVESTS, left, most);
    view.lab_build_count.text = count;
    const ask = (): void => network.call_xcb_touzi_time();
    // When the recovery is already due, the server is asked at once and no countdown starts. A
    // change of the recovery time then leads back here through its slot.
    if (sync.serverTimeBys >= next) return ask();
    const back = each + vipRow(player.GetVip()).add_invest_frequency;
    // Runs to one past the due time, so that the server is not asked too early. At a full count
    // the clock still runs, but the label leaves the recovery part out.
    this.stopClock = scope.countDown(
      next + 1,
      (time) => (view.lab_build_count.text = count + (left < most ? StringU.substitute(RECOVERS, Sync.getTimeShortStr9(time), back) : '')),
      ask,
    );
  }

  // ---- Investing ------------------------------------------------------------------------------------------------------------

  /** Held down, the button goes on by itself until something is missing. */
  private invest(many: boolean, held = false): void {
    const { _view: view, _app: app, chain } = this;
    const { uiRoot, network, directorMgr } = app;
    const { player } = this;
    const button = many ? view.btn_invest_ten : view.btn_invest;
    const times = this.times(many);
    const cost = times * chain.invest_cost[1];
    if (!held) TweenBtnEff.BtnTweenThree(button);
    // The hold must stop before the refusal is shown, or the repeats would bring up the same tip
    // or dialog again and again.
    const refuse = (run: () => void): void => {
      this.hold.stop();
      run();
    };
    // With the limit reached there is nothing left to invest, so the button leads to the talk.
    if (this.isTalking) return refuse(() => this.talk());
    const isPoor = player.GetDollar() < cost;
    // A single investment asks for money first and for remaining investments second; the larger
    // one asks the other way round. While the button is held, a lack of money gives only the tip,
    // without the dialog for buying dollars.
    if (!many && isPoor) {
      return refuse(() => {
        uiRoot.topUnder.showTip(POOR);
        if (!held && app.passExamine && directorMgr.isBuyDollar()) uiRoot.general.open(PageDef.BUY_DOLLAR_PAGE);
      });
    }
    if (player.GetXcbYxTouZi() < times) return refuse(() => void uiRoot.general.open(PageDef.PUBLICILY_BUY_TOUZI_TIMES_PAGE));
    if (isPoor) return refuse(() => void (app.passExamine && directorMgr.isBuyDollar() && uiRoot.general.open(PageDef.BUY_DOLLAR_PAGE)));
    const isPaid = this.scope.pay(() => network.call_xcb_touzi(many ? 1 : 0), held ? 0 : undefined);
    // The animation runs only if pay() accepted the call, and not for held repeats.
    if (isPaid && !held) uiRoot.top.moneyCommonEffect([item.dollars, cost], CommonShowEff.TYPE_USE_MONEY, button);
  }

  /** The owner is ready to talk. Whoever held the button comes to the table when they have seen it. */
  private complete(): void {
    const { hold, chain, _app: app } = this;
    // Has to be read before hold.stop() ends the repeating, as the callback at the end depends on
    // it.
    const wasHeld = hold.repeats;
    hold.stop();
    app.uiRoot.general.open(PageDef.PUBLICILY_BUY_SUCC_PAGE, (page) => page.setData({ title: chain.yx_name }), {
      // Only a player who held the button is taken on to the talk, and only if this tab is still
      // open when the message closes.
      closed: () => void (wasHeld && this.isTabOpen && this.talk()),
    });
  }

  private talk(): void {
    this._app.uiRoot.general.open(PageDef.PUBLICILY_BUY_TALK_PAGE);
  }
}
