import type { ChatItem } from '../object/ChatItem';
import { CHAT_TYPE_LOCAL } from '../object/GlobalWorldMsgField';
import { managed } from './managed';

const byTime = (items: ReadonlyMap<number, ChatItem>) => [...items.values()].filter((item) => item.guid).sort((one, other) => one.time - other.time);

/** What is said near the player, in the world and in the group, the oldest first. */
export class ChatMgr extends managed() {
  /** Events: the lines are others now; these lines have come. */
  static readonly CHAT_MSG_CHANGED = 'chat_msg_changed';
  static readonly CHAT_MSG_SINGLE_CHANGED = 'chat_msg_single_changed';
  /** Channels, as lines name theirs. */
  static readonly TYPE_LOCAL = 0;
  static readonly TYPE_WORLD = 1;
  static readonly TYPE_JITUAN = 2;
  /** Lines that a page shows. */
  static readonly MAX_COUNT = 30;

  local: ChatItem[] = [];
  world: ChatItem[] = [];
  group: ChatItem[] = [];
  /** Time of the line that a page has laid out last; the next one tells its own if it comes much later. */
  last_time = 0;

  getChatInfoByType(channel: number): ChatItem[] | undefined {
    return [this.local, this.world, this.group][channel];
  }

  /** The line that was said last, as far as somebody has said it. */
  getLastContent(): ChatItem | undefined {
    return this.world.at(-1) ?? this.local.findLast(({ type }) => type === CHAT_TYPE_LOCAL);
  }

  /** Says something. It shows when the server has put it into its channel. */
  sendChatInfo(type: number, text: string): void {
    this._app.network.call_chat_send(type, text);
  }

  updataChat(local: ReadonlyMap<number, ChatItem>, world: ReadonlyMap<number, ChatItem>): void {
    this.local = byTime(local);
    this.world = byTime(world);
    this.event(ChatMgr.CHAT_MSG_CHANGED);
  }

  updataJiTuanChat(items: ReadonlyMap<number, ChatItem>): void {
    this.group = byTime(items);
    this.event(ChatMgr.CHAT_MSG_CHANGED);
  }

  updataSigleChat(items: readonly ChatItem[]): void {
    this.event(ChatMgr.CHAT_MSG_SINGLE_CHANGED, items);
  }

  override dispose(): void {
    super.dispose();
    this.offAll();
    this.local = [];
    this.world = [];
    this.group = [];
  }
}
