import type { GameApp } from '../../../../GameApp';
import { SceneView, Tween } from '../../../../engine';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { EXTRA, roleOf } from '../../../data/filmCast';
import type { Row } from '../../../data/Template';
import { BIT_IS_FILMFEST_FILM } from '../../../object/PlayerDataField';
import type { Star } from '../../../object/Star';
import { showStarHead } from '../../component/starHead';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';

/** Who plays a role: 0 for nobody yet, 1 for the extra. */
export interface PosInfo {
  readonly pos: number;
  starId: number;
}

/** A star who may play a role. */
export interface CastCandidate {
  app: GameApp;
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

export interface SelectRender extends component.PaiSheT_MXXZ2UI {}

/** A star in a list of those who may play. A tap marks them, another one on the button casts them. */
export class SelectRender extends SceneView {
  private entry!: CastCandidate;

  constructor() {
    super('component/PaiSheT_MXXZ2');
    this.anchorX = this.anchorY = 0.5;
    this.box_back.on('click', () => this.choose());
    this.box_play.on('click', () => this.pick());
  }

  set dataSource(entry: CastCandidate | undefined) {
    if (!entry) return;
    this.entry = entry;
    const { star, app, jun_temp, pos } = entry;
    const extra = star.starId <= EXTRA;
    this.txt_lv.text = extra ? star.starName : `Lv.${star.starLv} ${star.starName}`;
    showStarHead(app, this, star.starId);
    this.txt_nong_att.visible = this.box_no.visible = extra;
    this.box_att.visible = this.box_lv.visible = this.box_money.visible = !extra;
    this.showAttributes(pos < 0 ? jun_temp.extra_star : jun_temp.attr.slice(2 * pos, 2 * pos + 2));
    this.showFee();
    const state = this.state;
    this.image_black.visible = state !== '' && pos >= 0;
    this.txt_flag.visible = state !== '';
    this.txt_flag.text = state;
    this.box_pick.visible = !state;
    this.image_tui.visible = app.filmMgr.isAcceptPve && app.filmMgr.isPveTuiJian(star.starId, pos);
    this.unmark();
  }

  /** Takes the mark and the button back, since somebody else was tapped. */
  unmark(): void {
    this.box_play.visible = false;
    this.image_black1.visible = this.helps;
  }

  private showAttributes(types: readonly number[]): void {
    const icons = [this.image_att0, this.image_att1];
    [this.txt_att0, this.txt_att1].forEach((label, place) => {
      icons[place].skin = `ui/tongyong/item_${types[place]}.png`;
      label.text = `${this.entry.star.starAttrByType(types[place])}`;
    });
  }

  private showFee(): void {
    const { app, star, pos } = this.entry;
    const fee = pos < 0 ? 0 : app.filmMgr.getFilmMoney(star.starId);
    this.txt_money.text = pos < 0 ? L.GetLang(FREE) : EnumToString.sampleNum(fee);
    this.txt_money.color = app.player!.GetDollar() >= fee ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_RED;
  }

  /** Why the star is not free; empty when they are. */
  private get state(): string {
    const { app, star, jun_temp, pos_info, pos } = this.entry;
    if (pos < 0) return this.helps ? L.GetLang(HELPS) : '';
    if (this.wasInFestival) return L.GetLang(IN_FESTIVAL);
    const role = star.starId === EXTRA ? undefined : pos_info.find(({ starId }) => starId === star.starId);
    return role ? L.GetLang(PLAYS, app.filmMgr.getPlayNameByType(roleOf(jun_temp, role.pos).type)) : '';
  }

  private get wasInFestival(): boolean {
    const { app, star } = this.entry;
    return app.player!.GetPlayerBit(BIT_IS_FILMFEST_FILM) && star.IsJoinFilmFest;
  }

  /** Whether the director has added this star. */
  private get helps(): boolean {
    const { app, star, pos } = this.entry;
    return pos < 0 && app.uiRoot.general.getPage(PageDef.FILM_DAOYAN_ADD_STAR)?.starId === star.starId;
  }

  private choose(): void {
    const { app, star, pos_info, pos } = this.entry;
    const { filmMgr, uiRoot } = app;
    TweenBtnEff.BtnTween(this);
    if (pos < 0) return this.helps ? uiRoot.topUnder.showTip(L.GetLang(HELPS_ALREADY)) : this.pick();
    const refusal = filmMgr.isPveNpc(star.starId) ? LOCKED : this.wasInFestival ? WAS_IN_FESTIVAL : pos_info[pos].starId === star.starId ? PLAYS_THIS : 0;
    if (refusal) return uiRoot.topUnder.showTip(L.GetLang(refusal));
    this.image_black1.visible = this.box_play.visible = true;
    Tween.stop(this.box_play);
    this.box_play.setScale(0);
    Tween.to(this.box_play, { scaleX: 1, scaleY: 1 }, 200, { ease: 'sineOut' });
    filmMgr.selectStar(star.starId);
  }

  private pick(): void {
    const { app, star, pos } = this.entry;
    this.unmark();
    app.filmMgr.selectStarEnd(pos, star.starId);
  }
}
