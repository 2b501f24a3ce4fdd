// Gives Node what the 2D layer measures texts on. It looks for it as soon as it is imported, so this comes first.

const SIZE = /([\d.]+)px/;

/** Chinese letters are as wide as high here, all others half as wide. */
const pen = {
  font: '10px',
  measureText(text: string) {
    const size = Number(SIZE.exec(pen.font)?.[1]);
    const width = [...text].reduce((sum, letter) => sum + (letter > '\u00ff' ? size : size / 2), 0);
    return { width, fontBoundingBoxAscent: 0.8 * size, fontBoundingBoxDescent: 0.2 * size };
  },
};

Object.assign(globalThis, {
  document: { createElement: () => ({ getContext: () => pen }) },
  navigator: { userAgent: '', platform: '', language: 'zh' },
  location: new URL('http://localhost/'),
});
