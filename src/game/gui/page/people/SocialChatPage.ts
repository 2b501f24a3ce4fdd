/*
 * Runs a private talk with one friend, whose guid setData stores. Every query goes through ask,
 * and the server's answer for that guid makes show rebuild the whole talk. A line that was sent is
 * not added here; it appears when an answer contains it. After each line sent to a friend, a
 * countdown on server time holds back the next one.
 */
import { MSG_QUERY_MESSAGE } from '../../../../hanlder/messages';
import type { SheJiao_SLUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { readRecord } from '../../../data/readRecord';
import type { PrivateChatMessage } from '../../../data/people/socialRecords';
import { PRIVATE_LINE } from '../../../data/people/socialRules';
import { SocialMgr, type FriendData } from '../../../managers/SocialMgr';
import { ChatItem } from '../../../object/ChatItem';
import { atlas, Page } from '../../base/Page';
import { ChatInput } from '../../component/ChatInput';
import { ChatLines } from './ChatLines';

/** Seconds between two lines. */
const PAUSE = 5;
const NO_FRIEND = 1100;

/** A talk with a friend. The server keeps it; the page asks for it whenever there is something new. */
export class SocialChatPage extends Page<SheJiao_SLUI> {
  protected override scene = 'SheJiao_SLUI' as const;
  protected override _asset = [atlas('liaotian'), atlas('face')];

  private guid = 'robot';
  private friend: FriendData | undefined;
  private input!: ChatInput;
  private lines!: ChatLines;
  private stopWaiting = (): void => {};

  /**
   * Has to come before onOpen, which looks up the friend by this guid; a later call would leave
   * the old name and friend in place.
   */
  setData(guid: string): void {
    this.guid = guid;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { socialMgr } = app;
    socialMgr.getFirendData();
    this.friend = socialMgr.getFriendDataByGuid(this.guid);
    view.lab_friend.text = this.friend?.name ?? '';
    this.input = new ChatInput(app, scope, view, PRIVATE_LINE, () => this.rest(0));
    this.lines = new ChatLines(app, scope, view.panel_chat);
    scope.click(view.btn_send, () => this.send());
    scope.on(view.txt_input, 'submit', () => this.send());
    scope.on(socialMgr, SocialMgr.FRIEND_DATA_GIFT_STATE, () => void (socialMgr.isNewPrivateChat(this.guid) && this.ask()));
    // Answers about other talks arrive through the same message, so the guid decides whether this
    // page shows them.
    scope.message(MSG_QUERY_MESSAGE, ({ guid, message }) => void (guid === this.guid && this.show(readRecord<PrivateChatMessage[]>(message))));
    this.ask();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.ask();
  }

  private ask(): void {
    // Nothing is asked for somebody who is no friend, such as the guid that the field starts with.
    if (this._app.socialMgr.isMyFriend(this.guid)) this._app.network.call_query_message(this.guid, '');
  }

  private show(messages: PrivateChatMessage[] | undefined): void {
    // Set before the early return, so a record that could not be read shows the hint for an empty
    // talk too.
    this.view.lab_empty.visible = !messages?.length;
    if (!messages || !this.friend) return;
    const { friend, lines } = this;
    const player = this.player;
    const own = player.getGuid();
    // Each answer replaces what is shown; without clearing, the earlier lines would appear twice.
    lines.clear();
    lines.add(
      messages.map(({ talk_guid, message, time }) => {
        const item = new ChatItem();
        // Lines carry only a guid, so the rest comes from the current data of the two people.
        // Whatever is not the player's own counts as the friend's.
        if (talk_guid === own) item.init(own, player.GetName(), 0, player.GetSex(), message, time, player.GetHead(), player.GetLevel(), player.GetVip());
        else item.init(talk_guid, friend.storedName, 0, friend.sex, message, time, friend.head, friend.lv, friend.vip);
        return item;
      }),
    );
  }

  private send(): void {
    const { input, guid, _app: app } = this;
    const line = input.take();
    if (line === undefined) return;
    // Looked up at each sending, since the friendship can end while the page is open. The text is
    // cleared in either case, but only a line that was really sent starts the pause.
    const isFriend = app.socialMgr.isMyFriend(guid);
    if (isFriend) app.network.call_friend_chat(guid, line);
    input.clear();
    if (isFriend) this.rest(PAUSE);
    else app.uiRoot.topUnder.showTip(L.GetLang(NO_FRIEND));
  }

  /** Lets the player write again after so many seconds. */
  private rest(seconds: number): void {
    // Ends the earlier countdown first; otherwise two of them would report different remaining
    // times to the same input.
    this.stopWaiting();
    this.stopWaiting = this.scope.countDown(this._app.sync.serverTimeBys + seconds, (left) => this.input.wait(left));
  }
}
