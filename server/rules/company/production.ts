import { buildingRow, BUILDINGS, isUnlocked, mostPresses, orderWaits } from '../../../src/game/data/company/companyRules';
import { pairsOf } from '../../../src/game/data/pairs';
import { item } from '../../../src/game/data/item';
import { Template, type Row } from '../../../src/game/data/Template';
import { BIT_IS_QIYE_GET_SHENGCHAN } from '../../../src/game/object/slots/playerdata';
import { MathU } from '../../../src/utils/MathU';
import { gameDay } from '../../calendar';
import { post } from '../people/letters';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { claim } from '../claims';
import type { Hooks } from '../hooks';
import { countOf } from '../items';
import { count } from '../quest/progress';
import { needSystem } from '../systems';

/** What a press, or the help of a friend, brings an order further. */
export const PRESS = 25;
/** What a finished order adds to the scale of the company. */
const SCALE = 20;
/** Friends who can help with an order. */
export const HELPERS = 10;
/** What buildings are made of. */
const materials: readonly number[] = [item.brick, item.steel, item.glass, item.marble, item.blueprint];

const orderOf = ({ data }: Player): Row<'tb_qy_shengchan'> | null => Template.getQy_shengchanTempById(data.GetQiYeShengChanId());

/** What the lowest building lacks most for its next level, by parts of what it needs; nothing if all is there. */
function lackOf(player: Player): number | undefined {
  const next = Array.from({ length: BUILDINGS }, (_, type) => buildingRow(type, player.data.GetQiYeBuildLevel(type) + 1))
    .filter((row) => row && isUnlocked(player.data, row.type) && row.dw_limt <= player.data.GetCurJieQu())
    .sort((one, other) => one!.level - other!.level)[0];
  const lacks = pairsOf(next?.add_cost ?? [])
    .map(([id, count]) => ({ id, share: 1 - countOf(player, id) / count }))
    .filter(({ share }) => share > 0);
  return lacks.sort((one, other) => other.share - one.share)[0]?.id;
}

/** Gives a company its order for the day: every other day what it needs to build, else one of the other products. */
export function dealOrder(player: Player): void {
  const orders = Template.data.tb_qy_shengchan;
  const lack = gameDay(player.world) % 2 ? undefined : lackOf(player);
  const others = orders.filter(({ award }) => !materials.includes(award[0]));
  const order = orders.find(({ award }) => award[0] === lack) ?? MathU.oneOf(others);
  player.data.SetQiYeShengChanId(order.id);
}

export const production: Rules = {
  qiye_shengchan(player) {
    needSystem(player, 'SYS_OPEN_SHENGCHAN');
    const { data } = player;
    if (orderWaits(data) !== 'press') throw new Refusal();
    data.SetQiYeShengChanExp(data.GetQiYeShengChanExp() + PRESS);
    data.SetQiYeCount(data.GetQiYeCount() + 1);
    count(player, 'production');
  },

  qiye_shengchan_award: claim({
    row: (_request, player) => orderOf(player),
    ready: ({ data }, { target }) => data.GetQiYeShengChanExp() >= target,
    mark: {
      has: ({ data }) => data.GetPlayerBit(BIT_IS_QIYE_GET_SHENGCHAN),
      set({ data }) {
        data.SetPlayerBit(BIT_IS_QIYE_GET_SHENGCHAN, true);
        data.SetQiYeGuiMoExp(data.GetQiYeGuiMoExp() + SCALE);
        // Presses that are left would call to a production that is over.
        data.SetQiYeCount(mostPresses(data.GetVip()));
      },
    },
    reward: (_player, { award }) => award,
  }),
};

/** Who has built has an order, also who did before there was production. */
function keepOrder(player: Player): void {
  if (player.data.GetQiYeBuildLevel(0) && !orderOf(player)) dealOrder(player);
}

export const productionHooks: Hooks = {
  enter: keepOrder,
  turns: [
    {
      hour: 21,
      settle(player) {
        if (orderWaits(player.data) !== 'claim') return;
        post(player, { title: '产品出炉啦', text: '上次的产品早就完工了，工人们帮你打包好送来啦。', goods: orderOf(player)!.award });
        player.data.SetPlayerBit(BIT_IS_QIYE_GET_SHENGCHAN, true);
      },
      clears: {
        name: 'production',
        numbers: ['QiYeShengChanId', 'QiYeShengChanExp', 'QiYeCount', 'QiYeHelpCount'],
        bits: [BIT_IS_QIYE_GET_SHENGCHAN],
        lists: { QiYeXieZhuInfo: HELPERS },
      },
      begin: keepOrder,
    },
  ],
};
