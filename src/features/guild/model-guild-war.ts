import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { ServerGroupType } from '#app/enum/server-group';
import type {
  CmdGuildwarBattleListCSRspMsg,
  CmdGuildwarDefRecordListCSRspMsg,
  CmdGuildwarInfoCSRspMsg,
  CmdGuildwarInfoRspMsg,
  CmdGuildwarLogListCSRspMsg,
  CmdGuildwarPlayerBC,
  CmdGuildwarPlayerInfoCSRspMsg,
  CmdGuildwarPoolListCSRspMsg,
} from '#app/generated/messages';
import {
  RequestGuildwarBattleListCS,
  RequestGuildwarChallengeCS,
  RequestGuildwarDefRecordListCS,
  RequestGuildwarInfo,
  RequestGuildwarInfoCS,
  RequestGuildwarLogListCS,
  RequestGuildwarPlayerInfoCS,
  RequestGuildwarPoolListCS,
  RequestGuildwarPoolSelectCS,
} from '#app/generated/requests';
import { closeIfOpen } from '#app/utils/close-if-open';
import type { Int64 } from '#framework/proto/int64';
import { warPhase } from './war/phase';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    // Phases of the war. Each event may be dispatched several times.
    [DIEventType.GUILD_WAR_OPEN_CACHE]: [isOpen: true];
    [DIEventType.GUILD_WAR_CLOSE_CACHE]: [isOpen: false];
    [DIEventType.GUILD_WAR_NORMAL_CACHE]: [];
    /** Attacks of other players have changed strongholds. */
    [DIEventType.GUILD_WAR_PLAYER_BC]: [];
    /** An attack of the player has changed strongholds. */
    [DIEventType.GUILD_WAR_CHALLENGE_STATUS]: [];
    [DIEventType.GUILD_WAR_BOX_SELECTED]: [];
    [DIEventType.GUILD_WAR_LOG_ATTACK]: [answer: CmdGuildwarLogListCSRspMsg];
    [DIEventType.GUILD_WAR_LOG_DEF]: [answer: CmdGuildwarDefRecordListCSRspMsg];
  }
}

/** `status` of the answer to an attack that has changed strongholds. */
const haveChanged = 2;

/** Client state and requests of the war between guilds of several servers. */
export class ModelGuildWar extends ContestModel {
  declare static readonly instance: ModelGuildWar;

  override readonly tables = ['guildwarStatusRef', 'serverGroupFunctionRef'] as const;

  override readonly serverGroupType = ServerGroupType.Guildwar;
  /** Number of stars that attackers can take from a stronghold. */
  readonly totalStar = 3;

  private openInfoCs: CmdGuildwarInfoRspMsg | undefined;
  private warInfoCs: CmdGuildwarInfoCSRspMsg | undefined;

  /** Last answer of the player's own server, which says whether the player and the guild take part. */
  get OpenInfoCs(): CmdGuildwarInfoRspMsg | undefined {
    return this.openInfoCs;
  }

