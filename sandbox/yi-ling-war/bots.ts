import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { maxPowerShare } from '#sandbox/people/strength';
import { isWarOpen } from './camps';

const allStars = 3;

/** How many stars one of the people has earned at Yiling. */
export function starsOfBot(bot: Player): number {
  if (!isWarOpen(bot)) return 0;
  const within = rows('yiLingRef').rows.filter(({ power }) => power <= bot.role.power * maxPowerShare);
  // Not everybody fights until he has all of them.
  const diligence = (60 + ((-bot.accountId * 31) % 38)) / 100;
  return Math.floor(allStars * within.length * diligence);
}
