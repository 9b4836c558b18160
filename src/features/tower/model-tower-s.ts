import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdRankType } from '#app/generated/enums';
import type { CmdTrialTowerChallengeInfoRspMsg, CmdTrialTowerStage } from '#app/generated/messages';
import {
  RequestTrialTowerAddSweepCount,
  RequestTrialTowerBegin,
  RequestTrialTowerChallengeInfo,
  RequestTrialTowerEnd,
  RequestTrialTowerInfo,
  RequestTrialTowerIsAuto,
  RequestTrialTowerSweep,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { enterFloor } from './enter-floor';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The progress in the trial tower has loaded. */
    [DIEventType.TOWER_REFRESH2]: [];
    /** The player has swept one of its floors or bought a sweep. */
    [DIEventType.TOWER_TIMES_REFRESH2]: [];
    [DIEventType.TOWER_INFO_RETURN2]: [answer: CmdTrialTowerChallengeInfoRspMsg];
  }
}

/** Condition whose value is in ten-thousandths. */
const percentCondition = 22;

/** Trial tower, whose floors also give stars. The player's progress is a record in the cache. */
export class ModelTowerS extends ModelBehavior {
  declare static readonly instance: ModelTowerS;

  /** Stars of each completed floor, from the lowest. */
  tlPass: readonly CmdTrialTowerStage[] = [];
  /** Whether the next floor starts by itself. */
  isAutoBattleNext = false;
  /** Stage of the battle that was started last and isn't won yet; -1 for none. */
  nowFightId = -1;
  /** Whether the player watches this tower's battles. */
  ishowBattle = true;

  override async exit(): Promise<void> {
    await super.exit();
    this.tlPass = [];
    this.isAutoBattleNext = false;
    this.nowFightId = -1;
    this.ishowBattle = true;
  }

  // ---- Progress

  /** Highest completed floor; 0 for none. */
  get currRefId(): number {
    return this.record?.currRefId ?? 0;
  }

  get sweepLeftCount(): number {
    return this.record?.sweepLeftCount ?? 0;
  }

  /** Number of sweeps bought today. */
  get butTime(): number {
    return this.record?.purchaseCount ?? 0;
  }

  /** Returns the total of all stars. */
  getMyStar(): number {
    return this.record?.totalStar ?? 0;
  }

  private get record() {
    return DI.CacheMgr.getCmdTrialTowerInfoVO();
  }

  async CmdTrialTowerInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestTrialTowerInfo());
    if (!answer) return;
    this.tlPass = answer.pass;
    this.isAutoBattleNext = answer.isAutoBattle === 1;
    DI.DIEvent.dispatchEvent(DIEventType.TOWER_REFRESH2);
    void DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(CmdRankType.TrialTowerRank);
  }

  /**
   * Returns the text of a star's condition.
   *
   * @param type - `refId` in `trialTowerConditionRef`
   */
  getPassTips(type: number, number: number): string {
    const desc = DI.Ref.RefMgrtrialTowerConditionRef.getRef('refId', type)?.desc ?? '';
    if (!desc.includes('N')) return desc;
    const value = type === percentCondition ? number / 100 : number;
    return desc.split(',number')[0].replace('N', String(value));
  }

  // ---- Battles

  /** @param isShown - shows this battle even if the player left the last one */
  async CmdTrialTowerBeginReqMsg(refId: number, stageRefId: number, isShown = false): Promise<void> {
    if (!(await sendOnce(new RequestTrialTowerBegin({ refId })))) return;
    this.nowFightId = stageRefId;
    await enterFloor(this, { refId, stageRefId, isShown });
  }

  async CmdTrialTowerEndReqMsg(
    refId: number,
    isVictory: boolean,
    onEnd?: () => void,
    battleId?: string,
  ): Promise<void> {
    const request = new RequestTrialTowerEnd({ refId, isVictory, ...(battleId && { battleId }) });
    if (!(await DI.Net.send(request))) return;
    this.nowFightId = -1;
    onEnd?.();
  }

  async sendTowerSAutoMark(on: boolean): Promise<void> {
    const answer = await DI.Net.send(new RequestTrialTowerIsAuto({ isAutoBattle: Number(on) }));
    if (answer) this.isAutoBattleNext = answer.isAutoBattle === 1;
  }

  /** Loads the best victories on a floor. Sends `TOWER_INFO_RETURN2`. */
  async CmdTrialTowerChallengeInfoReqMsg(refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestTrialTowerChallengeInfo({ refId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.TOWER_INFO_RETURN2, answer);
  }

  // ---- Sweeps

  /** @param reward - the floor's reward, which is shown after the sweep */
  async CmdTrialTowerSweepReqMsg(reward: readonly Goods[], refId: number): Promise<void> {
    if (!(await sendOnce(new RequestTrialTowerSweep({ refId })))) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(reward);
    DI.DIEvent.dispatchEvent(DIEventType.TOWER_TIMES_REFRESH2);
  }

  /** Buys a sweep. Returns whether it succeeded. */
  async CmdTrialTowerAddSweepCountReqMsg(): Promise<boolean> {
    const answer = await sendOnce(new RequestTrialTowerAddSweepCount());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.TOWER_TIMES_REFRESH2);
    return !!answer;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTowerS: ModelTowerS;
  }
}
