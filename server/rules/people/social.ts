/*
 * Answers requests for profiles, new names, the guest star and the friendship shop, and keeps the
 * last two up to date through hooks. The guest star is stored as a record of how good the star was
 * at that moment, so lend has to run again after each lesson. The shop counts purchases for each
 * thing, and the turns of day and week set those counts back. Requests check everything they can
 * before they pay, and write only afterwards.
 */
import type { GuestRecord, PlayerProfileInfo } from '../../../src/game/data/people/socialRecords';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { isNickName } from '../../../src/game/data/people/nickName';
import { item } from '../../../src/game/data/item';
import { BIT_CHANGE_NAME } from '../../../src/game/object/slots/playerdata';
import { SMSG_QUERY_PLAYER_INFO_RESULT } from '../../../src/hanlder/messages';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { peopleWith, personOf } from '../../people';
import type { Player } from '../../Player';
import { profileOf } from './profiles';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { isDecent } from '../../words';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';
import type { Deed } from '../quest/progress';
import { actorOf, signedStars } from '../star/starRecords';

const { OPRATE_DIRECTOR, OPRATE_DIRECTOR_NAME_FUCK_PINGBI, OPRATE_LOGIN, OPRATE_LOGIN_NAME_EXIST } = Operation_Fields;

const LONGEST_NAME = 8;
const GOODS = 20;
/** Limits of the friendship shop, by kind. */
const DAILY = 1;
const WEEKLY = 2;
const SUNDAY = 0;
/** Deeds after which the guest star is worth more. */
const LESSONS: readonly Deed[] = ['training', 'advancement'];

/** Writes down the star whom a player lends to friends, as good as they are now. */
function lend(player: Player, id: number): void {
  // Five types give ten numbers, each type followed by its value. The record doesn't follow the
  // star by itself, so whatever changes these values has to call lend again.
  const actor = actorOf(player, id);
  const guest: GuestRecord = {
    id,
    name: player.star.GetStarName(id - 1),
    lv: actor.starLv,
    attr: [0, 1, 2, 3, 4].flatMap((type) => [type, actor.starAttrByType(type)]),
  };
  player.data.SetGuestPlayerInfo(JSON.stringify(guest));
}

/** Takes back what was bought in the friendship shop, for goods with this kind of limit. */
const refill =
  (kind: number) =>
  ({ data }: Player): void => {
    // A limit is a pair of kind and greatest number: with [1, 3] the daily turn sets the count
    // back to 0, and the weekly one passes it over.
    for (const { id, limit } of Template.data.tb_friendly_shop) if (limit[0] === kind) data.SetFriendShipBuyCount(id - 1, 0);
  };

/** Profiles and names, the guest star, the friendship shop. */
export const social: Rules = {
  query_player_info(player, { guid }) {
    const person = personOf(player.world, guid);
    if (!person) throw new Refusal();
    player.answer(SMSG_QUERY_PLAYER_INFO_RESULT, { info: JSON.stringify(profileOf(player.world, person, player) satisfies PlayerProfileInfo) });
  },

  change_name(player, { name }) {
    const { data, world } = player;
    // A name of the wrong form or with more than 8 characters is refused without a note; the two
    // checks after it say why.
    if (!isNickName(name) || name.length > LONGEST_NAME) throw new Refusal();
    if (!isDecent(name)) throw new Refusal(OPRATE_DIRECTOR, OPRATE_DIRECTOR_NAME_FUCK_PINGBI);
    if (peopleWith(world, (taken) => taken === name).length) throw new Refusal(OPRATE_LOGIN, OPRATE_LOGIN_NAME_EXIST);
    // The bit is not set before the first change, which is therefore free. Payment stands before
    // the writes, so a payment that throws leaves name and bit as they were.
    if (data.GetPlayerBit(BIT_CHANGE_NAME)) pay(player, [item.diamonds, Template.getConfigTempById(1).rename_cost]);
    data.SetPlayerBit(BIT_CHANGE_NAME, true);
    // Encoding turns a comma within the name into %2C, so the first comma always ends the prefix.
    data.SetName(`v_${world.id},${encodeURIComponent(name)}`);
  },

  guest_player(player, { id }) {
    if (!signedStars(player, true).includes(id)) throw new Refusal();
    lend(player, id);
  },

  friendship_buy(player, { id }) {
    const { data } = player;
    // Things behind GOODS are refused even if the table has a row for them.
    const row = id <= GOODS ? Template.getFriendly_shopTempById(id) : undefined;
    const bought = data.GetFriendShipBuyCount(id - 1);
    // With a limit of 3 the third purchase finds 2 and passes, and the fourth finds 3 and is
    // refused.
    if (!row || bought >= row.limit[1]) throw new Refusal();
    pay(player, row.cost);
    data.SetFriendShipBuyCount(id - 1, bought + 1);
    give(player, row.goods);
  },
};

export const socialHooks: Hooks = {
  counted(player, deed) {
    // The record is read only after a deed that can change the star; for other deeds the work ends
    // here.
    const guest = LESSONS.includes(deed) ? readRecord<GuestRecord>(player.data.GetGuestPlayerInfo()) : undefined;
    // The guest may have left since. Then the old record stays as it is, because there is nobody
    // signed to measure again.
    if (guest && signedStars(player).includes(guest.id)) lend(player, guest.id);
  },
  turns: [
    { hour: 21, begin: refill(DAILY) },
    { hour: 21, weekday: SUNDAY, begin: refill(WEEKLY) },
  ],
};
