import { managed } from './managed';

/** The film in hand, from the choice of its script to its last day in the cinemas. */
export class FilmMgr extends managed() {}
