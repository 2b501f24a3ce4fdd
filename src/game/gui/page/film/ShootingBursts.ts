import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { SKILL, skillInUse } from '../../../data/film/directorSkills';
import { longBursts, STAGE, TAP, type Burst } from '../../../data/film/filmShooting';
import { EffectMgr } from '../../../managers/EffectMgr';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { AnimationFrame } from '../../component/AnimationFrame';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import type { FilmShotingPage } from './FilmShotingPage';
import { moments, ShootingPart } from './ShootingPart';
import { pairsOf } from '../../../data/pairs';

/** Milliseconds before a burst at which somebody calls out. */
const CALL = 3000;
/** Milliseconds before it at which the crew is announced. */
const ANNOUNCE = 4000;
/** Milliseconds in which the banner of the crew comes and goes. */
const MOVE = 300;
const CALL_TEXT = 233;
const CREW_TEXT = 234;
/** How large the burning star is, and everything that burns. */
const SCALE = 0.56;
const SIZE = 1.6;
/** Where the fire begins. */
const FLAME = { x: -36, y: -191 };
/** Roles whose words stand to their right. */
const TO_THE_RIGHT = [0, 2];

/** Moments in which somebody has the stage for themselves, or the whole crew outdoes itself. */
export class ShootingBursts extends ShootingPart {
  private due: Burst[];
  /** Who has the stage, for how long, and from when on a tap counts again. */
  private present: Burst | undefined;
  private left = 0;
  private nextTap = 0;
  private star: AvatarUIShow | undefined;
  private flame: AnimationFrame | undefined;
  private skillDone = false;

  constructor(page: FilmShotingPage, app: GameApp) {
    super(page, app);
    this.due = longBursts(page.film.big_break_info, page.film.super_break);
    const { btn_baofa } = this.view;
    // Whatever burns can be tapped.
    btn_baofa.hitArea = { contains: (x, y) => x > FLAME.x && y > FLAME.y && x < btn_baofa.width - FLAME.x && y < btn_baofa.height };
    this.scope.tap(btn_baofa, () => this.onBaoFa());
  }

  /** Announces bursts, and begins one that is due. Only one begins in a frame, however much time a frame has taken. */
  baoFaShowEff(elapsed: number): void {
    const next = this.due.find(({ due }) => due <= 0);
    for (const burst of this.due) {
      if (burst.due <= 0) continue;
      burst.due -= elapsed;
      this.showTipsBig(burst);
    }
    if (!next) return;
    // Bursts of the crew that come together count as one.
    this.due = this.due.filter((burst) => burst !== next && !(next.role < 0 && burst.role < 0 && burst.due <= 0));
    if (next.role < 0) {
      this.scope.tween(this.view.box_super, { x: 720 }, MOVE, { ease: 'sineOut', end: () => (this.view.box_super.visible = false) });
      this.superBaofaEff();
    } else {
      this.roleOf(next).box_talk.visible = false;
      this.baofaEff(next);
    }
  }

  private roleOf({ role }: Burst) {
    return this.view[`role${role as 0}`];
  }

  private showTipsBig(burst: Burst): void {
    const seconds = Math.max(0, Math.ceil(burst.due / 1000));
    if (burst.role < 0) {
      // Whoever has the stage before the crew has it alone.
      const isNext = !this.due.some(({ role, due }) => role >= 0 && due < burst.due);
      if (burst.due > ANNOUNCE || !isNext) return;
      const { box_super, txt_super } = this.view;
      if (!box_super.visible) {
        box_super.visible = true;
        box_super.x = 720;
        this.scope.tween(box_super, { x: 0 }, MOVE, { ease: 'sineOut' });
      }
      write(txt_super, L.GetLang(CREW_TEXT, seconds));
    } else if (burst.due <= CALL) {
      const { box_talk, image_talk, txt_talk } = this.roleOf(burst);
      if (!box_talk.visible) {
        const right = TO_THE_RIGHT.includes(burst.role);
        Object.assign(image_talk, right ? { x: 0, scaleX: -0.8 } : { x: 154, scaleX: 0.8 });
        txt_talk.x = right ? 14 : -172;
        // Nobody stands before the words.
        this.view.box_roles.addChild(this.roleOf(burst));
        appear(this.scope, box_talk);
      }
      write(txt_talk, L.GetLang(CALL_TEXT, seconds));
    }
  }

