/*
 * Sends the requests of timed activities and spreads their answers to the screens. Plain info
 * requests return the answer to the caller and do nothing else. Claims and purchases also dispatch
 * an event once an answer has come, and several of them show the reward. Without an answer there
 * is no event and no reward window. The week card is the one answer kept here, because its event
 * has no payload and listeners have to read the field.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdActivityRechargeAccumInfoRspMsg,
  CmdActivityRechargeAccumTakeRewardRspMsg,
  CmdActivityRechargeInfoRspMsg,
  CmdActivityRechargeTakeDayRewardReqMsg,
  CmdActivityRechargeTakeDayRewardRspMsg,
  CmdActivityRechargeTakeRewardRspMsg,
  CmdActivityShopInfoRspMsg,
  CmdActivityShopPurchaseReqMsg,
  CmdActivityShopPurchaseRspMsg,
  CmdActivityTaskInfoRspMsg,
  CmdActivityTaskTakeRewardRspMsg,
} from '#app/generated/messages';
import {
  RequestActivityRechargeAccumInfo,
  RequestActivityRechargeAccumTakeReward,
  RequestActivityRechargeInfo,
  RequestActivityRechargeTakeDayReward,
  RequestActivityRechargeTakeReward,
  RequestActivityShopInfo,
  RequestActivityShopPurchase,
  RequestActivityTaskInfo,
  RequestActivityTaskTakeReward,
} from '#app/generated/requests';
import { claimOnce } from '#app/net/claim-once';
import { sendOnce } from '#app/net/send-once';
import { FW } from '#framework/fw';

/**
 * Adds these events to the payload map by declaration merging. The tuples name the arguments after
 * the event type, so a changed `dispatchEvent` call below needs the same change here.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.BACK_SERVER_GET_ACT_TASK]: [answer: CmdActivityTaskTakeRewardRspMsg];
    [DIEventType.BACK_SERVER_GET_ACT_GIFT]: [
      answer: CmdActivityRechargeTakeRewardRspMsg | CmdActivityRechargeAccumTakeRewardRspMsg,
    ];
    [DIEventType.BACK_SERVER_RECHARGE_TAKE_DAY_REWARD]: [
      answer: CmdActivityRechargeTakeDayRewardRspMsg,
      request: CmdActivityRechargeTakeDayRewardReqMsg,
    ];
    [DIEventType.BACK_SERVER_WEEK_CARD_INFO]: [];
    [DIEventType.BACK_SERVER_SHOP_PURCHASE_INFO]: [
      answer: CmdActivityShopPurchaseRspMsg,
      request: CmdActivityShopPurchaseReqMsg,
    ];
  }
}

/**
 * Requests that all timed activities share: tasks, offers for money and shops. Each of these is a table of the
 * activity; `ActivityList` loads it, and requests send its `actId` and name.
 */
export class ActivityRequests extends ModelBehavior {
  /**
   * Latest answer about the week card. `undefined` until `updateWeekCardInfo` first runs and again
   * after `exit`.
   */
  weekCardCmdActivityRechargeInfoRspMsg: CmdActivityRechargeInfoRspMsg | undefined;

  override async exit(): Promise<void> {
    await super.exit();
    this.weekCardCmdActivityRechargeInfoRspMsg = undefined;
  }

  // ---- Tasks

