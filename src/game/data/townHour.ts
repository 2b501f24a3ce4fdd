import { Sync } from '../../utils/Sync';

/** Hours at which the day begins and ends. */
const MORNING = 7;
const EVENING = 18;

/** The number that pictures of the town carry at a time in seconds: 1 by night, 2 by day. */
export function townHour(time: number): 1 | 2 {
  const hour = Sync.getHours(time * 1000);
  return hour >= MORNING && hour < EVENING ? 2 : 1;
}
