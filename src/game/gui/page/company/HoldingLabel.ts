import type { GameApp } from '../../../../GameApp';
import type { Label } from '../../../../engine';
import { item } from '../../../data/item';
import type { StockInfo } from '../../../managers/StockInfo';
import type { PageScope } from '../../base/PageScope';
import { balanceOf } from '../../component/balance';
import { TextEff } from '../../component/TextEff';
import { CommonShowEff } from '../common/CommonShowEff';

/** Money that flies is a swarm, and takes so many milliseconds; then the shares are counted. */
const SWARM = 5;
const FLIGHT = 700;
const COUNT = 700;

/** How many shares the player holds of a company. After a trade money flies there or back, and the number runs to where it is now. */
export class HoldingLabel {
  private whose = '';
  private held = 0;
  private isCounting = false;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly label: Label,
  ) {}

  /** Another page may lie over this one and show the same. */
  private get isInFront(): boolean {
    const front = this.app.uiRoot.general.front()?.[1];
    for (let part = this.label.parent; part; part = part.parent) if (part === front) return true;
    return false;
  }

  /** Writes the number into words with a {0}. */
  show({ guid, count }: StockInfo, words: string): void {
    const { app, scope, label, held, whose } = this;
    const isSame = whose === guid && count === held;
    // Prices move on meanwhile.
    if (isSame && this.isCounting) return;
    Object.assign(this, { whose: guid, held: count });
    const purse = !isSame && whose === guid && this.isInFront ? balanceOf(app, item.dollars) : undefined;
    if (!purse) return TextEff.roll(label, scope, count, count, 0, words);
    const [from, to] = count > held ? [purse, label] : [label, purse];
    app.uiRoot.top.moneyCommonEffect([item.dollars, SWARM], CommonShowEff.TYPE_GET_MONEY2, from, { to, duration: FLIGHT });
    this.isCounting = true;
    scope.after(count > held ? FLIGHT : 0, () => TextEff.roll(label, scope, held, this.held, COUNT, words));
    scope.after(FLIGHT + COUNT, () => (this.isCounting = false));
  }
}
