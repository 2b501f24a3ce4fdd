/** Which pictures there are. Whoever uses the engine adds the names of theirs, and the compiler knows a wrong one. */
export interface KnownPictures {}

/** The name of a picture; empty for none. */
export type Skin = KnownPictures extends { names: infer Name extends string } ? Name | '' : string;
