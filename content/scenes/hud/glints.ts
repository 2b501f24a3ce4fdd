/*
 * Holds the small looping and passing effects of the main screen as data. The first group has
 * tracks only: its spools and image_jiantou are not among the nodes here, so it works just in a
 * scene that has nodes of those names. The second group consists of whole components that bring
 * their own node and animation.
 */
import { picture, type Animation, type Scenes } from '../kit';
import { hud } from './hudKit';

// What glints and turns.

export const barAnimations: Record<string, Animation> = {
  sheyingji: { loop: true, length: 60, tracks: { _spool0: { angle: [[0, 0], [60, 360]] }, _spool1: { angle: [[0, 0], [60, 360]] } } },
  jiantou: { loop: true, length: 24, tracks: { image_jiantou: { x: [[0, 352], [12, 338, 'sineInOut'], [24, 352, 'sineInOut']] } } },
};

/**
 * The arrow and the ring end on the values they began with, so their loops show no seam. The glint
 * runs once: it is switched on at 0 while its alpha is still 0, is fully bright from 6 to 17, and
 * is switched off at 23 after fading out, so it never pops in or out.
 */
export const glints: Scenes = {
  'component/Effect_JT': {
    size: [30, 30],
    nodes: [picture({ name: '_up', skin: 'ui/tongyong/kit_up_green.png', noInput: true })],
    animations: { ani1: { loop: true, length: 45, tracks: { _up: { y: [[0, 5], [20, -4, 'sineOut'], [45, 5, 'sineInOut']] } } } },
  },
  'component/HudT_g': {
    size: [140, 44],
    nodes: [picture({ name: '_glint', skin: hud('glint'), x: -20, y: 2, visible: false })],
    animations: {
      ani1: {
        length: 24,
        tracks: { _glint: { visible: [[0, true], [23, false]], x: [[0, 0], [23, 100, 'sineInOut']], alpha: [[0, 0], [6, 1], [17, 1], [23, 0]] } },
      },
    },
  },
  'component/HudT_rw_g': {
    size: [296, 100],
    nodes: [picture({ name: '_ring', skin: hud('quest_glow'), width: 307, height: 100, x: -6 })],
    animations: { ani1: { loop: true, length: 60, tracks: { _ring: { alpha: [[0, 0.2], [30, 0.95, 'sineInOut'], [60, 0.2, 'sineInOut']] } } } },
  },
};
