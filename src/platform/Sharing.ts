import { MathU } from '../utils/MathU';
import { L } from '../utils/L';
import { StringU } from '../utils/StringU';
import { Vesion } from '../utils/Vesion';
import { Template } from '../game/data/Template';
import { platform, type Banner, type RewardedVideo } from './Platform';
import { PlatformServices } from './PlatformServices';
import { settings } from './settings';
import { SHARE_SUBTYPE_NORMAL, SHARE_TYPE_NORMAL, SHARE_TYPE_RECHARGE_HELP, type ShareRecord } from './shares';

/** Milliseconds that somebody needs at least to send a card to a friend. Platforms don't tell whether they did. */
const TELLING = 2000;
/** Milliseconds until a video is asked for. */
const VIDEO = 200;
/** Milliseconds in which a second request is taken for a nervous finger. */
const NERVOUS = 500;

const FAILED = 622;
const TITLE = 632;
const [TOO_OLD, USED_UP] = [629, 991] as const;
/** What a friend gets to see when nobody has written a card for it. */
const PICTURE = 'share3.jpg';

/** Platforms tell of a failure twice; the listener for errors has it. */
const quietly = (step: Promise<unknown> | void): void => void step?.catch(() => {});

/** What a player tells friends, and watches, to get something for it. */
export abstract class Sharing extends PlatformServices {
  /** What videos are watched for. Who sells advertising knows each place by a name of its own. */
  static readonly VIDEO_IOS_ID = settings.VIDEO_IOS_ID;
  static readonly VIDEO_EXPLORE_ID = settings.VIDEO_EXPLORE_ID;
  static readonly VIDEO_ZUOPIN_ID = settings.VIDEO_ZUOPIN_ID;
  static readonly VIDEO_COMMON_ID = settings.VIDEO_COMMON_ID;

  /** The share that was begun and not judged yet: when it began, and what it brings. */
  private share: { begun: number; done?: () => void } | undefined;

  /** Clock time before which no further video is asked for. */
  private _video_time = 0;
  /** The only one there is: platforms give a program one for its whole life. */
  private adVideo: RewardedVideo | undefined;
  private isAdVideoLoaded = false;
  /** A video plays, or shall play as soon as it is there. */
  private isAdVideoShow = false;
  /** Whether the player had muted the music before the video. */
  private _isMute = false;
  private forgetVideo = (): void => {};
  private bananerBtn: Banner | undefined;

  /** Offers friends a card about something in the game. Who comes back after long enough counts as having sent it. */
  shareFriend(type = SHARE_TYPE_NORMAL, subType = SHARE_SUBTYPE_NORMAL, more = '', done?: () => void, failed?: () => void): void {
    const { player, clock, uiRoot } = this._app;
    const current = platform();
    if (!player) return;
    if (!current.shareAppMessage) return uiRoot.topUnder.showTip(L.GetLang(FAILED));
    const { title, url } = this.cardFor(type, subType, more);
    this.share = { begun: clock.time, done };
    current.shareAppMessage({
      title,
      imageUrl: Vesion.formatURL(`share/${url}`),
      query: `type=${type}&sub_type=${subType}&guid=${player.getGuid()}${more}`,
      fail: failed,
    });
  }

  private cardFor(type: number, subType: number, more: string): { title: string; url: string } {
    const { shareList = [], loginInfo } = this._app;
    const cards = shareList.filter((card) => card.type === type && card.sub_type === subType);
    const { des, url } = cards[MathU.randomRange(0, cards.length - 1)] ?? { des: L.GetLang(TITLE), url: PICTURE };
    const title = des.replace('[sid]', `s${loginInfo.server?.id ?? ''}`);
    const product = type === SHARE_TYPE_RECHARGE_HELP && Template.getRechargeTempById(Number(this.parseUrlParameterToObj(more).recharge_id));
    return { title: product ? StringU.substitute(title, product.name) : title, url };
  }

