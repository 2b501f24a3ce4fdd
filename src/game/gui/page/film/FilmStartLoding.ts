import type { FilmStartLodingUI } from '../../../../ui';
import { roleOf, rolesOf } from '../../../data/film/filmCast';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { FILM_STATE_SKILL } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { atlas, Page } from '../../base/Page';
import { createView } from '../../base/createView';
import { PageDef } from '../../PageDef';

/** How high the frames of the film lie, by how many roles there are, and whether the first one shows its star at the left. */
const LAYOUTS: Record<number, { left: boolean; tops: number[] }> = {
  2: { left: true, tops: [313, 556] },
  3: { left: false, tops: [211, 458, 701] },
  4: { left: true, tops: [86, 329, 576, 819] },
  5: { left: true, tops: [-32, 211, 458, 701, 949] },
};
/** Milliseconds from when on a tap closes the page. */
const CLOSABLE = 1500;
/** Milliseconds after which it closes by itself. */
const SHOWN = 2000;

/** Who plays whom, as a strip of film, before the shooting is prepared. */
export class FilmStartLoding extends Page<FilmStartLodingUI> {
  protected override scene = 'FilmStartLodingUI' as const;
  protected override _asset = [atlas('haibao')];
  protected override _isTweenOpen = false;

  override onOpen(): void {
    super.onOpen();
    const { view, scope } = this;
    view.txt_film.text = this._app.filmMgr.filmName;
    view.image_back.noInput = true;
    scope.tap(view.image_back, () => this.close());
    scope.after(CLOSABLE, () => (view.image_back.noInput = false));
    scope.after(SHOWN, () => this.close());
    this.showCast();
  }

  /** Whatever closes it, the next choice follows. */
  override close(): void {
    const wasOpen = this.isOpened && !!this._view;
    super.close();
    if (!wasOpen) return;
    const next = this._app.player?.GetFilmState() === FILM_STATE_SKILL ? PageDef.FILM_DAOYAN_SKILL : PageDef.FILM_JUBEN_LIKE;
    this._app.uiRoot.general.open(next as number);
  }

  private showCast(): void {
    const player = this.player;
    const script = Template.getJubenTempById(player.GetCurFilmJuBenId());
    const layout = script && LAYOUTS[rolesOf(script)];
    const cast = readRecord<number[]>(player.GetFilmStarInfo()) ?? [];
    for (const [role, top] of (layout?.tops ?? []).entries()) {
      const star = Template.getStarTempById(cast[role]);
      if (!star) continue;
      const left = layout!.left === (role % 2 === 0);
      const card = this.view.box_panel.addChild(left ? createView('component.FilmStartLodingLeftUI') : createView('component.FilmStartLodingRightUI'));
      card.y = top;
      card.image_head.skin = `${Path.icon}${star.icon}.png`;
      card.txt_name.text = star.name;
      card.txt_role.text = roleOf(script!, role).name;
      card.ani1.play();
    }
  }
}
