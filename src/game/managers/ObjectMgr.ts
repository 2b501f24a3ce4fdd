import { GuidObject } from '../../core/obj/GuidObject';
import { GuidObjectTable } from '../../core/obj/GuidObjectTable';
import { logd } from '../../utils/Log';
import { GlobalDef } from '../object/GlobalDef';
import type { ObjectApp } from '../object/ObjectApp';
import { PlayerData } from '../object/PlayerData';

/** Milliseconds in which the objects that follow the player's own arrive. */
const SETTLE = 50;

/** Who mirrors an object: by its guid, or by its kind. */
const MIRRORS: Record<string, (app: ObjectApp) => GuidObject> = {
  'globalobject.global': (app) => app.globalMgr.globalObj,
  'globalconfig.global': (app) => app.globalMgr.globalConfigObj,
  'globalworldmsg.global': (app) => app.globalMgr.globalChatObj,
  'globalprize.global': (app) => app.globalMgr.globalPingJiangObj,
  [GlobalDef.TYPE_CLIENTDATA]: (app) => app.clientDataRemoteMgr,
  [GlobalDef.TYPE_ITEM]: (app) => app.itemMgr,
  [GlobalDef.TYPE_STAR]: (app) => app.starMgr,
  [GlobalDef.TYPE_MAIL]: (app) => app.mailMgr,
  [GlobalDef.TYPE_SOCIAL]: (app) => app.socialMgr,
  [GlobalDef.TYPE_SCENARIO]: (app) => app.scenarioDataMgr,
  [GlobalDef.TYPE_CANGPIN]: (app) => app.collectionMgr,
  [GlobalDef.TYPE_ACTIVITY]: (app) => app.activityMgr,
  [GlobalDef.TYPE_STOCK]: (app) => app.stockMgr,
  jituanmain: (app) => app.groupMgr,
  jituanchat: (app) => app.jituanChatMgr,
};

/** The objects of the server. A new one goes to the manager of its kind, which is itself the mirror. */
export class ObjectMgr extends GuidObjectTable {
  /** Runs once, shortly after the client's own data has come. */
  onRemoteDataFunc: (() => void) | undefined;

  private _mainPlayerData: PlayerData | undefined;
  private _onMPlayerDataFunc: (() => void) | undefined;

  constructor(private readonly _app: ObjectApp) {
    super();
  }

  /** The player of this device. It stays the same through reconnects, and so do its listeners. */
  get mainPlayerData(): PlayerData | undefined {
    return this._mainPlayerData;
  }

  /** Runs once, shortly after the next player object has come, which is the main player's. */
  set onMPlayerDataFunc(run: (() => void) | undefined) {
    // What the line has brought before leads nowhere any more.
    this._app.clock.clear(this);
    if (this._mainPlayerData) this.DetachObject(this._mainPlayerData);
    this._onMPlayerDataFunc = run;
  }

  override CreateObject(guid: string, oid: number): GuidObject {
    logd(`ObjectManager:CreateObject guid:${guid},oid:${oid}`);
    return this.adopt(this.Get(guid) ?? this.mirrorOf(guid), guid, oid);
  }

  clear(): void {
    this.clearObjs();
  }

  override dispose(): void {
    this._app.clock.clear(this);
    super.dispose();
  }

  /** Kind of an object. */
  static getPrefix(guid: string): string {
    return guid.slice(0, Math.max(0, guid.indexOf('.')));
  }

  /** @public */
  static getLastfix(guid: string): string {
    return guid.includes('.') ? guid.slice(guid.lastIndexOf('.') + 1) : '';
  }

  /** @public */
  static getThirdfix(guid: string): string {
    return guid.split('.')[2] ?? '';
  }

  /** The number behind the first letter of a guid. @public */
  static getGUIDIndex(guid: string): number {
    return Number((guid.startsWith('.') ? guid : guid.split('.')[0]).slice(1));
  }

  /** Whether this text stands behind the first dot. @public */
  static testUG(guid: string, text: string): boolean {
    return guid.includes('.') && guid.slice(guid.indexOf('.') + 1) === text;
  }

  private mirrorOf(guid: string): GuidObject {
    const kind = ObjectMgr.getPrefix(guid);
    if (kind === GlobalDef.TYPE_PLAYER) return this.player();
    if (kind === GlobalDef.TYPE_CLIENTDATA && this.onRemoteDataFunc) {
      this._app.clock.once(this, SETTLE, this.onRemoteDataFunc);
      this.onRemoteDataFunc = undefined;
    }
    const mirror = MIRRORS[guid] ?? MIRRORS[kind];
    return mirror ? mirror(this._app) : new GuidObject();
  }

  private player(): PlayerData {
    if (!this._onMPlayerDataFunc) return new PlayerData(this._app);
    this._app.clock.once(this, SETTLE, this._onMPlayerDataFunc);
    this._onMPlayerDataFunc = undefined;
    return (this._mainPlayerData ??= new PlayerData(this._app));
  }
}
