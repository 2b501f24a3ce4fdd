import type { Launch } from '../Launch';
import type { Node } from '../engine';

/** Milliseconds between two readings. */
const PERIOD = 1000;

const count = (node: Node): number => (node.visible ? node.children.reduce((sum, child) => sum + count(child as Node), 1) : 0);

/** Numbers for who builds the game: frames a second, the longest of them, nodes that show, timers that wait. */
export class StatPanel {
  private readonly panel = document.createElement('pre');
  private frames = 0;
  private longest = 0;
  private last = 0;

  constructor(private readonly main: Launch) {
    this.panel.style.cssText =
      'position:fixed;top:0;left:0;margin:0;padding:4px 8px;font:12px/1.4 monospace;color:#0f0;background:#000a;pointer-events:none;z-index:1';
  }

  get visible(): boolean {
    return this.panel.isConnected;
  }

  set visible(value: boolean) {
    const { clock } = this.main;
    clock.clear(this);
    if (value) document.body.append(this.panel);
    else this.panel.remove();
    if (!value) return;
    this.watch(0);
    clock.loop(this, PERIOD, () => this.show());
  }

  // The clock divides long frames, and those are what is looked for here.
  /* eslint-disable no-restricted-globals */
  private readonly watch = (at: number): void => {
    if (!this.visible) return;
    if (this.last) this.longest = Math.max(this.longest, at - this.last);
    this.last = at;
    this.frames++;
    requestAnimationFrame(this.watch);
  };
  /* eslint-enable no-restricted-globals */

  private show(): void {
    const { stage, clock } = this.main;
    this.panel.textContent = `${this.frames} fps, longest ${this.longest.toFixed(0)} ms\n${stage ? count(stage) : 0} nodes, ${clock.waiting()} timers`;
    this.frames = this.longest = 0;
  }
}
