import type { FunctionName } from '#app/enum/function-id';
import type { RechargeType } from '#app/enum/recharge';
import type { CmdRedPointType } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import { offersOfKind } from '#sandbox/economy/offers';
import { setBadge } from '#sandbox/red-dot/badges';
import { isButtonHidden } from './displays';

/**
 * Sets a badge to the number of offers that the player's expiring vouchers can pay for. It stays 0 until the player has
 * the button.
 */
export function badgeCovered(
  player: Player,
  badge: CmdRedPointType,
  button: FunctionName,
  offers: RechargeType,
): void {
  const isOffered = !isButtonHidden(player, button);
  setBadge(player, badge, isOffered ? offersOfKind(player, offers).countCovered() : 0);
}
