import type { Node, TextInput } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import { L } from '../../../utils/L';
import { StringU } from '../../../utils/StringU';
import type { PageScope } from '../base/PageScope';

/** Texts: signs that can't be read, a name with other signs than letters. */
const UNREADABLE = 122;
const LETTERS_ONLY = 830;

export interface NameInputOptions {
  field: TextInput;
  /** Lies around the field while somebody types. */
  frame?: Node;
  /** The present name, which makes room for a new one and comes back where there is none. */
  name?: string;
  /** What an empty field says. */
  prompt?: string;
  limit?: number;
}

/** Lets a player write a name, over the present one if there is one. */
export function nameInput(scope: PageScope, { field, frame, name = '', prompt = '', limit = 8 }: NameInputOptions): void {
  field.maxChars = limit;
  field.text = name;
  field.prompt = prompt;
  if (frame) frame.visible = false;
  const type = (typing: boolean): void => {
    if (frame) frame.visible = typing;
    if (typing && field.text === name) field.text = '';
    else if (!typing && !field.text) field.text = name;
  };
  scope.on(field, 'focus', () => type(true));
  scope.on(field, 'blur', () => type(false));
}

/** What somebody wrote, as others will read it: "%41" is an A. Where it says nothing at all they read a tip, and write anew. */
export function textIn(app: GameApp, field: TextInput): string | undefined {
  try {
    return decodeURIComponent(field.text);
  } catch {
    app.uiRoot.topUnder.showTip(L.GetLang(UNREADABLE));
    field.text = '';
    return undefined;
  }
}

/** The same as it is to be sent. Where there is nothing they read a tip. */
export function writtenIn(app: GameApp, field: TextInput, nothing: number): string | undefined {
  const text = textIn(app, field)?.replace('&', '');
  if (text === undefined || !(StringU.isEmpty(text) || text === field.prompt)) return text;
  app.uiRoot.topUnder.showTipById(nothing);
  return undefined;
}

/** The same for a name, which has letters, digits and Chinese characters only. */
export function nameIn(app: GameApp, field: TextInput, nothing: number): string | undefined {
  const name = writtenIn(app, field, nothing);
  if (name === undefined || app.starMgr.checkNickName(name)) return name;
  app.uiRoot.topUnder.showTip(L.GetLang(LETTERS_ONLY));
  return undefined;
}