  /** Last known state of both guilds, and the strongholds of one of them. */
  get WarInfoCs(): CmdGuildwarInfoCSRspMsg | undefined {
    return this.warInfoCs;
  }

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.CacheMgr.changed, 'CmdServerGroupVO', this.checkOpenByCache);
    this.listen(DI.Net, 'CmdGuildwarPlayerBC', this.CmdGuildwarPlayerBC);
    this.listen(DI.Net, 'reconnectOK', this.reconnect);
  }

  // ---- Messages from the server

  checkOpenByCache(): void {
    const { DIEvent } = DI;
    const phase = warPhase();
    if (phase === 'start') DIEvent.dispatchEvent(DIEventType.GUILD_WAR_OPEN_CACHE, true);
    else if (phase === 'end') DIEvent.dispatchEvent(DIEventType.GUILD_WAR_CLOSE_CACHE, false);
    else if (phase === 'normal') DIEvent.dispatchEvent(DIEventType.GUILD_WAR_NORMAL_CACHE);
  }

  /** Updates the known strongholds. Those of the guild that isn't shown are ignored. */
  CmdGuildwarPlayerBC(message?: CmdGuildwarPlayerBC): void {
    const known = this.warInfoCs?.targetItems;
    if (!known) return;
    for (const item of message?.items ?? []) {
      const at = known.findIndex(
        ({ guildId, playerId }) => guildId === item.guildId && playerId === item.playerId,
      );
      if (at >= 0) known[at] = { ...item, point: [...item.point] };
    }
    DI.DIEvent.dispatchEvent(DIEventType.GUILD_WAR_PLAYER_BC);
  }

  reconnect(): void {
    // Without `openInfoCs` no war screen is open, and the guild's bundle need not be loaded.
    if (this.openInfoCs) void DI.CtrlMgr.getCtrlGuild(guild => guild.closeWarMain(false));
  }

  // ---- Queries

  async CmdGuildwarInfoReqMsg(): Promise<CmdGuildwarInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGuildwarInfo());
    if (answer) this.openInfoCs = answer;
    return answer;
  }

  /** @param target - loads the strongholds of the other guild instead of the player's own */
  async CmdGuildwarInfoCSReqMsg(target: boolean): Promise<CmdGuildwarInfoCSRspMsg | undefined> {
    const answer = await this.askGroup(new RequestGuildwarInfoCS({ target }));
    if (answer) this.warInfoCs = answer;
    return answer;
  }

  CmdGuildwarPlayerInfoCSReqMsg(
    targetPlayerId: Int64,
    guildId: Int64,
  ): Promise<CmdGuildwarPlayerInfoCSRspMsg | undefined> {
    return this.askGroup(new RequestGuildwarPlayerInfoCS({ targetPlayerId, guildId }));
  }

  CmdGuildwarBattleListCSReqMsg(): Promise<CmdGuildwarBattleListCSRspMsg | undefined> {
    return this.askGroup(new RequestGuildwarBattleListCS());
  }

  /** Loads the chests of the player's guild. */
  CmdGuildwarPoolListCSReqMsg(): Promise<CmdGuildwarPoolListCSRspMsg | undefined> {
    return this.askGroup(new RequestGuildwarPoolListCS());
  }

  /** @param type - 1 for the log of both guilds, 2 for what concerns the player */
  async CmdGuildwarLogListCSReqMsg(type: number): Promise<CmdGuildwarLogListCSRspMsg | undefined> {
    const answer = await this.askGroup(new RequestGuildwarLogListCS({ type }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_WAR_LOG_ATTACK, answer);
    return answer;
  }

  /** Loads the attacks on a stronghold. */
  async CmdGuildwarDefRecordListCSReqMsg(
    targetPlayerId: Int64,
  ): Promise<CmdGuildwarDefRecordListCSRspMsg | undefined> {
    const answer = await this.askGroup(new RequestGuildwarDefRecordListCS({ targetPlayerId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_WAR_LOG_DEF, answer);
    return answer;
  }

  // ---- Actions

  /**
   * Attacks a stronghold. A second tap before the answer does nothing.
   *
   * @param pointRefId - the kind of attack, a row of `guildwarPointRef`
   */
  async CmdGuildwarChallengeCSReqMsg(targetPlayerId: Int64, pointRefId: number): Promise<void> {
    const fight = new RequestGuildwarChallengeCS({ targetPlayerId, pointRefId });
    const answer = await this.askGroupOnce(fight);
    if (!answer) return;
    const { report, status } = answer;
    if (report) {
      DI.CtrlMgr.CtrlBattle.enterBattle({ report, fightType: enumBattleType.guildWar });
      void DI.CtrlMgr.getCtrlGuild(({ GuildWarCityInfo, GuildWarChallengeInfo }) => {
        closeIfOpen(GuildWarCityInfo);
        closeIfOpen(GuildWarChallengeInfo);
      });
    }
    if (status === haveChanged) DI.DIEvent.dispatchEvent(DIEventType.GUILD_WAR_CHALLENGE_STATUS);
  }

  /** Opens a chest. Returns `false` if the server refuses, for instance because another member was faster. */
  async CmdGuildwarPoolSelectCSReqMsg(site: number): Promise<boolean> {
    const answer = await this.askGroup(new RequestGuildwarPoolSelectCS({ site }));
    if (!answer) return false;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.GUILD_WAR_BOX_SELECTED);
    return true;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGuildWar: ModelGuildWar;
  }
}
