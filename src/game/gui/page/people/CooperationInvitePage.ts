/*
 * Lists the people who have invited the player and the friends who could be invited, and starts or
 * cancels a timed search for a partner. A search consists of two moments in the client's data,
 * written by setSearch, which then has SocialMgr renew its cooperation state. The state decides
 * whether the find button, the countdown or neither shows. Changes to the invitations or the
 * friends rebuild the rows through fill, while a changed state and a short timer only run update.
 */
import { Operation_Fields as code } from '../../../../hanlder/Operation_Fields';
import { result } from '../../../../hanlder/results';
import type { SheJiao_YQXZUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { readRecord } from '../../../data/readRecord';
import type { TeamTaskInviteInfo } from '../../../data/people/socialRecords';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { SocialMgr } from '../../../managers/SocialMgr';
import { PLAYERDATA_STR_TEAM_TASK_INVITE_INFO } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { helpBox } from '../../component/HelpBox';
import { softEdges } from '../../component/softEdges';
import { CooperationInviteItem, type CooperationInviteInfo } from './CooperationInviteItem';
import { mayCooperate, tellCooling } from './cooperationRules';

/**
 * Both fields hold moments in seconds of server time, not durations; cancelling sets both to 0.
 */
const { CLIENTDATA_COOPERATION_INVITE_SHOW_TIME: SHOWN, CLIENTDATA_COOPERATION_INVITE_END_TIME: ENDS } = ClientDataRemoteMgr;
/** Seconds that a search shows, and after which invitations are forgotten. */
const MAX_FIND_TIME = 1800;
/** Texts: they have a partner, they had three this week, the search. */
const HAS_PARTNER = 1000;
const HAD_THREE = 1001;
const SEARCHING = 1002;
/**
 * Room that a heading takes before the first row below it.
 */
const HEADING = 52;

/** Looks for a partner: invitations that wait, friends to invite, or whoever the town finds. */
export class CooperationInvitePage extends Page<SheJiao_YQXZUI> {
  protected override scene = 'SheJiao_YQXZUI' as const;
  protected override _asset = [atlas('haoyou')];

  /**
   * The rows now in the panel, kept so that the next fill can destroy them.
   */
  private rows: CooperationInviteItem[] = [];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { socialMgr, player } = app;
    // Outdated invitations are dropped before fill builds the first rows.
    this.forgetInvitations();
    helpBox(scope, { button: view.btn_Help, box: view.box_TipsBG, catcher: view.box_help_touch, grows: true });
    scope.click(view.btn_find, () => this.search());
    scope.click(view.btn_cancel, () => this.setSearch(0, 0));
    scope.result(result(code.OPRATE_SOCIAL, code.OPRATE_SOCIAL_XIEZUO_COOLING), () => tellCooling(app));
    scope.refusals(code.OPRATE_SOCIAL, { [code.OPRATE_SOCIAL_XIEZUO_HAS]: HAS_PARTNER, [code.OPRATE_SOCIAL_XIEZUO_MAX]: HAD_THREE });
    scope.text(player, PLAYERDATA_STR_TEAM_TASK_INVITE_INFO, () => this.fill());
    scope.on(socialMgr, SocialMgr.FRIEND_DATA_CHANGED, () => this.fill());
    scope.on(socialMgr, SocialMgr.COOPERATION_STATE_CHANGED, () => this.update());
    // The countdown shows seconds; at five looks a second it is never noticeably late.
    scope.every(200, () => this.update());
    this.update();
    this.fill();
    softEdges(scope, view.panel_list);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.fill();
    this.update();
  }

  /**
   * A time of 0 means that no invitation is noted. With one noted at 10000, a look at 11799 keeps
   * it and a look at 11800 forgets it. Guids and time go together, so that neither outlives the
   * other.
   */
  private forgetInvitations(): void {
    const { socialMgr, sync } = this._app;
    const last = socialMgr.getInviteTime();
    if (!last || sync.serverTimeBys - last < MAX_FIND_TIME) return;
    socialMgr.clearInviteGuid();
    socialMgr.clearInviteTime();
  }

  /** Stacks both sections: who has invited the player, and the friends who haven't. */
  private fill(): void {
    const { view, _app: app } = this;
    // Without this the old rows would stay in the panel beneath the new ones.
    for (const row of this.rows) row.destroy();
    this.rows = [];
    const waiting = (readRecord<TeamTaskInviteInfo[]>(app.player?.GetTeamTaskInviteInfo()) ?? []).map((info): CooperationInviteInfo => ({
      ...info,
      name: EnumToString.getPlayerName(info.name),
      area: '',
    }));
    // Whoever has invited the player is left out here, so nobody stands in both sections. Friend
    // records name their fields differently: lv becomes level, jiequ jqLevel and qm qmValue.
    const friends = app.socialMgr
      .getFirendData()
      .filter(({ guid }) => !waiting.some((info) => info.guid === guid))
      .map(({ guid, head, name, lv, jiequ, qm, vip }): CooperationInviteInfo => ({ guid, head, name, level: lv, jqLevel: jiequ, area: '', qmValue: qm, vip }));
    // Running height of what is stacked so far. With two people waiting and rows 100 high, the
    // first heading stands at 0, the rows at 52 and 152, and the heading of the friends at 252. An
    // empty section is hidden and takes no room.
    let top = 0;
    for (const [heading, people] of [
      [view.box_wait, waiting],
      [view.box_friend, friends],
    ] as const) {
      heading.visible = people.length > 0;
      if (!heading.visible) continue;
      heading.y = top;
      top += HEADING;
      for (const info of people) {
        const row = view.panel_list.addChild(new CooperationInviteItem(app));
        // The second argument is true for friends and false for those who wait.
        row.setData(info, people === friends);
        row.moveTo(0, top);
        top += row.height;
        this.rows.push(row);
      }
    }
    view.box_empty.visible = !this.rows.length;
  }

  private update(): void {
    const { view, _app: app } = this;
    const { socialMgr, clientDataRemoteMgr: notes, sync } = app;
    const state = socialMgr.cooperationState;
    const searches = state === SocialMgr.STATE_INVITING;
    view.btn_find.visible = state === SocialMgr.STATE_NONE;
    view.box_find.visible = searches;
    // The main screen ends the search, and asks for a partner then.
    if (searches) view.lab_find.text = L.GetLang(SEARCHING, Sync.getTimeShortStr10(Math.max(0, notes.getIntFieldData(SHOWN) - sync.serverTimeBys)));
  }

  private search(): void {
    const { sync } = this._app;
    // Asked before anything is written, so a refusal leaves a present search and the page as they
    // are.
    if (!mayCooperate(this._app)) return;
    // The countdown starts at 1800 seconds, but the end is drawn between 60 and 180 seconds from
    // now: a random 0 gives 60, 0.25 gives 90, 0.5 gives 120. Closing follows last, since
    // setSearch still draws on the view.
    this.setSearch(sync.serverTimeBys + MAX_FIND_TIME, sync.serverTimeBys + 60 * (1 + 2 * Math.random()));
    this.close();
  }

  /**
   * Both moments are written before the state is renewed and the view redrawn, so neither step
   * works with old times. They are rounded down because the drawn end has a fraction and the
   * fields hold integers.
   */
  private setSearch(shown: number, ends: number): void {
    const { clientDataRemoteMgr: notes, socialMgr } = this._app;
    notes.setIntFieldData(SHOWN, Math.floor(shown));
    notes.setIntFieldData(ENDS, Math.floor(ends));
    socialMgr.updateCooperationState();
    this.update();
  }
}
