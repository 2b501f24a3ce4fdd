import type { Button, Node } from '../../../../engine';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { questFigures } from '../../../data/quest/questRules';
import { Template, type Row } from '../../../data/Template';
import { GuideMgr } from '../../../managers/GuideMgr';
import { PLAYERDATA_INT_MAX_TICKET, PLAYERDATA_INT_ZHU_XIAN_ID, PLAYERDATA_INT_ZHU_XIAN_VAL } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { PageDef } from '../../PageDef';

export type Quest = Row<'tb_task'>;

const COUNTERS = 16;
const CLAIM = 188;
const GO = 535;

/** The main quest of the moment, in one of two layouts. It lies beneath other pages and goes along with the quest. */
export abstract class QuestPage<View extends Node> extends Page<View> {
  override isBottom = true;

  protected quest: Quest | null = null;
  protected isDone = false;

  /** Whether this layout is for quests that open a system. */
  protected abstract readonly forSystems: boolean;
  /** Draws the quest; progress is written as "(3/5)", or nothing where there is none. */
  protected abstract show(quest: Quest, progress: string): void;

  override onOpen(): void {
    super.onOpen();
    const { scope } = this;
    const { player } = this._app;
    const refresh = (): void => this.refresh();
    scope.slot(player, PLAYERDATA_INT_ZHU_XIAN_ID, refresh);
    scope.slot(player, PLAYERDATA_INT_MAX_TICKET, refresh);
    scope.slots(player, PLAYERDATA_INT_ZHU_XIAN_VAL, PLAYERDATA_INT_ZHU_XIAN_VAL + COUNTERS - 1, refresh);
    this.refresh();
  }

  /** Takes the reward, which brings the next quest; or leads to where this one is done. */
  protected act(): void {
    if (!this.quest) return;
    if (this.isDone) return void this.scope.take(() => this._app.network.call_complete_zhuxian(0));
    const quest = this.quest;
    this.close();
    this.lead(quest);
  }

  protected lead({ id }: Quest): void {
    this._app.guideMgr.showGuidByQuest(id);
  }

  protected nameOf(button: Button): void {
    const label = L.GetLang(this.isDone ? CLAIM : GO);
    if (button.label === label) return;
    button.label = label;
    this.scope.turned(button);
  }

  /** Shortens numbers of the progress, where a layout does. */
  protected numberOf(value: number): string | number {
    return value;
  }

  private refresh(): void {
    const player = this.player;
    const id = player.GetZhuXianId();
    if (id > GuideMgr.MAX_QUEST) return this.close();
    const quest = Template.getTaskTempById(id);
    if (!quest) return;
    if (quest.frame_type > 0 !== this.forSystems) {
      this._app.uiRoot.general.open(this.forSystems ? PageDef.MAIN_QUEST : PageDef.MAIN_QUEST_TWO);
      return this.close();
    }
    const [done, target] = questFigures(quest, player);
    this.quest = quest;
    this.isDone = done >= target;
    const progress = StringU.substitute('({0}/{1})', this.numberOf(done), this.numberOf(target));
    this.show(quest, target ? HtmlFormat.addHtmlColor(progress, TeaStyle.verdict(this.isDone)) : '');
  }
}
