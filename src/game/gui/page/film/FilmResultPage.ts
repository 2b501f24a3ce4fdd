import type { PaiShe_JSUI } from '../../../../ui';
import { CMSG_FILM_RESULT } from '../../../../hanlder/messages';
import { NOT_DONE, SHARE_PAID } from '../../../../hanlder/results';
import { WXTool } from '../../../../platform/WXTool';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { SKILL, skillInUse } from '../../../data/film/directorSkills';
import { beforeSkill } from '../../../data/film/filmPages';
import { pointsRun } from '../../../data/film/filmRules';
import { item } from '../../../data/item';
import { guideSteps } from '../../../data/guide/guideSteps';
import { adsLeft } from '../../../data/shop/moneyRules';
import type { Row } from '../../../data/Template';
import { FILM_STATE_RESULT, SHARE_SUBTYPE_FILM_RESULT } from '../../../object/PlayerDataField';
import { TICKET_TYPE_DAMAI } from '../../../object/ScenarioField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { earn, tellFriends } from '../../component/earn';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { RewardRow, rewardsOf } from '../../component/rewards';
import { showRow } from '../../component/showRow';
import { showStarHead } from '../../component/starHead';
import { PageDef } from '../../PageDef';
import { showBlockPoints } from './blockPoints';
import { finishedFilm, showScore, type FinishedFilm } from './finishedFilm';
import { showPoster } from '../../component/scriptCard';
import { Path } from '../../../PathConst';

const { GUID_TYPE_21, GUID_TYPE_END } = guideSteps;

const CHEERS = ['fanfare', 'applause'];
/** Frame at which the badge sets out for the poster: before it, hits are called out. */
const BADGE = 46;
/** The paper without the points of the block. */
const WITHOUT_POINTS = { y: 584, height: 366 };

/** Milliseconds until the page comes in. */
const PAUSE = 400;
/** Milliseconds between the steps of the takings. */
const STEP = 50;
/** Milliseconds until the rewards show. */
const REWARDS = 800;
/** Milliseconds in which they do. */
const FADE = 500;
/** Steps in which the takings run up. */
const _total = 12;
/** Milliseconds after which the page can be left when it offers something. */
const OFFER = 2000;
/** Milliseconds until the full rewards show, after the skill that has raised them. */
const RAISED = 600;

/** Kind of the free reward that raises the profit. */
const PROFIT = 5;
/** What the button for it says: while a video comes, and otherwise. */
const [COMING, DOUBLE] = [737, 757] as const;
/** Where the button stands when the page offers something. */
const ASIDE = { x: 530, width: 290 };

/** What became of a film: its takings, its class, and what it brings the player. Leaving the page ends the film. */
export class FilmResultPage extends Page<PaiShe_JSUI> {
  protected override scene = 'PaiShe_JSUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _isTweenOpen = false;

  private film: FinishedFilm | undefined;
  /** The director's skill that has raised the rewards. */
  private skill: Row<'tb_director_skill'> | null | undefined;
  private isCanShare = false;
  private rewards!: RewardRow;
  private readonly fireworks = new LiHuaEffect();
  private _cur_num = 0;

  override init(): void {
    super.init();
    const { view } = this;
    const places = numbered(view, 'image_grid');
    this.rewards = new RewardRow(this._app, places);
    view.addChild(this.fireworks);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { guideMgr, uiRoot } = app;
    const { player } = this;
    this.film = finishedFilm(app);
    this.skill = skillInUse(player, SKILL.REWARDS);
    this.isCanShare = guideMgr.yindao_id !== GUID_TYPE_21 && app.havaShareApi && (app.isDebug || app.passExamine) && (this.film?.result.type ?? 1) >= 2;
    for (const part of [
      view.btn_close,
      view.box_root,
      view.box_piaofang,
      view.box_reward,
      view.box_jifen,
      view.image_guang,
      view.image_piaofang0,
      view.image_piaofang1,
    ])
      part.visible = false;
    uiRoot.general.close(PageDef.FILM_PIAOFANG_PAGE);
    if (this.film) this.show(this.film);
    // At the top no points are missing, and the paper fits what is left.
    if (this.film && !pointsRun(player.GetCurJieQu(), this.film.result.type, player.GetJiFenVal())) Object.assign(view.img_paper, WITHOUT_POINTS);

    scope.on(view.ani1, 'complete', () => this.count());
    if (this.isHit) for (const sound of CHEERS) scope.holdSound(`sounds/${sound}.wav`);
    scope.on(view.ani3, 'event', (moment: string) => this.cheer(moment));
    scope.on(view.ani3, 'complete', () => this.finish());
    scope.after(PAUSE, () => {
      view.box_root.visible = true;
      view.ani1.play();
    });
    scope.click(view.btn_share, () => this.share());
    scope.click(view.btn_ad, () => this.watch());
    scope.result(SHARE_PAID, (paid) => uiRoot.general.open(PageDef.FILM_RESULT_SHARE_PAGE, (page) => page.setData(paid)));
    // Nobody is kept here by a film that can't end.
    scope.result(NOT_DONE, (request) => void (request === CMSG_FILM_RESULT && super.close()));
    scope.add(() => void (player.GetFilmState() === FILM_STATE_RESULT || app.filmMgr.checkBlockLevel(true)));
  }

