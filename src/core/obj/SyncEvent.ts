import { EventDispatcher } from '../../base/EventDispatcher';
import { ByteArray } from './ByteArray';
import * as operations from './operations';

export * from './operations';

/** Base of everything that the server keeps in step with the game. It carries the numbers of operations.ts as its own. */
export class SyncEvent extends Object.assign(class extends EventDispatcher {}, operations) {
  /** Scratch room that every connection starts anew. */
  static tmpValueBytes: ByteArray;

  static init(): void {
    SyncEvent.tmpValueBytes = new ByteArray();
  }
}
