/*
 * Lets an officer choose one of the posts of the group for a member and asks before sending it.
 * The page gets the member's place through setData, draws one row per post of the template table
 * and keeps the chosen row itself. Confirming checks the choice against the present state of the
 * group, picks the question that fits and sends the appointment if the player agrees. The page
 * closes when the server reports success.
 */
import type { JiTuan_RMUI } from '../../../../ui';
import { Operation_Fields as code } from '../../../../hanlder/Operation_Fields';
import { MEMBER_APPOINTED } from '../../../../hanlder/results';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { levelOfPost } from '../../../data/groups/groupRules';
import { Template } from '../../../data/Template';
import { GroupMgr } from '../../../managers/GroupMgr';
import { JITUAN_MEMBER } from '../../../object/JiTuanMainField';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { showPlayerHead } from '../../component/playerHead';
import { softEdges } from '../../component/softEdges';
import { TweenBtnEff } from '../../component/TweenBtnEff';

const APPOINTED = 823;
const OPENS_AT = 829;
const IS_STAFF = 828;
const HOLDS_IT = 827;
/** Tips: choose a post first; what is asked before somebody gets one. */
const CHOOSE = 237;
const TAKES_OVER = 242;
const HAND_OVER = 243;
const APPOINT = 246;
const VACANT = 'ui/jituan/tu_zhiwei_w.png';
/** The last row: no post. */
const STAFF = 5;
/** Milliseconds for which a description stays. */
const READING = 3000;

/**
 * What a row is drawn from: the id in the template table, which is not always the post itself, and
 * whether it is chosen.
 */
interface Job {
  id: number;
  sel: boolean;
}

/**
 * Ids equal posts except for the last row: 5 becomes JITUAN_MEMBER, while 2 stays 2.
 */
const postOf = (id: number): number => (id === STAFF ? JITUAN_MEMBER : id);

/** A post, and who holds it. */
class GroupJobRender extends Cell('component.JiTuanT_RMUI') {
  show({ id, sel }: Job): void {
    const { view, app, scope } = this;
    const { groupMgr } = app;
    const post = postOf(id);
    const row = Template.getJobTempById(id);
    const lines = row?.describe.split('|') ?? [];
    view.img_sel.visible = sel;
    view.lab_job.text = GroupMgr.MEMBER_POST_NAME[post];
    view.lab_rough.text = row?.describe_rough ?? '';
    numbered(view, 'lab_tip_').forEach((line, place) => {
      line.text = lines[place] ?? '';
      // Centres the lines in the box. With a box 100 high and three lines of 20 they stand at 20,
      // 40 and 60.
      line.y = (view.box_tip.height - line.height * (lines.length - 2 * place)) / 2;
    });
    const badge = groupMgr.getQualityImgByPost(post);
    view.img_frame.visible = !!badge;
    if (badge) view.img_frame.skin = badge;
    // Plain membership has no single holder, so its row shows no head, while a real post without a
    // holder shows the vacant picture.
    const holder = post === JITUAN_MEMBER ? null : groupMgr.getInfoByPost(post);
    view.img_head.visible = post !== JITUAN_MEMBER;
    if (holder) showPlayerHead(view.img_head, holder.head);
    else view.img_head.skin = VACANT;
    const level = levelOfPost(post);
    view.box_lock.visible = level > groupMgr.GetLevel();
    view.lab_lock.text = L.GetLang(OPENS_AT, level);
    // A row drawn anew starts with its description hidden, which is why needless redrawing of the
    // list is avoided.
    view.box_tip.alpha = 0;
    scope.tap(view.lab_detail, (hit) => {
      // The list would choose the post, and show it anew without its description.
      hit.stop();
      this.explain();
    });
  }

  /**
   * Kept as one function so that explain can clear the very timer it has set.
   */
  private readonly fade = (): void => void this.scope.tween(this.view.box_tip, { alpha: 0 }, 300);

  private explain(): void {
    const { view, scope } = this;
    // A second tap within the three seconds starts them anew, so the earlier timer can't fade the
    // text too soon.
    scope.clear(this.fade);
    view.box_tip.alpha = 1;
    TweenBtnEff.openBox(view.box_tip);
    scope.after(READING, this.fade);
  }
}

/** The posts of the group, one of which somebody is to get. */
export class GroupCommitPage extends Page<JiTuan_RMUI> {
  protected override scene = 'JiTuan_RMUI' as const;
  protected override _needsData = true;
  protected override _isClick_black = true;

