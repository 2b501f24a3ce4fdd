import type { GameApp } from '../../../../GameApp';
import type { Node } from '../../../../engine';
import { guideSteps } from '../../../data/guideSteps';
import type { PageScope } from '../../base/PageScope';

const { GUID_TYPE_11, GUID_TYPE_12, GUID_TYPE_13, GUID_TYPE_14, GUID_TYPE_15 } = guideSteps;

/** What the tutorial waits for on the page of the casting: its own next step, an open list of stars, a star in a role. */
export type CastMoment = 'step' | 'list' | 'cast';

/** What it needs to know of the page. */
export interface CastScreen {
  /** Somebody plays a role already. */
  readonly begun: boolean;
  readonly listOpen: boolean;
  /** The button that opens a role's list, and a star in it. */
  addButton(role: number): Node;
  cell(index: number): Node | null;
}

interface Hint {
  step: number;
  at: CastMoment[];
  when?: (screen: CastScreen) => boolean;
  /** What gets the spotlight, and after how many milliseconds; without it the step is done. */
  light?: (screen: CastScreen) => Node | null;
  delay?: number;
  talk?: true;
}

const begun = ({ begun }: CastScreen): boolean => begun;
const listOpen = ({ listOpen }: CastScreen): boolean => listOpen;

const hints: Hint[] = [
  { step: GUID_TYPE_11, at: ['step'], light: (screen) => screen.addButton(0), delay: 650 },
  { step: GUID_TYPE_11, at: ['list'] },
  { step: GUID_TYPE_12, at: ['step', 'list'], when: listOpen, light: (screen) => screen.cell(0), delay: 400 },
  { step: GUID_TYPE_12, at: ['cast'] },
  { step: GUID_TYPE_13, at: ['step', 'cast'], when: begun, light: (screen) => screen.addButton(1), delay: 400 },
  { step: GUID_TYPE_13, at: ['list'], when: begun },
  { step: GUID_TYPE_14, at: ['step', 'list'], when: begun, talk: true },
  { step: GUID_TYPE_15, at: ['step'], when: listOpen, light: (screen) => screen.cell(1), delay: 400 },
  { step: GUID_TYPE_15, at: ['cast'] },
];

/** Leads a beginner through their first casting. */
export function guideCast({ guideMgr }: GameApp, scope: PageScope, screen: CastScreen, moment: CastMoment): void {
  const present = guideMgr.yindao_id;
  for (const { step, at, when, light, delay = 0, talk } of hints) {
    if (step !== present || !at.includes(moment) || when?.(screen) === false) continue;
    if (talk) guideMgr.updataTalkModel(step);
    else if (!light) guideMgr.addYinDao();
    else {
      scope.after(delay, () => {
        const node = guideMgr.yindao_id === step ? light(screen) : null;
        if (node) guideMgr.openLockMask(node);
      });
    }
  }
}
