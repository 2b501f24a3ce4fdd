/*
 * Shows the festival's ranking, the prize for the player's place and the scripts that can be
 * filmed for it. News about the rivals redraws everything, while a change in the player's own data
 * redraws only the scripts. Tapping a script goes through a chain of checks that either continues
 * a film, sends the player elsewhere or begins a new one.
 */
import type { Node } from '../../../../engine';
import type { DianYingJieUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import type { FestFilmRecord } from '../../../data/career/careerRecords';
import { festivalAward } from '../../../data/career/careerRules';
import { EnumToString } from '../../../data/EnumToString';
import { MAX_FILM_NUM } from '../../../data/film/filmRules';
import { item } from '../../../data/item';
import { readRecord } from '../../../data/readRecord';
import { FestFilmMgr } from '../../../managers/FestFilmMgr';
import { BIT_IS_FILMFEST_FILM, FILM_STATE_REST, PLAYERDATA_INT_BYTE1 } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { headOf, showPlayerHead } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { FestJubenRender, type FestScript } from './festivalCells';
import { takings } from './festivalRows';
import { Path } from '../../../PathConst';

const BUSY = 743;
const LATE = 744;
const GO_ON = 745;
const PLACE = 287;
const REWARD = 260;
const POSSIBLE = 262;
const MEDALS = 3;

/** The scripts of the festival, and what the player's place would bring. */
export class FestFilmJubenPage extends TabBox<DianYingJieUI> {
  private rewards: RewardRow | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    view.box_films.visible = view.box_first.visible = true;
    this.rewards ??= new RewardRow(app, numbered(view, 'img_item_'));
    view.list_juben.makeCell = () => new FestJubenRender(app);
    scope.on(app.festFilmgr, FestFilmMgr.GET_RIVAL_INFO, () => this.draw());
    scope.slot(app.player, PLAYERDATA_INT_BYTE1, () => this.drawScripts());
    this.draw();
  }

  override close(): void {
    // Undoes what opening made visible, so the two boxes do not stay behind when another tab is
    // shown.
    this._view.box_films.visible = this._view.box_first.visible = false;
    super.close();
  }

  private draw(): void {
    const { _view: view, _app: app } = this;
    const [first, ...others] = app.festFilmgr.getRivalData();
    // Until the rivals are known nothing is drawn, and their arrival calls this again.
    if (!first) return;
    const own = app.festFilmgr.getRivalDataSelf();
    showPlayerHead(view.img_first_head, headOf(first));
    view.img_first.visible = first.ticket > 0;
    view.txt_first_ticket.text = takings(first.ticket);
    view.txt_first_name.text = EnumToString.getPlayerName(first.name);
    // Compared as objects, so the player's own entry has to be the very one that stands in the
    // list.
    view.img_first_self.visible = first === own;
    const [heads, names, tickets, medals, ranks, marks] = [
      numbered(view, 'img_head_'),
      numbered(view, 'txt_name_'),
      numbered(view, 'txt_ticket_'),
      numbered(view, 'img_top_'),
      numbered(view, 'txt_rank_'),
      numbered(view, 'img_sel_'),
    ];
    others.slice(0, heads.length).forEach((one, place) => {
      showPlayerHead(heads[place], headOf(one));
      names[place].text = EnumToString.getPlayerName(one.name, false, 8);
      tickets[place].text = EnumToString.sampleNum(one.ticket);
      medals[place].visible = one.ticket > 0 && one.rank <= MEDALS;
      // The number is held at 3 at most so that it names a picture that exists. For rank 7 this
      // gives top_3, but the medal is hidden and the text shows 7.
      medals[place].skin = `${Path.ui}tongyong/top_${Math.min(MEDALS, one.rank)}.png`;
      ranks[place].text = one.ticket && one.rank > MEDALS ? `${one.rank}` : '';
      marks[place].visible = one === own;
    });
    view.txt_my_rank.visible = !!own?.ticket;
    view.lab_un_rank.visible = !own?.ticket;
    view.txt_my_rank.text = L.GetLang(PLACE, own?.rank ?? 0);
    view.txt_reward.text = L.GetLang(own?.ticket ? REWARD : POSSIBLE);
    // Without tickets the player has no place yet, so the prize of the first place is shown as
    // what is possible.
    this.rewards!.show(festivalAward(own?.ticket ? own.rank : 1, this.player.GetLevel()));
    this.drawScripts();
  }

  /** Those that wait come first, then the best films. */
  private drawScripts(): void {
    const { _view: view, _app: app } = this;
    // The index is the place in the player's own list and is fixed before sorting, because both
    // the film's record and the request to begin are addressed by it.
    const scripts = (app.festFilmgr.getRivalDataSelf()?.juben ?? []).map((id, index): FestScript => ({
      index,
      id,
      film: readRecord<{ info: FestFilmRecord }>(this.player.GetFilmFestInfo(index))?.info,
      shoot: (button) => this.shoot(id, index, button),
    }));
    // A script without a film counts as infinite, which puts it on top. A film with 0 tickets
    // keeps its 0 and goes to the end.
    const worth = ({ film }: FestScript): number => film?.ticket ?? Infinity;
    // Equal values are caught first, since Infinity minus Infinity is NaN and would spoil the
    // order. Films with 500 and 800 and one unfilmed script come out as unfilmed, 800, 500.
    view.list_juben.array = scripts.sort((one, other) => (worth(one) === worth(other) ? 0 : worth(other) - worth(one)));
    view.list_juben.visible = scripts.length > 0;
  }

  /** Begins a film, or goes on with the one in hand. */
  private shoot(id: number, index: number, button: Node): void {
    const { filmMgr, uiRoot } = this._app;
    const { player } = this;
    const hud = uiRoot.HUD.getPage(PageDef.HUD_PAGE);
    if (hud?.getObkInfo()) {
      hud.onClickObk();
      uiRoot.general.close(PageDef.CHARGE_REWARD_PAGE);
    } else if (player.GetFilmState() !== FILM_STATE_REST) {
      // A film in hand is continued only if it is a festival film of this same script. Otherwise
      // the player is told to be busy.
      if (!player.GetPlayerBit(BIT_IS_FILMFEST_FILM) || player.GetCurFilmJuBenId() !== id) return uiRoot.topUnder.showTip(L.GetLang(BUSY));
      filmMgr.onPaisheProcess(true);
      uiRoot.general.close(PageDef.FEST_FILM_MAIN_PAGE);
    } else if (filmMgr.showFilmNum >= MAX_FILM_NUM) uiRoot.general.open(PageDef.FILM_GUAJI_LIST);
    else if (!player.GetFilmCard()) filmMgr.findCard();
    else if (filmMgr.isGetReward()) uiRoot.alert(L.GetLang(LATE), () => this.begin(index, button), L.GetLang(GO_ON));
    else this.begin(index, button);
  }

  private begin(index: number, button: Node): void {
    const { filmMgr, network, uiRoot } = this._app;
    const { player } = this;
    this.scope.request(
      () => {
        // Marks the film as one of the festival before the request goes out, so the mark is there
        // when the answer arrives.
        filmMgr.is_fest_film = true;
        network.call_filmfest_film(index);
      },
      () => player.GetFilmState(),
      () => uiRoot.top.moneyCommonEffect([item.filmCard, 1], CommonShowEff.TYPE_USE_MONEY, button),
    );
  }
}
