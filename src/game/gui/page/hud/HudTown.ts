import type { GameApp } from '../../../../GameApp';
import type { Picture, Timeline, Skin } from '../../../../engine';
import type { component } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { Sync } from '../../../../utils/Sync';
import { item } from '../../../data/item';
import { adsLeft, FREE_DRAW } from '../../../data/shop/moneyRules';
import { readRecord } from '../../../data/readRecord';
import { systems } from '../../../data/systemRules';
import { townHour } from '../../../data/townHour';
import { BAG_TYPE_CAILIAO, BAG_TYPE_PACK } from '../../../object/ItemField';
import type { HudMainPage } from './HudMainPage';
import { HudPart } from './HudPart';
import { tongGaoTops } from './publicity';

/** What looks different by day and by night: its picture ends in 1 by night, in 2 by day. */
// prettier-ignore
const SIGHTS = [
  'image_qiu', 'image_car', 'img_boat', 'box_back_hao', 'box_back_center', 'box_back_cinema', 'box_back_market', 'box_back_starprobe', 'box_back_daoyan',
  'car_low1', 'car_low2', 'car_low3', 'car_high2', 'car_high3',
] as const;

/** Pictures of the traffic, in turn. The first goes on until the next one begins. */
const DRIVES = [
  { name: 'che_1', loop: true },
  { name: 'che_2', loop: false },
  { name: 'che_0', loop: false },
] as const;

/** What comes into sight from time to time. Times are in milliseconds. */
interface Guest {
  scene: 'ani_yue' | 'ani_people' | 'ani_deng';
  animation: string;
  byNight: boolean;
  /** Until it comes for the first time, and between two times. */
  first: number;
  pause: [least: number, most: number];
}
const GUESTS: readonly Guest[] = [
  { scene: 'ani_yue', animation: 'ren1', byNight: false, first: 5000, pause: [60_000, 120_000] },
  { scene: 'ani_people', animation: 'ani8', byNight: false, first: 6000, pause: [60_000, 120_000] },
  { scene: 'ani_deng', animation: 'deng', byNight: true, first: 4000, pause: [30_000, 60_000] },
];

/** Tickets for the scouts. */
const SCOUT_TICKETS = [item.drawTicket, item.tenDrawTicket];

/** What a ranking of the arcade earned. */
interface ArcadeReward {
  /** When it was earned. */
  tm: number;
  is_get: number;
}

/** The town: day and night, cars, people, and bubbles over houses where something waits. */
export class HudTown extends HudPart {
  /** Also read by what moves in the streets. */
  private _is_night = false;
  private carStep = 0;
  private readonly guests = GUESTS.map((guest) => ({
    ...guest,
    left: guest.first,
    view: this.view[guest.scene],
    timeline: (this.view[guest.scene] as unknown as Record<string, Timeline>)[guest.animation],
  }));

  constructor(hud: HudMainPage, app: GameApp) {
    super(hud, app);
    for (const { view, timeline } of this.guests) {
      view.visible = false;
      this.scope.on(timeline, 'complete', () => void (view.visible = false));
    }
  }

  changeDay(): void {
    const hour = townHour(this.now);
    this._is_night = hour === 1;
    this.view.image_back.skin = `ui/hud/hud${hour}.jpg`;
    for (const name of SIGHTS) {
      const sight = this.view[name] as Picture;
      const skin = sight.skin.replace(/[12](?=\.\w+$)/, `${hour}`) as Skin;
      if (skin !== sight.skin) sight.skin = skin;
    }
  }

  // ---- What moves ---------------------------------------------------------------------------------------------------------

  updataAni(): void {
    for (const name of ['yxzx', 'reqiqiu', 'chuan'] as const) this.view[name].play({ loop: true });
    this.updataCar();
  }

  updataCar(): void {
    for (const { name } of DRIVES) this.view[name].stop();
    const { name, loop } = DRIVES[this.carStep];
    this.view[name].play({ loop });
    this.carStep = (this.carStep + 1) % DRIVES.length;
  }

  /** Lets people and lamps come when it is their time. */
  updateGuests(elapsed: number): void {
    for (const guest of this.guests) {
      if (guest.left > 0) guest.left -= elapsed;
      else if (guest.byNight === this._is_night) {
        guest.view.visible = true;
        guest.timeline.play({ loop: guest.byNight });
        guest.left = MathU.randomRange(...guest.pause);
      } else if (guest.view.visible) {
        guest.view.visible = false;
        guest.timeline.stop();
      }
    }
  }

  // ---- Bubbles ------------------------------------------------------------------------------------------------------------

  private showBubble(bubble: component.HudT_qpUI, on: boolean): void {
    if (bubble.visible === on) return;
    bubble.visible = on;
    if (on) bubble.qipao.play({ loop: true });
    else bubble.qipao.stop();
  }

  private isOpen(system: keyof typeof systems): boolean {
    return this.app.guideMgr.isSysOpen(systems[system]);
  }

  /** A scout can be sent, and whoever they find has a place. */
  XingTanTiShi(): void {
    const { itemMgr, starMgr, isH5Platform, passExamine, isDebug } = this.app;
    // Where there are videos, the free draw of the day is for one of them.
    const free = (isH5Platform || passExamine || isDebug) && adsLeft(FREE_DRAW, this.player.GetAdLimitCount(FREE_DRAW - 1)) > 0;
    this.showBubble(
      this.view.img_tishi_star,
      this.isOpen('SYS_OPEN_XINGTAN') && !starMgr.isFull && (free || SCOUT_TICKETS.some((ticket) => itemMgr.getItemCount(BAG_TYPE_PACK, ticket) > 0)),
    );
  }

  /** The arcade can be played, or has a reward of the last day. */
  YouXiZhongXinTiShi(): void {
    const reward = readRecord<ArcadeReward>(this.player.GetYxzxRankReward());
    const earned = !!reward?.tm && reward.is_get === 0 && this.now > reward.tm && this.now < reward.tm + Sync.DAY_SECONDS;
    this.showBubble(
      this.view.img_game_tip,
      this.isOpen('SYS_OPEN_GAME_CENTER') && (earned || this.app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.arcadeTicket) > 0),
    );
  }

  marketPoint(): void {
    const { marketMgr } = this.app;
    this.showBubble(this.view.img_market_point, marketMgr.getMarketState() || marketMgr.isSponsorAward());
  }

  /** The studio can rise: that shows at its plate. */
  stageTip(): void {
    this.showBubble(this.view.img_stage_tip, this.app.filmMgr.isCanUp);
  }

  tonggaotipCtr(): void {
    this.showBubble(this.view.img_telltip, tongGaoTops(this.app));
  }
}
