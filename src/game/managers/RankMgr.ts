import { managed } from './managed';

/** The rankings. */
export class RankMgr extends managed() {}
