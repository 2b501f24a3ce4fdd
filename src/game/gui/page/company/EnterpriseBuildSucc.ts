/*
 * Fills the celebration with the picture, name and bonus of a building that was just built or
 * raised, and lets fireworks play over it on opening. The data decides the title and whether the
 * level counts up or simply stands there.
 */
import type { QiYe_JZCGUI } from '../../../../ui';
import { StringU } from '../../../../utils/StringU';
import { atlas } from '../../base/Page';
import { Celebration } from '../../component/Celebration';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { EnterpriseTool } from './EnterpriseTool';

/** The paper is so much higher than what is written on it. */
const ROOM = 60;

/** Celebrates a building that stands now, or has grown. */
export class EnterpriseBuildSucc extends Celebration<QiYe_JZCGUI> {
  protected override scene = 'QiYe_JZCGUI' as const;
  protected override _asset = [atlas('celebration'), atlas('qiye')];
  protected override _needsData = true;

  static readonly TYPE_JZCG = 0;
  static readonly TYPE_SJCG = 1;

  setData(kind: number, building: number, level: number): void {
    const { view } = this;
    const name = EnterpriseTool.getBuildName(building);
    const row = EnterpriseTool.getBuildTemp(building, level);
    view.lab_title.text = kind === EnterpriseBuildSucc.TYPE_JZCG ? '建造成功' : '升级成功';
    // Level 3 runs from 2 to 3. Level 1 has nothing to count from and is written at once, and
    // level 0 shows the bare name.
    if (level > 1) this.count(view.lab_name, level - 1, level, `Lv.{0} ${name}`);
    else view.lab_name.text = level > 0 ? `Lv.${level} ${name}` : name;
    view.img_build.skin = EnterpriseTool.getBuildURL(building, level);
    view.lab_desc.text = row ? StringU.substitute(EnterpriseTool.getBuildAttrStr(row.add_atr, false), '', '') : '';
    // Measured after the bonus is written, because the height follows from that text.
    view.img_bg.height = ROOM + view.lab_desc.contentHeight;
  }

  override onOpen(): void {
    super.onOpen();
    this.view.addChild(new LiHuaEffect()).Play();
  }
}
