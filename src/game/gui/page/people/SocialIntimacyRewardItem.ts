import type { Picture } from '../../../../engine';
import { EnumToString } from '../../../data/EnumToString';
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

/** A level of intimacy, and whether only cooperation is asked for. */
export interface IntimacyRow {
  data: Row<'tb_friend_preview'>;
  isXieZhu: boolean;
}

/** What a level of intimacy is worth: in a cooperation, for the guest star, with the first gift of a day. */
export class SocialIntimacyRewardItem extends Cell('component.SheJiaoT_JLYL1UI') {
  private readonly grids = new Map<Picture, TemplateInfoGrid<Row<'tb_item'>>>();

  override show({ data, isXieZhu }: IntimacyRow): void {
    const { view } = this;
    view.lab_qm.text = EnumToString.sampleNum(data.intimacy);
    const together = numbered(view, 'img_xz');
    together.forEach((place, index) => this.put(place, data.xz_award.slice(2 * index, 2 * index + 2)));
    this.put(view.img_kc, data.kc_award);
    this.put(view.img_hz, data.hz_award);
    // Groups that show stand side by side from the left.
    const groups = [
      [view.box_xz, data.xz_award],
      [view.box_kc, isXieZhu ? [] : data.kc_award],
      [view.box_hz, isXieZhu ? [] : data.hz_award],
    ] as const;
    let x = view.box_xz.x;
    for (const [group, award] of groups) {
      group.visible = award.length > 0;
      if (!group.visible) continue;
      group.x = x;
      x += group.width + 4;
    }
  }

  private put(place: Picture, [id, count]: readonly number[]): void {
    place.visible = id !== undefined;
    if (!place.visible) return;
    let grid = this.grids.get(place);
    if (!grid) {
      this.grids.set(place, (grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app)));
      grid.init(place);
    }
    grid.setData(Template.getItemTempById(id), count);
  }
}
