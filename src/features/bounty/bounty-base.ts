/*
 * Shows a pass as a list of tasks, each with one free reward and a set of paid ones, and sells
 * access to the paid ones. A subclass supplies the page number, offer table and task type, which
 * the layer reads through `this.proxy`. The tables and tasks are requested first, because `init`
 * and `updateView` read them synchronously. On `CmdPayBC` and after a claim, `reload` requests the
 * tasks again and `updateView` redraws everything from the stage model.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { TaskType } from '#app/enum/campaign';
import { TaskState } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell, showGoods } from '#app/widgets/goods/show-goods';
import { priceText } from '#app/widgets/offers/price';
import { type PassTask, tasksOfList } from '#app/widgets/tasks/pass';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';

/** Pass: rewards for all players, and extra ones for those who buy it. */
export abstract class BountyBase extends GameLayerProxy {
  /** Number of the pass, counted from 1. It selects the page of the design. */
  abstract readonly bountyType: number;
  /** Kind of offer that sells the pass: a `key` of `rechargeRef`. */
  abstract readonly rechargeType: string;
  /**
   * Name of the offer table. It is both the key to preload and, after the prefix `RefMgr`, the
   * name under which `offer` finds the rows.
   */
  abstract readonly offers: `rechargeTypeRef_${2701 | 2801 | 2901}`;
  abstract readonly taskType: TaskType.GodHero | TaskType.XuZhou | TaskType.Gem;

  override getUIClass = () => LayerBountyBase;
  override getUrl = () => 'ui://战令/组件_战令';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Reward of the pass, and its state for the player. */
interface Prize {
  goods: Goods;
  isUnlocked: boolean;
  /**
   * Takes precedence over `isTaken` when the page is chosen, and decides whether the cell reacts
   * to a tap.
   */
  canTake: boolean;
  isTaken: boolean;
  take: () => void;
}

class LayerBountyBase extends GameLayer<BountyBase> {
  override readonly closesForOthers = true;

  /**
   * Copy of `hasPass`, refreshed at the start of `updateView`. It must be set before the list is
   * updated, as `showNode` and `isDone` read it.
   */
  private isBought = false;

  override async preloadRefs(): Promise<void> {
    const { taskType, offers } = this.proxy;
    await DI.Ref.preload(`taskRef_${taskType}`, offers, 'payChannelRef');
    await DI.ModelMgr.ModelStage.requestCmdTaskList([taskType]);
  }

  override init(): void {
    const { com } = this;
    // Pages count from 0 and passes from 1, so pass 3 selects index 2.
    com.setSelectedIndex('类型', this.proxy.bountyType - 1);
    com.tm('list', List).initVirtualList(this, this.showNode);
    com.tm('按钮_购买').setClick(this.buy, this);
    showGoods(com.tm('list_item', List), this.offer.reward);
    this.updateView();
  }

  override enter(): void {
    this.listen(DI.Net, 'CmdPayBC', this.reload);
  }

  private get offer() {
    // Only the first row of the table is on sale. It supplies the price, the goods listed beside
    // the tasks and the argument of the purchase.
    return DI.Ref[`RefMgr${this.proxy.offers}`].getRefAll()[0];
  }

  private async reload(): Promise<void> {
    await DI.ModelMgr.ModelStage.requestCmdTaskList([this.proxy.taskType]);
    // The layer may have been closed while the request was running.
    if (this.isValid) this.updateView();
  }

