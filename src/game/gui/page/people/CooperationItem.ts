/*
 * Draws one card of a pair: either a person with head, name and block, or an empty place whose
 * button opens the invite page. setData may be called again and again; each call ends the scope
 * that holds the listeners of the former content and begins a new one, and destroy ends the last.
 * ownInfo brings the player into the same form as a partner, so both cards are filled alike.
 */
import type { GameApp } from '../../../../GameApp';
import { Node } from '../../../../engine';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { PLAYERDATA_STR_TEAM_TASK_INVITE_INFO } from '../../../object/PlayerDataField';
import { createView } from '../../base/createView';
import { PageScope } from '../../base/PageScope';
import { headOf, showPlayerHead } from '../../component/playerHead';
import { brightBlock } from '../../component/playerRow';
import { PageDef } from '../../PageDef';

const SURE = 1005;
const YES = 201;
const NAME = 7;

/** Somebody on a card. The name is as players read it. */
export interface CooperationPlayerInfo {
  guid: string;
  head: string;
  name: string;
  area: string;
  jqLevel: number;
  level: number;
}

/** The player as a card shows them. */
export function ownInfo({ player }: GameApp): CooperationPlayerInfo {
  // The player must be loaded by now; nothing here stands in for a missing one.
  const data = player!;
  return {
    guid: data.getGuid(),
    head: data.GetHead(),
    name: EnumToString.getPlayerName(data.GetName(), false, 12, true),
    area: data.GetArea(),
    jqLevel: data.GetCurJieQu(),
    level: data.GetLevel(),
  };
}

/** One of the two who work together, or the place of a partner who is still to come. */
export class CooperationItem extends Node {
  private readonly view = this.addChild(createView('component.SheJiaoT_XZRWUI'));
  private scope: PageScope;
  /**
   * Whom the card shows, read again when the player asks to leave; null for an empty place.
   */
  private info: CooperationPlayerInfo | null = null;

  constructor(
    private readonly app: GameApp,
    isMainPlayer = false,
  ) {
    super();
    const { view } = this;
    this.setSize(view.width, view.height);
    // Holds nothing yet, but gives the first setData, or an early destroy, a scope to end.
    this.scope = new PageScope(app);
    view.img_bg.skin = `ui/haoyou/di_${isMainPlayer ? 2 : 1}.png`;
    view.img_bg2.skin = `ui/haoyou/di_${isMainPlayer ? 6 : 5}.png`;
    view.btn_out.visible = !isMainPlayer;
  }

  setData(info: CooperationPlayerInfo | null): void {
    const { view, app } = this;
    this.info = info;
    // Otherwise a second call would leave the old clicks in force and one tap would act twice.
    this.scope.end();
    const scope = (this.scope = new PageScope(app));
    view.box_info.visible = !!info;
    view.box_empty.visible = !info;
    if (info) {
      showPlayerHead(view.img_head, headOf(info));
      view.lab_name.text = EnumToString.getLimitStr(info.name, NAME);
      const block = brightBlock(info.jqLevel, info.area);
      // Without a block to name, the label keeps the text it had.
      if (block) view.lab_jiequ.text = block;
      scope.click(view.btn_out, () => this.askToLeave());
    } else {
      view.btn_out.visible = false;
      // The mark lights for whatever is in the invitation field, without reading it. It follows
      // the field through the listener, and the call below sets it for the first time.
      const wait = (): void => void (view.img_red.visible = !!app.player?.GetTeamTaskInviteInfo());
      scope.text(app.player, PLAYERDATA_STR_TEAM_TASK_INVITE_INFO, wait);
      wait();
      scope.click(view.btn_add, () => app.uiRoot.general.open(PageDef.COOPERATION_INVITE));
    }
  }

  override destroy(): void {
    this.scope.end();
    super.destroy();
  }

  private askToLeave(): void {
    const { app, info } = this;
    // The person is fixed when the question appears, so a setData while it is open doesn't change
    // who is left.
    app.uiRoot.alert(L.GetLang(SURE), () => void (info && app.socialMgr.leavePartner(info.guid)), L.GetLang(YES));
  }
}
