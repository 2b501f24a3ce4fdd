/*
 * Shows what the player's next block is and lets them ask the server for it. A request doesn't
 * close the page: it stays until the player's block number differs from the one it opened with.
 * Leaving without a successful request sets a flag on pjPresentMgr, so the cleanup is registered
 * before anything can close the page.
 */
import type { DuanWei_SDTSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { PLAYERDATA_INT_UINT161 } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { askToRise } from './askToRise';
import { Path } from '../../../PathConst';

/** Milliseconds until it shows. */
const PAUSE = 500;
const TO_BLOCK = 452;
const TO_STEP = 453;

/** Offers the step to the next block. */
export class StageOnLvupPage extends Page<DuanWei_SDTSUI> {
  protected override scene = 'DuanWei_SDTSUI' as const;
  protected override _asset = [atlas('duanwei')];
  protected override _isTweenOpen = false;

  /**
   * Turns true only when askToRise returns true; a player who lacks something stays false and may
   * press again.
   */
  private isSure = false;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { pjPresentMgr, guideMgr } = app;
    const { player } = this;
    scope.add(() => {
      if (!this.isSure) pjPresentMgr.ignoreJqup = true;
      pjPresentMgr.resetPopStatus();
    });
    // Kept as a constant, since the watch below compares the live block with it. With block 7,
    // rows 7 and 8 must both exist, or the page closes at once.
    const curJq = player.GetCurJieQu();
    const [block, next] = [curJq, curJq + 1].map((id) => Template.getJiequTempById(id));
    if (!block || !next) return this.close();
    view.box1.visible = false;
    scope.after(PAUSE, () => void (view.box1.visible = true));
    view.btn_up.label = L.GetLang(next.type === block.type ? TO_STEP : TO_BLOCK);
    view.img_block.skin = `${Path.ui}tongyong/item_yx${next.type}.png`;
    view.txt_block.text = EnumToString.getBlockNameByType(next.type, player.GetArea());
    view.txt_gear.text = L.GetLang(205, next.gear);
    view.txt_lv.text = L.GetLang(454) + block.propose_lv + L.GetLang(194);
    scope.click(view.btn_up, () => {
      guideMgr.clearMask();
      if (askToRise(app)) this.isSure = true;
    });
    scope.until(
      player,
      PLAYERDATA_INT_UINT161,
      () => this.player.GetCurJieQu() !== curJq,
      () => this.close(),
    );
    this.pointAtButton();
  }

  /**
   * Points at the button once: the bit is set before the mask opens. A guide id above 0 returns
   * earlier and leaves the bit unset, so a later opening can still point.
   */
  private pointAtButton(): void {
    const { clientDataRemoteMgr: notes, guideMgr } = this._app;
    const { player } = this;
    if (notes.getCommonBit(ClientDataRemoteMgr.GUID_STAGE_UP) || player.GetYinDaoId() > 0) return;
    notes.setCommonBit(ClientDataRemoteMgr.GUID_STAGE_UP);
    guideMgr.openLockMask(this.view.btn_up);
  }
}
