/*
 * Draws a tour place that has no venue. An unlocked one says that it is waiting and leads to the
 * venues; a locked one names the condition that opens it. Both use the same button, whose label
 * and target follow the flag.
 */
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { isTourPlaceByBlock, tourPlaceLimit, type TourSlotEntry } from '../../../data/market/marketRules';
import { Template } from '../../../data/Template';
import { Cell } from '../../base/Cell';

const BY_GEAR = 1083;
const BY_BLOCK = 1084;
const TO_VIP = 1085;
const BY_VIP = 1086;
const WAITS = 1087;
const TO_VENUES = 1088;

/** A place on tour without a venue: what unlocks it, or the way to one. */
export class MyGymSlotRender extends Cell('component.ShiChangBu2T_WDYCCG3UI') {
  constructor(
    app: GameApp,
    private readonly go: (toVip: boolean) => void,
  ) {
    super(app);
  }

  show({ idx, flag }: TourSlotEntry): void {
    const { view, scope } = this;
    const byBlock = isTourPlaceByBlock(idx);
    view.img_lock.visible = !flag;
    view.img_empty.visible = flag;
    view.lab_desc.text = flag ? L.GetLang(WAITS) : this.condition(byBlock, tourPlaceLimit(idx));
    // Hidden in one case only: a locked place that depends on the block. VIP wouldn't open that
    // one.
    view.btn_go.visible = flag || !byBlock;
    view.btn_go.label = L.GetLang(flag ? TO_VENUES : TO_VIP);
    // True stands for the VIP page, so a locked place passes true and a free one false.
    scope.click(view.btn_go, () => this.go(!flag));
  }

  private condition(byBlock: boolean, limit: number): string {
    if (!byBlock) return L.GetLang(BY_VIP, limit);
    const row = Template.getJiequTempById(limit);
    // A limit without a row of its own is shown as the bare number.
    return row ? L.GetLang(BY_GEAR, EnumToString.getBlockNameByType(row.type, this.player.GetArea()), row.gear) : L.GetLang(BY_BLOCK, limit);
  }
}
