/*
 * Draws one gig of the board and offers the button that fits its state: accept, speed up or claim.
 * gigState works out that state from the player's data and the server's time, and the board sorts
 * with it too. show fills in what stays the same for a gig, then leaves time, bar and buttons to
 * showState, which a running gig repeats every second. A claim is reported back to the board, so
 * that it waits for the reward before drawing the next offer.
 */
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { canPlayGig, GIG_DONE, GIG_IDLE, GIG_RUNS, gigReward } from '../../../data/publicity/publicityRules';
import { pairsOf } from '../../../data/pairs';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { addSpark } from '../../component/levelRun';
import { RewardRow } from '../../component/rewards';
import { showRow } from '../../component/showRow';
import { PageDef } from '../../PageDef';
import type { PublicityNoticePage } from './PublicityNoticePage';

const DONE = 114;
const BEGAN = 125;
const MINUTE = 60;

/** What the board has to say of a gig. */
export interface GigEntry {
  slot: number;
  board: PublicityNoticePage;
  /** The player has just changed it. */
  began: boolean;
}

/** 0 for a gig that is done, 1 for one that runs, 2 for an offer. */
export function gigState({ player, sync }: GameApp, slot: number, early = GIG_DONE): 0 | 1 | 2 {
  if (player!.GetTongGaoState(slot) === GIG_IDLE) return 2;
  return player!.GetTongGaoTime(slot) - sync.serverTimeBys <= early ? 0 : 1;
}

/** A gig on the board. */
export class PublicityNoticeRender extends Cell('component.TongGao_RWUI') {
  /** The player has the stars for it. */
  isPlayable = false;
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_award_'));

  show({ slot, board, began }: GigEntry): void {
    const { view, app, scope } = this;
    const { starMgr, uiRoot, network } = app;
    const { player } = this;
    const id = player.GetTongGaoId(slot);
    const gig = Template.getTonggaoTempById(id);
    if (!gig) return;
    this.isPlayable = canPlayGig(
      gig,
      starMgr.starList.flatMap(({ starTemp }) => starTemp ?? []),
    );
    view.lab_name.text = gig.name;
    const pips = numbered(view, 'img_star_');
    for (const pip of pips) pip.skin = starMgr.getskinByTonggaostar(gig.stars);
    showRow(pips, gig.stars);
    // One and two stars share the first picture; from three on it is one less than the stars, so 3
    // takes ht_2 and 5 takes ht_4.
    view.img_head.skin = `${Path.ui}tonggao/ht_${gig.stars < 3 ? 1 : gig.stars - 1}.png`;
    view.img_poster.skin = `${Path.ui}tonggao/${gig.posters}.jpg`;
    const quality = (item: number): number => Template.getItemTempById(item)?.quality ?? 0;
    const reward = gigReward(gig, player);
    // Rewards are sorted as pairs, best quality first, and flattened again afterwards, so that
    // each amount stays behind its item.
    const pairs = pairsOf(reward).sort(([one], [other]) => quality(other) - quality(one));
    this.rewards.show(pairs.flat());
    view.lab_time.text = Sync.getTimeShortStr11(gig.time);

    scope.click(view.btn_accept, () => void uiRoot.general.open(PageDef.STAR_TELL_RECIVE_PAGE, (page) => page.setData(slot, id)));
    scope.click(view.btn_speed, () => void uiRoot.general.open(PageDef.STAR_TELL_FASTER_PAGR, (page) => page.setData(slot)));
    // The board switches to claim mode only if take let the request through; otherwise its next
    // drawing would wait for a reward that was not asked for.
    scope.click(view.btn_claim, () => void (scope.take(() => network.call_lingqu_tonggao(slot)) && board.setType('claim', slot)));
    addSpark(scope, view.pro_time);
    this.showState(slot, gig.time * MINUTE);
    // Offers do not change with time and need no timer.
    if (player.GetTongGaoState(slot) !== GIG_RUNS) return;
    // The sound and the tip belong to the moment of acceptance, so a gig that was merely redrawn,
    // or is already over, skips them.
    if (began && gigState(app, slot) === 1) {
      view.jieshou.play();
      app.playSound('sounds/shot.wav');
      scope.after(200, () => uiRoot.topUnder.showTipById(BEGAN));
    }
    scope.every(1000, () => this.showState(slot, gig.time * MINUTE));
  }

  /** Shows how far the gig is, and what can be done about it. */
  private showState(slot: number, length: number): void {
    const { view, app } = this;
    const state = gigState(app, slot);
    // Has to be read before the buttons change below: it tells a gig that ends before the player's
    // eyes from one drawn as finished.
    const wasRunning = view.btn_speed.visible;
    view.box_time.visible = view.btn_accept.visible = state === 2;
    view.box_pro.visible = state !== 2;
    view.btn_speed.visible = state === 1;
    view.btn_claim.visible = view.img_claim.visible = state === 0;
    const left = Math.max(0, this.player.GetTongGaoTime(slot) - app.sync.serverTimeBys);
    view.lab_pro.text = state ? Sync.getTimeShortStr2(left) : L.GetLang(DONE);
    // With a length of 600 seconds and 150 left, the bar stands at 0.75. The lower bound keeps it
    // just above zero at the start.
    if (state) view.pro_time.value = Math.max(0.001, 1 - left / length);
    else if (wasRunning) {
      // Plays once, since at the next tick the speed button is already hidden and the bar is
      // simply set to full.
      view.wancheng.play();
      app.playSound('sounds/won.wav');
      this.scope.tween(view.pro_time, { value: 1 }, 1000, { ease: 'sineOut' });
    } else view.pro_time.value = 1;
  }
}
