import type { GameApp } from '../../../../GameApp';
import { Tween } from '../../../../engine';
import type { PaiShe_MXXZUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EXTRA } from '../../../data/film/filmCast';
import { candidatesFor, needsExtra } from '../../../data/film/filmPages';
import { pairsOf } from '../../../data/pairs';
import type { Row } from '../../../data/Template';
import { FilmMgr } from '../../../managers/FilmMgr';
import { BIT_IS_FILMFEST_FILM } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { fitEdges, softEdges } from '../../component/softEdges';
import { SelectRender, type CastCandidate, type PosInfo } from './SelectRender';

const SEPARATOR = 226;
const NOBODY = 227;
/** Cells that pop in one after the other; those below come with the scrolling. */
const POPPING = 6;
/** Labels of the script: those that the star has, with an arrow before them, and the others. */
const HAS = { color: '#c9e4f3', x: 38 };
const LACKS = { color: '#34538c', x: 23 };
/** How far below the screen the paper waits. */
const BELOW = 600;

/** The list of the stars who may play a role, and what the script wants of them. */
export class CastList {
  private script!: Row<'tb_juben'>;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: PaiShe_MXXZUI,
  ) {
    const { list } = view;
    list.makeCell = () => new SelectRender(app);
    list.elastic = app.guideMgr.is_over ? 100 : 0;
    softEdges(scope, list);
    scope.on(list, 'cellClick', (index: number) => {
      for (const cell of list.cells) if (cell !== list.cell(index)) (cell as SelectRender).unmark();
    });
    scope.on(app.filmMgr, FilmMgr.SELECT_STAR, (star: number) => this.showLabels(star));
  }

  /** Slides up with everybody who fits a role. */
  open(script: Row<'tb_juben'>, cast: readonly PosInfo[], role: number): void {
    const { scope, view, app } = this;
    const { box_list, box_panel, list, txt_limit } = view;
    this.script = script;
    Tween.stop(box_panel);
    box_list.visible = true;
    txt_limit.visible = list.visible = false;
    box_panel.y = BELOW;
    scope.tween(box_panel, { y: 0 }, 350, { ease: 'sineOut' });
    const stars = candidatesFor(script, role, app.starMgr.starListUnsort, (star) => app.filmMgr.isPveTuiJian(star, role));
    const festival = app.player!.GetPlayerBit(BIT_IS_FILMFEST_FILM);
    const free = stars.filter((star) => !festival || !star.IsJoinFilmFest).map(({ starId }) => starId);
    const playing = cast.flatMap(({ starId }) => starId || []);
    const all = needsExtra(free, playing, !cast[role].starId) ? [...stars, app.starMgr.creatNewStar(EXTRA)] : stars;
    list.array = all.map((star): CastCandidate => ({ star, jun_temp: script, pos_info: cast, pos: role }));
    list.scrollToIndex(0);
    scope.after(200, () => {
      list.visible = true;
      fitEdges(list);
      list.cells.slice(0, POPPING).forEach((cell, place) => appear(scope, cell, { duration: 80, ease: 'sineOut', delay: 100 + 50 * place }));
      if (!stars.length) this.explain(role);
    });
  }

  /** Slides down again. */
  close(end: () => void): void {
    const { box_panel, box_list, box_lable, box_no } = this.view;
    box_lable.visible = box_no.visible = false;
    Tween.stop(box_panel);
    this.scope.tween(box_panel, { y: BELOW }, 400, {
      ease: 'sineOut',
      end: () => {
        box_list.visible = false;
        end();
      },
    });
  }

  /** Says what the role asks for, when nobody has it. */
  private explain(role: number): void {
    const { starMgr } = this.app;
    const { txt_limit } = this.view;
    const wishes = [starMgr.getActingSkill(this.script.star_type[role]), starMgr.getAge(this.script.age[role])].filter(Boolean);
    txt_limit.visible = wishes.length > 0;
    txt_limit.text = L.GetLang(NOBODY, wishes.join(L.GetLang(SEPARATOR)));
  }

  /** Holds the labels of the script against those of the star who was tapped. */
  private showLabels(star: number): void {
    const { view, script, app } = this;
    view.box_no.visible = star === EXTRA;
    view.box_lable.visible = star !== EXTRA;
    if (star === EXTRA) return;
    const texts = numbered(view, 'txt_lable');
    const arrows = numbered(view, 'image_lable');
    const own = pairsOf(app.starMgr.getStarBYIndex(star - 1)?.starTemp?.label ?? []);
    numbered(view, 'box_lable').forEach((box, place) => {
      const label = script.label[place];
      const has = own.some(([id]) => id === label);
      box.visible = label !== undefined;
      arrows[place].visible = has;
      texts[place].text = app.starMgr.getStarLable(label);
      Object.assign(texts[place], has ? HAS : LACKS);
    });
  }
}
