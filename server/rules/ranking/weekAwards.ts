import { multiplied } from '../../../src/game/data/pairs';
import { readRecord } from '../../../src/game/data/readRecord';
import { CATEGORIES, type SeasonPlaces } from '../../../src/game/data/ranking/seasonRanking';
import { Template, type Row } from '../../../src/game/data/Template';
import { beginOfWeek } from '../../calendar';
import { sendGoods } from '../people/letters';
import type { Player } from '../../Player';
import { payOnce, wasPaid } from '../periods';

/* What the places of a ranking week earn: once, whether it was fetched or sent, and also when the clock lets a week come back. */

const PAID = 'ranking week';

const categories = Array.from({ length: CATEGORIES }, (_, category) => category);

/** The first week pays twice. */
export const weekAward = (week: number, { award }: Row<'tb_billboard_award'>): readonly number[] => (week === 1 ? multiplied(award, 2) : award);

/** A week is over for a player, and another one begins: what they haven't fetched is sent, unless it was still to come. */
export function closeAwards(player: Player, week: number, next: number): void {
  const { data, world } = player;
  const places = readRecord<SeasonPlaces>(data.GetCbRankInfo());
  if (Number(places?.season) !== week) return;
  const isOver = next > week;
  const left = categories.filter((category) => !data.GetCbRankAward(category));
  const goods = left.flatMap((category) => {
    const place = places?.rank?.[category] ?? 0;
    const row = Template.data.tb_billboard_award.find(({ gear, interval: [first, last] }) => gear === category + 1 && place >= first && place <= last);
    return row && isOver ? weekAward(week, row) : [];
  });
  if (isOver || left.length < CATEGORIES) payOnce(player, PAID, beginOfWeek(world, week));
  sendGoods(player, '冲榜奖励', '上周的冲榜奖励还没有领取，已经给你送来。', goods);
}

/** The lists of a week stand: their places can be paid, unless they were. */
export function openAwards(player: Player, week: number): void {
  const isPaid = wasPaid(player, PAID, beginOfWeek(player.world, week));
  for (const category of categories) player.data.SetCbRankAward(category, isPaid ? 1 : 0);
}
