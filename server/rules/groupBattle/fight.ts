import type {
  GroupFightData,
  GroupFightMember,
  GroupFightQueueEntry,
  GroupFightRound,
  GroupFightSide,
} from '../../../src/game/data/groupBattle/groupBattleRecords';

/* How films fight for their groups. Nothing here hangs on luck: whoever has more and orders it well wins. */

/** Wins in a row after which a film makes room for the next. */
const STREAK = 3;
/** The part of the weaker film's takings that the stronger one loses. */
const TOLL = 0.5;
export const POINTS = { entry: 100, film: 100, victory: 300 };

/** A group that goes into the battle: its films in their order, with its bonus. */
export interface Fighters extends Pick<GroupFightSide, 'name' | 'lv' | 'icon_id'> {
  films: GroupFightQueueEntry[];
  /** Uses of the three tools. The third lets so many films stay for a fourth duel. */
  tools: number[];
}

/** A side as the battle goes on. */
class Side {
  private place = 0;
  private left: number;
  private wins = 0;
  private charges: number;
  /** Films of the other side that it has beaten. */
  beaten = 0;

  constructor(private readonly fighters: Fighters) {
    this.left = fighters.films[0]?.ticket ?? 0;
    this.charges = fighters.tools[2];
  }

  get power(): [left: number, full: number] {
    return [this.left, this.fighters.films[this.place]?.ticket ?? 0];
  }

  get isBeaten(): boolean {
    return this.place >= this.fighters.films.length;
  }

  /** What the film on the stage comes out of a duel with. */
  fight(win: boolean, loss: number): GroupFightMember {
    const { films } = this.fighters;
    const { guid, juben_id, jinben, ticket: max_ticket } = films[this.place];
    const ticket = this.left;
    this.left -= loss;
    this.wins = win ? this.wins + 1 : 0;
    if (win) this.beaten++;
    const win_count = this.wins;
    // The last film of a side stays as long as it can.
    const isTired = win && win_count >= STREAK && this.place < films.length - 1;
    const use_skill = isTired && win_count === STREAK && this.charges > 0;
    if (use_skill) this.charges--;
    if (!win || (isTired && !use_skill)) this.next();
    return { guid, juben_id, jinben, ticket, max_ticket, sub_ticket: loss, win, win_count, use_skill };
  }

  result(win: boolean): GroupFightSide {
    const { films, tools, name, lv, icon_id } = this.fighters;
    const jifen = POINTS.entry + POINTS.film * this.beaten + (win ? POINTS.victory : 0);
    return { name, lv, icon_id, ticket: films.reduce((sum, { ticket }) => sum + ticket, 0), fight_list: films, skill_num: tools, win: win ? 1 : 0, jifen };
  }

  private next(): void {
    this.place++;
    this.wins = 0;
    this.left = this.fighters.films[this.place]?.ticket ?? 0;
  }
}

/** Lets two groups fight. Each must have a film. */
export function fightBattle(own: Fighters, rival: Fighters): GroupFightData {
  const [self, other] = [new Side(own), new Side(rival)];
  const fight: GroupFightRound[] = [];
  while (!self.isBeaten && !other.isBeaten) {
    const [[ownLeft, ownFull], [rivalLeft, rivalFull]] = [self.power, other.power];
    // Of two that have as much left, the one that took more wins.
    const wins = ownLeft === rivalLeft ? ownFull >= rivalFull : ownLeft > rivalLeft;
    const weaker = Math.min(ownLeft, rivalLeft);
    const toll = Math.floor(TOLL * weaker);
    fight.push({ self_member: self.fight(wins, wins ? toll : weaker), rival_member: other.fight(!wins, wins ? weaker : toll) });
  }
  const won = !self.isBeaten;
  return { total_round: fight.length, fight, self_jituan: self.result(won), rival_jituan: other.result(!won) };
}

/** The same battle as the other group sees it. */
export const seenByRival = ({ total_round, fight, self_jituan, rival_jituan }: GroupFightData): GroupFightData => ({
  total_round,
  fight: fight.map(({ self_member, rival_member }) => ({ self_member: rival_member, rival_member: self_member })),
  self_jituan: rival_jituan,
  rival_jituan: self_jituan,
});
