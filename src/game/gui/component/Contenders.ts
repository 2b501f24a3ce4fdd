/*
 * Fills the plates of the player and a rival with figure, name, head and score as soon as it is
 * constructed, and later sets the two figures to cheer or fall. Only the figures are kept, because
 * the outcome changes nothing else on the plates.
 */
import type { GameApp } from '../../../GameApp';
import type { FigurePlace, Label, Picture } from '../../../engine';
import { EnumToString } from '../../data/EnumToString';
import { AvatarUIShow } from './AvatarUIShow';
import { directorFigure, type DirectorLook } from './directorFigure';
import { showPlayerHead } from './playerHead';

/** The plates of two who compete, as the scene kit draws them. */
interface Plates {
  img_my_figure: FigurePlace;
  img_my_head: Picture;
  lab_my_name: Label;
  lab_my_score: Label;
  img_t_figure: FigurePlace;
  img_t_head: Picture;
  lab_t_name: Label;
  lab_t_score: Label;
}

const SCALE = 0.48;

/** The player and another director side by side, what they have achieved, and at last who has won. */
export class Contenders {
  private readonly mine: AvatarUIShow;
  private readonly other: AvatarUIShow;

  constructor(app: GameApp, view: Plates, scores: { mine: string; other: string }, rival: DirectorLook & { name: string; head: string }) {
    // The player's data must be loaded by now, as sex, name and head are read from it at once.
    const player = app.player!;
    const stand = (place: FigurePlace, figure: string, mirrored: boolean): AvatarUIShow => {
      const director = place.addChild(new AvatarUIShow(app));
      // The figure is put at the middle of the place's lower edge: a place of 200 by 300 gives the
      // point 100, 300.
      director.loadSkeleton(0, place.width / 2, place.height, { figure, scale: SCALE, poses: false, mirrored });
      return director;
    };
    this.mine = stand(view.img_my_figure, directorFigure({ sex: player.GetSex() }), false);
    this.other = stand(view.img_t_figure, directorFigure(rival), true);
    view.lab_my_name.text = EnumToString.getPlayerName(player.GetName());
    showPlayerHead(view.img_my_head, player.GetHead());
    view.lab_my_score.text = scores.mine;
    view.lab_t_name.text = EnumToString.getPlayerName(rival.name);
    showPlayerHead(view.img_t_head, rival.head);
    view.lab_t_score.text = scores.other;
  }

  /**
   * There is no draw: false makes the rival cheer and the player fall.
   */
  decide(won: boolean): void {
    this.mine.action = won ? AvatarUIShow.CHEER : AvatarUIShow.FALL;
    this.other.action = won ? AvatarUIShow.FALL : AvatarUIShow.CHEER;
  }
}
