import { DI } from '#app/controller/di';
import { TimeUtil } from '#app/utils/time-util';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

/** Shows the next online reward and its remaining time. Hides the entry when all rewards of the day are claimed. */
export function showNextOnlineReward(entry: Component): void {
  const { canReceivedRefs, finished, nextTargetRef } = DI.ModelMgr.ModelStage.getOnlineRewardInfo();
  const [ready] = canReceivedRefs;
  const shown = ready ?? nextTargetRef;
  entry.visible = !finished;
  if (!shown) return;
  const secondsLeft = shown.time - DI.ModelMgr.ModelTime.onlineTimeToday;
  const [reward] = shown.reward;
  entry.tm('lb_timer').text = ready ? FW.G_W('可领取') : TimeUtil.timeSec2HMSStr2(secondsLeft);
  entry.tm('com_effect').visible = !!ready;
  if (reward) entry.tm('com_icon', ViewGoods).updateByCmdGoods(reward);
}
