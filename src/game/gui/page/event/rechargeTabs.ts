import { ActivityMgr } from '../../../managers/ActivityMgr';
import { ChargeRewardCZHL } from './ChargeRewardCZHL';
import { ChargeRewardDBCZ } from './ChargeRewardDBCZ';
import { ChargeRewardFHPHPage } from './ChargeRewardFHPHPage';
import { ChargeRewardMRCZ } from './ChargeRewardMRCZ';
import { ChargeRewardQMCJ } from './ChargeRewardQMCJ';
import { ChargeRewardXFHL } from './ChargeRewardXFHL';
import { ChargeRewardPVE } from './ChargeRewardPVE';
import { eventTab, type TabKind } from './EventTab';

/** The panels of the recharge event. */
// prettier-ignore
export const rechargeTabs: { readonly [type: number]: TabKind | undefined } = {
  [ActivityMgr.ACTIVITY_MEIRI]: eventTab('chongxiaohaoli/btn_mrcz2', 'activity.ChongXiaoHaoLi_MRCZUI', ChargeRewardMRCZ, ({ activityMgr }) => activityMgr.getMeiRiChongZhiState()),
  [ActivityMgr.ACTIVITY_DANBI]: eventTab('chongxiaohaoli/btn_dbcz', 'activity.ChongXiaoHaoLi_DBCZUI', ChargeRewardDBCZ, ({ activityMgr }) => activityMgr.getDBCZrewardState()),
  [ActivityMgr.ACTIVITY_ZHUANPAN]: eventTab('chongxiaohaoli/btn_qmcj', 'activity.ChongXiaoHaoLi_ZPUI', ChargeRewardQMCJ, ({ activityMgr }) => activityMgr.getQMCJrewardState()),
  [ActivityMgr.ACTIVITY_CZHL]: eventTab('chongxiaohaoli/btn_czhl', 'activity.ChongXiaoHaoLi_CZHLUI', ChargeRewardCZHL, ({ activityMgr }) => activityMgr.getChargeRewardState()),
  [ActivityMgr.ACTIVITY_XFHL]: eventTab('chongxiaohaoli/btn_xfhl', 'activity.ChongXiaoHaoLi_XFHLUI', ChargeRewardXFHL, ({ activityMgr }) => activityMgr.getCostRewardState()),
  [ActivityMgr.ACTIVITY_FHPH]: eventTab('chongxiaohaoli/btn_fhb', 'activity.ChongXiaoHaoLi_PHUI', ChargeRewardFHPHPage, ({ activityMgr }) => activityMgr.getFHPHrewardState()),
  [ActivityMgr.ACTIVITY_PVE]: eventTab('chongxiaohaoli/btn_tzhl', 'activity.ChongXiaoHaoLi_PVEUI', ChargeRewardPVE),
};
