import { clothOf, outfitOf } from '../cloth';
import type { Person } from '../people';
import { face, type Face, type Mood } from '../pictures/faces';
import type { Mouth } from '../pictures/faces-mouths';
import { icon, put } from '../pictures/shapes';
import { type Body, bodies, sideOf } from './body';
import { type Slot, slots } from './clothes';
import { both, limb, shade } from './draw';
import { outfits } from './outfits';

/** A part of somebody, its joint at 0,0. */
export interface Part {
  svg: string;
  /** It shows the person's own colours, so nobody else can use it. */
  own: boolean;
}

/** From the portrait's measures to the body's; the neck's joint comes to 0,0. */
const HEAD = 0.33;
export const onNeck = (svg: string) => `<g transform="scale(${HEAD}) translate(-384 -575)">${svg}</g>`;

/** Everything over the neck but the hair behind it, in the portrait's measures. */
export const headOf = (person: Person, mood?: Mood, says?: Mouth): string => {
  if (person.mask) return icon(person.mask, 550, 109, 112);
  const { head, hair, worn } = face(person, mood, says);
  return head + hair + worn;
};

/** Neck, trunk and limbs in the colour of the face. */
function skinOf(f: Body, { colours: { skin } }: Face): Record<Slot, string> {
  const n = f.neck;
  return {
    cape: '', fall: '', skirtBack: '', skirt: '', torso: '', head: '', foot: '',
    trunk: both([[0, -138], [n, -138, true], [n, -113, true], ...sideOf(f, -106, -2, -1), [0, 2]], skin) + shade(`M${-n} -138H${n}V-113Q0 -104 ${-n} -113Z`),
    hips: both([[0, -4], ...sideOf(f, 2, 28, -2), [0, 34]], skin, ''),
    upperArm: limb(f.upperArm, skin), lowerArm: limb(f.lowerArm, skin), thigh: limb(f.thigh, skin), shin: limb(f.shin, skin),
  };
}

/** The parts of a person, dressed; slots without anything are left out. */
export function partsOf(person: Person): Partial<Record<Slot, Part>> {
  const f = bodies[person.sex];
  const looks = face(person);
  const { wear, own, bare } = outfits[outfitOf(person)];
  const skin = skinOf(f, looks);
  const naked = new Set<Slot>(['trunk', ...(bare?.(f) ?? [])]);
  const common = wear(f, clothOf(person) ?? looks.colours.clothes);
  const personal = own?.(f, looks.colours) ?? [];
  const parts: Partial<Record<Slot, Part>> = {};
  for (const slot of slots) {
    const worn = (pieces: typeof common) => pieces.map((piece) => piece[slot] ?? '').join('');
    const mine = worn(personal);
    const svg = (naked.has(slot) ? skin[slot] : '') + worn(common) + mine;
    if (svg) parts[slot] = { svg, own: naked.has(slot) || !!mine };
  }
  const ends = '<path d="M90 0H678V620Q640 726 520 744Q384 756 248 744Q128 726 90 620Z"/>';
  if (looks.fall && !person.mask) parts.fall = { svg: put(0, 30, onNeck(`<clipPath id="ends">${ends}</clipPath><g clip-path="url(#ends)">${looks.fall}</g>`)), own: true };
  parts.head = { svg: onNeck(headOf(person)), own: true };
  if (parts.cape) parts.cape.svg = put(0, 100, parts.cape.svg);
  return parts;
}
