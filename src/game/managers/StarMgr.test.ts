/*
 * Checks the managers of stars and items in a simulated game: tests write fields through
 * `game.change`, then compare what the managers return and which events they have sent. Each test
 * gets a new game and loads the tables again, so the rows that one of them puts in with
 * `Template.setData` don't reach the next. Within a test the writes add up, and later expectations
 * rest on earlier ones.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { MIDDAY } from '../../../test/support/midday';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../../server/World';
import { Clock } from '../../base/Clock';
import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import { UpdateMask } from '../../core/obj/UpdateMask';
import { L } from '../../utils/L';
import { questKinds } from '../data/quest/questRules';
import { Template, type TableData } from '../data/Template';
import { loadTables } from '../../../test/support/tables';
import { Star } from '../object/Star';
import { ItemMgr } from './ItemMgr';
import { StarMgr } from './StarMgr';

let game: TestGame;
let stars: StarMgr;
beforeAll(() => {
  L.loadLangs('146:演技派\r\n147:偶像派\r\n148:青春型\r\n149:成熟型\r\n543:气场');
});
beforeEach(() => {
  loadTables();
  game = new TestGame(new World({ clock: new Clock(MIDDAY) }));
  stars = game.app.starMgr;
  game.app.guideMgr._is_open_gm = true;
});
/**
 * Ids count from 1 and places from 0: `view(17)` reads what the setters write at place 16.
 */
const view = (id: number) => stars.getStarBYIndex(id - 1)!;
const ids = (list: readonly Star[]) => list.map(({ starId }) => starId);

it('tells of exactly the stars that have changed', () => {
  const heard: unknown[] = [];
  // Ids 3 and 5 are places 2 and 4, which nothing writes to; they are here to show that they stay
  // silent.
  for (const id of [3, 4, 5, 8]) view(id).on(Star.CHANGED, (star: Star) => heard.push(`star ${star.index}`));
  stars.on(StarMgr.CHANGED, (...places: number[]) => heard.push(places));
  game.change(({ star }) => {
    star.SetStarLv(7, 9);
    star.SetStarName(3, '影后');
  });
  // Each star speaks for itself before the manager sums up in a single event. Places come in
  // rising order, although 7 was written first.
  expect(heard).toEqual(['star 3', 'star 7', [3, 7]]);
  expect([view(8).starLv, view(4).starName]).toEqual([9, '影后']);
});

it('sorts the roster by marks, stage, level and country', () => {
  game.change(({ star }) => {
    star.SetStarId(0, 77);
    star.SetStarStage(34, 1);
    star.SetStarLv(16, 6);
    star.SetStarState(4, StarMgr.STATE_TYPE_HIDE);
  });
  expect(ids(stars.starList)).toEqual([35, 17, 25, 12, 2, 16, 29, 14]);
  // Star 5, hidden at place 4, has moved to the second list. Positions count from 0, so star 17
  // has 1; the hidden star gives 0, which therefore doesn't prove that a star leads the roster.
  expect([ids(stars.starXueCangList), view(1).starId, stars.getPosByIndex(16), stars.getPosByIndex(4)]).toEqual([[5], 1, 1, 0]);
});

it('lists the atlas: who can be signed, who is signed, then everybody else', () => {
  // Place 9 belongs to star 10. Its 80 pages put it before star 5, which is signed already.
  game.change(({ star }) => star.SetStarDebris(9, 80));
  const great = stars.allStars(5);
  expect(great.map(({ id }) => id).slice(0, 3)).toEqual([10, 5, 71]);
  expect([great.every(({ temp }) => temp.stars === 5), stars.allStars().some(({ id }) => id === 1 || id === 41), stars.getstarListById(true).length]).toEqual([
    true,
    false,
    9,
  ]);
  expect(stars.itemStarSuiPianList.map(({ oid, count, index }) => [oid, count, index])).toEqual([[313, 80, 9]]);
  // Pages of somebody who is not signed don't count by their item.
  expect([stars.getSuipianCountById(313), stars.getSuipianCountById(320)]).toEqual([0, 0]);
  // A preview carries the 80 pages but starts at level 1 and isn't signed. The real place stays
  // empty: `view(10)` still has the id 0.
  const preview = stars.creatNewStar(10);
  expect([preview.is_sign, preview.starLv, preview.starDebris, preview.starAttrByType(4), view(10).starId]).toEqual([
    false,
    1,
    80,
    preview.starTemp!.attr[1],
    0,
  ]);
});

