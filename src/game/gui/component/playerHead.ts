import { runtime, type Picture, type Skin } from '../../../engine';
import { StringU } from '../../../utils/StringU';
import { Path } from '../../PathConst';

/** Shown for a player whose picture can't be had. */
const NOBODY = 'ui/head/q_head_0.jpg';

/** Shows a player's own picture, by the address that the server keeps of it. */
export function showPlayerHead(head: Picture, address: string): void {
  const skin = (StringU.decodeURIComponent(address) || NOBODY) as Skin;
  head.skin = skin;
  void Promise.resolve(runtime.pictures.get(skin)).then((picture) => {
    if (!picture && !head.destroyed && head.skin === skin) head.skin = NOBODY;
  });
}

/** The picture of somebody who may be made up: those have one of the game's own. */
export const headOf = ({ guid, head }: { guid: string; head: string }): string => (guid.includes('robot') ? `${Path.head}${head}.jpg` : head);
