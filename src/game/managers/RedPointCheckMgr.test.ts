/*
 * Runs the real manager on a plain button object and counts calls of `check`, so rhythm, hiding
 * and removal show in the pair `[looks, dot]`.
 */
import { expect, it } from 'vitest';
import { RedPointCheckMgr } from './RedPointCheckMgr';

it('looks at a button that shows, in the rhythm that it was given or when it is told', () => {
  const points = new RedPointCheckMgr();
  const button = { parent: {} as never, visible: true };
  let looks = 0;
  let dot = false;
  const index = points.addCheckInfo({ button, period: 3, check: () => ++looks > 0, show: (on) => (dot = on) });
  const pass = (count: number) => {
    // One round makes one pass: the update of 16 finds the countdown at 0, looks and sets it to
    // 1000, and the update of 1000 brings it back to 0.
    for (let frame = 0; frame < count; frame++) for (let part = 0; part < 2; part++) points.update(part ? 1000 : 16);
    return [looks, dot];
  };
  expect(pass(1)).toEqual([1, true]);
  expect(pass(2)).toEqual([1, true]);
  expect(pass(1)).toEqual([2, true]);
  button.visible = false;
  expect(pass(1)).toEqual([2, false]);
  points.checkTargetNow(index);
  expect([looks, dot]).toEqual([2, false]);
  button.visible = true;
  points.checkTargetNow(index);
  expect([looks, dot]).toEqual([3, true]);
  points.removeCheckInfo(index);
  expect(pass(5)).toEqual([3, false]);
});
