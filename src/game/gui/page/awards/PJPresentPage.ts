import type { PingJiang_XJBJUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_BYTE6 } from '../../../object/PlayerDataField';
import { createView } from '../../base/createView';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { showPoster } from '../../component/scriptCard';
import { slideIn } from '../../component/slideIn';
import { showMarks } from '../../component/starHead';
import { PageDef } from '../../PageDef';
import { showNominee } from './nominees';
import { Path } from '../../../PathConst';

const TAKE = 387;
/** Pixels from one row to the next. */
const HIGH = 96;
/** Milliseconds from one row to the next. */
const STEP = 250;
/** Where the gift for applause comes from, and where it stays. */
const GIFT = { from: -432, to: 288 };

/** An award is presented: the winner, and the others who were named. The player takes it, or applauds. */
export class PJPresentPage extends Page<PingJiang_XJBJUI> {
  protected override scene = 'PingJiang_XJBJUI' as const;
  protected override _asset = [atlas('pingjiang')];

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { pjPresentMgr: awards, player, uiRoot } = app;
    scope.add(() => awards.resetPopStatus());
    const award = awards.getLastAward();
    const list = awards.pjPrizeData() ?? [];
    const winner = list.find(({ win }) => win);
    if (!award || !winner) return this.close();
    const own = awards.isOwn(winner);
    const others = list.filter((one) => one !== winner);
    const gift = Template.getConfigTempById(1).prize_reward;
    const script = Template.getJubenTempById(winner.juben_id);
    view.txt_title.text = award.describe;
    view.img_title.skin = `${Path.ui}pingjiang/${award.item}.png`;
    showNominee(app, view, winner);
    if (script) showPoster(app, view.img_poster, view.txt_poster, { script, title: winner.juben_name });
    showMarks(app, numbered(view, 'star'), script?.stars ?? 0);
    view.box_reward.visible = !own;
    view.txt_reward.text = `X${gift[1]}`;
    if (own) view.btn_con.label = L.GetLang(TAKE);
    slideIn(scope, [view.box_reward], { ...GIFT, delay: (others.length + 1) * STEP });

    scope.on(view.ani1, 'complete', () => {
      const rows = others.map((one, place) => {
        const row = view.panel_list.addChild(createView('component.PingJiangT_XJBJUI'));
        row.y = HIGH * place;
        showNominee(app, row, one);
        return row;
      });
      slideIn(scope, rows, { from: -600, step: STEP });
      scope.after(STEP * (others.length + 1), () => void (view.btn_con.visible = true));
    });
    view.ani1.play();
    scope.click(view.btn_con, () => scope.accepts() && awards.claimAward(award.id, winner));
    // Cheers and hours change the same slot.
    scope.until(
      player,
      PLAYERDATA_INT_BYTE6,
      () => this.player.GetSeeWinAwardInfo() >= award.id,
      () => {
        if (own) uiRoot.general.open(PageDef.PJ_REWARD_PAGE, (page) => page.setData(award.id));
        else uiRoot.top.moneyCommonEffect(gift, 0, view.btn_con);
        this.close();
      },
    );
  }
}
