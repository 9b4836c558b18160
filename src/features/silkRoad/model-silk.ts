import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { ServerGroupType } from '#app/enum/server-group';
import type { CmdRankType } from '#app/generated/enums';
import type {
  CmdGoodsList,
  CmdPlayerCommonInfoRspMsg,
  CmdRankInfoCSRspMsg,
  CmdServerGroupFunction,
  CmdServerGroupFunctionRspMsg,
  CmdSilkBossInfoCSRspMsg,
  CmdSilkBossPlayerInfo,
  CmdSilkCamel,
  CmdSilkCamelListCSRspMsg,
  CmdSilkInfoCSRspMsg,
  CmdSilkMyCamel,
  CmdSilkPlayer,
  CmdSilkRecordListRspMsg,
  CmdSilkWorshipInfoRspMsg,
} from '#app/generated/messages';
import {
  RequestPlayerCommonInfo,
  RequestRankInfoCS,
  RequestServerGroupFunction,
  RequestSilkBossChallengeCS,
  RequestSilkBossInfo,
  RequestSilkBossInfoCS,
  RequestSilkBossServerDamageCS,
  RequestSilkCamelBuyChallengeTimes,
  RequestSilkCamelChallengeCS,
  RequestSilkCamelInfo,
  RequestSilkCamelLevelUp,
  RequestSilkCamelListCS,
  RequestSilkCamelWalkCS,
  RequestSilkFriendSelectOperate,
  RequestSilkInfo,
  RequestSilkInfoCS,
  RequestSilkPickupCS,
  RequestSilkRecordList,
  RequestSilkWorshipDonate,
  RequestSilkWorshipInfo,
} from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.SILK_INFO_RETURN]: [player: CmdSilkPlayer];
    [DIEventType.SILK_ROAD_ALL_INFO_RETURN]: [];
    [DIEventType.SILK_ATK_LIST_RETURN]: [answer: CmdSilkCamelListCSRspMsg];
    [DIEventType.SILK_GOLD_CAMEL_SERVER_INFO_RETURN]: [];
    [DIEventType.SILK_GOLD_CAMEL_INFO_RETURN]: [player: CmdSilkBossPlayerInfo];
    /** The next camel of the player. */
    [DIEventType.SILK_MYCAMEL_INFO_RETURN]: [camel: CmdSilkMyCamel];
    [DIEventType.SILK_TOWER_INFO]: [altar: number];
    /** Caravans were robbed or picked up from. */
    [DIEventType.SILK_CAMEL_UPDATE]: [caravans: readonly CmdSilkCamel[]];
    /** A caravan of the player has set out. */
    [DIEventType.SILK_CAMEL_ADD]: [caravan: CmdSilkCamel];
  }
}

/** The state of the group of servers while the road is open. */
const running = 20;
/** The `status` of a robbery that found no caravan. */
const nobodyThere = 1;

/** The silk road: the caravans of all servers, who robs whom, the gold camel and two altars. */
export class ModelSilk extends ContestModel {
  static override __cname = 'ModelSilk';
  declare static readonly instance: ModelSilk;

  override readonly serverGroupType = ServerGroupType.silk;

  silkOpen = true;
  silk: CmdServerGroupFunction | null = null;

  /** The trade road that is shown. */
  silkInfo: CmdSilkInfoCSRspMsg | null = null;
  myInfo: CmdSilkPlayer | null = null;
  /** Whom the player could rob. */
  tlCamel: readonly CmdSilkCamel[] | null = null;
  bossInfo: CmdSilkBossInfoCSRspMsg | null = null;
  myGoldCamelInfo: CmdSilkBossPlayerInfo | null = null;
  /** The two altars. */
  towerInfo: [CmdSilkWorshipInfoRspMsg | null, CmdSilkWorshipInfoRspMsg | null] | null = null;

  private readonly _tmCmdRankInfoCSRspMsg = new Map<CmdRankType, CmdRankInfoCSRspMsg>();

  protected override onTimes({ silk }: CmdServerGroupFunctionRspMsg): void {
    this.silk = silk;
    this.silkOpen = silk.status === running;
  }

  override async exit(): Promise<void> {
    await super.exit();
    this._tmCmdRankInfoCSRspMsg.clear();
    this.clearInfo();
  }

