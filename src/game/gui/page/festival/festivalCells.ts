/*
 * Draws the rows of the festival's lists: the scripts of the day, the films of a rival and the
 * ranking. Scripts and films use the same component and both go through showFilm(), where the
 * presence of a film decides between the cast with its takings and the controls for shooting. The
 * cells take their data through show() and ask the player and the managers for the rest.
 */
import type { Node } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import type { FestFilmRecord } from '../../../data/career/careerRecords';
import { festivalAward } from '../../../data/career/careerRules';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { FilmFacts } from '../../../managers/FilmFacts';
import type { FestRival } from '../../../managers/FestFilmMgr';
import { BIT_IS_FILMFEST_FILM } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { headOf, showPlayerHead } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';
import { posterOf } from '../../component/scriptCard';
import { showMarks } from '../../component/starHead';
import { showRow } from '../../component/showRow';
import { PageDef } from '../../PageDef';
import { takings } from './festivalRows';

const TITLE = 186;
const PLACE = 287;
const NOTHING = 749;

/** Shows a script by its poster, title and marks; and the film that was made of it, if there is one. */
function showFilm(app: GameApp, view: component.DianYingJieT_1UI, id: number, film?: FestFilmRecord): void {
  const script = Template.getJubenTempById(id);
  // An id without a template leaves the view as it was.
  if (!script) return;
  // The name of the film goes before that of the script. A script's name may have several parts,
  // of which the first is taken: "A|B" gives "A".
  view.txt_film.text = L.GetLang(TITLE, film?.juben_info.name ?? script.name.split('|')[0]);
  view.img_poster.skin = posterOf(app, script);
  showMarks(app, numbered(view, 'star'), script.stars);
  view.box_cast.visible = !!film;
  view.box_shot.visible = !film;
  view.btn_detail.visible = !film;
  // Everything below is read from the film, so a script that has not been shot is finished here.
  if (!film) return;
  const { type, star_info, ticket, juben_info } = film;
  view.img_type.skin = `${Path.ui}tongyong/item_piaofang${type}.png`;
  view.txt_like.text = FilmFacts.FILM_LIKE_NAME[juben_info.juben_like];
  view.txt_ticket.text = takings(ticket);
  const [heads, frames] = [numbered(view, 'img_head_'), numbered(view, 'img_frame_')];
  const boxes = numbered(view, 'box_star_');
  // Stars without a template drop out and the others move up: of three ids with the second
  // unknown, the first and third fill places 0 and 1. The cut keeps the places within the boxes.
  const cast = star_info.flatMap((star) => Template.getStarTempById(star) ?? []).slice(0, boxes.length);
  cast.forEach(({ icon, stars }, place) => {
    heads[place].skin = `${Path.icon}${icon}.png`;
    frames[place].skin = app.starMgr.getQualityBystarNum(stars);
  });
  showRow(boxes, cast.length);
}

/** A script of the festival, and what the player has made of it. */
export interface FestScript {
  /** Its place among the scripts of the day. */
  index: number;
  /**
   * The id of the script's template, which is also compared with the script of the film in hand.
   */
  id: number;
  /**
   * Missing as long as the script has not been shot.
   */
  film?: FestFilmRecord;
  /** Begins it, or goes on with it, at the button that was tapped. */
  shoot(button: Node): void;
}

/** A script of the festival, shot or not. */
export class FestJubenRender extends Cell('component.DianYingJieT_1UI') {
  override show({ id, film, shoot }: FestScript): void {
    const { view, app, scope } = this;
    const player = this.player;
    showFilm(app, view, id, film);
    const cards = player.GetFilmCard();
    // Shooting is priced at one card: three cards read "3/1" in green, none reads "0/1" in red.
    view.txt_cost.text = `${cards}/1`;
    view.txt_cost.color = cards ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_RED;
    // Both must hold: the film in hand belongs to the festival, and it is made from this very
    // script. The same script in an ordinary film does not count.
    const shooting = player.GetPlayerBit(BIT_IS_FILMFEST_FILM) && player.GetCurFilmJuBenId() === id;
    view.btn_shoting.visible = shooting;
    view.btn_shot.visible = !shooting;
    // Just one of the two is visible, but both lead to shoot(), which is told the one that was
    // tapped.
    for (const button of [view.btn_shot, view.btn_shoting]) scope.click(button, () => shoot(button));
    scope.click(view.btn_detail, () => app.uiRoot.general.open(PageDef.FILM_SCRIPT_DETAILS_PAGE, (page) => page.setData(id)));
  }
}

/** A film that a rival has shown. */
export class FestFilmRender extends Cell('component.DianYingJieT_1UI') {
  override show(film: FestFilmRecord): void {
    // There is a film in any case here, so the cast shows, and the controls for shooting and
    // details are hidden.
    showFilm(this.app, this.view, film.juben_info.id, film);
  }
}

/** One of the five with what their place brings. */
export class FestRankRender extends Cell('component.DianYingJieT_3UI') {
  /**
   * Made once for the cell and filled anew by each show(). It needs app and view, which Cell must
   * have set before the fields of this class are initialised.
   */
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_item_'));

  override show(one: FestRival): void {
    const { view, app } = this;
    // A rival whose level is 0 is given the award for the player's own level.
    this.rewards.show(festivalAward(one.rank, one.lv || this.player.GetLevel()));
    // Compares the objects themselves, so the manager must give the same one in its list and as
    // the player's own entry; an equal copy would not be marked.
    view.img_own.visible = one === app.festFilmgr.getRivalDataSelf();
    view.txt_rank.text = L.GetLang(PLACE, one.rank);
    view.txt_name.text = EnumToString.getPlayerName(one.name, false, 10);
    showPlayerHead(view.img_head, headOf(one));
    view.box_role.visible = one.ticket > 0;
    view.lab_no_ticket.visible = !one.ticket;
    view.txt_ticket.text = one.ticket ? takings(one.ticket) : L.GetLang(NOTHING);
    view.txt_lv.text = `Lv.${one.lv}`;
  }
}
