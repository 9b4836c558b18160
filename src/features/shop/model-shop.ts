import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { BuyLimit, ShopNeedType } from '#app/enum/shop';
import type { CmdShopListRspMsg, CmdShopRefreshRspMsg, CmdShopVO } from '#app/generated/messages';
import { RequestShopList, RequestShopRefresh } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import type { ShopLabelRow } from '#app/ref/rows/shop';
import type { WareRow } from '#app/widgets/trade/ware';
import { FW } from '#framework/fw';
import { refreshPrice } from './refresh-price';

/** The periods that a limit can be for: the `buyType` of a ware. */
const limits: Readonly<Record<number, string | undefined>> = {
  [BuyLimit.daily]: '每日限购：',
  [BuyLimit.weekly]: '每周限购：',
  [BuyLimit.monthly]: '每月限购：',
  [BuyLimit.inAll]: '限购：',
};

/**
 * Asks the server for the wares of its shops and knows the rules that they have in common. A screen shows a ware with
 * `showWare` and sells it with `sellWare`.
 */
export class ModelShop extends ModelBehavior {
  declare static readonly instance: ModelShop;

  override readonly tables = ['shopRef', 'shopLabelRef'] as const;

  /** The wares of one shop, or of several: each an `id` of `shopLabelRef`. */
  requestCmdShopList(shop: number | readonly number[]): Promise<CmdShopListRspMsg | undefined> {
    const body = typeof shop === 'number' ? { type: shop } : { typeList: [...shop] };
    return DI.Net.send(new RequestShopList(body));
  }

  /** Has a shop filled with other wares. The server knows whether that is free. */
  requestCmdShopRefresh(type: number): Promise<CmdShopRefreshRspMsg | undefined> {
    return sendOnce(new RequestShopRefresh({ type }));
  }

  /** The words before how many of a limited ware are bought. */
  getShopItemLimitBuyStr(buyType: number): string {
    return FW.G_W(limits[buyType] ?? '');
  }

  /** The VIP level that a ware is for, 0 for everybody. What the server says of it counts before the table. */
  getNeedVip(row: WareRow, ware?: Partial<CmdShopVO>): number {
    return ware?.vipLevel || levelNeeded(row, ShopNeedType.VIP_LV);
  }

  /** The player's level from which on a ware is sold, 0 for any. */
  getNeedLv(row: WareRow): number {
    return levelNeeded(row, ShopNeedType.PLAYER_LV);
  }

  /**
   * What it costs to have a shop filled anew once more; nothing while that has no price.
   *
   * @param paid - how often the player has paid for it today
   */
  getRefreshPrice(label: ShopLabelRow, paid: number): Goods | undefined {
    return refreshPrice(label, paid);
  }

  /**
   * Offers a single ware wherever the player is. Gives true when he sees it, false when there is no such ware, and
   * nothing when its shop doesn't sell it now.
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

/** The parameter may hold more behind a "_". */
function levelNeeded({ purchaseAuthority, parameter = '' }: WareRow, need: ShopNeedType): number {
  return purchaseAuthority === need ? Number.parseInt(parameter, 10) || 0 : 0;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelShop: ModelShop;
  }
}
