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

/** How many quick fights the player has had, and how many the world's level has given him. */
type Counts = Pick<
  CmdMainInfoRspMsg,
  'costFastMainCount' | 'freeFastMainCount' | 'worldLevelFastMainCount' | 'worldLevelFastMainBuyCount'
>;

/** Quick fights bring at once what the team would earn in two hours. The server knows how many are left. */
export class QuickFights extends ModelBehavior {
  #counts: Counts = {
    costFastMainCount: 0,
    freeFastMainCount: 0,
    worldLevelFastMainCount: 0,
    worldLevelFastMainBuyCount: 0,
  };

  /** Those of today that were paid. */
  getCostFastMainCount(): number {
    return this.#counts.costFastMainCount;
  }

  getFreeFastMainCount(): number {
    return this.#counts.freeFastMainCount;
  }

  /** Those that the world's level has given, and those of them that were bought. */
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

  /** Buys one of those that the world's level gives. */
  async requestCmdMainWorldLevelBuyCount(): Promise<CmdMainWorldLevelBuyCountRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestMainWorldLevelBuyCount());
    if (answer) this.#update(answer);
    return answer;
  }

  CmdMainWorldInfoReqMsg(): Promise<CmdMainWorldInfoRspMsg | undefined> {
    return DI.Net.send(new RequestMainWorldInfo());
  }

  /** Takes over what an answer says of them. */
  takeFastCounts(counts: Partial<Counts>): void {
    this.#counts = { ...this.#counts, ...counts };
  }

  #update(counts: Partial<Counts>): void {
    this.takeFastCounts(counts);
    DI.DIEvent.dispatchEvent(DIEventType.STAGE_INFO_UPDATE);
  }
}
