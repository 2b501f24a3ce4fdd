import { Protocols } from '../hanlder/Protocols';
import type { Kind, RecordOf } from '../hanlder/kind';
import { MSG_PING_PONG } from '../hanlder/messages';
import { logd, loge } from '../utils/Log';
import { ObjectPools } from '../utils/ObjectPools';
import { Encipher } from './Encipher';
import { FlowInfo } from './FlowInfo';
import { ByteArray } from './obj/ByteArray';
import { HanlderStruct } from './obj/HanlderStruct';
import type { SocketOptions } from './SocketClient';

declare const event: unique symbol;
/** Key of something that happens to the connection itself. */
type ConnectionEvent = number & { readonly [event]: true };

export const EV_CONNECT = -100 as ConnectionEvent;
export const EV_CLOSED = -200 as ConnectionEvent;
export const EV_ERROR = -300 as ConnectionEvent;

/** A method that hears a message or a connection event. When it returns true it hears no more. */
export type Hanlder<Caller, Key> = (this: Caller, key: Key, message: Key extends ConnectionEvent ? unknown : RecordOf<Key>, ...args: never[]) => unknown;

/** The connection to the game server. Requests are its call_ methods; answers go to whoever has registered for their kind. */
export class Network extends Protocols {
  /** Event for a packet that could not be sent. */
  static readonly SEND_MSG_NOT_CONNECTED = 'SEND_MSG_NOT_CONNECTED';
  /** Every received packet is read through this one. Whoever gets it must read it at once. */
  private static readonly sBytes = new ByteArray();

  /** Connects to the bare host and port, as a server on the own machine wants it, instead of to the server's address below an encrypted one. */
  local = false;
  /** How many packets have come, on all connections. */
  heard = 0;
  /** What was sent and received, by kind; counted only while flowStatistics is on. */
  sendFlowInfo: FlowInfo | undefined;
  receiveFlowInfo: FlowInfo | undefined;
  /** Kinds of the last ten packets, counted like the flow. */
  readonly sendRecordData: number[] = [];

  /** What is sent now the player has asked for. */
  isWish = false;

  /** Kinds of requests that the player has asked for last time, and no page by itself. */
  private readonly wishes = new Set<number>();
  /** Pings that have gone, and those that the server has answered. It sends none by itself. */
  private asked = 0;
  private answered = 0;
  /** Something was sent after the last packet had come. */
  private isUnheard = false;
  /** Who waits for the answer to which ping. */
  private followers: { asked: number; reached: () => void }[] = [];
  private readonly _hanlders = new Map<number, HanlderStruct[]>();
  /** How many messages are being told at this moment, one out of the other. */
  private telling = 0;
  private _address = '';
  private _port = 0;
  private _sid = 0;
  private encipher = new Encipher();
  /** The only kinds that are sent, when there are any. */
  private _cmdFilter: number[] = [];

  constructor(
    readonly name = '',
    options: SocketOptions = {},
  ) {
    super(options);
    this.on('open', (event: unknown) => {
      // What the last connection was asked nobody answers any more.
      this.answered = this.asked;
      this.isUnheard = false;
      this.followers = [];
      this.disptchHanlder(EV_CONNECT, event);
    });
    this.on('close', (event: unknown) => this.disptchHanlder(EV_CLOSED, event));
    this.on('error', (event: unknown) => this.disptchHanlder(EV_ERROR, event));
    this.on('message', (data: unknown) => this.onMessageReveived(data));
  }

  /** @public */
  set flowStatistics(on: boolean) {
    this.sendFlowInfo = on ? new FlowInfo() : undefined;
    this.receiveFlowInfo = on ? new FlowInfo() : undefined;
  }

  /** Where connect goes. */
  setRemotePoint(address: string, port: number, sid: number): void {
    this._address = address;
    this._port = port;
    this._sid = sid;
  }

  /** Opens a socket unless one is open or about to be. */
  connect(): void {
    if (this.connected || this.opening) return;
    if (!this._address || !this._port || !this._sid) {
      loge('请先设置IP及端口sid');
      return;
    }
    this.encipher = new Encipher();
    if (this.local) this.connectByHost(this._address, this._port);
    else this.connectByUrl(`wss://${this._address}:${this._port}/s${this._sid}`);
  }

