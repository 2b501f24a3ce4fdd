import type { component, PaiShe_JBXQUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { roleOf, rolesOf } from '../../../data/filmCast';
import { targetReward } from '../../../data/filmRules';
import { Template, type Row } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { posterOf, shine, showScript } from '../../component/scriptCard';
import { softEdges } from '../../component/softEdges';
import { showMarks } from '../../component/starHead';

type Script = Row<'tb_juben'>;

/** Steps from one role to the next, and between groups of the audience. */
const ROLE = 118;
const GROUP = { x: 31, step: 78 };
/** Where the only wish of a role stands. */
const SINGLE = 69;
/** Height of the outline without its text. */
const OUTLINE = 75;

/** Everything that a script asks of a film, and what it promises. */
export class FilmScriptDetailsPage extends Page<PaiShe_JBXQUI> {
  protected override scene = 'PaiShe_JBXQUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _needsData = true;

  private script: Script | null = null;

  setData(id: number): void {
    this.script = Template.getJubenTempById(id);
  }

  override onOpen(): void {
    super.onOpen();
    const { btn_close, panel_jb } = this.view;
    btn_close.visible = false;
    this.scope.after(500, () => (btn_close.visible = true));
    const { script } = this;
    this.view.box_panel.visible = script !== null;
    if (!script) return;
    this.showHead(script);
    this.showRoles(script);
    this.showAudience(script);
    this.showTargets(script);
    this.showGoals(script);
    this.stack(script);
    softEdges(this.scope, panel_jb);
  }

  private showHead(script: Script): void {
    const { _app: app, view } = this;
    const { jb_view, img_poster1, box_jinjie, lb_yzzgj } = view;
    const gold = app.scenarioDataMgr.getJinJieByID(script.id);
    showScript(app, jb_view, script);
    // Without a title the marks hang from the card.
    jb_view.box_stars.y += 40;
    for (const part of [jb_view.label_JuBen_Name, jb_view.img_challenge, jb_view.img_JuBen_tab, jb_view.img_Click]) part.visible = false;
    img_poster1.skin = posterOf(app, script);
    showMarks(app, numbered(view, 'img_star1_'), script.stars);
    view.lb_jbName.text = L.GetLang(171) + script.name.split('|')[0] + L.GetLang(172);
    numbered(view, 'txt_label').forEach((label, place) => {
      label.visible = place < script.label.length;
      label.label = app.starMgr.getStarLable(script.label[place]);
    });
    box_jinjie.visible = !gold;
    lb_yzzgj.visible = gold;
    if (!app.passExamine) return;
    if (gold) shine(jb_view.img_JuBen, { x: -70, y: -80, scaleX: 1.5, scaleY: 1.5 });
    else shine(img_poster1, { x: -15, y: -10 });
  }

  private showRoles(script: Script): void {
    const { box_roles } = this.view;
    const roles = rolesOf(script);
    numbered(this.view, 'view_role').forEach((view, role) => {
      view.visible = role < roles;
      if (view.visible) this.showRole(view, script, role);
    });
    box_roles.x += (box_roles.width - 40) / 2 - (roles * ROLE) / 2;
  }

  private showRole({ txt_name, image_type, image_country, txt_type0, txt_type1 }: component.PaiSheT_JBXQUI, script: Script, role: number): void {
    const { filmMgr, starMgr } = this._app;
    const country = script.country[role];
    const { type } = roleOf(script, role);
    txt_name.text = filmMgr.getPlayNameByType(type);
    image_country.visible = country > 0;
    if (country) image_country.skin = `ui/paishe/tu_guoqi${country}.png`;
    const wishes = [starMgr.getActingSkill(script.star_type[role]), starMgr.getAge(script.age[role])].filter(Boolean);
    [txt_type0, txt_type1].forEach((label, place) => (label.text = wishes[place] ?? ''));
    if (wishes.length === 1) txt_type0.y = SINGLE;
    // Who may be anybody has only their part to show.
    image_type.visible = !wishes.length;
    image_type.skin = `ui/paishe/tu_type${type}.png`;
  }

  private showAudience({ people_pro, people_add }: Script): void {
    const { view } = this;
    const groups = numbered(view, 'box_people');
    groups.forEach((group, index) => (group.visible = people_pro[index] > 0));
    groups.filter(({ visible }) => visible).forEach((group, rank) => (group.x = GROUP.x + GROUP.step * rank));
    numbered(view, 'lb_goal').forEach((label, index) => (label.text = `${people_pro[index]}%`));
    const [type, percent] = people_add;
    view.image_add.skin = `ui/tongyong/item_${type}.png`;
    view.txt_add.text = `${this._app.starMgr.getAttrLable(type)}+${percent}%`;
  }

  private showTargets(script: Script): void {
    const { view, _app: app } = this;
    const targets = app.filmMgr.filmTarget(script.id);
    const icons = numbered(view, 'image_target');
    numbered(view, 'txt_target').forEach((label, place) => {
      const [type, value] = targets.slice(2 * place, 2 * place + 2);
      label.visible = icons[place].visible = type !== undefined;
      label.text = `${app.starMgr.getAttrLable(type)}+${value}`;
      icons[place].skin = `ui/tongyong/item_${type ?? 0}.png`;
    });
    view.txt_target_qidai.text = L.GetLang(222) + targetReward(script);
  }

  private showGoals({ id }: Script): void {
    const { scenarioDataMgr } = this._app;
    const goals = scenarioDataMgr.getScenarioTarget(id);
    const { target1, target2, target3 } = scenarioDataMgr.getScenarioDataByID(id);
    const icons = numbered(this.view, 'image_goal');
    numbered(this.view, 'txt_goal').forEach((label, place) => {
      const goal = goals[place];
      const done = [target1, target2, target3][place];
      label.visible = icons[place].visible = goal !== undefined;
      if (!goal) return;
      label.text = `${scenarioDataMgr.getSeriesTarget(goal.type)}${done}/${goal.parameter}`;
      icons[place].skin = `ui/tongyong/tu_gou${done >= goal.parameter ? '' : 2}.png`;
    });
  }

  /** Puts the parts one below the other; a script without targets has none to show. */
  private stack({ target, tips }: Script): void {
    const { box_panel, box2, box4, txt_tips } = this.view;
    txt_tips.text = tips;
    box4.height = OUTLINE + txt_tips.height;
    box2.visible = target.length > 0;
    let y = 0;
    for (const box of numbered(this.view, 'box')) {
      if (!box.visible) continue;
      box.y = y;
      y += box.height;
    }
    box_panel.height = y;
  }
}
