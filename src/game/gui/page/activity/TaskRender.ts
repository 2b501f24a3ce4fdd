/*
 * Fills one row of the daily tasks from a task, the count reached and whether its reward was
 * taken. The count is weighed against the goal once, and that answer settles the progress text
 * and, with the taken flag, the state that showTask draws. A click on the button sends the id of
 * the task to the server.
 */
import type { Skin } from '../../../../engine';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { showTask } from './showTask';

const DONE = 114;
/** What stands for each kind of task, from 1 on. */
// prettier-ignore
const EMBLEMS: readonly Skin[] = [
  'ui/emoji/waving-hand.png', 'ui/emoji/clapper-board.png', 'ui/emoji/fire.png', 'ui/emoji/flexed-biceps.png', 'ui/emoji/telescope.png', 'ui/emoji/scroll.png',
  'ui/emoji/crossed-swords.png', 'ui/emoji/boxing-glove.png', 'ui/emoji/microphone.png', 'ui/emoji/books.png', 'ui/emoji/open-book.png', 'ui/emoji/joystick.png',
  'ui/emoji/thumbs-up.png', 'ui/emoji/wrapped-gift.png', 'ui/emoji/factory.png', 'ui/emoji/megaphone.png', 'ui/emoji/chart-increasing.png', 'ui/emoji/shopping-bags.png',
];

export interface TaskEntry {
  task: Row<'tb_mrrw'>;
  /** How far the player has come today. */
  done: number;
  isTaken: boolean;
}

/** A task of the day. */
export class TaskRender extends Cell('activity.HuoDongShiT_MRRWUI') {
  show({ task: { id, type, tips, goal, reward }, done, isTaken }: TaskEntry): void {
    const { view, app, scope } = this;
    const isDone = done >= goal;
    // Types begin at 1 and the list at 0, so type 3 gets EMBLEMS[2], the fire.
    showTask(view, { emblem: EMBLEMS[type - 1], isReady: isDone && !isTaken, isTaken });
    view.lb_title.text = StringU.substitute(tips, goal);
    view.lb_reward.text = `${Template.getItemTempById(reward[0])?.name}&nbsp;${HtmlFormat.addHtmlColor(`+${reward[1]}`, TeaStyle.COLOR_GREEN)}`;
    // With a goal of 5, a count of 3 reads 3/5; from 5 on the text DONE takes its place.
    view.lb_progress.text = isDone ? L.GetLang(DONE) : `${done}/${goal}`;
    scope.click(view.btn_get, () => scope.take(() => app.network.call_day_quest(id)));
  }
}
