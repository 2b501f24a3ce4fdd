import type { Label, Node, Picture, Skin } from '../../../../engine';
import type { PaiShe_DYSYUI } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { someLine } from '../../../data/film/filmNews';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { Path } from '../../../PathConst';

/** Where thoughts can show: over the heads, and a little higher between them. */
const PLACES = [
  [96, 253],
  [225, 253],
  [369, 253],
  [495, 253],
  [635, 253],
  [166, 205],
  [292, 205],
  [430, 205],
];
/** Pixels between two thoughts that can both be read. */
const APART = 190;
/** Who may sit there, and with what face. */
const PEOPLE = 12;
const FACES = 34;
/** Short texts with the thoughts of the two talkers: on a film of the lowest class, and on any other. */
const BORED = [431, 432];
const THOUGHTS = [26, 27];
/** How often there is a thought at all, and milliseconds until the next. */
const OFTEN = 0.8;
const PAUSE = [2000, 4000];
/** Room around the words of a thought. */
const PADDING = 44;
/** Room between a thought and the edge of the page. */
const EDGE = 8;
const WIDTH = 720;

const someFace = (): Skin => `${Path.ui}face/face_${MathU.randomRange(0, FACES - 1)}.png`;

/** The people who watch a film: a new one each day, and now and then a thought. */
export class FilmAudience {
  private _face_count = 0;
  private readonly people: readonly number[];
  /** The places of the three thoughts; -1 for one that doesn't show. */
  private readonly _pos_arr = [-1, -1, -1];

  constructor(
    private readonly view: PaiShe_DYSYUI,
    private readonly scope: PageScope,
    private readonly isOver: () => boolean,
    /** Box-office class of the film. */
    private readonly type: number,
  ) {
    this.people = MathU.randomRangeArr(0, PEOPLE, this.seats.length);
    for (const part of [...this.seats, view.box_txt0, view.box_txt1, view.box_face]) part.visible = false;
  }

  private get seats() {
    return numbered(this.view, 'face_');
  }

  /** One more takes a seat, while there is one. */
  join(): void {
    const seat = this.seats[this._face_count];
    if (!seat) return;
    seat.image_fan.skin = `${Path.ui}paishe/fan_${this.people[this._face_count]}.png`;
    seat.image_face.skin = someFace();
    this._face_count++;
    appear(this.scope, seat);
  }

  /** From now on they have thoughts, until the run is over. */
  think(): void {
    const { view } = this;
    const talkers: [Node, Picture, Label][] = [
      [view.box_txt0, view.img_txt0, view.txt_0],
      [view.box_txt1, view.img_txt1, view.txt_1],
    ];
    talkers.forEach(([box, bubble, words], who) =>
      this.chain(who, box, () => {
        words.text = someLine((this.type > 1 ? THOUGHTS : BORED)[who]);
        words.width = NaN;
        bubble.width = words.width = Math.ceil(words.width) + PADDING;
        // Bubbles stay on the page, wherever their tails hang.
        const half = bubble.width / 2;
        bubble.x = Math.min(Math.max(EDGE, box.x - half), WIDTH - EDGE - bubble.width) - box.x;
      }),
    );
    this.chain(2, view.box_face, () => (view.image_face.skin = someFace()));
  }

  /** A place clear of the other thoughts, if there is one. */
  private findPlace(who: number): number | undefined {
    const { _pos_arr: taken } = this;
    const others = taken.filter((place, other) => other !== who && place >= 0);
    const near = PLACES.flatMap(([x], place) => (others.some((other) => Math.abs(PLACES[other][0] - x) < APART) ? place : []));
    return MathU.randomRangeArr2(0, PLACES.length, [...taken, ...near]);
  }

  private chain(who: number, box: Node, say: () => void): void {
    if (this.isOver()) return;
    const { _pos_arr: taken, scope } = this;
    const place = Math.random() < OFTEN ? this.findPlace(who) : undefined;
    if (place !== undefined) {
      taken[who] = place;
      box.moveTo(PLACES[place][0], PLACES[place][1]);
      say();
      appear(scope, box);
    } else {
      taken[who] = -1;
      box.visible = false;
    }
    scope.after(MathU.randomRange(PAUSE[0], PAUSE[1]), () => this.chain(who, box, say));
  }
}
