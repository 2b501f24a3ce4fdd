import type { PlayerdataFields } from '../../src/ui/fields';

/** Names of what stands in a player's own object, by how it is read: FieldNames<() => number> are its single numbers. */
export type FieldNames<Getter> = {
  [Name in keyof PlayerdataFields]: PlayerdataFields[Name] extends Getter ? (Name extends `Get${infer Field}` ? Field : never) : never;
}[keyof PlayerdataFields];
