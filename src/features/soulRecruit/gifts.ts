/*
 * Lists tasks, each joined with the pack that it unlocks. Offers and task states come from
 * separate sources: `followOffers` hands the offers to `refresh`, which then requests the tasks
 * and pairs both by the task's id. Claiming a reward just sends the request; the answer arrives as
 * an event, whose listener shows the reward and calls `reload`. The pack's purchase is led through
 * this tab, because it depends on the task's status.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import type { TaskRow } from '#app/ref/rows/task';
import { type OfferList, type OfferSource, offersOfEvent } from '#app/widgets/offers/offer-source';
import { followOffers, isSoldOut, type Pack, packOf, showPack } from '#app/widgets/offers/show-packs';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { showTask } from '#app/widgets/tasks/show-task';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showFree } from './packs';
import { SoulRecruitRefName, soulEvent } from './table-names';

const { SoulRecruitGiftRef: taskTable, SoulRecruitGiftRechargeRef: packTable } = SoulRecruitRefName;

interface Gift {
  pack: Pack;
  task: TaskRow;
  /** The player's progress. `undefined` if the server doesn't list the task. */
  record: CmdTaskVO | undefined;
}

/** Tasks that give a reward and unlock a pack each. */
export class SoulRecruitGive extends GameTabProxy {
  override getUIClass = () => TabSoulRecruitGive;
  override getUrl = () => 'ui://魂将招募/组件_魂将馈赠';
}

class TabSoulRecruitGive extends GameTab<SoulRecruitGive> {
  override readonly tables = ['payChannelRef'] as const;

  private offers!: OfferSource;

  override init(): void {
    this.offers = offersOfEvent(soulEvent, packTable);
    this.com.tm('list_reward', List).init(this, this.showGift);
  }

  override enter(): void {
    showTimeLeft(this, this.com.tm('lb_time'), DI.ModelMgr.ModelSoulRecruit.endTime);
    // The callback can be called without offers, and then nothing is redrawn. `reload` is kept for
    // the listener below, since a claimed reward changes the list.
    const reload = followOffers(this, this.offers, offers => offers && void this.refresh(offers));
    this.listen(DI.DIEvent, DIEventType.BACK_SERVER_GET_ACT_TASK, ({ reward }) => {
      DI.CtrlMgr.CtrlTip.showRewardGet(reward.tlCmdGoods);
      reload();
    });
  }

  private async refresh({ rows, info }: OfferList): Promise<void> {
    const { ModelAct, ModelSoulRecruit } = DI.ModelMgr;
    const tasks = await ModelAct.cmdActivityTaskInfoReqMsg(ModelSoulRecruit.actId, taskTable);
    // Drops the answer if the tab was left during the request.
    if (!tasks || !this.isEnter) return;
    const gifts = ModelSoulRecruit.getRefByName(taskTable).flatMap(task => {
      // A pack belongs to a task if its id equals the task's and it is in the current round. A row
      // without a round fits whichever round is running. A task without such a pack is left out of
      // the list.
      const row = rows.find(
        ({ refId, round = info.round }) => refId === task.taskRefId && round === info.round,
      );
      const record = tasks.task.find(({ taskRefId }) => taskRefId === task.taskRefId);
      return row ? [{ pack: packOf(row, info), task, record }] : [];
    });
    this.com.tm('list_reward', List).update(gifts.toSorted(finishedLast));
  }

  private showGift(_index: number, com: Component, { pack, task, record }: Gift): void {
    // A task without a record is drawn as accepted with progress 0.
    const { status = TaskState.Accepted, progress = 0 } = record ?? {};
    // Puts the task's check in front of the purchase, while the shared widget still draws the pack
    // and its button.
    const offers = { ...this.offers, buy: (row: RechargeRow) => this.buy(row, status) };
    showPack(com, pack, offers, {
      limit: ({ row, left }) => (left === undefined ? FW.G_W('无限制') : `${left}/${row.count}`),
      more: showFree,
    });
    const { oldPrice = '' } = pack.row as RechargeRow & { oldPrice?: number };
    com.tm('lb_old_price').text = FW.G_W('原价:') + oldPrice;
    com.setSelectedPage('专属购买', isSoldOut(pack));

    const { taskRefId } = task;
    showTask(
      this,
      com,
      { task: { taskRefId, status, progress }, row: task },
      { isProgressInTitle: true, claim: id => this.claim(id) },
    );
    // A status without a page in `pages` is shown as unfinished.
    com.setSelectedPage('任务状态', pages[status] ?? '未完成');
    com.setSelectedPage('免费领取', status === TaskState.Finished);
  }

  /**
   * Uses the status from the time the row was drawn, so the list must be refreshed before a newly
   * achieved task unlocks its pack. `Achieved` is enough: the pack can be bought before the task's
   * own reward is claimed.
   */
  private buy(row: RechargeRow, status: TaskState): void {
    if (status < TaskState.Achieved) DI.showTipFW('任务未完成');
    else this.offers.buy(row);
  }

  /**
   * Doesn't wait for the answer; the listener in `enter` handles it.
   */
  private claim(taskRefId: number): void {
    const { ModelAct, ModelSoulRecruit } = DI.ModelMgr;
    void ModelAct.cmdActivityTaskTakeRewardReqMsg(ModelSoulRecruit.actId, taskTable, taskRefId);
  }
}

const pages: Partial<Record<number, string>> = {
  [TaskState.Achieved]: '可领取',
  [TaskState.Finished]: '已完成',
};

/** Sorts finished gifts to the end. */
function finishedLast(a: Gift, b: Gift): number {
  // Needs both a sold out pack and a finished task, so a gift with one of them still open stays in
  // front. The result is 1 or 0: a finished gift against an open one gives 1 - 0 and goes behind
  // it. Equal gifts follow the table's `sort`, where a missing value counts as 0, and then the
  // pack's id.
  const isOver = ({ pack, record }: Gift) => Number(isSoldOut(pack) && record?.status === TaskState.Finished);
  return (
    isOver(a) - isOver(b) || (a.task.sort ?? 0) - (b.task.sort ?? 0) || a.pack.row.refId - b.pack.row.refId
  );
}
