import { directorAttributes } from '../../../src/game/data/director/directorRules';
import type { Player } from '../../Player';

/** Works a director's attributes out anew, after whatever may have changed them. Returns them by attribute. */
export function setDirector({ data, cangpin }: Player): number[] {
  const values = directorAttributes(data, cangpin);
  values.forEach((value, type) => data.SetDirectorAttr(type, value));
  return values;
}
