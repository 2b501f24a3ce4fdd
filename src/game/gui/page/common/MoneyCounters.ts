import type { GameApp } from '../../../../GameApp';
import { Tween, type Node } from '../../../../engine';
import type { component } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { createView } from '../../base/createView';
import type { PageScope } from '../../base/PageScope';
import { TextEff } from '../../component/TextEff';

/** Where each comes to rest, from above. */
const PLACES: Record<number, number> = { [item.dollars]: 14, [item.diamonds]: 476 };
const [REST, AWAY] = [10, -80];
/** Milliseconds in which they come and go, in which they count, and for which they stay after that. */
const SLIDE = 250;
const COUNT = 500;
const STAY = 900;

interface Counter {
  readonly purse: component.MoneyCounterUI;
  /** What is on its way and not counted yet. */
  coming: number;
  turn?: PageScope;
}

/** Purses that come in from above for money that was won, where the page doesn't show how much the player has. */
export class MoneyCounters {
  private readonly counters = new Map<number, Counter>();

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly ground: Node,
  ) {}

  /** Shows the balance without what is still on its way, and counts up when that is there. Returns where it has to fly. */
  expect(money: number, gain: number, flight: number): { x: number; y: number } {
    const { app, scope, counters } = this;
    const top = -app.top_offsetY;
    const total = (money === item.dollars ? app.player?.GetDollar() : app.player?.GetDiamond()) ?? 0;
    const counter = counters.get(money) ?? this.make(money, top + AWAY);
    const { purse } = counter;
    counter.coming += gain;
    counter.turn?.end();
    const turn = (counter.turn = scope.part());
    const before = Math.max(0, total - counter.coming);
    purse.lab_value.text = EnumToString.sampleNum(before);
    Tween.stop(purse);
    turn.tween(purse, { y: top + REST }, SLIDE, { ease: 'sineOut' });
    turn.after(flight, () => {
      counter.coming = 0;
      TextEff.runNum_1(purse.lab_value, turn, before, total, COUNT);
    });
    turn.after(flight + COUNT + STAY, () => {
      turn.tween(purse, { y: top + AWAY }, SLIDE, {
        ease: 'sineIn',
        end: () => {
          counters.delete(money);
          purse.destroy();
          turn.end();
        },
      });
    });
    return { x: PLACES[money] + 25, y: top + REST + 25 };
  }

  private make(money: number, y: number): Counter {
    const purse = this.ground.addChildAt(createView('component.MoneyCounterUI'), 0);
    purse.img_icon.skin = `${Path.icon}${Template.getItemTempById(money)?.icon}.png`;
    purse.moveTo(PLACES[money], y);
    const counter: Counter = { purse, coming: 0 };
    this.counters.set(money, counter);
    return counter;
  }
}
