/** One line of a chat. Its place in the channel is used again for later lines. */
export class ChatItem {
  /** The speaker, without the kind in front; empty while the place is. */
  guid = '';
  name = '';
  /** Kind of line: CHAT_TYPE_… or, in a group, JITUAN_LOG_TYPE_… */
  type = 0;
  sex = 0;
  content = '';
  /** Seconds since 1970. */
  time = 0;
  /** Address of the speaker's picture, URL-encoded. */
  head = '';
  lv = 0;
  viplv = 0;
  /** Channel: 0 local, 1 world, 2 group. */
  chat_select = 0;
  /** Server of the speaker, as in "s1."; empty where the guid names none. */
  sid = '';

  init(guid = '', name = '', type = 0, sex = 0, content = '', time = 0, head = '', lv = 0, viplv = 0, chat_select = 0): void {
    Object.assign(this, { guid, name, type, sex, content, time, head, lv, viplv, chat_select });
    const [, place] = guid.split('.');
    this.sid = place === undefined ? '' : `s${place.split('_')[1] ?? ''}.`;
  }
}
