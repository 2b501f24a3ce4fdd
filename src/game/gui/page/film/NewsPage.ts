import type { SceneView } from '../../../../engine';
import type { PaiShe_BZUI } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { StringU } from '../../../../utils/StringU';
import { EnumToString } from '../../../data/EnumToString';
import { newsText, someLine, type NewsKind } from '../../../data/film/filmNews';
import { Template } from '../../../data/Template';
import { TyperPage } from '../../base/TyperPage';
import { finishedFilm } from './finishedFilm';
import { showPoster } from '../../component/scriptCard';

/** Milliseconds until the page can be left. */
const CLOSABLE = 300;

/** What the press makes of a film, one of its stars and the director. */
export abstract class NewsPage<View extends SceneView & Pick<PaiShe_BZUI, 'btn_close' | 'lab_typer' | 'img_film' | 'txt_film'>> extends TyperPage<View> {
  protected override _needsData = true;

  private kind: NewsKind = 1;

  /** 1 for a film that is finished, 2 for one that runs. */
  setData(kind: NewsKind): void {
    this.kind = kind;
  }

  override onOpen(): void {
    super.onOpen();
    const { btn_close } = this.view;
    btn_close.visible = false;
    this.scope.after(CLOSABLE, () => (btn_close.visible = true));
    this.write();
  }

  private write(): void {
    const film = finishedFilm(this._app);
    if (!film) return;
    showPoster(this._app, this.view.img_film, this.view.txt_film, film);
    const { cast, title, result } = film;
    const star = Template.getStarTempById(MathU.oneOf(cast));
    if (!star) return;
    this.typerTxt(StringU.substitute1(someLine(newsText(this.kind, result)), title, EnumToString.getPlayerName(this.player.GetName()), star.name));
  }
}
