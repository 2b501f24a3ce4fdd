import { HELP_ASKED } from '../../../../hanlder/results';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { SEX_MAN } from '../../../object/PlayerDataField';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';
import { showVip } from '../../component/playerRow';
import { PageDef } from '../../PageDef';
import { shownName, type Friend } from './companions';

const GEAR = 244;
const NAME = 8;
/** Kinds of requests: ask somebody for help, refuse theirs. */
const ASK = 1;
const REFUSE = 0;
const TYPE_OTHER = 1;
const GROUP_CHAT = 6;

/** A friend of the list, or nobody for the group's chat. */
export interface InviteRow {
  friend: Friend | undefined;
  /** The player looks for help; else they look who needs theirs. */
  isInvite: boolean;
  /** What is produced, 0 if nobody says so. */
  product: number;
  index: number;
  /** The friend was asked while the page was open. */
  state: boolean;
}

/** Somebody who can be asked for help, or who asks for it. */
export class InviteRender extends Cell('component.QiYeT_YQXZUI') {
  override show(row: InviteRow): void {
    const { view, scope } = this;
    const { friend, isInvite, state } = row;
    view.box_friend.visible = !!friend;
    view.box_group.visible = !friend;
    view.btn_refuse.visible = !isInvite;
    view.btn_help.skin = `ui/qiye/btn_${!isInvite ? 'qianwang' : state ? 'yqz' : 'qiuzhu'}.png`;
    if (friend) this.showFriend(friend);
    scope.click(view.btn_help, () => {
      if (!friend) this.askGroup(row);
      else if (isInvite) this.ask(friend, row);
      else this.visit(friend);
    });
    scope.click(view.btn_refuse, () => {
      if (friend) this.refuse(friend);
    });
  }

  private showFriend(friend: Friend): void {
    const { view } = this;
    showPlayerHead(view.img_head, friend.head);
    view.img_sex.skin = `ui/tongyong/tu_${friend.sex === SEX_MAN ? 'nan' : 'nv'}.png`;
    view.lab_name.text = shownName(friend, NAME);
    view.lab_lv.text = `LV.${friend.lv}`;
    view.lab_qm.text = `${friend.qm}`;
    showVip(view.box_vip, view.clip_vip, friend.vip, view.lab_name);
    const block = Template.getJiequTempById(friend.jiequ);
    view.lab_block.text = block
      ? `${EnumToString.getBlockNameByType(block.type)}${HtmlFormat.addHtmlColor(block.gear, TeaStyle.COLOR_ORANGE)}${L.GetLang(GEAR)}`
      : '';
  }

  private ask({ guid }: Friend, row: InviteRow): void {
    const { network, stockMgr, uiRoot } = this.app;
    const tell = (): void => uiRoot.topUnder.showTip('求助信息已发出！');
    if (row.state) return tell();
    this.scope.take(
      () => network.call_qiye_request_xiezhu(ASK, guid),
      HELP_ASKED,
      () => {
        stockMgr.onSeleckInvite(row.index);
        tell();
      },
    );
  }

  private refuse({ guid }: Friend): void {
    const { network, socialMgr, uiRoot } = this.app;
    this.scope.take(
      () => network.call_qiye_request_xiezhu(REFUSE, guid),
      () => socialMgr.getQiYeHelpFriend().some((friend) => friend.guid === guid),
      () => uiRoot.topUnder.showTip('已拒绝对方请求！'),
    );
  }

  /** A link in the chat of the group leads to the player's production. */
  private askGroup({ product }: InviteRow): void {
    const { network, uiRoot, chatMgr } = this.app;
    const { player } = this;
    if (!player.GetJiTuanGuid()) return uiRoot.topUnder.showTip('未加入集团~');
    const item = Template.getItemTempById(product);
    if (!item) return;
    const line = `我正在请求<u><span href='${TYPE_OTHER};${player.getGuid()}'>协助生产${item.name}</span></u>,劳烦大家帮帮忙呀~`;
    this.scope.take(
      () => network.call_chat_send(GROUP_CHAT, line),
      () => chatMgr.group.findLast(({ guid }) => guid === player.getGuid())?.time,
      () => uiRoot.topUnder.showTip('求助信息已发送~'),
    );
  }

  /** Only one production shows at a time: that of the friend takes the place of the own one. */
  private visit({ guid }: Friend): void {
    const { general } = this.app.uiRoot;
    general.close(PageDef.ENTERPRISE_PRODUCT);
    general.open(PageDef.ENTERPRISE_PRODUCT, (page) => page.setData(TYPE_OTHER, guid));
  }
}
