import type { GameApp } from '../../../../GameApp';
import type { PaiShe_MXXZUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { castFee, EXTRA, matchingLabels, rolesOf } from '../../../data/film/filmCast';
import type { Row } from '../../../data/Template';
import type { PageScope } from '../../base/PageScope';
import { showPrice } from '../../component/showPrice';
import { TextEff } from '../../component/TextEff';
import type { PosInfo } from './SelectRender';

/** Milliseconds in which the score runs to its new value. */
const RUN = 500;
/** Milliseconds for which its arrow shows. */
const ARROW = 1500;

/** The bar below the stage: how well the cast fits the film, what it costs, and whether it can begin. */
export class CastSummary {
  /** Dollars for the whole cast, with their fraction. */
  fee = 0;
  private score = 0;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: PaiShe_MXXZUI,
  ) {}

  /** Adds up a cast. */
  show(script: Row<'tb_juben'>, cast: readonly PosInfo[]): void {
    const { btn_play, image_txt, image_all, ani_all, box_zhe, txt_zhe } = this.view;
    const { player, filmMgr } = this.app;
    const stars = cast.flatMap(({ starId }) => starId || []);
    const discount = player!.GetFilmStarZheKou();
    this.fee = castFee(
      stars.map((star) => filmMgr.getFilmMoney(star)),
      discount,
    );
    this.showFee();
    box_zhe.visible = discount > 0;
    txt_zhe.text = `-${discount}%`;
    btn_play.visible = stars.length > 0;
    image_txt.visible = !btn_play.visible;
    image_all.visible = stars.length >= rolesOf(script);
    if (!image_all.visible) ani_all.stop();
    else if (!ani_all.isPlaying) ani_all.play({ loop: true });

    const fits = cast.map(({ pos, starId }) =>
      starId > EXTRA ? filmMgr.getStarScore(pos, starId, script, matchingLabels(script, starId), filmMgr.isActivityJiBan(stars, starId)) : 0,
    );
    this.runTo(fits.reduce((sum, fit) => sum + fit, 0));
  }

  /** Tells again whether the player can pay. */
  showFee(): void {
    showPrice(this.view.txt_money, this.fee, this.app.player!.GetDollar());
  }

  private runTo(total: number): void {
    const { scope, score } = this;
    const { txt_score, image_up, image_down, ani_up, ani_down } = this.view;
    const change = total - score;
    this.score = total;
    scope.clear(this.hideArrows);
    image_up.visible = change > 0;
    image_down.visible = change < 0;
    if (!change) {
      txt_score.text = EnumToString.sampleNum(total);
      return;
    }
    (change > 0 ? ani_up : ani_down).play();
    TextEff.roll(txt_score, scope, score, total, RUN);
    scope.after(ARROW, this.hideArrows);
  }

  private readonly hideArrows = (): void => {
    this.view.image_up.visible = this.view.image_down.visible = false;
  };
}
