import './canvas';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { found, foundTown, groupOf, isGroupless, join, membership, leave } from '../../server/rules/groups/membership';
import { give } from '../../server/rules/items';
import { post } from '../../server/rules/people/letters';
import { signedStars } from '../../server/rules/star/starRecords';
import { personOf, town } from '../../server/people';
import type { Player } from '../../server/Player';
import type { MemoryStorage } from '../../server/Storage';
import { Node } from '../../src/engine';
import { item } from '../../src/game/data/item';
import { PageDef } from '../../src/game/gui/PageDef';
import { lot } from '../../src/utils/lot';
import { causedErrors } from '../support/errors';
import { nameOf } from './reading';
import { copyOf, HEIGHT, liveMonth, loadContent, WholeGame, WIDTH } from './WholeGame';

/** So often somebody taps, and so many milliseconds later again. */
const TAPS = 2000;
const PAUSE = 700;
/** Ways out of a page: whoever wants to see all of it takes them last. */
const WAY_OUT = /close|back|veil/;
/** Leaves the game. */
const LOGOUT = 'SettingPage//btn_back';
/** After so many taps somebody knows a control. */
const SEEN = 6;
/** What taps sound like. */
const SOUNDS = /btnClick|close|tick/;
/** What the game says when the server has refused something and gave no reason. */
const NO_REASON = '没有成功';

let month: MemoryStorage;
beforeAll(async () => {
  month = await liveMonth();
  loadContent();
});
afterAll(() => vi.restoreAllMocks());

const hears = (node: Node): boolean => node.listenerCount('click' as never) > 0;

/** Everything that a finger can reach, by the names of its page and its controls. */
function controls({ app, input }: WholeGame) {
  const reached: { name: string; x: number; y: number }[] = [];
  const look = (node: Node, place: string): void => {
    for (const child of node.children) {
      if (!(child instanceof Node) || !child.visible || child.noInput) continue;
      const name = `${place}/${nameOf(child) ?? ''}`;
      const { x, y } = child.toStage({ x: child.width / 2, y: child.height / 2 });
      const isOnScreen = x > 0 && x < WIDTH && y > 0 && y < HEIGHT;
      let hit = isOnScreen && hears(child) ? (input.find(x, y) as Node | null) : null;
      while (hit && !hears(hit)) hit = hit.parent as Node | null;
      if (hit === child && name !== LOGOUT) reached.push({ name, x, y });
      look(child, name);
    }
  };
  const { HUD, general, top, topUnder } = app.uiRoot;
  for (const layer of [HUD, general, top, topUnder])
    for (const [id, name] of PageDef.all()) {
      const page = layer.getPage(id);
      if (page?.isOpened && page.view) look(page, `${name}`);
    }
  return reached;
}

/** Numbers of the pages that are open. */
const openPages = ({ app }: WholeGame): string => [...PageDef.all()].filter(([id]) => app.uiRoot.general.isOpened(id)).join();

/** Puts somebody at the head of a group of their own. */
function lead(player: Player): void {
  const { world, id } = player;
  foundTown(world);
  const before = membership(player);
  if (before) leave(before.group, before.place);
  const group = found(world, { name: '晚风', icon: 1, level: 6, chairman: personOf(world, id)! });
  const free = town(world).filter((person) => isGroupless(person) && !groupOf(world, person.guid));
  for (const person of free.slice(0, 8)) join(group, person);
}

/** Leaves somebody no room for another star or letter. */
function fill(player: Player): void {
  give(player, [item.diamonds, 1e5]);
  player.data.SetStarGrid(signedStars(player, true).length);
  for (let letter = 0; letter < 100; letter++) post(player, { title: '旧信', text: '旧信', goods: [item.dollars, 5] });
}

it.each<[who: string, account: string, hour: number, prepare?: (player: Player) => void]>([
  ['a newcomer', 'Ada', 10],
  ['who has played for a month, in the evening', 'daily', 20],
  ['the chairman of a group', 'daily', 15, lead],
  ['who has no room for anything', 'daily', 12, fill],
])('taps bring no error and sound once, and what is refused says why: %s', async (who, account, hour, prepare) => {
  const game = new WholeGame(new Date(2026, 5, 11, hour, 40).getTime(), copyOf(month));
  await game.enter(account);
  game.world.act(() => prepare?.(game.player));
  const refused: string[] = [];
  game.world.options.onSilence = (why) => refused.push(why);
  const heard = vi.spyOn(game.app, 'playSound');
  const faults = new Set<string>();
  const tapped = new Map<string, number>();
  for (let tap = 0; tap < TAPS; tap++) {
    // What was tapped least comes next, and a little luck.
    const heat = ({ name }: { name: string }, index: number): number => (tapped.get(name) ?? 0) + (WAY_OUT.test(name) ? 3 : 0) + lot(`${who} ${tap}`, index);
    const [next] = controls(game)
      .map((control, index) => ({ ...control, heat: heat(control, index) }))
      .sort((one, other) => one.heat - other.heat);
    // Whoever has seen all of it goes back to the town.
    if (!next || next.heat > SEEN) {
      for (const layer of [game.app.uiRoot.topUnder, game.app.uiRoot.general]) layer.closeAll();
      if (next) tapped.set(next.name, 0);
    } else {
      tapped.set(next.name, (tapped.get(next.name) ?? 0) + 1);
      game.input.press(1, next.x, next.y);
      const open = openPages(game);
      heard.mockClear();
      game.input.release(1, next.x, next.y);
      const sounds = heard.mock.calls.filter(([address]) => SOUNDS.test(address)).length;
      if (sounds > 1 || (!sounds && openPages(game) !== open)) faults.add(`${next.name} sounds ${sounds} times`);
    }
    await game.pass(PAUSE);
    for (const error of causedErrors()) faults.add(`${next?.name}: ${error}`);
    if (game.tips.some((tip) => tip.startsWith(NO_REASON))) faults.add(`${next?.name}: ${refused}`);
    refused.length = game.tips.length = 0;
  }
  expect([...faults]).toEqual([]);
});
