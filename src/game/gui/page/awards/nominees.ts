import type { Label, Picture } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import type { PrizeNominee } from '../../../data/career/careerRecords';
import { EnumToString } from '../../../data/EnumToString';
import { headOf, showPlayerHead } from '../../component/playerHead';

/** A film's title in its marks. */
export const nomineeTitle = ({ juben_name }: PrizeNominee): string => L.GetLang(171) + juben_name + L.GetLang(172);

export const nameOf = ({ name }: PrizeNominee): string => EnumToString.getPlayerName(name);

/** Where somebody is shown who is named. Behind the player themselves lies gold. */
interface NomineeView {
  img_head: Picture;
  txt_film?: Label;
  txt_name?: Label;
  txt_director?: Label;
  img_own?: Picture;
}

/** Shows who is named: their head, their name behind some words, and their film. */
export function showNominee({ pjPresentMgr }: GameApp, view: NomineeView, one: PrizeNominee): void {
  showPlayerHead(view.img_head, headOf(one));
  if (view.txt_film) view.txt_film.text = nomineeTitle(one);
  if (view.txt_name) view.txt_name.text = nameOf(one);
  if (view.img_own) view.img_own.visible = pjPresentMgr.isOwn(one);
  if (view.txt_director) view.txt_director.text = L.GetLang(213) + nameOf(one);
}
