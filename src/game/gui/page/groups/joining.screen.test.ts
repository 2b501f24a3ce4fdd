/*
 * Follows a player without a group through the ways into one and out again: searching, applying,
 * founding, being taken in, leaving and being removed. Where a second person is needed, another
 * TestGame named Bea shares the same world and acts through her own network calls or the server's
 * rules. Pages are checked by which of them are open after the server's change has had time to
 * arrive. The last test stays inside a group and spends shares on its science.
 */
import { expect, it, vi } from 'vitest';
import { allGroups, found, join } from '../../../../../server/rules/groups/membership';
import { personFrom } from '../../../../../server/people';
import { give } from '../../../../../server/rules/items';
import { TestGame } from '../../../../../test/support/TestGame';
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { scienceRow } from '../../../data/star/starRules';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';
import type { GroupJoinRender } from './GroupJoinRender';
import type { HelpRender } from './HelpRender';
import type { JTHKJRender } from './JTHKJRender';

/**
 * The player starts without a group. The 1000 diamonds pay for the founding below, which leaves
 * 700 and so costs 300.
 */
const screen = GameScreen.use(({ data }) => {
  data.SetCurJieQu(12);
  data.SetDiamond(1000);
});

it('looks for groups by a name or a number, and asks all of them at once that have a seat', async () => {
  const view = await screen.open(PageDef.GROUP_JOIN_PAGE);
  const { network } = screen.game;
  // The spies only record: the calls still reach the simulated server, whose answers the rest of
  // the test relies on.
  const search = vi.spyOn(network, 'call_jituan_search');
  const apply = vi.spyOn(network, 'call_jituan_apply');
  expect([view.list_group.array.length > 4, view.box_no_list.visible]).toEqual([true, false]);
  const { world } = screen.game;
  const full = allGroups(world).find(({ id }) => id === (view.list_group.array[1] as { guid: string }).guid)!;
  // Fills the second group of the list before a fresh list is asked for, so it must not be among
  // those the player applies to.
  screen.game.change(() => full.data.SetTotalMember(50));
  await screen.tap(view.btn_change);
  // One is full before the player asks.
  const [{ guid: late }] = view.list_group.array as { guid: string }[];
  // This one fills up after the list has arrived. The client can't know that and still asks it, so
  // the refusal has to come from the server.
  screen.game.change(() =>
    allGroups(world)
      .find(({ id }) => id === late)!
      .data.SetTotalMember(50),
  );
  await screen.tap(view.btn_join);
  const asked = apply.mock.calls[0][0].split('|');
  expect([asked.length, asked.includes(full.id)]).toEqual([view.list_group.array.length, false]);
  const { groupMgr } = screen.game.app;
  // checkApply stays true for a group that can still be asked. Each application that went through
  // blocks its group, so only the refused one is left.
  expect(asked.filter((guid) => groupMgr.checkApply(guid))).toEqual([late]);
  // Blocks the last group by hand. Now nobody is left to ask, so the next tap sends nothing, the
  // count of calls stays at 1 and a tip appears.
  groupMgr.setApplyGroupTime(late);
  await screen.tap(view.btn_join);
  expect([apply.mock.calls.length, screen.tips.at(-1)]).toEqual([1, L.GetLang(869)]);

  // Each row holds the text typed, the arguments sent and the tip. A hole in the row is undefined,
  // which is also what calls[0] gives when nothing was sent. Spaces are dropped: '# 10 01'
  // searches for number 1001, and '没 有' for the name '没有' with 0 as its number.
  for (const [text, sent, tip] of [
    ['#abc', , 866],
    ['#0', , 866],
    ['好!', , 267],
    ['# 10 01', [1001, '', '']],
    ['没 有', [0, '没有', '']],
  ] as const) {
    // Forgets the calls of earlier rounds, so calls[0] belongs to this text alone.
    search.mockClear();
    view.input_search.text = text;
    await screen.tap(view.btn_search);
    // A round without a tip compares undefined with undefined, so a tip left from an earlier round
    // does no harm.
    expect([search.mock.calls[0], tip ? screen.tips.at(-1) : undefined]).toEqual([sent, tip && L.GetLang(tip)]);
  }
  // The last search above found no group, which is why the empty list and its words show.
  expect([view.box_no_list.visible, view.box_create.visible, view.lab_no_list_tip.text]).toEqual([true, false, L.GetLang(867)]);
});

