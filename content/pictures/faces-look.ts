/*
 * Turns the row of a person into a Look: colours, cut, hair behind the neck, beard, marks and
 * mood. lookOf takes these from short lists, at a place reckoned from the id, and then lays a look
 * written by hand over the result where starLooks or ownLooks has one. There is no chance in it
 * and no stored state, but the length of a list is part of the sum: an entry added or taken out
 * deals new faces to people who already had one.
 */
import type { Person } from '../people';
import type { cuts, falls } from './faces-hair';
import { ownLooks } from './faces-people';
import { starLooks } from './faces-stars';

/** What a face shows at the moment: names of the portrait style's pieces, and a mouth of ours. */
export const moods = {
  calm: { eyes: 'happy', eyebrows: 'neutral', mouth: 'gentle' },
  happy: { eyes: 'happy', eyebrows: 'happy', mouth: 'grin' },
  laugh: { eyes: 'happy', eyebrows: 'happy', mouth: 'laugh' },
  proud: { eyes: 'happy', eyebrows: 'raised', mouth: 'smirk' },
  bold: { eyes: 'happy', eyebrows: 'angry', mouth: 'bared' },
  wink: { eyes: 'wink', eyebrows: 'happy', mouth: 'grin' },
  joy: { eyes: 'bow', eyebrows: 'happy', mouth: 'laugh' },
  kind: { eyes: 'bow', eyebrows: 'neutral', mouth: 'smile' },
  surprised: { eyes: 'wide', eyebrows: 'happy', mouth: 'gasp' },
  sad: { eyes: 'humble', eyebrows: 'sad', mouth: 'sad' },
  angry: { eyes: 'wide', eyebrows: 'angry', mouth: 'angry' },
} as const;
export type Mood = keyof typeof moods;

/**
 * A key of cuts is drawn by its function there and set on the head; the four other names go to the
 * portrait style as its hair piece.
 */
export type Cut = keyof typeof cuts | 'sideComed' | 'undercut' | 'spiky' | 'bun';
export type Fall = keyof typeof falls | 'longStraight' | 'longWavy' | 'shoulderHigh' | 'neckHigh';
export type Beard = 'moustacheTwirl' | 'fullBeard' | 'chin' | 'chinMoustache' | 'longBeard';
/** Small things by which one knows a face again. */
export type Mark =
  | 'freckles' | 'mole' | 'blush' | 'plaster' | 'browCut' | 'scar' | 'lines' | 'starCheek' | 'heartCheek'
  | 'glasses' | 'roundGlasses' | 'catGlasses' | 'shades' | 'visor' | 'monocle' | 'mask' | 'studs' | 'hoops' | 'drops' | 'bells'
  | 'flower' | 'clip' | 'bow' | 'band' | 'browBand' | 'streak' | 'headphones' | 'pin' | 'tiara' | 'pencil';

/** Everything that tells one face from another. */
export interface Look {
  /**
   * Needs its leading #, because piece cuts off the first character before the style gets the
   * colour. The same holds for hair and clothes.
   */
  skin: string;
  hair: string;
  /** Colour of the iris. */
  iris: string;
  cut: Cut;
  /** Hair behind the neck. */
  fall?: Fall;
  beard?: Beard;
  /**
   * Painted in this order within a layer, so a later mark lies over an earlier one.
   */
  marks: Mark[];
  /** Colour of what the person wears every day. */
  clothes: string;
  /** How the face is when nothing happens. */
  mood: Mood;
}

const origins: Record<Person['origin'], { skin: string[]; hair: string[]; iris: string[] }> = {
  eastAsia: { skin: ['#f7d2b8', '#fbe0cc', '#f3c9a5', '#f9d8bd', '#e9b892'], hair: ['#2c1b18', '#241826', '#4a2c20', '#3a2018', '#6b4030'], iris: ['#4b2422', '#5b3020'] },
  southAsia: { skin: ['#c68b5e', '#b3774c', '#d7a073', '#a0673f'], hair: ['#241826', '#2c1b18', '#1d1420'], iris: ['#4b2422', '#6b4020'] },
  africa: { skin: ['#8d5a3b', '#6f4429', '#a26a45', '#7d4d33'], hair: ['#1d1420', '#2c1b18', '#3a2018'], iris: ['#3a1c1a', '#5b3020'] },
  europe: { skin: ['#fbdcc8', '#f7cdb4', '#fde6da', '#f5c6a5'], hair: ['#d8ae62', '#b5582a', '#7a4a30', '#e6c884', '#4a2c20', '#93582f'], iris: ['#3f86c9', '#4f9a6a', '#6b4a2a', '#5a7f9e'] },
  latin: { skin: ['#e0a878', '#c98d5e', '#edbf96', '#d69a6b'], hair: ['#2c1b18', '#4a2c20', '#6b3a22', '#241826'], iris: ['#4b2422', '#7a4a22', '#4f7a4a'] },
  arabia: { skin: ['#dba57a', '#c58e62', '#e9bd98'], hair: ['#1d1420', '#2c1b18', '#3a2018'], iris: ['#4b2422', '#6b4020', '#4f7a5a'] },
};
/** Colours that young people of the stage try. */
const dyed = ['#f08ab8', '#9a7be8', '#e8dcf4', '#5aa9e0', '#e8743a', '#e6c884', '#46b8a4'];
const greys = ['#b9b4c7', '#d9d5e2', '#8d8797', '#efecf4'];
const cloth = ['#e5485d', '#3a76d8', '#2fa36b', '#f2a52e', '#7a4bd0', '#ff7fb0', '#e8e4f0', '#2f9bb0', '#4a3a78', '#f07f3c'];

/**
 * Cut and fall are dealt as a pair, so that only combinations listed here are derived; without a
 * second entry nothing is drawn behind the neck.
 */
