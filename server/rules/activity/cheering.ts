import { cheerPrizes, cheerStars, cheerTerms } from '../../../src/game/data/activity/cheerRules';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { PLAYERDATA_INT_CALL_COUNT } from '../../../src/game/object/slots/playerdata';
import { DAY, turnOf } from '../../calendar';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { draw } from '../drops';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';
import { sendGoods } from '../people/letters';
import { changeRound, isSameRound, otherRounds, type Period } from '../periods';

/** Three days of each week. */
const CHEERING = { every: 7, from: 3, days: 3 };
/** What a player has in one: the claims for two stars. Favour was paid for, so it stays. */
const OWN: Period = { name: 'cheers', slots: [PLAYERDATA_INT_CALL_COUNT], numbers: ['CallAwardIndex'] };
const FIRST_BLOCK = 2;
/** The light may still run when the time is over. */
const LATE = 5;

/** Where the light stops next; the two stars share it. */
function aim({ data }: Player): void {
  data.SetCallAwardIndex(draw(cheerPrizes(0).map(([, , weight], slot) => ({ slot, weight }))).slot + 1);
}

/** The stars of that block leave, and send the pages for every full bar. What is left of the favour goes on with those who come. */
function sayGoodbye(player: Player, block: number): void {
  const { data } = player;
  const goods: number[] = [];
  cheerStars(block, data.GetSex()).forEach((id, star) => {
    for (let claims = data.GetCallCount(star); ; claims++) {
      const { need, pages, left } = cheerTerms(star, claims, data.GetVip());
      if (!left || data.GetCallHaoGan(star) < need) break;
      data.SetCallHaoGan(star, data.GetCallHaoGan(star) - need);
      goods.push(Template.getStarTempById(id)!.article, pages);
    }
    data.SetCallCount(star, 0);
  });
  sendGoods(player, '打Call奖励', '谢谢你为我们打Call！没来得及领取的合同都在这里。', goods);
}

/** Begins the cheering of this week; one that already runs goes on as long, and so does one that the clock has put aside. */
function renew(player: Player): void {
  const { data, world } = player;
  const turn = turnOf(world, CHEERING);
  const week = turn.runs ? turn.end : 0;
  const last = data.GetCallEndTime();
  const runs = (end: number): boolean => end > world.seconds && (end <= world.seconds + DAY || isSameRound(end, week));
  const end = Math.max(week, ...[last, ...otherRounds(player, OWN)].filter(runs));
  if (!end && last <= world.seconds) return;
  if (!runs(last) && !changeRound(player, OWN, last, end)) aim(player);
  data.SetCallEndTime(end);
}

/** What cheering for one of the two stars means for this player now. */
function termsOf({ data, world }: Player, star: number) {
  if (star > 1 || data.GetCurJieQu() < FIRST_BLOCK || data.GetCallEndTime() + LATE <= world.seconds) throw new Refusal();
  const terms = cheerTerms(star, data.GetCallCount(star), data.GetVip());
  if (!terms.left) throw new Refusal();
  return { ...terms, favour: data.GetCallHaoGan(star) };
}

/** Cheering wins a star's favour, and favour their contract. */
export const cheering: Rules = {
  da_call(player, { pos }) {
    const { data } = player;
    const { cost, need, favour } = termsOf(player, pos);
    if (favour >= need) throw new Refusal();
    pay(player, [item.diamonds, cost]);
    const [thing, count] = cheerPrizes(pos)[data.GetCallAwardIndex() - 1];
    if (thing === item.favour) data.SetCallHaoGan(pos, favour + count);
    else give(player, [thing, count]);
    aim(player);
  },

  da_call_award(player, { pos }) {
    const { data } = player;
    const { need, favour, pages } = termsOf(player, pos);
    if (favour < need) throw new Refusal();
    data.SetCallHaoGan(pos, favour - need);
    data.SetCallCount(pos, data.GetCallCount(pos) + 1);
    give(player, [Template.getStarTempById(cheerStars(data.GetCurJieQu(), data.GetSex())[pos])!.article, pages]);
  },
};

export const cheeringHooks: Hooks = {
  enter: renew,
  turns: [{ hour: 0, begin: renew }],
  /** Another city block sends two other stars, for a day at least. */
  counted(player, deed, blocks) {
    const { data, world } = player;
    if (deed !== 'block' || data.GetCurJieQu() < FIRST_BLOCK) return;
    const { end, runs } = turnOf(world, CHEERING);
    sayGoodbye(player, data.GetCurJieQu() - blocks);
    data.SetCallEndTime(Math.max(world.seconds + DAY, runs ? end : 0));
    aim(player);
  },
};
