/*
 * Lays out a single dialog, a presenter with a speech bubble, two text fields, three action
 * buttons and a close button. Only layout is described here. Code that drives the dialog has to
 * reach the parts by their names.
 */
import { box, bright, checkBox, closeButton, color, ink, label, note, panel, picture, presenter, press, ribbon, scrollPanel, speech, type, type Scenes } from './kit';

// Dialogs that belong to no feature: alerts, notices, settings, the club.

const LONG = '网络连接已断开，请检查网络后重新登录。若多次失败，请稍后再来片场看看~';

/**
 * Both labels have the same position and size, and so do the starting points of btn_sure and
 * btn_recharge. None of them starts hidden, so showing both of a pair stacks one on the other.
 */
export const scenes: Scenes = {
  Tips_1: {
    nodes: [
      ...presenter({}),
      speech(
        { name: 'box_lable', x: 200, y: 560, tail: 150 },
        label({ name: 'lb_content', longest: LONG, x: 40, y: 20, width: 540, height: 180, fontSize: type.head, color: color.ink, align: 'center', valign: 'middle', leading: 8, wordWrap: true }),
        label({ name: 'lab_text', x: 40, y: 20, width: 540, height: 180, fontSize: type.head, color: color.ink, align: 'center', valign: 'middle', leading: 8, wordWrap: true }),
      ),
      press('确 定', { name: 'btn_sure', x: 535, y: 810, width: 270 }),
      press('前往充值', { name: 'btn_recharge', x: 535, y: 810, width: 210 }),
      press('免费领取', { name: 'btn_receive', kind: 'green', x: 350, y: 810, width: 210 }),
      closeButton({ x: 662, y: 312 }),
    ],
  },
};
