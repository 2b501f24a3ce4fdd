import type { DoorRules, Rules } from '../Rules';
import type { Session } from '../Session';
import { career } from './career';
import { clientdata } from './clientdata';
import { command } from './command';
import { door } from './door';
import { film } from './film';
import { filmCards } from './filmCards';
import { filmIncome } from './filmIncome';
import { guide } from './guide';
import { money } from './money';
import { quests } from './quests';
import { shop } from './shop';
import { stars } from './stars';

/** One table a feature. */
const features: Rules[] = [career, clientdata, command, film, filmCards, filmIncome, guide, money, quests, shop, stars];

const rules: { [name: string]: ((player: never, request: never) => void) | undefined } = {};
for (const feature of features) {
  for (const [name, rule] of Object.entries(feature)) {
    if (rules[name]) throw new Error(`Two rules answer ${name}.`);
    rules[name] = rule;
  }
}

/** Does what a client asks for, if there is a rule for it and the client may ask. */
export function answer(session: Session, name: string, request: object): void {
  const open = door[name as keyof DoorRules];
  if (open) open(session, request as never);
  else if (session.player) rules[name]?.(session.player as never, request as never);
}
