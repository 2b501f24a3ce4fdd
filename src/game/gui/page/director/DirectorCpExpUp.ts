/*
 * Shows how far a piece has grown after being fed. The caller hands over the old level and
 * experience, because the piece itself already holds the new ones. onOpen() draws the old state
 * and, after a pause, runs the bar level by level; when that ends, showEnd() reveals the numbers,
 * the close button and, if a level was gained, the old and new attributes.
 */
import type { DaoYan_JYZZJUI } from '../../../../ui';
import { maxPieceLevel, pieceNeed } from '../../../data/director/pieceRules';
import { Template, type Row } from '../../../data/Template';
import type { Collection } from '../../../object/Collection';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { addSpark, runLevels } from '../../component/levelRun';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { showLines, showPiece } from './pieceLook';

/** Milliseconds before the bar runs, and for each level. */
const PAUSE = 500;
const FILL = 500;
/** The box of the attribute lines, and one of them. */
const BOX = 126;
/**
 * Three lines fill the box: 3 * 42 = 126.
 */
const LINE = 42;

/** What a meal has made of a piece. */
export class DirectorCpExpUp extends Page<DaoYan_JYZZJUI> {
  protected override scene = 'DaoYan_JYZZJUI' as const;
  protected override _needsData = true;

  private before = { level: 0, exp: 0 };
  private piece!: Collection;

  /**
   * Has to come before onOpen(), which reads the piece straight away.
   */
  setData(level: number, exp: number, index: number): void {
    this.before = { level, exp };
    this.piece = this._app.collectionMgr.getCpByindex(index)!;
  }

  override onOpen(): void {
    super.onOpen();
    const {
      scope,
      view,
      _app: app,
      before,
      piece: { cpLv: level, cpExp: exp, cpTemp: row },
    } = this;
    if (!row) return this.close();
    const needOf = (at: number): number => pieceNeed(row, at);
    const grid = new TemplateInfoGrid<Row<'tb_item'>>(app).init(view.img_item);
    grid.setData(Template.getItemTempById(row.wp_id), 1);
    showPiece(app, view, this.piece);
    view.txt_name.text = row.name;
    view.txt_old_lv.text = `Lv.${before.level}`;
    view.txt_new_lv.text = `${before.level}`;
    // The bar starts from the old state, as a share of what the old level needs.
    view.prg_exp.value = before.exp / needOf(before.level);
    // Hidden while the bar runs. showEnd() brings them back, box_lv just after a gain in level.
    view.btn_close.visible = view.txt_exp.visible = view.txt_add.visible = view.box_lv.visible = false;
    addSpark(scope, view.prg_exp);
    if (level > before.level) view.addChild(new LiHuaEffect()).Play();
    scope.after(PAUSE, () =>
      runLevels(scope, view.prg_exp, {
        from: before.level,
        to: level,
        exp,
        needOf,
        duration: FILL,
        level: (at) => (view.txt_new_lv.text = `${at}`),
        end: () => this.showEnd(row),
      }),
    );
  }

  private showEnd(row: Row<'tb_collection'>): void {
    const {
      scope,
      view,
      _app: app,
      before,
      piece: { cpLv: level, cpExp: exp },
    } = this;
    const isFull = level >= maxPieceLevel();
    let gained = exp - before.exp;
    // Experience starts again at each level, so the need of every level passed is added back. From
    // level 2 with 30 to level 4 with 10, where levels 2 and 3 need 100 and 120: 10 - 30 + 100 +
    // 120 = 200.
    for (let at = before.level; at < level; at++) gained += pieceNeed(row, at);
    if (isFull) view.prg_exp.value = 1;
    view.txt_exp.text = isFull ? '已满级' : `${exp}/${pieceNeed(row, level)}`;
    view.txt_add.text = `+${gained}`;
    view.btn_close.visible = view.txt_exp.visible = view.txt_add.visible = true;
    // Without a new level the attributes are the same, so there is nothing to compare.
    if (level === before.level) return;
    const lines = showLines(app, numbered(view, 'img_old_attr_'), numbered(view, 'txt_old_attr_'), row, before.level, true);
    showLines(app, numbered(view, 'img_new_attr_'), numbered(view, 'txt_new_attr_'), row, level, true);
    // Centres the lines in the box: two lines move it down by (126 - 84) / 2 = 21, three by 0. The
    // shift is added to the current y, so running it twice would move the box twice.
    view.box_attr.y += (BOX - lines * LINE) / 2;
    Object.assign(view.box_lv, { visible: true, alpha: 0 });
    scope.tween(view.box_lv, { alpha: 1 }, 300, { ease: 'sineOut' });
  }
}
