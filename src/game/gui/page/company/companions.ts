import type { GameApp } from '../../../../GameApp';
import { EnumToString } from '../../../data/EnumToString';
import { MAX_JITUAN_MEMBER_NUM } from '../../../object/JiTuanMainField';
import { FRIEND_BIT_QIYE_SC, FRIEND_BITS, MAX_FRIEND } from '../../../object/SocialField';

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
  /** They ask for help with their production. */
  isAsking: boolean;
}

/** The player's friends, the closest first. */
export function friendsOf({ socialMgr: social }: GameApp): Friend[] {
  const friends = places(MAX_FRIEND).map((place) => ({
    guid: social.GetFriendGuid(place),
    name: social.GetFriendName(place),
    head: social.GetFriendHead(place),
    sex: social.GetFriendSex(place),
    vip: social.GetFriendVip(place),
    jiequ: social.GetFriendJieQu(place),
    lv: social.GetFriendLevel(place),
    qm: social.GetFriendQinMi(place),
    isAsking: social.GetFriendBit(place * FRIEND_BITS + FRIEND_BIT_QIYE_SC),
  }));
  return friends.filter(({ guid }) => guid).sort((one, other) => other.qm - one.qm);
}

/** The others of the player's group. */
export function groupOf({ groupMgr: group, player }: GameApp): Companion[] {
  if (!player?.GetJiTuanGuid()) return [];
  const members = places(MAX_JITUAN_MEMBER_NUM).map((place) => ({ guid: group.GetMemberGuid(place), name: group.GetMemberName(place), head: group.GetMemberHead(place) }));
  return members.filter(({ guid }) => guid && guid !== player.getGuid());
}

export const shownName = ({ name }: Companion, width?: number): string => EnumToString.getPlayerName(name, false, width);
