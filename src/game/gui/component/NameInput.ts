import type { Node, TextInput } from '../../../engine';
import type { PageScope } from '../base/PageScope';

export interface NameInputOptions {
  field: TextInput;
  /** Lies around the field while somebody types. */
  frame?: Node;
  /** The present name, which makes room for a new one and comes back where there is none. */
  name: string;
  limit?: number;
}

/** Lets a player write a name over the present one. */
export function nameInput(scope: PageScope, { field, frame, name, limit = 8 }: NameInputOptions): void {
  field.maxChars = limit;
  field.text = name;
  if (frame) frame.visible = false;
  const type = (typing: boolean): void => {
    if (frame) frame.visible = typing;
    if (typing && field.text === name) field.text = '';
    else if (!typing && !field.text) field.text = name;
  };
  scope.on(field, 'focus', () => type(true));
  scope.on(field, 'blur', () => type(false));
}
