import { Slots } from '../Slots';

/* The stars of a player, one record a star: record i belongs to star i + 1. */

export const slots = new Slots('STAR');
/** Integer slots a star. */ export const MAX_STAR_INI = 50;
/** Text slots a star. */ export const MAX_STAR_STR = 5;
const star = slots.records(MAX_STAR_INI, MAX_STAR_STR);

/** Star id; 0 or 1 = not signed. */ export const STAR_INT_STAR_ID = star.u32(0);
/** STATE_TYPE_REST, WORK or HIDE. */ export const STAR_INT_STAR_STATE = star.u32(1);
/** Advancement stage. */ export const STAR_INT_STAR_STAGE = star.u32(2);
/** Level. */ export const STAR_INT_STAR_LV = star.u32(3);
/** Shards held. */ export const STAR_INT_STAR_DEBRIS = star.u32(4);
/** Attribute 0. */ export const STAR_INT_STAR_ATTR_SCENE = star.f32(5);
/** Attribute 1. */ export const STAR_INT_STAR_ATTR_PLOT = star.f32(6);
/** Attribute 2. */ export const STAR_INT_STAR_ATTR_PLAY = star.f32(7);
/** Attribute 3. */ export const STAR_INT_STAR_ATTR_ART = star.f32(8);
/** Attribute 4. */ export const STAR_INT_STAR_ATTR_LAUGH = star.f32(9);
/** Course 0. */ export const STAR_INT_STAR_COURSE_JPTS = star.u32(10);
/** Course 1. */ export const STAR_INT_STAR_COURSE_KTSJ = star.u32(11);
/** Course 2. */ export const STAR_INT_STAR_COURSE_MBJC = star.u32(12);
/** Course 3. */ export const STAR_INT_STAR_COURSE_SRXL = star.u32(13);
/** Course 4. */ export const STAR_INT_STAR_COURSE_QJJX = star.u32(14);
/** Course 5. */ export const STAR_INT_STAR_COURSE_JZXQ = star.u32(15);
/** Level of skill 1. */ export const STAR_INT_STAR_SPELL1 = star.u32(16);
/** Level of skill 2; unused. */ export const STAR_INT_STAR_SPELL2 = star.u32(17);
/** Awards won. */ export const STAR_INT_STAR_PRIZE_COUNT = star.u32(18);
/** Films played in. */ export const STAR_INT_STAR_PLAY_COUNT = star.u32(19);
/** Flags. */ export const STAR_INT_STAR_BIT = star.bits(20, 32, [
  'StarFirstName', // free first naming used
  'JoinFilmFest', // entered in the film festival
  'StarTour', // away on tour
]);
/** Level row of the star's car; 0 = no car. */ export const STAR_INT_STAR_MOUNT_LEVEL_ID = star.u32(21);
/** Car stage. */ export const STAR_INT_STAR_MOUNT_STAGE = star.u32(22);
/** Car skins owned: skin − 1. */ export const STAR_INT_STAR_MOUNT_SKIN_FLAG = star.bits(23, 32);
export const STAR_INT_BYTE0 = star.bytes(24, [
  'StarUseMountSkin', // car skin in use
]);
/** Car attribute bonus. */ export const STAR_INT_STAR_MOUNT_ATTR = star.u32(25);
export const STAR_INT_UINT0 = star.halves(26, [
  'StarFriendlyLv', // likability level
  'StarBadgeLv', // badge level
]);

/** Name the player gave. */ export const STAR_STR_STAR_NAME = star.text(0);

/** Attribute. */ export const ATTR_TYPE_SCENE = 0;
/** Attribute. */ export const ATTR_TYPE_PLOT = 1;
/** Attribute. */ export const ATTR_TYPE_PLAY = 2;
/** Attribute. */ export const ATTR_TYPE_ART = 3;
/** Attribute. */ export const ATTR_TYPE_LAUGH = 4;
/** Attributes. */ export const MAX_ATTR_TYPE = 5;

/** Resting. */ export const STATE_TYPE_REST = 0;
/** Working. */ export const STATE_TYPE_WORK = 1;
/** Shelved. */ export const STATE_TYPE_HIDE = 2;
/** States. */ export const MAX_STATE_TYPE = 3;

/** Training course. */ export const COURSE_TYPE_JPTS = 0;
/** Training course. */ export const COURSE_TYPE_KTSJ = 1;
/** Training course. */ export const COURSE_TYPE_MBJC = 2;
/** Training course. */ export const COURSE_TYPE_SRXL = 3;
/** Training course. */ export const COURSE_TYPE_CJJX = 4;
/** Training course. */ export const COURSE_TYPE_JZXQ = 5;
/** Courses. */ export const MAX_COURSE_TYPE = 6;

/** First skill. */ export const SPELL_TYPE_1 = 0;
/** Second skill. */ export const SPELL_TYPE_2 = 1;
/** Skills. */ export const MAX_SPELL_TYPE = 2;
