/*
 * Fills the first tab of a star's page with looks, skills, name, car, badge and bonds, and leads
 * on to the pages behind them. open builds the profile and the listeners and then draws the star
 * once. After that a change of the roster redraws everything, while changes of the player's
 * fields, of the bag or of the car skins touch only the red points. The four main buttons act only
 * when accepts lets the tap through.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { LocalStorageMgr } from '../../../../utils/LocalStorageMgr';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { BADGE_BLOCK } from '../../../data/star/starRules';
import { systems } from '../../../data/systemRules';
import { ItemMgr } from '../../../managers/ItemMgr';
import { StarRoster } from '../../../managers/StarRoster';
import { PLAYERDATA_INT_COATINGS, PLAYERDATA_INT_PRESTIGE } from '../../../object/PlayerDataField';
import type { Star } from '../../../object/Star';
import { numbered } from '../../base/numbered';
import { showMarks } from '../../component/starHead';
import { PageDef } from '../../PageDef';
import { countryPicture, sexPicture, showBadge, showCar, titleOf, writeFitting } from './starLook';
import { StarProfile } from './StarProfile';
import { StarTab, type TabParts } from './StarTab';

const BADGES_OPEN = '开启徽章系统！';
const SHELVE = '导演，真的要雪藏{0}吗？';
const SHELVE_BUTTON = '雪 藏';
/** Tip: somebody has to stay. */
const LAST_STAR = 2;
const ON_TOUR = '正在巡演的明星不能雪藏，先撤回来吧~';
const OWN_HEAD = '自己就没什么好看了吧！';
/** The star whom nobody can look up. */
const MYSTERY = 41;
const MYSTERY_TIP = '神秘大咖只认六星签约书，从背包里拿出来就能请到~';
/** What shelving asks of the server. */
const HIDE = 0;
/** The tab of the car page on which cars are built up. */
const CAR_TAB = 0;

/** Who the star is and what they bring: the first tab of their page. */
export class StarBase extends StarTab {
  private profile!: StarProfile;

