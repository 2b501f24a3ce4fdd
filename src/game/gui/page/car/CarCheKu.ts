/*
 * Lists all skins of the car in a looping carousel, with a strip of small previews that slides
 * along with it. The skins are ranked by whether they are owned or can be bought, and the selected
 * one decides the materials, the hints and the buttons below. A change in the number of owned
 * skins rebuilds and sorts everything; any other change of the star or the items redraws the
 * selected skin's details alone. Buying and using send requests, and the pages that celebrate them
 * open when the results arrive. The cells ask this tab which skins are owned.
 */
import { Carousel } from '../../../../engine';
import { SKIN_BOUGHT, SKIN_CHANGED } from '../../../../hanlder/results';
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { attach } from '../../base/attach';
import { createView } from '../../base/createView';
import { numbered } from '../../base/numbered';
import { attributePicture } from '../../component/AttributeGains';
import { PageDef } from '../../PageDef';
import { SOURCES, SUPPLIES } from './Car4S';
import { CarCheKuRender } from './CarCheKuRender';
import { CarSkinPage } from './CarSkinPage';
import { CarTab } from './CarTab';
import { MaterialRow } from './MaterialRow';

type Skin = Row<'tb_skin'>;

const LATE = 461;
const OWNED_ALREADY = 692;
const STAGE_BRINGS = 691;
const OWNED = 693;
const BLOCK_NEEDED = 694;
const VIP_NEEDED = 695;
const RED = '#ff0000';
/** Materials that are sold one by one. */
const SOLD: readonly number[] = [item.carPart, item.carEngine];
/** Pixels from one preview to the next. */
const PREVIEW = 106;
/** So many of the first ones follow the last, as they do among the skins themselves. */
const AGAIN = 6;