  /** It goes when the film is in the cinemas, of which the next pages tell. */
  override close(): void {
    const { player } = this;
    const leave = (): void => super.close();
    if (player.GetFilmState() !== FILM_STATE_RESULT) leave();
    else
      this.scope.request(
        () => this._app.network.call_film_result(),
        () => player.GetFilmState(),
        leave,
      );
  }

  // ---- The film -----------------------------------------------------------------------------------------------------------

  private show(film: FinishedFilm): void {
    const { view, _app: app } = this;
    const { script, cast, result } = film;
    view.txt_name.text = app.filmMgr.filmName;
    // Nobody throws paper for a film that nobody has seen.
    view.box_joy.visible = result.type > 1;
    showPoster(app, view.img_film, view.txt_film, film);
    // Friends on the platform see it in their ranking.
    WXTool.postDataOpen({
      type: 'updatedata',
      filmName: app.filmMgr.filmName,
      filmScore: result.total_box_office,
      icon: script.icon_real,
      sever: `s${app.loginInfo?.server?.id ?? ''}`,
      etype: 1,
    });
    for (const badge of numbered(view, 'image_piaofang')) badge.skin = `${Path.ui}tongyong/item_piaofang${result.type}.png`;
    const labels = numbered(view, 'txt_label');
    numbered(view, 'box_label').forEach((box, place) => {
      box.visible = place < script.label.length;
      labels[place].text = app.starMgr.getStarLable(script.label[place]);
    });
    view.txt_maker.text = L.GetLang(219) + EnumToString.getPlayerName(this.player.GetName());
    view.txt_score.text = `${result.score}`;
    showScore(view, result.score);
    const heads = numbered(view, 'icon');
    showRow(heads, cast.length);
    cast.forEach((star, place) => showStarHead(app, heads[place], star));
    this.showRewards(!this.skill);
  }

  /** What the director's skill has added comes later. Money shows whole from the start. */
  private showRewards(whole: boolean): void {
    const pairs = this._app.filmMgr.sortItem(this.film?.result.award ?? []);
    const percent = whole ? 0 : this.skill!.manual_attr;
    this.rewards.show(rewardsOf(pairs).flatMap(({ id, num }) => [id, id === item.dollars ? num : Math.floor(beforeSkill(num, percent))]));
  }

  // ---- One after the other ------------------------------------------------------------------------------------------------

  private count(): void {
    const { scope, view, film } = this;
    view.box_piaofang.visible = true;
    scope.every(STEP, this.step);
    scope.after(REWARDS, () => {
      view.box_reward.visible = !!film?.result.award.length;
      view.box_reward.alpha = 0;
      scope.tween(view.box_reward, { alpha: 1 }, FADE, { ease: 'sineOut', end: () => this.stamp() });
    });
    this.step();
  }

  private readonly step = (): void => {
    const takings = this.film?.result.total_box_office ?? 0;
    this.view.txt_piaofang.text = EnumToString.sampleNum(this._cur_num > _total ? takings : (this._cur_num * takings) / _total);
    this._app.playSound(`sounds/${this._cur_num > _total ? 'coin' : 'tick'}.wav`);
    if (this._cur_num++ > _total) this.scope.clear(this.step);
  };

  private get type(): number {
    return this.film?.result.type ?? 1;
  }

