import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { found, leave, membership } from '../../../../../server/rules/groups/membership';
import { post } from '../../../../../server/rules/people/letters';
import { personFrom } from '../../../../../server/people';
import { countOf, give } from '../../../../../server/rules/items';
import { TextBox } from '../../../../engine/text/TextBox';
import { Label, Node, type Loader, type Picture } from '../../../../engine';
import { item } from '../../../data/item';
import { questKinds } from '../../../data/quest/questRules';
import { RefAsset } from '../../../data/RefAsset';
import type { ChatItem } from '../../../object/ChatItem';
import { CHAT_TYPE_LABA, CHAT_TYPE_WORLD } from '../../../object/GlobalWorldMsgField';
import { FILM_STATE_RESULT } from '../../../object/PlayerDataField';
import { PageDef } from '../../PageDef';
import { actions } from './hudActions';
import { TestHud } from '../../../../../test/support/TestHud';

let screen: TestHud;
const { STAR_MAIN, BEI_BAO } = PageDef;

// Each has a player and a town of their own.
beforeEach(async () => {
  const host = document.createElement('div');
  host.style.cssText = 'position:fixed;inset:0';
  document.body.append(host);
  // A minute before the evening.
  screen = await TestHud.open(host, [17, 59]);
  screen.pass(1000);
});
afterEach(() => screen.stage.destroy());

const control = (name: string): Node => screen.hud.view[name as 'btn_star'] as Node;
const tap = (name: string): void => {
  screen.stage.draw();
  const { width, height } = control(name);
  const { x, y } = control(name).toStage({ x: width / 2, y: height / 2 });
  screen.stage.input.press(1, x, y);
  screen.stage.input.release(1, x, y);
};
const menus = ['box_more', 'box_social', 'box_fuli', 'box_abitity_tip'];
const openMenus = (): string[] => menus.filter((name) => control(name).visible);

test('the evening comes to the town', () => {
  const sky = (): string => (control('image_back') as Picture).skin;
  expect(sky()).toBe('ui/hud/hud2.jpg');
  screen.pass(70_000);
  expect([sky(), (control('box_back_cinema') as Picture).skin]).toEqual(['ui/hud/hud1.jpg', 'ui/hud/dyy1.png']);
});

test('whatever can be tapped answers: with a page, a menu or a word why not', () => {
  const { general } = screen.game.app.uiRoot;
  const silent = Object.keys(actions).filter((name) => {
    screen.tips.length = 0;
    const before = openMenus().length;
    control(name).emit('click' as never, { stop() {} } as never);
    const answered = screen.tips.length > 0 || general.isHavePage || general.isOpened(PageDef.MAIN_QUEST_TWO) || openMenus().length !== before;
    general.closeAll();
    screen.hud.boxes.closeMenus();
    // A tap right after that would be the second one of a double tap. The clock counts in fractions, so 300 ms may fall short of it.
    screen.pass(320);
    return !answered;
  });
  expect(silent).toEqual([]);
});

test('one menu is open at a time, and any tap closes it', () => {
  tap('btn_more');
  screen.pass(600);
  expect(openMenus()).toEqual(['box_more']);
  tap('btn_fuli');
  screen.pass(600);
  expect(openMenus()).toEqual(['box_fuli']);
  tap('btn_star');
  expect([openMenus(), screen.game.app.uiRoot.general.isOpened(STAR_MAIN)]).toEqual([[], true]);
});

test('the boxes make room for pages and come back after the last one', () => {
  const { general } = screen.game.app.uiRoot;
  const places = (): number[] => [control('box_player').y, control('box_right').x, control('box_chat').x];
  general.open(BEI_BAO);
  screen.pass(500);
  const away = places();
  expect([away[0] < 0, away[1] > 720, away[2] < -300, control('box_ani').visible]).toEqual([true, true, true, false]);
  general.open(STAR_MAIN);
  screen.pass(500);
  general.close(BEI_BAO);
  screen.pass(500);
  expect(places()).toEqual(away);
  general.close(STAR_MAIN);
  expect(screen.hud._eff_sp.visible).toBe(false);
  screen.pass(500);
  expect([places(), screen.hud._eff_sp.visible, control('box_ani').visible]).toEqual([[197, 337, -40], true, true]);
});

