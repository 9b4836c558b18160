import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';

const news = dailyState('flashSale', () => ({ isTold: false }));

/** Notifies the player once a day that the sale has been restocked. */
export function afterRequest(player: Player): void {
  const today = news(player);
  if (!today.isTold) player.push('CmdLimitedTimeBuyRefreshBC');
  today.isTold = true;
}
