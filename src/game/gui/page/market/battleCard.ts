import type { GameApp } from '../../../../GameApp';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { BattleStarInfo } from '../../../data/market/marketRecords';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { Cell } from '../../base/Cell';
import { showMarks } from '../../component/starHead';

export const SCORE = 1044;
/** Letters of a name that a card has room for. */
const NAME = 12;

type Card = component.ShiChangBu2T_CGZDZUI;

/** Shows a star of a battle on their card. */
export function viewInfo(app: GameApp, card: Card, { id, lv, name, score, star }: BattleStarInfo): void {
  card.lb_lv.text = `LV.${lv}`;
  card.lb_name.text = EnumToString.getPlayerName(name, false, NAME);
  card.lb_score.text = L.GetLang(SCORE, EnumToString.sampleNum(score));
  card.img_frame.skin = `${Path.ui}tongyong/kit_frame_${star}.png`;
  const row = Template.getStarTempById(id);
  if (row) card.img_star.skin = `${Path.icon}${row.icon}.png`;
  showMarks(app, numbered(card, 'img_stars'), star);
}

/** Who waits on the bench. Nobody follows the last ones, so that they can come to its front, too. */
export interface BattleMember {
  star?: BattleStarInfo;
}

/** A card on a bench. The bench runs from right to left, so it is mirrored, and its cards are turned back. */
export class BattleMenberRender extends Cell('component.ShiChangBu2T_CGZDZUI') {
  show({ star }: BattleMember): void {
    const { view } = this;
    view.scaleX = -1;
    view.x = view.width;
    view.visible = !!star;
    // Here a star has the marks that everybody knows of them.
    if (star) viewInfo(this.app, view, { ...star, star: Template.getStarTempById(star.id)?.stars ?? star.star });
  }
}
