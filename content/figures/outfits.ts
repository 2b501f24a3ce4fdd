/*
 * Maps each outfit's key to functions that return its clothes as lists of pieces, a piece being
 * SVG strings by slot of the body. partsOf calls wear with the costume's colour and own with the
 * wearer's colours, then joins the strings slot by slot over the skin that bare asks for. Within a
 * slot, the order of a list is therefore the order of painting, and whatever stands in own covers
 * what wear put there.
 */
import { color, mix } from '../pictures/shapes';
import type { Colours } from '../pictures/faces-piece';
import type { Body } from './body';
import * as c from './clothes';
import { black, dark, type Piece, type Slot } from './clothes';
import { dots, stroke } from './draw';
import type { Prop } from './hands';

/**
 * Anything that depends on the wearer's skin belongs in own, since a part made by wear alone may
 * serve several people. One own piece in a slot, or its name in bare, makes partsOf mark the whole
 * part as personal.
 */
export interface Outfit {
  /** From the skin outwards, in the costume's colour where there are several. Drawn once for everybody of a sex who wears it. */
  wear: (f: Body, cloth: string) => Piece[];
  /** Pieces in the wearer's own colours, over the others. */
  own?: (f: Body, colours: Colours) => Piece[];
  /** Where skin shows, apart from neck and hands. */
  bare?: (f: Body) => Slot[];
  /** Colour of the gloves. */
  glove?: string;
  /**
   * Goes into the right hand; the stance of the same key makes that hand a fist for each prop here
   * except the helmet.
   */
  prop?: Prop;
}

const denim = '#3d5a9e';
/** A hero's cape stands out from the suit. */
const capes: Record<string, string> = { '#c2332e': '#2f4fc0', '#15836a': '#7a3fc4' };
/**
 * A piece names just the slots it touches. This curve crosses the lower arm 42 below the elbow,
 * which is that part's 0,0.
 */
const bracelet: Piece = { lowerArm: stroke('M-5.600 42Q0 44 5.600 42', c.gold, 3.6) };

