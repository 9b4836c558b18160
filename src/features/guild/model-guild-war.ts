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
    // What the war is doing. Each may come several times.
    [DIEventType.GUILD_WAR_OPEN_CACHE]: [isOpen: true];
    [DIEventType.GUILD_WAR_CLOSE_CACHE]: [isOpen: false];
    [DIEventType.GUILD_WAR_NORMAL_CACHE]: [];
    /** Others have attacked: strongholds look different. */
    [DIEventType.GUILD_WAR_PLAYER_BC]: [];
    /** The same after an attack of the player. */
    [DIEventType.GUILD_WAR_CHALLENGE_STATUS]: [];
    [DIEventType.GUILD_WAR_BOX_SELECTED]: [];
    [DIEventType.GUILD_WAR_LOG_ATTACK]: [answer: CmdGuildwarLogListCSRspMsg];
    [DIEventType.GUILD_WAR_LOG_DEF]: [answer: CmdGuildwarDefRecordListCSRspMsg];
  }
}

/** The `status` of a challenge after which the strongholds look different. */
const haveChanged = 2;

/** The war between guilds of several servers: what was last heard of it, and what can be asked and done. */
export class ModelGuildWar extends ContestModel {
  declare static readonly instance: ModelGuildWar;

  override readonly tables = ['guildwarStatusRef', 'serverGroupFunctionRef'] as const;

  override readonly serverGroupType = ServerGroupType.Guildwar;
  /** How many stars a stronghold has to lose. */
  readonly totalStar = 3;

  private openInfoCs: CmdGuildwarInfoRspMsg | undefined;
  private warInfoCs: CmdGuildwarInfoCSRspMsg | undefined;

  /** Whether the player and his guild take part, as the player's own server last said. */
  get OpenInfoCs(): CmdGuildwarInfoRspMsg | undefined {
    return this.openInfoCs;
  }

  /** Both guilds, and the strongholds of one of them. */
  get WarInfoCs(): CmdGuildwarInfoCSRspMsg | undefined {
    return this.warInfoCs;
  }

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.CacheMgr.changed, 'CmdServerGroupVO', this.checkOpenByCache);
    this.listen(DI.Net, 'CmdGuildwarPlayerBC', this.CmdGuildwarPlayerBC);
    this.listen(DI.Net, 'reconnectOK', this.reconnect);
  }

  // ---- What the server says by itself

  checkOpenByCache(): void {
    const { DIEvent } = DI;
    const phase = warPhase();
    if (phase === 'start') DIEvent.dispatchEvent(DIEventType.GUILD_WAR_OPEN_CACHE, true);
    else if (phase === 'end') DIEvent.dispatchEvent(DIEventType.GUILD_WAR_CLOSE_CACHE, false);
    else if (phase === 'normal') DIEvent.dispatchEvent(DIEventType.GUILD_WAR_NORMAL_CACHE);
  }

  /** Puts strongholds in the place of what was known of them. Those of the side that isn't shown are left out. */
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
    // Without news of a war none is open, and the guild need not be loaded.
    if (this.openInfoCs) void DI.CtrlMgr.getCtrlGuild(guild => guild.closeWarMain(false));
  }

  // ---- What can be asked

  async CmdGuildwarInfoReqMsg(): Promise<CmdGuildwarInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGuildwarInfo());
    if (answer) this.openInfoCs = answer;
    return answer;
  }

  /** @param target - whether to tell the strongholds of the other guild, not of the player's own */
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

  /** The chests of the player's guild. */
  CmdGuildwarPoolListCSReqMsg(): Promise<CmdGuildwarPoolListCSRspMsg | undefined> {
    return this.askGroup(new RequestGuildwarPoolListCS());
  }

  /** @param type - 1 for what happened to both guilds, 2 for what concerns the player */
  async CmdGuildwarLogListCSReqMsg(type: number): Promise<CmdGuildwarLogListCSRspMsg | undefined> {
    const answer = await this.askGroup(new RequestGuildwarLogListCS({ type }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_WAR_LOG_ATTACK, answer);
    return answer;
  }

  /** Who has attacked a stronghold. */
  async CmdGuildwarDefRecordListCSReqMsg(
    targetPlayerId: Int64,
  ): Promise<CmdGuildwarDefRecordListCSRspMsg | undefined> {
    const answer = await this.askGroup(new RequestGuildwarDefRecordListCS({ targetPlayerId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_WAR_LOG_DEF, answer);
    return answer;
  }

  // ---- What can be done

  /**
   * Attacks a stronghold. A second tap before the answer does nothing.
   *
   * @param pointRefId - the way it is attacked: a row of `guildwarPointRef`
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

  /** Opens a chest. Gives whether it was still closed. */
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
