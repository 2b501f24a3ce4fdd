/*
 * Ranks the groups by points: the best three on a podium with like buttons, the rest in a list,
 * and the own rank beside them. Opening hides the podium and asks for the ranking; every answer
 * redraws it all, but only the first one after opening plays the entrance. A like is sent to the
 * server, whose answer shows the reward and, after a short wait, has the ranking asked for again.
 */
import { BATTLE_LIKED, GROUP_POINTS_LISTED } from '../../../../hanlder/results';
import type { JiTuanZhan_1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { JiFenRankData, JiFenRankEntry } from '../../../data/groupBattle/groupBattleRecords';
import { GlobalDef } from '../../../object/GlobalDef';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { groupSign } from '../../component/groupSign';
import { helpBox } from '../../component/HelpBox';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';

const NOBODY = 337;
const NOT_RANKED = 795;
const POINTS = 796;
const OWN_RANK = 797;
const BEGIN = 798;
const NO_MORE = 799;
const LIKED_ALREADY = 800;
const PODIUM = 3;
const LAST_RANK = 100;
/** Milliseconds until the list comes. */
const ENTRANCE = 1200;
/** Milliseconds until it shows the own group. */
const OWN_ROW = 800;
/** Milliseconds in which it moves there. */
const SCROLL = 300;
/** Milliseconds until the new likes are asked for. */
const LIKING = 500;
/** The list shows the own group by itself down to this place. */
const NEAR = 20;

interface Ranked extends JiFenRankEntry {
  rank: number;
}

/** A group below the podium. */
class JiFenRender extends Cell('component.JiTuanZhanT_JFUI') {
  show({ rank, guid, name, lv: level, icon_id, jifen }: Ranked): void {
    const { view, app } = this;
    view.txt_rank.text = `${rank}`;
    // Odd and even ranks take different backgrounds, so the rows alternate.
    view.image_bg.skin = `ui/tongyong/kuang5_${rank % 2 ? 1 : 2}.png`;
    groupSign({ icon: view.image_icon, grade: view.image_grade, name: view.txt_name }, { name, level, icon_id });
    view.txt_jifen.text = EnumToString.sampleNum(jifen);
    const isOwn = guid === app.player?.GetJiTuanGuid();
    view.box_ani.visible = isOwn;
    view.ani1.repeat(isOwn);
  }
}

/** All groups by the points of the last battle. Everybody can like one of the best three. */
export class GroupBattleRank extends TabBox<JiTuanZhan_1UI> {
  /**
   * True from opening until the first answer. Later answers, such as the one after a like, then
   * renew the figures without hiding the list again.
   */
  private isNew = true;

  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    this.isNew = true;
    view.box_1.visible = true;
    view.box_no_rank.visible = false;
    // The places stay hidden until an answer comes; showPlace makes them visible, whether taken or
    // not.
    for (const place of numbered(view, 'box_rank_')) place.visible = false;
    view.list_rank.makeCell = () => new JiFenRender(app);
    view.list_rank.array = [];
    scope.add(() => {
      view.box_1.visible = false;
      view.list_rank.array = [];
    });
    helpBox(scope, { button: view.btn_jifen_tips, box: view.box_jifen_tip, catcher: view.img_jifen_mask, grows: true });
    scope.result(GROUP_POINTS_LISTED, (ranking) => this.updataInfo(ranking));
    scope.result(BATTLE_LIKED, (award) => this.onCallOpt(award));
    // Places are counted from 1 towards the server, since 0 in the player's data means that no
    // like was given yet.
    numbered(view, 'btn_zhan').forEach((button, place) => scope.click(button, () => this.like(place + 1)));
    this.ask();
  }

  private ask(): void {
    this._app.network.call_jituan_ji_fen_rank('');
  }

  /**
   * An answer without data is treated as an empty ranking: three free places, no rows and no own
   * rank.
   */
  private updataInfo({ ranks, my_rank, jifen }: JiFenRankData = { ranks: [], my_rank: 0, jifen: 0 }): void {
    const { _view: view, scope, _app: app } = this;
    const { groupMgr, globalMgr } = app;
    for (let place = 0; place < PODIUM; place++) this.showPlace(place, ranks[place]);
    // A rank of 0 means not ranked. Rank 100 is shown as it is, 101 and beyond as 100+.
    view.txt_my_rank.text = my_rank ? L.GetLang(OWN_RANK, my_rank > LAST_RANK ? `${LAST_RANK}+` : my_rank) : L.GetLang(NOT_RANKED);
    view.txt_my_jifen.text = L.GetLang(POINTS, EnumToString.sampleNum(jifen));
    // The ranks are given before the podium is cut off, so the first row of the list carries rank
    // 4.
    const others = ranks.map((entry, place): Ranked => ({ ...entry, rank: place + 1 })).slice(PODIUM);
    view.list_rank.array = others;
    // With three groups or fewer the podium holds them all, and the notice stands in for the list.
    view.box_no_rank.visible = !others.length;
    const isOn = !!groupMgr.battleEnemyInfo && globalMgr.globalObj.GetJiTuanFightState() !== GlobalDef.JITUANFIGHT_TYPE_KONGDANG;
    view.txt_rank_desc.text = isOn ? L.GetLang(ranks.length ? NO_MORE : BEGIN) : groupMgr.battlePiPeiStr;
    if (!this.isNew) return;
    this.isNew = false;
    view.ani1.play();
    view.list_rank.visible = false;
    scope.after(ENTRANCE, () => this.openListEff(my_rank));
  }

  private openListEff(own: number): void {
    const { _view: view, scope } = this;
    view.list_rank.visible = true;
    softEdges(scope, view.list_rank);
    slideCells(scope, view.list_rank);
    // The list begins with rank 4 at index 0, so rank 7 scrolls to index 7 - 3 - 1 = 3. A group on
    // the podium has no row to scroll to.
    if (own > PODIUM && own <= NEAR) scope.after(OWN_ROW, () => view.list_rank.scrollToIndex(own - PODIUM - 1, SCROLL));
  }

  /**
   * Fills one place of the podium, counted from 0. The controls of a place are found by the same
   * index in each numbered family, so those families must keep the same order in the scene. A
   * missing entry shows the empty image and NOBODY, and leaves before anything of a group is read.
   */
  private showPlace(place: number, entry: JiFenRankEntry | undefined): void {
    const { _view: view, _app: app } = this;
    const of = <Control>(controls: readonly Control[]): Control => controls[place];
    const [icon, grade, name] = [of(numbered(view, 'image_rank_icon')), of(numbered(view, 'image_rank_grade')), of(numbered(view, 'txt_rank_name'))];
    of(numbered(view, 'box_rank_')).visible = true;
    of(numbered(view, 'box_zhan')).visible = of(numbered(view, 'box_ji_')).visible = icon.visible = grade.visible = !!entry;
    of(numbered(view, 'image_no_')).visible = !entry;
    name.text = L.GetLang(NOBODY);
    if (!entry) return;
    groupSign({ icon, grade, name }, { name: entry.name, level: entry.lv, icon_id: entry.icon_id });
    of(numbered(view, 'txt_ji_')).text = L.GetLang(POINTS, EnumToString.sampleNum(entry.jifen));
    of(numbered(view, 'txt_zhan')).text = `${entry.dianzan}`;
    of(numbered(view, 'btn_zhan')).selected = app.player?.GetJiFenRankDianZan() === place + 1;
  }

  private like(place: number): void {
    const { player, uiRoot, network } = this._app;
    // One like is all a player has: once any place is recorded, a further tap only shows a tip and
    // sends nothing.
    if (player?.GetJiFenRankDianZan()) uiRoot.topUnder.showTip(L.GetLang(LIKED_ALREADY));
    else this.scope.take(() => network.call_jituan_dian_zan(place));
  }

  /** Says thank you, and shows the likes anew. */
  private onCallOpt(award: number[]): void {
    this._app.uiRoot.topUnder.showReward(award, { raw: true, isFly: false });
    // The wait comes before asking, and isNew is false by then, so the podium changes in place.
    this.scope.after(LIKING, () => this.ask());
  }
}
