import { expect, test } from 'vitest';
import { post } from '../../../../../server/rules/people/letters';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use();

test('the envelope grows with its letters, up to a height at which they scroll', async () => {
  const { btn_getAll: button, img_sheet: paper, list_mail: list } = await screen.open(PageDef.MAIL_ENTRANCE_PAGE);
  const whole = paper.height;
  const looks: [letters: number, height: number, below: number][] = [];
  for (const more of [1, 1, 10]) {
    screen.game.change((player) => Array.from({ length: more }, () => post(player, { title: '来信', text: '' })));
    await screen.pass(200);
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
