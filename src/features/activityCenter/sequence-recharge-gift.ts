/*
 * Lists the gifts of the current `order`, claimed ones last, and claims them on request. The state
 * lives in `ModelAct`, not in the tab: `load` requests it and redraws on entry, on a red dot event
 * and after a payment, while `take` claims one gift and redraws from the same model.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { RefRow } from '#app/ref/ref-rows';
import { showTask } from '#app/widgets/tasks/show-task';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

type Gift = RefRow<'accumulativeDayRef'>;

/** Gifts for payments on several days. When all are claimed, the next ones follow. */
export class ProxyTabActivityCenterSequenceRechargeGift extends GameTabProxy {
  override getUIClass = () => TabActivityCenterSequenceRechargeGift;
  override getUrl = () => 'ui://活动中心/组件_活动中心_连冲豪礼';
}

class TabActivityCenterSequenceRechargeGift extends GameTab<ProxyTabActivityCenterSequenceRechargeGift> {
  override readonly tables = ['accumulativeDayRef'] as const;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showGift);
  }

  override enter(): void {
    this.listen(DI.CtrlMgr.CtrlRedDot, RedDotType.RDACAccumulativeDay, this.load);
    this.listen(DI.Net, 'CmdPayBC', this.load);
    void this.load();
  }

  private async load(): Promise<void> {
    await DI.ModelMgr.ModelAct.requestCmdAccumulativeDayInfo();
    // The tab may have been left during the request.
    if (this.isEnter) this.updateViewList();
  }

  private updateViewList(): void {
    const { ModelAct } = DI.ModelMgr;
    const info = ModelAct.getCmdAccumulativeDayInfoRspMsg;
    if (!info) return;
    const gifts = ModelAct.getTlRefAccumulativeDay(info.order);
    const isTaken = ({ refId }: Gift) => info.refId.includes(refId);
    // `toSorted` copies the array, so the model's own order is untouched, and equal entries keep
    // their order: with 1 and 2 claimed, 1, 2, 3 becomes 3, 1, 2.
    this.com.tm('list', List).update(gifts.toSorted((a, b) => Number(isTaken(a)) - Number(isTaken(b))));
  }

  private showGift(_index: number, com: Component, gift: Gift): void {
    const { refId, day, name, reward, targetLocation } = gift;
    const task = { taskRefId: refId, status: stateOf(gift), progress: day };
    const claim = () => void this.take(gift);
    showTask(this, com, { task, row: { name, reward, targetLocation } }, { claim, anyLevel: true });
  }

  private async take(gift: Gift): Promise<void> {
    if (stateOf(gift) === TaskState.Finished) return;
    const { ModelAct } = DI.ModelMgr;
    // Settled before the request, since the answer may change the claimed ids that the model
    // holds.
    const isLast = ModelAct.isAccumulativeDayGetAllGift([gift.refId]);
    const answer = await ModelAct.requestCmdAccumulativeDayReward(gift.refId, isLast);
    if (!answer) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    if (!this.isEnter) return;
    // After the last gift the info is requested anew, because the next gifts depend on its
    // `order`. Otherwise the model's info is enough.
    if (isLast) await this.load();
    else this.updateViewList();
  }
}

function stateOf({ refId, day }: Gift): TaskState {
  const info = DI.ModelMgr.ModelAct.getCmdAccumulativeDayInfoRspMsg;
  // Tested first, because a claimed gift has enough days as well.
  if (info?.refId.includes(refId)) return TaskState.Finished;
  // With 3 days paid, a gift for day 3 is Achieved and one for day 4 still Accepted. Without info
  // the days count as 0.
  return (info?.cumulativeChargeDays ?? 0) >= day ? TaskState.Achieved : TaskState.Accepted;
}
