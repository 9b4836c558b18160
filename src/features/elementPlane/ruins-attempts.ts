import { DI } from '#app/controller/di';
import { showAttempts } from '#app/game/three-war/show-attempts';
import type { Component } from '#platform/ui/component';

export const attemptTables = ['systemEffectRef', 'vipLevelRef', 'gamePriceRef'] as const;

/** Number of free attempts a day at the player's VIP level. */
export function freeAttempts(): number {
  const free = DI.Ref.RefMgrsystemEffectRef.getRef('key', 'elementPlaneFreeCount')?.type;
  const { vipLevel = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
  const { effect = [] } = DI.Ref.RefMgrvipLevelRef.getRef('id', vipLevel) ?? {};
  return effect.find(({ type }) => type === free)?.number ?? 0;
}

/** Shows the attempts and purchases that are left today, on the map and in the sites. */
export function showRuinsAttempts(com: Component): void {
  const { challengeInfo } = DI.ModelMgr.ModelElementPlane;
  const attempts = challengeInfo && {
    left: challengeInfo.challengeLeftCount,
    max: freeAttempts(),
    buyable: challengeInfo.buyCount,
  };
  showAttempts(com, attempts, { buyable: 'lb_left_buy_count', key: 'btn_add_count' });
}
