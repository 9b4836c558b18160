/*
 * Sends the requests for automatic purchases: switching them on or off, listing them and choosing
 * the goods. The methods return the answer, or undefined if none came. The two that change
 * something also dispatch the answer as an event, so that listeners other than the caller can
 * update.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdShopBuyAutoListRspMsg,
  CmdShopBuyAutoSelectRspMsg,
  CmdShopBuyAutoStatusRspMsg,
} from '#app/generated/messages';
import {
  RequestShopBuyAutoList,
  RequestShopBuyAutoSelect,
  RequestShopBuyAutoStatus,
} from '#app/generated/requests';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.SHOP_AUTO_STATUS]: [answer: CmdShopBuyAutoStatusRspMsg];
    [DIEventType.SHOP_AUTO_CHOOSE]: [answer: CmdShopBuyAutoSelectRspMsg];
  }
}

/** Automatic purchases of the goods that the player has chosen. Each `shopId` is an `id` of `shopLabelRef`. */
export class ModelMysticalShop extends ModelBehavior {
  declare static readonly instance: ModelMysticalShop;

  async CmdShopBuyAutoStatusReqMsg(
    shopType: number,
    auto: boolean,
  ): Promise<CmdShopBuyAutoStatusRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestShopBuyAutoStatus({ shopType, auto }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.SHOP_AUTO_STATUS, answer);
    return answer;
  }

  /**
   * No event is dispatched here; the list reaches only the caller.
   */
  CmdShopBuyAutoListReqMsg(shopType: number): Promise<CmdShopBuyAutoListRspMsg | undefined> {
    return DI.Net.send(new RequestShopBuyAutoList({ shopType }));
  }

  async CmdShopBuyAutoSelectReqMsg(
    shopType: number,
    refIdList: readonly number[],
  ): Promise<CmdShopBuyAutoSelectRspMsg | undefined> {
    // The copy gives the request an array of its own, so later changes to the caller's list don't
    // affect it.
    const answer = await DI.Net.send(new RequestShopBuyAutoSelect({ shopType, refIdList: [...refIdList] }));
    // Without an answer no event is sent, so listeners keep the selection they last received.
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.SHOP_AUTO_CHOOSE, answer);
    return answer;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelMysticalShop: ModelMysticalShop;
  }
}
