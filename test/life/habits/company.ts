/*
 * Runs the company for one visit, from the inside out: buildings first, then the production order,
 * then rewards for scale, and last the stock market. The order matters, since building and
 * producing can bring the next scale reward within reach. Conditions are read again from the
 * player after each request, because each answer can change what is possible next.
 */
import { BUILDINGS, isUnlocked } from '../../../src/game/data/company/companyRules';
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import { BIT_IS_QIYE_GET_SHENGCHAN, BIT_IS_STOCK_WORSHIP } from '../../../src/game/object/PlayerDataField';
import { canSpare, type Habit } from '../Life';

/** Shares are bought for a part of the money, and sold when they have won so much. */
const INVESTED = 0.3;
/**
 * Measured against the buying price: shares bought at 100 are sold only above 110.
 */
const PROFIT = 1.1;

/** Raises what can be raised, produces what the day allows, and takes the company to the stock market. */
export const habit: Habit = {
  visit(game) {
    const { guideMgr, stockMgr } = game.app;
    const player = game.app.player!;
    // What is smallest comes first: new buildings open something.
    const buildings = Array.from({ length: BUILDINGS }, (_, building) => building);
    for (;;) {
      // The list is filtered and sorted anew in each round, so a building unlocked by the last
      // upgrade joins in at once. With levels 3, 1 and 2 the one at level 1 goes first. The loop
      // ends when no building passes both checks.
      const [next] = buildings
        .filter((building) => player.checkBuildGradeUp(building) && isUnlocked(player, building))
        .sort((one, other) => player.GetQiYeBuildLevel(one) - player.GetQiYeBuildLevel(other));
      if (next === undefined) break;
      game.ask((network) => network.call_qiye_build(next));
    }

    const order = Template.getQy_shengchanTempById(player.GetQiYeShengChanId());
    if (order && guideMgr.isSysOpen(systems.SYS_OPEN_SHENGCHAN)) {
      player.isClickEnterpriseTarget = true;
      // Functions rather than values, because the loop below changes what they read.
      const isDone = (): boolean => player.GetQiYeShengChanExp() >= order.target;
      const isTaken = (): boolean => player.GetPlayerBit(BIT_IS_QIYE_GET_SHENGCHAN);
      while (!isDone() && !isTaken() && player.GetQiYeCount() < player.getMaxKSC()) game.ask((network) => network.call_qiye_shengchan());
      if (isDone() && !isTaken()) game.ask((network) => network.call_qiye_shengchan_award());
    }
    // What is built and produced makes the company larger.
    for (let gift = player.getQiYeAwardId(); gift !== null; gift = player.getQiYeAwardId()) game.ask((network) => network.call_qiye_guimo(gift!));

    const {
      stock_factor: [, block],
      stock_cost: [, cost],
    } = Template.getConfigTempById(1);
    // Without a stock id there is nothing to claim or trade, so the visit ends here, even when the
    // company has just been founded. Trading starts with a later visit.
    if (!stockMgr.GetStockId()) {
      if (player.GetQiYeBuildLevel(5) && player.GetCurJieQu() >= block && player.GetDollar() >= cost) game.ask((network) => network.call_stock_creation());
      return;
    }
    if (stockMgr.checkGradeAward()) game.ask((network) => network.call_stock_reward(stockMgr.GetStockId(), 1));
    for (const [ranking, waits] of [
      [1, stockMgr.checkRankRed()],
      [2, stockMgr.checkRankRed1()],
    ] as const)
      if (waits) game.ask((network) => network.call_stock_rank_award(ranking));
    if (!player.GetPlayerBit(BIT_IS_STOCK_WORSHIP)) game.ask((network) => network.call_stock_congratulate());
    for (const shares of stockMgr.getHoldStocks()) {
      // The whole holding is sold in one request, not just a part of it.
      if (shares.price > PROFIT * shares.buyPrice && stockMgr.checkCanSaleStock(shares))
        game.ask((network) => network.call_stock_operate_other(shares.guid, 1, shares.count));
    }
    const own = stockMgr.myStockInfo;
    const price = stockMgr.getBuyStockCount(own) * own.price;
    // A price of 0 means that nothing can be bought. With 1000 dollars the whole purchase has to
    // cost less than 300, and canSpare has to agree as well.
    if (price && price < INVESTED * player.GetDollar() && canSpare(player, { dollars: price }) && stockMgr.checkCanBuyStock(own))
      game.ask((network) => network.call_stock_operate_self(0, stockMgr.getBuyStockCount(own)));
  },
  news({ app }) {
    const player = app.player!;
    const buildings = Array.from({ length: BUILDINGS }, (_, building) => `building ${building}: ${player.GetQiYeBuildLevel(building)}`);
    // Buildings at level 0 are left out. The space in the pattern matters: "building 3: 10" ends
    // in 0 too, but stays.
    return [...buildings.filter((text) => !text.endsWith(' 0')), `scale ${player.getCurQiYeGuiMo().id}`, `stage ${app.stockMgr.GetStockId()} of the company`];
  },
};
