import type { Person } from '../people';
import type { Look } from './faces-look';

const person = (id: number, name: string, sex: Person['sex'], age: Person['age'], origin: Person['origin'], outfit: Person['outfit']): Person => ({ id, name, sex, age, origin, outfit });

/** The player, before and after the name is chosen. */
export const PLAYERS: Record<Person['sex'], Person> = {
  man: person(901, '导演', 'man', 'young', 'eastAsia', 'director'),
  woman: person(902, '导演', 'woman', 'young', 'eastAsia', 'director'),
};

/** Who speaks in the dialogues, by the name of their head picture. */
export const GUIDES = {
  head_yingdi: person(911, '影帝', 'man', 'old', 'eastAsia', 'star'),
  head_zhuli: person(912, '小助理', 'woman', 'young', 'eastAsia', 'casual'),
  head_jingji: person(913, '经纪人', 'woman', 'grown', 'eastAsia', 'boss'),
  head_jizhe: person(914, '娱乐记者', 'man', 'young', 'europe', 'detective'),
  head_jituan: person(915, '集团管家', 'man', 'grown', 'africa', 'boss'),
  head_xunyan: person(916, '巡演团长', 'woman', 'grown', 'latin', 'singer'),
  head_shoucang: person(917, '收藏馆长', 'man', 'old', 'arabia', 'boss'),
} satisfies Record<string, Person>;

/** Who decides the finals: a critic whom nobody ever pleased, a grand old lady of the stage, and a man of fashion. */
export const JUDGES: Person[] = [
  { ...person(921, '影评人', 'man', 'old', 'europe', 'boss'), wears: 'blazer' },
  person(922, '老戏骨', 'woman', 'old', 'eastAsia', 'star'),
  person(923, '时尚主编', 'man', 'young', 'africa', 'star'),
];

const origins: Person['origin'][] = ['eastAsia', 'eastAsia', 'europe', 'eastAsia', 'latin', 'eastAsia', 'africa', 'eastAsia', 'southAsia', 'eastAsia', 'arabia'];
const ages: Person['age'][] = ['young', 'young', 'grown', 'young', 'grown', 'young', 'old'];
const outfits: Person['outfit'][] = ['casual', 'casual', 'singer', 'casual', 'boss', 'casual', 'detective', 'casual', 'hero', 'casual', 'chef', 'dancer', 'casual'];

/** A made-up player by the number of the head picture: even numbers are women, odd ones men. */
export const fan = (n: number): Person => person(1000 + n, '', n % 2 ? 'man' : 'woman', ages[(n >> 1) % ages.length], origins[(n * 3) % origins.length], outfits[(n * 5) % outfits.length]);

/** So many heads made-up players choose from. */
export const HEADS = 112;
const jackets = ['varsity', 'blazer', 'waistcoat', 'coat'];
const pets = ['cat-face', 'dog-face', 'panda', 'fox', 'penguin', 'hamster', 'rabbit-face', 'koala', 'frog', 'unicorn', 'tiger-face', 'octopus', 'bear'];
/** The same people as the directors that they are; some of them go as a pet. */
export const director = (n: number): Person => ({
  ...fan(n), outfit: 'director', wears: jackets[((n >> 1) + (n % 2) * 2) % jackets.length], mask: n % 9 === 8 ? pets[Math.floor(n / 9) % pets.length] : undefined,
});

/** Looks of those who are no stars, by their ids. */
export const ownLooks: Record<number, Partial<Look>> = {
  901: { hair: '#e0a24a', cut: 'spiky', fall: undefined, beard: undefined, marks: ['freckles'], mood: 'laugh' },
  902: { hair: '#d8743a', cut: 'sideComed', fall: 'shoulderHigh', marks: ['clip'], mood: 'laugh' },
  911: { hair: '#a9a4b8', cut: 'sideComed', fall: undefined, beard: 'moustacheTwirl', marks: [], mood: 'proud' },
  912: { hair: '#8a4a30', cut: 'fringe', fall: 'tail', marks: ['roundGlasses', 'pencil'], mood: 'laugh' },
  913: { hair: '#241826', cut: 'bun', fall: undefined, marks: ['catGlasses', 'drops'], mood: 'proud' },
  914: { hair: '#b5582a', cut: 'curls', fall: undefined, beard: undefined, marks: ['glasses', 'pencil'], mood: 'surprised' },
  915: { hair: '#2c1b18', cut: 'crop', fall: undefined, beard: 'moustacheTwirl', marks: ['monocle'], mood: 'kind' },
  916: { hair: '#8a2f4a', cut: 'curls', fall: 'mane', marks: ['hoops', 'starCheek'], mood: 'wink' },
  921: { hair: '#8d8797', cut: 'receding', fall: undefined, beard: 'moustacheTwirl', marks: ['monocle'], mood: 'bold' },
  922: { hair: '#efecf4', cut: 'waves', fall: undefined, marks: ['tiara', 'drops'], mood: 'kind' },
  923: { hair: '#f08ab8', cut: 'afro', fall: undefined, beard: undefined, marks: ['shades', 'hoops'], mood: 'proud' },
  917: { hair: '#f1eef6', cut: 'receding', fall: undefined, beard: 'fullBeard', marks: ['roundGlasses'], mood: 'laugh' },
};
