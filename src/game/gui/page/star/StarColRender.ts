import type { GameApp } from '../../../../GameApp';
import { SceneView } from '../../../../engine';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { attributePicture } from '../../component/AttributeGains';
import { TweenBtnEff } from '../../component/TweenBtnEff';

/** Sets that are named after their first star, and those whose members must be liked. */
const NAMED = 1;
const FONDNESS = 3;
const NOT_READY = 942;

/** A set of stars, and who shows it. */
export interface CollectEntry {
  app: GameApp;
  set: Row<'tb_collect'>;
}

export interface StarColRender extends component.MingXingT_SJUI {}

/** A set of stars that brings a bonus once it is complete. */
export class StarColRender extends SceneView {
  private entry!: CollectEntry;

  constructor() {
    super('component/MingXingT_SJ');
    this.anchorX = this.anchorY = 0.5;
    this.btn_collect.on('click', () => this.collect());
  }

  set dataSource(entry: CollectEntry | undefined) {
    if (!entry) return;
    this.entry = entry;
    const { app, set } = entry;
    const [type, value] = set.add_attr;
    const first = Template.getStarTempById(set.star_friendly[0]);
    [0, 1, 2].forEach((member) => this.showMember(member));
    this.img_attr.skin = attributePicture(type);
    this.txt_attr.text = `+${value}`;
    this.txt_title.text = set.type === NAMED ? StringU.substitute(set.name, first?.name) : set.name;
    const ready = app.starMgr.checkActive(set);
    const collected = app.player!.GetGatherStarFlag(set.id - 1);
    this.img_collected.visible = collected;
    this.btn_collect.visible = ready && !collected;
    this.txt_condition.visible = !ready && !collected;
  }

  private showMember(place: number): void {
    const { app, set } = this.entry;
    const box = [this.box_star_0, this.box_star_1, this.box_star_2][place];
    const [id, level] = set.star_friendly.slice(2 * place);
    const item = Template.getItemTempById(Template.getStarTempById(id)?.item_id ?? 0);
    box.visible = !!item;
    if (!item) return;
    [this.img_head_0, this.img_head_1, this.img_head_2][place].skin = `${Path.icon}${item.icon}.png`;
    [this.img_quality_0, this.img_quality_1, this.img_quality_2][place].skin = `${Path.ui}tongyong/pzk_${item.quality}.png`;
    [this.img_unmet_0, this.img_unmet_1, this.img_unmet_2][place].visible = !app.starMgr.checkStarActive(set, place);
    [this.box_friendly_0, this.box_friendly_1, this.box_friendly_2][place].visible = set.type === FONDNESS;
    [this.txt_friendly_0, this.txt_friendly_1, this.txt_friendly_2][place].text = `${level}`;
  }

  /** Asks for the bonus. The answer brings back where it stands, and it flies off from there. */
  private collect(): void {
    const { app, set } = this.entry;
    TweenBtnEff.BtnTween(this.btn_collect);
    if (!app.starMgr.checkActive(set)) return app.uiRoot.topUnder.showTip(L.GetLang(NOT_READY));
    const { x, y } = this.img_attr.toStage({ x: this.img_attr.width / 2, y: this.img_attr.height / 2 });
    app.network.call_shouji_star(set.id, `${Math.round(x)}|${Math.round(y)}`);
  }
}
