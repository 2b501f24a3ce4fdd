/*
 * Shows the player beside the one they have passed or fallen behind, with a title and an animation
 * that fit the change. setData() has to bring the kind before onOpen() looks it up in KINDS. Both
 * people are read from festFilmgr once, as they stand at the opening.
 */
import type { DianYingJie_JSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { DOWN, ENTERED, UP } from '../../../managers/FestFilmMgr';
import { atlas, Page } from '../../base/Page';
import { celebrate } from '../../component/LiHuaEffect';
import { showPerson, takings } from './festivalRows';
import { Path } from '../../../PathConst';

const PLACE = 287;
/** By how the place has changed: the title, and from the player to whom they have met there. */
const KINDS: { readonly [kind: number]: { title: string; other: number; animation: 'up' | 'down' | 'ani2' } } = {
  [UP]: { title: 'tu_pmss', other: 1, animation: 'up' },
  [DOWN]: { title: 'tu_pmxj', other: -1, animation: 'down' },
  [ENTERED]: { title: 'tu_sb', other: 0, animation: 'ani2' },
};

/** The player's place in the festival has changed. */
export class FestFilmResultPage extends Page<DianYingJie_JSUI> {
  protected override scene = 'DianYingJie_JSUI' as const;
  protected override _asset = [atlas('dianyingjie')];
  protected override _needsData = true;

  private kind = ENTERED;

  /**
   * Takes UP, DOWN or ENTERED. Any other kind has no entry in KINDS, and onOpen() would throw when
   * it takes the entry apart.
   */
  setData(kind: number): void {
    this.kind = kind;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { festFilmgr } = app;
    const { title, other, animation } = KINDS[this.kind];
    const own = festFilmgr.getRivalDataSelf();
    view.img_title.skin = `${Path.ui}dianyingjie/${title}.png`;
    view[animation].play();
    if (this.kind !== DOWN) celebrate(app, view);
    scope.click(view.btn_sure, () => this.close());
    const sides = [
      {
        head: view.img_head_0,
        name: view.txt_name_0,
        block: view.txt_tier_0,
        lv: view.txt_lv_0,
        vip: view.clip_vip_0,
        tag: view.box_vip_0,
        rank: view.txt_rank_0,
        ticket: view.txt_ticket_0,
      },
      {
        head: view.img_head_1,
        name: view.txt_name_1,
        block: view.txt_tier_1,
        lv: view.txt_lv_1,
        vip: view.clip_vip_1,
        tag: view.box_vip_1,
        rank: view.txt_rank_1,
        ticket: view.txt_ticket_1,
      },
    ];
    // Ranks count from 1 and the list from 0. After a rise to rank 2 the other is at index 2 - 1 +
    // 1 = 2, the one now at rank 3; after a fall to rank 4 it is index 4 - 1 - 1 = 2, again rank
    // 3, now ahead. ENTERED gives the player's own index.
    [own, own && festFilmgr.getRivalData()[own.rank - 1 + other]].forEach((one, side) => {
      // There is nobody beyond the ends of the list, or when the player has no entry; that side is
      // then left as the scene has it.
      if (!one) return;
      showPerson(app, sides[side], one);
      sides[side].rank.text = L.GetLang(PLACE, one.rank);
      sides[side].ticket.text = takings(one.ticket);
    });
  }
}
