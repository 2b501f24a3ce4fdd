import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { SeasonRankRow } from '../../../data/ranking/seasonRanking';

const GOLDEN = 1128;

/** What a row of the week says besides its value: the film, the star, or how many scripts are gold. */
export const detailOf = ({ juben_name, star_name, gold }: Pick<SeasonRankRow, 'juben_name' | 'star_name' | 'gold'>): string =>
  EnumToString.getLimitStr(juben_name ?? star_name ?? (gold ? L.GetLang(GOLDEN, gold) : ''), 16);
