import { Node } from '../../engine';

/** Something that plays at its place in a scene: pictures or a figure. It lets touches through and tells "end" when it is over. */
export abstract class Effect extends Node {
  constructor() {
    super();
    this.noInput = true;
  }

  /** Adds what is seen of it, whose end is its own. */
  protected show<Player extends Node>(player: Player): Player {
    player.on('end' as never, () => void this.emit('end' as never));
    return this.addChild(player);
  }
}
