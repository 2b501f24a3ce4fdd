/*
 * Runs the tab in which the director gains experience for ink and rises a grade for letters.
 * Buttons send a request through the scope, and the answer comes back as a result: learned
 * experience is cut into stretches that the bar runs one after another, while a new grade opens
 * its own page. Prices and buttons follow the player's data at once, whereas the bar follows its
 * own state and may lag behind it during a run. New attribute values wait beside the queue until
 * the bar shows a new level or has nothing left to run.
 */
import { Picture } from '../../../../engine';
import { DIRECTOR_LEARNED, DIRECTOR_ROSE } from '../../../../hanlder/results';
import type { DaoYan1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { lastLevel, learningPrice } from '../../../data/director/directorRules';
import { pairsOf } from '../../../data/pairs';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { DirectorMgr } from '../../../managers/DirectorMgr';
import { EffectMgr } from '../../../managers/EffectMgr';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { PLAYERDATA_INT_MO_SHUI, PLAYERDATA_INT_UINT164, SEX_MAN } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { AnimationFrame } from '../../component/AnimationFrame';
import { appear } from '../../component/appear';
import { AttributeGains } from '../../component/AttributeGains';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { addSpark } from '../../component/levelRun';
import { showPlayerHead } from '../../component/playerHead';
import { slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { gradeNumber } from './gradeNumber';
import type { DirectorMainPage } from './DirectorMainPage';

/** What the request asks for. */
const ONCE = 0;
/**
 * These numbers also serve as positions: showButtons passes the index of the price label as the
 * kind of request, so the label for one comes first and the label for ten second.
 */
const TEN = 1;
const RISE = 2;
/** The pack that sells ink. */
const INK_SHOP = 4;
const LEVEL = 160;
const FULL = 161;
/** Tips: letters are missing; the block that lets the director go on. */
const NO_LETTERS = 173;
const NEXT_BLOCK = 112;
/** Milliseconds in which all steps of an answer run through the bar. */
const RUN = 200;
const FLIGHT = { x: 80, y: 390 };

/** A stretch that the bar runs: within a level, up to some experience. */
interface Stretch {
  level: number;
  exp: number;
}
type Learned = Parameters<typeof DIRECTOR_LEARNED.write>[0];

/** What a level asks for; nothing comes after the last one. */
const needOf = (level: number): number => (level < DirectorMgr.MAX_DIRECTOR_LV ? (Template.getDirector_lvTempById(level)?.exp ?? 0) : 0);

/** What the director has seen: films cost ink and bring levels, letters bring the next grade. */
export class DirectorYueLi extends TabBox<DaoYan1UI, DirectorMainPage> {
  private gains!: AttributeGains;
  private figure!: AvatarUIShow;
  private fire!: AnimationFrame;
  /** The level that the bar shows, and the experience in it. */
  private shown: Stretch = { level: 0, exp: 0 };
  /**
   * Works as a queue. The first entry is the one the bar is running, and the last one tells where
   * the next answer has to start. A length above zero means that a run is under way.
   */
  private stretches: Stretch[] = [];
  /** What the attributes come to when the bar has reached the next level. */
  private reached: { [type: number]: number } | undefined;

  /**
   * The gains and the figure are created before updateAllInfo, because showGrade ends in
   * showButtons, which reads the fire and sets the pose of the figure.
   */
  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, itemMgr } = app;
    attach(scope, view, view.box_yueli);
    this.stretches = [];
    this.reached = undefined;
    this.gains = new AttributeGains(app, scope, view, {
      places: numbered(view, 'txt_yl_attr_').map((label, type) => ({ type, icon: numbered(view, 'img_yl_attr_')[type], label })),
      from: FLIGHT,
      kind: FightxtDrawtor.FLY_DAOYAN,
      write: (_type, value) => `${value}`,
    });
    view.txt_yl_done.visible = view.box_yl_title.visible = false;
    numbered(view, 'txt_yl_title_').forEach((label, title) => (label.text = DirectorMgr.GRADE_NAME[title] ?? ''));
    addSpark(scope, view.prg_yl);
    this.showFigure();

    scope.click(view.btn_yl_once, () => this.study(ONCE));
    scope.click(view.btn_yl_ten, () => this.study(TEN));
    scope.click(view.btn_yl_upgrade, () => this.rise());
    scope.tap(view.box_yl_next, (hit) => {
      // The view has a tap handler of its own that closes the list. Without the stop, the tap that
      // opens the list would reach it too.
      hit.stop();
      this.toggleTitles();
    });
    scope.tap(view, () => this.toggleTitles(false));
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.showButtons());
    scope.slot(player, PLAYERDATA_INT_MO_SHUI, () => this.showButtons());
    scope.slot(player, PLAYERDATA_INT_UINT164, () => this.showGrade());
    scope.result(DIRECTOR_LEARNED, (learned) => this.celebrate(learned));
    // With inTurn the page queues up with others instead of being put on top of them straight
    // away.
    scope.result(DIRECTOR_ROSE, (risen) => app.uiRoot.general.open(PageDef.DIRECTOR_UPGRADE_PAGE, (page) => (page.dataSource = risen), { inTurn: true }));
    this.updateAllInfo();
    slideIn(scope, numbered(view, 'box_yl_row_'), { from: -680, to: 37, delay: 100, step: 80 });
  }

  /**
   * Drops the queued stretches and pending attributes, since updateAllInfo shows the totals that
   * already contain them.
   */
  override onReconnect(): void {
    this.stretches = [];
    this.reached = undefined;
    this.updateAllInfo();
  }

  /** The bar runs on to what was learned. */
  override newDay(): void {}

  /** Shows everything as the server knows it. */
  updateAllInfo(): void {
    const player = this.player;
    this.showGrade();
    this.gains.show([0, 1, 2, 3, 4].map((type) => player.GetDirectorAttr(type)));
    this.showProgress({ level: player.GetYueLiLevel(), exp: player.GetYueLiExp() });
  }

  private showFigure(): void {
    const { scope, _view: view, _app: app } = this;
    const isMan = this.player.GetSex() === SEX_MAN;
    view.img_yl_di.skin = `ui/daoyan/di_1${isMan ? '_2' : ''}.png`;
    const place = view.image_yl_ava;
    place.skin = '';
    this.figure = place.addChild(new AvatarUIShow(app));
    this.figure.loadSkeleton(0, place.width / 2, place.height, { figure: isMan ? 'nanzhujue' : 'nvzhujue', scale: 0.8, poses: false });
    // Index 0 puts the fire beneath the other children of the box, so that it burns behind them.
    this.fire = view.box_yl_next.addChildAt(
      Object.assign(new AnimationFrame(EffectMgr.EFFECT_DAOYAN_FIRE, true), { x: 95, y: 75, blendMode: 'add' as const }),
      0,
    );
    scope.add(() => [this.figure, this.fire].forEach((part) => part.destroy()));
  }

  // ---- What shows ---------------------------------------------------------------------------------------------------------

  private showGrade(): void {
    // Fills the current and the next grade with the same steps. A grade without a row leaves its
    // half untouched; at the highest grade the half for the next one is hidden altogether.
    const { _view: view } = this;
    const grade = this.player.GetDirectorStage();
    const show = (part: 'cur' | 'next', id: number): void => {
      const row = Template.getDirector_gradeTempById(id);
      if (!row) return;
      view[`txt_yl_${part}`].text = `${gradeNumber(id)}`;
      view[`txt_yl_${part}Name`].text = row.name;
      view[`img_yl_${part}Frame`].skin = `${Path.ui}tongyong/tu_dyjj${row.grade}.png`;
      showPlayerHead(view[`img_yl_${part}Head`], this.player.GetHead());
    };
    show('cur', grade);
    show('next', grade + 1);
    view.box_yl_next.visible = grade < DirectorMgr.MAX_GRADE;
    for (const head of numbered(view, 'img_yl_titleHead_')) showPlayerHead(head, this.player.GetHead());
    // The grade's name is looked up among the titles. If it is not one of them the index is -1 and
    // the mark stays hidden; otherwise the mark moves to the height of that title, 7 pixels up.
    const title = DirectorMgr.GRADE_NAME.indexOf(Template.getDirector_gradeTempById(grade)?.name ?? '');
    view.img_yl_titleMark.visible = title >= 0;
    if (title >= 0) view.img_yl_titleMark.y = numbered(view, 'img_yl_title_')[title].y - 7;
    this.showButtons();
  }

  /**
   * Takes the stretch as an argument rather than reading the player, so that a tween can pass
   * values in between. Levels are displayed one lower than they are stored: level 5 with 50 of 200
   * experience reads 4, "50/200", and fills a quarter of the bar. A need of 0 means that nothing
   * follows, which gives the text for full and a filled bar.
   */
  private showProgress(shown: Stretch): void {
    const { _view: view } = this;
    this.shown = shown;
    const need = needOf(shown.level);
    view.txt_yl_lv.text = `${L.GetLang(LEVEL)}${shown.level - 1}/${lastLevel(this.player.GetDirectorStage()) - 1}`;
    view.txt_yl_exp.text = need ? `${Math.round(shown.exp)}/${need}` : L.GetLang(FULL);
    view.prg_yl.value = need ? shown.exp / need : 1;
  }

  /**
   * Exactly one of three states holds: the last level is reached, the grade's last level is
   * reached and a rise is due, or there is still something to learn. Being full wins over being
   * due, so no rise is offered at the very end.
   */
  private showButtons(): void {
    const { _view: view, _app: app } = this;
    const { itemMgr } = app;
    const player = this.player;
    const grade = player.GetDirectorStage();
    const isFull = player.GetYueLiLevel() >= DirectorMgr.MAX_DIRECTOR_LV;
    const isDue = !isFull && player.GetYueLiLevel() >= lastLevel(grade);
    view.box_yl_step.visible = !isFull && !isDue;
    view.box_yl_up.visible = view.img_yl_up.visible = isDue;
    view.img_yl_full.visible = isFull;
    // This runs on each change of ink or items. Comparing with the fire first keeps the animation
    // and the pose from starting over when the state is the same.
    if (isDue !== this.fire.isPlaying) {
      if (isDue) this.fire.play(true);
      else this.fire.clear();
      this.figure.action = isDue ? AvatarUIShow.POSE : AvatarUIShow.STAND;
    }
    const color = (enough: boolean): string => (enough ? TeaStyle.COLOR_WHITE : '#ff8080');
    [view.txt_yl_once, view.txt_yl_ten].forEach((label, many) => {
      label.text = `${this.priceOf(many)}`;
      label.color = color(player.GetMoShui() >= this.priceOf(many));
    });
    const held = itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.letter);
    view.txt_yl_letter.text = `${held}/${this.letters}`;
    view.txt_yl_letter.color = color(held >= this.letters);
  }

  /**
   * Counts from the player's own level and experience, not from the bar, so the price is right
   * even while the bar is still running.
   */
  private priceOf(many: number): number {
    const { player } = this;
    return learningPrice({ level: player.GetYueLiLevel(), exp: player.GetYueLiExp(), grade: player.GetDirectorStage() }, many === TEN);
  }

  /**
   * The number of letters is the last entry in the cost of the current grade, or 0 when there is
   * no such row.
   */
  private get letters(): number {
    return Template.getDirector_gradeTempById(this.player.GetDirectorStage())?.cost.at(-1) ?? 0;
  }

  /**
   * Without an argument it flips the list; a tap elsewhere passes false and can only close it. The
   * list stays visible until it has faded, and closing a hidden list does nothing.
   */
  private toggleTitles(isShown = !this._view.box_yl_title.visible): void {
    const { box_yl_title: list } = this._view;
    if (isShown) {
      Object.assign(list, { visible: true, x: 610, alpha: 0 });
      this.scope.tween(list, { x: 540, alpha: 1 }, 200);
    } else if (list.visible) this.scope.tween(list, { alpha: 0 }, 200, { end: () => (list.visible = false) });
  }

  // ---- What the player does -----------------------------------------------------------------------------------------------

  private study(many: typeof ONCE | typeof TEN): void {
    const { _app: app, _view: view } = this;
    const { uiRoot, network } = app;
    const price = this.priceOf(many);
    this.page.clearGuideEffect();
    // Too little ink leads to the shop, and no request is sent.
    if (this.player.GetMoShui() < price) return void uiRoot.general.open(PageDef.MARKET_BUY_PAGE, (page) => page.setData(INK_SHOP));
    // The effect of spent ink plays only if the scope has let the request through. The price was
    // read beforehand, so the effect shows what this request costs.
    if (!this.scope.pay(() => network.call_yuele_lv_up(many))) return;
    uiRoot.top.moneyCommonEffect([item.ink, price], CommonShowEff.TYPE_USE_MONEY, many ? view.btn_yl_ten : view.btn_yl_once);
  }

  private rise(): void {
    const { uiRoot, network, itemMgr } = this._app;
    const { player } = this;
    // Letters are checked before the block, so a player who lacks both is told about the letters
    // first.
    if (itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.letter) < this.letters) return uiRoot.topUnder.showTipById(NO_LETTERS);
    // The block the player is in caps the grade. With a direct_lv of 3, a director of grade 2 may
    // rise and one of grade 3 is told which block comes next.
    const block = Template.getJiequTempById(player.GetCurJieQu());
    if (block && player.GetDirectorStage() >= block.direct_lv) return this.tellBlock();
    this.scope.pay(() => network.call_yuele_lv_up(RISE));
  }

  /** Says which block lets the director go on. */
  private tellBlock(): void {
    const { uiRoot } = this._app;
    const { player } = this;
    // Takes the first row in table order that is both later than the current block and has a
    // higher cap than the current grade. Blocks that would not raise the cap are passed over.
    const next = Template.data.tb_jiequ.find(({ id, direct_lv }) => id > player.GetCurJieQu() && direct_lv > player.GetDirectorStage());
    const words = Template.getPhb_goodTempById(NEXT_BLOCK)?.word;
    if (next && words) uiRoot.topUnder.showTip(StringU.substitute(words, EnumToString.getBlockNameByType(next.type, player.GetArea()), next.gear));
  }

  // ---- What comes of it ---------------------------------------------------------------------------------------------------

  /** Lets the bar run through what was learned. */
  private celebrate({ exp, lv, attr }: Learned): void {
    if (!exp) return;
    const { scope } = this;
    // Continues from the end of the queue, if there is one, so that an answer arriving during a
    // run joins on where the earlier one will stop.
    let { level, exp: sum } = this.stretches.at(-1) ?? this.shown;
    const added: Stretch[] = [];
    for (const [times, won] of pairsOf(exp)) {
      if (times > 1) scope.after(20, () => this.showInsight());
      sum += won;
      // A pair that fills the level gives two stretches. At level 3 with 90 of 100 experience,
      // winning 30 makes 120: first the bar runs to 100 in level 3, then to the remaining 20 in
      // level 4. At the last level the need is 0, so experience just adds up.
      const need = needOf(level);
      if (need && sum >= need) {
        added.push({ level, exp: need });
        sum -= need;
        // The level in the answer is the upper limit, so the bar cannot climb beyond what the
        // server has granted.
        level = Math.min(level + 1, lv ?? level);
      }
      added.push({ level, exp: sum });
    }
    if (attr) this.reached = attr;
    // Has to be read before the push. A run in progress picks up the new stretches by itself, and
    // a second one would move the bar twice.
    const runs = this.stretches.length > 0;
    this.stretches.push(...added);
    // The time is shared out: four stretches take 50 milliseconds each. Stretches added to a run
    // already going keep that run's pace.
    if (!runs) this.run(RUN / added.length);
  }

  /**
   * Runs the first stretch and calls itself until the queue is empty. The last call hands out
   * attributes that came without a new level.
   */
  private run(duration: number): void {
    const { scope } = this;
    const [next] = this.stretches;
    if (!next) return this.flyGains();
    // A new level starts with an empty bar, and this is the moment at which the waiting attributes
    // fly.
    if (next.level !== this.shown.level) {
      this.showProgress({ level: next.level, exp: 0 });
      this.flyGains();
    }
    // The tween changes its target, so it works on a copy and each step hands on another one.
    const shown = { ...this.shown };
    scope.tween(shown, { exp: next.exp }, duration, {
      step: () => this.showProgress({ ...shown }),
      end: () => {
        this.showProgress(next);
        // The stretch leaves the queue only when it is done, because celebrate takes an empty
        // queue as the sign that nothing runs.
        this.stretches.shift();
        this.run(duration);
      },
    });
  }

  private flyGains(): void {
    const { reached } = this;
    // Cleared before the flight, so that the later call at the end of the queue does not send the
    // same values again.
    this.reached = undefined;
    if (reached && this.gains.flyTo(reached)) this._view.yl_chenggong.play();
  }

  /** Somebody has seen twice as much in a film. */
  private showInsight(): void {
    const { scope, _view: view } = this;
    const mark = view.box_yueli.addChild(
      Object.assign(new Picture('ui/daoyan/tu_baoji.png'), {
        x: 155 + 400 * view.prg_yl.value,
        y: MathU.randomRange(440, 500),
        anchorX: 0.5,
        anchorY: 0.5,
        noInput: true,
      }),
    );
    appear(scope, mark, { from: 0.1, duration: 100, ease: 'elasticOut' });
    // The scope also holds the mark, in case the tab ends before the 700 milliseconds are over.
    const gone = scope.add(() => mark.destroy());
    scope.after(700, () => {
      gone();
      mark.destroy();
    });
  }
}
