import { Page } from './Page';

/** Holds the place of a page whose program is still on its way. Like every page that loads it can't be closed, only left. */
export class ComingPage extends Page {
  protected override _isPlayOCSound = false;

  /** It has nothing to show itself. */
  protected override load(): void {}
}
