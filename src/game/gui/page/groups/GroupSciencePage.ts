/*
 * Shows the group's skills with the bonus each one gives, and animates the rise when one is
 * learned. The bonuses field holds the values last taken over; learned() compares them with fresh
 * ones and lets the difference fly into the summary. Opening and reconnecting go through
 * restart(), which takes the current values as the new base, so nothing flies for them. A change
 * of the group refreshes only the shares and the list.
 */
import type { JiTuan_HKJUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { scienceBonus } from '../../../data/star/starRules';
import { Template } from '../../../data/Template';
import { GroupMgr } from '../../../managers/GroupMgr';
import { PLAYERDATA_INT_BYTE13, PLAYERDATA_INT_JI_TUAN_SKILL_LV } from '../../../object/PlayerDataField';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { AttributeGains } from '../../component/AttributeGains';
import { slideCells } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { JTHKJRender } from './JTHKJRender';

const TIP = 241;
/**
 * These numbers are the list's data and also the index into the bonuses and the cells, so each
 * must stand at its own place.
 */
const SKILLS = [0, 1, 2, 3, 4];

/** Science: shares of the group for what makes all stars of the player better. */
export class GroupSciencePage extends Page<JiTuan_HKJUI> {
  protected override scene = 'JiTuan_HKJUI' as const;
  protected override _avaScale = 0.7;

  private gains!: AttributeGains;
  private bonuses: number[] = [];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { groupMgr, player, uiRoot } = app;
    const labels = numbered(view, 'lab_attr_');
    this.gains = new AttributeGains(app, scope, view, {
      places: numbered(view, 'img_attr_').map((icon, type) => ({ type, icon, label: labels[type] })),
      from: { x: 0, y: 0 },
      kind: FightxtDrawtor.HIT_NOMAL,
      write: (_type, value) => `+${EnumToString.sampleNum(value)}`,
    });
    view.lab_tip.text = Template.getPhb_goodTempById(TIP)?.word ?? '';
    view.list_skill.makeCell = () => new JTHKJRender(app);
    scope.on(groupMgr, GroupMgr.CHANGED, () => this.update());
    // The range stops one slot before PLAYERDATA_INT_BYTE13, which is no longer a skill level.
    scope.slots(player, PLAYERDATA_INT_JI_TUAN_SKILL_LV, PLAYERDATA_INT_BYTE13 - 1, () => this.learned());
    // The main page may be closed or its tab may lack checkTipAni; then nothing is called.
    scope.add(() => uiRoot.general.getPage(PageDef.GROUP_MAIN_PAGE)?.curTab?.checkTipAni?.());
    this.restart();
    slideCells(scope, view.list_skill);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.restart();
  }

  private restart(): void {
    this.bonuses = this.currentBonuses;
    this.gains.show(this.bonuses);
    this.update();
  }

  private get currentBonuses(): number[] {
    return SKILLS.map((type) => scienceBonus(type, this._app.player?.GetJiTuanSkillLv(type) ?? 0));
  }

  private update(): void {
    const { view, _app: app } = this;
    // A balance below 0 is shown as 0.
    view.lab_share.text = `${Math.max(0, app.groupMgr.getGufenByIndex())}`;
    view.list_skill.array = SKILLS;
  }

  /** Lets what a skill adds now fly from its button into the summary. */
  private learned(): void {
    // The old bonuses are read here, before the field is overwritten. Read later, they would equal
    // the new ones and each gain would be 0.
    const { view, gains, bonuses, currentBonuses } = this;
    this.bonuses = currentBonuses;
    this.update();
    SKILLS.forEach((type) => {
      const gain = currentBonuses[type] - bonuses[type];
      const { btn_study } = (view.list_skill.cells[type] as JTHKJRender).view;
      // If a bonus goes from 5 to 8, a 3 starts from the middle of the button. Skills that didn't
      // rise send nothing.
      if (gain > 0) gains.fly([type, gain], btn_study.toStage({ x: btn_study.width / 2, y: btn_study.height / 2 }, view));
    });
  }
}
