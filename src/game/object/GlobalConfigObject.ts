import type { UpdateMask } from '../../core/obj/UpdateMask';
import { MathU } from '../../utils/MathU';
import { EnumToString } from '../data/EnumToString';
import { GLOBALCONFIG_INT_MERGE_FINISH_TIME, GlobalConfigField } from './GlobalConfigField';

/** How many places for server names there are. */
const SERVERS = 9999;

/** Mirror of the server's settings. */
export class GlobalConfigObject extends GlobalConfigField {
  override onUpdate(_flags: number, ints: UpdateMask): void {
    if (ints.GetBit(GLOBALCONFIG_INT_MERGE_FINISH_TIME)) EnumToString.isMerge = this.GetMergeFinishTime() > 0;
  }

  /** Names of the servers that make up this one. */
  GetAllServerName(): string[] {
    return Array.from({ length: SERVERS }, (_, index) => this.GetServerName(index)).filter((name) => name);
  }

  /** @public */
  getRandomServer(): string | undefined {
    const names = this.GetAllServerName();
    return names[MathU.randomRange(0, Math.max(0, names.length - 1))];
  }

  /** @public */
  GetOpenDayNum(): number {
    return this.GetOpenTime();
  }
}
