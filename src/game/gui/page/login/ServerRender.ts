import { SceneView } from '../../../../engine';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { dotOf, NEW, SERVER } from './servers';

/** One server, as its list shows it. */
export interface ServerEntry {
  id: number;
  serverName: string;
  state: number;
  flag: number;
  /** Who gave it its name. */
  playerName: string;
  /** The player has played there. */
  isLoad: boolean;
  /** It stands in the list of the player's own servers. */
  is_my: boolean;
}

export interface ServerRender extends component.DengLuT_XFUI {}

/** A row of the server list. */
export class ServerRender extends SceneView {
  constructor() {
    super('component/DengLuT_XF');
    this.image_select.visible = false;
  }

  set dataSource(entry: ServerEntry | undefined) {
    if (!entry) return;
    const { id, serverName, state, flag, playerName, isLoad, is_my } = entry;
    const dot = dotOf(state, flag);
    this.ttx_name.text = serverName.includes(',') && serverName.includes('_') ? `s${id}-${EnumToString.getPlayerName(serverName, false, 12, true)}` : serverName;
    this.txt_playe_name.text = playerName ? L.GetLang(336) + EnumToString.getPlayerName(playerName) : L.GetLang(337);
    this.flag_self.visible = isLoad && !is_my;
    this.image_state1.visible = state === SERVER && flag === NEW;
    this.image_state0.visible = dot !== null;
    this.image_state0.skin = dot ?? '';
  }
}
