/*
 * Fills the profile of one star and stacks its sections from top to bottom in a scrolling panel.
 * Each call of show writes the texts and pictures, rebuilds the bond views and then places the
 * sections by fixed heights, so that a missing talent or a different number of bonds closes the
 * gap. The bond views are created here and destroyed on the next show or when the scope ends.
 * Pages without talent controls can use it too, as those parts are optional.
 */
import type { GameApp } from '../../../../GameApp';
import type { Node } from '../../../../engine';
import type { component, MingXing_XXUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { Template, type Row } from '../../../data/Template';
import type { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { createView } from '../../base/createView';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { softEdges } from '../../component/softEdges';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { showAttributes } from './starLook';
import { slideIn, type SlideOptions } from '../../component/slideIn';

/** The controls that pages of one star have in common; some pages tell of talents too. */
type Names =
  | `box_${0 | 1 | 2 | 4 | 5}`
  | `${'image' | 'txt'}_att${0 | 1 | 2 | 3}`
  | `${'image' | 'txt'}_s_${0 | 1 | 2 | 3 | 4 | 5}`
  | 'panel_container'
  | 'image_spell'
  | 'txt_spell_name'
  | 'txt_spell_desc'
  | 'image_base_spell_black'
  | 'image_suo'
  | 'image_bonds'
  | 'txt_star_desc';
/**
 * A view that has box_6 must also have the three other talent controls: showTalent checks only the
 * box and takes the rest for granted.
 */
type Parts = Pick<MingXing_XXUI, Names> & Partial<Pick<MingXing_XXUI, 'box_6' | 'img_talent_icon' | 'lab_talent_name' | 'lab_talent_desc'>>;

const NOT_LEARNED = 463;
const LOCKED = '#a39ab3';
const INK = '#5a2fa6';
const INK_SOFT = '#7a6a93';

/** How far the attributes reach down. */
const ATTRIBUTES = 170;
/** How far the talent reaches down. */
const TALENT = 160;
/** How far the labels reach down. */
const LABELS = 110;
/** Height of the words over the bonds. */
const BONDS = 43;
/** Height of a bond. */
const BOND = 137;
/** Where the heads of a bond begin. */
const HEADS = 22;
/** From one head to the next. */
const HEAD = 102;
/** Where the words behind them end. */
const WORDS = 628;

export interface ProfileOptions {
  skillHeight: number;
  /** Runs when a star of a bond is tapped. Those who are missing then carry a plus. */
  tapped?: (star: number) => void;
}

/** All that is known of a star: attributes, skill, talent, labels, bonds and a word of their own, one below the other in a panel. */
export class StarProfile {
  /**
   * Owned by this class; show also reads its length to work out the height of the bond section.
   */
  private bonds: component.MingXingT_XX3UI[] = [];

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: Parts,
    private readonly options: ProfileOptions,
  ) {
    view.panel_container.scrollTo(0);
    softEdges(scope, view.panel_container);
    scope.add(() => this.clearBonds());
  }

  /**
   * Can be called again for another star. A star without a table row leaves the panel unchanged.
   */
  show(star: Star): void {
    const { view, app } = this;
    const row = star.starTemp;
    if (!row) return;
    showAttributes(app, star, numbered(view, 'image_att'), numbered(view, 'txt_att'));
    this.showSkill(star, row);
    this.showLabels(row.label);
    this.showBonds(row.groups);
    view.txt_star_desc.text = row.tips;
    const talent = this.showTalent(row.talent);
    let y = 0;
    // Puts a part at the running offset and moves the offset on by the given height, so the order
    // of the calls is the order on screen.
    const stack = (part: Node, height: number): void => {
      part.y = y;
      y += height;
    };
    stack(view.box_0, ATTRIBUTES);
    stack(view.box_1, this.options.skillHeight);
    if (talent) stack(view.box_6!, TALENT);
    stack(view.box_2, LABELS);
    // Relies on showBonds having run. With skillHeight 200, a talent and two bonds, the sections
    // start at 0, 170, 370, 530 and 640, and box_5 at 640 + 43 + 274 + 5 = 962. Without bonds this
    // section takes only 5.
    stack(view.box_4, (this.bonds.length ? BONDS + BOND * this.bonds.length : 0) + 5);
    view.box_5.y = y;
  }

  slideIn(options: Partial<SlideOptions>): void {
    const { box_0, box_1, box_6, box_2, box_4, box_5 } = this.view;
    // Boxes are listed in their order on screen, and since options is spread last, a caller can
    // replace the starting point of -645.
    slideIn(this.scope, [box_0, box_1, ...(box_6 ? [box_6] : []), box_2, box_4, box_5], { from: -645, ...options });
  }

  private showSkill({ starSpellLv: level }: Star, row: Row<'tb_star'>): void {
    const { image_spell, txt_spell_name, txt_spell_desc, image_base_spell_black, image_suo } = this.view;
    const skill = Template.getStar_skillTempById(row.skill);
    image_spell.skin = skill ? `${Path.icon}${skill.icon}.png` : '';
    txt_spell_name.text = `${skill?.name ?? ''}${level > 0 ? ` Lv.${level}` : L.GetLang(NOT_LEARNED)}`;
    txt_spell_desc.text = this.app.starMgr.starSpellInfo(row.id, skill);
    image_base_spell_black.visible = image_suo.visible = level === 0;
    txt_spell_name.color = level ? INK : LOCKED;
    txt_spell_desc.color = level ? INK_SOFT : LOCKED;
  }

  private showTalent(id: number): boolean {
    const { box_6, img_talent_icon, lab_talent_name, lab_talent_desc } = this.view;
    const talent = id ? Template.getTalentTempById(id) : null;
    // Set before the early return, so that a talent shown for an earlier star disappears when the
    // next one has none.
    if (box_6) box_6.visible = !!talent;
    if (!box_6 || !talent) return false;
    img_talent_icon!.skin = `${Path.icon}${talent.icon}.png`;
    lab_talent_name!.text = talent.name;
    lab_talent_desc!.text = StringU.substitute(talent.tips, talent.talent_probability, talent.talent_val);
    return true;
  }

  private showLabels(labels: readonly number[]): void {
    const texts = numbered(this.view, 'txt_s_');
    numbered(this.view, 'image_s_').forEach((ground, place) => {
      // labels holds label and style in turn: place 2 reads entries 4 and 5. The style picks the
      // background picture, the label the text.
      const [label, style] = labels.slice(2 * place);
      ground.visible = label !== undefined;
      if (!ground.visible) return;
      ground.skin = `${Path.ui}mingxingxinxi/tu_sc${style}.png`;
      texts[place].text = this.app.starMgr.getStarLable(label);
    });
  }

  private showBonds(ids: readonly number[]): void {
    const { box_4, image_bonds } = this.view;
    // Without this, a second show would pile new bond views on the old ones.
    this.clearBonds();
    // Ids without a row drop out here, so the heights and positions below count only bonds that
    // are really drawn.
    const rows = ids.flatMap((id) => Template.getGroupTempById(id) ?? []);
    box_4.visible = rows.length > 0;
    box_4.height = BONDS + BOND * rows.length;
    image_bonds.height = box_4.height - 6;
    this.bonds = rows.map((row, place) => {
      const view = box_4.addChild(createView('component.MingXingT_XX3UI'));
      view.moveTo(3, BONDS + BOND * place);
      view.txt_name.text = row.name;
      view.txt_desc.text = row.tips;
      view.image_back.visible = place < rows.length - 1;
      this.showMembers(view, row.lottery);
      // Two heads leave more room for the words.
      view.txt_name.x = view.txt_desc.x = HEADS + HEAD * Math.min(3, row.lottery.length);
      // Keeps the right edge at 628: three heads put the words at 22 + 306 = 328 with a width of
      // 300, two heads at 226 with a width of 402. More than three heads count as three.
      view.txt_desc.width = WORDS - view.txt_desc.x;
      return view;
    });
  }

  private showMembers(view: component.MingXingT_XX3UI, stars: readonly number[]): void {
    const { app, options } = this;
    const heads = numbered(view, 'image_head');
    const covers = numbered(view, 'image_black');
    const plus = numbered(view, 'btn_add');
    numbered(view, 'box_').forEach((box, place) => {
      // Places whose id finds no star row are hidden, which covers bonds with fewer stars than
      // boxes.
      const row = Template.getStarTempById(stars[place]);
      box.visible = !!row;
      if (!row) return;
      const missing = !app.starMgr.isHaveStarById(row.id);
      heads[place].skin = `${Path.icon}${row.icon}.png`;
      covers[place].visible = missing;
      plus[place].visible = missing && !!options.tapped;
      if (!options.tapped) return;
      // The bond view is new on each show, so handlers do not add up. Stars the player already has
      // report their taps as well; only the plus is limited to missing ones.
      box.on('click', () => {
        TweenBtnEff.BtnTween(box);
        options.tapped!(row.id);
      });
    });
  }

  private clearBonds(): void {
    for (const bond of this.bonds) bond.destroy();
    // Emptying the list keeps a later call from destroying the same views twice.
    this.bonds = [];
  }
}
