import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { isWarOpen } from './camps';

/** People storm camps as long as they are so much stronger than these ask for. */
const caution = 0.7;
const allStars = 3;

/** How many stars one of the people has earned at Yiling. */
export function starsOfBot(bot: Player): number {
  if (!isWarOpen(bot)) return 0;
  const within = rows('yiLingRef').rows.filter(({ power }) => power <= bot.role.power * caution);
  // Not everybody fights until he has all of them.
  const diligence = (60 + ((-bot.accountId * 31) % 38)) / 100;
  return Math.floor(allStars * within.length * diligence);
}
