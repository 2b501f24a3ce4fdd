import { EnumToString } from '../../../data/EnumToString';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showPlayerHead } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';
import { showPlace } from '../../component/showPlace';

/** A place in a list of those who have given most. */
export interface GivingPlace {
  place: number;
  /** Who holds it, if anybody. */
  who?: { name: string; head: string };
  isOwn: boolean;
  reward: readonly number[];
}

/** One of them: who it is, and what the place brings. */
export class FHPHRender extends Cell('activity.ChongXiaoHaoLiT_PHUI') {
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_reward_'));

  show({ place, who, isOwn, reward }: GivingPlace): void {
    const { view } = this;
    view.img_bg.skin = `ui/tongyong/kit_row${isOwn ? '_gold' : ''}.png`;
    showPlace(view.img_top, view.lb_rank, place);
    view.box_man.visible = !!who;
    view.lb_xuwei.visible = !who;
    if (who) {
      view.lb_aim.text = EnumToString.getPlayerName(who.name);
      showPlayerHead(view.img_icon, who.head);
    }
    this.rewards.show(reward);
  }
}
