import { StringU } from '../utils/StringU';

declare const made: unique symbol;
/** Begins the name of a picture that is put together when the game runs. */
export type Made = 'ui/' & { readonly [made]: true };

/** Where the files of the game lie, by kind. */
export class Path {
  /** Frames of effects that move about a scene. */
  static readonly scene_sf = 'scene/sf/';
  /** Jointed figures, "<name>.sk". */
  static readonly scene_sk_ani = 'scene/sk/ani/';
  /** Single pictures of the interface. */
  static readonly ui = 'ui/' as Made;
  /** Heads of players. */
  static readonly head = `${Path.ui}q_head/` as const;
  /** Icons of items and others. */
  static readonly icon = `${Path.ui}icon/` as const;
  /** Frames of effects: the effect's name, then a number from 10000 on. */
  static readonly ui_effect = 'effect/';
  /** @public */
  static readonly atlas_ui_effect = 'res/atlas/effect/';
  /** Atlases of pages, "<name>.atlas". */
  static readonly atlas_ui = 'res/atlas/ui/';
  /** @public */
  static readonly atlas_scene = 'custom_atlas/scene/';
  /** All tables; a build may read another file by a word in front of its name. */
  static readonly template = 'data/{0}template.bin';
  static readonly share = 'share/';
  static readonly sharelist = 'share/sharelist.json';

  /** Names of a row of pictures: the pattern with each number in it, from the first one on, or down to it. */
  static getSeqFrames(pattern: string, count: number, start = 0, reverse = false): string[] {
    const names = Array.from({ length: count }, (_, index) => StringU.substitute(pattern, start + index));
    return reverse ? names.reverse() : names;
  }
}
