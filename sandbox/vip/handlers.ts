import { RechargeType } from '#app/enum/recharge';
import type { SystemEffect } from '#app/ref/row-shapes';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow } from '#sandbox/core/tables';
import { hasBought, type OfferKinds, offersOfKind } from '#sandbox/economy/offers';
import { systemEffect } from '#sandbox/economy/privileges';

export default handlers({
  /** Returns the sum as a single effect, because clients read only the first. */
  CmdPlayerSystemEffectInfoReqMsg(player, { key }) {
    const { type } = getRow('systemEffectRef', key, 'key');
    return { effect: [{ type, subType: 0, number: systemEffect(player, key) }] };
  },
});

/** Privileges of the player's VIP level and cards. */
export function privileges(player: Player): SystemEffect[] {
  const ofVip = findRow('vipLevelRef', player.role.vipLevel, 'id')?.effect ?? [];
  const cards = offersOfKind(player, RechargeType.Privilege)
    .bought()
    .flatMap(({ refId }) => findRow('privilegeRef', refId) ?? []);
  // If a card replaces another one, only the last counts.
  const best = cards.filter(card => !cards.some(({ preRefId }) => preRefId === card.refId));
  return [...ofVip, ...best.flatMap(({ effect }) => effect)];
}

export const offers: OfferKinds = {
  [RechargeType.Privilege]: {
    lock(player, { refId }) {
      const before = findRow('privilegeRef', refId)?.preRefId;
      return before && !hasBought(player, RechargeType.Privilege, before) ? '请先激活前一级特权' : undefined;
    },
  },
};
