// The letters of the game: Chinese in ZCOOL KuaiLe, digits and Latin in Baloo 2, because KuaiLe's zero reads like a box.
// Files are named as their package has them.

/** Digits and Latin, bold and whole: players type anything. */
export const latin = '@fontsource/baloo-2/files/baloo-2-latin-700-normal.woff2';

/** Chinese; the game loads the part of it that its own texts need. */
export const chinese = '@fontsource/zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff2';

/** Further pieces, loaded one by one when a player's name or a message needs them: the package and the name of its files. */
export const pieces = [
  { from: '@fontsource/zcool-kuaile', file: 'zcool-kuaile-{piece}-400-normal.woff2', leave: ['latin'] },
  { from: '@fontsource/baloo-2', file: 'baloo-2-{piece}-700-normal.woff2', leave: ['latin', 'devanagari'] },
];

/** Letters that code puts together, beyond those that stand in any file. */
export const always = '零一二三四五六七八九十百千万亿年月日时分秒，。、；：？！…—·～“”‘’《》【】（）「」％＋－×÷￥•';
