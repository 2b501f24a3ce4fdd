import { Tween, type Follower, type PointerHit } from '../../../../engine';
import type { component, VIPUI } from '../../../../ui';
import type { GameApp } from '../../../../GameApp';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { RewardRow } from '../../component/rewards';
import { softEdges } from '../../component/softEdges';
import type { TextId } from '../../../../ui/names';

/** Where the three cards stand, and from where the next one comes in on either side. */
const PLACES = [-175, 292, 759];
const [LEFT, CENTRE, RIGHT] = [0, 1, 2] as const;
const EDGES = [-225, 292, 800];
const MOVE = 200;
/** The card that changes sides does so behind the others. */
const AROUND = { duration: 70, delay: 130 };

/** Pixels after which a swipe begins. */
const BEGIN = 20;
/** Pixels after which it turns the card. */
const TURN = 200;
/** A finger that goes so many pixels up or down means a list. */
const ASIDE = 30;
/** How much of its way the cards follow a finger each time it moves. */
const FOLLOW = 1 / 20;

/** Gifts of the highest levels are series of scripts: the text for them, and the name of the series. */
const SERIES: readonly [from: number, text: TextId, series: TextId][] = [
  [15, 504, 506],
  [14, 504, 505],
  [10, 502, 503],
];
const ONE = 'x1';
const TITLE = 507;

class VipPrivilegeRender extends Cell('component.VIP_TUI') {
  override show(line: string): void {
    this.view.lab_privilege.text = line;
  }
}

interface Card {
  view: component.VIP_TQUI;
  gifts: RewardRow;
}

/** What the VIP levels give: a card for each, of which three are there. A swipe goes from level to level. */
export class VipCards {
  /** The level of the card in the middle. */
  level = 1;
  /** From left to right. */
  private cards: Card[];

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly page: VIPUI,
    private readonly changed: () => void,
  ) {
    this.cards = [page.view_tq_0, page.view_tq_1, page.view_tq_2].map((view) => ({ view, gifts: new RewardRow(app, numbered(view, 'img_item_')) }));
    for (const { view } of this.cards) {
      view.list_privilege.makeCell = () => new VipPrivilegeRender(app);
      softEdges(scope, view.list_privilege);
    }
    scope.on(page.panel_tq, 'press', (hit: PointerHit) => this.drag(hit));
  }

  private get highest(): number {
    return Template.data.tb_vip.length;
  }

  /** Puts a level into the middle at once. */
  show(level: number): void {
    const { view_tq_0, view_tq_1, view_tq_2 } = this.page;
    const order = [view_tq_0, view_tq_1, view_tq_2];
    this.cards.sort((one, other) => order.indexOf(one.view) - order.indexOf(other.view));
    this.level = level;
    this.cards.forEach(({ view }, place) => {
      Tween.stop(view);
      Object.assign(view, { x: PLACES[place], ...this.lookAt(place) });
    });
    this.fill();
  }

  /** Writes what the levels give on their cards. */
  fill(): void {
    this.cards.forEach((card, place) => {
      const level = this.levelAt(place);
      card.view.visible = level >= 1 && level <= this.highest;
      if (card.view.visible) this.write(card, level);
    });
  }

  /** Lets the lines of the card in the middle slide in, and the gifts drop into their places. */
  enter(scope: PageScope): void {
    this.cards[CENTRE].view.list_privilege.cells.forEach((cell, line) => {
      const rest = cell.anchorX * cell.width;
      cell.x = rest - 700;
      scope.tween(cell, { x: rest }, 300, { ease: 'sineOut', delay: 100 + 80 * line });
    });
    for (const { view } of this.cards) {
      view.box_award.y = -200;
      scope.tween(view.box_award, { y: 1 }, 300, { ease: 'sineOut', delay: 400 });
    }
  }

  private levelAt(place: number): number {
    return this.level + place - CENTRE;
  }

  private lookAt(place: number): { scaleX: number; scaleY: number; alpha: number } {
    return place === CENTRE ? { scaleX: 1, scaleY: 1, alpha: 1 } : { scaleX: 0.95, scaleY: 0.95, alpha: 0.8 };
  }

  private write({ view, gifts }: Card, level: number): void {
    const { player } = this.app;
    const { vip_gift, desction } = Template.getVipTempById(level)!;
    const taken = player?.GetVipAwardBit(level - 1) ?? false;
    gifts.show(vip_gift);
    view.lab_privilege_title.text = `VIP${level}${L.GetLang(TITLE)}`;
    const series = SERIES.find(([from]) => level >= from);
    const green = (text: string): string => HtmlFormat.addHtmlColor(text, TeaStyle.COLOR_GREEN);
    view.lb_title.visible = !!series;
    if (series) view.lb_title.text = L.GetLang(series[1], green(L.GetLang(series[2])), green(ONE));
    view.img_yilingqu.visible = taken;
    view.btn_get.visible = !taken;
    view.btn_get.grey = (player?.GetVip() ?? 0) < level;
    view.list_privilege.array = desction ? desction.split('|') : [];
  }

  // ---- The finger -----------------------------------------------------------------------------------------------------------

  private drag({ finger }: PointerHit): void {
    const centre = this.cards[CENTRE].view;
    if (Tween.isMoving(centre)) return;
    let over = false;
    const swipe: Follower = {
      move: (hit) => {
        const across = hit.stageX - finger.startX;
        if (over || Math.abs(hit.stageY - finger.startY) > ASIDE || Math.abs(across) < BEGIN || !this.hasNext(across)) return;
        if (!finger.claim(swipe, hit)) return;
        for (const { view } of this.cards) view.x += across * FOLLOW;
        if (Math.abs(across) > TURN) swipe.end(hit, false);
      },
      end: (hit, cancelled) => {
        if (over) return;
        over = true;
        const across = hit.stageX - finger.startX;
        const pulled = centre.x !== PLACES[CENTRE];
        if (!cancelled && pulled && Math.abs(across) > TURN) this.turn(centre.x < PLACES[CENTRE] ? 1 : -1);
        else if (pulled) this.settle();
        this.scope.after(500, this.changed);
      },
    };
    finger.follow(swipe);
  }

  private hasNext(across: number): boolean {
    return across > 0 ? this.level > 1 : this.level < this.highest;
  }

  /** Goes up or down by one level. */
  private turn(by: 1 | -1): void {
    const [left, centre, right] = this.cards;
    this.level += by;
    this.cards = by > 0 ? [centre, right, left] : [right, left, centre];
    // The one that was left behind comes in again on the other side.
    const place = by > 0 ? RIGHT : LEFT;
    this.cards[place].view.x = EDGES[place];
    this.settle(place);
    this.fill();
  }

  private settle(around = -1): void {
    this.cards.forEach(({ view }, place) => {
      const { duration, delay } = place === around ? AROUND : { duration: MOVE, delay: 0 };
      Tween.stop(view);
      this.scope.tween(view, { x: PLACES[place], ...this.lookAt(place) }, duration, { ease: 'sineOut', delay });
    });
  }

  /** The card that stands in a place at the moment, for the red points. */
  levelOf(view: component.VIP_TQUI): number {
    return this.levelAt(this.cards.findIndex((card) => card.view === view));
  }
}
