import { PageDef } from '../game/gui/PageDef';
import type { Launch } from '../Launch';
import { LocalStorageMgr } from '../utils/LocalStorageMgr';

/** Where accounts are typed, "/?account=a&page=58" logs in and opens a page; "58_1" is its second tab. Whoever types nothing there sees the login. */
export function straightTo(main: Launch, address: string): void {
  const wishes = new URL(address).searchParams;
  const account = wishes.get('account');
  if (!account) return;
  /** What to do when a page of the way into the game is there. */
  const steps = new Map<number, () => void>([
    [
      PageDef.LOGINC,
      () => {
        LocalStorageMgr.setItem(LocalStorageMgr.ACCOUNT, account);
        main.gameApp!.uiRoot.loadTemplate(account);
      },
    ],
    [PageDef.LOGIN_PAGE, () => main.gameApp!.uiRoot.getSession()],
    [
      PageDef.LOGIN_SERVER_LIST,
      () => {
        main.gameApp!.loginInfo.server = { id: 1, name: '', state: 1, flag: 0 };
        main.gameApp!.uiRoot.getSession();
      },
    ],
    [PageDef.CARTOON_PAGE, () => main.gameApp!.uiRoot.top.getPage(PageDef.CARTOON_PAGE)!.dataSource!()],
  ]);
  const look = (): void => {
    const root = main.gameApp?.uiRoot;
    if (root?.HUD.getPage(PageDef.HUD_PAGE)?.view) {
      main.clock.clear(steps);
      root.openPageByConfig(wishes.get('page'));
    }
    for (const [page, step] of steps) {
      if (!root?.top.getPage(page)?.view) continue;
      steps.delete(page);
      step();
    }
  };
  main.clock.frame(steps, look);
}
