/*
 * Plays two friends through one long story: a request and its acceptance, gifts and chat, then
 * work in common. `Friend` adds to `Player` what needs a keyboard or a look into rows, and
 * `restart` kills the server between the parts, changes data while it is down and returns once
 * both are back in the game. What was done before a restart is used after it, so the order of the
 * steps matters.
 */
import { expect, it, onTestFinished } from 'vitest';
import { cooperationDeeds } from '../content/tables/counters';
import { count } from '../server/rules/quest/progress';
import type { Launch } from '../src/Launch';
import { PageDef } from '../src/game/gui/PageDef';
import type { Eyes, Place } from './support/eyes';
import { GameServer } from './support/GameServer';
import { openDevice } from './support/play';
import { Player } from './support/Player';

/**
 * Both exist only in the browser. They are declared here for their types and can be used only
 * inside functions given to `evaluate`, which see neither imports nor outer variables; that is why
 * page ids are handed over as arguments.
 */
declare const main: Launch;
declare const eyes: Eyes;

/** Somebody who types, and taps the rows of panels. */
class Friend extends Player {
  async say(page: number, text: string, send: string): Promise<void> {
    const field = page === PageDef.FRIEDN_ADD ? 'txtin_name' : 'txt_input';
    await this.tap(page, field);
    await this.page.keyboard.type(text);
    await this.tap(page, send);
  }

  /** Taps a control in the first row of the people with whom one could work, once the page rests. */
  async tapRow(control: string): Promise<void> {
    // Gives undefined while the page is closed or no row shows the control. Rows without a view,
    // or with the control hidden, are passed over.
    const look = () =>
      this.page.evaluate(
        ([page, control]) => {
          const open = eyes.pages().find(({ id }) => id === page);
          const row = open?.view
            .panel_list!.children.map((child) => (child as never as { view?: typeof open.view }).view)
            .find((view) => view?.[control]?.visible);
          return row && eyes.place(row[control]!);
        },
        [PageDef.COOPERATION_INVITE, control] as const,
      );
    let before: Place | undefined;
    // Two looks in a row must find the same place, or the tap would land where a moving row has
    // been. With heights of 400, 380 and 380 the third look passes. The first never does, as there
    // is nothing to compare it with, and a row that vanishes in between starts the count anew.
    await this.until(async () => {
      const place = await look();
      const rests = place && place.x === before?.x && place.y === before.y;
      before = place;
      return rests;
    }, `a row shows ${control}`);
    await this.tapAt(before!);
  }

  /** What the other one has written, as it stands there. */
  heard(): Promise<string | undefined> {
    // Finds the first line whose box for the other side is visible. A closed page or a chat
    // without such a line gives undefined, which callers have to wait out.
    return this.page.evaluate((page) => {
      const lines = eyes.pages().find(({ id }) => id === page)?.view.panel_chat!.children as never as
        { view?: { box_other: { visible: boolean }; lab_text_other: { text: string } } }[] | undefined;
      return lines?.find(({ view }) => view?.box_other.visible)?.view!.lab_text_other.text;
    }, PageDef.SOCIAL_CHAT_PAGE);
  }
}

