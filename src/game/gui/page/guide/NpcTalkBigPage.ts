/*
 * Draws the two speakers of a conversation as full-length figures, while TalkPage picks the lines
 * and decides whose turn it is. On a speaker's first line a figure is put up in their place, and
 * speakerOf finds it again by the speaker's number.
 */
import type { FigurePlace } from '../../../../engine';
import type { XinShouYinDaoUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { directorFigure } from '../../component/directorFigure';
import { TalkPage, type Line } from './TalkPage';

/** Name of a guide who has none of their own. */
const GUIDE_NAME = 378;
/** Where somebody's feet stand in their place. */
const FEET = { x: 113, y: 286 };

/** A dialogue of two people in full length. */
export class NpcTalkBigPage extends TalkPage<XinShouYinDaoUI> {
  protected override scene = 'XinShouYinDaoUI' as const;

  protected readonly outside = { left: -700, right: 715 };
  /**
   * Indexed by the speaker numbers of TalkPage: 0 for the guide, 1 for the player. A place stays
   * empty until that side first speaks, so speakerOf can give undefined.
   */
  private readonly people: AvatarUIShow[] = [];

  protected showGuide({ new_name, id_creature }: Line, first: boolean): void {
    this.view.ttx_left_name.text = new_name || L.GetLang(GUIDE_NAME);
    // The figure comes from the guide's first line and stays; later lines change only the name
    // above it.
    if (first) this.people[0] = this.stand(this.view.image_left, id_creature);
  }

  protected showPlayer(first: boolean): void {
    if (first) this.people[1] = this.stand(this.view.image_right, directorFigure({ sex: this.player.GetSex() }));
  }

  protected override speakerOf(index: number): AvatarUIShow | undefined {
    return this.people[index];
  }

  private stand(place: FigurePlace, figure: string): AvatarUIShow {
    const person = place.addChild(new AvatarUIShow(this._app));
    person.loadSkeleton(0, FEET.x, FEET.y, { figure, poses: false });
    return person;
  }
}
