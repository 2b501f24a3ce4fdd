/*
 * Shows the score and the winnings of a round, both read from the player when the page opens.
 * Without winnings a presenter appears; otherwise the first things fly to their places while the
 * full list fades in below. The flat winnings serve twice: as pairs for the flying icons, and as
 * they are for the list.
 */
import { Tween } from '../../../../engine';
import type { YouXiZhongXin_JLJSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { winningsOf } from '../../../data/arcade/arcadeRules';
import { pairsOf } from '../../../data/pairs';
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
/**
 * Milliseconds before the first thing flies.
 */
const OPENING = 250;

/** What a round has brought. */
export class GameCenterResultPage extends Page<YouXiZhongXin_JLJSUI> {
  protected override scene = 'YouXiZhongXin_JLJSUI' as const;
  protected override _asset = [atlas('youxizhongxin')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { view, _app: app } = this;
    const player = this.player;
    const won = winningsOf(player.GetYxzxGetReward());
    const score = player.GetYxzxScore();
    view.lb_tip.text = L.GetLang(score ? POINTS : NO_POINTS, score);
    view.enter.play();
    view.box_empty.visible = !won.length;
    view.box_joy.visible = view.box_title.visible = view.list_reward.visible = won.length > 0;
    if (won.length) this.celebrate(won);
    else showPresenter(app, view.img_emptyStar, 1, 1);
  }

  /** The best things fly out of the bucket; all of them stand below. */
  private celebrate(won: readonly number[]): void {
    const { scope, view, _app: app } = this;
    const { list_reward: list } = view;
    const things = pairsOf(won);
    app.playSound('sounds/fanfare.wav');
    // Only as many images are used as there are things. If there are more things than images, the
    // surplus shows in the list alone.
    numbered(view, 'img_won')
      .slice(0, things.length)
      .forEach((thing, place) => {
        // The things start 70 ms apart: the first at 250 ms, the fourth at 460 ms.
        const delay = OPENING + 70 * place;
        // Each id won needs an item template, as its icon is read without a check.
        thing.skin = `${Path.icon}${Template.getItemTempById(things[place][0])!.icon}.png`;
        appear(scope, thing, { delay });
        // The bucket is where the flight starts; the thing ends where the scene has placed it.
        Tween.from(thing, BUCKET, 350, { delay, ease: 'sineOut', scope });
      });
    // The last column needs no gap after it. With a spaceX of 10, four things take 4 * 100 - 10 =
    // 390; from six things on, the width stays the same.
    list.width = Math.min(COLUMNS, things.length) * (SIZE + list.spaceX) - list.spaceX;
    // Eight things need two rows. From 13 things on the height stays at three rows, however many
    // follow.
    list.height = Math.min(ROWS, Math.ceil(things.length / COLUMNS)) * (SIZE + list.spaceY) - list.spaceY;
    showThings(app, list, won);
    softEdges(scope, list);
    // Runs after showThings, which gives the list the cells that fade in here.
    list.cells.forEach((cell, place) => appear(scope, cell, { delay: 100 + 50 * place, duration: 80, ease: 'sineOut' }));
  }
}