  /** Forgets all that was only known for the screens. */
  clearInfo(): void {
    this.silkInfo = null;
    this.myInfo = null;
    this.towerInfo = null;
    this.bossInfo = null;
    this.tlCamel = null;
    this.myGoldCamelInfo = null;
  }

  async cmdServerGroupFunctionReqMsg(done?: () => void): Promise<CmdServerGroupFunctionRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestServerGroupFunction());
    if (answer) done?.();
    return answer;
  }

  // ---- The road

  /** Without an answer there is nothing to show: the road closes. */
  async cmdSilkInfoCSReqMsg(scene = 1): Promise<void> {
    const answer = await this.askGroup(new RequestSilkInfoCS({ scene }));
    if (!answer) {
      await DI.CtrlMgr.getCtrlsilkRoad(road => road.closeMainPanel());
      return;
    }
    this.silkInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_ROAD_ALL_INFO_RETURN);
  }

  async cmdSilkInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestSilkInfo());
    if (!answer) return;
    this.myInfo = answer.info;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_INFO_RETURN, answer.info);
  }

  async cmdSilkPickupCSReqMsg(camel: readonly CmdSilkCamel[]): Promise<void> {
    const answer = await this.askGroup(new RequestSilkPickupCS({ camel: [...camel] }));
    if (!answer) return;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_CAMEL_UPDATE, answer.camel);
    showReward(answer.reward);
    void this.cmdSilkInfoReqMsg();
  }

  /** The player's events, the oldest first. */
  async CmdSilkRecordListReqMsg(): Promise<CmdSilkRecordListRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestSilkRecordList());
    answer?.record.sort((one, other) => one.time - other.time);
    return answer;
  }

  // ---- Transports

  /** Gives whether the next camel is known. */
  async cmdSilkCamelInfoReqMsg(): Promise<boolean> {
    const answer = await DI.Net.send(new RequestSilkCamelInfo());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.SILK_MYCAMEL_INFO_RETURN, answer.camel);
    return !!answer;
  }

  async cmdSilkCamelLevelUpReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestSilkCamelLevelUp());
    if (!answer) return;
    const { camel } = answer;
    void DI.CtrlMgr.getCtrlsilkRoad(road => road.sRCamelUp.load(camel.level));
    DI.DIEvent.dispatchEvent(DIEventType.SILK_MYCAMEL_INFO_RETURN, camel);
  }

  async cmdSilkCamelWalkCSReqMsg(): Promise<void> {
    const answer = await this.askGroup(new RequestSilkCamelWalkCS());
    if (!answer) return;
    DI.showTipFW('开始运输');
    void this.cmdSilkInfoReqMsg();
    const own = this.silkInfo?.myCamel;
    if (own && !own.some(({ id }) => id === answer.myCamel.id)) own.push(answer.myCamel);
    DI.DIEvent.dispatchEvent(DIEventType.SILK_CAMEL_ADD, answer.myCamel);
  }

  /** Answers a friend who wants his caravan escorted. */
  async cmdSilkFriendSelectOperateReqMsg(friendPlayerId: Int64, agree: boolean): Promise<void> {
    await DI.Net.send(new RequestSilkFriendSelectOperate({ friendPlayerId, agree }));
  }

  // ---- Robberies

  async cmdSilkCamelListCSReqMsg(): Promise<void> {
    const answer = await this.askGroup(new RequestSilkCamelListCS());
    if (!answer) return;
    this.tlCamel = answer.camel;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_ATK_LIST_RETURN, answer);
  }

  /** @param id - the caravan; 0 for any of that player */
  async cmdSilkCamelChallengeCSReqMsg(targetPlayerId: Int64, id: Int64): Promise<void> {
    const answer = await this.askGroup(new RequestSilkCamelChallengeCS({ targetPlayerId, id }));
    if (!answer) return;
    const { report, status, camel } = answer;
    if (!id && status === nobodyThere) {
      DI.showTipFW('没有可拦截的骆驼');
      return;
    }
    if (report) DI.CtrlMgr.CtrlBattle.enterBattle({ report, fightType: enumBattleType.silkAtk });
    void this.cmdSilkInfoReqMsg();
    if (camel) DI.DIEvent.dispatchEvent(DIEventType.SILK_CAMEL_UPDATE, [camel]);
  }

  async cmdSilkCamelBuyChallengeTimesReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestSilkCamelBuyChallengeTimes());
    if (!answer || !this.myInfo) return;
    this.myInfo.buyChallengeTimes++;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_INFO_RETURN, this.myInfo);
  }

  // ---- The gold camel

  async cmdSilkBossInfoCSReqMsg(): Promise<void> {
    const answer = await this.askGroup(new RequestSilkBossInfoCS());
    if (!answer) return;
    this.bossInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_GOLD_CAMEL_SERVER_INFO_RETURN);
  }

  /** Gives whether the player's attempts are known. */
  async cmdSilkBossInfoReqMsg(): Promise<boolean> {
    const answer = await DI.Net.send(new RequestSilkBossInfo());
    if (!answer) return false;
    this.myGoldCamelInfo = answer.playerInfo;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_GOLD_CAMEL_INFO_RETURN, answer.playerInfo);
    return true;
  }

  /** @param auto - the player doesn't want to see the battle */
  async cmdSilkBossChallengeCSReqMsg(auto = false): Promise<void> {
    const answer = await this.askGroup(new RequestSilkBossChallengeCS());
    if (!answer) return;
    if (this.myGoldCamelInfo) {
      this.myGoldCamelInfo.leftTimes--;
      DI.DIEvent.dispatchEvent(DIEventType.SILK_GOLD_CAMEL_INFO_RETURN, this.myGoldCamelInfo);
    }
    const { report } = answer;
    if (auto) {
      showReward(report?.cmdBattleReward?.reward);
      void this.cmdSilkBossInfoCSReqMsg();
    } else if (report) {
      DI.CtrlMgr.CtrlBattle.enterBattle({ report, fightType: enumBattleType.silkBoss });
    }
  }

  /** What the player's server has done to it. */
  async CmdSilkBossServerDamageCSReqMsg(): Promise<number> {
    return (await this.askGroup(new RequestSilkBossServerDamageCS()))?.damage || 0;
  }

  // ---- Altars

  /** @param altar - 0 or 1; requests count from 1 on */
  async cmdSilkWorshipInfoReqMsg(altar: number): Promise<boolean> {
    return this.takeAltar(altar, await DI.Net.send(new RequestSilkWorshipInfo({ type: altar + 1 })));
  }

  async cmdSilkWorshipDonateReqMsg(altar: number, refId: number): Promise<void> {
    const answer = await DI.Net.send(new RequestSilkWorshipDonate({ type: altar + 1, refId }));
    if (this.takeAltar(altar, answer)) showReward(answer?.reward);
  }

  private takeAltar(altar: number, answer: CmdSilkWorshipInfoRspMsg | undefined): boolean {
    if (!answer) return false;
    this.towerInfo ??= [null, null];
    this.towerInfo[altar] = answer;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_TOWER_INFO, altar);
    return true;
  }

  // ---- Who is who

  async CmdGetTargetRankInfoReqMsg(
    type: CmdRankType,
    topRank = 50,
    _index?: number,
    rankSubType = '',
  ): Promise<CmdRankInfoCSRspMsg | undefined> {
    const answer = await this.askGroup(new RequestRankInfoCS({ type, topRank, rankSubType }));
    if (!answer) return undefined;
    this._tmCmdRankInfoCSRspMsg.set(type, answer);
    DI.DIEvent.dispatchEvent(DIEventType.RANK_UPDATE, type, answer);
    return answer;
  }

  /** What is known of a ranking since it was last asked for. */
  getCmdRankInfoCSRspMsg(type: CmdRankType): CmdRankInfoCSRspMsg | undefined {
    return this._tmCmdRankInfoCSRspMsg.get(type);
  }

  /** Asks who somebody is, on whichever server he plays, and whom he leads into a kind of battle. */
  requestCmdPlayerCommonInfo(
    playerId: Int64,
    fightType = enumBattleType.silkDef,
  ): Promise<CmdPlayerCommonInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPlayerCommonInfo({ playerId, fightType }));
  }
}

function showReward(reward: CmdGoodsList | null | undefined): void {
  DI.CtrlMgr.CtrlTip.showRewardGet(reward?.tlCmdGoods);
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSilk: ModelSilk;
  }
}
