import type { UpdateMask } from '../../core/obj/UpdateMask';
import { GROUPS_LISTED } from '../../hanlder/results';
import { L } from '../../utils/L';
import type { StockCelebrityInfo } from '../data/company/companyRecords';
import { ROBOT_GUID, type BattleEnemyInfo, type BuZhenList, type FightJuBen, type GroupListEntry } from '../data/groups/groupRecords';
import {
  battleBonus,
  battleSeats,
  chestMark,
  extraSeats,
  GROUP_REQUEST_HT_NUM,
  nextMatching,
  scienceLevels,
  taskChests,
  teaches,
} from '../data/groups/groupRules';
import { readRecord } from '../data/readRecord';
import { vipRow } from '../data/shop/vipRow';
import { scienceRow } from '../data/star/starRules';
import { systems } from '../data/systemRules';
import { Template, type Row } from '../data/Template';
import { weekdayName } from '../data/weekday';
import { PageDef } from '../gui/PageDef';
import { BAG_TYPE_CAILIAO } from '../object/ItemField';
import { GlobalDef } from '../object/GlobalDef';
import { GLOBALOBJECT_INT_JI_TUAN_RANK_TM } from '../object/GlobalObjectField';
import { JITUAN_MEMBER, JITUAN_SKILL_MAX_TYPE, JITUANMAIN_INT_FIGHT_JI_FEN } from '../object/JiTuanMainField';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { GroupRoster } from './GroupRoster';

/** What a member has seen of the present battle. */
const TYPE_MATCH = 0;
const TYPE_FIGHT = 1;
const TYPE_END = 2;

const BYE = 984;
const MATCHED_ON = 986;
const TITLE = 186;
/** The list of all groups by rank. */
const RANKING = 2;

/** One film of the line-up, as lists show it. */
export interface BattleEntry {
  /** Place in the order of battle, from 1. */
  rank: number;
  juben_id: number;
  name: string;
  own_name: string;
  /** Takings without the group's bonus. */
  piaofang: number;
  app: GroupMgr['_app'];
  is_my: boolean;
  /** Place of the member. */
  index: number;
}

/** The player's group: its members, what waits for the player there, and how it stands in the battle. */
export class GroupMgr extends GroupRoster {
  static readonly TYPE_MATCH = TYPE_MATCH;
  static readonly TYPE_FIGHT = TYPE_FIGHT;
  static readonly TYPE_END = TYPE_END;
  static readonly GROUP_REQUEST_HT_NUM = GROUP_REQUEST_HT_NUM;
  /** Event: a list of groups has come. */
  static readonly GROUP_GET_RANK_LIST = 'group_get_rank_list';
  static GROUP_MAX_LEVEL = 0;
  /** Levels of one science. */
  static GROUP_MAX_SKILL_LV = 0;

  /** The groups that the server has listed last. */
  rankList: GroupListEntry[] | null = null;
  /** When the player has applied to groups, in seconds. */
  private readonly applyRecord = new Map<string, number>();

  override init(): void {
    super.init();
    GroupMgr.GROUP_MAX_LEVEL = Template.data.tb_sociaty.length;
    GroupMgr.GROUP_MAX_SKILL_LV = scienceLevels();
    this.scope.result(GROUPS_LISTED, (list) => this.onOptGetListHandler(list));
    this.scope.slot(this._app.globalMgr.globalObj, GLOBALOBJECT_INT_JI_TUAN_RANK_TM, () => this.resetRankList());
  }

  override dispose(): void {
    super.dispose();
    this.applyRecord.clear();
  }

  override onUpdate(flags: number, ints: UpdateMask, texts: UpdateMask): void {
    // Whoever hears of the members may bring the next update.
    const isDecided = ints.GetBit(JITUANMAIN_INT_FIGHT_JI_FEN);
    const wasThere = this.is_creat;
    super.onUpdate(flags, ints, texts);
    if (isDecided && wasThere) this.updataFightJiFen();
  }

  // ---- Lists of groups ----------------------------------------------------------------------------------------------------

  /** Asks for the ranking anew. */
  resetRankList(): void {
    this.rankList = null;
    this._app.network.call_jituan_get_list(RANKING, 1, '');
  }

  private onOptGetListHandler(list: GroupListEntry[] | undefined): void {
    if (!Array.isArray(list)) return;
    this.rankList = list;
    this.event(GroupMgr.GROUP_GET_RANK_LIST);
  }

  setApplyGroupTime(guid: string): void {
    this.applyRecord.set(guid, this._app.sync.serverTimeBys);
  }

  resetApplyGroupTime(guid: string): void {
    this.applyRecord.delete(guid);
  }

