import { EnumToString } from '../../../data/EnumToString';
import { PlainNotice } from './PlainNotice';

/** The end of the duel that the tutorial holds. The rival does not show yet: it says what the player's film has taken. */
export class StageWinPage extends PlainNotice {
  override onOpen(): void {
    super.onOpen();
    this.say('对决胜利', `我们的票房更高！\n${EnumToString.sampleNum(this._app.filmMgr.film_money)}`);
  }
}
