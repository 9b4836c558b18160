import { RechargeType } from '#app/enum/recharge';
import { TaskShowType } from '#app/enum/task';
import { TimeUtil } from '#app/utils/time-util';
import { warGoods } from '#ref/shared/capture-city-goods';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { getRow, rows } from '#sandbox/core/tables';
import { offersOfKind } from '#sandbox/economy/offers';
import { sendUnclaimedRewards } from '#sandbox/mail/unclaimed-rewards';
import { takeExpiredRewards } from '#sandbox/task/expired-rewards';
import type { TaskList } from '#sandbox/task/progress';
import { isWarOpen } from './season';

const { points, passLevel } = warGoods;

export const week: NonNullable<TaskList['cycle']> = ({ world: { now } }) => ({
  start: TimeUtil.getWeekDay(now, 1),
  end: TimeUtil.getNextWeekDay(now, 1),
});

const passWeek = playerState('city pass', () => ({ start: 0, isBought: false }));

/** Returns the level of this week's pass. */
export function levelOf(player: Player): number {
  if (passWeek(player).start !== week(player).start) beginWeek(player);
  return raiseLevel(player);
}

/**
 * Resets the pass for a new week. Unclaimed points of the old week still raise its level. Unclaimed rewards are mailed.
 */
function beginWeek(player: Player): void {
  const state = passWeek(player);
  const end = TimeUtil.getNextWeekDay(state.start, 1) / 1000;
  const oldLevel = player.count(passLevel);
  gainExpiredPoints(player);
  const newLevel = raiseLevel(player);
  const raised = rows('taskRef_54').rows.slice(oldLevel, newLevel);
  const rewards = raised.flatMap(({ reward, highReward = [] }) =>
    state.isBought ? [...reward, ...highReward] : reward,
  );
  Object.assign(state, { start: week(player).start, isBought: false });
  for (const refId of [points, passLevel]) {
    if (player.count(refId)) player.pay({ refId, number: player.count(refId) });
  }
  const unclaimed = takeExpiredRewards(player, TaskShowType.CityBattlePass);
  sendUnclaimedRewards(player, '本周攻城战令', [...unclaimed, ...rewards], '', end);
}

function gainExpiredPoints(player: Player): void {
  for (const list of [TaskShowType.CityTaskDay, TaskShowType.CityTaskWeek]) {
    player.gain(takeExpiredRewards(player, list));
  }
}

/** Converts points into levels and returns the level. */
function raiseLevel(player: Player): number {
  for (;;) {
    const level = player.count(passLevel);
    const needed = getRow('cityPointLevelRef', level, 'level').point;
    if (level >= highestLevel() || player.count(points) < needed) return level;
    player.pay({ refId: points, number: needed });
    player.gain({ refId: passLevel, number: 1 });
  }
}

export const highestLevel = (): number => rows('cityPointLevelRef').rows.at(-1)!.level;

/**
 * Raises the pass for expired tasks, and saves what can be claimed now, so that it can be mailed after the end of the
 * week.
 */
export function updatePass(player: Player): void {
  if (!isWarOpen(player)) return;
  levelOf(player);
  gainExpiredPoints(player);
  takeExpiredRewards(player, TaskShowType.CityBattlePass);
  passWeek(player).isBought = offersOfKind(player, RechargeType.cityPoint).bought().length > 0;
}
