import { playerState } from './feature-state';
import type { Player } from './player';

interface Bought {
  refId: number;
  count: number;
}

const purchases = playerState('offers', () => ({}) as Record<number, Bought[]>);

/** What a player has bought of a kind of offers, a row of `rechargeRef`. */
export function boughtOffers(player: Player, type: number): Bought[] {
  return purchases(player)[type] ?? [];
}

export function noteOffer(player: Player, type: number, refId: number): void {
  const offers = purchases(player);
  offers[type] ??= [];
  const bought = offers[type].find(offer => offer.refId === refId);
  if (bought) bought.count++;
  else offers[type].push({ refId, count: 1 });
}
