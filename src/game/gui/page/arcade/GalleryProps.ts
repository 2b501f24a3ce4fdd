/*
 * Sells the freeze and the shotgun and shows how long they last. Each is a record in one list, and
 * the code walks through that list; isFrozen and isShotgun rely on the freeze being first. A click
 * only asks the server: the rest of the button, the sound and the alarm clock wait for its answer.
 * Whether a buff runs is worked out from the player's end times and the server clock, so update
 * has to be called every frame to keep the signs true.
 */
import { Tween, type Label, type Node, type Picture } from '../../../../engine';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { Protocols } from '../../../../hanlder/Protocols';
import type { GameApp } from '../../../../GameApp';
import type { component, YouXiZhongXinUI } from '../../../../ui';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { BAG_TYPE_PACK } from '../../../object/ItemField';
import { Path } from '../../../PathConst';
import { createView } from '../../base/createView';
import type { PageScope } from '../../base/PageScope';
import { CoolGrid } from '../../component/CoolGrid';
import { CommonShowEff } from '../common/CommonShowEff';

const { OPRATE_YXZX, OPRATE_YXZX_BUY_BINGDONG_SUCCESS, OPRATE_YXZX_BUY_SANDAN_SUCCESS } = Operation_Fields;
const RESTS = 221;
const POOR = 19;
const HELD = '#c9d9ec';
/** Seconds in which a buff blinks before it ends. */
const LAST = 3;
/** So often a second it blinks. */
const BLINK = 1.2;
const GAP = 5;

interface Prop {
  item: number;
  price: number;
  /** Seconds that it lasts, and that its button rests. */
  lasts: number;
  rests: number;
  /**
   * The reason in the server's message which tells that this one was bought.
   */
  answer: number;
  button: CoolGrid;
  box: Node;
  label: Label;
  money: Picture;
  buff: component.YouXiZhongXinT_BuffUI;
  /**
   * The server second at which the buff ends, asked of the player at each call so that a new
   * purchase counts at once.
   */
  end(): number;
  use(): void;
}

