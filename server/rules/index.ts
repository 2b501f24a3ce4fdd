import { report } from '../../src/base/report';
import { townHooks } from '../people';
import type { Session } from '../Session';
import { activityDepartment } from './activity';
import { arcadeDepartment } from './arcade';
import { awardsDepartment } from './awards';
import { carDepartment } from './car';
import { careerDepartment } from './career';
import { companyDepartment } from './company';
import { directorDepartment } from './director';
import { eventDepartment } from './event';
import { festivalDepartment } from './festival';
import { filmDepartment } from './film';
import { groupBattleDepartment } from './groupBattle';
import { groupsDepartment } from './groups';
import { guideDepartment } from './guide';
import { loginDepartment } from './login';
import { marketDepartment } from './market';
import { peopleDepartment } from './people';
import { publicityDepartment } from './publicity';
import { questDepartment } from './quest';
import { rankingDepartment } from './ranking';
import { scoutDepartment } from './scout';
import { shopDepartment } from './shop';
import { starDepartment } from './star';
import { door } from './login/door';
import { hooks, type Department } from './hooks';
import type { DoorRules } from './rule';

/** All departments; each lists its own rules and hooks in the index of its folder. */
const departments: Department[] = [
  // First the town knows a film; then others ask how it stands there.
  { hooks: [townHooks] },
  eventDepartment,
  activityDepartment,
  arcadeDepartment,
  awardsDepartment,
  carDepartment,
  careerDepartment,
  companyDepartment,
  directorDepartment,
  festivalDepartment,
  filmDepartment,
  groupBattleDepartment,
  groupsDepartment,
  guideDepartment,
  loginDepartment,
  marketDepartment,
  peopleDepartment,
  publicityDepartment,
  questDepartment,
  rankingDepartment,
  scoutDepartment,
  shopDepartment,
  starDepartment,
];

const rules: { [name: string]: ((player: never, request: never) => void) | undefined } = {};
for (const department of departments) {
  for (const [name, rule] of (department.rules ?? []).flatMap((feature) => Object.entries(feature))) {
    if (rules[name]) throw new Error(`Two rules answer ${name}.`);
    rules[name] = rule;
  }
  hooks.push(...(department.hooks ?? []));
}

/** Requests that say what they are about in another field than the first. */
const kindFields: { [name: string]: string | undefined } = { yunying_huodong_base: 'type' };

/** The rule for one kind of a request that asks for different things. */
function ruleByKind(name: string, request: object) {
  const kind = (request as Record<string, unknown>)[kindFields[name] ?? Object.keys(request)[0]];
  return rules[`${name} ${kind}`];
}

/** Does what a client asks for, if there is a rule for it and the client may ask. */
export function answer(session: Session, name: string, request: object): void {
  const open = door[name as keyof DoorRules];
  if (open) open(session, request as never);
  else {
    const rule = rules[name] ?? ruleByKind(name, request);
    // Where nobody listens it is an error: a test would take it for a refusal.
    if (!rule) (session.world.options.onSilence ?? report)(`No rule answers ${name}; the index.ts of each folder in server/rules lists them.`);
    else if (session.player) rule(session.player as never, request as never);
  }
}
