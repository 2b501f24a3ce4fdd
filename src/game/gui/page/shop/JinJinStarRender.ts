/*
 * Draws one day's cell of a fund purely from the record passed to `show`; it reads no player state
 * and handles no clicks. A star reward gets its icon and marks, while other rewards go to the item
 * grid, so the two displays are never visible together.
 */
import { L } from '../../../../utils/L';
import { Template, type Row } from '../../../data/Template';
import { ITEM_TYPE_STAR } from '../../../object/ItemField';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showMarks } from '../../component/starHead';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

const DAY = 714;

/** A day of a star fund, as things stand now. */
export interface FundDay {
  index: number;
  rewardId: number;
  rewardCount: number;
  isGet: boolean;
  curDay: number;
  curDayIsLingQu: boolean;
  isBuy: boolean;
}

export class JinJinStarRender extends Cell('activity.LiCaiJiJin_T1UI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app).init(this.view.img_grid);

  override show({ index, rewardId, rewardCount, isGet, curDay, curDayIsLingQu, isBuy }: FundDay): void {
    const { view, app, grid } = this;
    const row = Template.getItemTempById(rewardId);
    const star = row?.type === ITEM_TYPE_STAR ? Template.getStarTempById(row.pos) : null;
    // `index` and `curDay` both count from 0. With `curDay` 2, cell 2 is next while its reward is
    // still there to take; once that is taken, cell 3 is next.
    const isNext = index === curDay ? !curDayIsLingQu : index === curDay + 1 && curDayIsLingQu;
    view.lb_day.text = L.GetLang(DAY, index + 1);
    view.box_start.visible = !!star;
    grid.visible = !star;
    if (star) {
      view.img_icon.skin = `${Path.icon}${star.icon}.png`;
      showMarks(app, numbered(view, 'start_'), star.stars);
    } else grid.setData(row, rewardCount);
    view.img_di.skin = `ui/licaijijin/tu_di${isBuy && isNext ? 2 : 1}.png`;
    view.box_get.visible = isBuy && isGet;
    // Only days before `curDay` can get this mark, so today's reward does not count as missed.
    view.box_noUse.visible = isBuy && !isGet && curDay > index;
  }
}
