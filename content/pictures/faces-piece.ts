import { createAvatar, type StyleOptions } from '@dicebear/core';
import { toonHead } from '@dicebear/collection';

type Parts = StyleOptions<toonHead.Options>;
/** What a head and its clothes are painted with. */
export interface Colours {
  skin: string;
  hair: string;
  clothes: string;
}

const nothing: Parts = { rearHair: [], body: [], head: [], clothes: [], mouth: [], beard: [], eyes: [], eyebrows: [], hair: [] };

/** One or more pieces of the portrait style, bare of the file around them. */
export function piece(parts: Parts, { skin, hair, clothes }: Colours): string {
  const colours: Parts = { skinColor: [skin.slice(1)], hairColor: [hair.slice(1)], clothesColor: [clothes.slice(1)] };
  const drawn = createAvatar(toonHead, { ...nothing, rearHairProbability: 100, beardProbability: 100, ...parts, ...colours }).toString();
  return drawn
    .replace(/^<svg[^>]*>|<\/svg>$|<metadata[\s\S]*?<\/metadata>/g, '')
    .replace(/<mask id="viewboxMask">[\s\S]*?<\/mask>/, '')
    .replace(/<g mask="url\(#viewboxMask\)">([\s\S]*)<\/g>$/, '$1')
    // A mouth is cut out by its own outline: a clip path says so without the mask types that renderers disagree about.
    .replace(/<mask id="([^"]*)"[^>]*>([\s\S]*?)<\/mask>/g, '<clipPath id="$1">$2</clipPath>')
    .replace(/mask="url/g, 'clip-path="url')
    .replace(/<g transform="translate\(0 10\)"><\/g>/g, '');
}
