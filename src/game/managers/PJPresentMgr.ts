import { report } from '../../base/report';
import type { RecordOf } from '../../hanlder/kind';
import { MSG_QUERY_PRIZE } from '../../hanlder/messages';
import { HtmlFormat } from '../../utils/HtmlFormat';
import { L } from '../../utils/L';
import { Sync } from '../../utils/Sync';
import { TeaStyle } from '../../utils/TeaStyle';
import type { PrizeNominee } from '../data/career/careerRecords';
import { nextEvening } from '../data/career/careerRules';
import { readRecord } from '../data/readRecord';
import { Template, type Row } from '../data/Template';
import { PageDef } from '../gui/PageDef';
import { PLAYERDATA_INT_BYTE6 } from '../object/PlayerDataField';
import { managed } from './managed';
import { IDLE, INVITED, NIGHT_SHOWN, PopUpQueue } from './PopUpQueue';

/** Kind of award that is presented on a night of its own. */
const NIGHT = 2;
/** Seconds after which the nominees are asked for again. */
const PATIENCE = 5;

/** Kinds of claims: an award of the day, and a cup of the night. */
const DAILY = 0;
const CUP = 1;

/** Under these keys it is kept until when the last award and the award night don't call any more. */
const AWARD_TIMESTAMP = 'award_timestamp';
const NIGHT_TIMESTAMP = 'night_timestamp';

/** Texts of the invitation to the award night. */
const COME = 533;
const NIGHT_NAME = 534;
const GO = 535;

/** An award of the day that was given. */
export interface Presentation {
  award: Row<'tb_prize'>;
  winner: PrizeNominee;
  /** All who were named, with the winner. */
  nominees: readonly PrizeNominee[];
}

/** What an answer carries; nothing when it is empty or broken. */
function listIn(text: string): PrizeNominee[] | string[] | undefined {
  try {
    return readRecord(text);
  } catch (error) {
    report(error);
    return undefined;
  }
}

/** The awards of the day and the award nights, and for all others the queue of pages that open by themselves. */
export class PJPresentMgr extends managed() {
  /** Event: what is known of the award night has come. */
  static readonly GET_OSCAR_DATA = 'GET_OSCAR_DATA';
  /** The cups of the award night, as awards. */
  static readonly OSCAR_TEMP_IDS = [6, 7, 8, 9, 10];
  /** Under this key it is kept until when nobody reminds of the target of the day. */
  static readonly AIM_TIMESTAMP = 'aim_timestamp';

  /** The player is to be asked to the award as soon as no page is open. */
  needPopInvite = false;

  private readonly queue = new PopUpQueue(this._app, this);
  /** Award for whose presentation the player has waited. */
  private awaited = 0;

  /** The nominees of the next award, and for which presentation they were asked for. */
  private nominees: PrizeNominee[] | undefined;
  private asked = 0;
  private missing = 0;

  /** How the last award was given. Whoever shows it keeps it: the next one may be given meanwhile. */
  presentation: Presentation | undefined;
  /** The block, the group and the time for which that was asked. */
  private askedWinners = '';

  /** The award night: a text for each cup. It is asked for once, and runs until the evening that is noted with it. */
  private night: string[] | undefined;
  private nightAsked = 0;
  private nightLeft = 0;
  /** A cup that was claimed in one step, and what comes after it. */
  private claimed: { id: number; night: number; done: () => void } | undefined;

  override init(): void {
    super.init();
    // A break may have swallowed what was asked.
    if (!this.nominees) this.asked = 0;
    if (!this.presentation) this.askedWinners = '';
    if (!this.night) this.nightAsked = 0;
    this.scope.message(MSG_QUERY_PRIZE, (answer) => this.onAnswer(answer));
    this.queue.follow(this.scope);
    this.scope.slot(this._app.player, PLAYERDATA_INT_BYTE6, () => this.onSeen());
    this.onClaimed();
  }

  private onAnswer({ id, data }: RecordOf<typeof MSG_QUERY_PRIZE>): void {
    const list = listIn(data);
    if (!list) return;
    if (id === PJPresentMgr.OSCAR_TEMP_IDS[0]) {
      this.night = list as string[];
      this.queue.stageUpDelay = 0;
      this.event(PJPresentMgr.GET_OSCAR_DATA);
    } else if (id === this.getCurAward().id) this.nominees = list as PrizeNominee[];
    else this.onGiven(id, list as PrizeNominee[]);
  }

  private onGiven(id: number, nominees: readonly PrizeNominee[]): void {
    const award = Template.getPrizeTempById(id);
    const winner = nominees.find(({ win }) => win);
    if (award && winner) this.presentation = { award, winner, nominees };
    // The server's clock was behind: nobody has won yet.
    else this.askedWinners = '';
  }

  private get now(): number {
    return this._app.sync.serverTimeBys;
  }