it('shows a star’s marks, kind and skill', () => {
  // Only the digits of the results are compared. Marks of 0 and 7 give the same as 2 marks.
  expect([0, 2, 3, 6, 7].map((marks) => stars.getSkinBystarNum(marks).replace(/\D/g, ''))).toEqual(['1', '1', '2', '5', '1']);
  expect([0, 2, 3, 6, 7].map((marks) => stars.getQualityBystarNum(marks).replace(/\D/g, ''))).toEqual(['2', '2', '3', '6', '2']);
  expect([stars.getActingSkill(1), stars.getActingSkill(3), stars.getAge(2), stars.getAttrLable(0), stars.getAttrLable(9)]).toEqual([
    '演技派',
    '',
    '成熟型',
    '气场',
    '',
  ]);
  const skill = { tips: '{0}和{1}', number: 2, skill_val_3: [2, 4, 6], skill_val_4: [10, 20, 30] } as never;
  game.change(({ star }) => star.SetStarSpell1(1, 3));
  // Star 2, with 3 written at place 1, shows 6, the third of `skill_val_3`; star 17 shows 10, the
  // first of `skill_val_4`. The second number is half as much again, 9 and 15. Without a skill the
  // text is empty.
  expect([stars.starSpellInfo(17, skill), stars.starSpellInfo(17, skill, true), stars.starSpellInfo(2, skill, true), stars.starSpellInfo(17, null)]).toEqual([
    '10和15',
    '10和15',
    '6和9',
    '',
  ]);
  expect(['Ada9', '影后', '', 'a b', '影！', 'é'].filter((name) => stars.checkNickName(name))).toEqual(['Ada9', '影后']);
  expect(stars.getStarTalentShowData([5, 71, 2, 11, 65])).toMatchObject({ ids: [6], obj: { 6: [{ data: 5 }, { data: 71 }, { data: 65 }] } });
});

it('adds what the group has found out, and what the car brings', () => {
  const plain = view(17).starAttrByType(1);
  game.change(({ data }) => data.SetJiTuanSkillLv(1, 2));
  // The table is taken as five runs of equal length, so the row at a fifth of it begins the second
  // run, that of place 1. Among the rows of that name, `[1]` is level 2, whose `add_nature` is the
  // whole gain.
  expect(view(17).starAttrByType(1) - plain).toBe(
    Template.data.tb_skill.filter(({ name }) => name === Template.data.tb_skill[Template.data.tb_skill.length / 5].name)[1].add_nature,
  );

  // Small tables with distinct numbers let each share be recognized in the sum below.
  Template.setData({
    ...Template.data,
    tb_refit: [{ id: 3, attr_all: 100, lim_jinjie: 1, cost: [1017, 5] }],
    tb_jinjie: [
      { id: 1, stars: 1, lim_jinjie: 1, cailiao: [1010, 2] },
      { id: 2, stars: 2, attr_refit: 50, attr_all: 7, fu_attr_all: 5 },
    ],
    tb_skin: [
      { id: 1, add_type: 1, buy_add: 3, use_add: 4, figure: 'che1', name: '小红', cailiao: [], lim_jiequ: 1 },
      { id: 2, add_type: 2, buy_add: 25, cailiao: [1010, 9], lim_jiequ: 1 },
    ],
  } as unknown as TableData);
  game.change(({ star, data }) => {
    star.SetStarMountLevelId(16, 3);
    star.SetStarMountStage(16, 1);
    star.SetStarMountSkinFlag(16, 0, true);
    star.SetStarMountSkinFlag(16, 1, true);
    star.SetStarUseMountSkin(16, 1);
    star.SetStarMountAttr(16, 321);
    data.SetCoatings(5);
  });
  const { attr, major_attr, fu_attr } = view(17).starTemp!;
  // Values stand at the odd places, each behind its type. All get 150, which is 100 from the refit
  // row and 50 from the row of stage 1. The major one gets 39 more, 189 in all: 7 for the stage, 3
  // and 25 for the two owned skins, 4 for the one in use. The `fu_attr` gets 5, so 155.
  expect(view(17).getCarAttr()).toEqual(
    attr.map((type, place) => (place % 2 ? 150 + (attr[place - 1] === major_attr ? 7 + 3 + 25 + 4 : attr[place - 1] === fu_attr ? 5 : 0) : type)),
  );
  expect(stars.fiveCarInfo).toMatchObject([{ stars: 2, skin: 'ui/zuojia_che/che1.png', name: '小红', starID: 17, attr: 321 }]);
  expect([stars.checkCarGaiZhuang(view(17)), stars.checkCarJinJie(view(17)), stars.checkCarSkin(view(17))]).toEqual([true, false, false]);
  // The flag in local storage is enough to change the answer; no field of the star is touched.
  game.app.localStorageMgr.setCarNewSkinFlag(16, 2);
  expect(stars.checkCarSkin(view(17))).toBe(true);
});

