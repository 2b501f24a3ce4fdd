import type { Page } from 'playwright';
import type { Launch } from '../src/Launch';

declare const main: Launch | undefined;

/** What a player taps who only wants to get on, in the order in which it is noticed: a layer, the number of a page, a control, and what tells one time from the next. */
const waysOn = [
  ['top', 4, 'btn_sure', 'lb_content'],
  ['general', 4, 'btn_sure', 'lb_content'],
  ['top', 77, 'btn_next', 'img'],
  ['top', 2, 'server_list'],
  ['top', 144, 'btn_enter'],
  ['top', 1, 'input_ZhangHao'],
] as const;

/** What is read of a control in the page. */
interface Control {
  visible: boolean;
  width: number;
  text?: string;
  skin?: string;
  toStage(point: object): { x: number; y: number };
}

/** Somebody before the screen, who sees what shows there, taps and types. */
export class Player {
  /** What they had before them: alerts by their words, pictures of the comic by their names, other pages by the control that leads on. */
  readonly story: string[] = [];

  constructor(
    readonly page: Page,
    private readonly account: string,
  ) {}

  /** Goes on from whatever shows until the main screen does. */
  async enter(): Promise<void> {
    while (!(await this.isInGame())) await this.step();
  }

  /** Does the obvious thing, once there is one. */
  async step(): Promise<void> {
    const { page, story } = this;
    const next = await page.evaluate((ways) => {
      const root = typeof main === 'undefined' ? undefined : main.gameApp?.uiRoot;
      for (const [layer, id, name, sign] of ways) {
        const shown = root?.[layer]?.getPage(id) as { isOpened: boolean; view?: Record<string, Control> } | undefined;
        const control = shown?.isOpened ? shown.view?.[name] : undefined;
        if (!control?.visible) continue;
        const { x, y } = control.toStage({ x: control.width / 2, y: 40 });
        const scale = innerWidth / main!.stage.width;
        const told = sign && shown!.view![sign];
        return { name, x: x * scale, y: y * scale, what: (told && (told.text ?? told.skin)) || name };
      }
      return undefined;
    }, waysOn);
    if (!next) return void (await page.waitForTimeout(50));
    if (story.at(-1) !== next.what) story.push(next.what);
    await page.mouse.click(next.x, next.y);
    if (next.name === 'input_ZhangHao') {
      await page.keyboard.press('Control+A');
      await page.keyboard.type(this.account);
      await page.keyboard.press('Enter');
    }
    // Nobody taps faster.
    await page.waitForTimeout(200);
  }

  async isInGame(): Promise<boolean> {
    return this.page.evaluate(() => typeof main !== 'undefined' && !!main.gameApp?.uiRoot?.HUD.getPage(6)?.view && main.gameApp.network.connected && !main.gameApp.isReconnect);
  }
}
