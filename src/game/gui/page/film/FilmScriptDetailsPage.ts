/*
 * Shows one script in full, from the table row that setData looks up. That has to happen before
 * onOpen, which hides the panel and stops when there is no row. The parts are filled first and
 * arranged last, since their places depend on which of them show and on how tall the outline has
 * become.
 */
import type { PaiShe_JBXQUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { expectationWon } from '../../../data/film/filmRules';
import { Template, type Row } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { showScriptGoals, showScriptHead, showScriptRoles, stack } from '../../component/scriptDetails';
import { softEdges } from '../../component/softEdges';
import { Path } from '../../../PathConst';

type Script = Row<'tb_juben'>;

/** From one group of the audience to the next. */
const GROUP = { x: 31, step: 78 };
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
    showScriptHead(this._app, this.view, script);
    showScriptRoles(this._app, this.view, script);
    this.showAudience(script);
    this.showTargets(script);
    showScriptGoals(this._app, this.view, script);
    this.arrange(script);
    softEdges(this.scope, panel_jb);
  }

  private showAudience({ people_pro, people_add }: Script): void {
    const { view } = this;
    const groups = numbered(view, 'box_people');
    groups.forEach((group, index) => (group.visible = people_pro[index] > 0));
    // Ranks count only the groups that show, so no gap is left: with shares of 50, 0 and 50 the
    // first stands at 31 and the third at 109.
    groups.filter(({ visible }) => visible).forEach((group, rank) => (group.x = GROUP.x + GROUP.step * rank));
    numbered(view, 'lb_goal').forEach((label, index) => (label.text = `${people_pro[index]}%`));
    const [type, percent] = people_add;
    view.image_add.skin = `${Path.ui}tongyong/item_${type}.png`;
    view.txt_add.text = `${this._app.starMgr.getAttrLable(type)}+${percent}%`;
  }

  private showTargets(script: Script): void {
    const { view, _app: app } = this;
    const targets = app.filmMgr.filmTarget(script.id);
    const icons = numbered(view, 'image_target');
    numbered(view, 'txt_target').forEach((label, place) => {
      // The list is flat, a type followed by its value: place 1 takes the entries 2 and 3.
      const [type, value] = targets.slice(2 * place, 2 * place + 2);
      // Places past the end of the list find no type and are hidden. Their text and icon are set
      // all the same, which is why the icon's path falls back to 0.
      label.visible = icons[place].visible = type !== undefined;
      label.text = `${app.starMgr.getAttrLable(type)}+${value}`;
      icons[place].skin = `${Path.ui}tongyong/item_${type ?? 0}.png`;
    });
    view.txt_target_qidai.text = L.GetLang(222) + expectationWon(script);
  }

  /** Puts the parts one below the other; a script without targets has none to show. */
  private arrange({ target, tips }: Script): void {
    const { box_panel, box2, box4, txt_tips } = this.view;
    txt_tips.text = tips;
    // The height is read after the text is set, because it follows from the text: 100 of text
    // makes a box of 175.
    box4.height = OUTLINE + txt_tips.height;
    box2.visible = target.length > 0;
    // Comes last, as it needs the final height of box4 and the visibility of box2; what it returns
    // becomes the height of the whole panel.
    box_panel.height = stack(numbered(this.view, 'box'));
  }
}
