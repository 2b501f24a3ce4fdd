import type { Node } from '../../../../engine';
import type { PageTypes } from '../../../../ui/names';
import { isSeen } from '../../base/isSeen';
import { numbered } from '../../base/numbered';
import { PageDef } from '../../PageDef';
import type { TaskRender } from '../activity/TaskRender';
import type { TourGymRender } from '../market/TourGymRender';

/** Kinds of main quests, by what they count. */
const [TRAINING, ADVANCEMENT, EXPERIENCE, READING, LIKABILITY, TOP_LEVEL] = [0, 1, 4, 5, 15, 27];
const [OFFICE, ARTISTS, DIRECTORS, MARKET, PUBLICITY] = [8, 9, 10, 11, 12];
const [WAVES, GIGS, DRAWN, COLLECTED, SPINS, DAILY_TASKS, CONTESTS, LETTERS, INVESTMENTS, PROMOTIONS, PRODUCTION] = [
  13, 14, 17, 18, 20, 21, 22, 23, 24, 25, 26,
];

/** What the hand of a quest points at on a page that lies on its way. */
type Ways = { readonly [Id in keyof PageTypes]?: (page: PageTypes[Id]) => Node | null | undefined };

const seen = (...controls: (Node | undefined)[]): Node | undefined => controls.find((control) => control && !control.noInput && isSeen(control));
/** A tab, until it is open; then what there is to tap in it. */
const inTab = (
  { btn_tab }: { btn_tab: { selectedIndex: number; items: readonly Node[] } },
  place: number,
  ...controls: (Node | undefined)[]
): Node | undefined => (btn_tab.selectedIndex === place ? seen(...controls) : btn_tab.items[place]);

const train: Ways = { [PageDef.STAR_INFO]: ({ view }) => seen(view.btn_ten, view.btn_train) };
const build: Ways = { [PageDef.ENTERPRISE_BUILDING]: ({ view }) => seen(view.btn_build) };

/** Where the hand of a quest leads on, once it has led into a page: to the very button that counts. */
export const questSigns: { readonly [kind: number]: Ways | undefined } = {
  [TRAINING]: train,
  [TOP_LEVEL]: train,
  [ADVANCEMENT]: { [PageDef.STAR_INFO]: ({ view }) => seen(view.btn_jinxiu) },
  [LIKABILITY]: { [PageDef.STAR_INFO]: ({ view }) => seen(view.btn_likab_up, view.btn_send_ht) },
  // Who has learned all that a grade allows has to rise first.
  [EXPERIENCE]: { [PageDef.DIRECTOR_MAIN_PAGE]: ({ view }) => seen(view.btn_yl_ten, view.btn_yl_upgrade) },
  [READING]: { [PageDef.DIRECTOR_MAIN_PAGE]: ({ view }) => seen(view.btn_xuexi, view.btn_zd) },
  [OFFICE]: build,
  [ARTISTS]: build,
  [DIRECTORS]: build,
  [MARKET]: build,
  [PUBLICITY]: build,
  [WAVES]: { [PageDef.MARKET_FINAL_PAGE]: ({ view }) => seen(view.btn_start) },
  [GIGS]: {
    [PageDef.STAR_TELL_RECIVE_PAGE]: ({ view }) => seen(numbered(view, 'view_star_').some(({ img_add }) => isSeen(img_add)) ? view.btn_auto : view.btn_send),
  },
  [DRAWN]: { [PageDef.STAR_LOOK_MAIN_PAGE]: ({ view }) => seen(view.btn_oneLook) },
  [COLLECTED]: { [PageDef.FILM_GUAJI]: ({ view, isOver }) => (isOver ? view.btn_get1 : seen(view.btn_get, view.btn_get2)) },
  [PROMOTIONS]: { [PageDef.FILM_GUAJI]: ({ view, isOver }) => (isOver ? view.btn_get1 : seen(view.btn_tui)) },
  [SPINS]: { [PageDef.HUODONGSHI_PAGE]: ({ view }) => inTab(view, 2, view.btn_once) },
  // Tasks that are done stand first.
  [DAILY_TASKS]: { [PageDef.HUODONGSHI_PAGE]: ({ view }) => inTab(view, 0, (view.list_task.cell(0) as TaskRender | null)?.view.btn_get) },
  [CONTESTS]: {
    [PageDef.MARKET_TOUR_GYS_LIST_PAGE]: ({ view }) => seen(...view.list_gyms.cells.map((cell) => (cell as TourGymRender).view.btn_grab)),
    [PageDef.MARKET_CHANG_GUAN_ZHENG_DUO_PAGE]: ({ view }) =>
      seen(numbered(view, 'view_m_').some(({ img_add }) => isSeen(img_add)) ? view.btn_send : view.btn_fight),
  },
  // Without a letter the button only offers more of them for money.
  [LETTERS]: {
    [PageDef.STAR_TELL_MAIN_PAGE]: ({ view }) => inTab(view, 1, ...(isSeen(view.box_deal_letter) ? [view.btn_deal_ok, view.btn_deal_accept] : [])),
  },
  [INVESTMENTS]: { [PageDef.STAR_TELL_MAIN_PAGE]: ({ view }) => inTab(view, 2, view.btn_invest_ten, view.btn_invest) },
  [PRODUCTION]: {
    [PageDef.ENTERPRISE_MAIN]: ({ view }) => seen(view.btn_product),
    [PageDef.ENTERPRISE_PRODUCT]: ({ view }) => seen(view.btn_product),
  },
};
