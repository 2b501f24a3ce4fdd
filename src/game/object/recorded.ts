import { RecordedObject } from '../../core/obj/RecordedObject';
import type { Fields } from '../../ui/fields';
import { fieldsOf } from './fieldsOf';
import * as activity from './slots/activity';
import * as cangpin from './slots/cangpin';
import * as clientdata from './slots/clientdata';
import * as globalconfig from './slots/globalconfig';
import * as globalobject from './slots/globalobject';
import * as globalprize from './slots/globalprize';
import * as globalworldmsg from './slots/globalworldmsg';
import * as item from './slots/item';
import * as jituanchat from './slots/jituanchat';
import * as jituanmain from './slots/jituanmain';
import * as mail from './slots/mail';
import * as playerdata from './slots/playerdata';
import * as queryplayer from './slots/queryplayer';
import * as rank from './slots/rank';
import * as scenario from './slots/scenario';
import * as social from './slots/social';
import * as star from './slots/star';
import * as stock from './slots/stock';

// prettier-ignore
const tables = {
  activity, cangpin, clientdata, globalconfig, globalobject, globalprize, globalworldmsg, item, jituanchat, jituanmain, mail, playerdata,
  queryplayer, rank, scenario, social, star, stock,
};
const classes = new Map<string, new () => RecordedObject>(Object.entries(tables).map(([kind, table]) => [kind, fieldsOf(table, RecordedObject)]));

/** Kinds of objects: what stands in a guid before the first dot. */
export type ObjectKind = keyof typeof tables;

/** An object of the server with the fields of its kind. */
export type Recorded<Kind extends ObjectKind> = RecordedObject & Fields[Uppercase<Kind>];

/** A new, empty object of the server: recorded('star', id) is "star.<id>". */
export function recorded<Kind extends ObjectKind>(kind: Kind, id: string): Recorded<Kind> {
  const object = new (classes.get(kind)!)();
  object.guid = `${kind}.${id}`;
  return object as Recorded<Kind>;
}
