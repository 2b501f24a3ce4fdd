/*
 * Compares the player's block with the next one and leads the player up to it. draw chooses
 * between two layouts, a step within the region or a step into a new one, and ends with
 * drawPoints, which sets progress, button text and fullState. rise relies on that fullState to
 * decide between asking for the rise and showing where points come from. A change of the block
 * field redraws everything, a change of points only the progress. On a first visit pointAtWay
 * highlights the button that is in view.
 */
import type { Label, Picture } from '../../../../engine';
import type { DuanWei_PHBUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { pointsNeeded } from '../../../data/film/filmRules';
import { Template, type Row } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { PLAYERDATA_INT_JI_FEN_VAL, PLAYERDATA_INT_UINT161 } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';
import { askToRise } from './askToRise';
import { showCinemas } from './cinemaCells';
import type { TextId } from '../../../../ui/names';
import { Path } from '../../../PathConst';

type Block = Row<'tb_jiequ'>;

/**
 * From this block on, rise only shows the tip, and the buttons carry the SOON text.
 */
const TOP = 30;
/** There will be more beyond it. */
const SOON = 682;
/** Rewards that show. */
const REWARDS = 4;
/** Where the present block stands, beside the next one or alone. */
const BESIDE = 250;
const MIDDLE = 360;
/** Ways to more points on the page of sources: shooting films, and a look at the blocks. */
const SOURCES = [0, 3];
/** Bonuses of a block: their names, and how they are written. */
const BONUSES: [key: 'add_ticket' | 'days' | 'add_premiere' | 'add_profit', name: TextId, text: (value: number) => string][] = [
  ['add_ticket', 677, (value) => `+${value}%`],
  ['days', 678, (value) => L.GetLang(681, value)],
  ['add_premiere', 679, (value) => `+${value}%`],
  ['add_profit', 680, (value) => `+${value}%`],
];

/** What the next block brings, and the button that leads there. */
export class BlockStagePage extends TabBox<DuanWei_PHBUI> {
  /** The player has the points that the block asks for; some blocks ask for fame as well. */
  private fullState = false;
  private gearRewards: RewardRow | undefined;
  private blockRewards: RewardRow | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    view.box_stage_show.visible = true;
    // The reward rows are made at the first opening and used again later.
    this.gearRewards ??= new RewardRow(app, numbered(view, 'img_gear_reward_'));
    this.blockRewards ??= new RewardRow(app, numbered(view, 'img_block_reward_'));
    scope.slot(app.player, PLAYERDATA_INT_UINT161, () => this.draw());
    scope.slot(app.player, PLAYERDATA_INT_JI_FEN_VAL, () => this.drawPoints());
    // Both buttons do the same; draw shows just one of their boxes at a time.
    for (const button of [view.btn_gear_up, view.btn_block_up]) scope.click(button, () => this.rise());
    scope.click(view.box_next_block, () => this.preview());
    this.draw();
    // Needs draw first, because it reads which of the two boxes is visible.
    this.pointAtWay();
  }

  override close(): void {
    this._view.box_stage_show.visible = false;
    super.close();
  }

  private get block(): number {
    // Read from the player at each use, so no handler works with an old block.
    return this.player.GetCurJieQu();
  }

  // ---- What is shown ------------------------------------------------------------------------------------------------------

  private draw(): void {
    const { _view: view, block } = this;
    const current = Template.getJiequTempById(block);
    if (!current) return;
    const next = Template.getJiequTempById(block + 1);
    // A next block with another type lies in a new region: going from type 2 to type 3 shows
    // box_block_up, a step within type 2 shows box_gear_up. Without a next block the gear box
    // stays, but its button is hidden below.
    const isNewRegion = !!next && next.type !== current.type;
    view.box_block_up.visible = isNewRegion;
    view.box_gear_up.visible = !isNewRegion;
    // Whoever is at the top sees what they have.
    view.box_step.visible = !!next;
    view.box_peak.visible = !next;
    view.btn_gear_up.visible = !!next;
    view.txt_peak.text = [L.GetLang(675, current.add_ticket), L.GetLang(676, current.days)].join('      ');
    this.showBlock(view.img_block, view.txt_block, current.type);
    view.txt_block_gear.text = '';
    // Asks whether a higher region exists at all, not whether the next step leads there, so the
    // preview also shows in the middle of a region.
    const above = Template.data.tb_jiequ.some(({ type }) => type === current.type + 1);
    view.box_next_block.visible = above;
    view.box_block.x = above ? BESIDE : MIDDLE;
    if (above) this.showBlock(view.img_next, view.txt_next, current.type + 1);
    if (isNewRegion) this.drawBlock(current, next);
    else if (next) this.drawGear(current, next);
    // Needed after a change of block too, since the points asked for depend on the block.
    this.drawPoints();
  }

  private showBlock(icon: Picture, name: Label, type: number): void {
    icon.skin = `${Path.ui}tongyong/item_yx${type}.png`;
    name.text = EnumToString.getBlockNameByType(type, this.player.GetArea());
  }

  private drawGear(current: Block, next: Block): void {
    const { _view: view } = this;
    this.gearRewards!.show(next.gear_reward.slice(0, REWARDS));
    showCinemas(this._app, numbered(view, 'view_gear_yx_'), next);
    [
      [view.txt_gear_0, view.txt_ticket_0, view.txt_days_0],
      [view.txt_gear_1, view.txt_ticket_1, view.txt_days_1],
    ].forEach(([gear, ticket, days], place) => {
      const block = place ? next : current;
      gear.text = L.GetLang(205, block.gear);
      ticket.text = L.GetLang(675, block.add_ticket);
      days.text = L.GetLang(676, block.days);
    });
  }

  private drawBlock(current: Block, next: Block): void {
    const { _view: view } = this;
    this.blockRewards!.show(next.gear_reward.slice(0, REWARDS));
    const cells = numbered(view, 'view_block_yx_');
    showCinemas(this._app, cells, next);
    for (const { img_icon } of cells) img_icon.setSize(62, 62);
    const names = numbered(view, 'txt_add_name_');
    const before = numbered(view, 'txt_add_cur_');
    const more = numbered(view, 'txt_add_up_');
    const rises = numbered(view, 'box_add_up_');
    BONUSES.forEach(([key, name, text], place) => {
      names[place].text = L.GetLang(name);
      before[place].text = text(current[key]);
      // Shows the gain, not the new total: from 10 to 15 the texts read "+10%" and "+5%". If the
      // bonus doesn't grow, its box is hidden.
      more[place].text = text(next[key] - current[key]);
      rises[place].visible = next[key] > current[key];
    });
    this.showBlock(view.img_blk_0, view.txt_blk_0, current.type);
    this.showBlock(view.img_blk_1, view.txt_blk_1, next.type);
    view.txt_blk_gear_0.text = view.txt_blk_gear_1.text = '';
  }

  private drawPoints(): void {
    const { _view: view, block } = this;
    const points = this.player.GetJiFenVal();
    const needed = pointsNeeded(block);
    // A need of 0 never counts as fulfilled; the label then shows the points alone and the bar is
    // full.
    this.fullState = needed > 0 && points >= needed;
    for (const label of [view.txt_gear_prg, view.txt_block_prg]) label.text = needed ? `${points}/${needed}` : `${points}`;
    // Rounded down to hundredths, so that 299 of 300 points give 0.99 and the bar isn't full too
    // early.
    for (const bar of [view.prg_gear, view.prg_block]) bar.value = needed ? Math.floor((points / needed) * 100) / 100 : 1;
    // The top comes first: from block 30 on the text stays SOON, however many points there are.
    for (const button of [view.btn_gear_up, view.btn_block_up]) button.label = L.GetLang(block >= TOP ? SOON : this.fullState ? 453 : 674);
  }

  // ---- What the player does -------------------------------------------------------------------------------------------------

  private rise(): void {
    const { guideMgr, uiRoot } = this._app;
    // Takes away the mask that pointAtWay may have laid over the button, whichever way the click
    // goes on.
    guideMgr.clearMask();
    if (this.block >= TOP) return uiRoot.topUnder.showTip(L.GetLang(SOON));
    if (!this.fullState) return void this._app.uiRoot.general.open(PageDef.STUFF_GET_PATH_PAGE, (page) => (page.data = SOURCES));
    // The page closes only if askToRise agrees and the guide is still running; otherwise it stays
    // open.
    if (askToRise(this._app) && !guideMgr.is_over) uiRoot.general.close(PageDef.BLOCK_MAIN_PAGE);
  }

  private preview(): void {
    const type = Template.getJiequTempById(this.block)?.type ?? 0;
    // Takes the first row of the next region in table order. If there is none, the click does
    // nothing.
    const first = Template.data.tb_jiequ.find((row) => row.type === type + 1);
    if (first) this._app.uiRoot.general.open(PageDef.STAGE_LVUP_PREVIEW_PAGE, (page) => (page.data = first.id));
  }

  /** Shows the way up to those who are here for the first time. */
  private pointAtWay(): void {
    const { clientDataRemoteMgr: notes, guideMgr } = this._app;
    const { player } = this;
    // The hint is skipped if it was given before, while the player has a guide id above 0, or when
    // no rise is possible.
    if (notes.getCommonBit(ClientDataRemoteMgr.GUID_STAGE_UP) || player.GetYinDaoId() > 0 || this.block >= TOP) return;
    // Noted before the mask opens, so the hint counts as given even if the player leaves without
    // pressing the button.
    notes.setCommonBit(ClientDataRemoteMgr.GUID_STAGE_UP);
    const { box_block_up, btn_block_up, btn_gear_up } = this._view;
    guideMgr.openLockMask(box_block_up.visible ? btn_block_up : btn_gear_up);
  }
}
