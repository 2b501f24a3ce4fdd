/*
 * Presents the rival's challenge: who it is, what their film has taken, and a poster with one of
 * its titles. The rival comes from meetRival, which keeps the drawn head in the client's notes, so
 * StageWinPage shows the same one later. Accepting notes the invitation where needed, closes the
 * page and its mask, and starts the shooting.
 */
import type { DuanWei_YQHUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { EnumToString } from '../../../data/EnumToString';
import { guideSteps } from '../../../data/guide/guideSteps';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { atlas, Page } from '../../base/Page';
import { showPlayerHead } from '../../component/playerHead';
import { showPoster } from '../../component/scriptCard';
import { meetRival } from './rival';

const { GUID_TYPE_NEW_40, GUID_TYPE_NEW_41 } = guideSteps;

/** A rival producer challenges the player: whose film takes more? */
export class StageInvitePage extends Page<DuanWei_YQHUI> {
  protected override scene = 'DuanWei_YQHUI' as const;
  protected override _asset = [atlas('duanwei')];

  override onOpen(): void {
    super.onOpen();
    const { view, _app: app } = this;
    const { name, head, takings } = meetRival(app);
    view.txt_name.text = name;
    showPlayerHead(view.img_head, head);
    view.txt_ticket.text = EnumToString.sampleNum(takings);
    const film = Template.getJubenTempById(Template.getConfigTempById(1).clear_target[0]);
    // Without a row for the film the poster and the sentence are left as they are, and the
    // challenge can still be accepted.
    if (film) {
      const titles = film.name.split('|');
      // A name such as "A|B" holds several titles. One is drawn once and handed to both poster and
      // sentence, or the two could disagree.
      const title = MathU.oneOf(titles);
      showPoster(app, view.img_poster, view.txt_poster, { script: film, title });
      view.txt_film.text = `${L.GetLang(171)}${title}${L.GetLang(172)}`;
    }
    this.scope.click(view.btn_challenge, () => this.accept());
  }

  private accept(): void {
    const { guideMgr, clientDataRemoteMgr, filmMgr } = this._app;
    // Only the challenge at these two steps leaves a mark; one accepted at an earlier step sets no
    // bit.
    if (guideMgr.yindao_id === GUID_TYPE_NEW_40 || guideMgr.yindao_id === GUID_TYPE_NEW_41) clientDataRemoteMgr.setCommonBit(ClientDataRemoteMgr.PAISHE_INVITE);
    this.close();
    guideMgr.clearMask();
    filmMgr.shoot();
  }
}
