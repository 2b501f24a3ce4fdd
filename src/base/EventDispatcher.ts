type Listener = (...data: never[]) => void;

/** Something that tells others about named events. Listeners are called in the order in which they were added. */
export class EventDispatcher {
  private listeners = new Map<string, { call: Listener; once: boolean }[]>();

  on(type: string, listener: Listener): this {
    return this.add(type, listener, false);
  }

  /** Listens for the next event only. */
  once(type: string, listener: Listener): this {
    return this.add(type, listener, true);
  }

  /** Stops one listener, or all of a type. */
  off(type: string, listener?: Listener): this {
    const left = listener ? (this.listeners.get(type) ?? []).filter((entry) => entry.call !== listener) : [];
    if (left.length) this.listeners.set(type, left);
    else this.listeners.delete(type);
    return this;
  }

  offAll(): void {
    this.listeners.clear();
  }

  hasListener(type: string): boolean {
    return this.listeners.has(type);
  }

  /** Fires an event; true when anybody listened. A listener that another one stopped meanwhile is not called. */
  event(type: string, ...data: unknown[]): boolean {
    const listeners = this.listeners.get(type);
    if (!listeners) return false;
    for (const entry of listeners) {
      if (!this.listeners.get(type)?.includes(entry)) continue;
      if (entry.once) this.remove(type, entry);
      (entry.call as (...data: unknown[]) => void)(...data);
    }
    return true;
  }

  private add(type: string, call: Listener, once: boolean): this {
    const present = this.listeners.get(type) ?? [];
    // A new list, so that an event that is just being told goes on over the old one.
    if (!present.some((entry) => entry.call === call)) this.listeners.set(type, [...present, { call, once }]);
    return this;
  }

  private remove(type: string, gone: object): void {
    const left = (this.listeners.get(type) ?? []).filter((entry) => entry !== gone);
    if (left.length) this.listeners.set(type, left);
    else this.listeners.delete(type);
  }
}
