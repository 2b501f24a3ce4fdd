/*
 * Maps the names of the controls on the main screen to what a tap on them does. An entry is either
 * a page number or a function that gets the screen, the app and the tap; the small builders above
 * the table make the functions that recur, for menus, tutorial steps and events with an end. The
 * functions hold no state of their own: they ask the managers of the app at the moment of the tap.
 * The table is checked against the names in HudUI and then widened, so a lookup by name can give
 * undefined.
 */
import type { GameApp } from '../../../../GameApp';
import type { PointerHit } from '../../../../engine';
import type { HudUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { guideSteps } from '../../../data/guide/guideSteps';
import { systems } from '../../../data/systemRules';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { SocialMgr } from '../../../managers/SocialMgr';
import { offerDollars } from '../../component/moneyBar';
import { PageDef } from '../../PageDef';
import type { Menu } from './HudBoxes';
import type { HudMainPage } from './HudMainPage';

/** What a control does: opens a page, given by its number, or something else. A tap whose event is stopped leaves menus and hands alone. */
type Action = number | ((hud: HudMainPage, app: GameApp, hit: PointerHit) => void);

const EVENT_OVER = 288;

/**
 * Takes the key of a system, not its number, so a misspelt name does not compile. openGroup asks
 * isSysOpen without the second argument and shows a tip of its own.
 */
const needs = (app: GameApp, system: keyof typeof systems): boolean => app.guideMgr.isSysOpen(systems[system], true);
const toggle =
  (menu: Menu): Action =>
  (hud, _app, hit) => {
    // Stopped first, so that the tap which opens a menu is not also taken as a tap that closes
    // menus.
    hit.stop();
    hud.clearQuestGuid();
    hud.boxes.toggle(menu);
  };
/** Opens a page and completes a step of the tutorial that waits for it; also in the first moment after a break, when the light shines but the tutorial has not begun again. */
const guided =
  (page: number, step: number): Action =>
  (hud, { guideMgr, player, uiRoot }) => {
    // The page opens in any case; only the tutorial part below depends on the step.
    uiRoot.general.open(page);
    // Compares with the step that the player's data holds, not with guideMgr.yindao_id as shoot
    // does. Without a player the comparison fails too, and the tutorial stays where it is.
    if (guideMgr.is_over || player?.GetNewYinDaoId() !== step) return;
    hud.clearGuideEffect();
    guideMgr.addYinDao(step);
  };
/** Opens the page of an event that has not ended yet. */
const timely =
  (page: number, runs: (app: GameApp) => boolean): Action =>
  (hud, app) => {
    // Asked at the tap, because the button can still stand there when the event has run out. In
    // that case the player gets a tip, and the buttons at the right are worked out anew.
    if (runs(app)) return app.uiRoot.general.open(page);
    app.uiRoot.topUnder.showTip(L.GetLang(EVENT_OVER));
    hud.events.updateRightBtnsShow();
  };
/**
 * The void drops the result of the && chain, as an Action returns nothing.
 */
const openBlock: Action = (_hud, app) => void (needs(app, 'SYS_OPEN_FILM') && app.uiRoot.general.open(PageDef.BLOCK_MAIN_PAGE));
/** In the first block there are no rankings yet. */
const openRankings: Action = (hud, app, hit) => {
  // Needs a player, who is taken for granted here. Both ways ask for SYS_OPEN_FILM, the first one
  // inside openBlock.
  if (app.player!.GetCurJieQu() === 1) openBlock(hud, app, hit);
  else if (needs(app, 'SYS_OPEN_FILM')) app.uiRoot.general.open(PageDef.STAGE_MAIN_PAGE);
};
/**
 * Does nothing at all while passExamine is false. The page is the one that img_vip opens; the
 * value given to setData tells the two apart, true here and false there.
 */
const openDiamonds: Action = (_hud, { passExamine, uiRoot }) =>
  void (passExamine && uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE, (page) => page.setData(true)));
const openAward: Action = (hud) => hud.awards.open();

/**
 * Shared by btn_Rd, img_Rd and box_main; the last one adds its own handling of the tap and the
 * menus.
 */
function openQuest(hud: HudMainPage): void {
  hud.clearGuideEffect();
  hud.quest.openQuest();
}