  /** The player is back: a share that took its time counts. Whoever opened a link meanwhile has done something else. */
  protected judgeShare(byLink: boolean): void {
    const { share } = this;
    this.share = undefined;
    if (!share || byLink) return;
    if (this._app.clock.time - share.begun > TELLING) share.done?.();
    else this._app.uiRoot.topUnder.showTip(L.GetLang(FAILED));
  }

  /** Says what players send who share the game by the platform's own menu. */
  onShareAppMessage(): void {
    const card = this._app.shareList?.findLast(({ id }: ShareRecord) => id === 0);
    if (card) platform().onShareAppMessage?.(() => ({ title: card.des, imageUrl: Vesion.formatURL(`share/${card.url}`), query: '' }));
  }

  // ---- Advertising ----------------------------------------------------------------------------------------------------------

  /** There is something to watch. */
  get hasVideos(): boolean {
    return !!platform().createRewardedVideoAd;
  }

  /**
   * Shows a video, unless one was asked for a moment ago: then it returns false, and nothing follows.
   * `none` runs when there is none to be had; `closed` hears whether it was watched to its end, or nothing when the player can't do anything for it today.
   */
  showAdVideo(unit: string, none?: () => void, closed?: (watched?: boolean) => void, started?: () => void): boolean {
    const { clock } = this._app;
    if (clock.now < this._video_time) return false;
    this._video_time = clock.now + NERVOUS;
    clock.once(this, VIDEO, () => this.playVideo(unit, none, closed, started));
    return true;
  }

  private playVideo(unit: string, none?: () => void, closed?: (watched?: boolean) => void, started?: () => void): void {
    const { _app: app } = this;
    if (!this.hasVideos) {
      this.showTips(L.GetLang(TOO_OLD));
      return closed?.();
    }
    this.forgetVideo();
    const video = (this.adVideo ??= this.openVideo(unit));
    const end = (): void => {
      this.forgetVideo();
      // Also after a failure: the music would be gone for good.
      if (this.isAdVideoShow) app.mutedMusic = this._isMute;
      this.isAdVideoShow = false;
    };
    const onError = (): void => {
      end();
      if (app.passExamine) return none?.();
      app.uiRoot.topUnder.showTip(L.GetLang(USED_UP));
      closed?.();
    };
    const onClose = (result?: { isEnd?: boolean; isEnded?: boolean }): void => {
      end();
      closed?.(!result || !!result.isEnd || !!result.isEnded);
    };
    this.forgetVideo = () => {
      video.offError(onError);
      video.offClose(onClose);
      this.forgetVideo = () => {};
    };
    video.onError(onError);
    video.onClose(onClose);
    if (!this.isAdVideoShow) this._isMute = app.mutedMusic;
    this.isAdVideoShow = app.mutedMusic = true;
    quietly(video.load());
    if (this.isAdVideoLoaded) quietly(video.show());
    started?.();
  }

  /** The first video shows when it has loaded. */
  private openVideo(adUnitId: string): RewardedVideo {
    const video = platform().createRewardedVideoAd!({ adUnitId });
    const onLoad = (): void => {
      video.offLoad(onLoad);
      this.isAdVideoLoaded = true;
      if (this.isAdVideoShow) quietly(video.show());
    };
    video.onLoad(onLoad);
    return video;
  }

  /** Shows a strip of advertising at the lower edge. @public */
  getBanner(): void {
    this.bananerBtn?.hide();
    this.bananerBtn?.destroy();
    const { innerWidth: width, innerHeight: height } = globalThis;
    const notch = this._app.main.onIPhoneX ? 30 : 0;
    const banner = (this.bananerBtn = platform().createBannerAd?.({ adUnitId: settings.BANNER, style: { left: 0, top: height - (notch ? 110 : 60), width } }));
    const onLoad = (): void => {
      const { realWidth = width, realHeight = 0 } = banner!.style;
      banner!.style.top = height - notch - (realHeight > 100 ? 90 : realHeight);
      banner!.style.left = (width - realWidth) / 2;
      banner!.show();
      banner!.offLoad(onLoad);
    };
    banner?.onLoad(onLoad);
  }
}
