import { DI } from '#app/controller/di';
import { aboutGoods } from '#app/widgets/goods/goods-kinds';

/** Amount that the player owns, and the sources as ids of `getAwayRef`. */
export interface GoodsSources {
  owned: number;
  ways: readonly number[];
}

/** Owned amount and sources of some goods. Their tables must be loaded. */
export function goodsSourcesOf(refId: number): GoodsSources {
  const { ModelBag } = DI.ModelMgr;
  const own = aboutGoods(refId).obtain?.(refId);
  const ways = own?.ways ?? ModelBag.getRefByRefId(refId)?.obtainMethod ?? [];
  return { owned: own?.owned ?? ModelBag.getBagItemNum(refId), ways: visibleSources(ways) };
}

/** Removes unknown sources, and those that app reviewers must not see. */
function visibleSources(ways: readonly number[]): number[] {
  const { tishenActId } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  const hidden = tishenActId.length && DI.SDKMgr.getSDK().isCanPay() ? [] : tishenActId;
  return ways.filter(way => {
    const row = DI.Ref.RefMgrgetAwayRef.getRef('id', way);
    return row && !hidden.includes(row.jumpClass);
  });
}
