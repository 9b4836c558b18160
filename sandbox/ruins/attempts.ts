import { eActivityCopyPrice } from '#app/enum/shop';
import { dailyState } from '../feature-state';
import type { Player } from '../player';
import { payForTime } from '../prices';
import { refuse } from '../refusal';
import { systemEffect } from '../system-effects';
import { sites } from './sites';

const today = dailyState('ruins attempts', () => ({ used: 0, bought: 0 }));

/** What the client knows of a player's attempts. */
export function ruinsCounts(player: Player) {
  const { used, bought } = today(player);
  const free = systemEffect(player, 'elementPlaneFreeCount');
  return {
    challengeLeftCount: Math.max(free + bought - used, 0),
    chargeCount: bought,
    buyCount: Math.max(systemEffect(player, 'elementPlaneBuyCount') - bought, 0),
  };
}

/** A battle uses its attempt up when it ends: those that still run in other sites may need one each. */
export function checkAttempts(player: Player, site: number): void {
  const running = player.records.CmdBattleReportVO.all().filter(
    ({ fightType }) => fightType !== site && sites.includes(fightType),
  );
  if (ruinsCounts(player).challengeLeftCount <= running.length) refuse('挑战次数不足');
}

export function useAttempts(player: Player, number = 1): void {
  today(player).used += number;
}

export function buyAttempt(player: Player): void {
  if (ruinsCounts(player).buyCount <= 0) refuse('已达最大购买次数');
  payForTime(player, eActivityCopyPrice.ELEMENT_PLANE, ++today(player).bought, '已达最大购买次数');
}
