/*
 * Plays the shooting gallery through network requests and reports the highest target reached. A
 * visit does nothing while the system is closed; otherwise it first claims a waiting rank reward,
 * then plays round after round while the material bag covers the price of one. Each round is join,
 * fire, leave, each in an ask of its own, so that the bullets are counted after joining.
 */
import { canTakeReward, ORDINARY, RATES, targetsOf, type RankRecord } from '../../../src/game/data/arcade/arcadeRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { BAG_TYPE_CAILIAO } from '../../../src/game/object/ItemField';
import type { Habit } from '../Life';

/** Of so many shots all but one hit. */
const MISS = 4;

/** Plays at the shooting gallery as long as there are tickets. */
export const habit: Habit = {
  visit(game) {
    const { guideMgr, itemMgr, sync } = game.app;
    const player = game.app.player!;
    if (!guideMgr.isSysOpen(systems.SYS_OPEN_GAME_CENTER)) return;
    if (canTakeReward(readRecord<RankRecord>(player.GetYxzxRankReward()), sync.serverTimeBys)) game.ask((network) => network.call_shooting_rank_get_reward());
    const prizes = Template.data.tb_game_reward.filter(({ game_type }) => game_type === ORDINARY);
    while (itemMgr.checkItemCount(Template.getGame_configTempById(1).play_deplete, BAG_TYPE_CAILIAO)) {
      game.ask((network) => network.call_shooting_join_game(ORDINARY));
      game.ask((network) => {
        const rate = vipRow(player.GetVip()).open_10gun ? RATES[1] : RATES[0];
        // The bound counts whole shots at the chosen rate: with 25 bullets and a rate of 10, two
        // shots go out, because a third would need 30.
        for (let shot = 0; (shot + 1) * rate <= player.GetYxzxBullet(); shot++) {
          network.call_shooting_fire(rate);
          // Shots 0, 4 and 8 leave no remainder and hit nothing. The others name a prize by shot
          // number, wrapped at the end of the list.
          if (shot % MISS) network.call_shooting_fire_at(prizes[shot % prizes.length].id, rate, `${shot}`);
        }
      });
      game.ask((network) => network.call_shooting_out_game());
    }
  },
  news({ app }) {
    const reached = targetsOf(ORDINARY).filter(({ grade_need }) => grade_need <= app.player!.GetYxzxScore()).length;
    return reached ? [`target ${reached} at the gallery`] : [];
  },
};
