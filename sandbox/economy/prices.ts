import type { eActivityCopyPrice } from '#app/enum/shop';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';

/**
 * Takes a price that rises with each purchase.
 *
 * @param time number of the purchase, 1 for the first
 * @param soldOut text of the refusal after the last purchase
 */
export function payForTime(player: Player, type: eActivityCopyPrice, time: number, soldOut: string): void {
  const price = rows('gamePriceRef').where('type', type)?.where('time', time)?.rows[0];
  player.pay(price?.cost ?? refuse(soldOut));
}
