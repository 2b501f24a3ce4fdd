import type { Source } from '../../base/Scope';
import type { GameApp } from '../../GameApp';
import type { GameScope } from '../gui/base/GameScope';
import { PAGE_OPEN_CLOSE } from '../gui/base/pageEvents';
import type { PJPresentMgr } from './PJPresentMgr';

/** Milliseconds without a page until the player has time: pages of a film follow each other, and some only when the server has answered. */
const QUIET = 500;
/** Looks for which the queue waits until the award night is known. */
const NIGHT_PATIENCE = 20;

/** The queue waits for nothing. Whoever else opens one of its pages has a number of their own for it. */
export const IDLE = 0;
/** The words of the award night lie over everything. */
export const NIGHT_SHOWN = 1;
/** The invitation to an award is open, or the award night. */
export const INVITED = 2;

/** Pages that open by themselves when the player has time for them, one at a time and in this order. */
export class PopUpQueue {
  /** The page that has to be done before the next one comes. */
  status = IDLE;
  /** The player does not want to hear of the next city block until another film is done. */
  ignoreJqup = false;
  /** Looks that the queue has waited for the award night. */
  stageUpDelay = 0;

  /** The first step that shows something, or waits, ends a look. */
  private readonly steps: readonly (() => unknown)[] = [
    () => this.awards.checkOscarPop(),
    () => this.awards.isNight && this.stageUpDelay < NIGHT_PATIENCE && ++this.stageUpDelay,
    () => !this.awards.ignorePjPop && this.awards.checkOpenPresentPage(),
    () => (this.status = this.app.stageMgr.checkAwardExist()),
    () => !this.ignoreJqup && (this.status = this.app.filmMgr.openStageLevelUp()),
    () => this.awards.hasShot && !this.app.dailyPages.isChallengeKnown && this.app.uiRoot.checkPvePop(),
    () => this.app.uiRoot.checkTodayAim(),
  ];

  constructor(
    private readonly app: GameApp,
    private readonly awards: PJPresentMgr,
  ) {}

  /** Looks whenever a page has opened or closed, and the player has nothing else before them. */
  follow(scope: GameScope): void {
    scope.on(this.app.uiRoot as unknown as Source, PAGE_OPEN_CLOSE, () => scope.after(QUIET, this.goOn));
  }

  /** Shows the next page, unless another one is open. */
  look(): void {
    const { guideMgr, uiRoot } = this.app;
    if (!this.status && guideMgr.is_over && !uiRoot.general.isHavePage) this.steps.some((step) => step());
  }

  /** However the player has left the page that the queue waits for, it goes on. */
  private readonly goOn = (): void => {
    if (this.status !== NIGHT_SHOWN && !this.app.uiRoot.general.isHavePage) this.status = IDLE;
    this.look();
  };
}
