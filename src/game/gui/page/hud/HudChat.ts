import type { GameApp } from '../../../../GameApp';
import { Label, Node, Picture, RichText, ScrollPanel } from '../../../../engine';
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
import { comesIn } from '../../base/entrance';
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

/** How far below the upper edge of a page notices run, and how much further down they may. */
const CURTAIN = 4;
const DEEP = 112;
/** What reaches further down than this is so large that its upper edge can be covered, but for words. */
const TALL = 200;
/** Frames and shadows: so much of anything can be covered. */
const RIM = 10;
/** Pictures that are less wide only glitter. */
const SPARK = 70;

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

  /** Moves the notice on by a pixel. Where it would hide something it waits. */
  updataNoticePos(): void {
    const { box_laba, txt_notice } = this.view;
    if (!this._isMarquee && !this._noticeList.length) return;
    box_laba.visible = this.place();
    if (!box_laba.visible) return;
    if (!this._isMarquee) this.start(this._noticeList.shift()!);
    else if (--txt_notice.x <= -this._txt_notice_width) {
      this._isMarquee = false;
      if (this._noticeList.length) return;
      box_laba.visible = false;
      txt_notice.x = 0;
    }
  }

  private start(item: ChatItem): void {
    const { txt_notice } = this.view;
    this._isMarquee = true;
    txt_notice.x = START;
    txt_notice.width = LETTER * (item.content.length + item.name.length);
    [this._txt_notice_width] = TextFieldU.setHtmlText(txt_notice, this.noticeOf(item), true, false) ?? [0];
  }

  /** Finds room for a notice, and says whether there is any: below the icons of the town, or at the top of a page that has come in. */
  private place(): boolean {
    const { view, app, home } = this;
    const { general } = app.uiRoot;
    if (BATTLE.some((page) => general.isOpened(page))) return false;
    const top = view.y - app.top_offsetY;
    const page = general.isHavePage ? general.front()?.[1] : undefined;
    // Until there is something to see of a page, all stays as it is.
    if (page && !page.view) return view.box_laba.visible;
    const line = page ? (comesIn(page.view) ? undefined : this.lineIn(page.view, top + CURTAIN)) : top + home.y;
    if (line !== undefined) view.box_laba.moveTo(view.x + home.x, line);
    return line !== undefined;
  }

  /** The first line from the top of a page on where a notice hides nothing. */
  private lineIn(page: Node, top: number): number | undefined {
    const { width, box_laba } = this.view;
    const areaOf = (part: Node, rim: number) => [part.toStage({ x: 0, y: rim }), part.toStage({ x: part.width, y: part.height - rim })];
    const parts = partsOf(page, width)
      .flatMap((part) => {
        const [from, to] = areaOf(part, RIM);
        if (to.y + RIM <= top + TALL) return [[from, to]];
        return from.y < top + TALL ? textsIn(part).map((text) => areaOf(text, 0)) : [];
      })
      .filter(([from, to]) => to.x > box_laba.x && from.x < box_laba.x + box_laba.width);
    const below = (line: number): number => {
      const other = parts.find(([from, to]) => from.y < line + box_laba.height && to.y > line);
      return other ? below(other[1].y + RIM) : line;
    };
    const line = below(top);
    return line <= top + DEEP ? line : undefined;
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

/** What stands on a page and can be seen, each with all that lies in it. Boxes as wide as the page only hold others, and pictures of that width are its ground. */
function partsOf(box: Node, width: number): Node[] {
  return box.children.flatMap((part) => {
    if (!(part instanceof Node) || !part.visible) return [];
    if (part instanceof Picture) return part.width >= SPARK && part.width < width ? part : [];
    if (part instanceof Label) return part.text ? part : [];
    return part.width < width || part instanceof ScrollPanel ? part : partsOf(part, width);
  });
}

/** All words that can be seen in a part of a page. */
function textsIn(box: Node): Node[] {
  return box.children.flatMap((part) => {
    if (!(part instanceof Node) || !part.visible) return [];
    return (part instanceof Label || part instanceof RichText) && part.text ? part : textsIn(part);
  });
}
