/*
 * Turns actions on horses and the racecourse into server requests and reduces each answer to what
 * a screen needs. Level-ups and chest claims go through sendOnce, the other requests through
 * DI.Net.send. A missing answer counts as failure: commands then return false and queries
 * undefined. Answers that can carry goods pass through showReward, which hands them to the reward
 * tip before it reports success. No method changes a horse record itself, so callers read the new
 * state from the cache.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { racecoursePoolId } from '#app/enum/summon';
import type {
  CmdBattleHorseVO,
  CmdGoodsList,
  CmdSummonPoolInfo,
  CmdSummonRecordVO,
} from '#app/generated/messages';
import {
  RequestBattleHorseAwake,
  RequestBattleHorseBattle,
  RequestBattleHorseCultivate,
  RequestBattleHorseCustomizeSkill,
  RequestBattleHorseInfo,
  RequestBattleHorseInherit,
  RequestBattleHorseLevelUp,
  RequestBattleHorseLock,
  RequestBattleHorseSkillTransfer,
  RequestSummonBattleHorseFarmRecord,
  RequestSummonBattleHorseFarmTakeReward,
  RequestSummonInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';

/** `type` of the records of all players. */
const everybodysRecords = 1;

/** Requests for war horses. The server updates the records in the cache by itself. */
export class HorseRequests extends ModelBehavior {
  async requestCmdBattleHorseLevelUpReqMsg(uniqueId: Int64): Promise<void> {
    // The answer is dropped, so a caller learns only that the request has finished, not whether
    // the level rose.
    await sendOnce(new RequestBattleHorseLevelUp({ uniqueId }));
  }

  /** @param battle - false takes the horse away from the hero */
  async requestCmdBattleHorseBattleReqMsg(
    battleHorseUniqueId: Int64,
    monsterUniqueId: Int64,
    battle = true,
  ): Promise<boolean> {
    const request = new RequestBattleHorseBattle({ battleHorseUniqueId, monsterUniqueId, battle });
    // Only the presence of an answer counts. Its content isn't read.
    return !!(await DI.Net.send(request));
  }

  /** @param costUniqueId - horses that are used up */
  async requestCmdBattleHorseCultivateReqMsg(
    uniqueId: Int64,
    costUniqueId: readonly Int64[],
    costGoodNum: number,
  ): Promise<boolean> {
    // The spread gives the request an array of its own, so later changes to the caller's selection
    // can't alter what is sent.
    const request = new RequestBattleHorseCultivate({
      uniqueId,
      costUniqueId: [...costUniqueId],
      costGoodNum,
    });
    return showReward(await DI.Net.send(request));
  }

  /** @param tlLockSkillIndex - slots whose skills are kept */
  async requestCmdBattleHorseSkillTransferReqMsg(
    uniqueId: Int64,
    costUniqueId: Int64,
    tlLockSkillIndex: readonly number[],
  ): Promise<boolean> {
    const body = { uniqueId, costUniqueId, tlLockSkillIndex: [...tlLockSkillIndex] };
    return showReward(await DI.Net.send(new RequestBattleHorseSkillTransfer(body)));
  }

  async requestCmdBattleHorseInheritReqMsg(
    originUniqueId: Int64,
    targetUniqueId: Int64,
    cultivate: boolean,
    skill: boolean,
  ): Promise<boolean> {
    // Both flags are sent as given. Nothing here stops a call in which both are false.
    const request = new RequestBattleHorseInherit({ originUniqueId, targetUniqueId, cultivate, skill });
    return showReward(await DI.Net.send(request));
  }

  async requestCmdBattleHorseAwakeReqMsg(uniqueId: Int64): Promise<boolean> {
    return !!(await DI.Net.send(new RequestBattleHorseAwake({ uniqueId })));
  }

  async requestCmdBattleHorseLockReqMsg(uniqueId: readonly Int64[], lock: boolean): Promise<boolean> {
    return !!(await DI.Net.send(new RequestBattleHorseLock({ uniqueId: [...uniqueId], lock })));
  }

  /** Requests the horse of another player. */
  async requestCmdBattleHorseInfoReqMsg(
    playerId: Int64,
    uniqueId: Int64,
  ): Promise<CmdBattleHorseVO | undefined> {
    // The result is undefined both when no answer comes and when the answer holds no horse.
    return (await DI.Net.send(new RequestBattleHorseInfo({ playerId, uniqueId })))?.CmdBattleHorseVO;
  }

  async requestCmdBattleHorseCustomizeSkillReqMsg(skillRefId: number, itemRefId: number): Promise<boolean> {
    return !!(await DI.Net.send(new RequestBattleHorseCustomizeSkill({ skillRefId, itemRefId })));
  }

  // ---- Racecourse

  async requestCmdSummonInfoReqMsg(poolRefId = racecoursePoolId): Promise<CmdSummonPoolInfo | undefined> {
    // The request names no pool. The answer lists several, and the wanted one is picked by its id
    // below, so an unknown id gives undefined just like a failed request, but without the log
    // entry.
    const answer = await DI.Net.send(new RequestSummonInfo());
    if (!answer) FW.Log.log('requestCmdSummonInfoReqMsg', poolRefId);
    return answer?.info.find(pool => pool.poolRefId === poolRefId);
  }

  async requestCmdSummonBattleHorseFarmRecordReqMsg(
    type = everybodysRecords,
  ): Promise<readonly CmdSummonRecordVO[] | undefined> {
    return (await DI.Net.send(new RequestSummonBattleHorseFarmRecord({ type })))?.record;
  }

  /** Claims a chest. `count` is the number of draws that fill it. */
  async requestCmdSummonBattleHorseFarmTakeRewardReqMsg(count: number): Promise<void> {
    showReward(await sendOnce(new RequestSummonBattleHorseFarmTakeReward({ count })));
  }
}

/**
 * Returns whether an answer came, not whether it held goods. The tip is called in both cases and
 * gets undefined if there is no answer or no reward.
 */
function showReward(answer: { reward?: CmdGoodsList | null } | undefined): boolean {
  DI.CtrlMgr.CtrlTip.showRewardGet(answer?.reward?.tlCmdGoods);
  return !!answer;
}