  /** When the player has applied to a group, if that holds still. */
  getApplyGroupTime(guid: string): number | null {
    const at = this.applyRecord.get(guid);
    if (at !== undefined && at + this.patience < this._app.sync.serverTimeBys) this.applyRecord.delete(guid);
    return this.applyRecord.get(guid) ?? null;
  }

  /** Whether the player may apply to a group. */
  checkApply(guid: string): boolean {
    const at = this.applyRecord.get(guid);
    return at === undefined || this._app.sync.serverTimeBys >= at + this.patience;
  }

  /** Seconds until one may apply to the same group again. */
  private get patience(): number {
    return 60 * Template.getConfigTempById(1).group_cool;
  }

  // ---- What waits for the player ------------------------------------------------------------------------------------------

  /** Whether the button of the main screen calls the player. */
  get showRedPoint(): boolean {
    const { player, guideMgr } = this._app;
    if (!this.is_creat || !guideMgr.isSysOpen(systems.SYS_OPEN_GROUP)) return false;
    if (!player?.GetJiTuanGuid()) return true;
    if (!this.getMyMemberInfo()) return false;
    return (
      this.hasApplicants ||
      this.hasTaskReward ||
      (player.GetJiTuanGxCount() === 0 && this.canInvest) ||
      this.getHKJHavaRedPoint() ||
      this.canbattleBaoMing ||
      this.getHtDonateState()
    );
  }

  /** Whether somebody would like to join and the player, as an officer, can answer. */
  get hasApplicants(): boolean {
    return (this.getMyMemberInfo()?.post ?? JITUAN_MEMBER) !== JITUAN_MEMBER && this.GetApplyCount() > 0;
  }

  /** Whether the player's task has brought something, or a chest of the group can be opened. */
  get hasTaskReward(): boolean {
    return this.GetMemberTakIdJjndu() || this.chests.some(({ state }) => state === 'ready');
  }

  /** The chests that the group can open today, and how the player finds them. */
  get chests(): { row: Row<'tb_task_award'>; state: 'locked' | 'ready' | 'open' }[] {
    return taskChests(this.GetTaskOpenLv()).map((row) => ({
      row,
      state: row.factor > this.GetTaskJinDu() ? 'locked' : this._app.player?.GetPlayerBit(chestMark(row)) ? 'open' : 'ready',
    }));
  }

  /** Whether the player can put something into the group, as often as a day allows. */
  get canInvest(): boolean {
    const { player, itemMgr } = this._app;
    const vip = player?.GetVip() ?? 0;
    return (
      !!player &&
      player.GetJiTuanGxCount() < vipRow(vip).group_invest &&
      Template.data.tb_invest.some(({ vip_lv, invest_amount }) => vip_lv <= vip && itemMgr.checkItemCount(invest_amount, BAG_TYPE_CAILIAO))
    );
  }

  /** Whether the player can afford the next level of a science. */
  getHKJHavaRedPoint(): boolean {
    const shares = this.getGufenByIndex();
    return Array.from({ length: JITUAN_SKILL_MAX_TYPE }, (_, science) => science).some((science) => {
      const level = this._app.player?.GetJiTuanSkillLv(science) ?? 0;
      return teaches(this.GetLevel(), science, level) && (scienceRow(science, level + 1)?.cost ?? Infinity) <= shares;
    });
  }

  /** Whether the player may ask for a contract, or somebody has given pages whom they haven't seen. */
  getHtDonateState(): boolean {
    const own = this.getMyMemberInfo();
    if (!own) return false;
    return (
      !own.requestId ||
      (!!own.donorInfo && own.donorInfo !== this._app.clientDataRemoteMgr.getStringFieldData(ClientDataRemoteMgr.CLIENTDATA_GROUP_DONATE_DATA_STR))
    );
  }

  /** Whether the player may enter the battle, or hasn't seen how it went. */
  get canbattleBaoMing(): boolean {
    if (!this.battleEnemyInfo) return false;
    const isOpen = this._app.globalMgr.globalObj.GetJiTuanFightState() === GlobalDef.JITUANFIGHT_TYPE_PIPEI;
    const canEnter = this.battleNum < this.battleTotalNum && !!this._app.player?.GetMaxMovieId();
    return (isOpen && canEnter && !this.IsbattleBaoMing) || (this.GetFightJiFen() > 0 && this.clientState < TYPE_END);
  }

  // ---- Battle -------------------------------------------------------------------------------------------------------------

  get battleEnemyInfo(): BattleEnemyInfo | null {
    const enemy = readRecord<BattleEnemyInfo>(this.GetJiTuanPiPeiInfo());
    return enemy?.guid ? enemy : null;
  }

  /** Places of the members who fight, in order. */
  private get lineUp(): BuZhenList {
    return readRecord<BuZhenList>(this.GetJiTuanBuZhen()) ?? [];
  }

