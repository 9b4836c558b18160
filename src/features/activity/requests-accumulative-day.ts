import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdAccumulativeDayInfoRspMsg, CmdAccumulativeDayRewardRspMsg } from '#app/generated/messages';
import { RequestAccumulativeDayInfo, RequestAccumulativeDayReward } from '#app/generated/requests';
import { claimOnce } from '#app/net/claim-once';
import type { RefRow } from '#app/ref/ref-rows';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.ACCUMULATIVE_DAY_INFO_CHANGE]: [];
  }
}

/** Requests of the gifts for payments on several days. When all gifts are claimed, the next cycle begins. */
export class AccumulativeDayRequests extends ModelBehavior {
  #info: CmdAccumulativeDayInfoRspMsg | undefined;

  override async exit(): Promise<void> {
    await super.exit();
    this.#info = undefined;
  }

  /** Claimed gifts and current cycle. `undefined` until they were requested. */
  get getCmdAccumulativeDayInfoRspMsg(): CmdAccumulativeDayInfoRspMsg | undefined {
    return this.#info;
  }

  async requestCmdAccumulativeDayInfo(): Promise<CmdAccumulativeDayInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestAccumulativeDayInfo());
    if (!answer) return undefined;
    this.#info = answer;
    DI.DIEvent.dispatchEvent(DIEventType.ACCUMULATIVE_DAY_INFO_CHANGE);
    return answer;
  }

  /** @param isLast - whether this claims the cycle's last gift; the caller then requests the next cycle */
  async requestCmdAccumulativeDayReward(
    refId: number,
    isLast = false,
  ): Promise<CmdAccumulativeDayRewardRspMsg | undefined> {
    const answer = await claimOnce(new RequestAccumulativeDayReward({ refId }));
    if (!answer || isLast || !this.#info) return answer;
    this.#info.refId = [...new Set([...this.#info.refId, answer.refId])];
    DI.DIEvent.dispatchEvent(DIEventType.ACCUMULATIVE_DAY_INFO_CHANGE);
    return answer;
  }

  getTlRefAccumulativeDay(order: number): RefRow<'accumulativeDayRef'>[] {
    const gifts = DI.Ref.RefMgraccumulativeDayRef.getRefAll();
    return gifts.filter(({ minOrder, maxOrder }) => minOrder <= order && order <= maxOrder);
  }

  /** Whether every gift of the cycle is claimed once these are. */
  isAccumulativeDayGetAllGift(refIds: readonly number[]): boolean {
    if (!this.#info) return true;
    const { refId: taken, order } = this.#info;
    if (!taken.length) return false;
    return this.getTlRefAccumulativeDay(order).every(
      ({ refId }) => taken.includes(refId) || refIds.includes(refId),
    );
  }
}
