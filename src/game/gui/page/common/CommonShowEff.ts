import { Label, Node, Particles, Picture, Tween } from '../../../../engine';
import type { ParticleFile } from '../../../../engine/particleFormat';
import { device } from '../../../../platform/device';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { pairsOf } from '../../../data/pairs';
import { AssetsLoader } from '../../../data/AssetsLoader';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { RefAsset } from '../../../data/RefAsset';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Overlay } from '../../base/Overlay';
import { atlas } from '../../base/Page';
import { balanceOf } from '../../component/balance';
import { DisplayU } from '../../component/DisplayU';
import { PageDef } from '../../PageDef';
import type { FlightOptions, FlightPoint } from '../../TopUI';
import { MoneyCounters } from './MoneyCounters';

interface Point {
  x: number;
  y: number;
}

const TYPE_GET_MONEY = 0;
const TYPE_USE_MONEY = 1;
const TYPE_GET_MONEY2 = 2;

const EXPERIENCE = 9;
/** Counters of the main screen, by what flies to them; and where everything else goes. */
const COUNTERS: Record<number, FlightPoint> = { 1: { x: 358, y: 77, edge: 'top' }, 2: { x: 358, y: 32, edge: 'top' }, 3: { x: 58, y: 58, edge: 'top' } };
const ELSEWHERE: FlightPoint = { x: 390, y: 83, edge: 'top' };
/** The middle of the screen. */
const MIDDLE = { x: 360, y: 640 };
/** The button of the main screen that has the bag. */
const BAG: FlightPoint = { x: 690, y: 1080, edge: 'bottom' };

/** The sparks behind whatever flies. */
const TRAIL = 'lizi/LiZi_1.part';

/** Money is heard when it arrives. */
const MONEY: readonly number[] = [item.diamonds, item.dollars];
const ARRIVED = 'sounds/coin.wav';

/** From this count on money flies in a swarm. */
const MANY = 5;
/** Size of an icon beside a number. */
const SMALL = 38;
/** Size of money. */
const COIN = 50;
/** Size of other things. */
const THING = 89;

/** Lets what was won or spent be seen, over all pages: money flies to its counter, things fly into the bag. It is open as long as the player is in the game. */
export class CommonShowEff extends Overlay<Node> {
  /** Money that was won, money that was spent, and money that flies only where it is told to. */
  static readonly TYPE_GET_MONEY = TYPE_GET_MONEY;
  static readonly TYPE_USE_MONEY = TYPE_USE_MONEY;
  static readonly TYPE_GET_MONEY2 = TYPE_GET_MONEY2;

  /** Holds the mark of what was spent last. */
  private readonly spent = new Node();
  /** The bag, while something flies into it. */
  private readonly bag = Object.assign(new Picture('ui/hud/btn_gd.png'), { anchorX: 0.5, anchorY: 0.5, visible: false });
  /** Flights into the bag that are under way. */
  private packing = 0;
  /** Holds the icons of items, which nearly every page shows, and the sparks. */
  private readonly files = new AssetsLoader();
  private sparks: ParticleFile | undefined;
  private counters: MoneyCounters | undefined;

  override init(): void {
    const view = this.createView(Object.assign(new Node(), { width: 720, height: 1280, noInput: true }));
    view.addChild(this.spent, this.bag);
    // Above the page of what was won as well, which would darken it.
    this._app.uiRoot.addChild(view);
  }

  override onOpen(): void {
    super.onOpen();
    this.scope.holdSound(ARRIVED);
    this.counters = new MoneyCounters(this._app, this.scope, this.view);
    // Phones that are busy enough without them go without sparks.
    const trail = device.onIOS || device.onPC ? [TRAIL, atlas('lizi')] : [];
    const load = (): void =>
      this.files.load([atlas('items'), ...trail], () => (this.sparks = (RefAsset.Get(TRAIL, false)?.file as ParticleFile | null) ?? undefined));
    this._app.main.loader.whenIdle(() => this.scope.open && load());
    this.scope.add(() => this.files.clear());
  }

  /** Shows money that was won or spent, as pairs of item and count. */
  setData(pairs: readonly number[], type: number, from: FlightPoint, { to, done, duration = 1500 }: FlightOptions = {}): void {
    if (!this._view) return;
    const start = this.pointOf(from, -30, 40);
    if (type === TYPE_USE_MONEY) this.reduceEff(pairs[0], pairs[1] ?? 1, start);
    else this.flyMoney(pairs, start, (id, count) => this.pointOf(to ?? (type === TYPE_GET_MONEY ? this.counterOf(id, count, duration) : ELSEWHERE)), duration);
    done?.();
  }

  /** Where somebody sees that it has arrived: on the main screen, on the page in front, or in a purse that comes in for it. */
  private counterOf(id: number, count: number, flight: number): FlightPoint {
    const { _app: app, counters } = this;
    if (!MONEY.includes(id) || !app.uiRoot.general.isHavePage) return COUNTERS[id] ?? ELSEWHERE;
    return balanceOf(app, id) ?? counters!.expect(id, count, flight);
  }