  private ask(award: number, group = this._app.player?.GetPzGroup() ?? 0): void {
    this._app.network.call_query_prize(award, this._app.player?.GetCurJieQu() ?? 0, group, '');
  }

  /** Whoever comes for a film shoots it before they are called anywhere. */
  get hasShot(): boolean {
    return !!this._app.player?.GetTodayFilmCount();
  }

  // ---- Awards of the day --------------------------------------------------------------------------------------------------

  /** The award that is presented next. After the last one of a day it is tomorrow's first. */
  getCurAward(): Row<'tb_prize'> {
    const { tb_prize: awards } = Template.data;
    const { now } = this;
    return awards.find(({ type, prize_time }) => type !== NIGHT && Sync.getDaySomeTimeString(prize_time, now) > now) ?? awards[0];
  }

  /** The award that was presented last. Before the first one of a day it is yesterday's last. */
  getLastAward(): Row<'tb_prize'> | undefined {
    const { tb_prize: awards } = Template.data;
    const next = awards.indexOf(this.getCurAward());
    return next ? awards.slice(0, next).findLast(({ type }) => type !== NIGHT) : awards.at(-1);
  }

  pjNominateData(): PrizeNominee[] | undefined {
    return this.nominees;
  }

  pjPrizeData(): readonly PrizeNominee[] | undefined {
    return this.presentation?.nominees;
  }

  /** Whether the nominees of the next award are known; else the server is asked for them, once. */
  checkNominateData(): boolean {
    if (this.nextPresentation === this.asked) return this.nominees !== undefined;
    this.askNominees();
    return false;
  }

  /** Called once a second in the last minutes before the award: asks again when no answer came. */
  secondCheckNominateData(): void {
    if (this.checkNominateData() || ++this.missing <= PATIENCE) return;
    this.missing = 0;
    this.askNominees(0);
  }

  private askNominees(group?: number): void {
    this.asked = this.nextPresentation;
    this.nominees = undefined;
    this.ask(this.getCurAward().id, group);
  }

  /** When the next award is presented. */
  get nextPresentation(): number {
    const { prize_time } = this.getCurAward();
    const today = Sync.getDaySomeTimeString(prize_time, this.now);
    return today > this.now ? today : Sync.getDaySomeTimeString(prize_time, today + Sync.DAY_SECONDS);
  }

  /** The player does not want to hear of the last award. The next one may call again. */
  get ignorePjPop(): boolean {
    return this._app.dailyPages.isPutOff(AWARD_TIMESTAMP);
  }

  set ignorePjPop(ignored: boolean) {
    this._app.dailyPages.putOff(AWARD_TIMESTAMP, ignored ? this.nextPresentation : 0);
  }

  /** The player has waited for the moment in which an award is presented. */
  callWinner(): void {
    this.awaited = this.getLastAward()?.id ?? 0;
    this.ignorePjPop = false;
    this.checkPopStatus();
  }

  /** Invites to the last award if the player has not seen it, and its winner is known. Returns what the queue then waits for. */
  checkOpenPresentPage(): number {
    const { player, uiRoot } = this._app;
    const award = this.getLastAward();
    if (!player || !award || player.GetSeeWinAwardInfo() >= award.id) return IDLE;
    const wanted = [player.GetCurJieQu(), player.GetPzGroup(), this.nextPresentation].join();
    if (wanted !== this.askedWinners) {
      this.askedWinners = wanted;
      this.presentation = undefined;
      this.ask(award.id);
      return IDLE;
    }
    if (!this.hasShot && this.awaited !== award.id) return IDLE;
    const { general } = uiRoot;
    if (this.presentation?.award !== award || general.isOpened(PageDef.PJ_INVITE_SEE_PAGE) || general.isOpened(PageDef.PJ_PRESENT_PAGE)) return IDLE;
    if (!general.offer(PageDef.PJ_INVITE_SEE_PAGE)) return IDLE;
    this.awaited = 0;
    return (this.queue.status = INVITED);
  }

  /** Tells the server that the player has seen the last award. */
  claimAward(award: number, winner: PrizeNominee): void {
    this.claim(DAILY, award, winner);
  }

  private claim(kind: number, id: number, winner: PrizeNominee): void {
    this._app.network.call_prize_award(kind, id, this.isOwn(winner) ? 1 : 0, JSON.stringify(winner));
  }

  isOwn({ guid }: PrizeNominee): boolean {
    return guid === this._app.player?.getGuid();
  }

  // ---- The award night ----------------------------------------------------------------------------------------------------

  get pjOscarDatas(): string[] | undefined {
    return this.nightAsked === nextEvening(this.now) ? this.night : undefined;
  }

  /** Who is named for a cup, 0 to 4, as a text. As long as nobody knows, the server is asked, once. */
  getOscarPrizeData(cup: number): string | undefined {
    if (!this.pjOscarDatas) this.askNight();
    return this.pjOscarDatas?.[cup];
  }

