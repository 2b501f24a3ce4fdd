import type { Button } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import { SHARE_SUBTYPE_NORMAL, SHARE_TYPE_NORMAL } from '../../../platform/shares';
import { L } from '../../../utils/L';
import type { PageScope } from '../base/PageScope';
import type { TextId } from '../../../ui/names';

const TO_THE_END = 141;

/** Whoever tries the game out in a browser has nobody to tell and nothing to watch: it counts at once. */
const isTrial = ({ isDebug, wxTool }: GameApp): boolean => isDebug && !wxTool.hasVideos;

/** Tells friends by a card of a kind. */
export function tellFriends(app: GameApp, share: number, done: () => void): void {
  const { wxTool } = app;
  if (isTrial(app)) done();
  else wxTool.shareFriend(SHARE_TYPE_NORMAL, share, '', done);
}

/** How something is earned. */
export interface Way {
  /** What the video is watched for. */
  unit: string;
  /** The kind of card that friends get. */
  share?: number;
  /** Who has to wait for the video, and says so, if it has words: texts for meanwhile and for afterwards. */
  button?: Button;
  words?: readonly [meanwhile: TextId, afterwards: TextId];
}

/** Who pays tells a friend; the others watch a video, or tell a friend where there is none. Then it counts. */
export function earn(app: GameApp, done: () => void, { unit, share = SHARE_SUBTYPE_NORMAL, button, words }: Way): void {
  const { wxTool, uiRoot, player, passExamine } = app;
  if (isTrial(app)) return done();
  const tell = (): void => tellFriends(app, share, done);
  if ((passExamine && player?.getIsFuFei()) || !wxTool.hasVideos) return tell();
  const wait = (waits: boolean): void => {
    // The page may be closed by now.
    if (!button || button.destroyed) return;
    button.disabled = waits;
    if (words) button.label = L.GetLang(words[waits ? 0 : 1]);
  };
  const isComing = wxTool.showAdVideo(
    unit,
    () => {
      wait(false);
      tell();
    },
    (watched) => {
      wait(false);
      if (watched) done();
      else if (watched === false) uiRoot.topUnder.showTip(L.GetLang(TO_THE_END));
    },
  );
  if (isComing) wait(true);
}

/** Earns one of the free rewards that a day has of a kind, which is a row of `tb_ad_award`. A double tap takes only one of them. */
export function earnOne(app: GameApp, scope: PageScope, kind: number, way: Way, [first, second]: readonly [number, number] = [0, 0]): void {
  if (scope.accepts()) earn(app, () => scope.take(() => app.network.call_ad_award(kind, first, second)), way);
}
