/*
 * Celebrates a new grade with its name, saying and frame, and sets each attribute's old value
 * beside its new one. The data arrives through the dataSource setter, which must run before
 * onOpen() reads it. The old values are not sent along but worked out from the new ones and the
 * grade's row. When the page ends, the experience tab below is brought up to date.
 */
import type { DIRECTOR_ROSE } from '../../../../hanlder/results';
import { SHARE_SUBTYPE_DIRECT_UPGRADE } from '../../../../platform/shares';
import type { DaoYan_DYJJUI } from '../../../../ui';
import { StringU } from '../../../../utils/StringU';
import { valueIn } from '../../../data/pairs';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { Celebration } from '../../component/Celebration';
import { showPlayerHead } from '../../component/playerHead';
import { PageDef } from '../../PageDef';
import { DirectorYueLi } from './DirectorYueLi';
import { gradeNumber } from './gradeNumber';

/**
 * Taken from what DIRECTOR_ROSE writes, so the fields used here follow that message.
 */
type Risen = Parameters<typeof DIRECTOR_ROSE.write>[0];

/** A new grade of the director, and what it adds. */
export class DirectorUpgradePage extends Celebration<DaoYan_DYJJUI> {
  protected override scene = 'DaoYan_DYJJUI' as const;
  protected override _needsData = true;

  private risen!: Risen;

  set dataSource(risen: Risen) {
    this.risen = risen;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { lv, attr } = this.risen;
    const row = Template.getDirector_gradeTempById(lv);
    if (!row) return this.close();
    view.txt_grade.text = `${row.name} ${gradeNumber(lv)}阶`;
    view.txt_word.text = row.word;
    view.img_frame.skin = `${Path.ui}tongyong/tu_dyjj${row.grade}.png`;
    showPlayerHead(view.img_head, this.player.GetHead());
    this.share(view.btn_share, SHARE_SUBTYPE_DIRECT_UPGRADE);
    // Cuts off fractions and never shows less than zero: 12.9 becomes 12 and -3.2 becomes 0.
    const write = (type: number, value: number): string => StringU.substitute('{0}:{1}', app.starMgr.getAttrLable(type), Math.max(0, Math.floor(value)));
    numbered(view, 'box_attr_').forEach((box, type) => {
      const value = attr[type];
      // attr is indexed by attribute type; zero or a missing value hides the whole box.
      box.visible = value > 0;
      // The old value is the new one less what valueIn() finds in array_up for this type.
      numbered(view, 'txt_old_')[type].text = write(type, value - valueIn(row.array_up, type, value));
      numbered(view, 'txt_new_')[type].text = write(type, value);
    });
    // Runs when the scope ends. The main page may be gone or on another tab, hence the check of
    // its current tab.
    scope.add(() => {
      const tab = app.uiRoot.general.getPage(PageDef.DIRECTOR_MAIN_PAGE)?.curTab;
      if (tab instanceof DirectorYueLi) tab.updateAllInfo();
    });
  }
}
