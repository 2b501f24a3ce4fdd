import type { GameApp } from '../../../../GameApp';
import type { ScrollPanel } from '../../../../engine';
import { ObjectPools } from '../../../../utils/ObjectPools';
import type { ChatItem } from '../../../object/ChatItem';
import type { PageScope } from '../../base/PageScope';
import { ChatLineView } from './ChatLineView';

/** The lines of a talk, one below the other. The newest is in sight. */
export class ChatLines {
  private lines: ChatLineView[] = [];

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly panel: ScrollPanel,
    private readonly most = Infinity,
  ) {
    scope.add(() => this.clear());
    scope.newDay(() => this.lines.forEach((line) => line.writeTime()));
  }

  clear(): void {
    for (const line of this.lines) ObjectPools.free(line);
    this.lines = [];
    // The next line tells its time again.
    this.app.chatMgr.last_time = 0;
  }

  /** Adds lines behind the others; the first ones make room for them. */
  add(items: readonly ChatItem[]): void {
    if (!items.length) return;
    const own = this.app.player?.getGuid();
    for (const item of items.slice(-this.most)) {
      const line = ObjectPools.malloc(ChatLineView, [this.app]);
      line.init(item, item.guid === own);
      this.lines.push(this.panel.addChild(line));
    }
    for (const line of this.lines.splice(0, Math.max(0, this.lines.length - this.most))) ObjectPools.free(line);
    let top = 0;
    for (const line of this.lines) {
      line.y = top;
      top += line.box_height;
    }
    this.scope.later(() => this.panel.scrollTo(top));
  }
}
