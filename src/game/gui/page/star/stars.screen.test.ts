/*
 * Plays through the star pages on a running game screen and checks what a player would see. Most
 * tests put the player into a state with screen.game.change, open a page, tap or let time pass,
 * and then compare labels, tips and dialogs with the game's own tables and rules instead of fixed
 * numbers. Others ask which control the hand of a quest points to. Star ids count from 1 while
 * records and pages count from 0, hence the many "- 1".
 */
import { expect, test } from 'vitest';
import { give } from '../../../../../server/rules/items';
import { isSigned, signStar } from '../../../../../server/rules/star/starRecords';
import { advancement, trainCost } from '../../../data/star/starRules';
import { contract } from '../../../data/item';
import { pairsOf } from '../../../data/pairs';
import { questKinds } from '../../../data/quest/questRules';
import { systems } from '../../../data/systemRules';
import { Template } from '../../../data/Template';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PointingHand } from '../../component/PointingHand';
import { PageDef } from '../../PageDef';
import { questSigns } from '../guide/questSigns';
import type { StarColRender } from './StarColRender';
import { StarInfoPgae } from './StarInfoPgae';
import { StarMainPage } from './StarMainPage';
import type { StarRender } from './StarRender';

const { STAR_INFO, STAR_MAIN, STAR_CHANGE_NAME, STAR_JIUXIN_SUCCESS } = PageDef;
/** Somebody whom every player has, and how many marks they have. */
const STAR = 17;
const MARKS = 4;

const screen = GameScreen.use();
/**
 * Looks the star up anew at each call, so a test reads the state after its latest change. The
 * default id 17 is found at index 16.
 */
const star = (id = STAR) => screen.game.app.starMgr.getStarBYIndex(id - 1)!;
const hold = (item: number, count: number) => screen.game.change((player) => give(player, [item, count]));

test('holding the button trains until the money is gone, and the labels count up to what the star has', async () => {
  const page = await screen.open(STAR_INFO, StarInfoPgae.TYPE_TWO, STAR - 1);
  const level = star().starLv;
  // Exactly what four trainings in a row cost, from the present level on, so the money is used up
  // after the fourth and a fifth has to fail.
  const cost = [0, 1, 2, 3].reduce((sum, step) => sum + trainCost(level + step, MARKS), 0);
  screen.game.change(({ data }) => data.SetDollar(cost));
  let lift = (): void => {};
  // The press is emitted by hand with a finger that can only be followed. The callback for its end
  // is kept in lift, so the test decides when the button is let go.
  page.btn_train.emit('press' as never, { finger: { follow: ({ end }: { end: () => void }) => (lift = end) } } as never);
  // Holding trains nobody within the first 900 ms. The 3000 ms after that have to be enough for
  // all four levels, and the finger is lifted only then.
  await screen.pass(900);
  expect(star().starLv).toBe(level);
  await screen.pass(3000);
  lift();
  // Whoever can't buy dollars yet is told so, once.
  expect([star().starLv, screen.game.app.player!.GetDollar(), screen.tips]).toEqual([level + 4, 0, [Template.getPhb_goodTempById(13)!.word]]);
  // The attributes are a flat list of type and value in turn, so the even places hold the types.
  // The labels have added up the gains one by one and must still arrive at the star's real values.
  const types = star().starTemp!.attr.filter((_, place) => place % 2 === 0);
  const labels = [page.txt_train_att0, page.txt_train_att1, page.txt_train_att2, page.txt_train_att3].map(({ text }) => text);
  expect(labels).toEqual(types.map((type) => `${screen.game.app.starMgr.getAttrLable(type)}+${star().starAttrByType(type)}`));
});

