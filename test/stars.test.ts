/*
 * Follows two players through what can be done with a star: one trains a star they already have,
 * the other signs one and works on its car. Taps go through the pages, and after the decisive ones
 * the test waits until `ada.ruled.star` shows the change, so that the next tap meets the new
 * state.
 */
import { expect, it } from 'vitest';
import { give } from '../server/rules/items';
import { item } from '../src/game/data/item';
import { PageDef } from '../src/game/gui/PageDef';
import type { Launch } from '../src/Launch';
import { play } from './support/play';

declare const main: Launch;

it('trains a star, for somebody who has played for three days and just moved to a better place', async () => {
  const ada = await play({ life: ['daily', 3], prepare: ({ data }) => (data.SetCurJieQu(12), data.SetDollar(1_000_000)) });
  // Adds up the levels at indices 0 to 99, because the tap takes whichever star the list offers. A
  // rise of the sum is enough, whoever was trained.
  const levels = () => Array.from({ length: 100 }, (_, star) => ada.ruled.star.GetStarLv(star)).reduce((sum, level) => sum + level);
  const before = levels();
  await ada.tap(PageDef.HUD_PAGE, 'btn_star');
  await ada.tap(PageDef.STAR_MAIN, 'list_star.box_star');
  await ada.tap(PageDef.STAR_INFO, 'btn_tab.1');
  await ada.tap(PageDef.STAR_INFO, 'btn_train');
  await ada.until(() => levels() > before);
  // What makes the numbers that fly to the attributes is still there, long after the town has come.
  expect(await ada.page.evaluate(() => main.loader.get('custom_atlas/scene/common.atlas'))).toBe(true);
  await ada.screenshot('training');
});

it('signs a star for a voucher, buys them a car, modifies and advances it, and paints it anew', async () => {
  const STAR = 6;
  const ada = await play({
    prepare(player) {
      // Whoever has been here for long is told of nothing new.
      player.data.SetYinDaoId(1);
      player.data.SetCurJieQu(12);
      player.data.SetStarGrid(50);
      give(player, [item.starVoucher, 1, item.diamonds, 9000, item.coatings, 100, item.carPart, 100]);
    },
  });
  const { star } = ada.ruled;
  await ada.open(PageDef.EXCHANGE_STAR);
  await ada.tap(PageDef.EXCHANGE_STAR, 'list.btn_sure');
  await ada.tap(PageDef.EXCHANGE_STAR, 'btn_sure');
  // Stars lie at their id less one: index 5 answers 6 once the star is signed. The checks below
  // use the same index.
  await ada.until(() => star.GetStarId(STAR - 1) === STAR);
  await ada.tap(PageDef.HUD_PAGE, 'btn_star');
  // Nobody on the roster has more marks.
  await ada.tap(PageDef.STAR_MAIN, 'list_star.box_star');
  await ada.tap(PageDef.STAR_INFO, 'image_car');
  await ada.tap(PageDef.ZUOJIA, 'btn_GZ');
  await ada.until(() => star.GetStarMountLevelId(STAR - 1) === 1);
  // The same button serves twice: the first tap brings the car to level 1, this one to 2. The wait
  // between them keeps the second from coming before the first has counted.
  await ada.tap(PageDef.ZUOJIA, 'btn_GZ');
  await ada.until(() => star.GetStarMountLevelId(STAR - 1) === 2);
  await ada.tap(PageDef.ZUOJIA, 'btn_tab.1');
  await ada.tap(PageDef.ZUOJIA, 'btn_4SBuy');
  await ada.until(() => star.GetStarMountStage(STAR - 1) === 1);
  await ada.tap(PageDef.ZUOJIA, 'btn_tab.2');
  await ada.tap(PageDef.ZUOJIA, 'btn_CKBuy');
  // Buying a skin does not put it on; only after this tap does the test expect skin 2 in use.
  await ada.tap(PageDef.ZUOJIA, 'btn_Use');
  await ada.until(() => star.GetStarUseMountSkin(STAR - 1) === 2);
  await ada.screenshot('car');
});
