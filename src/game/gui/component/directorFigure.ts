import { SEX_MAN, SEX_WOMAN } from '../../object/PlayerDataField';
import { headOf } from './playerHead';

/** What is known of a director; often it is not all. */
export interface DirectorLook {
  guid?: string;
  head?: string;
  sex?: number;
}

/** The face of a player without a picture of their own. */
const WOMAN = `q_head_${SEX_WOMAN}.`;

/** The figure of a director: somebody made up steps out of their portrait, a player looks as in their own town. */
export function directorFigure({ guid = '', head = '', sex = head.includes(WOMAN) ? SEX_WOMAN : SEX_MAN }: DirectorLook): string {
  const [, made] = /q_head\/head_(\d+)\.jpg/.exec(headOf({ guid, head })) ?? [];
  if (made) return `director_${made}`;
  return sex === SEX_MAN ? 'nanzhujue_daiji' : 'nvzhujue_daiji';
}
