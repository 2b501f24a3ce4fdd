/*
 * Presents the two groups that were paired: signs, levels, a line comparing them, and a figure for
 * each leader. Everything is read once on opening from the group manager and the player; nothing
 * is followed afterwards.
 */
import type { JiTuanZhan_PPJGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { directorFigure } from '../../component/directorFigure';
import { groupSign } from '../../component/groupSign';

const STRONGER = 793;
const EQUAL = 794;
const SIZE = 0.9;

/** A rival has been found. */
export class GroupBattleMatch extends Page<JiTuanZhan_PPJGUI> {
  protected override scene = 'JiTuanZhan_PPJGUI' as const;
  protected override _asset = [atlas('jituan'), atlas('jituanzhan'), atlas('battle')];

  override onOpen(): void {
    super.onOpen();
    this.view.honglan.play();
    this.updataMatch();
  }

  private updataMatch(): void {
    const { view, _app: app } = this;
    const { groupMgr, player } = app;
    const enemy = groupMgr.battleEnemyInfo;
    // Without a rival or a player there is nothing to compare, so the page closes itself before
    // anything is drawn.
    if (!enemy || !player) return this.close();
    const level = groupMgr.GetLevel();
    groupSign({ icon: view.image_icon0, grade: view.image_grade0, name: view.txt_name0 }, { name: groupMgr.GetName(), level, icon_id: groupMgr.GetIconId() });
    groupSign(
      { icon: view.image_icon1, grade: view.image_grade1, name: view.txt_name1 },
      { name: enemy.name, level: enemy.lv, icon_id: enemy.icon_id, isAway: true },
    );
    // The level is appended to the name that groupSign has set, so these two lines must come after
    // both calls.
    view.txt_name0.text += `LV.${level}`;
    view.txt_name1.text += `LV.${enemy.lv}`;
    view.txt_desc.text = L.GetLang(level > enemy.lv ? STRONGER : EQUAL);
    // The order matters: index 0 is the own side and index 1 the rival, matching the two places
    // below. Only side 1 is mirrored, so that the figures face each other.
    const leaders = [{ sex: player.GetSex() }, { head: enemy.head, sex: enemy.sex }];
    [view.image_figure0, view.image_figure1].forEach((place, side) => {
      const figure = place.addChild(new AvatarUIShow(app));
      figure.loadSkeleton(0, place.width / 2, place.height, { figure: directorFigure(leaders[side]), scale: SIZE, mirrored: !!side, poses: false });
    });
  }
}
