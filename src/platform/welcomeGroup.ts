import type { GameApp } from '../GameApp';
import { L } from '../utils/L';
import { LocalStorageMgr } from '../utils/LocalStorageMgr';
import { logw } from '../utils/Log';
import { Sync } from '../utils/Sync';
import { platform } from './Platform';

const WELCOME = 623;

/** The player opened their own card in a group. The login service knows which one it was; the device remembers when they were there last. */
export function welcomeGroup(app: GameApp, shareTicket: string): void {
  const { wxTool, uiRoot, sync, localStorageMgr, loginInfo } = app;

  const greet = (group: string): void => {
    const times = wxTool.parseUrlParameterToObj(localStorageMgr.getItem(LocalStorageMgr.SHARE_GROUP_INFO));
    const now = sync.serverTimeBys;
    const last = Number(times[group.toLowerCase()]);
    if (last && Sync.IsSameday(last, now)) return uiRoot.topUnder.showTip(L.GetLang(WELCOME));
    localStorageMgr.setItem(LocalStorageMgr.SHARE_GROUP_INFO, wxTool.parseObjToUrlParameter({ ...times, [group.toLowerCase()]: now }));
  };

  const ask = (code: string): void =>
    platform().getShareInfo?.({
      shareTicket,
      success({ errMsg, encryptedData, iv }) {
        if (errMsg !== 'getShareInfo:ok') return;
        const body = `openid=${loginInfo.openid}&code=${code}&encrypted_data=${encodeURIComponent(encryptedData)}&iv=${encodeURIComponent(iv)}`;
        wxTool.httpRequest<{ success?: boolean; openid?: string; msg?: string }>(`${app.getAdapterUrl()}get_share_openid`, body, ({ success, openid, msg }) => {
          if (success && openid) greet(openid);
          else uiRoot.topUnder.showTip(msg);
        });
      },
      fail: (error) => logw('getShareInfo', JSON.stringify(error)),
    });

  // A login that has run out needs a new code.
  platform().checkSession?.({ success: () => ask(''), fail: () => wxTool.login(ask) });
}
