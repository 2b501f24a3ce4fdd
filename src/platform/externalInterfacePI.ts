import { settings } from './settings';

/** What the native shell offers to the page. Each takes a text, and may answer with one, as often as it likes. */
interface Market {
  login(text: string, reply: (text: string) => void): void;
  logout(text: string, reply: (text: string) => void): void;
  recharge?(order: string, reply: (text: string) => void): void;
  /** What older shells call recharge. */
  cz?(order: string, reply: (text: string) => void): void;
  sendMessageToPlatform(message: string): void;
}

/** Who logged in, as the shell reports it. */
export interface ShellLogin {
  platform: string;
  account_status: string;
  username: string;
  signature: string;
  token: string;
  wallet: string;
  uuid: string;
  from: string;
  nickName?: string;
  avatarUrl?: string;
  city?: string;
  province?: string;
  country?: string;
  gender?: number;
}

const market = (): Market | undefined => (globalThis as unknown as Record<string, Market | undefined>)[settings.SHELL_MARKET];

function parsed<Answer>(text: string): Answer | undefined {
  try {
    return JSON.parse(text) as Answer;
  } catch {
    return undefined;
  }
}

/** The way to the native shell around the page. Without one, nothing happens and nobody answers. */
export const externalInterfacePI = {
  loginKVO<Caller>(caller: Caller, answer: (caller: Caller, login: ShellLogin | undefined) => void): void {
    market()?.login('{}', (text) => answer(caller, parsed(text)));
  },

  logoutKVO<Caller>(caller: Caller, answer: (caller: Caller, reply: unknown) => void): void {
    market()?.logout('{}', (text) => answer(caller, parsed(text)));
  },

  /** Whether there is a shell that sells. */
  get canRecharge(): boolean {
    const shell = market();
    return !!(shell?.recharge ?? shell?.cz);
  },

  recharge<Caller>(caller: Caller, order: object, answer: (caller: Caller, text: string) => void): void {
    const shell = market();
    const pay = shell?.recharge ?? shell?.cz;
    pay?.call(shell, JSON.stringify(order), (text) => answer(caller, text));
  },

  sendMessageToPlatform(message: object): void {
    market()?.sendMessageToPlatform(JSON.stringify(message));
  },
};
