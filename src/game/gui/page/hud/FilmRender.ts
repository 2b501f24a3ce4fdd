import { Node, runtime } from '../../../../engine';
import { Template } from '../../../data/Template';
import { guideSteps } from '../../../data/guideSteps';
import type { RunningFilm } from '../../../managers/FilmFacts';
import { createView } from '../../base/createView';
import { TweenBtnEff } from '../../component/TweenBtnEff';

/** Milliseconds and degrees of a step of the reel. */
const PERIOD = 60;
const STEP = 5;

/** A film in the cinemas: its reel turns while it runs, its frame shines when it has earned all it will. */
export class FilmRender extends Node {
  private readonly view = this.addChild(createView('component.Hud_TUI'));
  private film: RunningFilm | undefined;
  /** Its run was over when it came here. It may end later; the list tells then. */
  private _is_over = false;

  /** The opener gets the film that was tapped. */
  constructor(private readonly open: (film: RunningFilm) => void) {
    super();
    this.setSize(this.view.width, this.view.height);
    this.view.image_head.on('click', () => this.tap());
    runtime.clock.loop(this, PERIOD, () => this.turn());
  }

  set dataSource(film: RunningFilm | undefined) {
    if (!film) return;
    this.film = film;
    const { view } = this;
    const script = Template.getJubenTempById(film.info.id);
    view.image_head.skin = script ? `ui/icon/${film.app.passExamine ? script.icon_real : script.icon}.jpg` : '';
    this._is_over = film.info.time < film.app.sync.serverTimeBys;
    view.iamge_hon.visible = this._is_over;
    view.image_eff.visible = !this._is_over;
    if (this._is_over) view.ani1.play({ loop: true });
    else view.ani1.stop();
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }

  private turn(): void {
    if (!this._is_over) this.view.image_eff.angle = (this.view.image_eff.angle + STEP) % 360;
  }

  private tap(): void {
    if (!this.film) return;
    TweenBtnEff.BtnTween(this.view.image_head);
    this.open(this.film);
    const { guideMgr } = this.film.app;
    if (guideMgr.yindao_id === guideSteps.GUID_TYPE_NEW_47) guideMgr.addYinDao();
  }
}