  // ---- Somebody has the stage ---------------------------------------------------------------------------------------------

  private baofaEff(burst: Burst): void {
    const { box_baofa, box_baofa_txt, box_cast, btn_baofa, image_baofa, ani3 } = this.view;
    this.present = burst;
    this.left = STAGE;
    this.page.state = moments.burst;
    this.showLeft();
    box_baofa.visible = true;
    box_cast.visible = box_baofa_txt.visible = false;
    ani3.play({ loop: true });
    this.flame = btn_baofa.addChildAt(Object.assign(new AnimationFrame(EffectMgr.EFFECT_HUO), { ...FLAME, scaleX: 1.5, scaleY: 1.5, blendMode: 'add' }), 0);
    this.flame.play(true);
    this.star = image_baofa.addChild(new AvatarUIShow(this.app));
    this.star.loadSkeleton(this.page.cast[burst.role], 102, 245, { scale: SCALE, poses: false, action: AvatarUIShow.ACT });
    appear(this.scope, box_baofa_txt, { delay: MOVE });
    this.app.playSound('sounds/boom.wav');
  }

  updataBaoFa(elapsed: number): void {
    this.left -= elapsed;
    if (this.left > 0) return this.showLeft();
    this.left = 0;
    this.present = undefined;
    this.view.box_baofa.visible = false;
    this.view.ani3.stop();
    this.flame?.destroy();
    this.star?.destroy();
    this.page.starShowEff();
  }

  private showLeft(): void {
    write(this.view.txt_baofa, `${Math.ceil(this.left / 1000)}`);
  }

  private onBaoFa(): void {
    const { btn_baofa } = this.view;
    TweenBtnEff.BtnTweenTwo(btn_baofa, SIZE, SIZE);
    if (this.present) this.updataBaoFaFly(this.present);
  }

  private updataBaoFaFly({ role }: Burst): void {
    const { now } = this.scope.clock;
    if (now < this.nextTap) return;
    this.nextTap = now + TAP;
    const [attribute, gain] = this.app.filmMgr.bigBaofaAttr(...this.attributesOf(role), this.page.film.total_attr);
    this.page.fly(FightxtDrawtor.HIT_NOMAL, gain, { x: 355 + MathU.randomRange(-50, 50), y: 735 }, attribute);
    this.page.sendInfo([attribute, gain]);
    this.app.playSound('sounds/burst.wav');
  }

  // ---- The whole crew -----------------------------------------------------------------------------------------------------

  /** The director's skill lets the crew burst once, a second into the shooting. */
  updataSkillInfo(): void {
    if (this.skillDone || this.page.film.skill_super_break <= 0) return;
    this.skillDone = true;
    this.superBaofaEff(skillInUse(this.app.player, SKILL.CREW)?.id);
  }

  private superBaofaEff(skill?: number): void {
    this.page.state = moments.crew;
    this.view.box_cast.visible = false;
    const banner = skill && this.app.uiRoot.general.open(PageDef.FILM_DAOYAN_SKILL_EFFECR, (page) => page.setData(skill, () => this.baofaOpen()));
    if (!banner) this.baofaOpen();
  }

  private baofaOpen(): void {
    if (!this.page.isOpened) return;
    const { general } = this.app.uiRoot;
    general.open(PageDef.FILM_BIG_DABAOFA_PAGE, (page) => page.setData(this.page.film.total_attr), { closed: () => this.afterCrew(), previous: this.view });
  }

  private afterCrew(): void {
    if (!this.page.isOpened) return;
    const { filmMgr, top_offsetY } = this.app;
    this.page.state = moments.clock;
    this.view.box_cast.visible = true;
    for (const [attribute, gain] of pairsOf(filmMgr.big_attr)) {
      if (gain > 0) this.page.fly(FightxtDrawtor.FLY_LIZI, gain, { x: 219, y: 59 - top_offsetY }, attribute, { x: -10, y: 20 });
    }
    filmMgr.big_attr = [];
  }
}

/** Changes a text only when it reads differently. */
function write(label: { text: string }, text: string): void {
  if (label.text !== text) label.text = text;
}