function openFestival(_hud: HudMainPage, app: GameApp): void {
  if (!needs(app, 'SYS_OPEN_FEST_FILM')) return;
  // The field is kept as text, hence the Number. It is only read here: this function does not note
  // that the rival page was shown.
  const seen = Number(app.clientDataRemoteMgr.getStringFieldData(ClientDataRemoteMgr.CLIENTDATA_FEST_FILM_CHECK));
  // If the stored time and the server's time count as the same day for IsSamedayNine, the main
  // page opens, otherwise the rival page.
  app.uiRoot.general.open(Sync.IsSamedayNine(seen, app.sync.serverTimeBys) ? PageDef.FEST_FILM_MAIN_PAGE : PageDef.FEST_FILM_RIVAL_PAGE);
}

function shoot(hud: HudMainPage, { guideMgr, filmMgr }: GameApp): void {
  filmMgr.shoot();
  // Read after shoot() has run. At GUID_TYPE_HUD_FILM the light goes and the step is completed; at
  // GUID_TYPE_NEW_31 only the light goes, and completing that step is not done here.
  const first = guideMgr.yindao_id === guideSteps.GUID_TYPE_HUD_FILM;
  if (first || guideMgr.yindao_id === guideSteps.GUID_TYPE_NEW_31) hud.clearGuideEffect();
  if (first) guideMgr.addYinDao();
}

function openGroup(_hud: HudMainPage, { guideMgr, groupMgr, player, uiRoot }: GameApp): void {
  // The order matters: first the closed system, then a player without a group, then a group whose
  // data does not report is_creat yet. Only when all three are passed does the group's page open.
  // A missing player is treated like one without a group.
  if (!guideMgr.isSysOpen(systems.SYS_OPEN_GROUP)) uiRoot.topUnder.showTip(L.GetLang(901));
  else if (!player?.GetJiTuanGuid()) uiRoot.general.open(PageDef.GROUP_JOIN_PAGE);
  else if (!groupMgr.is_creat) uiRoot.topUnder.showTip(L.GetLang(902));
  else uiRoot.general.open(PageDef.GROUP_MAIN_PAGE);
}

function openPartner(_hud: HudMainPage, app: GameApp): void {
  const { socialMgr, uiRoot } = app;
  // A state that is not listed does nothing. Only the running cooperation asks whether the system
  // is open; the other states go straight to their page or alert.
  switch (socialMgr.cooperationState) {
    case SocialMgr.STATE_NONE:
    case SocialMgr.STATE_INVITING:
      return void uiRoot.general.open(PageDef.COOPERATION_PAGE);
    case SocialMgr.STATE_MATCH:
      return void uiRoot.general.open(PageDef.COOPERATION_MATCH);
    case SocialMgr.STATE_COOPRATING:
      return void (needs(app, 'SYS_OPEN_XIEZHU') && uiRoot.general.open(PageDef.COOPERATION_INFO_PAGE));
    case SocialMgr.STATE_TERMINATE:
      return void uiRoot.alert(
        L.GetLang(1015),
        () => {
          // Runs from the alert, not at the tap. The partner's guid is emptied before the state is
          // updated, so that the update no longer finds the old partner, and the page opens last.
          socialMgr.setRemoteGuid('');
          socialMgr.updateCooperationState();
          uiRoot.general.open(PageDef.COOPERATION_PAGE);
        },
        L.GetLang(404),
      );
  }
}

