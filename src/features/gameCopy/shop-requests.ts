import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdActivityShopPurchaseRspMsg,
  CmdShopListRspMsg,
  CmdShopPurchaseRspMsg,
  CmdShopRecordListRspMsg,
  CmdShopRefreshRspMsg,
} from '#app/generated/messages';
import {
  RequestShopList,
  RequestShopPurchase,
  RequestShopRecordList,
  RequestShopRefresh,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.EXPEDITION_SHOP_INFO]: [answer: CmdShopListRspMsg];
    [DIEventType.EXPEDITION_SHOP_REFRESH]: [answer: CmdShopRefreshRspMsg];
    /** Something was bought in a shop, `count` times. The answers of event shops don't name the item's row. */
    [DIEventType.EXPEDITION_SHOP_PURCHASE_INFO]: [
      answer: CmdShopPurchaseRspMsg | CmdActivityShopPurchaseRspMsg,
      count: number,
    ];
  }
}

/**
 * Requests to the server's shops. The answers are dispatched to all open shops. A shop is an `id` of `shopLabelRef`.
 */
export class ShopRequests extends ModelBehavior {
  async cmdShopListReqMsg(shop: number | readonly number[]): Promise<void> {
    const body = typeof shop === 'number' ? { type: shop } : { typeList: [...shop] };
    const answer = await DI.Net.send(new RequestShopList(body));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_SHOP_INFO, answer);
  }

  async CmdShopRefreshReqMsg(type: number): Promise<void> {
    const answer = await sendOnce(new RequestShopRefresh({ type }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_SHOP_REFRESH, answer);
  }

  /** Loads the list of what the player got in a shop. `type` selects one list if there are several. */
  CmdShopRecordListReqMsg(shopType: number, type?: number): Promise<CmdShopRecordListRspMsg | undefined> {
    return DI.Net.send(new RequestShopRecordList({ shopType, type }));
  }

  /**
   * Buys an item `number` times, and shows what the player got.
   *
   * @param id - tells items of the same row apart
   * @param show - shows the goods. Default: in the reward window.
   */
  async CmdShopPurchaseReqMsg(
    type: number,
    shopRefId: number,
    number = 1,
    id?: number,
    show = (goods: readonly Goods[]): void => DI.CtrlMgr.CtrlTip.showRewardGet(goods),
  ): Promise<CmdShopPurchaseRspMsg | undefined> {
    const answer = await sendOnce(new RequestShopPurchase({ type, shopRefId, number, id }));
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_SHOP_PURCHASE_INFO, answer, number);
    const goods = DI.Ref.RefMgrshopRef.getRef('shopRefId', shopRefId)?.item ?? [];
    show(goods.map(each => ({ ...each, number: each.number * number })));
    return answer;
  }
}
