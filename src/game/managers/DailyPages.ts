import { LocalStorageMgr } from '../../utils/LocalStorageMgr';
import { Sync } from '../../utils/Sync';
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
/** When a day of the game turns into the next one. */
const TURN = '2100';

/** Pages that offer themselves once a day, at moments when the player has nothing else before them. Each check says whether it opened one. */
export class DailyPages extends managed() {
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
    return this._app.uiRoot.general.offer(PageDef.CHARGE_REWARD_PAGE, (page) => (page.data = CHALLENGE_TAB));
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
    const { player, sync, localStorageMgr, passExamine } = this._app;
    if (!player || !passExamine || player.GetZhuXianId() <= GuideMgr.MAX_QUEST) return;
    const now = sync.serverTimeBys;
    const { LAST_SHOW_SHOUCHONG_TIME } = LocalStorageMgr;
    if (now < parseInt(localStorageMgr.getItem(LAST_SHOW_SHOUCHONG_TIME))) return;
    const today = Sync.getDaySomeTimeString(TURN, now);
    if (!player.GetPlayerBit(BIT_FIRST_RECHARGE) && !this.open(PageDef.CHONGZHI_PAGE)) return;
    localStorageMgr.setItem(LAST_SHOW_SHOUCHONG_TIME, `${now < today ? today : Sync.getDaySomeTimeString(TURN, now + Sync.DAY_SECONDS)}`);
  }

  /** Lets the main screen look at its target anew. */
  checkOpenPveOrAim(): void {
    this._app.uiRoot.HUD.getPage(PageDef.HUD_PAGE)?.updateTarget();
  }

  private open(page: number): boolean {
    return this._app.uiRoot.general.offer(page);
  }
}
