import { report } from '../../base/report';
import { ObjectPools } from '../../utils/ObjectPools';
import { HanlderStruct } from './HanlderStruct';
import type { UpdateMask } from './UpdateMask';

const KEY_TYPE_INT = 0;
const KEY_TYPE_STRING = 1;
const KEY_TYPE_INT_MASK = 2;
const KEY_TYPES = ['KEY_TYPE_INT', 'KEY_TYPE_STRING', 'KEY_TYPE_INT_MASK'];

type Key = number | string | UpdateMask;

/** A method that hears one thing: what the dispatch was given. */
export type Listener<Caller, Heard> = (this: Caller, heard: Heard) => unknown;

interface Registration {
  readonly key: Key;
  /** None once it was removed. */
  handler?: HanlderStruct;
}

/** Runs a method of somebody else. What it throws is reported, and keeps neither the others nor the rest of the message from their turn. */
export function call<Values extends unknown[]>(caller: unknown, method: (...values: Values) => unknown, ...values: Values): void {
  try {
    method.apply(caller, values);
  } catch (error) {
    report(error);
  }
}

/** Listeners by slot, by text or by a mask of slots. The one that came last hears first; each hears once. */
export class NetEventDispatcher<Heard = unknown> {
  static readonly KEY_TYPE_INT = KEY_TYPE_INT;
  static readonly KEY_TYPE_STRING = KEY_TYPE_STRING;
  static readonly KEY_TYPE_INT_MASK = KEY_TYPE_INT_MASK;

  /** All registrations, oldest first. */
  private all: Registration[] = [];
  /** The same by key. Masks have no list of their own. Lists are replaced, never changed, so that a dispatch goes on over the old one. Most objects of a server have no listeners at all. */
  private byKey: Map<Key, Registration[]> | undefined;
  /** Last number that AddCallback gave out. */
  private _callback_index = 0;

  constructor(private readonly _event_key_type: number = KEY_TYPE_INT) {}

  AddListenInt<Caller>(key: number, caller: Caller, method: Listener<Caller, Heard>): void {
    this.need(KEY_TYPE_INT, 'AddListenInt');
    this.add(key, caller, method);
  }

  AddListenString<Caller>(key: string, caller: Caller, method: Listener<Caller, Heard>): void {
    this.need(KEY_TYPE_STRING, 'AddListenString');
    this.add(key, caller, method);
  }

  AddListenIntMask<Caller>(mask: UpdateMask, caller: Caller, method: Listener<Caller, Heard>): void {
    this.need(KEY_TYPE_INT_MASK, 'AddListenIntMask');
    this.add(mask, caller, method);
  }

  /** Without a method every listener of the key goes, whoever it is. */
  removeListenerInt<Caller>(key: number, caller?: Caller, method?: Listener<Caller, Heard>): void {
    this.need(KEY_TYPE_INT, 'removeListenerInt');
    this.remove(key, caller, method);
  }

  removeListenerString<Caller>(key: string, caller?: Caller, method?: Listener<Caller, Heard>): void {
    this.need(KEY_TYPE_STRING, 'removeListenerString');
    this.remove(key, caller, method);
  }

  removeListenerUpdateMask<Caller>(mask: UpdateMask, caller?: Caller, method?: Listener<Caller, Heard>): void {
    if (this._event_key_type !== KEY_TYPE_INT_MASK) throw new Error('removeListenerUpdateMask but ()');
    this.remove(mask, caller, method);
  }

  DispatchInt(key: number, heard: Heard): void {
    this.need(KEY_TYPE_INT, 'DispatchInt');
    this.tell(this.byKey?.get(key), heard);
  }

  DispatchString(key: string, heard: Heard): void {
    this.need(KEY_TYPE_STRING, 'DispatchString');
    this.tell(this.byKey?.get(key), heard);
  }

  /** Tells everybody who watches a slot that the mask marks. */
  DispatchIntMask(mask: UpdateMask, heard: Heard): void {
    this.need(KEY_TYPE_INT_MASK, 'DispatchIntMask');
    if (this.all.length)
      this.tell(
        this.all.filter(({ key }) => mask.test(key as UpdateMask)),
        heard,
      );
  }

  /** Tells everybody whose key passes the test. @public */
  Dispatch(heard: Heard, test: (key: number, heard: Heard) => boolean): void {
    this.tell(
      this.all.filter(({ key }) => test(key as number, heard)),
      heard,
    );
  }

  /** Listens under a number of its own, which it returns. @public */
  AddCallback<Caller>(caller: Caller, method: Listener<Caller, Heard>): number {
    this.AddListenInt(++this._callback_index, caller, method);
    return this._callback_index;
  }

  Clear(): void {
    for (const registration of this.all) registration.handler = undefined;
    this.all = [];
    this.byKey = undefined;
  }

  private need(type: number, operation: string): void {
    if (this._event_key_type !== type) throw new Error(`${operation} needs a listener set of ${KEY_TYPES[type]}.`);
  }

  private withKey(key: Key): Registration[] {
    return typeof key === 'object' ? this.all.filter((registration) => (registration.key as UpdateMask).equals(key)) : (this.byKey?.get(key) ?? []);
  }

  private add<Caller>(key: Key, caller: Caller, method: Listener<Caller, Heard>): void {
    const present = this.withKey(key);
    if (present.some(({ handler }) => handler?.caller === caller && handler.method === method)) return;
    const handler = ObjectPools.malloc(HanlderStruct);
    handler.caller = caller;
    handler.method = method;
    const registration = { key: typeof key === 'object' ? key.clone() : key, handler };
    this.all.push(registration);
    if (typeof key !== 'object') (this.byKey ??= new Map<Key, Registration[]>()).set(key, [...present, registration]);
  }

  private remove<Caller>(key: Key, caller?: Caller, method?: Listener<Caller, Heard>): void {
    for (const registration of this.withKey(key)) {
      const handler = registration.handler!;
      if (method && (handler.caller !== caller || handler.method !== method)) continue;
      registration.handler = undefined;
      ObjectPools.free(handler);
    }
    const left = ({ handler }: Registration) => handler !== undefined;
    this.all = this.all.filter(left);
    if (typeof key === 'object') return;
    const others = this.byKey?.get(key)?.filter(left);
    if (others?.length) this.byKey?.set(key, others);
    else this.byKey?.delete(key);
  }

  /** The newest first. A listener that another one removes before its turn hears nothing more. */
  private tell(matching: readonly Registration[] | undefined, heard: Heard): void {
    if (!matching) return;
    for (let at = matching.length - 1; at >= 0; at--) {
      const { handler } = matching[at];
      if (handler) call(handler.caller, handler.method as (heard: Heard) => unknown, heard);
    }
  }
}
