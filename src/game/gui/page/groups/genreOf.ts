import { L } from '../../../../utils/L';

const FIRST_GENRE = 271;

/** What tasks of groups call a genre, from 1 to 8. */
export const genreOf = (genre: number): string => L.GetLang(FIRST_GENRE - 1 + genre);
