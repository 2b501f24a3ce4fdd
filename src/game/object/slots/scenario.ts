import { Slots } from '../Slots';

/* The film scripts of a player, one record a script: record i belongs to script i + 1. */

export const slots = new Slots('SCENARIO');
/** Integer slots a script. */ export const MAX_SCENARIO_INI = 10;
/** Text slots a script. */ export const MAX_SCENARIO_STR = 5;
const scenario = slots.records(MAX_SCENARIO_INI, MAX_SCENARIO_STR);

/** Not 0 = the player holds the script. */ export const SCENARIO_INT_SCENARIO_ID = scenario.u32(0);
export const SCENARIO_INT_SCENARIO_BYTE = scenario.bytes(1, [
  'ScenarioLv', // level; 2 and more = advanced
  'ScenarioQuest1', // progress on goal 1
  'ScenarioQuest2', // progress on goal 2
  'ScenarioQuest3', // progress on goal 3
]);
export const SCENARIO_INT_SCENARIO_BYTE1 = scenario.bytes(2, [
  'NotRandCount', // unused
]);

/** Name; unused. */ export const SCENARIO_STR_SCENARIO_NAME = scenario.text(0);
/** Further information. */ export const SCENARIO_STR_SCENARIO_INFO = scenario.text(1);
/** Score as text. */ export const SCENARIO_STR_SCENARIO_SCORE = scenario.text(2);

/** Ordinary. */ export const TICKET_TYPE_YIBAN = 1;
/** Good. */ export const TICKET_TYPE_YOUXIU = 2;
/** Hit. */ export const TICKET_TYPE_DAMAI = 3;
/** Super hit. */ export const TICKET_TYPE_CHAOMAI = 4;
/** Legendary. */ export const TICKET_TYPE_CHUANQI = 5;
/** Mythical. */ export const TICKET_TYPE_SHENHUA = 6;