/** The garage: all skins of the car, to buy and to use. */
export class CarCheKu extends CarTab {
  private _list!: Carousel;
  private materials: MaterialRow | undefined;
  /**
   * With 10 skins this makes 16 previews, the last six repeating the first, so that the strip has
   * no gap at its end when the carousel loops.
   */
  private previews = Array.from({ length: Template.data.tb_skin.length + AGAIN }, () => createView('component.ZuoJiaT_CK1UI'));
  /**
   * The skins in the order on screen. The carousel's index counts in this list, not in the table.
   */
  private shown: Skin[] = [];
  /** What shows, to know what a change of the star means. */
  private owned: number[] = [];
  /** The skin to stay with when everything is drawn anew; -1 for none. */
  private _skipID = -1;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    attach(scope, view, view.box_CK);
    this.materials ??= new MaterialRow(app, numbered(view, 'image_CKGrid'));
    this.previews.forEach((preview, place) => view.box_CKPreView.addChild(preview).moveTo(PREVIEW * place, 0));
    this._list = view.panel_CK.addChild(new Carousel({ makeCell: () => new CarCheKuRender(app, this), otherScale: 0.95, space: 10, loop: true }));
    this._list.moveTo((view.panel_CK.width - this._list.width) / 2, 0);
    // The carousel is built anew at each opening, so the old one has to go with the scope; the
    // previews are kept and placed again.
    scope.add(() => this._list.destroy());
    scope.on(this._list, 'change', () => this.onListChanged());
    // As many skins as before means that something else has changed, such as the skin in use. Then
    // the order stays and the player's selection with it.
    scope.on(this.star, Star.CHANGED, () => (this.star.getCarList().length === this.owned.length ? this.onListChanged() : this.updateStarInfo()));
    scope.on(app.itemMgr, ItemMgr.CHANGED, () => this.onListChanged());
    scope.click(view.btn_CKBuy, () => this.buy());
    scope.click(view.btn_Use, () => scope.take(() => app.network.call_use_mount_skin(this.index, this.selected.id)));
    const { general } = app.uiRoot;
    scope.result(SKIN_BOUGHT, (skin) => void general.open(PageDef.ZUOJIA_SKIN, (page) => page.setData(CarSkinPage.TYPE_BUY_SUCC, skin, this.index)));
    scope.result(
      SKIN_CHANGED,
      ([old, skin]) => void general.open(PageDef.ZUOJIA_SKIN, (page) => page.setData(CarSkinPage.TYPE_CHANGE_SUCC, skin, this.index, old)),
    );
    this.updateStarInfo();
  }

  get row(): Row<'tb_star'> {
    return this._temp;
  }

  owns(skin: Skin): boolean {
    return this.owned.includes(skin.id);
  }

  private canBuy(skin: Skin): boolean {
    // A skin without materials cannot be bought, since a stage of the car brings it. Without this
    // check an empty cost could pass as one that is met.
    return !this.owns(skin) && skin.cailiao.length > 0 && this.holds(skin);
  }

  private holds({ cailiao }: Skin): boolean {
    return this._app.itemMgr.checkItemCount(cailiao, BAG_TYPE_CAILIAO);
  }

  private get selected(): Skin {
    return this.shown[this._list.selectIndex];
  }

  /** Skins that can be bought now come first, those that the car has last. */
  private getShowData(): Skin[] {
    // 0 can be bought now, 1 is out of reach, 2 is owned; within a rank the table's own order
    // value decides.
    const rank = (skin: Skin): number => (this.owns(skin) ? 2 : this.canBuy(skin) ? 0 : 1);
    // Sorting works in place, so a copy is sorted: the table is shared and must keep its order.
    return [...Template.data.tb_skin].sort((one, other) => rank(one) - rank(other) || one.order - other.order);
  }

  private updateStarInfo(): void {
    const { _view: view, _temp: row, star } = this;
    const skins = Template.data.tb_skin;
    // Has to come before the sorting, which asks for owned skins through this list.
    this.owned = star.getCarList();
    this.shown = this.getShowData();
    view.label_CKName.text = star.starAllName;
    view.label_CKHave.text = L.GetLang(OWNED, this.owned.length, skins.length);
    const [type, value] = star.getCarSkinAttr();
    view.image_CKIcon.skin = attributePicture(type);
    view.label_CKAttr.text = `+${value}`;
    view.image_CKHead.skin = `${Path.icon}item_${row.item_id}.png`;
    // Picks the skin to stop at: the one just bought, else the first that can be bought, else the
    // first not owned, else the one in use. These look through the table, so "first" means table
    // order and not the order on screen.
    const wanted =
      skins.find(({ id }) => id === this._skipID) ??
      skins.find((skin) => this.canBuy(skin)) ??
      skins.find((skin) => !this.owns(skin)) ??
      skins.find(({ id }) => id === this.skin);
    // Holds for one redraw; the next one chooses afresh.
    this._skipID = -1;
    this._list.array = this.shown;
    // Without a match the index would be -1, so the first skin is taken.
    this._list.selectIndex = Math.max(0, this.shown.indexOf(wanted!));
    this.previews.forEach((preview, place) => {
      // The remainder wraps the extra previews round: with 10 skins, place 12 shows skin 2 of the
      // list.
      const { id, quality, figure } = this.shown[place % this.shown.length];
      preview.image_Mask.visible = !this.owned.includes(id);
      preview.image_Quality.skin = `${Path.ui}tongyong/pzk_${quality}.png`;
      preview.image_Icon.skin = `${Path.ui}zuojia_che/${figure}_s.png`;
    });
    this.onListChanged();
  }

  private onListChanged(): void {
    const { _view: view, selected, scope } = this;
    // Called for a new selection and for changes around it alike, so everything here is derived
    // from the selected skin. The materials and the words about a stage take turns, by whether the
    // skin has a cost.
    view.box_CKCL.visible = !this.owns(selected);
    view.box_CKGrid.visible = selected.cailiao.length > 0;
    view.label_CKDefault.visible = !view.box_CKGrid.visible;
    // Stage rows are numbered one above their level: a skin of stage 3 is described by row 4.
    const stage = Template.getJinjieTempById(selected.lim_jinjie + 1);
    if (stage) view.label_CKDefault.text = L.GetLang(STAGE_BRINGS, stage.stars, stage.name);
    this.materials!.show(selected.cailiao);
    // Moves the strip left until the selected preview stands first: index 3 gives -318.
    scope.tween(view.box_CKPreView, { x: -PREVIEW * this._list.selectIndex }, 200, { ease: 'sineOut' });
    this.updateBtnState();
  }

  private updateBtnState(): void {
    const { _view: view, _app: app, selected } = this;
    const { stageMgr } = app;
    const { player } = this;
    const owned = this.owns(selected);
    const used = selected.id === this.skin;
    view.image_CKUsed.visible = owned && used;
    // At most one of the two buttons shows, because using asks for an owned skin and buying for
    // one not owned. An owned skin in use has neither, but its mark.
    view.btn_Use.visible = owned && !used;
    view.btn_CKBuy.visible = !owned && selected.cailiao.length > 0;
    const late = player.GetCurJieQu() < selected.lim_jiequ;
    // The VIP hint matters while the first missing material is one that is sold singly; with
    // nothing missing, the 0 stands for no such material.
    const isOffered = player.GetVip() < selected.lim_vip && SOLD.includes(this.missing ?? 0);
    view.label_CKTips.visible = !owned && (late || isOffered);
    // A block not yet reached outweighs the VIP level when both are lacking.
    view.label_CKTips.text = late ? L.GetLang(BLOCK_NEEDED, stageMgr.getBlockGearName(selected.lim_jiequ)) : L.GetLang(VIP_NEEDED, selected.lim_vip);
    view.label_CKTips.color = RED;
  }

  /** The first material that the player lacks for the selected skin. */
  private get missing(): number | undefined {
    return this._app.itemMgr.missing(this.selected.cailiao, BAG_TYPE_CAILIAO);
  }

  private buy(): void {
    const { _app: app, _view: view, selected, index, missing } = this;
    const { uiRoot, network } = app;
    const { player } = this;
    const { general, topUnder } = uiRoot;
    // The block comes first: without it, nothing about materials or price is worth telling.
    if (player.GetCurJieQu() < selected.lim_jiequ) return topUnder.showTip(L.GetLang(LATE));
    if (this.owns(selected)) return topUnder.showTip(L.GetLang(OWNED_ALREADY));
    if (missing) {
      const isSold = SOLD.includes(missing);
      // The purchase of single materials is open from the skin's VIP level on. Below it the player
      // sees the ways to get them; a material not sold singly leads to the supply station alone.
      if (isSold && player.GetVip() >= selected.lim_vip) general.open(PageDef.ITEM_BUY_PAGE, (page) => page.setData(missing));
      else general.open(PageDef.STUFF_GET_PATH_PAGE, (page) => (page.data = isSold ? SOURCES : [SUPPLIES]), { previous: view });
      return;
    }
    // An owned skin is sorted to the end, so without this note the next redraw would jump to
    // another one. It is set only when the payment call reports that it went ahead.
    if (this.scope.pay(() => network.call_buy_mount_skin(index, selected.id))) this._skipID = selected.id;
  }
}