  get battleNum(): number {
    return this.lineUp.length;
  }

  get IsbattleBaoMing(): boolean {
    return this.mine((index) => this.lineUp.includes(index), false);
  }

  memberFightJuBen(index: number): FightJuBen | undefined {
    return readRecord<FightJuBen>(this.GetMemberFightJuBen(index));
  }

  get myFightJuBen(): FightJuBen | null {
    return this.mine((index) => this.memberFightJuBen(index) ?? null, null);
  }

  /** By how many percent the group lifts the takings of its films. */
  get battlePiaoFangAdd(): number {
    return battleBonus(this.GetHypeExp(), this.GetItemSkills(0));
  }

  /** Seats that were added, and all. @public */
  get battleAddNum(): number {
    return extraSeats(this.GetItemSkills(1));
  }

  get battleTotalNum(): number {
    return battleSeats(this.GetLevel(), this.GetItemSkills(1));
  }

  /** What all films of the line-up take together, with the bonus. */
  get battleTotalPiaoFang(): number {
    const sum = this.lineUp.reduce((total, index) => total + (this.memberFightJuBen(index)?.ticket ?? 0), 0);
    return Math.floor((sum * (100 + this.battlePiaoFangAdd)) / 100);
  }

  get battleMenberInfo(): BattleEntry[] {
    return this.lineUp.flatMap((index, place) => {
      const film = this.memberFightJuBen(index);
      const member = this.getMemberByIdx(index);
      if (!film || !member?.guid) return [];
      return [
        {
          rank: place + 1,
          juben_id: film.id,
          name: L.GetLang(TITLE, film.name),
          own_name: member.name,
          piaofang: film.ticket,
          app: this._app,
          is_my: member.guid === this._app.player?.getGuid(),
          index,
        },
      ];
    });
  }

  /** When the next rival comes, for the player to read. */
  get battlePiPeiStr(): string {
    return L.GetLang(MATCHED_ON, weekdayName(nextMatching(1000 * this._app.sync.serverTimeBys)));
  }

  /** Leads to the battle: past a rival whom the player hasn't seen, or to how it went. */
  enterBattle(): void {
    const { general } = this._app.uiRoot;
    const hub = general.getPage(PageDef.GROUP_MAIN_PAGE)?.view;
    const enemy = this.battleEnemyInfo;
    const isDecided = this.GetFightJiFen() > 0;
    const toBattle = (): void => void general.open(PageDef.GROUP_BATTLE_MAIN, undefined, { previous: hub });
    if (isDecided && this.clientState < TYPE_END) return this.showResult();
    if (isDecided || !enemy || this.clientState !== TYPE_MATCH) return toBattle();
    if (enemy.guid === ROBOT_GUID) toBattle();
    else general.open(PageDef.GROUP_BATTLE_MATCH, undefined, { closed: toBattle });
    this._app.network.call_jituan_fight_client_state(TYPE_FIGHT);
  }

  private get clientState(): number {
    return this.mine((index) => this.GetMemberFightClientState(index), TYPE_MATCH);
  }

  /** The battle is decided while the player looks at the group. */
  private updataFightJiFen(): void {
    const { general } = this._app.uiRoot;
    if (!general.isOpened(PageDef.GROUP_MAIN_PAGE) || this.GetFightJiFen() <= 0) return;
    general.close(PageDef.GROUP_BATTLE_MAIN);
    this.showResult();
  }

  /** Replays the battle. Where there was no rival only the result is shown. */
  private showResult(): void {
    const { general } = this._app.uiRoot;
    if (this.battleEnemyInfo?.guid === ROBOT_GUID) general.open(PageDef.GROUP_BATTLE_RESULT, (page) => page.setData(this.bye));
    else general.open(PageDef.GROUP_BATTLE_SHOW);
    this._app.network.call_jituan_fight_client_state(TYPE_END);
  }

  /** What the result says when there was no rival. */
  private get bye() {
    const icon_id = this.GetIconId();
    return {
      self_jituan: {
        win: 1,
        lv: this.GetLevel(),
        icon_id,
        jifen: this.GetFightJiFen(),
        fight_list: this.lineUp.flatMap((index) => this.getMemberByIdx(index) ?? []),
      },
      rival_jituan: { win: 0, lv: 1, icon_id, jifen: 0, name: L.GetLang(BYE) },
    };
  }

  // ---- Stock market -------------------------------------------------------------------------------------------------------

  /** Whether who presides over the stock market's council is in the player's group, whatever company is asked about. */
  checkSameGroup(_company = ''): boolean {
    const chairman = readRecord<StockCelebrityInfo>(this._app.globalMgr.globalObj.GetStockCelebrity(0))?.guid;
    return !!chairman && this.allMember.some(({ guid }) => guid === chairman);
  }
}
