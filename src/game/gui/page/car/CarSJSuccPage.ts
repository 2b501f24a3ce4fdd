/*
 * Fills the page that celebrates a car's new stage: marks, name, picture and the bonus of that
 * stage, then lets the car drive in.
 */
import type { ZuoJia_SJCGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { carStage } from '../../../data/car/carRules';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { celebrate } from '../../component/LiHuaEffect';
import { carPicture, driveIn, showStageMarks } from './carLook';

const ADDS = 706;
const MODIFICATION = 707;
const SKILL = 708;
/** Where the car stands. */
const REST = 11;

/** A car has reached its next stage. */
export class CarSJSuccPage extends Page<ZuoJia_SJCGUI> {
  protected override scene = 'ZuoJia_SJCGUI' as const;
  protected override _needsData = true;

  setData(index: number): void {
    const { view, scope, _app: app } = this;
    const { starMgr } = app;
    const stage = carStage(starMgr.GetStarMountStage(index));
    const star = starMgr.getStarBYIndex(index)?.starTemp;
    // Without a row for the stage or the star nothing is drawn and no effect starts.
    if (!stage || !star) return;
    const skin = starMgr.GetStarUseMountSkin(index);
    showStageMarks(app, numbered(view, 'image_Star'), stage.stars);
    view.label_Name.text = (Template.getSkinTempById(skin)?.name ?? '') + stage.name;
    view.image_Icon.skin = carPicture(skin);
    const attribute = (type: number): string => L.GetLang(ADDS, stage.attr, starMgr.getAttrLable(type));
    // attr_type picks the sentence: 1 names the star's major attribute, 4 the fu_attr one, 2 and 3
    // use texts of their own, and other values leave the line empty.
    view.lab_desc.text =
      { 1: attribute(star.major_attr), 2: L.GetLang(MODIFICATION, stage.attr), 3: L.GetLang(SKILL, stage.attr), 4: attribute(star.fu_attr) }[stage.attr_type] ??
      '';
    // The car waits unseen at x 191 (11 + 180), starts after 200 ms and stands upright at x 11
    // after 520 ms.
    driveIn(scope, view.image_Icon, REST, 200);
    celebrate(app, view);
  }
}
