/*
 * Runs the tab in which contract pages raise a star's likability level. open() prepares the gains
 * and the handlers and then draws through updataInfo(), which StarTab calls again when the
 * followed star changes or the connection returns. Each drawing derives the title, the pips and
 * the one control for the next step from the current level. A tap goes through step() to the
 * server, and the LIKED_MORE answer sets off the flying gains in celebrate().
 */
import { LIKED_MORE } from '../../../../hanlder/results';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { contract } from '../../../data/item';
import { likabilityBonus } from '../../../data/star/starRules';
import { Template, type Row } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import type { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { AnimationFrame } from '../../component/AnimationFrame';
import { AttributeGains } from '../../component/AttributeGains';
import { slideIn } from '../../component/slideIn';
import { showHeading } from './starLook';
import { StarTab, type TabParts } from './StarTab';

const OWNED = 477;
const TOO_FEW = 483;
const STRANGER = 936;
const NEEDS = 937;
/** Where the parts of the paper come to rest. */
const RESTS = [64, 57, 80];
const ASIDE = 720;
/** Pixels from one pip to the next. */
const PIP = 70;
const MOST_PIPS = 5;
/** Where gains set out. */
const HEART = { x: 200, y: 470 };

/** How many steps a stage shows, and how many of them are done. A later stage begins with a step that only leads into it. */
function likabilityPips(level: number): { pips: number; filled: number } {
  const stage = Template.getFriendlyTempById(level)?.friendly_level;
  const rows = Template.data.tb_friendly.filter(({ friendly_level }) => friendly_level === stage);
  // Row ids are the levels themselves, so this counts the steps of the stage below the current
  // one.
  const done = rows.filter(({ id }) => id < level).length;
  // A level without a row belongs to no stage and gets five empty pips.
  if (stage === undefined) return { pips: MOST_PIPS, filled: 0 };
  // If stage 1 had ids 1 to 5, level 3 would fill three of five pips. If stage 2 had ids 6 to 11,
  // its six rows would give five pips: none filled at level 6, two at level 8, all five at level
  // 11.
  return stage === 1 ? { pips: rows.length, filled: done + 1 } : { pips: rows.length - 1, filled: done };
}

/** Lets a star like the player more and more, for pages of their contract. */
export class StarShenZao extends StarTab {
  private gains!: AttributeGains;
  /**
   * The types stay at -1 until openEff() writes them into these same objects, which open() has
   * handed to AttributeGains.
   */
  private readonly places = numbered(this._view, 'img_likab_attr_').map((icon, place) => ({
    type: -1,
    icon,
    label: numbered(this._view, 'lab_likab_attr_')[place],
  }));

  get parts(): TabParts {
    const { box_shenzao, box_sz_kuang, btn_prv_shenzao, btn_next_shenzao } = this._view;
    return { box: box_shenzao, paper: box_sz_kuang, before: btn_prv_shenzao, next: btn_next_shenzao };
  }

  override open(): void {
    // Must run first: it sets the star through follow(), and everything below reads it.
    super.open();
    const { scope, _view: view, _app: app } = this;
    // Numbers that land bring a label up to what the star has by now.
    const write = (type: number): string => `+${likabilityBonus(this.star.starTemp!, this.star.starFriendLv, type)}%`;
    // Has to exist before openEff() is called below, which uses it at once.
    this.gains = new AttributeGains(app, scope, view, { places: this.places, from: HEART, write });
    // The paying and the free button share one handler; a free step has a price of 0, so its check
    // of the pages passes.
    for (const button of [view.btn_send_ht, view.btn_likab_up]) scope.click(button, () => this.step());
    scope.result(LIKED_MORE, (level) => this.celebrate(level));
    // An empty label keeps the first drawing from flashing, since updataLikab() compares the new
    // title with the text found here.
    view.lab_likab.text = '';
    this.updataInfo(this.star);
    this.openEff(true);
  }

  updataInfo(star: Star): void {
    const { _view: view, _app: app } = this;
    const row = star.starTemp;
    if (!row) return;
    this.figures.show(star);
    showHeading(app, star, { name: view.txt_sz_name, sex: view.image_sz_sex, marks: numbered(view, 'sz_star'), crown: view.img_crown });
    view.txt_sz_suipian.text = L.GetLang(OWNED, star.starDebris);
    this.updataLikab(star);
  }

  private updataLikab({ starId, starFriendLv: level }: Star): void {
    const { _view: view } = this;
    const present = Template.getFriendlyTempById(level);
    const name = present?.name ?? L.GetLang(STRANGER);
    // Needs the old title, so it has to stand before the label is overwritten.
    if (level > 0 && view.lab_likab.text && view.lab_likab.text !== name) this.flash();
    view.lab_likab.text = name;
    view.lab_likab_num.text = `${present?.friendly_level ?? 0}`;
    view.img_ht_icon.skin = `${Path.icon}${Template.getItemTempById(contract(starId))?.icon}.png`;
    this.getLikabPro(level);
    this.showStep(Template.getFriendlyTempById(level + 1), level);
  }

  /** What leads to the next step: a price, a free button or a city block. */
  private showStep(next: Row<'tb_friendly'> | null, level: number): void {
    const { _view: view, _app: app, star } = this;
    // Whoever knows the star not at all may always begin.
    const late = !!next && level > 0 && this.player.GetCurJieQu() < next.limit;
    // With a price of 0 or more, exactly one of these four shows: the maximum when no next row
    // exists, the limit when the city block is too low, else the free or the paying button.
    view.img_likab_max.visible = !next;
    view.box_limit_likab.visible = late;
    view.btn_likab_up.visible = !!next && !late && !next.consume;
    view.btn_send_ht.visible = !!next && !late && next.consume > 0;
    if (late) view.lab_likab_limit.text = L.GetLang(NEEDS, app.stageMgr.getBlockGearName(next.limit));
    if (!next) return;
    // With 12 pages held and 20 needed this reads "12/20" and takes the colour for too few.
    view.lab_ht_num.text = `${star.starDebris}/${next.consume}`;
    view.lab_ht_num.color = TeaStyle.verdict(star.starDebris >= next.consume);
  }

  private getLikabPro(level: number): void {
    const { pips, filled } = likabilityPips(level);
    numbered(this._view, 'img_likab_').forEach((pip, place) => {
      pip.visible = place < pips;
      pip.skin = `ui/mingxingxinxi/tu_jieji6_${place < filled ? 2 : 1}.png`;
    });
    // Keeps the row centred by moving it half a pip for each one missing: five pips start at 48,
    // four at 83, three at 118.
    this._view.box_likab_pro.x = 48 + (PIP / 2) * (MOST_PIPS - pips);
  }

  private flash(): void {
    const flash = this._view.box_likab_title.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_FRIENDLY), { x: -50, y: -50, blendMode: 'add' }));
    flash.once('complete', () => flash.destroy());
    // The scope may end before the animation completes; the check avoids destroying the flash
    // twice.
    this.scope.add(() => flash.destroyed || flash.destroy());
    flash.play();
  }

  protected override openEff(first: boolean): void {
    super.openEff(first);
    const { _view: view, scope, star } = this;
    // Types follow the star and must be set before show(). Places beyond the star's list go back
    // to -1.
    this.places.forEach((place, at) => (place.type = star.starTemp?.shenzao_attr_type[at] ?? -1));
    this.gains.show([]);
    // Parts start 720 pixels to the left of their rests and follow each other by 160 ms: after
    // 350, 510 and 670 ms at first, after 0, 160 and 320 ms on a change of star.
    numbered(view, 'box_act_').forEach((part, place) =>
      slideIn(scope, [part], { from: RESTS[place] - ASIDE, to: RESTS[place], delay: (first ? 350 : 0) + 160 * place }),
    );
  }

  // ---- The next step ------------------------------------------------------------------------------------------------------

  private step(): void {
    if (!this.accepts()) return;
    const { star, _app: app } = this;
    const next = Template.getFriendlyTempById(star.starFriendLv + 1);
    // At the highest level there is no next row, and the tap ends here.
    if (!next) return;
    if (star.starDebris >= next.consume) this.scope.pay(() => app.network.call_haogan_star(star.starId));
    else app.uiRoot.topUnder.showTip(L.GetLang(TOO_FEW));
  }

  private celebrate(level: number): void {
    const row = this.star.starTemp;
    // Builds a flat list of type and gain in turn. The gain is only the difference to the level
    // below: a bonus of 4 that becomes 6 sends out 2.
    if (row) this.gains.fly(row.shenzao_attr_type.flatMap((type) => [type, likabilityBonus(row, level, type) - likabilityBonus(row, level - 1, type)]));
  }
}
