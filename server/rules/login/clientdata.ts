import { TYPE_STRING, TYPE_UINT32 } from '../../../src/core/obj/operations';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';

/** Numbers have the slots below this one, texts these. */
const NUMBERS = 34;
const TEXTS = [0, 1, 2, 26, 27, 28, 32];
const LONGEST = 4096;
/** Bit sets come as negative numbers when their last bit is set, times with a fraction. */
const NUMBER = /^-?\d{1,10}(\.\d+)?$/;

/** What the client notes for itself: hints it has shown, pages it has opened. */
export const clientdata: Rules = {
  save_clientdata({ clientdata }, { type, key, value }) {
    if (type === TYPE_STRING && TEXTS.includes(key) && value.length <= LONGEST) clientdata.SetStr(key, value);
    else if (type === TYPE_UINT32 && key < NUMBERS && NUMBER.test(value) && Math.abs(Number(value)) < 2 ** 32) clientdata.SetUInt32(key, Number(value));
    else throw new Refusal();
  },
};
