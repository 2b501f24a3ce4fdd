import { L } from '../../../../utils/L';
import { lesson } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { createView } from '../../base/createView';
import { numbered } from '../../base/numbered';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { PageDef } from '../../PageDef';
import { MaterialPage } from './MaterialPage';
import { materialWays } from './materialWays';

/** Ways to lessons for stars: films, the arcade, the publicity department. Not each brings every quality. */
const WAYS = [0, 1, 2];
const ATTRIBUTES = [0, 1, 2, 3, 4];
const COLOURS: { readonly [quality: number]: string } = { 2: '绿色', 3: '蓝色', 4: '紫色', 5: '橙色' };
const OVER = [PageDef.STAR_STUFF_BUY_PAGE, PageDef.STAR_INFO, PageDef.STAR_MAIN];

/** Single recharges among the offers, and how many are shown. */
const SINGLE = 2;
const MOST = 2;
const RECHARGE = 943;

/** Where lessons of a quality come from. */
export class StarStuffBuyPage extends MaterialPage<number> {
  protected override fill(): void {
    this.offers().forEach((offer, place) => this.addOffer(offer, place));
    const wanted = ATTRIBUTES.map((attribute) => lesson(attribute, this.data));
    for (const way of WAYS) {
      if (materialWays[way].things?.(this._app).some((thing) => wanted.includes(thing))) this.addWay(way, OVER, `可能获得${COLOURS[this.data]}材料`);
    }
  }

  /** Recharges that bring such lessons or the next better ones, as long as the event runs and they were not made before. */
  private offers(): Row<'tb_cxhl'>[] {
    const { passExamine, sync } = this._app;
    const { player } = this;
    if (!passExamine || sync.serverTimeBys >= player.GetCXEndTime()) return [];
    const wasMade = (cost: number): boolean => {
      const recharge = Template.data.tb_recharge.find((row) => row.cost === cost);
      return !!recharge && player.GetFirstRechargeBit(recharge.id - 1);
    };
    return Template.data.tb_cxhl
      .filter(({ type, show, goal }) => type === SINGLE && (show === this.data || show === this.data + 1) && !wasMade(goal))
      .slice(0, MOST);
  }

  private addOffer({ goal, reward }: Row<'tb_cxhl'>, place: number): void {
    const cell = this.add(createView('activity.MingXingT_HQTJ1UI'));
    cell.img_bg.skin = `${Path.ui}mingxingxinxi/tu_di${place + 2}.png`;
    cell.txt_title.text = L.GetLang(RECHARGE, 10 * goal);
    numbered(cell, 'img_reward_').forEach((ground, index) => {
      const [item, count] = reward.slice(2 * index);
      ground.visible = item !== undefined;
      if (!ground.visible) return;
      const grid = new TemplateInfoGrid(this._app).init(ground);
      grid.setData(Template.getItemTempById(item), count);
    });
    this.scope.click(cell.btn_buy, () => this._app.uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE, undefined, { previous: this.view }));
  }
}
