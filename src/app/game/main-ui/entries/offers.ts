import { isPlayerIdle, offerOnReturn, openWhenIdle } from '#app/widgets/when-idle';
import type { Offer } from './entry';
import { allEntries } from './found-entries';

/**
 * Opens offers by themselves, one at a time: gifts when the player has entered the city, others when he returns from
 * another screen.
 */
export async function openOffers(bar: { readonly isValid: boolean }): Promise<void> {
  const isWanted = () => bar.isValid;
  const offers = allEntries.flatMap(({ offer }) => offer ?? []).sort((a, b) => a.order - b.order);
  const gifts = offers.filter(({ isGift }) => isGift);
  const sales = offers.filter(({ isGift }) => !isGift);
  while (gifts.length && isWanted()) await openWhenIdle(() => openNext(gifts), isWanted);
  while (sales.length && isWanted()) await offerOnReturn(() => openNext(sales), isWanted);
}

/** Opens the first offer that is due. If the player has opened a screen in the meantime, all offers wait. */
async function openNext(offers: Offer[]): Promise<void> {
  while (offers.length) {
    const open = await offers[0].find();
    if (!isPlayerIdle()) return;
    offers.shift();
    if (open) {
      open();
      return;
    }
  }
}
