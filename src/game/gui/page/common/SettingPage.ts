/*
 * Shows check boxes for music and sound, set from the mute flags of the app, and a button back to
 * the login. A click on a box first stores the choice, then changes the flag of the running app.
 * Boxes say "on" while flags and storage say "muted", so the value is turned round on its way.
 */
import type { SheZhiUI } from '../../../../ui';
import { WXTool } from '../../../../platform/WXTool';
import { L } from '../../../../utils/L';
import { LocalStorageMgr } from '../../../../utils/LocalStorageMgr';
import { Page } from '../../base/Page';

const VERSION = 427;

/** Music and sound, and the way out. The device remembers the choice for each role. */
export class SettingPage extends Page<SheZhiUI> {
  protected override scene = 'SheZhiUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { _app: app, scope } = this;
    const { lab_version, btn_back, check_0: music, check_1: sound } = this.view;
    lab_version.text = L.GetLang(VERSION) + WXTool.VERSION;
    scope.click(btn_back, () => app.onBackToLogin());

    music.selected = !app.mutedMusic;
    scope.click(music, () => {
      // The box has already switched when this runs, so selected is the new choice.
      this.keep(LocalStorageMgr.IS_MUTE_MUSIC, music.selected);
      app.mutedMusic = !music.selected;
      if (music.selected) app.playMusic('sounds/backMusic.wav');
    });
    sound.selected = !app.mutedSound;
    scope.click(sound, () => {
      this.keep(LocalStorageMgr.IS_MUTE_SOUND, sound.selected);
      app.mutedSound = !sound.selected;
    });
  }

  private keep(key: string, on: boolean): void {
    // A ticked box is stored as '0', for not muted.
    this._app.localStorageMgr.setItem(key, on ? '0' : '1');
  }
}
