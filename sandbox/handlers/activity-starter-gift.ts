import { RechargeType } from '#app/enum/recharge';
import type { Displays } from '../activities';
import { renewDisplay } from '../displays';
import { type OfferKinds, offersOfKind } from '../offers';

export const displays: Displays = {
  Enlighten: player => (offersOfKind(player, RechargeType.EnlightenGift).bought().length ? undefined : {}),
};

/** Nobody needs the way there any more who has had it. */
export const offers: OfferKinds = {
  [RechargeType.EnlightenGift]: { sold: player => renewDisplay(player, 'Enlighten') },
};
