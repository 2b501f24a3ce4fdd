import type { GameApp } from '../../../../GameApp';
import type { Node } from '../../../../engine';
import type { PageTypes } from '../../../../ui/names';
import { isSeen } from '../../base/isSeen';
import { numbered } from '../../base/numbered';
import { nextChain } from '../../../data/publicity/publicityRules';
import { questKinds, ROOM } from '../../../data/quest/questRules';
import { Template } from '../../../data/Template';
import type { Star } from '../../../object/Star';
import { cellInSight } from '../../component/cellInSight';
import { PageDef } from '../../PageDef';
import type { TaskRender } from '../activity/TaskRender';
import type { TourGymRender, Venue } from '../market/TourGymRender';
import type { PublicityNoticeRender } from '../publicity/PublicityNoticeRender';
import type { StarRender } from '../star/StarRender';

const { TRAINING, ADVANCEMENT, EXPERIENCE, READING, LIKABILITY, TOP_LEVEL, OFFICE, ARTISTS, DIRECTORS, MARKET, PUBLICITY } = questKinds;
const { WAVES, GIGS, DRAWS, STARS, COLLECTED, SPINS, DAILY_TASKS, CONTESTS, LETTERS, INVESTMENTS, PROMOTIONS, PRODUCTION, TIER } = questKinds;

/** So often a button does at once what others do one by one. */
const TEN = 10;

type StarInfo = PageTypes[typeof PageDef.STAR_INFO];
/** What the hand of a quest points at on a page that lies on its way. */
type Ways = { readonly [Id in keyof PageTypes]?: (page: PageTypes[Id], app: GameApp) => Node | null | undefined };

const seen = (...controls: (Node | undefined)[]): Node | undefined => controls.find((control) => control && !control.noInput && isSeen(control));
/** A tab, until it is open; then what there is to tap in it. */
const inTab = (
  { btn_tab }: { btn_tab: { selectedIndex: number; items: readonly Node[] } },
  place: number,
  ...controls: (Node | undefined)[]
): Node | undefined => (btn_tab.selectedIndex === place ? seen(...controls) : btn_tab.items[place]);

/** What there is to tap for a star; false for one who isn't ready for it. */
type Help = (view: StarInfo['view'], star: Star, starMgr: GameApp['starMgr']) => Node | undefined | false;
const lesson: Help = (view, star, starMgr) => starMgr.mayTrain(star) && inTab(view, 1, starMgr.mayTrain(star, true) ? view.btn_ten : undefined, view.btn_train);
/** Studies, and lessons for whoever lacks only the level: no more than it takes. */
const advance: Help = (view, star, starMgr) => {
  if (!starMgr.mayCatchUp(star)) return starMgr.starCanJinXiu(star) && inTab(view, 2, view.btn_jinxiu);
  return inTab(view, 1, starMgr.levelForStudies(star) - star.starLv >= TEN ? view.btn_ten : view.btn_train);
};
const befriend: Help = (view, star, starMgr) => starMgr.starCanShenZao(star) && inTab(view, 3, view.btn_likab_up, view.btn_send_ht);

/** What helps a star, as long as they are ready for it; then back to the others. */
const care = (help: Help): Ways => ({
  [PageDef.STAR_INFO]: ({ index, view }, { starMgr }) => {
    const star = starMgr.getStarBYIndex(index);
    const hand = !!star && help(view, star, starMgr);
    return hand === false ? view.btn_close : hand;
  },
});
const draw: Ways = {
  // The last place of the roster leads to the scouts.
  [PageDef.STAR_MAIN]: (page, { starMgr }) => (page.cellAt(starMgr.starList.length) as StarRender | undefined)?.view.btn_look,
  [PageDef.STAR_LOOK_MAIN_PAGE]: ({ view }) => seen(view.btn_oneLook),
};
/** Studies, as far as the ink goes. Who has learned all that a grade allows has to rise first. */
const study = ({ view }: PageTypes[typeof PageDef.DIRECTOR_MAIN_PAGE], { directorMgr, player }: GameApp): Node | undefined => {
  const isRich = player!.GetMoShui() >= TEN * Template.getConfigTempById(1).look_once[0];
  return directorMgr.isCanYueLi() ? inTab(view, 0, isRich ? view.btn_yl_ten : view.btn_yl_once, view.btn_yl_upgrade) : undefined;
};
const build: Ways = { [PageDef.ENTERPRISE_BUILDING]: ({ view }) => seen(view.btn_build) };

