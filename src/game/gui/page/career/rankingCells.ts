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

type RankView = Pick<component.DuanWeiT_top1UI, 'img_bg' | 'img_top' | 'txt_rank' | 'txt_name' | 'txt_ticket' | 'btn_like' | 'ani1'>;

/** What both kinds of rows have in common. */
function showRow(view: RankView, { rank, ma_rank, data }: RankEntry): void {
  const own = rank === ma_rank;
  view.img_bg.skin = own ? `${Path.ui}tongyong/kuang5_4.png` : rank % 2 ? '' : `${Path.ui}tongyong/kuang5_2.png`;
  view.ani1.repeat(own);
  showPlace(view.img_top, view.txt_rank, rank);
  view.txt_name.text = EnumToString.getPlayerName(data.player_info.name, false, WIDTH);
  view.txt_ticket.text = EnumToString.sampleNum(data.ticket);
}

/** One of the first three can be liked; after that only the liked one shows its heart. */
function showLike(cell: FilmRankRender | TotalRankRender, ranking: number, { rank, data: { ticket, player_info } }: RankEntry): void {
  const { app, scope, view } = cell;
  const { btn_like: like } = view;
  const player = app.player!;
  const liked = readRecord<{ guid: string; ticket?: string }>(ranking === FILMS ? player.GetSingleGoodRecord() : player.GetAllGoodRecord());
  const isLiked = !!liked && liked.guid === player_info.guid && (ranking === TOTALS || liked.ticket === `${ticket}`);
  like.selected = isLiked;
  like.noInput = !!liked;
  // The best ones can be liked.
  like.visible = liked ? isLiked : rank <= MEDALS;
  scope.on(like, 'click', (hit: { stop(): void }) => {
    hit.stop();
    app.network.call_dianzan(ranking, player_info.guid, ranking === FILMS ? `${ticket}` : '');
  });
}

/** A film among the best of the day. */
export class FilmRankRender extends Cell('component.DuanWeiT_top1UI') {
  override show(entry: RankEntry): void {
    const { view, app } = this;
    const { player_info: info } = entry.data;
    showRow(view, entry);
    view.txt_film.text = EnumToString.getLimitStr(info.juben_info?.name ?? '', WIDTH);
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
