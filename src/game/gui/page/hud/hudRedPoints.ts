/*
 * Decides which buttons of the main screen carry a red point, and puts the points there. The table
 * holds the place and the condition for each button; watchRedPoints makes a dot from each entry
 * and returns the functions that look again. Buttons that open a menu reuse conditions of the
 * buttons behind them, so btn_social lights up for the group or for friends. A condition only
 * reads from the managers, the player and the screen.
 */
import type { GameApp } from '../../../../GameApp';
import type { Node } from '../../../../engine';
import type { HudUI } from '../../../../ui';
import { Sync } from '../../../../utils/Sync';
import { adsLeft } from '../../../data/shop/moneyRules';
import { Template } from '../../../data/Template';
import type { HudMainPage } from './HudMainPage';

/**
 * The screen is passed as well because the point of btn_gzh depends on a field of it; the other
 * checks need only the app.
 */
type Check = (app: GameApp, hud: HudMainPage) => boolean;

/** A button and where its point lies: from its right edge, and from above. */
interface RedPoint {
  /**
   * Subtracted from the button's width: on a button 100 wide, 18 puts the point at x = 82.
   */
  right: number;
  /**
   * A negative value places it above the upper edge of the button.
   */
  y: number;
  check: Check;
}

/**
 * Joins checks into one that is true as soon as one of them is; those after it are then not asked.
 */
const any =
  (...checks: Check[]): Check =>
  (app, hud) =>
    checks.some((check) => check(app, hud));

/** Diamonds that can be had for nothing: for a video, or at certain hours. */
function freeDiamonds({ player, is_wx, sync }: GameApp): boolean {
  if (!player) return false;
  const now = sync.serverTimeBys;
  // Both must hold: a video is left, and the waiting time is over. The very second in which it
  // ends counts already.
  if (is_wx) return adsLeft(1, player.GetAdLimitCount(0)) > 0 && player.GetAdLimitTime() <= now;
  // As long as flag 1 is not set something waits, whatever the hour.
  if (!player.GetWyzsFlags(1)) return true;
  // The server's time is in seconds, so it is multiplied to get milliseconds.
  const hour = Sync.getHours(now * 1000);
  // The start hour belongs to the window, the end hour does not: from 12 to 14 covers 12 and 13. A
  // place without a row in the table is passed over.
  const window = [1, 2, 3].find((place) => {
    const row = Template.data.tb_wyzs_time[place];
    return row && row.start_time <= hour && hour < row.ent_time;
  });
  // Flag 1 is used above, so the windows have the flags after it: window 2 is marked by flag 3.
  // Outside of all windows nothing waits.
  return window !== undefined && !player.GetWyzsFlags(window + 1);
}

/**
 * Named because btn_friend and btn_social share it; mail, group and shares below also serve two
 * buttons each.
 */
const friends: Check = ({ socialMgr }) => socialMgr.isHaveApplyFriend() || socialMgr.CanAcceptOrSend() || socialMgr.isHaveNewChat();
const mail: Check = ({ mailMgr }) => mailMgr.isHaveCheckMail();
const group: Check = ({ groupMgr }) => groupMgr.showRedPoint;
const shares: Check = ({ activityMgr }) => activityMgr.checkGuafen();
const invitations: Check = ({ activityMgr }) => activityMgr.checkYaoqing();

/** Where a red point tells that something waits. */
export const redPoints = {
  btn_star: { right: 18, y: 2, check: ({ starMgr }) => starMgr.checkStar() || starMgr.checkHeChengStar() || starMgr.checkCollectRed() },
  btn_more: { right: 18, y: 2, check: mail },
  btn_mail: { right: 18, y: -13, check: mail },
  btn_daoyan: { right: 18, y: 2, check: ({ directorMgr }) => directorMgr.checkDirector() },
  btn_top: { right: 5, y: -8, check: ({ rankMgr }) => rankMgr.isCanGetReward() },
  btn_friend: { right: 18, y: -13, check: friends },
  btn_kanjia: { right: 18, y: -13, check: ({ activityMgr }) => activityMgr.checkKanjia() },
  btn_zuanshi: { right: 18, y: -13, check: freeDiamonds },
  btn_licai: { right: 18, y: -13, check: ({ activityMgr }) => activityMgr.checkLicai() || activityMgr.checkLStar() },
  btn_fuli: { right: 18, y: -13, check: any(shares, freeDiamonds) },
  btn_gfzs: { right: 18, y: -13, check: shares },
  btn_fxhl: { right: 18, y: -13, check: invitations },
  img_vip: { right: 20, y: -8, check: ({ activityMgr }) => activityMgr.isVipAward() },
  btn_qiri: { right: 18, y: -13, check: ({ activityMgr }) => activityMgr.getSevenActivity() && activityMgr.updateSevenState() },
  btn_charge_reward: { right: 18, y: -13, check: ({ activityMgr }) => activityMgr.getChargeOrCostState() },
  btn_huodong: { right: 20, y: -8, check: ({ activityMgr }) => activityMgr.ishuodongshi() },
  btn_first: { right: 20, y: -8, check: ({ activityMgr }) => activityMgr.scredpoint() },
  btn_yueka: { right: 10, y: -8, check: ({ activityMgr }) => activityMgr.CanGetYeKa() },
  btn_gzh: { right: 10, y: -8, check: (_app, hud) => hud._colloctReward },
  btn_kb: { right: 10, y: -8, check: ({ activityMgr }) => activityMgr.KouBeiLevelIsGet() || activityMgr.KouBeiRewardIsGet() },
  btn_jituan: { right: 18, y: 2, check: group },
  btn_fulian: { right: 18, y: 2, check: ({ activityMgr }) => activityMgr.getFLLBPoint() },
  btn_social: { right: 18, y: 2, check: any(group, friends) },
  btn_qiye: { right: 18, y: 2, check: ({ stockMgr }) => stockMgr.checkTowerRed() || stockMgr.checkRankRed1() || stockMgr.checkCouncilRed() },
} satisfies Partial<Record<keyof HudUI, RedPoint>>;

/** Puts the points on their buttons; returns what looks again, by button. */
export function watchRedPoints(hud: HudMainPage, app: GameApp): Map<string, () => void> {
  return new Map(
    Object.entries<RedPoint>(redPoints).map(([name, { right, y, check }]) => {
      const button = hud.view[name as keyof HudUI] as Node;
      // A button that has not arrived yet shows no point, and its check is not even run. The width
      // is read once, here, so the button must have its size by now.
      return [name, hud.scope.redDot(button, () => hud.arrivals.has(name as keyof HudUI) && check(app, hud), { x: button.width - right, y })];
    }),
  );
}
