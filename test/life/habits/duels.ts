import type { TrumpCardRivalInfo } from '../../../src/game/data/market/marketRecords';
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import type { Habit } from '../Life';

/** Duels in a row that somebody loses before they leave it at that. */
const PATIENCE = 2;

/** Sends the best stars to duels, against whoever looks weakest, and takes what each new tier brings. */
export const habit: Habit = {
  visit(game) {
    const { guideMgr, marketMgr, starMgr } = game.app;
    if (!guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_WPDJ)) return;
    const me = game.app.player!;
    const most = vipRow(me.GetVip()).wpdj_PK;
    const [, cost] = Template.getWpdjpzTempById(1).pk_consume;
    game.ask((network) => network.call_trump_card_renewal());
    const stars = starMgr.starList.map(({ starId }) => starId);
    const scores = marketMgr.getScoreByStars(stars, true);
    const best = stars
      .map((star, place) => ({ star, score: scores[place] }))
      .sort((one, other) => other.score - one.score)
      .slice(0, 5);
    game.ask((network) => network.call_trump_card_detach(JSON.stringify(best.map(({ star }) => star))));
    // Others may be easier to beat, and cost nothing now and then.
    if (game.app.sync.serverTimeBys >= me.GetTrumpCardFreeTime()) game.ask((network) => network.call_trump_card_refresh());
    for (let lost = 0; lost < PATIENCE && me.GetTrumpCardCount() < most && marketMgr.tickets >= cost;) {
      const rivals = [0, 1, 2].map((place) => (JSON.parse(me.GetTrumpCardRivalInfo(place)) as TrumpCardRivalInfo).jifen);
      const points = me.GetTrumpCardScore();
      game.ask((network) => network.call_trump_card_duel(rivals.indexOf(Math.min(...rivals)), ''));
      lost = me.GetTrumpCardScore() > points ? 0 : lost + 1;
    }
    while (me.GetTrumpCardFirstId() < marketMgr.getLevelIdByScore(me.GetTrumpCardScore())) game.ask((network) => network.call_trump_card_dan());
  },
  news({ app }) {
    return app.player!.GetTrumpCardTotalCount() ? [`duel tier ${app.marketMgr.getLevelIdByScore(app.player!.GetTrumpCardScore())}`] : [];
  },
};
