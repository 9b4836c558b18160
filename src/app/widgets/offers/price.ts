import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';

/**
 * What a product costs, as every key that buys something says it: "6元". Nothing for one that is not on sale.
 *
 * ```ts
 * this.com.tm('btn_buy').text = priceText(pack.goodsId);
 * ```
 */
export function priceText(goodsId = ''): string {
  const { RefMgrpayChannelRef } = DI.Ref;
  const product = RefMgrpayChannelRef.getRef('key', goodsId);
  if (product?.isInFen) {
    return StringUtil.format(FW.G_W('{0}元'), DI.changePayStr2(product.price, true));
  }
  const yuan = product?.price ?? DI.ModelMgr.ModelAct.getRechargeAmount(goodsId);
  return yuan ? DI.changePayStr(yuan) : '';
}

/** How much experience as a VIP a product brings. */
export function vipExperienceOf(goodsId = ''): number {
  return DI.Ref.RefMgrpayChannelRef.getRef('key', goodsId)?.vipExp ?? 0;
}