  cmdActivityTaskInfoReqMsg(
    activityId: string,
    jsonName: string,
  ): Promise<CmdActivityTaskInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityTaskInfo({ activityId, jsonName }));
  }

  /** Claims a task's reward. The screen that lists the task shows the reward. */
  async cmdActivityTaskTakeRewardReqMsg(
    activityId: string,
    jsonName: string,
    refId: number,
    highReward = false,
  ): Promise<void> {
    const body = { activityId, jsonName, refId, highReward };
    // `answer` is empty when the claim brought no result; listeners then hear nothing.
    const answer = await claimOnce(new RequestActivityTaskTakeReward(body));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.BACK_SERVER_GET_ACT_TASK, answer);
  }

  // ---- Offers for money, and rewards for payments

  cmdActivityRechargeInfoReqMsg(
    activityId: string,
    jsonName: string,
  ): Promise<CmdActivityRechargeInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityRechargeInfo({ activityId, jsonName }));
  }

  /** Claims a free offer. */
  async cmdActivityRechargeTakeRewardReqMsg(
    activityId: string,
    jsonName: string,
    refId: number,
  ): Promise<void> {
    // Passes the answer on even if it is `undefined`, as `#showGift` checks for that.
    this.#showGift(await claimOnce(new RequestActivityRechargeTakeReward({ activityId, jsonName, refId })));
  }

  /**
   * Claims the reward of one day of an offer. Unlike the other claims, it also returns the answer,
   * so the caller can tell success from `undefined`.
   */
  async cmdActivityRechargeTakeDayRewardReqMsg(
    activityId: string,
    jsonName: string,
    refId: number,
    day: number,
  ): Promise<CmdActivityRechargeTakeDayRewardRspMsg | undefined> {
    const body = { activityId, jsonName, refId, day };
    const answer = await sendOnce(new RequestActivityRechargeTakeDayReward(body));
    if (!answer) return undefined;
    // The request goes along with the answer, so listeners can tell which offer and day were
    // claimed.
    DI.DIEvent.dispatchEvent(DIEventType.BACK_SERVER_RECHARGE_TAKE_DAY_REWARD, answer, body);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    return answer;
  }

  cmdActivityRechargeAccumInfoReqMsg(
    activityId: string,
    jsonName: string,
  ): Promise<CmdActivityRechargeAccumInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityRechargeAccumInfo({ activityId, jsonName }));
  }

  /**
   * Claims a reward for accumulated payments. It ends in the same event and reward window as a
   * free offer, so listeners get either type of answer.
   */
  async cmdActivityRechargeAccumTakeRewardReqMsg(
    activityId: string,
    jsonName: string,
    refId: number,
  ): Promise<void> {
    const body = { activityId, jsonName, refId };
    this.#showGift(await claimOnce(new RequestActivityRechargeAccumTakeReward(body)));
  }

  #showGift(
    answer: CmdActivityRechargeTakeRewardRspMsg | CmdActivityRechargeAccumTakeRewardRspMsg | undefined,
  ): void {
    if (!answer) return;
    // Listeners are told before the reward window is requested, here as for the daily reward.
    DI.DIEvent.dispatchEvent(DIEventType.BACK_SERVER_GET_ACT_GIFT, answer);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
  }

  /**
   * Fetches the week card's state and stores it. If no answer comes, the previous state stays and
   * no event is sent.
   */
  async requestWeekCardInfo(activityId: string, jsonName: string): Promise<void> {
    const answer = await this.cmdActivityRechargeInfoReqMsg(activityId, jsonName);
    if (answer) this.updateWeekCardInfo(answer);
  }

  /**
   * Takes an answer that the caller already has, so the week card can be updated without another
   * request.
   */
  updateWeekCardInfo(answer: CmdActivityRechargeInfoRspMsg): void {
    // Stored before the event, since listeners get no payload and would otherwise read the
    // previous state.
    this.weekCardCmdActivityRechargeInfoRspMsg = answer;
    DI.DIEvent.dispatchEvent(DIEventType.BACK_SERVER_WEEK_CARD_INFO);
  }

  // ---- Shops

  cmdActivityShopInfoReqMsg(
    activityId: string,
    jsonName: string,
  ): Promise<CmdActivityShopInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityShopInfo({ activityId, jsonName }));
  }

  /** Buys `number` pieces of a shop item. Screens are notified 300 ms later, when the purchase window has closed. */
  async cmdActivityShopPurchaseReqMsg(
    activityId: string,
    jsonName: string,
    shopRefId: number,
    number: number,
  ): Promise<CmdActivityShopPurchaseRspMsg | undefined> {
    const body = { activityId, jsonName, shopRefId, number };
    const answer = await sendOnce(new RequestActivityShopPurchase(body));
    // Not awaited: the caller gets the answer at once, while the events follow after the delay.
    if (answer) void this.#notifyOfPurchase(answer, body);
    return answer;
  }

  /**
   * Runs on its own after the purchase has returned, so a caller that needs the result at once
   * should use the returned answer and not wait for these events.
   */
  async #notifyOfPurchase(
    answer: CmdActivityShopPurchaseRspMsg,
    body: CmdActivityShopPurchaseReqMsg,
  ): Promise<void> {
    await FW.Task.delay(300);
    DI.DIEvent.dispatchEvent(DIEventType.BACK_SERVER_SHOP_PURCHASE_INFO, answer, body);
    // This event carries just the number of pieces bought, where the one before carries the whole
    // request.
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_SHOP_PURCHASE_INFO, answer, body.number);
  }
}
