/*
 * Shows one task of the lord on a view that it is given, and handles clicks on the task's reward
 * box. Each request only asks the server for the task list; the answer arrives as a TASK_SHOW_LIST
 * event, which makes show() choose the task again and redraw. The chosen task is kept between
 * redraws, because both the timer and the click handler depend on it. The constructor only binds
 * the click, so nothing is shown until begin() has been called and an answer has come.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskShowType, TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { TaskRow } from '#app/ref/rows/task';
import { Utils } from '#app/utils/utils';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { FW } from '#framework/fw';
import type { AnyView } from '#framework/ui/ui-base';

interface CurrentTask {
  row: TaskRow;
  vo: CmdTaskVO;
  isDone: boolean;
}

/** Milliseconds between two requests for the task's progress. */
const interval = 1200;
const [done, open] = ['#18bc1c', '#ff0000'];

/** The mansion's current task. Polls the server, which doesn't report progress by itself. */
export class LordMainTask {
  /**
   * Undefined before the first answer and when no task is left. The timer then sends nothing, and
   * a click on the box does nothing.
   */
  private current: CurrentTask | undefined;

  constructor(private readonly view: AnyView) {
    view.com.tm('btn_box').setClick(this.openBox, this);
  }

  /** Call when the screen is entered. */
  begin(): void {
    const { view } = this;
    // The listener is in place before the first request, so the answer to that request can't be
    // missed.
    view.listen(DI.DIEvent, DIEventType.TASK_SHOW_LIST, types => {
      if (types.includes(TaskShowType.LordMain)) this.show();
    });
    this.ask();
    view.toolSet.addTimer(
      interval,
      () => {
        // Requests pause while there is no task. A later TASK_SHOW_LIST event that brings one sets
        // current again, and polling resumes by itself.
        if (this.current) this.ask();
      },
      this,
    );
  }

  ask(): void {
    void DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([TaskShowType.LordMain]);
  }

  private show(): void {
    const { com } = this.view;
    this.current = nextTask();
    com.setSelectedPage('任务', !!this.current);
    if (!this.current) return;
    const { row, vo, isDone } = this.current;
    // The colour follows the task's status, not a comparison of the numbers. An unfinished task at
    // 3 of 10 reads 3/10 in red.
    const progress = `[color=${isDone ? done : open}]${vo.progress}/${row.count}[/color]`;
    com.tm('lb_task').text = `${FW.G_W(row.name || row.desc || '')} ${progress}`;
    com.tm('btn_box').setSelectedPage('红点', isDone);
    const [reward] = row.reward;
    if (!reward) return;
    const { name, quality } = factsOf(reward.refId);
    const words = `${FW.G_W('奖励: ')}${FW.G_W(name)}*${reward.number}`;
    UIExtendUtil.setText(com.tm('lb_reward'), words, Utils.getItemColor(quality));
  }

  /** Claims the reward of a completed task, else shows what the reward is. */
  private openBox(): void {
    // Works on the task that was last drawn. Claiming doesn't change current here; the next list
    // event replaces it.
    if (!this.current) return;
    const { row, isDone } = this.current;
    const [reward] = row.reward;
    if (isDone) {
      void DI.ModelMgr.ModelTaskShow.CmdTaskTakeRewardReqMsg(row.taskRefId);
    } else if (reward) {
      DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: reward.refId, num: reward.number }, '简略');
    }
  }
}

/** Returns the first task with an unclaimed reward, else the first unfinished one. */
function nextTask(): CurrentTask | undefined {
  const known = DI.ModelMgr.ModelTaskShow.getTasksByType(TaskShowType.LordMain) ?? [];
  // The order of the table decides which task comes first. Rows that the server doesn't list are
  // dropped, as are those whose reward was already claimed.
  const tasks = DI.Ref.RefMgrtaskRef_55.getRefAll().flatMap(row => {
    const vo = known.find(({ taskRefId }) => taskRefId === row.taskRefId);
    if (!vo || vo.status === TaskState.Finished) return [];
    return [{ row, vo, isDone: vo.status === TaskState.Achieved }];
  });
  // With an unfinished task in row 1 and an achieved one in row 2, row 2 wins, so a waiting reward
  // is never hidden behind unfinished work. An empty list gives undefined.
  return tasks.find(({ isDone }) => isDone) ?? tasks[0];
}
