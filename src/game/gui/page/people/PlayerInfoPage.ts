/*
 * Builds the player's own profile page: a header with name, level and experience above three tabs
 * that share one view. Opening registers the tab contents, listens to the tab strip and then
 * selects the first tab. The header is filled apart from the tabs by showPlayer, which runs on
 * opening, after a reconnect and when the player's name changes, so it has to stay repeatable.
 */
import type { GeRenXinXiUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { PLAYERDATA_STR_NAME } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { helpBox } from '../../component/HelpBox';
import { fitName } from '../../component/fitName';
import { WHOLE_NAME } from '../../component/groupSign';
import { playerRow, showStage } from '../../component/playerRow';
import { popTab } from '../../component/popTab';
import { PageDef } from '../../PageDef';
import { AwardInfo } from './AwardInfo';
import { FilmInfo } from './FilmInfo';
import { StarInfo } from './StarInfo';

const TYPE_FILM = 0;
const TYPE_STAR = 1;
const TYPE_AWARD = 2;
/**
 * The number of tabs, not a tab itself; it has to match the contents that onOpen adds.
 */
const MAX_TYPE = 3;
/** Texts: fame, no group, a number, in business for, so many days. */
const FAME = 392;
const NO_GROUP = 767;
const NUMBER = 768;
const SINCE = 769;
const DAYS = 770;
const GOLD = '#ffd34d';

/** The player's own profile: who they are, their films, stars and awards. */
export class PlayerInfoPage extends TabPage<GeRenXinXiUI> {
  protected override scene = 'GeRenXinXiUI' as const;
  protected override _asset = [atlas('gerenxinxi')];
  protected override _isTweenOpen = false;

  static readonly TYPE_FILM = TYPE_FILM;
  static readonly TYPE_STAR = TYPE_STAR;
  static readonly TYPE_AWARD = TYPE_AWARD;
  static readonly MAX_TYPE = MAX_TYPE;

  override init(): void {
    super.init();
    const { box_paisheInfo, box_starInfo, box_awardInfo } = this.view;
    // The boxes leave the view before any tab opens. A content built on ProfileTab hangs its own
    // box into box_parent on opening and takes it out on closing.
    for (const box of [box_paisheInfo, box_starInfo, box_awardInfo]) box.removeSelf();
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    this.setTabData(MAX_TYPE, view.btn_tab);
    // The place in this array becomes the tab number, so the order has to follow TYPE_FILM,
    // TYPE_STAR and TYPE_AWARD.
    [new FilmInfo(app, view), new StarInfo(app, view), new AwardInfo(app, view)].forEach((content, tab) => this.addTabPage(tab, content));
    scope.on(view.btn_tab, 'select', (tab: number) => {
      if (this.selectIdx >= 0) popTab(scope, view.btn_tab.items[tab]);
      this.onTabSelect(tab);
    });
    // Stands after addTabPage and the listener, because a selection made here needs both in place
    // to reach its content.
    view.btn_tab.selectedIndex = TYPE_FILM;
    view.box_name.visible = app.passExamine;
    scope.click(view.btn_name, () => app.uiRoot.general.open(PageDef.PLAYER_CHANGE_NAME_PAGE));
    helpBox(scope, { button: view.prg_exp, box: view.box_expTip, catcher: view.box_help_touch, grows: true });
    scope.click(view.box_block, () => this.openCareer());
    scope.text(app.player, PLAYERDATA_STR_NAME, () => this.showPlayer());
    this.showPlayer();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.showPlayer();
  }

  private showPlayer(): void {
    const { view, _app: app } = this;
    const { player, sync, groupMgr } = app;
    if (!player) return;
    // Escapes first and colours second; the other way round, the colour markup would be escaped as
    // well.
    const bright = (words: string): string => HtmlFormat.addHtmlColor(HtmlFormat.escape(words), GOLD);
    playerRow(view, {
      name: EnumToString.getAllName(player.GetName()),
      head: player.GetHead(),
      sex: player.GetSex(),
      lv: player.GetLevel(),
      vip: player.GetVip(),
      jiequ: player.GetCurJieQu(),
    });
    // The tag of the VIP level has a line of its own here; the pencil follows the name.
    view.box_vip.x = view.img_sex.x;
    // Measures the drawn name, so it has to follow playerRow. With the label at 100 and a text 80
    // wide, the box lands at 190.
    view.box_name.x = view.lab_name.x + view.lab_name.textWidth + 10;
    view.lb_ID.text = L.GetLang(NUMBER) + bright(player.GetPlayerId());
    // The text for no group stands in both when the player has no group guid and when the group's
    // name comes out empty.
    fitName(view.lab_group, (player.GetJiTuanGuid() && EnumToString.getPlayerName(groupMgr.GetName(), false, WHOLE_NAME)) || L.GetLang(NO_GROUP));
    // A day that has begun counts as a whole one: one and a half days after registration gives 2.
    view.lb_starYTime.text = L.GetLang(SINCE) + L.GetLang(DAYS, Math.ceil((sync.serverTimeBys - player.GetRegTime()) / Sync.DAY_SECONDS));
    // A level without a template row gives 0, the same as a row that asks for no further
    // experience.
    const next = Template.getLevelTempById(Math.floor(player.GetLevel()))?.next_exp ?? 0;
    // Rounds down to whole hundredths: 50 of 300 gives 16, then 0.16. Where next is 0 the bar is
    // full, which also avoids a division by zero.
    view.prg_exp.value = next ? Math.floor((100 * player.GetExp()) / next) / 100 : 1;
    view.lab_exp.text = `${L.GetLang(FAME)}${Math.floor(player.GetExp())}/${next}`;
    showStage(view, player.GetCurJieQu(), player.GetArea());
  }

  private openCareer(): void {
    const { stageMgr, uiRoot } = this._app;
    stageMgr.isOpenOnce = true;
    uiRoot.general.open(PageDef.STAGE_MAIN_PAGE);
    this.close();
  }
}
