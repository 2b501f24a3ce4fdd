import { EnumToString } from '../../../src/game/data/EnumToString';
import type { FilmHelpInfo } from '../../../src/game/data/film/filmRecords';
import { guideSteps } from '../../../src/game/data/guide/guideSteps';
import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import type { GuestRecord } from '../../../src/game/data/people/socialRecords';
import { intimacyRow } from '../../../src/game/data/people/socialRules';
import { FRIEND_BIT_GET } from '../../../src/game/object/slots/social';
import { HtmlFormat } from '../../../src/utils/HtmlFormat';
import { lot } from '../../../src/utils/lot';
import { addFriendRequest, applicantAt, bondOf, friendAt, friendsOf, setFlag } from './bonds';
import { beginOfDay, DAY, gameDay, since } from '../../calendar';
import { post } from './letters';
import { near, personFrom, personOf, type Person } from '../../people';
import type { Player } from '../../Player';
import { hasAsked } from './friends';
import type { Hooks } from '../hooks';
import { payDay } from '../periods';

/* The town comes to a player: would-be friends, gifts, letters. */

const MINUTE = 60;
/** Seconds after the tutorial at which the first two ask for friendship. Later somebody does every day, as long as there are few friends. */
const FIRST = [10 * MINUTE, 40 * MINUTE];
const FEW = 8;
/** Part of the made-up friends who give something on a day. */
const GENEROUS = 0.8;
/** Part of them who film with the guest star. */
const FILMING = 0.4;
/** Seconds after which the town writes to somebody new. */
const WELCOME = 30 * MINUTE;
const NEIGHBOURS = 12;
/** So many days are remembered. */
const MEMORY = 7;

interface Givers {
  day: number;
  from: string[];
}
interface Visits {
  /** When the tutorial was over, in seconds. */
  free: number;
  /** How many have asked for friendship, and the last day on which somebody did. */
  asked: number;
  day: number;
  welcomed: boolean;
  /** Who has given something today, and on days that come again if the clock is ahead. */
  gifts: Givers;
  before?: Givers[];
  /** The last day on which somebody thanked for the guest star. */
  thanks: number;
}

/** Whether the moment of the day has come at which something happens to two people. */
const isTime = ({ world, id }: Player, what: string, guid: string, day: number): boolean =>
  world.seconds >= beginOfDay(world, day) + lot(what, guid, id, day) * (DAY - MINUTE);

function askForFriendship(player: Player, visits: Visits): void {
  const { world, data } = player;
  const day = gameDay(world);
  const isDue =
    visits.asked < FIRST.length
      ? since(world, visits.free) >= FIRST[visits.asked]
      : visits.day !== day && friendsOf(player).length < FEW && isTime(player, 'asks', '', day);
  if (!isDue) return;
  const stranger = near(world, data.GetCurJieQu(), NEIGHBOURS, { without: friendsOf(player) }).find(
    (person) => applicantAt(player, person.guid) < 0 && !hasAsked(player, person),
  );
  if (stranger) addFriendRequest(player, stranger);
  visits.asked++;
  visits.day = day;
}

function bringGifts(player: Player, visits: Visits): void {
  const { world, id } = player;
  const day = gameDay(world);
  if (visits.gifts.day !== day) {
    const known = [visits.gifts, ...(visits.before ?? [])];
    visits.gifts = known.find((givers) => givers.day === day) ?? { day, from: [] };
    visits.before = known.filter((givers) => givers !== visits.gifts).slice(0, MEMORY);
  }
  for (const guid of friendsOf(player)) {
    if (visits.gifts.from.includes(guid) || !personOf(world, guid)?.made || lot('gives', guid, id, day) >= GENEROUS || !isTime(player, 'gift', guid, day))
      continue;
    visits.gifts.from.push(guid);
    setFlag(player, guid, FRIEND_BIT_GET, true);
  }
}

/** Somebody has made a film with the guest star of a player: once a day there is a letter. */
function thank(player: Player, friend: Person, visits: Visits): void {
  const { world, id, data } = player;
  const guest = readRecord<GuestRecord>(data.GetGuestPlayerInfo());
  const day = gameDay(world);
  if (!guest || visits.thanks === day) return;
  visits.thanks = day;
  // The day comes again: the clock was ahead.
  if (!payDay(player, 'thanks', day)) return;
  post(player, {
    title: '客串感谢信',
    text: `你的明星${HtmlFormat.escape(guest.name)}来我的新片客串，观众都看呆了！一点心意，请收下。<br/>——${EnumToString.richName(friend.name)}`,
    goods: intimacyRow(bondOf(world, id, friend.guid).intimacy).kc_award,
  });
}

const visitsOf = ({ world, id }: Player): Visits =>
  world.note<Visits>(`visits ${id}`, { free: 0, asked: 0, day: 0, welcomed: false, gifts: { day: 0, from: [] }, thanks: -1 });

function visit(player: Player): void {
  const { world, data } = player;
  const visits = visitsOf(player);
  if (!visits.welcomed && since(world, data.GetRegTime()) >= WELCOME) {
    visits.welcomed = true;
    post(player, {
      title: '欢迎来到星光大道',
      text: '导演你好！小镇的每块招牌都在等你的名字。送你两个大喇叭和一张星探券，让大家听见你吧！',
      goods: [item.loudspeaker, 2, item.drawTicket, 1],
    });
  }
  if (data.GetNewYinDaoId() < guideSteps.GUID_TYPE_END) return;
  visits.free ||= world.seconds;
  askForFriendship(player, visits);
  bringGifts(player, visits);
  const day = gameDay(world);
  const borrower = friendsOf(player)
    .flatMap((guid) => personOf(world, guid) ?? [])
    .find(({ guid, made }) => made && lot('films', guid, player.id, day) < FILMING && isTime(player, 'film', guid, day));
  if (borrower) thank(player, borrower, visits);
}

export const visitorHooks: Hooks = {
  enter: visit,
  rounds: [{ every: MINUTE / 2, visit }],
  /** Players thank each other, too. */
  film(player) {
    const help = readRecord<FilmHelpInfo>(player.data.GetFilmHelpInfo());
    const lender = help && player.world.find(help.guid);
    if (lender && friendAt(lender, player.id) >= 0) thank(lender, personFrom(player), visitsOf(lender));
  },
};
