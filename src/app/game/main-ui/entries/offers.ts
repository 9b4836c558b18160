import { openAtLeisure } from './at-leisure';
import type { Bar } from './entry';
import { allEntries } from './found-entries';

/** Opens what opens by itself when the player has come into the city, one after the other. */
export async function openOffers(bar: Bar): Promise<void> {
  const offers = allEntries.flatMap(({ offer }) => offer ?? []).sort((a, b) => a.place - b.place);
  for (const offer of offers) {
    await openAtLeisure(
      () => offer.open(bar),
      () => bar.isValid,
    );
  }
}
