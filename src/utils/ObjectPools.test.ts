/*
 * Checks that pooled objects are reused, survive a double return and are destroyed when idle for
 * long. The pools are static and keyed by class, so they outlast a single test.
 */
import { expect, it, vi } from 'vitest';
import { type IPoolsObject, ObjectPools } from './ObjectPools';

class Thing implements IPoolsObject {
  readonly poolName = 'Thing';
  text = '';
  constructor(readonly size = 0) {}
  outPool(text = '') {
    this.text = text;
  }
  intoPool() {
    this.text = '';
  }
}

it('hands out the object that came back last', () => {
  const thing = ObjectPools.malloc(Thing, [3], 'hello');
  expect(thing).toMatchObject({ size: 3, text: 'hello' });
  ObjectPools.free(thing);
  expect(thing.text).toBe('');
  // The constructor does not run for a reused object, so options matter to new ones only.
  expect(ObjectPools.malloc(Thing, null, 'again')).toBe(thing);
  expect(thing.text).toBe('again');
});

it('keeps one copy of what comes back twice and says so in strict mode', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  ObjectPools.mold = ObjectPools.MOLD_DEBUG_STRICT;
  const thing = ObjectPools.malloc(Thing);
  ObjectPools.free(thing);
  ObjectPools.free(thing);
  expect(error.mock.calls.join()).toContain('error: free IPoolsObject in pool Thing');
  expect(ObjectPools.malloc(Thing)).toBe(thing);
  expect(ObjectPools.malloc(Thing)).not.toBe(thing);
  error.mockRestore();
});

it('shrinks to recent use', () => {
  let destroyed = 0;
  // A subclass has its own constructor and therefore its own pool, apart from what earlier tests
  // did with Thing.
  class Part extends Thing {
    destroy() {
      destroyed++;
    }
  }
  // The first update uses up the countdown and the second trims. On the very first call the
  // countdown already stands at 0, so there the first update trims.
  const goneByTrim = () => {
    ObjectPools.update(20000);
    destroyed = 0;
    ObjectPools.update(0);
    return destroyed;
  };
  const parts = Array.from({ length: 6 }, () => ObjectPools.malloc(Part));
  parts.forEach((part) => ObjectPools.free(part));
  const taken = [1, 2, 3].map(() => ObjectPools.malloc(Part));
  taken.forEach((part) => ObjectPools.free(part));
  // The first take left five, so six may stay; then nothing is taken any more.
  expect([goneByTrim(), goneByTrim(), goneByTrim()]).toEqual([0, 4, 2]);
});
