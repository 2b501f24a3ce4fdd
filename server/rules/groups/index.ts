/*
 * Bundles the rules and hooks of the groups feature into one department, which
 * server/rules/index.ts merges into its shared tables; a request name that another rule already
 * answers throws there.
 */
import type { Department } from '../hooks';
import { groupDayHooks } from './groupDays';
import { groupFolkHooks } from './groupFolk';
import { groupGiftHooks, groupGifts } from './groupGifts';
import { groupInvestment } from './groupInvestment';
import { groupLists } from './groupLists';
import { groupNames } from './groupNames';
import { groupScience } from './groupScience';
import { groupShop, groupShopHooks } from './groupShop';
import { groupTaskHooks, groupTasks } from './groupTasks';
import { groups } from './groups';

/**
 * Within tell, these hooks run in the order listed.
 */
export const groupsDepartment: Department = {
  rules: [groups, groupGifts, groupInvestment, groupLists, groupNames, groupScience, groupShop, groupTasks],
  hooks: [groupDayHooks, groupFolkHooks, groupGiftHooks, groupShopHooks, groupTaskHooks],
};
