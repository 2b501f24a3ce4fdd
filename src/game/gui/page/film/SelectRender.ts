import { Tween } from '../../../../engine';
import { L } from '../../../../utils/L';
import { EXTRA, roleOf } from '../../../data/film/filmCast';
import type { Row } from '../../../data/Template';
import { BIT_IS_FILMFEST_FILM } from '../../../object/PlayerDataField';
import type { Star } from '../../../object/Star';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showPrice } from '../../component/showPrice';
import { showStarHead } from '../../component/starHead';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import { Path } from '../../../PathConst';

/** Who plays a role: 0 for nobody yet, 1 for the extra. */
export interface PosInfo {
  readonly pos: number;
  starId: number;
}

/** A star who may play a role. */
export interface CastCandidate {
  star: Star;
  /** The film's script. */
  jun_temp: Row<'tb_juben'>;
  /** The whole cast as it stands, and the role in question; none and -1 where the director's skill adds a star. */
  pos_info: readonly PosInfo[];
  pos: number;
}

/** Words of the cells: whose place is taken, and why a tap does nothing. */
const PLAYS = 228;
const FREE = 229;
const PLAYS_THIS = 230;
const HELPS = 168;
const HELPS_ALREADY = 184;
const IN_FESTIVAL = 763;
const LOCKED = 764;
const WAS_IN_FESTIVAL = 765;

/** A star in a list of those who may play. A tap marks them, another one on the button casts them. */
export class SelectRender extends Cell('component.PaiSheT_MXXZ2UI') {
  private entry!: CastCandidate;

  show(entry: CastCandidate): void {
    this.entry = entry;
    const { view, app, scope } = this;
    const { star, jun_temp, pos } = entry;
    const extra = star.starId <= EXTRA;
    view.txt_lv.text = extra ? star.starName : `Lv.${star.starLv} ${star.starName}`;
    showStarHead(app, view, star.starId);
    view.txt_nong_att.visible = view.box_no.visible = extra;
    view.box_att.visible = view.box_lv.visible = view.box_money.visible = !extra;
    this.showAttributes(pos < 0 ? jun_temp.extra_star : jun_temp.attr.slice(2 * pos, 2 * pos + 2));
    this.showFee();
    const { state } = this;
    view.image_black.visible = state !== '' && pos >= 0;
    view.txt_flag.visible = state !== '';
    view.txt_flag.text = state;
    view.box_pick.visible = !state;
    view.image_tui.visible = app.filmMgr.isAcceptPve && app.filmMgr.isPveTuiJian(star.starId, pos);
    this.unmark();
    scope.pick(view.box_back, () => this.choose());
    scope.pick(view.box_play, () => this.pick());
  }

  /** Takes the mark and the button back, since somebody else was tapped. */
  unmark(): void {
    this.view.box_play.visible = false;
    this.view.image_black1.visible = this.helps;
  }

  private showAttributes(types: readonly number[]): void {
    const { view } = this;
    const icons = numbered(view, 'image_att');
    numbered(view, 'txt_att').forEach((label, place) => {
      icons[place].skin = `${Path.ui}tongyong/item_${types[place]}.png`;
      label.text = `${this.entry.star.starAttrByType(types[place])}`;
    });
  }

  private showFee(): void {
    const { view, app } = this;
    const { star, pos } = this.entry;
    showPrice(view.txt_money, pos < 0 ? 0 : app.filmMgr.getFilmMoney(star.starId), this.player.GetDollar());
    if (pos < 0) view.txt_money.text = L.GetLang(FREE);
  }

  /** Why the star is not free; empty when they are. */
  private get state(): string {
    const { app } = this;
    const { star, jun_temp, pos_info, pos } = this.entry;
    if (pos < 0) return this.helps ? L.GetLang(HELPS) : '';
    if (this.wasInFestival) return L.GetLang(IN_FESTIVAL);
    const role = star.starId === EXTRA ? undefined : pos_info.find(({ starId }) => starId === star.starId);
    return role ? L.GetLang(PLAYS, app.filmMgr.getPlayNameByType(roleOf(jun_temp, role.pos).type)) : '';
  }

  private get wasInFestival(): boolean {
    const { star } = this.entry;
    return this.player.GetPlayerBit(BIT_IS_FILMFEST_FILM) && star.IsJoinFilmFest;
  }

  /** Whether the director has added this star. */
  private get helps(): boolean {
    const { star, pos } = this.entry;
    return pos < 0 && this.app.uiRoot.general.getPage(PageDef.FILM_DAOYAN_ADD_STAR)?.starId === star.starId;
  }

  private choose(): void {
    const { view, scope } = this;
    const { star, pos_info, pos } = this.entry;
    const { filmMgr, uiRoot } = this.app;
    TweenBtnEff.BtnTween(this);
    if (pos < 0) return this.helps ? uiRoot.topUnder.showTip(L.GetLang(HELPS_ALREADY)) : this.pick();
    const refusal = filmMgr.isPveNpc(star.starId) ? LOCKED : this.wasInFestival ? WAS_IN_FESTIVAL : pos_info[pos].starId === star.starId ? PLAYS_THIS : 0;
    if (refusal) return uiRoot.topUnder.showTip(L.GetLang(refusal));
    view.image_black1.visible = view.box_play.visible = true;
    Tween.stop(view.box_play);
    view.box_play.setScale(0);
    scope.tween(view.box_play, { scaleX: 1, scaleY: 1 }, 200, { ease: 'sineOut' });
    filmMgr.selectStar(star.starId);
  }

  private pick(): void {
    const { star, pos } = this.entry;
    this.unmark();
    this.app.filmMgr.selectStarEnd(pos, star.starId);
  }
}
