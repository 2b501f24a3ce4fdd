import { GROUP_FOUGHT } from '../../../../hanlder/results';
import type { JiTuanZhan_2UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import type { GroupFightData, GroupFightRound } from '../../../data/groupBattle/groupBattleRecords';
import { atlas, Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { FightSide } from './FightSide';

const ROUND = 803;
/** Milliseconds of the banner of a round. */
const BANNER = 1200;
/** Milliseconds of a film's flight onto the stage. */
const FLIGHT = 800;
/** Milliseconds from a clash until its result shows. */
const RESULT = 800;
/** Milliseconds from a clash to the next round. */
const NEXT = 2500;
/** Milliseconds before a round. */
const PAUSE = 300;
/** Milliseconds for which a tool's explanation stays. */
const READING = 2000;
/** Milliseconds without an answer after which the player may leave. */
const PATIENCE = 10_000;

/** Replays the last battle of the group, film against film. The server has decided it. */
export class GroupBattleShow extends Page<JiTuanZhan_2UI> {
  protected override scene = 'JiTuanZhan_2UI' as const;
  protected override _asset = [atlas('jituan'), atlas('jituanzhan'), 'res/atlas/effect/jituan_duikang.atlas'];
  protected override _isTweenOpen = false;

  private battle: GroupFightData | undefined;
  private round = 1;
  private own!: FightSide;
  private rival!: FightSide;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    this.own = new FightSide(app, scope, view, 'm');
    this.rival = new FightSide(app, scope, view, 't');
    scope.click(view.btn_skip, () => this.isEnd());
    scope.on(view.chuchang, 'complete', () => this.chuchangEnd());
    scope.on(view.duikang, 'event', () => app.playSound('sounds/shot.wav'));
    scope.on(view.duikang, 'complete', () => this.BloodEff());
    for (const side of [this.own, this.rival]) side.onBuff(() => this.explain());
    scope.result(GROUP_FOUGHT, (battle) => this.updataInfo(battle));
    scope.after(PATIENCE, () => (view.btn_skip.visible ||= !this.battle));
    scope.ask(GROUP_FOUGHT.kind, () => app.network.call_jituan_fight_data(''));
  }

  private updataInfo(battle: GroupFightData | undefined): void {
    if (this.battle) return;
    if (!battle?.fight.length) return this.close();
    this.battle = battle;
    this.own.show(battle.self_jituan);
    this.rival.show(battle.rival_jituan);
    this.view.btn_skip.visible = false;
    this.view.chuchang.play();
  }

  private get current(): GroupFightRound | undefined {
    return this.battle!.fight[this.round - 1];
  }

  private get next(): GroupFightRound | undefined {
    return this.battle!.fight[this.round];
  }

  // ---- A round, step by step ------------------------------------------------------------------------------------------------

  private chuchangEnd(): void {
    this.view.btn_skip.visible = true;
    this.vsShow();
  }

  private vsShow(): void {
    const { scope, view } = this;
    view.box_vs.visible = true;
    view.txt_vs.text = L.GetLang(ROUND, this.round);
    view.ju.play();
    this.own.beginRound();
    this.rival.beginRound();
    scope.after(BANNER, () => this.flyFightInfo());
  }

  private flyFightInfo(): void {
    this.own.flyIn();
    this.rival.flyIn();
    this.showNext();
    this.scope.after(FLIGHT, () => this.showFightInfo());
  }

  /** Who will leave is known already: the next films get ready. */
  private showNext(): void {
    const { own, rival, current, next, battle } = this;
    if (!current) return;
    if (next) {
      own.getReady(current.self_member, next.self_member);
      rival.getReady(current.rival_member, next.rival_member);
    } else {
      const isWon = battle!.self_jituan.win === 1;
      if (isWon) own.stay();
      else own.runOut();
      if (!isWon && battle!.rival_jituan.win === 1) rival.stay();
      else rival.runOut();
    }
  }

  private showFightInfo(): void {
    const { own, rival, current, view } = this;
    if (!current) return this.isEnd();
    own.enter(current.self_member);
    rival.enter(current.rival_member);
    view.duikang.play();
  }

  /** Both lose box office. */
  private BloodEff(): void {
    const { own, rival, current, scope } = this;
    if (!current) return this.isEnd();
    own.bleed(current.self_member);
    rival.bleed(current.rival_member);
    scope.after(RESULT, () => this.showResult(current));
    scope.after(NEXT, () => this.nextStart());
  }

  private showResult({ self_member, rival_member }: GroupFightRound): void {
    const { own, rival, next, _app: app } = this;
    app.playSound(`sounds/${self_member.win ? 'won' : 'empty'}.wav`);
    if (self_member.win) {
      own.win(self_member, next?.self_member);
      rival.lose();
    } else {
      rival.win(rival_member, next?.rival_member);
      own.lose();
    }
  }

  private nextStart(): void {
    this.round++;
    if (this.current) this.scope.after(PAUSE, () => this.vsShow());
    else this.isEnd();
  }

  /** Hands both sides to the page of the result. */
  private isEnd(): void {
    const { battle, _app: app } = this;
    if (battle) {
      const { self_jituan, rival_jituan } = battle;
      app.uiRoot.general.open(PageDef.GROUP_BATTLE_RESULT, (page) => page.setData({ self_jituan, rival_jituan }));
    }
    this.close();
  }

  // ---- Tools ----------------------------------------------------------------------------------------------------------------

  /** A tool has explained itself; after a while nobody needs to know any more. */
  private explain(): void {
    this.scope.clear(this.clearBuff);
    this.scope.after(READING, this.clearBuff);
  }

  private readonly clearBuff = (): void => void (this.view.box_my_tip.visible = this.view.box_t_tip.visible = false);
}
