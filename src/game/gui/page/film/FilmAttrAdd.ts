/*
 * Plays a series of notices about a star's bonds, labels or skill, each in its own box of one
 * view. setData puts all entries on timers at once, and each entry hides the three boxes before it
 * fills its own. Timers, taps and tweens belong to a scope of its own, which destroy ends. After
 * the last entry nothing closes the notice by itself: it stays until a tap or its owner calls
 * clear.
 */
import type { GameApp } from '../../../../GameApp';
import { Node, Tween, type Label, type Picture } from '../../../../engine';
import { L } from '../../../../utils/L';
import { labelBonus } from '../../../data/film/filmCast';
import { pairsOf } from '../../../data/pairs';
import { Template } from '../../../data/Template';
import { createView } from '../../base/createView';
import { numbered } from '../../base/numbered';
import { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { showStarHead } from '../../component/starHead';
import { TextFieldU } from '../../component/TextFieldU';
import type { FilmAttrAddEntry } from './castBonuses';
import { Path } from '../../../PathConst';

/** Milliseconds from one notice to the next. */
const NEXT = 1500;
/** Milliseconds from one bond to the next. */
const NEXT_BOND = 1000;
/** Milliseconds of a movement. */
const MOVE = 250;
/**
 * Id of the text between an attribute's name and its percent.
 */
const PLUS = 170;

/** Tells once what a star brings to the film, one thing after the other. A tap on it, or whoever made it, ends it. */
export class FilmAttrAdd extends Node {
  private readonly view = this.addChild(createView('component.FilmAttrAddUI'));
  private readonly scope: PageScope;

  constructor(private readonly app: GameApp) {
    super();
    this.clickThrough = this.view.clickThrough = true;
    this.scope = new PageScope(app);
    this.hide();
  }

  /**
   * Entries start at 0, 1500, 3000 ms and so on. Call it once for each notice, since a second call
   * would add its timers to those still waiting.
   */
  setData(entries: readonly FilmAttrAddEntry[]): void {
    const { scope, view } = this;
    for (const ground of numbered(view, 'image_back')) scope.tap(ground, () => this.clear());
    entries.forEach((entry, place) => scope.after(NEXT * place, () => this.show(entry)));
  }

  clear(): void {
    this.destroy();
  }

  /**
   * Both a tap and the owner can end the notice, so this may run twice; the check keeps the second
   * call from destroying the node again. The scope ends first, so that no timer is left to touch a
   * destroyed view.
   */
  override destroy(): void {
    this.scope.end();
    if (!this.destroyed) super.destroy();
  }

  private hide(): void {
    const { box_lable, box_skill, box_group } = this.view;
    box_lable.visible = box_skill.visible = box_group.visible = false;
  }

  private show(entry: FilmAttrAddEntry): void {
    this.hide();
    if (entry.type === 1) this.showBonds(entry.group);
    else if (entry.type === 2) this.showLabels(entry);
    else this.showSkill(entry);
  }

  private showLabels({ id, lable_arr, type_attr }: Extract<FilmAttrAddEntry, { type: 2 }>): void {
    const { view, app } = this;
    const { box_lable, view_star0, box_badge, box_attr0 } = view;
    const badges = numbered(view, 'txt_badge');
    const labels = pairsOf(lable_arr).map(([label]) => label);
    // One percent holds for all attributes of the entry: types 2 and 4 with 15 percent become the
    // pairs [2, 15, 4, 15] that showGains expects.
    const percent = labelBonus(lable_arr);
    box_lable.visible = true;
    showStarHead(app, view_star0, id);
    badges.forEach((badge, place) => {
      badge.visible = place < labels.length;
      badge.label = app.starMgr.getStarLable(labels[place]);
    });
    centre(box_badge, badges, labels.length);
    this.showGains(
      [view.image_attr0, view.image_attr1],
      [view.txt_attr0, view.txt_attr1],
      type_attr.flatMap((type) => [type, percent]),
    );
    // The head is filled in already but stays hidden until the paper has popped up. The badges and
    // gains slide in later, by their own delays.
    view_star0.visible = false;
    this.unfold(view.image_back0, view.image_top0, () => (view_star0.visible = true));
    this.slide(box_badge, -400, 300);
    this.slide(box_attr0, -500, 500);
  }

  private showSkill({ id, temp }: Extract<FilmAttrAddEntry, { type: 3 }>): void {
    const { box_skill, view_star1, txt_skill, txt_skill_desc } = this.view;
    box_skill.visible = true;
    showStarHead(this.app, view_star1, id);
    txt_skill.text = temp.name;
    TextFieldU.setHtmlText(txt_skill_desc, this.app.starMgr.starSpellInfo(id, temp));
    // A tween still running on the box would go on writing y, so it is stopped before the box is
    // put at its start.
    Tween.stop(box_skill);
    box_skill.y = 1000;
    this.scope.tween(box_skill, { y: 0 }, 500, { ease: 'sineOut' });
  }

  private showBonds(bonds: readonly number[]): void {
    const { box_group, image_mid2, image_back2, image_top2 } = this.view;
    box_group.visible = true;
    image_mid2.visible = false;
    this.unfold(image_back2, image_top2, () => (image_mid2.visible = true));
    // The paper unfolds once for the whole entry; after that each bond only replaces the heads and
    // gains on it, one second apart.
    bonds.forEach((bond, place) => this.scope.after(NEXT_BOND * place, () => this.showBond(bond)));
  }

  private showBond(bond: number): void {
    const { view, app } = this;
    const row = Template.getGroupTempById(bond);
    // A bond without a row is passed over, and what the box showed before stays.
    if (!row) return;
    const heads = numbered(view, 'view_member');
    heads.forEach((head, place) => {
      head.visible = place < row.lottery.length;
      if (head.visible) showStarHead(app, head, row.lottery[place]);
    });
    centre(view.box_member, heads, row.lottery.length);
    this.showGains([view.image_attr2, view.image_attr3], [view.txt_attr2, view.txt_attr3], row.attr);
    this.slide(view.box_attr2, -500);
  }

  /** Names attributes and what they gain: pairs of attribute and percent. */
  private showGains(icons: readonly Picture[], labels: readonly Label[], gains: readonly number[]): void {
    labels.forEach((label, place) => {
      // Label 0 takes the first pair, label 1 the second. Gains of [3, 10, 5, 12.4] show 10% for
      // attribute 3 and 13% for attribute 5, as fractions round up. A label without a pair hides
      // together with its icon, and pairs beyond the labels are dropped.
      const [type, percent] = gains.slice(2 * place, 2 * place + 2);
      label.visible = icons[place].visible = type !== undefined;
      if (type === undefined) return;
      icons[place].skin = `${Path.ui}tongyong/item_${type}.png`;
      label.text = `${this.app.starMgr.getAttrLable(type)}${L.GetLang(PLUS)}${Math.ceil(percent)}%`;
    });
  }

  /** The paper pops up, then its ribbon falls onto it. */
  private unfold(paper: Node, ribbon: Picture, end: () => void): void {
    const { scope } = this;
    ribbon.visible = false;
    appear(scope, paper, {
      duration: MOVE,
      ease: 'sineOut',
      // end runs as the ribbon starts to fall, not when it has landed.
      end: () => {
        ribbon.visible = true;
        this.slideDown(ribbon);
        end();
      },
    });
  }

  private slideDown(ribbon: Node): void {
    const { y } = ribbon;
    ribbon.y = -220;
    this.scope.tween(ribbon, { y }, MOVE, { ease: 'sineOut' });
  }

  /**
   * The place where the part stands now is taken as its goal, so it must be at rest when this is
   * called. A movement lasts 250 ms and bonds come 1000 ms apart, which keeps that true. During a
   * delay the part waits at its start.
   */
  private slide(part: Node, from: number, delay = 0): void {
    const { x } = part;
    part.x = from;
    this.scope.tween(part, { x }, MOVE, { ease: 'sineOut', delay });
  }
}

/** Makes a row as wide as those of its parts that show, so that they stay around its middle. */
function centre(row: Node, parts: readonly Node[], count: number): void {
  // Relies on evenly spaced parts, at least two of them. With parts 100 wide and 120 apart, three
  // that show give 2 * 120 + 100 = 340. A count above the number of parts is cut to it.
  row.width = (Math.min(count, parts.length) - 1) * (parts[1].x - parts[0].x) + parts[0].width;
}
