import type { List, Node } from '../../../../engine';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { MSG_COMMEND_FRIEND, MSG_FIND_FRIEND } from '../../../../hanlder/messages';
import { FRIEND_ASKED, result } from '../../../../hanlder/results';
import type { HaoYou_TJHYUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { isEvening } from '../../../data/career/careerRules';
import type { PersonRecord } from '../../../data/people/socialRecords';
import { Template } from '../../../data/Template';
import { SocialMgr, type RobotPlayerInfo, type RobotProfileInfo } from '../../../managers/SocialMgr';
import { Page } from '../../base/Page';
import type { PageScope } from '../../base/PageScope';
import { slideCells } from '../../component/slideIn';
import { fitEdges, softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { FindItem, type Candidate } from './FindItem';

const { OPRATE_SOCIAL, OPRATE_SOCIAL_CANT_FIND_FRIEND } = Operation_Fields;
const NOBODY = result(OPRATE_SOCIAL, OPRATE_SOCIAL_CANT_FIND_FRIEND);

/** Tips: nothing to look for, nobody found, that is you, others have come. */
const NOTHING = 63;
const NONE = 64;
const YOURSELF = 67;
const OTHERS = 91;
/** Texts: what the field says, signs that no name has, nobody is called so, results. */
const HINT = 766;
const BAD_NAME = 241;
const NOT_FOUND = 242;
const RESULTS = 240;

const RECOMMENDED = 8;
const FOUND = 25;
const STEP = 121;
/** Height of a heading. */
const HEADING = 50;
/** Room between two sections. */
const GAP = 25;
const PAUSE = 3000;
/** Milliseconds in which somebody fades, and then the others move up. */
const LEAVE = 200;

/** New friends: those who ask, those who would suit, and whomever one looks for. */
export class FriendAddPage extends Page<HaoYou_TJHYUI> {
  protected override scene = 'HaoYou_TJHYUI' as const;
  protected override _isTweenOpen = false;

  private strangers: Candidate[] = [];
  /** Somebody is looked for; the results stand in the place of the others. */
  private searching = false;
  private isFirst = true;
  /** Somebody is on their way out of the list; ends with the next look at the sections. */
  private leaving: PageScope | undefined;
  /** People of the list whom the text meant that was looked for. */
  private matches: Candidate[] = [];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { network, socialMgr, uiRoot } = app;
    for (const list of [view.list_apply, view.list_tuijian, view.list_result]) list.makeCell = () => new FindItem(app);
    view.txtin_name.prompt = L.GetLang(HINT);
    view.lb_result.text = L.GetLang(RESULTS);
    view.label_empty.text = Template.getPhb_goodTempById(NONE)?.word ?? '';
    scope.message(MSG_COMMEND_FRIEND, ({ data }) => this.recommend(socialMgr.getFriendDataByJson<PersonRecord>(data) ?? []));
    scope.message(MSG_FIND_FRIEND, ({ data }) => this.showResults(socialMgr.getFriendDataByJson<PersonRecord>(data) ?? []));
    scope.result(FRIEND_ASKED, (name) => this.markAsked(name));
    scope.result(NOBODY, () => (this.matches.length ? this.showResults([]) : uiRoot.topUnder.showTip(L.GetLang(NOT_FOUND))));
    for (const event of [SocialMgr.FRIEND_DATA_APPLY_CHANGER, SocialMgr.FRIEND_DATA_CHANGED]) scope.on(socialMgr, event, () => this.letGo());
    scope.click(view.btn_StartFind, () => this.find());
    scope.on(view.txtin_name, 'submit', () => this.find());
    const rest = (on: boolean): void => void (view.btn_change.disabled = view.btn_change.grey = on);
    scope.click(view.btn_change, () => {
      network.call_commend_friend(' ', 1);
      rest(true);
      scope.after(PAUSE, () => rest(false));
    });
    scope.click(view.btn_return, () => this.leaveResults());
    scope.add(() => {
      const friends = uiRoot.general.getPage(PageDef.FRIEND_MAIN);
      if (friends?.view) friends.updataList();
    });
    this.ask();
    this.layOut();
    softEdges(scope, view.panel_find);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.layOut();
  }

  /** The town changes in the evening, and with it whoever would suit. */
  override newDay(): void {
    super.newDay();
    if (isEvening(this._app.sync.serverTimeBys)) this.ask();
  }

  /** Asks whom the server recommends. */
  private ask(): void {
    this.scope.ask(MSG_COMMEND_FRIEND, () => this._app.network.call_commend_friend(' ', 0));
  }

  /** Notes that somebody of the list was asked while their details were open. */
  Doneinvate({ roleIcon, vip, robotName }: RobotProfileInfo): void {
    const asked = this.strangers.find(({ kind, person }) => kind === 'robot' && person.head === roleIcon && person.vip === vip && person.name === robotName);
    if (asked?.kind === 'robot') asked.person.is_apply = true;
    this.view.list_tuijian.refresh();
  }

  /** The same for somebody whom the server knows, wherever the player asked them. */
  private markAsked(name: string): void {
    const { list_tuijian, list_result } = this.view;
    for (const list of [list_tuijian, list_result]) {
      for (const { kind, person } of list.array as Candidate[]) if (kind === 'stranger' && person.name === name) person.is_apply = true;
      list.refresh();
    }
  }

  /** Shows whom the server recommends. Where these are few, others fill the list. */
  private recommend(people: PersonRecord[]): void {
    const { socialMgr, uiRoot } = this._app;
    if (!this.isFirst) uiRoot.topUnder.showTipById(OTHERS);
    this.isFirst = false;
    this.strangers = people.map((person): Candidate => ({ kind: 'stranger', person }));
    for (let index = 0; index < RECOMMENDED - people.length; index++) {
      const person: RobotPlayerInfo = socialMgr.getrobetInfo(index);
      this.strangers.splice(MathU.randomRange(0, Math.max(0, this.strangers.length - 1)), 0, { kind: 'robot', person });
    }
    this.layOut();
    slideCells(this.scope, this.view.list_tuijian);
  }

  /** Lets those who were answered fade away, and whoever is below them move up. */
  private letGo(): void {
    const { view, searching, _app: app } = this;
    const { list_apply: list, box_tuijian: below } = view;
    const waiting = app.socialMgr.getApplyFriend().map(({ guid }) => guid);
    const shown = (list.array as Candidate[]).map(({ person }) => person.guid);
    const left = shown.filter((guid) => waiting.includes(guid));
    if (searching || !view.box_apply.visible || left.length === shown.length) return this.layOut();
    this.leaving?.end();
    const leaving = (this.leaving = this.scope.part());
    const moveUp = (part: Node, y: number): void => void leaving.tween(part, { y }, LEAVE, { ease: 'sineOut', delay: LEAVE });
    shown.forEach((guid, place) => {
      const cell = list.cell(place);
      if (!cell) return;
      cell.noInput = !left.includes(guid);
      if (cell.noInput) leaving.tween(cell, { alpha: 0 }, LEAVE);
      else moveUp(cell, STEP * left.indexOf(guid) + cell.anchorY * cell.height);
    });
    moveUp(below, left.length ? HEADING + STEP * left.length + GAP : 0);
    leaving.after(2 * LEAVE, () => this.layOut());
  }

  /** Puts the sections below each other, each as high as its people. */
  private layOut(): void {
    const { view, searching, _app: app } = this;
    this.leaving?.end();
    const applicants = app.socialMgr.getApplyFriend().map((person): Candidate => ({ kind: 'applicant', person }));
    const show = (list: List, people: readonly Candidate[]): number => {
      const high = people.length * STEP;
      list.height = list.parent!.height = high;
      list.array = people;
      return HEADING + high;
    };
    view.box_apply.visible = !searching && applicants.length > 0;
    view.box_tuijian.visible = !searching && this.strangers.length > 0;
    view.box_result.visible = view.btn_return.visible = searching;
    view.btn_change.visible = !searching;
    view.box_apply.height = show(view.list_apply, applicants);
    view.box_tuijian.y = view.box_apply.visible ? view.box_apply.height + GAP : 0;
    view.box_tuijian.height = show(view.list_tuijian, this.strangers);
    fitEdges(view.panel_find);
  }

  // ---- Looking for somebody -----------------------------------------------------------------------------------------------

  private find(): void {
    const { player, network, starMgr, uiRoot } = this._app;
    const { topUnder } = uiRoot;
    const text = this.view.txtin_name.text.replaceAll(' ', '');
    if (!text || text === L.GetLang(HINT)) return topUnder.showTipById(NOTHING);
    if (!starMgr.checkNickName(text) && !text.startsWith('#')) return topUnder.showTip(L.GetLang(BAD_NAME));
    if (text === player?.getGuid() || text === `#${player?.GetPlayerId()}`) return topUnder.showTipById(YOURSELF);
    this.matches = this.strangers.filter(
      ({ kind, person }) => kind === 'robot' && (text === `#${person.playerId}` || person.name.includes(text) || text.includes(person.name)),
    );
    network.call_find_friend(text);
  }

  private showResults(people: readonly PersonRecord[]): void {
    const { view, scope } = this;
    const found = [...people.map((person): Candidate => ({ kind: 'stranger', person })), ...this.matches];
    this.searching = true;
    this.layOut();
    view.box_empty.visible = !found.length;
    view.list_result.height = view.list_result.parent!.height = Math.min(found.length, FOUND) * STEP;
    view.list_result.array = found;
    view.box_result.height = HEADING + Math.max(2 * STEP, view.list_result.height);
    view.panel_find.scrollTo(0);
    fitEdges(view.panel_find);
    slideCells(scope, view.list_result);
  }

  private leaveResults(): void {
    this.searching = false;
    this.matches = [];
    this.layOut();
  }
}
