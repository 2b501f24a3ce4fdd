import type { Person } from './people';

/** Main colours of the costumes that many people wear, so that no two stars of a row look alike. */
const cloths: Record<string, Partial<Record<Person['sex'], string[]>>> = {
  star: { woman: ['#e5383b', '#17906c', '#3457c4', '#d43c8e', '#7a3fc4'], man: ['#7a3fc4', '#b02a48', '#1f6f8f'] },
  hero: { woman: ['#4f40c8', '#c2332e', '#15836a'], man: ['#4f40c8', '#15836a', '#c2332e'] },
  swordsman: { woman: ['#1f8f8c', '#b3394f', '#5a4fb0'], man: ['#1f8f8c', '#5a4fb0', '#3a6f9c', '#a8434a'] },
  dancer: { woman: ['#ff7aa8', '#a97bf0', '#35b3d6'] },
  singer: { woman: ['#3a2f50', '#8c2450', '#1f5570'], man: ['#3a2f50', '#1f5570', '#8c2450'] },
  varsity: { woman: ['#d43c6e', '#2f8f6b', '#5a4fc0'], man: ['#2f6fc0', '#b02a48', '#2f8f6b'] },
  blazer: { woman: ['#8f5ac9', '#b5582a', '#2f7f8f'], man: ['#8a5a3c', '#3a5a86', '#5f6a3c'] },
  waistcoat: { woman: ['#c9793a', '#4f8a5a', '#b0486a'], man: ['#7a7f3c', '#b5582a', '#3f7f8a'] },
  coat: { woman: ['#c2332e', '#3a5aa8', '#d99a2e'], man: ['#43508f', '#2f6f5e', '#7a3a52'] },
};

/** The colour of somebody's costume on the card and on the stage; nothing where a role has only one. */
export function clothOf({ id, outfit, sex, wears = outfit }: Person): string | undefined {
  const choice = cloths[wears]?.[sex];
  return choice?.[id % choice.length];
}

/** What people like who play nobody but themselves. */
const everyday: Record<Person['sex'], Record<Person['age'], string[]>> = {
  man: { young: ['tee', 'hoodie', 'overalls'], grown: ['shirt', 'tee'], old: ['cardigan'] },
  woman: { young: ['tee', 'dress', 'hoodie', 'overalls'], grown: ['shirt', 'dress'], old: ['cardigan'] },
};

/** What somebody wears on the card and on the stage. */
export function outfitOf({ id, outfit, sex, age, wears }: Person): string {
  if (wears) return wears;
  const choice = everyday[sex][age];
  return outfit === 'casual' ? choice[(sex === 'man' ? id : id >> 1) % choice.length] : outfit;
}
