/*
 * Shows one of two results for a car's skin, in the same scene as the page for a new stage. After
 * a purchase the new car drives in and the page celebrates. After a change the old car leaves
 * first, and the new one follows on a timer. Both ways fill name, picture and bonus through show,
 * which needs the attribute that setData stores beforehand.
 */
import type { ZuoJia_SJCGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { Page } from '../../base/Page';
import { PLAIN } from './CarCheKuRender';
import { celebrate } from '../../component/LiHuaEffect';
import { carPicture, driveIn } from './carLook';

const ADDS = 706;
const BOUGHT = 709;
const CHANGED = 710;
const IN_USE = 711;
const MODIFIED = '改装';
/** Where a car stands. */
const REST = 11;
/** Where it leaves to. */
const GONE = -169;
/** Milliseconds until the old car leaves. */
const LEAVE = 200;
/** Milliseconds until the new one comes. */
const COME = 350;

/** A skin was bought, or another one is in use: then the cars change places. */
export class CarSkinPage extends Page<ZuoJia_SJCGUI> {
  protected override scene = 'ZuoJia_SJCGUI' as const;
  protected override _needsData = true;

  static readonly TYPE_BUY_SUCC = 0;
  static readonly TYPE_CHANGE_SUCC = 1;

  private attribute = '';

  setData(kind: number, skin: number, index: number, old = 0): void {
    const { view, scope } = this;
    const row = Template.getSkinTempById(skin);
    const star = this._app.starMgr.getStarBYIndex(index)?.starTemp;
    // The stage marks of the shared scene have no use here, so they are hidden even if the rows
    // below are missing.
    view.box_Star.visible = false;
    if (!row || !star) return;
    this.attribute = EnumToString.getAttrNameByType(star.major_attr);
    if (kind === CarSkinPage.TYPE_CHANGE_SUCC) return this.changeEffect(old, skin);
    view.lab_title.text = L.GetLang(BOUGHT);
    this.show(skin);
    // Has to follow show, which writes the bonus for use into the same label; here the bonus for
    // buying replaces it. A buy_add of 5 reads "5" for the PLAIN type and "5%" for others.
    view.lab_desc.text = L.GetLang(ADDS, `${row.buy_add}${row.add_type === PLAIN ? '' : '%'}`, MODIFIED + this.attribute);
    driveIn(scope, view.image_Icon, REST, LEAVE);
    celebrate(this._app, view);
  }

  /** Shows a skin, with what it adds while it is in use. */
  private show(skin: number): void {
    const { view } = this;
    const row = Template.getSkinTempById(skin);
    view.label_Name.text = row?.name ?? '';
    view.image_Icon.skin = carPicture(skin);
    view.lab_desc.text = row && row.use_add > 0 ? L.GetLang(IN_USE, row.use_add, this.attribute) : '';
  }

  private changeEffect(old: number, skin: number): void {
    const { view, scope } = this;
    const { image_Icon: car, label_Name: name, lab_desc: words } = view;
    view.lab_title.text = L.GetLang(CHANGED);
    this.show(old);
    Object.assign(car, { x: REST, alpha: 1 });
    // Leaves from 200 to 350 ms, so the car reaches its end just as COME swaps the skin. The fade
    // runs from 250 to 350 ms.
    scope.tween(car, { x: GONE }, 150, { ease: 'sineOut', delay: LEAVE });
    scope.tween(car, { skewX: -10 }, 80, { ease: 'sineIn', delay: LEAVE });
    scope.tween(car, { alpha: 0 }, 100, { ease: 'sineOut', delay: LEAVE + 50 });
    for (const label of [name, words]) scope.tween(label, { alpha: 0 }, 100, { delay: LEAVE });
    scope.after(COME, () => {
      // The labels have been faded out since 300 ms, so their texts change unseen. driveIn then
      // stops what still moves the car and puts it, transparent, on the right.
      this.show(skin);
      driveIn(scope, car, REST);
      for (const label of [name, words]) scope.tween(label, { alpha: 1 }, 100);
    });
  }
}
