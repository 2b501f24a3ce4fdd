/*
 * Draws one group in full from what groupMgr holds and from the level table. Opening notes a
 * layout position, subscribes to both change events and draws once; after that either event runs
 * the same full redraw. A redraw first turns the group's level into its table row and hands that
 * row to three steps: the general facts, the officers' seats, and the comparison with the next
 * level. Without a row nothing is touched.
 */
import type { JiTuan_XXUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { levelOf } from '../../../data/groups/groupRules';
import { Template, type Row } from '../../../data/Template';
import { GroupMgr } from '../../../managers/GroupMgr';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { emblemOf, gradeFrameOf, WHOLE_NAME } from '../../component/groupSign';
import { showPlayerHead } from '../../component/playerHead';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';

type Level = Row<'tb_sociaty'>;

/** Texts: no notice, and from which level on a seat is open. */
const NO_NOTICE = 838;
const OPENS_AT = 829;
/** What a level brings: the end of its labels' names, its text, its number. */
const GAINS = [
  ['num', 839, ({ people_quantity }: Level) => people_quantity],
  ['attr', 840, ({ job }: Level) => job.filter(Boolean).length],
  ['tech', 841, ({ skill_lv_show }: Level) => skill_lv_show],
  ['task', 842, ({ task_lv }: Level) => task_lv],
  ['grade', 843, ({ grade }: Level) => grade],
] as const;
/** The post of the first officer's seat. */
const FIRST_OFFICER = GroupMgr.JITUAN_PS_MANAGER;
/** From the end of the name to its pencil. */
const GAP = 10;

/** The group in full: who leads it, what it tells its members, and what its next level brings. */
export class GroupDetailPage extends Page<JiTuan_XXUI> {
  protected override scene = 'JiTuan_XXUI' as const;

  /** Where the values of this level stand, as long as there is a next one. */
  private left = 0;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { groupMgr, uiRoot } = app;
    // Read before the first drawing, which may move box_cur. Later redraws start from this stored
    // place; starting from the current x would push the box further each time.
    this.left = view.box_cur.x;
    for (const change of [GroupMgr.CHANGED, GroupMgr.GROUP_INFO_CHANGE]) scope.on(groupMgr, change, () => this.update());
    scope.click(view.btn_rename, () => uiRoot.general.open(PageDef.GROUP_RENAME_PAGE));
    scope.click(view.btn_edit_notice, () => uiRoot.general.open(PageDef.GROUP_EDIT_NOTICE_PAGE));
    numbered(view, 'img_mask_').forEach((mask, seat) => scope.tap(mask, () => this.tellWhenOpen(seat)));
    this.update();
    softEdges(scope, view.panel_info);
  }

  private update(): void {
    const { groupMgr, player } = this._app;
    const level = levelOf(groupMgr.GetLevel());
    // Who is no longer a member goes on seeing what was there.
    if (!level) return;
    const { view } = this;
    // Only the chairman gets the two buttons. This is decided at each redraw, so a change of
    // chairman shows or hides them while the page is open.
    view.btn_rename.visible = view.btn_edit_notice.visible = player?.getGuid() === groupMgr.GetChairmanGuid();
    this.initGroupInfo(level);
    this.setJobsInfo(level);
    this.setLvInfo(level);
  }

  private initGroupInfo({ people_quantity, grade }: Level): void {
    const { view, _app: app } = this;
    const { groupMgr } = app;
    const chairman = groupMgr.getCeoInfo();
    const rank = groupMgr.GetRank();
    view.lab_group_name.text = EnumToString.getPlayerName(groupMgr.GetName(), false, WHOLE_NAME);
    // The pencil follows the name, so the text has to be set before textWidth is read: a name at
    // 40 that is 120 wide puts the pencil at 170.
    view.btn_rename.x = view.lab_group_name.x + view.lab_group_name.textWidth + GAP;
    view.lab_ceo_name.text = chairman?.name ?? '';
    showPlayerHead(view.img_ceo_icon, chairman?.head ?? '');
    view.lab_group_id.text = `ID:${groupMgr.GetCodeId()}`;
    view.lab_lv.text = `Lv.${groupMgr.GetLevel()}`;
    // A rank of 0 counts as unranked and shows as 100+.
    view.lab_rank.text = rank ? `${rank}` : '100+';
    view.lab_mem.text = `${groupMgr.GetTotalMember()}/${people_quantity}`;
    view.img_group_icon.skin = emblemOf(groupMgr.GetIconId());
    view.img_grade.skin = gradeFrameOf(grade);
    view.lab_notice.text = groupMgr.GetNotice() || L.GetLang(NO_NOTICE);
  }

  private setJobsInfo({ job }: Level): void {
    const { view, _app: app } = this;
    const [faces, names, masks, locks] = [
      numbered(view, 'img_icon_'),
      numbered(view, 'lab_job_name_'),
      numbered(view, 'img_mask_'),
      numbered(view, 'img_lock_'),
    ];
    // An entry of 0 keeps its seat shut under mask and lock. Posts run on from FIRST_OFFICER, so
    // seat 2 asks for FIRST_OFFICER + 2. An open seat without an officer gets an empty name and
    // the vacant picture, as a shut one does, which also clears the face of somebody who has left
    // the post.
    job.forEach((open, seat) => {
      const officer = open ? app.groupMgr.getInfoByPost(FIRST_OFFICER + seat) : null;
      masks[seat].visible = locks[seat].visible = !open;
      names[seat].text = officer?.name ?? '';
      if (officer) showPlayerHead(faces[seat], officer.head);
      else faces[seat].skin = 'ui/jituan/tu_zhiwei_w.png';
    });
  }

  private tellWhenOpen(seat: number): void {
    // Takes the first row in table order that opens the seat, so it is the lowest level only as
    // long as the rows ascend. Without such a row nothing is said.
    const level = Template.data.tb_sociaty.find(({ job }) => job[seat] > 0);
    if (level) this._app.uiRoot.topUnder.showTip(L.GetLang(OPENS_AT, level.id));
  }

  private setLvInfo(level: Level): void {
    const { view, left, _app: app } = this;
    const isTop = level.id >= GroupMgr.GROUP_MAX_LEVEL;
    const exp = app.groupMgr.GetExp();
    const next = levelOf(level.id + 1);
    view.lab_pro_exp.text = isTop ? 'max' : `${exp}/${level.exp}`;
    view.pro_exp.value = isTop ? 1 : exp / level.exp;
    view.lab_cur_lv.text = `LV.${level.id}`;
    view.lab_next_lv.text = `LV.${level.id + 1}`;
    view.box_up.visible = !!next;
    // Without a next level box_up is hidden and box_cur goes halfway between the two places: 100
    // and 300 give 200.
    view.box_cur.x = next ? left : (left + view.box_up.x) / 2;
    const arrows = numbered(view, 'img_up_');
    // The arrows are matched by place, so GAINS must keep their order. An arrow shows only for a
    // real rise: 30 members after 30 show none.
    GAINS.forEach(([name, text, value], place) => {
      view[`lab_cur_${name}`].text = L.GetLang(text, value(level));
      if (!next) return;
      view[`lab_next_${name}`].text = L.GetLang(text, value(next));
      arrows[place].visible = value(next) > value(level);
    });
  }
}
