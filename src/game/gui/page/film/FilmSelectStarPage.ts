import { Tween, type Node } from '../../../../engine';
import type { PaiShe_MXXZUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EXTRA, ownBonds, rolesOf } from '../../../data/film/filmCast';
import { guideSteps } from '../../../data/guide/guideSteps';
import { item } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { FilmMgr } from '../../../managers/FilmMgr';
import { FILM_STATE_ADD_STAR, PLAYERDATA_INT_DOLLAR } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { bonusesOf } from './castBonuses';
import { CastChallenge } from './CastChallenge';
import { CastList } from './CastList';
import { CastRole } from './CastRole';
import { CastSummary } from './CastSummary';
import { keepFilmBar } from './filmBar';
import { FilmAttrAdd } from './FilmAttrAdd';
import type { PosInfo, SelectRender } from './SelectRender';

const { GUID_TYPE_16 } = guideSteps;

/** Most roles of a script. */
const MAX_NUM = 5;
/** Where the roles stand, by how many there are. */
// prettier-ignore
const PLACES: Record<number, [x: number, y: number][]> = {
  1: [[0, 0]],
  2: [[73, 234], [361, 234]],
  3: [[91, 0], [379, 0], [233, 341]],
  4: [[91, 0], [379, 0], [91, 341], [379, 341]],
  5: [[91, 0], [379, 0], [0, 341], [233, 341], [466, 341]],
};
/** Where the stage stands, with two alone on it, and while a list is open. */
const STAGE = { x: 7, y: -20, scaleX: 1, scaleY: 1 };
const NEAR = { x: -74, y: -100, scaleX: 1.3, scaleY: 1.3 };
const ASIDE = { x: 117, y: -20, scaleX: 0.65, scaleY: 0.65 };

/** Milliseconds that a bonus of a star shows. */
const BONUS = 2000;
/** Tip: the challenge has lent this star. */
const LENT = 758;

/** Lets the player put stars into the roles of the film. */
export class FilmSelectStarPage extends Page<PaiShe_MXXZUI> {
  protected override scene = 'PaiShe_MXXZUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _isTweenOpen = false;

  private script: Row<'tb_juben'> | null = null;
  private readonly cast: PosInfo[] = Array.from({ length: MAX_NUM }, (_, pos) => ({ pos, starId: 0 }));
  private roles: CastRole[] = [];
  private list!: CastList;
  private summary!: CastSummary;
  /** The role whose list is open; -1 for none. */
  private openRole = -1;
  /** Who was cast last. */
  private latest = 0;
  private bonuses: FilmAttrAdd | undefined;

  override init(): void {
    super.init();
    const { view } = this;
    this.roles = numbered(view, 'player').map((role) => new CastRole(this._app, this.scope, role));
    this.list = new CastList(this._app, this.scope, view);
    this.summary = new CastSummary(this._app, this.scope, view);
  }

  setData(script: number): void {
    this.script = Template.getJubenTempById(script);
  }

