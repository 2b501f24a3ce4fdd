/*
 * Answers the requests that mark letters as read, take their goods and clear them away. Each
 * handler first lets lettersFor turn the request into places in the box, passing the condition
 * that its letters have to meet. When no letter is left it throws, so no handler goes on with an
 * empty list. Goods leave through empty, which writes back to the letter whatever had to stay.
 */
import { MAIL_STATE_NEW, MAIL_STATE_OPEN, MAX_MAIL } from '../../../src/game/object/slots/mail';
import { ALL_MAIL_DELETED, BAG_FULL, GROUP_NEEDED, MAIL_DELETED, MAIL_TAKEN } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { lacksGroup } from '../items';
import { empty, hasGoods } from './letters';
import { pairsOf } from '../../../src/game/data/pairs';

/**
 * A place without a title is free. An end of 0 means for ever, and then the beginning isn't looked
 * at either.
 */
function isVisible({ mail, world }: Player, letter: number): boolean {
  const end = mail.GetMailEndTime(letter);
  return !!mail.GetMailTitle(letter) && (!end || (mail.GetMailBeginTime(letter) <= world.seconds && world.seconds < end));
}

/** The letters that a request means: one, or all of which something holds. */
function lettersFor(player: Player, { index, isall }: { index: number; isall: number }, holds: (player: Player, letter: number) => boolean): number[] {
  const letters = isall ? Array.from({ length: MAX_MAIL }, (_, letter) => letter) : [index];
  // The bound comes first, so that no slot behind the box is read as a letter.
  const meant = letters.filter((letter) => letter < MAX_MAIL && isVisible(player, letter) && holds(player, letter));
  if (!meant.length) throw new Refusal();
  return meant;
}

/** Letters: they are read, emptied and thrown away. */
export const mail: Rules = {
  read_mail(player, request) {
    // Only a new letter changes its state. One that was emptied has to keep MAIL_STATE_NULL, or
    // its goods could be taken again.
    for (const letter of lettersFor(player, request, () => true))
      if (player.mail.GetMailState(letter) === MAIL_STATE_NEW) player.mail.SetMailState(letter, MAIL_STATE_OPEN);
  },

  get_mail(player, request) {
    const left = pairsOf(lettersFor(player, request, hasGoods).flatMap((letter) => empty(player, letter)));
    // One thing left that lacks no group is enough to blame the bag; GROUP_NEEDED is told only
    // when everything left waits for a group.
    const isFull = left.some(([id]) => !lacksGroup(player, id));
    player.tell(isFull ? BAG_FULL : left.length ? GROUP_NEEDED : MAIL_TAKEN);
  },

  del_mail(player, request) {
    const { mail: box } = player;
    // Among all letters only those go that somebody has read.
    const isDone = (_: Player, letter: number): boolean => !hasGoods(player, letter) && (!request.isall || box.GetMailState(letter) !== MAIL_STATE_NEW);
    for (const letter of lettersFor(player, request, isDone)) {
      // Without a title the place counts as free for post, though its state and times stay as they
      // were.
      box.SetMailTitle(letter, '');
      box.SetMailDetail(letter, '');
      box.SetMailItems(letter, '');
    }
    player.tell(request.isall ? ALL_MAIL_DELETED : MAIL_DELETED);
  },
};