  /** Place of who is to get it. */
  private index = -1;
  /**
   * Place of the chosen row in the table, not a post; -1 while nothing is chosen.
   */
  private _selIdx = -1;

  setData(index: number): void {
    this.index = index;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { topUnder } = app.uiRoot;
    view.list_job.makeCell = () => new GroupJobRender(app);
    softEdges(scope, view.list_job);
    scope.on(view.list_job, 'select', (place: number) => this.select(place));
    scope.click(view.btn_sure, () => this.commit());
    const { OPRATE_JITUAN_ZHIWEI: type } = code;
    scope.result(MEMBER_APPOINTED, () => {
      topUnder.showTip(L.GetLang(APPOINTED));
      this.close();
    });
    scope.refusalTips(type, { [code.OPRATE_JITUAN_ZHIWEI_PARMS_ERROR]: CHOOSE });
    scope.refusals(type, {
      [code.OPRATE_JITUAN_ZHIWEI_NOT_MASTER]: 824,
      [code.OPRATE_JITUAN_ZHIWEI_CEO]: 824,
      [code.OPRATE_JITUAN_ZHIWEI_SAME]: 825,
      [code.OPRATE_JITUAN_ZHIWEI_FIGHT]: 826,
    });
    this.showPosts();
    // Whoever reads what a post may do reads on, unless the posts themselves are others.
    let known = this.holders;
    scope.on(app.groupMgr, GroupMgr.CHANGED, () => {
      if (known === this.holders) return;
      known = this.holders;
      this.showPosts();
    });
  }

  /** Who has which post, and up to which level they are open. */
  private get holders(): string {
    const { groupMgr } = this._app;
    // One string that is cheap to compare. A vacant post leaves an empty entry, so gaining or
    // losing a holder changes it just as a new level does.
    return [groupMgr.GetLevel(), ...Template.data.tb_job.map(({ id }) => groupMgr.getInfoByPost(postOf(id))?.guid)].join();
  }

  private showPosts(): void {
    this.view.list_job.array = Template.data.tb_job.map(({ id }, place): Job => ({ id, sel: place === this._selIdx }));
  }

  private select(place: number): void {
    // A place outside the table yields id 0 and is ignored by the next line, as are the row
    // already chosen and posts above the group's level.
    const { id } = Template.data.tb_job[place] ?? { id: 0 };
    if (!id || place === this._selIdx || levelOfPost(postOf(id)) > this._app.groupMgr.GetLevel()) return;
    this._selIdx = place;
    this.showPosts();
  }

  private commit(): void {
    const { groupMgr, player, uiRoot, network } = this._app;
    const { topUnder } = uiRoot;
    const target = groupMgr.getMemberByIdx(this.index);
    // The checks run from the cheapest mistake to the real change: nothing chosen, the member
    // gone, which closes the page, then a post that the member has already.
    if (this._selIdx < 0) return topUnder.showTipById(CHOOSE);
    if (!target?.guid) return this.close();
    const post = postOf(Template.data.tb_job[this._selIdx].id);
    if (post === target.post) return topUnder.showTip(L.GetLang(post === JITUAN_MEMBER ? IS_STAFF : HOLDS_IT));
    const holder = post === JITUAN_MEMBER ? null : groupMgr.getInfoByPost(post);
    // Names are escaped before they go into the text of the question, so that characters of markup
    // in them show as they are.
    const [name, title] = [HtmlFormat.escape(target.name), GroupMgr.MEMBER_POST_NAME[post]];
    // Remembered now, because the entry behind target may hold another member by the time the
    // question is answered.
    const { guid } = target;
    // Somebody else may have taken the place meanwhile.
    const appoint = (): void => void (target.guid === guid && network.call_jituan_edit_zhi_wei(this.index, post));
    const ask = (id: number, ...words: string[]): void => void uiRoot.alert(StringU.substitute1(Template.getPhb_goodTempById(id)?.word, words), appoint);
    // A vacant post, or a return to plain membership, asks the simple question. A post of the
    // player's own asks about handing it over, and anybody else's names the present holder too.
    if (!holder) ask(APPOINT, name, title);
    else if (holder.guid === player?.getGuid()) ask(HAND_OVER, name);
    else ask(TAKES_OVER, name, title, title, HtmlFormat.escape(holder.name));
  }
}
