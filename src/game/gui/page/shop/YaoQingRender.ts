/*
 * Draws one invitation gift as taken, ready or out of reach, by comparing its id and number with
 * the player's last taken id and count of guests.
 */
import { L } from '../../../../utils/L';
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

const [GUESTS, IN_ORDER] = [967, 968] as const;
/** The kind of welfare that guests bring. */
const KIND = 1;

/** A gift for so many guests. They are taken one after the other. */
export class YaoQingRender extends Cell('activity.TuiGuangYuan_TUI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app).init(this.view.img_item);

  override show({ id, number, reward }: Row<'tb_yqhl'>): void {
    const { view, scope, app } = this;
    const last = app.player?.GetInviteAwardId() ?? 0;
    const reached = (app.player?.GetInviteCount() ?? 0) >= number;
    const row = Template.getItemTempById(reward[0]);
    view.txt_title.text = L.GetLang(GUESTS, number);
    view.txt_name.text = row?.name ?? '';
    this.grid.setData(row, reward[1]);
    // Exactly one of the three shows. With last = 2 and 5 guests, id 2 is taken, id 3 for 5 guests
    // is ready, and id 4 for 10 is not.
    view.box_get.visible = last >= id;
    view.btn_get.visible = last < id && reached;
    view.box_no.visible = last < id && !reached;
    scope.click(view.btn_get, () => {
      // Enough guests alone don't suffice: with last = 2, id 4 only brings a tip until 3 is taken.
      if (id === last + 1) scope.take(() => app.network.call_fuli_lingqu(KIND, id));
      else app.uiRoot.topUnder.showTip(L.GetLang(IN_ORDER));
    });
  }
}
