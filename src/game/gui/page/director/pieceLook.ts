import type { GameApp } from '../../../../GameApp';
import type { Label, Node, Picture, Skin } from '../../../../engine';
import { EnumToString } from '../../../data/EnumToString';
import { PER, pieceValue } from '../../../data/director/pieceRules';
import type { Row } from '../../../data/Template';
import type { Collection } from '../../../object/Collection';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { showMarks } from '../../component/starHead';

/** What stands under every piece. */
interface PieceView {
  txt_name: Label;
  img_star_0: Picture;
}

export const pieceIcon = ({ icon }: Row<'tb_collection'>): Skin => `${Path.icon}${icon}.png`;

/** Shows the level, the name and the marks of a piece. */
export function showPiece(app: GameApp, view: PieceView, { cpLv, cpTemp }: Collection): void {
  if (!cpTemp) return;
  view.txt_name.text = `Lv.${cpLv} ${cpTemp.name}`;
  showMarks(app, numbered(view, 'img_star_'), cpTemp.star);
}

/** Shows what a piece adds at a level, with the names of the attributes if there is room. Returns how many lines that takes. */
export function showLines(
  app: GameApp,
  icons: readonly Picture[],
  labels: readonly Label[],
  piece: Row<'tb_collection'>,
  level: number,
  isNamed = false,
): number {
  const { directorMgr } = app;
  labels.forEach((label, place) => {
    const type = piece.att_type[place];
    for (const part of [label, icons[place]] as Node[]) part.visible = type !== undefined;
    if (type === undefined) return;
    const value = pieceValue(piece, place, level);
    icons[place].skin = directorMgr.getAttrSkinByType(type);
    const written = piece.add_type[place] === PER ? `${(value / 100).toFixed(2)}%` : EnumToString.sampleNum(value);
    label.text = isNamed ? `${directorMgr.getAttrNameByType(type)}:${written}` : written;
  });
  return piece.att_type.length;
}
