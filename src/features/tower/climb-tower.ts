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
    /** How far the player is in the climb tower, or in those of the camps, is known anew. */
    [DIEventType.TOWER_REFRESH]: [];
    /** The player has swept a floor there, or bought a sweep. */
    [DIEventType.TOWER_TIMES_REFRESH]: [];
    [DIEventType.TOWER_INFO_RETURN]: [answer: CmdClimbTowerChallengeInfoRspMsg];
    /** The player has taken what a floor of the climb tower brings once. */
    [DIEventType.TOWER_GET_REWARD]: [];
  }
}

/** The climb tower. The server's record, which the cache keeps, tells how far the player is. */
export class ClimbTower extends ModelBehavior {
  /** Whether the next floor follows by itself. */
  isAutoBattleNext = false;
  /** The stage whose battle was begun last and has not been won yet; −1 for none. */
  nowFightId = -1;

  override async exit(): Promise<void> {
    await super.exit();
    this.isAutoBattleNext = false;
    this.nowFightId = -1;
  }

  // ---- How far the player is

  /** The highest floor that was passed, a `climbTowerRefId`; 0 for none. */
  get currRefId(): number {
    return this.#record?.currRefId ?? 0;
  }

  get sweepLeftCount(): number {
    return this.#record?.sweepLeftCount ?? 0;
  }

  /** How many sweeps were bought today. */
  get butTime(): number {
    return this.#record?.purchaseCount ?? 0;
  }

  /** The floors whose own reward was taken. */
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

  /** @param isShown - the player wants to see this battle, also when he turned away from the last one */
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

  /** The best passes of a floor come with `TOWER_INFO_RETURN`. */
  async CmdClimbTowerChallengeInfoReqMsg(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestClimbTowerChallengeInfo({ refId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.TOWER_INFO_RETURN, answer);
  }

  // ---- Sweeps and rewards

  /** @param reward - what the floor brings, for the player to see */
  async CmdClimbTowerSweepReqMsg(reward: readonly Goods[], refId: number): Promise<void> {
    if (!(await sendOnce(new RequestClimbTowerSweep({ refId })))) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(reward);
    DI.DIEvent.dispatchEvent(DIEventType.TOWER_TIMES_REFRESH);
  }

  /** Buys a sweep. Gives whether the player has it. */
  async CmdClimbTowerAddSweepCountReqMsg(): Promise<boolean> {
    const answer = await sendOnce(new RequestClimbTowerAddSweepCount());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.TOWER_TIMES_REFRESH);
    return !!answer;
  }

  /** @param reward - the floor's `targetReward` */
  async CmdClimbTowerRewardReqMsg(refId: number, reward: readonly Goods[]): Promise<void> {
    if (!(await sendOnce(new RequestClimbTowerReward({ refId })))) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(reward);
    DI.DIEvent.dispatchEvent(DIEventType.TOWER_GET_REWARD);
  }
}
