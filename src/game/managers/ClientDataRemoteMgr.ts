import { GuidObject } from '../../core/obj/GuidObject';
import { TYPE_STRING, TYPE_UINT32 } from '../../core/obj/operations';
import { ByteArrayU } from '../../utils/ByteArrayU';
import { managed } from './managed';

/** Scripts of which it is noted that the player saw them turn gold. */
const SCRIPTS = 320;

/**
 * What the client notes for itself on the server: hints it has shown, systems it has announced, when pages were opened.
 * Numbers and texts have slots of their own: number 26 and text 26 are two things. Who listens to a slot hears the server, not the client.
 * @public
 */
export class ClientDataRemoteMgr extends managed(GuidObject) {
  /** Event: the notes have arrived. */
  static readonly CREATED = 'created';

  /** Where the slots begin. */
  static readonly CLIENTDATA_FINISH_SYS_BIT = 0;
  /** First-time hints, one bit each. */
  static readonly CLIENTDATA_COMMON_BIT_0 = 1;
  static readonly CLIENTDATA_FINISH_TODAYAIM_BIT = 3;
  static readonly CLIENTDATA_NOMINATION_TIME = 4;
  static readonly CLIENTDATA_NEW_TONGGAO_TIME = 5;
  /** Choices of the market. */
  static readonly CLIENTDATA_MARKET_BIT = 6;
  /** When the bargain event was last opened. */
  static readonly CLIENTDATA_KANJIA_TIME = 7;
  /** The game began with a town that fills up film by film. */
  static readonly CLIENTDATA_FRIST_SHOW = 8;
  /** Scripts that the player saw turn gold, one bit each. */
  static readonly CLIENTDATA_JUBEN_FLAG1 = 9;
  static readonly CLIENTDATA_JUBEN_FLAG_END = 18;
  /** Systems that are unlocked, one bit each. */
  static readonly CLIENTDATA_FINISH_SYS_BIT_STAR = 19;
  static readonly CLIENTDATA_FINISH_SYS_BIT_END = 21;
  static readonly CLIENTDATA_MAX_QUALITY_STAR = 22;
  /** When the group's shop, the ranked recharge event and the themed event were last opened. */
  static readonly CLIENTDATA_OPEN_GROUP_SHOP_TIME = 23;
  static readonly CLIENTDATA_OPEN_FHPH_TIMW = 24;
  static readonly CLIENTDATA_OPEN_ZTHD_TIME_INT = 25;
  static readonly CLIENTDATA_MARKET_SCORE = 29;
  /** When the search for a partner ends, and when the server is asked for one. */
  static readonly CLIENTDATA_COOPERATION_INVITE_SHOW_TIME = 30;
  static readonly CLIENTDATA_COOPERATION_INVITE_END_TIME = 31;
  /** The duel record that was seen last. */
  static readonly CLIENTDATA_MARKET_DUEL_RECORD_INDEX = 33;

  /** Text: the rival of the tutorial, "name|picture|box office". */
  static readonly CLIENTDATA_FINISH_INVITE_STR = 0;
  /** Text: the notice of the group that was seen last. */
  static readonly CLIENTDATA_GROUP_NOTICE_STR = 1;
  /** Text: the cooperation that the player belongs to. */
  static readonly CLIENTDATA_COOPERATION_GUID = 2;
  /** Texts: times at which the festival's rivals and its result were seen. */
  static readonly CLIENTDATA_FEST_FILM_CHECK = 26;
  static readonly CLIENTDATA_FEST_FILM_SB = 27;
  /** Text: a made-up rival of the market, "name|picture|level". */
  static readonly CLIENTDATA_STR_MARKET_INFO = 28;
  /** Text: the group's donors that were seen last. */
  static readonly CLIENTDATA_GROUP_DONATE_DATA_STR = 32;

