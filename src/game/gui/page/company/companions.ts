import type { GameApp } from '../../../../GameApp';
import { EnumToString } from '../../../data/EnumToString';
import { MAX_JITUAN_MEMBER_NUM } from '../../../object/JiTuanMainField';

const places = (count: number): number[] => Array.from({ length: count }, (_, place) => place);

/** Somebody whom the player knows; the name as it is stored. */
export interface Companion {
  guid: string;
  name: string;
  head: string;
}

export interface Friend extends Companion {
  sex: number;
  vip: number;
  /** City block. */
  jiequ: number;
  lv: number;
  /** How close they are. */
  qm: number;
  /** The friend asks for help with their production. */
  isAsking: boolean;
}

/** The player's friends, the closest first. */
export const myFriends = ({ socialMgr }: GameApp): Friend[] =>
  socialMgr.getFirendData().map((friend) => ({ ...friend, name: friend.storedName, isAsking: friend.isQiYeHelp }));

/** The others of the player's group. */
export function myGroup({ groupMgr: group, player }: GameApp): Companion[] {
  if (!player?.GetJiTuanGuid()) return [];
  const members = places(MAX_JITUAN_MEMBER_NUM).map((place) => ({
    guid: group.GetMemberGuid(place),
    name: group.GetMemberName(place),
    head: group.GetMemberHead(place),
  }));
  return members.filter(({ guid }) => guid && guid !== player.getGuid());
}

export const shownName = ({ name }: Companion, width?: number): string => EnumToString.getPlayerName(name, false, width);
