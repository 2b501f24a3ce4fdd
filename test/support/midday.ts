/** Half past twelve on an ordinary day, wherever the machine stands: in the evening, at midnight and on many a full hour something happens by itself. */
export const MIDDAY = new Date(2030, 4, 1, 12, 30).getTime();
