import { managed } from './managed';

/** The film festival. */
export class FestFilmMgr extends managed() {}
