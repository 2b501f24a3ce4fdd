import type { DigitClip, Label, Node, Picture } from '../../../../engine';
import { L } from '../../../../utils/L';
import type { FestRivalEntry } from '../../../data/career/careerRecords';
import { EnumToString } from '../../../data/EnumToString';
import { headOf, showPlayerHead } from '../../component/playerHead';
import { showVip } from '../../component/playerRow';
import type { GameApp } from '../../../../GameApp';

/** The controls that tell who somebody is. */
interface PersonView {
  head: Picture;
  name: Label;
  block: Label;
  lv: Label;
  vip: DigitClip;
  /** The tag that holds the VIP level. Nobody sees it who has none. */
  tag: Node;
}

/** Shows somebody of the festival. */
export function showPerson(app: GameApp, { head, name, block, lv, vip, tag }: PersonView, one: FestRivalEntry): void {
  showPlayerHead(head, headOf(one));
  name.text = EnumToString.getPlayerName(one.name);
  block.text = app.stageMgr.getBlockGearName(one.jiequ);
  lv.text = `Lv.${one.lv}`;
  showVip(tag, vip, one.vip);
}

/** Takings behind a word, shortened. */
export const takings = (ticket: number): string => L.GetLang(419, EnumToString.sampleNum(ticket));
