import type { Skin } from '../../engine';
import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import type { UpdateMask } from '../../core/obj/UpdateMask';
import type { GameApp } from '../../GameApp';
import { L } from '../../utils/L';
import { RefAsset } from '../data/RefAsset';
import { canBeCollected, MAX_JINXIU_GRADE, MAX_LV } from '../data/star/starRules';
import { Template, type Row } from '../data/Template';
import { Item } from '../object/Item';
import { BAG_TYPE_HETONG } from '../object/ItemField';
import { Star } from '../object/Star';
import { MAX_STAR_INI, MAX_STAR_STR, StarField, STATE_TYPE_HIDE } from '../object/StarField';
import { Path } from '../PathConst';
import { managed } from './managed';
import type { TextId } from '../../ui/names';

/** A star of the atlas, signed or not. */
export interface AtlasEntry {
  id: number;
  temp: Row<'tb_star'>;
  /** Contract pages held, and how many sign the star. */
  sui_count: number;
  sui_total: number;
  is_have: boolean;
  /** The star can be signed now. */
  qian: boolean;
}

/** The car of a star. */
export interface CarEntry {
  app: GameApp;
  stars: number;
  /** Address of its picture; empty without a skin. */
  skin: Skin;
  name: string;
  starID: number;
  /** All that it adds. */
  attr: number;
}

const MAX_NUM = 100;
/** Stars whose figures are there before anybody asks for them. */
const PRELOADED = 6;
const CARS = 5;
const STAR_SHARD = 3;

const ATTRIBUTES = [543, 544, 545, 19, 20] as const;
const COURSES = [546, 547, 548, 549, 550, 551] as const;
const ACTINGS: Record<number, TextId> = { 1: 146, 2: 147 };
const AGES: Record<number, TextId> = { 1: 148, 2: 149 };

const isSigned = (star: Star): boolean => star.starId > 1;
const isShelved = (star: Star): boolean => star.starState === STATE_TYPE_HIDE;
/** The best first. */
const byRank = (one: Star, other: Star): number =>
  other.starXing - one.starXing || other.starStage - one.starStage || other.starLv - one.starLv || one.starCountry - other.starCountry;
/** The number of a picture that grows with the star marks: `first` for 2 and fewer, then one more for each. */
const picture = (marks: number, first: number): number => (marks >= 3 && marks <= 6 ? first + marks - 2 : first);

/** Mirrors the player's stars: who is signed, who is shelved, who can still be won, and how they are shown. */
export class StarRoster extends managed(StarField) {
  /** Event: places of the stars that have changed, each as an argument. */
  static readonly CHANGED = 'changed';
  static readonly MAX_NUM = MAX_NUM;
  static readonly MAX_LV = MAX_LV;
  static readonly MAX_JINXIU_GRADE = MAX_JINXIU_GRADE;
  /** Highest level of a course. */
  static readonly MAX_SHENZAO = 20;

  /** The figure that pages show when they name none: 0 stands for the player. @public */
  readonly maxQualityId = 0;

  protected stars: Star[];
  private readonly attributes = ATTRIBUTES.map((id) => L.GetLang(id));
  private readonly courses = COURSES.map((id) => L.GetLang(id));

  constructor(app: GameApp) {
    super(app);
    this.stars = Array.from({ length: MAX_NUM }, (_, index) => new Star(app, index));
  }

  override onUpdate(flags: number, ints: UpdateMask, texts: UpdateMask): void {
    if (flags & OBJ_OPT_NEW) {
      for (const star of this.stars) star.read(this);
      this.preload();
      return;
    }
    const changed = this.stars.filter(({ index }) => ints.GetBits(index * MAX_STAR_INI, MAX_STAR_INI) || texts.GetBits(index * MAX_STAR_STR, MAX_STAR_STR));
    for (const star of changed) star.read(this);
    this.tellChanged(changed);
  }

  /** The line is there again, and so are all objects: any star may be different now. */
  comeBack(): void {
    this.tellChanged(this.stars);
  }

  private tellChanged(changed: readonly Star[]): void {
    for (const star of changed) star.event(Star.CHANGED, star);
    this.event(StarRoster.CHANGED, ...changed.map(({ index }) => index));
  }

  override dispose(): void {
    this.stars = [];
    super.dispose();
  }

  private preload(): void {
    for (const { starTemp } of this.starList.slice(0, PRELOADED))
      if (starTemp) this._app.preLoad.load(`${Path.scene_sk_ani}${starTemp.figure}.sk`, RefAsset.TEMPLET);
  }

  // ---- Lists, each made anew ----------------------------------------------------------------------------------------------

  /** The stars who work for the player, the best first. */
  get starList(): Star[] {
    return this.starListUnsort.sort(byRank);
  }

  /** The same in the order of their ids. */
  get starListUnsort(): Star[] {
    return this.stars.filter((star) => isSigned(star) && !isShelved(star));
  }

  /** There is no place for another star. */
  get isFull(): boolean {
    return this.starList.length >= (this._app.player?.GetStarGrid() ?? 0);
  }

  /** Who can go to the shelf most easily; nobody as long as there is only one, or all are on tour. */
  get weakest(): Star | undefined {
    const { starList } = this;
    return starList.length > 1 ? starList.findLast(({ index }) => !this.IsStarTour(index)) : undefined;
  }

