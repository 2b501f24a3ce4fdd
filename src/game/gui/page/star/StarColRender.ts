import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { attributePicture } from '../../component/AttributeGains';

/** Sets that are named after their first star, and those whose members must be liked. */
const NAMED = 1;
const FONDNESS = 3;
const NOT_READY = 942;

/** Stars of a set at most. */
const MEMBERS = 3;
/** Where their pictures stand side by side, what lies between two, and how thick their frames are. */
const ROW = { x: 16, width: 288, gap: 4, edge: 7 };

/** A set of stars that brings a bonus once it is complete. */
export class StarColRender extends Cell('component.MingXingT_SJUI') {
  show(set: Row<'tb_collect'>): void {
    const { view, app, scope } = this;
    const [type, value] = set.add_attr;
    const first = Template.getStarTempById(set.star_friendly[0]);
    for (let member = 0; member < MEMBERS; member++) this.showMember(set, member);
    this.arrange();
    view.img_attr.skin = attributePicture(type);
    view.txt_attr.text = `+${value}`;
    view.txt_title.text = set.type === NAMED ? StringU.substitute(set.name, first?.name) : set.name;
    const ready = app.starMgr.checkActive(set);
    const collected = this.player.GetGatherStarFlag(set.id - 1);
    view.img_bg.skin = `${Path.ui}tongyong/kit_${collected ? 'row_gold' : 'row'}.png`;
    view.img_collected.visible = collected;
    view.btn_collect.visible = ready && !collected;
    view.txt_condition.visible = !ready && !collected;
    scope.click(view.btn_collect, () => this.collect(set));
  }

  /** Lays the faces side by side, over the whole width of the card. */
  private arrange(): void {
    const { view } = this;
    const members = numbered(view, 'box_star_').filter(({ visible }) => visible);
    const width = (ROW.width + ROW.gap) / members.length - ROW.gap;
    members.forEach((member, place) => {
      member.x = ROW.x + place * (width + ROW.gap);
      for (const name of ['img_ground_', 'img_unmet_', 'img_quality_'] as const) numbered(view, name)[place].width = width;
      numbered(view, 'box_face_')[place].width = width - 2 * ROW.edge;
    });
  }

  private showMember(set: Row<'tb_collect'>, place: number): void {
    const { view, app } = this;
    const at = <Control>(controls: Control[]): Control => controls[place];
    const box = at(numbered(view, 'box_star_'));
    const [id, level] = set.star_friendly.slice(2 * place);
    const card = Template.getItemTempById(Template.getStarTempById(id)?.item_id ?? 0);
    box.visible = !!card;
    if (!card) return;
    at(numbered(view, 'img_head_')).skin = `${Path.icon}${card.icon}.png`;
    at(numbered(view, 'img_ground_')).skin = `${Path.ui}tongyong/kit_frame_${card.quality}.png`;
    at(numbered(view, 'img_quality_')).skin = `${Path.ui}tongyong/pzk_${card.quality}.png`;
    at(numbered(view, 'img_unmet_')).visible = !app.starMgr.checkStarActive(set, place);
    at(numbered(view, 'box_friendly_')).visible = set.type === FONDNESS;
    at(numbered(view, 'txt_friendly_')).text = `${level}`;
  }

  /** Asks for the bonus. The answer brings back where it stands, and it flies off from there. */
  private collect(set: Row<'tb_collect'>): void {
    const { view, app, scope } = this;
    if (!app.starMgr.checkActive(set)) return app.uiRoot.topUnder.showTip(L.GetLang(NOT_READY));
    // The bonus is on its way, and the list follows it.
    if (app.player?.GetGatherStarFlag(set.id - 1)) return;
    const { x, y } = view.img_attr.toStage({ x: view.img_attr.width / 2, y: view.img_attr.height / 2 });
    scope.take(() => app.network.call_shouji_star(set.id, `${Math.round(x)}|${Math.round(y)}`));
  }
}
