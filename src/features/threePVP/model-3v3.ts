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
    /** The player's team has fought. The reports are available. */
    [DIEventType.BATTLE_3V3_START]: [];
  }
}

/** 3v3 contest: its stage, and the team's battles. */
export class Model3v3 extends TeamRequests {
  declare static readonly instance: Model3v3;

  override readonly serverGroupType = ServerGroupType.threeVthree;

  threeVthreeOpen = false;
  /** Current `CmdThreeVThreeStage`. */
  threeVthreeStatus = 0;
  threeVthreeFunc: CmdServerGroupFunction | undefined;

  /** Id of the last challenge. */
  recordId: Int64 = 0;
  /** Battles of the last challenge that haven't been shown yet. */
  tlThreeVThreeReport: CmdBattleReportVO[] = [];
  /** Results of the last challenge for both teams. */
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

  // ---- Contest

  async cmdThreeVThreeHomePageReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestThreeVThreeHomePage());
    if (!answer) return;
    this.homeInfo = answer;
    // The stage may have changed since the hub was loaded.
    this.threeVthreeStatus = answer.stage;
    DI.DIEvent.dispatchEvent(DIEventType.HOME_3V3_PAGE_INFO_UPDATE);
  }

  /** Returns the seconds until the stage ends. */
  checkTimeOut(): number {
    return secondsUntil(this.homeInfo?.stageEndTime);
  }

  /** Returns the seconds until the team's next attempt. */
  checkRecoverTimeOut(): number {
    return secondsUntil(this.homeInfo?.challengeRecoverTime);
  }

  /** Returns the reward of a rank, or `undefined` for an unranked team. */
  getMyRankReward(rank: number): RefRow<'threeVThreeRankRewardRef'> | undefined {
    return DI.Ref.RefMgrthreeVThreeRankRewardRef.getRefAll().findLast(({ min }) => min <= rank);
  }

  // ---- Rivals

  cmdThreeVThreeRefreshEnemyCSReqMsg(): Promise<CmdThreeVThreeRefreshEnemyCSRspMsg | undefined> {
    return this.askGroup(new RequestThreeVThreeRefreshEnemyCS());
  }

  /** Returns both teams with their heroes, in any order. */
  async cmdThreeVThreeChallengeInfoCSReqMsg(targetTeamId: Int64): Promise<readonly CmdThreeVThreeTeamInfo[]> {
    return (await this.askGroup(new RequestThreeVThreeChallengeInfoCS({ targetTeamId })))?.teams ?? [];
  }

  /** Challenges a team. Returns whether the battle took place. */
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

  /** Returns whether the player's team won its last challenge. */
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

  // ---- Past battles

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
