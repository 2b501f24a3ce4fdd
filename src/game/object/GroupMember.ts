import { EventDispatcher } from '../../base/EventDispatcher';
import type { GameApp } from '../../GameApp';
import { StringU } from '../../utils/StringU';
import { EnumToString } from '../data/EnumToString';
import type { JiTuanMainField } from './JiTuanMainField';

/** One place in the player's group. It stays the same through every update of the server, whoever holds it. */
export class GroupMember {
  /** Event: the server has changed the place, which comes along. */
  static readonly CHANGED = 'changed';

  /** Empty for a free place. */
  guid = '';
  name = '';
  /** Address of the picture. */
  head = '';
  /** One of JITUAN_…, 0 for none. */
  post = 0;
  /** Both in seconds. */
  joinTime = 0;
  offlineTime = 0;
  /** Shares to spend, and all that were ever earned. */
  stock = 0;
  totalStock = 0;
  /** The task in hand, 0 for none. */
  task = 0;
  level = 0;
  sex = 0;
  vip = 0;
  isOnline = false;
  /** The task in hand is done. */
  taskState = false;
  /** Contract pages received for the request. */
  acceptCount = 0;
  /** The contract item asked for, 0 for none. */
  requestId = 0;
  /** Who has given some, as JSON. */
  donorInfo = '';

  private readonly dispatcher = new EventDispatcher();

  constructor(
    readonly app: GameApp,
    readonly index: number,
  ) {}

  __event(type: string, ...data: unknown[]): boolean {
    return this.dispatcher.event(type, ...data);
  }

  /** @public */
  __on(type: string, listener: (member: GroupMember) => void): void {
    this.dispatcher.on(type, listener);
  }

  /** @public */
  __off(type: string, listener?: (member: GroupMember) => void): void {
    this.dispatcher.off(type, listener);
  }

  /** Takes over what the server says of the place. */
  read(group: InstanceType<typeof JiTuanMainField>): void {
    const { index } = this;
    this.guid = group.GetMemberGuid(index);
    this.name = EnumToString.getPlayerName(group.GetMemberName(index));
    this.head = StringU.decodeURIComponent(group.GetMemberHead(index));
    this.post = group.GetMemberZhiWei(index);
    this.joinTime = group.GetMemberJoinTime(index);
    this.offlineTime = group.GetMemberOfflineTm(index);
    this.stock = group.GetMemberGuFen(index);
    this.totalStock = group.GetMemberTotalGuFen(index);
    this.task = group.GetMemberTaskId(index);
    this.level = group.GetMemberLevel(index);
    this.sex = group.GetMemberSex(index);
    this.vip = group.GetMemberVip(index);
    this.isOnline = group.IsMemberOnLine(index);
    this.taskState = group.IsMemberTask(index);
    this.acceptCount = group.GetMemberAcceptCount(index);
    this.requestId = group.GetMemberRequestId(index);
    this.donorInfo = group.GetMemberDonorInfo(index);
  }
}
