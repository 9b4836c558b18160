import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';

const news = dailyState('flashSale', () => ({ isTold: false }));

/** Tells players once a day that the cart of the sale is full again. */
export function afterRequest(player: Player): void {
  const today = news(player);
  if (!today.isTold) player.push('CmdLimitedTimeBuyRefreshBC');
  today.isTold = true;
}
