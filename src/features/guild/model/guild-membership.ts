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
    /** What the player's guild is like, and his position in it: 0 when that is unknown, and he may do nothing. */
    [DIEventType.GUILD_INFO]: [answer: CmdGuildInfoRspMsg];
    /** The player is no longer in his guild: he left (1), was removed (2), it was dissolved (3) or nobody told him (4). */
    [DIEventType.GUILD_MEMBER_QUIT_BC]: [departure?: Pick<CmdGuildMemberBC, 'type'>];
    /** A guild has let the player in. */
    [DIEventType.GUILD_PASS_APPLY_BC]: [];
    /** Something about the guild has changed. */
    [DIEventType.GUILD_CALL_REFRESH_MAIN]: [];
  }
}

/** The way into a guild and out of it. */
export class GuildMembership extends ModelBehavior {
  /** What the player last looked for. */
  lastSearchGuild: string | undefined;
  /** Whether the list leaves out guilds that are full. */
  joinListToggle: boolean | undefined;
  /** The last ranking of guilds by their levels. */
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

  /** Nobody is told later what happened while his connection was lost. */
  #catchUp(): void {
    if (isMember() === this.#wasMember) return;
    if (isMember()) DI.DIEvent.dispatchEvent(DIEventType.GUILD_PASS_APPLY_BC);
    else DI.DIEvent.dispatchEvent(DIEventType.GUILD_MEMBER_QUIT_BC, { type: 4 });
  }

  /** Guilds with free places come first, the highest of them before the others. */
  readonly sortList = (one: CmdGuildRow, other: CmdGuildRow): number =>
    Number(isFull(one)) - Number(isFull(other)) ||
    other.guild.level - one.guild.level ||
    other.guild.memberCount - one.guild.memberCount;

  // ---- Into a guild

  /** Without a name it gives the guilds that can be joined. */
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

  // ---- What it is like

  /** The answer comes as `GUILD_INFO`, too. */
  async CmdGuildInfoReqMsg(): Promise<CmdGuildInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGuildInfo());
    if (!answer) return undefined;
    // Left out, it would read as the position of the leader.
    if (!Object.hasOwn(answer, 'self')) answer.self = 0;
    DI.DIEvent.dispatchEvent(DIEventType.GUILD_INFO, answer);
    return answer;
  }

  /** The level is 0 for a player without a guild. */
  CmdGuildGetInfoReqMsg(): Promise<CmdGuildGetInfoRspMsg | undefined> {
    return DI.Net.send(new RequestGuildGetInfo());
  }

  async CmdGuildLevelRankInfoReqMsg(index = 1): Promise<CmdGuildLevelRankInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGuildLevelRankInfo({ index }));
    if (answer) this.guildLevelRankData = answer;
    return answer;
  }

  // ---- Out of it. The server's `CmdGuildMemberBC` tells the player, as all others whom it concerns.

  /** How often the player has left a guild. */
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
