import { LocalStorageMgr } from '../../utils/LocalStorageMgr';
import { Sync } from '../../utils/Sync';
import { nextEvening } from '../data/career/careerRules';
import { isChallengeWon } from '../data/event/filmChallenge';
import { Template } from '../data/Template';
import { PageDef } from '../gui/PageDef';
import { BIT_FIRST_RECHARGE, BIT_IS_PVE_WIN } from '../object/PlayerDataField';
import { ActivityMgr } from './ActivityMgr';
import { GuideMgr } from './GuideMgr';
import { managed } from './managed';

/** City block from which on there are targets of the day. */
const FIRST_BLOCK = 3;
/** How many a day has. */
const TARGETS = 5;
/** The tab of the film challenge among the rewards for recharging. */
const CHALLENGE_TAB = 2;
/** Under this key it is kept until when the film challenge isn't offered again. */
const CHALLENGE_TIMESTAMP = 'challenge_timestamp';
/** Nothing is put off for longer than a day, which may have an hour more. What says so was written while the clock was ahead. */
const LONGEST = Sync.DAY_SECONDS + 3600;

/** Pages that offer themselves once a day, at moments when the player has nothing else before them. Each check says whether it opened one. */
export class DailyPages extends managed() {
  /** Nobody offers something again until a time in seconds. The device keeps that, so it holds after the next start as well. */
  putOff(key: string, until: number): void {
    this._app.localStorageMgr.setItem(key, `${until}`);
  }

  isPutOff(key: string): boolean {
    const left = Number(this._app.localStorageMgr.getItem(key)) - this._app.sync.serverTimeBys;
    return left > 0 && left <= LONGEST;
  }

  /** Offers the target of the day. */
  checkTodayAim(): boolean {
    const { player, activityMgr } = this._app;
    if (!player || player.GetCurJieQu() < FIRST_BLOCK) return false;
    if (activityMgr.getPveOpen() && player.GetPveId() < ActivityMgr.MAX_TODAY_PVE_CHALLENGE_ID) return false;
    if (player.GetTodayTargetId() >= TARGETS || player.isTodayAimGet()) return false;
    return this.open(PageDef.TODAY_AIM_PAGE);
  }

  /** Says how the film did against the target of the day. */
  checkTodayWin(): boolean {
    const { player, activityMgr } = this._app;
    if (!player || player.GetCurJieQu() < FIRST_BLOCK) return false;
    if (activityMgr.getPveOpen()) return this.checkPopPveWin();
    if (player.GetTodayTargetId() >= TARGETS || !player.isTodayAimGet() || !player.GetTodayTicket()) return false;
    return this.open(PageDef.JINRIMUBIAO_DB);
  }

  /** Says how the film did in the challenge, or offers the challenge. */
  checkPvePop(): boolean {
    const { player, activityMgr } = this._app;
    if (!player || !activityMgr.getPveOpen()) return false;
    if (player.GetPlayerBit(BIT_IS_PVE_WIN) && this.checkPopPveWin()) return true;
    const offered = this._app.uiRoot.general.offer(PageDef.CHARGE_REWARD_PAGE, (page) => (page.data = CHALLENGE_TAB));
    if (offered) this.putOff(CHALLENGE_TIMESTAMP, nextEvening(this._app.sync.serverTimeBys));
    return offered;
  }

  /** The player knows of today's challenge. */
  get isChallengeKnown(): boolean {
    return this.isPutOff(CHALLENGE_TIMESTAMP);
  }

  /** Says how the film did in the challenge, once it is clear. */
  checkPopPveWin(): boolean {
    const { player } = this._app;
    const challenge = Template.getKf_pveTempById(player?.GetPveId() ?? 0);
    if (!player || !challenge || player.GetPveFilmId() !== challenge.juben_id) return false;
    const won = isChallengeWon(challenge, player);
    // The server has not judged yet.
    if (won !== player.GetPlayerBit(BIT_IS_PVE_WIN)) return false;
    return this.open(PageDef.CHARGE_REWARD_PVE_DB);
  }

  /** Offers the first recharge, once between two turns of the day. */
  checkFirstRecharge(): void {
    const { player, sync, passExamine } = this._app;
    if (!player || !passExamine || player.GetZhuXianId() <= GuideMgr.MAX_QUEST) return;
    const { LAST_SHOW_SHOUCHONG_TIME } = LocalStorageMgr;
    if (this.isPutOff(LAST_SHOW_SHOUCHONG_TIME)) return;
    if (!player.GetPlayerBit(BIT_FIRST_RECHARGE) && !this.open(PageDef.CHONGZHI_PAGE)) return;
    this.putOff(LAST_SHOW_SHOUCHONG_TIME, nextEvening(sync.serverTimeBys));
  }

  /** Lets the main screen look at its target anew. */
  checkOpenPveOrAim(): void {
    this._app.uiRoot.HUD.getPage(PageDef.HUD_PAGE)?.updateTarget();
  }

  private open(page: number): boolean {
    return this._app.uiRoot.general.offer(page);
  }
}
