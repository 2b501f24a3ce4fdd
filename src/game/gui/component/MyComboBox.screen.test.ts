/*
 * Drives the menu by simulated taps on a real stage, checking which option is chosen and the order
 * in which its two handlers are told.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Stage } from '../../../engine';
import { addPicture, openStage } from '../../../../test/support/screen';
import { MyComboBox } from './MyComboBox';

let stage: Stage;
beforeAll(async () => {
  stage = await openStage();
  addPicture('option.png', '#ff0000', 100, 40);
});
afterAll(() => stage.destroy());

test('the menu unfolds upwards, and folds over what the player has chosen', () => {
  const heard: unknown[] = [];
  const menu = stage.addChild(
    new MyComboBox(
      9,
      ['a', 'b', 'c'].flatMap((name) => [name, name, 'option.png', '', '']),
    ),
  );
  menu.moveTo(100, 600);
  menu.setSelectHandler((index) => heard.push(index));
  menu.setclicktHandler((unfolded) => heard.push(unfolded));
  // The slowest button moves for 2 × 100, so 300 before and after each tap lets every tween end; a
  // choice is reported only then.
  const tap = (x: number, y: number): void => {
    stage.step(300);
    stage.input.press(1, x, y);
    stage.input.release(1, x, y);
    stage.step(300);
  };
  // The 9 passed in is clamped to the last index.
  expect(menu.selectedIndex).toBe(2);
  tap(150, 620);
  // With c chosen, a rises to 560 and b to 520, so 540 hits b.
  tap(150, 540);
  expect([menu.selectedIndex, heard.splice(0)]).toEqual([1, [true, false, 1]]);
  // A tap beside it folds it, and nothing is chosen.
  tap(150, 620);
  tap(500, 100);
  expect([menu.selectedIndex, heard]).toEqual([1, [true, false]]);
});

test('a list with a part missing has no options', () => {
  // Seven entries don't divide by five, so no button is made.
  expect(new MyComboBox(0, ['a', 'b', 'c', 'd', 'e', 'f', 'g']).children).toEqual([]);
});
