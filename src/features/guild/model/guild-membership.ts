import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdGuildApplyCancelRspMsg,
  CmdGuildApplyJoinRspMsg,
  CmdGuildCreateRspMsg,
  CmdGuildGetInfoRspMsg,
  CmdGuildInfoRspMsg,
  CmdGuildLevelRankInfoRspMsg,
  CmdGuildListRspMsg,
  CmdGuildMemberBC,
  CmdGuildOutInfoRspMsg,
  CmdGuildRow,
} from '#app/generated/messages';
import {
  RequestGuildApplyCancel,
  RequestGuildApplyJoin,
  RequestGuildCreate,
  RequestGuildDisband,
  RequestGuildExit,
  RequestGuildGetInfo,
  RequestGuildInfo,
  RequestGuildLevelRankInfo,
  RequestGuildList,
  RequestGuildOutInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's guild was loaded. `self` is the player's position: 0 if it is unknown, which gives no rights. */
    [DIEventType.GUILD_INFO]: [answer: CmdGuildInfoRspMsg];
    /** The player is no longer in the guild. `type`: 1 left, 2 removed, 3 guild dissolved, 4 unknown reason. */
    [DIEventType.GUILD_MEMBER_QUIT_BC]: [departure?: Pick<CmdGuildMemberBC, 'type'>];
    /** A guild has accepted the player. */
    [DIEventType.GUILD_PASS_APPLY_BC]: [];
    /** The guild has changed, so open screens should reload it. */
    [DIEventType.GUILD_CALL_REFRESH_MAIN]: [];
  }
}

/** Joining and leaving a guild. */
export class GuildMembership extends ModelBehavior {
  /** The last name that the player searched for. */
  lastSearchGuild: string | undefined;
  /** Whether the list hides full guilds. */
  joinListToggle: boolean | undefined;
  /** The last ranking of guilds by level. */
  guildLevelRankData: CmdGuildLevelRankInfoRspMsg | undefined;

  /** Whether the player was in a guild when the connection was lost. */
  #wasMember = false;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    const { DIEvent } = DI;
    this.listen(DI.Net, 'CmdGuildMemberBC', departure =>
      DIEvent.dispatchEvent(DIEventType.GUILD_MEMBER_QUIT_BC, departure),
    );
    this.listen(DI.Net, 'CmdPassGuildApplyBC', () => DIEvent.dispatchEvent(DIEventType.GUILD_PASS_APPLY_BC));
    this.listen(DI.Net, 'starreconnect', () => {
      this.#wasMember = isMember();
    });
    this.listen(DI.Net, 'reconnectOK', this.#catchUp);
  }

  /** Announces a change of membership that happened while the connection was lost. */
  #catchUp(): void {
    if (isMember() === this.#wasMember) return;
    if (isMember()) DI.DIEvent.dispatchEvent(DIEventType.GUILD_PASS_APPLY_BC);
    else DI.DIEvent.dispatchEvent(DIEventType.GUILD_MEMBER_QUIT_BC, { type: 4 });
  }

  /** Sorts guilds with free slots first, then by level. */
  readonly sortList = (one: CmdGuildRow, other: CmdGuildRow): number =>
    Number(isFull(one)) - Number(isFull(other)) ||
    other.guild.level - one.guild.level ||
    other.guild.memberCount - one.guild.memberCount;

  // ---- Joining

  /** @param name - part of the name to search for. Default: all guilds that can be joined. */
  CmdGuildListReqMsg(name?: string): Promise<CmdGuildListRspMsg | undefined> {
    return DI.Net.send(new RequestGuildList({ name }));
  }

  CmdGuildApplyJoinReqMsg(guildId: Int64): Promise<CmdGuildApplyJoinRspMsg | undefined> {
    return sendOnce(new RequestGuildApplyJoin({ guildId }));
  }

  CmdGuildApplyCancelReqMsg(guildId: Int64): Promise<CmdGuildApplyCancelRspMsg | undefined> {
    return sendOnce(new RequestGuildApplyCancel({ guildId }));
  }

  CmdGuildCreateReqMsg(
    name: string,
    notice: string,
    autoApply: boolean,
    levelLimit: number,
    headRefId: number,
  ): Promise<CmdGuildCreateRspMsg | undefined> {
    return sendOnce(new RequestGuildCreate({ name, notice, autoApply, levelLimit, headRefId }));
  }

  // ---- Information

  /** Also dispatches the answer as `GUILD_INFO`. */
  async CmdGuildInfoReqMsg(): Promise<CmdGuildInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGuildInfo());
    if (!answer) return undefined;
    // A missing value would count as the leader's position.
    if (!Object.hasOwn(answer, 'self')) answer.self = 0;
    DI.DIEvent.dispatchEvent(DIEventType.GUILD_INFO, answer);
    return answer;
  }

  /** The level is 0 if the player has no guild. */
  CmdGuildGetInfoReqMsg(): Promise<CmdGuildGetInfoRspMsg | undefined> {
    return DI.Net.send(new RequestGuildGetInfo());
  }

  async CmdGuildLevelRankInfoReqMsg(index = 1): Promise<CmdGuildLevelRankInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGuildLevelRankInfo({ index }));
    if (answer) this.guildLevelRankData = answer;
    return answer;
  }

  // ---- Leaving. Everybody concerned is notified by the server's `CmdGuildMemberBC`.

  /** Returns how often the player has left a guild. */
  CmdGuildOutInfoReqMsg(): Promise<CmdGuildOutInfoRspMsg | undefined> {
    return DI.Net.send(new RequestGuildOutInfo());
  }

  async CmdGuildExitReqMsg(guildId: Int64): Promise<boolean> {
    return !!(await sendOnce(new RequestGuildExit({ guildId })));
  }

  async CmdGuildDisbandReqMsg(): Promise<boolean> {
    return !!(await sendOnce(new RequestGuildDisband()));
  }
}

function isMember(): boolean {
  return !!DI.CacheMgr.getCmdPlayer()?.guildId;
}

function isFull({ guild }: CmdGuildRow): boolean {
  return guild.memberCount >= guild.maxCount;
}
