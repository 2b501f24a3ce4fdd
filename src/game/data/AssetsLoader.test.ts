/*
 * Runs AssetsLoader on real RefAsset handles over a loader whose promises the test resolves by
 * hand. The handles live in a static map, so files that came for one loader are there at once for
 * the next.
 */
import { beforeEach, expect, it } from 'vitest';
import { Clock } from '../../base/Clock';
import { AssetsLoader } from './AssetsLoader';
import { RefAsset } from './RefAsset';

const loads = new Map<string, (file: unknown) => void>();
const arrive = async (address: string) => {
  loads.get(address)!({});
  // The handle completes in a microtask queued before this one, so its listeners have run when
  // arrive returns.
  await Promise.resolve();
};

beforeEach(() => {
  const sound = { load: () => {}, play: () => {}, stop: () => {}, destroy: () => {} };
  const loader = {
    formatURL: (address: string) => address,
    get: () => undefined,
    load: (address: string) => new Promise((done) => loads.set(address, done)),
    cancel: () => {},
    free: () => {},
    spare: () => 0,
  };
  RefAsset.host = { clock: new Clock(0), loader, sound };
});

it('tells once, when all of a group are there, and nothing of a group that was given up', async () => {
  const told: string[] = [];
  const holder = new AssetsLoader();
  holder.load(['a', 'b'], () => told.push('first'));
  // Loading again clears the first group, so its callback is gone although a and b still arrive.
  holder.load(['b', 'c'], () => told.push('second'));
  for (const address of ['a', 'b', 'c']) await arrive(address);
  expect(told).toEqual(['second']);
  new AssetsLoader().load(['b', 'c'], () => told.push('at once'));
  expect(told).toEqual(['second', 'at once']);
  holder.load(['d'], () => told.push('never'));
  holder.clear();
  await arrive('d');
  holder.load(null, () => told.push('nothing to wait for'));
  expect(told.slice(2)).toEqual(['nothing to wait for']);
});
