import { AWARD_APPLAUDED, AWARD_OVER, AWARD_TAKEN, type Told } from '../../../../hanlder/results';
import type { PingJiang_XJBJUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import type { Presentation } from '../../../managers/PJPresentMgr';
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

  /** The last one that is known, unless the invitation was to another. */
  private presentation = this._app.pjPresentMgr.presentation;

  setData(presentation: Presentation): void {
    this.presentation = presentation;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { pjPresentMgr: awards, uiRoot } = app;
    scope.add(() => awards.resetPopStatus());
    if (!this.presentation) return this.close();
    const { award, winner, nominees } = this.presentation;
    const own = awards.isOwn(winner);
    const others = nominees.filter((one) => one !== winner);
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
    const answers: [Told<void>, () => void][] = [
      [AWARD_TAKEN, () => uiRoot.general.open(PageDef.PJ_REWARD_PAGE, (page) => page.setData(award, winner))],
      [AWARD_APPLAUDED, () => uiRoot.top.moneyCommonEffect(gift, 0, view.btn_con)],
      // It was given long ago. Whoever has won it has found it in their letters.
      [AWARD_OVER, () => own && uiRoot.topUnder.showTip('奖杯和奖金早就送到啦~')],
    ];
    let thank: (() => void) | undefined;
    for (const [answer, run] of answers) scope.result(answer, () => (thank = run));
    const end = (): void => {
      thank?.();
      this.close();
    };
    scope.click(view.btn_con, () =>
      scope.take(
        () => awards.claimAward(award.id, winner),
        () => thank,
        end,
      ),
    );
  }
}
