import { BATTLE_DAYS, MATCHING_HOUR } from '../../../src/game/data/groups/groupRules';
import { GlobalDef } from '../../../src/game/object/GlobalDef';
import { DAY } from '../../calendar';
import type { Group } from '../groups/Group';
import { allGroups } from '../groups/membership';
import type { World } from '../../World';
import { enterFilm, enterFolk, battleLineUpOf } from './groupEntrants';
import { battleRanking, fightBattles } from './groupFights';
import { enemyOf, matchGroups, watchRivals, weighRival } from './groupMatches';
import type { Hooks } from '../hooks';

/* Three evenings a week groups fight each other: matched in the morning, decided in the evening. */

const { JITUANFIGHT_TYPE_PIPEI: ENTRY, JITUANFIGHT_TYPE_FIGHT: PREPARATION, JITUANFIGHT_TYPE_KONGDANG: PAUSE } = GlobalDef;
/** When each phase ends, on a day of battle. */
const ENDS: { [phase: number]: [hour: number, minute: number] } = { [ENTRY]: [20, 0], [PREPARATION]: [20, 30], [PAUSE]: [MATCHING_HOUR, 0] };
/** No phase lasts longer. */
const LONGEST = 4 * DAY;
/** Seconds between two looks at the clock, and at what the rivals do. */
const LOOK = 5;

const shared = (world: World) => world.object('globalobject', 'global');

/** Whether a group has a rival, and still gets ready. */
export const isOpen = (group: Group): boolean => shared(group.world).GetJiTuanFightState() === ENTRY && !!enemyOf(group);

/** When a phase that began then ends. */
function endOf(phase: number, begin: number): number {
  const [hour, minute] = ENDS[phase];
  const end = new Date(begin * 1000);
  end.setHours(hour, minute, 0, 0);
  while (end.getTime() <= begin * 1000 || !BATTLE_DAYS.includes(end.getDay())) end.setDate(end.getDate() + 1);
  return end.getTime() / 1000;
}

/** Goes on to the next phase, which began at a time in seconds. */
export function nextPhase(world: World, at = world.seconds): void {
  const state = shared(world);
  const phase = state.GetJiTuanFightState();
  const next = phase === ENTRY ? PREPARATION : phase === PREPARATION ? PAUSE : ENTRY;
  if (next === ENTRY) matchGroups(world, ++battleRanking(world).count);
  if (next === PREPARATION) {
    for (const group of allGroups(world).filter((one) => one.players.length && enemyOf(one))) {
      enterFolk(group);
      weighRival(group);
    }
  }
  if (next === PAUSE) fightBattles(world, at);
  state.SetJiTuanFightState(next);
  state.SetJiTuanFightTime(endOf(next, at));
}

/** Enters the best films of players who had no chance to do it themselves. */
function enterSleepers(world: World): void {
  for (const group of allGroups(world))
    if (enemyOf(group)) for (const { id } of group.players) if (!battleLineUpOf(group).includes(group.placeOf(id))) enterFilm(group, group.placeOf(id));
}

/** Keeps up with the clock. A battle that was due while nobody played is decided now, with everybody's best film if nobody knew of it; of several such days only the last counts. */
function keepPhase(world: World): void {
  const state = shared(world);
  const end = (): number => state.GetJiTuanFightTime();
  if (!end() || end() - world.seconds > LONGEST) {
    state.SetJiTuanFightState(PAUSE);
    state.SetJiTuanFightTime(endOf(PAUSE, world.seconds - DAY));
  }
  while (end() <= world.seconds) {
    const isOver = (begin: number): boolean => state.GetJiTuanFightState() === PAUSE && endOf(PREPARATION, begin) <= world.seconds;
    const isMissed = isOver(end());
    if (isMissed && isOver(endOf(PAUSE, end()))) state.SetJiTuanFightTime(endOf(PAUSE, end()));
    else {
      nextPhase(world, end());
      if (isMissed) enterSleepers(world);
    }
  }
}

export const groupPhaseHooks: Hooks = {
  beats: [
    {
      every: LOOK,
      run(world) {
        keepPhase(world);
        if (shared(world).GetJiTuanFightState() === ENTRY) watchRivals(world);
      },
    },
  ],
};