  private get isHit(): boolean {
    return this.type >= TICKET_TYPE_DAMAI;
  }

  /** The class of the film lands on its poster. A hit is called out before that. */
  private stamp(): void {
    const { view, film, type, isHit } = this;
    view.image_guang.skin = `ui/tongyong/tu_guang${type > 4 ? 3 : type > 2 ? 2 : 1}.png`;
    for (const part of [view.image_guang, view.image_piaofang0, view.image_piaofang1]) part.visible = !!film;
    view.box_hit.visible = isHit;
    if (isHit) view.image_hit.skin = `${Path.ui}paishe/tu_hit${type}.png`;
    view.ani3.play({ from: isHit ? 0 : BADGE });
    if (type > 1) this.fireworks.Play();
  }

  /** What people think of a film can be heard: of a hit when it is called out, of others when they get their stamp. */
  private cheer(moment: string): void {
    const { view, type, isHit } = this;
    const sounds = moment === 'hit' ? CHEERS : ['boom', ...(isHit ? [] : [type > 1 ? 'won' : 'flop'])];
    for (const sound of sounds) this._app.playSound(`sounds/${sound}.wav`);
    view.box_fans.visible = isHit;
  }

  private finish(): void {
    const { scope, view, skill, isCanShare, _app: app } = this;
    if (skill) app.uiRoot.general.open(PageDef.FILM_DAOYAN_SKILL_EFFECR, (page) => page.setData(skill.id, () => this.raise(skill.manual_attr)));
    const letClose = (): void => void (view.btn_close.visible = true);
    if (isCanShare) {
      this.offer();
      scope.after(OFFER, letClose);
    } else letClose();
    this.showPoints();
  }

  /** Marks what the skill has raised; the first reward goes without. */
  private raise(percent: number): void {
    const { scope, view } = this;
    if (!scope.open) return;
    const words = numbered(view, 'txt_grid');
    numbered(view, 'box_grid').forEach((badge, place) => {
      words[place].text = `+${percent}%`;
      if (this.rewards.grids[place + 1].visible) appear(scope, badge);
    });
    scope.after(RAISED, () => this.showRewards(true));
  }

  private showPoints(): void {
    const { scope, view, _app: app } = this;
    const {
      image_jifen: icon,
      txt_jifen_name: name,
      txt_gear: gear,
      pro_jifen: bar,
      box_per: rider,
      txt_per: points,
      txt_jifen: missing,
      box_jifen_txt,
    } = view;
    const state = showBlockPoints(app, scope, { icon, name, gear, bar, rider, points, missing });
    view.box_jifen.visible = !!state;
    box_jifen_txt.visible = false;
    if (!state) return;
    state.run();
    appear(scope, box_jifen_txt, { from: 2, duration: 400 });
  }

  // ---- More profit, where the platform has something to share or to watch ----------------------------------------------------

  /** Players who pay share; the others watch something, as often as a day allows. */
  private offer(): void {
    const { view, _app: app } = this;
    const share = this.player.getIsFuFei() || app.guideMgr.yindao_id < GUID_TYPE_END || !this.hasAds;
    view.box_share.visible = share;
    view.box_ad.visible = !share;
    Object.assign(view.btn_take, ASIDE);
  }

  private get hasAds(): boolean {
    return adsLeft(PROFIT, this.player.GetAdLimitCount(PROFIT - 1)) > 0;
  }

  private share(): void {
    const { view, _app: app } = this;
    this.clearGuideEffect();
    tellFriends(app, SHARE_SUBTYPE_FILM_RESULT, () => {
      if (this.isOpened) view.box_share.visible = false;
      if (this.player.getIsFuFei() && this.hasAds) app.network.call_ad_award(PROFIT, 0, 0);
      else app.network.call_share_award(SHARE_SUBTYPE_FILM_RESULT);
    });
  }

  private watch(): void {
    const { view, _app: app } = this;
    const watched = (): void => {
      if (this.isOpened) view.box_ad.visible = false;
      app.network.call_ad_award(PROFIT, 0, 0);
    };
    earn(app, watched, { unit: WXTool.VIDEO_COMMON_ID, share: SHARE_SUBTYPE_FILM_RESULT, button: view.btn_ad, words: [COMING, DOUBLE] });
  }
}