/** Everything on the main screen that can be tapped. */
export const actions = {
  // The town.
  box_back_starprobe: guided(PageDef.STAR_LOOK_MAIN_PAGE, guideSteps.GUID_TYPE_25),
  box_back_daoyan: PageDef.STAR_TELL_MAIN_PAGE,
  box_back_hao: PageDef.PJ_OSCAR_OVERVIEW_PAGE,
  box_back_cinema: openFestival,
  box_back_center: PageDef.GAME_CENTER_MAIN,
  box_back_market: PageDef.MARKET_NEW_MAIN_PAGE,
  image_qiu: PageDef.MYSTERY_SHOP,
  // The player.
  box_head: PageDef.PLAYER_INFO_PAGE,
  box_my_info: openRankings,
  box_my_info_1: openBlock,
  box_ability: toggle('box_abitity_tip'),
  img_vip: (_hud, { uiRoot }) => uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE, (page) => page.setData(false)),
  box_add0: (_hud, app) => offerDollars(app),
  box_add1: openDiamonds,
  txt_diamond: openDiamonds,
  // The column at the right and its menu.
  btn_top: PageDef.CHONG_RANK_PAGE,
  btn_huodong: PageDef.HUODONGSHI_PAGE,
  btn_fuli: toggle('box_fuli'),
  btn_licai: PageDef.LICAIJIJIN_PAGE,
  btn_kb: PageDef.KOUBEI_PAGE,
  btn_friend_rank: PageDef.RANK_FRIEND,
  // The same flag decides in freeDiamonds of hudRedPoints.ts which rule lights the red point of
  // this button.
  btn_zuanshi: (_hud, { is_wx, uiRoot }) => uiRoot.general.open(is_wx ? PageDef.WOYAOZHUANSHI_SHARE_PAGE : PageDef.WOYAOZUANSHI),
  btn_gfzs: PageDef.GUAFENZUANSHI_PAGE,
  btn_kanjia: PageDef.KANJIAHUODONG_PAGE,
  btn_gzh: (hud, { uiRoot }) => {
    uiRoot.general.open(PageDef.GUANZHUGONGZHONGHAO_PAGE);
    hud.forgetFollowReward();
  },
  btn_fxhl: PageDef.YAOQINGHAOLI_PAGE,
  btn_club: PageDef.SHOT_CLUB_PAGE,
  // Events.
  btn_first: PageDef.CHONGZHI_PAGE,
  btn_yueka: PageDef.YUEKA_PAGE,
  btn_qiri: timely(PageDef.SEVENDAY_TARGET_PAGE, ({ activityMgr }) => activityMgr.getSevenActivity()),
  btn_charge_reward: timely(PageDef.CHARGE_REWARD_PAGE, ({ activityMgr, sync }) => activityMgr.getChargeRewardEndTime() > sync.serverTimeBys),
  btn_dacall: PageDef.STAR_DACALL_PAGE,
  box_filian: PageDef.ACTIVITY_ZHUTI_MAIN_PAGE,
  // A beaten rival has nothing more to offer than the reward.
  box_mrtz: (_hud, { uiRoot, player }) =>
    void (uiRoot.checkPvePop() || uiRoot.general.open(player!.target()?.state === 2 ? PageDef.JINRIMUBIAO_DB : PageDef.TODAY_AIM_PAGE)),
  btn_pj: openAward,
  img_nominate: openAward,
  box_haoli: PageDef.DAILY_HAOLI_PAGE,
  btn_yaoqingma: PageDef.YAOQINGMA_BIND,
  btn_gonggao: PageDef.Notice_Page,
  // The foot of the screen and its menus.
  btn_shot: shoot,
  btn_star: guided(PageDef.STAR_MAIN, guideSteps.GUID_TYPE_34),
  btn_daoyan: PageDef.DIRECTOR_MAIN_PAGE,
  // Strictly later than GUID_TYPE_HUD_FILM: at that step and before it, the tap has no effect and
  // gives no tip.
  btn_qiye: (_hud, { guideMgr, uiRoot }) => void (guideMgr.yindao_id > guideSteps.GUID_TYPE_HUD_FILM && uiRoot.general.open(PageDef.ENTERPRISE_MAIN)),
  btn_social: toggle('box_social'),
  btn_more: toggle('box_more'),
  btn_friend: PageDef.SOCIAL_PAGE,
  btn_jituan: openGroup,
  btn_bag: PageDef.BEI_BAO,
  btn_mail: PageDef.MAIL_ENTRANCE_PAGE,
  btn_setting: PageDef.SETTING_PAGE,
  btn_exchange: PageDef.GIFT_EXCHANGE_PAGE,
  box_chat: PageDef.CHAT_PAGE,
  box_xiezhu: openPartner,
  // The quest: a hand that points at it stays.
  box_main: (hud, app, hit) => {
    // A stopped tap leaves the menus alone too, so they have to be closed by hand below.
    hit.stop();
    openQuest(hud);
    hud.boxes.closeMenus();
    app.guideMgr.clearMask();
  },
  btn_Rd: openQuest,
  img_Rd: openQuest,
} satisfies Partial<Record<keyof HudUI, Action>> as Partial<Record<keyof HudUI, Action>>;
