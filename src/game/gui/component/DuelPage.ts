import type { DuanWei_HSUI } from '../../../ui';
import { L } from '../../../utils/L';
import { EnumToString } from '../../data/EnumToString';
import { Template } from '../../data/Template';
import { atlas } from '../base/Page';
import { TyperPage } from '../base/TyperPage';
import { Barrage } from './Barrage';
import { showPlayerHead } from './playerHead';

const TAKINGS = 455;
/** Row of what the audience shouts. */
const SHOUTS = 285;

/** Two studios at the box office or elsewhere, and who has won. */
export interface Duel {
  lost: boolean;
  /** The headline, and the text before the numbers, where it is not about takings. */
  title?: string;
  unit?: number;
  /** What the player's films took. */
  takings: number;
  rival: { name: string; head: string; takings: number };
  /** What the player reads at the end. */
  words: string;
}

/** Shows how a duel has ended. A tap closes it when everything was seen. */
export abstract class DuelPage extends TyperPage<DuanWei_HSUI> {
  protected override scene = 'DuanWei_HSUI' as const;
  protected override _asset = [atlas('duanwei')];
  protected override _isTweenOpen = false;

  private showEnd = false;

  protected abstract findDuel(): Duel;

  override onOpen(): void {
    super.onOpen();
    const { view, scope } = this;
    const duel = this.findDuel();
    view.txt_close.visible = view.box_ava.visible = false;
    view.box_fail.visible = duel.lost;
    this.showBoth(duel);
    scope.tap(view.btn_close1, () => void (this.showEnd && this.leave()));
    const finish = (): void => this.finish(duel);
    if (duel.lost) return this.play(view.shibai, finish);
    this.play(view.ani1, () => {
      view.ani3.play({ loop: true });
      this.play(view.ani2, finish);
    });
  }

  /** The player has seen it. */
  protected leave(): void {
    this.close();
  }

  private play(animation: DuanWei_HSUI['ani1'], end: () => void): void {
    this.scope.on(animation, 'complete', end);
    animation.play();
  }

  private showBoth({ title, unit = TAKINGS, takings, rival }: Duel): void {
    const { view, _app: app } = this;
    const player = app.player!;
    const written = (sum: number): string => `${L.GetLang(unit)}${EnumToString.sampleNum(sum)}`;
    if (title) view.lab_title.text = title;
    view.lab_my_name.text = EnumToString.getPlayerName(player.GetName());
    showPlayerHead(view.img_my_head, player.GetHead());
    view.lab_my_score.text = written(takings);
    view.lab_t_name.text = EnumToString.getPlayerName(rival.name);
    showPlayerHead(view.img_t_head, rival.head);
    view.lab_t_score.text = written(rival.takings);
  }

  private finish({ lost, words }: Duel): void {
    const { view } = this;
    view.box_ava.visible = view.txt_close.visible = this.showEnd = true;
    this.typerTxt(`${words} `);
    if (!lost) new Barrage(view.box_barrage, (Template.getPhb_goodTempById(SHOUTS)?.word ?? '').split('|')).start(this.scope);
  }
}
