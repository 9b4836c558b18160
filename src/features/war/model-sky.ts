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
    /** The player has another number of attempts. */
    [DIEventType.SKY_INFO_RETURN]: [];
    /** He stands elsewhere, or has other opponents. */
    [DIEventType.SKY_INFO_RETURN2]: [];
    /** Whom he has praised today is known. */
    [DIEventType.SKY_LIKE_RETURN]: [];
    /** He has seen how a fight for a place has ended, and can go on. */
    [DIEventType.SKY_BATTLE_END]: [];
  }
}
/** The `status` of a fight that was fought; otherwise the other one has moved. */
const wasFought = 0;
const rankingLength = 100;

/** The sky ladder, on which players of all servers fight for places: where the player stands, and what he can do there. */
export class ModelSky extends ContestModel {
  declare static readonly instance: ModelSky;

  override readonly serverGroupType = ServerGroupType.ladder;

  ladder: CmdServerGroupFunction = { startTime: 0, endTime: 0, status: 0 };

  info: CmdLadderInfo | undefined;
  /** Whom the player can challenge. */
  tlPlayer: readonly CmdServerPlayerInfo[] = [];
  /** −1 for none. */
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
    this.forgetPlaces();
  }

  /** Whether a season runs. */
  get ladderOpen(): boolean {
    return this.ladder.status === GroupStatus.running;
  }

  /** How often the player can still fight. */
  getFightTimes(): number {
    return this.info?.challengeTimes ?? 0;
  }

  /** How often he can each day for nothing. */
  getMaxTimes(): number {
    return this.info?.freeTimes ?? 0;
  }

  // ---- The season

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

  private forgetPlaces(): void {
    this.tlPlayer = [];
    this.rank = -1;
    this.self = null;
  }

  // ---- Fights

  /** Fights somebody for his place. Gives whether the server has decided: there may be nothing to see of it. */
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

  /** Spends all attempts that are left at once. */
  async cmdLadderQuickBattleReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestLadderQuickBattle());
    if (!answer) return;
    const goods = answer.reward?.tlCmdGoods ?? [];
    if (goods.length) DI.CtrlMgr.CtrlTip.showRewardGet(goods);
    else DI.showTipFW('连战皆负，未有所获');
    void this.cmdLadderInfoCSReqMsg();
    void this.cmdLadderInfoReqMsg();
  }

  /** @param type - 0 for the fights of the player, 1 for those of the best */
  async cmdLadderHistoryListReqMsg(type: number): Promise<readonly CmdLadderHistory[] | undefined> {
    return (await DI.Net.send(new RequestLadderHistoryList({ type })))?.items;
  }

  // ---- The best

  /** Between two seasons the player's own server knows them, too. */
  private askWhereOpen<Answer>(request: RequestMsg<unknown, Answer>): Promise<Answer | undefined> {
    return this.ladderOpen ? this.askGroup(request) : DI.Net.send(request);
  }

  /** The first three, in their order. */
  async cmdLadderLikeListCSReqMsg(): Promise<readonly CmdServerPlayerInfo[] | undefined> {
    return (await this.askWhereOpen(new RequestLadderLikeListCS()))?.items;
  }

  cmdLadderRankCSReqMsg(): Promise<CmdLadderRankCSRspMsg | undefined> {
    return this.askWhereOpen(new RequestLadderRankCS({ topRank: rankingLength }));
  }

  /** Whether the player has praised enough for today. */
  checkLikeMax(): boolean {
    return this.likeTimes <= 0;
  }

  checkLiked(playerId: Int64): boolean {
    return this.liked.includes(playerId);
  }

  /** Gives whether the server has said whom the player has praised today. */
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

  // ---- Who somebody is

  requestCmdPlayerCommonInfo(
    playerId: Int64,
    fightType: enumBattleType,
  ): Promise<CmdPlayerCommonInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPlayerCommonInfo({ playerId, fightType }));
  }

  /** @param raceType - 1 for the duels of everybody, 2 for those at the peak */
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
