/*
 * Feeds small pieces of SVG to svgMistakes and compares the messages that come back, or their
 * absence.
 */
import { expect, test } from 'vitest';
import { svgMistakes } from './svgText';

test.each([
  ['<path style="mask-type:alpha" d="M0 0"/>', 'mask-type'],
  ['<g filter="drop-shadow(0 1px 2px red)"/>', 'shadows need'],
  ['<rect style="fill:red;transform:scale(2)"/>', 'geometry'],
  ['<rect width="undefined"/>', 'a value in the text is missing'],
  ['<rect fill="url(#sky)"/>', 'nothing has the id "sky"'],
  ['<linearGradient id="a"><stop/></linearGradient><linearGradient id="a" x1="1"/>', 'the id "a" names two different things'],
])('%s is refused', (svg, why) => {
  expect(svgMistakes(svg).join()).toContain(why);
});

test('equal pieces may repeat their ids, and styles may name colours', () => {
  // Both gradients are the same text, so the repeated id is no clash; the hyphen keeps
  // stroke-width from counting as a width in a style.
  const piece = '<linearGradient id="a"><stop stop-color="red"/></linearGradient><path style="fill:url(#a);stroke-width:2" d="M0 0"/>';
  expect(svgMistakes(piece + piece)).toEqual([]);
});
