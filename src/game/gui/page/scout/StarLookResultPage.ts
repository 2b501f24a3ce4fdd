import type { component, T_HDJLUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { ITEM_TYPE_STAR } from '../../../object/ItemField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { PageDef } from '../../PageDef';

/** Milliseconds from one card to the next. */
const CALM = 200;
/** The same after a tap of somebody who can't wait. */
const FAST = 100;
/** Milliseconds until the first card turns up. */
const PLACING = 100;
/** Milliseconds in which a card grows. */
const GROWTH = 100;

/** Where one card lies in the band of cards, and where ten do. */
const ALONE = [344, 168] as const;
const _cardPosArray = Array.from({ length: 10 }, (_, card) => [94 + (card % 5) * 133, card < 5 ? 82 : 250] as const);
/** One card alone is shown larger. */
const CLOSE_UP = 1.7;
/** From this quality on a card shines. */
const SHINING = 5;

/** Who celebrates what was found. */
const SCOUT = 'zhuli';

/** What scouts brought home: card after card turns up, and every star steps into the light. */
export class StarLookResultPage extends Page<T_HDJLUI> {
  protected override scene = 'T_HDJLUI' as const;
  /** The stars who come in between show at once. */
  protected override _asset = [atlas('xingtanzhongxin'), atlas('qianyuemingxing')];

  /** What was drawn, as pairs of item and count. */
  private dropIdArray: readonly number[] = [];
  /** The next card to turn up, and how many there are. */
  private curShowCradId = 0;
  private numCard = 0;
  private _CardShowTIme = CALM;
  /** It waits for the page of a star, or all cards are shown. */
  private isStop = true;
  private readonly fireworks = new LiHuaEffect();

  override init(): void {
    super.init();
    const { view } = this;
    view.addChild(this.fireworks);
    this.place();
  }

  override onOpen(): void {
    super.onOpen();
    const { txt_close, image_scout } = this.view;
    txt_close.visible = false;
    image_scout
      .addChild(new AvatarUIShow(this._app))
      .loadSkeleton(0, image_scout.width / 2, image_scout.height, { figure: SCOUT, scale: 0.9, action: AvatarUIShow.POSE });
    this.fireworks.Play(false);
  }

  /** Shows what was drawn. */
  setData(found: readonly number[]): void {
    this.dropIdArray = found;
    this.numCard = found.length / 2;
    this.curShowCradId = 0;
    this.place();
    this.scope.after(PLACING, () => this.GoCardAim());
  }

  /** Goes on with the next card. */
  GoCardAim(): void {
    this.isStop = false;
    this.scope.clear(this.turnNext);
    this.scope.every(this._CardShowTIme, this.turnNext);
  }

  /** Cards come at their usual pace again. */
  cardShowTimeResert(): void {
    this._CardShowTIme = CALM;
  }

  /** A tap hurries the cards; when the last one is there it closes the page. */
  override close(): void {
    if (!this.isOpened || !this.view || this.isComplete) return super.close();
    this._CardShowTIme = FAST;
    if (!this.isStop) this.GoCardAim();
  }

  private get isComplete(): boolean {
    return this.curShowCradId >= this.numCard && (this.cards[this.numCard - 1]?.scaleX ?? 1) === 1;
  }

  private get cards(): component.T_HDJL_TUI[] {
    const { view } = this;
    return numbered(view, 'box_');
  }

  private place(): void {
    const { box_cards } = this.view;
    const alone = this.numCard === 1;
    this.cards.forEach((card, index) => {
      card.setScale(0);
      const [x, y] = alone ? ALONE : _cardPosArray[index];
      card.moveTo(x, y);
    });
    if (!alone) return;
    // The card lies in the middle of the band, whatever its size.
    box_cards.setScale(CLOSE_UP);
    box_cards.moveTo(box_cards.width / 2 - ALONE[0] * CLOSE_UP, box_cards.y + box_cards.height / 2 - ALONE[1] * CLOSE_UP);
  }

  private readonly turnNext = (): void => {
    if (this.isStop) return;
    if (this.curShowCradId >= this.numCard) {
      this.isStop = true;
      this.scope.clear(this.turnNext);
      return;
    }
    const index = this.curShowCradId++;
    const [id, count] = this.dropIdArray.slice(2 * index);
    const item = Template.getItemTempById(id);
    const isStar = item?.type === ITEM_TYPE_STAR;
    const card = this.cards[index];
    if (item) this.fill(card, item, isStar ? 1 : count);
    this.isStop = isStar;
    this._app.playSound('sounds/tick.wav');
    this.scope.tween(card, { scaleX: 1, scaleY: 1 }, GROWTH, {
      ease: 'sineOut',
      end: () => {
        this.view.txt_close.visible = this.isComplete;
        if (isStar) this.introduce(item.pos, count);
      },
    });
  };

  private fill(card: component.T_HDJL_TUI, { quality, icon, name }: NonNullable<ReturnType<typeof Template.getItemTempById>>, count: number): void {
    card.image_q.skin = quality >= 1 && quality <= 6 ? `${Path.ui}tongyong/pzk_${quality}.png` : '';
    card.image_head.skin = `${Path.icon}${icon}.png`;
    card.txt_name.text = name;
    card.txt_num.text = EnumToString.sampleNum(count);
    card.img_glow.visible = quality >= SHINING;
  }

  /** Opens the page of a star, who is new when they count as one. */
  private introduce(star: number, count: number): void {
    const shown = this._app.uiRoot.general.open(PageDef.STAR_LOOK_FIND_STAR, (page) => page.setData(star, count === 1 ? 0 : 1), { previous: this.view });
    if (!shown) this.GoCardAim();
  }
}
