import { SHARE_SUBTYPE_NORMAL } from '../../../../platform/shares';
import type { JiTuan_CJCGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { Celebration } from '../../component/Celebration';
import { emblemOf, WHOLE_NAME } from '../../component/groupSign';

/** Title and text: a group was founded, or has another name. */
const WORDS = [
  [834, 835],
  [836, 837],
] as const;

/** Celebrates the name of a group: a new group's, or a new one. */
export class GroupCreateSuccPage extends Celebration<JiTuan_CJCGUI> {
  protected override scene = 'JiTuan_CJCGUI' as const;

  /** 0 for a new group, 1 for a new name. */
  private type: 0 | 1 = 0;

  setData(type: 0 | 1): void {
    this.type = type;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, _app: app } = this;
    const { groupMgr } = app;
    [view.lab_title.text, view.lab_desc.text] = WORDS[this.type].map((text) => L.GetLang(text));
    view.lab_name.text = EnumToString.getPlayerName(groupMgr.GetName(), false, WHOLE_NAME);
    this.share(view.btn_share, SHARE_SUBTYPE_NORMAL);
    view.img_icon.skin = emblemOf(groupMgr.GetIconId());
  }
}
