import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import type { TodayRankInfo } from '../../../data/career/careerRecords';
import { TARGETS } from '../../../data/career/careerRules';
import { EnumToString } from '../../../data/EnumToString';
import { readRecord } from '../../../data/readRecord';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';

/** The rankings of a day, in their order. */
const FILM = 0;
const TOTAL = 1;
const GOAL = 4;
const TITLES = [431, 435, 439, 440, 441] as const;
const NOT_RANKED = 224;
/** Colour of what is less important. */
const QUIET = '#6e97ad';
/** How much lower the lines stand where there is no film among them. */
const LOWER = 18;
/** Space between a title and what stands beside it. */
const GAP = 8;

const titled = (film: string): string => L.GetLang(171) + film + L.GetLang(172);
const films = (count: number): string => L.GetLang(436) + count + L.GetLang(437);

type Lines = Pick<component.DuanWeiT_JLYLUI, 'box_lines' | 'txt_title' | 'txt_per' | 'txt_desc' | 'txt_film' | 'txt_none'>;

/** Writes how far somebody came: a line, the film if it is about one, and a share of the whole. */
function write(view: Lines, ranking: number, { line, film = '', share = '' }: { line?: string; film?: string; share?: string }): void {
  view.box_lines.y = film ? 0 : LOWER;
  view.txt_title.text = L.GetLang(TITLES[ranking]);
  view.txt_per.text = share;
  view.txt_per.x = view.txt_title.x + view.txt_title.textWidth + GAP;
  view.txt_desc.text = line ?? '';
  view.txt_desc.color = ranking === TOTAL ? TeaStyle.COLOR_ORANGE : QUIET;
  view.txt_film.text = film;
  view.txt_none.visible = line === undefined;
}

/** What a ranking of the last day has earned. */
export class StageAwardRender extends Cell('component.DuanWeiT_JLLQUI') {
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_item_'));

  override show(ranking: number): void {
    const { view, app, scope } = this;
    const record = readRecord<TodayRankInfo>(this.player.GetTodayRankInfo(ranking));
    this.rewards.show(record?.award);
    view.btn_get.visible = !!record?.award.length && record.state === 0;
    view.img_got.visible = record?.state === 1;
    scope.click(view.btn_get, () => scope.take(() => app.network.call_lingqu_rank_award(0, ranking + 1)));
    const place = record && `${L.GetLang(216)}${record.rank}${L.GetLang(432)}${EnumToString.sampleNum(record.ticket ?? 0)}${L.GetLang(433)}`;
    if (ranking === FILM) write(view, ranking, { line: place, film: record && titled(record.name ?? '') });
    else if (ranking === TOTAL) write(view, ranking, { line: place ?? L.GetLang(NOT_RANKED) });
    else if (ranking < GOAL) write(view, ranking, { line: record ? films(record.count ?? 0) : L.GetLang(438) });
    else {
      const count = record?.count ?? 0;
      write(view, ranking, { line: `${L.GetLang(444)}${count}/${TARGETS}`, share: L.GetLang(442) + Math.floor((100 * count) / TARGETS) + L.GetLang(443) });
    }
  }
}

/** How the player stands in a ranking at the moment, and what that would bring. */
export interface AwardPreview {
  ranking: number;
  /** A place, a count, or a part of five targets. */
  value: number;
  /** Title of the film, or the targets as they are counted. */
  text?: string;
  ticket?: number;
  award: readonly number[];
}

/** Place of somebody who isn't in a ranking. */
export const NOWHERE = 999;

/** What a ranking would bring as the day stands. */
export class StageAwardPreviewRender extends Cell('component.DuanWeiT_JLYLUI') {
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_item_'));

  override show({ ranking, value, text, ticket, award }: AwardPreview): void {
    const { view } = this;
    this.rewards.show(award);
    const place = L.GetLang(216) + value + L.GetLang(259) + (ticket ? `(${EnumToString.sampleNum(ticket)}${L.GetLang(433)}` : '');
    if (ranking === FILM) write(view, ranking, text ? { line: place, film: titled(text) } : {});
    else if (ranking === TOTAL) write(view, ranking, { line: value < NOWHERE ? place : L.GetLang(NOT_RANKED) });
    else if (ranking < GOAL) write(view, ranking, { line: films(value) });
    else write(view, ranking, { line: L.GetLang(444) + text, share: `${L.GetLang(448)}${Math.floor(1000 * value) / 10}%)` });
  }
}
