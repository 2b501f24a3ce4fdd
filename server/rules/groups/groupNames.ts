/*
 * Lets the chairman of a group change its name and its notice. Both handlers find the member's
 * place first, compare the office held there with the chairman's, and test the text before they
 * store it. A new name also costs diamonds and starts a waiting time, while a notice is free and
 * can change at any time.
 */
import { item } from '../../../src/game/data/item';
import { isNickName } from '../../../src/game/data/people/nickName';
import { Template } from '../../../src/game/data/Template';
import { JITUAN_LOG_TYPE_GG } from '../../../src/game/object/slots/jituanchat';
import { JITUAN_CEO } from '../../../src/game/object/slots/jituanmain';
import { Operation_Fields as code } from '../../../src/hanlder/Operation_Fields';
import { GROUP_NOTICE_WRITTEN, GROUP_RENAMED } from '../../../src/hanlder/results';
import { DAY } from '../../calendar';
import { isNameTaken } from './membership';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { isDecent } from '../../words';
import type { World } from '../../World';
import { needGroup } from './groupNeeds';
import { pay } from '../items';

const LONGEST_NAME = 8;
const LONGEST_NOTICE = 50;
/** Seconds until a group can have another name again. */
export const RENAMING = 7 * DAY;

/** Refuses names that no group can have, each for its reason. */
export function checkName(world: World, name: string, refuse: (why: 'LEN' | 'ERROR' | 'REPEAT') => Refusal): void {
  // The caller builds the refusal, so each request can answer with its own codes. Exactly 8
  // characters still pass, 9 do not.
  if (name.length > LONGEST_NAME) throw refuse('LEN');
  if (!isNickName(name) || !isDecent(name)) throw refuse('ERROR');
  if (isNameTaken(world, name)) throw refuse('REPEAT');
}

/** What a group is called and tells its members: both are the chairman's. */
export const groupNames: Rules = {
  jituan_rename(player, { name }) {
    const { OPRATE_JITUAN_RENAME: type } = code;
    const { world } = player;
    const { group, place } = needGroup(player, type, code.OPRATE_JITUAN_RENAME_NOT_JITUAN);
    const { data } = group;
    if (data.GetMemberZhiWei(place) !== JITUAN_CEO) throw new Refusal(type, code.OPRATE_JITUAN_RENAME_NOT_MASTER);
    // What is stored is the moment from which renaming is possible again, not the seconds left, so
    // nothing has to count it down.
    if (data.GetRenameCd() > world.seconds) throw new Refusal(type, code.OPRATE_JITUAN_RENAME_CD);
    checkName(
      world,
      name,
      (why) =>
        new Refusal(type, { LEN: code.OPRATE_JITUAN_RENAME_NAME_LEN, ERROR: code.OPRATE_JITUAN_RENAME_ERROR, REPEAT: code.OPRATE_JITUAN_RENAME_REPEAT }[why]),
    );
    // Payment comes after all the checks, so a refused name costs nothing.
    pay(player, [item.diamonds, Template.getConfigTempById(1).group_name]);
    // Encoding also turns a comma within the name into %2C, so the one after the world's id stays
    // the only separator.
    data.SetName(`v_${world.id},${encodeURIComponent(name)}`);
    data.SetRenameCd(world.seconds + RENAMING);
    player.tell(GROUP_RENAMED);
  },

  jituan_edit_notice(player, { content }) {
    const { OPRATE_JITUAN_NOTICE: type } = code;
    const { group, place } = needGroup(player, type, code.OPRATE_JITUAN_NOTICE_NOT_JITUAN);
    const { data } = group;
    if (data.GetMemberZhiWei(place) !== JITUAN_CEO) throw new Refusal(type, code.OPRATE_JITUAN_NOTICE_NOT_MASTER);
    // Line breaks and runs of blanks become single spaces. A notice of nothing but blanks ends up
    // empty and is refused below.
    const notice = content.replace(/\s+/g, ' ').trim();
    // Counts the text as it was sent: 51 characters are refused even if joining blanks would
    // shorten them.
    if (content.length > LONGEST_NOTICE) throw new Refusal(type, code.OPRATE_JITUAN_NOTICE_TOO_LONG);
    if (!notice || !isDecent(notice)) throw new Refusal(type, code.OPRATE_JITUAN_NOTICE_ERROR);
    // The editor closes when it hears of the notice, also if it is the same.
    data.mark(() => data.SetNotice(notice));
    group.tell(JITUAN_LOG_TYPE_GG, '{0}更新了集团公告，点集团详情看看！', player.data.GetName());
    player.tell(GROUP_NOTICE_WRITTEN);
  },
};
