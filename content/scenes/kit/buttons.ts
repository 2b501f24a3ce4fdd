import { color } from '../../pictures/shapes';
import { box, button, type Props, type SceneNode } from '../scene';
import { bright, type } from './letters';
import { middle, pill, skin, type Place } from './papers';

// What is pressed: buttons with words, and the ways out of a page.

/** Gold to go on, green done or free, blue a second way, red to leave or delete, grey not possible now. */
export type PressKind = 'gold' | 'green' | 'blue' | 'red' | 'grey';

/** The highest phones reach so far above the design, and the widest windows so far beside it. */
const ABOVE = 320;
const BESIDE = 1280;

/** White words get an outline in the button's own colour, only deeper: without it they are pale. */
const pressInk: Record<PressKind, Props<'Button'>> = {
  gold: { labelColors: color.brown },
  green: { labelColors: color.white, labelStrokeColor: '#2c7a06' },
  blue: { labelColors: color.white, labelStrokeColor: '#1f5fb8' },
  red: { labelColors: color.white, labelStrokeColor: '#b3202b' },
  grey: { labelColors: color.white, labelStrokeColor: '#6a6182' },
};

/** A button with words; 88, 72 or 60 high. It grows from its middle when pressed, and x and y are that middle. */
export const press = (
  text: string,
  { kind = 'gold', height = 88, width = 240, ...props }: Props<'Button'> & { kind?: PressKind },
  ...children: SceneNode[]
): SceneNode =>
  button(
    {
      skin: skin(`button_${kind}`), width, height, anchorX: 0.5, anchorY: 0.5, label: text, labelSize: Math.round(height * 0.42), ...pressInk[kind],
      labelStroke: kind === 'gold' ? 0 : Math.round(height * 0.055),
      labelPadding: [0, 0, Math.round(height * 0.07), 0], ...props,
    },
    ...children,
  );

/** Leaves a page; on the upper right corner of its panel. x and y are its middle. */
export const closeButton = (props: Props<'Button'>): SceneNode => button({ name: 'btn_close', skin: skin('close'), anchorX: 0.5, anchorY: 0.5, ...props });

/** The nodes of a page that a tap anywhere closes: its papers let taps through to the button that lies behind everything. */
export const tapAnywhere = (...nodes: SceneNode[]): SceneNode[] =>
  nodes.map((node) => ({ ...node, props: node.props.solid ? { ...node.props, solid: false } : node.props, children: tapAnywhere(...node.children) }));

/** Says what a tap anywhere does: bright words on a dark ground of their own, at the foot of the screen. Put it above everything else. */
export const tapHint = (text = '点击空白处关闭', { name = 'txt_close', ...place }: Place = {}): SceneNode =>
  box(
    { name, edge: 'bottom', x: 360, y: 1206, ...middle, width: 290, height: 50, noInput: true, ...place },
    pill({ width: 290, height: 50 }),
    bright({ text, width: 290, height: 48, align: 'center', valign: 'middle', fontSize: type.note }),
  );

/** Hears taps on the whole screen, also beyond the design. Put it beneath everything that is no ground. */
export const tapArea = (name: string, props: Place = {}, ...children: SceneNode[]): SceneNode =>
  box(
    { name, edge: 'fill', x: -BESIDE, y: -ABOVE, width: 720 + 2 * BESIDE, height: 1280 + ABOVE, ...props },
    box({ x: BESIDE, y: ABOVE, width: 720, height: 1280 }, ...children),
  );

/** The same to close the page. What lies in it keeps its place on the screen. */
export const closeArea = (...children: SceneNode[]): SceneNode => tapArea('btn_close', {}, ...children);

/** The nodes of a page that a tap anywhere closes, and which says so. */
export const closeAnywhere = (hint: string, ...nodes: SceneNode[]): SceneNode[] => [closeArea(), ...tapAnywhere(...nodes), tapHint(hint)];
