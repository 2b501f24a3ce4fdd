/** Counts bytes by kind of message. */
export class FlowInfo {
  readonly codes: { [kind: number]: number } = {};
  /**
   * Grows together with codes, so it stays their sum.
   */
  total = 0;

  add(kind: number, data: unknown): void {
    // Data without bytes, such as a text, counts nowhere.
    if (!(data instanceof ArrayBuffer || data instanceof Uint8Array)) return;
    this.codes[kind] = (this.codes[kind] ?? 0) + data.byteLength;
    this.total += data.byteLength;
  }
}
