import type { FrameEffect, FrameOptions } from '../../engine/FrameEffect';
import type { LoadedPicture } from '../../engine/assets/Pictures';
import { runtime } from '../../engine/runtime';
import { Path } from '../PathConst';
import type { EffectConfig } from './EffectMgr';

/** Milliseconds for which the pictures of an effect stay after nobody shows it any more. */
const MAX_FREE_TIME = 3000;
/** Milliseconds between two looks for what may go. */
const PAUSE = 1000;

interface Held {
  pictures: Promise<(LoadedPicture | null)[]>;
  /** When they may go; 0 while they are in use. */
  freeAt: number;
}

interface Use {
  row: EffectConfig;
  /** It was on the stage, so it is over when it leaves. */
  seen: boolean;
}

const held = new Map<EffectConfig, Held>();
const uses = new Map<FrameEffect, Use>();
let nextLook = 0;

/** Names of the pictures of an effect. */
export const picturesOf = ({ source, frameCount, start = 10000 }: EffectConfig, reverse = false): string[] =>
  Path.getSeqFrames(`${Path.ui_effect}${source}/{0}.png`, frameCount, start, reverse);

/** How an effect runs through them. */
export const paceOf = ({ fps = 12 }: EffectConfig): FrameOptions => ({ interval: Math.floor(1000 / fps) });

/**
 * Plays an effect that comes again and again, as hits in a game do: between two runs its pictures stay in memory.
 * It begins with its first picture as soon as all are there; not if the animation has left the stage by then, unless it is forced.
 */
export async function playerAnmaition(animation: FrameEffect, row: EffectConfig, loop = false, force = false): Promise<void> {
  const use = { row, seen: false };
  uses.set(animation, use);
  const pictures = await hold(row);
  // It may have been asked for another effect since.
  if (uses.get(animation) !== use) return;
  if (animation.destroyed || !(animation.onStage || force)) uses.delete(animation);
  else animation.play(pictures, { ...paceOf(row), loop });
}

/** Lets go of what nobody has shown for long enough. Called in every frame. */
export function update(): void {
  const { now } = runtime.clock;
  if (now < nextLook) return;
  nextLook = now + PAUSE;
  for (const [animation, use] of uses) {
    use.seen ||= animation.onStage;
    if (animation.destroyed || (use.seen && !animation.onStage)) uses.delete(animation);
  }
  const used = new Set([...uses.values()].map(({ row }) => row));
  for (const [row, { pictures, freeAt }] of held) {
    if (used.has(row)) continue;
    if (!freeAt) held.get(row)!.freeAt = now + MAX_FREE_TIME;
    else if (freeAt < now) {
      held.delete(row);
      void pictures.then((all) => all.forEach((picture) => runtime.pictures.release(picture)));
    }
  }
}

function hold(row: EffectConfig): Held['pictures'] {
  let entry = held.get(row);
  if (!entry) {
    const pictures = Promise.all(picturesOf(row).map((name) => runtime.pictures.get(name)));
    void pictures.then((all) => all.forEach((picture) => runtime.pictures.hold(picture)));
    held.set(row, (entry = { pictures, freeAt: 0 }));
  }
  entry.freeAt = 0;
  return entry.pictures;
}
