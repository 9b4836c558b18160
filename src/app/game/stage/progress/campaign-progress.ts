import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdMainRewardInfoRspMsg,
  CmdMainStageVO,
  CmdMainTakeRewardRspMsg,
  CmdTaskVO,
} from '#app/generated/messages';
import { RequestMainRewardInfo, RequestMainTakeReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { type ChainedStage, StageChain } from './stage-chain';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.STAGE_INFO_UPDATE]: [];
  }
}

/** The player's progress in the campaign, and the idle income of his team. */
export class CampaignProgress extends ModelBehavior {
  override readonly tables = ['playerResRef'] as const;

  /** Task with a special reward for winning whole chapters. */
  MainStageCompleteTask: CmdTaskVO | undefined;

  #progress: Partial<CmdMainStageVO> = {};
  #chain: StageChain | undefined;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.getTmStageMain(true);
    this.listen(DI.CacheMgr.changed, 'CmdMainStageVO', this.takeProgress);
    // The record arrived with the player's data, before the listener was added.
    this.takeProgress();
  }

  // ---- Progress

  takeProgress(): void {
    const record = DI.CacheMgr.getCmdMainStageVO();
    this.#progress = {
      currentStageId: record?.currentStageId,
      battleStageId: record?.battleStageId,
      startTimestamp: record?.startTimestamp,
      passTime: record?.passTime,
      onHookTakeTimes: record?.onHookTakeTimes,
    };
    DI.DIEvent.dispatchEvent(DIEventType.STAGE_INFO_UPDATE);
  }

  /** Returns the highest stage that the player has won; `undefined` before the first victory. */
  getCurrentStageRefId(): number | undefined {
    return this.#progress.currentStageId;
  }

  /** Returns the next stage to fight. */
  getBattleStageId(): number | undefined {
    return this.#progress.battleStageId;
  }

  /** Set after a victory, before the server sends its record. Raises no event. */
  set battleStageId(stageRefId: number) {
    this.#progress.battleStageId = stageRefId;
  }

  /** Returns when the player won the last stage; 0 before that. */
  getPassTime(): number {
    return this.#progress.passTime ?? 0;
  }

  /** Returns since when the team has earned idle income, in milliseconds. */
  getStartTimestamp(): number {
    return (this.#progress.startTimestamp ?? 0) * 1000;
  }

  getOnHookTakeTimes(): number {
    return this.#progress.onHookTakeTimes ?? 0;
  }

  // ---- Stages

  /** Returns all stages in order, by id. */
  getTmStageMain(rebuild = false): ReadonlyMap<number, ChainedStage> {
    return this.#stages(rebuild).stages;
  }

  /** @param index - from 0 */
  getStageMainRefIdWithIndex(index: number): number | undefined {
    return this.#stages().idAt(index);
  }

  /**
   * Returns the number of a stage in the table, from 1; 0 if there is no such stage. Default: the highest stage that
   * the player has won.
   */
  getStageById(stageRefId = -1): number {
    const wanted = stageRefId === -1 ? this.getCurrentStageRefId() : stageRefId;
    return DI.Ref.RefMgrstageRef_1.getRefAll().findIndex(row => row.stageRefId === wanted) + 1;
  }

  /** Returns the maximum of intelligence that the player can hold. */
  getInformationPointsMax(): number | undefined {
    const stageRefId = this.getBattleStageId();
    const max = stageRefId ? DI.Ref.getStageRefByRefId(stageRefId)?.intelligenceMax : undefined;
    if (!max) this.error('情报值上限获取失败 stageRefId:', stageRefId);
    return max;
  }

  getInformationPointsRefId(): number | undefined {
    return DI.Ref.RefMgrplayerResRef.getRef('key', 'informationPoints')?.refId;
  }

  #stages(rebuild = false): StageChain {
    if (rebuild || !this.#chain) this.#chain = new StageChain(DI.Ref.RefMgrstageRef_1.getRefAll());
    return this.#chain;
  }

  // ---- Idle income

  /** Collects the idle income. */
  async requestCmdMainTakeReward(): Promise<CmdMainTakeRewardRspMsg | undefined> {
    const answer = await sendOnce(new RequestMainTakeReward());
    if (!answer) return undefined;
    this.#progress.startTimestamp = answer.startTimestamp;
    DI.DIEvent.dispatchEvent(DIEventType.STAGE_INFO_UPDATE);
    return answer;
  }

  /** Requests the idle income so far. */
  requestCmdMainRewardInfo(): Promise<CmdMainRewardInfoRspMsg | undefined> {
    return DI.Net.send(new RequestMainRewardInfo());
  }
}
