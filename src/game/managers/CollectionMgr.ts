import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import type { UpdateMask } from '../../core/obj/UpdateMask';
import type { GameApp } from '../../GameApp';
import { Template } from '../data/Template';
import { CangpinField } from '../object/CangpinField';
import { Collection } from '../object/Collection';
import { managed } from './managed';

/** Numbers and texts of a record. */
const NUMBERS = 3;
const TEXTS = 2;

const marksOf = ({ cpTemp }: Collection): number => cpTemp?.star ?? 0;

/** What the player has collected. */
export class CollectionMgr extends managed(CangpinField) {
  static readonly COLLECTION_MAX_NUM = 1000;
  /** Event: pieces have changed; their records come as arguments. */
  static readonly CHANGED = 'changed';
  /** Event: a piece was ticked as food, or no longer is: its record, and which. */
  static readonly EVENT_SELECT_CP = 'event_select_cp';
  /** Event: the list of pieces is to close. */
  static readonly EVENT_HIDE_CPLIST = 'event_hide_cplist';
  /** The list of pieces is open over the showcase. */
  static COLLECTION_SHOW_LIST = false;

  private pieces: Collection[];

  constructor(app: GameApp) {
    super(app);
    this.pieces = Array.from({ length: CollectionMgr.COLLECTION_MAX_NUM }, (_, index) => new Collection(index));
  }

  override onUpdate(flags: number, ints: UpdateMask, texts: UpdateMask): void {
    if (flags & OBJ_OPT_NEW) {
      for (const piece of this.pieces) piece.read(this);
      return;
    }
    const changed = this.pieces.filter(({ index }) => ints.GetBits(NUMBERS * index, NUMBERS) || texts.GetBits(TEXTS * index, TEXTS));
    for (const piece of changed) {
      piece.read(this);
      piece.event(Collection.CHANGED, piece);
    }
    this.event(CollectionMgr.CHANGED, ...changed.map(({ index }) => index));
  }

  override dispose(): void {
    this.pieces = [];
    super.dispose();
  }

  getCpByindex(index: number): Collection | undefined {
    return this.pieces[index];
  }

  /** All pieces, and those that are not on show. */
  get cpListUnsorted(): Collection[] {
    return this.pieces.filter(({ cpId }) => cpId !== 0);
  }

  get cpListUnWear(): Collection[] {
    return this.cpListUnsorted.filter(({ cpIsWear }) => !cpIsWear);
  }

  /** What could be put on show, the best first. */
  get cpThList(): Collection[] {
    return this.cpListUnWear.sort((one, other) => marksOf(other) - marksOf(one) || other.cpLv - one.cpLv || one.cpId - other.cpId);
  }

  /** What could be fed to another piece, the richest first. */
  get cpSjList(): Collection[] {
    return this.cpListUnWear.sort((one, other) => other.addExp - one.addExp || marksOf(other) - marksOf(one) || one.cpId - other.cpId);
  }

  selectCp(index: number, isSelected: boolean): void {
    this.event(CollectionMgr.EVENT_SELECT_CP, index, isSelected);
  }

  hideCpList(): void {
    this.event(CollectionMgr.EVENT_HIDE_CPLIST);
  }

  /** Whether a set is complete, and not yet active. */
  isSetReady(id: number): boolean {
    const { player } = this._app;
    const set = Template.getColleciton_groupTempById(id);
    return !!player && !!set && !player.GetCangpinGroup(id - 1) && set.need_collection.every((piece) => player.GetHasCangpin(piece - 1));
  }

  /** Whether any set is. */
  checkCpzh(): boolean {
    return Template.data.tb_colleciton_group.some(({ id }) => this.isSetReady(id));
  }
}
