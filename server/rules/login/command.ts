import { Template } from '../../../src/game/data/Template';
import { friendsOf } from '../people/bonds';
import { post } from '../people/letters';
import { near } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { tellTimeToAll } from './door';
import { befriend, hasRoom } from '../people/friends';
import { nextPhase } from '../groupBattle/groupPhases';
import { give } from '../items';
import { reach } from '../quest/progress';

/** Refuses numbers that mean nothing: a developer's game is saved too. */
function needRow(row: unknown): void {
  if (!row) throw new Refusal();
}

/** Lines such as "@item 5 10", typed as chat, with which developers help themselves. Each takes as many numbers as it names. */
const commands: { [name: string]: (player: Player, ...numbers: number[]) => void } = {
  diamond: ({ data }, value) => data.SetDiamond(value),
  dollar: ({ data }, value) => data.SetDollar(value),
  item: (player, item, count) => void give(player, [item, count]),

  block(player, block) {
    needRow(Template.getJiequTempById(block));
    player.data.SetCurJieQu(block);
    reach(player, 'block', block);
  },

  quest({ data }, quest) {
    needRow(Template.getTaskTempById(quest));
    data.SetZhuXianId(quest);
  },

  building({ data }, building, level) {
    needRow(Template.data.tb_qy_jianshe.some((row) => row.type === building && row.level === level));
    data.SetQiYeBuildLevel(building, level);
  },

  /** Lets the director know all skills up to one. */
  skill({ data }, skill) {
    needRow(Template.getDirector_skillTempById(skill));
    data.SetSkillId(skill);
  },

  /** Brings a listed company to a stage. */
  stage({ stock }, stage) {
    needRow(stock.GetStockId() && Template.getQy_jingjichangTempById(stage));
    stock.SetStockId(stage);
  },

  /** Brings the campaign to a wave; the one before it has just been won. */
  wave({ data }, wave) {
    needRow(Template.getGuanqiaTempById(wave));
    data.SetMarketId(wave);
    data.SetMarketAwardId(wave - 1);
  },

  /** Makes friends with so many neighbours. */
  friends(player, count) {
    const { world, data } = player;
    for (const person of near(world, data.GetCurJieQu(), count, { without: friendsOf(player) })) if (hasRoom(player)) befriend(player, person);
  },

  /** Sends a letter with so many of an item. */
  letter(player, thing, count) {
    needRow(Template.getItemTempById(thing));
    post(player, { title: '来自片场的信', text: '导演辛苦啦！这是剧组的一点心意，请查收。', goods: [thing, count] });
  },

  /** Brings the battle of the groups on by so many phases. */
  battle({ world }, phases) {
    needRow(phases <= 3);
    for (let phase = 0; phase < phases; phase++) nextPhase(world);
  },

  /** Lets so many days pass, for everybody. */
  day({ world }, days) {
    world.skipped.days += days;
    tellTimeToAll(world);
  },
};

export const command: Rules = {
  gm_command(player, { gm_commands }) {
    const [, name, values] = /@(\w+)((?: \d{1,9})*)\s*$/.exec(gm_commands) ?? [];
    const numbers = values?.match(/\d+/g)?.map(Number) ?? [];
    const run = Object.hasOwn(commands, name) ? commands[name] : undefined;
    if (!player.world.options.developer || run?.length !== 1 + numbers.length) throw new Refusal();
    run(player, ...numbers);
  },
};
