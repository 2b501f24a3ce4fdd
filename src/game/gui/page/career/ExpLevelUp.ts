import { PlainNotice } from './PlainNotice';

/** What the player's fame has gained, as the server tells it. */
interface AddExpResult {
  new_lv: number;
  add_exp: number;
  is_lv: boolean;
  /** Pairs of item and count. */
  award?: number[];
}

/** Tells that the player became better known, and what a new level has brought. */
export class ExpLevelUp extends PlainNotice {
  setData({ new_lv, add_exp, is_lv, award }: AddExpResult): void {
    this.say('知名度', is_lv ? `知名度 +${add_exp}\n升到了 LV.${new_lv}！` : `知名度 +${add_exp}`);
    if (is_lv) this.scope.add(() => this._app.uiRoot.topUnder.showReward(award));
  }
}
