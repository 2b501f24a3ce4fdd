import { Slots } from '../Slots';

/* A ranking and the totals of all times. */

export const slots = new Slots('RANK');

export const RANK_INT_RANK_BYTE = slots.bytes(0, [
  'RankJieQu', // city block of the ranking
  'RankPlayer', // players
  'RankGroup', // group
]);
/** Score. */ export const RANK_INT_RANK_SCORE = slots.f64(1, 100);
/** Total score. */ export const RANK_INT_RANK_TOTAL_SCORE = slots.f64(201, 100);
/** Special frame. */ export const RANK_INT_RANK_JIN_BEN = slots.bits(401, 100);

/** Guid. */ export const RANK_STR_RANK_INFO_GUID = slots.text(0, 100);
/** Name. */ export const RANK_STR_RANK_INFO_NAME = slots.text(100, 100);
/** Head picture. */ export const RANK_STR_RANK_INFO_HEAD = slots.text(200, 100);
/** Script. */ export const RANK_STR_RANK_INFO_JU_BEN = slots.text(300, 100);
/** Star. */ export const RANK_STR_RANK_INFO_STAR = slots.text(400, 100);
/** Further information. */ export const RANK_STR_RANK_INFO = slots.text(500, 100);
/** Total ranking: guid. */ export const RANK_STR_RANK_TOTAL_INFO_GUID = slots.text(600, 100);
/** Total ranking: name. */ export const RANK_STR_RANK_TOTAL_INFO_NAME = slots.text(700, 100);
/** Total ranking: head picture. */ export const RANK_STR_RANK_TOTAL_INFO_HEAD = slots.text(800, 100);

/** Films. */ export const RANK_MOVIE = 0;
/** Ranking types. */ export const MAX_RANK_TYPE = 1;
/** Entries. */ export const MAX_RANK_INFO = 100;
/** Players. */ export const MAX_PLAYER = 30;
