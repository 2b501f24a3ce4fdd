import type { Launch } from '../../src/Launch';
import { PageDef } from '../../src/game/gui/PageDef';
import { Director, filming } from './Director';
import type { Ways } from './Player';

declare const main: Launch;

/** After so many looks they go on, whatever is still on its way. */
const LOOKS = 100;
/** What nobody points at. */
const alone: Ways = {
  [PageDef.SELECT_STAR]: ['star1.image_guang>btn_sign', 'star1'],
  [PageDef.STAGE_INVITE_PAGE]: ['btn_challenge'],
  [PageDef.FILM_SELECT_WARNING]: ['btn_go'],
  [PageDef.ONEBUTTONEALERT]: ['btn_sure'],
};

/** A new player who does what the tutorial shows, and goes on by themselves where it shows nothing. */
export class Beginner extends Director {
  protected override readonly pause: number = 800;
  /** How often they look again for what comes next, which may need a moment. */
  protected readonly patience: number = 10;

  /** Does the next thing; returns the step of the tutorial at which they did it. */
  async follow(): Promise<number> {
    const ways = { ...filming, ...alone };
    let next = await this.look(alone, true);
    for (let moment = 0, looks = 0; !next && moment < this.patience && looks < LOOKS; looks++) {
      await this.pass(200);
      next = await this.look(alone, true);
      // Nothing can be shown yet while the next step or a picture is on its way.
      if (await this.page.evaluate(() => main.loader.busy || main.gameApp!.guideMgr.isWaiting)) await this.page.waitForTimeout(20);
      // A hint comes a moment after the control that it is for.
      else if (await this.look(ways)) moment++;
    }
    const step = await this.page.evaluate(() => main.gameApp!.guideMgr.yindao_id);
    await this.goOn(next ?? (await this.look(ways)));
    return step;
  }
}
