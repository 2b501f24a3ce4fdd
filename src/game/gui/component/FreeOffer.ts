import type { GameApp } from '../../../GameApp';
import type { Button, CheckBox, Label, Node } from '../../../engine';
import { WXTool } from '../../../platform/WXTool';
import { L } from '../../../utils/L';
import { adsLeft } from '../../data/shop/moneyRules';
import type { PageScope } from '../base/PageScope';
import { earnOne, type Way } from './earn';
import { TweenBtnEff } from './TweenBtnEff';

const [SHARE, WATCH] = [742, 740] as const;
/** What the button says while a video comes, and afterwards. */
const WORDS: Way['words'] = [971, 741];

export interface FreeOfferOptions {
  /** The free reward: a row of `tb_ad_award`. */
  kind: number;
  /** Takes it. */
  share: Button;
  /** Chooses between that button and the one that pays. */
  tick: CheckBox;
  buy: Node;
  /** What the video is watched for. */
  unit?: string;
  /** Says on the button what the player does for it, where its own label does not. */
  caption?: Label;
  /** A control that makes room for the tick, and where it stands with and without it. */
  limit?: { control: Node; beside: number; alone: number };
  /** What the request says besides the kind. */
  reserve?: () => readonly [number, number];
}

/** Lets the player have so many times a day for nothing what a dialog sells. */
export class FreeOffer {
  constructor(
    private readonly app: GameApp,
    scope: PageScope,
    private readonly options: FreeOfferOptions,
  ) {
    const { kind, share, tick, unit = WXTool.VIDEO_EXPLORE_ID, reserve } = options;
    scope.tap(share, () => {
      TweenBtnEff.BtnTweenTwo(share);
      earnOne(app, scope, kind, { unit, button: share, words: share.label ? WORDS : undefined }, reserve?.());
    });
    scope.on(tick, 'change', () => this.choose());
    this.refresh();
  }

  /** Looks whether the day has one left: after every change of what the dialog shows. */
  refresh(): void {
    const { kind, share, tick, caption, limit } = this.options;
    const { havaShareApi, passExamine, player } = this.app;
    const pays = passExamine && player?.getIsFuFei();
    if (caption) caption.text = L.GetLang(pays ? SHARE : WATCH);
    else if (pays) share.label = L.GetLang(SHARE);
    tick.visible = tick.selected = havaShareApi && adsLeft(kind, player?.GetAdLimitCount(kind - 1) ?? 0) > 0;
    if (limit) limit.control.x = tick.visible ? limit.beside : limit.alone;
    this.choose();
  }

  private choose(): void {
    const { share, tick, buy } = this.options;
    share.visible = tick.visible && tick.selected;
    buy.visible = !share.visible;
  }
}
