import { directorShare, FINAL, HOPELESS, teamScore } from '../../../src/game/data/market/marketRules';
import { item } from '../../../src/game/data/item';
import { Template, type Row } from '../../../src/game/data/Template';
import { DEAL_FOUGHT } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { abilityOf } from '../../people';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { claim } from '../claims';
import type { Hooks } from '../hooks';
import { fillUp, pay } from '../items';
import { count } from '../quest/progress';
import { actorOf, signedStars } from '../star/starRecords';
import { needSystem } from '../systems';

/** Market tickets that everybody has each evening. */
const TICKETS = 30;

/** All five attributes of a star together, as the player sees them. */
export const starAbility = (player: Player, star: number): number => abilityOf(actorOf(player, star));

export const directorBonus = ({ data }: Player): number => directorShare((type) => data.GetDirectorAttr(type));

/**
 * How a wave ends. It is fought with dollars: the weaker the team, the more it takes, and against a rival who is far stronger no money helps.
 * Who can't pay loses what they brought. The judges of a final only look at the stars.
 */
export function fightWave({ id_guanqia, pingfen, meijin }: Pick<Row<'tb_guanqia'>, 'id_guanqia' | 'pingfen' | 'meijin'>, score: number, dollars: number) {
  if (id_guanqia === FINAL) return { flag: score >= pingfen ? 1 : 0, my_money: 0, fight_money: 0, rival_money: 0, rival_fight_money: 0 };
  const cost = Math.ceil(meijin * (pingfen / score / HOPELESS) ** 2);
  const my_money = Math.min(meijin, dollars);
  const wins = cost <= my_money;
  return {
    flag: wins ? 1 : 0,
    my_money,
    fight_money: wins ? cost : my_money,
    rival_money: meijin,
    rival_fight_money: wins ? meijin : Math.floor((meijin * my_money) / cost),
  };
}

/** Pays for the last wave that was won. */
const takeReward = claim({
  row: (_, { data }: Player) => Template.getGuanqiaTempById(data.GetMarketAwardId()),
  ready: () => true,
  mark: { has: () => false, set: ({ data }) => data.SetMarketAwardId(0) },
  reward: (_, { reward }) => reward,
});

/** The market campaign: city after city, wave after wave. */
export const market: Rules = {
  signed(player) {
    needSystem(player, 'SYS_OPEN_SHICHANG');
    const { data } = player;
    if (data.GetMarketAwardId()) takeReward(player, {});
    const wave = Template.getGuanqiaTempById(data.GetMarketId());
    if (!wave || Template.getCityTempById(wave.id_city)!.limit > data.GetCurJieQu()) throw new Refusal();
    pay(player, [item.marketTicket, wave.cost]);
    const score = teamScore(
      signedStars(player, true).map((star) => starAbility(player, star)),
      directorBonus(player),
    );
    const fight = fightWave(wave, score, data.GetDollar());
    pay(player, [item.dollars, fight.fight_money]);
    if (fight.flag) {
      data.SetMarketAwardId(wave.id);
      data.SetMarketId(wave.id + 1);
      count(player, 'waves');
    }
    player.tell(DEAL_FOUGHT, { id: wave.id, ...fight });
  },

  sponsor_award: takeReward,
};

export const marketHooks: Hooks = {
  enter({ data }) {
    if (!data.GetMarketId()) data.SetMarketId(1);
  },
  turns: [{ hour: 21, begin: (player) => fillUp(player, item.marketTicket, TICKETS) }],
};
