import type { GameApp } from '../../../../GameApp';
import { pairsOf } from '../../../data/pairs';
import type { PageScope } from '../../base/PageScope';

/** Takes what a letter holds, or all letters, and shows what has come. What the player can't keep yet stays in them. */
export function takeLetters({ mailMgr, uiRoot }: GameApp, scope: PageScope, letter?: number): void {
  const before = pairsOf(mailMgr.getAllGetAwardList(letter));
  const taken = (): number[] => {
    const left = mailMgr.getAllGetAwardList(letter);
    return before.filter((pair) => takeOne(left, ...pair)).flat();
  };
  scope.take(
    () => mailMgr.receiveAttachment(letter ?? 0, letter === undefined),
    () => taken().join(),
    () => uiRoot.topUnder.showReward(taken()),
  );
}

/** Whether a pair is no longer among others; one that is goes out of them. */
function takeOne(left: number[], id: number, count: number): boolean {
  const place = left.findIndex((value, at) => at % 2 === 0 && value === id && left[at + 1] === count);
  if (place >= 0) left.splice(place, 2);
  return place < 0;
}
