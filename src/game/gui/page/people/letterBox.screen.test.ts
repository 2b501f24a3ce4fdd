/*
 * Checks the letter list and a single letter against letters that the server posts. The first test
 * measures the layout as letters come in; the second takes attachments with quick double taps and
 * compares the rewards shown with what the mail manager still holds.
 */
import { expect, test, vi } from 'vitest';
import { post } from '../../../../../server/rules/people/letters';
import { item } from '../../../data/item';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use();

test('the envelope grows with its letters, up to a height at which they scroll', async () => {
  const { btn_getAll: button, img_sheet: paper, list_mail: list } = await screen.open(PageDef.MAIL_ENTRANCE_PAGE);
  const whole = paper.height;
  const looks: [letters: number, height: number, below: number][] = [];
  // The additions sum up to 1, 2 and 12 letters.
  for (const more of [1, 1, 10]) {
    screen.game.change((player) => Array.from({ length: more }, () => post(player, { title: '来信', text: '' })));
    await screen.pass(200);
    // The distance from the sheet's lower edge to the button is noted too; it has to be the same
    // at each height, so the button moves along with the sheet.
    looks.push([list.array.length, paper.height, button.y - paper.height]);
  }
  const [[, one, below], [, two]] = looks;
  expect(looks).toEqual([
    [1, one, below],
    [2, two, below],
    [12, whole, below],
  ]);
  expect([one < two, two < whole]).toEqual([true, true]);
});

test('a letter gives what it can, keeps what waits for a group, and is not thrown away by the second tap of two', async () => {
  const { game } = screen;
  const { mailMgr } = game.app;
  game.change((player) => {
    // The player is in no group, so the 5 diamonds come and the 300 shares have to stay in the
    // letter.
    post(player, { title: '离开集团', text: '', goods: [item.diamonds, 5, item.groupShares, 300] });
    post(player, { title: '来信', text: '', goods: [item.diamonds, 5] });
  });
  await screen.open(PageDef.MAIL_ENTRANCE_PAGE);
  const rewards = vi.spyOn(screen.app.uiRoot.topUnder, 'showReward');
  for (const [letter, waits] of [
    [0, [item.groupShares, 300]],
    [1, []],
  ] as const) {
    mailMgr.seeMail(letter);
    const view = await screen.open(PageDef.MAIL_PAGE, letter);
    const { btn_get: button } = view;
    expect([button.label, mailMgr.isHaveCheckMail()]).toEqual(['领取', true]);
    await screen.tap(button, 100);
    expect([rewards.mock.lastCall, mailMgr.getAllGetAwardList(letter)]).toEqual([[[item.diamonds, 5]], waits]);
    // This second tap comes shortly after the first. It must neither delete the letter nor show
    // another reward, so the calls number 1 after the first letter and 2 after the second.
    await screen.tap(button, 1000);
    expect([mailMgr.getTitle(letter) !== '', button.label, rewards.mock.calls.length]).toEqual([true, waits.length ? '领取' : '删除', letter + 1]);
    screen.app.uiRoot.general.close(PageDef.MAIL_PAGE);
    await screen.pass(500);
  }
  expect(mailMgr.isHaveCheckMail()).toBe(false);
});
