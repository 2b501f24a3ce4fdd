import type { DengLu_XFUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { atlas, Page } from '../../base/Page';
import type { ServerAnswer } from '../../LoginRoad';
import { ServerRender, type ServerEntry } from './ServerRender';
import { labelOf, MAINTENANCE } from './servers';

/** Servers to a tab. */
const MAX_COUNT = 10;
/** Height of the paper at most. */
const PAPER = 850;
/** Height of what stands over its rows. */
const HEAD = 164;
/** Height of a row. */
const ROW = 132;
/** Height of a tab. */
const TAB = 166;

/** Lets the player choose a server: ten to a tab, the newest first, or those on which they have played. */
export class LoginServerList extends Page<DengLu_XFUI> {
  protected override scene = 'DengLu_XFUI' as const;
  protected override _asset = [atlas('denglu')];
  /** The hint to close it lies over the big button of the page behind. */
  protected override _blackSpriteAlpha = 0.92;

  private all: ServerEntry[] = [];
  private own: ServerEntry[] = [];

  override init(): void {
    super.init();
    this.view.server_list.makeCell = () => new ServerRender(this._app);
  }

  override onOpen(): void {
    const { server_list, tab_XuanXiang: tabs, btn_my } = this.view;
    this.scope.on(tabs, 'select', (tab: number) => this.showTab(tab));
    this.scope.click(btn_my, () => this.showOwn());
    this.scope.on(server_list, 'cellClick', (index: number) => this.choose(server_list.array[index] as ServerEntry));
    super.onOpen();
  }

  onGetServerList({ info, login_record: records = [] }: ServerAnswer): void {
    const played = new Set(records.map(({ sid }) => `${sid}`));
    this.all = Object.values(info.server)
      .filter((server) => server && Number(server.type) === 1)
      .map((server) => ({
        id: Number(server.sid),
        serverName: labelOf(server),
        state: Number(server.status),
        flag: Number(server.flag),
        playerName: server.editor_name,
        isLoad: played.has(`${server.sid}`),
        is_my: false,
      }));
    this.own = [...played].flatMap((sid) => this.all.filter(({ id }) => `${id}` === sid)).map((entry) => ({ ...entry, is_my: true }));
    const { tab_XuanXiang: tabs, txt_close, btn_my } = this.view;
    tabs.labels = this.tabPlaces()
      .map(([first, last]) => `${first}\n-\n${last}\n${L.GetLang(332).trim()}`)
      .join(',');
    // Who has played already may stay where they were; the others have to choose.
    txt_close.visible = btn_my.visible = this._isClick_black = this.own.length > 0;
    this.view.panel_tab.y = btn_my.visible ? btn_my.y + 48 : this.view.server_list.y;
    if (this.own.length) this.showOwn();
    else tabs.selectedIndex = 0;
  }

  /** First and last place of each tab, counted from 1; the last places come first. */
  private tabPlaces(): [first: number, last: number][] {
    const count = Math.ceil(this.all.length / MAX_COUNT);
    return Array.from({ length: count }, (_, tab): [number, number] => [tab * MAX_COUNT + 1, Math.min((tab + 1) * MAX_COUNT, this.all.length)]).reverse();
  }

  private showTab(tab: number): void {
    const places = this.tabPlaces()[tab];
    if (!places) return;
    const [first, last] = places;
    this.show(this.all.slice(first - 1, last).reverse(), `${first}-${last}${L.GetLang(333)}`);
    this.view.btn_my.selected = false;
  }

  private showOwn(): void {
    this.view.tab_XuanXiang.selectedIndex = -1;
    this.view.btn_my.selected = true;
    this.show(this.own, L.GetLang(335));
  }

  private show(entries: ServerEntry[], title: string): void {
    const { server_list, txt_my_fu, image_di, tab_XuanXiang: tabs } = this.view;
    server_list.array = entries;
    server_list.scrollToIndex(0);
    txt_my_fu.text = title;
    // A long empty paper looks as if something were missing.
    image_di.height = Math.min(PAPER, HEAD + Math.max(entries.length * ROW, tabs.items.length * TAB));
  }

  private choose({ id, serverName: name, state, flag }: ServerEntry): void {
    const { loginInfo, uiRoot } = this._app;
    if (state === MAINTENANCE) return uiRoot.topUnder.showTip(L.GetLang(917));
    loginInfo.server = { id, name, state, flag };
    uiRoot.getSession();
  }
}
