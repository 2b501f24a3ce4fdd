import {
  challengeOf,
  challengeOfFilm,
  challengeTicket,
  isChallengeOpen,
  isChallengeWon,
  isLeadReady,
  lentFor,
  lentStar,
  PASSED_ALL,
  PASSED_TODAY,
} from '../../../src/game/data/event/filmChallenge';
import { item } from '../../../src/game/data/item';
import type { FilmScenarioInfo } from '../../../src/game/data/film/filmRecords';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template, type Row } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { BIT_IS_PVE_GIFT_1, BIT_IS_PVE_GIFT_3, BIT_IS_PVE_WIN } from '../../../src/game/object/slots/playerdata';
import { CHALLENGE_GIFT_BOUGHT, CHALLENGE_PASSED } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { Actor } from '../film/filmMaking';
import { ownScript, turnGold } from '../film/filmScripts';
import type { Hooks } from '../hooks';
import { give, giveFinds, pay } from '../items';
import { post } from '../people/letters';

/* The film challenge of the recharge event: a film a day that has to take so much. */

type Challenge = Row<'tb_kf_pve'>;

const GIFTS = 4;

/** The challenge that a player has taken on, while it can be won. */
const present = ({ data, world }: Player): Challenge | null => challengeOf(data, world.seconds);

/** The number of the challenge for which a script is chosen. */
export const challengeFor = (player: Player, script: number): number | undefined => {
  const challenge = present(player);
  return challenge?.juben_id === script ? challenge.id : undefined;
};

/** The star whom the studio lends for a role of the film in hand, as they play. Who was lent when the casting began stays to the end. */
export function lentActor({ data, world }: Player, role: number, star: number): Actor | undefined {
  const challenge = challengeOfFilm(data, world.seconds);
  return challenge && lentFor(challenge, role) === star ? { ...lentStar(challenge, star), skillLevel: 0 } : undefined;
}

/** Holds the day's takings against the target. */
function judge(player: Player): void {
  const challenge = present(player);
  if (challenge) player.data.SetPlayerBit(BIT_IS_PVE_WIN, isChallengeWon(challenge, player.data));
}

/** Ends a challenge; tomorrow there is another one. Returns what it brings. */
function pass(player: Player, { id, juben_id, award }: Challenge): readonly number[] {
  const { data } = player;
  if (!award.length) {
    ownScript(player, Template.getJubenTempById(juben_id)!);
    turnGold(player, juben_id);
  }
  data.SetPveFinishInfo(JSON.stringify(id));
  data.SetPlayerBit(BIT_IS_PVE_WIN, false);
  data.SetPveId(id < Template.data.tb_kf_pve.length ? PASSED_TODAY : PASSED_ALL);
  return award;
}

/** What a film brings that has won, but whose director has not come back until the evening. */
export const challengeLeft = (player: Player): readonly number[] => {
  const challenge = Template.getKf_pveTempById(player.data.GetPveId());
  return challenge && player.data.GetPlayerBit(BIT_IS_PVE_WIN) ? pass(player, challenge) : [];
};

/** Writes to a director whose film has won when its event was about to end, or over. */
function sendLeft(player: Player): void {
  if (!player.data.GetPlayerBit(BIT_IS_PVE_WIN)) return;
  const goods = challengeLeft(player);
  const text = `导演的电影赢下了挑战！${goods.length ? '没来得及领的奖励都在这里。' : '它的剧本已经升为金剧本。'}`;
  post(player, { title: '票房挑战奖励', text, goods });
}

/** The event is over. A film in hand that was begun for its challenge can still win, for no more than it had to take until now. */
export function endChallenge(player: Player): void {
  const { data } = player;
  sendLeft(player);
  const film = readRecord<FilmScenarioInfo>(data.GetFilmScenarioInfo());
  const challenge = Template.getKf_pveTempById(film?.challenge ?? 0);
  if (film && challenge) data.SetFilmScenarioInfo(JSON.stringify({ ...film, ticket: challengeTicket(challenge, data) } satisfies FilmScenarioInfo));
}

/** Judges such a film. */
function judgeLate(player: Player): void {
  const { data } = player;
  const { challenge = 0, ticket } = readRecord<FilmScenarioInfo>(data.GetFilmScenarioInfo()) ?? {};
  const row = Template.getKf_pveTempById(challenge);
  if (!row || challenge !== data.GetPveId() || data.GetTodayTicket() < (ticket ?? row.ticket)) return;
  data.SetPlayerBit(BIT_IS_PVE_WIN, true);
  sendLeft(player);
}

/** Whether the lead makes the film needless. */
function isLeadGreat({ star }: Player, challenge: Challenge): boolean {
  const record = challenge.role_id - 1;
  return isLeadReady(challenge, { level: star.GetStarLv(record), stage: star.GetStarStage(record), fondness: star.GetStarFriendlyLv(record) });
}

export const filmChallenge: Rules = {
  start_pve({ data, world }) {
    if (!isChallengeOpen(data, world.seconds) || data.GetPveId()) throw new Refusal();
    data.SetPveId(1);
  },

  win_pve(player) {
    const { data, world } = player;
    // A great lead passes the first one even before it has begun.
    const challenge = isChallengeOpen(data, world.seconds) && Template.getKf_pveTempById(data.GetPveId() || 1);
    if (!challenge || !(data.GetPlayerBit(BIT_IS_PVE_WIN) || isLeadGreat(player, challenge))) throw new Refusal();
    give(player, pass(player, challenge));
    player.tell(CHALLENGE_PASSED, { id: challenge.id });
  },

  pve_buy_gift(player, { id }) {
    const { data } = player;
    const challenge = present(player);
    if (!challenge || id < 1 || id > GIFTS || data.GetPveGiftByte(id - 1) >= vipRow(data.GetVip()).pve_vip[id - 1]) throw new Refusal();
    pay(player, [item.diamonds, challenge.gift_price[id - 1]]);
    data.SetPveGiftByte(id - 1, data.GetPveGiftByte(id - 1) + 1);
    const mark = BIT_IS_PVE_GIFT_1 + id - 1;
    if (mark <= BIT_IS_PVE_GIFT_3) data.SetPlayerBit(mark, true);
    judge(player);
    player.tell(CHALLENGE_GIFT_BOUGHT, { award: giveFinds(player, challenge[`gift_${id}` as 'gift_1']) });
  },
};

export const filmChallengeHooks: Hooks = {
  film(player, { id }) {
    const challenge = present(player);
    if (!challenge) return judgeLate(player);
    if (challenge.juben_id === id) player.data.SetPveFilmId(id);
    judge(player);
  },
  turns: [
    {
      hour: 21,
      begin({ data }) {
        data.SetPveFilmId(0);
        data.SetPlayerBit(BIT_IS_PVE_WIN, false);
      },
    },
    {
      hour: 0,
      begin({ data }) {
        if (data.GetPveId() !== PASSED_TODAY) return;
        data.SetPveId((readRecord<number>(data.GetPveFinishInfo()) ?? 0) + 1);
        for (let gift = 0; gift < GIFTS; gift++) data.SetPveGiftByte(gift, 0);
        for (let mark = BIT_IS_PVE_GIFT_1; mark <= BIT_IS_PVE_GIFT_3; mark++) data.SetPlayerBit(mark, false);
      },
    },
  ],
};
