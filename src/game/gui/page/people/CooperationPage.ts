/*
 * Shows the player's card beside an empty place, the reward that a cooperation can bring, and a
 * countdown while a search runs. A timer has updateTime compare the two moments of the search with
 * the server's clock. A change of the cooperation state leads to checkState, which on a match
 * hands over to the page with the news and closes this one.
 */
import type { SheJiao_XZRWUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { SocialMgr } from '../../../managers/SocialMgr';
import { atlas, Page } from '../../base/Page';
import { numbered } from '../../base/numbered';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { directorFigure } from '../../component/directorFigure';
import { helpBox } from '../../component/HelpBox';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';
import { CooperationItem, ownInfo } from './CooperationItem';

const SEARCHING = 1002;
/**
 * The invite page writes both moments when a search begins or is cancelled; here they are only
 * read.
 */
const { CLIENTDATA_COOPERATION_INVITE_SHOW_TIME: SHOWN, CLIENTDATA_COOPERATION_INVITE_END_TIME: ENDS } = ClientDataRemoteMgr;

/** Where a cooperation begins: the player, and the place of somebody who is still to come. */
export class CooperationPage extends Page<SheJiao_XZRWUI> {
  protected override scene = 'SheJiao_XZRWUI' as const;
  protected override _asset = [atlas('haoyou')];
  protected override _isTweenOpen = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { socialMgr, uiRoot } = app;
    const { general } = uiRoot;
    // updateTime takes a hidden box as the sign that a search has just come into view, so it must
    // start hidden.
    view.img_hands.visible = view.box_find.visible = false;
    // Nothing is earned before there is a partner, hence 0 of the target. Without a configured
    // target the label stays as the scene has it.
    const most = Template.getConfigTempById(1)?.xz_target;
    if (most) view.lab_score.text = `0/${most}`;
    view.prg_score.value = 0;
    // Place 0 becomes the main player's card, as !0 is true; place 1 gets null and so shows the
    // button that invites.
    [ownInfo(app), null].forEach((info, place) => {
      const marker = numbered(view, 'img_player')[place];
      marker.visible = false;
      // The scene's marker only lends its position and its depth: inserted at the marker's index,
      // the card lies between the same neighbours.
      const card = view.addChildAt(new CooperationItem(app, !place), view.getChildIndex(marker));
      card.moveTo(marker.x, marker.y);
      card.setData(info);
    });
    view.img_figure0
      .addChild(new AvatarUIShow(app))
      .loadSkeleton(0, view.img_figure0.width / 2, view.img_figure0.height, { figure: directorFigure({ sex: this.player.GetSex() }), poses: false });
    new RewardRow(app, numbered(view, 'img_award')).show(Template.getXzrwTempById(1)?.xz_award);
    helpBox(scope, { button: view.btn_Help, box: view.box_TipsBG, catcher: view.box_help_touch, grows: true });
    scope.click(view.btn_award, () => general.open(PageDef.SOCIAL_INTIMACY_REWARD_PRE_PAGE, (page) => page.setData(true)));
    scope.on(socialMgr, SocialMgr.COOPERATION_STATE_CHANGED, () => this.checkState());
    scope.every(200, () => this.updateTime());
    // Spares the player the first 200 milliseconds without a countdown.
    this.updateTime();
  }

  override onReconnect(): void {
    super.onReconnect();
    // Renewed before it is looked at, so that a match from the time without a connection is
    // noticed.
    this._app.socialMgr.updateCooperationState();
    this.checkState();
  }

  /** Somebody was found: the page makes room for the news. */
  private checkState(): void {
    const { socialMgr, uiRoot } = this._app;
    if (socialMgr.cooperationState !== SocialMgr.STATE_MATCH) return;
    // The news opens first; then the invite page, which may still be open from this one, and this
    // page make way.
    uiRoot.general.open(PageDef.COOPERATION_MATCH);
    uiRoot.general.close(PageDef.COOPERATION_INVITE);
    this.close();
  }

  private updateTime(): void {
    const { view, scope, _app: app } = this;
    const { socialMgr, clientDataRemoteMgr: notes, sync } = app;
    const left = notes.getIntFieldData(SHOWN) - sync.serverTimeBys;
    // Both moments must lie ahead. A search begun at 1000 may show until 2800 but end at 1090: at
    // 1060 the label counts 1740 seconds, and at 1090 the box hides although 1710 are left.
    const searches = socialMgr.cooperationState === SocialMgr.STATE_INVITING && left > 0 && notes.getIntFieldData(ENDS) > sync.serverTimeBys;
    // Must come before the next line, which makes the box visible; this way it appears once per
    // search and not at each tick.
    if (searches && !view.box_find.visible) appear(scope, view.box_find, { duration: 200 });
    view.box_find.visible = searches;
    if (searches) view.lab_find.text = L.GetLang(SEARCHING, Sync.getTimeShortStr10(left));
  }
}
