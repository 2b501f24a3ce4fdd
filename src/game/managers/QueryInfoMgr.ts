import { managed } from './managed';

/** What other players let one see of them. */
export class QueryInfoMgr extends managed() {}
