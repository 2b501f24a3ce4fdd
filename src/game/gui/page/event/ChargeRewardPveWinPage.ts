import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { challengeTicket } from '../../../data/event/filmChallenge';
import { Template } from '../../../data/Template';
import { BIT_IS_PVE_WIN, PLAYERDATA_INT_BYTE14 } from '../../../object/PlayerDataField';
import { showPassed } from '../../component/challenge';
import { posterOf } from '../../component/scriptCard';
import { Showdown } from '../../component/Showdown';
import { PageDef } from '../../PageDef';

const TAKINGS = 455;
const LOST = 456;
const WON = 734;

/** How the day's takings did against the target of the film challenge. Who has won gets the reward, and who has lost sees what would help. */
export class ChargeRewardPveWinPage extends Showdown<activity.ChongXiaoHaoLi_HSUI> {
  protected override scene = 'activity.ChongXiaoHaoLi_HSUI' as const;

  private won = false;
  /** The reward has been asked for. */
  private asked = false;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const player = this.player;
    const id = player.GetPveId();
    const row = Template.getKf_pveTempById(id);
    const script = Template.getJubenTempById(row?.juben_id ?? 0);
    if (!row || !script) return this.close();
    this.won = player.GetPlayerBit(BIT_IS_PVE_WIN);
    const written = (sum: number): string => L.GetLang(TAKINGS) + EnumToString.sampleNum(sum);
    view.lab_num_self.text = written(player.GetTodayTicket());
    view.lab_num_robot.text = written(challengeTicket(row, player));
    view.img_icon_0.skin = view.img_icon_1.skin = posterOf(app, script);
    scope.until(
      player,
      PLAYERDATA_INT_BYTE14,
      () => player.GetPveId() !== id,
      () => {
        this.won = true;
        this.close();
        showPassed(app, row);
      },
    );
    this.perform(!this.won, L.GetLang(this.won ? WON : LOST));
  }

  /** The first tap after a win fetches the reward, which closes the page. Another one closes it in any case. */
  protected override leave(): void {
    const { _app: app, won, asked, scope } = this;
    if (won && !asked) return void (this.asked = scope.take(() => app.network.call_win_pve()));
    this.close();
    if (!won) app.uiRoot.general.open(PageDef.CHARGE_REARD_PVE_BUY);
  }
}
