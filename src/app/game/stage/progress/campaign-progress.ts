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

/** How far the player has come in the campaign, and what his team earns while it marches on. */
export class CampaignProgress extends ModelBehavior {
  override readonly tables = ['playerResRef'] as const;

  /** The task that gives a special reward for winning chapters. */
  MainStageCompleteTask: CmdTaskVO | undefined;

  #progress: Partial<CmdMainStageVO> = {};
  #chain: StageChain | undefined;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.getTmStageMain(true);
    this.listen(DI.CacheMgr.changed, 'CmdMainStageVO', this.takeProgress);
    // It came with the player's data, before anybody listened.
    this.takeProgress();
  }

  // ---- How far he is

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

  /** The highest stage that he has won; nothing before the first one. */
  getCurrentStageRefId(): number | undefined {
    return this.#progress.currentStageId;
  }

  /** The stage that he fights next. Its enemies are those that the marching team meets. */
  getBattleStageId(): number | undefined {
    return this.#progress.battleStageId;
  }

  /** Set after a victory, ahead of the server. It raises no event. */
  set battleStageId(stageRefId: number) {
    this.#progress.battleStageId = stageRefId;
  }

  /** Not 0 once all stages are won. */
  getPassTime(): number {
    return this.#progress.passTime ?? 0;
  }

  /** Since when the team has been earning, in milliseconds. */
  getStartTimestamp(): number {
    return (this.#progress.startTimestamp ?? 0) * 1000;
  }

  getOnHookTakeTimes(): number {
    return this.#progress.onHookTakeTimes ?? 0;
  }

  // ---- The stages

  /** All stages that lead on from the first one, by their ids. */
  getTmStageMain(rebuild = false): ReadonlyMap<number, ChainedStage> {
    return this.#stages(rebuild).stages;
  }

  /** @param index - 0 for the first stage */
  getStageMainRefIdWithIndex(index: number): number | undefined {
    return this.#stages().idAt(index);
  }

  /** The place of a stage in the table, 1 for the first: how many stages there are up to it. 0 without such a stage. */
  getStageById(stageRefId = -1): number {
    const wanted = stageRefId === -1 ? this.getCurrentStageRefId() : stageRefId;
    return DI.Ref.RefMgrstageRef_1.getRefAll().findIndex(row => row.stageRefId === wanted) + 1;
  }

  /** How much intelligence the player can hold. */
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

  // ---- What the team earns

  /** Collects it. */
  async requestCmdMainTakeReward(): Promise<CmdMainTakeRewardRspMsg | undefined> {
    const answer = await sendOnce(new RequestMainTakeReward());
    if (!answer) return undefined;
    this.#progress.startTimestamp = answer.startTimestamp;
    DI.DIEvent.dispatchEvent(DIEventType.STAGE_INFO_UPDATE);
    return answer;
  }

  /** Asks how much it is so far. */
  requestCmdMainRewardInfo(): Promise<CmdMainRewardInfoRspMsg | undefined> {
    return DI.Net.send(new RequestMainRewardInfo());
  }
}
