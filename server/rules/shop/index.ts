/*
 * Gathers the rules and hooks of the shop's modules into one department and holds no logic of its
 * own.
 */
import type { Department } from '../hooks';
import { bag } from './bag';
import { bargainHooks, bargains } from './bargains';
import { cardHooks, cards } from './cards';
import { fundHooks, funds } from './funds';
import { giftHooks, gifts } from './gifts';
import { invitationHooks, invitations } from './invitations';
import { money, moneyHooks } from './money';
import { mysteryShop, mysteryShopHooks } from './mysteryShop';
import { offerHooks, offers } from './offers';
import { recharge } from './recharge';
import { shares } from './shares';
import { shop, shopHooks } from './shop';

/**
 * Rules and hooks are listed apart, so a module with both needs an entry in each list; bag,
 * recharge and shares bring rules only.
 */
export const shopDepartment: Department = {
  rules: [bag, bargains, cards, funds, gifts, invitations, money, mysteryShop, offers, recharge, shares, shop],
  hooks: [bargainHooks, cardHooks, fundHooks, giftHooks, invitationHooks, moneyHooks, mysteryShopHooks, offerHooks, shopHooks],
};
