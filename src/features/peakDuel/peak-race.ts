/*
 * Fills the peak race's page from ModelPeakDuel and the reward table: the player's rank and
 * reward, the time left, and three opponents to challenge. The functions keep no state, so callers
 * have to run them again when the info or the time changes. Start and end times are in seconds, so
 * TimeUtil.now() is divided by 1000 before it is compared.
 */
import { DI } from '#app/controller/di';
import { CmdPeakDuelRaceType } from '#app/generated/enums';
import type { CmdPeakDuelPeakInfoRspMsg, CmdPeakDuelPlayer } from '#app/generated/messages';
import type { Figures } from '#app/unit-ani/figures';
import { tierOf } from '#app/utils/tier-of';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { rankText } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { attemptsOf, isPeakOpen } from './races';

const slots = [1, 2, 3];

/** Shows the player's rank in the peak race and its reward. */
export function showPeakRace(com: Component, { rank, peakStartTime }: CmdPeakDuelPeakInfoRspMsg): void {
  com.tm('文本_巅峰赛排名').text = rankText(rank);
  com.setSelectedPage('巅峰赛', TimeUtil.now() / 1000 > peakStartTime);
  const tiers = DI.Ref.RefMgrpeakDuelRankRewardRef.getRefAll();
  // A rank outside all tiers has no reward, which turns the reward page off.
  const reward = tierOf(tiers, rank)?.reward;
  com.setSelectedPage('奖励', !!reward);
  showGoods(com.tm('list_reward', List), reward);
}

/** Returns a text with the time until the peak race begins or ends. */
export function timeToPeak({ peakStartTime, peakEndTime }: CmdPeakDuelPeakInfoRspMsg): string {
  const now = TimeUtil.now() / 1000;
  // Before the start it counts to the start, then to the end. With a start at 1600 and an end at
  // 5000, 600 seconds are left at 1000, and 3000 at 2000.
  const left = (now > peakStartTime ? peakEndTime : peakStartTime) - now;
  return left > 0 ? TimeUtil.timeSec2HMSStrAct(left) : FW.G_W('已结束');
}

/** Shows the opponents whom the player can challenge for their ranks. */
export function showTargets(
  com: Component,
  figures: Figures,
  challenge: (target: CmdPeakDuelPlayer | undefined) => void,
): void {
  // A closed race and missing info both give an empty list, so all slots fall back to their
  // placeholders.
  const targets = (isPeakOpen() && DI.ModelMgr.ModelPeakDuel.peakDuelPeakInfo?.target) || [];
  for (const place of slots) {
    const slot = com.tm2(`com_hero${place}`);
    const target: CmdPeakDuelPlayer | undefined = targets[place - 1];
    const { name, bodyRefId = 0 } = target?.basicInfo?.info ?? {};
    slot.setSelectedPage('占位', !!target);
    // The red dot needs both an opponent and an attempt left.
    slot.setSelectedPage('红点', !!target && attemptsOf(CmdPeakDuelRaceType.PEAK).left > 0);
    slot.tm('文本_排名').text = target ? `${FW.G_W('排名:')}${target.rank}` : FW.G_W('虚位以待');
    slot.tm('文本_名字').text = name ?? FW.G_W('未上榜');
    if (target) {
      slot.tm('文本_战力').text = String(target.power);
      figures.show(slot.tm('pos', Component), bodyRefId);
    }
    // Set for empty slots too, so challenge must accept undefined.
    slot.tm('按钮_挑战').setClick(() => challenge(target));
  }
}
