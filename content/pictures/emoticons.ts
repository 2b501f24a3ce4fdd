import type { Recipes } from './recipe';
import { icon } from './shapes';

/** The faces of the chat in their order: the word that stands for one in a message, and the icon. Only the first 32 have a word. */
export const EMOTICONS: [word: string, icon: string][] = [
  ['微笑', 'smiling-face-with-smiling-eyes'], ['大笑', 'grinning-squinting-face'], ['笑哭', 'face-with-tears-of-joy'], ['花痴', 'smiling-face-with-heart-eyes'],
  ['追星', 'star-struck'], ['飞吻', 'face-blowing-a-kiss'], ['墨镜', 'smiling-face-with-sunglasses'], ['派对', 'partying-face'],
  ['调皮', 'winking-face-with-tongue'], ['好吃', 'face-savoring-food'], ['思考', 'thinking-face'], ['嘘', 'shushing-face'],
  ['无语', 'neutral-face'], ['白眼', 'face-with-rolling-eyes'], ['尴尬', 'grinning-face-with-sweat'], ['流汗', 'downcast-face-with-sweat'],
  ['委屈', 'pleading-face'], ['大哭', 'loudly-crying-face'], ['生气', 'pouting-face'], ['惊恐', 'face-screaming-in-fear'],
  ['惊讶', 'astonished-face'], ['爆炸', 'exploding-head'], ['困了', 'sleeping-face'], ['晕', 'face-with-spiral-eyes'],
  ['发财', 'money-mouth-face'], ['敬礼', 'saluting-face'], ['鼓掌', 'clapping-hands'], ['点赞', 'thumbs-up'],
  ['加油', 'flexed-biceps'], ['爱心', 'red-heart'], ['鲜花', 'bouquet'], ['爆米花', 'popcorn'],
  ['欢呼', 'raising-hands'], ['心碎', 'broken-heart'],
];

export const pictures: Recipes = Object.fromEntries(EMOTICONS.map(([, name], i) => [`ui/face/face_${i}.png`, { size: [64, 60], svg: icon(name, 58, 3, 1) }]));
