/*
 * Shows one tool with its price, its effect and the uses left, and offers the button while there
 * is a rival and the phase allows it. A tap goes through the conditions again in a fixed order,
 * and the first that fails gives its tip; payment and the network call come last.
 */
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template } from '../../../data/Template';
import { GlobalDef } from '../../../object/GlobalDef';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';

const TIMES = 818;
const PREPARING = 819;
const OVER = 820;
const CLOSED = 814;
const CHAIRMAN_ONLY = 821;
const TOO_LATE = 822;
/** Tips: no more uses, nothing to use; and what the first tool does, behind which the others follow. */
const USED_UP = 257;
const MISSING = 256;
const PURPOSE = 274;

/** A battle tool: what it does now, and after the next use. */
export class DaoJuRender extends Cell('component.JiTuanZhanT_PSUI') {
  show(id: number): void {
    const { view, scope, app } = this;
    const { groupMgr, globalMgr, uiRoot, player, network } = app;
    const { cost, max_count, parameter, describe, prop_id } = Template.getJt_toolsTempById(id)!;
    // Tool ids start at 1, but the manager counts its skills from 0.
    const uses = groupMgr.GetItemSkills(id - 1);
    // Once the uses are spent this stays on the last step, so price and effect still have a row to
    // read: with 3 uses of 3 it is 2.
    const next = Math.min(uses, max_count - 1);
    // Prices lie in one flat list, item before amount: for the second use, next is 1 and the slice
    // takes indexes 2 and 3.
    const [item, needed] = cost.slice(2 * next, 2 * next + 2);
    const held = groupMgr.GetItemSkillCount(id - 1);
    view.image_icon.skin = `${Path.icon}${Template.getItemTempById(item)?.icon}.png`;
    view.txt_need.text = `${needed}/${held}`;
    view.txt_need.color = TeaStyle.price(held >= needed);
    view.txt_name.text = prop_id;
    // After 2 uses the text gets parameter[1] as the present effect and parameter[2] as the coming
    // one. An unused tool has no present effect, so its general text is read instead, row 275 for
    // tool 1.
    view.txt_desc.text = uses ? StringU.substitute(describe, parameter[uses - 1], parameter[next]) : (Template.getPhb_goodTempById(PURPOSE + id)?.word ?? '');

    const phase = globalMgr.globalObj.GetJiTuanFightState();
    const isOpen = phase === GlobalDef.JITUANFIGHT_TYPE_PIPEI;
    const hasRival = !!groupMgr.battleEnemyInfo;
    view.box_use.visible = hasRival && isOpen;
    view.txt_flag.visible = !view.box_use.visible;
    view.txt_flag.text = L.GetLang(!hasRival ? CLOSED : phase === GlobalDef.JITUANFIGHT_TYPE_FIGHT ? PREPARING : OVER);
    view.txt_num.text = `${max_count - uses}/${max_count}${L.GetLang(TIMES)}`;
    view.txt_num.color = TeaStyle.verdict(uses < max_count);

    // The phase is read anew at the tap, since it may have changed while the row stood there; uses
    // and held are those of the last show.
    scope.click(view.btn_use, () => {
      const { topUnder } = uiRoot;
      if (groupMgr.getCeoInfo()?.guid !== player?.getGuid()) topUnder.showTip(L.GetLang(CHAIRMAN_ONLY));
      else if (globalMgr.globalObj.GetJiTuanFightState() !== GlobalDef.JITUANFIGHT_TYPE_PIPEI) topUnder.showTip(L.GetLang(TOO_LATE));
      else if (uses >= max_count) topUnder.showTipById(USED_UP);
      else if (held < needed) topUnder.showTipById(MISSING);
      else scope.pay(() => network.call_jituan_use_tools(id));
    });
  }
}
