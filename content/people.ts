/** Whoever has a face: its portrait, its figure and its poster are drawn from this, so they are the same person everywhere. */
export interface Person {
  /** Row id of the star; other people have ids of their own in their own list. */
  id: number;
  name: string;
  sex: 'man' | 'woman';
  age: 'young' | 'grown' | 'old';
  /** Where the family comes from; it decides skin and hair. */
  origin: 'eastAsia' | 'southAsia' | 'africa' | 'europe' | 'latin' | 'arabia';
  /** What they play most: it decides costume, stance and labels. */
  outfit: 'casual' | 'star' | 'director' | 'detective' | 'hero' | 'dancer' | 'chef' | 'astronaut' | 'swordsman' | 'doctor' | 'boss' | 'singer';
  /** Something else of the wardrobe, in place of the role's costume. */
  wears?: string;
  /** An icon that is worn over the head: not everybody shows their face. */
  mask?: string;
}
