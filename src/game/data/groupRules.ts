/** How many pages a member may ask for, by the quality of the contract: from 3 on. */
const PAGES = [4, 3, 2, 1];

/** The pages that a request for a contract of this quality brings. */
export const pagesNeeded = (quality: number): number => PAGES[quality - 3] ?? 1;
