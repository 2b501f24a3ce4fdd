import type { ShiChangBu2_CGZDZUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import type { BattleOutcomeInfo, BattleResultInfo, BattleSideInfo, DuelOutcomeInfo, DuelResultInfo } from '../../../data/market/marketRecords';
import { MarketMgr } from '../../../managers/MarketMgr';
import { atlas, Page } from '../../base/Page';
import { StarTalentAddPage } from '../../component/StarTalentAddPage';
import { PageDef } from '../../PageDef';
import { BattleTeam, FLIGHT } from './BattleTeam';

const ROUND = 803;
/** Milliseconds of a banner with one talent; with more it stays twice as long. */
const TALENT = 1500;
/** Milliseconds of the number of a round. */
const BANNER = 500;
/** Milliseconds from a loss to the next round. */
const LOSS = 800;
/** Milliseconds before a round. */
const PAUSE = 300;
/** Where the talents of both sides are announced: between the two line-ups, clear of the button that skips. */
const HEIGHTS = { mine: 655, theirs: 290 };

/** Replays a duel or a battle for a venue, star against star. The server has decided it; here nothing is left to chance. */
export class MarketNewBattle extends Page<ShiChangBu2_CGZDZUI> {
  protected override scene = 'ShiChangBu2_CGZDZUI' as const;
  protected override _asset = [atlas('shichangbu'), 'res/atlas/effect/jituan_duikang.atlas'];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private _result_info!: BattleResultInfo | DuelResultInfo;
  private _buttel_type = 0;
  private _cur_lun = 1;
  private mine!: BattleTeam;
  private theirs!: BattleTeam;

  setData(battle: BattleResultInfo | DuelResultInfo, kind: number): void {
    this._result_info = battle;
    this._buttel_type = kind;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    scope.click(view.btn_skip, () => this.isEnd());
    scope.on(view.chuchang, 'complete', () => this.chuchangEnd());
    scope.on(view.duizhan, 'event', () => app.playSound('sounds/shot.wav'));
    scope.on(view.duizhan, 'complete', () => this.BloodEff());
    this.updataInfo();
  }

  private updataInfo(): void {
    const { _app: app, scope, view, _result_info: battle } = this;
    this.mine = new BattleTeam(
      app,
      scope,
      {
        bar: view.prg_m,
        total: view.lb_m_score,
        count: view.txt_my_num,
        current: view.list_m_curStar,
        bench: view.list_m_star,
        next: view.box_my_next,
        box: view.box_my,
        card: view.view_m,
        score: view.lb_m_curScore,
        loss: view.lb_m_delta,
        floating: view.piaozi1,
        corner: { x: 634, y: 1100 },
      },
      battle.my_info,
    );
    this.theirs = new BattleTeam(
      app,
      scope,
      {
        bar: view.prg_t,
        total: view.lb_t_score,
        count: view.txt_t_num,
        current: view.list_t_curStar,
        bench: view.list_t_star,
        next: view.box_t_next,
        box: view.box_t,
        card: view.view_t,
        score: view.lb_t_curScore,
        loss: view.lb_t_delta,
        floating: view.piaozi2,
        corner: { x: 634, y: 180 },
      },
      battle.t_info,
    );
    view.chuchang.play();
  }

  /** Both sides are there: first their talents are announced. */
  private chuchangEnd(): void {
    const { scope, view, _result_info: battle } = this;
    view.btn_skip.visible = true;
    const wait = Math.max(this.announce(battle.my_info, HEIGHTS.mine), this.announce(battle.t_info, HEIGHTS.theirs));
    if (wait) scope.after(wait, () => this.vsShow());
    else this.vsShow();
  }

  /** Returns for how long. */
  private announce({ talent_list }: BattleSideInfo, y: number): number {
    const { _app: app, scope, view } = this;
    const talents = app.starMgr.getStarTalentShowData(talent_list ?? []);
    if (!talents.ids.length) return 0;
    const banner = view.addChild(Object.assign(new StarTalentAddPage(app, talents), { y }));
    scope.add(() => banner.close());
    return talents.ids.length > 1 ? 2 * TALENT : TALENT;
  }

  private vsShow(): void {
    const { scope, view } = this;
    view.lb_stage.text = L.GetLang(ROUND, this._cur_lun);
    view.lb_m_delta.visible = view.lb_t_delta.visible = false;
    view.ju.play();
    scope.after(BANNER, () => this.flyFightInfo());
  }

  private flyFightInfo(): void {
    const { scope, mine, theirs } = this;
    // Totals that don't match their stars; the player goes on with the button.
    if (mine.isOver || theirs.isOver) return;
    mine.fly();
    theirs.fly();
    this.showNext();
    scope.after(FLIGHT, () => this.showFightInfo());
  }

  /** Who will lose is known before the clash: the next ones get ready. */
  private showNext(): void {
    const { mine, theirs } = this;
    const [own, other] = [mine.fighting, theirs.fighting];
    if (own <= other) mine.lose();
    if (other <= own) theirs.lose();
  }

  private showFightInfo(): void {
    this.mine.showFighter();
    this.theirs.showFighter();
    this.view.duizhan.play();
  }

  /** Both sides lose what the weaker one was worth. */
  private BloodEff(): void {
    const { scope, mine, theirs } = this;
    const loss = Math.min(mine.fighting, theirs.fighting);
    mine.bleed(loss);
    theirs.bleed(loss);
    scope.after(LOSS, () => this.nextStart());
  }

  private nextStart(): void {
    this._cur_lun++;
    // Less than one is nothing.
    if (Math.min(this.mine.force, this.theirs.force) < 1) this.isEnd();
    else this.scope.after(PAUSE, () => this.vsShow());
  }

  private isEnd(): void {
    const { _result_info: battle, _app: app } = this;
    const { general } = app.uiRoot;
    const outcome: BattleOutcomeInfo = { rival_jituan: battle.t_info, self_jituan: battle.my_info, result: battle.result };
    if (this._buttel_type === MarketMgr.BUTTEL_TYPE_CGZD) general.open(PageDef.MARKET_TOUR_CGZD_FIGHT_RESULT_PAGE, (page) => page.setData(outcome));
    else {
      const { jifen, add_jifen, reward, rank_reward, my_cur_rank: rank } = battle as DuelResultInfo;
      const duel: DuelOutcomeInfo = { ...outcome, jifen, add_jifen, reward, rank_reward, rank };
      general.open(PageDef.MARKET_DUEL_VICTORY_PAGE, (page) => page.setData(duel));
    }
    this.close();
  }
}
