/** When the town opens. */
export const OPENING = new Date(2030, 4, 1, 10).getTime();
/** The first evening, and the midnight at which the first ranking week ends. */
export const EVENING = new Date(2030, 4, 1, 21).getTime();
export const CLOSING = new Date(2030, 4, 6).getTime();
/** The midnight at which the first season of duels ends. */
export const MONTH = new Date(2030, 5, 1).getTime();
/** So many are in the game at a time, if there are as many. */
export const PLAYING = 1000;

export const nameOf = (n: number): string => `director ${n}`;

/** What is measured: in milliseconds, but for the largest record in KB, the memory in MB and the start in seconds. */
export interface Figures {
  evening: number;
  closing: number;
  month: number;
  record: number;
  afterEvening: number;
  afterClosing: number;
  afterMonth: number;
  first: number;
  ranking: number;
  nominees: number;
  friends: number;
  companies: number;
  films: number;
  alone: number;
  request: number;
  memory: number;
  start: number;
}
