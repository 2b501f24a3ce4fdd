import { it } from 'vitest';
import { PageDef } from '../src/game/gui/PageDef';
import { play } from './play';

it('trains a star, for somebody who has played for three days and just moved to a better place', async () => {
  const ada = await play({ life: ['daily', 3], prepare: ({ data }) => (data.SetCurJieQu(12), data.SetDollar(1_000_000)) });
  const levels = () => Array.from({ length: 100 }, (_, star) => ada.ruled.star.GetStarLv(star)).reduce((sum, level) => sum + level);
  const before = levels();
  await ada.tap(PageDef.HUD_PAGE, 'btn_star');
  await ada.tap(PageDef.STAR_MAIN, 'list_star.box_star');
  await ada.tap(PageDef.STAR_INFO, 'btn_tab.1');
  await ada.tap(PageDef.STAR_INFO, 'btn_train');
  await ada.until(() => levels() > before);
  await ada.screenshot('training');
});
