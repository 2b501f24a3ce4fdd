/*
 * Lists the player's past duels and seasons under two tabs, with a presenter for an empty list.
 * fill reads the records from the player and gives both lists their data, whichever tab is
 * showing; choose switches the tabs and slides the cells in. It runs again when the player slot
 * changes or a season result arrives, so the lists stay current while the page is open. Both
 * methods rely on the list getter, which goes by the selected button.
 */
import type { Button, Node, Skin } from '../../../../engine';
import { DUEL_SETTLED } from '../../../../hanlder/results';
import type { ShiChangBu2_ZBUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import type { TrumpCardLog, TrumpCardSeasonLog } from '../../../data/market/marketRecords';
import { readRecord } from '../../../data/readRecord';
import { PLAYERDATA_INT_BYTE17 } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { showLevelBadge } from '../../component/levelBadge';
import { showPresenter } from '../../component/presenter';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';

const NO_DUELS = 1035;
const NO_SEASONS = 1034;
/**
 * How many places fill reads for duels, from 0 to 29; empty ones are dropped there.
 */
const LOGS = 30;
const SEASONS = 10;
/** Who stands in for an empty list. */
const SPEAKER = 1;

/** How its cells come in. */
export const SLIDE = { delay: 150, step: 150 };

/** The player's duels, and the seasons before this one. */
export class MarketDuelRecordPage extends Page<ShiChangBu2_ZBUI> {
  protected override scene = 'ShiChangBu2_ZBUI' as const;
  protected override _asset = [atlas('shichangbu')];

  /**
   * Shown for the running season only. At 0 the cell writes the text for having no rank.
   */
  private rank = 0;

  setData(rank: number): void {
    this.rank = rank;
  }

  /**
   * The cell makers are set before fill hands over data, and fill comes before choose, which looks
   * at the length of the list and slides its cells.
   */
  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.list_battle.makeCell = () => new RenderRecord(app);
    view.list_level.makeCell = () => new RenderLevel(app);
    for (const list of [view.list_battle, view.list_level]) softEdges(scope, list);
    showPresenter(app, view.img_none, SPEAKER, 0.8);
    scope.click(view.btn_battle, () => this.choose(view.btn_battle));
    scope.click(view.btn_level, () => this.choose(view.btn_level));
    // Others challenge the player meanwhile, and a season may end.
    scope.slot(app.player, PLAYERDATA_INT_BYTE17, () => this.fill());
    // A result without dan_info keeps the rank known so far. The lists are filled again because
    // the entry of the running season carries the rank.
    scope.result(DUEL_SETTLED, ({ dan_info }) => {
      this.rank = dan_info?.my_cur_rank ?? this.rank;
      this.fill();
    });
    this.fill();
    this.choose(view.btn_battle);
  }

  private fill(): void {
    const { view, player } = this;
    // A place without a record yields an empty array, which flat removes, so no gaps reach the
    // sorting below.
    const logs = Array.from({ length: LOGS }, (_, place) => readRecord<TrumpCardLog>(player.GetTrumpCardLog(place)) ?? []).flat();
    // Places are counted from 1 here because 0 stands for the running season: the record at place
    // 0 becomes entry 1.
    const seasons = Array.from({ length: SEASONS }, (_, place) => {
      const season = readRecord<TrumpCardSeasonLog>(player.GetTrumpCardSeasonLog(place));
      return season ? [{ season, place: place + 1 }] : [];
    }).flat();
    // The newest duel comes first.
    view.list_battle.array = logs.sort((one, other) => other.tm - one.tm);
    view.list_level.array = [{ season: this.current, place: 0 }, ...seasons];
    view.box_none.visible = !this.list.array.length;
  }

  /** The season that runs, as it stands now. */
  private get current(): TrumpCardSeasonLog {
    // Builds an entry of the same shape as a stored season from live values, so that one kind of
    // cell can show both.
    const player = this.player;
    const board = this._app.globalMgr.globalObj;
    const end = board?.GetTrumpCardThemeTime() ?? 0;
    // The theme time is in seconds and Date wants milliseconds. The start is set one calendar
    // month before the end: an end at midnight on 1 June gives a start at midnight on 1 May.
    const begin = new Date(end * 1000);
    begin.setMonth(begin.getMonth() - 1);
    return {
      season: board?.GetTrumpCardSeason() ?? 0,
      jifen: player.GetTrumpCardScore(),
      rank: this.rank,
      season_start: begin.getTime() / 1000,
      season_ent: end - 1,
    };
  }

  /** The one that is chosen. */
  private get list() {
    // Falls back to the duels whenever the level button is not selected.
    const { view } = this;
    return view.btn_level.selected ? view.list_level : view.list_battle;
  }

  /**
   * A tap on the selected tab does nothing, so the cells do not slide in again. The buttons must
   * be switched before the list is read, since the getter depends on them.
   */
  private choose(tab: Button): void {
    const { scope, view } = this;
    if (tab.selected) return;
    const isBattle = tab === view.btn_battle;
    // Button and box share one value, so a tab cannot look chosen while its box is hidden.
    const show = (button: Button, box: Node, chosen: boolean): void => void (button.selected = box.visible = chosen);
    show(view.btn_battle, view.box_battle, isBattle);
    show(view.btn_level, view.box_level, !isBattle);
    view.lab_none.text = L.GetLang(isBattle ? NO_DUELS : NO_SEASONS);
    view.box_none.visible = !this.list.array.length;
    if (view.box_none.visible) appear(scope, view.box_none_tip, { duration: 200, ease: 'sineOut' });
    slideCells(scope, this.list, SLIDE);
  }
}

