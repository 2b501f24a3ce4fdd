import type { Person } from '../people';
import { cuts, falls, onHead } from './faces-hair';
import { lookOf, type Mood, moods } from './faces-look';
import { type Mouth, mouths } from './faces-mouths';
import { type Colours, piece } from './faces-piece';
import { adorn, bust } from './faces-wear';

export type { Mood };

/**
 * A head in the portrait's measures: 768 wide, the face's middle at x 384, chin at y 591, the neck's joint at 384,575.
 * Drawn in this order it is whole; a figure puts its body between them and may cut hair off above a hat's brim.
 * An id names what it defines, so any number of heads fit into one picture.
 */
export interface Face {
  /** Hair behind neck and shoulders. */
  fall: string;
  /** Skull with everything on the face. */
  head: string;
  /** Hair over the forehead, with what is worn in it. */
  hair: string;
  /** Glasses and earrings. */
  worn: string;
  /** Colours of skin, hair and everyday clothes. */
  colours: Colours;
}

/** The style gives everybody lashes; men keep a plain lid. */
const lid = '<path d="M264 397Q286 369 320 376Q346 384 345 415Q340 390 306 385Q280 383 264 397Z" fill="#4B2422"/>';
/** Brown irises become the person's own, with the light that makes an eye look back. */
const eyesOf = (svg: string, iris: string, lashes: boolean) =>
  svg
    .replace(/<circle cx="314" cy="([\d.]+)" r="27" fill="#4B2422"\/>/g, (_, y) => eye(314, +y, iris))
    .replace(/<circle cx="27" cy="27" r="27" transform="matrix\(-1 0 0 1 ([\d.]+) ([\d.]+)\)" fill="#4B2422"\/>/g, (_, x, y) => eye(+x - 27, +y + 27, iris))
    .replace(/<path d="[^"]*h(-?)18\.5z" fill="#4B2422"\/>/g, (lash, right) => (lashes ? lash : right ? `<g transform="translate(767 0) scale(-1 1)">${lid}</g>` : lid));
const eye = (x: number, y: number, iris: string) =>
  `<circle cx="${x}" cy="${y}" r="27" fill="${iris}"/><circle cx="${x}" cy="${y}" r="16" fill="#2a1214"/><circle cx="${x - 9}" cy="${y - 6}" r="7.5" fill="#fff"/><circle cx="${x + 10}" cy="${y + 10}" r="4" fill="#fff" opacity=".6"/>`;

const isOwn = <T extends object>(key: PropertyKey, of: T): key is keyof T => key in of;

/** The person's face in a mood, else as one knows it; with another mouth when it says something. */
export function face(person: Person, mood?: Mood, says?: Mouth): Face {
  const look = lookOf(person);
  const { skin, hair, iris, cut, fall, beard } = look;
  const colours = { skin, hair, clothes: look.clothes };
  const { eyes: lids, eyebrows, mouth: usual } = moods[mood ?? look.mood];
  const mouth = says ?? usual;
  const lips = isOwn(mouth, mouths) ? mouths[mouth] : piece({ mouth: [mouth] }, colours);
  const hairs = beard ? piece({ beard: [beard] }, colours) : '';
  /** A moustache hangs over the mouth; a full beard lies around it. */
  const moustached = beard === 'moustacheTwirl' || beard === 'chinMoustache';
  const worn = adorn(look);
  return {
    colours,
    fall: !fall ? '' : isOwn(fall, falls) ? onHead(falls[fall](hair)) : piece({ rearHair: [fall] }, colours),
    head: piece({ head: ['head'] }, colours) + worn.skin + (moustached ? '' : hairs) + lips + (moustached ? hairs : '') + eyesOf(piece({ eyes: [lids], eyebrows: [eyebrows] }, colours), iris, person.sex === 'woman'),
    hair: (isOwn(cut, cuts) ? onHead(cuts[cut](hair)) : piece({ hair: [cut] }, colours)) + worn.hair,
    worn: worn.over,
  };
}

/** Head and shoulders in 768 × 768, dressed as on the stage. */
export function portrait(person: Person, mood?: Mood): string {
  const { fall, head, hair, worn, colours } = face(person, mood);
  return fall + bust(person, colours) + head + hair + worn;
}
