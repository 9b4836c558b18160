import { RechargeType } from '#app/enum/recharge';
import type { SystemEffect } from '#app/ref/row-shapes';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow } from '#sandbox/core/tables';
import { hasBought, type OfferKinds, offersOfKind } from '#sandbox/economy/offers';
import { systemEffect } from '#sandbox/economy/privileges';

export default handlers({
  /** In one effect, since clients read the first. */
  CmdPlayerSystemEffectInfoReqMsg(player, { key }) {
    const { type } = getRow('systemEffectRef', key, 'key');
    return { effect: [{ type, subType: 0, number: systemEffect(player, key) }] };
  },
});

/** What his VIP level gives a player, and what the privileges that he has bought do. */
export function privileges(player: Player): SystemEffect[] {
  const ofVip = findRow('vipLevelRef', player.role.vipLevel, 'id')?.effect ?? [];
  const cards = offersOfKind(player, RechargeType.Privilege)
    .bought()
    .flatMap(({ refId }) => findRow('privilegeRef', refId) ?? []);
  // Of those that follow each other the last one counts.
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
