/*
 * Gathers the request rules and the hooks of the modules beside it into one department.
 */
import type { Department } from '../hooks';
import { chat } from './chat';
import { cooperation, cooperationHooks } from './cooperation';
import { friendHooks, friends } from './friends';
import { keepLetters } from './letters';
import { mail } from './mail';
import { newsHooks } from './news';
import { social, socialHooks } from './social';
import { talkHooks, talks } from './talks';
import { townTalkHooks } from './townTalk';
import { visitorHooks } from './visitors';

/**
 * A module may bring rules, hooks or both; keepLetters is a bare function, so it is wrapped here
 * as an enter hook.
 */
export const peopleDepartment: Department = {
  rules: [chat, cooperation, friends, mail, social, talks],
  hooks: [{ enter: keepLetters }, cooperationHooks, friendHooks, newsHooks, socialHooks, talkHooks, townTalkHooks, visitorHooks],
};
