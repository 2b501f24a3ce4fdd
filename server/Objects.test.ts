import { expect, it } from 'vitest';
import { ByteArray } from '../src/core/obj/ByteArray';
import type { RecordedObject } from '../src/core/obj/RecordedObject';
import { Objects } from './Objects';

/** Lets everything rest that may. */
const calm = (objects: Objects, isWatched: (object: RecordedObject) => boolean = () => false) => objects.calm(isWatched, -Infinity);

it('players who are away rest, and come back as they were', () => {
  const objects = new Objects();
  for (const id of ['a_1', 'b_1']) {
    for (const kind of ['playerdata', 'mail']) {
      const object = objects.bear(`${kind}.${id}`);
      object.SetUInt32(40, 7);
      object.SetStr(3, `星 ${id}`);
    }
  }
  objects.settle();
  const before = objects.Get('mail.a_1')!;
  const watched = objects.Get('playerdata.b_1')!;
  watched.SetUInt32(41, 8);
  calm(objects, (object) => object === watched);
  const after = objects.Get('mail.a_1')!;
  expect(after).not.toBe(before);
  expect(after.tostring()).toEqual(before.tostring());
  expect(objects.Get('playerdata.b_1')).toBe(watched);

  // What an act has changed waits for its end, and can be taken back.
  after.SetUInt32(40, 9);
  calm(objects);
  expect(objects.Get('mail.a_1')).toBe(after);
  objects.undo();
  expect(after.GetUInt32(40)).toBe(7);
  after.SetUInt32(40, 10);
  objects.settle();
  calm(objects);
  expect(objects.Get('mail.a_1')!.GetUInt32(40)).toBe(10);

  // Kept as a whole, then changed: the next start finds it all.
  const kept = new ByteArray();
  for (const id of objects.ids()) objects.write(id, kept);
  objects.Get('mail.b_1')!.SetStr(3, 'neu');
  objects.Get('mail.b_1')!.writeNews(kept);
  objects.settle();
  const next = new Objects();
  next.load(kept.buffer);
  next.settle();
  expect([...next.players]).toEqual(['a_1', 'b_1']);
  const contents = (all: Objects) => ['playerdata.a_1', 'mail.a_1', 'playerdata.b_1', 'mail.b_1'].map((guid) => all.Get(guid)!.tostring());
  expect(contents(next)).toEqual(contents(objects));

  // A glance leaves nobody awake but those whom it changes.
  calm(next);
  const [seen, changed] = next.glance(() => {
    next.Get('mail.b_1')!.SetStr(3, 'noch neuer');
    return [next.Get('mail.a_1'), next.Get('mail.b_1')];
  });
  expect([next.Get('mail.a_1') === seen, next.Get('mail.b_1') === changed]).toEqual([false, true]);
  next.undo();

  // An act that fails takes its new objects back, not the player.
  next.bear('stock.a_1');
  next.bear('playerdata.c_1');
  next.undo();
  expect([...next.players, next.Get('stock.a_1')]).toEqual(['a_1', 'b_1', undefined]);
});
