/*
 * Holds the game-wide settings as a table with a single row, id 1, whose columns are mostly flat
 * lists of numbers. Nearly all values are literal; show_star is computed, each of its twelve stars
 * becoming a card followed by an extra that takes turns between a booster, a lesson and
 * dollarsByBlock. At place 4, for instance, 4 % 3 is 1, so the card of star 63 is followed by
 * lesson(4, 4). The result is one flat list of 24 entries, and a star put in or taken out shifts
 * the extras of those after it.
 */
import { contract, item, lesson, starCard } from './ids';
import type { Rows } from './rows';

/**
 * The short name dollars means item.dollars here, whereas drops.ts and events.ts give the same
 * name to item.dollarsByBlock. A pair copied from one table to another would therefore pay a
 * different item.
 */
const { diamonds, dollars } = item;

/** Single settings of the whole game. */
export const tb_config: Rows<'tb_config'> = [
  {
    id: 1,
    // Films.
    label_add: [5, 10, 15, 20],
    play_target: [1, 60, 2, 70, 3, 80, 4, 90, 5, 100, 6, 110],
    film_quality_fee: [50, 75, 100, 130, 170, 220],
    target_award: [1, 20, 2, 30, 3, 40, 4, 50, 5, 70, 6, 100],
    look_forward: [0, 5, 10, 20, 30, 50],
    // A beginner without money finds an old bank card: what is on it, and how often it turns up.
    money: [0, 20000, 3],
    news_workdone: [60, 50, 40, 30, 30, 35, 45, 60, 80, 100],
    news_play: [30, 30, 45, 60, 80, 100],
    excellent: [2, 9],
    comment: [1, 4],
    transmit: [1, 3],
    film_card: [900, 1300, 1900],
    film_card_cost: [diamonds, 30],
    // Stars.
    star_max: 100,
    star_num_info: [10, 5, 1, 50, 2, 20],
    star_return_info: [1, 2, 3, 5, 2000, 10000],
    star_rename_cost: 50,
    mx_zj_jihuo: [diamonds, 200],
    lottery: [180, 1680],
    show_star: [6, 54, 49, 32, 63, 44, 5, 8, 30, 55, 67, 47].map(starCard).flatMap((card, place) => [card, [item.expectationBooster, lesson(place % 5, 4), item.dollarsByBlock][place % 3]]),
    // Targets, awards and the director.
    challenge_cost: [diamonds, 20],
    challenge_free_reduce: 1,
    clear_target: [2],
    prize_reward: [diamonds, 5],
    click_rank_reward: [diamonds, 2],
    look_once: [10],
    book_cost: [item.searchTicket, 1],
    book_cost_stone: [1, 60, 10, 540],
    zt_lbpd_give: 5,
    // The company: it is listed once its finance department stands.
    limit_shengchan: 5,
    help_shengchan: 5,
    stock_open: 8,
    stock_factor: [101, 6],
    stock_cost: [dollars, 500_000],
    boos_prower: [3, 3, 1, 10, 10, 5],
    // Gigs.
    notice_price: [1, 10, 3, 20, 6, 30, 10, 50],
    notice_refresh: 20,
    notice_finish: [360, 60, 240, 45, 120, 30, 60, 15, 0, 5],
    // Groups.
    set_group: 300,
    group_name: 200,
    group_cool: 30,
    group_shop: [9, 12, 18, 21],
    shoot_cost: [0, 10, 20, 30, 40, 50],
    shoot_time: 24,
    // Friends.
    gift_max: [20, 20],
    friend_max: 50,
    rename_cost: 100,
    friends_reward: [diamonds, 50],
    xz_target: 100,
    buding_award: [diamonds, 50, contract(19), 10],
    // Events and offers.
    kf_cj_cost: [item.wheelCoin, 1],
    zt_tg_discount: [100, 90, 300, 80, 600, 70, 1000, 60, 2000, 50],
    qiandao: 20,
    rotary_cost: [1, 2, 3, 4, 6, 8, 10, 12],
    rotary_refresh: [1, 0, 2, 10, 4, 20, 7, 40],
    shop_refresh: [20, 15, 10, 5],
    bargain: [90, 0, 8],
    zuojia: [12800, 260],
    guafen: 400,
    ios_lv: 15,
    ios_scenes: [1001, 1089],
  },
];
