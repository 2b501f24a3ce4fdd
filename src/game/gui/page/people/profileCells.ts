import type { Skin } from '../../../../engine';
import type { component } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { posterTitle } from '../../../data/film/posterTitle';
import { Template } from '../../../data/Template';
import type { CarEntry } from '../../../managers/StarRoster';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { fitName } from '../../component/fitName';
import { showMarks } from '../../component/starHead';

/** A star as a profile shows them. */
export interface ShownStar {
  id: number;
  level: number;
  name: string;
  /** Stage of advancement; 0 hides it. */
  stage: number;
  marks: number;
  /** Awards won or films made. */
  count?: number;
}

/** A film, with its takings or its score. */
export interface ShownFilm {
  id: number;
  name: string;
  /** How it did, from 1 to 6. */
  type: number;
  number: string;
}

const FILM_CLASSES = 6;
/** Room for a title on two lines. */
const TITLE = 20;
const classPicture = (type: number): Skin => `${Path.ui}tongyong/item_piaofang${type >= 1 && type <= FILM_CLASSES ? type : 1}.png`;

/** How many films did so well, or belong to a genre. */
export interface Counted {
  index: number;
  count: number;
}

/** A star with the stage they have reached. */
export class DjtpRender extends Cell('component.HaoYouT_CKXX1UI') {
  override show({ id, level, name, stage, marks }: ShownStar): void {
    const { view, app } = this;
    view.img_icon.skin = `${Path.icon}${Template.getStarTempById(id)?.icon}.png`;
    view.box_lv.visible = stage > 0;
    view.txt_lv.text = `${stage}`;
    view.lab_level.text = `Lv.${level}`;
    fitName(view.lab_name, name);
    showMarks(app, numbered(view, 'star'), marks);
  }
}

/** A star with their awards, or with the films in which they played. */
export class HjcsRender extends Cell('component.HaoYouT_CKXX6UI') {
  override show({ id, level, name, marks, count }: ShownStar): void {
    const { view, app } = this;
    view.img_icon.skin = `${Path.icon}${Template.getStarTempById(id)?.icon}.png`;
    view.lab_level.text = `Lv.${level}`;
    fitName(view.lab_name, name);
    view.lab_num.text = `${count}`;
    showMarks(app, numbered(view, 'star'), marks);
  }
}

/** Films that did equally well. */
export class PfpjRender extends Cell('component.HaoYouT_CKXX3UI') {
  override show({ index, count }: Counted): void {
    this.view.img_icon.skin = classPicture(index + 1);
    this.view.lab_num.text = `${count}`;
  }
}

/** Films of a genre. */
export class PstjRender extends Cell('component.HaoYouT_CKXX5UI') {
  override show({ index, count }: Counted): void {
    this.view.img_icon.skin = `${Path.ui}tongyong/item_leixing${index}.png`;
    this.view.lab_num.text = `${count}`;
  }
}

export class FilmRecordRender extends Cell('component.HaoYouT_CKXX4UI') {
  override show({ id, name, type, number }: ShownFilm): void {
    const { view, app } = this;
    const row = Template.getJubenTempById(id);
    view.img_icon.skin = row ? `${Path.icon}${app.passExamine ? row.icon_real : row.icon}.jpg` : '';
    view.img_type.skin = classPicture(type);
    view.lab_name.text = posterTitle(EnumToString.getLimitStr(name || (row?.name.split('|')[0] ?? ''), TITLE));
    view.lab_num.text = number;
  }
}

/** An award, by its number from 0, and how often it was won. */
export class PrizeItem extends Cell('component.HaoYouT_CKXX2UI') {
  override show({ index, count }: Counted): void {
    const { view } = this;
    const row = Template.getPrizeTempById(index + 1);
    view.lab_name.text = row?.describe ?? '';
    view.lab_num.text = `${count}`;
    if (row?.type === 1) view.img_icon.skin = 'ui/tongyong/item_jiangbei2.png';
  }
}

/** A star's car. */
export class ZuoJiaRender extends Cell('component.HaoYouT_CKXX7UI') {
  override show({ starID, skin, stars, name, attr }: CarEntry): void {
    const view: component.HaoYouT_CKXX7UI = this.view;
    const thing = Template.getItemTempById(Template.getStarTempById(starID)?.item_id ?? 0);
    view.visible = !!thing;
    if (!thing) return;
    view.img_icon.skin = `${Path.icon}${thing.icon}.png`;
    view.img_car.skin = skin;
    view.lab_name.text = name;
    view.lab_attr.text = EnumToString.sampleNum(attr);
    showMarks(this.app, numbered(view, 'star'), stars);
  }
}
