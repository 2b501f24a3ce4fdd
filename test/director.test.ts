/*
 * Takes one prepared player through the tabs of the director's page in turn. The preparation hands
 * out the levels and items that the later taps rely on, so a new step may need more of them. Taps
 * repeat or wait until the player's data shows the result, and pages that open on top are closed
 * before the next tab.
 */
import { expect, it } from 'vitest';
import { item } from '../src/game/data/item';
import { PageDef } from '../src/game/gui/PageDef';
import { give } from '../server/rules/items';
import { play } from './support/play';

it('a director watches films, rises, reads and learns, searches for a script and shows a piece', async () => {
  const ada = await play({
    prepare(player) {
      player.data.SetZhuXianId(20);
      player.data.SetCurJieQu(3);
      player.data.SetQiYeBuildLevel(2, 3);
      player.data.SetQiYeBuildLevel(7, 1);
      // One flat list of pairs, an item and its amount: 2000 ink, 20 letters and so on, up to a
      // single 701.
      give(player, [item.ink, 2000, item.letter, 20, item.inspiration, 900, item.searchTicket, 1, 701, 1]);
    },
  });
  const { data } = ada.ruled;
  const { DIRECTOR_MAIN_PAGE: home } = PageDef;
  await ada.tap(PageDef.HUD_PAGE, 'btn_daoyan');
  while (data.GetYueLiLevel() < 6) await ada.tap(home, 'btn_yl_ten');
  await ada.tap(home, 'btn_yl_upgrade');
  await ada.until(() => data.GetDirectorStage() === 2);
  await ada.tap(PageDef.DIRECTOR_UPGRADE_PAGE, 'btn_close');

  await ada.tap(home, 'btn_tab.1');
  // Both positions have to reach 100: with 100 and 60 the second half of the condition asks for
  // another tap.
  while (data.GetSkillPosLv(0) < 100 || data.GetSkillPosLv(1) < 100) await ada.tap(home, 'btn_xuexi');
  await ada.tap(home, 'btn_zd');
  await ada.until(() => data.GetSkillId() === 2);
  await ada.tap(PageDef.DIRECTOR_SKILL_LVUP_PAGE, 'btn_close');

  await ada.tap(home, 'btn_tab.2');
  await ada.tap(home, 'btn_zp_search');
  await ada.tap(PageDef.DIRECTOR_HDJB_PAGE, 'btn_close');

  // Somebody explains the room, step by step.
  const listen = () => ada.tap(PageDef.NPC_TALK_SMALL, 'box_close1');
  await ada.tap(home, 'btn_tab.3');
  await listen();
  await ada.tap(home, 'view_cp_0.btn_add');
  await listen();
  // The search may have found another piece.
  const strength = () => [0, 1, 2, 3, 4].reduce((sum, type) => sum + data.GetDirectorAttr(type), 0);
  // Has to be read before the piece is put on. As five attributes are added up, it doesn't matter
  // which of them the piece raises.
  const before = strength();
  await ada.tap(home, 'list_cp.btn_wear');
  await ada.until(() => data.GetCangpinIndex(0) > 0);
  await ada.screenshot('collection');
  expect(strength()).toBeGreaterThan(before);
});
