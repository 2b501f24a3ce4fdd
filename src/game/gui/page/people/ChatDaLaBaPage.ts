/*
 * Lets the player write a message of up to 50 characters to everybody and pays for it with one
 * loudspeaker. Opening the page wires the field and its buttons; each change of the field
 * refreshes the count of characters left, and both the button and the submit event end in the same
 * sending path. The page closes only after the request has gone through.
 */
import type { LiaoTian_LBFYUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { CHAT_TYPE_LABA } from '../../../object/GlobalWorldMsgField';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { Page } from '../../base/Page';
import { ChatInput } from '../../component/ChatInput';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';

const LIMIT = 50;
/** Texts: no loudspeaker, nothing to say, how much may still be said. */
const NONE = 115;
const NOTHING = 116;
const LEFT = 118;

/** One line that the whole world hears; it costs a loudspeaker. */
export class ChatDaLaBaPage extends Page<LiaoTian_LBFYUI> {
  protected override scene = 'LiaoTian_LBFYUI' as const;

  private input!: ChatInput;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    this.input = new ChatInput(app, scope, view, LIMIT);
    view.lab_left.visible = false;
    // Focus and blur count as well as typing, because the label shows only while the field is
    // focused or holds text.
    for (const event of ['focus', 'blur', 'change']) scope.on(view.txt_input, event, () => this.count());
    scope.click(view.btn_send, () => this.send());
    scope.on(view.txt_input, 'submit', () => this.send());
    scope.click(view.btn_buy, () => app.uiRoot.general.open(PageDef.ITEM_BUY_PAGE, (page) => page.setData(item.loudspeaker), { previous: this.view }));
  }

  private count(): void {
    const { lab_left: label, txt_input: field } = this.view;
    label.visible = field.focused || !!field.text;
    // Never falls below zero: 48 characters leave 2, and 53 would still show 0.
    label.text = L.GetLang(LEFT, HtmlFormat.addHtmlColor(`${Math.max(0, LIMIT - field.text.length)}`, TeaStyle.COLOR_GREEN));
  }

  private send(): void {
    const { input, view, _app: app } = this;
    const { topUnder, top } = app.uiRoot;
    // Without a connection, or with faces that the input refuses, nothing is sent. A missing
    // loudspeaker is reported before an empty text.
    if (!app.network.connected || input.refusesFaces()) return;
    if (!this.loudspeakers) return topUnder.showTip(L.GetLang(NONE));
    if (input.isBlank) return topUnder.showTip(L.GetLang(NOTHING));
    // The count goes in as a function, so that it can be read again after sending instead of being
    // fixed now.
    this.scope.request(
      () => app.chatMgr.sendChatInfo(CHAT_TYPE_LABA, input.text),
      () => this.loudspeakers,
      () => {
        top.moneyCommonEffect([item.loudspeaker, 1], CommonShowEff.TYPE_USE_MONEY, view.btn_send);
        this.close();
      },
    );
  }

  private get loudspeakers(): number {
    return this._app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.loudspeaker);
  }
}
