import { SceneView } from '../../../../engine';
import type { MingXing_hqtjUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { createView } from '../../base/createView';
import { atlas, Page } from '../../base/Page';
import { softEdges } from '../../component/softEdges';
import { materialWays } from './materialWays';

/** Height of a row. */
const ROW = 121;

/** Tells where a material comes from, and leads there. */
export abstract class MaterialPage<Data> extends Page<MingXing_hqtjUI> {
  protected override scene = 'MingXing_hqtjUI' as const;
  protected override _asset = [atlas('mingxingxinxi')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  /** What it is about; whoever opens the page sets it. */
  data!: Data;
  protected readonly listCells: SceneView[] = [];

  override onOpen(): void {
    super.onOpen();
    this.fill();
    softEdges(this.scope, this.view.panel_list);
  }

  /** Events that bring materials end and begin with a day. */
  override onReconnect(): void {
    super.onReconnect();
    for (const cell of this.listCells.splice(0)) cell.destroy();
    this.fill();
  }

  /** Adds the rows. */
  protected abstract fill(): void;

  /** Puts a row below the others. */
  protected add<Cell extends SceneView>(cell: Cell): Cell {
    cell.y = ROW * this.listCells.length;
    this.listCells.push(cell);
    return this.view.panel_list.addChild(cell);
  }

  /** Adds a way to materials by its number. Pages that lie over where it leads close after it. */
  protected addWay(kind: number, over: readonly number[], words = L.GetLang(materialWays[kind].text)): void {
    const { title, icon, go } = materialWays[kind];
    const cell = this.add(createView('activity.MingXingT_HQTJUI'));
    cell.txt_title.text = L.GetLang(title);
    cell.txt_desc.text = words;
    cell.img_icon.skin = icon;
    this.scope.click(cell.btn_go, () => {
      if (go(this._app)) for (const page of over) this._app.uiRoot.general.close(page);
    });
  }
}
