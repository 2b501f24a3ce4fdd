/*
 * Checks what PlayerData derives from its fields, using a few small table rows and a stubbed
 * application object. Most tests set fields directly; the last one streams them from a recorded
 * server object, so that onUpdate runs. Tables, storage and spies are shared by all tests and not
 * reset between them.
 */
import { expect, test, vi } from 'vitest';
import { ByteArray } from '../../core/obj/ByteArray';
import { OBJ_OPT_BINLOG, OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import { LocalStorageMgr } from '../../utils/LocalStorageMgr';
import { Template, type TableData } from '../data/Template';
import type { ObjectApp } from './ObjectApp';
import { PlayerData } from './PlayerData';
import { recorded } from './recorded';

Template.setData({
  tb_task: [
    { id: 1, type: 2 },
    { id: 2, type: 19 },
  ],
  tb_game_config: [{ id: 1, game_time: [60, 90], stop_bufftime: 5 }],
  tb_config: [{ id: 1, limit_shengchan: 10 }],
  tb_vip: [{ id: 3, add_sc: 2 }],
  tb_qy_guimo: [
    { id: 1, target: 5 },
    { id: 2, target: 9 },
  ],
  tb_qy_jianshe: [{ id: 21, type: 1, level: 1, dw_limt: 2, add_cost: [7, 1], add_atr: [0, 50] }],
} as unknown as TableData);

/**
 * The bag check always agrees, so items never decide whether a building can be raised.
 */
const app = {
  localStorageMgr: new LocalStorageMgr(),
  itemMgr: { checkItemCount: vi.fn(() => true) },
  socialMgr: { updateCooperationState: vi.fn() },
  wxTool: { senMsgToPlatform: vi.fn() },
};
const newPlayer = () => new PlayerData(app as unknown as ObjectApp);

test('today’s target is won above the rival’s box office', () => {
  const player = newPlayer();
  expect([player.isTodayAimGet(), player.isTodayAimComplete()]).toEqual([false, false]);
  player.SetTargetInfo('{"state":1,"ticket":100}');
  // Equal to the rival's 100 is not enough; the comparison is strict.
  player.SetTodayTicket(100);
  expect([player.isTodayAimGet(), player.isTodayAimComplete()]).toEqual([true, false]);
  player.SetTodayTicket(101);
  expect(player.isTodayAimComplete()).toBe(true);
});

test('values that several tables decide', () => {
  const player = newPlayer();
  player.SetZhuXianVal(2, 4);
  player.SetMaxTicket(1e10);
  // Quest 1 has type 2 and reads slot 2, quest 2 has type 19 and reads the highest ticket, and
  // quest 3 has no row, which gives 0.
  expect([1, 2, 3].map((id) => player.zhuxianValue(id))).toEqual([4, 1e10, 0]);

  expect(player.getGameCenterEndTime(2)).toBe(0);
  player.SetYxzxBeginTm(1000);
  player.SetYxzxPause(2);
  player.setGameCenterPauseTime(30.7);
  // Kind 1 ends at 1000 + 60 + 2 pauses × 5 + 30 = 1100, as 30.7 is cut to 30; kind 2 has 90 in
  // place of 60. Kind 3 has no length, hence 0.
  expect([1, 2, 3].map((kind) => player.getGameCenterEndTime(kind))).toEqual([1100, 1130, 0]);

  expect(player.getMaxKSC()).toBe(10);
  player.SetVip(3);
  expect(player.getMaxKSC()).toBe(12);
});

test('the company: scales and buildings', () => {
  const player = newPlayer();
  expect([player.getCurQiYeGuiMo().id, player.getQiYeAwardId()]).toEqual([1, null]);
  // Reaches both targets, 5 and 9, but scale 1 is flagged as taken next, which leaves scale 2.
  player.SetQiYeGuiMoExp(9);
  player.SetQiYeGuiMoFlag(1, true);
  expect([player.getCurQiYeGuiMo().id, player.getQiYeAwardId()]).toEqual([2, 2]);
  // With every reward taken, the last scale stays the current one.
  player.SetQiYeGuiMoFlag(2, true);
  expect([player.getCurQiYeGuiMo().id, player.getQiYeAwardId()]).toEqual([2, null]);

  expect([player.checkAllBuildGradeUp(), player.getBuildAddAttr()]).toEqual([false, 0]);
  // The row for level 1 asks for 2 here. Once that level is built there is no row for level 2, so
  // nothing can be raised.
  player.SetCurJieQu(2);
  expect(player.checkAllBuildGradeUp()).toBe(true);
  player.SetQiYeBuildLevel(1, 1);
  expect([player.checkAllBuildGradeUp(), player.getBuildAddAttr()]).toEqual([false, 50]);
});

test('others hear of the ninth level and of a new cooperation, but not at login', () => {
  const player = newPlayer();
  const server = recorded('playerdata', '1');
  const receive = (flags: number, write: (stream: ByteArray) => void) => {
    const stream = new ByteArray();
    write(stream);
    // Skips the leading byte and the string after it, since ReadFrom starts behind them.
    stream.position = 1;
    stream.readUTF();
    player.ReadFrom(flags, stream);
  };
  const update = () => receive(OBJ_OPT_BINLOG, (stream) => server.WriteChanges(stream));
  server.SetLevel(9);
  server.SetTeamTaskGuid('former task');
  receive(OBJ_OPT_NEW, (stream) => server.WriteCreateBlock(stream));
  server.forgetChanges();
  // Dropping to 8 makes the later 9 a change again; level 9 in the create block must not have been
  // reported.
  server.SetLevel(8);
  update();
  expect(app.wxTool.senMsgToPlatform).not.toHaveBeenCalled();
  server.SetLevel(9);
  update();
  server.SetTeamTaskGuid('task');
  update();
  expect(app.wxTool.senMsgToPlatform.mock.calls).toEqual([[1, 9]]);
  expect(app.socialMgr.updateCooperationState).toHaveBeenCalledOnce();
});
