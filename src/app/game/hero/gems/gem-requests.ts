import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import {
  RequestGemstoneChange,
  RequestGemstoneCompose,
  RequestGemstonePutOnOrTakeOff,
  RequestGemstoneRecasting,
  RequestGemstoneRecastingAgree,
  RequestGemstoneRefine,
  RequestGemstoneResetting,
  RequestGemstoneSystemUpgrade,
} from '#app/generated/requests';
import { type Done, sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';
import type { GemConversion, GemOperation } from './gem-operations';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Gems have become others. */
    [DIEventType.GEM_CONVERT_CB]: [];
    [DIEventType.GEM_COMPOSE_CB]: [];
    [DIEventType.GEM_ORDERLEVELUP_CB]: [];
  }
}

/** What the server is asked to do with gems. Records change by themselves. */
export class GemRequests extends ModelBehavior {
  /** Wakes the mount of a hero, or gives it another level. */
  async CmdGemstoneSystemUpgradeReqMsg(monsterUniqueId: Int64): Promise<Done> {
    return (await sendOnce(new RequestGemstoneSystemUpgrade({ monsterUniqueId }))) && true;
  }

  async CmdGemstonePutOnOrTakeOffReqMsg(
    operatorType: GemOperation,
    gemstoneUniqueId: Int64,
    monsterUniqueId: Int64,
    location: number,
  ): Promise<Done> {
    const request = { operatorType, gemstoneUniqueId, monsterUniqueId, location };
    return (await sendOnce(new RequestGemstonePutOnOrTakeOff(request))) && true;
  }

  /**
   * Makes other gems of the same level.
   *
   * @param gemstoneUniqueId - the one that is worn
   * @param beforeGgemstoneRefId - the kind of those in the bag, and how many of it
   */
  async CmdGemstoneChangeReqMsg(
    operatorType: GemConversion,
    afterGgemstoneRefId: number,
    gemstoneUniqueId: Int64,
    beforeGgemstoneRefId = 0,
    number = 0,
  ): Promise<Done> {
    const request = { operatorType, afterGgemstoneRefId, gemstoneUniqueId, beforeGgemstoneRefId, number };
    const answer = await sendOnce(new RequestGemstoneChange(request));
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.GEM_CONVERT_CB);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    return true;
  }

  /** Rolls anew what the gems of a hero give together. @param number - the combination that is kept, 0 for none */
  async CmdGemstoneRecastingReqMsg(monsterUniqueId: Int64, number: number): Promise<Done> {
    return (await sendOnce(new RequestGemstoneRecasting({ monsterUniqueId, number }))) && true;
  }

  /** Takes what was rolled. */
  async CmdGemstoneRecastingAgreeReqMsg(monsterUniqueId: Int64): Promise<Done> {
    return (await sendOnce(new RequestGemstoneRecastingAgree({ monsterUniqueId }))) && true;
  }

  /** Takes the mount back to its beginning. All that it has cost comes back, and its gems. */
  async CmdGemstoneResettingReqMsg(monsterUniqueId: Int64): Promise<Done> {
    const answer = await sendOnce(new RequestGemstoneResetting({ monsterUniqueId }));
    if (!answer) return undefined;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.rewards.tlCmdGoods);
    return true;
  }

  /** Makes a gem of the next level out of several. */
  async CmdGemstoneComposeReqMsg(gemstoneUniqueId: readonly Int64[]): Promise<Done> {
    const request = new RequestGemstoneCompose({ gemstoneUniqueId: [...gemstoneUniqueId] });
    const answer = await sendOnce(request);
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.GEM_COMPOSE_CB);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    return true;
  }

  /** Gives a gem its next level. */
  async CmdGemstoneRefineReqMsg(gemstoneUniqueId: Int64): Promise<Done> {
    const answer = await sendOnce(new RequestGemstoneRefine({ gemstoneUniqueId }));
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.GEM_ORDERLEVELUP_CB);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    return true;
  }
}
