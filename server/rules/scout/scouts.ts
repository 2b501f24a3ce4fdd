import { questCounters } from '../../../content/tables/counters';
import { item } from '../../../src/game/data/item';
import { GREAT, PATIENCE, starOfCard } from '../../../src/game/data/star/starRules';
import { Template } from '../../../src/game/data/Template';
import { DRAWN } from '../../../src/hanlder/results';
import { turnOf, type Recurring } from '../../calendar';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import { useAd } from '../ads';
import { draw, dropsOf, type Lot } from '../drops';
import type { Hooks } from '../hooks';
import { countOf, giveFinds, pay } from '../items';
import { count } from '../quest/progress';
import type { Rules } from '../rule';
import { isSigned } from '../star/starRecords';
import { needPlace } from '../star/stars';
import { needSystem } from '../systems';

/** Row of what scouts bring home. */
const FINDS = 601;
/** Every Monday scouts look for other stars. */
const HOT_STARS: Recurring = { every: 7, from: { weekday: 1 }, days: 7 };
/** The stars of the week are found so many times as easily. */
const HOT = 5;

/** Something that scouts can bring. */
interface Find extends Lot {
  /** Whose card it is; 0 for other things. */
  star: number;
  marks: number;
}

function finds({ world }: Player): Find[] {
  const hot = Template.getHot_starTempById(world.object('globalobject', 'global').GetHotStarProId())?.round ?? [];
  return dropsOf(FINDS).map(({ item, count, weight }) => {
    const star = starOfCard(item);
    return { item, count, star: star?.id ?? 0, weight: hot.includes(item) ? HOT * weight : weight, marks: star?.stars ?? 0 };
  });
}

function find(player: Player, all: readonly Find[], first: boolean): number[] {
  const { data } = player;
  const waited = data.GetNotFiveStarCount();
  const strangers = first ? all.filter(({ star }) => star && !isSigned(player, star)) : [];
  const found = draw(strangers.length ? strangers : waited + 1 >= PATIENCE ? all.filter(({ marks }) => marks >= GREAT) : all);
  data.SetNotFiveStarCount(found.marks >= GREAT ? 0 : Math.min(PATIENCE - 1, waited + 1));
  return giveFinds(player, [found.item, found.count]);
}

/** Sends scouts out who bring something home. A player's very first one brings somebody new. */
function sendScouts(player: Player, scouts: number): void {
  const all = finds(player);
  const beginner = !player.data.GetZhuXianVal(questCounters.draws);
  const found = Array.from({ length: scouts }, (_, turn) => find(player, all, beginner && !turn)).flat();
  count(player, 'draws', scouts);
  player.tell(DRAWN, found);
}

function needScouts(player: Player): void {
  needSystem(player, 'SYS_OPEN_XINGTAN');
  needPlace(player);
}

export const scouts: Rules = {
  /** For a ticket or, without one, for diamonds: one scout, or ten with type 1. */
  zhaomu_star(player, { type }) {
    needScouts(player);
    if (type > 1) throw new Refusal();
    const ticket = type ? item.tenDrawTicket : item.drawTicket;
    pay(player, countOf(player, ticket) ? [ticket, 1] : [item.diamonds, Template.getConfigTempById(1).lottery[type]]);
    sendScouts(player, type ? 10 : 1);
  },

  /** One draw a day is free. */
  'ad_award 3'(player) {
    needScouts(player);
    useAd(player, 3);
    sendScouts(player, 1);
  },
};

export const scoutHooks: Hooks = {
  beats: [
    {
      every: 60,
      run(world) {
        const { round } = turnOf(world, HOT_STARS);
        world.object('globalobject', 'global').SetHotStarProId(1 + (round % Template.data.tb_hot_star.length));
      },
    },
  ],
};
