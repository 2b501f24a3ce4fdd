import type { GameApp } from '../../../GameApp';
import { Scope } from '../../../base/Scope';
import type { BinLogStru } from '../../../core/obj/BinLogStru';
import type { GuidObject } from '../../../core/obj/GuidObject';
import type { Kind, RecordOf } from '../../../hanlder/kind';
import { tells, type Told } from '../../../hanlder/results';

/** Runs with what the server has changed, where it tells that. */
export type Hear = (change?: BinLogStru) => void;

/** A scope that also hears the server: what it listens to ends with its owner. */
export class GameScope extends Scope {
  constructor(protected readonly _app: GameApp) {
    super(_app.clock);
  }

  /** Runs whenever the server changes a number of an object. */
  slot(object: GuidObject | undefined, slot: number, run: Hear): void {
    object?.AddListen(slot, this, run);
    this.add(() => object?.removeListene(slot, this, run));
  }

  /** Runs whenever the server changes a text of an object. */
  text(object: GuidObject | undefined, slot: number, run: Hear): void {
    object?.AddListenString(slot, this, run);
    this.add(() => object?.removeListeneString(slot, this, run));
  }

  /** Runs once for each update that changes any number from the first to the last. */
  slots(object: GuidObject | undefined, first: number, last: number, run: () => void): void {
    object?.AddListensSeq(first, last, this, run);
    this.add(() => object?.removeListenesSeq(first, last, this, run));
  }

  /** Runs with every message of a kind. */
  message<K extends Kind>(kind: K, run: (record: RecordOf<K>) => void): void {
    const { network } = this._app;
    const hear = (_kind: unknown, record: unknown): void => run(record as RecordOf<K>);
    network.addHanlder(kind, this, hear);
    this.add(() => network.removeHanlder(kind, this, hear));
  }

  /** Runs whenever the server tells this result or answer, with what it carries. */
  result<Data, K extends Kind>(told: Told<Data, K>, run: (data: Data, record: RecordOf<K>) => void): void {
    this.message(told.kind, (record) => {
      if (tells(record, told)) run(told.read((record as Record<string, string>)[told.field]), record);
    });
  }

  override part(): GameScope {
    return this.adopt(new GameScope(this._app));
  }

  /** Lets another scope end with this one at the latest. */
  protected adopt<Part extends Scope>(part: Part): Part {
    const forget = this.add(() => part.end());
    part.add(forget);
    return part;
  }
}
