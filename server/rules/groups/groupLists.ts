import { EnumToString } from '../../../src/game/data/EnumToString';
import type { GroupListEntry } from '../../../src/game/data/groups/groupRecords';
import { GROUPS_FOUND, GROUPS_LISTED } from '../../../src/hanlder/results';
import type { Group } from './Group';
import { allGroups, foundTown, leastBlock } from './membership';
import type { Player } from '../../Player';
import type { Rules } from '../rule';
import { rankGroups } from './groupDays';

/** Groups that a player is offered at a time, and most that a list names. */
const OFFERED = 8;
const LISTED = 100;
/** Lists that clients ask for: another batch to join, all by rank. */
const NEXT = 1;
const RANKING = 2;

function entryOf({ id, data, chairman }: Group): GroupListEntry {
  return {
    guid: id,
    name: data.GetName(),
    level: data.GetLevel(),
    master_name: chairman?.name ?? '',
    total_member: data.GetTotalMember(),
    icon_id: data.GetIconId(),
    rank: data.GetRank(),
    ticket: data.GetTotalTicket(),
  };
}

/** Batches that players have seen, so that the next one brings others. */
const turns = new WeakMap<Player, number>();

/** Groups that would take a player: those of players first, then the nearest. */
function offersFor(player: Player, isNext: boolean): Group[] {
  const { world, data } = player;
  const block = data.GetCurJieQu();
  const distance = (group: Group): number => Math.abs((group.chairman?.block ?? 0) - block);
  const open = allGroups(world)
    .filter((group) => group.hasRoom && block >= leastBlock(group))
    .map((group) => ({ group, strange: group.players.length ? 0 : 1, far: distance(group) }))
    .sort((one, other) => one.strange - other.strange || one.far - other.far);
  const turn = isNext ? (turns.get(player) ?? 0) + 1 : 0;
  turns.set(player, turn);
  return Array.from({ length: Math.min(OFFERED, open.length) }, (_, place) => open[(turn * OFFERED + place) % open.length].group);
}

/** Lists of groups, to join or by rank. The town founds its own before anybody sees one. */
export const groupLists: Rules = {
  jituan_get_list(player, { typ, page }) {
    const { world } = player;
    if (foundTown(world)) rankGroups(world);
    const byRank = (): Group[] =>
      [...allGroups(world)].sort((one, other) => (one.data.GetRank() || Infinity) - (other.data.GetRank() || Infinity)).slice(0, LISTED);
    player.tell(GROUPS_LISTED, (typ === RANKING ? byRank() : offersFor(player, typ === NEXT)).map(entryOf), { typ, page });
  },

  jituan_search(player, { id, name }) {
    const { world } = player;
    foundTown(world);
    const isMeant = ({ data }: Group): boolean => (id ? data.GetCodeId() === id : !!name && EnumToString.getAllName(data.GetName()).includes(name));
    player.tell(GROUPS_FOUND, allGroups(world).filter(isMeant).slice(0, LISTED).map(entryOf), { id, name });
  },
};
