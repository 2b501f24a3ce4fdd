import { item } from '../../../content/tables/ids';

/** What a code brings that somebody types, as pairs of item and count. They stand here because all tables travel to the client. */
export const giftCodes: { readonly [code: string]: { goods: readonly number[]; developers?: true } | undefined } = {
  VELMORA666: { goods: [item.diamonds, 66, item.drawTicket, 1, item.dollarsByBlock, 20] },
  CLAPPER: { goods: [item.diamonds, 1000, item.drawTicket, 10, item.searchTicket, 10], developers: true },
};
