/*
 * Fills a page about one ranked film from the row it is given, looking up the script and the stars
 * in the templates. setData does the drawing, while onOpen merely holds back the closing button
 * for a moment. Missing parts of the row lead to empty texts or hidden boxes, so a sparse row can
 * still be shown.
 */
import type { DuanWei_YPXQUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import type { RankRow } from '../../../data/career/careerRecords';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { FilmFacts } from '../../../managers/FilmFacts';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { showPoster } from '../../component/scriptCard';
import { showMarks } from '../../component/starHead';
import { showRow } from '../../component/showRow';
import { PrizeItem } from '../people/profileCells';

/** Milliseconds until it can be closed. */
const STAY = 500;

/** A film of the rankings: what it is about, who plays in it, and what it has won. */
export class StageFilmDetailPage extends Page<DuanWei_YPXQUI> {
  protected override scene = 'DuanWei_YPXQUI' as const;
  protected override _asset = [atlas('duanwei'), atlas('haoyou')];
  protected override _isClick_black = true;
  protected override _needsData = true;

  setData({ ticket, player_info }: RankRow): void {
    const { view, _app: app } = this;
    const { name, juben_info, star_info = [], reward } = player_info;
    // A row without a script asks for number 0; the code below copes with finding none.
    const script = Template.getJubenTempById(juben_info?.id ?? 0);
    view.txt_director.text = L.GetLang(213) + EnumToString.getPlayerName(name);
    view.txt_film.text = L.GetLang(171) + (juben_info?.name ?? '') + L.GetLang(172);
    view.txt_ticket.text = EnumToString.sampleNum(ticket);
    view.txt_desc.text = script?.tips ?? '';
    view.txt_like.text = FilmFacts.FILM_LIKE_NAME[juben_info?.juben_like ?? 0] ?? '';
    // An unknown script leaves the poster untouched.
    if (script) showPoster(app, view.img_poster, view.txt_poster, { script, title: juben_info?.name ?? '' });
    const labels = numbered(view, 'txt_label_');
    // Boxes and texts belong together by index. A box without a label at its place is hidden,
    // which also clears away boxes left over from a script with more labels.
    numbered(view, 'box_label_').forEach((box, place) => {
      const label = script?.label[place];
      box.visible = !!label;
      if (label) labels[place].text = app.starMgr.getStarLable(label);
    });
    this.showCast(star_info);
    view.box_prize.visible = !!reward;
    view.list_prize.makeCell = () => new PrizeItem(app);
    // The cell wants index and count, so the prize's id and rate are renamed; no prizes give an
    // empty list.
    view.list_prize.array = (reward ?? []).map(({ id, rate }) => ({ index: id, count: rate }));
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope } = this;
    view.btn_close.visible = view.txt_close.visible = false;
    scope.after(STAY, () => void (view.btn_close.visible = view.txt_close.visible = true));
  }

  /**
   * Shows at most as many stars as there are groups of marks, five.
   */
  private showCast(cast: readonly number[]): void {
    const { view, _app: app } = this;
    // One group of marks for each place in the cast, so the outer index is the star's place.
    const marks = [numbered(view, 'star0_'), numbered(view, 'star1_'), numbered(view, 'star2_'), numbered(view, 'star3_'), numbered(view, 'star4_')];
    const [heads, frames] = [numbered(view, 'img_head_'), numbered(view, 'img_frame_')];
    // Unknown ids drop out before the places are given: of three ids with the middle one unknown,
    // two stars remain, in places 0 and 1.
    const stars = cast.flatMap((id) => Template.getStarTempById(id) ?? []).slice(0, marks.length);
    stars.forEach((star, place) => {
      heads[place].skin = `${Path.icon}${star.icon}.png`;
      frames[place].skin = app.starMgr.getQualityBystarNum(star.stars);
      showMarks(app, marks[place], star.stars);
    });
    // Counts the stars found, not the ids given, so that no box stands empty.
    showRow(numbered(view, 'box_star_'), stars.length);
  }
}
