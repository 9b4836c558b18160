/*
 * Sends the requests by which star teams and players find each other, from recommendations and
 * searches to invitations, applications and chat messages. They go through `askGroup` or
 * `askGroupOnce` of the base class, and a missing answer turns into undefined or false for the
 * caller. The only state that changes here is the pair of recruiting times: `requestApplyList`
 * takes them from the server, and `requestRecruitmentPlayer` sets one of them after a message has
 * been sent.
 */
import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import { CmdChatChannel } from '#app/generated/enums';
import type {
  CmdStarsApplicationsCSRspMsg,
  CmdStarsRecommendPlayerCSRspMsg,
  CmdStarsRefreshPlayerCSRspMsg,
  CmdStarsSelectPlayerNameCSRspMsg,
  CmdStarsTeam,
} from '#app/generated/messages';
import {
  RequestStarsAgreeJoinCS,
  RequestStarsApplicationsCS,
  RequestStarsCleanApplicationsCS,
  RequestStarsCleanInviteCS,
  RequestStarsGetInviteCS,
  RequestStarsInvitePlayerCS,
  RequestStarsRecommendPlayerCS,
  RequestStarsRecommendTeamCS,
  RequestStarsRecruitmentCS,
  RequestStarsRefreshPlayerCS,
  RequestStarsRefreshTeamCS,
  RequestStarsSelectPlayerNameCS,
} from '#app/generated/requests';
import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';

/** Invitations and applications, which bring star teams and players together. */
export abstract class StarRecruiting extends ContestModel {
  override readonly serverGroupType = ServerGroupType.xingchenmingge;

  /** Times of the last recruiting messages in the guild's and the world's chat, in seconds. */
  _timeStamp1 = 0;
  _timeStamp2 = 0;

  // ---- Finding a team

  async requestTeamInfo(): Promise<readonly CmdStarsTeam[] | undefined> {
    return (await this.askGroup(new RequestStarsRecommendTeamCS()))?.teamInfo;
  }

  /**
   * Sends the refresh request instead of the recommendation request; callers get a list of the
   * same type from both.
   */
  async requestUpdateTeamInfo(): Promise<readonly CmdStarsTeam[] | undefined> {
    return (await this.askGroup(new RequestStarsRefreshTeamCS()))?.teamInfo;
  }

  async requestInviteTeamInfo(): Promise<readonly CmdStarsTeam[] | undefined> {
    return (await this.askGroup(new RequestStarsGetInviteCS()))?.teamInfo;
  }

  async requestCleanInviteTeamInfo(): Promise<void> {
    await this.askGroup(new RequestStarsCleanInviteCS());
  }

  /**
   * Starts the clean-up without waiting for it, which suits callbacks that can't await, such as
   * the refusal of an invitation.
   */
  requestCleanInvite(): void {
    void this.requestCleanInviteTeamInfo();
  }

  // ---- Finding members

  async requestApplyList(): Promise<CmdStarsApplicationsCSRspMsg | undefined> {
    const answer = await this.askGroup(new RequestStarsApplicationsCS());
    if (answer) {
      // The server sends milliseconds, so 5000 becomes 5. Both fields must stay in seconds, as
      // `requestRecruitmentPlayer` writes them in seconds, too.
      this._timeStamp1 = answer.guildLastTime / 1000;
      this._timeStamp2 = answer.worldLastTime / 1000;
    }
    return answer;
  }

  async requestCleanApplyList(): Promise<boolean> {
    return !!(await this.askGroup(new RequestStarsCleanApplicationsCS()));
  }

  /**
   * Uses `askGroupOnce` because the next applicant moves up into the tapped row, where a double
   * tap would accept him as well.
   */
  async requestAgreeApply(joinPlayerId: Int64): Promise<boolean> {
    const answer = await this.askGroupOnce(new RequestStarsAgreeJoinCS({ joinPlayerId }));
    if (answer) DI.showTipFW('已同意申请');
    return !!answer;
  }

  requestRecommondPlayerList(): Promise<CmdStarsRecommendPlayerCSRspMsg | undefined> {
    return this.askGroup(new RequestStarsRecommendPlayerCS());
  }

  requestUpdateRecommondPlayerList(): Promise<CmdStarsRefreshPlayerCSRspMsg | undefined> {
    return this.askGroup(new RequestStarsRefreshPlayerCS());
  }

  requestFindPlayer(key: string): Promise<CmdStarsSelectPlayerNameCSRspMsg | undefined> {
    return this.askGroup(new RequestStarsSelectPlayerNameCS({ key }));
  }

  async requestInvitePlayer(invitePlayerId: Int64): Promise<boolean> {
    const answer = await this.askGroupOnce(new RequestStarsInvitePlayerCS({ invitePlayerId }));
    if (answer) DI.showTipFW('邀请成功');
    return !!answer;
  }

  async requestRecruitmentPlayer(chatChannel: CmdChatChannel, msg: string): Promise<void> {
    // Without an answer the old times stay, so a failed message doesn't count as sent.
    if (!(await this.askGroupOnce(new RequestStarsRecruitmentCS({ chatChannel, msg })))) return;
    const now = TimeUtil.now() / 1000;
    // Every channel other than the world's counts as the guild's.
    if (chatChannel === CmdChatChannel.World) this._timeStamp2 = now;
    else this._timeStamp1 = now;
  }
}
