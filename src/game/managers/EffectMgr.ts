/*
 * Holds the settings of the picture-by-picture effects as plain data and gives them out through
 * one object, joined by two functions of effectCache. A caller picks an entry of EffectMgr and
 * passes it on; nothing is loaded or played here. The entries are spread into EffectMgr without a
 * copy, so everybody who names an effect shares the same object.
 */
import { playerAnmaition, update } from './effectCache';

/** An effect of numbered pictures, "effect/<source>/10000.png" and so on. */
export interface EffectConfig {
  /** Its name: of the folder and of the atlas. */
  readonly source: string;
  /**
   * How many pictures one round has, counted from `start`. EFFECT_PAISHE_QIU has 16 from 10001, so
   * its last is 10016. Divided by `fps` it gives the length of a round: 8 pictures at 8 a second
   * last one second, 12 at 24 half a second.
   */
  readonly frameCount: number;
  /** Pictures a second; 12 when absent. */
  readonly fps?: number;
  /** Number of the first picture; 10000 when absent. */
  readonly start?: number;
}

/**
 * `satisfies` checks the shape of each entry but keeps the exact keys, so a misspelt effect name
 * fails to compile. With a plain Record type any string would pass as a key.
 */
const effects = {
  EFFECT_JIAZAI: { source: 'jiazai', frameCount: 8 },
  EFFECT_LIHUA: { source: 'lihua', frameCount: 14 },
  EFFECT_FIRST: { source: 'baoxiangshang', frameCount: 12 },
  EFFECT_YUEKA: { source: 'yuka', frameCount: 8, fps: 8 },
  EFFECT_DAOYAN_KUANG: { source: 'di', frameCount: 12 },
  EFFECT_DAOYAN_FIRE: { source: 'shang', frameCount: 12 },
  EFFECT_PAISHE_QIU: { source: 'paishe_qiu', frameCount: 16, start: 10001 },
  EFFECT_HUO: { source: 'paishe_dahuo', frameCount: 12 },
  EFFECT_PRG_UP: { source: 'jindutiao', frameCount: 13 },
  EFFECT_SAHUA: { source: 'sahua', frameCount: 18 },
  EFFECT_SOUYING: { source: 'shouying', frameCount: 12 },
  EFFECT_14_SIGN_1: { source: '14qiandao1', frameCount: 12 },
  EFFECT_14_SIGN_2: { source: '14qiandao2', frameCount: 12 },
  EFFECT_DIANJI: { source: 'dianjifankui', frameCount: 12 },
  EFFECT_GOLD_MAN_1: { source: 'xiaojinren1', frameCount: 12 },
  EFFECT_GOLD_MAN_2: { source: 'xiaojinren2', frameCount: 12 },
  EFFECT_XIUYANG: { source: 'daoyan_xiuyang', frameCount: 12 },
  EFFECT_JIZHONG: { source: 'youxizhongxin_jizhong', frameCount: 11 },
  EFFECT_SHARE: { source: 'btn_xuanyao', frameCount: 12 },
  EFFECT_KELINGQU: { source: 'kelingqu_kuang', frameCount: 18 },
  EFFECT_BAOXIANGEFF: { source: 'baoxiangshang2', frameCount: 12 },
  EFFECT_QDD: { source: 'paishe_qidaizhishengji', frameCount: 16 },
  EFFECT_RECHARGE_BTN: { source: 'btn_qianwangchongzhi', frameCount: 15 },
  EFFECT_QUICK_UP_BTN: { source: 'btn_yijiantisheng', frameCount: 12 },
  EFFECT_FRIENDLY: { source: 'mingxing_haoguandu', frameCount: 13 },
  EFFECT_SIX: { source: '6xingchuxian', frameCount: 15 },
  EFFECT_SHOU_CHONG_LEISHEN: { source: 'shouchong_jiangli', frameCount: 11 },
  EFFECT_SHOU_CHONG_QIAOTUN: { source: 'shouchong_jube', frameCount: 14 },
  EFFECT_MARKET_FIGHT: { source: 'shichangbu_duijue', frameCount: 5 },
  EFFECT_WOYAOZUANSHI: { source: 'woyaozuanshi_faguang', frameCount: 12 },
  EFFECT_SHICHANGBU_STAR: { source: 'shichangbu_star', frameCount: 12, fps: 24 },
  EFFECT_KOUBEI_ITEM: { source: 'koubei_jingpin', frameCount: 12, fps: 24 },
} satisfies Record<string, EffectConfig>;

/** The effects of the game: glows, sparks, fireworks. AnimationFrame shows them; `playerAnmaition` those that come again and again. */
export const EffectMgr = { ...effects, playerAnmaition, update };
