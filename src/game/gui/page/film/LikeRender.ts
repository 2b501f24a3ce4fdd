import type { GameApp } from '../../../../GameApp';
import { Tween } from '../../../../engine';
import { shownGenreLevel } from '../../../data/film/filmRules';
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { Path } from '../../../PathConst';

/** A genre, as its list shows it. */
export interface GenreEntry {
  row: Row<'tb_move_style'>;
  /** It suits the script best. */
  recommended: boolean;
}

/** Size of the chosen one. */
const CHOSEN = 1.05;

/** A genre of films, and how well the player knows it. */
export class LikeRender extends Cell('component.LikeRenderUI') {
  private genre = 0;

  constructor(
    app: GameApp,
    private readonly page: { readonly select_type: number },
  ) {
    super(app);
  }

  show({ row, recommended }: GenreEntry): void {
    const { view } = this;
    const level = shownGenreLevel(this.player.GetScenarioLikeLv(row.id - 1));
    const badge = Template.getType_expTempById(level)?.photo;
    this.genre = row.id;
    view.image_tui.visible = recommended;
    view.image_icon.skin = `${Path.ui}tongyong/item_leixing${row.id - 1}.png`;
    view.txt_name.text = row.class;
    view.txt_desc.text = row.word;
    view.image_sex.skin = `${Path.ui}paishe/tu_sex${row.sex}.png`;
    view.txt_lv.text = `LV.${level}`;
    view.image_lv.skin = badge ? `${Path.ui}paishe/${badge}.png` : '';
    this.mark(0);
  }

  /** Shows whether it is the chosen one. */
  mark(duration = 150): void {
    const chosen = this.genre === this.page.select_type;
    const scale = chosen ? CHOSEN : 1;
    this.view.image_select.visible = chosen;
    Tween.stop(this);
    if (duration && this.scaleX !== scale) this.scope.tween(this, { scaleX: scale, scaleY: scale }, duration, { ease: 'sineOut' });
    else this.setScale(scale);
  }
}
