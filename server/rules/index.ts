import { townHooks } from '../people';
import type { DoorRules, Rules } from '../Rules';
import type { Session } from '../Session';
import { bag } from './bag';
import { bargainHooks, bargains } from './bargains';
import { activityRoom, activityRoomHooks } from './activityRoom';
import { cheering, cheeringHooks } from './cheering';
import { rankingWeek, rankingWeekHooks } from './rankingWeek';
import { season, seasonHooks } from './season';
import { arcade, arcadeHooks } from './arcade';
import { awardHooks, awards } from './awards';
import { career } from './career';
import { chat } from './chat';
import { cinemaChainHooks, cinemaChains } from './cinemaChains';
import { clientdata } from './clientdata';
import { collection } from './collection';
import { command } from './command';
import { company, companyHooks } from './company';
import { companyRankings } from './companyRankings';
import { cooperation, cooperationHooks } from './cooperation';
import { council, councilHooks } from './council';
import { director, directorHooks } from './director';
import { door } from './door';
import { eveningHooks } from './evening';
import { eventWheelHooks, eventWheels } from './eventWheels';
import { festival, festivalHooks } from './festival';
import { duelHooks, duels } from './duels';
import { film, filmHooks } from './film';
import { filmCardHooks, filmCards } from './filmCards';
import { filmIncome, filmIncomeHooks } from './filmIncome';
import { friendHooks, friends } from './friends';
import { filmChallenge, filmChallengeHooks } from './filmChallenge';
import { filmGuestHooks, filmGuests } from './filmGuests';
import { fundHooks, funds } from './funds';
import { giftHooks, gifts } from './gifts';
import { gigHooks, gigs } from './gigs';
import { groupBattle } from './groupBattle';
import { groupDayHooks } from './groupDays';
import { groupFolkHooks } from './groupFolk';
import { groupGiftHooks, groupGifts } from './groupGifts';
import { groupInvestment } from './groupInvestment';
import { groupLists } from './groupLists';
import { groupNames } from './groupNames';
import { groupPhaseHooks } from './groupPhases';
import { groups } from './groups';
import { groupScience } from './groupScience';
import { groupShop, groupShopHooks } from './groupShop';
import { groupTaskHooks, groupTasks } from './groupTasks';
import { guide } from './guide';
import { hooks, type Hooks } from './hooks';
import { invitationHooks, invitations } from './invitations';
import { mail } from './mail';
import { market, marketHooks } from './market';
import { money, moneyHooks } from './money';
import { mysteryShop, mysteryShopHooks } from './mysteryShop';
import { newsHooks } from './news';
import { offerHooks, offers } from './offers';
import { officialLetters } from './officialLetters';
import { production, productionHooks } from './production';
import { productionHelp, productionHelpHooks } from './productionHelp';
import { progressHooks } from './progress';
import { quests } from './quests';
import { recharge } from './recharge';
import { rechargeEvent, rechargeEventHooks } from './rechargeEvent';
import { rankingHooks, rankings } from './rankings';
import { scoutHooks } from './scouts';
import { shares } from './shares';
import { shop, shopHooks } from './shop';
import { social, socialHooks } from './social';
import { starBadgeHooks, starBadges } from './starBadges';
import { starCarHooks, starCars } from './starCars';
import { stars } from './stars';
import { stockHooks, stocks } from './stocks';
import { stockTrading, stockTradingHooks } from './stockTrading';
import { eventShopHooks, eventShops } from './eventShops';
import { starChart, starChartHooks } from './starChart';
import { starSetHooks, starSets } from './starSets';
import { talkHooks, talks } from './talks';
import { targetHooks, targets } from './targets';
import { tour, tourHooks } from './tour';
import { themedEventHooks, themedEvents } from './themedEvents';
import { townTalkHooks } from './townTalk';
import { visitorHooks } from './visitors';
import { works } from './works';

/** One line a feature: its rules, and what it does by itself. */
const features: [rules: Rules, hooks?: Hooks][] = [
  // First the town knows a film; then others ask how it stands there.
  [{}, townHooks],
  // Events begin before their wheels are asked what they hold.
  [rechargeEvent, rechargeEventHooks],
  [themedEvents, themedEventHooks],
  [eventWheels, eventWheelHooks],
  [bag],
  [bargains, bargainHooks],
  [activityRoom, activityRoomHooks],
  [season, seasonHooks],
  [rankingWeek, rankingWeekHooks],
  [cheering, cheeringHooks],
  [arcade, arcadeHooks],
  [awards, awardHooks],
  [career],
  [chat],
  [cinemaChains, cinemaChainHooks],
  [clientdata],
  [collection],
  [command],
  [company, companyHooks],
  [companyRankings],
  [cooperation, cooperationHooks],
  [council, councilHooks],
  [director, directorHooks],
  [duels, duelHooks],
  [{}, eveningHooks],
  [festival, festivalHooks],
  [film, filmHooks],
  [filmCards, filmCardHooks],
  [filmChallenge, filmChallengeHooks],
  [filmGuests, filmGuestHooks],
  [filmIncome, filmIncomeHooks],
  [friends, friendHooks],
  [funds, fundHooks],
  [gifts, giftHooks],
  [gigs, gigHooks],
  [groups, groupDayHooks],
  [{}, groupFolkHooks],
  [groupBattle, groupPhaseHooks],
  [groupGifts, groupGiftHooks],
  [groupInvestment],
  [groupLists],
  [groupNames],
  [groupScience],
  [groupShop, groupShopHooks],
  [groupTasks, groupTaskHooks],
  [guide],
  [invitations, invitationHooks],
  [mail],
  [market, marketHooks],
  [money, moneyHooks],
  [{}, newsHooks],
  [mysteryShop, mysteryShopHooks],
  [offers, offerHooks],
  [officialLetters],
  [production, productionHooks],
  [productionHelp, productionHelpHooks],
  [quests, progressHooks],
  [recharge],
  [rankings, rankingHooks],
  [shares],
  [shop, shopHooks],
  [social, socialHooks],
  [stars, scoutHooks],
  [starBadges, starBadgeHooks],
  [starCars, starCarHooks],
  [eventShops, eventShopHooks],
  [starChart, starChartHooks],
  [starSets, starSetHooks],
  [stocks, stockHooks],
  [stockTrading, stockTradingHooks],
  [talks, talkHooks],
  [targets, targetHooks],
  [tour, tourHooks],
  [{}, townTalkHooks],
  [{}, visitorHooks],
  [works],
];

const rules: { [name: string]: ((player: never, request: never) => void) | undefined } = {};
for (const [feature, own] of features) {
  for (const [name, rule] of Object.entries(feature)) {
    if (rules[name]) throw new Error(`Two rules answer ${name}.`);
    rules[name] = rule;
  }
  if (own) hooks.push(own);
}

/** Requests that say what they are about in another field than the first. */
const kindFields: { [name: string]: string | undefined } = { yunying_huodong_base: 'type' };

/** The rule for one kind of a request that asks for different things. */
function ruleByKind(name: string, request: object) {
  const kind = (request as Record<string, unknown>)[kindFields[name] ?? Object.keys(request)[0]];
  return rules[`${name} ${kind}`];
}

/** Does what a client asks for, if there is a rule for it and the client may ask. */
export function answer(session: Session, name: string, request: object): void {
  const open = door[name as keyof DoorRules];
  if (open) open(session, request as never);
  else {
    const rule = rules[name] ?? ruleByKind(name, request);
    if (!rule) session.world.options.onSilence?.(`No rule answers ${name}; server/rules/index.ts lists them.`);
    else if (session.player) rule(session.player as never, request as never);
  }
}
