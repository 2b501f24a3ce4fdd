import { accountOf, makeKey, openIdOf } from './Accounts';
import type { World } from './World';

/** Where clients reach this server. */
export interface Place {
  host: string;
  port: number;
}

const LONGEST_ACCOUNT = 32;
const OPEN = 1;
const NORMAL = 0;

const refused = { success: false };

/** The steps before there is a connection, by the last part of their address. Each takes a form and answers with JSON. */
const steps: { [step: string]: (world: World, form: URLSearchParams, place: Place) => object } = {
  /** Accounts of a local server have no password: who can reach it may play them all. */
  login(_world, form) {
    const name = (form.get('code') ?? '').trim();
    if (!name || name === 'null' || name.length > LONGEST_ACCOUNT) return refused;
    const openid = openIdOf(name);
    return { success: true, auth: btoa(`open_id=${openid}`), platdata: btoa(JSON.stringify({ openid })) };
  },

  /** What a build for players of a platform may show: everything. */
  get_game_config: () => ({ success: true, server_info: { server_id: 1, pass_examine: 1, template_file: '', is_recharge: 1 } }),

  get_server_info(world, form, { host, port }) {
    const { player, lastLogin } = accountOf(world, form.get('open_id') ?? '');
    const server = { sid: world.id, show_name: world.name, status: OPEN, flag: NORMAL, type: 1, host, port, editor_name: '' };
    // New players need no list: there is one server to choose from.
    return {
      success: true,
      info: { pid: 1, server: [server] },
      recommend_sid: world.id,
      login_record: player ? [{ sid: world.id, last_login: lastLogin }] : [],
    };
  },

  get_session_key(world, form, { host, port }) {
    const openId = form.get('open_id') ?? '';
    if (!/^[0-9a-f]{32}$/.test(openId) || Number(form.get('sid')) !== world.id) return refused;
    return { success: true, wss_port: port, host, port, developer: !!world.options.developer, ...makeKey(world, openId) };
  },
};

/** Answers a request on the way to the game; nothing if there is no such step. */
export function adapt(world: World, path: string, body: string, place: Place): object | undefined {
  const step = path.slice(path.lastIndexOf('/') + 1);
  if (!Object.hasOwn(steps, step)) return undefined;
  let reply: object = refused;
  const done = world.act(() => void (reply = steps[step](world, new URLSearchParams(body), place)));
  return done ? reply : refused;
}
