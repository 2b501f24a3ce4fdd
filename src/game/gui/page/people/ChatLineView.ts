import type { GameApp } from '../../../../GameApp';
import { Node, type RichText } from '../../../../engine';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import type { IPoolsObject } from '../../../../utils/ObjectPools';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { ChatMgr } from '../../../managers/ChatMgr';
import type { ChatItem } from '../../../object/ChatItem';
import { CHAT_TYPE_LABA, CHAT_TYPE_LOCAL_SYSTEM, CHAT_TYPE_WORLD_SYSTEM } from '../../../object/GlobalWorldMsgField';
import { JITUAN_LOG_TYPE_LT } from '../../../object/JiTuanChatField';
import { createView } from '../../base/createView';
import { PageScope } from '../../base/PageScope';
import { showPlayerHead } from '../../component/playerHead';
import { sexSign, showVip } from '../../component/playerRow';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';

/** Seconds of silence after which a line tells its time. */
const SILENCE = 300;
/** Height of that. */
const TIME_ROW = 40;
/** Height of the name above a bubble. */
const NAME_ROW = 42;
/** Room between its parts. */
const GAP = 5;
/** Room below it. */
const BELOW = 14;
/** How wide its text may get. */
const TEXT = 425;
/** Room around a text. */
const BESIDE = 45;
/** Height of the lowest bubble. */
const BUBBLE = 55;
/** Height of the lowest notice. */
const NOTICE = 80;
/** Where bubbles begin at the left end. */
const LEFT = 112;
/** Where they begin at the right one. */
const RIGHT = 562;
const LOUDSPEAKER = "<img src='ui/icon/item_6.png' style='width:30px;height:28.5px'></img>&nbsp;";
const YOURSELF = 119;
const ELSEWHERE = 120;
/** What a link asks for: help with somebody's production. */
const PRODUCTION = 1;

/** Whether the game says it, not a player. */
const isNotice = ({ chat_select, type }: ChatItem): boolean =>
  chat_select === ChatMgr.TYPE_JITUAN ? type !== JITUAN_LOG_TYPE_LT : type === CHAT_TYPE_LOCAL_SYSTEM || type === CHAT_TYPE_WORLD_SYSTEM;

/** One line of a chat: somebody else's, the player's own, or a notice. Pages stack them by their heights. */
export class ChatLineView extends Node implements IPoolsObject {
  readonly poolName = 'ChatLineView';
  box_height = 0;

  private readonly view: component.LiaoTian_TUI;
  private time = 0;
  /** Owns what one line starts. */
  private scope: PageScope;

  constructor(private readonly app: GameApp) {
    super();
    this.view = this.addChild(createView('component.LiaoTian_TUI'));
    this.view.clickThrough = this.clickThrough = true;
    this.scope = new PageScope(app);
    this.drawCache = true;
  }

  outPool(): void {
    this.scope = new PageScope(this.app);
  }

  intoPool(): void {
    this.scope.end();
    this.removeSelf();
    this.box_height = 0;
    const { view } = this;
    for (const picture of [view.img_bubble_other, view.img_bubble_own]) picture.skin = '';
    for (const text of [view.lab_text_other, view.lab_text_own, view.lab_notice]) text.text = '';
  }

  init(item: ChatItem, own = false): void {
    const { view, app } = this;
    const { box_time, box_other, box_own, box_notice } = view;
    for (const box of [box_time, box_other, box_own, box_notice]) box.visible = false;
    const top = item.time - app.chatMgr.last_time >= SILENCE ? TIME_ROW : 0;
    this.time = item.time;
    box_time.visible = top > 0;
    this.writeTime();
    const box = isNotice(item) ? box_notice : own ? box_own : box_other;
    box.visible = true;
    box.y = top;
    this.box_height = top + (box === box_notice ? this.showNotice(item) : this.showLine(item, own));
    this.setSize(view.width, this.box_height);
    app.chatMgr.last_time = item.time;
  }

  /** Writes when it was said; after midnight the date belongs to it. */
  writeTime(): void {
    const { view, app, time } = this;
    view.lab_time.text = Sync.IsSameday(time, app.sync.serverTimeBys) ? Sync.getTimeStr3(time * 1000) : Sync.getTimeStr2(time * 1000);
  }

