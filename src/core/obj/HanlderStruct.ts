import type { IPoolsObject } from '../../utils/ObjectPools';

/** One registered handler: what to call, and on which object. */
export class HanlderStruct implements IPoolsObject {
  readonly poolName = 'HanlderStruct';
  /** Marked for removal. */
  dispose = false;
  /** The object on which the method is called. */
  caller: unknown;
  method: ((...data: never[]) => unknown) | undefined;
  /** Values that every call gets behind its own. */
  args: unknown[] | undefined;

  outPool(): void {}

  intoPool(): void {
    this.caller = this.method = this.args = undefined;
    this.dispose = false;
  }
}
