/*
 * Joins the company's request handlers and hooks into one department for the rest of the server.
 * The rankings bring rules but no hooks, so the second list is one shorter than the first.
 */
import type { Department } from '../hooks';
import { company, companyHooks } from './company';
import { companyRankings } from './companyRankings';
import { council, councilHooks } from './council';
import { production, productionHooks } from './production';
import { productionHelp, productionHelpHooks } from './productionHelp';
import { stockTrading, stockTradingHooks } from './stockTrading';
import { stockHooks, stocks } from './stocks';

export const companyDepartment: Department = {
  rules: [company, companyRankings, council, production, productionHelp, stocks, stockTrading],
  hooks: [companyHooks, councilHooks, productionHooks, productionHelpHooks, stockHooks, stockTradingHooks],
};
