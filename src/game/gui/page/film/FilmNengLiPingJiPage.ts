import type { PaiShe_NLPJ2UI } from '../../../../ui';
import { demandFor } from '../../../data/film/filmPages';
import { usualAttribute } from '../../../data/film/filmRules';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { showStarHead } from '../../component/starHead';
import { finishedFilm, type FinishedFilm } from './finishedFilm';
import { showPoster } from '../../component/scriptCard';
import { Path } from '../../../PathConst';

/** Milliseconds until the first attribute shows. */
const PAUSE = 800;
/** Milliseconds from one attribute to the next. */
const ROW = 300;
/** Milliseconds in which a bar grows. */
const GROWTH = 300;
/** Milliseconds until the page can be left. */
const CLOSABLE = 2500;
/** Where the bars begin, and how long they are. */
const BAR = { x: 150, width: 428 };

/** What the finished film can do: its cast, and its attributes beside what is usual in the city block. */
export class FilmNengLiPingJiPage extends Page<PaiShe_NLPJ2UI> {
  protected override scene = 'PaiShe_NLPJ2UI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _isTweenOpen = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view } = this;
    const film = finishedFilm(this._app);
    view.btn_close.visible = view.box_attr.visible = false;
    // There is always a way on.
    scope.after(CLOSABLE, () => (view.btn_close.visible = true));
    this.showCast(film?.cast ?? []);
    if (film) {
      view.lab_name.text = this._app.filmMgr.filmName;
      showPoster(this._app, view.img_icon, view.txt_film, film);
      this.showAttributes(film);
    }
    scope.on(view.ani1, 'complete', () => (view.box_attr.visible = !!film));
    view.ani1.play();
  }

  private showCast(cast: readonly number[]): void {
    numbered(this.view, 'icon').forEach((head, place) => {
      head.visible = place < cast.length;
      if (head.visible) showStarHead(this._app, head, cast[place]);
    });
  }

  private showAttributes({ script, result }: FinishedFilm): void {
    const { view, scope, _app: app } = this;
    const usual = usualAttribute(app.guideMgr.is_over ? this.player.GetCurJieQu() : 1);
    numbered(view, 'box_').forEach((row, type) => {
      row.visible = false;
      row.image_icon.skin = `${Path.ui}tongyong/item_${type}.png`;
      row.txt_name.text = app.starMgr.getAttrLable(type);
      row.txt_num.text = '';
      row.box0.x = BAR.x + BAR.width * demandFor(script, type);
      row.pro.value = 0;
      scope.after(PAUSE + ROW * type, () => {
        row.visible = true;
        app.playSound('sounds/tick.wav');
        scope.tween(row.pro, { value: usual ? Math.min(1, result.total_attr[type] / usual) : 0 }, GROWTH, { ease: 'sineOut' });
      });
    });
  }
}
