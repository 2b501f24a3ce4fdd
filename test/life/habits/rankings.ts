/*
 * Collects what rankings have earned the player and gives likes to those in first place. Awards of
 * the day come first, then the sponsors' gift, the likes, and finally the season places. Stored
 * records may be missing, and a missing one simply skips its step.
 */
import type { RankInfoData, TodayRankInfo } from '../../../src/game/data/career/careerRecords';
import { RANKINGS } from '../../../src/game/data/career/careerRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { CATEGORIES, type SeasonPlaces } from '../../../src/game/data/ranking/seasonRanking';
import { Template } from '../../../src/game/data/Template';
import { BIT_LINGQU_ZANZHU } from '../../../src/game/object/PlayerDataField';
import { SMSG_GET_RANK_INFO_RESULT } from '../../../src/hanlder/messages';
import { hear } from '../hear';
import type { Habit } from '../Life';

const FILMS = 0;
const TOTALS = 1;

/** Takes what the rankings of the day and of the week have earned and what sponsors give, and likes the best. */
export const habit: Habit = {
  visit(game) {
    const { rankMgr } = game.app;
    const player = game.app.player!;
    for (let ranking = 0; ranking < RANKINGS; ranking++) {
      const record = readRecord<TodayRankInfo>(player.GetTodayRankInfo(ranking));
      if (record?.award.length && !record.state) game.ask((network) => network.call_lingqu_rank_award(0, ranking + 1));
    }
    if (!player.GetPlayerBit(BIT_LINGQU_ZANZHU)) game.ask((network) => network.call_lingqu_zanzhu(0, 0));
    for (const [ranking, liked] of [
      [FILMS, player.GetSingleGoodRecord()],
      [TOTALS, player.GetAllGoodRecord()],
    ] as const) {
      // A like already given also saves asking for the list.
      if (liked) continue;
      const list = readRecord<RankInfoData>(hear(game, SMSG_GET_RANK_INFO_RESULT, (network) => network.call_get_rank_info(ranking, 1, 3))?.data ?? '');
      const [best] = list?.data ?? [];
      // The like for a film carries its ticket figure along with the player's id; the one for
      // totals sends an empty text.
      if (best) game.ask((network) => network.call_dianzan(ranking, best.player_info.guid, ranking === FILMS ? `${best.ticket}` : ''));
    }
    const places = readRecord<SeasonPlaces>(player.GetCbRankInfo())?.rank ?? [];
    for (let category = 0; category < CATEGORIES; category++) {
      const place = places[category];
      // Gears count from 1 and both ends of the interval belong to it: in category 0, place 5
      // matches gear 1 with interval 4 to 10. Without a place both comparisons fail, so no row is
      // found.
      const row = Template.data.tb_billboard_award.find(({ gear, interval: [first, last] }) => gear === category + 1 && place >= first && place <= last);
      if (row && rankMgr.isCanGetSigle(category)) game.ask((network) => network.call_chongbang_reward(row.id));
    }
  },
  news: () => [],
};
