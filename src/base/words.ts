/** They belong to the word before them. */
const particles = /^[的了着过地得吗呢吧啊呀哦嘛们]$/;
const segmenter = typeof Intl === 'object' && 'Segmenter' in Intl ? new Intl.Segmenter('zh', { granularity: 'word' }) : undefined;

/** Where words begin that may begin a line. Older browsers know no Chinese ones. */
export const wordsIn = (text: string): Set<number> | undefined =>
  segmenter && new Set(Array.from(segmenter.segment(text), ({ segment, index }) => (particles.test(segment) ? -1 : index)));
