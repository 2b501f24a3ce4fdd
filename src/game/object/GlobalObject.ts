import { GlobalObjectField } from './GlobalObjectField';

/** Mirror of what all players of the server share. */
export class GlobalObject extends GlobalObjectField {}
