import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { ServerGroupType } from '#app/enum/server-group';
import type { CmdRankType } from '#app/generated/enums';
import type {
  CmdBattleReportVO,
  CmdBossServerBattleCSRspMsg,
  CmdBossServerInfoCSRspMsg,
  CmdBossServerInfoRspMsg,
  CmdBossServerReportCSRspMsg,
  CmdCulminationBattleCSRspMsg,
  CmdCulminationInfoCSRspMsg,
  CmdCulminationInfoRspMsg,
  CmdRankInfoCSRspMsg,
} from '#app/generated/messages';
import {
  RequestBossServerBattleCS,
  RequestBossServerInfo,
  RequestBossServerInfoCS,
  RequestBossServerReportCS,
  RequestCulminationBattleCS,
  RequestCulminationInfo,
  RequestCulminationInfoCS,
  RequestGetBattleReport,
  RequestRankInfoCS,
} from '#app/generated/requests';
import type { Net } from '#app/net/net';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

const { bossServer, culmination } = ServerGroupType;

const bossTeams = [FormationType.bossServer_1, FormationType.bossServer_2, FormationType.bossServer_3];

/** Requests of the server boss and the pinnacle tournament. Nothing is cached. */
export class ModelChallenge extends ModelBehavior {
  declare static readonly instance: ModelChallenge;

  // ---- Server boss

  get bossNet(): Net {
    return DI.ModelMgr.ModelServer.netOf(bossServer);
  }

  /** Whether each of the three teams has at least one hero. */
  isCanFightBossServer(): boolean {
    return bossTeams.every(team => !!DI.ModelMgr.ModelHero.getBattleInfo(team)?.monsters.length);
  }

  /** Requests the player's attacks and his highest damage. */
  reqBossServerInfo(): Promise<CmdBossServerInfoRspMsg | undefined> {
    return DI.Net.send(new RequestBossServerInfo());
  }

  /** Requests the current boss and the end of the event. */
  reqCSBossServerInfo(): Promise<CmdBossServerInfoCSRspMsg | undefined> {
    return DI.ModelMgr.ModelServer.askGroup(bossServer, new RequestBossServerInfoCS());
  }

  reqCSBossServerBattle(): Promise<CmdBossServerBattleCSRspMsg | undefined> {
    return sendOnce(new RequestBossServerBattleCS(), request =>
      DI.ModelMgr.ModelServer.askGroup(bossServer, request),
    );
  }

  /** Requests the battles of a player's best attack. */
  reqCSBossServerReport(playerId: Int64): Promise<CmdBossServerReportCSRspMsg | undefined> {
    return DI.ModelMgr.ModelServer.askGroup(bossServer, new RequestBossServerReportCS({ playerId }));
  }

  reqCSRankInfo(type: CmdRankType, topRank = 50, rankSubType = ''): Promise<CmdRankInfoCSRspMsg | undefined> {
    return DI.ModelMgr.ModelServer.askGroup(
      bossServer,
      new RequestRankInfoCS({ type, topRank, rankSubType }),
    );
  }

  async reqBattleReport(battleId: string): Promise<CmdBattleReportVO | undefined> {
    const answer = await DI.ModelMgr.ModelServer.askGroup(
      bossServer,
      new RequestGetBattleReport({ battleId }),
    );
    return answer?.report;
  }

  // ---- Pinnacle tournament

  get culminationNet(): Net {
    return DI.ModelMgr.ModelServer.netOf(culmination);
  }

  /** Requests when the player can challenge again. */
  reqCulminationInfo(): Promise<CmdCulminationInfoRspMsg | undefined> {
    return DI.Net.send(new RequestCulminationInfo());
  }

  /** Requests the holders of the seats. */
  reqCSCulminationInfo(): Promise<CmdCulminationInfoCSRspMsg | undefined> {
    return DI.ModelMgr.ModelServer.askGroup(culmination, new RequestCulminationInfoCS());
  }

  /** @param refId - seat that the player challenges */
  reqCSCulminationBattle(refId: number): Promise<CmdCulminationBattleCSRspMsg | undefined> {
    return sendOnce(new RequestCulminationBattleCS({ refId }), request =>
      DI.ModelMgr.ModelServer.askGroup(culmination, request),
    );
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelChallenge: ModelChallenge;
  }
}
