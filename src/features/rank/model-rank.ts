import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdRankType } from '#app/generated/enums';
import type {
  CmdActivityRechargeRankInfoRspMsg,
  CmdGetTargetRankInfoRspMsg,
  CmdPlayerInfoRspMsg,
  CmdRankDataInfo,
  CmdRankInfoRspMsg,
  CmdRankItem,
  CmdRankItemPass,
  CmdRankRewardInfoRspMsg,
  CmdRankRewardItem,
  CmdRankRewardItemInfoRspMsg,
  CmdRankRewardTakeRspMsg,
} from '#app/generated/messages';
import {
  RequestActivityRechargeRankInfo,
  RequestGetTargetRankInfo,
  RequestPlayerInfo,
  RequestRankInfo,
  RequestRankRewardInfo,
  RequestRankRewardItemInfo,
  RequestRankRewardTake,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A ranking was loaded. */
    [DIEventType.RANK_UPDATE]: [type: CmdRankType, answer: CmdGetTargetRankInfoRspMsg];
    [DIEventType.RANK_REWARD_INFO]: [];
  }
}

/** Default number of entries to load. */
const usualLength = 50;

/** Loads the rankings of the player's own server and caches the latest answer for each. */
export class ModelRank extends ModelBehavior {
  declare static readonly instance: ModelRank;

  private readonly rankings = new Map<CmdRankType, CmdGetTargetRankInfoRspMsg>();
  private readonly rewards = new Map<CmdRankType, Pick<CmdRankRewardInfoRspMsg, 'item' | 'pass'>>();
  private overview: CmdRankItem[] | undefined;
  /** Players who have reached the reward that was requested last. */
  tlCmdRankItemPass: CmdRankItemPass[] = [];

  override async exit(): Promise<void> {
    await super.exit();
    this.rankings.clear();
    this.rewards.clear();
    this.overview = undefined;
    this.tlCmdRankItemPass = [];
  }

  // ---- Rankings

  /**
   * Loads a ranking.
   *
   * @param order - sorts the entries differently from the server
   * @param rankSubType - selects one of several rankings of a type, such as that of a single hero
   */
  async requestCmdGetTargetRankInfo(
    type: CmdRankType,
    topRank = usualLength,
    order?: (a: CmdRankDataInfo, b: CmdRankDataInfo) => number,
    rankSubType?: string,
  ): Promise<CmdGetTargetRankInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGetTargetRankInfo({ type, topRank, rankSubType }));
    if (!answer) return undefined;
    if (order) answer.rankInfos.sort(order);
    this.rankings.set(type, answer);
    DI.DIEvent.dispatchEvent(DIEventType.RANK_UPDATE, type, answer);
    return answer;
  }

  getCmdGetTargetRankInfoRspMsg(type: CmdRankType): CmdGetTargetRankInfoRspMsg | undefined {
    return this.rankings.get(type);
  }

  /** Loads the leader of each ranking. */
  async requestCmdRankInfo(): Promise<CmdRankInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestRankInfo());
    if (answer) this.overview = answer.items;
    return answer;
  }

  getTlCmdRankItem(): CmdRankItem[] | undefined {
    return this.overview;
  }

  /** Loads a page of an event's recharge ranking. Pages start at 1. */
  reqRechargeRankInfoRspMsg(
    activityId: string,
    jsonName: string,
    pageNum: number,
    pageSize: number,
  ): Promise<CmdActivityRechargeRankInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityRechargeRankInfo({ activityId, jsonName, pageNum, pageSize }));
  }

  // ---- Rewards for milestones

  isRankTypeHasRewardInRef(type: CmdRankType): boolean {
    return !!DI.Ref.getRefMgrByName(`RefMgrrankRewardRef_${type}`);
  }

  getTlRankTypeHasRewardInRef(): CmdRankType[] {
    const types = Object.values(CmdRankType).filter(type => typeof type === 'number');
    return types.filter(type => this.isRankTypeHasRewardInRef(type));
  }

  async requestCmdRankRewardInfo(type: CmdRankType): Promise<CmdRankRewardInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestRankRewardInfo({ type }));
    if (answer) this.rewards.set(type, answer);
    return answer;
  }

  getCmdRankRewardItem(type: CmdRankType): CmdRankRewardItem | undefined {
    return this.rewards.get(type)?.item;
  }

  /** Returns the first players who reached a milestone. */
  getTlCmdRankItemPass(type: CmdRankType, rewardId: number): CmdRankItemPass[] {
    return this.rewards.get(type)?.pass.filter(({ refId }) => refId === rewardId) ?? [];
  }

  async requestCmdRankRewardTake(
    type: CmdRankType,
    refId: number,
  ): Promise<CmdRankRewardTakeRspMsg | undefined> {
    const answer = await sendOnce(new RequestRankRewardTake({ type, refId }));
    if (!answer) return undefined;
    this.rewards.set(type, { pass: this.rewards.get(type)?.pass ?? [], item: answer.item });
    DI.DIEvent.dispatchEvent(DIEventType.RANK_REWARD_INFO);
    return answer;
  }

  /** Loads all players who reached a milestone. */
  async requestCmdRankRewardItemInfo(
    type: CmdRankType,
    refId: number,
  ): Promise<CmdRankRewardItemInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestRankRewardItemInfo({ type, refId }));
    if (answer) this.tlCmdRankItemPass = answer.cmdRankItemPass;
    return answer;
  }

  // ---- Players

  requestCmdPlayerInfo(playerId: Int64): Promise<CmdPlayerInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPlayerInfo({ playerId }));
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelRank: ModelRank;
  }
}
