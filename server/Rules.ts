import type { RecordOf } from '../src/hanlder/kind';
import type * as messages from '../src/hanlder/messages';
import type { Player } from './Player';
import type { Session } from './Session';

type Messages = typeof messages;

/** What clients send, by the name of its kind. */
type Requests = { [Constant in keyof Messages as Constant extends `${'CMSG' | 'MSG'}_${infer Name}` ? Lowercase<Name> : never]: RecordOf<Messages[Constant]> };

/** What happens when a player sends a request. Each rule is an act of the world: it changes everything or nothing. */
export type Rules = { [Name in keyof Requests]?: (player: Player, request: Requests[Name]) => void };

/** The same for requests that come before there is a player. */
export type DoorRules = { [Name in keyof Requests]?: (session: Session, request: Requests[Name]) => void };
