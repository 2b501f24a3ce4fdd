// The 2D layer: everything that the game draws, moves, plays and loads with.
export { Node, Node as Box } from './Node';
export { Stage, type StageOptions } from './Stage';
export { runtime } from './runtime';
export type { PointerHit, Finger, Follower } from './Input';

export { Picture } from './Picture';
export type { Skin } from './skin';
export { LiveCanvas } from './LiveCanvas';
export { Label } from './Label';
export { RichText } from './RichText';
export { Button } from './Button';
export { CheckBox } from './CheckBox';
export { TabBar } from './TabBar';
export { ProgressBar } from './ProgressBar';
export { Slider } from './Slider';
export { DigitClip } from './DigitClip';
export { TextInput } from './TextInput';
export { ScrollPanel } from './ScrollPanel';
export { ScrollBar } from './ScrollBar';
export { List, type ListCell } from './List';
export { Carousel, type CarouselCell } from './Carousel';
export { Drawing } from './Drawing';
export { fadeEdges, type EdgeFades } from './fadeEdges';

export { SceneView } from './scene/SceneView';
export { Timeline } from './scene/Timeline';
export { FigurePlace } from './scene/FigurePlace';
export { Figure, type ActionOptions } from './Figure';
export type { FigureFile } from './figureFormat';
export { FrameEffect, type FrameOptions } from './FrameEffect';
export { Particles } from './Particles';
export type { ParticleFile } from './particleFormat';
export { easings, type EaseName } from './easings';
export { Tween, type TweenOptions } from './Tween';

export { Loader, type LoadOptions } from './assets/Loader';
export { Sound } from './Sound';
export { loadFonts } from './text/fonts';
export { keepWhole } from './text/breaks';
