import type { Label, Picture } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { difficulty } from '../../../data/market/marketRules';
import type { Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { showPlayerHead } from '../../component/playerHead';

const SCORE = 1022;
const SCORES = 1057;
/** The team's score by how hard the fight is. */
const COLORS = [TeaStyle.COLOR_GREEN, '#EFA930', TeaStyle.COLOR_RED];

/** Those who compete, as pages of the campaign show them. */
interface Sides {
  img_my_head: Picture;
  lab_my_name: Label;
  lab_my_lv?: Label;
  lab_my_score?: Label;
  img_t_head: Picture;
  lab_t_name: Label;
  lab_t_lv?: Label;
  lab_t_score?: Label;
  img_nandu?: Picture;
}

/** The score of the player's team beside that of a rival; its colour tells how hard the fight is. */
export const bothScores = (own: number, rival: number): string =>
  L.GetLang(SCORES, HtmlFormat.addHtmlColor(EnumToString.sampleNum(own), COLORS[difficulty(rival, own) - 1]), EnumToString.sampleNum(rival));

/** Shows the player and the rival of a wave. Returns the score of the player's team. */
export function bothSides({ player, marketMgr, starMgr }: GameApp, view: Sides, { pingfen, army_level }: Row<'tb_guanqia'>): number {
  const score = marketMgr.calcStarScore(starMgr.starListUnsort);
  const [name, head] = marketMgr.getMarketEnemyInfo().split('|');
  const write = (label: Label | undefined, text: string): void => {
    if (label) label.text = text;
  };
  showPlayerHead(view.img_my_head, player!.GetHead());
  view.lab_my_name.text = EnumToString.getPlayerName(player!.GetName());
  write(view.lab_my_lv, `Lv.${player!.GetLevel()}`);
  write(view.lab_my_score, L.GetLang(SCORE, EnumToString.sampleNum(score)));
  view.img_t_head.skin = `${Path.head}${head}.jpg`;
  view.lab_t_name.text = name;
  write(view.lab_t_lv, `Lv.${army_level}`);
  write(view.lab_t_score, L.GetLang(SCORE, EnumToString.sampleNum(pingfen)));
  if (view.img_nandu) view.img_nandu.skin = `ui/shichangbu/tu_haosun${difficulty(pingfen, score)}.png`;
  return score;
}
