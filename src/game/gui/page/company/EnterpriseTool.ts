import type { Picture, Skin } from '../../../../engine';
import { StringU } from '../../../../utils/StringU';
import { BuildAttrKind, buildingRow } from '../../../data/company/companyRules';
import { otherPurchases } from '../../../data/company/stockRules';
import { pairsOf } from '../../../data/pairs';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { showRow } from '../../component/showRow';

const { TAKINGS, STARS, MARKET, PUBLICITY, DIRECTOR, IDLE, COLLECTION, POSITIONS } = BuildAttrKind;
/** A bonus in its words: {0} and {1} are its percentage, {2} and {3} what a page adds behind it. */
const bonuses: { readonly [kind: number]: string } = {
  [TAKINGS]: '电影票房 + {0}%{1}',
  [STARS]: '明星属性 + {0}%{1}',
  [MARKET]: '王牌对决声望收益 + {0}%{2}<br>&nbsp;<br>巡演美金收益 + {1}%{3}',
  [PUBLICITY]: '宣传通告收益 + {0}%{2}<br>&nbsp;<br>院线投资收益 + {1}%{3}',
  [DIRECTOR]: '导演属性 + {0}%{1}',
  [IDLE]: '电影放映收益 + {0}%{1}',
  [COLLECTION]: '收藏属性加成 + {0}%{1}',
  [POSITIONS]: '做空、做多的效果 + {0}%{1}',
};
const DOUBLE: readonly number[] = [MARKET, PUBLICITY];

/** What the next stage of a share asks for: {0} is the colour of the words, {1} the value, {2} what follows. */
const conditions: { readonly [kind: number]: readonly [words: string, value: string] } = {
  1: ['市值达到', '{1}'],
  2: ['持股比例达到', '{1}%'],
  3: ['街区达到', '{1}'],
  4: ['股市排名达到第', '{1}名'],
};

const percent = (value: number): string => (value / 100).toFixed(2);
const picture = (name: string | undefined, ending: string, none: string): Skin => (name ? `${Path.ui}qiye/${name}.${ending}` : `${Path.ui}qiye/${none}.png`);

/** Walks over pairs of kind and value; each becomes a text with a break or two spaces behind it. */
function eachPair(pairs: readonly number[], isBroken: boolean, write: (kind: number, value: number) => string): string {
  return pairsOf(pairs)
    .map((pair) => write(...pair) + (isBroken ? '<br>' : '&nbsp;&nbsp;'))
    .join('');
}

/** How the pages of the company name and show its buildings and the stages of its shares. */
export class EnterpriseTool {
  /** Stars of the last stage of each grade. */
  private static readonly maxStarArr: number[] = [];

  static getBuildTemp(type: number, level: number) {
    return buildingRow(type, level) ?? null;
  }

  static getBuildName(type: number): string {
    return Template.data.tb_qy_jianshe.find((row) => row.type === type)?.name ?? '';
  }

  /** What stands on the closed door of a building. */
  static getBuildExplain(type: number): string {
    return buildingRow(type, 1)?.word ?? '';
  }

  /** The system that a level of a building opens, written as in its row: "3,2". @public */
  static getOpenSys(id: string | number | readonly number[]): string {
    return Template.data.tb_open.find(({ js_id }) => js_id.length && `${js_id}` === `${id}`)?.name ?? '';
  }

  static getBuildRoomURL(type: number, level: number): Skin {
    return picture(buildingRow(type, Math.max(1, level))?.picture, 'jpg', 'tu_syp1');
  }

  static getBuildURL(type: number, level: number): Skin {
    return picture(buildingRow(type, Math.max(1, level))?.jz_picture, 'png', 'tu_1syp');
  }

  /** A bonus in words. It ends in places for what a page may add: {0}, and {1} in its second line. */
  static getSingleAttrStr(kind: number, value: number): string {
    const sum = percent(value);
    return StringU.substitute(bonuses[kind], ...(DOUBLE.includes(kind) ? [sum, sum, '{0}', '{1}'] : [sum, '{0}']));
  }

  static getBuildAttrStr(pairs: readonly number[], isBroken = true): string {
    return eachPair(pairs, isBroken, EnterpriseTool.getSingleAttrStr);
  }

  /** The percentages alone. */
  static getBuildAttrStr1(pairs: readonly number[], isBroken = true): string {
    return eachPair(pairs, isBroken, (_kind, value) => `${percent(value)}%`);
  }

  static getMaxStarArr(): readonly number[] {
    const stars = EnterpriseTool.maxStarArr;
    if (!stars.length) for (const { grade, star } of Template.data.tb_qy_jingjichang) stars[grade - 1] = Math.max(stars[grade - 1] ?? 0, star);
    return stars;
  }

  /** Lights the stars of a stage, and shows those that its grade still has. */
  static showStar(box: { children: readonly unknown[] }, stage: number): void {
    const row = Template.getQy_jingjichangTempById(stage);
    if (!row) return;
    const stars = box.children as readonly Picture[];
    stars.forEach((star, place) => (star.skin = `ui/tongyong/tu_xing${place < row.star ? 6 : 7}.png`));
    showRow(stars, EnterpriseTool.getMaxStarArr()[row.grade - 1]);
  }

  /** What a player may do at a stage. */
  static getPrivileges(stage: Row<'tb_qy_jingjichang'>, vip: number): string {
    return StringU.substitute(stage.describe, otherPurchases(stage, vip));
  }

  static getStockCondition(kind: number): string {
    const condition = conditions[kind];
    return condition ? `<font color='{0}'>${condition[0]}</font><font color='#FF8C01'>${condition[1]}</font><font color='{0}'>{2}</font>` : '';
  }
}
