import './canvas';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { TabBar } from '../../src/engine';
import type { MemoryStorage } from '../../server/Storage';
import type { Page } from '../../src/game/gui/base/Page';
import { Celebration } from '../../src/game/gui/component/Celebration';
import { PageDef } from '../../src/game/gui/PageDef';
import { differences, read, type Reading } from './reading';
import { copyOf, liveMonth, loadContent, WholeGame } from './WholeGame';

/** Pages of a film, a fight or a game that runs, and those that show only what their opener knows. */
const OTHERS: readonly number[] = [
  PageDef.FILM_FIRST_SHOW,
  PageDef.FILM_SCRIPT_SELECT_PAGE,
  PageDef.FILM_BIG_DABAOFA_PAGE,
  PageDef.FILM_PIAOFANG_PAGE,
  PageDef.FILM_MARKET_RESULT,
  PageDef.FILM_AUDIENCERATING_PAGE,
  PageDef.FILM_YUANXIAN,
  PageDef.GAME_CENTER_MAIN,
  PageDef.GROUP_BATTLE_SHOW,
  PageDef.ONEBUTTONEALERT,
  PageDef.STAGE_WIN_PAGE,
  PageDef.JINRIMUBIAO_DB,
  PageDef.ZHU_TI_HUODONG_FSB_PAGE,
  PageDef.ENTERPRISE_BUILDING,
];
/** So many tabs are looked at, each with all pages that have them. */
const TABS = 5;
/** Milliseconds after which the pages are looked at again, and once more. */
const PAUSES = [700, 13_000];
/** Milliseconds in which whatever comes with a page has come. */
const SETTLED = 10_000;

let month: MemoryStorage;
beforeAll(async () => {
  month = await liveMonth();
  loadContent();
  // Whoever opens a page twice is greeted alike.
  vi.spyOn(Math, 'random').mockReturnValue(0.4);
});
afterAll(() => vi.restoreAllMocks());

/** All pages that can be opened just so and have a tab of this number, one over the other. */
async function openAll(game: WholeGame, tab: number): Promise<Map<number, Page>> {
  const { uiRoot } = game.app;
  const open = new Map<number, Page>();
  for (const [id, name] of PageDef.all()) {
    // Celebrations wait for each other.
    if (!name || OTHERS.includes(id) || PageDef.getPageClass(id)?.prototype instanceof Celebration) continue;
    uiRoot.general.open(id);
    const page = uiRoot.general.getPage(id) as Page | undefined;
    const { btn_tab: bar } = (page?.view ?? {}) as { btn_tab?: TabBar };
    if (tab && !(bar && bar.items.length > tab)) page?.cancel();
    else if (page?.view) {
      if (tab) uiRoot.openPageByConfig(`${id}_${tab}`);
      open.set(id, page);
    }
  }
  await game.pass(SETTLED);
  return open;
}

/** What all pages say, and where something moves by itself. */
async function readAll(game: WholeGame, pages: Map<number, Page>) {
  const look = () => new Map([...pages].flatMap(([id, page]) => (page.isOpened && page.view ? [[id, read(page.view)] as const] : [])));
  const looks: Map<number, Reading>[] = [look()];
  for (const pause of PAUSES) {
    await game.pass(pause);
    looks.push(look());
  }
  const now = looks.at(-1)!;
  const moves = new Set(
    [...now].flatMap(([id, reading]) => looks.flatMap((one) => differences(one.get(id) ?? reading, reading).map(([place]) => `${id}${place}`))),
  );
  return { now, moves };
}

it.each<[when: string, time: Date]>([
  ['in the evening', new Date(2026, 5, 10, 21)],
  ['when a week begins', new Date(2026, 5, 15)],
])('a page that lies open looks as if it had just been opened: %s', async (_, time) => {
  const stale: string[] = [];
  for (let tab = 0; tab < TABS; tab++) {
    const game = new WholeGame(time.getTime() - 2 * SETTLED, copyOf(month));
    await game.enter('daily');
    const pages = await openAll(game, tab);
    await game.pass(3 * SETTLED);
    const lying = await readAll(game, pages);
    for (const page of [...pages.values()].reverse()) page.cancel();
    await game.pass(1000);
    const fresh = await readAll(game, await openAll(game, tab));
    for (const [id, reading] of lying.now) {
      const name = `${PageDef.getPageClass(id)!.name}${tab ? `, tab ${tab}` : ''}`;
      const anew = fresh.now.get(id);
      if (!anew) stale.push(`${name} can't be opened any more`);
      for (const [place, one, other] of differences(reading, anew ?? reading))
        if (![lying, fresh].some(({ moves }) => moves.has(`${id}${place}`))) stale.push(`${name} ${place}: "${one}", newly opened "${other}"`);
    }
  }
  expect(stale).toEqual([]);
});
