import { isAtLeisure, offerOnReturn, openAtLeisure } from '#app/widgets/at-leisure';
import { allEntries } from './found-entries';

/**
 * Opens what opens by itself: gifts when the player has come into the city, and what is sold when he comes home from
 * something, one thing each time.
 */
export async function openOffers(bar: { readonly isValid: boolean }): Promise<void> {
  const isWanted = () => bar.isValid;
  const offers = allEntries.flatMap(({ offer }) => offer ?? []).sort((a, b) => a.place - b.place);
  for (const gift of offers.filter(({ isGift }) => isGift)) await openAtLeisure(gift.open, isWanted);
  const wares = offers.filter(({ isGift }) => !isGift);
  const openNext = async () => {
    // Not each of them has reason to.
    while (wares.length && isAtLeisure()) await wares.shift()!.open();
  };
  while (wares.length && isWanted()) await offerOnReturn(openNext, isWanted);
}
