import { RechargeType } from '#app/enum/recharge';
import { type OfferKinds, offersOfKind } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';
import { renewDisplay } from '#sandbox/events/displays';
import { isOwnTime, ownTime } from '#sandbox/events/own-time';

/** The days from a player's first one on in which he is offered the pack. */
const time = { days: 14 };

export const displays: Displays = {
  Enlighten(player) {
    const isWanted = !offersOfKind(player, RechargeType.EnlightenGift).bought().length;
    return isWanted && isOwnTime(player, time) ? { endTime: ownTime(player, time).end } : undefined;
  },
};

/** Once the pack is bought its button goes. */
export const offers: OfferKinds = {
  [RechargeType.EnlightenGift]: { sold: player => renewDisplay(player, 'Enlighten') },
};
