import type { Label } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import type { PageScope } from '../../base/PageScope';

const LEFT = 462;
const OVER = 499;

/** Shows how long players can still cheer, and then that it is over. */
export function cheerClock({ player }: GameApp, scope: PageScope, label: Label): void {
  scope.countDown(player?.GetCallEndTime() ?? 0, (left) => (label.text = left ? L.GetLang(LEFT) + Sync.getTimeShortStr9(left) : L.GetLang(OVER)));
}
