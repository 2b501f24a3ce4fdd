import type { GameApp } from '../../../../GameApp';
import { SceneView, Tween } from '../../../../engine';
import type { component } from '../../../../ui';
import { shownGenreLevel } from '../../../data/filmRules';
import { Template, type Row } from '../../../data/Template';

/** A genre, as its list shows it. */
export interface GenreEntry {
  row: Row<'tb_move_style'>;
  /** It suits the script best. */
  recommended: boolean;
}

/** Place of the rows in their list, and the size of the chosen one. */
const LEFT = 17;
const CHOSEN = 1.05;

export interface LikeRender extends component.LikeRenderUI {}

/** A genre of films, and how well the player knows it. */
export class LikeRender extends SceneView {
  private genre = 0;

  constructor(
    private readonly app: GameApp,
    private readonly page: { readonly select_type: number },
  ) {
    super('component/LikeRender');
    this.anchorX = this.anchorY = 0.5;
  }

  set dataSource(entry: GenreEntry | undefined) {
    if (!entry) return;
    const { row, recommended } = entry;
    const level = shownGenreLevel(this.app.player!.GetScenarioLikeLv(row.id - 1));
    const badge = Template.getType_expTempById(level)?.photo;
    this.genre = row.id;
    this.x = LEFT + this.width / 2;
    this.image_tui.visible = recommended;
    this.image_icon.skin = `ui/tongyong/item_leixing${row.id - 1}.png`;
    this.txt_name.text = row.class;
    this.txt_desc.text = row.word;
    this.image_sex.skin = `ui/paishe/tu_sex${row.sex}.png`;
    this.txt_lv.text = `LV.${level}`;
    this.image_lv.skin = badge ? `ui/paishe/${badge}.png` : '';
    this.mark(0);
  }

  /** Shows whether it is the chosen one. */
  mark(duration = 150): void {
    const chosen = this.genre === this.page.select_type;
    const scale = chosen ? CHOSEN : 1;
    this.image_select.visible = chosen;
    Tween.stop(this);
    if (duration && this.scaleX !== scale) Tween.to(this, { scaleX: scale, scaleY: scale }, duration, { ease: 'sineOut' });
    else this.setScale(scale);
  }
}
