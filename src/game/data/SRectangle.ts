/** A rectangle that knows its edges and its middle. @public */
export class SRectangle {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  get left(): number {
    return this.x;
  }

  get right(): number {
    return this.x + this.width;
  }

  get top(): number {
    return this.y;
  }

  get bottom(): number {
    return this.y + this.height;
  }

  /** Its middle, counted from its own corner. */
  get centerPoint(): { x: number; y: number } {
    return { x: this.width / 2, y: this.height / 2 };
  }

  /** The same where the rectangle lies. */
  get centerPosition(): { x: number; y: number } {
    return { x: this.x + this.width / 2, y: this.y + this.height / 2 };
  }

  setWidth(width: number): void {
    this.width = width;
  }

  setHeight(height: number): void {
    this.height = height;
  }

  contains(x: number, y: number): boolean {
    return x >= this.left && x < this.right && y >= this.top && y < this.bottom;
  }

  /** Whether a point lies within it and a margin around it, but on no edge. */
  contains2(x: number, y: number, margin = 0): boolean {
    return x > this.left - margin && x < this.right + margin && y > this.top - margin && y < this.bottom + margin;
  }

  /** Whether another one touches it or a margin around it. */
  hitTest({ x, y, right, bottom }: Pick<SRectangle, 'x' | 'y' | 'right' | 'bottom'>, margin = 0): boolean {
    return right >= this.left - margin && x <= this.right + margin && bottom >= this.top - margin && y <= this.bottom + margin;
  }

  toString(): string {
    return `SRectangle{x:${this.x} y:${this.y} width:${this.width} height:${this.height}}`;
  }
}