  /** Hints: the duel of the tutorial, and its end. */
  static readonly PAISHE_INVITE = 0;
  static readonly PAISHE_WIN = 1;
  static readonly QUEST_COMPLETE = 2;
  static readonly ZUOPIN_ACTIVATION = 3;
  static readonly GUID_QIDAI = 4;
  static readonly GUID_QIDAI_CLICK = 5;
  static readonly GUID_STAGE_UP = 6;
  static readonly COLLECT_REWARD = 7;
  static readonly GROUP_1 = 8;
  static readonly GROUP_2 = 9;
  static readonly GROUP_3 = 10;
  static readonly GROUP_4 = 11;
  static readonly GROUP_5 = 12;
  static readonly GROUP_6 = 13;
  static readonly GROUP_7 = 14;
  static readonly GROUP_8 = 15;
  static readonly GROUP_9 = 16;
  static readonly QUEST_ONE = 17;
  static readonly JUBEN_GUID = 18;
  static readonly WANGPAI_DUIJUE = 19;
  static readonly GUID_CP_1 = 20;
  static readonly GUID_CP_2 = 21;
  static readonly GUID_CP_3 = 22;
  static readonly GUID_CP_4 = 23;
  static readonly GUID_CP_5 = 24;
  static readonly GUID_CP_6 = 25;

  /** Choices of the market: the fight goes on by itself; from the last one on, tours that were announced. */
  static readonly VIP_SELECTED = 0;
  static readonly AUTO_FIGHT_BIT = 1;
  static readonly SHOW_TOUR_OPEN_START_BIT = 2;

  /** Whether the notes are there. Until then nothing may be written: it would take the place of what is noted already. */
  get arrived(): boolean {
    return this.guid !== '';
  }

  override onBaseCreated(): void {
    this.event(ClientDataRemoteMgr.CREATED);
  }

  getIntFieldData(slot: number): number {
    return this.GetUInt32(slot);
  }

  getStringFieldData(slot: number): string {
    return this.GetStr(slot);
  }

  /** Notes a number. Of a time only whole seconds stay here; the server gets it all. */
  setIntFieldData(slot: number, value: number): void {
    this.SetUInt32(slot, value);
    this._app.network.call_save_clientdata(TYPE_UINT32, slot, `${value}`);
  }

  clearSomeIntFieldData(slot: number): void {
    this.setIntFieldData(slot, 0);
  }

  setStrFieldData(slot: number, text: string): void {
    this.SetStr(slot, text);
    this._app.network.call_save_clientdata(TYPE_STRING, slot, text);
  }

  setCommonBit(bit: number): void {
    this.setFlag(ClientDataRemoteMgr.CLIENTDATA_COMMON_BIT_0, bit);
  }

  getCommonBit(bit: number): boolean {
    return this.getFlag(ClientDataRemoteMgr.CLIENTDATA_COMMON_BIT_0, bit);
  }

  setMarketState(bit: number, on: boolean): void {
    this.setFlag(ClientDataRemoteMgr.CLIENTDATA_MARKET_BIT, bit, on);
  }

  getMarketState(bit: number): boolean {
    return this.getFlag(ClientDataRemoteMgr.CLIENTDATA_MARKET_BIT, bit);
  }

  /** Notes that the player saw a script turn gold. */
  setJuBenGoldState(script: number): void {
    if (script < SCRIPTS) this.setBit(ClientDataRemoteMgr.CLIENTDATA_JUBEN_FLAG1, script);
  }

  getJuBenGoldState(script: number): boolean {
    return script >= SCRIPTS || this.getBit(ClientDataRemoteMgr.CLIENTDATA_JUBEN_FLAG1, script);
  }

  /** Sets a bit of a row of slots. */
  setBit(first: number, bit: number): void {
    this.setFlag(first + (bit >> 5), bit);
  }

  getBit(first: number, bit: number): boolean {
    return this.getFlag(first + (bit >> 5), bit);
  }

  private setFlag(slot: number, bit: number, on = true): void {
    this.setIntFieldData(slot, ByteArrayU.SetBit(this.getIntFieldData(slot), bit, on));
  }

  private getFlag(slot: number, bit: number): boolean {
    return ByteArrayU.GetBit(this.getIntFieldData(slot), bit);
  }
}
