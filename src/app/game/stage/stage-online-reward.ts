/*
 * Lists the rewards for time spent online, counts down to the next one and claims a single reward
 * or all that are due. `ModelStage` knows which rewards are due or taken and `ModelTime` how long
 * the player has been online; the layer itself remembers only `next`. A timer updates the
 * countdown each second and redraws the rows when `next` changes, while claims and server answers
 * redraw them directly.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';

type OnlineReward = RefRow<'onlineRewardRef'>;

/** Screen with all online rewards of the day. */
export class StageOnlineReward extends GameLayerProxy {
  override getUIClass = () => LayerStageOnlineReward;
  override getUrl = () => 'ui://征战/组件_在线奖励预览';
  override getSortOrder = () => LayerOrder.Main;
  override getIsRedsident = () => true;
}

class LayerStageOnlineReward extends GameLayer<StageOnlineReward> {
  override readonly tables = ['onlineRewardRef'] as const;

  private list!: List;
  /** The next reward at the last update of the list. */
  private next: OnlineReward | undefined;

  override init(): void {
    this.list = this.com.tm('list', List);
    this.list.init(this, this.updateRenderList, this.onClickList);
    this.com.tm('按钮_领取').setClick(this.onClickGetAll, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.UPDATE_ONLINE, this.updateView);
    this.toolSet.addTimer(1000, this.updateTime, this);
    void this.updateView();
    void DI.ModelMgr.ModelTime.CmdOnlineRewardInfoReqMsg();
  }

  private async updateView(): Promise<void> {
    // The rows appear at once with what is already known and are redrawn when the answer is in.
    this.list.update(DI.Ref.RefMgronlineRewardRef.getRefAll());
    await DI.ModelMgr.ModelStage.CmdOnlineRewardInfoReqMsg();
    if (!this.isValid) return;
    this.list.refreshVirtualList();
    this.updateTime();
  }

  private updateTime(): void {
    const { canReceived, nextTargetRef } = DI.ModelMgr.ModelStage.getOnlineRewardInfo();
    // Both values are in seconds: a reward at 1800 after 1500 seconds online leaves 300. Without a
    // next reward the result isn't positive, but the countdown is on its hidden page then.
    const secondsLeft = (nextTargetRef?.time ?? 0) - DI.ModelMgr.ModelTime.onlineTimeToday;
    this.com.setSelectedPage('倒计时', nextTargetRef ? '显示' : '隐藏');
    this.com.tm('lb_timer').text = TimeUtil.timeSec2HMSStr2(secondsLeft);
    this.com.tm('按钮_领取').grayed = !canReceived;
    // A new next reward means that the state of some rows has changed. On all other ticks the list
    // is left alone, which spares a redraw each second.
    if (nextTargetRef === this.next) return;
    this.next = nextTargetRef;
    this.list.refreshVirtualList();
  }

  private canTake({ refId }: OnlineReward): boolean {
    const { canReceivedRefs } = DI.ModelMgr.ModelStage.getOnlineRewardInfo();
    return canReceivedRefs.some(reward => reward.refId === refId);
  }

  private updateRenderList(_index: number, item: Component, row: OnlineReward): void {
    const isTaken = DI.ModelMgr.ModelStage.onlineReceivedId.includes(row.refId);
    const canTake = this.canTake(row);
    const [reward] = row.reward;
    if (reward) item.tm('com_icon', ViewGoods).updateByCmdGoods(reward);
    // The table holds seconds, so 1800 is shown as 30 minutes.
    item.tm('text_time').text = StringUtil.format(FW.G_W('{0}分钟'), row.time / 60);
    item.setSelectedPage('已领取', isTaken);
    item.tm('com_effect').visible = canTake;
    // A row has three looks: taken, due with an effect, or grey while its time hasn't come.
    item.grayed = !isTaken && !canTake;
  }

  private onClickList(_index: number, _item: Component, row: OnlineReward): void {
    if (this.canTake(row)) void this.take([row]);
  }

  private onClickGetAll(): void {
    void this.take(DI.ModelMgr.ModelStage.getOnlineRewardInfo().canReceivedRefs);
  }

  /**
   * Shared by the tap on a row and the button for all. The rows read their state from
   * `ModelStage`, so they are redrawn whatever the answer was.
   */
  private async take(rewards: readonly OnlineReward[]): Promise<void> {
    const refIds = rewards.map(({ refId }) => refId);
    await this.askOnce(() => DI.ModelMgr.ModelStage.CmdOnlineRewardTakeReqMsg(refIds));
    if (this.isValid) this.list.refreshVirtualList();
  }

  override getGuideCom({ comType }: { comType?: string }): UIObject | undefined {
    return comType === 'comFloat' ? this.com : undefined;
  }
}