it('founds a group with a proper name, and ends at its home', async () => {
  await screen.open(PageDef.GROUP_JOIN_PAGE);
  const view = await screen.open(PageDef.GROUP_CREATE_PAGE);
  // Each row holds the name typed, what the field contains afterwards and the tip. A tip of 0
  // means that none is checked, as for the name made of spaces.
  for (const [name, left, tip] of [
    ['   ', '   ', 0],
    ['100%', '', 122],
    ['&&银河', '&&银河', 830],
  ] as const) {
    view.texIn_FilmNName.text = name;
    await screen.tap(view.btn_create);
    expect([view.texIn_FilmNName.text, !tip || screen.tips.at(-1) === L.GetLang(tip)]).toEqual([left, true]);
  }
  // %41 is the URI escape for A. The group ends up as 'A银河': the escape has become its letter and
  // the & is gone.
  view.texIn_FilmNName.text = '&%41银河';
  await screen.tap(view.img_icon_5);
  await screen.tap(view.btn_create, 1500);
  const { groupMgr } = screen.game.app;
  // The stored name is URI-encoded and has several parts separated by commas, of which the second
  // is the name itself.
  expect([decodeURIComponent(groupMgr.GetName()).split(',')[1], groupMgr.GetIconId(), screen.game.app.player!.GetDiamond()]).toEqual(['A银河', 5, 700]);
  const pages = [PageDef.GROUP_JOIN_PAGE, PageDef.GROUP_CREATE_PAGE, PageDef.GROUP_CREATE_SUCC_PAGE, PageDef.GROUP_MAIN_PAGE];
  expect(pages.map((page) => screen.isOpen(page))).toEqual([false, false, true, true]);
});

/** Somebody asks for a page, and gets it on the page for that. */
async function giveTo(other: TestGame): Promise<void> {
  const { starMgr } = screen.game.app;
  const [{ starId, starTemp }] = starMgr.starList;
  // Both get one of the article, so the player has something to give away.
  for (const game of [screen.game, other]) game.change((player) => give(player, [starTemp!.article, 1]));
  other.ask((network) => network.call_jituan_please_give(starTemp!.article));
  const view = await screen.open(PageDef.GROUP_HETONG_HUZENG_PAGE);
  const row = () => (view.list_help.cells[0] as HelpRender).view;
  // Debris is counted from index 0 while star ids start at 1, hence the minus one. The amount is
  // read before the tap, because the gift is checked as a difference of 1.
  const before = starMgr.GetStarDebris(starId - 1);
  await screen.tap(row().btn_give);
  expect([row().img_sent.visible, row().btn_give.visible, before - starMgr.GetStarDebris(starId - 1)]).toEqual([true, false, 1]);
  screen.app.uiRoot.general.close(PageDef.GROUP_HETONG_HUZENG_PAGE);
}

