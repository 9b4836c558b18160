import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { enumBattleType } from '#app/enum/battle-type';
import { eCommonTrialStageStatus } from '#app/enum/campaign';
import type {
  CmdCommonTrialChallengeInfo,
  CmdCommonTrialChargeCountRspMsg,
  CmdCommonTrialOverChallengeBC,
  CmdCommonTrialStageInfo,
  CmdCommonTrialSweepAllInfoRspMsg,
  CmdCommonTrialSweepAllRspMsg,
  CmdCommonTrialSweepRspMsg,
} from '#app/generated/messages';
import {
  RequestCommonTrialChargeCount,
  RequestCommonTrialInfo,
  RequestCommonTrialSweep,
  RequestCommonTrialSweepAll,
  RequestCommonTrialSweepAllInfo,
  RequestStartBattle,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefRow } from '#app/ref/ref-rows';
import { priceOfAll, priceRow, sweepPriceType } from './trial-prices';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.COMMON_TRIAL_FIGHT_OVER]: [trial: CmdCommonTrialOverChallengeBC];
    [DIEventType.UpdateTrialSweep]: [swept: { rsp: CmdCommonTrialSweepRspMsg; type: number; refId: number }];
    /** Sweeps were bought for this stage. */
    [DIEventType.UpdateTrialChargeCount]: [answer: CmdCommonTrialChargeCountRspMsg, refId: number];
    [DIEventType.COMMON_TRIAL_SWEEP_ALL_INFO]: [offer: CmdCommonTrialSweepAllInfoRspMsg, isPaid: boolean];
    [DIEventType.COMMON_TRIAL_SWEEP_ALL]: [answer: CmdCommonTrialSweepAllRspMsg];
  }
}

const { UNLOCK, CHALLENGE, PASS } = eCommonTrialStageStatus;

/**
 * Progress and requests of the daily copies. A copy is identified by the type of its battles, a stage by its `refId` in
 * `commonTrialRef`.
 */
export class ModelGameCopy extends ModelBehavior {
  declare static readonly instance: ModelGameCopy;

  override readonly tables = ['vipLevelRef', 'commonTrialRef', 'gamePriceRef'] as const;

