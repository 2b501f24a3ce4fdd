import type { GameApp } from '../../../../GameApp';
import type { PaiShe_MXXZUI } from '../../../../ui';
import { StarMgr } from '../../../managers/StarMgr';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { explainRecommended, leadNeed, shineOnPacks, showRecommended } from '../../component/challenge';
import { showRow } from '../../component/showRow';
import { TweenBtnEff } from '../../component/TweenBtnEff';

/** Where the score of the cast stands beside the challenge: between the names on the stage and the heads. */
const SCORE = { y: -126, scaleX: 1, scaleY: 1 };

/** The film challenge beside the casting: whom it recommends, and what it asks of the lead. */
export class CastChallenge {
  constructor(
    private readonly app: GameApp,
    private readonly view: PaiShe_MXXZUI,
  ) {}

  /** Shows it, if the film in hand is that of the challenge. */
  open(scope: PageScope): void {
    const { app, view } = this;
    const { box_pve, box_pve_roles, box_role_target, box_touch, box_tip, box_score, lab_score, btn_up } = view;
    const row = app.filmMgr.isAcceptPve && app.filmMgr.challenge;
    box_touch.visible = box_tip.visible = false;
    box_pve.visible = !!row;
    lab_score.visible = !row;
    if (!row) return;
    Object.assign(box_score, SCORE);
    view.image_all.y = SCORE.y + box_score.height / 2;
    const heads = numbered(view, 'box_pve');
    showRow(heads, row.star_list.length);
    row.star_list.forEach((star, place) => {
      const tellLent = (): void => {
        box_tip.moveTo(box_pve_roles.x - box_pve_roles.width / 2 + heads[place].x + 41, heads[place].y);
        box_tip.visible = box_touch.visible = true;
        TweenBtnEff.openBox(box_tip);
      };
      scope.tap(heads[place], () => explainRecommended(app, heads[place], row, star, tellLent));
    });
    scope.tap(box_touch, () => (box_touch.visible = box_tip.visible = false));
    scope.click(btn_up, () => app.activityMgr.checkPveBuy());
    shineOnPacks(scope, btn_up);
    const show = (): void => {
      row.star_list.forEach((star, place) => showRecommended(app, heads[place], row, star));
      // There is room for one line.
      view.lab_pve_star_target.text = leadNeed(app, row).text.replace('<br/>', '');
    };
    scope.on(app.starMgr, StarMgr.CHANGED, show);
    show();
    // What is asked stands below the one of whom it is asked, clear of the edge and of the button.
    const lead = heads[row.star_list.indexOf(row.role_id)];
    const middle = box_pve_roles.x - box_pve_roles.width / 2 + lead.x + lead.width / 2;
    box_role_target.x = Math.min(Math.max(10, middle - box_role_target.width / 2), btn_up.x - btn_up.width / 2 - box_role_target.width - 10);
  }
}