  /** Who is in the film so far, the extra as often as they play. */
  get selectIds(): number[] {
    return this.cast.flatMap(({ starId }) => starId || []);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, script } = this;
    const { filmMgr, uiRoot } = app;
    keepFilmBar(app, scope, { ...view, dollars: view.txt_dollar, expectation: view.txt_diamond });
    scope.slot(app.player, PLAYERDATA_INT_DOLLAR, () => this.summary.showFee());
    scope.on(filmMgr, FilmMgr.SELECT_STAR_EVENT, (role: number, star: number) => this.castStar(role, star));
    scope.on(filmMgr, FilmMgr.FRIEND_ZHULI, () => this.welcomeFriend());
    scope.click(view.btn_play, () => this.start());
    scope.click(view.btn_close1, () => this.back());
    scope.pick(view.image_black, () => this.closeList());
    scope.click(view.btn_juben, () => void (script && uiRoot.general.open(PageDef.FILM_SCRIPT_DETAILS_PAGE, (page) => page.setData(script.id))));
    scope.add(() => this.bonuses?.destroy());
    this.roles.forEach(({ view: role }, place) => {
      role.visible = false;
      for (const control of [role.btn_add, role.image_ava]) scope.click(control, () => this.openList(place));
    });
    view.box_list.visible = view.box_lable.visible = view.box_no.visible = false;
    if (script) this.setStage(script);
    for (const part of this.cast.slice(0, this.count)) part.starId ||= filmMgr.lentFor(part.pos);
    new CastChallenge(app, view).open(scope);
    this.showCast();
    view.box_base.visible = false;
    appear(scope, view.box_base, { duration: 400, ease: 'sineOut', delay: 300, end: () => this.explain() });
  }

  // ---- The stage ----------------------------------------------------------------------------------------------------------

  private setStage(script: Row<'tb_juben'>): void {
    const places = PLACES[rolesOf(script)] ?? [];
    Object.assign(this.view.box_base, this.stage);
    places.forEach((place, role) => {
      const { view } = this.roles[role];
      view.visible = true;
      view.moveTo(...place);
      this.roles[role].describe(script, role);
    });
  }

  /** Two people don't get lost on an empty floor. */
  private get stage(): typeof STAGE {
    return this.count > 2 ? STAGE : NEAR;
  }

  /** The first role explains itself, once. */
  private explain(): void {
    const { filmMgr } = this._app;
    if (filmMgr.show_label && this.openRole < 0 && !this.cast[0].starId) appear(this.scope, this.view.player0.box_label, { ease: 'sineOut' });
    filmMgr.show_label = false;
  }

  private showCast(): void {
    const { selectIds } = this;
    this.cast.slice(0, this.count).forEach(({ starId }, role) => {
      this.roles[role].show({
        starId,
        isNew: starId > 0 && starId === this.latest,
        bound: starId > 0 && ownBonds(selectIds, starId).length > 0,
      });
    });
    this.latest = 0;
    if (this.script) this.summary.show(this.script, this.cast);
  }

  private get count(): number {
    return this.script ? rolesOf(this.script) : 0;
  }

  // ---- The choice of a star -----------------------------------------------------------------------------------------------

  private openList(role: number): void {
    const { _app: app, view, script } = this;
    if (!script || role === this.openRole) return;
    if (app.filmMgr.isPveNpc(this.cast[role].starId)) return app.uiRoot.topUnder.showTip(L.GetLang(LENT));
    this.openRole = role;
    this.bonuses?.clear();
    const { box_base, image_black, box_start, player0 } = view;
    image_black.visible = true;
    image_black.noInput = false;
    // Only this role stays in the light.
    box_base.addChild(image_black, this.roles[role].view);
    this.roles[role].view.image_guang.visible = true;
    player0.box_label.visible = box_start.visible = false;
    this.moveStage(ASIDE, 350);
    this.list.open(script, this.cast, role);
  }

  private closeList(): void {
    const { view, scope, openRole } = this;
    if (openRole < 0) return;
    this.openRole = -1;
    this.roles[openRole].view.image_guang.visible = false;
    this.moveStage(this.stage, 500);
    view.box_start.visible = true;
    // The next role can be tapped while the light comes back.
    view.image_black.noInput = true;
    this.list.close(() => (view.image_black.visible = false));
    // Now one of them leaves the page, and the other begins the film.
    for (const button of [view.btn_close1, view.btn_play]) scope.turned(button);
  }

  private moveStage(goal: typeof STAGE, duration: number): void {
    Tween.stop(this.view.box_base);
    this.scope.tween(this.view.box_base, goal, duration, { ease: 'sineOut' });
  }

  /** A star has one role at most; the extra plays as many as they like. */
  private castStar(role: number, star: number): void {
    if (role !== this.openRole) return;
    for (const part of this.cast) {
      if (part.pos === role) part.starId = star;
      else if (part.starId === star && star !== EXTRA) part.starId = 0;
    }
    this.latest = star;
    this.closeList();
    this.scope.after(400, () => {
      this.showCast();
      this.showBonuses(role, star);
    });
  }

  /** Tells what a new star brings, unless that of the last one is still being told or the player looks for the next already. */
  private showBonuses(role: number, star: number): void {
    const entries = bonusesOf(this._app, { script: this.script!, role, star, cast: this.selectIds });
    if (!entries.length || this.bonuses?.destroyed === false || this.listOpen) return;
    const bonuses = (this.bonuses = this.view.addChild(Object.assign(new FilmAttrAdd(this._app), { y: 360 })));
    bonuses.setData(entries);
    this.scope.after(BONUS * entries.length, () => bonuses.clear());
  }

  // ---- On to the next page ------------------------------------------------------------------------------------------------

  private start(): void {
    const { filmMgr, uiRoot } = this._app;
    const { player } = this;
    // The cast is chosen, and friends are about to come.
    if (player.GetFilmState() !== FILM_STATE_ADD_STAR) return;
    if (this.summary.fee > player.GetDollar()) filmMgr.canGetFreeMoney();
    else if (this.selectIds.length >= this.count) this.selectEnd();
    else uiRoot.general.open(PageDef.FILM_SELECT_WARNING, (page) => page.setData(() => this.selectEnd()));
  }

  /** Sends the cast; the extra plays what nobody else does. */
  private selectEnd(): void {
    const { uiRoot, network, guideMgr } = this._app;
    const cast = this.cast.slice(0, this.count).map(({ starId }) => starId || EXTRA);
    const { player } = this;
    const { fee } = this.summary;
    const isSent = this.scope.request(
      () => network.call_film_add_star(JSON.stringify(cast)),
      () => player.GetFilmState(),
      () => uiRoot.top.moneyCommonEffect([item.dollars, fee], CommonShowEff.TYPE_USE_MONEY, this.view.btn_play),
    );
    if (!isSent) return;
    if (guideMgr.yindao_id <= GUID_TYPE_16) guideMgr.addYinDao(GUID_TYPE_16);
  }

  private back(): void {
    if (this.openRole >= 0) this.closeList();
    else this.close();
  }

  /** Friends offer their stars: that comes next. */
  private welcomeFriend(): void {
    const { uiRoot } = this._app;
    const { player } = this;
    if (!player.GetFilmAllHelpInfo()) return;
    appear(this.scope, this.view.image_friend);
    this.scope.after(1000, () => {
      uiRoot.general.open(PageDef.FILM_FRIEND_HELP, undefined, { previous: this.view });
      this.close();
    });
  }

  // ---- What the tutorial points at ----------------------------------------------------------------------------------------

  get begun(): boolean {
    return this.selectIds.length > 0;
  }

  get listOpen(): boolean {
    return this.openRole >= 0;
  }

  /** The button of the first role that nobody plays, once the player has seen what the last star brings. */
  get freeRole(): Node | null {
    if (this.bonuses?.destroyed === false) return null;
    const role = this.cast.slice(0, this.count).findIndex(({ starId }) => !starId);
    return this.roles[role]?.view.btn_add ?? null;
  }

  /** The first star of the open list who has no role: their button, since a light around the whole row would cover half of the screen. */
  get freeStar(): Node | null {
    return (this.view.list.cells as SelectRender[]).find(({ view }) => view.box_pick.visible)?.view.box_pick ?? null;
  }
}
