import { L } from '../../../../utils/L';

const GENRES = [271, 272, 273, 274, 275, 276, 277, 278] as const;

/** What tasks of groups call a genre, from 1 to 8. */
export const genreOf = (genre: number): string => L.GetLang(GENRES[genre - 1]);