  getOscarName(cup: number): string {
    return Template.getPrizeTempById(PJPresentMgr.OSCAR_TEMP_IDS[cup])?.describe ?? '';
  }

  /** Asks for the award night, whether or not it is known. */
  queryOskInfo(): void {
    this.nightAsked = nextEvening(this.now);
    this.ask(PJPresentMgr.OSCAR_TEMP_IDS[0]);
  }

  /** Asks once for each night. Says whether that was now. */
  private askNight(): boolean {
    if (this.nightAsked === nextEvening(this.now)) return false;
    this.night = undefined;
    this.queryOskInfo();
    return true;
  }

  /** The cup with which the award night goes on, from 0; 5 when all were seen. */
  get nextCup(): number {
    const [first] = PJPresentMgr.OSCAR_TEMP_IDS;
    return Math.max(first, (this._app.player?.GetSeeAoSiKaAwardInfo() ?? 0) + 1) - first;
  }

  /** There are cups to see, and the player has not left them. */
  get isNight(): boolean {
    const isLeft = this.nightLeft === nextEvening(this.now) || this._app.dailyPages.isPutOff(NIGHT_TIMESTAMP);
    return this.nextCup < PJPresentMgr.OSCAR_TEMP_IDS.length && !isLeft;
  }

  /** The player goes home: this night does not call again until they come back into the game. */
  leaveNight(): void {
    this.nightLeft = nextEvening(this.now);
    this.resetPopStatus();
  }

  /** Invites to the award night, if there is one. Returns what the queue then waits for. */
  checkOscarPop(): number {
    if (!this.isNight) return this.queue.status;
    if (!this.pjOscarDatas) {
      this.askNight();
      return IDLE;
    }
    this.queue.status = NIGHT_SHOWN;
    const { uiRoot, network, dailyPages } = this._app;
    const come = L.GetLang(COME, HtmlFormat.addHtmlColor(L.GetLang(NIGHT_NAME), TeaStyle.COLOR_RED));
    const go = (): void => {
      this.queue.status = INVITED;
      uiRoot.general.open(PageDef.PJ_OSCAR_PAGE, (page) => page.setData(this.nextCup));
    };
    const closed = (): void => {
      if (this.queue.status !== NIGHT_SHOWN) return;
      // Whoever closes it has other plans, also after the next start. With the line it closes by itself.
      if (network.connected) dailyPages.putOff(NIGHT_TIMESTAMP, nextEvening(this.now));
      this.leaveNight();
    };
    uiRoot.alert(come, go, L.GetLang(GO), { closed });
    return this.queue.status;
  }

  /** Tells the server that the player has seen a cup. */
  claimCup(cup: number, winner: PrizeNominee): void {
    this.claimed = undefined;
    this.claim(CUP, PJPresentMgr.OSCAR_TEMP_IDS[cup], winner);
  }

  /** Takes a cup that the player has won, without its show; what follows comes when its reward was seen. */
  fastForward(cup: number, done: () => void, winner: PrizeNominee): void {
    this.claimCup(cup, winner);
    this.claimed = { id: PJPresentMgr.OSCAR_TEMP_IDS[cup], night: nextEvening(this.now), done };
  }

  /** What a cup brings in the player's block: pairs of item and count. */
  cupReward(cup: number): readonly number[] {
    return Template.getJiequTempById(this._app.player?.GetCurJieQu() ?? 0)?.[`aosika_reward_${cup + 1}` as 'aosika_reward_1'] ?? [];
  }

  private onSeen(): void {
    if (!this._app.player?.GetSeeAoSiKaAwardInfo()) {
      this.night = undefined;
      this.nightAsked = 0;
    }
    this.onClaimed();
  }

  /** Other things change the same slot, and a break may hide the change. */
  private onClaimed(): void {
    const { claimed } = this;
    if (!claimed || (this._app.player?.GetSeeAoSiKaAwardInfo() ?? 0) < claimed.id) return;
    this.claimed = undefined;
    if (claimed.night === nextEvening(this.now))
      this._app.uiRoot.topUnder.showReward(this.cupReward(claimed.id - PJPresentMgr.OSCAR_TEMP_IDS[0]), { closed: claimed.done });
  }

  // ---- Pages that open by themselves --------------------------------------------------------------------------------------

  /** Shows the next one, unless another page is open. */
  checkPopStatus(): void {
    this.queue.look();
  }

  /** The page of the queue is done. */
  resetPopStatus(): void {
    this.queue.status = IDLE;
    this.checkPopStatus();
  }

  /** The player does not want to hear of the next city block until another film is done. */
  set ignoreJqup(ignored: boolean) {
    this.queue.ignoreJqup = ignored;
  }
}
