import type { DuanWei_HSUI } from '../../../ui';
import { L } from '../../../utils/L';
import { EnumToString } from '../../data/EnumToString';
import { showPlayerHead } from './playerHead';
import { Showdown } from './Showdown';
import type { TextId } from '../../../ui/names';

const TAKINGS = 455;

/** Two studios at the box office or elsewhere, and who has won. */
export interface Duel {
  lost: boolean;
  /** The headline, and the text before the numbers, where it is not about takings. */
  title?: string;
  unit?: TextId;
  /** What the player's films took. */
  takings: number;
  rival: { name: string; head: string; takings: number };
  /** What the player reads at the end. */
  words: string;
}

/** Shows how a duel with another director has ended. */
export abstract class DuelPage extends Showdown<DuanWei_HSUI> {
  protected override scene = 'DuanWei_HSUI' as const;

  protected abstract findDuel(): Duel;

  override onOpen(): void {
    super.onOpen();
    const duel = this.findDuel();
    this.showBoth(duel);
    this.perform(duel.lost, duel.words);
  }

  private showBoth({ title, unit = TAKINGS, takings, rival }: Duel): void {
    const { view } = this;
    const player = this.player;
    const written = (sum: number): string => `${L.GetLang(unit)}${EnumToString.sampleNum(sum)}`;
    if (title) view.lab_title.text = title;
    view.lab_my_name.text = EnumToString.getPlayerName(player.GetName());
    showPlayerHead(view.img_my_head, player.GetHead());
    view.lab_my_score.text = written(takings);
    view.lab_t_name.text = EnumToString.getPlayerName(rival.name);
    showPlayerHead(view.img_t_head, rival.head);
    view.lab_t_score.text = written(rival.takings);
  }
}
