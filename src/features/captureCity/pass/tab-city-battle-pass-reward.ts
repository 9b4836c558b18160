/*
 * Lists the levels of the pass with their free and paid rewards, and claims them on a tap. A
 * refresh requests the tasks behind the levels, works out whether the pass is bought and redraws
 * the list. It runs on entering the tab, after a claim, and whenever the proxy receives a new
 * purchase record. The `unlock` field carries the result to the drawing and claiming methods, so
 * it has to be set before the list is updated.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { TaskState } from '#app/generated/enums';
import type { CmdTaskVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import { type PassTask, tasksOfList } from '#app/widgets/tasks/pass';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { hasPass } from './pass-state';
import { PassTabProxy } from './pass-tab';

/** Rewards of each level: free ones, and extra ones for players who have bought the pass. */
export class CityBattlePassReward extends PassTabProxy {
  override getUIClass = () => TabCityBattlePassReward;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城战令_奖励预览';
}

const { TaskState_Achieved, TaskState_Finished } = TaskState;

class TabCityBattlePassReward extends GameTab<CityBattlePassReward> {
  private unlock = false;

  override init(): void {
    this.com
      .tm('list', List)
      .initVirtualList(this, this.showLevel, (_index, _row, level) => this.askOnce(() => this.claim(level)));
  }

  override enter(): void {
    void this.refresh();
  }

  async refresh(): Promise<void> {
    const answer = await DI.ModelMgr.ModelStage.requestCmdTaskList([TaskType.CityPoint]);
    if (!answer || !this.isValid) return;
    // Read after the wait, so that a purchase record which arrived in the meantime counts.
    this.unlock = hasPass(this.proxy.getRechargeInfo());
    this.com.setSelectedPage('购买', this.unlock);
    this.com.tm('list', List).update(tasksOfList(TaskType.CityPoint));
  }

  private showLevel(_index: number, com: Component, { task, row }: PassTask): void {
    com.tm('text_lv').text = String(row.sort);
    com.setSelectedPage('奖励1', task.status === TaskState_Finished);
    com.setSelectedPage('奖励2', task.highReward);
    this.showPrizes(com.tm('list_reward', List), row.reward, task, false);
    this.showPrizes(com.tm('list_rewardHigh', List), row.highReward ?? [], task, true);
  }

  private showPrizes(list: List, goods: readonly Goods[], task: CmdTaskVO, isHigh: boolean): void {
    // The comparison relies on the finished state being numbered above the achieved one. In an
    // achieved level without the pass, the free goods are earned and the paid ones aren't.
    const isEarned = task.status >= TaskState_Achieved && (!isHigh || this.unlock);
    // The free reward waits only until the task is finished. The paid one has its own flag,
    // because it can still be open after that.
    const isWaiting = isHigh ? !task.highReward : task.status === TaskState_Achieved;
    const canClaim = this.canClaim(task);
    list.init(undefined, (_index, cell: Component, prize: Goods) => {
      cell.setSelectedPage('解锁', isEarned);
      cell.setSelectedPage('红点', isEarned && isWaiting);
      // In a claimable level, a tap claims the rewards instead of showing their details.
      fillCell(cell.tm('com_icon'), prize, !canClaim);
    });
    list.update(goods);
  }

  private canClaim({ status, highReward }: CmdTaskVO): boolean {
    // A finished level can be claimed again only for its paid reward, for example when the pass
    // was bought after the free one had been taken.
    return status === TaskState_Achieved || (status === TaskState_Finished && this.unlock && !highReward);
  }

  /** Claims the free and the paid rewards of a level, and shows them together. */
  private async claim({ task }: PassTask): Promise<void> {
    if (!this.canClaim(task)) return;
    const { ModelStage } = DI.ModelMgr;
    const { taskRefId, highReward } = task;
    const usual =
      task.status === TaskState_Achieved
        ? await ModelStage.requestCmdTaskTakeReward(taskRefId, false)
        : undefined;
    // The status is read anew after the first request, so a level that has become finished by then
    // goes on to its paid reward in the same tap.
    const isNext = task.status === TaskState_Finished && this.unlock && !highReward;
    const paid = isNext ? await ModelStage.requestCmdTaskTakeHighReward(taskRefId, false) : undefined;
    // An answer that is missing or has no reward adds no goods.
    const goods = [usual, paid].flatMap(answer => answer?.reward?.tlCmdGoods ?? []);
    DI.CtrlMgr.CtrlTip.showRewardGet(goods);
    if (this.isValid) await this.refresh();
  }
}
