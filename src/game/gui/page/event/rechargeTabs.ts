import { ActivityMgr } from '../../../managers/ActivityMgr';
import { ChargeRewardDBCZ } from './ChargeRewardDBCZ';
import { eventTab, type TabKind } from './EventTab';

/** The panels of the recharge event. */
export const rechargeTabs: { readonly [type: number]: TabKind | undefined } = {
  [ActivityMgr.ACTIVITY_DANBI]: eventTab('chongxiaohaoli/btn_dbcz', 'activity.ChongXiaoHaoLi_DBCZUI', ChargeRewardDBCZ, ({ activityMgr }) => activityMgr.getDBCZrewardState()),
};
