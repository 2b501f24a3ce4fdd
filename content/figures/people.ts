/*
 * Turns a person into a figure made of pictures, slots that hang them on bones, and actions.
 * personFigure works out the movements first, because the shapes that the hands take there decide
 * which hand pictures are drawn. It then walks through the drawing order from back to front, and
 * add files each picture while the slots are collected. The actions come last, since their changes
 * name slots by position and slot pictures by index, which exist only once the list of slots is
 * complete.
 */
import type { FigureFile, FigureSlot } from '../../src/engine/figureFormat';
import { clothOf, outfitOf } from '../cloth';
import type { Person } from '../people';
import { face, type Mood } from '../pictures/faces';
import { lookOf } from '../pictures/faces-look';
import { piece } from '../pictures/faces-piece';
import type { Recipes } from '../pictures/recipe';
import { bonesOf, type Gesture, gesture, standing } from './actions';
import { bodies } from './body';
import type { Slot } from './clothes';
import { headOf, onNeck, partsOf } from './figure';
import { type Expression, gestures, type Moment, shared, type Stance, stances } from './gestures';
import { type Hand, hands, props } from './hands';
import type { BoneName } from './motion';
import { outfits } from './outfits';
import type { Figure } from './rig';

/** From the measures of the bodies to design pixels: a grown person is about 470 high. */
export const SIZE = 0.92;

/** What is drawn, from back to front, and the bone that carries it. */
const order: [what: Slot | 'shadow' | 'hand' | 'prop' | 'face' | 'mouth', bone: BoneName][] = [
  ['shadow', 'shadow'], ['cape', 'cape'], ['fall', 'fall'], ['skirtBack', 'skirt'], ['foot', 'footL'], ['foot', 'footR'], ['shin', 'shinL'], ['shin', 'shinR'], ['thigh', 'thighL'], ['thigh', 'thighR'],
  ['hips', 'hips'], ['trunk', 'torso'], ['skirt', 'skirt'], ['torso', 'torso'], ['head', 'head'], ['face', 'head'], ['mouth', 'head'],
  ['upperArm', 'upperArmL'], ['upperArm', 'upperArmR'], ['prop', 'prop'], ['hand', 'handL'], ['lowerArm', 'lowerArmL'], ['hand', 'handR'], ['lowerArm', 'lowerArmR'],
];

/** Room for each drawing around its joint, in design pixels: x, y, width, height. */
const rooms: Record<(typeof order)[number][0], [number, number, number, number]> = {
  shadow: [-86, -14, 172, 28], cape: [-100, -60, 200, 300], fall: [-110, -180, 220, 290], skirtBack: [-100, -20, 200, 250], skirt: [-100, -20, 200, 250], hips: [-60, -20, 120, 70],
  trunk: [-64, -140, 128, 154], torso: [-70, -120, 140, 156], head: [-116, -210, 232, 270], face: [-56, -110, 112, 110], mouth: [-30, -44, 60, 50],
  upperArm: [-30, -30, 60, 110], lowerArm: [-30, -40, 60, 110], hand: [-28, -20, 56, 70], thigh: [-36, -34, 72, 150], shin: [-36, -30, 72, 140], foot: [-36, -20, 60, 50], prop: [-100, -100, 200, 200],
};

/** The face that goes with a gesture, by the usual one. */
const delighted: Record<Mood, Mood> = { calm: 'laugh', happy: 'laugh', laugh: 'joy', proud: 'wink', bold: 'proud', wink: 'laugh', joy: 'wink', kind: 'laugh', surprised: 'laugh', sad: 'happy', angry: 'bold' };

/** A part of the face that lies over the face below it without a seam. */
const cutOut = (svg: string, x: number, y: number, width: number, height: number) => onNeck(`<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${x} ${y} ${width} ${height}">${svg}</svg>`);
/**
 * Index of the closed eyes in the face slot, because facesOf returns them first.
 */
const SHUT = 0;
/**
 * The numbers are positions in what facesOf returns, so both must change together; -1 shows no
 * overlay and leaves the face of the head itself to be seen.
 */
const expressions: Record<Expression, number> = { usual: -1, glad: 1, gasp: 2, grim: 3 };

