import type { Player } from '#sandbox/core/player';
import type { ShopLevels } from '#sandbox/economy/shop-levels';
import { totalStars } from './stars';

const byStars = (player: Player) => ({ level: totalStars(player), levelExp: 0 });

/** More items unlock with the stars of the trial tower. */
export const shopLevels: ShopLevels = { trialTower1: byStars, trialTower2: byStars };
