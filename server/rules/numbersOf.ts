import { Refusal } from '../Refusal';

/** A list of whole numbers as clients write it, so many or a range. */
export function numbersOf(text: string, least: number, most = least): number[] {
  let list: unknown;
  try {
    list = JSON.parse(text);
  } catch {
    throw new Refusal();
  }
  if (!Array.isArray(list) || list.length < least || list.length > most || !list.every((value) => Number.isSafeInteger(value) && value >= 0)) throw new Refusal();
  return list;
}
