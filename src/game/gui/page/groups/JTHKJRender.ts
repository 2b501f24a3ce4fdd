/*
 * Draws one science skill: its level and bonus, what the next level brings and costs, and whether
 * it can be learned now. The player's skill level picks the rows for this level and the next, and
 * the group's level decides whether the step is open. The buttons then either send the study call
 * or say that shares are lacking.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { levelOf, teaches } from '../../../data/groups/groupRules';
import { scienceRow } from '../../../data/star/starRules';
import { Template } from '../../../data/Template';
import { GroupMgr } from '../../../managers/GroupMgr';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { attributePicture } from '../../component/AttributeGains';

/** Texts: what a skill will add, what it adds, what its next level does, its price, what lifts its cap. */
const WILL_ADD = 889;
const ADDS = 890;
const NEXT = 891;
const COST = 892;
const OPENS_AT = 893;
/** Tip: too few shares. */
const TOO_FEW = 248;
/** Side of the attribute's picture in a line of text. */
const ICON = 30;

/** A science skill, by its attribute. */
export class JTHKJRender extends Cell('component.JiTuanT_HKJUI') {
  override show(type: number): void {
    const { view, scope, app } = this;
    const group = levelOf(app.groupMgr.GetLevel());
    const level = app.player?.GetJiTuanSkillLv(type) ?? 0;
    // A skill not yet learned shows the row of level 1, which is what the text WILL_ADD speaks of.
    const row = scienceRow(type, Math.max(level, 1));
    if (!group || !row) return;
    const next = scienceRow(type, level + 1);
    const isTop = level >= GroupMgr.GROUP_MAX_SKILL_LV;
    const isOpen = teaches(group.id, type, level);
    view.lab_name.text = `LV.${level}  ${row.name}`;
    view.img_icon.skin = `${Path.icon}j_skill_${type + 1}.png`;
    // The text leaves a gap for the picture of the attribute.
    view.lab_bonus.text = L.GetLang(level ? ADDS : WILL_ADD, EnumToString.sampleNum(row.add_nature)).replace(
      /(&nbsp;)+/,
      ` ${HtmlFormat.addHtmlImg(attributePicture(type), ICON, ICON)} `,
    );
    view.lab_next.visible = level > 0 && !!next;
    if (next) view.lab_next.text = L.GetLang(NEXT, next.add_nature);
    // Level 0 does both: it greys the icon and shows the button for learning the skill the first
    // time.
    view.img_icon.grey = view.btn_study.visible = !level;
    view.img_top.visible = isTop;
    view.btn_up.visible = level > 0 && isOpen && !isTop;
    // At the top level the lock, the price and btn_up are all hidden, even if the group couldn't
    // teach more.
    view.box_lock.visible = !isOpen && !isTop;
    view.lab_cost.visible = isOpen && !isTop;
    // Takes the first later group level whose cap lies above the skill's level. That is the
    // nearest one as long as the table's rows stand in rising order of id.
    const opener = Template.data.tb_sociaty.find(({ id, skill_lv }) => id > group.id && skill_lv[0] > level);
    view.lab_lock.text = opener ? L.GetLang(OPENS_AT, opener.id) : '';
    // Without a next level there is no price to show and nothing to buy, so the clicks below
    // aren't set.
    if (!next) return;
    // Worked out when the cell is drawn, and the click uses this answer. The cell has to be shown
    // again when the shares change.
    const enough = app.groupMgr.getGufenByIndex() >= next.cost;
    view.lab_cost.text = `${L.GetLang(COST)}${next.cost}`;
    view.lab_cost.color = TeaStyle.verdict(enough);
    for (const button of [view.btn_study, view.btn_up]) {
      scope.click(button, () => {
        if (!enough) app.uiRoot.topUnder.showTipById(TOO_FEW);
        else scope.pay(() => app.network.call_jituan_study(type + 1));
      });
    }
  }
}
