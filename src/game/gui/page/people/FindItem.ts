/*
 * Draws one candidate for a friendship and carries out the answer to them. The kind decides
 * everything: applicants can be accepted or refused, while strangers and robots can be asked, or
 * show that they were. Requests about real people go to the server, whose data later tells what
 * became of them; for robots the cell notes the request on the record itself.
 */
import { EnumToString } from '../../../data/EnumToString';
import type { PersonRecord } from '../../../data/people/socialRecords';
import type { ApplyFriendData, RobotPlayerInfo } from '../../../managers/SocialMgr';
import { Cell } from '../../base/Cell';
import { playerRow } from '../../component/playerRow';
import { PageDef } from '../../PageDef';
import { askFriend } from './friendRows';

/**
 * Tips: the list of friends is full, the request is on its way.
 */
const FULL = 56;
const ASKED = 88;

/** Somebody who would like to be a friend, or could become one. */
export type Candidate =
  | { readonly kind: 'applicant'; readonly person: ApplyFriendData }
  | { readonly kind: 'stranger'; readonly person: PersonRecord }
  | { readonly kind: 'robot'; readonly person: RobotPlayerInfo };

/** Somebody with whom a friendship may begin. */
export class FindItem extends Cell('component.HaoYouT_TJHYUI') {
  override show({ kind, person }: Candidate): void {
    const { view, scope, app } = this;
    const { network, socialMgr, uiRoot } = app;
    const { topUnder } = uiRoot;
    const { guid } = person;
    // The page fades answered applicants and blocks their input; a cell used again for somebody
    // else must shed both.
    this.alpha = 1;
    this.noInput = false;
    // A robot's record has the server apart from the name and only a bare file name for the head,
    // so both are put together here.
    if (kind === 'robot') playerRow(view, { ...person, name: person.server + person.name, head: `ui/q_head/${person.head}.jpg` });
    else playerRow(view, kind === 'stranger' ? { ...person, name: EnumToString.getPlayerName(person.name) } : person);
    view.img_past.visible = view.img_refuse.visible = kind === 'applicant';
    const asked = kind !== 'applicant' && person.is_apply;
    const isSelf = kind === 'stranger' && !!person.isSelf;
    view.box_hasInvited.visible = asked;
    // Nobody can ask themselves, a friend, or the same person twice.
    view.box_invite.visible = kind !== 'applicant' && !asked && !isSelf && !socialMgr.isMyFriend(guid);
    scope.tap(view.box_icon, () => {
      if (isSelf) return;
      // The server knows real people and is asked for their details; a robot's are made by
      // SocialMgr and opened at once.
      if (kind !== 'robot') return network.call_query_player_info(guid, 0, '', '');
      const { general } = uiRoot;
      general.open(PageDef.FRIEND_INFO_XIANGQING, (page) => page.setDataSimple(socialMgr.getrobetxq(person)), {
        previous: general.getPage(PageDef.FRIEDN_ADD)?.view,
      });
    });
    scope.click(view.img_past, () => {
      // Only accepting needs a free place; refusing works with a full list too.
      if (socialMgr.isMaxCountFriend()) topUnder.showTipById(FULL);
      else scope.take(() => network.call_add_friend(guid));
    });
    scope.click(view.img_refuse, () => scope.take(() => network.call_reject_friend(guid)));
    scope.click(view.box_invite, () => {
      // Of others the server tells whether they were asked.
      if (!askFriend(app, scope, guid) || kind !== 'robot') return;
      topUnder.showTipById(ASKED);
      // The record belongs to the page's list, so the mark lasts when the cell is drawn again. The
      // boxes are switched by hand, since setting it redraws nothing.
      person.is_apply = true;
      view.box_invite.visible = false;
      view.box_hasInvited.visible = true;
    });
  }
}
