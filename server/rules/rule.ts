import type { Requests } from '../../src/ui/requests';
import type { Player } from '../Player';
import type { Session } from '../Session';

type Rule<Name extends keyof Requests> = (player: Player, request: Requests[Name]) => void;

/**
 * What happens when a player sends a request. Each rule is an act of the world: it changes everything or nothing.
 * 'ad_award 3' is the rule for one kind of a request that asks for different things.
 */
export type Rules = { [Name in keyof Requests]?: Rule<Name> } & { [Name in keyof Requests as `${Name} ${number}`]?: Rule<Name> };

/** The same for requests that come before there is a player. */
export type DoorRules = { [Name in keyof Requests]?: (session: Session, request: Requests[Name]) => void };
