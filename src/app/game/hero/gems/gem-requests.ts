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
    /** Gems were converted. */
    [DIEventType.GEM_CONVERT_CB]: [];
    [DIEventType.GEM_COMPOSE_CB]: [];
    [DIEventType.GEM_ORDERLEVELUP_CB]: [];
  }
}

/** Requests for gems. The records in the cache are updated by the server's messages. */
export class GemRequests extends ModelBehavior {
  /** Unlocks a hero's gem mount or raises its level. */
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
   * Converts gems to another kind of the same level.
   *
   * @param gemstoneUniqueId - the gem, if a hero wears it
   * @param beforeGgemstoneRefId - the kind, for gems in the bag. `number` is their count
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

  /**
   * Rerolls the combined bonuses of a hero's gems.
   *
   * @param number - the locked combination; 0 for none
   */
  async CmdGemstoneRecastingReqMsg(monsterUniqueId: Int64, number: number): Promise<Done> {
    return (await sendOnce(new RequestGemstoneRecasting({ monsterUniqueId, number }))) && true;
  }

  /** Accepts the rerolled bonuses. */
  async CmdGemstoneRecastingAgreeReqMsg(monsterUniqueId: Int64): Promise<Done> {
    return (await sendOnce(new RequestGemstoneRecastingAgree({ monsterUniqueId }))) && true;
  }

  /** Resets a hero's gem mount. Refunds all costs and returns the gems. */
  async CmdGemstoneResettingReqMsg(monsterUniqueId: Int64): Promise<Done> {
    const answer = await sendOnce(new RequestGemstoneResetting({ monsterUniqueId }));
    if (!answer) return undefined;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.rewards.tlCmdGoods);
    return true;
  }

  /** Fuses several gems into one of the next level. */
  async CmdGemstoneComposeReqMsg(gemstoneUniqueId: readonly Int64[]): Promise<Done> {
    const request = new RequestGemstoneCompose({ gemstoneUniqueId: [...gemstoneUniqueId] });
    const answer = await sendOnce(request);
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.GEM_COMPOSE_CB);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    return true;
  }

  /** Raises a single gem to the next level. */
  async CmdGemstoneRefineReqMsg(gemstoneUniqueId: Int64): Promise<Done> {
    const answer = await sendOnce(new RequestGemstoneRefine({ gemstoneUniqueId }));
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.GEM_ORDERLEVELUP_CB);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    return true;
  }
}
