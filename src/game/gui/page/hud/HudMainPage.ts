import type { Picture } from '../../../../engine';
import type { HudUI } from '../../../../ui';
import { StringU } from '../../../../utils/StringU';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_DOLLAR, PLAYERDATA_INT_LEVEL } from '../../../object/PlayerDataField';
import { atlas, Page, type PageOpener } from '../../base/Page';
import { PageDef } from '../../PageDef';

/** Hours at which the day begins and ends. */
const MORNING = 7;
const EVENING = 18;
/** What looks different by day and by night. */
const sights = ['image_back', 'box_back_hao', 'box_back_market', 'box_back_center', 'box_back_cinema', 'box_back_starprobe', 'box_back_daoyan', 'image_qiu'] as const;

/** The main screen: the town, and who the player is. */
export class HudMainPage extends Page<HudUI> {

  constructor(...opener: PageOpener) {
    super(...opener);
    this._asset = [atlas('hud')];
    this._isModal = false;
    this._isTweenOpen = false;
    this._isPlayOCSound = false;
  }

  override init(): void {
    this.addChild(this.createView('HudUI'));
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, _app: app, view } = this;
    for (const slot of [PLAYERDATA_INT_LEVEL, PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_DOLLAR]) scope.slot(app.player, slot, () => this.updatePlayerInfo());
    scope.click(view.btn_setting, () => void app.uiRoot.general.open(PageDef.SETTING_PAGE));
    scope.every(10_000, () => this.updateSky());
    this.updateSky();
    this.updatePlayerInfo();
    app.playMusic('sounds/backMusic.wav');
  }

  override layout(): void {
    super.layout();
    this.view.box_up.y = -197 - this._app.top_offsetY;
    this.view.box_ddown.y = 864 + this._app.bottom_offsetY;
  }

  /** The player's object is another one after a break. */
  override onReconnect(): void {
    this.updatePlayerInfo();
  }

  private updatePlayerInfo(): void {
    const { player } = this._app;
    if (!player) return;
    const { lab_name, txt_lv, txt_dollar, txt_diamond, image_head } = this.view;
    lab_name.text = EnumToString.getPlayerName(player.GetName());
    txt_lv.text = `LV.${player.GetLevel()}`;
    txt_dollar.text = EnumToString.sampleNum(player.GetDollar());
    txt_diamond.text = EnumToString.sampleNum(player.GetDiamond());
    image_head.skin = StringU.decodeURIComponent(player.GetHead());
  }

  private updateSky(): void {
    const hour = Sync.getHours(this._app.clock.time);
    const time = hour >= MORNING && hour < EVENING ? 2 : 1;
    for (const name of sights) {
      const sight = this.view[name] as Picture;
      const skin = sight.skin.replace(/[12](?=\.\w+$)/, `${time}`);
      if (skin !== sight.skin) sight.skin = skin;
    }
  }
}
