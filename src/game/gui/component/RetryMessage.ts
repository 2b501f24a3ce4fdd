import { Drawing } from '../../../engine/Drawing';
import { Label } from '../../../engine/Label';
import { Node } from '../../../engine/Node';

const GOLD = '#ffc23d';

/** Says that the game can't start, in place of a blank page, and tries again at a tap. It needs neither texts nor pictures, since those are what is missing. */
export class RetryMessage extends Node {
  constructor(retry: () => void) {
    super();
    this.setSize(560, 260);
    this.centerX = 0;
    this.centerY = 0;
    const button = Object.assign(new Drawing(), { width: 260, height: 84, centerX: 0, y: 150 });
    button.circle(42, 42, 42, GOLD).circle(218, 42, 42, GOLD).rect(42, 0, 176, 84, GOLD);
    const words = { fontSize: 32, color: '#fff3d6', centerX: 0 };
    this.addChild(Object.assign(new Label('片场的信号断了，再试一次吧！'), words, { y: 40 }), button);
    button.addChild(Object.assign(new Label('重 试'), words, { color: '#5a2a00', bold: true, centerY: 0 }));
    button.on('click', () => {
      this.destroy();
      retry();
    });
  }
}