it('lets two players find each other, give, talk and work together, though the server dies now and then', async () => {
  const server = new GameServer();
  onTestFinished(() => server.end());
  await server.start();
  // Each friend gets a device of their own, so they share no session. They arrive at the same
  // time, but `Promise.all` keeps the order of the names, so Ada is the first whoever is faster.
  const [ada, bea] = await Promise.all(
    ['Ada', 'Bea'].map(async (name) => {
      const friend = new Friend(await (await openDevice()).newPage(), name);
      await friend.page.goto(`${server.address}?account=${name}`);
      await friend.arrive();
      return friend;
    }),
  );
  const both = [ada, bea];
  /** The server dies, and comes back with something changed. */
  const restart = async (change: Parameters<GameServer['change']>[0]): Promise<void> => {
    await server.kill();
    // Both must have noticed the loss before the server returns. Otherwise `isInGame` could still
    // be true from the old connection when the wait for their arrival begins.
    for (const friend of both) await friend.until(async () => !(await friend.isInGame()));
    server.change(change);
    await server.start();
    for (const friend of both) {
      await friend.arrive();
      // What is celebrated after such a leap is another story.
      await friend.settle();
    }
  };

  await ada.open(PageDef.FRIEDN_ADD);
  await ada.say(PageDef.FRIEDN_ADD, 'Bea', 'btn_StartFind');
  await ada.tap(PageDef.FRIEDN_ADD, 'list_result.box_invite');
  await ada.tap(PageDef.FRIEDN_ADD, 'btn_close');
  // Ada's request was made before this restart and is accepted after it, so it has to outlive the
  // death of the server.
  await restart(({ data }) => data.SetCurJieQu(5));
  await bea.open(PageDef.FRIEDN_ADD);
  await bea.tap(PageDef.FRIEDN_ADD, 'list_apply.img_past');
  await bea.tap(PageDef.FRIEDN_ADD, 'btn_close');

  await bea.open(PageDef.SOCIAL_PAGE);
  await bea.tap(PageDef.SOCIAL_PAGE, 'list_friend.btn_send1');
  await bea.tap(PageDef.SOCIAL_PAGE, 'list_friend.image_chat');
  await bea.say(PageDef.SOCIAL_CHAT_PAGE, '<b>%41</b>[微笑]', 'btn_send');
  await ada.open(PageDef.SOCIAL_PAGE);
  await ada.tap(PageDef.SOCIAL_PAGE, 'list_friend.btn_send1');
  await ada.until(PageDef.COMMON_REWARD_PAGE);
  await ada.tap(PageDef.SOCIAL_PAGE, 'list_friend.image_chat');
  await ada.until(async () => !!(await ada.heard()), 'the line is there');
  // Angle brackets come out as 《 and 》, so the markup stays plain text; `%41` is decoded to A; and
  // only the name in square brackets becomes a real picture.
  expect(await ada.heard()).toMatch(/^《b》A《\/b》<img /);
  for (const friend of both) {
    await friend.tap(PageDef.SOCIAL_CHAT_PAGE, 'btn_close');
    await friend.tap(PageDef.SOCIAL_PAGE, 'btn_close');
  }

  await ada.open(PageDef.COOPERATION_PAGE);
  await ada.open(PageDef.COOPERATION_INVITE);
  await ada.tapRow('btn_do');
  await bea.open(PageDef.COOPERATION_PAGE);
  await bea.open(PageDef.COOPERATION_INVITE);
  await bea.tapRow('btn_do');
  // The match is awaited only now, after each has chosen the other from their own list.
  for (const friend of both) {
    await friend.until(PageDef.COOPERATION_MATCH);
    await friend.page.evaluate((page) => main.gameApp!.uiRoot.general.close(page), PageDef.COOPERATION_MATCH);
    await friend.until(PageDef.COOPERATION_INFO_PAGE);
  }
  // Several entries may name the same deed. The set leaves each one once, so that none is counted
  // by more than 5.
  await restart((player) => new Set(Object.values(cooperationDeeds)).forEach((deed) => count(player, deed, 5)));
  await ada.open(PageDef.COOPERATION_INFO_PAGE);
  for (let task = 0; task < 5; task++) await ada.tap(PageDef.COOPERATION_INFO_PAGE, 'list_task.btn_get');
  const stage = () => ada.page.evaluate(() => main.gameApp!.player!.GetXieZuoRenWu(0));
  await ada.until(async () => (await stage()) === 2, 'the second stage begins');
  // The stage belongs to each partner alone: Ada has collected her rewards and stands at 2, while
  // Bea has collected nothing and stays at 1.
  expect(await bea.page.evaluate(() => main.gameApp!.player!.GetXieZuoRenWu(0))).toBe(1);
});
