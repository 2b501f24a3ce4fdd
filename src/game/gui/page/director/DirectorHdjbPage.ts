/*
 * Presents the result of a search and offers to search again. setData() has to bring the pair of
 * item id and count before onOpen() reads it. An item of the script type shows its poster, marks
 * and title, any other item its icon, count and name; the chosen box then fades in, followed by
 * the buttons and at last the way out. Searching again goes through searchScript(), and a later
 * result opens its own page unless the director's main page is there to take it.
 */
import { SCRIPT_FOUND } from '../../../../hanlder/results';
import type { DaoYan_HDJBUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template, type Row } from '../../../data/Template';
import { ITEM_TYPE_JUBEN } from '../../../object/ItemField';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { posterOf } from '../../component/scriptCard';
import { showMarks } from '../../component/starHead';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { PageDef } from '../../PageDef';
import { searchScript, showSearchPrice } from './searchScript';

const NONE_LEFT = 143;
/** Milliseconds until the buttons come. */
const BUTTONS = 700;
/** Milliseconds until the page can be left. */
const STAY = 1000;

/** What a search has found: a script, or something else that lay there. */
export class DirectorHdjbPage extends Page<DaoYan_HDJBUI> {
  protected override scene = 'DaoYan_HDJBUI' as const;
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private found: readonly number[] = [];

  setData(found: readonly number[]): void {
    this.found = found;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const [id, count] = this.found;
    const row = Template.getItemTempById(id);
    // An id without an item row, as with an empty result, closes the page before anything is drawn
    // or subscribed.
    if (!row) return this.close();
    const script = row.type === ITEM_TYPE_JUBEN ? Template.getJubenTempById(row.pos) : null;
    // Both boxes start hidden, so that just the one passed to appear() below comes into view.
    view.box_film.visible = view.box_item.visible = view.btn_close.visible = false;
    if (script) this.showScript(script);
    else {
      const grid = new TemplateInfoGrid<Row<'tb_item'>>(app).init(view.img_item);
      grid.setData(row, count);
      view.txt_item.text = row.name;
    }
    appear(scope, script ? view.box_film : view.box_item, {
      delay: 200,
      duration: 500,
      // The effect starts after 200 + 500 = 700 ms, the moment at which the buttons begin to
      // appear.
      end: () => view.addChild(new LiHuaEffect()).Play(),
    });
    const price = (): void => showSearchPrice(app, view.img_cost, view.txt_cost, { enough: '#ffffff', missing: '#ff8080' });
    scope.money(price);
    price();
    appear(scope, view.box_btn, { delay: BUTTONS, duration: 200 });
    // One assignment sets both ways out, so neither works before the other.
    scope.after(STAY, () => (view.btn_close.visible = this._isClick_black = true));
    scope.click(view.btn_continue, () => this.goOn());
    // The tab hears it as well, where it is open.
    scope.result(
      SCRIPT_FOUND,
      (found) => void (app.uiRoot.general.isOpened(PageDef.DIRECTOR_MAIN_PAGE) || app.uiRoot.general.open(PageDef.DIRECTSX, (page) => page.setData(found))),
    );
  }

  private showScript(script: Row<'tb_juben'>): void {
    const { view, _app: app } = this;
    view.img_poster.skin = posterOf(app, script);
    showMarks(app, numbered(view, 'star'), script.stars);
    // The name may hold several parts parted by '|'; 'A|B' shows as 'A' between the two language
    // texts.
    view.txt_film.text = L.GetLang(171) + script.name.split('|')[0] + L.GetLang(172);
  }

  private goOn(): void {
    const { uiRoot } = this._app;
    // The page stays open when searchScript() returns false, so the tip is seen over it.
    if (searchScript(this._app, () => uiRoot.topUnder.showTip(L.GetLang(NONE_LEFT)))) this.close();
  }
}
