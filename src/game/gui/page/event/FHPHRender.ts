import { EnumToString } from '../../../data/EnumToString';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showPlayerHead } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';

/** Places with a medal. */
const MEDALS = 3;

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
    view.img_bg.skin = `${Path.ui}tongyong/kit_row${isOwn ? '_gold' : ''}.png`;
    view.img_top.visible = place <= MEDALS;
    if (place <= MEDALS) view.img_top.skin = `${Path.ui}tongyong/top_${place}.png`;
    view.lb_rank.visible = place > MEDALS;
    view.lb_rank.text = `${place}`;
    view.box_man.visible = !!who;
    view.lb_xuwei.visible = !who;
    if (who) {
      view.lb_aim.text = EnumToString.getPlayerName(who.name);
      showPlayerHead(view.img_icon, who.head);
    }
    this.rewards.show(reward);
  }
}
