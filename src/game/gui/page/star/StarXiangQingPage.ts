/*
 * Fills the detail page of one star when it opens. The star comes in through setData(), and
 * onOpen() draws the figure, the head, the contract and the profile from it, then slides the lower
 * parts in. Nothing here listens for later changes of the star, so the page keeps what it drew at
 * opening.
 */
import { Tween } from '../../../../engine';
import type { MingXing_XQUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { Star } from '../../../object/Star';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { showMarks } from '../../component/starHead';
import { PageDef } from '../../PageDef';
import { countryPicture, sexPicture, titleOf, writeFitting } from './starLook';
import { StarProfile } from './StarProfile';

const HELD = 477;

/** Tells all about a star, signed or not. */
export class StarXiangQingPage extends Page<MingXing_XQUI> {
  protected override scene = 'MingXing_XQUI' as const;
  protected override _asset = [atlas('mingxingxinxi')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private star!: Star;

  /**
   * Has to be called before onOpen(), which reads the star at once.
   */
  setData(star: Star): void {
    this.star = star;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, star, _app: app } = this;
    scope.click(view.btn_look, () => app.uiRoot.general.open(PageDef.STAR_LOOK_MAIN_PAGE, undefined, { previous: view }));
    // Clears the picture of the node itself, so that the skeleton added to it stands alone.
    view.image_ava.skin = '';
    view.image_ava.addChild(new AvatarUIShow(app)).loadSkeleton(star.starTemp?.id ?? 0, 95, 240);
    this.showHead(star);
    this.showContract(star);
    const profile = new StarProfile(app, scope, view, { skillHeight: 160 });
    profile.show(star);
    profile.slideIn({ duration: 500 });
    Tween.from(view.box_contract, { x: -645 }, 500, { ease: 'sineOut', delay: 750, scope });
  }

  private showHead(star: Star): void {
    const { view, _app: app } = this;
    const row = star.starTemp;
    if (!row) return;
    view.img_country.skin = countryPicture(star);
    view.txt_acting.text = app.starMgr.getActingSkill(row.base[2]);
    view.txt_age.text = app.starMgr.getAge(row.base[1]);
    showMarks(app, numbered(view, 'star'), row.stars);
    view.img_crown.visible = row.super_type !== 0;
    const width = writeFitting(view.txt_name, titleOf(star, star.starName), 30);
    view.img_sex.skin = sexPicture(star);
    // Centres the name in 277 pixels and puts the sign 40 pixels before it: a name 177 wide gives
    // 201 + 50 - 40 = 211.
    view.img_sex.x = 201 + (277 - width) / 2 - 40;
    // The name from the table appears only when the star's own name differs from what
    // getPlayerName() makes of it.
    view.box_oldname.visible = star.starName !== EnumToString.getPlayerName(row.name);
    view.txt_oldname.text = row.name;
  }

  /** The pages of a contract that the player holds: all of a signed star, or how many sign the star. */
  private showContract({ is_sign, starDebris, starTemp }: Star): void {
    const { view } = this;
    // A missing or zero cost counts as 1, which keeps the division below from going wrong.
    const needed = starTemp?.cost || 1;
    view.img_sign.visible = view.txt_contract.visible = is_sign;
    view.box_prg.visible = !is_sign;
    view.txt_contract.text = L.GetLang(HELD, starDebris);
    // The bar stops at full, while the text keeps the true numbers: 30 pages of 20 fill it and
    // still read "30/20".
    view.prg_suipian.value = Math.min(1, starDebris / needed);
    view.txt_suipian.text = `${starDebris}/${needed}`;
  }
}
