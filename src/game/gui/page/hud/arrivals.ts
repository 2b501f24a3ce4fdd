import type { HudUI } from '../../../../ui';
import { systems } from '../../../data/systemRules';

// What comes to the town as a new player goes on: one thing at a time, so that each of them is noticed.

/** Boxes that come with a system. */
export const withSystems = [
  ['box_right', systems.SYS_OPEN_FILM],
  ['box_quest', systems.SYS_OPEN_QUEST],
  ['box_award', systems.SYS_OPEN_QUEST],
  ['box_xiezhu', systems.SYS_OPEN_XIEZHU],
] as const satisfies readonly (readonly [keyof HudUI, number])[];

/** Buttons that come with a film, the tutorial's three counted. Those that are there from the beginning get their red point with it. */
export const withFilms: { readonly [Name in keyof HudUI]?: number } = {
  // Tasks of the day, and free film cards.
  btn_huodong: 4,
  btn_qiri: 5,
  btn_qiye: 5,
  // Only for two days.
  btn_yaoqingma: 6,
  btn_fuli: 7,
  btn_social: 7,
  btn_charge_reward: 8,
  img_vip: 8,
  box_haoli: 9,
  btn_top: 10,
  btn_kb: 11,
  box_filian: 12,
  btn_yueka: 13,
  btn_first: 14,
  btn_licai: 15,
};
