import type { Habit } from '../Life';

/** Takes what letters bring, and throws away those that have nothing left to say. */
export const habit: Habit = {
  visit(game) {
    const { mailMgr } = game.app;
    if (mailMgr.isHaveCheckMail()) game.ask(() => mailMgr.seeMail(0, true));
    if (mailMgr.getAllGetAwardList().length) game.ask(() => mailMgr.receiveAttachment(0, true));
    if (mailMgr.isHaveCanDelet()) game.ask(() => mailMgr.deleteMail(0, true));
  },
  news: () => [],
};
