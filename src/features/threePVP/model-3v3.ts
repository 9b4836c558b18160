import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ServerGroupType } from '#app/enum/server-group';
import type {
  CmdBattleReportVO,
  CmdServerGroupFunction,
  CmdServerGroupFunctionRspMsg,
  CmdThreeVThreeRankCSRspMsg,
  CmdThreeVThreeRecordInfo,
  CmdThreeVThreeRefreshEnemyCSRspMsg,
  CmdThreeVThreeReportDetail,
  CmdThreeVThreeTeamInfo,
} from '#app/generated/messages';
import {
  RequestThreeVThreeChallengeCS,
  RequestThreeVThreeChallengeInfoCS,
  RequestThreeVThreeHomePage,
  RequestThreeVThreeQueryRecordCS,
  RequestThreeVThreeRankCS,
  RequestThreeVThreeRecordInfoCS,
  RequestThreeVThreeRefreshEnemyCS,
} from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';
import { TeamRequests } from './team-requests';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's team has fought, and its fights are there to be seen. */
    [DIEventType.BATTLE_3V3_START]: [];
  }
}

/** The contest in which teams of three players fight those of all servers: what it is doing, and the team's fights. */
export class Model3v3 extends TeamRequests {
  declare static readonly instance: Model3v3;

  override readonly serverGroupType = ServerGroupType.threeVthree;

  threeVthreeOpen = false;
  /** Its `CmdThreeVThreeStage`. */
  threeVthreeStatus = 0;
  threeVthreeFunc: CmdServerGroupFunction | undefined;

  /** The last challenge. */
  recordId: Int64 = 0;
  /** Fights of the last challenge that are still to be seen, in their order. */
  tlThreeVThreeReport: CmdBattleReportVO[] = [];
  /** What the last challenge has changed for both teams. */
  tlThreeVThreeReportDetail: readonly CmdThreeVThreeReportDetail[] = [];

  protected override onTimes({ threeVThree }: CmdServerGroupFunctionRspMsg): void {
    this.threeVthreeFunc = threeVThree;
    this.threeVthreeStatus = threeVThree.status;
    this.threeVthreeOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.threeVThree, false);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.threeVthreeOpen = false;
    this.recordId = 0;
    this.resetTlReport();
  }

  // ---- The contest

  async cmdThreeVThreeHomePageReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestThreeVThreeHomePage());
    if (!answer) return;
    this.homeInfo = answer;
    // It may have gone on since the hub was asked.
    this.threeVthreeStatus = answer.stage;
    DI.DIEvent.dispatchEvent(DIEventType.HOME_3V3_PAGE_INFO_UPDATE);
  }

  /** Seconds until the stage ends. */
  checkTimeOut(): number {
    return secondsUntil(this.homeInfo?.stageEndTime);
  }

  /** Seconds until the team can challenge others once more. */
  checkRecoverTimeOut(): number {
    return secondsUntil(this.homeInfo?.challengeRecoverTime);
  }

  /** What a place wins when the contest is settled; nothing without one. */
  getMyRankReward(rank: number): RefRow<'threeVThreeRankRewardRef'> | undefined {
    return DI.Ref.RefMgrthreeVThreeRankRewardRef.getRefAll().findLast(({ min }) => min <= rank);
  }

  // ---- Rivals

  cmdThreeVThreeRefreshEnemyCSReqMsg(): Promise<CmdThreeVThreeRefreshEnemyCSRspMsg | undefined> {
    return this.askGroup(new RequestThreeVThreeRefreshEnemyCS());
  }

  /** Both teams with their heroes, in either order. */
  async cmdThreeVThreeChallengeInfoCSReqMsg(targetTeamId: Int64): Promise<readonly CmdThreeVThreeTeamInfo[]> {
    return (await this.askGroup(new RequestThreeVThreeChallengeInfoCS({ targetTeamId })))?.teams ?? [];
  }

  /** Gives whether the fight took place. */
  async cmdThreeVThreeChallengeCSReqMsg(targetTeamId: Int64): Promise<boolean> {
    const answer = await this.askGroupOnce(new RequestThreeVThreeChallengeCS({ targetTeamId }));
    if (!answer) return false;
    this.resetTlReport();
    this.recordId = answer.recordId;
    this.tlThreeVThreeReportDetail = answer.detail;
    this.tlThreeVThreeReport = answer.report;
    DI.DIEvent.dispatchEvent(DIEventType.BATTLE_3V3_START);
    return true;
  }

  /** Whether the player's team won its last challenge. */
  isWin(): boolean {
    const own = this.tlThreeVThreeReportDetail.find(({ teamId }) => teamId === this.myTeam?.teamId);
    return own?.win === 1;
  }

  resetTlReport(): void {
    this.tlThreeVThreeReport = [];
    this.tlThreeVThreeReportDetail = [];
  }

  cmdThreeVThreeRankCSReqMsg(topRank: number): Promise<CmdThreeVThreeRankCSRspMsg | undefined> {
    return this.askGroup(new RequestThreeVThreeRankCS({ topRank }));
  }

  // ---- Fights of the past

  async cmdThreeVThreeRecordInfoCSReqMsg(): Promise<readonly CmdThreeVThreeRecordInfo[] | undefined> {
    return (await this.askGroup(new RequestThreeVThreeRecordInfoCS()))?.record;
  }

  async playerBattleReplay(recordId: Int64): Promise<readonly CmdBattleReportVO[]> {
    return (await this.askGroup(new RequestThreeVThreeQueryRecordCS({ recordId })))?.report ?? [];
  }
}

function secondsUntil(moment = 0): number {
  return Math.max(moment - TimeUtil.now() / 1000, 0);
}

declare module '#app/controller/model-mgr' {
  interface Models {
    Model3v3: Model3v3;
  }
}
