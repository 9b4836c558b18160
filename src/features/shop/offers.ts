import { DI } from '#app/controller/di';
import type { RechargeType } from '#app/enum/recharge';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';

/** What the player has bought of a kind of offers. */
export async function loadPurchases(kind: RechargeType): Promise<CmdRechargeTypeInfo | undefined> {
  const type = DI.Ref.RefMgrrechargeRef.getRef('key', kind)?.refId;
  const answer = type && (await DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(type));
  return answer ? answer.info : undefined;
}

export function timesBought(purchases: CmdRechargeTypeInfo | undefined, refId: number): number {
  return purchases?.buyInfo.find(offer => offer.refId === refId)?.count ?? 0;
}

/** The products of these shops are priced in hundredths. */
export function priceInYuan({ goodsId = '' }: RechargeRow): string {
  return DI.changePayStr2(DI.ModelMgr.ModelAct.getRechargeAmount(goodsId) ?? 0, true);
}

/** Money only, but with a card from the bag that makes it cheaper. */
export function buyOffer(kind: RechargeType, { goodsId, refId }: RechargeRow, caller: object): void {
  const product = DI.Ref.RefMgrpayChannelRef.getRef('key', goodsId);
  const extend = { rechargeType: kind, id: String(refId) };
  void DI.ModelMgr.ModelPublicData.creatPayOrder(product, extend, undefined, caller, true, false);
}
