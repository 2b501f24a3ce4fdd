/** Something with its place among others: more value is better, of equals the older one, and of one age the one that comes first. */
export interface Ranked<Thing> {
  readonly value: number;
  readonly age: number;
  readonly turn: number;
  readonly thing: Thing;
}

/** Ages of whoever stands ahead of all equals, or behind them. */
export const FIRST = 0;
export const LAST = Number.MAX_SAFE_INTEGER;

export const byRank = (one: Ranked<unknown>, other: Ranked<unknown>): number => other.value - one.value || one.age - other.age || one.turn - other.turn;

/** More things than this are sorted in together, not one by one. */
const FEW = 20;

/** Things in order, the best first. A place is found in a few steps, however many there are. */
export class Order<Thing> implements Iterable<Ranked<Thing>> {
  private sorted: Ranked<Thing>[] = [];
  /** What has come since somebody looked. */
  private fresh: Ranked<Thing>[];

  constructor(things: readonly Ranked<Thing>[] = []) {
    this.fresh = [...things];
  }

  get length(): number {
    return this.sorted.length + this.fresh.length;
  }

  private get list(): Ranked<Thing>[] {
    const { fresh } = this;
    if (!fresh.length) return this.sorted;
    this.fresh = [];
    if (fresh.length > FEW) this.sorted = [...this.sorted, ...fresh].sort(byRank);
    else for (const thing of fresh) this.sorted.splice(this.ahead(thing), 0, thing);
    return this.sorted;
  }

  /** What stands at a place, counted from 0. */
  at(place: number): Ranked<Thing> | undefined {
    return this.list[place];
  }

  /** How many are better than something, which need not be among them. */
  ahead(of: Ranked<unknown>): number {
    const { list } = this;
    let [from, to] = [0, list.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      if (byRank(list[middle], of) < 0) from = middle + 1;
      else to = middle;
    }
    return from;
  }

  add(thing: Ranked<Thing>): void {
    this.fresh.push(thing);
  }

  remove(thing: Ranked<Thing>): void {
    const place = this.ahead(thing);
    if (this.list[place] === thing) this.list.splice(place, 1);
  }

  [Symbol.iterator](): Iterator<Ranked<Thing>> {
    return this.list[Symbol.iterator]();
  }
}

/** Goes through several orders as if they were one, as far as somebody looks. */
export function* together<Thing>(orders: readonly Iterable<Ranked<Thing>>[]): Generator<Ranked<Thing>> {
  const rest = orders.map((order) => order[Symbol.iterator]());
  const heads = rest.map((order) => order.next());
  for (;;) {
    let best = -1;
    heads.forEach(({ done, value }, place) => {
      if (!done && (best < 0 || byRank(value, heads[best].value) < 0)) best = place;
    });
    if (best < 0) return;
    yield heads[best].value;
    heads[best] = rest[best].next();
  }
}

/** Some of what a list goes through, from a place on. */
export function part<Thing>(things: Iterable<Thing>, from: number, to: number): Thing[] {
  const found: Thing[] = [];
  let place = 0;
  if (from < to)
    for (const thing of things) {
      if (place++ >= from) found.push(thing);
      if (place >= to) break;
    }
  return found;
}
