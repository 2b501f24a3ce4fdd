import type { GameApp } from '../../../../GameApp';
import { Label, type Node } from '../../../../engine';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { ChatItem } from '../../../object/ChatItem';
import {
  CHAT_TYPE_JITUAN,
  CHAT_TYPE_LABA,
  CHAT_TYPE_LOCAL,
  CHAT_TYPE_LOCAL_SYSTEM,
  CHAT_TYPE_WORLD,
  CHAT_TYPE_WORLD_SYSTEM,
} from '../../../object/GlobalWorldMsgField';
import { TextFieldU } from '../../component/TextFieldU';
import { PageDef } from '../../PageDef';
import type { HudMainPage } from './HudMainPage';
import { HudPart } from './HudPart';

/** What the line calls each channel. */
const CHANNELS: Record<number, string> = { [CHAT_TYPE_WORLD]: '世界', [CHAT_TYPE_LOCAL]: '地区', [CHAT_TYPE_JITUAN]: '集团' };
const SILENCE = '现在还没有人讲话哦~';
/** Lines that run across the screen, of the world and of the group. */
const NOTICES: readonly number[] = [CHAT_TYPE_LABA, CHAT_TYPE_WORLD_SYSTEM, CHAT_TYPE_LOCAL_SYSTEM];
const GROUP_NOTICES: readonly number[] = [4, 5, 9, 10, 12, 13];
const GROUP = 2;
/** Notices that wait behind the running one. */
const WAITING = 6;
/** Where a notice sets out: at the right end of its slit. */
const START = 380;
/** While films fight for a group notices wait: they would run right across. */
const BATTLE = [PageDef.GROUP_BATTLE_SHOW, PageDef.GROUP_BATTLE_RESULT];
/** Texts: a notice of the group; the end of a speaker's name. */
const OF_GROUP = 903;
const SAYS = 290;
/** Room for a letter. */
const LETTER = 24;

/** How far below the upper edge of a page notices run. */
const CURTAIN = 4;
/** What reaches further down than this belongs to the page, and not into its curtain. */
const DEEP = 112;

/** The last line of the chat, and the notices that run across the top of the screen. */
export class HudChat extends HudPart {
  /** Notices that wait, the oldest first. */
  private _noticeList: ChatItem[] = [];
  private _isMarquee = false;
  /** Where notices run over the town. */
  private readonly home = { x: this.view.box_laba.x, y: this.view.box_laba.y };
  /** How long the running notice is. */
  private _txt_notice_width = 0;

  constructor(hud: HudMainPage, app: GameApp) {
    super(hud, app);
    const { box_laba, box_notice } = this.view;
    box_notice.clipped = true;
    box_laba.visible = false;
    // Notices run above all pages.
    app.uiRoot.top.addChild(box_laba);
    this.scope.add(() => box_laba.removeSelf());
  }

  initChatContent(): void {
    const last = this.app.chatMgr.getLastContent();
    this.view.lab_chat_content.text = last && last.type in CHANNELS ? this.lineOf(last) : SILENCE;
  }

  updataSingel(items: readonly ChatItem[]): void {
    for (const item of items) {
      if (item.chat_select === GROUP) {
        if (GROUP_NOTICES.includes(item.type)) this.updataNotice(item);
        return;
      }
      if (NOTICES.includes(item.type)) this.updataNotice(item);
      else if (item.type in CHANNELS) this.view.lab_chat_content.text = this.lineOf(item);
    }
  }

  /** Lets a notice run when its turn comes. Too many push the newest out. */
  updataNotice(item: ChatItem): void {
    if (this._noticeList.length >= WAITING) this._noticeList.pop();
    this._noticeList.push(item);
  }

  /** Moves the notice on by a pixel. */
  updataNoticePos(): void {
    const { box_laba, txt_notice } = this.view;
    const waits = BATTLE.some((page) => this.app.uiRoot.general.isOpened(page));
    box_laba.visible = this._isMarquee && !waits;
    if (waits) return;
    if (this._isMarquee) this.place();
    if (!this._isMarquee) {
      const next = this._noticeList.shift();
      if (next) this.start(next);
    } else if (--txt_notice.x <= -this._txt_notice_width) {
      this._isMarquee = false;
      if (this._noticeList.length) return;
      box_laba.visible = false;
      txt_notice.x = 0;
    }
  }

  private start(item: ChatItem): void {
    const { box_laba, txt_notice } = this.view;
    this._isMarquee = true;
    this.place();
    box_laba.visible = true;
    txt_notice.x = START;
    txt_notice.width = LETTER * (item.content.length + item.name.length);
    [this._txt_notice_width] = TextFieldU.setHtmlText(txt_notice, this.noticeOf(item), true, false) ?? [0];
  }

  /** Pages have a curtain at the top, where nobody reads; the town has room below its icons. */
  private place(): void {
    const { view, app, home } = this;
    const { general } = app.uiRoot;
    const top = view.y - app.top_offsetY;
    view.box_laba.moveTo(view.x + home.x, general.isHavePage ? this.lineIn(general.front()?.[1].view, top + CURTAIN) : top + home.y);
  }

  /** Notices leave the balances and buttons free that stand in the curtain of a page, and run right below them. Its title may wait. */
  private lineIn(page: (Node & { box_top?: Node }) | undefined, line: number): number {
    const { box_laba } = this.view;
    const ends = [...(page?.children ?? []), ...(page?.box_top?.children ?? [])].map((child) => {
      const part = child as Node;
      const [from, to] = [part.toStage({ x: 0, y: 0 }), part.toStage({ x: part.width, y: part.height })];
      const isAside = to.x <= box_laba.x || from.x >= box_laba.x + box_laba.width;
      const isIn = part.visible && from.y < line + box_laba.height && to.y > line && to.y <= line + DEEP;
      return isIn && !isAside && part.width < this.view.width && !(part instanceof Label) ? to.y : line;
    });
    return Math.max(line, ...ends);
  }

  private lineOf({ type, name, content }: ChatItem): string {
    return `【${CHANNELS[type]}】${EnumToString.getPlayerName(name, true, 6)}:${EnumToString.getLimitStr(content, 12)}`;
  }

  private noticeOf({ guid, name, type, content, chat_select }: ChatItem): string {
    const { msg } = EnumToString.getGongGaoText(content, guid !== 'system');
    if (chat_select === GROUP) return L.GetLang(OF_GROUP) + EnumToString.getServerName(msg);
    if (type === CHAT_TYPE_WORLD_SYSTEM) return msg;
    if (type === CHAT_TYPE_LOCAL_SYSTEM) return EnumToString.getServerName(msg);
    return `[${EnumToString.richName(name)}${L.GetLang(SAYS)}${msg}`;
  }
}
