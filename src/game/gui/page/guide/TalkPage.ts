import type { Node } from '../../../../engine';
import { Template, type Row } from '../../../data/Template';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';

export type Line = Row<'tb_guide_msg'>;

/** What both kinds of dialogue have on the screen. */
interface TalkView extends Node {
  box_left: Node;
  box_right: Node;
  box_close1: Node;
  txt_close: Node;
}

/** Who speaks, as the lines tell it: the guide, at the left. */
const GUIDE = 0;
/** Who speaks: the player, at the right. Anything else shows nobody. */
const PLAYER = 1;
/** Milliseconds in which somebody comes in. */
const SLIDE = 400;

/** A conversation of a guide and the player, line by line. A tap shows the whole line, the next one goes on. */
export abstract class TalkPage<View extends TalkView> extends TyperPage<View> {
  protected override _asset = [atlas('xinshouyindao')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private lines: readonly Line[] = [];
  private next = 0;
  /** Who has come in already. */
  private readonly present = new Set<number>();

  /** Where the two come from. */
  protected abstract readonly outside: { left: number; right: number };
  /** Shows who says a line; first tells whether they have only just come in. */
  protected abstract showGuide(line: Line, first: boolean): void;
  protected abstract showPlayer(first: boolean): void;

  /** Takes a dialogue by its number. */
  setData(dialogue: number): void {
    this.lines = Template.data.tb_guide_msg.filter(({ yindao_id }) => yindao_id === dialogue);
  }

  override onOpen(): void {
    super.onOpen();
    this.scope.pick(this.view.box_close1, () => this.onTap());
    this.showNext();
  }

  protected onTap(): void {
    if (this._is_talk_play) this.showTextAll();
    else this.showNext();
  }

  private showNext(): void {
    const line = this.lines[this.next++];
    if (!line) return this.close();
    const { box_left, box_right } = this.view;
    const speaker = line.chat || GUIDE;
    box_left.visible = speaker === GUIDE;
    box_right.visible = speaker === PLAYER;
    if (speaker !== GUIDE && speaker !== PLAYER) return;
    const first = !this.present.has(speaker);
    this.present.add(speaker);
    if (speaker === GUIDE) this.showGuide(line, first);
    else this.showPlayer(first);
    if (first) this.slideIn(speaker === GUIDE ? box_left : box_right, speaker === GUIDE ? this.outside.left : this.outside.right);
    this.typerTxt(line.content, speaker);
  }

  private slideIn(side: Node, from: number): void {
    const { x } = side;
    side.x = from;
    this.scope.tween(side, { x }, SLIDE, { ease: 'sineOut' });
  }
}
