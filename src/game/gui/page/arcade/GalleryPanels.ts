/*
 * Fills the texts, lists and signs around the field from the player's data and the game's
 * templates. During a round it remembers the score, bullets and target it showed last, and draws
 * again only what differs. The first target after reset is drawn at once, while a later one is
 * celebrated before the view changes. The delayed steps of a celebration belong to one part of the
 * scope, which is ended and replaced when another target or another round comes.
 */
import type { GameApp } from '../../../../GameApp';
import type { YouXiZhongXinUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { targetsOf, winningsOf } from '../../../data/arcade/arcadeRules';
import { item } from '../../../data/item';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { RewardRow, type Reward } from '../../component/rewards';
import { fitEdges, softEdges } from '../../component/softEdges';
import { showThings } from './ShowGrid';

const TARGET = 250;
const TOP = 251;
const NEXT = 252;
const DAILY = 255;
const COMES = 256;
const NEXT_HOUR = 257;
const TIP = 3000;
/** Milliseconds of so many frames of the scene. */
const frames = (count: number): number => (1000 / 24) * count;

/** What stands around the field: tickets and prizes before a round, score, target and winnings during it. */
export class GalleryPanels {
  private readonly rewards: RewardRow;
  /**
   * -1 means that nothing was shown yet, so even a score of 0 is written by the first update.
   */
  private score = -1;
  private bullets = -1;
  private target = -1;
  /** The show of a target that was reached; it ends with the round. */
  private show: PageScope;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: YouXiZhongXinUI,
  ) {
    this.show = scope.part();
    this.rewards = new RewardRow(app, numbered(view, 'image_MBGrid'));
    scope.add(() => this.rewards.destroy());
    for (const list of [view.list_Award, view.list_Pack]) softEdges(scope, list);
    scope.every(1000, () => this.updateTicketTime());
  }

  // ---- Before a round -------------------------------------------------------------------------------------------------------

  get tickets(): number {
    return this.app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.arcadeTicket);
  }

  updateTicketView(): void {
    const { view, tickets } = this;
    // Only the second entry is needed: the number of tickets that a round takes.
    const [, price] = Template.getGame_configTempById(1).play_deplete;
    view.label_StartCL.text = `${tickets} / ${this.most}`;
    view.label_StartCL.color = TeaStyle.price(tickets >= price);
    this.updateTicketTime();
  }

  /**
   * With nothing to show, the list keeps what it had. showThings takes ids and counts in turn, so
   * the ids 5 and 7 are passed as [5, 1, 7, 1].
   */
  updateAwardPreview(mode: number): void {
    const { low_showreward, high_showreward } = Template.getGame_configTempById(1);
    const quality = (id: number): number => Template.getItemTempById(id)?.quality ?? 0;
    // Copied first, because sort works in place and would reorder the template's own list. The
    // highest quality leads; an id without a template counts as 0.
    const things = [...(mode === 1 ? low_showreward : high_showreward)].sort((one, other) => quality(other) - quality(one));
    if (!things.length) return;
    showThings(
      this.app,
      this.view.list_Award,
      things.flatMap((id) => [id, 1]),
    );
    fitEdges(this.view.list_Award);
  }

  /**
   * Without a player the row of VIP level 0 is used.
   */
  private get most(): number {
    return vipRow(this.app.player?.GetVip() ?? 0).game_goods_star;
  }

  /** When the next ticket comes. */
  private updateTicketTime(): void {
    const { app, view } = this;
    const { player, sync } = app;
    if (!player) return;
    const now = sync.serverTimeBys;
    const { gift_CD: hours } = Template.getGame_configTempById(1);
    // Both times are in seconds, hence the factor 1000. Whole calendar days are compared, in the
    // local time of the device.
    const isToday = (hour: number): boolean => new Date(player.GetPlayerResetTime(hour) * 1000).toDateString() === new Date(now * 1000).toDateString();
    // Takes the first hour whose reset time is not of today: with 12 and 18, of which only 12
    // falls on today, it is 18. When all do, the first hour comes round again, but only if the
    // evening's reset is of today too; otherwise the text for the whole day is shown.
    const next = hours.find((hour) => !isToday(hour)) ?? (isToday(Sync.EVENING) ? hours[0] : undefined);
    if (next === undefined) {
      view.label_HFTips.text = L.GetLang(DAILY);
      return;
    }
    // The hour comes again one day after its reset time: a reset yesterday at 18:00, seen today at
    // 17:30, leaves 1800 seconds.
    const left = player.GetPlayerResetTime(next) + Sync.DAY_SECONDS - now;
    // Time that has run out leaves the label blank. Below the most it counts down; with the
    // tickets full it just names the hour.
    view.label_HFTips.text = left <= 0 ? '' : this.tickets < this.most ? Sync.getTimeShortStr2(left) + L.GetLang(COMES) : L.GetLang(NEXT_HOUR, next);
  }

  // ---- During a round -------------------------------------------------------------------------------------------------------

  /** Nothing was shown yet. */
  reset(): void {
    this.score = this.bullets = this.target = -1;
    // Drops the delayed steps of the last round's celebration, which would otherwise draw into the
    // new one.
    this.newShow();
    this.view.box_MBTips.visible = false;
  }

  private newShow(): PageScope {
    // Ended before it is replaced, since afterwards nothing here could reach its timers and
    // listeners any more.
    this.show.end();
    return (this.show = this.scope.part());
  }

  updateGameInfo(): void {
    const { view, app } = this;
    const player = app.player!;
    // The remembered value is set within the text, so label and field change together and only
    // when the player's number differs.
    if (this.score !== player.GetYxzxScore()) view.label_MBScore.text = `${(this.score = player.GetYxzxScore())}`;
    if (this.bullets !== player.GetYxzxBullet()) view.label_Bullet.text = `${(this.bullets = player.GetYxzxBullet())}`;
  }

  /** The target, or the show of one that was reached. */
  updateGameData(): void {
    const { app, target } = this;
    const next = app.player!.GetYxzxScoreID();
    if (next === target) return;
    // Stored before either view is drawn, because row looks the target up by this field. The local
    // target still holds the old id, and tells the first showing from a change.
    this.target = next;
    if (target < 0) this.updateScoreTargetView();
    else this.changeScoreTargetView();
  }

  showTargetTips(): void {
    // Runs in the show, not in the page's scope, so a newer target also cancels the hiding of
    // these tips.
    const { show: scope, view, row } = this;
    view.label_MBTips.text = row ? L.GetLang(NEXT, row.grade_need) : L.GetLang(TOP);
    appear(scope, view.box_MBTips);
    scope.after(TIP, () => scope.tween(view.box_MBTips, { scaleX: 0, scaleY: 0 }, 300, { ease: 'backIn' }));
  }

  /** Points have arrived at the score. */
  pulse(): void {
    appear(this.scope, this.view.label_MBScore, { from: 1.4, duration: 250, ease: 'sineOut' });
  }

  /** Shows the winnings, and among them what has just come. */
  updatePack(latest?: number): void {
    const {
      app,
      scope,
      view: { list_Pack: list },
    } = this;
    showThings(app, list, winningsOf(app.player!.GetYxzxGetReward()));
    fitEdges(list);
    // Without latest, or when it is not among the winnings, the list is just refreshed.
    const place = (list.array as Reward[]).findIndex(({ id }) => id === latest);
    if (place < 0) return;
    list.scrollToIndex(place - 1);
    // Asked for after scrolling. Where there is no cell, only the appearing is left out.
    const cell = list.cell(place);
    if (cell) appear(scope, cell, { from: 0.5 });
  }

  /** The present target; nothing when all are reached. */
  private get row() {
    return targetsOf(this.app.player!.GetYxzxGameType()).find(({ id }) => id === this.target);
  }

  private updateScoreTargetView(): void {
    const { view, row } = this;
    view.box_MBSucc.visible = false;
    view.box_MBScore.visible = true;
    // With a target, its points and rewards show and the score stands at 33; when all are reached,
    // the sign of success takes their place and the score moves down to 53.
    view.image_MBBG.visible = view.image_AwardSucc.visible = !row;
    view.label_MB.visible = view.box_MBAward.visible = !!row;
    view.label_MBScore.y = row ? 33 : 53;
    if (!row) return;
    view.label_MB.text = L.GetLang(TARGET, row.grade_need);
    this.rewards.show(readRecord<number[]>(this.app.player!.GetYxzxJiFenReward()));
  }

  private changeScoreTargetView(): void {
    const { app, view } = this;
    // The next target may be reached while the last one is still celebrated.
    const show = this.newShow();
    app.playSound('sounds/target.wav');
    view.box_MBSucc.visible = true;
    view.box_MBScore.visible = false;
    // Listens before the animation is started at the end of this method, so its completion cannot
    // be missed.
    show.on(view.mubiao, 'complete', () => {
      // row is already the new target. If none follows there is nothing to refresh, and the final
      // view comes at once.
      if (!this.row) {
        this.updateScoreTargetView();
        return this.showTargetTips();
      }
      view.mubiao_dj.play({ loop: true });
      show.after(2000, () => {
        view.mubiao_dj.gotoAndStop(0);
        view.shuaxin.play();
        // Both waits count from the start of shuaxin: the new target is drawn after 417 ms, and
        // its tips come after 1083 ms.
        show.after(frames(10), () => this.updateScoreTargetView());
        show.after(frames(26), () => this.showTargetTips());
      });
    });
    view.mubiao.play();
  }
}
