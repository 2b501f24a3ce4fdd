/*
 * Joins the rules and hooks of cinema chains, gigs and official letters into one department.
 */
import type { Department } from '../hooks';
import { cinemaChainHooks, cinemaChains } from './cinemaChains';
import { gigHooks, gigs } from './gigs';
import { officialLetterHooks, officialLetters } from './officialLetters';

export const publicityDepartment: Department = {
  rules: [cinemaChains, gigs, officialLetters],
  hooks: [cinemaChainHooks, gigHooks, officialLetterHooks],
};
