import { managed } from './managed';

/** The award nights, and the queue of pages that open by themselves when the player has time for them. */
export class PJPresentMgr extends managed() {
  /** The player does not want to hear of the next city block until another film is done. */
  ignoreJqup = false;

  /** What the queue has shown and waits for; 0 = nothing. */
  private popStatus = 0;

  /** Shows the next page of the queue, unless another one is open. */
  checkPopStatus(): void {
    const { guideMgr, stageMgr, uiRoot } = this._app;
    if (this.popStatus || !guideMgr.is_over || uiRoot.general.isHavePage) return;
    this.popStatus = stageMgr.checkAwardExist();
  }

  /** The page of the queue is done. */
  resetPopStatus(): void {
    this.popStatus = 0;
    this.checkPopStatus();
  }
}
