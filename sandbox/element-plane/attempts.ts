import { eActivityCopyPrice } from '#app/enum/shop';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { payForTime } from '#sandbox/economy/prices';
import { systemEffect } from '#sandbox/economy/privileges';
import { sites } from './sites';

const today = dailyState('ruins attempts', () => ({ used: 0, bought: 0 }));

/** Returns the counters in the form that clients expect. */
export function ruinsCounts(player: Player) {
  const { used, bought } = today(player);
  const free = systemEffect(player, 'elementPlaneFreeCount');
  return {
    challengeLeftCount: Math.max(free + bought - used, 0),
    chargeCount: bought,
    buyCount: Math.max(systemEffect(player, 'elementPlaneBuyCount') - bought, 0),
  };
}

/**
 * Returns the number of attempts left. Running battles are subtracted, since each may use one when it ends.
 *
 * @param site site of a new battle, which replaces the one that runs there
 */
export function attemptsLeft(player: Player, site?: number): number {
  const running = player.records.CmdBattleReportVO.all().filter(
    ({ fightType }) => fightType !== site && sites.includes(fightType),
  );
  return ruinsCounts(player).challengeLeftCount - running.length;
}

export function useAttempts(player: Player, number = 1): void {
  today(player).used += number;
}

export function buyAttempt(player: Player): void {
  if (ruinsCounts(player).buyCount <= 0) refuse('已达最大购买次数');
  payForTime(player, eActivityCopyPrice.ELEMENT_PLANE, ++today(player).bought, '已达最大购买次数');
}
