/*
 * Runs the tab where inspiration is spent on the books of the next skill, and the skill is learned
 * once they are all read. The player's fields are the source of truth: a tap only sends a call,
 * and the changed field brings the redraw through showSkill(), changeSkill() or showButtons().
 * posLvCash holds the levels last drawn, so that showSkill() can tell a step just read from old
 * progress and let its gain fly to the sums. curSkillId and curSelect decide which books are shown
 * and which of them the button reads.
 */
import type { DaoYan1UI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { booksOf, FINISHED, GAIN_DAYS, skillGains } from '../../../data/director/directorRules';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import { PLAYERDATA_INT_BOOK, PLAYERDATA_INT_BYTE3, PLAYERDATA_INT_SKILL_POS_LV } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { AnimationFrame } from '../../component/AnimationFrame';
import { appear } from '../../component/appear';
import { FlyingNumbers } from '../../component/FlyingNumbers';
import { slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { gradeNumber } from './gradeNumber';
import type { DirectorMainPage } from './DirectorMainPage';

/** The gain that stands for all attributes. */
const ALL = 8;
const DAYS = 215;
const EFFECT = 157;
const NEEDS_GRADE = 158;
const BOOK_READ = 159;
const READ_ALL = '书架上的书，全都读完了';
/** From one book to the next. */
const STEP = 160;
/** In which order the next book is looked for, from the last one. */
const NEIGHBOURS = [1, -1, 2, -2, 3, -3];
/** The main quest that is done here, and milliseconds until it points at the button. */
const QUEST = 11;
const QUEST_HAND = 1000;

/** Books for inspiration: who has read all of a skill can learn it. */
export class DirectorXiuYang extends TabBox<DaoYan1UI, DirectorMainPage> {
  /** The last skill that shows as learned. */
  private curSkillId = 0;
  /**
   * Book in hand, from 0; the server call counts from 1.
   */
  private curSelect = 0;
  /** How far each book was read when it was last drawn. */
  private posLvCash: number[] = [];
  private numbers!: FlyingNumbers;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, uiRoot, guideMgr } = app;
    attach(scope, view, view.box_xiuyang);
    // Gets the callback that redraws the sums and lets the changed ones pop.
    this.numbers = view.addChild(new FlyingNumbers(app, scope, () => this.showGains(true)));
    const glow = view.box_xy_glow.addChild(
      Object.assign(new AnimationFrame(EffectMgr.EFFECT_XIUYANG, true), { scaleX: 2, scaleY: 2, blendMode: 'add' as const }),
    );
    glow.play(true);
    // Both were added to a view that this tab does not own alone, so they are taken down with the
    // scope.
    scope.add(() => [this.numbers, glow].forEach((part) => part.destroy()));
    view.box_xy_attr.visible = false;

    scope.slot(player, PLAYERDATA_INT_SKILL_POS_LV, () => this.showSkill());
    scope.slot(player, PLAYERDATA_INT_BYTE3, () => this.changeSkill());
    scope.slot(player, PLAYERDATA_INT_BOOK, () => this.showButtons());
    scope.click(view.btn_xuexi, () => this.read());
    scope.click(view.btn_zd, () => this.learn());
    scope.click(view.btn_xy_more, (hit) => {
      // Otherwise the same tap would reach the handler on the view below and put the list away
      // again.
      hit.stop();
      this.toggleGains();
    });
    // The gains lie over the books: any other tap puts them away.
    scope.tap(view, () => this.toggleGains(false));
    scope.click(view.btn_jnxq, () => uiRoot.general.open(PageDef.DIRECTOR_JNXQ_PAGE));
    numbered(view, 'box_book_').forEach((box, book) => scope.pick(box, () => this.select(book)));

    this.start();
    slideIn(scope, numbered(view, 'box_xy_row_'), { from: -680, to: 37, delay: 100, step: 80 });
    scope.after(QUEST_HAND, () => void (guideMgr.guide_sysopen_daoyan === QUEST && this.page.addGuideEffect(view.btn_xuexi)));
  }

  override onReconnect(): void {
    // start() sets both fields anew, so they are kept here to restore the selection afterwards.
    const { curSkillId, curSelect } = this;
    this.start();
    // Whoever reads a book goes on with it.
    if (curSkillId === this.curSkillId && this.levelOf(curSelect) !== FINISHED) this.select(curSelect);
  }

  /** Books are of no day: whoever looks at one goes on. */
  override newDay(): void {}

  /** Draws everything as the server knows it. */
  private start(): void {
    const { player } = this;
    // Filled before showSkill() compares levels; with an empty cache, steps read long ago would
    // fly as if they were new.
    this.posLvCash = [0, 1, 2, 3].map((book) => player.GetSkillPosLv(book));
    this.curSkillId = player.GetSkillId();
    this.curSelect = 0;
    this.showSkill();
    // The first book is the default; if it is finished, the selection moves to one that can still
    // be read.
    if (this.posLvCash[0] === FINISHED) this.selectNext();
    this.showGains();
  }

  /** All skills are learned. */
  private get isOver(): boolean {
    // Skill ids run on without gaps here: with 40 skills in the table and 40 learned, there is no
    // row 41.
    return !Template.getDirector_skillTempById(this.curSkillId + 1);
  }

  private get books() {
    // Books belong to the skill that comes next. After the last one its own books stand in, so the
    // list is not looked up beyond the table.
    return booksOf(this.curSkillId + (this.isOver ? 0 : 1));
  }

  private levelOf(book: number): number {
    // After the last skill every book counts as finished, whatever the player's field holds.
    return this.isOver ? FINISHED : this.player.GetSkillPosLv(book);
  }

  private showSkill(): void {
    const { _view: view, books } = this;
    const skill = Template.getDirector_skillTempById(this.curSkillId + (this.isOver ? 0 : 1));
    if (!skill) return;
    view.txt_xy_lv.text = `已学会${this.curSkillId}项`;
    view.img_xy_icon.skin = `${Path.icon}${skill.icon}.png`;
    view.img_xy_frame.skin = `${Path.ui}tongyong/pzk_${skill.quality}.png`;
    view.txt_xy_name.text = skill.name;
    view.txt_xy_desc.text = L.GetLang(EFFECT) + skill.describe;
    // Centres the row within four places: four books start at 0, three at 80, two at 160.
    view.box_xy_books.x = ((4 - books.length) * STEP) / 2;
    const names = skill.book_name.split('|');
    numbered(view, 'box_book_').forEach((box, book) => {
      box.visible = book < books.length;
      if (!box.visible) return;
      numbered(view, 'txt_name_')[book].text = names[book];
      const level = this.levelOf(book);
      const next = numbered(view, 'box_next_')[book];
      next.visible = level < FINISHED;
      if (next.visible) {
        // gains is a flat list of type and gain in turn. At level 1 the next step is the pair at 2
        // and 3.
        const [type, gain] = books[book].gains.slice(2 * level);
        numbered(view, 'img_next_')[book].skin = `${Path.ui}tongyong/item_${type}.png`;
        numbered(view, 'txt_next_')[book].text = `+${gain}%`;
      }
      // The old level is taken before the cache is overwritten, so each step flies once. An
      // emptied cache counts as 0.
      const before = this.posLvCash[book] ?? 0;
      this.posLvCash[book] = level;
      if (level > before && !this.isOver) this.showRead(book, level);
    });
    this.showButtons();
  }

  /** A step was read: what it gave flies to the sums. */
  private showRead(book: number, level: number): void {
    const { _view: view, numbers } = this;
    const { gains } = this.books[book];
    // The pair of the step just read: level 2 takes the one at 2 and 3, while a finished book
    // takes the last pair, since FINISHED is a mark and not a count of steps.
    const [type, gain] = gains.slice(level === FINISHED ? -2 : 2 * (level - 1));
    const box = numbered(view, 'box_book_')[book];
    const from = box.toStage({ x: box.width / 2, y: 80 }, view);
    const to = view.btn_xy_more.toStage({ x: 55, y: 55 }, view);
    // A gain for all attributes becomes five numbers, each starting 40 pixels above the one
    // before.
    for (const [place, attribute] of (type === ALL ? [0, 1, 2, 3, 4] : [type]).entries()) {
      numbers.show(FightxtDrawtor.FLY_DAOYAN, gain, { x: from.x, y: from.y - 40 * place }, to, attribute);
    }
    // Moves on only if the finished book is the one in hand; another choice of the player is left
    // alone.
    if (level === FINISHED && book === this.curSelect) this.selectNext();
  }

  private showButtons(): void {
    const { _view: view, isOver, books } = this;
    const player = this.player;
    const grade = Template.getDirector_gradeTempById(player.GetDirectorStage());
    // A grade allows skills up to its skill_id: with 12 there and 12 learned, the next books stay
    // masked until the grade rises.
    const isCapped = !isOver && !!grade && grade.skill_id <= this.curSkillId;
    const isRead = books.every((_, book) => this.levelOf(book) === FINISHED);
    books.forEach(({ cost }, book) => {
      const level = this.levelOf(book);
      // Two steps of five give 0.4 and show as 40%. FINISHED is not divided but stands for the
      // full bar.
      const part = level === FINISHED ? 1 : level / cost.length;
      this.scope.tween(numbered(view, 'prg_book_')[book], { value: part }, 200);
      numbered(view, 'txt_book_')[book].text = `${Math.floor(100 * part)}%`;
      numbered(view, 'img_select_')[book].visible = !isOver && book === this.curSelect;
    });
    for (const mask of numbered(view, 'img_mask_')) mask.visible = isCapped;
    const level = this.levelOf(this.curSelect);
    // Undefined when this book has no further step; the read button and the cost depend on it.
    const price = books[this.curSelect]?.cost[level];
    view.img_xy_max.visible = view.img_xy_shelf.visible = isOver;
    view.box_xy_books.visible = !isOver;
    if (isOver) view.txt_xy_title.text = READ_ALL;
    view.btn_zd.visible = !isOver && !isCapped && isRead;
    view.btn_xuexi.visible = view.box_xy_cost.visible = !isOver && !isCapped && price !== undefined;
    // The hint fills in when neither button shows: the grade is too low, or the book in hand is
    // finished while others are not.
    view.txt_xy_hint.visible = !isOver && !view.btn_zd.visible && !view.btn_xuexi.visible;
    view.txt_xy_hint.text = isCapped ? this.gradeHint() : L.GetLang(BOOK_READ);
    // Without a price the cost box is hidden already, so its old text can stay.
    if (price === undefined) return;
    view.txt_xy_cost.text = `${EnumToString.sampleNum(player.GetBook())}/${price}`;
    view.txt_xy_cost.color = player.GetBook() >= price ? '#4c3f2b' : TeaStyle.COLOR_RED;
  }

  /** Which grade opens the books. */
  private gradeHint(): string {
    // Names the grade right after the present one, and is empty at the top grade.
    const next = Template.getDirector_gradeTempById(this.player.GetDirectorStage() + 1);
    return next ? L.GetLang(NEEDS_GRADE) + HtmlFormat.addHtmlColor(`${next.name}${gradeNumber(next.id)}阶`, TeaStyle.COLOR_ORANGE) : '';
  }

  /** What all books and skills give together. Sums that have grown pop. */
  private showGains(pops = false): void {
    const { _view: view, scope } = this;
    const icons = numbered(view, 'img_xy_attr_');
    const sums = skillGains(this.player);
    numbered(view, 'txt_xy_attr_').forEach((label, kind) => {
      const text = `+${sums[kind]}${kind === GAIN_DAYS ? L.GetLang(DAYS) : '%'}`;
      // Compares with the text still on the label, so this has to come before the label is
      // overwritten.
      if (pops && label.text !== text) appear(scope, icons[kind], { from: 1.3, duration: 400 });
      label.text = text;
    });
    if (pops) appear(scope, view.btn_xy_more, { from: 1.15, duration: 300 });
  }

  // ---- What the player does -----------------------------------------------------------------------------------------------

  private select(book: number): void {
    if (book === this.curSelect) return;
    this.curSelect = book;
    this.showButtons();
  }

  /** Goes on with the nearest book that can be read; with one that can be paid, if there is any. */
  private selectNext(): void {
    const { books, curSelect, _app: app } = this;
    // If some step can be paid, books that cost too much are passed over; if none can, the nearest
    // unfinished book is taken whatever its price.
    const isPayable = app.directorMgr.isCanXiuyang();
    // From book 1 the search goes 2, 0, 3, -1 and so on. Places outside the row have no book,
    // hence no price, and drop out.
    const next = NEIGHBOURS.map((offset) => curSelect + offset).find((book) => {
      const price = books[book]?.cost[this.levelOf(book)];
      return price !== undefined && (!isPayable || price <= this.player.GetBook());
    });
    if (next !== undefined) this.select(next);
  }

  private read(): void {
    const { _app: app, books, curSelect } = this;
    this.page.clearGuideEffect();
    const price = books[curSelect]?.cost[this.levelOf(curSelect)];
    // A book without a further step has nothing to pay, so the tap asks to learn the skill
    // instead.
    if (price === undefined) return this.learn();
    if (this.player.GetBook() < price) return void app.uiRoot.general.open(PageDef.DIRECTOR_LINGGAN_SELL_PAGE);
    // First argument 0 reads a step of the given book; learn() sends 1 with book 0.
    this.scope.pay(() => app.network.call_skill_lv_up(0, curSelect + 1));
  }

  private learn(): void {
    this.scope.pay(() => this._app.network.call_skill_lv_up(1, 0));
  }

  private changeSkill(): void {
    const { uiRoot } = this._app;
    const { player } = this;
    const id = player.GetSkillId();
    // The field can change without a new skill; then only the buttons are redrawn and the
    // selection stays.
    if (id === this.curSkillId) return this.showButtons();
    this.curSkillId = id;
    this.curSelect = 0;
    // Drops the levels of the old skill's books, so that those of the new one are measured from 0.
    this.posLvCash = [];
    uiRoot.general.open(PageDef.DIRECTOR_SKILL_LVUP_PAGE, (page) => page.setData(id));
    this.showSkill();
    this.showGains();
  }

  /**
   * Without an argument it flips what is visible now; false only ever hides.
   */
  private toggleGains(isShown = !this._view.box_xy_attr.visible): void {
    const { box_xy_attr: list } = this._view;
    if (isShown) {
      // Starts unseen at 270 and slides left to 110 while it fades in.
      Object.assign(list, { visible: true, x: 270, alpha: 0 });
      this.scope.tween(list, { x: 110, alpha: 1 }, 200);
    } else if (list.visible) this.scope.tween(list, { alpha: 0 }, 200, { end: () => (list.visible = false) });
  }
}
