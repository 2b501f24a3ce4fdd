import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { LETTER_ANSWERED } from '../../../src/hanlder/results';
import { MathU } from '../../../src/utils/MathU';
import { near } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { draw } from '../drops';
import type { Hooks } from '../hooks';
import { give } from '../items';
import { count } from '../quest/progress';
import { EARLY, recover } from './recover';
import { needSystem } from '../systems';

/** Texts that invite to something: they belong to letters which bring more than thanks. */
const INVITING: readonly number[] = [2, 4, 5, 9, 10, 11, 14];
/** How easily a letter comes that only tells. */
const PLAIN = 30;
/** How easily one comes that invites. */
const INVITATION = 8;
/** Directors from whom letters may come. */
const SENDERS = 20;

/** Puts the next letter on the desk, if one waits. */
function nextLetter(player: Player): void {
  const { data, world } = player;
  if (!data.GetXcbGwCount()) {
    data.SetXcbGwTypeId(0);
    data.SetXcbGwIcon(0);
    data.SetXcbGwDesc(0);
    return;
  }
  const { id, award1 } = draw(Template.data.tb_gwaward.map((row) => ({ ...row, weight: row.award1.length ? INVITATION : PLAIN })));
  const texts = Template.data.tb_gwwz.filter((text) => INVITING.includes(text.id) === award1.length > 0 && text.id !== data.GetXcbGwDesc());
  const text = MathU.oneOf(texts).id;
  data.SetXcbGwTypeId(id);
  data.SetXcbGwDesc(text);
  // Each text has its picture.
  data.SetXcbGwIcon(text);
  data.SetXcbGwName(MathU.oneOf(near(world, data.GetCurJieQu(), SENDERS)).name);
}

/** Brings the letters that have come by now. */
function receive(player: Player): void {
  const { data, world } = player;
  const most = vipRow(data.GetVip()).xcb_gwsx;
  const { times, at } = recover(world, data.GetXcbGwTime(), Template.getXcb_configTempById(1).recovery);
  data.SetXcbGwTime(at);
  if (times) data.SetXcbGwCount(Math.max(data.GetXcbGwCount(), Math.min(most, data.GetXcbGwCount() + times)));
  if (!data.GetXcbGwTypeId()) nextLetter(player);
}

export const officialLetterHooks: Hooks = { ahead: { XcbGwTime: EARLY } };

export const officialLetters: Rules = {
  xcb_gw_time(player) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_GW');
    receive(player);
    // The desk waits for an answer, also when there was no room for another letter.
    const { data } = player;
    data.mark(() => data.SetXcbGwCount(data.GetXcbGwCount()));
  },

  xcb_gw_dispose(player, { agree }) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_GW');
    const { data } = player;
    if (!data.GetXcbGwCount()) throw new Refusal();
    receive(player);
    const old_type = data.GetXcbGwTypeId();
    const invitation = Template.getGwawardTempById(old_type)?.award1 ?? [];
    data.SetXcbGwCount(data.GetXcbGwCount() - 1);
    const award = agree ? give(player, invitation.length ? invitation : [item.dollarsByBlock, 2]) : [];
    nextLetter(player);
    count(player, 'letters');
    player.tell(LETTER_ANSWERED, {
      agree,
      old_type,
      cur_type: data.GetXcbGwTypeId(),
      cur_icon: data.GetXcbGwIcon(),
      cur_desc: data.GetXcbGwDesc(),
      count: data.GetXcbGwCount(),
      award,
    });
  },
};
