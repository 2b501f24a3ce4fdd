/*
 * Runs the tab on which a star rises by one stage, and turns a stage number into a title and a row
 * of pips. Opening builds the cost grids and the glowing pip, then updataInfo redraws everything
 * from the star, filling either the half for the next stage or the half for the top one. Changes
 * to the bag or the dollars run the same redraw. The redraw keeps the next stage's cost in
 * _costArr, and that cost later decides where a tap on the button leads. The outcome of a paid
 * advance comes back as an ADVANCED result, which opens the success page.
 */
import { ADVANCED, type Advancement } from '../../../../hanlder/results';
import type { component } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { advancement, MAX_JINXIU_GRADE } from '../../../data/star/starRules';
import { Template, type Row } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { PLAYERDATA_INT_DOLLAR } from '../../../object/PlayerDataField';
import type { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { createView } from '../../base/createView';
import { numbered } from '../../base/numbered';
import { attributePicture } from '../../component/AttributeGains';
import { ItemMaterialGrid } from '../../component/ItemMaterialGrid';
import { rewardsOf } from '../../component/rewards';
import { showRow } from '../../component/showRow';
import { PageDef } from '../../PageDef';
import { CommonUsePage } from '../common/CommonUsePage';
import { slideIn } from '../../component/slideIn';
import { StarTab, type TabParts } from './StarTab';

/** Stages of each tier, and the first stage of it. */
const _qualitys = [5, 5, 5, 5, 3, 2];
/**
 * Running sums of the table above: 5 + 5 + 5 + 5 + 3 = 23 stages lie before the sixth tier. Change
 * both tables together, or the pips no longer fit the tier.
 */
const _ends = [0, 5, 10, 15, 20, 23];
const BEGINNER = '菜鸟新人';
const PIPS = 'ui/mingxingxinxi/tu_jieji6_';

const ADVANCE = '进 修';
const GET = '获 取';
const UNLOCKED = ' （解锁）';
const NEXT_LEVEL = ' （+1）';
/**
 * An id for L.GetLang, unlike the literal texts around it.
 */
const NOT_LEARNED = 463;
const LEVEL_NEEDED = '训练至{0}级，可继续进修';

/** The title that a star has earned with a stage, and its tier. */
export function stageTitle(stage: number): Pick<Row<'tb_star_title'>, 'title' | 'quality'> {
  // Stages without a row still get a tier of 1, because showStage uses quality - 1 as an index
  // into the tier tables.
  return Template.getStar_titleTempById(stage) ?? { title: BEGINNER, quality: 1 };
}

/** Lets the star rise to the next stage, for dollars and lessons. */
export class StarJinXiu extends StarTab {
  /**
   * Raw cost list of the next stage. updataNoMax writes it and the missing getter reads it; until
   * the first redraw it is empty.
   */
  private _costArr: readonly number[] = [];
  private _grids: ItemMaterialGrid<Row<'tb_item'>>[] = [];
  /** Glows in the place of the next stage. */
  private next: component.MingXingT_XX_xy1UI | undefined;

  get parts(): TabParts {
    const { box_jinxiu, box_jinxiu_kuang, btn_prv_jinxiu, btn_next_jinxiu } = this._view;
    return { box: box_jinxiu, paper: box_jinxiu_kuang, before: btn_prv_jinxiu, next: btn_next_jinxiu };
  }

  /**
   * The grids and the glowing pip have to exist before updataInfo runs, since updataNoMax fills
   * the grids and showStage moves the pip without checking for it.
   */
  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const redraw = (): void => this.updataInfo(this.star);
    // Both the bag and the dollars are watched because either can change what is missing, and with
    // it the button's label.
    scope.on(app.itemMgr, ItemMgr.CHANGED, redraw);
    scope.slot(app.player, PLAYERDATA_INT_DOLLAR, redraw);
    scope.click(view.btn_jinxiu, () => this.advance());
    scope.result(ADVANCED, (reached) => this.celebrate(reached));
    this._grids = numbered(view, 'jinxiu_grid').map((place) => {
      const grid = new ItemMaterialGrid<Row<'tb_item'>>(app).init(place);
      scope.add(() => grid.destroy());
      return grid;
    });
    // Created in code rather than laid out in the view, so the scope has to destroy it when the
    // tab closes.
    const next = (this.next = view.box_jin_starge.addChild(createView('component.MingXingT_XX_xy1UI')));
    scope.add(() => next.destroy());
    next.ani1.play({ loop: true });
    this.updataInfo(this.star);
    this.openEff(true);
  }

  updataInfo(star: Star): void {
    const { _view: view } = this;
    this.figures.show(star);
    const top = star.starStage >= MAX_JINXIU_GRADE;
    view.box_jinxiu_max.visible = top;
    view.box_beed_jinxiu.visible = !top;
    if (top) this.updataMax(star);
    else this.updataNoMax(star);
    const { txt_jinxiu_name0: name } = view;
    name.text = star.starAllName;
    // Shifts the box by half the difference between the drawn text and its field: a 120 wide name
    // in a 200 wide field gives x = -40.
    view.box_jinxiu_name.x = (name.textWidth - name.width) / 2;
    view.txt_jinxiu_grade0.text = `${star.starStage}`;
    this.showStage(star.starStage);
    // Has to follow updataNoMax, which stores the cost that the missing getter checks. Read
    // earlier, the label would still answer for the previous stage.
    view.btn_jinxiu.label = this.missing ? GET : ADVANCE;
  }

  /** The stages of a tier as a row of pips: those behind the star, the next one, those ahead. */
  private showStage(stage: number): void {
    const { _view: view, next } = this;
    const { title, quality } = stageTitle(stage);
    const count = _qualitys[quality - 1];
    // Position inside the tier, counted from 0. Stage 12 in tier 3 gives 12 - 10 = 2: pips 0 and 1
    // count as behind, pip 2 gives way to the glowing one, and pips 3 and 4 lie ahead.
    const place = stage - _ends[quality - 1];
    view.txt_jinxiu_desc0.text = title;
    const pips = numbered(view, 'image_jinxiu');
    showRow(pips, count);
    pips.forEach((pip, index) => {
      if (index === place) pip.visible = false;
      pip.skin = `${PIPS}${index < place ? 2 : 1}.png`;
      if (index === place) next!.x = pip.x;
    });
    next!.visible = stage < MAX_JINXIU_GRADE;
  }

  private updataNoMax({ starId, starStage, starLv, starSpellLv: level, starTemp }: Star): void {
    const { _view: view, _app: app } = this;
    // Everything below describes the row after the present one; without such a row the method
    // leaves the view as it was.
    const next = advancement(starId, starStage + 1);
    if (!next) return;
    const present = advancement(starId, starStage);
    const icons = numbered(view, 'image_jinxiu_att');
    const gains = numbered(view, 'txt_jinxiu_next_att');
    numbered(view, 'txt_jinxiu_att').forEach((total, place) => {
      // attr is a flat list of type and gain in turn, so place 1 reads entries 2 and 3. Past the
      // end of the list type is undefined, which hides the icon and empties both texts.
      const [type, gain] = next.attr.slice(2 * place);
      icons[place].visible = type !== undefined;
      icons[place].skin = attributePicture(type ?? 0);
      // The total is taken by position, not by type: attr_all of the present stage must list its
      // types in the same order as attr of the next. With no present row the total reads +0.
      total.text = icons[place].visible ? `${app.starMgr.getAttrLable(type)}+${present?.attr_all[2 * place + 1] ?? 0}` : '';
      gains[place].text = icons[place].visible ? `+${gain}` : '';
    });

    const skill = Template.getStar_skillTempById(starTemp?.skill ?? 0);
    const raised = next.skill > level;
    const known = level > 0 ? ` Lv.${level}` : raised ? '' : ` ${L.GetLang(NOT_LEARNED)}`;
    // Level 0 with next.skill 1 shows the unlock mark and no "not learned" text; level 2 with
    // next.skill 3 shows Lv.2 and the +1 mark; an equal level shows no mark.
    const change = !raised ? '' : level > 0 ? NEXT_LEVEL : UNLOCKED;
    view.image_jinxiu_spell.skin = skill ? `${Path.icon}${skill.icon}.png` : '';
    view.txt_jinxiu_spell_name.text = `${skill?.name ?? ''}${known}${HtmlFormat.addHtmlColor(change, TeaStyle.COLOR_GREEN)}`;
    view.txt_jinxiu_spell_desc.text = app.starMgr.starSpellInfo(starId, skill, raised);

    const costs = rewardsOf((this._costArr = next.cost));
    this._grids.forEach((grid, place) => {
      const cost = costs[place];
      // Grids beyond the last cost receive undefined, and the && keeps cost.id from being read
      // there.
      grid.setData(cost && Template.getItemTempById(cost.id), cost?.num);
    });
    showRow(this._grids, costs.length);

    // Reaching the limit exactly is enough: with lim_level 30, level 30 shows the button and level
    // 29 shows the level hint in its place.
    view.btn_jinxiu.visible = starLv >= next.lim_level;
    view.box_lv.visible = !view.btn_jinxiu.visible;
    view.txt_jinxiu_lv.text = StringU.substitute(LEVEL_NEEDED, HtmlFormat.addHtmlColor(next.lim_level, TeaStyle.COLOR_GREEN));
  }

  private updataMax(star: Star): void {
    const { _view: view, _app: app } = this;
    const top = advancement(star.starId, MAX_JINXIU_GRADE);
    if (!top) return;
    const texts = numbered(view, 'txt_max_att');
    numbered(view, 'image_max_att').forEach((icon, place) => {
      const type = top.attr_all[2 * place];
      icon.visible = type !== undefined;
      icon.skin = attributePicture(type ?? 0);
      // Only the types come from the table here; the values are asked of the star itself.
      texts[place].text = icon.visible ? `${app.starMgr.getAttrLable(type)}+${star.starAttrByType(type)}` : '';
    });
    const skill = Template.getStar_skillTempById(star.starTemp?.skill ?? 0);
    view.image_max_spell.skin = skill ? `${Path.icon}${skill.icon}.png` : '';
    view.txt_max_spell_name.text = `${skill?.name ?? ''} Lv.${star.starSpellLv}`;
    view.txt_max_spell_desc.text = app.starMgr.starSpellInfo(star.starId, skill);
  }

  protected override openEff(first: boolean): void {
    super.openEff(first);
    const { _view: view, scope, star } = this;
    const delay = first ? 300 : 0;
    // Tests the stage just as updataInfo does, so the boxes that slide in belong to the half that
    // is visible.
    if (star.starStage < MAX_JINXIU_GRADE) slideIn(scope, numbered(view, 'box_jinxiu_'), { from: -620, to: 18, delay });
    else slideIn(scope, numbered(view, 'box_jinxiu_max_'), { from: -620, to: 31, delay });
  }

  // ---- The next stage -----------------------------------------------------------------------------------------------------

  /** The first thing of which the player has too little. */
  private get missing(): number | undefined {
    return this._app.itemMgr.missing(this._costArr, BAG_TYPE_CAILIAO);
  }

  /**
   * A tap has three outcomes: too few dollars lead to the recharge page, another missing item
   * opens the purchase page with that item's quality, and only with nothing missing is the request
   * sent through scope.pay. The star is not changed here.
   */
  private advance(): void {
    if (!this.accepts()) return;
    const { uiRoot, network } = this._app;
    const { missing } = this;
    const lesson = missing && missing !== item.dollars ? Template.getItemTempById(missing) : null;
    if (missing === item.dollars) uiRoot.top.gotoRechage(CommonUsePage.TYPE_DOLLAR);
    else if (lesson) uiRoot.general.open(PageDef.STAR_STUFF_BUY_PAGE, (page) => (page.data = lesson.quality), { previous: this._view });
    else if (!missing) this.scope.pay(() => network.call_jinxiu_star(this.star.starId));
  }

  private celebrate(reached: Advancement): void {
    // The star has changed already. Only the table knows whether it was this stage that raised the skill.
    const before = advancement(reached.id, reached.stage - 1)?.skill ?? 0;
    // The flag compares skill levels across the two stages: 1 in the row before and 2 in the
    // result gives true, while 2 and 2 gives false.
    this._app.uiRoot.general.open(PageDef.STAR_JIUXIN_SUCCESS, (page) => page.setData(reached, reached.skill_lv > before));
  }
}
