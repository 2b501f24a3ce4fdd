import type { GroupShopInfo } from '../../../src/game/data/groups/groupRecords';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { gameDay, lastStrike } from '../../calendar';
import type { Group } from './Group';
import type { World } from '../../World';

/* What a day allows members is theirs, whichever group they are in: it goes with them when they leave, and is there again when they come back. */

/** When the shops of all groups were filled last. */
export const shelfTime = (world: World): number => Math.max(...Template.getConfigTempById(1).group_shop.map((hour) => lastStrike({ hour }, world.seconds).at));

/** What a player has bought since then, by item. */
function purchasesOf(world: World, guid: string): { [item: number]: number } {
  const purchases = world.note(`group purchases ${guid}`, { since: 0, bought: {} as { [item: number]: number } });
  const since = shelfTime(world);
  if (purchases.since !== since) Object.assign(purchases, { since, bought: {} });
  return purchases.bought;
}

/** Shows a player how much of what is on the shelf they have bought. */
export function showPurchases({ data, world }: Group, place: number): void {
  const goods = readRecord<GroupShopInfo>(data.GetJiTuanShopInfo())?.goodIds ?? [];
  const bought = purchasesOf(world, data.GetMemberGuid(place));
  const counts = goods.flatMap((id, index) => (index % 2 || !bought[id] ? [] : [[index / 2, bought[id]] as const]));
  data.SetMemberBuyStop(place, counts.length ? JSON.stringify(Object.fromEntries(counts)) : '');
}

export function notePurchase(group: Group, place: number, item: number): void {
  const bought = purchasesOf(group.world, group.data.GetMemberGuid(place));
  bought[item] = (bought[item] ?? 0) + 1;
  showPurchases(group, place);
}

/** The pages that a player had asked for when they left a group. */
interface Request {
  /** Day of the game. */
  day: number;
  contract: number;
  pages: number;
  donors: string;
  /** When made-up members were going to give one, in seconds. */
  gifts: number[];
}
const requestOf = (world: World, guid: string) => world.note<{ last?: Request }>(`group request ${guid}`, {});

/** A player who leaves a group takes their request along. */
export function packRequest({ world, data, notes }: Group, place: number): void {
  const guid = data.GetMemberGuid(place);
  const contract = data.GetMemberRequestId(place);
  if (!contract) return;
  const gifts = notes.gifts?.filter((gift) => gift.guid === guid).map(({ at }) => at) ?? [];
  notes.gifts = notes.gifts?.filter((gift) => gift.guid !== guid);
  requestOf(world, guid).last = { day: notes.day, contract, pages: data.GetMemberAcceptCount(place), donors: data.GetMemberDonorInfo(place), gifts };
}

/** As long as the day lasts it goes on in another one, or in the same. */
export function unpackRequest(group: Group, place: number): void {
  const { world, data, notes } = group;
  const guid = data.GetMemberGuid(place);
  const request = requestOf(world, guid).last;
  if (request?.day !== gameDay(world)) return;
  data.SetMemberRequestId(place, request.contract);
  data.SetMemberAcceptCount(place, request.pages);
  data.SetMemberDonorInfo(place, request.donors);
  notes.gifts = [...(notes.gifts ?? []).filter((gift) => gift.guid !== guid), ...request.gifts.map((at) => ({ guid, at }))];
}
