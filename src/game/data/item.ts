/** Things and money by what they are: for tables, rules and pages. Those of stars, scripts and lessons follow from their numbers. */
export const item = {
  diamonds: 1, dollars: 2, experience: 3, filmCard: 4, promotion: 5, loudspeaker: 6, searchTicket: 7, fame: 8, points: 9,
  chest1: 10, chest2: 11, chest3: 12, chest4: 13, inspiration: 14, letter: 15, ink: 16, favour: 17, gigInvitation: 18, activity: 19, luckyCoin: 20,
  marketTicket: 50, wheelCoin: 51, drawTicket: 53, tenDrawTicket: 54, gigRefresh: 55, expectation: 56, dollarsByBlock: 60,
  /** What themed events collect. */
  popcorn: 61, filmStub: 62, balloon: 63, cake: 64,
  /** What the company builds with. */
  brick: 71, steel: 72, glass: 73, marble: 74, blueprint: 75,
  arcadeTicket: 90, freeze: 92, shotgun: 93, expectationBooster: 94, groupShares: 95, renown: 96, cheque: 97, superRenown: 98, hype: 99, seats: 100, veteran: 101,
  carPart: 1010, carEngine: 1011, carWheel: 1012, carLeather: 1013, coatings: 1017, friendship: 1039, intimacy: 1040, cooperation: 1041, starVoucher: 1043, prestige: 1044, luckyCharm: 1045,
} as const;

/** The card with which a star is signed at once. */
export const starCard = (star: number) => star + 103;
/** The contract pages (shards) of a star: enough of them sign the star. */
export const contract = (star: number) => star + 303;
/** The script as a thing one can win. */
export const scriptItem = (script: number) => script + 504;
/** What stars learn from, for each of the five attributes in four qualities, 2 to 5. */
export const lesson = (attribute: number, quality: number) => 21 + 5 * (quality - 2) + attribute;
/** What an exhibit of the collection room looks like in a bag. */
export const exhibitItem = (exhibit: number) => 700 + exhibit;
/** Packs that open into the drop of the same number. */
export const pack = (n: number) => 800 + n;
