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
    /** `bossRankData` is new. */
    [DIEventType.GUILD_BOSS_GET_RANK]: [];
    [DIEventType.GUILD_BOSS_MOP_UP]: [];
  }
}

/** The bosses whom the members fight one after the other. What is told of them comes as events. */
export class GuildBoss extends ModelBehavior {
  /** The stage of the fight that was begun last. */
  NowFightStageId: number | undefined;
  /** Who has hurt a boss most: the last such ranking. */
  bossRankData: CmdGuildBossGetRankRspMsg | undefined;

  async CmdGuildCurrBossInfoReqMsg(): Promise<CmdGuildCurrBossInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGuildCurrBossInfo());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_CURR_BOSS_INFO, answer);
    return answer;
  }

  /** @param boss - a row of `guildBossRef`; without it, the one that is fought now */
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

  // ---- What strengthens all members

  async CmdGuildBossBuffInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestGuildBossBuffInfo());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_BOSS_BUFF_INFO, answer.buffInfo);
  }

  async CmdGuildBossChargeBuffReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestGuildBossChargeBuff());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_BOSS_BUFF_INFO, answer.buffInfo);
  }

  /** Calls everybody to the fight. */
  async CmdGuildBossMassReqMsg(msg: string): Promise<boolean> {
    return !!(await sendOnce(new RequestGuildBossMass({ msg })));
  }

  // ---- Fights

  /** Buys an attempt. */
  async CmdGuildBossChargeCountReqMsg(bossRefId: number): Promise<boolean> {
    return !!(await sendOnce(new RequestGuildBossChargeCount({ bossRefId })));
  }

  /** Settles a fight as the player's best one has ended. */
  async CmdGuildBossSweepReqMsg(bossRefId: number): Promise<void> {
    const answer = await sendOnce(new RequestGuildBossSweep({ bossRefId }));
    if (!answer) {
      // Others may have beaten it.
      void this.CmdGuildCurrBossInfoReqMsg();
      return;
    }
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.rewards?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.GUILD_BOSS_MOP_UP);
  }

  /** Gives whether the fight has begun. */
  async CmdStartBattleReqMsg(type: enumBattleType, stageRefId: number, bossId: number): Promise<boolean> {
    const answer = await sendOnce(new RequestStartBattle({ type, stageRefId, bossId }));
    if (!answer?.report) return false;
    this.NowFightStageId = stageRefId;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report });
    return true;
  }
}
