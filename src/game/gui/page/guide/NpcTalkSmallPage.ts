/*
 * Shows the two speakers of a conversation as heads. TalkPage calls one of the two show methods
 * for each line, and the page adds a short pause at the opening in which taps have no effect.
 */
import type { Skin } from '../../../../engine';
import type { XinShouYinDao1UI } from '../../../../ui';
import { SEX_MAN } from '../../../object/PlayerDataField';
import { TalkPage, type Line } from './TalkPage';
import { Path } from '../../../PathConst';

/** Milliseconds in which nobody can tap the dialogue away before they have seen it. */
const CALM = 800;
const iconOf = (name: string): Skin => `${Path.icon}${name}.png`;

/** A dialogue of two heads. */
export class NpcTalkSmallPage extends TalkPage<XinShouYinDao1UI> {
  protected override scene = 'XinShouYinDao1UI' as const;

  protected readonly outside = { left: -412, right: 730 };

  override onOpen(): void {
    // The base class wires the tap and shows the first line, so the text is already under way
    // while box_close1 is hidden.
    super.onOpen();
    const { box_close1 } = this.view;
    box_close1.visible = false;
    this.scope.after(CALM, () => (box_close1.visible = true));
  }

  protected showGuide({ id_head }: Line): void {
    // Set on every line and not just the first, so the head follows id_head when it changes within
    // a dialogue.
    this.view.image_head_left.skin = iconOf(id_head);
  }

  protected showPlayer(): void {
    this.view.image_head_right.skin = iconOf(this.player.GetSex() === SEX_MAN ? 'star_nan' : 'star_nv');
  }
}
