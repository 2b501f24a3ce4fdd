import { RANKINGS } from '../../../src/game/data/career/careerRules';
import { gameDay } from '../../calendar';
import { sendGoods } from '../people/letters';
import type { Player } from '../../Player';
import { cupsLeft, openNight } from './awards';
import { beginFestival, festivalPrize } from '../festival/festival';
import { challengeLeft } from '../event/filmChallenge';
import type { Hooks } from '../hooks';
import { awardsLeft, closeRankings } from '../ranking/rankings';
import { changeGroup } from '../career/rivals';
import { beginTargets, targetLeft } from '../career/targets';

/* At nine in the evening a day is settled: rankings pay, what nobody fetched is sent, and the award night begins. */

const lastDay = ({ world }: Player, at: number): number => gameDay(world, at) - 1;
/** Of several evenings that a player has missed, they were there on the day before the first. */
const playedDay = (player: Player, at: number, times: number): number => lastDay(player, at) - times + 1;

export const eveningHooks: Hooks = {
  enter(player) {
    if (!player.data.GetPzGroup()) player.data.SetPzGroup(player.data.GetCurJieQu());
  },
  turns: [
    {
      hour: 21,
      settle(player, at, times) {
        const day = playedDay(player, at, times);
        const left = [...awardsLeft(player), ...targetLeft(player), ...challengeLeft(player), ...cupsLeft(player, day - 1), ...festivalPrize(player, day)];
        closeRankings(player, day);
        if (times > 1) {
          // The evening after has passed as well, and nobody came for what this one brought.
          openNight(player, day);
          left.push(...awardsLeft(player), ...cupsLeft(player, day));
          for (let ranking = 0; ranking < RANKINGS; ranking++) player.data.SetTodayRankInfo(ranking, '');
        }
        sendGoods(player, '昨日奖励', '导演辛苦啦！没来得及领的奖励都在这里，一件也没少。', left);
      },
      begin(player, at, times) {
        changeGroup(player, playedDay(player, at, times), lastDay(player, at));
        beginTargets(player);
        beginFestival(player);
        openNight(player, lastDay(player, at));
      },
    },
  ],
};
