import type { GameApp } from '../../GameApp';
import type { Node } from '../../engine';
import type { HudUI } from '../../ui';
import { questKinds as kinds } from '../data/quest/questRules';
import { systems } from '../data/systemRules';
import { Template, type Row } from '../data/Template';
import { lackFor } from './questNeeds';

/** The main screen, as far as a quest points at it. */
interface Hud {
  view: HudUI;
  films: { firstCell: Node | null };
}
type Place = (hud: Hud, app: GameApp) => Node | false | null;

/** Leads to a system if it is open. */
const system =
  (name: keyof typeof systems, control: 'btn_star' | 'btn_daoyan' | 'box_back_market' | 'box_back_daoyan'): Place =>
  ({ view }, { guideMgr }) =>
    guideMgr.isSysOpen(systems[name]) && view[control];

/** Where stars are found. */
const SCOUTS = 11;
/** Where each kind of quest is done. Films help with all that has no place yet. */
const places: readonly Place[] = [
  system('SYS_OPEN_STAR', 'btn_star'),
  system('SYS_OPEN_DAOYUAN', 'btn_daoyan'),
  () => null,
  ({ view }) => view.btn_qiye,
  ({ films }, { filmMgr }) => filmMgr.showFilmNum > 0 && films.firstCell,
  ({ view }) => view.btn_dacall.visible && view.btn_dacall,
  ({ view }) => view.btn_huodong.visible && view.btn_huodong,
  system('SYS_OPEN_SHICHANG', 'box_back_market'),
  system('SYS_OPEN_XUANCHUAN', 'box_back_daoyan'),
  ({ view }) => view.image_qiu,
  ({ view }) => view.box_my_info_1,
  ({ view }) => view.box_back_starprobe,
];

/** Where a hand leads for a quest: the control of the main screen, and what the player has to know if it isn't where the quest is done. */
export interface Lead {
  control: Node;
  tip?: string;
}

/** Leads to where a quest is done, to films as long as that is closed or something is missing, and to the roster when it is too full for another star. Nothing for a place that nobody knows. */
export function pointFor({ big_type, type }: Row<'tb_task'>, hud: Hud, app: GameApp): Lead | undefined {
  const { btn_shot, btn_star } = hud.view;
  const place = places[big_type]?.(hud, app);
  if (!place) return big_type in places ? { control: btn_shot } : undefined;
  if (big_type === SCOUTS && app.starMgr.isFull) return { control: btn_star };
  const tip = lackFor(type, app);
  if (!tip) return { control: place };
  if (!wantsContracts(type, app)) return { control: btn_shot, tip };
  return { control: app.starMgr.isFull ? btn_star : hud.view.box_back_starprobe, tip };
}

/** The friendships that a quest asks for need contracts first, which scouts bring. */
export const wantsContracts = (kind: number, app: GameApp): boolean => kind === kinds.LIKABILITY && !!lackFor(kind, app) && !lackFor(kinds.DRAWS, app);

/** A field that keeps such a quest. */
export type Marker = 'guide_sysopen_star' | 'guide_sysopen_daoyan' | 'guide_sysopen_scb' | 'guide_sysopen_xcb' | 'guide_sysopen_qy' | 'guide_sysopen_zp';

/** Quests whose hand goes on pointing inside a part of the game, until the player has been there: only those that are done in that place. */
export const markers: readonly (readonly [Marker, place: number, quests: readonly number[]])[] = [
  ['guide_sysopen_star', 0, [1, 2, 25]],
  ['guide_sysopen_daoyan', 1, [8, 10, 11, 12]],
  ['guide_sysopen_scb', 7, [15, 30]],
  ['guide_sysopen_xcb', 8, [20, 35]],
  ['guide_sysopen_qy', 3, [5, 7, 14, 19, 24, 29, 34, 39, 43]],
  ['guide_sysopen_zp', 6, [42]],
];

/** Scripts are found by searches. */
const alike: { readonly [kind: number]: number } = { [kinds.SCRIPTS]: kinds.SEARCHES };
const led = markers.flatMap(([, , quests]) => quests);

/** The quest whose hand is known where a quest is done: later ones that ask for the same again are led like the first one of their kind. */
export function lessonOf({ id, type }: Row<'tb_task'>): number {
  if (led.includes(id)) return id;
  const kind = alike[type] ?? type;
  return Template.data.tb_task.find((other) => other?.type === kind)?.id ?? id;
}
