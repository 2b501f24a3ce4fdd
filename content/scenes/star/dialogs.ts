/*
 * Lays out four scenes about stars: the file of one star, the list of those at rest, the choice of
 * a new name and the celebration of an advancement. They are plain data built when the module
 * loads, from general parts of kit and star parts of starKit, so a star's name, grade and skill
 * are drawn by shared builders, and a change to those reaches other scenes too. The only builder
 * made here is gained, which serves the celebration. Parts that depend on the state, such as an
 * empty list or a contract's progress, start hidden and wait for code to show them.
 */
import {
  box, bright, button, canopy, celebration, centred, closeButton, color, foot, ground, ink, input, list, middle, note, panel, picture, presenter, press,
  progressBar, ribbon, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { grade, paper, plateName, profile, skill, stagePlace } from './starKit';

// Stars that are looked at, rest, get a new name or have advanced.

const gained = (index: number): SceneNode[] => [
  picture({ name: `image_att${index}`, skin: 'ui/tongyong/item_0.png', x: 84 + index * 250, y: 26, width: 68, height: 68 }),
  ink({ name: `txt_att${index}`, longest: '+9999', x: 162 + index * 250, y: 26, width: 150, height: 66, valign: 'middle', fontSize: 42, color: color.green }),
];

/**
 * In MingXing_XQ, box_prg covers the same 330 by 84 as the stamp and contract count, so code must
 * hide those when it shows the progress. In MingXing_XC the presenter comes before the list, which
 * lets rows cover her. In MingXing_GM the limit of 8 stands in maxChars, in the note below the
 * field and in the eight characters of longest, so change all three together. image_select is a
 * frame 4 wider than the field on each side: 46 against 50, and 418 against 410. In MingXing_JJCG
 * the second gain's text starts at 162 + 250 = 412 and ends at 562 of 600.
 */
export const scenes: Scenes = {
  MingXing_XQ: {
    nodes: [
      ground('stage'),
      stagePlace('image_ava', 95, 240),
      picture({ name: 'img_country', skin: 'ui/tongyong/tu_guoqi1.png', x: 30, y: 112, width: 64, height: 46 }),
      ...['txt_acting', 'txt_age'].map((name, index) =>
        picture(
          { skin: skin('price'), x: 16, y: 164 + index * 40, width: 92, height: 36 },
          ink({ name, longest: '演技派', width: 92, height: 34, ...centred, fontSize: type.note }),
        ),
      ),
      box(
        { name: 'box_oldname', x: 500, y: 112, width: 206, height: 80 },
        picture({ skin: skin('dark'), width: 206, height: 80 }),
        ink({ text: '曾用名', y: 6, width: 206, height: 30, ...centred, fontSize: type.small, color: color.lilac }),
        bright({ name: 'txt_oldname', longest: '奥古斯特·雷', y: 36, width: 206, height: 36, ...centred, fontSize: type.note }),
      ),
      paper(
        'box_kuang',
        [
          // Places of the dialog count from here.
          box(
            { x: 21, width: 680, height: 130, clickThrough: true },
            picture({ name: 'img_sex', skin: 'ui/tongyong/tu_nan.png', x: 160, y: 22, width: 32, height: 32 }),
            plateName('txt_name', { x: 154 }),
            grade('box_star', 'star', { x: 336, y: 92 }),
          ),
          picture({ name: 'img_crown', skin: 'ui/emoji/crown.png', x: 100, y: -34, angle: -14, width: 60, height: 60, noInput: true }),
        ],
        profile({ skillHeight: 160 }, { x: 32, y: 100, height: 519 }),
      ),
      canopy('明星档案'),
      foot(
        box(
          { name: 'box_contract', x: 118, y: 18, width: 330, height: 84 },
          picture(
            { name: 'img_sign', skin: skin('stamp'), x: 56, y: 42, ...middle, width: 112, height: 50 },
            ink({ text: '已签约', width: 112, height: 46, ...centred, fontSize: type.note, color: '#12502a' }),
          ),
          bright({ name: 'txt_contract', longest: '拥有合同：9999', x: 122, width: 206, height: 82, valign: 'middle', fontSize: type.note }),
          box(
            { name: 'box_prg', width: 330, height: 84, visible: false },
            bright({ text: '合同', width: 60, height: 82, valign: 'middle', fontSize: type.note }),
            progressBar({ name: 'prg_suipian', skin: skin('filling'), groove: skin('groove'), x: 60, y: 24, width: 250, height: 36 }),
            bright({ name: 'txt_suipian', longest: '149/150', x: 60, y: 24, width: 250, height: 34, ...centred, fontSize: type.note }),
          ),
        ),
        press('去发掘', { name: 'btn_look', x: 580, y: 60, width: 230 }),
      ),
    ],
  },

  MingXing_XC: {
    nodes: [
      ground('gala'),
      // Somebody waits here too; a long list hides them.
      ...presenter({ x: 360, y: 1130, size: 1.05 }),
      box(
        { name: 'box_empty', x: 60, y: 300, width: 600, height: 300, visible: false },
        panel({ width: 600, height: 300 }),
        picture({ skin: 'ui/emoji/snowflake_110.png', x: 245, y: 36 }),
        ink({ text: '冷库空空，大家都在拍戏呢~', y: 172, width: 600, align: 'center', fontSize: 32 }),
        note({ text: '雪藏的明星会在这里休息，随时可以回来。', y: 226, width: 600, align: 'center' }),
      ),
      box(
        { name: 'box_list', edge: 'top', y: 100, width: 720, height: 1064, clickThrough: true },
        box(
          { x: 35, y: 8, width: 680, height: 1052 },
          list('component/MingXingLieBiaoT_1', {
            name: 'list_star', edge: 'fill', longest: 5, width: 680, height: 1052, columns: 1, spaceY: 4, elastic: 100, bar: 'auto',
            barSkin: 'ui/tongyong/vscrollbar_2.png',
          }),
        ),
      ),
      canopy('雪藏的明星'),
      foot(
        picture({ skin: skin('pill'), x: 460, y: 32, width: 230, height: 56 }),
        picture({ skin: 'ui/emoji/snowflake_54.png', x: 440, y: 32 }),
        bright({ name: 'txt_count', longest: '100/100', x: 500, y: 32, width: 180, height: 52, ...centred, fontSize: 30 }),
      ),
    ],
  },

  // A new name, for a star or for the player.
  MingXing_GM: {
    nodes: [
      panel(
        { x: 60, y: 400, width: 600, height: 480 },
        box(
          { name: 'box_old_name', x: 40, y: 62, width: 520, height: 44 },
          note({ text: '本名', x: 150, width: 60, height: 42, valign: 'middle' }),
          ink({ name: 'txt_old_name', longest: '奥古斯特·雷', x: 212, width: 250, height: 42, valign: 'middle' }),
        ),
        box(
          { name: 'box_new_name', width: 464, height: 270, clickThrough: true },
          picture({ skin: skin('field'), x: 50, y: 130, width: 410, height: 92 }),
          picture({ name: 'image_select', skin: 'ui/tongyong/wpk_2.png', x: 46, y: 126, width: 418, height: 100, visible: false, noInput: true }),
          input({
            name: 'lb_content', longest: '星光大道星光大道', x: 62, y: 136, width: 386, height: 80, fontSize: 40, color: color.ink, align: 'center', maxChars: 8,
            prompt: '请输入新艺名',
          }),
          note({ text: '最多8个字', x: 50, y: 228, width: 410, align: 'center' }),
        ),
        button({ name: 'btn_romdon', skin: 'ui/emoji/game-die_80.png', x: 514, y: 176, ...middle }),
        picture({ skin: skin('pill'), x: 190, y: 280, width: 220, height: 50 }),
        picture({ name: 'image_cost', skin: 'ui/icon/item_1.png', x: 176, y: 278, width: 54, height: 54 }),
        bright({ name: 'txt_num', longest: '本次免费', text: '100', x: 232, y: 280, width: 168, height: 46, ...centred }),
        press('确 定', { name: 'btn_sure', x: 300, y: 402, width: 320 }),
      ),
      ribbon('取个新名字', { x: 150, y: 358 }),
      closeButton({ x: 648, y: 414 }),
    ],
  },

  // A star has reached another stage: it stands on their badge, its name below.
  MingXing_JJCG: celebration(
    {
      title: '进修成功！',
      emblem: {
        name: 'image_star',
        skin: 'ui/icon/star_12.png',
        width: 176,
        height: 176,
        on: [
          picture({ skin: skin('star_big'), x: 160, y: 150, ...middle, width: 96, height: 96 }),
          bright({ name: 'txt_grade', longest: '25', x: 160, y: 152, ...middle, width: 96, height: 60, ...centred, fontSize: 38 }),
        ],
      },
      words: { name: 'txt_desc', longest: '露脸专业户' },
    },
    panel({ name: 'box_attr', x: 60, y: 650, width: 600, height: 120 }, ...upTo(2).flatMap(gained)),
    box(
      { name: 'box_spell', x: 35, y: 790, width: 650, height: 170 },
      skill({ icon: 'image_spell', name: 'spell_name', text: 'spell_desc', word: ['技能升级', 'gold', 'spell_word'], height: 164 }),
    ),
  ),
};
