/*
 * Shows the star whom friends may borrow, with attribute badges around the figure, and the list
 * from which the player picks another. The guest record drives it: read takes it in on opening and
 * whenever it changes, and show draws it. The first record appears at once, a later one only after
 * the old badges and figure have faded. Each opening forgets the guest and starts from the empty
 * state.
 */
import { Tween } from '../../../../engine';
import type { SheJiaoUI } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { readRecord } from '../../../data/readRecord';
import type { GuestRecord } from '../../../data/people/socialRecords';
import { Template } from '../../../data/Template';
import { PLAYERDATA_STR_GUEST_PLAYER_INFO } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { hang } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { softEdges } from '../../component/softEdges';
import { showMarks } from '../../component/starHead';
import { SocialStarItem } from './SocialStarItem';

/** Where the attributes rest before they fly to their corners. */
const MIDDLE = { x: 360, y: 380 };
const FLY = 500;
const FADE = 300;
const EMPTY_SIZE = 0.8;

/** The star whom friends may borrow for their films. */
export class SocialStarPage extends TabBox<SheJiaoUI> {
  private readonly badges = numbered(this._view, 'image_Attr');
  /**
   * Copies the places from the layout while the badges still stand there; open moves them to the
   * middle, after which the corners could no longer be read from them.
   */
  private readonly corners = this.badges.map(({ x, y }) => ({ x, y }));
  private guest: GuestRecord | undefined;
  private figure!: AvatarUIShow;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    hang(scope, view.box_Root, view.box_KC);
    this.guest = undefined;
    view.box_EmptyTips.visible = view.image_Empty.visible = true;
    view.label_Name.visible = view.box_Star.visible = false;
    for (const badge of this.badges) Object.assign(badge, MIDDLE, { alpha: 0 });
    const nobody = view.image_Empty.addChild(new AvatarUIShow(app));
    nobody.loadSkeleton(1, view.image_Empty.width / 2, view.image_Empty.height, { scale: EMPTY_SIZE, poses: false });
    this.figure = view.image_Star.addChild(new AvatarUIShow(app));
    scope.add(() => [nobody, this.figure].forEach((figure) => figure.destroy()));
    view.list_star.makeCell = () => new SocialStarItem(app);
    scope.on(view.list_star, 'cellClick', (index: number) => {
      // Every cell is told, so the one chosen before shrinks its button while the tapped one grows
      // its own.
      for (const cell of view.list_star.cells as SocialStarItem[]) cell.choose(cell === view.list_star.cell(index));
    });
    view.list_star.array = app.starMgr.starList;
    softEdges(scope, view.list_star);
    // The first six cells appear one after another, with delays of 200, 250 and so on up to 450
    // milliseconds.
    view.list_star.cells.slice(0, 6).forEach((cell, place) => appear(scope, cell, { duration: 80, ease: 'sineOut', delay: 200 + 50 * place }));
    scope.text(app.player, PLAYERDATA_STR_GUEST_PLAYER_INFO, () => this.read());
    this.read();
  }

  private read(): void {
    const next = readRecord<GuestRecord>(this._app.player?.GetGuestPlayerInfo());
    // A record that cannot be read leaves the present display as it is.
    if (!next) return;
    const before = this.guest;
    // Stored before the fading starts, so when show runs at its end, it draws the newest record
    // even if another arrived meanwhile.
    this.guest = next;
    if (!before) return this.show();
    // Who was there goes first, and their attributes with them.
    const { scope, figure, badges } = this;
    for (const badge of badges) scope.tween(badge, { ...MIDDLE, alpha: 0 }, FADE, { ease: 'backIn' });
    // The badges fade from 0 to 300 milliseconds and the figure from 300 to 600; only then does
    // the new star come.
    scope.tween(figure, { alpha: 0 }, FADE, { delay: FADE, end: () => this.show() });
  }

  private show(): void {
    const { scope, _view: view, _app: app, figure } = this;
    const { id, lv, name, attr } = this.guest!;
    const row = Template.getStarTempById(id);
    // Without a template row for the star, the rest is skipped and the view keeps its state.
    if (!row) return;
    view.box_EmptyTips.visible = view.image_Empty.visible = false;
    view.label_Name.visible = view.box_Star.visible = true;
    showMarks(app, numbered(view, 'star'), row.stars);
    view.label_Name.text = `Lv.${lv}${name}`;
    this.badges.forEach((badge, place) => {
      // The template's list has the type at every second place: badge 0 reads index 0, badge 1
      // reads index 2. Badges beyond its end are hidden.
      const type = row.attr[2 * place];
      badge.visible = type !== undefined;
      if (!badge.visible) return;
      numbered(view, 'image_Icon')[place].skin = `${Path.ui}tongyong/item_${type}.png`;
      // The amount comes from the guest record and is found by type, not by badge: type 3 reads
      // index 7.
      numbered(view, 'label_Attr')[place].text = `+${attr[2 * type + 1]}`;
      // Ends a tween that may still pull the badge to the middle, so that it does not work against
      // the flight to the corner.
      Tween.stop(badge);
      scope.tween(badge, { ...this.corners[place], alpha: 1 }, FLY, { ease: 'backOut', delay: MathU.randomRange(300, 600) });
    });
    figure.loadSkeleton(id, view.image_Star.width / 2, view.image_Star.height);
    figure.alpha = 0;
    scope.tween(figure, { alpha: 1 }, FADE);
    // The cells compare their star with the guest record when shown, so the list is refreshed to
    // move the mark to the new guest.
    view.list_star.refresh();
  }
}
