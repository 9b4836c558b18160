import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';

/**
 * Returns the price of a product for its buy button: "6元". Returns an empty text for unknown products.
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

/** Returns the VIP experience that a product brings. */
export function vipExperienceOf(goodsId = ''): number {
  return DI.Ref.RefMgrpayChannelRef.getRef('key', goodsId)?.vipExp ?? 0;
}
