import { DI } from '#app/controller/di';
import { inYuan } from '#app/utils/yuan';

/**
 * What a product costs, as every key that buys something says it: "6元". Nothing for one that is not on sale.
 *
 * ```ts
 * this.com.tm('btn_buy').text = priceOf(pack.goodsId);
 * ```
 */
export function priceOf(goodsId = ''): string {
  const { RefMgrpayChannelRef } = DI.Ref;
  const product = RefMgrpayChannelRef.getRef('key', goodsId);
  const yuan = product ? inYuan(product) : DI.ModelMgr.ModelAct.getRechargeAmount(goodsId);
  return yuan ? DI.changePayStr(yuan) : '';
}

/** How much experience as a VIP a product brings. */
export function vipExperienceOf(goodsId = ''): number {
  return DI.Ref.RefMgrpayChannelRef.getRef('key', goodsId)?.vipExp ?? 0;
}
