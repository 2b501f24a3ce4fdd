import { EventDispatcher } from '../../base/EventDispatcher';
import { pieceFeeds, readValues } from '../data/director/pieceRules';
import { Template, type Row } from '../data/Template';
import type { CangpinField } from './CangpinField';

/** One piece of the collection room as pages show it, or the empty place for one. It stays the same through every update of the server. */
export class Collection extends EventDispatcher {
  /** Event: the server has changed the piece, which comes along. */
  static readonly CHANGED = 'changed';

  /** Row of the piece; null for an empty record. */
  cpTemp: Row<'tb_collection'> | null = null;
  cpLv = 0;
  /** Experience within the level. */
  cpExp = 0;
  /** It stands in the showcase. */
  cpIsWear = false;
  /** What it adds, by attribute: plain amounts, and hundredths of a percent. */
  cpAttr: { [type: string]: number } = {};
  cpAttrPre: { [type: string]: number } = {};
  private id = 0;

  constructor(readonly index: number) {
    super();
  }

  get cpId(): number {
    return this.id;
  }

  set cpId(id: number) {
    this.id = id;
    this.cpTemp = id ? Template.getCollectionTempById(id) : null;
  }

  /** Experience that it gives to a piece that eats it. */
  get addExp(): number {
    return pieceFeeds(this.cpTemp, this.cpLv);
  }

  read(pieces: CangpinField): void {
    const { index } = this;
    // Record 0 stands for no piece.
    this.cpId = index && pieces.GetCangpinId(index);
    this.cpLv = pieces.GetCangpinLv(index);
    this.cpExp = pieces.GetCangpinExp(index);
    this.cpIsWear = pieces.IsCangpinWear(index);
    this.cpAttr = readValues(pieces.GetCangpinAttr(index));
    this.cpAttrPre = readValues(pieces.GetCangpinAttrPer(index));
  }
}
