/*
 * Tells the goods widgets how to display a badge, count it and where to obtain it. The facts come
 * from the rows of rank 1 and level 1, whatever the state of the player's own badge.
 */
import { DI } from '#app/controller/di';
import { JumpId } from '#app/enum/function-id';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';

/** Defaults for badges whose grade or level isn't given. */
const usual = { grade: 4, level: 1 };

export const kinds: GoodsKinds = {
  HERO_BADGE: {
    cell: 'equip',
    isGraded: true,
    // Uses `||`, so that a 0 also gives way to the default: star 0 becomes 4.
    amounts: ({ count, star, level }) => ({ count, star: star || usual.grade, level: level || usual.level }),
    facts: {
      tables: ['badgeIconRef', 'badgeGrowUpRef'],
      row: refId => DI.Ref.RefMgrbadgeIconRef.getRef(['refId', 'rank'], refId, 1),
      more({ refId }) {
        const growth = DI.Ref.RefMgrbadgeGrowUpRef.getRef(['refId', 'level'], refId, 1);
        return { actsOn: '作用于:武将装备', desc: growth?.skillDesc ?? '' };
      },
    },
    count: refId => DI.ModelMgr.ModelHeroBadge.isHaveThisBadge(refId),
    obtain: () => ({ ways: [JumpId.expedition] }),
  },
};
