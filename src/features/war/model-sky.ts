import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import type {
  CmdLadderHistory,
  CmdLadderInfo,
  CmdLadderRankCSRspMsg,
  CmdPeakDuelPlayerInfoRspMsg,
  CmdPlayerCommonInfoRspMsg,
  CmdServerGroupFunction,
  CmdServerGroupFunctionRspMsg,
  CmdServerPlayerInfo,
} from '#app/generated/messages';
import {
  RequestLadderBattleCS,
  RequestLadderBuyTimes,
  RequestLadderHistoryList,
  RequestLadderInfo,
  RequestLadderInfoCS,
  RequestLadderLikeListCS,
  RequestLadderLikePlayer,
  RequestLadderLikeSelf,
  RequestLadderQuickBattle,
  RequestLadderRankCS,
  RequestLadderTargetRefreshCS,
  RequestPeakDuelPlayerInfo,
  RequestPlayerCommonInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';
import type { RequestMsg } from '#framework/proto/request-msg';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's attempts have changed. */
    [DIEventType.SKY_INFO_RETURN]: [];
    /** The player's rank or opponents have changed. */
    [DIEventType.SKY_INFO_RETURN2]: [];
    /** The list of players whom the player has liked today has loaded. */
    [DIEventType.SKY_LIKE_RETURN]: [];
    /** The player has closed the result of a ladder battle. */
    [DIEventType.SKY_BATTLE_END]: [];
  }
}
/** `status` of a completed battle. With any other value the opponent's rank has changed. */
const wasFought = 0;
const rankingLength = 100;

/** Sky ladder: players of all servers fight for ranks. */
export class ModelSky extends ContestModel {
  declare static readonly instance: ModelSky;

  override readonly serverGroupType = ServerGroupType.ladder;

  ladder: CmdServerGroupFunction = { startTime: 0, endTime: 0, status: 0 };

  info: CmdLadderInfo | undefined;
  /** Opponents whom the player can challenge. */
  tlPlayer: readonly CmdServerPlayerInfo[] = [];
  /** -1 for an unranked player. */
  rank = -1;
  self: CmdServerPlayerInfo | null = null;

  private liked: readonly Int64[] = [];
  private likeTimes = 0;

  protected override onTimes({ ladder }: CmdServerGroupFunctionRspMsg): void {
    this.ladder = ladder;
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.ladder = { startTime: 0, endTime: 0, status: 0 };
    this.info = undefined;
    this.liked = [];
    this.clearRanking();
  }

  /** Whether a season is running. */
  get ladderOpen(): boolean {
    return this.ladder.status === GroupStatus.running;
  }

  /** Returns the remaining attempts. */
  getFightTimes(): number {
    return this.info?.challengeTimes ?? 0;
  }

  /** Returns the free attempts a day. */
  getMaxTimes(): number {
    return this.info?.freeTimes ?? 0;
  }

  // ---- Season

  async cmdLadderInfoReqMsg(): Promise<void> {
    this.takeInfo(await DI.Net.send(new RequestLadderInfo()));
  }

  async cmdLadderBuyTimesReqMsg(): Promise<void> {
    this.takeInfo(await sendOnce(new RequestLadderBuyTimes()));
  }

  private takeInfo(answer: { info: CmdLadderInfo | null } | undefined): void {
    if (!answer?.info) return;
    this.info = answer.info;
    DI.DIEvent.dispatchEvent(DIEventType.SKY_INFO_RETURN);
  }

  async cmdLadderInfoCSReqMsg(): Promise<void> {
    const answer = await this.askGroup(new RequestLadderInfoCS());
    if (!answer) return;
    this.rank = answer.rank;
    this.self = answer.self;
    this.tlPlayer = answer.tlPlayer;
    DI.DIEvent.dispatchEvent(DIEventType.SKY_INFO_RETURN2);
  }

  async cmdLadderTargetRefreshCSReqMsg(): Promise<void> {
    const answer = await this.askGroup(new RequestLadderTargetRefreshCS());
    if (!answer) return;
    this.tlPlayer = answer.tlPlayer;
    DI.DIEvent.dispatchEvent(DIEventType.SKY_INFO_RETURN2);
  }

  private clearRanking(): void {
    this.tlPlayer = [];
    this.rank = -1;
    this.self = null;
  }