test('what was tapped to open a page has its size when that has closed, every time', () => {
  const { general } = screen.game.app.uiRoot;
  const [chat, partner] = [control('box_chat'), control('box_xiezhu')];
  partner.visible = true;
  for (const name of ['box_chat', 'box_xiezhu', 'box_chat', 'box_xiezhu']) {
    tap(name);
    expect(general.isHavePage).toBe(true);
    screen.pass(500);
    general.closeAll();
    screen.pass(500);
  }
  expect([chat.scaleX, chat.scaleY, partner.scaleX, partner.scaleY]).toEqual([1, 1, 1, 1]);
});

test('a hand that comes while the last page closes leads to the end; once followed it is over in the town', () => {
  const { guideMgr, uiRoot } = screen.game.app;
  guideMgr.openSysGm();
  screen.game.change(({ data }) => data.SetDollar(1e9));
  uiRoot.general.open(BEI_BAO, undefined, { closed: () => guideMgr.showGuidByQuest(1) });
  uiRoot.general.close(BEI_BAO);
  screen.pass(500);
  expect(guideMgr.ledTo).toBe(questKinds.TRAINING);
  tap('btn_star');
  expect([uiRoot.general.isOpened(STAR_MAIN), guideMgr.ledTo]).toEqual([true, questKinds.TRAINING]);
  uiRoot.general.close(STAR_MAIN);
  expect(guideMgr.ledTo).toBeUndefined();
});

test('the town of a new player fills up film by film, once the last one has been seen to its end', () => {
  const { general } = screen.game.app.uiRoot;
  const icons = ['btn_huodong', 'btn_qiri', 'btn_fuli', 'btn_top', 'btn_licai'] as const;
  const shown = (): string[] => icons.filter((name) => control(name).visible);
  const film = (count: number): string[][] => {
    screen.game.change(({ data }) => data.SetTicketTypeCount(1, count));
    general.open(BEI_BAO);
    screen.pass(500);
    const before = shown();
    general.close(BEI_BAO);
    screen.pass(1000);
    return [before, shown()];
  };
  // Games that began with everything keep it.
  expect(film(0)).toEqual([icons, icons]);
  screen.game.change(({ clientdata }) => clientdata.SetUInt32(8, 1));
  screen.hud.initData();
  expect([film(3)[1], film(4), film(5), film(15)[1]]).toEqual([[], [[], ['btn_huodong']], [['btn_huodong'], ['btn_huodong', 'btn_qiri']], icons]);
  screen.game.change(({ clientdata }) => clientdata.SetUInt32(8, 0));
});

test('an update draws only what shows it anew', () => {
  const drawn = vi.spyOn(TextBox.prototype as unknown as { refresh(): void }, 'refresh');
  screen.game.change(({ data }) => data.SetDiamond(77));
  const { view } = screen.hud;
  const names = [...new Set(drawn.mock.contexts)].map((label) => [...view.controls].find(([, node]) => node === label)?.[0]);
  drawn.mockRestore();
  expect([names, (control('txt_diamond') as Label).text]).toEqual([['txt_diamond'], '77']);
});

test('films hang in the order in which they end, on a strip of their length', () => {
  const now = screen.game.world.seconds;
  const film = (id: number, time: number): string => JSON.stringify({ id, name: '', type: 1, shouyi: 1, money: 0, time, lv: 0, exp: 0, item: [] });
  const shown = (): unknown[] => {
    const { list_film, image_film_back } = screen.hud.view;
    return [list_film.array.map((entry) => (entry as { info: { id: number } }).info.id), image_film_back.height, list_film.height];
  };
  screen.game.change(({ data }) => {
    data.SetMovieInfo(0, film(3, now + 2000));
    data.SetMovieInfo(1, film(5, now + 1000));
  });
  expect(shown()).toEqual([[5, 3], 340, 190]);
  screen.game.change(({ data }) => [2, 3, 4].forEach((slot) => data.SetMovieInfo(slot, film(slot, now - slot))));
  expect(shown()).toEqual([[4, 3, 2, 5, 3], 530, 380]);
});

