import { Button } from '../Button';
import { CheckBox } from '../CheckBox';
import { DigitClip } from '../DigitClip';
import { Drawing } from '../Drawing';
import { Label } from '../Label';
import { List } from '../List';
import { Node } from '../Node';
import { Picture } from '../Picture';
import { ProgressBar } from '../ProgressBar';
import { RichText } from '../RichText';
import { ScrollPanel } from '../ScrollPanel';
import { Slider } from '../Slider';
import { TabBar } from '../TabBar';
import { TextInput } from '../TextInput';
import { FigurePlace } from './FigurePlace';
import type { NodeType } from './format';

/** What the nodes of a scene are made of. */
// prettier-ignore
export const widgets: Record<Exclude<NodeType, 'Scene'>, new () => Node> = {
  Box: Node, Picture, Label, RichText, Button, CheckBox, TabBar, ProgressBar, Slider, DigitClip, TextInput, List, ScrollPanel, FigurePlace, Drawing,
};
