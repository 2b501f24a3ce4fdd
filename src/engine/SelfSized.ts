import { Node } from './Node';

/** A node that is as large as what it shows, until it gets a size of its own. */
export abstract class SelfSized extends Node {
  private ownWidth: number | null = null;
  private ownHeight: number | null = null;

  /** The size of what it shows. */
  protected abstract contentSize(): { width: number; height: number };

  /** Runs when what it shows has another size. */
  protected contentChanged(): void {
    const { width, height } = this.contentSize();
    super.setSize(this.ownWidth ?? width, this.ownHeight ?? height);
  }

  /** Whether its width was set, so that it no longer follows what it shows. */
  protected get hasWidth(): boolean {
    return this.ownWidth !== null;
  }

  /** The same for its height. */
  protected get hasHeight(): boolean {
    return this.ownHeight !== null;
  }

  /** NaN gives the size back to what it shows. */
  override setSize(width: number | { width: number; height?: number }, height?: number): void {
    if (typeof width === 'object') return this.setSize(width.width, width.height);
    this.ownWidth = Number.isNaN(width) ? null : width;
    this.ownHeight = height === undefined ? this.ownWidth : Number.isNaN(height) ? null : height;
    this.contentChanged();
  }

  override get width(): number {
    return super.width;
  }

  override set width(value: number) {
    this.setSize(value, this.ownHeight ?? NaN);
  }

  override get height(): number {
    return super.height;
  }

  override set height(value: number) {
    this.setSize(this.ownWidth ?? NaN, value);
  }
}