/** One duel. */
class RenderRecord extends Cell('component.ShiChangBu2T_ZB1UI') {
  show({ attack, win, name, add_jifen, tm }: TrumpCardLog): void {
    const { view } = this;
    // Anything other than 1 is shown as a defeat.
    const won = win === 1;
    const picture = (file: string): Skin => `${Path.ui}shichangbu/${file}.png`;
    view.img_type.skin = picture(attack === 1 ? 'tu_2' : 'tu_1');
    view.lab_type.text = L.GetLang(attack === 1 ? 1036 : 1037);
    view.img_result.skin = picture(won ? 'tu_sheng2' : 'hud_bai');
    // The name is escaped before the colour is wrapped around it: markup typed into a name then
    // appears as text, while the colour tags still work.
    const other = HtmlFormat.addHtmlColor(HtmlFormat.escape(EnumToString.getPlayerName(name, true)), TeaStyle.COLOR_ORANGE);
    // The sign and the fraction are dropped, as wording and colour already tell gain from loss:
    // -12.7 is shown as 12.
    view.lab_desc.text = L.GetLang(won ? 1038 : 1039, other, HtmlFormat.addHtmlColor(Math.floor(Math.abs(add_jifen)), TeaStyle.verdict(won)));
    // Records hold seconds; the formatter is given milliseconds.
    view.lab_time.text = Sync.getTimeStr(tm * 1000);
  }
}

/** One season; the first one runs. */
class RenderLevel extends Cell('component.ShiChangBu2T_ZB2UI') {
  /**
   * Place 0 picks the title of the running season, any other place that of a past one.
   */
  show({ season, place }: { season: TrumpCardSeasonLog; place: number }): void {
    const { view, app } = this;
    view.lab_title.text = L.GetLang(place ? 1041 : 1040, season.season);
    showLevelBadge(view.view_level, app.marketMgr.getLevelIdByScore(season.jifen));
    view.lab_rank.text = season.rank ? L.GetLang(1042, Math.floor(season.rank)) : L.GetLang(224);
    view.lab_time.text = L.GetLang(1043, Sync.getTimeStr4(season.season_start * 1000), Sync.getTimeStr4(season.season_ent * 1000));
  }
}
