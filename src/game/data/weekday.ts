import { L } from '../../utils/L';

/** Their names, from Sunday on. */
const WEEKDAYS = [985, 25, 26, 27, 28, 29, 30] as const;

/** What follows "周". */
export const weekdayName = (day: number): string => L.GetLang(WEEKDAYS[day]);
