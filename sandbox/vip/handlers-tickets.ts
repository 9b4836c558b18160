import { RechargeType } from '#app/enum/recharge';
import { type OfferKinds, offersOfKind } from '#sandbox/economy/offers';

export const offers: OfferKinds = {
  /** What vouchers bring besides is for the first ones. Deals of the same kind have theirs every time. */
  [RechargeType.Tick]: {
    goods(player, { refId, showType, reward, reward1 = [], reward2 = [] }) {
      const isKnown = offersOfKind(player, RechargeType.Tick)
        .bought()
        .some(ticket => ticket.refId === refId);
      return showType && isKnown ? reward : [...reward, ...reward1, ...reward2];
    },
  },
};
