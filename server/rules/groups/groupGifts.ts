import type { DonorInfo, DonorInfoList } from '../../../src/game/data/groups/groupRecords';
import { pagesNeeded } from '../../../src/game/data/groups/groupRules';
import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import { canBeCollected } from '../../../src/game/data/star/starRules';
import { Template } from '../../../src/game/data/Template';
import { GROUP_ITEM_GIVEN } from '../../../src/hanlder/results';
import { lot } from '../../../src/utils/lot';
import { MathU } from '../../../src/utils/MathU';
import { beginOfDay, gameDay } from '../../calendar';
import type { Group } from './Group';
import { allGroups, findGroup } from './membership';
import { post } from '../people/letters';
import { personFrom, type Person } from '../../people';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { World } from '../../World';
import { recall } from '../days';
import { needGroup } from './groupNeeds';
import type { Hooks } from '../hooks';
import { countOf, give, pay } from '../items';
import { isSigned } from '../star/starRecords';

/** Shares for a page, by the quality of the contract: from 3 on. */
const THANKS = [60, 120, 300, 800];
const FIRST_QUALITY = 3;
/** Seconds from one page that somebody made up gives to a player to the next. */
const PATIENCE = [3600, 3 * 3600] as const;
/** So many things a made-up member asks for each day. */
const REQUESTS = 3;
/** Hours into the day, which begins in the evening, before all requests but the first. */
const FIRST_HOUR = 10;
/** Hours within which those come. */
const HOURS = 12;
/** Hours into the day of the first request. */
const SOON = 0.25;
const HOUR = 3600;
/** Seconds between two looks at what was asked for. */
const LOOK = 60;

const qualityOf = (contract: number): number => Template.getItemTempById(contract)!.quality;
const donorsOf = ({ data }: Group, place: number): DonorInfoList => readRecord<DonorInfoList>(data.GetMemberDonorInfo(place)) ?? [];

/** Whether a member still wants a page, and somebody has given none yet. */
function canTake(group: Group, place: number, giver: string): boolean {
  const contract = group.data.GetMemberRequestId(place);
  return (
    contract > 0 && group.data.GetMemberAcceptCount(place) < pagesNeeded(qualityOf(contract)) && !donorsOf(group, place).some(({ guid }) => guid === giver)
  );
}

function ask({ data }: Group, place: number, contract: number): void {
  data.SetMemberRequestId(place, contract);
  data.SetMemberAcceptCount(place, 0);
  // An empty list would look as if somebody had given something.
  data.SetMemberDonorInfo(place, '');
}

/** Hands a page to a member. */
function hand(group: Group, place: number, { guid, name, head, level }: Person): void {
  const { data, world } = group;
  const donor: DonorInfo = { guid, name, head, lv: level };
  data.SetMemberAcceptCount(place, data.GetMemberAcceptCount(place) + 1);
  data.SetMemberDonorInfo(place, JSON.stringify([...donorsOf(group, place), donor]));
  const player = world.find(data.GetMemberGuid(place));
  if (player) give(player, [data.GetMemberRequestId(place), 1]);
}

/** Members ask each other for pages of contracts, and give them. */
export const groupGifts: Rules = {
  jituan_please_give(player, { id }) {
    const { group, place } = needGroup(player);
    const star = Template.data.tb_star.find(({ article }) => article === id);
    if (!star || !canBeCollected(star.id) || !(isSigned(player, star.id) || countOf(player, id)) || group.data.GetMemberRequestId(place)) throw new Refusal();
    ask(group, place, id);
    const { world, id: guid } = player;
    const pages = pagesNeeded(qualityOf(id));
    // All of them come before the day ends, and the request with it.
    const most = Math.floor((beginOfDay(world, gameDay(world) + 1) - world.seconds) / pages);
    const gifts = (group.notes.gifts ??= []);
    for (let page = 0, at = world.seconds; page < pages; page++) gifts.push({ guid, at: (at += Math.min(most, MathU.randomRange(...PATIENCE))) });
  },

  jituan_donor(player, { index, count }) {
    const { group, place } = needGroup(player);
    if (index === place || count !== 1 || !group.memberAt(index) || !canTake(group, index, player.id)) throw new Refusal();
    const contract = group.data.GetMemberRequestId(index);
    pay(player, [contract, 1]);
    hand(group, index, personFrom(player));
    player.tell(GROUP_ITEM_GIVEN, give(player, [item.groupShares, THANKS[qualityOf(contract) - FIRST_QUALITY]]));
  },
};

// ---- Those who are made up --------------------------------------------------------------------------------------------------

const madeUp = (group: Group): number[] => group.places.filter((place) => group.memberAt(place)?.made);

/** Lets made-up members ask for what players could give, each at their hour. */
function askAround(group: Group): void {
  const { world, data, id, players } = group;
  if (!players.length) return;
  const day = gameDay(world);
  const hours = (world.seconds - beginOfDay(world, day)) / HOUR;
  const due = Array.from({ length: REQUESTS }, (_, turn) => (turn ? FIRST_HOUR + HOURS * lot('request', id, day, turn) : SOON)).filter(
    (hour) => hour <= hours,
  ).length;
  const people = madeUp(group);
  const silent = people.filter((place) => !data.GetMemberRequestId(place));
  if (due <= people.length - silent.length || !silent.length) return;
  const wanted = Template.data.tb_star.filter((star) => players.some((player) => isSigned(player, star.id) && countOf(player, star.article)));
  if (wanted.length) ask(group, MathU.oneOf(silent), MathU.oneOf(wanted).article);
}

/** Pages on their way in saves of earlier versions lie among the plans of the world: the groups take them over. */
export function takeOverGifts(world: World): void {
  for (const { at, data } of recall<{ group: string; guid: string; day: number }>(world, 'groupGift')) {
    const notes = findGroup(world, data.group)?.notes;
    if (notes?.day === data.day) (notes.gifts ??= []).push({ guid: data.guid, at });
  }
}

/** Lets made-up members help players with the pages that are due. */
function bringGifts(group: Group): void {
  const { notes, world } = group;
  const due = notes.gifts?.filter(({ at }) => at <= world.seconds) ?? [];
  if (!due.length) return;
  notes.gifts = notes.gifts!.filter((gift) => !due.includes(gift));
  for (const { guid } of due) {
    const place = group.placeOf(guid);
    const giver =
      place < 0
        ? undefined
        : madeUp(group)
            .map((other) => group.memberAt(other)!)
            .find((person) => canTake(group, place, person.guid));
    if (giver) hand(group, place, giver);
  }
}

/** Sends players the pages that were due before the day ended, while nobody was there. */
export function sendGifts(group: Group): void {
  const { data, notes, players } = group;
  for (const player of players) {
    const place = group.placeOf(player.id);
    const contract = data.GetMemberRequestId(place);
    const due = notes.gifts?.filter(({ guid }) => guid === player.id).length ?? 0;
    // Nobody gives a second one.
    const givers = madeUp(group).filter((other) => canTake(group, place, group.memberAt(other)!.guid)).length;
    const pages = givers && Math.min(due, givers, pagesNeeded(qualityOf(contract)) - data.GetMemberAcceptCount(place));
    if (pages) post(player, { title: '合同页送到', text: '你在集团里求的合同页，大家都帮你凑好啦！', goods: [contract, pages] });
  }
  notes.gifts = [];
}

export const groupGiftHooks: Hooks = {
  beats: [
    {
      every: LOOK,
      run(world) {
        takeOverGifts(world);
        for (const group of allGroups(world)) {
          askAround(group);
          bringGifts(group);
        }
      },
    },
  ],
};
