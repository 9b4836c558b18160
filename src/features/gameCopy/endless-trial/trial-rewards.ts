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
    /** Other waves than before have a reward for the first victory over them. */
    [DIEventType.ENDLESS_REWARD_BC]: [];
  }
}

/** What a wave brings. */
interface WaveReward {
  rewards: readonly Goods[];
  stageRefId: number;
}

/** The next reward for the first victory over a wave. */
interface FirstReward extends WaveReward {
  /** The number of the wave. */
  index: number;
  /** Whether it can be taken. */
  getBtn: boolean;
}

/** How many places the ranking shows. */
const placesShown = 50;
/** How many waves lie between two rewards for first victories. */
const firstInterval = 5;

/** Keeps what the server says of the endless trial, and knows what can be won there. */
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

  /** What the server has said last. */
  getInfo(): CmdEndlessTrialInfoRspMsg | undefined {
    return this.#info;
  }

  setInfo(info: CmdEndlessTrialInfoRspMsg): void {
    this.#info = info;
  }

  getWaves(): readonly StageRow[] {
    return DI.Ref.RefMgrstageRef_28.getRefAll();
  }

  /** The number of a wave, from 1 on. */
  waveOf(stageRefId: number): number {
    return Math.max(stageRefId - (this.getWaves()[0]?.stageRefId ?? 0) + 1, 1);
  }

  /** The next wave of today. */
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

  /** What a place in the ranking brings. */
  getRankReward(rank: number): { rewards: readonly Goods[] } | undefined {
    const bands = DI.Ref.RefMgrendlessTrialRankRewardRef.getRefAll();
    const band = bands.find(({ rangeMin, rangeMax }) => rangeMin <= rank && rank <= rangeMax);
    return band && { rewards: band.reward };
  }

  /** Takes the reward for the first victory over a wave. */
  async cmdEndlessTrialPassRewardReqMsg(stageRefId: number): Promise<void> {
    const answer = await sendOnce(new RequestEndlessTrialPassReward({ refId: stageRefId }));
    if (!answer) return;
    if (this.#info) this.#info.passRewards = this.#info.passRewards.filter(id => id !== answer.refId);
    DI.DIEvent.dispatchEvent(DIEventType.ENDLESS_REWARD, answer.reward, '首通奖励');
  }

  /** Who went furthest. */
  cmdGetTargetRankInfoReqMsg(): Promise<CmdGetTargetRankInfoRspMsg | undefined> {
    return DI.ModelMgr.ModelRank.requestCmdGetTargetRankInfo(
      CmdRankType.EndlessTrial,
      placesShown,
      (one, other) => Number(other.playerScore) - Number(one.playerScore),
    );
  }

  #stage(stageRefId: number): StageRow | undefined {
    return DI.Ref.RefMgrstageRef_28.getRef('stageRefId', stageRefId);
  }
}
