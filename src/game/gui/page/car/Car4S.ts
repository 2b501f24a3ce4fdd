/*
 * Shows the car's present stage beside the next one, with the materials that the rise costs, and a
 * list of all stages above zero. Opening the tab fills the list and subscribes to the star, the
 * items and the diamonds; later changes come in through these. A tap on the button checks the cost
 * and sends a request, but draws nothing itself. The new stage shows when the star reports its
 * change, which is told from other changes by comparing with the stage shown last. The list's
 * cells read the star and stage back from this tab when they are drawn.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { carStage } from '../../../data/car/carRules';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { Star } from '../../../object/Star';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { CommonUsePage } from '../common/CommonUsePage';
import { Car4SRender } from './Car4SRender';
import { carPicture, showStageMarks } from './carLook';
import { CarTab } from './CarTab';
import { MaterialRow } from './MaterialRow';

const POOR = 684;
const BLOCK_NEEDED = 685;
const TOP_REACHED = 686;
const BLOCK = 468;
/** Ways to materials: the film festival and the supply station, which alone has the finest ones. */
export const SUPPLIES = 6;
/**
 * The garage uses these ways too, for materials that are also sold one by one.
 */
export const SOURCES = [5, SUPPLIES];
/** Where the present stage stands beside the next one, and alone. */
const BESIDE = 20;
const ALONE = 200;

/** The dealership: lets the car rise to its next stage, for materials. */
export class Car4S extends CarTab {
  /**
   * Made at the first opening and kept for later ones.
   */
  private materials: MaterialRow | undefined;
  /**
   * The stage shown last. A star changes for other reasons too, and this tells a rise from those.
   */
  private _curJJLevel = 0;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    attach(scope, view, view.box_4S);
    this.materials ??= new MaterialRow(app, numbered(view, 'image_4SGrid'));
    this._curJJLevel = this.stage;
    view.list_4S.makeCell = () => new Car4SRender(app, this);
    // Stage 0 is where a car begins and brings nothing, so it gets no cell. With levels in order,
    // stage n stands at index n - 1: stage 3 scrolls to index 2, and stage 0 is held at 0.
    view.list_4S.array = Template.data.tb_jinjie.filter(({ level }) => level > 0);
    softEdges(scope, view.list_4S);
    scope.on(this.star, Star.CHANGED, () => this.updateJJLevel());
    scope.on(app.itemMgr, ItemMgr.CHANGED, () => this.updateInfo());
    scope.slot(app.player, PLAYERDATA_INT_DIAMOND, () => this.updateInfo());
    scope.click(view.btn_4SBuy, () => this.onClick());
    this.updateInfo();
    view.list_4S.scrollToIndex(Math.max(0, this.stage - 1));
    slideCells(scope, view.list_4S);
  }

  /** The star, and the stage that the car has reached, for the cells. */
  get reached(): { star: Row<'tb_star'>; stage: number } {
    // Read anew at each call, so a refresh of the list is enough to recolour the cells after a
    // rise.
    return { star: this._temp, stage: this.stage };
  }

  /** The car has risen: that is a reason for a page, and a new skin waits in the garage. */
  private updateJJLevel(): void {
    const { _app: app, stage, index } = this;
    if (stage !== this._curJJLevel) {
      // Stored first, so that a further change of the star at the same stage opens no second page.
      this._curJJLevel = stage;
      app.uiRoot.general.open(PageDef.ZUOJIA_SJ_SUCC, (page) => page.setData(index));
      // Not every stage has to bring a skin; without a match no flag is set.
      const skin = Template.data.tb_skin.find(({ lim_jinjie }) => lim_jinjie === stage);
      if (skin) app.localStorageMgr.setCarNewSkinFlag(index, skin.id);
      this._view.list_4S.refresh();
      this._view.list_4S.scrollToIndex(Math.max(0, stage - 1));
    }
    this.updateInfo();
  }

  private updateInfo(): void {
    const { _view: view, _app: app, stage, skin } = this;
    const [present, next] = [carStage(stage), carStage(stage + 1)];
    const name = Template.getSkinTempById(skin)?.name ?? '';
    view.image_4SCur.skin = view.image_4SNext.skin = carPicture(skin);
    // Without a row for the stage the rest stays as it was; the pictures above depend on the skin
    // alone.
    if (!present) return;
    showStageMarks(app, numbered(view, 'image_4SCurStar'), present.stars);
    view.label_4SCur.text = `${name} ${present.name}`;
    this.materials!.show(present.cailiao);

    // The block that the present stage asks for before the car may leave it. Reaching it is
    // enough: with a limit of 5, block 5 passes and block 4 is late.
    const block = Template.getJiequTempById(present.lim_jinjie);
    const late = this.player.GetCurJieQu() < present.lim_jinjie;
    view.box_4SNext.visible = view.image_Arrow.visible = view.box_4SCL.visible = !!next;
    view.box_4SCur.x = next ? BESIDE : ALONE;
    // The button and the limit box exclude each other. The box shows for two reasons, the top
    // stage or a block not yet reached, and the text below follows the same two cases.
    view.btn_4SBuy.visible = !!next && !late;
    view.box_4SLimit.visible = !view.btn_4SBuy.visible;
    if (!next) view.label_4SLimit.text = L.GetLang(TOP_REACHED);
    else {
      showStageMarks(app, numbered(view, 'image_4SNextStar'), next.stars);
      view.label_4SNext.text = `${name} ${next.name}`;
      const place = block ? L.GetLang(BLOCK, EnumToString.getBlockNameByType(block.type, this.player.GetArea()), block.gear) : '';
      if (late) view.label_4SLimit.text = L.GetLang(BLOCK_NEEDED, HtmlFormat.addHtmlColor(place, TeaStyle.COLOR_GREEN));
    }
  }

  private onClick(): void {
    const { _app: app, _view: view, index } = this;
    const { uiRoot, itemMgr, network } = app;
    const { player } = this;
    // A flat list of ids and counts. The first pair is looked at alone, because missing diamonds
    // lead to the recharge page, while other missing materials lead to the ways of getting them.
    const cost = carStage(this.stage)?.cailiao ?? [];
    const [currency, diamonds] = cost;
    if (currency === item.diamonds && player.GetDiamond() < diamonds) {
      uiRoot.topUnder.showTip(L.GetLang(POOR));
      uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    } else if (!itemMgr.checkItemCount(cost, BAG_TYPE_CAILIAO))
      uiRoot.general.open(PageDef.STUFF_GET_PATH_PAGE, (page) => (page.data = SOURCES), { previous: view });
    else this.scope.pay(() => network.call_upgrade_mount_stage(index));
  }
}
