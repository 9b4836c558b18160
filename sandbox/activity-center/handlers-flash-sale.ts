import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';

const news = dailyState('flashSale', () => ({ isTold: false }));

/** Whoever looks at the sale learns that a new day has filled the cart again. */
export function afterRequest(player: Player): void {
  const today = news(player);
  if (!today.isTold) player.push('CmdLimitedTimeBuyRefreshBC');
  today.isTold = true;
}
