/*
 * Shows one person's profile on a page with buttons to ask for or end a friendship. The person may
 * be a real player, read from the server's text, or a made-up one, read from a table row; both are
 * turned into the same Shown value, so the drawing code needn't know which it has. One of the two
 * setters has to run before onOpen, which reads that value at once. After that only the buttons
 * change: friend data, the answer to a request and a reconnection all lead to update(), while the
 * rest of the profile stays as it was first drawn.
 */
import { FRIEND_ASKED } from '../../../../hanlder/results';
import type { HaoYou_CKXXUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import type { PlayerProfileInfo } from '../../../data/people/socialRecords';
import { Template } from '../../../data/Template';
import { SocialMgr, type RobotProfileInfo } from '../../../managers/SocialMgr';
import type { CarEntry } from '../../../managers/StarRoster';
import { Path } from '../../../PathConst';
import { atlas, Page } from '../../base/Page';
import { fitName } from '../../component/fitName';
import { WHOLE_NAME } from '../../component/groupSign';
import { playerRow, showStage } from '../../component/playerRow';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { askFriend } from './friendRows';
import { DjtpRender, FilmRecordRender, PfpjRender, PrizeItem, ZuoJiaRender, type Counted, type ShownFilm, type ShownStar } from './profileCells';

/** Texts: no group, a number, in business for, so many days. */
const NO_GROUP = 767;
const NUMBER = 768;
const SINCE = 769;
const DAYS = 770;
const ASKED = 88;
/** What the profile counts, and the first award. */
const CLASSES = 6;
/**
 * Both the numbers and their places matter: a real profile is read by the number, a made-up one by
 * the place.
 */
const AWARDS = [5, 6, 7, 8, 9];
const FILMS = 4;
/**
 * Pixels that one film takes up in the list.
 */
const FILM_STEP = 132;
/**
 * A real player with exactly six stars shows all six; with seven or more only five are left.
 * Made-up players stop at five.
 */
const STARS = 5;
/** Level of somebody of whom none is known. */
const ANY_LEVEL = [1, 130] as const;

/** A row of the table of made-up players, as rankings show one. */
export type RobotRecord = Partial<RobotProfileInfo> & Pick<RobotProfileInfo, 'robotName' | 'jiequ'>;

/** What a page shows of somebody, whoever they are. */
interface Shown {
  guid: string;
  name: string;
  /** As it is stored, for whoever asks about them. */
  stored: string;
  head: string;
  sex: number;
  vip: number;
  lv: number;
  jiequ: number;
  area?: string;
  group: string;
  playerId: string;
  /**
   * Undefined leaves the line about time in business empty; 0 is still shown.
   */
  days: number | undefined;
  films: ShownFilm[];
  stars: ShownStar[];
  awards: Counted[];
  /**
   * Counts by class, starting at 0. Places may be missing.
   */
  classes: readonly number[];
  cars: CarEntry[];
  isAsked: boolean;
}

/**
 * Cuts a flat list into groups of three and drops what is left over: seven numbers give two
 * groups. No list gives no groups.
 */
const threes = (list: readonly number[] = []): number[][] =>
  Array.from({ length: Math.floor(list.length / 3) }, (_, place) => list.slice(3 * place, 3 * place + 3));

/** What somebody lets others see: stars, films, awards and cars. */
export class FriendInfoPage extends Page<HaoYou_CKXXUI> {
  protected override scene = 'HaoYou_CKXXUI' as const;
  protected override _asset = [atlas('haoyou'), atlas('gerenxinxi')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private shown!: Shown;
  /** Somebody whom this device has made up; the list of recommendations wants to know that they were asked. */
  private robot: RobotRecord | undefined;

  setData(text: string): void {
    const [profile] = this._app.socialMgr.getFriendDataByJson<PlayerProfileInfo>(text) ?? [];
    this.shown = this.readProfile(profile);
  }

  /**
   * Keeps the record as well, because ask() hands it on. After setData() it stays undefined, and
   * that is how ask() tells the two kinds of people apart.
   */
  setDataSimple(record: RobotRecord): void {
    this.robot = record;
    this.shown = this.readRobot(record);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, shown, _app: app } = this;
    const { socialMgr, uiRoot } = app;
    this.showPerson();
    this.showWorks();
    scope.click(view.btn_delect, () => uiRoot.general.open(PageDef.FRIEND_SURE_DELECT_PAGE, (page) => page.setData(shown.guid, shown.stored)));
    scope.click(view.btn_invate, () => this.ask());
    scope.on(socialMgr, SocialMgr.FRIEND_DATA_CHANGED, () => this.update());
    scope.result(FRIEND_ASKED, () => this.update(true));
    // The first call has to pass the state, since update() without one reads it back from the
    // button.
    this.update(shown.isAsked);
    softEdges(scope, view.panel_info);
    scope.add(() => uiRoot.general.getPage(PageDef.FRIEND_MAIN)?.updataList());
  }

  override onReconnect(): void {
    super.onReconnect();
    this.update();
  }

  private showPerson(): void {
    const { view, shown } = this;
    playerRow(view, shown);
    fitName(view.lab_group, EnumToString.getPlayerName(shown.group, false, WHOLE_NAME) || L.GetLang(NO_GROUP));
    // Escaping comes before colouring; the other way round the colour's own tags would be escaped
    // too.
    const bright = (words: string): string => HtmlFormat.addHtmlColor(HtmlFormat.escape(words), TeaStyle.COLOR_ORANGE);
    view.lb_ID.text = L.GetLang(NUMBER) + bright(shown.playerId);
    view.lb_starYTime.text = shown.days === undefined ? '' : L.GetLang(SINCE) + bright(L.GetLang(DAYS, shown.days));
    showStage(view, shown.jiequ, shown.area);
  }

  private showWorks(): void {
    const { view, shown, _app: app } = this;
    view.list_toupai.makeCell = () => new DjtpRender(app);
    view.list_JuBen.makeCell = () => new FilmRecordRender(app);
    view.list_jiangxiang.makeCell = () => new PrizeItem(app);
    view.list_piaofang.makeCell = () => new PfpjRender(app);
    view.list_zuo.makeCell = () => new ZuoJiaRender(app);
    view.list_toupai.array = shown.stars;
    view.list_JuBen.array = shown.films;
    // The few films keep to the middle.
    const { width } = view.list_JuBen;
    // The width is read before it is overwritten, as the middle is reckoned from the old one. In a
    // list 600 wide, two films take 264 and start at 168. A second run on the same view would
    // start from the narrowed width.
    view.list_JuBen.width = shown.films.length * FILM_STEP;
    view.list_JuBen.x = (width - view.list_JuBen.width) / 2;
    view.list_jiangxiang.array = shown.awards;
    // There are six cells whatever the profile holds: counts of 3.7 and 2 become 3, 2, 0, 0, 0, 0.
    view.list_piaofang.array = Array.from({ length: CLASSES }, (_, index): Counted => ({ index, count: Math.floor(shown.classes[index] ?? 0) }));
    view.list_zuo.array = shown.cars;
    view.txt_noStar.visible = !shown.stars.length;
    view.txt_noFilm.visible = !shown.films.length;
    view.txt_noZuo.visible = !shown.cars.length;
  }

  /** Shows what the player can do about them: nothing about oneself. */
  private update(asked = this.view.btn_invate.disabled): void {
    // Without an argument the button's present state stands for "asked", so a refresh after other
    // news doesn't forget a request already sent.
    const { view, shown, _app: app } = this;
    const isFriend = app.socialMgr.isMyFriend(shown.guid);
    const isSelf = shown.guid === app.player?.getGuid();
    // Exactly one of the two buttons shows for anybody else, and neither for oneself.
    view.btn_delect.visible = isFriend && !isSelf;
    view.btn_invate.visible = !isFriend && !isSelf;
    // A friend who is none any more can be asked again.
    view.btn_invate.disabled = view.btn_invate.grey = asked && !isFriend;
  }

  /**
   * For a real player this ends with the request, and the button turns when FRIEND_ASKED arrives.
   * For a made-up one the tip, the button and the list of recommendations are all seen to here. If
   * askFriend() returns false, nothing changes.
   */
  private ask(): void {
    const { scope, shown, robot, _app: app } = this;
    // Of others the server tells whether they were asked.
    if (!askFriend(app, scope, shown.guid) || !robot) return;
    app.uiRoot.topUnder.showTipById(ASKED);
    this.update(true);
    app.uiRoot.general.getPage(PageDef.FRIEDN_ADD)?.Doneinvate(robot as RobotProfileInfo);
  }

  private readProfile(profile: PlayerProfileInfo): Shown {
    const { sync } = this._app;
    const { juben_info: films, star_info: stars, trophy_info: awards, ticket_info, mount_info, reg_time } = profile;
    // A car needs a level other than 0 and a row for its stage plus one, so stage 2 looks up row
    // 3; otherwise the empty array makes flatMap drop it. A car without a known skin stays, with
    // neither picture nor name.
    const cars = (mount_info ?? []).flatMap(({ id, lv, stage, skin, attr }): CarEntry[] => {
      const row = lv ? Template.getJinjieTempById(stage + 1) : null;
      const look = Template.getSkinTempById(skin);
      return row
        ? [{ app: this._app, starID: id, stars: row.stars, skin: look ? `${Path.ui}zuojia_che/${look.figure}.png` : '', name: look?.name ?? '', attr }]
        : [];
    });
    // The profile is spread first so that the fields after it win, such as the readable name and
    // the level drawn at random when it is 0. Days are rounded up from the start of the day of
    // registration: somebody who registered yesterday evening and is looked at 34 hours after that
    // midnight has 2.
    return {
      ...profile,
      stored: profile.name,
      name: EnumToString.getPlayerName(profile.name),
      lv: profile.lv || MathU.randomRange(...ANY_LEVEL),
      group: profile.jituan_name,
      days: Math.ceil((sync.serverTimeBys - Sync.getDayZeroTime(reg_time)) / Sync.DAY_SECONDS),
      // The best are first, and stand last.
      films: films
        .slice(0, FILMS)
        .map(({ id, name, play_type: type, ticket }) => ({ id, name, type, number: EnumToString.sampleNum(ticket) }))
        .reverse(),
      stars: stars
        .slice(0, stars.length > STARS + 1 ? STARS : STARS + 1)
        .map(({ id, name, lv, stage, stars: marks }) => ({ id, level: lv, name: EnumToString.getPlayerName(name), stage, marks }))
        .reverse(),
      awards: AWARDS.map((index) => ({ index, count: awards[index] ?? 0 })),
      classes: ticket_info,
      cars,
      isAsked: profile.is_apply,
    };
  }

  private readRobot(robot: RobotRecord): Shown {
    const { roleIcon, robotName, server = '', movie = [], star_info, trophy_info = [], ticket_info = [], jiequ } = robot;
    // Row of the made-up player's own block. A film holds only a share in percent of the third
    // ticket number here: 40 of 5000 gives 2000, and a missing row gives 0.
    const tickets = Template.getJiequTempById(Number(jiequ))?.market_ticket ?? [];
    // Star levels are percentages of the viewer's block, not of the made-up player's: 80 with a
    // man_lv of 50 becomes 40.
    const ownBlock = Template.getJiequTempById(this._app.player?.GetCurJieQu() ?? 0);
    // Trophies come in pairs of won and count, so award 6 in second place reads entries 2 and 3.
    // Somebody without films keeps every award with a count of 0; otherwise awards not won are
    // filtered out below.
    const awards = AWARDS.map((index, place) => ({
      index,
      count: movie.length ? trophy_info[2 * place + 1] : 0,
      won: !movie.length || !!trophy_info[2 * place],
    }));
    // Empty places and unknown stars go before the list is cut to five, so they don't use up a
    // place.
    const stars = threes(star_info).filter(([id]) => id && Template.getStarTempById(id));
    return {
      guid: robot.guid ?? '',
      name: server + robotName,
      stored: robotName,
      head: roleIcon ? `ui/q_head/${roleIcon}.jpg` : '',
      sex: robot.sex ?? 1,
      vip: robot.vip ?? 0,
      lv: robot.lv || MathU.randomRange(...ANY_LEVEL),
      jiequ,
      group: '',
      playerId: robot.playerId ?? '',
      days: robot.day,
      films: threes(movie)
        .slice(0, FILMS)
        .map(([id, type, share]) => ({ id, name: '', type: type + 1, number: EnumToString.sampleNum((share * (tickets[2] ?? 0)) / 100) }))
        .reverse(),
      stars: stars
        .slice(0, STARS)
        .map(([id, level]) => {
          // The row surely exists, because the filter above looked up the same id.
          const row = Template.getStarTempById(id)!;
          return { id, level: Math.floor((level * (ownBlock?.man_lv ?? 0)) / 100), name: row.name, stage: 0, marks: row.stars };
        })
        .reverse(),
      awards: awards.filter(({ won }) => won),
      classes: movie.length ? ticket_info : [],
      cars: [],
      isAsked: !!robot.is_apply,
    };
  }
}