test('a name stays in its dialog until the server has taken it, and the dice know all that suit; names are no markup', async () => {
  const page = await screen.open(STAR_INFO, StarInfoPgae.TYPE_ONE, STAR - 1);
  const isOpen = () => screen.isOpen(STAR_CHANGE_NAME);
  const diamonds = screen.game.app.player!.GetDiamond();
  const price = Template.getConfigTempById(1).star_rename_cost;
  // The order counts: the first change of name is free and only the second costs the price. Both
  // rounds can therefore be measured against the diamonds from before the loop.
  for (const [name, paid] of [
    ['小卷', 0],
    ['大卷', price],
  ] as const) {
    await screen.tap(page.btn_change);
    const offered = new Set<string>();
    // Two throws have to bring up every name in the star's list, which works only if the dice
    // don't repeat themselves.
    for (const _ of [1, 2]) {
      await screen.tap(screen.view(STAR_CHANGE_NAME).btn_romdon);
      offered.add(screen.view(STAR_CHANGE_NAME).lb_content.text);
    }
    expect(offered).toEqual(new Set(star().starTemp!.random_name.split('|')));
    for (const refused of ['他妈的', 'a b']) {
      screen.view(STAR_CHANGE_NAME).lb_content.text = refused;
      await screen.tap(screen.view(STAR_CHANGE_NAME).btn_sure);
      // splice(0) also empties the list of tips, so each refused name is held against its own
      // single tip.
      expect([isOpen(), screen.tips.splice(0)]).toEqual([true, [Template.getPhb_goodTempById(12)!.word]]);
    }
    screen.view(STAR_CHANGE_NAME).lb_content.text = name;
    await screen.tap(screen.view(STAR_CHANGE_NAME).btn_sure);
    expect([isOpen(), star().starAllName, screen.game.app.player!.GetDiamond()]).toEqual([false, name, diamonds - paid]);
  }
  // Written straight into the record, past the checks of the dialog. The open page has to follow
  // the change and escape the name, because its title is markup.
  screen.game.change((player) => player.star.SetStarName(STAR - 1, '<b>&'));
  expect(page.txt_name.text).toContain('&lt;b&gt;&amp;');
});

test.each([
  { stage: 2, raised: true },
  { stage: 3, raised: false },
])('after stage $stage the next one tells of the skill only if it is better', async ({ stage: reached, raised }) => {
  const next = advancement(STAR, reached + 1)!;
  // Puts the star right before the next advancement: at the level it asks for, with the stage and
  // the skill of the one already reached. Only the items of its cost are still lacking.
  screen.game.change(({ star: stars }) => {
    stars.SetStarLv(STAR - 1, next.lim_level);
    stars.SetStarStage(STAR - 1, reached);
    stars.SetStarSpell1(STAR - 1, advancement(STAR, reached)!.skill);
  });
  const page = await screen.open(STAR_INFO, StarInfoPgae.TYPE_THREE, STAR - 1);
  expect(page.btn_jinxiu.label).toBe('获 取');
  // The label changes while the page stays open, as soon as the whole cost is held.
  for (const [id, count] of pairsOf(next.cost)) hold(id, count);
  expect(page.btn_jinxiu.label).toBe('进 修');
  await screen.tap(page.btn_jinxiu, 2000);
  const success = screen.view(STAR_JIUXIN_SUCCESS);
  expect([star().starStage, success.txt_grade.text, success.box_spell.visible]).toEqual([reached + 1, `${reached + 1}`, raised]);
});

test('the bonus of a complete set flies into its total, and the next step of the chain takes its place', async () => {
  const chain = Template.data.tb_collect.filter(({ star_type }) => star_type === 1);
  // Signs only the stars of the first set who are still missing and gives each of them a
  // friendship level, which completes that set.
  screen.game.change((player) => {
    for (const [id] of pairsOf(chain[0].star_friendly)) {
      if (player.star.GetStarId(id - 1) !== id) signStar(player, id);
      player.star.SetStarFriendlyLv(id - 1, 1);
    }
  });
  const page = await screen.open(STAR_MAIN, StarMainPage.TYPE_THREE);
  const listed = () => (page.list_shouji.array as typeof chain).filter((set) => set.star_type === 1).map(({ id }) => id);
  // The place counts within the whole list, since cell() knows nothing of the filter in listed().
  // It is taken before the tap, which puts another set into the list.
  const place = (page.list_shouji.array as typeof chain).indexOf(chain[0]);
  expect(listed()).toEqual([chain[0].id]);
  await screen.tap((page.list_shouji.cell(place) as StarColRender).view.btn_collect, 2500);
  // The total shows the bare value of the bonus, so nothing else may have added to this attribute
  // before.
  const [type, value] = chain[0].add_attr;
  expect([page[`txt_attr_${type as 0}`].text, listed()]).toEqual([`${value}`, [chain[1].id]]);
});

test('the hand of a quest goes past a star who is not ready for it', async () => {
  const { app } = screen.game;
  screen.game.change((player) => (player.data.SetCurJieQu(9), signStar(player, 3)));
  app.guideMgr.setSysComplete(systems.SYS_OPEN_STAR_SZ);
  const [first, second] = app.starMgr.starList;
  // Only the second star in the roster gets contracts, so the first one is not ready.
  hold(contract(second.starId), 60);
  app.guideMgr.guide_sysopen_star = 25;
  const view = await screen.open(STAR_MAIN);
  await screen.pass(1500);
  const hand = view.children.find((part) => part instanceof PointingHand);
  // The first star must still head the roster after the contracts came in, otherwise place 1 would
  // not mean the second star. Without a hand the search would not give 1 either.
  expect([app.starMgr.starList[0].index, view.list_star.cells.findIndex((cell) => cell === hand?.control)]).toEqual([first.index, 1]);
});