  // ---- Battles

  /** Challenges a player for his rank. Returns whether the server accepted it; there can still be no battle. */
  async cmdLadderBattleCSReqMsg({ basicInfo, index }: CmdServerPlayerInfo): Promise<boolean> {
    if (!basicInfo) return false;
    if (!DI.ModelMgr.ModelHero.getBattleInfo(FormationType.Ladder)?.monsters.length) {
      DI.showTipFW('出战阵容不能为空');
      return false;
    }
    const fight = new RequestLadderBattleCS({ targetPlayerId: basicInfo.id, index });
    const answer = await this.askGroupOnce(fight);
    if (!answer) return false;
    const { status, report, left, right } = answer;
    if (status !== wasFought) {
      DI.showTipFW('天梯发生变化，请重新刷新');
    } else if (report) {
      const fightType = enumBattleType.ladder;
      DI.CtrlMgr.CtrlBattle.enterBattle({ report, fightType, arenaInfo: { left, right } });
    }
    return true;
  }

  /** Uses all remaining attempts at once, without showing the battles. */
  async cmdLadderQuickBattleReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestLadderQuickBattle());
    if (!answer) return;
    const goods = answer.reward?.tlCmdGoods ?? [];
    if (goods.length) DI.CtrlMgr.CtrlTip.showRewardGet(goods);
    else DI.showTipFW('连战皆负，未有所获');
    void this.cmdLadderInfoCSReqMsg();
    void this.cmdLadderInfoReqMsg();
  }

  /** @param type - 0 for the player's own battles, 1 for those of top players */
  async cmdLadderHistoryListReqMsg(type: number): Promise<readonly CmdLadderHistory[] | undefined> {
    return (await DI.Net.send(new RequestLadderHistoryList({ type })))?.items;
  }

  // ---- Top players

  /** Sends a request to the server group or, between two seasons, to the player's own server. */
  private askWhereOpen<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    return this.ladderOpen ? this.askGroup(request) : DI.Net.send(request);
  }

  /** Returns the top three, in the order of their ranks. */
  async cmdLadderLikeListCSReqMsg(): Promise<readonly CmdServerPlayerInfo[] | undefined> {
    return (await this.askWhereOpen(new RequestLadderLikeListCS()))?.items;
  }

  cmdLadderRankCSReqMsg(): Promise<CmdLadderRankCSRspMsg | undefined> {
    return this.askWhereOpen(new RequestLadderRankCS({ topRank: rankingLength }));
  }

  /** Returns whether the player has no likes left today. */
  checkLikeMax(): boolean {
    return this.likeTimes <= 0;
  }

  checkLiked(playerId: Int64): boolean {
    return this.liked.includes(playerId);
  }

  /** Loads whom the player has liked today. Returns whether the server answered. */
  async cmdLadderLikeSelfReqMsg(): Promise<boolean> {
    return this.takeLikes(await DI.Net.send(new RequestLadderLikeSelf()));
  }

  async cmdLadderLikePlayerReqMsg(playerId: Int64): Promise<void> {
    const answer = await sendOnce(new RequestLadderLikePlayer({ playerId }));
    if (this.takeLikes(answer)) DI.CtrlMgr.CtrlTip.showRewardGet(answer?.reward?.tlCmdGoods);
  }

  private takeLikes(answer: { likePlayer: readonly Int64[]; likeTimes: number } | undefined): boolean {
    if (!answer) return false;
    this.liked = answer.likePlayer;
    this.likeTimes = answer.likeTimes;
    DI.DIEvent.dispatchEvent(DIEventType.SKY_LIKE_RETURN);
    return true;
  }

  // ---- Players

  requestCmdPlayerCommonInfo(
    playerId: Int64,
    fightType: enumBattleType,
  ): Promise<CmdPlayerCommonInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPlayerCommonInfo({ playerId, fightType }));
  }

  /** @param raceType - 1 for the normal race, 2 for the peak race */
  requestCmdPeakDuelPlayerInfo(
    targetPlayerId: Int64,
    raceType: number,
  ): Promise<CmdPeakDuelPlayerInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPeakDuelPlayerInfo({ targetPlayerId, raceType }));
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSky: ModelSky;
  }
}
