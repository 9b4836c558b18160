import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdRankType } from '#app/generated/enums';
import type { CmdEndlessTrialInfoRspMsg, CmdGetTargetRankInfoRspMsg } from '#app/generated/messages';
import { RequestEndlessTrialPassReward } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import type { StageRow } from '#app/ref/rows/battle';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The list of first-victory rewards that can be claimed has changed. */
    [DIEventType.ENDLESS_REWARD_BC]: [];
  }
}

interface WaveReward {
  rewards: readonly Goods[];
  stageRefId: number;
}

/** Next reward for a first victory over a wave. */
interface FirstReward extends WaveReward {
  /** Number of the wave. */
  index: number;
  /** Whether the reward can be claimed. */
  getBtn: boolean;
}

/** Number of ranks to load. */
const maxRanks = 50;
/** Number of waves from one first-victory reward to the next. */
const firstInterval = 5;

/** Client state of the endless trial, and its rewards. */
export class TrialRewards extends ModelBehavior {
  override readonly tables = ['stageRef_28', 'endlessTrialRankRewardRef', 'endlessTrialConfigRef'] as const;

  #info: CmdEndlessTrialInfoRspMsg | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(DI.Net, 'CmdEndlessTrialPassRewardUpDateBC', news => {
      if (!news || !this.#info) return;
      this.#info.passRewards = news.passRewards;
      DI.DIEvent.dispatchEvent(DIEventType.ENDLESS_REWARD_BC);
    });
  }

  /** Returns the last state that the server has sent. */
  getInfo(): CmdEndlessTrialInfoRspMsg | undefined {
    return this.#info;
  }

  setInfo(info: CmdEndlessTrialInfoRspMsg): void {
    this.#info = info;
  }

  getWaves(): readonly StageRow[] {
    return DI.Ref.RefMgrstageRef_28.getRefAll();
  }

  /** Returns the number of a wave, starting at 1. */
  waveOf(stageRefId: number): number {
    return Math.max(stageRefId - (this.getWaves()[0]?.stageRefId ?? 0) + 1, 1);
  }

  /** Returns the stage of today's next wave. */
  getCurStageRefId(): number {
    const { startStageRefId = 0, todayPassCount = 0 } = this.#info ?? {};
    return startStageRefId + todayPassCount;
  }

  getCommonReward(): WaveReward | undefined {
    const stageRefId = this.getCurStageRefId();
    const rewards = this.#stage(stageRefId)?.reward;
    return rewards && { rewards, stageRefId };
  }

  getNearFirstReward(): FirstReward | undefined {
    const waves = this.getWaves();
    const { passRewards = [], hisotyrPassCount = 0 } = this.#info ?? {};
    if (passRewards.length) {
      const stageRefId = Math.min(...passRewards);
      const index = waves.findIndex(stage => stage.stageRefId === stageRefId) + 1;
      return { index, getBtn: true, rewards: this.#stage(stageRefId)?.firstReward ?? [], stageRefId };
    }
    const index = (Math.floor(hisotyrPassCount / firstInterval) + 1) * firstInterval;
    const next = waves.slice(hisotyrPassCount).find(({ firstReward }) => firstReward?.length);
    return next && { index, getBtn: false, rewards: next.firstReward!, stageRefId: next.stageRefId };
  }

  /** Returns the reward of a rank. */
  getRankReward(rank: number): { rewards: readonly Goods[] } | undefined {
    const bands = DI.Ref.RefMgrendlessTrialRankRewardRef.getRefAll();
    const band = bands.find(({ rangeMin, rangeMax }) => rangeMin <= rank && rank <= rangeMax);
    return band && { rewards: band.reward };
  }

  /** Claims the reward for the first victory over a wave. */
  async cmdEndlessTrialPassRewardReqMsg(stageRefId: number): Promise<void> {
    const answer = await sendOnce(new RequestEndlessTrialPassReward({ refId: stageRefId }));
    if (!answer) return;
    if (this.#info) this.#info.passRewards = this.#info.passRewards.filter(id => id !== answer.refId);
    DI.DIEvent.dispatchEvent(DIEventType.ENDLESS_REWARD, answer.reward, '首通奖励');
  }

  /** Loads the ranking of the endless trial. */
  cmdGetTargetRankInfoReqMsg(): Promise<CmdGetTargetRankInfoRspMsg | undefined> {
    return DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(
      CmdRankType.EndlessTrial,
      maxRanks,
      (one, other) => Number(other.playerScore) - Number(one.playerScore),
    );
  }

  #stage(stageRefId: number): StageRow | undefined {
    return DI.Ref.RefMgrstageRef_28.getRef('stageRefId', stageRefId);
  }
}
