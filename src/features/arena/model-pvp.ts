import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdFormationFunctionParamKeyType, FormationType } from '#app/enum/formation';
import { isWinner } from '#app/game/battle/entry/outcome';
import type {
  CmdPlatformBattleInfoRspMsg,
  CmdPlatformChallengeHistoryVO,
  CmdPlatformInfoRspMsg,
  CmdPlatformPlayerVO,
  CmdPlayerVO,
  CmdStartBattleReqMsg,
} from '#app/generated/messages';
import {
  RequestMonsterFormation,
  RequestPlatformBattleInfo,
  RequestPlatformBuyTicket,
  RequestPlatformChangeSkipSetting,
  RequestPlatformHistoryList,
  RequestPlatformInfo,
  RequestPlatformLikePlayer,
  RequestPlatformRank,
  RequestPlatformTargetRefresh,
  RequestStartBattle,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import type { Int64 } from '#framework/proto/int64';

/** The two players of an arena battle, for the result. */
export interface ArenaSides {
  /** The player, with his points before the battle. */
  left: CmdPlayerVO & { points?: number };
  right: CmdPlatformPlayerVO;
}

/** Data of the player's season. Incomplete until it was requested. */
export type PlatformInfo = Partial<CmdPlatformInfoRspMsg>;

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.ARENA_INFO_RETURN]: [];
    [DIEventType.ARENA_RANKINFO_RETURN]: [ranking: readonly CmdPlatformPlayerVO[]];
    [DIEventType.ARENA_RECORD_RETURN]: [fights: readonly CmdPlatformChallengeHistoryVO[]];
    [DIEventType.ARENA_LIKE_END]: [playerId: Int64];
    /** The result of an arena battle was shown. */
    [DIEventType.ARENA_BATTLE_END]: [];
  }
}

/** Milliseconds that the server needs to begin a day. */
const dayStartDelay = 1000;

/** The player's arena season, its ranking, and his battles against other players. */
export class ModelPvp extends ModelBehavior {
  declare static readonly instance: ModelPvp;

  arenaInfo: PlatformInfo | undefined;
  myRankInfo: CmdPlatformPlayerVO | undefined;
  tlRankInfo: readonly CmdPlatformPlayerVO[] = [];

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(FW.FWEvent, FWEventType.theNextDay, () => {
      this.toolSet.addDelay(dayStartDelay, this.beginDay, this);
    });
  }

  /** Requests the season again: free attempts and tickets are reset daily, and a new season may have begun. */
  private beginDay(): void {
    if (this.arenaInfo) void this.cmdPlatformInfoReqMsg();
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.arenaInfo = undefined;
    this.myRankInfo = undefined;
    this.tlRankInfo = [];
  }

  // ---- Season

  async cmdPlatformInfoReqMsg(): Promise<PlatformInfo | undefined> {
    const answer = await DI.Net.send(new RequestPlatformInfo());
    if (!answer) return undefined;
    this.arenaInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.ARENA_INFO_RETURN);
    void this.setCanSkipbattle();
    return answer;
  }

  async cmdPlatformBuyTicketReqMsg(count: number): Promise<void> {
    const answer = await DI.Net.send(new RequestPlatformBuyTicket({ count }));
    if (answer) this.learn({ ticket: answer.ticket }, '购买成功');
  }

  async cmdPlatformTargetRefreshReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestPlatformTargetRefresh());
    if (answer) this.learn({ target: answer.target }, '刷新成功');
  }

  async cmdPlatformChangeSkipSettingReqMsg(value: boolean): Promise<void> {
    const answer = await DI.Net.send(new RequestPlatformChangeSkipSetting({ value }));
    if (answer) this.learn({ skipBattle: answer.value });
  }

  private learn(news: PlatformInfo, tip?: string): void {
    if (tip) DI.showTipFW(tip);
    this.arenaInfo = { ...this.arenaInfo, ...news };
    DI.DIEvent.dispatchEvent(DIEventType.ARENA_INFO_RETURN);
  }

  /** Marks the main team once the player has fought often enough to skip battles. */
  async setCanSkipbattle(): Promise<void> {
    const key = CmdFormationFunctionParamKeyType.ARENA_CHALLENGE;
    await DI.Ref.preload('pLConfigRef');
    const needed = DI.Ref.findSetting('pLConfigRef', 'plSkillBattleTimes') ?? 0;
    // Read only now, as the player may have changed his team during the preload.
    const { CacheMgr, ModelMgr, Net } = DI;
    const team = ModelMgr.ModelHero.getBattleInfo(FormationType.main);
    const isMarked = team?.param.some(param => param.key === key);
    if (!team || isMarked || (this.arenaInfo?.challengeCount ?? 0) < needed) return;
    const info = Func.deepClone(team);
    info.param.push({ key, value: 1 });
    const heroes = team.monsters.map(({ monsterUniqueId }) => CacheMgr.getCmdMonsterVO(monsterUniqueId));
    const power = ModelMgr.ModelHero.getTeamFightValue(heroes);
    await Net.send(new RequestMonsterFormation({ info, power, type: 0 }));
  }

  // ---- Other players

  async cmdPlatformRankReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestPlatformRank());
    if (!answer) return;
    this.myRankInfo = answer.self;
    this.tlRankInfo = answer.items;
    DI.DIEvent.dispatchEvent(DIEventType.ARENA_RANKINFO_RETURN, answer.items);
  }

  /** Requests the player's battles, which arrive with `ARENA_RECORD_RETURN`. */
  async cmdPlatformHistoryListReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestPlatformHistoryList());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.ARENA_RECORD_RETURN, answer.items);
  }

  async cmdPlatformLikePlayerReqMsg(playerId: Int64): Promise<void> {
    const answer = await sendOnce(new RequestPlatformLikePlayer({ playerId }));
    if (!answer) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.ARENA_LIKE_END, playerId);
    await this.cmdPlatformRankReqMsg();
  }

  requestCmdPlayerInfo(playerId: Int64): Promise<CmdPlatformBattleInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPlatformBattleInfo({ playerId }));
  }

  // ---- Battles

  /** Challenges an opponent. Shows the battle, or only its result if the player skips battles. */
  async challengeReqMsg(targetPlayerId: Int64, index: number, arenaInfo: ArenaSides): Promise<void> {
    const { CtrlBattle } = DI.CtrlMgr;
    if (CtrlBattle._battleArenaEnd.isLoad) return;
    const isSkipped = this.arenaInfo?.skipBattle;
    const battle = await this.startBattle('Platform', { targetPlayerId, index });
    if (!battle) return;
    if (isSkipped) CtrlBattle.showBattleArenaEnd({ ...battle, arenaInfo }, isWinner(battle.report));
    else CtrlBattle.enterBattle({ ...battle, arenaInfo });
  }

  /** Starts a friendly battle. Returns whether it has begun. */
  async challengePlayerReq(targetPlayerId: Int64): Promise<boolean> {
    const battle = await this.startBattle('Contest', { targetPlayerId });
    if (battle) DI.CtrlMgr.CtrlBattle.enterBattle(battle);
    return !!battle;
  }

  /**
   * Returns `undefined` when the server refuses, or when a battle of this type is still running, which is then shown
   * again.
   */
  private async startBattle(key: 'Platform' | 'Contest', request: Partial<CmdStartBattleReqMsg>) {
    const type = DI.Ref.RefMgrfightRef.getRef('key', key)!.type;
    if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombatByType(type)) return undefined;
    const answer = await sendOnce(new RequestStartBattle({ ...request, type }));
    return answer?.report ? { report: answer.report, fightType: type } : undefined;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelPvp: ModelPvp;
  }
}
