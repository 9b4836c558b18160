/*
 * Loads members and applications, and sends the requests that alter positions, decide applications
 * and buy slots. Those go through `change`, which dispatches both refresh events once the server
 * accepts, and a `CmdGuildBC` message triggers the same events. No list is kept here: answers go
 * to the caller, and the member list also goes out as an event.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type CmdApplyAction, MemberType } from '#app/generated/enums';
import type {
  CmdApplySettingVO,
  CmdGuildApplyListRspMsg,
  CmdGuildApplyRow,
  CmdGuildEditApplySettingRspMsg,
  CmdGuildLoadApplySettingRspMsg,
  CmdGuildMaxNumberInfoRspMsg,
  CmdGuildMemberListRspMsg,
  CmdGuildMemberRow,
} from '#app/generated/messages';
import {
  RequestGuildApplyList,
  RequestGuildDelegatePosition,
  RequestGuildEditApplySetting,
  RequestGuildFireMember,
  RequestGuildImpeach,
  RequestGuildLoadApplySetting,
  RequestGuildMaxNumberBuy,
  RequestGuildMaxNumberInfo,
  RequestGuildMemberList,
  RequestGuildProcessApply,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { callRefresh, change } from './changes';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.GUILD_MENBER_INFO]: [answer: CmdGuildMemberListRspMsg];
    /** A member has joined, left or changed position. */
    [DIEventType.GUILD_CALL_REFRESH_MEM_LIST]: [];
  }
}

/**
 * In seconds, the unit in which server time and `offlineTime` are compared.
 */
const hour = 3600;

/** Members of the guild with their positions, and applications. */
export class GuildMembers extends ModelBehavior {
  /**
   * `judgeCanImpeachLeader` reads `impeachAfterHours` from this table.
   */
  override readonly tables = ['guildConfigRef'] as const;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    // `callRefresh` takes no arguments, so the content of the message is ignored: whatever it
    // reports, both refresh events go out and screens load fresh data.
    this.listen(DI.Net, 'CmdGuildBC', callRefresh);
  }

  /** Sorts players who are online first, then those who left last. */
  readonly sortTimeBasic = (one: CmdGuildApplyRow, other: CmdGuildApplyRow): number =>
    Number(!!one.time) - Number(!!other.time) || other.time - one.time;

  /** Whether this member is the leader, and has been offline long enough to be impeached by the player. */
  judgeCanImpeachLeader({ type, info, offlineTime }: CmdGuildMemberRow): boolean {
    // A zero or missing `offlineTime` gives no absence to measure. With 0, the subtraction below
    // would yield the whole server time and pass as a very long absence.
    if (type !== MemberType.PRESIDENT || !offlineTime) return false;
    const hours = DI.Ref.findSetting('guildConfigRef', 'impeachAfterHours') ?? 0;
    // With a setting of 48, the leader must be away for 48 * 3600 = 172800 seconds, and exactly
    // that long is enough. A missing setting counts as 0 hours.
    const isAway = DI.ModelMgr.ModelTime.serverTime - offlineTime >= hours * hour;
    // The player's own row never qualifies, so leaders can't impeach themselves.
    return isAway && info?.id !== DI.CacheMgr.getCmdPlayer()?.playerId;
  }

  /** Also dispatches the answer as `GUILD_MENBER_INFO`. */
  async CmdGuildMemberListReqMsg(guildId: Int64): Promise<CmdGuildMemberListRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestGuildMemberList({ guildId }));
    // A failed request dispatches nothing, and the caller gets `undefined`.
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.GUILD_MENBER_INFO, answer);
    return answer;
  }

  // ---- Positions

  CmdGuildDelegatePositionReqMsg(targetPlayerId: Int64, guildId: Int64, type: MemberType): Promise<boolean> {
    return change(new RequestGuildDelegatePosition({ targetPlayerId, guildId, type }));
  }

  CmdGuildFireMemberReqMsg(targetPlayerId: Int64, guildId: Int64): Promise<boolean> {
    return change(new RequestGuildFireMember({ targetPlayerId, guildId }));
  }

  CmdGuildImpeachReqMsg(): Promise<boolean> {
    return change(new RequestGuildImpeach());
  }

  // ---- Applications

  CmdGuildApplyListReqMsg(guildId: Int64): Promise<CmdGuildApplyListRspMsg | undefined> {
    return DI.Net.send(new RequestGuildApplyList({ guildId }));
  }

  CmdGuildProcessApplyReqMsg(guildId: Int64, type: CmdApplyAction, targetId: Int64): Promise<boolean> {
    return change(new RequestGuildProcessApply({ guildId, type, targetId }));
  }

  CmdGuildLoadApplySettingReqMsg(guildId: Int64): Promise<CmdGuildLoadApplySettingRspMsg | undefined> {
    return DI.Net.send(new RequestGuildLoadApplySetting({ guildId }));
  }

  CmdGuildEditApplySettingReqMsg(
    setting: Body<CmdApplySettingVO>,
  ): Promise<CmdGuildEditApplySettingRspMsg | undefined> {
    // Unlike the requests that use `change`, this returns the answer itself and dispatches no
    // refresh event, so the caller has to act on the result.
    return sendOnce(new RequestGuildEditApplySetting({ setting }));
  }

  // ---- Member slots

  CmdGuildMaxNumberInfoReqMsg(): Promise<CmdGuildMaxNumberInfoRspMsg | undefined> {
    return DI.Net.send(new RequestGuildMaxNumberInfo());
  }

  CmdGuildMaxNumberBuyReqMsg(buyTimes: number): Promise<boolean> {
    return change(new RequestGuildMaxNumberBuy({ buyTimes }));
  }
}
