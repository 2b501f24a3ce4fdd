import {
  ACTIVITY_TYPE_CJZP,
  ACTIVITY_TYPE_CMX,
  ACTIVITY_TYPE_DBCZ,
  ACTIVITY_TYPE_FKTG,
  ACTIVITY_TYPE_FL,
  ACTIVITY_TYPE_JBSL,
  ACTIVITY_TYPE_LJCZ,
  ACTIVITY_TYPE_MRCZ,
  ACTIVITY_TYPE_MXDB,
  ACTIVITY_TYPE_QMFL,
  ACTIVITY_TYPE_QMLB,
  ACTIVITY_TYPE_XYZP,
  ACTIVITY_TYPE_ZSXH,
} from '../../../object/ActivityField';
import { ActivityJuBenKH } from './ActivityJuBenKH';
import { ActivityTotalChongZhi } from './ActivityTotalChongZhi';
import { ActivityXFHL } from './ActivityXFHL';
import { eventTab, type TabKind } from './EventTab';
import { FuLianKuangHuanCJZP } from './FuLianKuangHuanCJZP';
import { FuLianKuangHuanMXDB } from './FuLianKuangHuanMXDB';
import { FuLianKuangHuanFKTG } from './FuLianKuangHuanFKTG';
import { FuLianKuangHuanQMFL } from './FuLianKuangHuanQMFL';
import { ZhuTiHuoDongLBPage } from './ZhuTiHuoDongLBPage';

/** Goals that are listed alike; what waits there is told by the same key. */
const goals = (button: string, key: number): TabKind =>
  eventTab(`huodong/${button}`, 'activity.ZhuTiHuoDong_CZUI', ActivityTotalChongZhi, ({ activityMgr }) => activityMgr.themeWaits(key));

/** The panels of themed events. */
export const themedTabs: { readonly [type: number]: TabKind | undefined } = {
  [ACTIVITY_TYPE_LJCZ]: goals('btn_czdj', ACTIVITY_TYPE_LJCZ),
  [ACTIVITY_TYPE_DBCZ]: goals('btn_dbzx', ACTIVITY_TYPE_DBCZ),
  [ACTIVITY_TYPE_MRCZ]: goals('btn_mrlc', ACTIVITY_TYPE_MRCZ),
  [ACTIVITY_TYPE_CJZP]: eventTab('huodong/btn_cjzp', 'activity.ChongXiaoHaoLi_ZPUI', FuLianKuangHuanCJZP, ({ activityMgr }) =>
    activityMgr.themeWaits(ACTIVITY_TYPE_CJZP),
  ),
  [ACTIVITY_TYPE_XYZP]: goals('btn_zpfl', ACTIVITY_TYPE_XYZP),
  [ACTIVITY_TYPE_JBSL]: goals('btn_jbdh', ACTIVITY_TYPE_JBSL),
  [ACTIVITY_TYPE_CMX]: goals('btn_yrdh', ACTIVITY_TYPE_CMX),
  [ACTIVITY_TYPE_MXDB]: eventTab('huodong/btn_mxdb', 'activity.ZhuTiHuoDong_DBUI', FuLianKuangHuanMXDB),
  [ACTIVITY_TYPE_FKTG]: eventTab('huodong/btn_tgfl', 'activity.ZhuTiHuoDong_TGUI', FuLianKuangHuanFKTG),
  [ACTIVITY_TYPE_QMFL]: eventTab('huodong/btn_qmfl', 'activity.ZhuTiHuoDong_FLUI', FuLianKuangHuanQMFL, ({ activityMgr }) =>
    activityMgr.themeWaits(ACTIVITY_TYPE_QMFL),
  ),
  [ACTIVITY_TYPE_QMLB]: eventTab('huodong/btn_qmlb', 'activity.ZhuTiHuoDong_LBUI', ZhuTiHuoDongLBPage, ({ activityMgr }) =>
    activityMgr.themeWaits(ACTIVITY_TYPE_QMLB),
  ),
  [ACTIVITY_TYPE_FL]: eventTab('huodong/btn_jbkh', 'activity.ZhuTiHuoDong_JBKHUI', ActivityJuBenKH),
  [ACTIVITY_TYPE_ZSXH]: eventTab('chongxiaohaoli/btn_xfhl', 'activity.ChongXiaoHaoLi_XFHLUI', ActivityXFHL, ({ activityMgr }) =>
    activityMgr.themeWaits(ACTIVITY_TYPE_ZSXH),
  ),
};
