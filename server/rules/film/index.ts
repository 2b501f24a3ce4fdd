/*
 * Joins the rules and hooks of films, film cards, guests and income into one department for the
 * server.
 */
import type { Department } from '../hooks';
import { film, filmHooks } from './film';
import { filmCardHooks, filmCards } from './filmCards';
import { filmGuestHooks, filmGuests } from './filmGuests';
import { filmIncome, filmIncomeHooks } from './filmIncome';

export const filmDepartment: Department = {
  rules: [film, filmCards, filmGuests, filmIncome],
  hooks: [filmHooks, filmCardHooks, filmGuestHooks, filmIncomeHooks],
};
