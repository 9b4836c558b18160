import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdRankType } from '#app/generated/enums';
import type { CmdClimbTowerChallengeInfoRspMsg } from '#app/generated/messages';
import {
  RequestClimbTowerAddSweepCount,
  RequestClimbTowerBegin,
  RequestClimbTowerChallengeInfo,
  RequestClimbTowerEnd,
  RequestClimbTowerInfo,
  RequestClimbTowerIsAuto,
  RequestClimbTowerReward,
  RequestClimbTowerSweep,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { enterFloor } from './enter-floor';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The progress in the climb tower or the camps' towers has loaded. */
    [DIEventType.TOWER_REFRESH]: [];
    /** The player has swept one of their floors or bought a sweep. */
    [DIEventType.TOWER_TIMES_REFRESH]: [];
    [DIEventType.TOWER_INFO_RETURN]: [answer: CmdClimbTowerChallengeInfoRspMsg];
    /** The player has claimed a floor's one-time reward. */
    [DIEventType.TOWER_GET_REWARD]: [];
  }
}

/** Climb tower. The player's progress is a record in the cache. */
export class ClimbTower extends ModelBehavior {
  /** Whether the next floor starts by itself. */
  isAutoBattleNext = false;
  /** Stage of the battle that was started last and isn't won yet; -1 for none. */
  nowFightId = -1;

  override async exit(): Promise<void> {
    await super.exit();
    this.isAutoBattleNext = false;
    this.nowFightId = -1;
  }

  // ---- Progress

  /** Highest completed floor, a `climbTowerRefId`; 0 for none. */
  get currRefId(): number {
    return this.#record?.currRefId ?? 0;
  }

  get sweepLeftCount(): number {
    return this.#record?.sweepLeftCount ?? 0;
  }

  /** Number of sweeps bought today. */
  get butTime(): number {
    return this.#record?.purchaseCount ?? 0;
  }

  /** Floors whose one-time reward is claimed. */
  get resIds(): ReadonlySet<number> {
    return new Set(this.#record?.rewardRefId);
  }

  checkGot(refId: number): boolean {
    return this.resIds.has(refId);
  }

  getMyFloor(): number {
    return DI.Ref.RefMgrclimbTowerRef.getRef('climbTowerRefId', this.currRefId)?.floor ?? 0;
  }

  get #record() {
    return DI.CacheMgr.getCmdClimbTowerInfoVO();
  }

  async CmdClimbTowerInfoReqMsg(): Promise<void> {
    DI.DIEvent.dispatchEvent(DIEventType.TOWER_REFRESH);
    void DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(CmdRankType.ClimbTowerRank);
    const answer = await DI.Net.send(new RequestClimbTowerInfo());
    if (answer) this.isAutoBattleNext = answer.isAutoBattle === 1;
  }

  // ---- Battles

  /** @param isShown - shows this battle even if the player left the last one */
  async CmdClimbTowerBeginReqMsg(refId: number, stageRefId: number, isShown = false): Promise<void> {
    if (!(await sendOnce(new RequestClimbTowerBegin({ refId })))) return;
    this.nowFightId = stageRefId;
    await enterFloor(DI.ModelMgr.ModelTower, { refId, stageRefId, isShown });
  }

  async CmdClimbTowerEndReqMsg(
    refId: number,
    isVictory: boolean,
    onEnd?: () => void,
    battleId?: string,
  ): Promise<void> {
    const request = new RequestClimbTowerEnd({ refId, isVictory, ...(battleId && { battleId }) });
    if (!(await DI.Net.send(request))) return;
    this.nowFightId = -1;
    onEnd?.();
  }

  async sendTowerAutoMark(on: boolean): Promise<void> {
    const answer = await DI.Net.send(new RequestClimbTowerIsAuto({ isAutoBattle: Number(on) }));
    if (answer) this.isAutoBattleNext = answer.isAutoBattle === 1;
  }

  /** Loads the best victories on a floor. Sends `TOWER_INFO_RETURN`. */
  async CmdClimbTowerChallengeInfoReqMsg(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestClimbTowerChallengeInfo({ refId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.TOWER_INFO_RETURN, answer);
  }

  // ---- Sweeps and rewards

  /** @param reward - the floor's reward, which is shown after the sweep */
  async CmdClimbTowerSweepReqMsg(reward: readonly Goods[], refId: number): Promise<void> {
    if (!(await sendOnce(new RequestClimbTowerSweep({ refId })))) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(reward);
    DI.DIEvent.dispatchEvent(DIEventType.TOWER_TIMES_REFRESH);
  }

  /** Buys a sweep. Returns whether it succeeded. */
  async CmdClimbTowerAddSweepCountReqMsg(): Promise<boolean> {
    const answer = await sendOnce(new RequestClimbTowerAddSweepCount());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.TOWER_TIMES_REFRESH);
    return !!answer;
  }

  /** @param reward - `targetReward` of the floor */
  async CmdClimbTowerRewardReqMsg(refId: number, reward: readonly Goods[]): Promise<void> {
    if (!(await sendOnce(new RequestClimbTowerReward({ refId })))) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(reward);
    DI.DIEvent.dispatchEvent(DIEventType.TOWER_GET_REWARD);
  }
}
