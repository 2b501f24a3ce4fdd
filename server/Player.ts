import type { Kind, RecordOf } from '../src/hanlder/kind';
import type { Carried, Telling } from '../src/hanlder/results';
import type { Session } from './Session';
import type { World } from './World';

/** One player with everything that is theirs, in the game or away. */
export class Player {
  /** The connection on which they play. */
  session: Session | undefined;

  constructor(
    readonly world: World,
    readonly id: string,
  ) {}

  /** Level, money, the film in hand: what has no object of its own. */
  get data() {
    return this.world.object('playerdata', this.id);
  }

  /** What the client notes for itself. */
  get clientdata() {
    return this.world.object('clientdata', this.id);
  }

  get item() {
    return this.world.object('item', this.id);
  }

  get star() {
    return this.world.object('star', this.id);
  }

  get mail() {
    return this.world.object('mail', this.id);
  }

  get social() {
    return this.world.object('social', this.id);
  }

  get scenario() {
    return this.world.object('scenario', this.id);
  }

  get cangpin() {
    return this.world.object('cangpin', this.id);
  }

  get activity() {
    return this.world.object('activity', this.id);
  }

  get stock() {
    return this.world.object('stock', this.id);
  }

  /** All that nobody else has, the player's own object first. */
  get objects() {
    return [this.data, this.clientdata, this.item, this.star, this.mail, this.social, this.scenario, this.cangpin, this.activity, this.stock];
  }

  /** Sends a message, if they are in the game. */
  answer<K extends Kind>(kind: K, record: RecordOf<K>): void {
    this.session?.answer(kind, record);
  }

  /** Tells them a result or an answer, with what it carries. */
  tell<Data, K extends Kind>(told: Telling<Data, K>, ...carried: Carried<Data, K>): void {
    this.session?.tell(told, ...carried);
  }
}
