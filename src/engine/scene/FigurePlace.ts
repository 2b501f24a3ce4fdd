import { Picture } from '../Picture';

/** A place where code puts a jointed figure, its feet at the middle of the lower edge. It can show a picture in its stead. */
export class FigurePlace extends Picture {}
