import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdRankType } from '#app/generated/enums';
import type { CmdCampTowerChallengeInfoRspMsg, CmdCampTowerInfoVO } from '#app/generated/messages';
import {
  RequestCampTowerAddSweepCount,
  RequestCampTowerBegin,
  RequestCampTowerChallengeInfo,
  RequestCampTowerEnd,
  RequestCampTowerInfo,
  RequestCampTowerIsAuto,
  RequestCampTowerSweep,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { enterFloor } from './enter-floor';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.TOWER_INFO_RETURN_CAMP]: [answer: CmdCampTowerChallengeInfoRspMsg];
  }
}

/** Towers of the six camps. They share their sweeps. */
export class CampTowers extends ModelBehavior {
  /** Whether the next floor starts by itself. */
  isAutoBattleNextCamp = false;
  /** Stage of the battle that was started last and isn't won yet; -1 for none. */
  nowFightIdCamp = -1;

  #towers: readonly CmdCampTowerInfoVO[] = [];
  #shared: Partial<CmdCampTowerInfoVO> = {};

  override async exit(): Promise<void> {
    await super.exit();
    this.isAutoBattleNextCamp = false;
    this.nowFightIdCamp = -1;
    this.#towers = [];
    this.#shared = {};
  }

  // ---- Progress

  /** Returns the highest completed floor of a camp's tower; 0 for none. */
  getCurRefIdByCamp(camp: number): number {
    return this.#towers.find(({ type }) => type === camp)?.currRefId ?? 0;
  }

  getLeftSweepCountCamp(): number {
    return this.#shared.sweepLeftCount ?? 0;
  }

  /** Returns the number of sweeps bought today. */
  getBuyTimeCamp(): number {
    return this.#shared.purchaseCount ?? 0;
  }

  /** @param rankType - ranking of the open tower */
  async CmdCampTowerInfoReqMsg(rankType: CmdRankType): Promise<void> {
    await DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(rankType);
    const answer = await DI.Net.send(new RequestCampTowerInfo());
    if (!answer) return;
    this.#towers = answer.info;
    this.#learnCounts(answer.info[0]);
    DI.DIEvent.dispatchEvent(DIEventType.TOWER_REFRESH);
  }

  #learnCounts(info: CmdCampTowerInfoVO | null | undefined): void {
    if (info) this.#shared = info;
  }

  // ---- Battles

  /** @param isShown - shows this battle even if the player left the last one */
  async CmdCampTowerBeginReqMsg(refId: number, stageRefId: number, isShown = false): Promise<void> {
    if (!(await sendOnce(new RequestCampTowerBegin({ refId })))) return;
    this.nowFightIdCamp = stageRefId;
    await enterFloor(DI.ModelMgr.ModelTower, { refId, stageRefId, isShown });
  }

  async CmdCampTowerEndReqMsg(
    refId: number,
    isVictory: boolean,
    onEnd?: () => void,
    battleId?: string,
  ): Promise<void> {
    const request = new RequestCampTowerEnd({ refId, isVictory, ...(battleId && { battleId }) });
    if (!(await DI.Net.send(request))) return;
    this.nowFightIdCamp = -1;
    onEnd?.();
  }

  async sendTowerAutoMarkCamp(on: boolean): Promise<void> {
    const answer = await DI.Net.send(new RequestCampTowerIsAuto({ isAutoBattle: Number(on) }));
    if (answer) this.isAutoBattleNextCamp = answer.isAutoBattle === 1;
  }

  /** Loads the best victories on a floor. Sends `TOWER_INFO_RETURN_CAMP`. */
  async CmdCampTowerChallengeInfoReqMsg(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestCampTowerChallengeInfo({ refId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.TOWER_INFO_RETURN_CAMP, answer);
  }

  // ---- Sweeps

  /** @param reward - the floor's reward, which is shown after the sweep */
  async CmdCampTowerSweepReqMsg(reward: readonly Goods[], refId: number): Promise<void> {
    const answer = await sendOnce(new RequestCampTowerSweep({ refId }));
    if (!answer) return;
    this.#learnCounts(answer.info);
    DI.CtrlMgr.CtrlTip.showRewardGet(reward);
    DI.DIEvent.dispatchEvent(DIEventType.TOWER_TIMES_REFRESH);
  }

  /** Buys a sweep. Returns whether it succeeded. */
  async CmdCampTowerAddSweepCountReqMsg(): Promise<boolean> {
    const answer = await sendOnce(new RequestCampTowerAddSweepCount());
    if (!answer) return false;
    this.#learnCounts(answer.info);
    DI.DIEvent.dispatchEvent(DIEventType.TOWER_TIMES_REFRESH);
    return true;
  }
}
