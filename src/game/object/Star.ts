import { EventDispatcher } from '../../base/EventDispatcher';
import type { GameApp } from '../../GameApp';
import { carGains, skinGain, useGain, type Car } from '../data/car/carRules';
import { pairsOf } from '../data/pairs';
import { EnumToString } from '../data/EnumToString';
import { scienceBonus } from '../data/star/starRules';
import { Template, type Row } from '../data/Template';
import type { StarField } from './StarField';

/** The fields that hold the attributes, by their numbers, and the courses by theirs. */
const ATTRIBUTES = ['starAttrScene', 'starAttrPlot', 'starAttrPlay', 'starAttrArt', 'starAttrLaugh'] as const;
const COURSES = ['starCourseJpts', 'starCourseKtsj', 'starCourseMbjc', 'starCourseSrxl', 'starCourseQjjx', 'starCourseJzxq'] as const;

/** The star whose record comes first; nobody can sign them. */
const EXTRA = 1;

/** One star as pages show them. It stays the same through every update of the server. */
export class Star extends EventDispatcher {
  /** Event: the server has changed the star, who comes along. */
  static readonly CHANGED = 'changed';

  /** Row of the star; null for an id that has none. */
  starTemp: Row<'tb_star'> | null = null;
  /** Star marks. */
  starXing = 0;
  starCountry = 0;
  starSex = 0;
  /** False for a star who is only shown. */
  is_sign = false;

  /** The name as it fits everywhere, and as the player gave it. */
  starName = '';
  starAllName = '';
  /** One of StarField.STATE_TYPE_… */
  starState = 0;
  /** Stage of advancement. */
  starStage = 0;
  starLv = 0;
  /** Contract pages. */
  starDebris = 0;
  starAttrScene = 0;
  starAttrPlot = 0;
  starAttrPlay = 0;
  starAttrArt = 0;
  starAttrLaugh = 0;
  /** Level of the skill; 0 = not learned. */
  starSpellLv = 0;
  starCourseJpts = 0;
  starCourseKtsj = 0;
  starCourseMbjc = 0;
  starCourseSrxl = 0;
  starCourseQjjx = 0;
  starCourseJzxq = 0;
  IsJoinFilmFest = false;
  /** Likability level. */
  starFriendLv = 0;

  private id = 0;

  constructor(
    readonly app: GameApp,
    /** Place among the stars: the star's id less 1. */
    readonly index = -1,
  ) {
    super();
  }

  get starId(): number {
    return this.id;
  }

  set starId(id: number) {
    this.id = id;
    const row = (this.starTemp = Template.getStarTempById(id));
    if (!row) return;
    this.starXing = row.stars;
    this.starCountry = row.base[0];
    this.starSex = row.base[3];
    this.is_sign = true;
  }

  /** Takes over what the server says. */
  read(stars: StarField): void {
    const { index } = this;
    this.starId = index === 0 ? EXTRA : stars.GetStarId(index);
    this.starAllName = stars.GetStarName(index);
    this.starName = EnumToString.getPlayerName(this.starAllName);
    this.starState = stars.GetStarState(index);
    this.starStage = stars.GetStarStage(index);
    this.starLv = stars.GetStarLv(index);
    this.starDebris = stars.GetStarDebris(index);
    this.starAttrScene = Math.floor(stars.GetStarAttrScene(index));
    this.starAttrPlot = Math.floor(stars.GetStarAttrPlot(index));
    this.starAttrPlay = Math.floor(stars.GetStarAttrPlay(index));
    this.starAttrArt = Math.floor(stars.GetStarAttrArt(index));
    this.starAttrLaugh = Math.floor(stars.GetStarAttrLaugh(index));
    this.starSpellLv = stars.GetStarSpell1(index);
    this.starCourseJpts = stars.GetStarCourseJpts(index);
    this.starCourseKtsj = stars.GetStarCourseKtsj(index);
    this.starCourseMbjc = stars.GetStarCourseMbjc(index);
    this.starCourseSrxl = stars.GetStarCourseSrxl(index);
    this.starCourseQjjx = stars.GetStarCourseQjjx(index);
    this.starCourseJzxq = stars.GetStarCourseJzxq(index);
    this.IsJoinFilmFest = stars.IsJoinFilmFest(index);
    this.starFriendLv = stars.GetStarFriendlyLv(index);
  }

  /** An attribute from 0 to 4, with what the player's group has found out. */
  starAttrByType(type: number): number {
    const name = ATTRIBUTES[type];
    return name ? this[name] + scienceBonus(type, this.app.player?.GetJiTuanSkillLv(type) ?? 0) : 0;
  }

  /** Level of a course from 0 to 5. @public */
  starShenZaoAttrByType(type: number): number {
    return this[COURSES[type] ?? COURSES[0]];
  }

  /** Sets attributes by pairs of their number and value. */
  setStarAttr(pairs: readonly number[]): void {
    for (const [type, value] of pairsOf(pairs)) {
      const name = ATTRIBUTES[type];
      if (name) this[name] = value;
    }
  }

  // ---- The star's car ---------------------------------------------------------------------------------------------------

  /** The skins that the player owns for it. */
  getCarList(): number[] {
    return Template.data.tb_skin.flatMap((_, place) => (this.app.starMgr.GetStarMountSkinFlag(this.index, place) ? [place + 1] : []));
  }

  /** What all these skins add to the main attribute, as a pair of its number and the value. */
  getCarSkinAttr(): number[] {
    return this.starTemp ? skinGain(this.starTemp, this.car) : [];
  }

  /** What the skin in use adds. @public */
  getUseCarAttr(): number[] {
    return this.starTemp ? useGain(this.starTemp, this.car) : [];
  }

  /** Everything that the car adds, as pairs of attribute and value. */
  getCarAttr(): number[] {
    return this.starTemp ? carGains(this.starTemp, this.car) : [];
  }

  private get car(): Car {
    const { starMgr } = this.app;
    const { index } = this;
    return {
      level: starMgr.GetStarMountLevelId(index),
      stage: starMgr.GetStarMountStage(index),
      skins: this.getCarList(),
      skin: starMgr.GetStarUseMountSkin(index),
    };
  }
}
