import type { Edge, Widgets } from '../../src/engine/scene/format';
import type { EaseName } from '../../src/engine/easings';

// How scenes are written. kit.ts has the pieces they are arranged from.

/** Properties of a widget, and what only the people who write scenes say. */
export type Props<Type extends keyof Widgets> = Widgets[Type] & {
  /** Name by which code and animations reach it. One that starts with "_" is for animations alone. */
  name?: string;
  /**
   * Most screens are higher than the 1280 of a scene, above and below it. "top" and "bottom" keep a node, with all it holds, at that edge of the screen;
   * "fill" lets it reach down to the lower edge, as lists do whose box stands at the top.
   */
  edge?: Edge;
  /** The longest text that code puts here, for the gallery and the layout check; a number of copies for a list, a picture for a picture. */
  longest?: string | number;
};

export interface SceneNode {
  type: keyof Widgets;
  /** Which scene it shows, or which one its cells do. */
  scene?: string;
  props: Props<'Box'> & Record<string, unknown>;
  children: SceneNode[];
}

/** Frame, value, and the curve from the key before: linear when absent, "step" to jump. */
export type Key = [frame: number, value: number | string | boolean, ease?: EaseName | 'step'];

export interface Animation {
  /** Frames a second; 30 when absent. */
  fps?: number;
  /** Length in frames; the last key's when absent. */
  length?: number;
  /** The game plays it again and again. */
  loop?: true;
  /** It runs by itself as long as the view exists; it loops. */
  auto?: true;
  /** Control name → property → keys. */
  tracks: Record<string, Moves>;
  events?: Record<number, string>;
}

/** What moves of one node. */
export type Moves = Partial<Record<AnimatedProp, Key[]>>;

export type AnimatedProp = 'x' | 'y' | 'scaleX' | 'scaleY' | 'angle' | 'alpha' | 'visible' | 'skin' | 'width' | 'height' | 'skewX' | 'skewY' | 'index';

export interface Scene {
  /** 720 × 1280 when absent. */
  size?: [width: number, height: number];
  nodes: SceneNode[];
  animations?: Record<string, Animation>;
  /** It may show before the game itself is there: the login brings it, and its pictures. */
  first?: true;
  /** A sheet for the gallery alone; the game does not get it. */
  sheet?: true;
}

/** Each file of this folder exports its scenes, by the names under which views are built. */
export type Scenes = Record<string, Scene>;

const widget =
  <Type extends keyof Widgets>(type: Type) =>
  (props: Props<Type> = {}, ...children: SceneNode[]): SceneNode => ({ type, props: props as SceneNode['props'], children });

export const box = widget('Box');
export const picture = widget('Picture');
export const label = widget('Label');
export const richText = widget('RichText');
export const button = widget('Button');
export const checkBox = widget('CheckBox');
export const tabBar = widget('TabBar');
export const progressBar = widget('ProgressBar');
export const slider = widget('Slider');
export const digits = widget('DigitClip');
export const input = widget('TextInput');
export const scrollPanel = widget('ScrollPanel');
export const figure = widget('FigurePlace');
export const drawing = widget('Drawing');

/** A list of cells; cell is the scene of one. */
export const list = (cell: string, props: Props<'List'>): SceneNode => ({ type: 'List', scene: cell, props: props as SceneNode['props'], children: [] });

/** Another scene inside this one. */
export const inner = (scene: string, props: Props<'Scene'> = {}): SceneNode => ({ type: 'Scene', scene, props: props as SceneNode['props'], children: [] });
