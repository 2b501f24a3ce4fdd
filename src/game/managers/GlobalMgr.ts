import { GlobalChatObject } from '../object/GlobalChatObject';
import { GlobalConfigObject } from '../object/GlobalConfigObject';
import { GlobalObject } from '../object/GlobalObject';
import { GlobalPingJiangObject } from '../object/GlobalPingJiangObject';
import type { ObjectApp } from '../object/ObjectApp';

/** Holds the four objects that all players of the server share. They are empty until the server sends them. */
export class GlobalMgr {
  readonly globalObj = new GlobalObject();
  readonly globalConfigObj = new GlobalConfigObject();
  readonly globalChatObj: GlobalChatObject;
  readonly globalPingJiangObj = new GlobalPingJiangObject();

  constructor(app: ObjectApp) {
    this.globalChatObj = new GlobalChatObject(app);
  }

  dispose(): void {
    for (const object of [this.globalObj, this.globalConfigObj, this.globalChatObj, this.globalPingJiangObj]) object.dispose();
  }
}
