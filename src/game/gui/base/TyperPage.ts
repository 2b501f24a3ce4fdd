import type { Label, Node, SceneView } from '../../../engine';
import { AvatarUIShow } from '../component/AvatarUIShow';
import { Page } from './Page';

/** Milliseconds from one letter to the next. */
const LETTER = 40;

/** A page that writes a text letter by letter into its label lab_typer, or into lab_typer1, lab_typer2 … */
export class TyperPage<View extends Node = SceneView> extends Page<View> {
  protected typerContent = '';
  /** How many letters show. */
  protected typerCount = 0;
  /** The text is not whole yet. */
  protected _is_talk_play = false;
  private _index = 0;

  override onOpen(): void {
    super.onOpen();
    this.show('', 0);
  }

  /** Writes a text into the label with this number. */
  typerTxt(text: string, index = 0): void {
    // Breaks are known before the first letter: no word jumps to the next line while it is written, and none holds a lone letter.
    this.typerContent = this.labelOf(index)?.breaksOf(text) ?? text;
    this.typerCount = 0;
    this._index = index;
    this.show('');
    this._is_talk_play = text !== '' && this.labelOf(0) !== undefined;
    this.scope.clear(this.type);
    if (!this._is_talk_play) return;
    this.scope.every(LETTER, this.type);
    this.moveLips(AvatarUIShow.TALK);
  }

  /** Who says what is written into the label with this number. */
  protected speakerOf(_index: number): AvatarUIShow | undefined {
    return this.presenter;
  }

  private moveLips(action: string): void {
    const speaker = this.speakerOf(this._index);
    if (speaker) speaker.action = action;
  }

  /** Shows the whole text at once. */
  showTextAll(): void {
    if (!this._is_talk_play) return;
    this.typerCount = this.typerContent.length;
    this.show(this.typerContent);
    this.type();
  }

  private readonly type = (): void => {
    if (this.typerCount < this.typerContent.length) {
      this.typerCount++;
      this.show(this.typerContent.slice(0, this.typerCount));
      return;
    }
    this._is_talk_play = false;
    this.scope.clear(this.type);
    this.moveLips(AvatarUIShow.STAND);
  };

  private show(text: string, index = this._index): void {
    const label = this.labelOf(index);
    if (label) label.text = text;
  }

  private labelOf(index: number): Label | undefined {
    return (this._view as Record<string, unknown> | undefined)?.[`lab_typer${index || ''}`] as Label | undefined;
  }
}
