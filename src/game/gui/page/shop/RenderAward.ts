import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

const [LEVEL, TOGETHER_FIRST, WINS, TOGETHER] = [315, 316, 317, 318] as const;
const PLAIN = '#435d84';

/** What a level brings to whoever has invested. */
export interface FundAward {
  index: number;
  lv: number;
  award: readonly number[];
  /** Diamonds more than were paid, with everything before it. */
  gain: number;
  /** The first that brings more. */
  state: boolean;
}

export class RenderAward extends Cell('activity.LiCaiJiJin_TUI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app).init(this.view.img_item);

  override show({ index, lv, award, gain, state }: FundAward): void {
    const { view, scope, app } = this;
    const { player, network } = app;
    const level = player?.GetLevel() ?? 0;
    const bought = player?.GetJiJinBit(0) ?? false;
    const taken = bought && player!.GetJiJinBit(index);
    const ready = bought && !taken && level >= lv;
    this.grid.setData(Template.getItemTempById(award[0]), award[1]);
    view.lab_limit.text = L.GetLang(LEVEL, lv);
    view.lab_target.text = `${level}/${lv}`;
    view.lab_target.color = level >= lv ? TeaStyle.COLOR_GREEN : PLAIN;
    view.box_restore.visible = gain >= 0;
    // Alone in its row, the text stands in the middle.
    view.lab_limit.y = view.box_restore.visible ? 18 : 44;
    view.lb_restore.text = state ? L.GetLang(TOGETHER_FIRST, HtmlFormat.addHtmlColor(L.GetLang(WINS), TeaStyle.COLOR_GREEN)) : L.GetLang(TOGETHER);
    view.lb_restore1.text = `${gain}`;
    view.lab_target.visible = !taken;
    view.img_got.visible = taken;
    view.btn_get.visible = ready;
    view.lab_dnf.visible = !taken && !ready;
    // The level is there: what is missing is the fund.
    view.lab_dnf.text = level >= lv ? '投资后可领' : '未达成';
    scope.click(view.btn_get, () => scope.take(() => network.call_jijin_lingqu(index)));
  }
}
