import { TYPE_STRING, TYPE_UINT32 } from '../../src/core/obj/operations';
import { Refusal } from '../Refusal';
import type { Rules } from '../Rules';

const SLOTS = 64;
const LONGEST = 4096;

/** What the client notes for itself: hints it has shown, pages it has opened. */
export const clientdata: Rules = {
  save_clientdata({ clientdata }, { type, key, value }) {
    if (key >= SLOTS || value.length > LONGEST) throw new Refusal();
    if (type === TYPE_STRING) clientdata.SetStr(key, value);
    else if (type === TYPE_UINT32 && Number(value) >= 0 && Number(value) < 2 ** 32) clientdata.SetUInt32(key, Number(value));
    else throw new Refusal();
  },
};