  /** Progress in each copy, by battle type. */
  Dict = new Map<number, CmdCommonTrialOverChallengeBC>();
  /** Stage of the last battle that was started. */
  NowFightStageId: number | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(DI.Net, 'CmdCommonTrialOverChallengeBC', trial => {
      if (!trial) return;
      this.Dict.set(trial.type, trial);
      DI.DIEvent.dispatchEvent(DIEventType.COMMON_TRIAL_FIGHT_OVER, trial);
    });
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.Dict.clear();
    this.NowFightStageId = undefined;
  }

  // ---- Progress

  /** Reloads the progress in these copies. */
  async RefreshNetData(types: readonly number[]): Promise<void> {
    for (const type of types) {
      const answer = await DI.Net.send(new RequestCommonTrialInfo({ type }));
      if (answer) this.Dict.set(type, answer);
    }
  }

  /** Returns the numbers of sweeps that are left and that were bought. */
  getChallengeInfo(type: number): CmdCommonTrialChallengeInfo | undefined {
    return this.Dict.get(type)?.challengeInfo;
  }

  getChallengeStage(type: number, refId: number): CmdCommonTrialStageInfo | undefined {
    return this.#stages(type).find(stage => stage.refId === refId);
  }

  /** Returns the stage to fight next. */
  getCurrentChallengeStage(type: number): CmdCommonTrialStageInfo | undefined {
    return this.#stages(type).find(({ status }) => status === CHALLENGE);
  }

  /** Returns the first locked stage, or the last stage if none is locked. */
  getNextChallengeStage(type: number): CmdCommonTrialStageInfo | undefined {
    const stages = this.#stages(type);
    return stages.find(({ status }) => status === UNLOCK) ?? stages.at(-1);
  }

  /** Returns the hardest stage that is not locked. */
  getRecommendChallengeStage(type: number): CmdCommonTrialStageInfo | undefined {
    return this.#stages(type).findLast(({ status }) => status !== UNLOCK);
  }

  /** Returns the hardest stage that can be swept. */
  getRecommendMopUpStage(type: number): CmdCommonTrialStageInfo | undefined {
    return this.#stages(type).findLast(({ status }) => status === PASS);
  }

  /** Whether a free sweep is left and a stage is unlocked. */
  getBtnRedDot(type: number): boolean {
    const isFree = (this.getChallengeInfo(type)?.challengeLeftCount ?? 0) > 0;
    return isFree && !!this.getRecommendChallengeStage(type);
  }

  #stages(type: number): readonly CmdCommonTrialStageInfo[] {
    return this.Dict.get(type)?.stage ?? [];
  }

  /** Returns the row of the stage whose battle has this `stageRefId`. */
  getCommonTrialInfo(stageRefId: number): RefRow<'commonTrialRef'> | undefined {
    return DI.Ref.RefMgrcommonTrialRef.getRef('stageRefId', stageRefId);
  }

  // ---- Prices of sweeps

  getActivityPriceType(fightType: enumBattleType): number {
    return sweepPriceType(fightType);
  }

  /** Returns the price of the n-th purchase of a day. */
  getActivityCopyPrice(priceType: number, time: number): RefRow<'gamePriceRef'> | undefined {
    return priceRow(pricesOf(priceType), time);
  }

  /** Returns the total price of the next `count` sweeps of a copy. */
  priceOfSweeps(type: number, count: number): number {
    const bought = this.getChallengeInfo(type)?.chargeCount ?? 0;
    return priceOfAll(pricesOf(sweepPriceType(type)), bought, count);
  }

  /** Returns how many sweeps of each copy the player can buy per day. */
  async getPurchaseCount(): Promise<number | undefined> {
    const key = 'goldChallengePurchaseCount';
    const answer = await DI.ModelMgr.ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey(key);
    return answer?.effect[0]?.number;
  }

  // ---- Requests

  async challengeReqMsg(type: number, refId: number): Promise<void> {
    const stageRefId = DI.Ref.RefMgrcommonTrialRef.getRef('refId', refId)?.stageRefId;
    if (!stageRefId) return;
    const answer = await sendOnce(new RequestStartBattle({ bossId: type, stageRefId }));
    if (!answer?.report) return;
    this.NowFightStageId = stageRefId;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report });
  }

  async sweepReqMsg(type: number, refId: number, times: number): Promise<void> {
    const rsp = await sendOnce(new RequestCommonTrialSweep({ type, refId, times }));
    if (!rsp) return;
    this.#count(type, rsp.challengeInfo);
    DI.DIEvent.dispatchEvent(DIEventType.UpdateTrialSweep, { rsp, type, refId });
    DI.CtrlMgr.CtrlTip.showRewardGet(rsp.reward.tlCmdGoods);
  }

  /** Buys a sweep of a stage. */
  async chargeChallengeCountReqMsg(type: number, refId: number): Promise<void> {
    const answer = await this.buySweeps(type, 1);
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.UpdateTrialChargeCount, answer, refId);
  }

  async buySweeps(type: number, number: number): Promise<CmdCommonTrialChargeCountRspMsg | undefined> {
    const answer = await sendOnce(new RequestCommonTrialChargeCount({ type, number }));
    if (answer) this.#count(answer.type, answer.challengeInfo);
    return answer;
  }

  #count(type: number, challengeInfo: CmdCommonTrialChallengeInfo | null): void {
    const trial = this.Dict.get(type);
    if (trial && challengeInfo) trial.challengeInfo = challengeInfo;
  }

  /** Loads the offer to sweep all copies: number of sweeps and price. */
  async CmdCommonTrialSweepAllInfoReqMsg(isPaid: boolean): Promise<void> {
    const offer = await sendOnce(new RequestCommonTrialSweepAllInfo({ free: !isPaid }));
    if (offer) DI.DIEvent.dispatchEvent(DIEventType.COMMON_TRIAL_SWEEP_ALL_INFO, offer, isPaid);
  }

  async CmdCommonTrialSweepAllReqMsg(isPaid: boolean): Promise<void> {
    const answer = await sendOnce(new RequestCommonTrialSweepAll({ free: !isPaid }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.COMMON_TRIAL_SWEEP_ALL, answer);
  }
}

const pricesOf = (priceType: number) =>
  DI.Ref.RefMgrgamePriceRef.getRefAll().filter(({ type }) => type === priceType);

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGameCopy: ModelGameCopy;
  }
}
