import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { RIVAL_TAKINGS } from '../../../data/guide/tutorialFilms';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';

const { CLIENTDATA_FINISH_INVITE_STR } = ClientDataRemoteMgr;
const NAME = 449;
/** The last of the heads to choose from. */
const HEADS = 111;

export interface Rival {
  name: string;
  head: string;
  takings: number;
}

/** Who challenges beginners. The head is drawn at the first meeting and stays. */
export function meetRival({ clientDataRemoteMgr: notes }: GameApp): Rival {
  const name = L.GetLang(NAME);
  const head = notes.getStringFieldData(CLIENTDATA_FINISH_INVITE_STR).split('|')[1] || `ui/q_head/head_${MathU.randomRange(0, HEADS)}.jpg`;
  notes.setStrFieldData(CLIENTDATA_FINISH_INVITE_STR, [name, head, RIVAL_TAKINGS].join('|'));
  return { name, head, takings: RIVAL_TAKINGS };
}
