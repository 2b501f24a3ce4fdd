import { Tween, type Node } from '../../../../engine';
import type { Advancement } from '../../../../hanlder/results';
import type { MingXing_JJCGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { advancement } from '../../../data/starRules';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { attributePicture } from '../../component/AttributeGains';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { stageTitle } from './StarJinXiu';

const NOT_LEARNED = 463;
/** Milliseconds in which a part slides in, and for which the page stays at least. */
const SLIDE = 300;
const STAY = 800;

/** Celebrates a stage that a star has reached, with what it brings. */
export class StarJinXiuSuccessPage extends Page<MingXing_JJCGUI> {
  protected override scene = 'MingXing_JJCGUI' as const;
  protected override _asset = [atlas('mingxingxinxi')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private reached!: Advancement;
  private skillRaised = false;
  private fireworks!: LiHuaEffect;

  override init(): void {
    super.init();
    const { view } = this;
    this.fireworks = view.addChild(new LiHuaEffect());
    for (const part of [view.box_stage, view.box_attr, view.box_spell]) part.visible = false;
  }

  setData(reached: Advancement, skillRaised: boolean): void {
    this.reached = reached;
    this.skillRaised = skillRaised;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view } = this;
    view.btn_close.noInput = true;
    scope.after(STAY, () => (view.btn_close.noInput = false));
    if (!this.fill()) return;
    this.bring(view.box_stage, -330, () => {
      this.fireworks.Play();
      this.bring(view.box_attr, -111, () => {
        if (this.skillRaised) this.bring(view.box_spell, -122);
      });
    });
  }

  private bring(part: Node, from: number, end?: () => void): void {
    part.visible = true;
    Tween.from(part, { x: from }, SLIDE, { ease: 'sineOut', scope: this.scope, end });
  }

  private fill(): boolean {
    const { view } = this;
    const { id, stage, skill, skill_lv } = this.reached;
    const row = advancement(id, stage);
    if (!row) return false;
    view.txt_grade.text = `${stage}`;
    view.txt_desc.text = stageTitle(stage).title;
    const texts = numbered(view, 'txt_att');
    numbered(view, 'image_att').forEach((icon, place) => {
      const [type, gain] = row.attr.slice(2 * place);
      icon.visible = type !== undefined;
      icon.skin = attributePicture(type ?? 0);
      texts[place].text = icon.visible ? `+${gain}` : '';
    });
    const known = Template.getStar_skillTempById(skill);
    if (known) {
      view.image_spell.skin = `${Path.icon}${known.icon}.png`;
      view.spell_name.text = skill_lv > 0 ? `${known.name}Lv.${skill_lv}` : `${known.name} ${L.GetLang(NOT_LEARNED)}`;
      view.spell_desc.text = this._app.starMgr.starSpellInfo(id, known);
    }
    return true;
  }
}