test('the result of a film waits for the end of a fight, and for the answer to a question', () => {
  const { general } = screen.game.app.uiRoot;
  const { MARKET_NEW_BATTLE, FILM_RESULT_PAGE, ONEBUTTONEALERT } = PageDef;
  screen.game.change(({ data }) => data.SetFilmState(FILM_STATE_RESULT));
  general.open(MARKET_NEW_BATTLE);
  screen.hud.setBoxBooking([100]);
  screen.pass(6000);
  expect([screen.hud.films.chart, general.isOpened(FILM_RESULT_PAGE)]).toEqual([undefined, false]);
  general.open(ONEBUTTONEALERT);
  const opens = [MARKET_NEW_BATTLE, ONEBUTTONEALERT].map((page) => {
    general.close(page);
    screen.pass(1100);
    return general.isOpened(FILM_RESULT_PAGE);
  });
  expect(opens).toEqual([false, true]);
});

test('an award whose moment is now is followed by the one of tomorrow', () => {
  const { app } = screen.game;
  const { awards } = screen.hud;
  const now = app.sync.serverTimeBys;
  const clock = vi.spyOn(app.sync, 'serverTimeBys', 'get').mockReturnValue(Math.floor(now / 60) * 60);
  const minute = new Date(app.sync.serverTimeBys * 1000);
  const prize_time = [minute.getHours(), minute.getMinutes()].map((part) => `${part}`.padStart(2, '0')).join('');
  const award = vi.spyOn(app.pjPresentMgr, 'getCurAward').mockReturnValue({ ...app.pjPresentMgr.getCurAward(), prize_time });
  awards.initPresentData();
  expect((control('lab_award_time') as Label).text).toBe('23时50分');
  clock.mockRestore();
  award.mockRestore();
  awards.initPresentData();
});

test('a film card comes by itself when its time has come', () => {
  const cards = (): number => screen.game.app.player!.GetFilmCard();
  screen.game.change(({ data, world }) => {
    data.SetFilmCard(1);
    data.SetFilmCardReplyTime(world.seconds + 3);
  });
  screen.pass(400);
  expect(cards()).toBe(1);
  screen.pass(5000);
  expect(cards()).toBe(2);
});

test('notices wait in a row, and what players write is no markup', () => {
  const { chat, view } = screen.hud;
  const say = (content: string, type = CHAT_TYPE_LABA, chat_select = 1): ChatItem => ({ guid: 'a', name: 'v_1,A<b>', type, content, chat_select }) as ChatItem;
  chat.updataSingel([say('1<i>')]);
  screen.pass(20);
  chat.updataSingel([...'234567'].map((content) => say(content)));
  chat.updataSingel([say('8')]);
  chat.updataSingel([say('one', CHAT_TYPE_WORLD), say('two', CHAT_TYPE_WORLD)]);
  // A line of the group ends what came with it.
  chat.updataSingel([say('no notice', 7, 2), say('9')]);
  const waiting = (chat as unknown as { _noticeList: ChatItem[] })._noticeList.map(({ content }) => content);
  const running = (view.txt_notice.children[0] as Label).text;
  expect([waiting, running, view.lab_chat_content.text]).toEqual([[...'234568'], '[A&lt;b&gt;]：1《i》', '【世界】s1.A<b...:two']);
});

