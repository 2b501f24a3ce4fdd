/*
 * Shows the outcome of a round: a score line, then either a presenter beside an empty box or the
 * things won, which also fly out of a bucket. The winnings come as one flat list of pairs with the
 * item id first, hence the halved lengths and doubled indexes. The list is sized and filled before
 * its cells are animated.
 */
import { Tween } from '../../../../engine';
import type { YouXiZhongXin_JLJSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { winningsOf } from '../../../data/arcadeRules';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { showPresenter } from '../../component/presenter';
import { softEdges } from '../../component/softEdges';
import { showThings } from './ShowGrid';

const POINTS = 264;
const NO_POINTS = 265;
const COLUMNS = 6;
const ROWS = 3;
const SIZE = 90;
/** The mouth of the bucket, and when it lets its things out. */
const BUCKET = { x: 360, y: 330 };
const OPENING = 250;

/** What a round has brought. */
export class GameCenterResultPage extends Page<YouXiZhongXin_JLJSUI> {
  protected override scene = 'YouXiZhongXin_JLJSUI' as const;
  protected override _asset = [atlas('youxizhongxin')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const player = app.player!;
    const won = winningsOf(player.GetYxzxGetReward());
    view.enter.play();
    app.playSound('sounds/fanfare.wav');
    const { list_reward: list } = view;
    view.box_empty.visible = !won.length;
    list.visible = won.length > 0;
    const score = player.GetYxzxScore();
    view.lb_tip.text = L.GetLang(score ? POINTS : NO_POINTS, score);
    if (!won.length) return void showPresenter(app, view.img_emptyStar, 1, 1);
    // With 8 numbers there are 4 things, so at a spacing of 10 the width is 4 * 100 - 10 = 390;
    // the last column needs no gap after it.
    list.width = Math.min(COLUMNS, won.length / 2) * (SIZE + list.spaceX) - list.spaceX;
    showThings(app, list, won);
    list.height = Math.min(ROWS, Math.ceil(won.length / 2 / COLUMNS)) * (SIZE + list.spaceY) - list.spaceY;
    numbered(view, 'img_won').forEach((thing, place) => {
      // Places beyond the winnings ask for id 0; a picture without a template is skipped.
      const row = Template.getItemTempById(won[2 * place] ?? 0);
      if (!row) return;
      thing.skin = `${Path.icon}${row.icon}.png`;
      // Both effects share one delay, so a thing appears just as it starts to fly: the third waits
      // 250 + 140 = 390 ms.
      appear(scope, thing, { delay: OPENING + 70 * place });
      Tween.from(thing, BUCKET, 350, { delay: OPENING + 70 * place, ease: 'sineOut', scope });
    });
    softEdges(scope, list);
    list.cells.forEach((cell, place) => appear(scope, cell, { delay: 100 + 50 * place, duration: 80, ease: 'sineOut' }));
  }
}
