/** They belong to the word before them. */
const particles = /^[的了着过地得吗呢吧啊呀哦嘛们]$/;
let segmenter: Intl.Segmenter | undefined;

/** Where words begin that may begin a line. Older browsers know no Chinese ones. */
export function wordsIn(text: string): Set<number> | undefined {
  if (typeof Intl !== 'object' || !('Segmenter' in Intl)) return undefined;
  segmenter ??= new Intl.Segmenter('zh', { granularity: 'word' });
  return new Set(Array.from(segmenter.segment(text), ({ segment, index }) => (particles.test(segment) ? -1 : index)));
}