  private updateView(): void {
    const { com, offer } = this;
    this.isBought = DI.ModelMgr.ModelStage.hasPass(this.proxy.taskType);
    const key = com.tm('按钮_购买');
    key.grayed = this.isBought;
    key.text = this.isBought ? FW.G_W('已购买') : priceText(offer.goodsId);

    const place = ({ row }: PassTask) => row.sort ?? 0;
    // A row without `sort` counts as 0 and so precedes those with positive values. Equal places
    // are ordered by `taskRefId`.
    const nodes = tasksOfList(this.proxy.taskType).sort(
      (a, b) => place(a) - place(b) || a.row.taskRefId - b.row.taskRefId,
    );
    const list = com.tm('list', List);
    list.update(nodes);
    const next = nodes.findIndex(({ task }) => !this.isDone(task));
    // Scrolls to the first task that still has something to reach or claim. If all of 5 tasks are
    // done, `next` is -1 and the list goes to index 4. An empty list is not scrolled, since there
    // is no index to go to.
    if (nodes.length) list.scrollToView(next < 0 ? nodes.length - 1 : next, false, true);
  }

  /**
   * Without the pass, a task is done once its free reward is taken. With it, the paid rewards must
   * be taken too, so a late purchase makes finished tasks count as open again.
   */
  private isDone({ status, highReward }: PassTask['task']): boolean {
    return status === TaskState.TaskState_Finished && (!this.isBought || highReward);
  }

  private buy(): void {
    // The click handler stays bound after the purchase, so this check keeps another tap from
    // paying again.
    if (!this.isBought) DI.ModelMgr.ModelRechargeFund.cmdBuy(this.proxy.rechargeType, this.offer);
  }

  // ---- Rewards

  private showNode(index: number, com: Component, { task, row }: PassTask): void {
    const { isBought } = this;
    // Relies on the order of the enum: a task whose free reward was taken is finished, and must
    // still count as reached for the paid rewards.
    const isReached = task.status >= TaskState.TaskState_Achieved;
    const isLast = index === this.com.tm('list', List).numItems - 1;
    // The first position wins, so a lone task gets `头` and not `尾`.
    com.setSelectedPage('位置', index ? (isLast ? '尾' : '中间') : '头');
    com.tm('文本_值').text = String(row.finishCondition?.target);
    // The bar is either empty or at 1. It does not show partial progress.
    com.tm('进度条', ProgressBar).value = Number(isReached);
    showPrize(com.tm('com_item', Component), {
      goods: row.reward[0],
      isUnlocked: true,
      canTake: task.status === TaskState.TaskState_Achieved,
      isTaken: task.status === TaskState.TaskState_Finished,
      take: () => void this.take(false),
    });
    const paid = com.tm('list_item', List);
    // Bound anew on each rendering, so that the callback holds the task of the row now shown. All
    // paid goods of a task share one `highReward` flag and change state together.
    paid.init(undefined, (_index, cell: Component, goods: Goods) =>
      showPrize(cell, {
        goods,
        isUnlocked: isBought,
        canTake: isBought && isReached && !task.highReward,
        isTaken: task.highReward,
        take: () => void this.take(true),
      }),
    );
    paid.update(row.highReward ?? []);
  }

  /** Claims all available rewards, either the free or the paid ones. */
  private async take(isHigh: boolean): Promise<void> {
    const { ModelStage } = DI.ModelMgr;
    const { taskType } = this.proxy;
    // No single task is named: a tap on one cell claims the same kind of reward for every reached
    // task of this type.
    if (isHigh) await ModelStage.requestCmdTaskTakeHighReward(0, true, taskType);
    else await ModelStage.requestCmdTaskTakeReward(0, true, taskType);
    // Runs after a claim without an answer too, so the view returns to the state the model
    // reports.
    await this.reload();
  }
}

function showPrize(cell: Component, { goods, isUnlocked, canTake, isTaken, take }: Prize): void {
  fillCell(cell.tm('com_item'), goods, !canTake);
  cell.setSelectedPage('解锁', isUnlocked);
  cell.setSelectedPage('红点', canTake);
  cell.setSelectedPage('状态', canTake ? '可领取' : isTaken ? '已领取' : '不可领取');
  // Cells are drawn repeatedly, so a handler from an earlier state has to be removed once nothing
  // can be taken.
  if (canTake) cell.setClick(take);
  else cell.clearClick();
}
