import type { FigurePlace, Label, Node, Picture } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { EnumToString } from '../../../data/EnumToString';
import type { GroupFightQueueEntry } from '../../../data/groupBattle/groupBattleRecords';
import type { PageScope } from '../../base/PageScope';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { directorFigure } from '../../component/directorFigure';
import { headOf, showPlayerHead } from '../../component/playerHead';

const SCALE = 0.44;
/** Milliseconds of a director's way onto the stage. */
const ENTRY = 350;
/** Pixels of that way. */
const WAY = 260;

interface Place {
  box: Node;
  place: FigurePlace;
  head: Picture;
  name: Label;
}

/** Somebody beside their film, who hopes, cheers and despairs with it. */
export class FightDirector {
  private figure: AvatarUIShow | undefined;
  private readonly x: number;
  private guid = '';
  /** Figures of those who are about to come. */
  private readonly coming = new Map<string, AvatarUIShow>();

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: Place,
    /** Comes from the right, and looks to the left. */
    private readonly fromRight: boolean,
  ) {
    this.x = view.box.x;
  }

  /** Fetches somebody's figure, so that nobody waits for it. */
  expect(film: GroupFightQueueEntry): AvatarUIShow {
    const { app, coming, view, fromRight } = this;
    const known = coming.get(film.guid);
    if (known) return known;
    const figure = view.place.addChild(new AvatarUIShow(app));
    figure.visible = false;
    figure.loadSkeleton(0, view.place.width / 2, view.place.height, { figure: directorFigure(film), scale: SCALE, poses: false, mirrored: fromRight });
    coming.set(film.guid, figure);
    return figure;
  }

  /** Comes on, in place of whoever was there. */
  enter(film: GroupFightQueueEntry): void {
    const { view, fromRight, x, scope } = this;
    if (film.guid !== this.guid) {
      this.guid = film.guid;
      this.figure?.destroy();
      this.figure = this.expect(film);
      this.figure.visible = true;
      this.coming.delete(film.guid);
      showPlayerHead(view.head, headOf(film));
      view.name.text = EnumToString.getPlayerName(film.name);
      view.box.visible = true;
      view.box.x = x + (fromRight ? WAY : -WAY);
      scope.tween(view.box, { x }, ENTRY, { ease: 'sineOut' });
    }
    this.figure!.action = AvatarUIShow.STAND;
  }

  cheer(): void {
    if (this.figure) this.figure.action = AvatarUIShow.CHEER;
  }

  fall(): void {
    if (this.figure) this.figure.action = AvatarUIShow.FALL;
  }
}
