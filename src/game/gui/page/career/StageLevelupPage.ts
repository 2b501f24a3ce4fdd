import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { PlainNotice } from './PlainNotice';

/** Tells that the player has risen to another tier, and what that has brought. */
export class StageLevelupPage extends PlainNotice {
  override onOpen(): void {
    super.onOpen();
    const { stageMgr, player, uiRoot } = this._app;
    this.say(L.GetLang(453), `恭喜升到\n${stageMgr.getBlockGearName()}！`);
    this.scope.add(() => uiRoot.topUnder.showReward(Template.getJiequTempById(player!.GetCurJieQu())?.gear_reward));
  }
}
