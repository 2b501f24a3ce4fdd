import { Operation_Fields as Result } from '../hanlder/Operation_Fields';
import type { TextId } from '../ui/names';

/** What the game does besides saying something; GameConnection has a method for each. */
export type Reaction = 'accept' | 'repeatAlert' | 'offerRestart' | 'offerTakeOver' | 'connectSoon' | 'connectAnew' | 'closeForUpdate';

/** How the game takes a word of the server about the connection itself. */
export interface SessionResult {
  /** What the player reads, at the latest when the connection is closed: a language text, or the words. */
  text?: TextId | string;
  /** The text shows at once and waits for an answer, or drops in as a tip. */
  show?: 'alert' | 'tip';
  act?: Reaction;
}

const said = (text: TextId): SessionResult => ({ text, show: 'alert' });
const atClose = (text: TextId): SessionResult => ({ text });

/** By type and reason. Whatever is missing changes nothing. */
export const sessionResults: Record<number, Record<number, SessionResult>> = {
  [Result.OPRATE_LOGIN]: {
    [Result.OPRATE_LOGIN_SUCCESS]: { act: 'accept' },
    [Result.OPRATE_LOGIN_MAX_PLAYER]: atClose(593),
    [Result.OPRATE_LOGIN_KICK_PLAYER]: atClose(594),
    [Result.OPRATE_LOGIN_LOCK_IP]: said(595),
    [Result.OPRATE_LOGIN_LOCK_INFO]: said(596),
    [Result.OPRATE_LOGIN_SIGN_ERR]: said(597),
    [Result.OPRATE_LOGIN_TIMEOUT]: said(592),
    [Result.OPRATE_LOGIN_ACCOUNT_ERR]: said(598),
    [Result.OPRATE_LOGIN_OTHER_ONLINE]: { text: 599, act: 'repeatAlert' },
    [Result.OPRATE_LOGIN_NOTICE_OTHER_LOGIN1]: { text: '该账号在其他地方登录', act: 'offerRestart' },
    [Result.OPRATE_LOGIN_NOTICE_OTHER_LOGIN2]: { text: 601, act: 'offerTakeOver' },
    [Result.OPRATE_LOGIN_FORCE_RELOGIN]: { act: 'connectSoon' },
  },
  [Result.OPRATE_CLOSE]: {
    [Result.OPRATE_CLOSE_LOCK_INFO]: said(602),
    [Result.OPRATE_CLOSE_LOCK_IP]: said(603),
    [Result.OPRATE_CLOSE_KICK_PLAYER]: atClose(604),
    [Result.OPRATE_CLOSE_SIGN_ERR]: said(605),
    [Result.OPRATE_CLOSE_ACCOUNT_ERR]: said(606),
    [Result.OPRATE_CLOSE_TO_SERVER_ERR]: said(607),
    [Result.OPRATE_CLOSE_MERGE]: atClose(608),
    [Result.OPRATE_CLOSE_TIMEOUT]: { text: 609, act: 'connectAnew' },
    [Result.OPRATE_CLOSE_FORCE_RELOGIN]: { act: 'connectAnew' },
    [Result.OPRATE_CLOSE_OTHER_ONLINE]: { text: 610, act: 'repeatAlert' },
    [Result.OPRATE_CLOSE_JOIN_MAP_FAIL]: { text: 611, show: 'tip' },
    [Result.OPRATE_CLOSE_TELEPORT_NOT_DATA]: { text: 612, show: 'tip' },
    [Result.OPRATE_CLOSE_UPDATE_KICK]: { text: 988, act: 'closeForUpdate' },
  },
};
