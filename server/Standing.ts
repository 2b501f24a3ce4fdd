import { Order, type Ranked } from './Order';
import type { Player } from './Player';
import type { World } from './World';

/** What a player brings to a list. */
export interface Brought<Thing> {
  list: string;
  value: number;
  thing: Thing;
}

/** The same with its place. */
export interface Entry<Thing> extends Ranked<Thing> {
  /** The player's. */
  readonly id: string;
  readonly list: string;
}

type Bring<Thing> = (player: Player) => Brought<Thing>[];

const EMPTY = new Order<never>();

/**
 * All players in the order of something that follows from what they have. It is worked out once; then only those are asked again who have
 * changed since somebody looked. Of equals the older player stands first.
 */
export class Standing<Thing> {
  private readonly lists = new Map<string, Order<Thing>>();
  private readonly entries = new Map<string, readonly Entry<Thing>[]>();
  /** Players who have changed since they were asked. */
  private readonly stale = new Set<string>();

  constructor(
    private readonly world: World,
    private readonly bring: Bring<Thing>,
  ) {
    for (const id of world.ids()) this.stale.add(id);
  }

  /** Something has changed for a player. */
  forget(id: string): void {
    this.stale.add(id);
  }

  /** A list as it is at this moment of the act. */
  list(name: string): Order<Thing> {
    this.keepUp();
    return this.lists.get(name) ?? EMPTY;
  }

  /** What somebody has in a list, the best first. */
  of(id: string, list: string): Entry<Thing> | undefined {
    this.keepUp();
    const own = this.entries.get(id)?.filter((entry) => entry.list === list) ?? [];
    return own.length ? own.reduce((best, entry) => (entry.value > best.value ? entry : best)) : undefined;
  }

  /** Asks whoever has changed; those of the present act again, since it may go on or be taken back. */
  keepUp(): void {
    for (const id of this.world.changing()) this.stale.add(id);
    for (const id of this.stale) this.ask(id);
    this.stale.clear();
  }

  private ask(id: string): void {
    for (const entry of this.entries.get(id) ?? []) {
      const order = this.lists.get(entry.list)!;
      order.remove(entry);
      if (!order.length) this.lists.delete(entry.list);
    }
    this.entries.delete(id);
    const player = this.world.find(id);
    const age = Number(player?.data.GetPlayerId());
    if (!player || !age) return;
    const entries = this.bring(player).map((brought, turn) => ({ ...brought, id, age, turn }));
    if (!entries.length) return;
    this.entries.set(id, entries);
    for (const entry of entries) {
      const order = this.lists.get(entry.list);
      if (order) order.add(entry);
      else this.lists.set(entry.list, new Order([entry]));
    }
  }
}

const kinds: ((world: World) => Standing<unknown>)[] = [];

/** A standing that every world has. What the players bring may come from their objects, and from notes whose names end with their id. */
export function standing<Thing>(bring: Bring<Thing>): (world: World) => Standing<Thing> {
  const known = new WeakMap<World, Standing<Thing>>();
  const of = (world: World): Standing<Thing> => {
    let found = known.get(world);
    if (!found) {
      known.set(world, (found = new Standing(world, bring)));
      world.standings.push(found);
    }
    return found;
  };
  kinds.push(of);
  return of;
}

/** Works out all standings of a world, so that nobody has to wait for it later. */
export function prepare(world: World): void {
  for (const of of kinds) of(world).keepUp();
}
