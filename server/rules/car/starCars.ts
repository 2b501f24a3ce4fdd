/*
 * Handles requests about the cars of stars and about supplies for them. A request is checked
 * first, then paid for where it has a price, and only then written to the records, so a refused
 * check costs nothing. Changes to a car end in setAttributes, which takes the star's number, one
 * more than the place of its record. Supplies belong to the player instead, and their counts are
 * cleared in the evening.
 */
import { carStage } from '../../../src/game/data/car/carRules';
import { multiplied } from '../../../src/game/data/pairs';
import { Template, type Row } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { SKIN_BOUGHT, SKIN_CHANGED, SUPPLIES_BOUGHT } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';
import { reach } from '../quest/progress';
import { setAttributes } from '../star/starRecords';
import { starAt } from '../star/stars';
import { needSystem } from '../systems';

/** With it every car leaves the dealership. */
const FIRST_SKIN = 1;
/**
 * Places 0 to 2 of StarMountGiftBag, for goods with ids 1 to 3, are named for the evening's
 * clearing.
 */
const GOODS = 3;

/** Refuses unless the star in this record has a car. */
function needCar(player: Player, record: number): void {
  // Records count from 0 and stars from 1: record 4 is star 5.
  starAt(player, record + 1);
  if (!player.star.GetStarMountLevelId(record)) throw new Refusal();
}

/** A skin that the car doesn't have yet. */
function newSkin({ star }: Player, record: number, id: number): Row<'tb_skin'> {
  const skin = Template.getSkinTempById(id);
  // Skin ids start at 1 and their flags at 0, so skin 3 has flag 2.
  if (!skin || star.GetStarMountSkinFlag(record, id - 1)) throw new Refusal();
  return skin;
}

/** The cars of stars: bought, modified, advanced, repainted and supplied. Requests name a star by the place of their record. */
export const starCars: Rules = {
  activate_mount(player, { index }) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_ZJ');
    starAt(player, index + 1);
    const { star } = player;
    // Level 0 means no car. Without this check a second purchase would put an upgraded car back to
    // level 1.
    if (star.GetStarMountLevelId(index)) throw new Refusal();
    pay(player, Template.getConfigTempById(1).mx_zj_jihuo);
    star.SetStarMountLevelId(index, 1);
    star.SetStarMountSkinFlag(index, FIRST_SKIN - 1, true);
    star.SetStarUseMountSkin(index, FIRST_SKIN);
    setAttributes(player, index + 1);
  },

  upgrade_mount(player, { index }) {
    needCar(player, index);
    const { star } = player;
    const level = star.GetStarMountLevelId(index);
    const row = Template.getRefitTempById(level);
    // An empty cost ends the upgrades, and the row of the present level names the stage that the
    // car must have reached.
    if (!row?.cost.length || star.GetStarMountStage(index) < row.lim_jinjie) throw new Refusal();
    pay(player, row.cost);
    star.SetStarMountLevelId(index, level + 1);
    setAttributes(player, index + 1);
  },

  upgrade_mount_stage(player, { index }) {
    needCar(player, index);
    const { data, star } = player;
    const stage = star.GetStarMountStage(index);
    const row = carStage(stage);
    // Here lim_jinjie is measured against the player's city block, while upgrade_mount measures
    // its own column of that name against the car's stage.
    if (!row?.cailiao.length || data.GetCurJieQu() < row.lim_jinjie) throw new Refusal();
    pay(player, row.cailiao);
    star.SetStarMountStage(index, stage + 1);
    // Some stages bring a skin that nobody sells.
    for (const skin of Template.data.tb_skin) if (!skin.cailiao.length && skin.lim_jinjie === stage + 1) star.SetStarMountSkinFlag(index, skin.id - 1, true);
    setAttributes(player, index + 1);
    reach(player, 'carStage', stage + 1);
  },

  buy_mount_skin(player, { index, id }) {
    needCar(player, index);
    const skin = newSkin(player, index, id);
    // Skins without a price come with a stage and can't be bought.
    if (!skin.cailiao.length || player.data.GetCurJieQu() < skin.lim_jiequ) throw new Refusal();
    pay(player, skin.cailiao);
    player.star.SetStarMountSkinFlag(index, id - 1, true);
    setAttributes(player, index + 1);
    player.tell(SKIN_BOUGHT, id);
  },

  use_mount_skin(player, { index, id }) {
    needCar(player, index);
    const { star } = player;
    const old = star.GetStarUseMountSkin(index);
    if (!Template.getSkinTempById(id) || !star.GetStarMountSkinFlag(index, id - 1) || id === old) throw new Refusal();
    star.SetStarUseMountSkin(index, id);
    setAttributes(player, index + 1);
    player.tell(SKIN_CHANGED, [old, id]);
  },

  buy_mount_gift_bag(player, { id, count }) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_ZJ');
    const { data } = player;
    const goods = Template.getBujizhanTempById(id);
    if (!goods || !count) throw new Refusal();
    const bought = data.GetStarMountGiftBag(id - 1);
    // The whole request has to fit: with 2 bought and a limit of 5, a count of 3 passes and 4 is
    // refused.
    if (bought + count > vipRow(data.GetVip()).lim_driver[id - 1]) throw new Refusal();
    pay(player, multiplied(goods.cost, count));
    data.SetStarMountGiftBag(id - 1, bought + count);
    player.tell(SUPPLIES_BOUGHT, give(player, multiplied(goods.show, count)));
  },
};

/**
 * Clearing these counts each evening makes the limit in buy_mount_gift_bag a daily one.
 */
export const starCarHooks: Hooks = {
  turns: [{ hour: 21, clears: { name: 'cars', lists: { StarMountGiftBag: GOODS } } }],
};
