import type { GameApp } from '../../../../GameApp';
import type { component } from '../../../../ui';
import type { RankRow } from '../../../data/career/careerRecords';
import { EnumToString } from '../../../data/EnumToString';
import { readRecord } from '../../../data/readRecord';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';
import { showFilm } from '../../component/scriptCard';
import { MEDALS, showPlace } from '../../component/showPlace';

/** A row of a ranking as its list shows it. */
export interface RankEntry {
  /** Place, from 1. */
  rank: number;
  /** The place that is lit. */
  ma_rank: number;
  data: RankRow;
}

/** Room for names and titles. */
const WIDTH = 16;
const FILMS = 0;
const TOTALS = 1;
/** How far the second and the third stand below the first. */
const STEPS = [0, 20, 30];

const nameOf = ({ player_info: { name } }: RankRow): string => EnumToString.getPlayerName(name, false, WIDTH);
const titleOf = ({ player_info: { juben_info } }: RankRow): string => EnumToString.getLimitStr(juben_info?.name ?? '', WIDTH);

type RankView = Pick<component.DuanWeiT_top1UI, 'img_bg' | 'img_top' | 'txt_rank' | 'txt_name' | 'txt_ticket' | 'btn_like' | 'ani1'>;

/** What both kinds of rows have in common. */
function showRow(view: RankView, { rank, ma_rank, data }: RankEntry): void {
  const own = rank === ma_rank;
  view.img_bg.skin = own ? `${Path.ui}tongyong/kuang5_4.png` : rank % 2 ? '' : `${Path.ui}tongyong/kuang5_2.png`;
  view.ani1.repeat(own);
  showPlace(view.img_top, view.txt_rank, rank);
  view.txt_name.text = nameOf(data);
  view.txt_ticket.text = EnumToString.sampleNum(data.ticket);
}

/** One of the first three can be liked; after that only the liked one shows its heart. */
function showLike(cell: FilmRankRender | TotalRankRender | BestRender, ranking: number, { rank, data: { ticket, player_info } }: RankEntry): void {
  const { app, scope, view } = cell;
  const { btn_like: like } = view;
  const player = app.player!;
  const liked = readRecord<{ guid: string; ticket?: string }>(ranking === FILMS ? player.GetSingleGoodRecord() : player.GetAllGoodRecord());
  const isLiked = !!liked && liked.guid === player_info.guid && (ranking === TOTALS || liked.ticket === `${ticket}`);
  like.selected = isLiked;
  // The best ones can be liked.
  like.visible = liked ? isLiked : rank <= MEDALS;
  scope.pick(like, (hit) => {
    // Whatever becomes of it, it isn't a tap on the row.
    hit.stop();
    if (!liked) scope.take(() => app.network.call_dianzan(ranking, player_info.guid, ranking === FILMS ? `${ticket}` : ''));
  });
}

/** A film among the best of the day. */
export class FilmRankRender extends Cell('component.DuanWeiT_top1UI') {
  override show(entry: RankEntry): void {
    const { view, app } = this;
    const { player_info: info } = entry.data;
    showRow(view, entry);
    view.txt_film.text = titleOf(entry.data);
    showFilm(app, view.img_film, view.img_frame, { juben_id: info.juben_info?.id, jinben: info.isJinBen });
    showLike(this, FILMS, entry);
  }
}

/** A director, by all that they took on the day. */
export class TotalRankRender extends Cell('component.DuanWeiT_top2UI') {
  override show(entry: RankEntry): void {
    const { view, app } = this;
    showRow(view, entry);
    view.img_head.visible = app.passExamine;
    showPlayerHead(view.img_head, entry.data.player_info.head);
    showLike(this, TOTALS, entry);
  }
}

/** One of the first three of either ranking, on the podium. */
export class BestRender extends Cell('component.DuanWeiT_top3UI') {
  constructor(
    app: GameApp,
    private readonly ranking: number,
  ) {
    super(app);
  }

  override show(entry: RankEntry): void {
    const { view, app, ranking } = this;
    const { rank, data } = entry;
    const info = data.player_info;
    const isFilm = ranking === FILMS;
    view.box_main.y = STEPS[rank - 1];
    view.img_bg.skin = `${Path.ui}tongyong/kit_${rank === 1 ? 'row_gold' : 'row'}.png`;
    view.img_top.skin = `${Path.ui}tongyong/top_${rank}.png`;
    view.box_film.visible = isFilm;
    view.box_head.visible = !isFilm && app.passExamine;
    if (isFilm) showFilm(app, view.img_film, view.img_frame, { juben_id: info.juben_info?.id, jinben: info.isJinBen });
    else showPlayerHead(view.img_head, info.head);
    view.txt_film.text = isFilm ? titleOf(data) : nameOf(data);
    view.txt_name.text = isFilm ? nameOf(data) : `Lv.${info.lv}`;
    view.txt_ticket.text = EnumToString.sampleNum(data.ticket);
    showLike(this, ranking, entry);
  }
}
