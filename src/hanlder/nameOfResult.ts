import { Operation_Fields } from './Operation_Fields';
import * as results from './results';

const names = new Map<string, string>();
let type = { name: '', number: 0 };
for (const [name, number] of Object.entries(Operation_Fields)) {
  // Reasons begin with the name of their type.
  if (type.name && name.startsWith(`${type.name}_`)) names.set(`${type.number} ${number}`, name);
  else type = { name, number };
}
for (const [name, told] of Object.entries(results)) {
  if ('known' in told && 'reason' in told.known) names.set(`${told.known.type} ${told.known.reason}`, name);
}

/** The name of a result, for people to read: that of results.ts, or else that of its code. */
export const nameOfResult = (type: number, reason: number): string => names.get(`${type} ${reason}`) ?? `${type}_${reason}`;
