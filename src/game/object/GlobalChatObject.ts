/*
 * Copies the synced chat slots into two fixed sets of reusable lines, one per channel. Each update
 * refills the lines in place and passes both maps on to the chat manager, followed by the changed
 * lines unless the object has just been created.
 */
import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import { ChatItem } from './ChatItem';
import { GlobalWorldMsgField, MAX_LOCAL_INFO, MAX_WORLD_INFO } from './GlobalWorldMsgField';
import type { ObjectApp } from './ObjectApp';

const places = (count: number) => new Map(Array.from({ length: count }, (_, place) => [place, new ChatItem()]));

/** Mirror of the local and the world channel. It hands their lines to the chat manager. */
export class GlobalChatObject extends GlobalWorldMsgField {
  /** Lines by their places in the channel. */
  readonly localChat: ReadonlyMap<number, ChatItem> = places(MAX_LOCAL_INFO);
  readonly worldChat: ReadonlyMap<number, ChatItem> = places(MAX_WORLD_INFO);

  constructor(private readonly _app: ObjectApp) {
    super();
  }

  override onUpdate(flags: number): void {
    // This runs for a new object too: its result goes unused then, but the stored times keep old
    // lines from counting as fresh at the next update.
    const fresh = [...this.refresh('Local', this.localChat, 0), ...this.refresh('World', this.worldChat, 1)];
    this._app.chatMgr.updataChat(this.localChat, this.worldChat);
    if (!(flags & OBJ_OPT_NEW)) this._app.chatMgr.updataSigleChat(fresh);
  }

  /** Fills the lines of a channel; returns those that are new. */
  private refresh(channel: 'Local' | 'World', items: ReadonlyMap<number, ChatItem>, select: number): ChatItem[] {
    const fresh: ChatItem[] = [];
    for (const [place, item] of items) {
      const guid = this[`Get${channel}ChatGuid`](place);
      // An empty place is skipped, so its item keeps what it held before.
      if (!guid) continue;
      const time = this[`Get${channel}ChatTime`](place);
      // Must come before init, which overwrites the old time that marks a line as new.
      if (time !== item.time) fresh.push(item);
      item.init(
        guid,
        this[`Get${channel}ChatName`](place),
        this[`Get${channel}ChatType`](place),
        this[`Get${channel}ChatSex`](place),
        this[`Get${channel}ChatMsg`](place),
        time,
        this[`Get${channel}ChatHead`](place),
        this[`Get${channel}ChatLevel`](place),
        this[`Get${channel}ChatVip`](place),
        select,
      );
    }
    return fresh;
  }
}
