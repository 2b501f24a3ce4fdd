import type { Picture } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import type { XingTanUI } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { GREAT, starOfCard } from '../../../data/star/starRules';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { pairsOf } from '../../../data/pairs';

/** Where the light can come to rest, from left to right: beside the stars of the day, or on one of them. */
const oneChouPos = [
  [-40, 220],
  [83, 204],
  [189, 210],
  [295, 213],
  [396, 215],
] as const;
const BESIDE = [0, 4];

/** How far a frame lies to the right of a light that falls on it. */
const NEAR = 40;
const FAR = 150;
/** Milliseconds from one look at the lights to the next. */
const LOOK = 20;
/** Milliseconds in which a light searches for one draw; the scene moves it meanwhile. */
const SEARCH = 59_000 / 24;
/** The same for ten draws. */
const LONG_SEARCH = 93_000 / 24;
/** Milliseconds for each pixel to the place where it rests. */
const PACE = 0.4876;
/** A frame leaps up to this size when the light finds it. */
const POP = 1.2;
/** Milliseconds in which it settles. */
const SETTLE = 160;
const BLINK = 100;
const BLINKS = 4;
/** What one hears while the lights search, and when they have found. */
const ROLL = 'sounds/search.wav';
const FOUND = { great: 'sounds/target.wav', other: 'sounds/won.wav' };

/** Cards of stars, by their items. */
const CARDS = { first: 105, last: 304 };

/** The small show of a draw: lights search along the strip, and one finds somebody. */
export class SpotlightShow {
  private run: PageScope | undefined;
  /** Phases that are left of the blinking. */
  private Times = 0;
  private done = (): void => {};

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: XingTanUI,
  ) {
    this.cover();
  }

  /** Plays for what was found, in place of a show that still runs. */
  play(found: readonly number[], hotStars: readonly number[], done: () => void): void {
    const { img_1, img_2, danchou, shilian } = this.view;
    const isTen = found.length > 2;
    this.stop();
    this.done = done;
    const run = (this.run = this.scope.part());
    const search = isTen ? shilian : danchou;
    img_1.visible = true;
    img_2.visible = isTen;
    if (!isTen) img_2.x = -720;
    search.play();
    this.app.playSound(ROLL);
    run.add(() => {
      search.gotoAndStop(0);
      this.app.stopSound(ROLL);
    });
    run.every(LOOK, () => this.reveal());
    const isGreat = pairsOf(found).some(([card]) => (starOfCard(card)?.stars ?? 0) >= GREAT);
    this.colour(false);
    run.after(isTen ? LONG_SEARCH : SEARCH, () => {
      this.colour(isGreat);
      this.aim(run, isTen ? numbered(this.view, 'img_') : [img_1], { place: placeOf(found, hotStars), isGreat });
    });
  }

  /** Goes on to the result at once. */
  skip(): void {
    if (this.view.img_1.visible || this.view.img_2.visible) this.end();
  }

  /** Lights turn golden when they have found one of the great stars. */
  private colour(isGolden: boolean): void {
    for (const light of numbered(this.view, 'img_')) light.skin = `ui/xingtanzhongxin/spotlight${isGolden ? '_gold' : ''}.png`;
  }

  private aim(run: PageScope, lights: Picture[], { place, isGreat }: { place: number; isGreat: boolean }): void {
    const [x, y] = oneChouPos[place];
    const times = lights.map((light) => Math.abs(light.x - x) * PACE);
    lights.forEach((light, index) => run.tween(light, { x, y }, times[index], { ease: 'sineOut' }));
    run.after(Math.max(...times), () => {
      this.view.img_2.visible = false;
      this.app.stopSound(ROLL);
      this.app.playSound(isGreat ? FOUND.great : FOUND.other);
      this.Times = BLINKS;
      this.blink();
      run.every(BLINK, () => this.blink());
    });
  }

  private blink(): void {
    if (!this.Times) return this.end();
    this.view.img_1.visible = this.Times % 2 === 0;
    this.Times--;
  }

  private end(): void {
    this.stop();
    this.done();
  }

  private stop(): void {
    this.run?.end();
    this.run = undefined;
    this.view.img_1.visible = this.view.img_2.visible = false;
    this.cover();
  }

  private get frames() {
    const { view } = this;
    return [
      { frame: view.box_zz2, portrait: view.img_star_2, curtain: view.img_zz2 },
      { frame: view.box_zz3, portrait: view.img_star_3, curtain: view.img_zz3 },
      { frame: view.box_zz4, portrait: view.img_star_4, curtain: view.img_zz4 },
    ];
  }

  private cover(): void {
    for (const { frame, portrait, curtain } of this.frames) {
      frame.setScale(1);
      portrait.visible = false;
      curtain.visible = true;
    }
  }

  /** Curtains open where a light falls. */
  private reveal(): void {
    for (const { frame, portrait, curtain } of this.frames) {
      const isLit = numbered(this.view, 'img_').some(({ x }) => frame.x - x > NEAR && frame.x - x < FAR);
      if (isLit === portrait.visible) continue;
      portrait.visible = isLit;
      curtain.visible = !isLit;
      if (isLit) this.run!.tween(Object.assign(frame, { scaleX: POP, scaleY: POP }), { scaleX: 1, scaleY: 1 }, SETTLE, { ease: 'sineOut' });
    }
  }
}

/** The place where the light rests: at the star of the day who was found, else beside them all. */
function placeOf(found: readonly number[], hotStars: readonly number[]): number {
  const isTen = found.length > 2;
  const star = pairsOf(found).find(([item]) => hotStars.includes(item) && (!isTen || (item >= CARDS.first && item <= CARDS.last)));
  return star ? hotStars.indexOf(star[0]) + 1 : BESIDE[MathU.randomRange(0, 1)];
}