  /** The shelved ones. */
  get starXueCangList(): Star[] {
    return this.stars.filter((star) => isSigned(star) && isShelved(star)).sort(byRank);
  }

  /** Everybody who can be won, or those with so many star marks: first who can be signed now, then who is signed, then those whose contract is nearest. */
  allStars(marks = 0): AtlasEntry[] {
    const score = ({ qian, is_have, temp, sui_count, sui_total }: AtlasEntry): number =>
      (qian ? 20000 : is_have ? 10000 : (1000 * sui_count) / sui_total) + temp.stars;
    return Template.data.tb_star
      .filter(({ id, stars }) => canBeCollected(id) && (!marks || stars === marks))
      .map((temp) => this.entry(temp))
      .sort((one, other) => score(other) - score(one) || other.id - one.id);
  }

  /** The signed ones of them, or the others. */
  getstarListById(signed: boolean): AtlasEntry[] {
    return this.allStars().filter(({ is_have }) => is_have === signed);
  }

  /** Contract pages as things of the bag. */
  get itemStarSuiPianList(): Item[] {
    return this.stars.flatMap(({ app, index, starId, starDebris }) => {
      const row = Template.getStarTempById(index + 1);
      return starDebris > 0 && starId !== 1 && row ? [new Item(app, BAG_TYPE_HETONG, 0, index, row.article, starDebris)] : [];
    });
  }

  /** The best five cars. */
  get fiveCarInfo(): CarEntry[] {
    return this.stars
      .filter((star) => isSigned(star) && this.GetStarMountLevelId(star.index))
      .flatMap(({ app, index, starId }) => {
        const stage = Template.getJinjieTempById(this.GetStarMountStage(index) + 1);
        const skin = Template.getSkinTempById(this.GetStarUseMountSkin(index));
        const picture: Skin = skin ? `${Path.ui}zuojia_che/${skin.figure}.png` : '';
        return stage ? [{ app, stars: stage.stars, skin: picture, name: skin?.name ?? '', starID: starId, attr: this.GetStarMountAttr(index) }] : [];
      })
      .sort((one, other) => other.attr - one.attr)
      .slice(0, CARS);
  }

  private entry(temp: Row<'tb_star'>): AtlasEntry {
    const { id, cost } = temp;
    const is_have = this.isHaveStarById(id);
    const sui_count = this.GetStarDebris(id - 1);
    return { id, temp, sui_count, sui_total: cost, is_have, qian: !is_have && sui_count >= cost };
  }

  // ---- Single stars -------------------------------------------------------------------------------------------------------

  getStarBYIndex(index: number): Star | undefined {
    return this.stars[index];
  }

  /** Place of a star in the list of those who work. */
  getPosByIndex(index: number): number {
    return Math.max(
      0,
      this.starList.findIndex((star) => star.index === index),
    );
  }

  /** Whether a star is signed, shelved or not. */
  isHaveStarById(id: number): boolean {
    return id > 1 && this.stars[id - 1]?.starId === id;
  }

  /** Awards won. */
  getAwardCountById(id: number): number {
    return this.GetStarPrizeCount(id - 1);
  }

  /** Films played in. */
  getCanyanCountById(id: number): number {
    return this.GetStarPlayCount(id - 1);
  }

  /** Whether the star was given a name, which is free once. */
  ischangeName(id: number): boolean {
    return this.IsStarFirstName(id - 1);
  }

  /** How many contract pages the player holds of a signed star, by their item. */
  getSuipianCountById(item: number): number {
    const row = Template.getItemTempById(item);
    if (row?.type !== STAR_SHARD || !row.pos) return 0;
    return this.stars.findLast(({ starId, starTemp }) => starId && starTemp?.article === item)?.starDebris ?? 0;
  }

  /** Somebody who is not signed, as they would begin. */
  creatNewStar(id: number): Star {
    const star = new Star(this._app, id - 1);
    star.starId = id;
    star.starLv = star.starSpellLv = 1;
    star.starName = star.starAllName = star.starTemp?.name ?? '';
    star.setStarAttr(star.starTemp?.attr ?? []);
    star.starDebris = this.GetStarDebris(id - 1);
    star.is_sign = false;
    return star;
  }

  // ---- Pictures and words -------------------------------------------------------------------------------------------------

  /** The mark that stands so many times on the card of a star with so many. */
  getSkinBystarNum(marks: number): Skin {
    return `${Path.ui}tongyong/tu_xing${picture(marks, 1)}.png`;
  }

  /** The same on a notice. */
  getskinByTonggaostar(marks: number): Skin {
    return `${Path.ui}tongyong/tu_xing_jb${picture(marks, 1)}.png`;
  }

  /** The frame of a star with so many marks. */
  getQualityBystarNum(marks: number): Skin {
    return `${Path.ui}tongyong/pzk_${picture(marks, 2)}.png`;
  }

  getActingSkill(type: number): string {
    return type in ACTINGS ? L.GetLang(ACTINGS[type]) : '';
  }

  getAge(type: number): string {
    return type in AGES ? L.GetLang(AGES[type]) : '';
  }

  getAttrLable(type: number): string {
    return this.attributes[type] ?? '';
  }

  /** Name of a course. @public */
  getShenZaoName(type: number): string {
    return this.courses[type] ?? '';
  }

  getStarLable(label: number): string {
    return Template.getStar_tipsTempById(label)?.tips ?? '';
  }
}
