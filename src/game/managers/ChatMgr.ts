import type { ChatItem } from '../object/ChatItem';
import { CHAT_TYPE_LOCAL } from '../object/GlobalWorldMsgField';
import { managed } from './managed';

const byTime = (items: ReadonlyMap<number, ChatItem>) => [...items.values()].filter((item) => item.guid).sort((one, other) => one.time - other.time);

/** What is said near the player and in the world, the oldest first. */
export class ChatMgr extends managed() {
  /** Events: the lines are others now; these lines have come. */
  static readonly CHAT_MSG_CHANGED = 'chat_msg_changed';
  static readonly CHAT_MSG_SINGLE_CHANGED = 'chat_msg_single_changed';

  local: ChatItem[] = [];
  world: ChatItem[] = [];

  /** The line that was said last, as far as somebody has said it. */
  getLastContent(): ChatItem | undefined {
    return this.world.at(-1) ?? this.local.findLast(({ type }) => type === CHAT_TYPE_LOCAL);
  }

  updataChat(local: ReadonlyMap<number, ChatItem>, world: ReadonlyMap<number, ChatItem>): void {
    this.local = byTime(local);
    this.world = byTime(world);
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
  }
}
