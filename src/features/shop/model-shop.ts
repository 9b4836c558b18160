import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { BuyLimit, ShopNeedType } from '#app/enum/shop';
import type { CmdShopListRspMsg, CmdShopRefreshRspMsg, CmdShopVO } from '#app/generated/messages';
import { RequestShopList, RequestShopRefresh } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import type { ShopLabelRow } from '#app/ref/rows/shop';
import type { ShopItemRow } from '#app/widgets/trade/shop-item';
import { FW } from '#framework/fw';
import { refreshPrice } from './refresh-price';

/** Labels of purchase limits, by the `buyType` of an item. */
const limits: Readonly<Record<number, string | undefined>> = {
  [BuyLimit.daily]: '每日限购：',
  [BuyLimit.weekly]: '每周限购：',
  [BuyLimit.monthly]: '每月限购：',
  [BuyLimit.inAll]: '限购：',
};

/**
 * Loads the items of shops and checks their requirements. Screens show an item with `showShopItem` and sell it with
 * `buyItem`.
 */
export class ModelShop extends ModelBehavior {
  declare static readonly instance: ModelShop;

  override readonly tables = ['shopRef', 'shopLabelRef'] as const;

  /** Loads the items of one or more shops, each an `id` of `shopLabelRef`. */
  requestCmdShopList(shop: number | readonly number[]): Promise<CmdShopListRspMsg | undefined> {
    const body = typeof shop === 'number' ? { type: shop } : { typeList: [...shop] };
    return DI.Net.send(new RequestShopList(body));
  }

  /** Replaces a shop's items. The server decides whether that is free. */
  requestCmdShopRefresh(type: number): Promise<CmdShopRefreshRspMsg | undefined> {
    return sendOnce(new RequestShopRefresh({ type }));
  }

  /** Returns the label of a purchase limit. */
  getShopItemLimitBuyStr(buyType: number): string {
    return FW.G_W(limits[buyType] ?? '');
  }

  /** Returns the VIP level that an item needs, 0 for none. The server's value takes precedence over the table's. */
  getNeedVip(row: ShopItemRow, ware?: Partial<CmdShopVO>): number {
    return ware?.vipLevel || levelNeeded(row, ShopNeedType.VIP_LV);
  }

  /** Returns the player level that an item needs, 0 for none. */
  getNeedLv(row: ShopItemRow): number {
    return levelNeeded(row, ShopNeedType.PLAYER_LV);
  }

  /**
   * Returns the price of the next refresh, or `undefined` if it has none.
   *
   * @param paid - number of refreshes that the player has paid for today
   */
  getRefreshPrice(label: ShopLabelRow, paid: number): Goods | undefined {
    return refreshPrice(label, paid);
  }

  /**
   * Opens the purchase dialog of an item without its shop. Returns false if the item doesn't exist, and `undefined` if
   * its shop doesn't sell it now.
   */
  async showSageShopPurchase(shopRefId: number): Promise<boolean | undefined> {
    const row = DI.Ref.RefMgrshopRef.getRef('shopRefId', shopRefId);
    const label = row && DI.Ref.RefMgrshopLabelRef.getRef('id', row.shopType);
    const answer = label && (await this.requestCmdShopList(label.id));
    if (!answer) return false;
    const ware = answer.shops.find(ware => ware.shopRefId === shopRefId);
    if (!ware) return undefined;
    const sage = await DI.CtrlMgr.getCtrlSage();
    sage?.SageShopPurchase.load({ ...ware, refShopTypeKey: label.key });
    return !!sage;
  }
}

/** The level can be followed by a "_" and further values. */
function levelNeeded({ purchaseAuthority, parameter = '' }: ShopItemRow, need: ShopNeedType): number {
  return purchaseAuthority === need ? Number.parseInt(parameter, 10) || 0 : 0;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelShop: ModelShop;
  }
}
