import type { Node } from '../../../../engine';
import type { PageTypes } from '../../../../ui/names';
import { PageDef } from '../../PageDef';

/** Kinds of main quests, by what they count. */
const [DRAWN, COLLECTED, DAILY_TASKS, INVESTMENTS, PROMOTIONS, PRODUCTION] = [17, 18, 21, 24, 25, 26];

/** What the hand of a quest points at on a page that lies on its way. */
type Ways = { readonly [Id in keyof PageTypes]?: (page: PageTypes[Id]) => Node | null | undefined };

const seen = (...controls: Node[]): Node | undefined => controls.find(({ visible, noInput }) => visible && !noInput);
/** A tab, until it is open. */
const tab = ({ btn_tab }: { btn_tab: { selectedIndex: number; items: readonly Node[] } }, place: number): Node | undefined =>
  btn_tab.selectedIndex === place ? undefined : btn_tab.items[place];

/** Where the hand of a quest leads on, once it has led into a page: to the very button that counts. */
export const questSigns: { readonly [kind: number]: Ways | undefined } = {
  [DRAWN]: { [PageDef.STAR_LOOK_MAIN_PAGE]: ({ view }) => seen(view.btn_oneLook) },
  [COLLECTED]: { [PageDef.FILM_GUAJI]: ({ view, isOver }) => (isOver ? view.btn_get1 : seen(view.btn_get, view.btn_get2)) },
  [PROMOTIONS]: { [PageDef.FILM_GUAJI]: ({ view, isOver }) => (isOver ? view.btn_get1 : seen(view.btn_tui)) },
  [DAILY_TASKS]: { [PageDef.HUODONGSHI_PAGE]: ({ view }) => tab(view, 0) },
  [INVESTMENTS]: { [PageDef.STAR_TELL_MAIN_PAGE]: ({ view }) => tab(view, 2) },
  [PRODUCTION]: {
    [PageDef.ENTERPRISE_MAIN]: ({ view }) => seen(view.btn_product),
    [PageDef.ENTERPRISE_PRODUCT]: ({ view }) => seen(view.btn_product),
  },
};
