import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { BIT_IS_BANGDING_INVITE } from '../../../src/game/object/slots/playerdata';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { INVITER_NAMED } from '../../../src/hanlder/results';
import { DAY } from '../../calendar';
import { peopleWith } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { claim } from '../claims';
import { renewDay } from '../days';
import type { Hooks } from '../hooks';
import { give } from '../items';

const { OPRATE_INVITE, OPRATE_INVITE_BANGDING_FAIL } = Operation_Fields;

/** Seconds in which new players can say who has invited them. */
const NEW = 2 * DAY;
/** City block from which on guests count. */
const SETTLED = 2;
/** Points that they bring then. */
const POINTS = 10;
const BYTE = 0xff;
const HALF = 0xffff;

/** Who has invited a player, if that is a player too; they may be away. */
function inviterOf({ data, world }: Player): Player | undefined {
  const inviter = data.GetInviteGuid() ? world.find(data.GetInviteGuid()) : undefined;
  if (inviter) renewDay(inviter);
  return inviter;
}

const earnPoints = ({ data }: Player, points: number): void => data.SetInvietJiFen(Math.min(HALF, data.GetInvietJiFen() + points));

/** A guest has paid something. */
function payBack(inviter: Player, yuan: number): void {
  const { data } = inviter;
  earnPoints(inviter, yuan);
  data.SetTotalInviteRecharge(data.GetTotalInviteRecharge() + yuan);
  data.SetRemainInviteRecharge(data.GetRemainInviteRecharge() + yuan);
}

/** As many guests as the last gift is for bring something for what they pay: accounts cost nothing, and each has pocket money. */
const mostGuests = (): number => Math.max(...Template.data.tb_yqhl.map(({ number }) => number));

/** Somebody who was invited has found their way. From now on they count, with what they have paid until then. */
function countGuest(player: Player, paid: number): void {
  const inviter = inviterOf(player);
  if (!inviter) return;
  inviter.data.SetInviteCount(Math.min(BYTE, inviter.data.GetInviteCount() + 1));
  earnPoints(inviter, POINTS);
  if (inviter.data.GetInviteCount() > mostGuests()) player.data.SetInviteGuid('');
  else if (paid) payBack(inviter, paid);
}

/** Notes who has brought a new player along, and welcomes them. */
export function bindInviter(player: Player, inviter: string): void {
  const { data } = player;
  data.SetPlayerBit(BIT_IS_BANGDING_INVITE, true);
  data.SetInviteGuid(inviter);
  give(player, Template.getConfigTempById(1).buding_award);
  if (data.GetCurJieQu() >= SETTLED) countGuest(player, 0);
}

/** What players get for those whom they have brought along. */
export const invitations: Rules = {
  binding_invite(player, { player_id }) {
    const { data, world, id } = player;
    const isNew = world.seconds - data.GetRegTime() < NEW && !data.GetPlayerBit(BIT_IS_BANGDING_INVITE);
    // Nobody can tell who is made up; they just never come to claim anything.
    const inviter = peopleWith(world, (_name, playerId) => playerId === player_id)[0]?.guid;
    if (!isNew || !inviter || inviter === id) throw new Refusal(OPRATE_INVITE, OPRATE_INVITE_BANGDING_FAIL);
    bindInviter(player, inviter);
    player.tell(INVITER_NAMED);
  },

  /** Gifts for so many guests, one after the other. */
  'fuli_lingqu 1': claim({
    row: ({ id }) => Template.getYqhlTempById(id),
    ready: ({ data }, { id, number }) => id === data.GetInviteAwardId() + 1 && data.GetInviteCount() >= number,
    mark: { has: ({ data }, { id }) => data.GetInviteAwardId() >= id, set: ({ data }, { id }) => data.SetInviteAwardId(id) },
    reward: (_player, { reward }) => reward,
  }),

  /** The next level of a promoter. */
  'tuiguang_award 0': claim({
    row: (_request, { data }) => Template.getTglevelTempById(data.GetInvietAward() + 1),
    ready: ({ data }, { jifen }) => data.GetInvietJiFen() >= jifen,
    mark: { has: ({ data }, { id }) => data.GetInvietAward() >= id, set: ({ data }, { id }) => data.SetInvietAward(id) },
    reward: (_player, { award }) => award,
  }),

  /** A tenth of what guests have paid. */
  'tuiguang_award 1': claim({
    row: (_request, { data }) => ({ diamonds: data.GetRemainInviteRecharge() }),
    ready: (_player, { diamonds }) => diamonds > 0,
    mark: { has: () => false, set: ({ data }) => data.SetRemainInviteRecharge(0) },
    reward: (_player, { diamonds }) => [item.diamonds, diamonds],
  }),
};

export const invitationHooks: Hooks = {
  counted(player, deed, blocks) {
    const block = player.data.GetCurJieQu();
    if (deed === 'block' && block >= SETTLED && block - blocks < SETTLED) countGuest(player, player.data.GetTotalRecharge());
  },
  bought(player, yuan) {
    const inviter = player.data.GetCurJieQu() < SETTLED ? undefined : inviterOf(player);
    if (inviter) payBack(inviter, yuan);
  },
};
