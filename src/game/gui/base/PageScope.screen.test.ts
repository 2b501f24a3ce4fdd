/*
 * Drives a real PageScope against a shared stage whose clock is moved by hand, and checks what it
 * does after breaks, over time and on taps. Each test gets a fresh app and scope. A break is
 * played by emitting RECONNECTED on the UI root, so waits, listeners and questions look again
 * without a network.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { Network } from '../../../core/Network';
import { GuidObject } from '../../../core/obj/GuidObject';
import type { GameApp } from '../../../GameApp';
import { Node, type Stage } from '../../../engine';
import { openStage } from '../../../../test/support/screen';
import { MSG_QUERY_FILMFEST } from '../../../hanlder/messages';
import { PageScope } from './PageScope';
import { RECONNECTED } from './pageEvents';
import { TestApp } from '../../../../test/support/TestApp';

let stage: Stage;
let app: TestApp;
let scope: PageScope;
beforeAll(async () => void (stage = await openStage()));
beforeEach(() => {
  stage.removeChildren();
  app = Object.assign(new TestApp(stage), {
    sync: {
      // Server time in seconds comes from the stage clock in milliseconds, so one advance moves
      // timers and countdowns together.
      get serverTimeBys() {
        return stage.clock.now / 1000;
      },
    },
  });
  scope = new PageScope(app as unknown as GameApp);
});
afterAll(() => stage.destroy());

test('what a page waits for happens once: at once, after a change, or after a break without one', () => {
  const object = new GuidObject();
  const heard: string[] = [];
  let holds = true;
  const wait = (name: string): void =>
    scope.until(
      object,
      [3, 4],
      () => holds,
      () => heard.push(name),
    );
  wait('now');
  holds = false;
  for (const name of ['later', 'never']) wait(name);
  app.uiRoot.emit(RECONNECTED as never);
  expect(heard).toEqual(['now']);
  holds = true;
  // Both waits run here in the order they were made, and each ends its own part before running, so
  // the next break finds nobody.
  app.uiRoot.emit(RECONNECTED as never);
  app.uiRoot.emit(RECONNECTED as never);
  expect(heard).toEqual(['now', 'later', 'never']);
  holds = false;
  wait('ended');
  // Ending the scope ends the parts it adopted, so a condition that holds later runs nothing.
  scope.end();
  holds = true;
  app.uiRoot.emit(RECONNECTED as never);
  expect(heard).toHaveLength(3);
});

test('who listens to a slot or a text hears after a break whether it has changed', () => {
  const object = new GuidObject();
  const heard: string[] = [];
  scope.slot(object, 3, () => heard.push('slot'));
  scope.text(object, 3, () => heard.push('text'));
  // Slot and text each compare their own last reading: breaks without a change, and a change in
  // slot 4, stay silent.
  for (const change of [() => {}, () => object.SetUInt32(3, 5), () => {}, () => object.SetStr(3, 'a'), () => object.SetUInt32(4, 5)]) {
    change();
    app.uiRoot.emit(RECONNECTED as never);
  }
  expect(heard).toEqual(['slot', 'text']);
});

test('a question whose answer was lost in a break is asked again, until it is answered', () => {
  const network = new Network();
  scope = new PageScope({ ...app, network } as unknown as GameApp);
  let asked = 0;
  scope.ask(MSG_QUERY_FILMFEST, () => asked++);
  app.uiRoot.emit(RECONNECTED as never);
  expect(asked).toBe(2);
  // The answer ends the part that listened for the break, so the count stays at 2.
  network.disptchHanlder(MSG_QUERY_FILMFEST, { data: '[]' });
  app.uiRoot.emit(RECONNECTED as never);
  expect(asked).toBe(2);
});

test('a countdown shows every second and tells once that it is over', () => {
  const shown: (number | string)[] = [];
  scope.countDown(
    stage.clock.now / 1000 + 2.5,
    (left) => shown.push(left),
    () => shown.push('over'),
  );
  // Its first call shows 9 and pushes nothing; any later tick would push 'stopped'.
  const stop = scope.countDown(stage.clock.now / 1000 + 9, (left) => void (left < 9 && shown.push('stopped')));
  stop();
  stage.clock.advance(6000);
  // With 2.5 seconds left, rounding up gives 3, then 2, 1 and 0, where the timer clears itself.
  expect(shown).toEqual([3, 2, 1, 0, 'over']);
});

test('a button with a new meaning takes no second tap of two, however often its row is drawn anew', () => {
  const button = new Node();
  let taps = 0;
  const drawAnew = (): void => {
    scope = scope.renew();
    scope.tap(button, () => taps++);
  };
  const tap = (after: number): number => {
    stage.clock.advance(after);
    button.emit('click' as never, {} as never);
    return taps;
  };
  drawAnew();
  scope.turned(button);
  // The renewed scope shares the record of turned controls, and the old listener has ended, so a
  // tap counts once.
  drawAnew();
  // The taps fall 200 and 500 milliseconds after the turn, on either side of the 400 in which none
  // counts.
  expect([tap(200), tap(300)]).toEqual([0, 1]);
});
