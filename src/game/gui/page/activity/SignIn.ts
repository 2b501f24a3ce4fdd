/*
 * Shows fourteen days of gifts and lets the player take today's or buy back yesterday's. choose
 * refuses or sends the request and keeps what was asked for in asked; the changed player data then
 * calls claimed, which shows the gift if it was granted and redraws through updateSign. Days count
 * from 1 here, while the taken bits count from 0.
 */
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { SIGN_DAYS, signDay } from '../../../data/activity/roomRules';
import { Template } from '../../../data/Template';
import { ITEM_TYPE_STAR_SUIPIAN } from '../../../object/ItemField';
import { PLAYERDATA_INT_BYTE8, PLAYERDATA_INT_SIGN_IN_BEGIN_TM, PLAYERDATA_INT_SIGN_IN_GET_BIT } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { showPresenter } from '../../component/presenter';
import { RewardRow } from '../../component/rewards';
import { CommonUsePage } from '../common/CommonUsePage';

const TODAY = 298;
const FOURTEENTH = 299;
const EXPIRED = 300;
const TAKEN = 147;
const TO_COME = 148;

/** The star whose contract pages a thing is. */
function starOf(thing: number): number | undefined {
  const row = Template.getItemTempById(thing);
  return row?.type === ITEM_TYPE_STAR_SUIPIAN ? row.pos : undefined;
}

/** Two weeks with a gift each day, and a star at their end. */
export class SignIn extends TabBox<activity.HuoDongShiUI> {
  /**
   * Fields are set up in their order, and gifts is built from days, so days stays first.
   */
  private readonly days = numbered(this._view, 'view_day');
  private readonly gifts = this.days.map((cell) => new RewardRow(this._app, [cell.img_item]));
  private readonly last = new RewardRow(this._app, numbered(this._view, 'img_grid14_'));
  /** What the player has asked for: the gift of a day of the round that began then. */
  private asked: { day: number; begin: number; gift: readonly number[] } | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player } = app;
    view.box_sign.visible = true;
    scope.add(() => (view.box_sign.visible = false));
    showPresenter(app, view.img_host, 0, 0.9);
    this.days.forEach((cell, index) => scope.click(cell, () => this.choose(index + 1)));
    scope.click(view.box_day14, () => this.choose(SIGN_DAYS));
    for (const slot of [PLAYERDATA_INT_SIGN_IN_GET_BIT, PLAYERDATA_INT_BYTE8, PLAYERDATA_INT_SIGN_IN_BEGIN_TM]) scope.slot(player, slot, () => this.claimed());
    this.updateSign();
    // Who leaves it open over midnight must not pay for what was free yesterday.
    scope.newDay(
      () => this.updateSign(),
      () => this.today,
    );
  }

  override onReconnect(): void {
    this.updateSign();
  }

  private get today(): number {
    const { sync } = this._app;
    const { player } = this;
    return signDay(player.GetSignInBeginTm(), sync.serverTimeBys);
  }

  private rewardOf(day: number): readonly number[] {
    // The key is put together at run time; the cast just gives it the type of one known column. An
    // unknown round or day yields an empty gift.
    return Template.getQrqdTempById(this.player.GetSignId())?.[`reward_${day}` as 'reward_1'] ?? [];
  }

  private updateSign(): void {
    const { _view: view, _app: app, today } = this;
    const isTaken = (day: number): boolean => this.player.GetSignInGetBit(day - 1);
    this.days.forEach((cell, index) => {
      const day = index + 1;
      const reward = this.rewardOf(day);
      this.gifts[index].show(reward);
      const taken = isTaken(day);
      // Yesterday alone can be bought back. On day 6, day 5 is missed, days 1 to 4 are over unless
      // taken, and from day 7 on they are still to come.
      const missed = !taken && day === today - 1;
      const over = !taken && day < today - 1;
      const ready = day === today && !taken;
      // A tap on a gift that can be had takes it; any other tells what it is.
      const [grid] = this.gifts[index].grids;
      grid.noInput = missed || ready;
      grid.grey = taken || over;
      // The first state that fits decides the look, so taken wins over the rest; star pages get a
      // look of their own just on days still to come.
      const look = taken ? 'day_taken' : over ? 'day_over' : ready ? 'btn_8' : missed ? 'btn_7' : starOf(reward[0]) !== undefined ? 'btn_4' : 'btn_3';
      cell.img_bg.skin = `ui/huodongshi/${look}.png`;
      cell.img_ready.visible = ready;
      cell.lb_day.text = day === today ? L.GetLang(TODAY) : `${L.GetLang(216)}${day}${L.GetLang(215)}`;
      cell.img_got.visible = taken;
      cell.img_over.visible = over;
      cell.box_buy.visible = missed;
      cell.lb_buy.text = `${Template.getConfigTempById(1).qiandao}补签`;
    });
    const last = this.rewardOf(SIGN_DAYS);
    this.last.show(last);
    // On the fourteenth day the tap must reach the box that takes the gift; on the others the grid
    // answers it itself.
    for (const grid of this.last.grids) grid.noInput = today === SIGN_DAYS && !isTaken(SIGN_DAYS);
    view.lb_day14.text = L.GetLang(today === SIGN_DAYS ? TODAY : FOURTEENTH);
    view.img_ready14.visible = today === SIGN_DAYS && !isTaken(SIGN_DAYS);
    view.img_got14.visible = isTaken(SIGN_DAYS);
    const star = starOf(last[0]);
    if (star !== undefined) showPresenter(app, view.box_star14, star, 0.55);
  }

  private choose(day: number): void {
    const { uiRoot, network } = this._app;
    const { player } = this;
    const { today } = this;
    // These checks leave today and yesterday: today is free, and yesterday needs the diamonds
    // named in the config.
    if (player.GetSignInGetBit(day - 1)) return uiRoot.topUnder.showTipById(TAKEN);
    if (day > today) return uiRoot.topUnder.showTipById(TO_COME);
    if (day < today - 1) return uiRoot.topUnder.showTip(L.GetLang(EXPIRED));
    if (day < today && player.GetDiamond() < Template.getConfigTempById(1).qiandao) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    const sign = (): void => {
      // The gift is noted now, because after the answer a new round may be running and rewardOf
      // would read that one's gifts.
      this.asked = { day, begin: player.GetSignInBeginTm(), gift: this.rewardOf(day) };
      network.call_sign(day);
    };
    if (day < today) this.scope.pay(sign);
    else this.scope.take(sign);
  }

  private claimed(): void {
    const { _app: app, asked, player } = this;
    // Cleared before the check, so when one sign changes several of the watched slots, the gift
    // shows once at most.
    this.asked = undefined;
    // Whoever buys the last gift back is in the next round already.
    const isNext = asked?.day === SIGN_DAYS && player.GetSignInBeginTm() !== asked.begin;
    // A changed start proves the last gift; otherwise the taken bit has to be set, so a change
    // that grants nothing shows no reward.
    if (asked && (isNext || player.GetSignInGetBit(asked.day - 1))) app.uiRoot.topUnder.showReward(asked.gift, { raw: true, ad: true });
    this.updateSign();
  }
}