it('lives in a group: is taken in, gives somebody a page, leaves, and comes back without a new login', async () => {
  const { app, player, world } = screen.game;
  const bea = new TestGame(world, 'Bea');
  // Bea founds her group by a network call and pays like any player, so she needs the same data as
  // the setup gives the player.
  bea.change(({ data }) => {
    data.SetCurJieQu(12);
    data.SetDiamond(1000);
  });
  bea.ask((network) => network.call_jituan_create('银河', 0));
  // Whoever is asked agrees.
  Object.assign(screen.app.uiRoot, { alert: (_text: string, confirm: () => void) => confirm() });
  const pages = () => [PageDef.GROUP_JOIN_PAGE, PageDef.GROUP_MAIN_PAGE].map((page) => screen.isOpen(page));
  await screen.open(PageDef.GROUP_JOIN_PAGE);
  // The second round goes the same way in the same session, so anything left over from the first
  // membership would show up here.
  for (const round of [1, 2]) {
    // Groups of players come first.
    await screen.tap((screen.view(PageDef.GROUP_JOIN_PAGE).list_group.cells[0] as GroupJoinRender).view.btn_apply);
    bea.ask((network) => network.call_jituan_agree_apply('', 1));
    await screen.pass(1500);
    expect([pages(), app.groupMgr.allMember.map(({ guid }) => guid)]).toEqual([
      [false, true],
      [bea.player.id, player.id],
    ]);

    if (round === 1) await giveTo(bea);
    const hub = screen.view(PageDef.GROUP_MAIN_PAGE);
    hub.tab.selectedIndex = 2;
    await screen.pass(1000);
    // Bea comes first among all members, yet cell 0 is the player's row: removing through it takes
    // the player out.
    await screen.tap((hub.list_member.cells[0] as never as { view: typeof hub.view_ceo }).view.btn_menu);
    await screen.tap(hub.btn_remove, 1500);
    expect([pages(), app.groupMgr.is_creat]).toEqual([[true, false], false]);
    // An hour later.
    screen.game.change(({ data }) => data.SetJiTuanJoinCd(0));
    // Two things block a new application: the waiting time in the player's data, and the client's
    // note of when this group was last asked. Both have to go before round two, and the refresh
    // brings the rows up to date.
    app.groupMgr.resetApplyGroupTime(bea.player.data.GetJiTuanGuid());
    screen.view(PageDef.GROUP_JOIN_PAGE).list_group.refresh();
  }
  bea.leave();
});

it('closes the rooms of a group for who is removed, and the founding of one for who is taken in elsewhere', async () => {
  const { game } = screen;
  const bea = new TestGame(game.world, 'Bea');
  bea.change((player) => void found(game.world, { name: '银河', icon: 0, chairman: personFrom(player) }));
  const [group] = allGroups(game.world).filter(({ id }) => id === bea.player.data.GetJiTuanGuid());
  const pages = () =>
    [PageDef.GROUP_JOIN_PAGE, PageDef.GROUP_CREATE_PAGE, PageDef.GROUP_MAIN_PAGE, PageDef.GROUP_SCIENCE_PAGE].map((page) => screen.isOpen(page));
  await screen.open(PageDef.GROUP_JOIN_PAGE);
  await screen.open(PageDef.GROUP_CREATE_PAGE);
  // Joins on the server without any request from this client, while the page for founding is still
  // open.
  game.change((player) => join(group, personFrom(player)));
  await screen.pass(1500);
  expect(pages()).toEqual([false, false, true, false]);
  await screen.open(PageDef.GROUP_SCIENCE_PAGE);
  // Bea founded the group and stands at place 0, so place 1 is the player.
  bea.ask((network) => network.call_jituan_kick(1));
  await screen.pass(1500);
  // Compares the whole list of tips, so the removal must be told exactly once.
  expect([pages(), screen.tips, game.player.mail.GetMailTitle(0)]).toEqual([
    [true, false, false, false],
    [Template.getPhb_goodTempById(426)!.word],
    '离开集团',
  ]);
  bea.leave();
});

it('lets what was learned fly into the sum of it', async () => {
  const { world } = screen.game;
  screen.game.change((player) => {
    found(world, { name: '银河', icon: 0, chairman: personFrom(player) });
    give(player, [item.groupShares, 100]);
  });
  const view = await screen.open(PageDef.GROUP_SCIENCE_PAGE);
  const row = () => (view.list_skill.cells[1] as JTHKJRender).view;
  // The costs come from the table, so the expected shares follow it: first the 100 less one cost,
  // then less both.
  const [first, second] = [1, 2].map((level) => scienceRow(1, level)!.cost);
  await screen.tap(row().btn_study, 3000);
  expect([view.lab_attr_0.text, view.lab_attr_1.text, view.lab_share.text]).toEqual(['+0', '+2', `${100 - first}`]);
  await screen.tap(row().btn_up, 3000);
  // The third tap must buy nothing: the sum stays at +4, the shares are short of two costs only,
  // and a tip appears.
  await screen.tap(row().btn_up, 3000);
  expect([view.lab_attr_1.text, view.lab_share.text, screen.tips.length > 0]).toEqual(['+4', `${100 - first - second}`, true]);
});
