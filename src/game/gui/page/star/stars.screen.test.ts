import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { give } from '../../../../../server/rules/items';
import { signStar } from '../../../../../server/rules/starRecords';
import { TestGame } from '../../../../../server/testGame';
import { World } from '../../../../../server/World';
import { type Node, type Stage } from '../../../../engine';
import type { PageTypes } from '../../../../ui/names';
import { advancement, trainCost } from '../../../data/starRules';
import { Template } from '../../../data/Template';
import type { TestApp } from '../../base/testApp';
import { openGameStage, screenOf } from '../../base/testGamePages';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { StarChangeNamePage } from './StarChangeNamePage';
import type { StarColRender } from './StarColRender';
import { StarInfoPgae } from './StarInfoPgae';
import { StarJinXiuSuccessPage } from './StarJinXiuSuccessPage';
import { StarMainPage } from './StarMainPage';

const { STAR_INFO, STAR_MAIN, STAR_CHANGE_NAME, STAR_JIUXIN_SUCCESS } = PageDef;
/** Somebody whom every player has, and how many marks they have. */
const STAR = 17;
const MARKS = 4;

let stage: Stage;
let screen: TestApp;
let game: TestGame;
let tips: string[];

beforeAll(async () => {
  stage = await openGameStage({ CommonShowEff, StarChangeNamePage, StarInfoPgae, StarJinXiuSuccessPage, StarMainPage }, ['19:艺术', '20:娱乐', '390:本次免费', '463:（未解锁）', '543:气场', '544:台词', '545:演技']);
});
afterAll(() => stage.destroy());

beforeEach(() => {
  game = new TestGame(new World({ clock: stage.clock, developer: true }));
  screen = screenOf(game, stage);
  tips = [];
  const { topUnder, top } = screen.uiRoot;
  topUnder.showTip = (text) => void (text && tips.push(text));
  top.open(PageDef.COMMON_EFF_PAGE);
  game.app.guideMgr.init();
  game.app.guideMgr.openSysGm();
});

/** Lets time pass, and pictures arrive. Nothing of it is drawn, which would take much longer. */
async function pass(time: number): Promise<void> {
  for (let left = time; left > 0; left -= 20) {
    stage.clock.advance(20);
    if (left % 100 < 20) await screen.arrive('.atlas');
  }
}
async function tap(node: Node, time = 400): Promise<void> {
  node.emit('click' as never, { stop() {} } as never);
  await pass(time);
}
async function open<Id extends keyof PageTypes>(id: Id, ...data: unknown[]): Promise<PageTypes[Id]['view']> {
  screen.uiRoot.general.open(id as number, (page) => page.setData(...data));
  await pass(1500);
  return view(id);
}
const view = <Id extends keyof PageTypes>(id: Id): PageTypes[Id]['view'] => (screen.uiRoot.general.getPage(id) as unknown as PageTypes[Id]).view;
const star = (id = STAR) => game.app.starMgr.getStarBYIndex(id - 1)!;
const hold = (item: number, count: number) => game.change((player) => give(player, [item, count]));

test('holding the button trains until the money is gone, and the labels count up to what the star has', async () => {
  const page = await open(STAR_INFO, StarInfoPgae.TYPE_TWO, STAR - 1);
  const level = star().starLv;
  const cost = [0, 1, 2, 3].reduce((sum, step) => sum + trainCost(level + step, MARKS), 0);
  game.change(({ data }) => data.SetDollar(cost));
  let lift = (): void => {};
  page.btn_train.emit('press' as never, { finger: { follow: ({ end }: { end: () => void }) => (lift = end) } } as never);
  await pass(900);
  expect(star().starLv).toBe(level);
  await pass(3000);
  lift();
  // Whoever can't buy dollars yet is told so, once.
  expect([star().starLv, game.app.player!.GetDollar(), tips]).toEqual([level + 4, 0, [Template.getPhb_goodTempById(13)!.word]]);
  const types = star().starTemp!.attr.filter((_, place) => place % 2 === 0);
  const labels = [page.txt_train_att0, page.txt_train_att1, page.txt_train_att2, page.txt_train_att3].map(({ text }) => text);
  expect(labels).toEqual(types.map((type) => `${game.app.starMgr.getAttrLable(type)}+${star().starAttrByType(type)}`));
});