  get parts(): TabParts {
    const { box_base, box_base_kuang, btn_prv_base, btn_next_base } = this._view;
    return { box: box_base, paper: box_base_kuang, before: btn_prv_base, next: btn_next_base };
  }

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    // Has to exist before the first updataInfo and openEff below, which both use it.
    this.profile = new StarProfile(app, scope, view, { skillHeight: 180, tapped: (star) => this.onClickHead(star) });
    // Others who are signed meanwhile appear in the bonds.
    scope.on(app.starMgr, StarRoster.CHANGED, () => this.updataInfo(this.star));
    const points = (): void => this.updataRedPoint();
    for (const slot of [PLAYERDATA_INT_PRESTIGE, PLAYERDATA_INT_COATINGS]) scope.slot(app.player, slot, points);
    scope.on(app.itemMgr, ItemMgr.CHANGED, points);
    scope.on(app.localStorageMgr, LocalStorageMgr.CAR_NEW_SKIN, points);
    const taps = [
      [view.btn_xuecang, this.shelve],
      [view.btn_change, this.rename],
      [view.image_car, this.openCar],
      [view.image_hz, this.openBadge],
    ] as const;
    // The handlers stand in the table as bare methods, so call gives them back their this. A tap
    // that accepts turns down does nothing.
    for (const [control, run] of taps) scope.click(control, () => void (this.accepts() && run.call(this)));
    this.updataInfo(this.star);
    this.openEff(true);
  }

  updataInfo(star: Star): void {
    const { _view: view, _app: app } = this;
    const { starMgr } = app;
    const row = star.starTemp;
    // A star without a template row leaves the tab as it was drawn before.
    if (!row) return;
    this.figures.show(star);
    view.image_country.skin = countryPicture(star);
    view.txt_desc0.text = starMgr.getActingSkill(row.base[2]);
    view.txt_desc1.text = starMgr.getAge(row.base[1]);
    showMarks(app, numbered(view, 'star'), row.stars);
    view.img_crown_base.visible = row.super_type !== 0;
    // The name is centred in a space of 277 that starts at 233, and the measured width moves all
    // its neighbours. A width of 177 gives a left edge of 283: the sex picture stands at 243, the
    // badge at 197 and the rename button at 283 + 177 + 35 = 495.
    const width = writeFitting(view.txt_name, titleOf(star, star.starAllName), 30);
    // What belongs to the name stands beside it.
    const left = 233 + (277 - width) / 2;
    view.image_sex.x = left - 40;
    view.image_sex.skin = sexPicture(star);
    view.img_hz.x = left - 86;
    view.image_hz.x = left - 100;
    view.image_hz_red.x = left - 60;
    view.btn_change.x = left + width + 35;
    showBadge(app, star, view.img_hz);
    view.lab_ability.text = `${starMgr.getStarAbility(star)}`;
    showCar(app, star, view.image_Car);
    this.profile.show(star);
    this.updataRedPoint();
  }

  protected override openEff(first: boolean): void {
    super.openEff(first);
    // The first time the profile waits 250 before it slides in; on later calls it starts at once.
    this.profile.slideIn({ delay: first ? 250 : 0 });
  }

  private updataRedPoint(): void {
    const { starMgr } = this._app;
    // Both points ask about this.star at the moment of the call, so a change of bag or money needs
    // no full redraw.
    this._view.image_carRed.visible = starMgr.checkCar(this.star);
    this._view.image_hz_red.visible = starMgr.checkHuiZhang(this.star);
  }

  // ---- Taps ---------------------------------------------------------------------------------------------------------------

  private openCar(): void {
    // The second argument asks for a tip, so a tap on a closed system is answered and not just
    // ignored.
    if (!this._app.guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_ZJ, true)) return;
    this._app.uiRoot.general.open(PageDef.ZUOJIA, (page) => page.setData(CAR_TAB, this.star.index), { previous: this._view });
  }

  private openBadge(): void {
    const { player, stageMgr, uiRoot } = this._app;
    // Without a player the block counts as 0. The tip puts the name of the required block before
    // the text.
    if ((player?.GetCurJieQu() ?? 0) < BADGE_BLOCK) return uiRoot.topUnder.showTip(stageMgr.getBlockGearName(BADGE_BLOCK) + BADGES_OPEN);
    this._app.uiRoot.general.open(PageDef.STAR_BADGE_PAGE, (page) => page.setData(this.star.index), { previous: this._view });
  }

  private rename(): void {
    const { star } = this;
    this._app.uiRoot.general.open(PageDef.STAR_CHANGE_NAME, (page) => page.setData(star));
  }

  private shelve(): void {
    const { starMgr, uiRoot, network } = this._app;
    // Both refusals come before the question, so nobody confirms a shelving that cannot be sent:
    // first the last star of the roster, then one on tour.
    if (starMgr.starList.length <= 1) return uiRoot.topUnder.showTipById(LAST_STAR);
    const { starId, starAllName, index } = this.star;
    if (starMgr.IsStarTour(index)) return uiRoot.topUnder.showTip(ON_TOUR);
    // The name can be the player's own text, so it is escaped before the colour tags go round it.
    // The other way round, the tags themselves would be escaped.
    const name = HtmlFormat.addHtmlColor(HtmlFormat.escape(starAllName), TeaStyle.COLOR_GREEN);
    uiRoot.alert(
      StringU.substitute(SHELVE, name),
      () => {
        // starId and index were read before the question was put, so the answer concerns the star
        // whose name it showed. The page closes through the last function.
        this.scope.request(
          () => network.call_xuecang_star(starId, HIDE),
          () => starMgr.GetStarState(index),
          () => this.page.close(),
        );
      },
      SHELVE_BUTTON,
      { previous: this._view },
    );
  }

  /** Shows somebody of a bond, signed or not. */
  private onClickHead(id: number): void {
    const { starMgr, uiRoot } = this._app;
    if (id === this.star.starId) return uiRoot.topUnder.showTip(OWN_HEAD);
    if (id === MYSTERY) return uiRoot.topUnder.showTip(MYSTERY_TIP);
    // Signed stars are looked up by place, one less than the id: star 12 stands at place 11. For
    // the others a new star is made just to be looked at.
    const star = starMgr.isHaveStarById(id) ? starMgr.getStarBYIndex(id - 1)! : starMgr.creatNewStar(id);
    uiRoot.general.open(PageDef.STAR_XIANGQING, (page) => page.setData(star), { previous: this._view });
  }
}
