import type { Clock } from '../../base/Clock';
import type { GuidObject } from '../../core/obj/GuidObject';
import type { LocalStorageMgr } from '../../utils/LocalStorageMgr';
import type { ChatItem } from './ChatItem';

/** Managers that are themselves the mirror of one object of the server. */
type Mirrors = Record<
  | 'activityMgr'
  | 'clientDataRemoteMgr'
  | 'collectionMgr'
  | 'groupMgr'
  | 'itemMgr'
  | 'jituanChatMgr'
  | 'mailMgr'
  | 'scenarioDataMgr'
  | 'socialMgr'
  | 'starMgr'
  | 'stockMgr',
  GuidObject
>;

/** What the mirrored objects ask of the application object. */
export interface ObjectApp extends Readonly<Mirrors> {
  readonly clock: Clock;
  readonly localStorageMgr: LocalStorageMgr;
  readonly globalMgr: Readonly<Record<'globalObj' | 'globalConfigObj' | 'globalChatObj' | 'globalPingJiangObj', GuidObject>>;
  readonly chatMgr: {
    /** Takes the lines of the local and the world channel by their places. */
    updataChat(local: ReadonlyMap<number, ChatItem>, world: ReadonlyMap<number, ChatItem>): void;
    /** Takes the lines that have just come. */
    updataSigleChat(items: readonly ChatItem[]): void;
  };
  readonly itemMgr: GuidObject & {
    /** Whether the player holds these pairs of item and count. */
    checkItemCount(pairs: readonly number[], bag: number): boolean;
  };
  readonly socialMgr: GuidObject & { updateCooperationState(): void };
  readonly wxTool: { senMsgToPlatform(type: number, value: number): void };
}
