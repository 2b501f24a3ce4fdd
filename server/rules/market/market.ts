/*
 * Fights the market campaign one wave at a time. A signing first collects a reward still owed,
 * then charges tickets, scores the signed stars and the director's bonus against the current wave,
 * and charges the dollars of the fight. Two ids on the player carry the state between requests:
 * the wave to fight next, and the won wave whose reward is due.
 */
import { directorShare, fightWave, teamScore } from '../../../src/game/data/market/marketRules';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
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
    // A win below overwrites this id, so a reward still owed has to be paid before the next fight
    // or it would be lost.
    if (data.GetMarketAwardId()) takeReward(player, {});
    const wave = Template.getGuanqiaTempById(data.GetMarketId());
    // After the last wave the stored id has no row. That is refused like a city not yet open,
    // before tickets are charged.
    if (!wave || Template.getCityTempById(wave.id_city)!.limit > data.GetCurJieQu()) throw new Refusal();
    pay(player, [item.marketTicket, wave.cost]);
    const score = teamScore(
      signedStars(player, true).map((star) => starAbility(player, star)),
      directorBonus(player),
    );
    const fight = fightWave(wave, score, data.GetDollar());
    // The dollars are spent whether the wave is won or lost.
    pay(player, [item.dollars, fight.fight_money]);
    if (fight.flag) {
      data.SetMarketAwardId(wave.id);
      // Relies on the waves being numbered without gaps.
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
