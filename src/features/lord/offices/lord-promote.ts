/*
 * Shows the lord's current and next office with the tasks that stand between them, and opens the
 * exam once all of those are claimed. Entering only requests the task list, and the screen is
 * filled when the TASK_SHOW_LIST event arrives. Each refresh stores the server's tasks first, then
 * derives from them whether promotion is possible and the state of every row. Claiming a reward
 * goes through the same server list, so the rows change with the next event.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskShowType, TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import { fillCell } from '#app/widgets/goods/show-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { LordPromoteFight } from './lord-promote-fight';

/** The lord's office, and the tasks for the next one. */
export class LordPromote extends GameLayerProxy {
  override getUIClass = () => LayerLordPromote;
  override getUrl = () => 'ui://城主府/组件_城主府_晋升';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerLordPromote extends GameLayer<LordPromote> {
  override readonly tables = ['taskRef_57', 'compomentOfficialRef'] as const;

  /** Tasks that the server lists. One that is missing counts as done. */
  private _tlTaskVO: readonly CmdTaskVO[] = [];
  /**
   * False until the first list has arrived, so an early click on the button gets the tip instead
   * of the exam.
   */
  private _canUp = false;

  override init(): void {
    this.com.tm('list_task', List).initVirtualList(this, this.taskRender);
    this.com.tm('btn_up').setClick(this.onBtnUp, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.TASK_SHOW_LIST, types => {
      // The event carries the types that changed. Lists of other task types are ignored.
      if (types.includes(TaskShowType.LordOffice)) this.refresh();
    });
    void DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([TaskShowType.LordOffice]);
  }

  private refresh(): void {
    const { com } = this;
    // Must come before stateOf() and the list update below, because both read this field.
    // Otherwise they would work with the previous answer.
    this._tlTaskVO = DI.ModelMgr.ModelTaskShow.getTasksByType(TaskShowType.LordOffice) ?? [];
    const { RefMgrcompomentOfficialRef } = DI.Ref;
    const office = DI.CacheMgr.getCmdLordVO()?.offical || 1;
    const current = RefMgrcompomentOfficialRef.getRef('id', office);
    const next = RefMgrcompomentOfficialRef.getRef('id', office + 1);
    // Without a next office there is nothing to be promoted to, so the labels and the list stay as
    // they are.
    if (!current || !next) return;
    // A completed task isn't enough; its reward must have been claimed too. An office without
    // tasks passes at once, since every() is true for an empty list.
    this._canUp = next.taskRefId.every(id => this.stateOf(id) === '已领取');
    com.tm('icon_cur').icon = ResourceMgr.handlePath(current.icon);
    com.tm('icon_next').icon = ResourceMgr.handlePath(next.icon);
    com.tm('lb_cur').text = String(office);
    com.tm('lb_next').text = String(office + 1);
    com.tm('btn_up').setSelectedPage('红点', this._canUp);
    com.tm('list_task', List).update(next.taskRefId);
  }

  private taskOf(taskRefId: number): CmdTaskVO | undefined {
    return this._tlTaskVO.find(task => task.taskRefId === taskRefId);
  }

  private stateOf(taskRefId: number): '可领取' | '未完成' | '已领取' {
    // Example: the office needs tasks 1 and 2, and the server lists only task 2 as achieved. Task
    // 1 then counts as claimed, task 2 is claimable, and promotion must wait for task 2.
    const status = this.taskOf(taskRefId)?.status ?? TaskState.Finished;
    if (status === TaskState.Finished) return '已领取';
    // Whatever is neither finished nor achieved counts as unfinished, including statuses that
    // aren't named here.
    return status === TaskState.Achieved ? '可领取' : '未完成';
  }

  /**
   * Draws one row from two sources: the table gives the text, target and reward, and the stored
   * server list gives progress and state.
   */
  private taskRender(_index: number, row: Component, taskRefId: number): void {
    const task = DI.Ref.RefMgrtaskRef_57.getRef('taskRefId', taskRefId);
    if (!task) return;
    const { name, desc, count = 0, reward } = task;
    const bar = row.tm('pro_task', ProgressBar);
    bar.max = count;
    // A task missing from the server's list shows a full bar, in line with stateOf(): with a
    // target of 10 it reads 10/10.
    bar.value = Number(this.taskOf(taskRefId)?.progress ?? count);
    bar.tm('text').text = `${bar.value}/${count}`;
    row.setSelectedPage('状态', this.stateOf(taskRefId));
    row.tm('lb_task').text = FW.G_W(desc || name);
    row.tm('btn_reward').setSelectedPage('红点', true);
    // No popup covers the button until the list has loaded again.
    row.tm('btn_reward').setClick(() => {
      // askOnce wraps the request for the claim. The row isn't changed here; its new state comes
      // with refresh().
      void this.askOnce(() => DI.ModelMgr.ModelTaskShow.CmdTaskTakeRewardReqMsg(taskRefId, 0, false));
    });
    if (reward[0]) fillCell(row.tm('com_icon'), reward[0]);
  }

  private onBtnUp(): void {
    if (this._canUp) this.proxy.addPanel(LordPromoteFight);
    else DI.showTipFW('尚有任务未完成!');
  }
}