/** Where the hand of a quest leads on, once it has led into a page: to the very button that counts. */
export const questSigns: { readonly [kind: number]: Ways | undefined } = {
  [TRAINING]: care(lesson),
  [TOP_LEVEL]: care(lesson),
  [ADVANCEMENT]: care(advance),
  [LIKABILITY]: care(befriend),
  [EXPERIENCE]: { [PageDef.DIRECTOR_MAIN_PAGE]: study },
  [READING]: {
    [PageDef.DIRECTOR_MAIN_PAGE]: (page, app) =>
      app.directorMgr.needsGrade ? study(page, app) : inTab(page.view, 1, page.view.btn_zd, ...(app.directorMgr.isCanXiuyang() ? [page.view.btn_xuexi] : [])),
  },
  [OFFICE]: build,
  [ARTISTS]: build,
  [DIRECTORS]: build,
  [MARKET]: build,
  [PUBLICITY]: build,
  [WAVES]: { [PageDef.MARKET_FINAL_PAGE]: ({ view }) => seen(view.btn_start) },
  [GIGS]: {
    // What is done is collected first.
    [PageDef.STAR_TELL_MAIN_PAGE]: ({ view }) => {
      const gigs = view.list_zuopin.children as PublicityNoticeRender[];
      const done = seen(...gigs.map((gig) => gig.view.btn_claim));
      if (done || gigs.some((gig) => gig.view.btn_speed.visible)) return done;
      return seen((gigs.find(({ isPlayable }) => isPlayable) ?? gigs[0])?.view.btn_accept);
    },
    // Where stars lack, another gig may do.
    [PageDef.STAR_TELL_RECIVE_PAGE]: ({ view }) => {
      const places = numbered(view, 'view_star_');
      if (places.some(({ img_find }) => isSeen(img_find))) return view.btn_close;
      return seen(places.some(({ img_add }) => isSeen(img_add)) ? view.btn_auto : view.btn_send);
    },
  },
  [DRAWS]: draw,
  [STARS]: draw,
  [ROOM]: {
    [PageDef.STAR_MAIN]: (page, { starMgr }) => starMgr.weakest && page.cellAt(starMgr.starList.indexOf(starMgr.weakest)),
    [PageDef.STAR_INFO]: ({ index, view }, { starMgr }) => (index === starMgr.weakest?.index ? seen(view.btn_xuecang) : undefined),
  },
  [COLLECTED]: { [PageDef.FILM_GUAJI]: ({ view, isOver }) => (isOver ? view.btn_get1 : seen(view.btn_get, view.btn_get2)) },
  [PROMOTIONS]: { [PageDef.FILM_GUAJI]: ({ view, isOver }) => (isOver ? view.btn_get1 : seen(view.btn_tui)) },
  [SPINS]: { [PageDef.HUODONGSHI_PAGE]: ({ view }) => inTab(view, 2, view.btn_once) },
  // Tasks that are done stand first.
  [DAILY_TASKS]: { [PageDef.HUODONGSHI_PAGE]: ({ view }) => inTab(view, 0, (view.list_task.cell(0) as TaskRender | null)?.view.btn_get) },
  [CONTESTS]: {
    // The greatest that the player can win, or else the first. Without an attempt or a place left only duels count.
    [PageDef.MARKET_TOUR_GYS_LIST_PAGE]: ({ view }, { marketMgr }) => {
      if (!marketMgr.checkCanGrab()) return view.btn_close;
      const venues = view.list_gyms.array as readonly Venue[];
      const place = venues.findLastIndex(({ holder }) => marketMgr.canWin(holder));
      return seen((cellInSight(view.list_gyms, Math.max(0, place)) as TourGymRender | undefined)?.view.btn_grab);
    },
    [PageDef.MARKET_CHANG_GUAN_ZHENG_DUO_PAGE]: ({ view }, { marketMgr }) => {
      if (!marketMgr.checkCanGrab()) return seen(view.btn_close);
      return seen(numbered(view, 'view_m_').some(({ img_add }) => isSeen(img_add)) ? view.btn_send : view.btn_fight);
    },
    [PageDef.MARKET_DUEL_DISPATCH_STAR_PAGE]: ({ view }) =>
      seen(numbered(view, 'view_star_').every(({ img_add }) => isSeen(img_add)) ? view.btn_one_key : view.btn_sure),
  },
  [TIER]: { [PageDef.BLOCK_MAIN_PAGE]: ({ view }) => inTab(view, 0, view.btn_gear_up, view.btn_block_up) },
  // Without a letter the button only offers more of them for money.
  [LETTERS]: {
    [PageDef.STAR_TELL_MAIN_PAGE]: ({ view }) => inTab(view, 1, ...(isSeen(view.box_deal_letter) ? [view.btn_deal_ok, view.btn_deal_accept] : [])),
  },
  // Without investments left the buttons only offer more of them for money.
  [INVESTMENTS]: {
    [PageDef.STAR_TELL_MAIN_PAGE]: ({ view }, { player }) => {
      const left = player!.GetXcbYxTouZi();
      const price = nextChain(player!.GetXcbYxShouGouId())?.invest_cost[1] ?? 0;
      const isRich = left >= TEN && player!.GetDollar() >= TEN * price;
      return inTab(view, 2, view.btn_talk, ...(isRich ? [view.btn_invest_ten] : []), ...(left ? [view.btn_invest] : []));
    },
    // An owner who has got enough is won at the table, where the first talk is free.
    [PageDef.PUBLICILY_BUY_TALK_PAGE]: ({ view }, { player }) => {
      if (Template.getXcb_configTempById(1).buy_cost[player!.GetXcbYxTanPanCount()]) return undefined;
      return seen(numbered(view, 'view_star_').every(({ img_add }) => isSeen(img_add)) ? view.btn_onekey : view.btn_talk);
    },
  },
  [PRODUCTION]: {
    [PageDef.ENTERPRISE_MAIN]: ({ view }) => seen(view.btn_product),
    [PageDef.ENTERPRISE_PRODUCT]: ({ view }) => seen(view.btn_product),
  },
};
