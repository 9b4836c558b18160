/*
 * Lists draw tasks, each with its goods, progress and a button to claim them. The list calls
 * `showRow` for a task, which leaves the look to `fillTask` and adds the tap. `fillTask` is
 * exported because the reward tab fills its rows with it too.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';

export interface Task {
  goods: string;
  count: number;
  done: number;
  times: number;
  isTaken?: boolean;
}

/**
 * A panel. Another screen opens it above itself with `addPanel(DrawTask, tasks)`.
 *
 * The tasks here are samples. Real ones use `showTasks`.
 */
export class DrawTask extends GamePanelProxy<readonly Task[]> {
  override getUIClass = () => PanelDrawTask;
  override getUrl = () => 'ui://示例/组件_抽奖任务';
}

class PanelDrawTask extends GamePanel<DrawTask> {
  override init(tasks: readonly Task[]): void {
    const list = this.com.tm('list_task', List);
    list.init(this, this.showRow);
    list.update(tasks);
  }

  private showRow(_index: number, row: Component, task: Task): void {
    fillTask(row, task);
    row.tm('btn_get').setClick(() => {
      // The state lives in the task object itself, so it has to change before the row is filled
      // from it again.
      task.isTaken = true;
      fillTask(row, task);
    });
  }
}

/** Fills a row with the design 组件_抽奖任务_行. */
export function fillTask(row: Component, { goods, count, done, times, isTaken }: Task): void {
  row.tm('com_cell.icon').icon = `道具_${goods}`;
  row.tm('com_cell.text_count').text = `${count}`;
  row.tm('text_name').text = `累计抽奖${times}次`;
  const bar = row.tm('bar', ProgressBar);
  bar.max = times;
  bar.value = done;
  // A taken task stays 已领取 whatever its progress. Otherwise, with `times` 10, a `done` of 9 gives
  // 未达成 and 10 gives 可领取.
  row.setSelectedPage('状态', isTaken ? '已领取' : done < times ? '未达成' : '可领取');
  row.tm('btn_get').setSelectedPage('红点', '有');
}
