/** What letters lie on. */
export type Ground = 'paper' | 'night';

/** The darkest paper and the lightest night on which the game writes. */
const grounds: Record<Ground, string> = { paper: '#f4ead8', night: '#5a34a8' };
/** How much lighter one of two must be than the other, by the size of the letters. */
const SMALL = 4.5;
const LARGE = 3;
const LARGE_SIZE = 32;

const parse = (color: string): number[] => [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16));

/** How light a colour is for the eye, from 0 to 1. */
export function lightOf(color: string): number {
  const [red, green, blue] = parse(color).map((part) => (part / 255 <= 0.04045 ? part / 3294.6 : ((part / 255 + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** How well two colours can be told apart, from 1 to 21. */
export function contrastOf(one: string, other: string): number {
  const [dark, light] = [lightOf(one), lightOf(other)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

export const contrastFor = (size: number): number => (size >= LARGE_SIZE ? LARGE : SMALL);

/** The same colour where it can be read, else a darker one on paper and a lighter one on night. */
export function readable(color: string, ground: Ground, size: number): string {
  if (!/^#[0-9a-f]{6}$/i.test(color)) return color;
  const to = ground === 'paper' ? 0 : 255;
  for (let share = 0; share < 1; share += 0.05) {
    const mixed = `#${parse(color)
      .map((part) =>
        Math.round(part + (to - part) * share)
          .toString(16)
          .padStart(2, '0'),
      )
      .join('')}`;
    if (contrastOf(mixed, grounds[ground]) >= contrastFor(size)) return mixed;
  }
  return ground === 'paper' ? '#000000' : '#ffffff';
}
