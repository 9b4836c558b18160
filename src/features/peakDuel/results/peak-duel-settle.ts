/*
 * Shows the outcome of a duel in the normal race, with the reward and the player's way to the next
 * grade. Winning and losing have a proxy and a layer class each, which share one UI resource and
 * differ only in `isWon`; that flag picks the result page and the reward setting. `init` decodes
 * the grade change from the battle report and passes it to `showGrade`, which fills the progress
 * bar, the promotion bouts and the note chosen by `progressComment`.
 */
import { DI } from '#app/controller/di';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { showRewards } from '#app/game/battle/results/battle-rewards';
import { ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';
import type { CmdBattleExtendNormal } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { showBouts } from '../normal-race';
import { gradeOf, settingOf } from '../races';

abstract class PeakDuelSettle extends ResultProxy {
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_战斗结算';
}

export class PeakDuelSettleWin extends PeakDuelSettle {
  override getUIClass = () => LayerPeakDuelSettleWin;
}

export class PeakDuelSettleFail extends PeakDuelSettle {
  override getUIClass = () => LayerPeakDuelSettleFail;
}

/** Result of a duel in the normal race, with the progress to the next grade. */
abstract class LayerPeakDuelSettle extends ResultLayer<PeakDuelSettle> {
  override readonly tables = ['peakDuelConfigRef', 'peakDuelLevelRef'] as const;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    const { com, isWon } = this;
    com.setSelectedIndex('结果', isWon ? 0 : 1);
    const reward = settingOf(isWon ? 'normalWinReward' : 'normalLoseReward');
    showRewards(com.tm('list_reward', List), reward, this.toolSet);
    const { message } = battle.report.cmdGameExtend ?? {};
    const change = message && DI.Net.protoMgr.decodeDataByName('CmdBattleExtendNormal', message);
    // Without a decoded message the grade part stays untouched, while the result, the reward and
    // the countdown still work.
    if (change) this.showGrade(change);
    this.startCountdown();
  }

  private showGrade(change: CmdBattleExtendNormal): void {
    const { com } = this;
    const { oldLevel, newLevel, oldLevelExp, newLevelExp, levelUpRecord } = change;
    // If no row exists for `newLevel`, the defaults give page index 0 and a limit of 1, so the
    // division below never meets a missing limit.
    const { bigLevel = 1, smallLevelName = '', expUpperLimit = 1 } = gradeOf(newLevel) ?? {};
    const isRaised = newLevel > oldLevel;
    const isBout = levelUpRecord.length > 0;
    com.setSelectedIndex('段位', bigLevel - 1);
    com.setSelectedPage('晋升', isRaised);
    com.setSelectedPage('升段赛', isBout);
    com.tm('lb_grade').text = FW.G_W(smallLevelName);
    com.tm('progress.lb_points').text = `${newLevelExp}/${expUpperLimit}`;
    // The bar takes a percentage: 30 points of 120 give 25.
    com.tm('progress', ProgressBar).value = (newLevelExp / expUpperLimit) * 100;
    // Only the size of the change is shown: going from 40 to 25 points gives 15.
    com.tm('lb_change').text = String(Math.abs(newLevelExp - oldLevelExp));
    // The bouts belong to the grade that the player fought from, so the old level decides between
    // 1 and 3 bouts even after a promotion. A missing row counts as 3.
    showBouts(com.tm('list_up_grade', List), gradeOf(oldLevel)?.levelUpType === 1 ? 1 : 3, levelUpRecord);
    com.tm('lb_note').text = FW.G_W(progressComment(change, newLevelExp === expUpperLimit));
  }
}

/** Returns a comment on the player's progress to the next grade. */
function progressComment(
  { oldLevel, newLevel, oldLevelExp, newLevelExp }: CmdBattleExtendNormal,
  isFull: boolean,
): string {
  // A promotion has to be checked first, because the old and new points then belong to different
  // grades and can't be compared.
  if (newLevel > oldLevel) return '恭喜主公，段位晋升';
  // With a full bar, unchanged points mean that a promotion is being fought out. Points that have
  // just reached the limit, such as 90 to 100 of 100, announce it for the next duel.
  if (isFull) return oldLevelExp === newLevelExp ? '升段赛尚未分出胜负' : '积分已满，下一战即为升段赛';
  return newLevelExp < oldLevelExp ? '胜败乃兵家常事，请主公重整旗鼓' : '积分满后，即可参加升段赛';
}

class LayerPeakDuelSettleWin extends LayerPeakDuelSettle {
  protected override readonly isWon = true;
}

class LayerPeakDuelSettleFail extends LayerPeakDuelSettle {
  protected override readonly isWon = false;
}
