/*
 * Gathers the requests and hooks of the separate event modules into one department, so that they
 * can be registered together.
 */
import type { Department } from '../hooks';
import { eventShopHooks, eventShops } from './eventShops';
import { eventWheelHooks, eventWheels } from './eventWheels';
import { filmChallenge, filmChallengeHooks } from './filmChallenge';
import { rechargeEvent, rechargeEventHooks } from './rechargeEvent';
import { starChart, starChartHooks } from './starChart';
import { themedEventHooks, themedEvents } from './themedEvents';

/**
 * Rules answer players' requests, while hooks follow entries, day turns and purchases; a module
 * that needs both has to stand in both lists.
 */
export const eventDepartment: Department = {
  rules: [rechargeEvent, themedEvents, eventWheels, filmChallenge, eventShops, starChart],
  // Events begin before their wheels are asked what they hold.
  hooks: [rechargeEventHooks, themedEventHooks, eventWheelHooks, filmChallengeHooks, eventShopHooks, starChartHooks],
};
