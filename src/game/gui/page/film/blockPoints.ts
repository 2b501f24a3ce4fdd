import type { Label, Node, Picture, ProgressBar } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import type { FilmResultInfo } from '../../../data/film/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { pointsRun } from '../../../data/film/filmRules';
import { Template } from '../../../data/Template';
import type { PageScope } from '../../base/PageScope';

/** What shows the points of the city block: its icon and names, the bar, and the number that rides on the bar's end. */
export interface BlockPointsView {
  icon: Picture;
  name: Label;
  gear: Label;
  bar: ProgressBar;
  rider: Node;
  points: Label;
  /** What is missing for the next gear. */
  missing: { text: string };
}

/** The points that the last film has brought, on their way into the bar. */
export interface BlockPoints {
  gained: number;
  /** Lets the bar run from the points before to those now. */
  run: () => void;
}

const GROWTH = 500;

/** Shows the points as they were before the last film; nothing for a block that asks for none. */
export function showBlockPoints({ player, filmMgr }: GameApp, scope: PageScope, view: BlockPointsView): BlockPoints | undefined {
  const { icon, name, gear, bar, rider, points, missing } = view;
  const row = Template.getJiequTempById(player!.GetCurJieQu());
  const result = readRecord<FilmResultInfo>(player!.GetFilmResultInfo());
  const now = player!.GetJiFenVal();
  const state = row && result && pointsRun(row.id, result.type, now);
  if (!state) return undefined;
  const { needed, gained, before, missing: left } = state;
  name.text = EnumToString.getBlockNameByType(row.type, player!.GetArea());
  gear.text = L.GetLang(205, row.gear);
  icon.skin = filmMgr.JieQuSkin;
  missing.text = left ? L.GetLang(204, HtmlFormat.addHtmlColor(left, TeaStyle.COLOR_RED)) : L.GetLang(203);
  const show = (count: number): void => {
    rider.x = bar.x + bar.width * bar.value;
    points.text = `${count}`;
  };
  bar.value = before / needed;
  show(before);
  // The bar ends when it is full; the number goes on.
  const run = (): void => {
    const moving = { points: before };
    scope.tween(moving, { points: now }, GROWTH, {
      ease: 'sineOut',
      step: () => {
        bar.value = moving.points / needed;
        show(Math.floor(moving.points));
      },
    });
  };
  return { gained, run };
}