/** Closed eyes, and the faces of great moments. */
function facesOf(person: Person): string[] {
  const { head, hair, worn, colours } = face(person);
  // Patches of skin cover the open eyes before the closed ones are drawn. Hair and whatever is
  // worn follow after the lids, so a fringe still falls over them.
  const lids = [299, 469].map((x) => `<ellipse cx="${x}" cy="403" rx="50" ry="40" fill="${colours.skin}"/>`).join('') + piece({ eyes: ['humble'] }, colours);
  // The order is shut, delighted, surprised, angry. The delighted face depends on the usual mood:
  // somebody calm laughs, while somebody who laughs already turns to joy.
  return [cutOut(head + lids + hair + worn, 234, 354, 300, 96), ...[delighted[lookOf(person).mood], 'surprised' as const, 'angry' as const].map((mood) => cutOut(headOf(person, mood), 236, 262, 296, 300))];
}
/** What lips do while somebody speaks. */
const mouthsOf = (person: Person) => (['ah', 'oh'] as const).map((says) => cutOut(headOf(person, undefined, says), 318, 476, 132, 96));
/** Sounds by turns, with a breath between the words; -1 is the mouth at rest. */
const speech = (length: number): [number, number][] => Array.from({ length: Math.floor((length - 300) / 110) }, (_, i) => [i * 110, [0, 1, -1, 0, 1, 0, -1, 1, 0, -1, -1][i % 11]]);

/**
 * Scaled by SIZE, the ellipse reaches 82.8 to each side, which stays inside the 86 that its room
 * gives it.
 */
const shadow = '<radialGradient id="ground"><stop offset=".2" stop-color="#1b0a4a" stop-opacity=".5"/><stop offset="1" stop-color="#1b0a4a" stop-opacity="0"/></radialGradient><ellipse cy="-2" rx="90" ry="12" fill="url(#ground)"/>';

/**
 * Departures from the usual behaviour; whatever is left out comes from the wardrobe and the role.
 */
export interface Doing {
  stance?: Stance;
  /** What the person does all the time in place of standing. */
  stand?: Moment[];
  /**
   * Moments of the pose action, in place of the gesture that belongs to the outfit.
   */
  pose?: Moment[];
}

