import type { GameApp } from '../../../../GameApp';
import type { Label, Picture, RichText, Skin } from '../../../../engine';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { badgeOf } from '../../../data/star/starRules';
import { Template } from '../../../data/Template';
import type { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { attributePicture } from '../../component/AttributeGains';
import { showMarks } from '../../component/starHead';

/* How stars are shown wherever they appear. */

/** Colour of the stage behind a name: on dark ground, and on paper. */
const STAGE = '#ffae3a';

export const sexPicture = (star: Star): Skin => `ui/tongyong/${star.starSex === 1 ? 'tu_nan' : 'tu_nv'}.png`;
export const countryPicture = (star: Star): Skin => `${Path.ui}tongyong/tu_guoqi${star.starCountry}.png`;
/** The ground of a portrait, in the colour of the star's grade. */
export const gradeGround = (marks: number): Skin => `${Path.ui}tongyong/kit_frame_${marks}.png`;

/** Level, name and stage as markup. */
export function titleOf({ starLv, starStage }: Star, name: string): string {
  const stage = starStage > 0 ? `&nbsp;${HtmlFormat.addHtmlColor(`+${starStage}`, STAGE)}` : '';
  return `Lv.${starLv} ${HtmlFormat.escape(name)}${stage}`;
}

/** Writes markup into a text with a size that lets it fit its width; returns how wide it became. */
export function writeFitting(text: RichText, words: string, size: number): number {
  text.fontSize = size;
  text.text = words;
  if (text.contentWidth > text.width) text.fontSize = Math.floor((size * text.width) / text.contentWidth);
  return text.contentWidth;
}

/** Shows what a star is good at, as many attributes as there are places. */
export function showAttributes({ starMgr }: GameApp, star: Star, icons: readonly Picture[], texts: readonly Label[]): void {
  const pairs = star.starTemp?.attr ?? [];
  icons.forEach((icon, place) => {
    const type = pairs[2 * place];
    icon.visible = type !== undefined;
    if (icon.visible) icon.skin = attributePicture(type);
    texts[place].text = icon.visible ? `${starMgr.getAttrLable(type)}+${star.starAttrByType(type)}` : '';
  });
}

/** Shows a star's badge, grey as long as there is none. */
export function showBadge({ starMgr }: GameApp, { index }: Star, badge: Picture): void {
  const level = starMgr.GetStarBadgeLv(index);
  badge.skin = `${Path.ui}huizhang/${badgeOf(level).icon}.png`;
  badge.grey = level === 0;
}

/** Shows the car that a star drives, if there is one. */
export function showCar({ starMgr }: GameApp, { index }: Star, car: Picture): void {
  car.visible = starMgr.GetStarMountLevelId(index) > 0;
  const skin = car.visible && Template.getSkinTempById(starMgr.GetStarUseMountSkin(index));
  if (skin) car.skin = `${Path.ui}zuojia_che/${skin.figure}.png`;
}

export interface HeadingParts {
  name: RichText;
  sex: Picture;
  marks: readonly Picture[];
  crown: Picture;
}

/** Writes who a star is above a tab: the sex stands before the name, which lies in its middle. */
export function showHeading(app: GameApp, star: Star, { name, sex, marks, crown }: HeadingParts): void {
  const width = writeFitting(name, titleOf(star, star.starAllName), 30);
  sex.skin = sexPicture(star);
  sex.x = (277 - width) / 2 - 40;
  showMarks(app, marks, star.starTemp!.stars);
  crown.visible = star.starTemp!.super_type !== 0;
}
