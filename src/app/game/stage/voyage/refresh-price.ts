import { DI } from '#app/controller/di';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Goods } from '#app/ref/row-shapes';

/** Returns the price of refreshing the voyages, and whether the next refresh is free. */
export async function getRefreshBtnState(): Promise<{ isFree: boolean; price: Goods | undefined }> {
  const { ModelPlayer, ModelStage } = DI.ModelMgr;
  const answer = await ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey('voyageTaskFreeCount');
  const free = answer?.effect[0]?.number ?? 0;
  return { isFree: ModelStage.getVoyageRefreshCount() < free, price: refreshPrice() };
}

/** Returns a refresh token as price or, if the player has none, another currency. */
function refreshPrice(): Goods | undefined {
  const price = tokenPrice();
  const isAffordable = price && DI.ModelMgr.ModelBag.checkGoodsEnough([price]);
  const others = DI.Ref.RefMgrgamePriceRef.getTlRef('type', eActivityCopyPrice.ON_HOOK_VOYAGE_TASK);
  return isAffordable ? price : others[0]?.cost[0];
}

export function tokenPrice(): Goods | undefined {
  return DI.Ref.setting('mainStageConfigRef', 'voyageTaskRefreshCost')[0];
}