/** Somebody with a body of the wardrobe. */
export function personFigure(name: string, person: Person, doing: Doing = {}): Figure {
  const f = bodies[person.sex];
  const outfit = outfits[outfitOf(person)];
  // The stance follows what is worn, if that differs from the role, whereas the pose below goes by
  // the role alone.
  const stance = doing.stance ?? stances[person.wears ?? person.outfit];
  const parts = partsOf(person);
  // Folder for pictures that do not depend on the person, so people with equal costume, sex and
  // cloth name the same files. Empty parts are dropped and leave no stray underscore.
  const costume = [outfitOf(person), person.sex, clothOf(person)?.slice(1) ?? ''].filter((part) => part).join('_');
  const pictures: Recipes = {};
  // Files a drawing and returns its path: under the person's name if it is their own, else under
  // the costume. A path that is known already keeps its first drawing, so the left and the right
  // foot share one picture.
  const add = (what: (typeof order)[number][0], svg: string, own: boolean, as: string = what): string => {
    const picture = `figure/${own ? name : costume}/${as}.png`;
    const [x, y, width, height] = rooms[what];
    // Drawings have their joint at 0,0; the shift moves it into the room. The hips, with a room
    // from -60,-20, get their joint at 60,20 of a 120 × 70 picture.
    pictures[picture] ??= { size: [width, height], svg: `<g transform="translate(${-x} ${-y}) scale(${SIZE})">${svg}</g>` };
    return picture;
  };
  // Bare hands have the colour of the skin, so they are filed per person, with the shape as the
  // file name.
  const hand = (shape: Hand) => add('hand', `<g transform="scale(${f.hand})">${hands[shape](outfit.glove ?? lookOf(person).skin)}</g>`, true, shape);

  const stand = doing.stand ? gesture(f, SIZE, stance, doing.stand) : standing(f, SIZE, person.id, stance);
  const pose = gesture(f, SIZE, stance, doing.pose ?? gestures[person.outfit]);
  const others = Object.entries(shared(person.id)).map(([name, moments]) => [name, gesture(f, SIZE, stance, moments)] as const);
  // Each shape once, in order of appearance, beginning with the pose. The position in this list is
  // also the picture index in the hand's slot, which holding relies on.
  const shapes = (side: 'handL' | 'handR') => [...new Set([pose, ...others.map(([, action]) => action)].flatMap(({ hands }) => hands.map((moment) => moment[side])))];

  const bones = bonesOf(f, SIZE);
  // Bones are numbered by their position here, both in the slots and where one bone carries
  // another.
  const names = Object.keys(bones) as BoneName[];
  const slots: FigureSlot[] = [];
  for (const [what, bone] of order) {
    // Functions, so that only the entry for the current part is drawn. Parts that are not listed
    // here come from the wardrobe.
    const of = {
      shadow: () => [add('shadow', shadow, false)],
      hand: () => shapes(bone as 'handL').map(hand),
      prop: () => (outfit.prop ? [add('prop', props[outfit.prop], false)] : []),
      face: () => (person.mask ? [] : facesOf(person)).map((svg, i) => add('face', svg, true, `face_${i}`)),
      mouth: () => (person.mask ? [] : mouthsOf(person)).map((svg, i) => add('mouth', svg, true, `mouth_${i}`)),
    };
    const part = parts[what as Slot];
    const all = what in of ? of[what as keyof typeof of]() : part ? [add(what, part.svg, part.own)] : [];
    const [x, y, width, height] = rooms[what];
    // A part without pictures gets no slot. Paired parts take the bone's name: foot on footL
    // becomes footL, while shadow keeps its own. The joint is a share of the picture, for the hips
    // 60/120 = 0.5 across. Faces and mouths start hidden.
    if (all.length) slots.push({ name: what === bone.slice(0, -1) ? bone : what, bone: names.indexOf(bone), pictures: all, first: what === 'face' || what === 'mouth' ? -1 : 0, joint: [+(-x / width).toFixed(4), +(-y / height).toFixed(4)] });
  }

  // Gives -1 for a slot that was left out, as with the face of somebody masked; seen drops such
  // changes.
  const slot = (name: string) => slots.findIndex((one) => one.name === name);
  type Changes = FigureFile['actions'][string]['changes'];
  // Blinks three times, shut for 110 ms each. In 3000 ms they begin at 930, 1080 and 2490. The
  // first two are a twentieth of the length apart, so the steps stay in order only from about 2200
  // ms up.
  const blinking = (length: number): Changes[number] => [slot('face'), ...[0.31, 0.36, 0.83].flatMap((share): [number, number][] => { const time = Math.round(share * length); return [[time, SHUT], [time + 110, -1]]; })];
  // A hand with a single shape needs no changes. steps is a constant set at the end of the module,
  // so personFigure can run only after the module has loaded.
  const holding = ({ hands }: Gesture): Changes =>
    (['handL', 'handR'] as const).filter((side) => shapes(side).length > 1).map((side) => [slot(side), ...steps(hands.map((moment) => [moment.time, shapes(side).indexOf(moment[side])]))]);
  /** A mask has no face that moves. */
  const seen = (changes: Changes): Changes => changes.filter(([slot]) => slot >= 0);
  // Talking moves the lips and blinks in place of changing the face. The shared actions are spread
  // last, so one named stand or pose would replace the entry above it.
  return {
    pictures,
    file: {
      bones: names.map((bone) => ({ ...bones[bone], on: bones[bone].on && names.indexOf(bones[bone].on) })),
      slots,
      actions: {
        stand: { ...stand, changes: seen([blinking(stand.length)]) },
        pose: { length: pose.length, moves: pose.moves, changes: seen([[slot('face'), [200, expressions.glad], [pose.length - 260, -1]], ...holding(pose)]) },
        ...Object.fromEntries(
          others.map(([name, action]) => [
            name,
            {
              length: action.length,
              moves: action.moves,
              changes: seen([...(name === 'talk' ? [blinking(action.length), [slot('mouth'), ...speech(action.length)]] : [[slot('face'), ...steps(action.faces.map(({ time, face }) => [time, expressions[face]]))]]), ...holding(action)] as Changes),
            },
          ]),
        ),
      },
    },
  };
}

/** Leaves out what changes nothing. */
const steps = (all: [time: number, picture: number][]) => all.filter(([, picture], i) => i === 0 || picture !== all[i - 1][1]);
