import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import { ChatItem } from '../object/ChatItem';
import { JiTuanChatField, MAX_JITUAN_CHAT } from '../object/JiTuanChatField';
import { ChatMgr } from './ChatMgr';
import { managed } from './managed';

/** What is said in the player's group. It goes on when another account logs in. */
export class JiTuanChatMgr extends managed(JiTuanChatField) {
  /** Lines by their places in the channel. */
  readonly jituanChat: ReadonlyMap<number, ChatItem> = new Map(Array.from({ length: MAX_JITUAN_CHAT }, (_, place) => [place, new ChatItem()]));

  override onUpdate(flags: number): void {
    const fresh: ChatItem[] = [];
    for (const [place, item] of this.jituanChat) {
      const guid = this.GetJiTuanChatGuid(place);
      if (!guid) continue;
      const time = this.GetJiTuanChatTime(place);
      if (time !== item.time) fresh.push(item);
      item.init(
        guid,
        this.GetJiTuanChatName(place),
        this.GetJiTuanChatType(place),
        this.GetJiTuanChatSex(place),
        this.GetJiTuanChatMsg(place),
        time,
        this.GetJiTuanChatHead(place),
        this.GetJiTuanChatLevel(place),
        this.GetJiTuanChatVip(place),
        ChatMgr.TYPE_JITUAN,
      );
    }
    const { chatMgr } = this._app;
    chatMgr.updataJiTuanChat(this.jituanChat);
    if (!(flags & OBJ_OPT_NEW)) chatMgr.updataSigleChat(fresh);
  }

  /** The next group has said nothing yet. */
  override dispose(): void {
    for (const item of this.jituanChat.values()) item.init();
    super.dispose();
  }
}
