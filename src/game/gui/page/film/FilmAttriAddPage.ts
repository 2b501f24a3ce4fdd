import { Tween } from '../../../../engine';
import type { PaiShe_SXJCUI } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { someLine } from '../../../data/film/filmNews';
import { beforeSkill } from '../../../data/film/filmPages';
import { noGains, type FilmResultInfo } from '../../../data/film/filmRecords';
import { SKILL, skillInUse } from '../../../data/film/directorSkills';
import { genrePlace } from '../../../data/film/filmRules';
import { readRecord } from '../../../data/readRecord';
import { Template, type Row } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { PageDef } from '../../PageDef';

/** Milliseconds until everything shows. */
const WAIT = 400;
/** Milliseconds from then until the first attribute. */
const FIRST = 200;
/** Milliseconds from one attribute to the next. */
const EACH = 150;
/** Milliseconds in which a number counts up. */
const COUNT = 600;
/** Milliseconds until the next step, or the end. */
const NEXT = 1000;
/** Steps in which a raised number counts on, and how long each takes. */
const STEPS = 10;
const STEP = 50;
/** Tips on a genre that suits the script, on others, and on one that does not. */
const GREAT = 134;
const FAIR = [135, 136] as const;
const POOR = 137;

/** Shows what the director brings into the film. It goes by itself. */
export class FilmAttriAddPage extends TyperPage<PaiShe_SXJCUI> {
  protected override scene = 'PaiShe_SXJCUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _isTweenOpen = false;

  /** The attributes without the skill that raises them. */
  private _attri = noGains();
  private full = noGains();
  /** The skill that raises the attributes, if the film has it, and whether its banner was shown. */
  private _temp: Row<'tb_director_skill'> | undefined;
  private _is_play = false;
  private _cur_num = 0;
  private readonly _total = STEPS;

  override onOpen(): void {
    super.onOpen();
    const { player } = this._app;
    const { view, scope } = this;
    view.btn_close.visible = false;
    this._temp = skillInUse(player, SKILL.CHARM);
    this.full = readRecord<FilmResultInfo>(player?.GetFilmResultInfo())?.director_attr ?? noGains();
    this._attri = this.full.map((value) => (this._temp ? beforeSkill(value, this._temp.manual_attr) : value));
    for (const part of [view.box0, view.box1, view.image_avacom, ...this.boxes]) part.visible = false;
    for (const label of [...this.values, ...this.factors]) label.text = '';
    scope.after(WAIT, () => this.showAll());
  }

  private get boxes() {
    return numbered(this.view, 'box_attr');
  }

  private get values() {
    return numbered(this.view, 'txt_attr');
  }

  private get factors() {
    return numbered(this.view, 'txt_add');
  }

  private showAll(): void {
    const { view, scope } = this;
    view.box1.visible = true;
    appear(scope, view.image_avacom);
    appear(scope, view.box0);
    this.typerTxt(someLine(this.opinion()));
    this.boxes.forEach((box, attribute) => {
      appear(scope, box, { from: 2, delay: FIRST + EACH * attribute });
      scope.after(FIRST + EACH * attribute, () => this.countUp(attribute));
    });
    scope.after(NEXT, () => this.next());
  }

  /** What the director thinks of the genre for this script. Fireworks greet a good choice. */
  private opinion(): number {
    const { player } = this._app;
    const script = Template.getJubenTempById(player?.GetCurFilmJuBenId() ?? 0);
    const place = script ? genrePlace(script, player!.GetCurFilmJuBenLike(), !!skillInUse(player, SKILL.GENRE)) : 0;
    if (place > 5) return POOR;
    if (place > 1) return MathU.randomRange(...FAIR);
    const fireworks = this.view.addChild(new LiHuaEffect());
    fireworks.Play();
    return GREAT;
  }

  private countUp(attribute: number): void {
    const label = this.values[attribute];
    const counted = { value: 0 };
    const write = (): void => void (label.text = `+${Math.floor(counted.value)}`);
    write();
    this.scope.tween(counted, { value: this._attri[attribute] }, COUNT, { step: write });
  }

  private next(): void {
    const { _temp: skill, scope } = this;
    if (!skill || this._is_play) return scope.after(NEXT, () => this.close());
    this._is_play = true;
    const banner = this._app.uiRoot.top.open(PageDef.FILM_DAOYAN_SKILL_EFFECR, (page) => page.setData(skill.id), {
      closed: () => this.raise(skill.manual_attr),
    });
    if (!banner) this.raise(skill.manual_attr);
  }

  /** Shows by how much the skill raises everything, and then counts on. */
  private raise(percent: number): void {
    if (!this.isOpened) return;
    const { scope, factors } = this;
    for (const label of factors) {
      label.text = `+${percent}%`;
      Tween.stop(label);
      scope.tween(label, { y: 40 }, COUNT, { ease: 'sineOut' });
    }
    scope.after(COUNT, () => {
      for (const label of factors) label.text = '';
      scope.every(STEP, this.step);
      scope.after(NEXT, () => this.close());
    });
  }

  private readonly step = (): void => {
    const part = ++this._cur_num / this._total;
    this.values.forEach((label, attribute) => {
      const from = this._attri[attribute];
      label.text = `+${Math.floor(part < 1 ? from + (this.full[attribute] - from) * part : this.full[attribute])}`;
    });
    if (part >= 1) this.scope.clear(this.step);
  };
}
