import type { GameApp } from '../../GameApp';
import { EventDispatcher } from '../../base/EventDispatcher';
import { runtime, type Drawing } from '../../engine';
import type { LoadedPicture } from '../../engine/assets/Pictures';
import { ObjectPools } from '../../utils/ObjectPools';
import { Fightxt, type Flight } from './Fightxt';

interface Point {
  x: number;
  y: number;
}

const HIT_NOMAL = 1;
const FLY_LIZI = 2;
const FLY_GUANG = 3;
const FLY_DAOYAN = 4;
const FLY_STAR = 5;
const FLY_COLLECT = 6;

/** The plus sign among the glyphs of a kind. */
const PLUS = 10;
/** The mark of the first attribute among them. */
const MARK = 11;
const GLYPHS = 20;
/** What trails are made of, in the colour of each attribute. */
const light = (attribute: number): string => `scene/common/light_${attribute}.png`;

/** How each kind flies, and whether it is a number or a mark alone. */
const kinds: Record<number, Flight & { number?: true }> = {
  [HIT_NOMAL]: { fps: 24, leap: 24, leave: 35, land: 55, alone: 35, number: true },
  [FLY_LIZI]: { fps: 24, leap: 0, leave: 0, land: 40 },
  [FLY_GUANG]: { fps: 24, leap: 24, leave: 35, land: 55 },
  [FLY_DAOYAN]: { fps: 24, leap: 24, leave: 24, land: 40, alone: 24, number: true },
  [FLY_STAR]: { fps: 24, leap: 18, leave: 18, land: 30, alone: 18, number: true },
  [FLY_COLLECT]: { fps: 36, leap: 18, leave: 18, land: 30, number: true },
};

/** The picture of a glyph; undefined where a kind has none. */
function glyphName(kind: number, glyph: number): string | undefined {
  if (kind === FLY_GUANG) return glyph ? undefined : 'scene/common/tu_lizi.png';
  return `scene/common/${kind === FLY_LIZI && glyph >= MARK ? 'lizi_attri' : 'attri_'}${glyph}.png`;
}

/** Draws numbers that leap up and fly into the labels of attributes. It tells when one has landed, so that its label can count up. */
export class FightxtDrawtor extends EventDispatcher {
  /** Event: a number has landed. Its attribute and its value come along. */
  static readonly FIGHTXT_END = 'fightxt_end';

  /** A value that rises, waits a moment and flies on. */
  static readonly HIT_NOMAL = HIT_NOMAL;
  /** The mark of an attribute alone, straight to its goal. */
  static readonly FLY_LIZI = FLY_LIZI;
  /** A dot of light. */
  static readonly FLY_GUANG = FLY_GUANG;
  /** Values of the director, of a star, of a collection. */
  static readonly FLY_DAOYAN = FLY_DAOYAN;
  static readonly FLY_STAR = FLY_STAR;
  static readonly FLY_COLLECT = FLY_COLLECT;

  static readonly TYPE_SELF = 1;
  /** Glyphs by 1000 × kind + 100 × side + their number. */
  static readonly TEXTURES: Record<number, LoadedPicture> = {};

  private numbers: Fightxt[] = [];

  constructor(
    _app: GameApp,
    /** What it draws on. The page clears it before each drawing. */
    private readonly graphics: Drawing,
  ) {
    super();
  }

  /** Looks up the glyphs; the atlas of the scenes holds them. */
  onResComplete(): void {
    for (const kind of Object.keys(kinds).map(Number)) {
      for (let glyph = 0; glyph < GLYPHS; glyph++) {
        const name = glyphName(kind, glyph);
        const picture = name && runtime.pictures.find(name);
        if (picture) FightxtDrawtor.TEXTURES[keyOf(kind, glyph)] = picture;
      }
    }
  }

  /** Lets a number fly from one point of the surface to another. */
  show(kind: number, value: number, start: Point | null | undefined, goal: Point, attribute = 0): void {
    const flight = kinds[kind];
    if (!start || !flight) return;
    const glyphs = glyphsOf(kind, value, attribute).flatMap((glyph) => FightxtDrawtor.TEXTURES[keyOf(kind, glyph)] ?? []);
    this.numbers.push(ObjectPools.malloc(Fightxt, null, attribute, value, glyphs, flight, start, goal, runtime.pictures.find(light(attribute))));
  }

  /** Draws all numbers and lets time pass for them. */
  onDraw(elapsed: number): void {
    for (const number of [...this.numbers]) {
      if (!number.isEnd) {
        number.draw(this.put, elapsed);
        continue;
      }
      // Who hears of it may clear them all.
      if (!this.numbers.includes(number)) continue;
      this.numbers.splice(this.numbers.indexOf(number), 1);
      const { type, value } = number;
      ObjectPools.free(number);
      this.event(FightxtDrawtor.FIGHTXT_END, type, value);
    }
  }

  /** Whether none flies. */
  get isEmpty(): boolean {
    return !this.numbers.length;
  }

  /** Forgets all numbers; nobody is told. */
  clear(): void {
    for (const number of this.numbers) ObjectPools.free(number);
    this.numbers = [];
  }

  private readonly put = (glyph: LoadedPicture, x: number, y: number, size?: number, alpha?: number): void =>
    void this.graphics.picture(glyph, x, y, size, size, alpha);
}

const keyOf = (kind: number, glyph: number): number => 1000 * kind + 100 * FightxtDrawtor.TYPE_SELF + glyph;

function glyphsOf(kind: number, value: number, attribute: number): number[] {
  if (kind === FLY_GUANG) return [0];
  const mark = MARK + attribute;
  if (!kinds[kind].number || value <= 0) return [mark];
  return [
    mark,
    PLUS,
    ...String(Math.max(1, Math.floor(value)))
      .split('')
      .map(Number),
  ];
}