  private showNotice({ content, type }: ChatItem): number {
    const { lab_notice: text, img_notice: ground } = this.view;
    text.text = EnumToString.getServerName(EnumToString.getGongGaoText(content).msg);
    const high = text.contentHeight;
    ground.height = type !== CHAT_TYPE_WORLD_SYSTEM && high <= NOTICE - 35 ? NOTICE : high + 35;
    text.y = (ground.height - high) / 2 - 2;
    return ground.height + GAP + 10;
  }

  /** The parts of a player's line, which stand at one side or the other. */
  private partsOf(own: boolean) {
    const { view } = this;
    return own
      ? {
          head: view.img_head_own,
          sex: view.img_sex_own,
          level: view.lab_lv_own,
          name: view.lab_name_own,
          vip: view.box_vip_own,
          digits: view.clip_vip_own,
          bubble: view.img_bubble_own,
          text: view.lab_text_own,
        }
      : {
          head: view.img_head_other,
          sex: view.img_sex_other,
          level: view.lab_lv_other,
          name: view.lab_name_other,
          vip: view.box_vip_other,
          digits: view.clip_vip_other,
          bubble: view.img_bubble_other,
          text: view.lab_text_other,
        };
  }

  private showLine(item: ChatItem, own: boolean): number {
    const { scope } = this;
    const { head, sex, level, name, vip, digits, bubble, text } = this.partsOf(own);
    sex.skin = sexSign(item.sex);
    level.text = `Lv.${item.lv}`;
    head.skin = 'ui/tongyong/wpk_3.png';
    // Pages lay out many lines at once: their pictures come one after the other.
    scope.after(MathU.randomRange(10, 150), () => showPlayerHead(head, item.head));
    scope.tap(head, () => this.showSpeaker(head, item.guid));
    name.text = EnumToString.getPlayerName(item.name, item.chat_select === ChatMgr.TYPE_WORLD, 12);
    showVip(vip, digits, item.viplv, own ? undefined : name, GAP);
    if (own) {
      name.x = sex.x - name.textWidth - GAP;
      vip.x = name.x - vip.width - GAP;
    }
    bubble.skin = `ui/liaotian/l_wbk_${own ? 2 : 1}.png`;
    this.say(text, item);
    const { contentWidth: wide, contentHeight: high } = text;
    bubble.setSize(wide + BESIDE, Math.max(BUBBLE, high + 20));
    bubble.x = own ? RIGHT - bubble.width : LEFT;
    text.moveTo(bubble.x + BESIDE / 2, bubble.y + (bubble.height - high) / 2 - 1);
    return NAME_ROW + bubble.height + BELOW;
  }

  private say(text: RichText, { content, type }: ChatItem): void {
    text.width = TEXT;
    text.text = (type === CHAT_TYPE_LABA ? LOUDSPEAKER : '') + EnumToString.getGongGaoText(content, true).msg;
    this.scope.on(text, 'link', (link: string) => this.follow(link));
  }

  private showSpeaker(head: Node, guid: string): void {
    const { player, network, uiRoot, loginInfo } = this.app;
    TweenBtnEff.BtnTween(head);
    if (guid === player?.getGuid()) return uiRoot.topUnder.showTip(L.GetLang(YOURSELF));
    const [, place] = guid.split('.');
    const server = place?.split('_')[1];
    if (server && Number(server) !== loginInfo.server?.id) return uiRoot.topUnder.showTip(L.GetLang(ELSEWHERE));
    network.call_query_player_info(guid, 0, '', '');
  }

  private follow(link: string): void {
    const [kind, guid = ''] = link.split(';');
    const { player, uiRoot } = this.app;
    if (Number(kind) !== PRODUCTION || !guid) return;
    if (player?.getGuid().includes(guid)) uiRoot.topUnder.showTip('自己帮自己？');
    else uiRoot.general.open(PageDef.ENTERPRISE_PRODUCT, (page) => page.setData(PRODUCTION, guid));
  }
}