test('a name stays in its dialog until the server has taken it; names are no markup', async () => {
  const page = await open(STAR_INFO, StarInfoPgae.TYPE_ONE, STAR - 1);
  const isOpen = () => screen.uiRoot.general.isOpened(STAR_CHANGE_NAME);
  const diamonds = game.app.player!.GetDiamond();
  const price = Template.getConfigTempById(1).star_rename_cost;
  for (const [name, paid] of [['小卷', 0], ['大卷', price]] as const) {
    await tap(page.btn_change);
    for (const refused of ['他妈的', 'a b']) {
      view(STAR_CHANGE_NAME).lb_content.text = refused;
      await tap(view(STAR_CHANGE_NAME).btn_sure);
      expect([isOpen(), tips.splice(0)]).toEqual([true, [Template.getPhb_goodTempById(12)!.word]]);
    }
    view(STAR_CHANGE_NAME).lb_content.text = name;
    await tap(view(STAR_CHANGE_NAME).btn_sure);
    expect([isOpen(), star().starAllName, game.app.player!.GetDiamond()]).toEqual([false, name, diamonds - paid]);
  }
  game.change((player) => player.star.SetStarName(STAR - 1, '<b>&'));
  expect(page.txt_name.text).toContain('&lt;b&gt;&amp;');
});

test.each([
  { stage: 2, raised: true },
  { stage: 3, raised: false },
])('after stage $stage the next one tells of the skill only if it is better', async ({ stage: reached, raised }) => {
  const next = advancement(STAR, reached + 1)!;
  game.change(({ star: stars }) => {
    stars.SetStarLv(STAR - 1, next.lim_level);
    stars.SetStarStage(STAR - 1, reached);
    stars.SetStarSpell1(STAR - 1, advancement(STAR, reached)!.skill);
  });
  const page = await open(STAR_INFO, StarInfoPgae.TYPE_THREE, STAR - 1);
  expect(page.btn_jinxiu.label).toBe('获 取');
  for (let place = 0; place < next.cost.length; place += 2) hold(next.cost[place], next.cost[place + 1]);
  expect(page.btn_jinxiu.label).toBe('进 修');
  await tap(page.btn_jinxiu, 2000);
  const success = view(STAR_JIUXIN_SUCCESS);
  expect([star().starStage, success.txt_grade.text, success.box_spell.visible]).toEqual([reached + 1, `${reached + 1}`, raised]);
});

test('the bonus of a complete set flies into its total, and the next step of the chain takes its place', async () => {
  const chain = Template.data.tb_collect.filter(({ star_type }) => star_type === 1);
  game.change((player) => {
    for (let place = 0; place < chain[0].star_friendly.length; place += 2) {
      const id = chain[0].star_friendly[place];
      if (player.star.GetStarId(id - 1) !== id) signStar(player, id);
      player.star.SetStarFriendlyLv(id - 1, 1);
    }
  });
  const page = await open(STAR_MAIN, StarMainPage.TYPE_THREE);
  const listed = () => (page.list_shouji.array as typeof chain).filter((set) => set.star_type === 1).map(({ id }) => id);
  const place = (page.list_shouji.array as typeof chain).indexOf(chain[0]);
  expect(listed()).toEqual([chain[0].id]);
  await tap((page.list_shouji.cell(place) as StarColRender).view.btn_collect, 2500);
  const [type, value] = chain[0].add_attr;
  expect([page[`txt_attr_${type as 0}`].text, listed()]).toEqual([`${value}`, [chain[1].id]]);
});
