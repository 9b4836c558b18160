import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdFastMainRspMsg,
  CmdMainInfoRspMsg,
  CmdMainWorldInfoRspMsg,
  CmdMainWorldLevelBuyCountRspMsg,
} from '#app/generated/messages';
import {
  RequestFastMain,
  RequestMainWorldInfo,
  RequestMainWorldLevelBuyCount,
} from '#app/generated/requests';

/** Used and available quick fights, including those from the world level. */
type Counts = Pick<
  CmdMainInfoRspMsg,
  'costFastMainCount' | 'freeFastMainCount' | 'worldLevelFastMainCount' | 'worldLevelFastMainBuyCount'
>;

/** Quick fights, which bring two hours of idle income at once. The server counts them. */
export class QuickFights extends ModelBehavior {
  #counts: Counts = {
    costFastMainCount: 0,
    freeFastMainCount: 0,
    worldLevelFastMainCount: 0,
    worldLevelFastMainBuyCount: 0,
  };

  /** Returns the number of paid quick fights today. */
  getCostFastMainCount(): number {
    return this.#counts.costFastMainCount;
  }

  getFreeFastMainCount(): number {
    return this.#counts.freeFastMainCount;
  }

  /** Quick fights that the world level offers, and how many of them were bought. */
  getWorldLevelFastMainCount(): number {
    return this.#counts.worldLevelFastMainCount;
  }

  getWorldLevelFastMainBuyCount(): number {
    return this.#counts.worldLevelFastMainBuyCount;
  }

  async requestCmdFastMain(): Promise<CmdFastMainRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestFastMain());
    if (answer) this.#update(answer);
    return answer;
  }

  /** Buys a quick fight from the world level. */
  async requestCmdMainWorldLevelBuyCount(): Promise<CmdMainWorldLevelBuyCountRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestMainWorldLevelBuyCount());
    if (answer) this.#update(answer);
    return answer;
  }

  CmdMainWorldInfoReqMsg(): Promise<CmdMainWorldInfoRspMsg | undefined> {
    return DI.Net.send(new RequestMainWorldInfo());
  }

  /** Stores the numbers from an answer. */
  takeFastCounts(counts: Partial<Counts>): void {
    this.#counts = { ...this.#counts, ...counts };
  }

  #update(counts: Partial<Counts>): void {
    this.takeFastCounts(counts);
    DI.DIEvent.dispatchEvent(DIEventType.STAGE_INFO_UPDATE);
  }
}
