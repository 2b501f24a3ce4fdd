import type { DuanWei_DWTSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { EnumToString } from '../../../data/EnumToString';
import { Template, type Row } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { Celebration } from '../../component/Celebration';
import { PageDef } from '../../PageDef';
import { showCinemas } from './cinemaCells';
import { Path } from '../../../PathConst';

/** Titles: within a city block, and to the next one. */
const TO_STEP = 453;
const TO_BLOCK = 452;
/** What a block adds to each film, by the names of the bonuses. */
const BONUSES = [
  ['add_ticket', 677],
  ['add_day', 678],
  ['add_premiere', 679],
  ['add_profit', 680],
] as const;
const DAYS = 931;
/** Pixels from one bonus that has grown to the next: unless all have, they stand on one line. */
const BONUS = 222;
/** So far the rows below it move up then. */
const RISE = 32;
/** From this block on the audience cheers for a star. */
const CHEERED = 2;

type Block = Row<'tb_jiequ'>;

/** Celebrates that the studio has risen to another block, and shows what that has brought. */
export class StageLevelupPage extends Celebration<DuanWei_DWTSUI> {
  protected override scene = 'DuanWei_DWTSUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { view, _app: app, scope } = this;
    const player = this.player;
    const block = Template.getJiequTempById(player.GetCurJieQu());
    if (!block) return;
    const before = Template.getJiequTempById(block.id - 1);
    const name = EnumToString.getBlockNameByType(block.type, player.GetArea());
    const sameRegion = before?.type === block.type;
    view.txt_title.text = L.GetLang(sameRegion ? TO_STEP : TO_BLOCK);
    view.img_block.skin = `${Path.ui}tongyong/item_yx${block.type}.png`;
    this.count(view.txt_gear, sameRegion ? before.gear : block.gear, block.gear, `${name} 第{0}档`);
    this.showBonuses(block, before);
    this.showOpened(block);
    this.reward(block.gear_reward);
    if (block.id >= CHEERED) scope.add(() => void app.uiRoot.general.offer(PageDef.STAR_DACALL_PAGE));
  }

  private showBonuses(block: Block, before: Block | null): void {
    const { view } = this;
    const labels = numbered(view, 'txt_add_');
    const boxes = numbered(view, 'box_add_');
    BONUSES.forEach(([key, name], place) => {
      labels[place].text = StringU.substitute(key === 'add_day' ? L.GetLang(DAYS) : '{0}:{1}%', L.GetLang(name), block[key]);
      boxes[place].visible = block[key] !== before?.[key];
    });
    const grown = boxes.filter(({ visible }) => visible);
    if (grown.length === boxes.length) return;
    grown.forEach((box, place) => box.moveTo(340 - box.width / 2 + (place - (grown.length - 1) / 2) * BONUS, 0));
    for (const row of [view.box_row_0, view.box_row_1]) row.y -= RISE;
  }

  /** The cinemas that were won over, and the part of the game that has opened. */
  private showOpened(block: Block): void {
    const { view, _app: app } = this;
    const system = Template.getOpenTempById(block.clear_function);
    showCinemas(app, numbered(view, 'view_yx_'), block);
    view.box_system.visible = !!system;
    if (!system) return void (view.box_cinemas.x = 170);
    view.img_system.skin = `${Path.ui}hud/${system.icon}.png`;
    view.txt_system.text = system.name;
  }
}