test('the hand of a quest leaves a star for whom something would have to be bought', async () => {
  const view = await screen.open(STAR_INFO, StarInfoPgae.TYPE_THREE, STAR - 1);
  const next = advancement(STAR, 1)!;
  screen.game.change(({ star: stars }) => stars.SetStarLv(STAR - 1, next.lim_level));
  // Asks the rule for this kind of quest and this page directly, without waiting for a hand on the
  // screen. It is a function because its answer changes with the player's state.
  const hand = () => questSigns[questKinds.ADVANCEMENT]![STAR_INFO]!(screen.app.uiRoot.general.getPage(STAR_INFO)!, screen.game.app);
  expect([view.btn_jinxiu.label, hand()]).toEqual(['获 取', view.btn_close]);
  for (const [id, count] of pairsOf(next.cost)) hold(id, count);
  expect(hand()).toBe(view.btn_jinxiu);
  // Who lacks only the level for it is trained first.
  screen.game.change(({ data, star: stars }) => (data.SetDollar(1e6), stars.SetStarLv(STAR - 1, 1)));
  expect(hand()).toBe(view.btn_tab.items[StarInfoPgae.TYPE_TWO]);
  view.btn_tab.selectedIndex = StarInfoPgae.TYPE_TWO;
  expect(hand()).toBe(view.btn_train);
});

test('a hand finds the last place of a long roster, which leads to the scouts', async () => {
  screen.game.change((player) => {
    for (let star = 3; star < 15; star++) if (!isSigned(player, star)) signStar(player, star);
  });
  await screen.open(STAR_MAIN);
  const page = screen.app.uiRoot.general.getPage(STAR_MAIN)!;
  // The stars take the places from 0 to length - 1, so this is the one right behind the last of
  // them.
  const behind = screen.game.app.starMgr.starList.length;
  // Called for its effect on the list alone. The cell itself is asked for again once 100 ms have
  // passed.
  page.cellAt(behind);
  await screen.pass(100);
  // It takes the tap of whoever follows the hand.
  await screen.tap((page.cellAt(behind) as StarRender).view.btn_look, 1000);
  expect(screen.isOpen(PageDef.STAR_LOOK_MAIN_PAGE)).toBe(true);
});

test('the roster opens where somebody can be improved', async () => {
  const { app } = screen.game;
  screen.game.change((player) => {
    player.data.SetCurJieQu(2);
    player.data.SetDollar(0);
    for (let star = 3; star < 30; star++) signStar(player, star);
  });
  const last = app.starMgr.starList.at(-1)!;
  app.guideMgr.setSysComplete(systems.SYS_OPEN_STAR_SZ);
  hold(contract(last.starId), 60);
  const { list_star } = await screen.open(STAR_MAIN);
  // Somebody at the end has a cell, and the list no longer starts at place 0, so the page has
  // scrolled down to them by itself.
  expect([app.starMgr.canImprove(last), !!list_star.cell(app.starMgr.starList.indexOf(last)), list_star.startIndex > 0]).toEqual([true, true, true]);
});

test('the hand of a quest brings somebody into sight who stands further down', async () => {
  const { app } = screen.game;
  screen.game.change((player) => {
    player.data.SetCurJieQu(9);
    for (let star = 3; star < 15; star++) if (!isSigned(player, star)) signStar(player, star);
  });
  app.guideMgr.setSysComplete(systems.SYS_OPEN_STAR_SZ);
  const last = app.starMgr.starList.at(-1)!;
  hold(contract(last.starId), 60);
  app.guideMgr.guide_sysopen_star = 25;
  const view = await screen.open(STAR_MAIN);
  await screen.pass(1500);
  const hand = view.children.find((part) => part instanceof PointingHand);
  expect(hand?.control).toBe(view.list_star.cell(app.starMgr.starList.indexOf(last)));
  // Having a cell is not enough, as it could lie behind the tabs. The middle of its height must be
  // above their upper edge, and y grows downwards.
  const { y } = hand!.control.toStage({ x: 0, y: hand!.control.height / 2 });
  expect(y).toBeLessThan(view.btn_tab.toStage({ x: 0, y: 0 }).y);
});
