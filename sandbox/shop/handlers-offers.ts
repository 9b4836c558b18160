import { RechargeType } from '#app/enum/recharge';
import { type OfferKinds, offersOfKind } from '#sandbox/economy/offers';

export const offers: OfferKinds = {
  /** All of the day's deals together. Buying them or a single one excludes the other. */
  [RechargeType.TickPack]: {
    lock(player, { refIdList = [] }) {
      const bought = offersOfKind(player, RechargeType.Tick).bought();
      return bought.some(({ refId }) => refIdList.includes(refId)) ? '单独购买后无法打包' : undefined;
    },
    sold(player, { refIdList = [] }) {
      const deals = offersOfKind(player, RechargeType.Tick);
      for (const refId of refIdList) deals.recordPurchase(refId);
    },
  },
};
