/*
 * Draws one of the player's stars as a cell with a button that makes the star the guest of
 * friends. Showing a star resets the cell to unchosen with the button shrunk to nothing;
 * SocialStarPage then calls choose on its cells after a tap, which grows or shrinks it.
 */
import { EnumToString } from '../../../data/EnumToString';
import { readRecord } from '../../../data/readRecord';
import type { GuestRecord } from '../../../data/people/socialRecords';
import type { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showMarks } from '../../component/starHead';

const SIZE = 0.6;
const GROW = 300;

/** One of the player's stars, who can become the guest of friends. */
export class SocialStarItem extends Cell('component.SheJiaoT_2UI') {
  private chosen = false;
  private isGuest = false;

  override show({ starId, starLv, starAllName, starXing }: Star): void {
    const { view, scope, app } = this;
    const { player, network } = app;
    this.chosen = false;
    // Without a readable guest record the comparison is with undefined, so no star counts as the
    // guest.
    this.isGuest = readRecord<GuestRecord>(player?.GetGuestPlayerInfo())?.id === starId;
    view.img_icon.skin = `${Path.icon}star_${starId}.png`;
    view.lab_lv.text = `Lv.${starLv}`;
    view.lab_name.text = EnumToString.getLimitStr(starAllName, 14);
    showMarks(app, numbered(view, 'star'), starXing);
    view.image_KC.visible = false;
    view.image_KCing.visible = this.isGuest;
    // The button stays visible at size zero, so that choose can grow it from there.
    view.btn_KC.setScale(0);
    view.btn_KC.visible = true;
    scope.tap(view.btn_KC, () => void scope.pay(() => network.call_guest_player(starId)));
  }

  /** Shows the button of the star who was tapped. The present guest needs none. */
  choose(chosen: boolean): void {
    // A repeated call with the same choice ends here and does not start the tween again.
    if (this.isGuest || chosen === this.chosen) return;
    const { view, scope } = this;
    this.chosen = chosen;
    view.image_KC.visible = chosen;
    const size = chosen ? SIZE : 0;
    scope.tween(view.btn_KC, { scaleX: size, scaleY: size }, GROW, { ease: 'sineOut' });
  }
}
