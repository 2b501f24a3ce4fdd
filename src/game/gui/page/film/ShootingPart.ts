import type { GameApp } from '../../../../GameApp';
import type { FilmShotingUI } from '../../../../ui';
import type { PageScope } from '../../base/PageScope';
import type { FilmShotingPage } from './FilmShotingPage';

/** What happens at a moment of the shooting: guests are introduced; the clock runs; somebody bursts; the whole crew does, on a page of its own. */
export const moments = { guests: 1, clock: 2, burst: 3, crew: 4 } as const;

/** One side of the shooting. It begins when the page opens, and what it started through the scope ends with the page. */
export abstract class ShootingPart {
  protected readonly view: FilmShotingUI;
  protected readonly scope: PageScope;

  constructor(
    protected readonly page: FilmShotingPage,
    protected readonly app: GameApp,
  ) {
    this.view = page.view;
    this.scope = page.scope;
  }

  /** The two attributes that a role lives on. */
  protected attributesOf(role: number): [number, number] {
    const { attr } = this.page.script;
    return [attr[2 * role], attr[2 * role + 1]];
  }
}
