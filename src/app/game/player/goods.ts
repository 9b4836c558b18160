import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';

export const kinds: GoodsKinds = {
  PLAYER_RES: {
    count: amountOfResource,
    // The source panel shows a tenth of the diamonds.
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

/** The table names the field of the player's record. Currencies without a row are stored as sundries. */
function amountOfResource(refId: number): number | undefined {
  const row = DI.Ref.RefMgrplayerResRef.getRef('refId', refId);
  return row ? Reflect.get(DI.CacheMgr.getCmdPlayer() ?? {}, row.key) : amountOfSundries(refId);
}

function amountOfSundries(refId: number): number | undefined {
  return DI.CacheMgr.getCmdSundriesVO(refId)?.number;
}
