import type { FunctionName } from '#app/enum/function-id';
import type { RechargeType } from '#app/enum/recharge';
import type { CmdRedPointType } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import { offersOfKind } from '#sandbox/economy/offers';
import { setBadge } from '#sandbox/red-dot/badges';
import { isHeldBack } from './displays';

/** Sets the badge of offers that wait for vouchers which will run out, once the player has their button. */
export function badgeCovered(
  player: Player,
  badge: CmdRedPointType,
  button: FunctionName,
  offers: RechargeType,
): void {
  const isOffered = !isHeldBack(player, button);
  setBadge(player, badge, isOffered ? offersOfKind(player, offers).countCovered() : 0);
}
