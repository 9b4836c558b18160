/*
 * Shows the free gift and lets the player claim it. `init` picks the gift from the table once, by
 * the publisher's setting. `enter` then has the tasks requested, on opening and through
 * `whenDayBegins`, and `showState` reads their state from ModelTaskShow. Claiming ends in the same
 * `showState`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { TaskShowType, TaskState } from '#app/enum/task';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { List } from '#platform/ui/list';

/** Free daily gift. */
export class FreeGift extends GameLayerProxy {
  override getUIClass = () => LayerFreeGift;
  override getUrl = () => 'ui://启蒙礼包/组件_每日免费礼包';
}

class LayerFreeGift extends GameLayer<FreeGift> {
  override readonly tables = ['taskRef_101'] as const;

  private gift: RefRow<'taskRef_101'> | undefined;

  override init(): void {
    const { com } = this;
    const { freeGiftOpen } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
    // The order of the rows matters: the setting '2' picks index 1. A number past the end, or text
    // that is no number, finds no row.
    const gifts = DI.Ref.RefMgrtaskRef_101.getRefAll();
    // The publisher's setting is the number of the gift, counted from 1. Default: the first gift.
    this.gift = gifts[Number(freeGiftOpen) - 1] ?? gifts[0];
    com.setSelectedPage('类型', freeGiftOpen === '2');
    showGoods(com.tm('list_reward', List), this.gift?.reward);
    com.tm('btn_buy').setClick(this.take, this);
  }

  override enter(): void {
    this.whenDayBegins(this.load);
    void this.load();
  }

  private async load(): Promise<void> {
    await DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([TaskShowType.FreeGift]);
    // The player may have closed the screen while the request was under way.
    if (this.isEnter) this.showState();
  }

  private showState(): void {
    const tasks = DI.ModelMgr.ModelTaskShow.getTasksByType(TaskShowType.FreeGift);
    const task = tasks?.find(({ taskRefId }) => taskRefId === this.gift?.taskRefId);
    // Without a task list the page stays as it is. A list that lacks this gift's task counts as
    // claimed.
    if (tasks) this.com.setSelectedPage('已领取', !task || task.status === TaskState.Finished);
  }

  private async take(): Promise<void> {
    // If the table had no rows there is no gift, and nothing to claim.
    if (!this.gift) return;
    await DI.ModelMgr.ModelTaskShow.CmdTaskTakeRewardReqMsg(this.gift.taskRefId);
    if (this.isEnter) this.showState();
  }
}
