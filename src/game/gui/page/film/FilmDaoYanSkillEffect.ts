import type { FilmDaoYanSkillEffectUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { SKILL } from '../../../data/film/directorSkills';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { posterOf } from '../../component/scriptCard';
import { Path } from '../../../PathConst';

const EFFECT = 175;
/** Milliseconds for which the banner stays. */
const SHOWN = 2000;
/** Milliseconds until it makes room for the script. */
const ROOM = 600;
/** Milliseconds in which it does, and in which the script fades in. */
const MOVE = 300;
/** Where the banner makes room. */
const ABOVE = 400;
const NEW_STAR = 'ui/tongyong/tu_xing3.png';

/** Announces a skill of the director that takes effect. It goes by itself, and then runs what its opener wants. */
export class FilmDaoYanSkillEffect extends Page<FilmDaoYanSkillEffectUI> {
  protected override scene = 'FilmDaoYanSkillEffectUI' as const;
  private readonly script = Template.getJubenTempById(this._app.player?.GetCurFilmJuBenId() ?? 0);
  /** It is gone too soon for pictures that come late. */
  protected override _asset = [atlas('skills'), ...(this.script ? [posterOf(this._app, this.script)] : [])];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  setData(skill: number, action?: () => void): void {
    const { scope, view } = this;
    const row = Template.getDirector_skillTempById(skill);
    if (action) scope.add(action);
    view.txt_name.text = row?.name ?? '';
    view.image_icon.skin = `${Path.icon}${row?.icon}.png`;
    view.txt_desc.text = L.GetLang(EFFECT) + (row?.describe ?? '');
    appear(scope, view.box_skill, { ease: 'sineOut' });
    if (row?.type === SKILL.GRADE) scope.after(ROOM, () => this.makeRoom());
    else scope.after(SHOWN, () => this.close());
  }

  private makeRoom(): void {
    this.scope.tween(this.view.box_skill, { y: ABOVE }, MOVE, { ease: 'sineOut', end: () => this.jubenShow() });
  }

  /** The script gets one more star. */
  private jubenShow(): void {
    const { scope, view, script, _app: app } = this;
    scope.after(SHOWN, () => this.close());
    if (!script) return;
    const stars = numbered(view, 'star');
    view.image_juben.skin = posterOf(app, script);
    stars.forEach((star, place) => {
      star.visible = place < script.stars;
      star.image_star.skin = app.starMgr.getSkinBystarNum(script.stars);
    });
    view.box_juben.visible = true;
    view.box_juben.alpha = 0;
    scope.tween(view.box_juben, { alpha: 1 }, MOVE, {
      ease: 'sineOut',
      end: () => {
        const next = stars[script.stars];
        if (!next) return;
        next.visible = true;
        next.image_star.skin = NEW_STAR;
        next.ani1.play();
        app.playSound('sounds/target.wav');
      },
    });
  }
}
