/*
 * Lays out the atlas of stars in sections and handles taps on its cards. fill() sorts the
 * sections, then places titles and cards from top to bottom, taking both from pools that grow as
 * needed. enter() adds the motion and the scrolling; it reads the entries that fill() has put into
 * the cells and so has to come after it. A change of the roster repeats both, a reconnection only
 * the filling.
 */
import type { MingXingUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { StarRoster } from '../../../managers/StarRoster';
import { PLAYERDATA_INT_UINT160 } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { createView } from '../../base/createView';
import { TabBox } from '../../base/TabBox';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { attach } from '../../base/attach';
import { buyPlace } from './buyPlace';
import { StarTuJianRender } from './StarTuJianRender';

/** Sections by star marks, and their measures. */
const SECTIONS = [6, 5, 4, 3];
const TITLE = 56;
const CELL = { width: 205, height: 250, columns: 3 };
/** So many cells pop up when the tab opens. */
const POPPING = 12;
/** So many of them stand before the first star who can be signed. */
const BEFORE = 3;
/** Milliseconds between accepted taps. */
const PAUSE = 400;
const ROSTER_FULL = 491;

/** Everybody there is, section by section. Contracts that are complete sign their stars here. */
export class StarTuJian extends TabBox<MingXingUI> {
  /**
   * Cells are numbered through all sections, not within one, and are used again by each fill().
   */
  private cells: StarTuJianRender[] = [];
  private titles: ReturnType<typeof createView<'component.MingXingLieBiaoT_3UI'>>[] = [];

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    attach(scope, view, view.box_tujian);
    view.box_tujian_head.visible = true;
    scope.add(() => (view.box_tujian_head.visible = false));
    scope.click(view.btn_tujian_grid, () => void (scope.accepts(PAUSE) && buyPlace(app)));
    scope.slot(app.player, PLAYERDATA_INT_UINT160, () => this.showCount());
    scope.on(app.starMgr, StarRoster.CHANGED, () => {
      this.fill();
      this.enter();
    });
    scope.add(() => {
      for (const part of [...this.cells, ...this.titles]) part.destroy();
      // The pools must be emptied too, or the next opening would find destroyed cells and titles
      // and use them again.
      this.cells = [];
      this.titles = [];
    });
    this.fill();
    this.enter();
    softEdges(scope, view.panel_tu);
  }

  private showCount(): void {
    const { starMgr } = this._app;
    const { player } = this;
    this._view.txt_tujian_count.text = `${starMgr.starList.length}/${player.GetStarGrid()}`;
  }

  override onReconnect(): void {
    this.fill();
  }

  private fill(): void {
    const { _app: app } = this;
    this.showCount();
    let count = 0;
    let y = 0;
    // Sections in which nobody is signed and nothing begun come last.
    const sections = SECTIONS.map((marks) => ({ marks, stars: app.starMgr.allStars(marks) }));
    // Only the first entry speaks for its section. This relies on allStars() putting signed or
    // begun stars first, and on no section being empty.
    const begun = ({ stars: [first] }: (typeof sections)[number]): number => Number(first.is_have || first.sui_count > 0);
    // Sorting is stable, so equal sections keep their order by marks: if only 5 and 3 are begun,
    // the result is 5, 3, 6, 4.
    sections.sort((one, other) => begun(other) - begun(one));
    sections.forEach(({ marks, stars }, section) => {
      const title = this.titleAt(section);
      title.img_title.skin = `${Path.ui}mingxingliebiao/tu_mxdj_${marks - 2}.png`;
      title.y = y;
      stars.forEach((entry, place) => {
        const cell = this.cellAt(count++);
        // Places the middle of a cell. The fifth star of a section at y 0 is in column 1 and row
        // 1, which gives x 307.5 and y 431.
        cell.moveTo(((place % CELL.columns) + 0.5) * CELL.width, y + TITLE + (Math.floor(place / CELL.columns) + 0.5) * CELL.height);
        cell.dataSource = entry;
      });
      // An incomplete row takes its full height: seven stars need three rows, so the next section
      // begins 806 pixels further down.
      y += TITLE + Math.ceil(stars.length / CELL.columns) * CELL.height;
    });
  }

  private titleAt(place: number): (typeof this.titles)[number] {
    return (this.titles[place] ??= this._view.panel_tu.addChild(createView('component.MingXingLieBiaoT_3UI')));
  }

  private cellAt(place: number): StarTuJianRender {
    const present = this.cells[place];
    if (present) return present;
    const cell = (this.cells[place] = this._view.panel_tu.addChild(new StarTuJianRender(this._app)));
    // Bound once, when the cell is made. As cells change their stars, choose() reads the entry at
    // the time of the tap.
    this.scope.click(cell, () => this.choose(cell));
    return cell;
  }

  /** Cards pop up one after the other, around the first star who can be signed. The first row is there from the beginning. */
  private enter(): void {
    const { scope, cells, _view: view } = this;
    const first = cells.findIndex(({ entry }) => entry.qian);
    const last = Math.max(0, cells.length - POPPING);
    // With 20 cells the last start is 8: a first signable star at 10 gives 8, one at 5 gives 2,
    // and none at all (-1) gives 0.
    const start = first > last ? last : Math.max(0, first - BEFORE);
    cells.slice(start + CELL.columns, start + POPPING).forEach((cell, place) => appear(scope, cell, { duration: 80, ease: 'sineOut', delay: 50 * place }));
    // Aims 300 pixels above the upper edge of the card, whose y is its middle.
    if (first >= 0) scope.after(200, () => view.panel_tu.scrollTo(cells[first].y - CELL.height / 2 - 300, 200));
  }

  private choose({ entry }: StarTuJianRender): void {
    const { starMgr, uiRoot, network } = this._app;
    const { id, is_have, qian } = entry;
    // A full roster is refused before any request is sent.
    if (qian && starMgr.isFull) return uiRoot.topUnder.showTip(L.GetLang(ROSTER_FULL));
    if (qian) return void this.scope.pay(() => network.call_hecheng_star(id));
    // Ids count from 1 and roster indexes from 0, so id 7 is looked up at 6. An unsigned star
    // isn't in the roster and gets a Star made for the page.
    const star = is_have ? starMgr.getStarBYIndex(id - 1)! : starMgr.creatNewStar(id);
    uiRoot.general.open(PageDef.STAR_XIANGQING, (page) => page.setData(star), { previous: this._view });
  }
}
