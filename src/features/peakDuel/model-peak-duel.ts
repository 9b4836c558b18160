import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ServerGroupType } from '#app/enum/server-group';
import { CmdPeakDuelRaceType } from '#app/generated/enums';
import type {
  CmdPeakDuelBattleRecordRspMsg,
  CmdPeakDuelBattleStatsRspMsg,
  CmdPeakDuelChallengeCSRspMsg,
  CmdPeakDuelLegendListRspMsg,
  CmdPeakDuelLikePlayerRspMsg,
  CmdPeakDuelNormalInfoRspMsg,
  CmdPeakDuelPeakInfoRspMsg,
  CmdPeakDuelPlayer,
  CmdPeakDuelRankCSRspMsg,
  CmdServerGroupFunctionRspMsg,
} from '#app/generated/messages';
import {
  RequestPeakDuelBattleRecord,
  RequestPeakDuelBattleStats,
  RequestPeakDuelBuyTimes,
  RequestPeakDuelChallengeCS,
  RequestPeakDuelLegendList,
  RequestPeakDuelLikeList,
  RequestPeakDuelLikePlayer,
  RequestPeakDuelNormalInfo,
  RequestPeakDuelPeakInfo,
  RequestPeakDuelRankCS,
  RequestPeakDuelRefreshTargetCS,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

/** Contest status between two seasons. */
export const preparing = 1;

/**
 * Peak duel: one-on-one battles against players of all servers. Players fight for grades in the normal race and for
 * ranks in the peak race. Requests return `undefined` if the server refuses them.
 */
export class ModelPeakDuel extends ContestModel {
  declare static readonly instance: ModelPeakDuel;

  override readonly serverGroupType = ServerGroupType.peakDuel;

  /** Whether the player can enter. */
  funcOpen = false;
  peakDuelNormalInfo: CmdPeakDuelNormalInfoRspMsg | undefined;
  peakDuelPeakInfo: CmdPeakDuelPeakInfoRspMsg | undefined;
  peakDuelRankInfo: CmdPeakDuelBattleStatsRspMsg | undefined;
  /** Players whom the player has liked today. */
  peakDuelLikeList: readonly Int64[] = [];
  /** Top players of the last season. */
  peakDuelLegendList: readonly CmdPeakDuelPlayer[] = [];

  protected override onTimes({ peakDuel }: CmdServerGroupFunctionRspMsg): void {
    const isUnlocked = !!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.PeakDuel, false);
    this.funcOpen = isUnlocked && peakDuel.status !== preparing;
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.funcOpen = false;
    this.peakDuelNormalInfo = this.peakDuelPeakInfo = this.peakDuelRankInfo = undefined;
    this.peakDuelLikeList = [];
    this.peakDuelLegendList = [];
  }

  // ---- Races

  async requestPeakDuelNormalInfo(): Promise<CmdPeakDuelNormalInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestPeakDuelNormalInfo());
    if (answer) this.peakDuelNormalInfo = answer;
    return answer;
  }

  async requestPeakDuelPeakInfo(): Promise<CmdPeakDuelPeakInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestPeakDuelPeakInfo());
    if (answer) this.peakDuelPeakInfo = answer;
    return answer;
  }

  /** Buys one more attempt. Returns whether it succeeded. */
  async requestPeakDuelBuyTimes(type: CmdPeakDuelRaceType): Promise<boolean> {
    const answer = await DI.Net.send(new RequestPeakDuelBuyTimes({ type, count: 1 }));
    if (!answer) return false;
    const { challengeNum, buyNum } = answer;
    const info = type === CmdPeakDuelRaceType.NORMAL ? this.peakDuelNormalInfo : this.peakDuelPeakInfo;
    if (info) Object.assign(info, { challengeNum, buyNum });
    DI.showTipFW('挑战次数+1');
    return true;
  }

  /** Rerolls the opponents in the peak race. Returns whether the server answered. */
  async requestPeakDuelRefreshTarget(): Promise<boolean> {
    const answer = await this.askGroup(new RequestPeakDuelRefreshTargetCS());
    if (answer && this.peakDuelPeakInfo) this.peakDuelPeakInfo.target = answer.target;
    return !!answer;
  }

  /**
   * Starts a duel. In the peak race the battle opens at once. In the normal race the caller opens it after showing the
   * opponent.
   *
   * @param targetPlayerId - 0 lets the server choose the opponent
   */
  async requestPeakDuelChallenge(
    raceType: CmdPeakDuelRaceType,
    targetPlayerId: Int64 = 0,
    onSuccess?: (answer: CmdPeakDuelChallengeCSRspMsg) => void,
    onFailure?: () => void,
  ): Promise<CmdPeakDuelChallengeCSRspMsg | undefined> {
    const target = targetPlayerId ? { targetPlayerId } : {};
    const fight = new RequestPeakDuelChallengeCS({ raceType, ...target });
    const answer = await this.askGroupOnce(fight);
    if (!answer?.report) {
      onFailure?.();
      return undefined;
    }
    if (raceType !== CmdPeakDuelRaceType.NORMAL) {
      const { report, left, right } = answer;
      const duelists = { left: left ?? undefined, right: right ?? undefined };
      DI.CtrlMgr.CtrlBattle.enterBattle({ report, ...duelists, fightType: enumBattleType.peakDuelPeak });
    }
    onSuccess?.(answer);
    return answer;
  }

  requestPeakDuelRankInfo(): Promise<CmdPeakDuelRankCSRspMsg | undefined> {
    return this.askGroup(new RequestPeakDuelRankCS());
  }

  // ---- Past battles

  async requestPeakDuelBattleInfo(): Promise<CmdPeakDuelBattleStatsRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestPeakDuelBattleStats());
    if (answer) this.peakDuelRankInfo = answer;
    return answer;
  }

  /** @param type - 0 for the player's own duels, 1 for those of top players */
  requestPeakDuelBattleRecord(
    raceType: CmdPeakDuelRaceType,
    type: number,
  ): Promise<CmdPeakDuelBattleRecordRspMsg | undefined> {
    return DI.Net.send(new RequestPeakDuelBattleRecord({ raceType, type }));
  }

  // ---- Top players of the last season

  /** Whether there is a top player whom the player hasn't liked today. */
  get canLike(): boolean {
    const own = DI.CacheMgr.getCmdPlayer()?.playerId;
    const ids = this.peakDuelLegendList.map(({ basicInfo }) => basicInfo?.info.id);
    return ids.some(id => id !== undefined && id !== own && !this.peakDuelLikeList.includes(id));
  }

  async requestPeakDuelLikeList(): Promise<void> {
    const answer = await DI.Net.send(new RequestPeakDuelLikeList());
    if (answer) this.peakDuelLikeList = answer.likePlayer;
  }

  async requestPeakDuelLike(playerId: Int64): Promise<CmdPeakDuelLikePlayerRspMsg | undefined> {
    const answer = await sendOnce(new RequestPeakDuelLikePlayer({ playerId }));
    if (!answer) return undefined;
    this.peakDuelLikeList = [...this.peakDuelLikeList, answer.playerId];
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    return answer;
  }

  async requestPeakDuelLegendList(): Promise<CmdPeakDuelLegendListRspMsg | undefined> {
    await this.requestPeakDuelLikeList();
    const answer = await DI.Net.send(new RequestPeakDuelLegendList());
    if (answer) this.peakDuelLegendList = answer.players;
    return answer;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelPeakDuel: ModelPeakDuel;
  }
}
