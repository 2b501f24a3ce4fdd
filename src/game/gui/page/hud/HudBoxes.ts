import { Tween } from '../../../../engine';
import { HudPart } from './HudPart';

type Box = 'box_player' | 'box_down' | 'box_right' | 'box_left' | 'box_chat' | 'box_haoli' | 'box_quest' | 'box_award' | 'btn_more' | 'box_xiezhu';

/** Milliseconds in which the boxes slide. */
const SLIDE = 400;
/** How far beyond its own size a box slides away. */
const BEYOND = 100;
/** Each box: along which axis it slides, where it rests, and to which side it leaves from there or, if given, from another place. */
const BOXES: readonly { name: Box; axis: 'x' | 'y'; rest: number; side: 1 | -1; from?: number }[] = [
  { name: 'box_player', axis: 'y', rest: 197, side: -1 },
  { name: 'box_down', axis: 'y', rest: 246, side: 1 },
  { name: 'box_right', axis: 'x', rest: 337, side: 1 },
  { name: 'box_left', axis: 'x', rest: -1, side: -1, from: 0 },
  { name: 'box_chat', axis: 'x', rest: -40, side: -1, from: 0 },
  { name: 'box_haoli', axis: 'x', rest: 158, side: 1 },
  { name: 'box_quest', axis: 'x', rest: 417, side: 1 },
  { name: 'box_award', axis: 'x', rest: 80, side: -1 },
  { name: 'btn_more', axis: 'x', rest: 641, side: 1 },
  { name: 'box_xiezhu', axis: 'x', rest: 13, side: -1 },
];
/** What has no business behind another page. */
const MOVING = ['box_ani', 'box_lane', 'box_lane1', 'box_top_ani'] as const;

/** Menus that open over the town: along which axis they come into their place. One at a time. */
const MENUS = { box_abitity_tip: 'y', box_social: 'y', box_more: 'y', box_fuli: 'x' } as const;
export type Menu = keyof typeof MENUS;
const RISE = 70;

/** The boxes of the screen: they make room for other pages and come back, and some open and close. */
export class HudBoxes extends HudPart {
  /** The boxes are there. */
  _is_show = true;
  /** No page has opened or closed yet. */
  private isfristIn = true;
  private readonly menuRests = Object.fromEntries(Object.entries(MENUS).map(([menu, axis]) => [menu, this.view[menu as Menu][axis]])) as Record<Menu, number>;

  /** Runs whenever a page has opened or closed over the screen. */
  showVisible(): void {
    if (this.isfristIn) this.hud.events.updateZTHDState();
    this.isfristIn = false;
    const covered = this.app.uiRoot.general.isHavePage;
    this.scope.clear(this.showGlows);
    if (covered === this._is_show) this.slide(!covered);
    this.hud.quest.checkExp();
    this.hud.quest.checkGuid(covered);
  }

  private slide(show: boolean): void {
    this._is_show = show;
    for (const { name, axis, rest, side, from = rest } of BOXES) {
      const box = this.view[name];
      const away = from + side * ((axis === 'x' ? box.width : box.height) + BEYOND);
      Tween.stop(box);
      this.scope.tween(box, { [axis]: show ? rest : away }, SLIDE, { ease: 'sineOut' });
    }
    for (const name of MOVING) this.view[name].visible = show;
    if (show) {
      // A hand that has come meanwhile still has to lead the player somewhere.
      if (!this.hud.hasQuestGuid) this.app.guideMgr.stopLeading();
      return this.scope.after(SLIDE, this.showGlows);
    }
    this.hud._eff_sp.visible = false;
    this.closeMenus();
  }

  private readonly showGlows = (): void => {
    this.hud._eff_sp.visible = true;
    this.hud.arrivals.welcome();
  };

  // ---- Menus --------------------------------------------------------------------------------------------------------------

  toggle(menu: Menu): void {
    const box = this.view[menu];
    const open = !box.visible;
    this.closeMenus();
    if (!open) return;
    const axis = MENUS[menu];
    const rest = this.menuRests[menu];
    box.visible = true;
    box[axis] = rest;
    Tween.from(box, { [axis]: rest + RISE }, 500, { ease: 'elasticOut' });
  }

  closeMenus(): void {
    for (const menu of Object.keys(MENUS) as Menu[]) {
      Tween.stop(this.view[menu]);
      this.view[menu].visible = false;
    }
  }
}
