// What "ui.json" holds: every scene of the game by name. The few that the login shows also come in a file of their own. People write scenes with the kit of content/scenes; the build checks them and writes this.
import type { EaseName } from '../easings';
import type { Ground } from '../text/readable';

/** "ui.json". */
export type SceneFile = Record<string, SceneData>;

export interface SceneData {
  size: [width: number, height: number];
  nodes: NodeData[];
  animations?: Record<string, AnimationData>;
  /** Pictures that span it and are files of their own: it is not fit to be seen without them. */
  grounds?: string[];
}

/** What a node does on a screen that is higher than its scene: it keeps to the upper or to the lower edge, or it grows down as far as the lower one goes. */
export type Edge = 'top' | 'bottom' | 'fill';

export interface NodeData {
  type: NodeType;
  /** Name under which the view offers it as a member. */
  name?: string;
  /** For a Scene: which one. For a List: the scene of its cells, which only the gallery and the checks read. */
  scene?: string;
  edge?: Edge;
  /** Properties of the widget's class, set in this order. */
  props?: Record<string, unknown>;
  children?: NodeData[];
}

/** A named timeline. Nothing in it can keep an animation that plays once from ending. */
export interface AnimationData {
  /** Frames a second. */
  fps: number;
  /** Length in frames. */
  length: number;
  /** Plays by itself, again and again, from the moment the view is built. */
  auto?: boolean;
  /** How the game plays it; the gallery does so too. */
  loop?: boolean;
  tracks: TrackData[];
  /** Names to be told at a frame. */
  events?: Record<number, string>;
}

export interface TrackData {
  /** Number of the node in the order in which the scene file names them, from 0, parents before children. */
  node: number;
  /** Property that the track sets: a number, or a picture's name, or a truth. */
  prop: string;
  keys: KeyData[];
}

/** Value at a frame, and how it is reached from the key before: an easing, "step" when it jumps. Linear when absent. */
export type KeyData = [frame: number, value: number | string | boolean, ease?: EaseName | 'step'];

/** What every widget has. Lengths are design pixels. */
export interface NodeProps {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  scaleX?: number;
  scaleY?: number;
  /** Degrees, clockwise. */
  angle?: number;
  /** Degrees by which vertical lines lean, and horizontal ones. */
  skewX?: number;
  skewY?: number;
  alpha?: number;
  visible?: boolean;
  centerX?: number;
  centerY?: number;
  disabled?: boolean;
  grey?: boolean;
  clickThrough?: boolean;
  noInput?: boolean;
  solid?: boolean;
  /** What reaches beyond it is cut off. */
  clipped?: boolean;
  /** "none" covers whatever lies below: quick for a picture as large as the screen that is never seen through. */
  blendMode?: 'normal' | 'add' | 'erase' | 'none';
}

/** How letters look: of labels, and of the labels in buttons and tabs. */
export interface TextProps {
  text?: string;
  color?: string;
  fontSize?: number;
  bold?: boolean;
  /** Width of the outline. */
  stroke?: number;
  strokeColor?: string;
  align?: 'left' | 'center' | 'right';
  valign?: 'top' | 'middle' | 'bottom';
  /** Pixels between two lines. */
  leading?: number;
  /** Breaks lines at its width. */
  wordWrap?: boolean | 'even';
  /** What it lies on: colours that can't be read there are drawn darker or lighter. */
  ground?: Ground | '';
}

export interface PictureProps extends NodeProps {
  skin?: string;
  sizeGrid?: [number, number, number, number];
}

export interface ButtonProps extends NodeProps {
  /** A picture; with several states they stand one below the other in it: at rest, pressed or chosen, disabled. */
  skin?: string;
  states?: 1 | 2 | 3;
  label?: string;
  labelSize?: number;
  /** One colour for each state, joined by commas. */
  labelColors?: string;
  labelBold?: boolean;
  labelStroke?: number;
  labelStrokeColor?: string;
  /** Room around the label: above, right, below, left. */
  labelPadding?: [number, number, number, number];
}

/** The properties that a scene may set, by the widget's class. */
export interface Widgets {
  Box: NodeProps;
  Picture: PictureProps;
  Label: NodeProps & TextProps;
  /** Text with colours, pictures and links in it. */
  RichText: NodeProps & TextProps;
  Button: ButtonProps;
  CheckBox: ButtonProps & { selected?: boolean };
  /** Buttons of which one is chosen; labels and skins are joined by commas, one button each. */
  TabBar: ButtonProps & { labels?: string; skins?: string; selectedIndex?: number; direction?: 'row' | 'column'; space?: number };
  /** skin is the filling, groove what it fills; value runs from 0 to 1. */
  ProgressBar: PictureProps & { groove?: string; value?: number };
  Slider: PictureProps & { groove?: string; knob?: string; min?: number; max?: number; value?: number; vertical?: boolean };
  /** Shows digits from a picture that holds 0 to 9 side by side. */
  DigitClip: PictureProps & { cells?: number; index?: number; value?: string; space?: number };
  TextInput: NodeProps & TextProps & { prompt?: string; promptColor?: string; maxChars?: number; restrict?: string; multiline?: boolean; password?: boolean };
  /** Cells in rows and columns; columns 1 scrolls down, rows 1 scrolls across. */
  List: NodeProps & {
    columns?: number;
    rows?: number;
    spaceX?: number;
    spaceY?: number;
    direction?: 'down' | 'across';
    elastic?: number;
    bar?: 'none' | 'auto' | 'always';
    barSkin?: string;
  };
  /** Scrolls whatever it holds. */
  ScrollPanel: NodeProps & { direction?: 'down' | 'across'; elastic?: number; bar?: 'none' | 'auto' | 'always'; barSkin?: string };
  /** Another scene; with its own size and its own animations. */
  Scene: NodeProps;
  /** A place where code puts a jointed figure; feet at the middle of its lower edge. */
  FigurePlace: NodeProps;
  /** A node that code draws on. */
  Drawing: NodeProps;
}

export type NodeType = keyof Widgets;
