/*
 * Shows a row of gifts for each login day and lets the player claim them or buy access to the
 * extra ones. `followOffers` delivers the unlock offer, `refresh` then combines it with the table
 * rows and the server's tasks, and `show` draws the result. Claiming doesn't change the rows
 * directly: the server's event shows the goods and triggers a reload, which leads back to
 * `refresh`. The fields `days`, `isBought` and `loginDays` hold the last loaded state, and the
 * rows are drawn from them.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import { showFestivalTime } from '#app/game/festival/show-festival-time';
import type { CmdTaskVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { fillCell } from '#app/widgets/goods/show-goods';
import { type OfferList, offersOfEvent } from '#app/widgets/offers/offer-source';
import { priceText } from '#app/widgets/offers/price';
import { followOffers } from '#app/widgets/offers/show-packs';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { labourFestival, MayDayRefName } from './table-names';

const { labourLoginTaskRef, labourLoginRechargeRef } = MayDayRefName;

/** Login gifts: a free one for each day, and extra ones for players who have bought them. */
export class MayDayLogin extends GameTabProxy {
  override getUIClass = () => TabMayDayLogin;
  override getUrl = () => 'ui://劳动光荣2/组件_劳动光荣2_登录豪礼';
}

interface Day {
  row: TaskRow;
  /** Number of login days that the gift takes. */
  number: number;
  /**
   * Undefined if the server's list has no task for this row; the free gift then waits.
   */
  task: CmdTaskVO | undefined;
}

/**
 * Drives both look and click: `open` gets the red dot and can be claimed, `taken` gets the claimed
 * mark, `waits` gets neither.
 */
type GiftState = 'waits' | 'open' | 'taken';

class TabMayDayLogin extends GameTab<MayDayLogin> {
  private days: readonly Day[] = [];
  private isBought = false;
  /** Number of days on which the player has logged in. */
  private loginDays = 0;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showDay);
    this.com.tm('按钮_购买').setClick(this.buy, this);
  }

  override enter(): void {
    showFestivalTime(this, this.com.tm('文本_时间'), labourFestival);
    const source = offersOfEvent(labourFestival, labourLoginRechargeRef);
    const reload = followOffers(this, source, unlock => unlock && void this.refresh(unlock));
    this.listen(DI.DIEvent, DIEventType.BACK_SERVER_GET_ACT_TASK, ({ reward }) => {
      DI.CtrlMgr.CtrlTip.showRewardGet(reward.tlCmdGoods);
      reload();
    });
  }

  private async refresh(unlock: OfferList): Promise<void> {
    const { ModelAct, ModelMayDay } = DI.ModelMgr;
    const rows = await ModelMayDay.getRefByName(labourLoginTaskRef);
    const tasks = await ModelAct.cmdActivityTaskInfoReqMsg(ModelMayDay.actId, labourLoginTaskRef);
    // The player may have left the tab during the two requests. If the tasks are missing, the
    // previous state stays on screen.
    if (!tasks || !this.isEnter) return;
    this.isBought = unlock.info.buyInfo.length > 0;
    // Relies on the order of `TaskState`: each status from `Achieved` upwards counts as a login
    // day, so a claimed day must not rank below it.
    this.loginDays = tasks.task.filter(({ status }) => status >= TaskState.Achieved).length;
    // A row without a target takes its position as the day, so the first row is day 1.
    this.days = rows.map((row, index) => ({
      row,
      number: row.finishCondition?.target ?? index + 1,
      task: tasks.task.find(({ taskRefId }) => taskRefId === row.taskRefId),
    }));
    this.show(unlock.rows[0]?.goodsId);
  }

  private show(price: string | undefined): void {
    const { com, days } = this;
    com.tm('list', List).update(days);
    com.setSelectedPage('已购买', this.isBought);
    com.tm('文本_天数', Label).setVar('day', this.loginDays).flushVars();
    com.tm('按钮_购买').text = priceText(price);
    // The last day's gifts are shown a second time as the grand prize.
    const last = days.at(-1);
    if (last) this.showGrandPrize(com.tm('组件_大奖', Component), last);
  }

  private showGrandPrize(prize: Component, { row, number }: Day): void {
    prize.setSelectedPage('解锁', this.isBought);
    prize.tm('文本_天数').text = String(number);
    // The constant state makes this a preview: no red dot, and clicks claim nothing.
    this.showGifts(prize, row, () => 'waits');
  }

  private showDay(index: number, com: Component, { row, number, task }: Day): void {
    const isLast = index === this.days.length - 1;
    com.setSelectedPage('位置', index ? (isLast ? '最后' : '中间') : '顶部');
    com.tm('文本_天数').text = String(number);
    // The bar is 2 for a day that has been passed, 1 for the current day and 0 for one ahead. With
    // three login days, days 1 to 4 give 2, 2, 1, 0. The last day goes straight to 2, as no day
    // follows it.
    const isPast = this.loginDays > number || (isLast && this.loginDays === number);
    com.tm('进度条_登录', ProgressBar).value = isPast ? 2 : Number(this.loginDays === number && !isLast);
    // The free gift follows the task's status. The extra ones have their own flag, `highReward`,
    // and need both the purchase and enough login days.
    this.showGifts(com, row, isExtra => {
      if (!isExtra) return freeState(task);
      if (task?.highReward) return 'taken';
      return this.isBought && this.loginDays >= number ? 'open' : 'waits';
    });
  }

  private showGifts(com: Component, row: TaskRow, stateOf: (isExtra: boolean) => GiftState): void {
    // A row has at most two extra gifts on screen. Both lead to the same claim, because the
    // request tells free from extra but not one extra from the other.
    const [first, second] = row.highReward ?? [];
    const gifts = { com_item: row.reward[0], com_item1: first, com_item2: second };
    for (const [name, goods] of Object.entries(gifts)) {
      const gift = com.tm(name, Component);
      gift.visible = !!goods;
      const isExtra = name !== 'com_item';
      if (goods) this.showGift(gift, goods, stateOf(isExtra), isExtra && !this.isBought);
      const claim = () => this.claim(row.taskRefId, isExtra);
      // Asks for the state again on each click, so a gift that isn't open ignores the tap.
      gift.setClick(() => stateOf(isExtra) === 'open' && claim());
    }
  }

  private showGift(gift: Component, goods: Goods, state: GiftState, isLocked: boolean): void {
    fillCell(gift.tm('com_item'), goods, state !== 'open');
    gift.setSelectedPage('红点', state === 'open');
    gift.setSelectedPage('已领取', state === 'taken');
    gift.setSelectedPage('解锁', !isLocked);
  }

  /**
   * Doesn't wait for the answer. The listener in `enter` shows the goods and reloads.
   */
  private claim(taskRefId: number, isExtra: boolean): void {
    const { ModelAct, ModelMayDay } = DI.ModelMgr;
    void ModelAct.cmdActivityTaskTakeRewardReqMsg(ModelMayDay.actId, labourLoginTaskRef, taskRefId, isExtra);
  }

  private async buy(): Promise<void> {
    if (this.isBought) return;
    // The first row of the table is the offer that unlocks the extra gifts.
    const [unlock] = await DI.ModelMgr.ModelMayDay.getRefByName(labourLoginRechargeRef);
    if (unlock) offersOfEvent(labourFestival, labourLoginRechargeRef).buy(unlock);
  }
}

function freeState(task: CmdTaskVO | undefined): GiftState {
  if (task?.status === TaskState.Finished) return 'taken';
  return task?.status === TaskState.Achieved ? 'open' : 'waits';
}
