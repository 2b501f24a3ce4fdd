import { Node } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import { StringU } from '../../../utils/StringU';
import type { TalentGroups } from '../../managers/StarMgr';
import { Template } from '../../data/Template';
import { Path } from '../../PathConst';
import { Cell } from '../base/Cell';
import { createView } from '../base/createView';
import { numbered } from '../base/numbered';
import { PageScope } from '../base/PageScope';
import { showMarks } from './starHead';

/** Milliseconds before the first talent. */
const BEGIN = 200;
/** Milliseconds for each. */
const EACH = 1500;
/** Milliseconds in which one slides in. */
const SLIDE = 500;
const WIDTH = 720;
/** So many stars fill the list; fewer stand in its middle. */
const FULL = 5;
const LIST = { x: 424, step: 28 };

/** A star with the talent. */
class TalentStar extends Cell('component.BeiBao_T3UI') {
  show({ data }: TalentGroups['obj'][number][number]): void {
    const { app, view } = this;
    const row = Template.getStarTempById(data);
    if (!row) return;
    view.img_icon.skin = `${Path.icon}${row.icon}.png`;
    view.img_pz.skin = `${Path.ui}tongyong/kit_frame_${row.stars}.png`;
    showMarks(app, numbered(view, 'star'), row.stars);
  }
}

/** Announces the talents in a line-up, one after the other, and goes by itself. A page puts it where it wants. */
export class StarTalentAddPage extends Node {
  private readonly view = this.addChild(createView('ShiChangBu2_CYMCUI'));
  private readonly scope: PageScope;
  private readonly left: number[];

  constructor(
    app: GameApp,
    private readonly talents: TalentGroups,
  ) {
    super();
    this.noInput = true;
    this.scope = new PageScope(app);
    this.left = [...talents.ids];
    this.view.box_info.x = WIDTH;
    this.view.list_stars.makeCell = () => new TalentStar(app);
    this.scope.after(BEGIN, () => {
      this.showTalent();
      this.scope.every(EACH, () => this.showTalent());
    });
  }

  close(): void {
    if (!this.destroyed) this.destroy();
  }

  override destroy(): void {
    this.scope.end();
    super.destroy();
  }

  private showTalent(): void {
    const { scope, view, talents } = this;
    const talent = this.left.shift();
    if (!talent) return this.close();
    const row = Template.getTalentTempById(talent);
    if (row) {
      view.lab_title.text = row.name;
      view.lab_desc.text = StringU.substitute(row.tips, row.talent_probability, row.talent_val);
    }
    const stars = talents.obj[talent];
    view.list_stars.array = stars;
    view.list_stars.x = LIST.x + LIST.step * Math.max(0, FULL - stars.length);
    view.box_info.x = WIDTH;
    scope.tween(view.box_info, { x: 0 }, SLIDE, { ease: 'sineOut' });
  }
}
