import type { Launch } from '../../src/Launch';
import { PageDef } from '../../src/game/gui/PageDef';
import { Player, type Ways } from './Player';

declare const main: Launch;

/** What somebody taps who makes a film. */
export const filming: Ways = {
  [PageDef.HUD_PAGE]: ['btn_shot'],
  [PageDef.ONEBUTTONEALERT]: ['btn_sure'],
  [PageDef.FILM_ENTRANCE_PAGE]: ['btn_sure'],
  [PageDef.FILM_SCRIPT_SELECT_PAGE]: ['btn_JuBenXuanZe', 'view_1'],
  [PageDef.FILM_SCRIPT_NAME_CHANGE]: ['btn_PaiShe'],
  [PageDef.FILM_SELECT_PAGE]: ['list.box_play', 'list.box_pick', ...[0, 1, 2, 3, 4].map((role) => `player${role}.btn_add`), 'btn_play'],
  [PageDef.FILM_FRIEND_HELP]: ['btn_enter'],
  [PageDef.FILM_DAOYAN_SKILL]: ['btn_sure', 'view_0'],
  [PageDef.FILM_DAOYAN_ADD_STAR]: ['list.image_black1>btn_sure', 'list.box_pick'],
  // A genre is chosen already when one is marked.
  [PageDef.FILM_JUBEN_LIKE]: ['list.image_select>btn_sure', 'list.image_icon'],
  [PageDef.FILM_AUDIENCERATING_PAGE]: ['btn_sure'],
  // What opens by itself meanwhile, and has no button to close it.
  [PageDef.TODAY_AIM_PAGE]: ['btn_challenge', 'label_close'],
  [PageDef.PJ_OSCAR_PAGE]: ['btn_home'],
};

/** Somebody who shoots films, and lets no time pass between two taps. */
export class Director extends Player {
  protected override readonly pause: number = 700;

  /** Does the next thing for the film in hand; returns the state that it is in. */
  async shoot(): Promise<number> {
    const state = await this.page.evaluate(() => main.gameApp!.player!.GetFilmState());
    await this.goOn(await this.look(filming));
    return state;
  }

  /** Titles of the films that hang on the main screen. */
  async posters(): Promise<string[]> {
    return this.page.evaluate(
      (hud) => (main.gameApp!.uiRoot.HUD.getPage(hud)!.view.list_film.array as { info: { name: string } }[]).map(({ info }) => info.name),
      PageDef.HUD_PAGE,
    );
  }
}