it('lights a badge only when it can be improved', () => {
  const steps = Template.data.tb_streng;
  const last = steps.find(({ ascend }) => ascend)!;
  // Sets all four values on every call, so the order of the calls doesn't matter.
  const badge = (level: number, block: number, prestige: number, diamonds: number) => {
    game.change(({ star, data }) => {
      star.SetStarBadgeLv(16, level);
      data.SetCurJieQu(block);
      data.SetPrestige(prestige);
      data.SetDiamond(diamonds);
    });
    return stars.checkHuiZhang(view(17));
  };
  expect([badge(0, 6, 9999, 9999), badge(0, 7, 0, 0), badge(0, 7, 9999, 0), badge(3, 7, 9999, 0)]).toEqual([false, false, true, true]);
  // The next badge asks for a higher block, however much prestige there is.
  expect([badge(last.id - 1, last.limit - 1, 99999, 9999), badge(last.id - 1, last.limit, 99999, 9999), badge(last.id - 1, last.limit, 99999, 0)]).toEqual([
    false,
    true,
    false,
  ]);
  // At the end of the table no step is left, whatever the player owns.
  expect(badge(steps.length - 1, 30, 1e6, 1e6)).toBe(false);
});

it('bags: counts, costs and what is new', () => {
  const { itemMgr } = game.app;
  const heard: unknown[] = [];
  itemMgr.on(ItemMgr.CHANGED, (...places: number[]) => heard.push(places.length));
  itemMgr.on(ItemMgr.NEW_ITEM, (...news: number[]) => heard.push(news));
  game.change(({ item }) => {
    item.SetEntry(501, 6);
    item.SetItemCount(501, 4);
    item.SetEntry(503, 6);
    item.SetItemCount(503, 2);
    item.SetEntry(3, 6);
  });
  // News give place, entry and the rise of the count, and come before `CHANGED`. `splice(0)`
  // empties the list, so that each expectation sees only its own step.
  expect(heard.splice(0)).toEqual([[3, 6, 0], [501, 6, 4], [503, 6, 2], 504]);
  game.change(({ item }) => item.SetItemCount(0, 3));
  // The 2 is the rise, not the 3 now held.
  expect(heard.splice(0)).toEqual([[0, 53, 2], 2]);
  // After a break everything comes anew. Only what is different is told, once everything is there.
  itemMgr.SetItemCount(501, 5);
  itemMgr.onUpdate(OBJ_OPT_NEW, new UpdateMask());
  expect(heard).toEqual([]);
  itemMgr.comeBack();
  itemMgr.comeBack();
  // Place 501 went from 4 to 5: one changed place, without news of an item. The second `comeBack`
  // finds nothing different and stays silent.
  expect(heard).toEqual([1]);
  // The 7 is 5 at place 501 and 2 at place 503. Without an entry the places in use are counted,
  // here 2.
  expect([itemMgr.getItemCount(1, 6), itemMgr.getItemCount(1), itemMgr.getItemCount(0, 6), itemMgr.getItemByEntry(1, 6)?.index, itemMgr.getItems(3)]).toEqual([
    7,
    2,
    0,
    501,
    [],
  ]);
  game.change(({ data }) => data.SetDiamond(300));
  // Costs lie in pairs. Three times takes 300 and 6, covered by 300 diamonds and the 7 items; four
  // times would take 400 and 8. The 99 has no partner and doesn't count.
  expect([3, 4].map((times) => itemMgr.checkItemCount([1, 100, 6, 2, 99], 1, times))).toEqual([true, false]);
  expect([itemMgr.getBagSize(2), itemMgr.getBagSizeByType(2), itemMgr.getBagSize(3), itemMgr.getBagSizeByType(3)]).toEqual([500, 100, 0, 0]);
});

it('keeps the money for a film, unless the last lessons of the quest take it', () => {
  const quest = Template.data.tb_task.find((row) => row?.type === questKinds.TRAINING)!;
  /** Whether a hand leads to a lesson, and to many at once, with so many dollars and lessons that the quest still asks for. */
  const may = (dollars: number, left: number) => {
    game.change(({ data }) => {
      data.SetZhuXianId(quest.id);
      data.SetZhuXianVal(quest.type, quest.target - left);
      data.SetDollar(dollars);
    });
    const [star] = stars.starList;
    return [stars.mayTrain(star), stars.mayTrain(star, true)];
  };
  const [{ starLv, starXing }] = stars.starList;
  const price = stars.getTrainCost(starLv, starXing);
  // With the exact price a hand shows only if that lesson ends the quest: 1 left, not 2 or 0.
  // Plenty of money allows both even with none left, and one dollar short allows neither.
  expect([may(price, 1), may(price, 2), may(price, 0), may(1e6, 0), may(price - 1, 1)]).toEqual([
    [true, false],
    [false, false],
    [false, false],
    [true, true],
    [false, false],
  ]);
});
