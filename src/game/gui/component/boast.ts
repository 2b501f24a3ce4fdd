import type { Button, Node } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import { EffectMgr } from '../../managers/EffectMgr';
import type { PageScope } from '../base/PageScope';
import { AnimationFrame } from './AnimationFrame';
import { tellFriends } from './earn';
import { LiHuaEffect } from './LiHuaEffect';

/** Tip: friends know now. */
export const SHARED = 223;

/** A light that runs around a button for telling friends. */
export function addShareGlow(button: Button): void {
  button.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_SHARE, true), { x: button.width / 2, y: button.height / 2, blendMode: 'add' })).play(true);
}

export interface Boast {
  view: Node;
  button: Button;
  /** The kind of card that friends get. */
  share: number;
  /** Milliseconds until the button shows. */
  delay: number;
}

/** Lets the player tell friends of something great, where there are some. Once they know, there are fireworks. */
export function boast(app: GameApp, scope: PageScope, { view, button, share, delay }: Boast): void {
  button.visible = false;
  if (!app.havaShareApi || !(app.isDebug || app.passExamine)) return;
  addShareGlow(button);
  scope.after(delay, () => void (button.visible = true));
  scope.click(button, () =>
    tellFriends(app, share, () => {
      if (!scope.open) return;
      button.visible = false;
      app.uiRoot.topUnder.showTipById(SHARED);
      view.addChild(new LiHuaEffect()).Play();
    }),
  );
}
