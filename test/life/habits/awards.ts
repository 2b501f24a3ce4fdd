/*
 * Claims the player's share in two kinds of award: the last award of the day, and then the cups of
 * the award night one after the other. Both need a winner in the data that an earlier request
 * asked for, so the query always goes before the claim.
 */
import type { PrizeNominee } from '../../../src/game/data/career/careerRecords';
import { readRecord } from '../../../src/game/data/readRecord';
import { PJPresentMgr } from '../../../src/game/managers/PJPresentMgr';
import type { Habit } from '../Life';

const CUPS = PJPresentMgr.OSCAR_TEMP_IDS.length;

/** Goes to the last award of the day and to the award night, and applauds whoever has won. */
export const habit: Habit = {
  visit(game) {
    const { pjPresentMgr: awards } = game.app;
    const player = game.app.player!;
    const award = awards.getLastAward();
    // An award whose id is not above the stored one has been seen already, and is passed over.
    if (award && player.GetSeeWinAwardInfo() < award.id) {
      game.ask(() => awards.checkOpenPresentPage());
      const winner = awards.pjPrizeData()?.find(({ win }) => win);
      if (winner) game.ask(() => awards.claimAward(award.id, winner));
    }
    if (awards.nextCup < CUPS) game.ask(() => awards.queryOskInfo());
    while (awards.nextCup < CUPS) {
      // Missing data and an empty list both leave winner undefined, which ends the visit instead
      // of asking for the same cup again.
      const [winner] = readRecord<PrizeNominee[]>(awards.getOscarPrizeData(awards.nextCup) ?? '') ?? [];
      if (!winner) return;
      game.ask(() => awards.claimCup(awards.nextCup, winner));
    }
  },
  news: ({ app }) =>
    Array.from({ length: CUPS + 6 }, (_, award) => award)
      .filter((award) => app.player!.GetWinAwardCount(award))
      .map((award) => `award ${award + 1}`),
};
