import type { DuanWei_HSUI } from '../../../ui';
import { L } from '../../../utils/L';
import { EnumToString } from '../../data/EnumToString';
import { Contenders } from './Contenders';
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

  private contenders: Contenders | undefined;

  protected abstract findDuel(): Duel;

  override onOpen(): void {
    super.onOpen();
    const { view, _app: app } = this;
    const { title, unit = TAKINGS, takings, rival, lost, words } = this.findDuel();
    const written = (sum: number): string => `${L.GetLang(unit)}${EnumToString.sampleNum(sum)}`;
    if (title) view.lab_title.text = title;
    this.contenders = new Contenders(app, view, { mine: written(takings), other: written(rival.takings) }, rival);
    this.perform(lost, words);
  }

  protected override decide(lost: boolean): void {
    this.contenders?.decide(!lost);
  }
}
