/*
 * Lets a director grow in three ways: looks paid with ink raise the level, a rise opens the next
 * grade, and books read for inspiration lead to the next skill. They depend on each other: the
 * grade limits the level and the skill, and a rise needs the last level of the current grade.
 * Requests check their conditions, then pay, and only then write, so a refused payment leaves the
 * progress untouched. After a change that can move the attributes, setDirector works them out
 * again. The hooks give newcomers their starting values.
 */
import { booksOf, FINISHED, lastLevel, learn, learningPrice } from '../../../src/game/data/director/directorRules';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { DIRECTOR_LEARNED, DIRECTOR_ROSE } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { setDirector } from './directorRecords';
import type { Hooks } from '../hooks';
import { countOf, give, pay } from '../items';
import { count } from '../quest/progress';
import { needSystem } from '../systems';

/** How many steps there are to one that brings twice as much. */
const INSIGHTS = 10;
/**
 * Places of BuyLingGanCount that the turn at hour 21 clears. Purchases are counted at vip_id - 1,
 * so this has to cover the highest VIP level.
 */
const OFFERS = 16;

/** Watches films, up to the last level of the grade. */
function study(player: Player, many: boolean): void {
  const { data } = player;
  const learner = { level: data.GetYueLiLevel(), exp: data.GetYueLiExp(), grade: data.GetDirectorStage() };
  // The price if no look is lucky, or 0 when the grade has nothing left to learn. The player must
  // hold all of it, though lucky looks may reach the end sooner and cost less.
  const most = learningPrice(learner, many);
  if (!most || countOf(player, item.ink) < most) throw new Refusal();
  // One look in ten counts double.
  const { level, exp, gains } = learn(learner, many, () => (Math.random() * INSIGHTS < 1 ? 2 : 1));
  pay(player, [item.ink, gains.length * Template.getConfigTempById(1).look_once[0]]);
  data.SetYueLiLevel(level);
  data.SetYueLiExp(exp);
  count(player, 'experience', gains.length);
  const told = gains.flat();
  // The attributes are worked out only when the level rose. Spreading turns the list into an
  // object by attribute, so 12, 13 becomes 0: 12, 1: 13.
  player.tell(DIRECTOR_LEARNED, level > learner.level ? { exp: told, lv: level, attr: { ...setDirector(player) } } : { exp: told });
}

/** Rises to the next grade. */
function rise(player: Player): void {
  const { data } = player;
  const grade = data.GetDirectorStage();
  // Both the table and the current block set a limit. Without a row for the block it is 0, and
  // nobody rises.
  const most = Math.min(Template.data.tb_director_grade.length, Template.getJiequTempById(data.GetCurJieQu())?.direct_lv ?? 0);
  if (data.GetYueLiLevel() < lastLevel(grade) || grade >= most) throw new Refusal();
  pay(player, Template.getDirector_gradeTempById(grade)!.cost);
  data.SetDirectorStage(grade + 1);
  player.tell(DIRECTOR_ROSE, { lv: grade + 1, attr: { ...setDirector(player) } });
}

/** Reads the next step of a book. */
function read(player: Player, place: number): void {
  const { data } = player;
  // The books belong to the skill after the current one. A place outside the list finds no book
  // and is refused below.
  const book = booksOf(data.GetSkillId() + 1)[place];
  const step = data.GetSkillPosLv(place);
  if (!book || step >= FINISHED) throw new Refusal();
  pay(player, [item.inspiration, book.cost[step]]);
  // The step is also the place of its price. With three prices it goes 0, 1, 2 and then straight
  // to FINISHED.
  data.SetSkillPosLv(place, step + 1 < book.cost.length ? step + 1 : FINISHED);
  count(player, 'reading');
}

/** Learns the skill whose books were all read. */
function master({ data }: Player): void {
  const books = booksOf(data.GetSkillId() + 1);
  // With no books left, some() would find nothing unread, so the empty list needs its own check or
  // skills would go on past the last one.
  if (!books.length || books.some((_, place) => data.GetSkillPosLv(place) < FINISHED)) throw new Refusal();
  data.SetSkillId(data.GetSkillId() + 1);
  for (let place = 0; place < 4; place++) data.SetSkillPosLv(place, 0);
}

/** The director's experience, grades and skills. */
export const director: Rules = {
  yuele_lv_up(player, { type }) {
    needSystem(player, 'SYS_OPEN_DAOYUAN');
    if (type === 2) rise(player);
    else if (type < 2) study(player, type === 1);
    else throw new Refusal();
  },

  skill_lv_up(player, { type, pos }) {
    const { data } = player;
    // The row of the grade names the highest skill it allows; this holds for reading as well as
    // for mastering.
    if (data.GetSkillId() >= (Template.getDirector_gradeTempById(data.GetDirectorStage())?.skill_id ?? 0)) throw new Refusal();
    if (type === 0) read(player, pos - 1);
    else if (type === 1 && pos === 0) master(player);
    else throw new Refusal();
    setDirector(player);
  },

  buy_linggan(player, { vip_id }) {
    const { data } = player;
    // A VIP level that the player lacks counts as bought endlessly often, so the comparison below
    // refuses it. A missing row does the same with a limit of 0.
    const bought = vip_id >= 1 && vip_id <= data.GetVip() ? data.GetBuyLingGanCount(vip_id - 1) : Infinity;
    const [most, inspiration, , diamonds] = Template.getVipTempById(vip_id)?.light_buy ?? [0];
    if (bought >= most) throw new Refusal();
    pay(player, [item.diamonds, diamonds]);
    give(player, [item.inspiration, inspiration]);
    data.SetBuyLingGanCount(vip_id - 1, bought + 1);
  },
};

export const directorHooks: Hooks = {
  /** Everybody begins with the first grade, the first level, and something that they can do on a set. */
  enter(player) {
    const { data } = player;
    // Only zeros are filled, so those who return keep their progress.
    if (!data.GetDirectorStage()) data.SetDirectorStage(1);
    if (!data.GetYueLiLevel()) data.SetYueLiLevel(1);
    if (!data.GetSkillId()) data.SetSkillId(1);
    setDirector(player);
  },
  turns: [{ hour: 21, clears: { name: 'director', numbers: ['JubenSearchCount'], lists: { BuyLingGanCount: OFFERS } } }],
};
