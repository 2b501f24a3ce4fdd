import type { PrizeNominee } from '../../../data/career/careerRecords';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';
import { showMarks } from '../../component/starHead';
import { showNominee } from './nominees';

/** The first cups honour those who play. */
export const PERFORMERS = 2;
const PERFORMER = '获奖演员：';

/** A cup, and who has won it. */
export interface CupWinner {
  cup: number;
  winner: PrizeNominee;
  /** Runs at a tap on the cup. */
  describe?: () => void;
}

/** Who has won a cup: a star with their film, or a director. */
export class OscarWinnersRender extends Cell('component.PingJiangT_HLW1UI') {
  override show({ cup, winner, describe }: CupWinner): void {
    const { view, app, scope } = this;
    view.txt_cup.text = app.pjPresentMgr.getOscarName(cup);
    showNominee(app, view, winner);
    const star = cup < PERFORMERS ? Template.getStarTempById(winner.star_id ?? 0) : null;
    if (cup < PERFORMERS) view.txt_film.text = PERFORMER + (winner.star_name ?? '');
    view.box_star.visible = !!star;
    if (star) {
      view.img_star.skin = `${Path.icon}${star.icon}.png`;
      showMarks(app, numbered(view, 'star'), star.stars);
    }
    if (describe) scope.click(view.img_cup, describe);
  }
}

/** What a cup brings. */
export class OscarAwardRender extends Cell('component.PingJiangT_HLW2UI') {
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_item_'));

  override show({ cup, describe }: Pick<CupWinner, 'cup' | 'describe'>): void {
    const { view, app, scope } = this;
    view.txt_cup.text = app.pjPresentMgr.getOscarName(cup);
    this.rewards.show(app.pjPresentMgr.cupReward(cup));
    if (describe) scope.click(view.img_cup, describe);
  }
}
