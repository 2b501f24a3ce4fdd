import { Order, type Ranked } from './Order';
import type { Player } from './Player';
import type { World } from './World';

/** What somebody brings to a list. */
export interface Brought<Thing> {
  list: string;
  value: number;
  thing: Thing;
}

/** Somebody's age, and what they bring. */
interface Answer<Thing> {
  age: number;
  things: readonly Brought<Thing>[];
}

/** The same with its place. */
export interface Entry<Thing> extends Ranked<Thing> {
  thing: Thing;
  /** Whose it is. */
  readonly id: string;
  readonly list: string;
}

const EMPTY = new Order<never>();
/** So many are asked at a time while nobody looks. */
const AT_ONCE = 20;

/**
 * Many people in the order of something that follows from what they have. It is worked out once; then only those are asked again who have
 * changed since somebody looked. Of equals the older one stands first.
 */
export class Standing<Thing> {
  private readonly lists = new Map<string, Order<Thing>>();
  private readonly entries = new Map<string, readonly Entry<Thing>[]>();
  /** Ids of those whose entries may have changed since they were last looked at. */
  private readonly stale = new Set<string>();

  constructor(
    private readonly world: World,
    /** Who may be there, by id. */
    private readonly all: () => Iterable<string>,
    private readonly question: (id: string) => Answer<Thing> | undefined,
  ) {
    this.forgetAll();
    world.standings.push(this);
  }

  /** Time has passed, which changes everybody. */
  forgetAll(): void {
    for (const id of this.all()) this.stale.add(id);
  }

  /** Something has changed for somebody. */
  forget(id: string): void {
    this.stale.add(id);
  }

  /** A list, as it was when this was last kept up. */
  list(name: string): Order<Thing> {
    return this.lists.get(name) ?? EMPTY;
  }

  /** Who is in a list, by id. */
  ids(name: string): string[] {
    return [...(this.list(name) as Iterable<Ranked<Thing>>)].map((entry) => (entry as Entry<Thing>).id);
  }

  /** What somebody has in a list, the best first. */
  of(id: string, list: string): Entry<Thing> | undefined {
    const own = this.entries.get(id)?.filter((entry) => entry.list === list) ?? [];
    return own.length ? own.reduce((best, entry) => (entry.value > best.value ? entry : best)) : undefined;
  }

  /** Asks whoever has changed; those of the present act again, since it may go on or be taken back. */
  keepUp(): this {
    for (const id of this.world.changing()) this.stale.add(id);
    for (const id of this.stale) this.ask(id);
    return this;
  }

  /** Asks somebody ahead of time if they have changed, or some of those who have: then not all wait for whoever looks next. */
  goOn(one?: string): void {
    if (one !== undefined) {
      if (this.stale.has(one)) this.ask(one);
      return;
    }
    let count = AT_ONCE;
    for (const id of this.stale) {
      if (!count--) break;
      this.ask(id);
    }
  }

  /** Asks somebody what they bring. */
  private ask(id: string): void {
    this.stale.delete(id);
    const { age, things } = this.world.glance(() => this.question(id)) ?? { age: 0, things: [] };
    const before = this.entries.get(id) ?? [];
    // Most of what changes moves nobody.
    if (before.length === things.length && things.every(({ list, value }, turn) => before[turn].list === list && before[turn].value === value)) {
      things.forEach(({ thing }, turn) => (before[turn].thing = thing));
      return;
    }
    for (const entry of before) {
      const order = this.lists.get(entry.list)!;
      order.remove(entry);
      if (!order.length) this.lists.delete(entry.list);
    }
    this.entries.delete(id);
    if (!things.length) return;
    const entries = things.map((brought, turn) => ({ ...brought, id, age, turn }));
    this.entries.set(id, entries);
    for (const entry of entries) {
      const order = this.lists.get(entry.list);
      if (order) order.add(entry);
      else this.lists.set(entry.list, new Order([entry]));
    }
  }
}

const kinds: ((world: World) => Standing<unknown>)[] = [];

/**
 * A standing of players that every world has, as it is at this moment. What the players bring may come from their objects, and from notes whose
 * names end with their id.
 */
export function standing<Thing>(bring: (player: Player) => readonly Brought<Thing>[]): (world: World) => Standing<Thing> {
  const known = new WeakMap<World, Standing<Thing>>();
  const open = (world: World): Standing<Thing> => {
    let found = known.get(world);
    if (!found) {
      const ask = (id: string): Answer<Thing> | undefined => {
        const player = world.find(id);
        const things = player ? bring(player) : [];
        // Who brings nothing can go on resting.
        const age = things.length && Number(player!.data.GetPlayerId());
        return age ? { age, things } : undefined;
      };
      known.set(world, (found = new Standing(world, () => world.ids(), ask)));
    }
    return found;
  };
  kinds.push(open);
  return (world) => open(world).keepUp();
}

/** Works out all standings of a world, one player after the other. Whoever looks at a list before that waits for the rest of it. */
export function* prepare(world: World): Generator<void> {
  const standings = kinds.map((open) => open(world));
  for (const id of [...world.ids()]) {
    for (const standing of standings) standing.goOn(id);
    yield;
  }
}
