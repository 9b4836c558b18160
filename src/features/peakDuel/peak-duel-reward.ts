/*
 * Lists the season's tasks from taskRef_43, each with the grade it asks for, its goods and the
 * player's progress. The table gives the rows, while the state of each comes from ModelStage as
 * the row is drawn.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { TaskRow } from '#app/ref/rows/task';
import { showGoods } from '#app/widgets/goods/show-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { gradeOf } from './races';

/** Season rewards for all grades. */
export class PeakDuelReward extends GamePanelProxy {
  override getUIClass = () => PanelPeakDuelReward;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_奖励展示';
}

class PanelPeakDuelReward extends GamePanel<PeakDuelReward> {
  override readonly tables = ['peakDuelLevelRef', 'taskRef_43'] as const;

  override init(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, showGrade);
    list.update(DI.Ref.RefMgrtaskRef_43.getRefAll());
  }
}

function showGrade(
  _index: number,
  row: Component,
  { taskRefId, name, reward, finishCondition }: TaskRow,
): void {
  // A task that the model doesn't know counts as accepted.
  const { status = TaskState.Accepted } = DI.ModelMgr.ModelStage.getCmdTaskVOByRefId(taskRefId) ?? {};
  row.tm('lb_name').text = FW.G_W(name);
  // The target of the task's condition is the refId of a grade.
  row.tm('icon_grade').icon = ResourceMgr.handlePath(gradeOf(finishCondition?.target)?.icon ?? '');
  // Accepted is page 0 and the next status page 1. Lower statuses are also drawn as page 0, since
  // an index mustn't be negative.
  row.setSelectedIndex('状态', Math.max(status - TaskState.Accepted, 0));
  showGoods(row.tm('list', List), reward);
}
