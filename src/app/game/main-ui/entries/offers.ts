import { isAtLeisure, offerOnReturn, openWhenIdle } from '#app/widgets/when-idle';
import type { Offer } from './entry';
import { allEntries } from './found-entries';

/**
 * Opens what opens by itself: gifts when the player has come into the city, and what is sold when he comes home from
 * something, one thing each time.
 */
export async function openOffers(bar: { readonly isValid: boolean }): Promise<void> {
  const isWanted = () => bar.isValid;
  const offers = allEntries.flatMap(({ offer }) => offer ?? []).sort((a, b) => a.place - b.place);
  const gifts = offers.filter(({ isGift }) => isGift);
  const wares = offers.filter(({ isGift }) => !isGift);
  while (gifts.length && isWanted()) await openWhenIdle(() => openNext(gifts), isWanted);
  while (wares.length && isWanted()) await offerOnReturn(() => openNext(wares), isWanted);
}

/** Opens the first offer that is due. All wait if the player has turned to something else meanwhile. */
async function openNext(offers: Offer[]): Promise<void> {
  while (offers.length) {
    const open = await offers[0].find();
    if (!isAtLeisure()) return;
    offers.shift();
    if (open) {
      open();
      return;
    }
  }
}