  override sendMsg(kind: number, stream: ByteArray): void {
    if (!this.connected) {
      this.event(Network.SEND_MSG_NOT_CONNECTED, this);
      return;
    }
    if (this._cmdFilter.length && !this._cmdFilter.includes(kind)) return;
    this.encipher.encipher_encode(stream);
    this.send(stream.buffer);
    this.isUnheard = true;
    if (this.isWish) this.wishes.add(kind);
    else this.wishes.delete(kind);
    if (kind === MSG_PING_PONG) this.asked++;
    logd(this.name, 'sendMsg:', this._address, this._port, kind);
    if (!this.sendFlowInfo) return;
    this.sendFlowInfo.add(kind, stream.buffer);
    this.sendRecordData.push(kind);
    if (this.sendRecordData.length > 10) this.sendRecordData.shift();
  }

  /**
   * Follows what was sent until now: the returned function says whether the server is done with it, or the line has broken. Requests have
   * no answer of their own, and what is refused may have none at all; but the server answers in order, and always to a ping. `reached` runs
   * as soon as it is done, and never after a break.
   */
  follow(reached?: () => void): () => boolean {
    this.call_ping_pong();
    const { asked } = this;
    if (reached) this.followers.push({ asked, reached });
    return () => this.answered >= asked;
  }

  /** The server has said nothing since it was sent something, or has not answered a ping. */
  get isAsked(): boolean {
    return this.isUnheard || this.answered < this.asked;
  }

  /** Whether the player waits for what becomes of a request of this kind. */
  wasWish(kind: number): boolean {
    return this.wishes.delete(kind);
  }

  /** From now on only the kinds of the filter are sent. @public */
  addCmdFilter(kind: number): void {
    if (!this._cmdFilter.includes(kind)) this._cmdFilter.push(kind);
  }

  /** @public */
  removeCmdFilter(kind: number): void {
    this._cmdFilter = this._cmdFilter.filter((allowed) => allowed !== kind);
  }

  /** Calls a method with every message of a kind, or with a connection event. Doing so again changes nothing. */
  addHanlder<Key extends Kind | ConnectionEvent, Caller>(key: Key, caller: Caller, method: Hanlder<Caller, Key>, ...args: unknown[]): void {
    let list = this._hanlders.get(key);
    if (!list) this._hanlders.set(key, (list = []));
    const present = list.find((hanlder) => hanlder.caller === caller && hanlder.method === method);
    if (present) {
      present.dispose = false;
      return;
    }
    // Those that are marked would keep their callers alive until the next message, which may never come.
    for (let index = list.length - 1; index >= 0 && !this.telling; index--) if (list[index].dispose) this.drop(list, index);
    const hanlder = ObjectPools.malloc(HanlderStruct);
    Object.assign(hanlder, { caller, method, args });
    list.push(hanlder);
  }

  removeHanlder<Key extends Kind | ConnectionEvent, Caller>(key: Key, caller: Caller, method: Hanlder<Caller, Key>): void {
    for (const hanlder of this._hanlders.get(key) ?? []) if (hanlder.caller === caller && hanlder.method === method) hanlder.dispose = true;
  }

  /** Tells everybody who has registered for a key, the oldest first. */
  disptchHanlder(key: number, message: unknown): void {
    const list = this._hanlders.get(key);
    if (!list) return;
    const start = message instanceof ByteArray ? message.position : 0;
    this.telling++;
    try {
      // The list may grow meanwhile, and who joins it now hears too.
      for (let index = 0; index < list.length; index++) {
        const hanlder = list[index];
        let finished = hanlder.dispose;
        if (!finished) {
          finished = hanlder.method!.apply(hanlder.caller, [key, message, ...(hanlder.args ?? [])] as never[]) === true;
          if (start) (message as ByteArray).position = start;
        }
        if (finished) this.drop(list, index--);
      }
    } finally {
      this.telling--;
    }
  }

  private drop(list: HanlderStruct[], index: number): void {
    ObjectPools.free(list.splice(index, 1)[0]);
  }

  private onMessageReveived(data: unknown): void {
    if (!(data instanceof ArrayBuffer || data instanceof Uint8Array)) {
      if (typeof data === 'string') logd('Network:onMessageReveived ', data);
      else logd('Network:onMessageReveived msg type unknow');
      return;
    }
    this.heard++;
    // What its hearers send now waits for the next one.
    this.isUnheard = false;
    const { sBytes } = Network;
    sBytes.setdata(data);
    const kind = sBytes.readUint16();
    this.receiveFlowInfo?.add(kind, data);
    if (kind === MSG_PING_PONG) {
      this.answered++;
      while (this.followers[0]?.asked <= this.answered) this.followers.shift()!.reached();
    }
    this.disptchHanlder(kind, this.readPacket(kind, sBytes) ?? sBytes);
  }
}
