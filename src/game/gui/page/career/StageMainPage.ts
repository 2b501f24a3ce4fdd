import { EnumToString } from '../../../data/EnumToString';
import { PlainNotice } from './PlainNotice';

/** The rankings of the day. There are none yet: it says what the player's films have taken today. */
export class StageMainPage extends PlainNotice {
  override onOpen(): void {
    super.onOpen();
    this.say('今日票房', `今天总共收获\n${EnumToString.sampleNum(this._app.player!.GetTodayTicket())}`);
  }
}
