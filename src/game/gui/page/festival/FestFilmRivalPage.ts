/*
 * Introduces the rivals of the day and leads on to the main festival page. It first draws what
 * festFilmgr already holds, then asks the server, and draws again whenever GET_RIVAL_INFO tells of
 * new data. The button notes the server time before it opens the main page and closes this one.
 */
import { MSG_QUERY_FILMFEST } from '../../../../hanlder/messages';
import type { DianYingJie_JRJZDSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { festivalLevels } from '../../../data/career/careerRules';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { FestFilmMgr } from '../../../managers/FestFilmMgr';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { showVip } from '../../component/playerRow';
import { slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { showPerson } from './festivalRows';

const LEVELS = 750;
/**
 * A position on the screen, where the boxes come to rest, and not the number of a text like
 * LEVELS.
 */
const PLACE = 87;

/** The four others of today's festival; from here the player goes there. */
export class FestFilmRivalPage extends Page<DianYingJie_JRJZDSUI> {
  protected override scene = 'DianYingJie_JRJZDSUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { network, festFilmgr, uiRoot, clientDataRemoteMgr: notes, sync } = app;
    const levels = festivalLevels(this.player.GetLevel());
    // Without levels for the player's own level the line stays empty.
    view.txt_level.text = levels ? L.GetLang(LEVELS, ...levels) : '';
    slideIn(scope, numbered(view, 'box_rival_'), { from: -720, to: PLACE, duration: 300 });
    scope.on(festFilmgr, FestFilmMgr.GET_RIVAL_INFO, () => this.showRivals());
    scope.click(view.btn_sure, () => {
      notes.setStrFieldData(ClientDataRemoteMgr.CLIENTDATA_FEST_FILM_CHECK, `${Math.floor(sync.serverTimeBys)}`);
      uiRoot.general.open(PageDef.FEST_FILM_MAIN_PAGE);
      this.close();
    });
    // Drawn at once from the data at hand, so the page need not wait for the answer. The listener
    // above is already in place when the request goes out.
    this.showRivals();
    scope.ask(MSG_QUERY_FILMFEST, () => network.call_query_filmfest(''));
  }

  /** In the evening the next festival begins, with others, also while the line is gone. */
  override onReconnect(): void {
    super.onReconnect();
    this._app.network.call_query_filmfest('');
  }

  private showRivals(): void {
    const { view, _app: app } = this;
    // The arrays run side by side: the same place in each belongs to the same rival's box.
    const [head, name, block, lv, vip, tag] = [
      numbered(view, 'img_head_'),
      numbered(view, 'txt_name_'),
      numbered(view, 'txt_tier_'),
      numbered(view, 'txt_lv_'),
      numbered(view, 'clip_vip_'),
      numbered(view, 'box_vip_'),
    ];
    const rivals = app.festFilmgr.getRivalDataWithoutSelf();
    numbered(view, 'box_rival_').forEach((box, place) => {
      // With three rivals the fourth box is hidden, and its controls are not touched.
      box.visible = !!rivals[place];
      if (!rivals[place]) return;
      showPerson(app, { head: head[place], name: name[place], block: block[place], lv: lv[place], vip: vip[place], tag: tag[place] }, rivals[place]);
      // showPerson() has already set the tag and the level, but without the name label; this call
      // hands that over as well.
      showVip(tag[place], vip[place], rivals[place].vip, name[place]);
    });
  }
}
