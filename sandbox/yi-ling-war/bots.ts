import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { maxPowerShare } from '#sandbox/people/strength';
import { isWarOpen } from './camps';

const allStars = 3;

/** Number of stars that a bot has earned. */
export function starsOfBot(bot: Player): number {
  if (!isWarOpen(bot)) return 0;
  const within = rows('yiLingRef').rows.filter(({ power }) => power <= bot.role.power * maxPowerShare);
  // Most bots don't earn all stars that they could.
  const diligence = (60 + ((-bot.accountId * 31) % 38)) / 100;
  return Math.floor(allStars * within.length * diligence);
}
