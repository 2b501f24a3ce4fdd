/*
 * Plays the campaign through its pages: a stage won on automatic, a lost wave and a lost final,
 * and the price of a final before and after tickets arrive. Each case first changes the player's
 * data, then taps through the pages, and compares texts and player state.
 */
import { expect, it } from 'vitest';
import { countOf, give, pay } from '../../../../../server/rules/items';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { FINAL } from '../../../data/market/marketRules';
import { Template } from '../../../data/Template';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';

const {
  MARKET_HAIXUAN_PAGE: ENTRY,
  MARKET_FIGHT_PAGE: FIGHT,
  MARKET_FIGHT_WIN_PAGE: WON,
  MARKET_FIGHT_LAST_PAGE: PASSED,
  MARKET_FIGHT_FAIL_PAGE: LOST,
} = PageDef;
const screen = GameScreen.use((player) => {
  player.data.SetCurJieQu(3);
  give(player, [item.marketTicket, 20, item.dollars, 1e6]);
});
const me = () => screen.game.app.player!;
/**
 * Sets the director attributes 0 to 4 to one level, which steers the outcome: the cases use 1e5 to
 * win and 0 to lose.
 */
const train = (level: number) => screen.game.change(({ data }) => [0, 1, 2, 3, 4].forEach((type) => data.SetDirectorAttr(type, level)));

it('fights the waves of a stage by itself, and hands over what they bring', async () => {
  train(1e5);
  const entry = await screen.open(ENTRY);
  await screen.tap(entry.btn_start);
  await screen.tap(screen.view(FIGHT).btn_auto);
  const seen = new Set<number>();
  // The page of a won wave closes by itself, so it is sampled in steps of 200, and the set
  // swallows repeated sightings. A hundred rounds bound the wait if the stage never ends.
  for (let wait = 0; wait < 100 && !screen.isOpen(PASSED); wait++) {
    await screen.pass(200);
    if (screen.isOpen(WON)) seen.add(me().GetMarketAwardId());
  }
  const last = Template.data.tb_guanqia[0].all_num;
  // The last wave ends on the PASSED page instead, so a stage of five waves would leave 1, 2, 3, 4
  // here.
  expect([...seen]).toEqual(Array.from({ length: last - 1 }, (_, wave) => wave + 1));
  await screen.tap(screen.view(PASSED).btn_next, 1000);
  expect([me().GetMarketId(), me().GetMarketAwardId(), screen.isOpen(FIGHT)]).toEqual([last + 1, 0, false]);
});

it.each([
  ['a wave', ENTRY, 1, '美金'],
  ['a final', PageDef.MARKET_FINAL_PAGE, FINAL, '评委'],
] as const)('tells who has lost %s what it took', async (_what, page, stage, hint) => {
  train(0);
  const wave = Template.data.tb_guanqia.findLast(({ id_guanqia }) => id_guanqia === stage)!;
  screen.game.change(({ data }) => {
    data.SetMarketId(wave.id);
    data.SetCurJieQu(30);
  });
  const entry = await screen.open(page);
  await screen.tap(entry.btn_start, 15_000);
  const lost = screen.view(LOST);
  expect([lost.lab_score.text, lost.lab_hint.text]).toEqual([
    expect.stringContaining(`/${EnumToString.sampleNum(wave.pingfen)}`),
    expect.stringContaining(hint),
  ]);
  await screen.tap(lost.btn_close);
  // A defeat keeps the player at the same wave. Both fight pages are checked because the two rows
  // of the table use different ones.
  expect([me().GetMarketId(), screen.isOpen(FIGHT), screen.isOpen(PageDef.MARKET_FIGHT_FINAL_PAGE)]).toEqual([wave.id, false, false]);
});

it('shows who comes back with tickets that they can pay for a final', async () => {
  screen.game.change((player) => {
    // Paying exactly what is held leaves no tickets, whatever the setup gave.
    pay(player, [item.marketTicket, countOf(player, item.marketTicket)]);
    player.data.SetMarketId(Template.data.tb_guanqia.find(({ id_guanqia }) => id_guanqia === FINAL)!.id);
  });
  const { lab_cost } = await screen.open(PageDef.MARKET_FINAL_PAGE);
  const before = lab_cost.color;
  screen.game.change((player) => give(player, [item.marketTicket, 99]));
  expect([before, lab_cost.color]).toEqual([TeaStyle.price(false), TeaStyle.price(true)]);
});
