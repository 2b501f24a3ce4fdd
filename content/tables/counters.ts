/* What the game counts of a player's deeds, by the number of the counter. Quests and tasks name it, and the server counts. */

/** For the main quests, from the beginning on. */
export const questCounters = {
  training: 0, advancement: 1, films: 2, hits: 3, experience: 4, reading: 5, searches: 6, draws: 7,
  /** Levels of the company's buildings 0 to 4. */
  office: 8, artists: 9, directors: 10, market: 11, publicity: 12,
  waves: 13, gigs: 14, likability: 15, block: 16, stars: 17, collected: 18, bestTakings: 19, spins: 20, dailyTasks: 21,
  /** Fights of both kinds share one: there is no counter left. */
  duels: 22, contests: 22, letters: 23, investments: 24,
  promotions: 25, production: 26, topLevel: 27, scripts: 28, targets: 29,
} as const;

/** For the tasks of a day; 0 is the day's activity. */
export const dayCounters = { login: 1, films: 2, hits: 3, training: 4, draws: 5, searches: 6, waves: 7, duels: 8, gigs: 9, experience: 10, reading: 11, arcade: 12, likes: 13, gifts: 14, production: 15, promotions: 16, investments: 17, shop: 18 } as const;

/** For the targets of the first week. */
export const weekCounters = { films: 0, hits: 1, training: 2, topLevel: 3, advancement: 4, stars: 5, block: 6, draws: 7, scripts: 8, searches: 9, experience: 10, reading: 11, waves: 12, gigs: 13, building: 14, carStage: 15, likability: 16, bestScore: 17, investments: 18, duelRank: 19, collected: 20, ability: 21, friends: 22, production: 23 } as const;

/** For the tasks of the word-of-mouth season. */
export const seasonCounters = { investments: 0, diamonds: 2, hits: 3, superHits: 4, expectation: 5, fourStars: 6, fiveStars: 7, gigs: 8 } as const;

/** The deed that each task of a cooperation counts, by its row. */
export const cooperationDeeds: { readonly [task: number]: keyof typeof questCounters | keyof typeof dayCounters } = {
  1: 'waves', 2: 'gigs', 3: 'searches', 4: 'training', 5: 'advancement', 6: 'draws', 7: 'arcade', 8: 'experience', 9: 'reading', 10: 'dailyTasks', 11: 'films', 12: 'hits',
};
