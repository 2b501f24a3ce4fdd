/*
 * Feeds DuelPage with the two sides of today's duel and settles it on leaving. findDuel notes in
 * won whether the target is beaten, and leave relies on that, so findDuel has to come first. A
 * loser just closes the page; a winner claims, sees the reward, and checkTodayAim runs once that
 * is closed.
 */
import { L } from '../../../../utils/L';
import type { FilmScenarioInfo } from '../../../data/film/filmRecords';
import { pairsOf } from '../../../data/pairs';
import { item } from '../../../data/item';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { DuelPage, type Duel } from '../../component/DuelPage';
import { targetReward } from './targetReward';

/**
 * Numbers of texts; the one for winning takes the name of the film and stays empty without one.
 */
const LOST = 456;
const WON = 928;
const BEATEN = 2;
/** Operation of the target: take the reward. */
const CLAIM = 1;

/** How today's films did against the rival of the day; who has won takes the reward and meets the next one. */
export class NewTodayAimWinPage extends DuelPage {
  private won = false;

  protected override findDuel(): Duel {
    const player = this.player;
    const target = player.target();
    this.won = target?.state === BEATEN;
    const film = readRecord<FilmScenarioInfo>(player.GetFilmScenarioInfo())?.name;
    return {
      lost: !this.won,
      takings: player.GetTodayTicket(),
      rival: { name: target?.name ?? '', head: target?.head ?? '', takings: target?.ticket ?? 0 },
      words: this.won ? (film ? L.GetLang(WON, film) : '') : L.GetLang(LOST),
    };
  }

  protected override leave(): void {
    const { network, uiRoot } = this._app;
    const { player } = this;
    const waits = (): boolean => player.target()?.state === BEATEN;
    // The day may have turned meanwhile.
    if (!this.won || !waits()) return this.close();
    const money = Template.getJiequTempById(player.GetCurJieQu())?.money ?? 0;
    // Dollars given per block become plain dollars: a count of 3 with a block's money of 1000
    // gives 3000. Other pairs stay as they are. Reckoned before the claim, because the reward is
    // read from the player's present target.
    const reward = pairsOf(targetReward(player)).flatMap(([id, count]) => (id === item.dollarsByBlock ? [item.dollars, count * money] : [id, count]));
    this.scope.take(
      () => network.call_today_target(CLAIM, 0),
      waits,
      () => {
        uiRoot.topUnder.showReward(reward, { raw: true, isFly: false, closed: () => void uiRoot.checkTodayAim() });
        this.close();
      },
    );
  }
}
