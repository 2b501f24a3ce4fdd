/*
 * Draws one role of the casting stage, either empty with its wishes or filled with the figure of a
 * star. describe() writes what depends on the script and has to run before show(), which reads the
 * labels written there to decide which wishes are visible. show() may be called again at each
 * change of the cast; one figure is kept and loaded anew.
 */
import type { GameApp } from '../../../../GameApp';
import type { component } from '../../../../ui';
import { EXTRA, roleOf } from '../../../data/film/filmCast';
import type { Row } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { Path } from '../../../PathConst';

/** Place of a wish that stands alone. */
const SINGLE = 65;

export interface RoleState {
  /**
   * Zero means that nobody plays the role yet; EXTRA is a value of its own and counts as filled.
   */
  starId: number;
  /** The star has just come: they strike a pose. */
  isNew: boolean;
  /** A bond with others of the cast is alive. */
  bound: boolean;
}

/** One role on the stage: who plays it, or what it asks for. */
export class CastRole {
  private readonly figure: AvatarUIShow;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    readonly view: component.PaiSheT_MXXZUI,
  ) {
    // The figure is a child of image_ava, so it hides and pops in together with it.
    this.figure = view.image_ava.addChild(new AvatarUIShow(app));
  }

  /** Writes what the script says of the role. */
  describe(script: Row<'tb_juben'>, role: number): void {
    const { view, app } = this;
    const { type, name } = roleOf(script, role);
    const [sex, country] = [script.sex[role], script.country[role]];
    // The order matters: the skill goes to the first txt_type label, the age to the second.
    const wishes = [app.starMgr.getActingSkill(script.star_type[role]), app.starMgr.getAge(script.age[role])];
    view.txt_name.text = name;
    view.image_type.skin = `${Path.ui}paishe/tu_type${type}.png`;
    view.image_sex.visible = sex > 0;
    view.image_sex.skin = `ui/tongyong/tu_${sex === 1 ? 'nan' : 'nv'}.png`;
    view.image_country.visible = country > 0;
    // Zero stands for no country, and then no picture is asked for.
    if (country) view.image_country.skin = `${Path.ui}tongyong/tu_guoqi${country}.png`;
    numbered(view, 'txt_type').forEach((label, place) => {
      label.label = wishes[place];
      // When one wish is empty, both labels move to the same place; they do not collide, because
      // show() hides the one whose text is empty.
      if (wishes.filter(Boolean).length === 1) label.x = SINGLE;
    });
    view.box_label.visible = view.image_guang.visible = false;
  }

  /** Shows who plays it. */
  show({ starId, isNew, bound }: RoleState): void {
    const { view, scope, figure } = this;
    const { box_add, image_ava, box_longtao, image_suo, image_jiban, ani1 } = view;
    const empty = !starId;
    box_add.visible = empty;
    image_ava.visible = !empty;
    for (const wish of numbered(view, 'txt_type')) wish.visible = empty && wish.label !== '';
    box_longtao.visible = starId === EXTRA;
    image_suo.visible = this.app.filmMgr.isPveNpc(starId);
    if (empty) {
      // A role that is still empty at the next call keeps its animation running instead of
      // starting it over.
      if (!ani1.isPlaying) ani1.play({ loop: true });
      figure.clear();
    } else {
      ani1.stop();
      // Whoever stood here before is taken away before the newcomer is loaded. Without a newcomer
      // the figure is left in place.
      if (isNew) figure.clear();
      // The figure stands at the middle of the lower edge: in an image 200 wide and 300 high that
      // is 100, 300.
      figure.loadSkeleton(starId, image_ava.width / 2, image_ava.height, { action: isNew ? AvatarUIShow.POSE : AvatarUIShow.STAND, poses: false });
      if (isNew) appear(scope, image_ava, { ease: 'sineOut' });
    }
    // This has to look at the old visibility, before the next line changes it. The sign pops in
    // when the bond comes alive, and not again at each later call while it lasts.
    if (bound && !image_jiban.visible) appear(scope, image_jiban, { duration: 400 });
    image_jiban.visible = bound;
  }
}
