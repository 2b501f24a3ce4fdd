import { expect, it } from 'vitest';
import { GameScreen } from '../../../../../test/support/GameScreen';
import type { PrizeNominee } from '../../../data/career/careerRecords';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use(({ data }) => data.SetSeeAoSiKaAwardInfo(0));

it('ends the award night when the next one begins, whose cups wait unseen', async () => {
  const { stage, game } = screen;
  const { PJ_OSCAR_PAGE, PJ_OSCAR_UNVEILED_PAGE } = PageDef;
  const evening = new Date(stage.clock.time).setHours(21, 0, 0, 0);
  stage.clock.advance(1, evening - 10_000);
  await screen.pass(1000);
  await screen.open(PJ_OSCAR_PAGE, 0);
  const winner = (JSON.parse(game.app.pjPresentMgr.getOscarPrizeData(0)!) as PrizeNominee[]).find(({ win }) => win);
  await screen.open(PJ_OSCAR_UNVEILED_PAGE, [0, winner, () => {}]);
  const open = (): boolean[] => [PJ_OSCAR_PAGE, PJ_OSCAR_UNVEILED_PAGE].map((page) => screen.isOpen(page));
  expect(open()).toEqual([true, true]);
  await screen.pass(10_000);
  expect([open(), game.player.data.GetSeeAoSiKaAwardInfo()]).toEqual([[false, false], 0]);
});
