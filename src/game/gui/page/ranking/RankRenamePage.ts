/*
 * Lets the best film's maker type a name for the server and sends it once the local checks pass. A
 * refusal by the server turns into a tip and leaves the dialog open, while success opens the
 * celebration with the name and closes the dialog. An explanation pops up shortly after opening or
 * on a tap, and goes away by itself.
 */
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { SERVER_NAMED } from '../../../../hanlder/results';
import type { PaiHangBang_MMUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { BIT_CHANGE_SERVER_NAME } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { showPlayerHead } from '../../component/playerHead';
import { PageDef } from '../../PageDef';

const { OPRATE_DIRECTOR, OPRATE_DIRECTOR_NAME_FUCK_PINGBI } = Operation_Fields;
const SURE = 404;
const LONGEST = 8;
/** Tips: the player is called so, nobody may be called so, and it is done; and what the dialog is for. */
const [OWN_NAME, BAD_NAME, DONE, HINT] = [4, 104, 217, 204];
const HINT_STAYS = 3500;

/** Whoever made the best film of the week names the server. */
export class RankRenamePage extends Page<PaiHangBang_MMUI> {
  protected override scene = 'PaiHangBang_MMUI' as const;
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { uiRoot, globalMgr } = app;
    const { player } = this;
    showPlayerHead(view.img_head, player.GetHead());
    view.lab_name.text = EnumToString.getPlayerName(player.GetName());
    view.btn_sure.label = L.GetLang(SURE);
    view.texIn_FilmNName.maxChars = LONGEST;
    // Starts from the name the server has now, so it can be edited instead of typed from scratch.
    view.texIn_FilmNName.text = EnumToString.getAllName(globalMgr.globalObj.GetRankName());
    view.box_tips.visible = false;
    scope.click(view.img_tips, () => this.explain());
    scope.click(view.btn_sure, () => this.confirm());
    scope.after(800, () => this.explain());
    // The server may refuse a name that passed the check here; the player then sees the same tip
    // as for a local refusal.
    scope.refusalTips(OPRATE_DIRECTOR, { [OPRATE_DIRECTOR_NAME_FUCK_PINGBI]: BAD_NAME });
    scope.result(SERVER_NAMED, () => {
      const name = view.texIn_FilmNName.text;
      uiRoot.general.open(PageDef.RANK_RENAME_SUCC, (page) => page.setData(name));
      this.close();
    });
  }

  /**
   * Kept as a field because the timer is cancelled by this very function; a new arrow each time
   * would not be found.
   */
  private readonly hide = (): void => void (this.view.box_tips.visible = false);

  private explain(): void {
    const { scope, view } = this;
    view.lb_gmTips.text = Template.getPhb_goodTempById(HINT)?.word ?? '';
    appear(scope, view.box_tips, { duration: 200, ease: 'sineOut' });
    // Drops the timer of an earlier showing. Without this, a tap 3000 ms into the first one would
    // have the text vanish after 500 ms instead of 3500.
    scope.clear(this.hide);
    scope.after(HINT_STAYS, this.hide);
  }

  private confirm(): void {
    const { uiRoot, starMgr, network } = this._app;
    const { player } = this;
    const name = this.view.texIn_FilmNName.text;
    // The checks run in order and the first that fails gives its tip; the request goes out only
    // when none does.
    if (name === EnumToString.getAllName(player.GetName())) uiRoot.topUnder.showTipById(OWN_NAME);
    else if (!starMgr.checkNickName(name)) uiRoot.topUnder.showTipById(BAD_NAME);
    else if (player.GetPlayerBit(BIT_CHANGE_SERVER_NAME)) uiRoot.topUnder.showTipById(DONE);
    else this.scope.take(() => network.call_rank_gaiming(name));
  }
}
