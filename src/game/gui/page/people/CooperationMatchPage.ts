/*
 * Announces a new partner. On opening it asks the server for the pair and stays hidden until the
 * answer brings names and heads, which then appear with an animation and a sound. Meanwhile it
 * ends the search by clearing its two moments, notes the guid of the cooperation and renews the
 * state. When the page goes, that state decides whether the page of the cooperation follows.
 */
import { MSG_TEAM_TASK_QUEY } from '../../../../hanlder/messages';
import type { SheJiao_DCXYUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { readRecord } from '../../../data/readRecord';
import type { TeamTaskInfo } from '../../../data/people/socialRecords';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { SocialMgr } from '../../../managers/SocialMgr';
import { atlas, Page } from '../../base/Page';
import { headOf, showPlayerHead } from '../../component/playerHead';
import { PageDef } from '../../PageDef';

/** Somebody was found with whom the player works from now on. */
export class CooperationMatchPage extends Page<SheJiao_DCXYUI> {
  protected override scene = 'SheJiao_DCXYUI' as const;
  protected override _asset = [atlas('haoyou')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { network, clientDataRemoteMgr: notes, socialMgr, uiRoot } = app;
    const { player } = this;
    // Nobody should see the labels before the names are in them.
    view.visible = false;
    // Listens before the question is sent below, so the answer finds somebody waiting.
    scope.message(MSG_TEAM_TASK_QUEY, ({ data }) => this.show(readRecord<TeamTaskInfo>(data)));
    // Runs when the scope ends and reads the state at that moment, not the one at opening.
    scope.add(() => void (socialMgr.cooperationState === SocialMgr.STATE_COOPRATING && uiRoot.general.open(PageDef.COOPERATION_INFO_PAGE)));
    network.call_team_task_quey('');
    notes.clearSomeIntFieldData(ClientDataRemoteMgr.CLIENTDATA_COOPERATION_INVITE_SHOW_TIME);
    notes.clearSomeIntFieldData(ClientDataRemoteMgr.CLIENTDATA_COOPERATION_INVITE_END_TIME);
    socialMgr.setRemoteGuid(player.GetTeamTaskGuid());
    // Comes after the search is cleared and the guid is set, so that the state is renewed with
    // both in place.
    socialMgr.updateCooperationState();
  }

  override onReconnect(): void {
    super.onReconnect();
    // The first answer may have been lost with the connection; if it did arrive, show ignores this
    // one.
    this._app.network.call_team_task_quey('');
  }

  private show(info: TeamTaskInfo | undefined): void {
    const { view } = this;
    // Being visible also marks that an answer has come. A second one neither replaces the names
    // nor plays the animation and the sound again.
    if (view.visible) return;
    view.visible = true;
    // By now the page is visible, so an answer without a record doesn't leave an unseen page open.
    if (!info) return;
    const { target_info: partner, my_info: own, qmValue } = info;
    view.lab_qm.text = `${qmValue}`;
    view.lab_name0.text = EnumToString.getPlayerName(own.name, false, 12, true);
    view.lab_name1.text = EnumToString.getPlayerName(partner.name, false, 12, true);
    showPlayerHead(view.img_head0, own.head);
    showPlayerHead(view.img_head1, headOf(partner));
    view.ani1.play();
    this._app.playSound('sounds/fanfare.wav');
  }
}
