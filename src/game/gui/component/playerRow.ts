import type { DigitClip, Label, Node, Picture, Skin } from '../../../engine';
import { HtmlFormat } from '../../../utils/HtmlFormat';
import { L } from '../../../utils/L';
import { TeaStyle } from '../../../utils/TeaStyle';
import { EnumToString } from '../../data/EnumToString';
import { Template } from '../../data/Template';
import { SEX_WOMAN } from '../../object/PlayerDataField';
import { Path } from '../../PathConst';
import { showPlayerHead } from './playerHead';

/** Texts around a city block: 火星省第2档, or 31街区 for one without a name. */
const NUMBER = 216;
const GEAR = 244;
const BLOCK = 243;
/** How wide the tag of a VIP level is. */
const ONE_DIGIT = 78;
const TWO_DIGITS = 94;

/** The controls of a view that tell who somebody is; a row has those that it needs. */
export interface PlayerRowView {
  img_head: Picture;
  lab_name: Label;
  img_sex: Picture;
  lab_lv?: Label;
  lab_jiequ?: Label;
  box_vip?: Node;
  clip_vip?: DigitClip;
}

/** Somebody as rows show them, the name as players read it. */
export interface ShownPlayer {
  name: string;
  head: string;
  sex: number;
  lv: number;
  vip: number;
  /** City block, and where they live. */
  jiequ: number;
  area?: string;
}

/** The sign of a man or a woman. */
export const sexSign = (sex: number): Skin => `ui/tongyong/tu_${sex >= SEX_WOMAN ? 'nv' : 'nan'}.png`;

/** Where somebody stands in their career. */
function blockLine(block: number, area = ''): string {
  const row = Template.getJiequTempById(Number(block));
  return row ? `${EnumToString.getBlockNameByType(row.type, area)}${L.GetLang(NUMBER)}${row.gear}${L.GetLang(GEAR)}` : `${block}${L.GetLang(BLOCK)}`;
}

/** The same as markup, with a bright number; nothing for a block that isn't one. */
export function brightBlock(block: number, area = ''): string | undefined {
  const row = Template.getJiequTempById(Number(block));
  return row
    ? `${HtmlFormat.escape(EnumToString.getBlockNameByType(row.type, area))}${HtmlFormat.addHtmlColor(`${row.gear}`, TeaStyle.COLOR_ORANGE)}${L.GetLang(GEAR)}`
    : undefined;
}

/** Shows a VIP level behind a name, or hides its tag. */
export function showVip(box: Node | undefined, clip: DigitClip | undefined, vip: number, name?: Label, gap = 12): void {
  if (!box) return;
  box.visible = vip > 0;
  if (clip) clip.value = vip;
  box.width = vip > 9 ? TWO_DIGITS : ONE_DIGIT;
  if (name) box.x = name.x + name.textWidth + gap;
}

/** Tells who somebody is: picture, name, level, VIP and block. */
export function playerRow(view: PlayerRowView, { name, head, sex, lv, vip, jiequ, area }: ShownPlayer): void {
  showPlayerHead(view.img_head, head);
  view.lab_name.text = name;
  view.img_sex.skin = sexSign(sex);
  if (view.lab_lv) view.lab_lv.text = `LV.${lv} `;
  if (view.lab_jiequ) view.lab_jiequ.text = blockLine(jiequ, area);
  showVip(view.box_vip, view.clip_vip, vip, view.lab_name);
}

/** Shows how far somebody has come: the picture of their kind of block, its name and its number. */
export function showStage(view: { lb_dangwei: Label; lab_stage: Label; img_block: Picture }, block: number, area = ''): void {
  const row = Template.getJiequTempById(Number(block));
  if (!row) return;
  view.lb_dangwei.text = EnumToString.getBlockNameByType(row.type, area);
  view.lab_stage.text = `${row.gear}${L.GetLang(GEAR)}`;
  view.img_block.skin = `${Path.ui}tongyong/item_yx${row.type}.png`;
}
