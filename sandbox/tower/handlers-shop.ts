import type { Player } from '#sandbox/core/player';
import type { ShopLevels } from '#sandbox/economy/shop-levels';
import { totalStars } from './stars';

const byStars = (player: Player) => ({ level: totalStars(player), levelExp: 0 });

/** The shop of the trial tower sells more to those with more stars. */
export const shopLevels: ShopLevels = { trialTower1: byStars, trialTower2: byStars };
