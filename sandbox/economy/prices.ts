import type { eActivityCopyPrice } from '#app/enum/shop';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';

/**
 * Takes the price of what costs more each time.
 *
 * @param time - counts from 1
 * @param soldOut - what the player reads beyond the last price
 */
export function payForTime(player: Player, type: eActivityCopyPrice, time: number, soldOut: string): void {
  const price = rows('gamePriceRef').where('type', type)?.where('time', time)?.rows[0];
  player.pay(price?.cost ?? refuse(soldOut));
}
