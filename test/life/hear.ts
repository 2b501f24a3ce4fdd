import type { TestGame } from '../support/TestGame';
import type { Network } from '../../src/core/Network';
import type { Kind, RecordOf } from '../../src/hanlder/kind';

/** Asks for something that only a page would hear: the last answer of a kind. */
export function hear<K extends Kind>(game: TestGame, kind: K, send: (network: Network) => void): RecordOf<K> | undefined {
  let answer: RecordOf<K> | undefined;
  const listener = {};
  const take = (_kind: unknown, message: RecordOf<K>): void => void (answer = message);
  game.network.addHanlder(kind, listener, take as never);
  game.ask(send);
  game.network.removeHanlder(kind, listener, take as never);
  return answer;
}
