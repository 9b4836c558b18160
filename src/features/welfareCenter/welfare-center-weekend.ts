/*
 * Shows three lanterns with gifts and claims them. The states live in
 * ModelWelfareCenter.weekendInfo, not in the tab: refresh asks the server for them, and the
 * WELFARECENTER_WEEKEND_INFO event redraws all lanterns. Drawing and tapping both read the state
 * through stateOf.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import { showGoods } from '#app/widgets/goods/show-goods';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { WelfareTabProxy } from './welfare-tab';

/** Gifts for Saturday, Sunday and Monday. */
export class WelfareCenterWeekend extends WelfareTabProxy {
  override getUIClass = () => TabWelfareCenterWeekend;
  override getUrl = () => 'ui://福利中心/组件_福利中心_周末福利';
}

/** Weekdays of the lanterns, from left to right. */
const days = [6, 7, 1];

/**
 * States without an entry here are shown as '不可领取'.
 */
const pages: Partial<Record<number, string>> = {
  [TaskState.Achieved]: '可领取',
  [TaskState.Finished]: '已领取',
};

class TabWelfareCenterWeekend extends GameTab<WelfareCenterWeekend> {
  override readonly tables = ['startWorkRef'] as const;

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.WELFARECENTER_WEEKEND_INFO, this.refreshUi);
    this.listen(DI.Net, 'CmdPayBC', this.refresh);
    this.whenDayBegins(this.refresh);
    // Draws what the model already holds, so that the page is filled before the answer to the
    // request below arrives.
    this.refreshUi();
    this.refresh();
  }

  private refresh(): void {
    void DI.ModelMgr.ModelWelfareCenter.CmdStartWorkInfoReqMsg();
  }

  private refreshUi(): void {
    // Positions start at 0 and component names at 1: weekday 6 goes to com_1 and weekday 1 to
    // com_3.
    for (const [at, day] of days.entries()) this.updateDay(day, this.com.tm(`com_${at + 1}`, Component));
  }

  private updateDay(dayOfWeek: number, lantern: Component): void {
    // Each weekday in days needs a row in startWorkRef, or this destructuring throws.
    const { refId, reward } = DI.Ref.RefMgrstartWorkRef.getRef('dayOfWeek', dayOfWeek)!;
    showGoods(lantern.tm('list_reward', List), reward);
    lantern.setSelectedPage('状态', pages[stateOf(refId)] ?? '不可领取');
    for (const key of ['btn_get', 'btn_cannot_get']) lantern.tm(key).setClick(() => onclickGetReward(refId));
  }
}

function stateOf(refId: number): number {
  const { weekendInfo } = DI.ModelMgr.ModelWelfareCenter;
  // Before the first answer, or for a day missing from it, the gift counts as not accepted.
  return weekendInfo?.vo.find(day => day.refId === refId)?.state ?? TaskState.UnAccepted;
}

function onclickGetReward(refId: number): void {
  // Read at the time of the tap, since the state may have changed after the lantern was drawn.
  const state = stateOf(refId);
  if (state === TaskState.Achieved) void DI.ModelMgr.ModelWelfareCenter.CmdStartWorkRewardReqMsg(refId);
  else DI.showTipFW(state === TaskState.Finished ? '已领取' : '不可领取');
}