/** The freeze and the shotgun: their buttons, and signs that tell how long they last. */
export class GalleryProps {
  private readonly props: Prop[];

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: YouXiZhongXinUI,
  ) {
    const { player, network } = app;
    const { stop_deplete, stop_CD, stop_bufftime, shotgun_deplete, shotgun_CD, shotgun_bufftime } = Template.getGame_configTempById(1);
    // place counts from 1, as the view's names do, while the list of props counts from 0.
    const make = (place: 1 | 2): Pick<Prop, 'button' | 'box' | 'label' | 'money' | 'buff'> => {
      const icon = view[`image_Icon${place}`];
      const button = new CoolGrid(app).init(icon);
      button.setIcon(`ui/youxizhongxin/tu_daoju${place}.png`);
      const buff = view.box_Buff.addChild(createView('component.YouXiZhongXinT_BuffUI'));
      buff.image_Icon.skin = `ui/youxizhongxin/tu_daoju${place}.png`;
      buff.visible = false;
      // Button and sign are made here and not by the view, so they have to be destroyed with the
      // scope.
      scope.add(() => {
        button.destroy();
        buff.destroy();
        icon.visible = true;
      });
      return { button, buff, box: view[`box_Prop${place}`], label: view[`label_Count${place}`], money: view[`image_Money${place}`] };
    };
    this.props = [
      {
        ...make(1),
        item: item.freeze,
        price: stop_deplete,
        lasts: stop_bufftime,
        rests: stop_CD,
        answer: OPRATE_YXZX_BUY_BINGDONG_SUCCESS,
        end: () => player!.GetYxzxPauseEndTm(),
        use: () => network.call_shooting_pause_game(),
      },
      {
        ...make(2),
        item: item.shotgun,
        price: shotgun_deplete,
        lasts: shotgun_bufftime,
        rests: shotgun_CD,
        answer: OPRATE_YXZX_BUY_SANDAN_SUCCESS,
        end: () => player!.GetYxzxShotgunEndTm(),
        use: () => network.call_shooting_shotgun(),
      },
    ];
    for (const prop of this.props) scope.click(prop.box, () => this.use(prop));
    // A purchase that worked is reported by this message too: type names the gallery, reason the
    // thing bought. Whatever matches neither prop is ignored.
    scope.message(Protocols.SMSG_OPERATION_FAILED, ({ type, reason }) => {
      const prop = type === OPRATE_YXZX && this.props.find(({ answer }) => answer === reason);
      if (!prop) return;
      prop.button.startCD(prop.rests * 1000, CoolGrid.CD_CIRCLE);
      this.announce(prop);
      app.playSound(prop.item === item.freeze ? 'sounds/ice.wav' : 'sounds/won.wav');
    });
    this.updatePropView();
  }

  get isFrozen(): boolean {
    return this.runs(this.props[0]);
  }

  get isShotgun(): boolean {
    return this.runs(this.props[1]);
  }

  /** What each costs: one that is held, or diamonds. */
  updatePropView(): void {
    const { itemMgr, player } = this.app;
    this.props.forEach(({ item: id, price, label, money }, place) => {
      const held = itemMgr.getItemCount(BAG_TYPE_PACK, id);
      // A held one is used before diamonds: with two in the bag it reads 2/1, with none it shows
      // the price.
      label.text = held ? `${held}/1` : `${price}`;
      // Red only when none is held and the diamonds do not reach.
      label.color = held || player!.GetDiamond() >= price ? HELD : TeaStyle.LIGHT_RED;
      money.skin = held ? `${Path.ui}youxizhongxin/item_${place + 1}.png` : `${Path.icon}item_1.png`;
    });
  }

  /** Nothing rests and nothing lasts any more. */
  clear(): void {
    for (const { button, buff } of this.props) {
      button.stopCD();
      buff.visible = false;
    }
  }

  /** One frame: how long they last, side by side. */
  update(): void {
    // Only running buffs take up room: the shotgun alone stands at 0, and beside the freeze at the
    // width of its sign plus 5.
    let x = 0;
    for (const prop of this.props) {
      const { buff, end } = prop;
      const left = end() - this.app.sync.serverTimeBys;
      buff.visible = left > 0;
      if (left <= 0) continue;
      buff.x = x;
      x += buff.width + GAP;
      buff.label_Time.text = Sync.getTimeShortStr3(left);
      // Swings between 0.5 and 1 in the last three seconds: at 2.5 left, 2.5 * 1.2 = 3 has no
      // fraction and gives 1; at 1.25 left, the fraction of 1.5 gives 0.5.
      buff.image_Icon.alpha = left > LAST ? 1 : 0.5 + Math.abs(((left * BLINK) % 1) - 0.5);
    }
  }

  /**
   * end is an arrow function, so it can be called apart from its prop.
   */
  private runs({ end }: Prop): boolean {
    return end() > this.app.sync.serverTimeBys;
  }

  private use(prop: Prop): void {
    const { uiRoot, itemMgr, player } = this.app;
    // A resting button is refused before prices are looked at, so the player is told of the rest
    // and not of missing diamonds.
    if (prop.button.isRun) return uiRoot.topUnder.showTipById(RESTS);
    const held = itemMgr.getItemCount(BAG_TYPE_PACK, prop.item);
    if (!held && player!.GetDiamond() < prop.price) return uiRoot.topUnder.showTipById(POOR);
    // Where the payment does not go through, its effect is not shown either.
    if (!this.scope.pay(prop.use)) return;
    uiRoot.top.moneyCommonEffect(held ? [prop.item, 1] : [item.diamonds, prop.price], CommonShowEff.TYPE_USE_MONEY, prop.box);
  }

  /** An alarm clock rings with the seconds, and shrinks into the row of those that last. */
  private announce({ lasts, buff }: Prop): void {
    const { scope, view } = this;
    const clock = view.box_PlayHud.addChild(createView('component.YouXiZhongXinT_DJSUI'));
    Object.assign(clock, { noInput: true, anchorX: 0.5, anchorY: 0.5, x: 360, y: 640 });
    clock.clip_PropTime.value = `${lasts}`;
    clock.naozhong.play();
    // The clock hangs in box_PlayHud and the sign in box_Buff, so the goal is carried over by way
    // of the stage.
    const goal = view.box_PlayHud.fromStage(view.box_Buff.toStage({ x: buff.x + 32, y: 32 }));
    scope.tween(clock, { x: goal.x, y: goal.y, scaleX: 0.1, scaleY: 0.1 }, 800, { ease: 'sineOut', delay: 1000, end: () => clock.destroy() });
    // For a scope that ends during the flight. The tween is stopped before the clock is destroyed,
    // and a clock that has already landed is left alone.
    scope.add(() => {
      Tween.stop(clock);
      if (!clock.destroyed) clock.destroy();
    });
  }
}
