import { Refusal } from '../Refusal';

/** A list as clients write it. */
export function listOf(text: string): unknown[] {
  let list: unknown;
  try {
    list = JSON.parse(text);
  } catch {
    throw new Refusal();
  }
  if (!Array.isArray(list)) throw new Refusal();
  return list;
}

/** A list of whole numbers as clients write it, so many or a range. */
export function numbersOf(text: string, least: number, most = least): number[] {
  const list = listOf(text);
  if (list.length < least || list.length > most || !list.every((value) => Number.isSafeInteger(value) && (value as number) >= 0)) throw new Refusal();
  return list as number[];
}
