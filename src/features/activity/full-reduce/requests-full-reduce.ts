/*
 * Talks to the server for the sale. The last info answer is kept in `#info`, which the screen
 * reads through the getter, and an event tells listeners when it has been replaced. A settlement
 * leaves `#info` alone, so the caller has to ask for the info again to see what is still for sale.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdActivityTreasureFullReduceInfoRspMsg,
  CmdActivityTreasureFullReduceSettleRspMsg,
} from '#app/generated/messages';
import {
  RequestActivityTreasureFullReduceInfo,
  RequestActivityTreasureFullReduceSettle,
} from '#app/generated/requests';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /**
     * Carries no payload: listeners read the new info through the getter.
     */
    [DIEventType.TREASURE_FULL_REDUCE_INFO_CHANGE]: [];
  }
}

/** Requests of the sale with a reduction on the total. */
export class FullReduceRequests extends ModelBehavior {
  #info: CmdActivityTreasureFullReduceInfoRspMsg | undefined;

  /** Items that are still for sale, and the number of purchases left. */
  getTreasureFullReduceInfo(): CmdActivityTreasureFullReduceInfoRspMsg | undefined {
    return this.#info;
  }

  async requestTreasureFullReduceInfo(
    activityId: string,
  ): Promise<CmdActivityTreasureFullReduceInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestActivityTreasureFullReduceInfo({ activityId }));
    // A failed request keeps the earlier info and sends no event.
    if (!answer) return undefined;
    // Stored before the event goes out, so that listeners already find the new info.
    this.#info = answer;
    DI.DIEvent.dispatchEvent(DIEventType.TREASURE_FULL_REDUCE_INFO_CHANGE);
    return answer;
  }

  /** Buys these items with one payment. */
  requestTreasureFullReduceSettle(
    activityId: string,
    selectedRefIds: readonly number[],
  ): Promise<CmdActivityTreasureFullReduceSettleRspMsg | undefined> {
    const body = { activityId, selectedRefIds: [...selectedRefIds] };
    return DI.Net.send(new RequestActivityTreasureFullReduceSettle(body));
  }
}