/** The wardrobe: colours are those of the portraits. */
export const outfits: Record<string, Outfit> = {
  tee: {
    wear: (f) => [c.trousers(f, denim), c.sneakers(color.red)],
    own: (f, { clothes }) => [c.top(f, clothes, 'round', f.man ? 12 : 6), c.sleeves(f, clothes, 28, 2.4)],
    // Without these names partsOf would paint no skin there, and the arm would end where the cloth
    // does.
    bare: () => ['upperArm', 'lowerArm'],
  },
  hoodie: {
    wear: (f) => [c.trousers(f, '#4b4a63', 2.2), c.sneakers('#ffffff')],
    own: (f, { clothes }) => [c.top(f, clothes, 'round', f.man ? 16 : 12, 2.5), c.sleeves(f, clothes, 93, 3, mix(clothes, '#1a0a30', 0.25)), c.hood(f, clothes)],
  },
  overalls: {
    wear: (f) => [c.trousers(f, denim, 2.6), c.sneakers(color.gold)],
    // The bib is the same denim for everybody, yet it has to stand here: in wear it would be
    // painted before the top and lie under it.
    own: (f, { clothes }) => [c.top(f, clothes, 'round', 6), c.sleeves(f, clothes, 30, 2.4), c.bib(f, denim)],
    bare: () => ['upperArm', 'lowerArm'],
  },
  shirt: {
    wear: (f) => [c.trousers(f, '#c29a6a'), c.shoes('#8a5a3c')],
    own: (f, { clothes }) => [c.jacket(f, clothes, mix(clothes, '#ffffff', 0.28), { hem: 14, open: 8, collar: false }), c.sleeves(f, clothes, 46, 2.6)],
    bare: () => ['upperArm', 'lowerArm'],
  },
  dress: {
    wear: () => [c.sneakers('#ffffff')],
    // The white belt is in own for its place in the order too, after the skirt and the top.
    own: (f, { clothes }) => [c.skirt(f, clothes, 76, 17), c.top(f, clothes, 'round', 4), c.sleeves(f, clothes, 22, 2.4), c.belt(f, '#ffffff', '')],
    bare: () => ['upperArm', 'lowerArm', 'thigh', 'shin', 'hips'],
  },
  cardigan: {
    wear: (f) => (f.man ? [c.trousers(f, '#5b4a52'), c.shoes('#5b3a29')] : [c.tights(f, '#8d7a8f'), c.skirt(f, '#6a4a6e', 118, 4), c.shoes('#5b3a29')]),
    own: (f, { clothes }) => [c.jacket(f, clothes, mix(clothes, '#ffffff', 0.16), { shirt: '#fff3dc', hem: 18, open: -26 }), c.buttons('#ffe39a', [4, -10], [4, 6]), c.sleeves(f, clothes, 92, 2.6)],
  },
  star: {
    // The gold dot follows the jacket so that it lies on it. gown already returns a list of
    // pieces, so it needs no brackets.
    wear: (f, cloth) => (f.man ? [c.trousers(f, dark), c.shoes(black), c.jacket(f, cloth, dark, { wear: c.bowTie }), { torso: dots([[27, -64]], 7, c.gold) }, c.sleeves(f, cloth, 92, 2.4, '#ffffff')] : c.gown(f, cloth)),
    // The heels take the skin colour, so they can't be shared through wear.
    own: (f, { skin }) => (f.man ? [] : [c.heels(c.gold, skin), bracelet]),
    bare: (f) => (f.man ? [] : ['upperArm', 'lowerArm', 'thigh', 'shin', 'hips']),
  },
  director: {
    wear: (f) => [c.trousers(f, '#4a3b6b'), c.shoes('#8a5a3c'), c.jacket(f, '#d0ab6c', '#b98f50', { shirt: color.violet, collar: false, open: -14, hem: 14 }), c.pockets(f, '#b98f50', '#dcbc82'), c.sleeves(f, '#d0ab6c', 84, 2.4, '#b98f50')],
    // Just the lower arm: the sleeves are left to cover the upper one, which then stays shareable.
    bare: () => ['lowerArm'],
    prop: 'megaphone',
  },
  // What other directors go to work in.
  varsity: {
    wear: (f, cloth) => [
      c.trousers(f, denim), c.sneakers('#ffffff'), c.jacket(f, cloth, mix(cloth, '#1a0a30', 0.22), { shirt: '#ffffff', collar: false, open: -40, hem: 2, wider: 4 }), c.breastStar(9, -60), c.sleeves(f, color.cream, 92, 3.4, cloth),
      c.belt(f, mix(cloth, '#1a0a30', 0.22), ''),
    ],
    prop: 'clapper',
  },
  blazer: {
    // The high top is handed to the jacket as its wear, where other outfits pass a tie or bow tie.
    wear: (f, cloth) => [
      c.trousers(f, '#3a3350'), c.shoes('#5b3a29'), c.jacket(f, cloth, mix(cloth, '#ffffff', 0.16), { shirt: dark, collar: false, wear: c.top(f, dark, 'high', 4, 0), hem: 24, open: -24 }), c.buttons(c.gold, [0, -14]), c.sleeves(f, cloth, 92, 2.6),
    ],
    prop: 'script',
  },
  waistcoat: {
    wear: (f, cloth) => [
      c.trousers(f, '#5b5148'), c.shoes('#8a5a3c'), c.sleeves(f, '#fff3dc', 60, 2.8), c.jacket(f, cloth, mix(cloth, '#1a0a30', 0.18), { shirt: '#fff3dc', open: -20, hem: 12, wider: 3 }), c.pockets(f, mix(cloth, '#1a0a30', 0.14), mix(cloth, '#ffffff', 0.2)),
    ],
    bare: () => ['lowerArm'],
    prop: 'clipboard',
  },
  coat: {
    wear: (f, cloth) => [
      c.trousers(f, dark), c.boots(f, '#5b3a29', 30), c.tails(f, cloth, 96), c.jacket(f, cloth, mix(cloth, '#ffffff', 0.18), { shirt: dark, collar: false, hem: 5, open: -30, wider: 3 }), c.sleeves(f, cloth, 93, 3), c.belt(f, mix(cloth, '#1a0a30', 0.35)),
      c.scarf(f, c.gold),
    ],
    prop: 'megaphone',
  },
  // Three old masters: one is used to galas, one waits for clouds, one tells stories over tea.
  laureate: {
    wear: (f) => [
      c.trousers(f, dark), c.shoes(black), c.jacket(f, '#fff6e4', '#e3cfa6', { wear: c.bowTie, hem: 16, open: -26 }), { torso: dots([[26, -66]], 9, color.red) }, c.buttons(c.gold, [0, -18]), c.sleeves(f, '#fff6e4', 92, 2.6, '#ffffff'),
    ],
    prop: 'trophy',
  },
  kimono: { wear: (f) => [c.trousers(f, '#3b4668', 0), c.slippers('#8a5a3c'), ...c.robe(f, '#5d78ab', '#f6ecd6', '#b5582a')], prop: 'umbrella' },
  storyteller: {
    // robe gives several pieces, so they are spread into the list; the coat's tails, jacket and
    // sleeves come later and go over them.
    wear: (f) => [
      c.trousers(f, '#fff3dc', 0), c.slippers(c.gold), ...c.robe(f, '#fff3dc', c.gold, '#1f8f8c'), c.tails(f, '#a8452f', 150), c.jacket(f, '#a8452f', c.gold, { shirt: '#fff3dc', collar: false, hem: 5, open: 2, wider: 5 }), c.sleeves(f, '#a8452f', 88, 5, c.gold),
    ],
    prop: 'tea',
  },
  detective: {
    wear: (f) => [
      c.trousers(f, '#3b3350'), c.shoes('#5b3a29'), c.tails(f, '#dcb47c', 92), c.jacket(f, '#dcb47c', '#c59a60', { wear: c.tie('#b3263a'), hem: 5, open: -34, wider: 3 }),
      c.buttons('#8a5a3c', [-12, -22], [12, -22]), c.sleeves(f, '#dcb47c', 93, 3), c.belt(f, '#8a5a3c'),
    ],
    prop: 'magnifier',
  },
  hero: {
    // The cape's colour is looked up by the exact cloth string: '#c2332e' gives '#2f4fc0', and a
    // cloth that isn't listed, or is spelt in capitals, gives red. The glove shafts share their
    // amber with glove below, so change both together.
    wear: (f, cloth) => [
      c.tights(f, mix(cloth, '#1a0a50', 0.32)), c.boots(f, color.amber, 46, c.gold), c.top(f, cloth, 'high', 6), c.breastStar(19, -64), c.sleeves(f, cloth, 96, 0.8), c.gloveShaft(f, color.amber, 16),
      c.cape(capes[cloth] ?? color.red), c.belt(f, color.amber),
    ],
    glove: color.amber,
  },
  dancer: {
    wear: (f, cloth) => (f.man ? [c.trousers(f, dark, 1.5, 5), c.shoes(black), c.top(f, color.cream, 'deep', 4), c.sleeves(f, color.cream, 92, 4), c.belt(f, color.red, '')] : [c.tights(f, mix(cloth, '#ffffff', 0.66)), c.slippers(cloth), ...c.tutu(f, cloth)]),
    bare: (f) => (f.man ? [] : ['upperArm', 'lowerArm']),
  },
  chef: {
    // Each height gives a left and a right button, six in all: -72 becomes [-9, -72] and [9, -72].
    // They come after the white top, which would otherwise cover them.
    wear: (f) => [
      c.trousers(f, '#4b4a63'), c.shoes(black), c.top(f, '#ffffff', 'high', 14), c.buttons(c.gold, ...[-72, -52, -32].flatMap((y): [number, number][] => [[-9, y], [9, y]])), c.sleeves(f, '#ffffff', 90, 2.4), c.scarf(f, color.red), c.apron(f, color.gold),
    ],
    prop: 'pan',
  },
  astronaut: {
    // Here the glove shafts come before the sleeves, the other way round from the hero, so the
    // sleeves lie on top where they meet.
    wear: (f) => [c.trousers(f, '#f4f2fa', 5), c.boots(f, '#8f86b0', 34, color.amber, 7), c.top(f, '#f4f2fa', 'high', 16, 4), c.controls(f), c.gloveShaft(f, '#8f86b0', 0), c.sleeves(f, '#f4f2fa', 94, 5, color.amber), c.belt(f, color.amber, '#f4f2fa')],
    glove: '#8f86b0',
    prop: 'helmet',
  },
  swordsman: { wear: (f, cloth) => [c.trousers(f, '#2b4a5c', 0), c.boots(f, '#2b4a5c', 34), ...c.robe(f, cloth, '#f1f7f5', '#2b4a5c'), c.sword('#2b4a5c')], prop: 'fan' },
  doctor: {
    wear: (f) => [c.trousers(f, '#5ab7b1'), c.sneakers('#8fd0ff'), c.tails(f, '#ffffff', 66), c.jacket(f, '#ffffff', '#eeeaf6', { shirt: '#5ab7b1', collar: false, hem: 5, open: -16 }), c.stethoscope(f), c.sleeves(f, '#ffffff', 92, 2.4)],
    prop: 'clipboard',
  },
  boss: {
    // The woman's shoes are missing from this list because her heels need her skin colour and
    // stand in own.
    wear: (f) => [...(f.man ? [c.trousers(f, '#34437a'), c.shoes(black)] : [c.skirt(f, '#34437a', 84, -3)]), c.jacket(f, '#34437a', '#263056', { wear: f.man ? c.tie(c.gold) : undefined }), c.sleeves(f, '#34437a', 92, 2.4, '#ffffff')],
    own: (f, { skin }) => (f.man ? [] : [c.heels(black, skin)]),
    // Unlike the dress, this leaves out the hips, so no skin is drawn for them under the skirt.
    bare: (f) => (f.man ? [] : ['thigh', 'shin']),
    prop: 'briefcase',
  },
  singer: {
    wear: (f, cloth) => [c.trousers(f, '#4a5aa8'), c.boots(f, black, 30), c.jacket(f, cloth, mix(cloth, '#ffffff', 0.18), { shirt: '#ff4d8d', collar: false, open: 2, hem: 4 }), c.breastStar(11, -62), c.sleeves(f, cloth, 92, 2.6), c.belt(f, black)],
    prop: 'microphone',
  },
};
