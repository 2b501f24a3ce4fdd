import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { Cell } from '../../base/Cell';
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

/** A row of the server list. */
export class ServerRender extends Cell('component.DengLuT_XFUI') {
  show({ id, serverName, state, flag, playerName, isLoad, is_my }: ServerEntry): void {
    const { view } = this;
    const dot = dotOf(state, flag);
    view.image_select.visible = false;
    view.ttx_name.text =
      serverName.includes(',') && serverName.includes('_') ? `s${id}-${EnumToString.getPlayerName(serverName, false, 12, true)}` : serverName;
    view.txt_playe_name.text = playerName ? L.GetLang(336) + EnumToString.getPlayerName(playerName) : L.GetLang(337);
    view.flag_self.visible = isLoad && !is_my;
    view.image_state1.visible = state === SERVER && flag === NEW;
    view.image_state0.visible = dot !== null;
    view.image_state0.skin = dot ?? '';
  }
}
