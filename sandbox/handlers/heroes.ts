/*
 * Makes heroes available as goods: creating one gives his unique id.
 */
import { BAG_ITEM_TYPE } from '#app/game/enum/goods';
import type { GoodsKinds } from '../goods';
import { createHero } from '../heroes';

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.HERO]: { create: (player, refId) => createHero(player, refId).monsterUniqueId },
};
