import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';

export const kinds: GoodsKinds = {
  PLAYER_RES: {
    count: amountOfResource,
    // What players pay for is counted ten to one.
    obtain: refId =>
      refId === Currency.diamonds ? { owned: Math.floor((amountOfResource(refId) ?? 0) / 10) } : {},
  },
  NEW_RES: { count: amountOfSundries },
  ORNAMENT: {
    facts: {
      tables: ['ornamentRef'],
      row: refId => DI.Ref.RefMgrornamentRef.getRef('refId', refId),
      more: () => ({ actsOn: '作用于:玩家装饰' }),
    },
    obtain(refId) {
      const { itemRefId = 0, obtainMethodItem } = DI.Ref.RefMgrornamentRef.getRef('refId', refId) ?? {};
      const ways = obtainMethodItem ? [obtainMethodItem] : [];
      return { owned: DI.ModelMgr.ModelBag.getBagItemNum(itemRefId), ways };
    },
  },
};

/** The table names the field of the player's record. What it doesn't list is kept with the sundries. */
function amountOfResource(refId: number): number | undefined {
  const row = DI.Ref.RefMgrplayerResRef.getRef('refId', refId);
  return row ? Reflect.get(DI.CacheMgr.getCmdPlayer() ?? {}, row.key) : amountOfSundries(refId);
}

function amountOfSundries(refId: number): number | undefined {
  return DI.CacheMgr.getCmdSundriesVO(refId)?.number;
}
