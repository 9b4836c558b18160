/*
 * Makes heroes available as goods, limited by the free hero slots, and counts heroes by star for
 * tasks, whose `condition` is converted to a number first.
 */
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { GoodsKinds } from '#sandbox/economy/goods';
import type { TaskProgress } from '#sandbox/task/progress';
import { createHero, freeHeroSlots } from './heroes';

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.HERO]: {
    create: (player, refId) => createHero(player, refId).monsterUniqueId,
    room: freeHeroSlots,
  },
};

export const taskProgress: TaskProgress = {
  /** Number of heroes with at least this many stars. */
  heroesOfStar: ({ records }, { condition }) =>
    records.CmdMonsterVO.all().filter(({ star }) => star >= Number(condition)).length,
};
