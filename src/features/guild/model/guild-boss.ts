import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { enumBattleType } from '#app/enum/battle-type';
import type {
  CmdGuildBossBuffInfo,
  CmdGuildBossGetRankRspMsg,
  CmdGuildCurrBossInfoRspMsg,
} from '#app/generated/messages';
import {
  RequestGuildBossBuffInfo,
  RequestGuildBossChargeBuff,
  RequestGuildBossChargeCount,
  RequestGuildBossGetRank,
  RequestGuildBossMass,
  RequestGuildBossRankLikePlayer,
  RequestGuildBossSweep,
  RequestGuildCurrBossInfo,
  RequestStartBattle,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.GUILD_CURR_BOSS_INFO]: [answer: CmdGuildCurrBossInfoRspMsg];
    [DIEventType.GUILD_BOSS_BUFF_INFO]: [buff: CmdGuildBossBuffInfo | null | undefined];
    /** `bossRankData` has changed. */
    [DIEventType.GUILD_BOSS_GET_RANK]: [];
    [DIEventType.GUILD_BOSS_MOP_UP]: [];
  }
}

/** The bosses that the members fight one after the other. Answers are dispatched as events. */
export class GuildBoss extends ModelBehavior {
  /** Stage of the last battle that was started. */
  NowFightStageId: number | undefined;
  /** The last damage ranking that was loaded. */
  bossRankData: CmdGuildBossGetRankRspMsg | undefined;

  async CmdGuildCurrBossInfoReqMsg(): Promise<CmdGuildCurrBossInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGuildCurrBossInfo());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_CURR_BOSS_INFO, answer);
    return answer;
  }

  /** @param boss - a row of `guildBossRef`. Default: the current boss. */
  async CmdGuildBossGetRankReqMsg(boss?: number): Promise<void> {
    const bossRefId = boss ?? (await this.CmdGuildCurrBossInfoReqMsg())?.boosInfo?.bossRefId;
    if (!bossRefId) return;
    const answer = await DI.Net.send(new RequestGuildBossGetRank({ bossRefId }));
    if (!answer) return;
    this.bossRankData = answer;
    DI.DIEvent.dispatchEvent(DIEventType.GUILD_BOSS_GET_RANK);
  }

  async CmdGuildBossRankLikePlayerReqMsg(playerId: Int64, bossRefId: number): Promise<boolean> {
    const answer = await sendOnce(new RequestGuildBossRankLikePlayer({ playerId, bossRefId }));
    DI.CtrlMgr.CtrlTip.showRewardGet(answer?.reward?.tlCmdGoods);
    return !!answer;
  }

  // ---- Buff for all members

  async CmdGuildBossBuffInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestGuildBossBuffInfo());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_BOSS_BUFF_INFO, answer.buffInfo);
  }

  async CmdGuildBossChargeBuffReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestGuildBossChargeBuff());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_BOSS_BUFF_INFO, answer.buffInfo);
  }

  /** Sends a call to battle to all members. */
  async CmdGuildBossMassReqMsg(msg: string): Promise<boolean> {
    return !!(await sendOnce(new RequestGuildBossMass({ msg })));
  }

  // ---- Battles

  /** Buys an attempt. */
  async CmdGuildBossChargeCountReqMsg(bossRefId: number): Promise<boolean> {
    return !!(await sendOnce(new RequestGuildBossChargeCount({ bossRefId })));
  }

  /** Repeats the result of the player's best battle. */
  async CmdGuildBossSweepReqMsg(bossRefId: number): Promise<void> {
    const answer = await sendOnce(new RequestGuildBossSweep({ bossRefId }));
    if (!answer) {
      // Another member may have beaten the boss.
      void this.CmdGuildCurrBossInfoReqMsg();
      return;
    }
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.rewards?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.GUILD_BOSS_MOP_UP);
  }

  /** Returns whether the battle has started. */
  async CmdStartBattleReqMsg(type: enumBattleType, stageRefId: number, bossId: number): Promise<boolean> {
    const answer = await sendOnce(new RequestStartBattle({ type, stageRefId, bossId }));
    if (!answer?.report) return false;
    this.NowFightStageId = stageRefId;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report });
    return true;
  }
}