  /** Lets things fly into the bag. The callback runs when it has swallowed them. */
  setDataToPack(pairs: readonly number[], from: FlightPoint, done?: (() => void) | null): void {
    if (!this._view || !pairs.length) return;
    const { bag, scope } = this;
    const end = this.pointOf(BAG);
    this.packing++;
    Tween.stop(bag);
    Object.assign(bag, end, { visible: true, alpha: 1, scaleX: 1, scaleY: 1 });
    this.flyThings(pairs, from, end, () => {
      if (--this.packing === 0) scope.tween(bag, { alpha: 0, scaleX: 0, scaleY: 0 }, 400, { ease: 'quartIn' });
      if (done) scope.after(400, done);
    });
  }

  /** Lets things fly somewhere else. */
  setDataToPos(pairs: readonly number[], from: FlightPoint, end: FlightPoint, done?: (() => void) | null): void {
    if (this._view && pairs.length) this.flyThings(pairs, from, this.pointOf(end), () => done?.());
  }

  private flyMoney(pairs: readonly number[], start: Point, endOf: (id: number, count: number) => Point, duration: number): void {
    const icons = (pairs[1] ?? 1) >= MANY ? MANY : 1;
    if (pairsOf(pairs).some(([id]) => MONEY.includes(id))) this.scope.after(duration, this.ring);
    for (const [id, count] of pairsOf(pairs)) {
      const end = endOf(id, count);
      this.addTrail(start, end, duration);
      for (let icon = 0; icon < icons; icon++) this.scope.after(50 + 120 * icon, () => this.fly(id, COIN, start, end, duration, () => this.landed(id)));
    }
  }

  private flyThings(pairs: readonly number[], from: FlightPoint, end: Point, done: () => void): void {
    const start = this.pointOf(from);
    this.addTrail(start, end, 1000);
    pairsOf(pairs).forEach(([id], place, { length }) => {
      const isLast = place === length - 1;
      this.scope.after(100 + 100 * place, () => this.fly(id, THING, start, end, 1000, () => void (isLast && done())));
    });
  }

  private fly(id: number, size: number, start: Point, end: Point, duration: number, landed: () => void): void {
    const icon = this.view.addChild(iconOf(id, size));
    icon.moveTo(start.x, start.y);
    this.scope.tween(icon, { x: end.x, y: end.y }, duration, {
      ease: 'sineOut',
      end: () => {
        icon.destroy();
        landed();
      },
    });
  }

  /** Lets sparks run the same way, below the icons. */
  private addTrail(start: Point, end: Point, duration: number): void {
    if (!this.sparks) return;
    const trail = this.view.addChildAt(new Particles(this.sparks), 0);
    trail.moveTo(start.x, start.y);
    trail.start();
    trail.on('end', () => trail.destroy());
    this.scope.tween(trail, { x: end.x, y: end.y }, duration, { ease: 'sineOut', end: () => trail.stop() });
  }

  /** Once for whatever arrives together. */
  private readonly ring = (): void => this._app.playSound(ARRIVED);

  private landed(id: number): void {
    if (id === item.dollars) this._app.uiRoot.HUD.getPage(PageDef.HUD_PAGE as number)?.dollarEff?.();
  }

  /** Marks what was spent: its icon and how much, sinking a little. */
  private reduceEff(id: number, count: number, start: Point): void {
    const { spent } = this;
    Tween.stop(spent);
    const empty = (): void => [...spent.children].forEach((child) => child.destroy());
    empty();
    const label = Object.assign(new Label(`-${EnumToString.sampleNum(count)}`), {
      x: 20,
      y: -15,
      fontSize: 28,
      bold: true,
      color: TeaStyle.COLOR_RED,
      stroke: 4,
      strokeColor: TeaStyle.COLOR_WHITE,
    });
    spent.addChild(iconOf(id, SMALL), label);
    spent.moveTo(start.x, start.y);
    this.scope.tween(spent, { y: start.y + 50 }, 500, { ease: 'sineOut', end: empty });
  }

  /** A place in the coordinates of all views. Of a control it is the middle, moved if wished. */
  private pointOf(place: FlightPoint, aside = 0, below = 0): Point {
    // Its page may have closed while the server was asked.
    if (place instanceof Node && !place.onStage) return MIDDLE;
    if (place instanceof Node) {
      const { x, y } = DisplayU.targetToPageView(place, { x: place.width / 2 + aside, y: place.height / 2 + below });
      return { x, y };
    }
    const { top_offsetY: top, bottom_offsetY: bottom } = this._app;
    return { x: place.x, y: place.y + (place.edge === 'top' ? -top : place.edge === 'bottom' ? bottom : 0) };
  }
}

/** The icon of an item; nothing to be seen for 0. */
function iconOf(id: number, size: number): Picture {
  const name = id === EXPERIENCE ? 'item_9' : Template.getItemTempById(id)?.icon || 'item_1';
  return Object.assign(new Picture(`${Path.icon}${name}.png`), { width: size, height: size, anchorX: 0.5, anchorY: 0.5, alpha: id ? 1 : 0 });
}
