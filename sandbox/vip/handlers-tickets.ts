import { RechargeType } from '#app/enum/recharge';
import { type OfferKinds, offersOfKind } from '#sandbox/economy/offers';

export const offers: OfferKinds = {
  /** The first purchase of each voucher pack has a bonus. Daily deals, which have no `showType`, always have theirs. */
  [RechargeType.Tick]: {
    goods(player, { refId, showType, reward, reward1 = [], reward2 = [] }) {
      const isKnown = offersOfKind(player, RechargeType.Tick)
        .bought()
        .some(ticket => ticket.refId === refId);
      return showType && isKnown ? reward : [...reward, ...reward1, ...reward2];
    },
  },
};
