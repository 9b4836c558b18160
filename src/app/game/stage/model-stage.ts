import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdMainInfoRspMsg,
  CmdMainRewardInfoRspMsg,
  CmdMainStageVO,
  CmdMainTakeRewardRspMsg,
  CmdTaskVO,
} from '#app/generated/messages';
import { RequestMainInfo, RequestMainRewardInfo, RequestMainTakeReward } from '#app/generated/requests';
import { QuickFights } from './progress/quick-fights';
import { type ChainedStage, StageChain } from './progress/stage-chain';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.STAGE_INFO_UPDATE]: [];
  }
}

/**
 * Knows how far the player has come in the campaign, and what its team earns while it marches on. Whoever shows that
 * listens to `STAGE_INFO_UPDATE`.
 *
 * ```ts
 * const { ModelStage } = DI.ModelMgr;
 * const next = ModelStage.getTmStageMain().get(ModelStage.getBattleStageId()!);
 * ```
 *
 * Its battles, quick fights, tasks and rewards for online time stand in the classes that it extends, and so do the
 * grassland and the underground palace.
 */
export class ModelStage extends QuickFights {
  static override __cname = 'ModelStage';
  declare static readonly instance: ModelStage;

  private progress: Partial<CmdMainStageVO> = {};
  private completeTask: CmdTaskVO | undefined;
  private campaign: StageChain | undefined;

  override readonly tables = ['playerResRef', 'onlineRewardRef', 'constantConfigRef'] as const;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.getTmStageMain(true);
    this.listen(DI.CacheMgr.changed, 'CmdMainStageVO', this.takeProgress);
    // It came with the player's data, before anybody listened.
    this.takeProgress();
  }

  // ---- How far the player is

  /** The highest stage that he has won; nothing before the first one. */
  getCurrentStageRefId(): number | undefined {
    return this.progress.currentStageId;
  }

  /** The stage that he fights next. Its enemies are those that the marching team meets. */
  getBattleStageId(): number | undefined {
    return this.progress.battleStageId;
  }

  /** Set after a victory, ahead of the server. It raises no event. */
  set battleStageId(stageRefId: number) {
    this.progress.battleStageId = stageRefId;
  }

  /** Not 0 once all stages are won. */
  getPassTime(): number {
    return this.progress.passTime ?? 0;
  }

  /** Since when the team has been earning, in milliseconds. */
  getStartTimestamp(): number {
    return (this.progress.startTimestamp ?? 0) * 1000;
  }

  getOnHookTakeTimes(): number {
    return this.progress.onHookTakeTimes ?? 0;
  }

  /** The task that gives a special reward for winning chapters. */
  get MainStageCompleteTask(): CmdTaskVO | undefined {
    return this.completeTask;
  }

  private takeProgress(): void {
    const record = DI.CacheMgr.getCmdMainStageVO();
    this.progress = {
      currentStageId: record?.currentStageId,
      battleStageId: record?.battleStageId,
      startTimestamp: record?.startTimestamp,
      passTime: record?.passTime,
      onHookTakeTimes: record?.onHookTakeTimes,
    };
    DI.DIEvent.dispatchEvent(DIEventType.STAGE_INFO_UPDATE);
  }

  // ---- The stages

  /** All stages that lead on from the first one, by their ids. */
  getTmStageMain(rebuild = false): ReadonlyMap<number, ChainedStage> {
    return this.campaignChain(rebuild).stages;
  }

  /** @param index - 0 for the first stage */
  getStageMainRefIdWithIndex(index: number): number | undefined {
    return this.campaignChain().idAt(index);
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

  private campaignChain(rebuild = false): StageChain {
    if (rebuild || !this.campaign) this.campaign = new StageChain(DI.Ref.RefMgrstageRef_1.getRefAll());
    return this.campaign;
  }

  // ---- What is asked of the server. Nothing comes back when it refuses.

  async requestCmdMainInfo(): Promise<CmdMainInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestMainInfo());
    if (!answer) return undefined;
    this.fastCounts = answer;
    this.completeTask = answer.mainStageCompleteTask ?? undefined;
    this.isAutoBattleNext = answer.isAutoBattle === 1;
    this.takeProgress();
    return answer;
  }

  /** Collects what the team has earned. */
  async requestCmdMainTakeReward(): Promise<CmdMainTakeRewardRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestMainTakeReward());
    if (!answer) return undefined;
    this.progress.startTimestamp = answer.startTimestamp;
    DI.DIEvent.dispatchEvent(DIEventType.STAGE_INFO_UPDATE);
    return answer;
  }

  /** Asks what it has earned so far. */
  requestCmdMainRewardInfo(): Promise<CmdMainRewardInfoRspMsg | undefined> {
    return DI.Net.send(new RequestMainRewardInfo());
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelStage: ModelStage;
  }
}
