import type { Label, Node, Picture, RichText } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import type { TextId } from '../../../../ui/names';

const DAYS = 1056;

/** Where a page says what a city brings. */
interface PrizePlaces {
  text: RichText;
  /** What shows only if there is a sponsor. */
  box?: Node;
  picture?: Picture;
  name?: Label;
}

/** Shows what winning a city brings: a sponsor, or days for every film. Another text for the days may be named. */
export function cityPrize({ marketMgr, passExamine }: GameApp, { text, box, picture, name }: PrizePlaces, city: Row<'tb_city'>, days: TextId = DAYS): void {
  const sponsor = Template.getSponsorTempById(city.unlocking_sponsor);
  text.text = city.unlocking_sponsor ? city.describe : L.GetLang(days, marketMgr.calcCityAddDays(city.id));
  if (box) box.visible = !!sponsor;
  if (!sponsor) return;
  if (picture) picture.skin = `${Path.icon}${passExamine ? sponsor.real_photo : sponsor.photo}.png`;
  if (name) name.text = sponsor.name;
}
