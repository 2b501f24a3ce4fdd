import type { ZuoJiaUI } from '../../../../ui';
import type { Row } from '../../../data/Template';
import type { Star } from '../../../object/Star';
import { TabBox } from '../../base/TabBox';
import type { CarMainPage } from './CarMainPage';

/** A tab of the page of a star's car. */
export abstract class CarTab extends TabBox<ZuoJiaUI, CarMainPage> {
  /** The row of the star whose car it is. */
  protected get _temp(): Row<'tb_star'> {
    return this.page.starTemp;
  }

  /** Place of their record. */
  protected get index(): number {
    return this._temp.id - 1;
  }

  protected get star(): Star {
    return this._app.starMgr.getStarBYIndex(this.index)!;
  }

  /** How far the car is modified; 0 as long as there is none. */
  protected get level(): number {
    return this._app.starMgr.GetStarMountLevelId(this.index);
  }

  protected get stage(): number {
    return this._app.starMgr.GetStarMountStage(this.index);
  }

  /** The skin in use. */
  protected get skin(): number {
    return this._app.starMgr.GetStarUseMountSkin(this.index);
  }
}
