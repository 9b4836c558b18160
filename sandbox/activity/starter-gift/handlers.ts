import { RechargeType } from '#app/enum/recharge';
import { type OfferKinds, offersOfKind } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';
import { updateDisplay } from '#sandbox/events/displays';
import { isPlayerEventOn, playerEventTime } from '#sandbox/events/player-event-time';

/** The pack is offered for 14 days from the player's first day. */
const time = { days: 14 };

export const displays: Displays = {
  Enlighten(player) {
    const isWanted = !offersOfKind(player, RechargeType.EnlightenGift).bought().length;
    return isWanted && isPlayerEventOn(player, time)
      ? { endTime: playerEventTime(player, time).end }
      : undefined;
  },
};

/** Removes the button after the purchase. */
export const offers: OfferKinds = {
  [RechargeType.EnlightenGift]: { sold: player => updateDisplay(player, 'Enlighten') },
};
