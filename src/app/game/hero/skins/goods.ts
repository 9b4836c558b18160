/*
 * Describes skins as goods: how their cell looks, which facts are shown, how many the player has
 * and how to obtain them.
 */
import { DI } from '#app/controller/di';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';

const rowOf = (refId: number) => DI.Ref.RefMgrskinRef.getRef('refId', refId);

export const kinds: GoodsKinds = {
  HERO_SKIN: {
    cell: 'hero',
    facts: { tables: ['skinRef'], row: rowOf, more: () => ({ actsOn: '作用于:武将皮肤', quality: 5 }) },
    // The unlocked skin counts as one on top of its spare copies, so an unlocked skin with 2
    // copies gives 3.
    count: refId => {
      const { ModelHero } = DI.ModelMgr;
      return Number(ModelHero.getHasSkin(refId)) + ModelHero.getSkinNum(refId);
    },
    obtain: refId => ({ ways: rowOf(refId)?.obtainMethodItem ?? [] }),
  },
};
