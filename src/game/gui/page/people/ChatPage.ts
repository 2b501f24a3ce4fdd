import type { LiaoTianUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { logd } from '../../../../utils/Log';
import { item } from '../../../data/item';
import { ChatMgr } from '../../../managers/ChatMgr';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { GroupMgr } from '../../../managers/GroupMgr';
import { ItemMgr } from '../../../managers/ItemMgr';
import type { ChatItem } from '../../../object/ChatItem';
import { CHAT_TYPE_JITUAN, CHAT_TYPE_LOCAL, CHAT_TYPE_WORLD } from '../../../object/GlobalWorldMsgField';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { JITUAN_CEO, JITUANMAIN_STR_NOTICE, MAX_JITUAN_MEMBER_NUM } from '../../../object/JiTuanMainField';
import { PLAYERDATA_STR_JI_TUAN_GUID } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { ChatInput } from '../../component/ChatInput';
import { popTab } from '../../component/popTab';
import { PageDef } from '../../PageDef';
import { ChatLines } from './ChatLines';

const { TYPE_LOCAL, TYPE_WORLD, TYPE_JITUAN } = ChatMgr;
/** What lines of each channel are, and seconds between two of them. */
const CHANNELS = [
  { type: CHAT_TYPE_LOCAL, pause: 5 },
  { type: CHAT_TYPE_WORLD, pause: 10 },
  { type: CHAT_TYPE_JITUAN, pause: 5 },
];
const LIMIT = 50;
/** Texts: loudspeakers are missing; get some; a command that also closes all pages. */
const NO_LOUDSPEAKER = 125;
const GET_SOME = 126;
const CLOSE_ALL = 123;
/** Tip: the player is in no group any more. */
const GONE = 426;
/** The field is as wide as its neighbours leave it. */
const WIDE = { x: 24, width: 434 };
const NARROW = { x: 116, width: 342 };

/** What is said in the town, in the whole world and in the group. */
export class ChatPage extends Page<LiaoTianUI> {
  protected override scene = 'LiaoTianUI' as const;
  protected override _asset = [atlas('liaotian'), atlas('face')];
  protected override _isTweenOpen = false;

  private channel = TYPE_LOCAL;
  /** When the next line may be said in each channel, in seconds. */
  private readonly free = [0, 0, 0];
  private input!: ChatInput;
  private lines!: ChatLines;

  /** Chooses the channel that shows first. */
  openSelectTab(channel: number): void {
    this.channel = channel;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { chatMgr, itemMgr, groupMgr, player } = app;
    this.input = new ChatInput(app, scope, view, LIMIT, () => this.rest(0));
    this.lines = new ChatLines(app, scope, view.panel_chat, ChatMgr.MAX_COUNT);
    scope.click(view.btn_send, () => this.send());
    scope.on(view.txt_input, 'submit', () => this.send());
    scope.on(view.txt_input, 'key', (key: string) => this.recall(key));
    view.btn_laba.visible = app.passExamine;
    scope.click(view.btn_laba, () => this.openLoudspeaker());
    scope.click(view.btn_notice, () => app.uiRoot.general.open(PageDef.GROUP_EDIT_NOTICE_PAGE));
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.countLoudspeakers());
    this.countLoudspeakers();
    scope.on(chatMgr, ChatMgr.CHAT_MSG_SINGLE_CHANGED, (items: readonly ChatItem[]) =>
      this.lines.add(items.filter(({ chat_select }) => chat_select === this.channel)),
    );
    scope.text(groupMgr, JITUANMAIN_STR_NOTICE, () => this.seeNotice());
    scope.on(groupMgr, GroupMgr.CHANGED, () => this.showTools());
    scope.on(view.tab_type, 'select', (tab: number) => this.show(tab));
    scope.text(player, PLAYERDATA_STR_JI_TUAN_GUID, () => this.onGroup());
    this.showGroup();
    view.tab_type.selectedIndex = this.channel;
    scope.every(1000, () => this.wait());
  }

  override onReconnect(): void {
    super.onReconnect();
    this.show(this.channel);
  }

  /** Lines tell their days by themselves, and whoever reads an old one reads on. */
  override newDay(): void {}

  private showGroup(): void {
    this.view.tab_type.items[TYPE_JITUAN].visible = !!this.player.GetJiTuanGuid();
  }

  /** Whoever has no group any more hears it, and goes on where others hear them. The home of the group tells it itself. */
  private onGroup(): void {
    const { general, topUnder } = this._app.uiRoot;
    this.showGroup();
    if (this.player.GetJiTuanGuid()) return;
    if (this.channel === TYPE_JITUAN) this.view.tab_type.selectedIndex = TYPE_LOCAL;
    if (!general.isOpened(PageDef.GROUP_MAIN_PAGE)) topUnder.showTipById(GONE);
  }

  private show(channel: number): void {
    const { view, scope, _app: app } = this;
    if (channel !== this.channel) popTab(scope, view.tab_type.items[channel]);
    this.channel = channel;
    this.lines.clear();
    this.lines.add(app.chatMgr.getChatInfoByType(channel) ?? []);
    this.showTools();
    this.wait();
    this.seeNotice();
  }

  /** What lies beside the field: loudspeakers for the world, and the notice for who leads the group. */
  private showTools(): void {
    const { view, channel } = this;
    view.box_laba.visible = channel === TYPE_WORLD;
    view.btn_notice.visible = channel === TYPE_JITUAN && this.isLeader;
    const { x, width } = view.box_laba.visible || view.btn_notice.visible ? NARROW : WIDE;
    for (const [part, edge] of [
      [view.img_field, 0],
      [view.lab_cool, 0],
      [view.txt_input, 18],
    ] as const) {
      part.x = x + edge;
      part.width = width - 2 * edge;
    }
  }

  private get isLeader(): boolean {
    const { groupMgr, player } = this._app;
    const members = Array.from({ length: MAX_JITUAN_MEMBER_NUM }, (_, place) => place);
    return members.some((member) => groupMgr.GetMemberGuid(member) === player?.getGuid() && groupMgr.GetMemberZhiWei(member) === JITUAN_CEO);
  }

  /** Whoever sees the group's channel has seen its notice. */
  private seeNotice(): void {
    const { groupMgr, clientDataRemoteMgr, uiRoot } = this._app;
    const notice = groupMgr.GetNotice();
    if (this.channel !== TYPE_JITUAN || !notice) return;
    clientDataRemoteMgr.setStrFieldData(ClientDataRemoteMgr.CLIENTDATA_GROUP_NOTICE_STR, notice);
    uiRoot.general.getPage(PageDef.GROUP_MAIN_PAGE)?.curTab?.updateNoticeRp?.();
  }

  // ---- Lines that the player writes ---------------------------------------------------------------------------------------

  private send(): void {
    const { input, channel, _app: app } = this;
    const typed = input.text;
    const line = input.take();
    if (line === undefined) return;
    app.uiRoot.saveChatSendRecord(line);
    const isCommand = app.isDeveloper && typed.includes('@');
    const { type, pause } = CHANNELS[channel];
    if (!isCommand) app.chatMgr.sendChatInfo(type, line);
    input.clear();
    if (isCommand) this.command(typed);
    else this.rest(pause);
  }

  /** Lets the player write in this channel again after so many seconds. */
  private rest(seconds: number): void {
    this.free[this.channel] = this._app.sync.serverTimeBys + seconds;
    this.wait();
  }

  private wait(): void {
    this.input.wait(Math.floor(this.free[this.channel] - this._app.sync.serverTimeBys));
  }

  /** Steps through what the player has said lately. */
  private recall(key: string): void {
    if (key === 'ArrowUp' || key === 'ArrowDown') this.input.text = this._app.uiRoot.getChatRecord(key === 'ArrowUp');
  }

  /** Developers type what they need: a page by its number, another speed of time; the server knows the rest. */
  private command(line: string): void {
    const { uiRoot, network, clock, guideMgr } = this._app;
    const { general } = uiRoot;
    const [name, value] = line.split(' ');
    if (line.startsWith('@ui ')) {
      this.close();
      if (PageDef.getPageClass(Number(value))) general.open(Number(value));
    } else if (line.startsWith('@scale ')) clock.rate = Number(value) || 1;
    else if (name.startsWith('@sysopen')) {
      guideMgr.openSysGm();
      this.close();
    } else {
      network.call_gm_command(line);
      logd('gm命令发包', line);
    }
    if (line.startsWith(L.GetLang(CLOSE_ALL))) general.closeAll();
  }

  // ---- Loudspeakers -------------------------------------------------------------------------------------------------------

  private get loudspeakers(): number {
    return this._app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.loudspeaker);
  }

  private countLoudspeakers(): void {
    this.view.lab_laba.text = `x${this.loudspeakers}`;
  }

  private openLoudspeaker(): void {
    const { uiRoot } = this._app;
    if (this.loudspeakers > 0) uiRoot.general.open(PageDef.CHAT_LABA);
    else
      uiRoot.alert(L.GetLang(NO_LOUDSPEAKER), () => uiRoot.general.open(PageDef.ITEM_BUY_PAGE, (page) => page.setData(item.loudspeaker)), L.GetLang(GET_SOME));
  }
}
