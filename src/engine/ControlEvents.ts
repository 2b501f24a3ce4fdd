import type { Node } from './Node';

/** What controls tell besides touches, and what listeners get with it. */
export interface ControlEvents {
  /** Something else was chosen in a tab bar or a list, by a finger or by code; -1 for nothing. */
  select: [index: number, byFinger: boolean];
  /** The value of a control is another one now, or the text that a player types. */
  change: [];
  /** A link of a rich text was tapped. */
  link: [href: string];
  /** A text input begins to take what is typed. */
  focus: [];
  /** It no longer does. */
  blur: [];
  /** The player pressed a key in a text input, told by its name. */
  key: [name: string];
  /** The player typed Enter in a text input. */
  submit: [];
}

declare module './Node' {
  interface Node {
    on<Type extends keyof ControlEvents>(type: Type, listener: (...data: ControlEvents[Type]) => void, context?: unknown): this;
  }
}

export function tell<Type extends keyof ControlEvents>(control: Node, type: Type, ...data: ControlEvents[Type]): void {
  control.emit(type as never, ...(data as never[]));
}