type Style = [Cut, Fall?];
const men: Record<Person['age'], Style[]> = {
  young: [['curtain'], ['spiky'], ['quiff'], ['sideComed'], ['undercut'], ['curls'], ['curtain', 'neckHigh']],
  grown: [['slick'], ['sideComed'], ['crop'], ['quiff'], ['undercut'], ['curls'], ['slick', 'neckHigh'], ['curtain', 'shoulderHigh']],
  old: [['receding'], ['slick'], ['sideComed'], ['crop'], ['quiff']],
};
const women: Record<Person['age'], Style[]> = {
  young: [['fringe', 'longStraight'], ['parted', 'longWavy'], ['sweep', 'tail'], ['knots'], ['bun', 'neckHigh'], ['fringe', 'shoulderHigh'], ['plaits'], ['sweep', 'longWavy'], ['fringe', 'bunches'], ['parted', 'longStraight'], ['curls', 'mane'], ['sideComed', 'neckHigh']],
  grown: [['sweep', 'longWavy'], ['parted', 'shoulderHigh'], ['bun'], ['sweep', 'shoulderHigh'], ['parted', 'mane'], ['sideComed', 'longStraight'], ['sweep', 'tail'], ['fringe', 'neckHigh'], ['parted', 'longStraight'], ['sideComed', 'longWavy']],
  old: [['waves'], ['bun', 'neckHigh'], ['waves', 'neckHigh'], ['sweep', 'neckHigh'], ['parted', 'shoulderHigh']],
};
/** Close curls need other cuts than straight hair. */
const curly: Record<Person['sex'], Style[]> = {
  man: [['crop'], ['afro'], ['curls'], ['crop'], ['undercut']],
  woman: [['afro'], ['bun'], ['curls', 'mane'], ['knots'], ['parted', 'longWavy'], ['plaits']],
};
/**
 * An undefined entry is a turn without a mark; how often it stands in a list sets how many go
 * without.
 */
type Marks = (Mark | undefined)[];
const marks: Record<Person['sex'], Record<Person['age'], Marks>> = {
  man: {
    young: [undefined, 'glasses', 'freckles', undefined, 'studs', 'browCut', 'roundGlasses', 'headphones', 'mole', undefined, 'plaster', 'shades', undefined],
    grown: [undefined, 'glasses', undefined, 'mole', 'browCut', 'roundGlasses', 'studs'],
    old: ['glasses', undefined, 'roundGlasses'],
  },
  woman: {
    young: ['clip', 'freckles', 'hoops', 'flower', 'studs', 'roundGlasses', 'mole', 'bow', 'starCheek', 'band', 'drops', 'heartCheek', 'streak'],
    grown: ['drops', 'mole', 'hoops', 'catGlasses', 'studs', 'flower', 'glasses'],
    old: ['drops', 'roundGlasses', 'flower', 'studs', 'catGlasses'],
  },
};
/**
 * Used for men alone. Four of the eight grown entries are undefined, so half of the turns give no
 * beard; id 3 takes 3 * 3 % 8 = 1, the full beard.
 */
const beards: Record<Person['age'], (Beard | undefined)[]> = {
  young: [undefined],
  grown: [undefined, 'fullBeard', undefined, 'chinMoustache', undefined, 'chin', 'moustacheTwirl', undefined],
  old: ['fullBeard', 'moustacheTwirl', undefined, 'longBeard', 'chinMoustache'],
};
/**
 * A mood that stands here more than once comes up more often. The start moves on by one after 11
 * ids, the length of the list: id 0 gets happy, id 11 gets (11 + 1) % 11 = 1, laugh.
 */
const habits: Mood[] = ['happy', 'laugh', 'calm', 'proud', 'happy', 'wink', 'calm', 'laugh', 'kind', 'happy', 'joy'];

/** A person's looks follow from the row alone, so a face never changes when others join. */
export function lookOf({ id, sex, age, origin }: Person): Look {
  // Steps that share no factor with the lists' lengths: neighbours differ, and all combinations come up.
  const pick = <T>(list: readonly T[], step: number, from = 0): T => list[(id * step + from) % list.length];
  const { skin, hair, iris } = origins[origin];
  // Old people take the common lists whatever their origin. With the start of 3, a young man from
  // eastAsia with id 10 takes (10 + 3) % 7 = 6: curtain with neckHigh.
  const [cut, fall] = origin === 'africa' && age !== 'old' ? pick(curly[sex], 1) : pick((sex === 'man' ? men : women)[age], 1, 3);
  const mark = pick(marks[sex][age], 5);
  // A star's look goes before one in ownLooks. Spread over the derived values, a key set to
  // undefined, as fall for 901, takes the derived value away, while a key left out keeps it. The
  // marks are put together after the spread, so that age and sex still add theirs: the empty list
  // of 911 ends as lines alone, that of 922 as tiara, drops and lines.
  const own = starLooks[id] ?? ownLooks[id];
  return {
    skin: pick(skin, 1, 1),
    hair: age === 'old' ? pick(greys, 1) : age === 'young' && id % 5 === 2 ? pick(dyed, 3) : pick(hair, 1, Math.floor(id / 7)),
    iris: pick(iris, 1, Math.floor(id / 3)),
    cut,
    fall,
    beard: sex === 'man' ? pick(beards[age], 3) : undefined,
    clothes: pick(cloth, 3, Math.floor(id / 7)),
    mood: pick(habits, 1, Math.floor(id / 11)),
    ...own,
    marks: [...(own?.marks ?? (mark ? [mark] : [])), ...(age === 'old' ? (['lines'] as const) : sex === 'woman' ? (['blush'] as const) : [])],
  };
}
