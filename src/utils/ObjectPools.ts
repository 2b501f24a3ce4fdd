import { loge } from './Log';

/** A short-lived object that is used again and again. */
export interface IPoolsObject {
  /** Name of its class, for messages. */
  readonly poolName: string;
  /** Runs whenever it is taken, new or used. */
  outPool(...details: never[]): void;
  /** Runs whenever it comes back, and forgets what it was used for. */
  intoPool(): void;
  /** Runs when the pool has no more use for it. */
  destroy?(): void;
}

type PoolsClass = new (...options: never[]) => IPoolsObject;

/** The idle objects of one class. */
interface Pool {
  idle: IPoolsObject[];
  /** The most objects that a take has left behind since the last trim. */
  peak: number;
  /** Trims since something was last taken. */
  unused: number;
}

const TRIM_EVERY = 20000;
const MOLD_DEBUG_STRICT = 0;
const MOLD_RELEASE_FAIL_SAFE = 1;

/** Keeps idle objects for their next use: handler records, flying numbers, effect frames. */
export class ObjectPools {
  /** Says so when an object is given back twice. */
  static readonly MOLD_DEBUG_STRICT = MOLD_DEBUG_STRICT;
  static readonly MOLD_RELEASE_FAIL_SAFE = MOLD_RELEASE_FAIL_SAFE;
  static mold: typeof MOLD_DEBUG_STRICT | typeof MOLD_RELEASE_FAIL_SAFE = MOLD_RELEASE_FAIL_SAFE;

  private static readonly pools = new Map<unknown, Pool>();
  /** Milliseconds until the pools are trimmed. */
  private static trimIn = 0;

  /** Takes an object of a class: the one that came back last, or a new one made with the options. */
  static malloc<T extends PoolsClass>(type: T, options?: ConstructorParameters<T> | null, ...details: Parameters<InstanceType<T>['outPool']>): InstanceType<T> {
    const pool = ObjectPools.pools.get(type);
    const object = (pool?.idle.pop() ?? new type(...((options ?? []) as never[]))) as InstanceType<T>;
    if (pool) {
      pool.peak = Math.max(pool.peak, pool.idle.length);
      pool.unused = 0;
    }
    object.outPool(...(details as unknown as never[]));
    return object;
  }

  static free(object: IPoolsObject): void {
    object.intoPool();
    let pool = ObjectPools.pools.get(object.constructor);
    if (!pool) ObjectPools.pools.set(object.constructor, (pool = { idle: [], peak: 0, unused: 0 }));
    if (!pool.idle.includes(object)) pool.idle.push(object);
    else if (ObjectPools.mold === MOLD_DEBUG_STRICT) loge(`error: free IPoolsObject in pool ${object.poolName}`);
  }

  /** Lets the pools shrink now and then to what play has needed of late. */
  static update(elapsed: number): void {
    if (ObjectPools.trimIn > 0) {
      ObjectPools.trimIn -= elapsed;
      return;
    }
    ObjectPools.trimIn = TRIM_EVERY;
    for (const pool of ObjectPools.pools.values()) {
      pool.unused++;
      const keep = pool.peak + (pool.unused < 3 ? 2 : 0);
      for (const object of pool.idle.splice(keep)) object.destroy?.();
      pool.peak = 0;
    }
  }
}
