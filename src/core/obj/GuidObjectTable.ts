import { loge } from '../../utils/Log';
import { ByteArray } from './ByteArray';
import { GuidObject } from './GuidObject';
import { NetEventDispatcher, type Listener } from './NetEventDispatcher';
import { StringIndexer } from './StringIndexer';
import { OBJ_OPT_DELETE, OBJ_OPT_NEW, OBJ_OPT_U_GUID, SyncEvent } from './SyncEvent';

/** The mirrored objects by guid. It applies the update messages of the server. */
export class GuidObjectTable extends SyncEvent {
  /** Takes the blocks of objects that nobody holds, so that the next block is found. */
  private static readonly applyBlock_tmp_obj = new GuidObject();

  private static applying = false;

  readonly indexer = new StringIndexer<GuidObject>();
  private readonly _objs = new Map<string, GuidObject>();
  /** Guids by short id. */
  private readonly _u_2_guid = new Map<number, string>();
  private readonly _packet_pool: ByteArray[] = [];
  private readonly _newEvent = new NetEventDispatcher<GuidObject>(NetEventDispatcher.KEY_TYPE_STRING);
  private readonly _delEvent = new NetEventDispatcher<GuidObject | undefined>(NetEventDispatcher.KEY_TYPE_STRING);

  Get(guid: string): GuidObject | undefined {
    return this._objs.get(guid);
  }

  /** The object that is to mirror a guid, attached. */
  CreateObject(guid: string, oid: number): GuidObject {
    return this.adopt(this.Get(guid) ?? new GuidObject(), guid, oid);
  }

  AttachObject(object: GuidObject | undefined): void {
    if (!object) {
      loge('AttachObject,o==null');
      return;
    }
    this._objs.set(object.guid, object);
    this.indexer.insert(object);
    if (object.oid) this._u_2_guid.set(object.oid, object.guid);
  }

  DetachObject(object: GuidObject): void {
    this.indexer.remove(object.guid);
    this._objs.delete(object.guid);
    this.forgetOid(object);
  }

  ReleaseObject(object: GuidObject): void {
    this.DetachObject(object);
  }

  ReleaseKey(guid: string): void {
    const object = this.Get(guid);
    if (object?.guid === guid) this.ReleaseObject(object);
    // A manager that has gone on to another guid stays with that one.
    else this._objs.delete(guid);
  }

  /** Applies a whole update message, from the present place of the stream on. */
  ApplyBlock(stream: ByteArray): boolean {
    // All objects share the masks and records that their listeners are just hearing of.
    if (GuidObjectTable.applying) throw new Error('An update message has to wait until the one before it is applied.');
    GuidObjectTable.applying = true;
    try {
      while (stream.bytesAvailable > 0) this.applyNext(stream);
    } finally {
      GuidObjectTable.applying = false;
    }
    return true;
  }

  /** Fills the list with every guid in which the expression finds something. @public */
  SearchObject(expression: string, found: string[]): void {
    const pattern = new RegExp(expression);
    found.splice(0, found.length, ...[...this._objs.keys()].filter((guid) => pattern.test(guid)));
  }

  ForEachObject(run: (object: GuidObject) => void): void {
    for (const object of [...this._objs.values()]) run(object);
  }

  /** Calls a method with each object that the server creates and whose guid begins with this character. @public */
  RegisterCreateEvent<Caller>(first: string, caller: Caller, method: Listener<Caller, GuidObject>): void {
    this._newEvent.AddListenString(first, caller, method);
  }

  /** @public */
  RegisterReleaseEvent<Caller>(guid: string, caller: Caller, method: Listener<Caller, GuidObject | undefined>): void {
    this._delEvent.AddListenString(guid, caller, method);
  }

  /** An empty buffer, with the message kind in front when there is one. @public */
  newPacket(kind = 0): ByteArray {
    const packet = this._packet_pool.shift() ?? new ByteArray();
    packet.clear();
    if (kind) packet.writeUint16(kind);
    return packet;
  }

  /** @public */
  freePacket(packet: ByteArray): void {
    packet.clear();
    this._packet_pool.push(packet);
  }

  removeObject(guid: string, object: GuidObject | undefined): void {
    this._delEvent.DispatchString(guid, object);
    this.ReleaseKey(guid);
  }

  /** Removes and ends every object, as if the server had deleted it. */
  clearObjs(): void {
    for (const [guid, object] of [...this._objs]) {
      this.removeObject(guid, object);
      object.dispose();
    }
  }

  /** All objects as one text, for loadObjsFormString. @public */
  saveObjsToString(): string {
    const stream = new ByteArray();
    this.ForEachObject((object) => object.WriteCreateBlock(stream));
    return stream.stringValue;
  }

  /** @public */
  loadObjsFormString(text: string): void {
    const stream = new ByteArray();
    if (text) stream.stringValue = text;
    this.ApplyBlock(stream);
  }

  dispose(): void {
    this._newEvent.Clear();
    this._delEvent.Clear();
    this.indexer.Clear();
    this._u_2_guid.clear();
    this.ForEachObject((object) => object.dispose());
    this._objs.clear();
  }

  /** Attaches an object under the names that the server has given it. */
  protected adopt<T extends GuidObject>(object: T, guid: string, oid: number): T {
    this.forgetOid(object);
    object.guid = guid;
    object.oid = oid;
    // A manager outlives the object that it mirrored, for example a group that the player has left.
    object._after_update ??= object.onUpdate;
    this.AttachObject(object);
    return object;
  }

  /** The server may have given the short id to another object since. */
  private forgetOid(object: GuidObject): void {
    if (this._u_2_guid.get(object.oid) === object.guid) this._u_2_guid.delete(object.oid);
  }

  protected applyNext(stream: ByteArray): void {
    const flags = stream.readUint8();
    const created = (flags & OBJ_OPT_NEW) !== 0;
    const oid = flags & OBJ_OPT_U_GUID ? stream.readUint16() : 0;
    const guid = flags & OBJ_OPT_U_GUID && !created ? (this._u_2_guid.get(oid) ?? '') : stream.readUTF();
    const held = this.Get(guid);
    // A manager that has gone on to another guid no longer answers to this one.
    const known = held?.guid === guid ? held : undefined;
    if (flags & OBJ_OPT_DELETE) {
      this.removeObject(guid, known);
      known?.dispose();
      return;
    }
    // After a reconnect the server counts its short ids anew, so a known object may come with another one.
    let object = known;
    if (created && guid) object = known ? this.adopt(known, guid, oid) : this.CreateObject(guid, oid);
    if (object) {
      object.oid = oid;
      object.ReadFrom(flags, stream);
      if (created) this._newEvent.DispatchString(guid[0], object);
    } else {
      GuidObjectTable.applyBlock_tmp_obj.ReadFrom(flags, stream);
      GuidObjectTable.applyBlock_tmp_obj.clearValues();
    }
  }
}