test('notices hide nothing of a page, and wait where they would', () => {
  const { general } = screen.game.app.uiRoot;
  const { chat, view } = screen.hud;
  chat.updataNotice({ guid: 'a', name: 'A', type: CHAT_TYPE_LABA, content: '!'.repeat(20) } as ChatItem);
  const line = (time = 500): number | false => (screen.pass(time), view.box_laba.visible && view.box_laba.y);
  const lines = [line()];
  const page = general.open(BEI_BAO)!;
  // Its top slides in first.
  lines.push(line(200), line());
  // A wide box holds a countdown; below it stands a cup.
  const row = page.view.addChild(Object.assign(new Node(), { width: 720, height: 600 }));
  row.addChild(Object.assign(new Node(), { x: 200, y: 8, width: 200, height: 50 }));
  lines.push(line());
  // The edge of a large board can be covered, but not its title.
  const board = row.addChild(Object.assign(new Node(), { x: 200, y: 50, width: 300, height: 400 }));
  lines.push(line());
  board.addChild(Object.assign(new Label('!'), { y: 10, height: 30 }));
  lines.push(line());
  row.addChild(Object.assign(new Node(), { x: 300, y: 50, width: 120, height: 140 }));
  lines.push(line());
  general.close(BEI_BAO);
  expect([...lines, line()]).toEqual([249, false, 4, 58, 58, 100, false, 249]);
});

test('a partner, an invitation and a line that came during a break show after it', () => {
  const { player, chatMgr } = screen.game.app;
  const { view } = screen.hud;
  // Objects come anew without events.
  player!.SetTeamTaskGuid('task');
  player!.SetTeamTaskInviteInfo('[]');
  vi.spyOn(chatMgr, 'getLastContent').mockReturnValueOnce({ name: 'v_1,Bo', type: CHAT_TYPE_WORLD, content: 'hi' } as ChatItem);
  screen.hud.onReconnect();
  expect([view.label_XZState.text, view.image_XZRed.visible, view.lab_chat_content.text]).toEqual(['达成协议', true, '【世界】s1.Bo:hi']);
});

test('the point of the group goes when there is nothing left to learn, in every group that one joins', () => {
  const { game } = screen;
  const button = control('btn_jituan');
  const plain = button.children.length;
  const points: number[] = [];
  for (const name of ['First', 'Second']) {
    game.change((player) => {
      player.data.SetCurJieQu(9);
      player.data.SetJiTuanGxCount(1);
      found(player.world, { name, icon: 1, chairman: personFrom(player) }).data.SetMemberRequestId(0, 1);
    });
    for (const shares of [1e6, 0]) {
      game.change((player) => give(player, [item.groupShares, shares - countOf(player, item.groupShares)]));
      screen.pass(100);
      points.push(button.children.length - plain);
    }
    game.change((player) => leave(membership(player)!.group, 0));
  }
  expect(points).toEqual([1, 0, 1, 0]);
});

test('a letter from the next moment calls when that has come', () => {
  const { game } = screen;
  const button = control('btn_mail');
  const plain = button.children.length;
  game.change((player) => {
    post(player, { title: 'a', text: '' });
    player.mail.SetMailBeginTime(0, player.world.seconds + 5);
  });
  screen.pass(100);
  expect(button.children.length).toBe(plain);
  screen.pass(15_000);
  expect(button.children.length).toBe(plain + 1);
});

test('nothing of the screen outlives it', async () => {
  const { app } = screen.game;
  const { HUD, top } = app.uiRoot;
  const waiting = (): number => screen.stage.clock.waiting();
  const rounds: number[][] = [];
  for (let round = 0; round < 2; round++) {
    HUD.close(PageDef.HUD_PAGE);
    screen.pass(1000);
    // Each file that still loads has a timer.
    await expect.poll(() => (screen.pass(100), (RefAsset.host.loader as Loader).busy), { timeout: 60_000 }).toBe(false);
    rounds.push([waiting(), top.children.length, app.uiRoot.listenerCount('page_open_close')]);
    HUD.open(PageDef.HUD_PAGE);
    screen.pass(1000);
  }
  expect(rounds[1]).toEqual(rounds[0]);
  expect(top.children).toContain(screen.game.app.uiRoot.HUD.getPage(PageDef.HUD_PAGE)!.view.box_laba);
});
