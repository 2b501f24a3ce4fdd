import type { Node } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import type { component, PaiShe_JBXQUI } from '../../../ui';
import { L } from '../../../utils/L';
import { roleOf, rolesOf } from '../../data/film/filmCast';
import type { Row } from '../../data/Template';
import { numbered } from '../base/numbered';
import { posterOf, shine, showScript } from './scriptCard';
import { showMarks } from './starHead';
import { Path } from '../../PathConst';

type Script = Row<'tb_juben'>;
/** What the scene parts of a script hold. */
type View<Begin extends string> = Pick<PaiShe_JBXQUI, Extract<keyof PaiShe_JBXQUI, `${Begin}${string}`>>;

/** Pixels from one role to the next. */
const ROLE = 118;
/** Where the wish of a role stands that has only one. */
const SINGLE = 98;
/** Where the region hangs of a role that wishes nothing else. */
const REGION = { x: 31, y: 92 };
/** Height of the goals without any, and of each. */
const GOALS = { frame: 68, step: 54 };
/** What a role wishes that anybody may play. */
const ANYBODY = '谁都行';

/** Shows a script at the head of its page. */
export function showScriptHead(app: GameApp, view: View<'jb_view' | 'img_' | 'box_jinjie' | 'lb_jbName' | 'lb_yzzgj' | 'txt_label'>, script: Script): void {
  const { jb_view, img_poster1, box_jinjie, lb_yzzgj } = view;
  const gold = app.scenarioDataMgr.getJinJieByID(script.id);
  showScript(app, jb_view, script);
  // Title and grade stand beside the poster.
  for (const part of [jb_view.label_JuBen_Name, jb_view.box_stars, jb_view.img_challenge, jb_view.img_JuBen_tab, jb_view.img_Click]) part.visible = false;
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

/** Shows whom a script asks for. */
export function showScriptRoles(app: GameApp, view: View<'view_role' | 'box_roles'>, script: Script): void {
  const { box_roles } = view;
  const roles = rolesOf(script);
  numbered(view, 'view_role').forEach((card, role) => {
    card.visible = role < roles;
    if (card.visible) showRole(app, card, script, role);
  });
  box_roles.x += (box_roles.width - 40) / 2 - (roles * ROLE) / 2;
}

function showRole(
  { filmMgr, starMgr }: GameApp,
  { txt_name, image_type, image_country, txt_type0, txt_type1 }: component.PaiSheT_JBXQUI,
  script: Script,
  role: number,
): void {
  const country = script.country[role];
  const { type } = roleOf(script, role);
  txt_name.text = filmMgr.getPlayNameByType(type);
  image_country.visible = country > 0;
  if (country) image_country.skin = `${Path.ui}paishe/tu_guoqi${country}.png`;
  const wishes = [starMgr.getActingSkill(script.star_type[role]), starMgr.getAge(script.age[role])].filter(Boolean);
  txt_type0.text = wishes[0] ?? (country ? '' : ANYBODY);
  txt_type1.text = wishes[1] ?? '';
  if (wishes.length < 2) txt_type0.y = SINGLE;
  if (country && !wishes.length) Object.assign(image_country, { skin: `${Path.ui}tongyong/tu_guoqi${country}.png`, ...REGION });
  image_type.skin = `${Path.ui}paishe/tu_type${type}.png`;
}

/** Shows the goals of a script, and how far they are. */
export function showScriptGoals({ scenarioDataMgr }: GameApp, view: View<'txt_goal' | 'image_goal'>, { id }: Script): void {
  const goals = scenarioDataMgr.getScenarioTarget(id);
  const { target1, target2, target3 } = scenarioDataMgr.getScenarioDataByID(id);
  const icons = numbered(view, 'image_goal');
  numbered(view, 'txt_goal').forEach((label, place) => {
    const goal = goals[place];
    const done = [target1, target2, target3][place];
    label.visible = icons[place].visible = goal !== undefined;
    if (!goal) return;
    label.text = `${scenarioDataMgr.getSeriesTarget(goal.type)}${done}/${goal.parameter}`;
    icons[place].skin = `ui/tongyong/tu_gou${done >= goal.parameter ? '' : 2}.png`;
  });
  (icons[0].parent as Node).height = GOALS.frame + GOALS.step * goals.length;
}

/** Puts those of the parts that show one below the other, and tells how high they are together. */
export function stack(parts: readonly Node[]): number {
  let y = 0;
  for (const part of parts) {
    if (!part.visible) continue;
    part.y = y;
    y += part.height;
  }
  return y;
}
