/*
 * Celebrates an award that has already been taken: PJPresentPage opens it after the answer
 * AWARD_TAKEN. It claims nothing itself; it shows the cup, the film and the reward. The button
 * leads to leave, either directly or, with the box ticked, by way of telling friends.
 */
import { SHARE_SUBTYPE_PJ_AWARD } from '../../../../platform/shares';
import type { PingJiang_Tips2UI } from '../../../../ui';
import type { PrizeNominee } from '../../../data/career/careerRecords';
import { Template, type Row } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { SHARED } from '../../component/boast';
import { tellFriends } from '../../component/earn';
import { celebrate, LiHuaEffect } from '../../component/LiHuaEffect';
import { showPresenter } from '../../component/presenter';
import { RewardRow } from '../../component/rewards';
import { Path } from '../../../PathConst';
import { showPoster } from '../../component/scriptCard';

/** Where a single reward stands, and from where rewards fly. */
const ALONE = 252;
const START = { x: 360, y: 940 };
/**
 * Counts numbers, not rewards: the list holds an id and an amount in turn, so 4 means two rewards,
 * and a shorter list is moved to ALONE.
 */
const SHOWN = 4;
/** Milliseconds for which friends applaud. */
const FIREWORKS = 1200;

/** What an award brings its winner. */
export class PJRewardPage extends Page<PingJiang_Tips2UI> {
  protected override scene = 'PingJiang_Tips2UI' as const;
  protected override _asset = [atlas('pingjiang')];
  protected override _needsData = true;

  private award: Row<'tb_prize'> | undefined;
  private film: PrizeNominee | undefined;

  setData(award: Row<'tb_prize'>, film: PrizeNominee): void {
    Object.assign(this, { award, film });
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, award, film, _app: app } = this;
    if (!award || !film) return this.close();
    // Each award has its own column, so award 3 reads prize_reward3; the cast only satisfies the
    // type. A missing row or column gives an empty list.
    const reward = Template.getJiequTempById(this.player.GetCurJieQu())?.[`prize_reward${award.id}` as 'prize_reward1'] ?? [];
    view.txt_desc.text = award.name;
    view.img_cup.skin = `${Path.ui}pingjiang/${award.item}.png`;
    const script = Template.getJubenTempById(film.juben_id);
    if (script) showPoster(app, view.img_poster, view.txt_poster, { script, title: film.juben_name });
    showPresenter(app, view.img_director, 0, 0.9, AvatarUIShow.CHEER);
    view.enter.play();
    celebrate(app, view);
    new RewardRow(app, numbered(view, 'img_reward_')).show(reward.slice(0, SHOWN));
    if (reward.length < SHOWN) view.box_reward_0.x = ALONE;
    view.btn_check.visible = view.btn_check.selected = app.havaShareApi && (app.isDebug || app.passExamine);
    // Passes the whole reward, not the part cut to SHOWN for the row.
    const leave = (): void => {
      app.uiRoot.topUnder.showRewardEffect(reward, START);
      this.close();
    };
    // The share is reported even if the page has closed meanwhile; what follows touches the view
    // and needs an open scope.
    const told = (): void => {
      app.network.call_share_award(SHARE_SUBTYPE_PJ_AWARD);
      if (!scope.open) return;
      // Keeps a second click from sharing again or leaving early during the 1200 ms before leave
      // runs.
      view.btn_sure.disabled = true;
      app.uiRoot.topUnder.showTipById(SHARED);
      view.addChild(new LiHuaEffect()).Play();
      scope.after(FIREWORKS, leave);
    };
    scope.click(view.btn_sure, () => (view.btn_check.selected ? tellFriends(app, SHARE_SUBTYPE_PJ_AWARD, told) : leave()));
  }
}
