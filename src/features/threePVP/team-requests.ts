/*
 * Sends the player's team requests and keeps the answers that other code reads later. Broadcasts
 * and answers share takeTeam, takeInvitations and takeApplicants, which store the data first and
 * then dispatch an event, so listeners find the new state. Requests that change something go
 * through sendOnce, those that just read through DI.Net.send. The player's team is stored inside
 * homeInfo, which this class clears but doesn't load, so a team that arrives before homeInfo is
 * dropped.
 */
import { ContestModel } from '#app/base/contest-model';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CmdThreeVThreeJoinState } from '#app/generated/enums';
import type {
  CmdThreeVThreeApproveApplyRspMsg,
  CmdThreeVThreeCreateOrUpdateTeamReqMsg,
  CmdThreeVThreeHomePageRspMsg,
  CmdThreeVThreePlayerInfo,
  CmdThreeVThreeTeamFormationVO,
  CmdThreeVThreeTeamInfo,
} from '#app/generated/messages';
import {
  RequestThreeVThreeApplyClear,
  RequestThreeVThreeApplyInfo,
  RequestThreeVThreeApproveApply,
  RequestThreeVThreeAutoJoinTeam,
  RequestThreeVThreeCreateOrUpdateTeam,
  RequestThreeVThreeInviteClear,
  RequestThreeVThreeInviteInfo,
  RequestThreeVThreeInvitePlayer,
  RequestThreeVThreeJoinTeam,
  RequestThreeVThreeKictOutTeam,
  RequestThreeVThreeMyTeam,
  RequestThreeVThreeQuitOutTeam,
  RequestThreeVThreeRefreshPlayer,
  RequestThreeVThreeRefreshTeam,
  RequestThreeVThreeSearchPlayer,
  RequestThreeVThreeSearchTeam,
  RequestThreeVThreeSignUp,
  RequestThreeVThreeTeamChangeOrder,
  RequestThreeVThreeTeamFormationInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The contest's data, invitations or applications have changed. */
    [DIEventType.HOME_3V3_PAGE_INFO_UPDATE]: [];
    /** The player has joined a team, or his team has changed. */
    [DIEventType.HOME_3V3_PAGE_INFO_CREATE_TEAM]: [];
    /** A member was removed from the team. */
    [DIEventType.HOME_3V3_PAGE_INFO_OUT_TEAM]: [];
    /** The player has no team any more. */
    [DIEventType.HOME_3V3_PAGE_INFO_QUICK_TEAM]: [];
    /**
     * The team has been signed up for the contest.
     */
    [DIEventType.HOME_3V3_PAGE_INFO_SIGN]: [];
  }
}

/**
 * SUCCESS comes with a team to store; AUDITING means that the application still waits for
 * approval.
 */
const { AUDITING, SUCCESS } = CmdThreeVThreeJoinState;

/** Requests to find, create and manage a team. They go to the player's own server. */
export abstract class TeamRequests extends ContestModel {
  /** Latest data of the contest. */
  homeInfo: CmdThreeVThreeHomePageRspMsg | undefined;
  /**
   * Teams found by the last search for a name; empty while a search is running and after one that
   * failed.
   */
  tlSearchTeam: readonly CmdThreeVThreeTeamInfo[] = [];
  /** Teams that have invited the player. */
  tlInviteTeam: readonly CmdThreeVThreeTeamInfo[] = [];
  /** Players who have applied to his team. */
  tlApplyPlayer: readonly CmdThreeVThreePlayerInfo[] = [];

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.Net, 'CmdThreeVThreeMyTeamBC', message => {
      if (!message) return;
      // A dismissed player loses his team here whatever `teamInfo` the message contains, as null
      // is passed on instead.
      if (message.dismissed) DI.showTipFW('您已被移出队伍');
      this.takeTeam(message.dismissed ? null : message.teamInfo);
    });
    this.listen(DI.Net, 'CmdThreeVThreeInviteBC', message => {
      if (message) this.takeInvitations(message.teamInfo);
    });
    this.listen(DI.Net, 'CmdThreeVThreeApplyBC', message => {
      if (message) this.takeApplicants(message.players);
    });
  }

  override async exit(): Promise<void> {
    await super.exit();
    // Clears the data of this session, so that the next one doesn't begin with its team,
    // invitations or applicants.
    this.homeInfo = undefined;
    this.tlSearchTeam = [];
    this.tlInviteTeam = [];
    this.tlApplyPlayer = [];
  }

  // ---- The player's team

  get myTeam(): CmdThreeVThreeTeamInfo | undefined {
    // Turns a null team into `undefined`, so callers have one value for "no team", whether
    // homeInfo or the team is absent.
    return this.homeInfo?.myTeam ?? undefined;
  }

  /**
   * Stores the player's new team, or null if he has none, and announces it. Without homeInfo it
   * neither stores nor dispatches anything.
   */
  private takeTeam(team: CmdThreeVThreeTeamInfo | null): void {
    if (!this.homeInfo) return;
    this.homeInfo.myTeam = team;
    // Invitations end with a team, applications without one.
    if (team) this.tlInviteTeam = [];
    else this.tlApplyPlayer = [];
    const { HOME_3V3_PAGE_INFO_CREATE_TEAM, HOME_3V3_PAGE_INFO_QUICK_TEAM } = DIEventType;
    // Comes last, because listeners read myTeam and the two lists, which must be up to date by
    // then.
    DI.DIEvent.dispatchEvent(team ? HOME_3V3_PAGE_INFO_CREATE_TEAM : HOME_3V3_PAGE_INFO_QUICK_TEAM);
  }

  /**
   * Replaces the whole list rather than adding to it, so `teams` must contain all invitations that
   * are still open.
   */
  private takeInvitations(teams: typeof this.tlInviteTeam): void {
    this.tlInviteTeam = teams;
    DI.DIEvent.dispatchEvent(DIEventType.HOME_3V3_PAGE_INFO_UPDATE);
  }

  private takeApplicants(players: typeof this.tlApplyPlayer): void {
    this.tlApplyPlayer = players;
    DI.DIEvent.dispatchEvent(DIEventType.HOME_3V3_PAGE_INFO_UPDATE);
  }

  /**
   * Loads the team without an event and without clearing invitations or applicants. Callers have
   * to refresh their display themselves once it resolves.
   */
  async cmdThreeVThreeMyTeamReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestThreeVThreeMyTeam());
    if (answer && this.homeInfo) this.homeInfo.myTeam = answer.teamInfo;
  }

  /** Creates or changes the player's team. Returns whether it succeeded. `teamId` is -1 for a new team. */
  async cmdThreeVThreeCreateOrUpdateTeamReqMsg(
    terms: CmdThreeVThreeCreateOrUpdateTeamReqMsg,
  ): Promise<boolean> {
    const answer = await sendOnce(new RequestThreeVThreeCreateOrUpdateTeam(terms));
    if (answer) this.takeTeam(answer.teamInfo);
    return !!answer;
  }

  /**
   * Stores the team directly instead of calling takeTeam, so listeners get the event for a removed
   * member and not the one for a changed team.
   */
  async cmdThreeVThreeKictOutTeamReqMsg(teamId: Int64, outPlayerId: Int64): Promise<boolean> {
    const answer = await sendOnce(new RequestThreeVThreeKictOutTeam({ outPlayerId, teamId }));
    if (answer && this.homeInfo) {
      this.homeInfo.myTeam = answer.teamInfo;
      DI.DIEvent.dispatchEvent(DIEventType.HOME_3V3_PAGE_INFO_OUT_TEAM);
    }
    return !!answer;
  }

  async cmdThreeVThreeQuitOutTeamReqMsg(): Promise<void> {
    // The team is given up only after the server has answered; a refused request leaves everything
    // as it was.
    if (await sendOnce(new RequestThreeVThreeQuitOutTeam())) this.takeTeam(null);
  }

  /**
   * Doesn't change myTeam. Its `signUp` stays old until the team is loaded again or arrives by
   * broadcast.
   */
  async cmdThreeVThreeSignUpReqMsg(): Promise<void> {
    if (!(await sendOnce(new RequestThreeVThreeSignUp()))) return;
    DI.showTipFW('报名成功');
    DI.DIEvent.dispatchEvent(DIEventType.HOME_3V3_PAGE_INFO_SIGN);
  }

  // ---- Finding a team

  async cmdThreeVThreeRefreshTeamReqMsg(): Promise<readonly CmdThreeVThreeTeamInfo[] | undefined> {
    // The teams go to the caller and aren't kept in the model, unlike those of a search.
    return (await DI.Net.send(new RequestThreeVThreeRefreshTeam()))?.teams;
  }

  async cmdThreeVThreeSearchTeamReqMsg(
    teamName: string,
  ): Promise<readonly CmdThreeVThreeTeamInfo[] | undefined> {
    // Cleared before sending, so that the results for an earlier name aren't shown while this
    // search is under way.
    this.tlSearchTeam = [];
    const answer = await DI.Net.send(new RequestThreeVThreeSearchTeam({ teamName }));
    this.tlSearchTeam = answer?.teams ?? [];
    // `undefined` means that the request failed, an empty list that no team was found.
    return answer && this.tlSearchTeam;
  }

  /** Joins a team or applies to it. Returns the result, or `undefined` if the server refuses. */
  async cmdThreeVThreeJoinTeamReqMsg(
    teamId: Int64,
    fromInvite: boolean,
  ): Promise<CmdThreeVThreeJoinState | undefined> {
    const answer = await sendOnce(new RequestThreeVThreeJoinTeam({ teamId, fromInvite }));
    // A pending application has no team yet, so myTeam changes for SUCCESS alone. Any other state
    // goes to the caller without a tip.
    if (answer?.joinState === SUCCESS) this.takeTeam(answer.teamInfo);
    if (answer?.joinState === AUDITING) DI.showTipFW('已提交申请');
    return answer?.joinState;
  }

  /** Joins a team that the server chooses. Returns whether it succeeded. */
  async cmdThreeVThreeAutoJoinTeamReqMsg(): Promise<boolean> {
    const answer = await sendOnce(new RequestThreeVThreeAutoJoinTeam());
    // Covers both a missing answer and one with a different state.
    if (answer?.state !== SUCCESS) return false;
    this.takeTeam(answer.myTeam);
    return true;
  }

  async cmdThreeVThreeInviteInfoReqMsg(): Promise<void> {
    this.tlInviteTeam = [];
    const answer = await DI.Net.send(new RequestThreeVThreeInviteInfo());
    // Runs after a failed request, too: the list then stays empty, but listeners still get their
    // event.
    this.takeInvitations(answer?.teams ?? []);
  }

  async cmdThreeVThreeInviteClearReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestThreeVThreeInviteClear());
    if (answer?.success) this.takeInvitations([]);
  }

  // ---- Finding members

  async cmdThreeVThreeRefreshPlayerReqMsg(): Promise<readonly CmdThreeVThreePlayerInfo[] | undefined> {
    return (await DI.Net.send(new RequestThreeVThreeRefreshPlayer()))?.players;
  }

  async cmdThreeVThreeSearchPlayerReqMsg(
    playerName: string,
  ): Promise<readonly CmdThreeVThreePlayerInfo[] | undefined> {
    return (await DI.Net.send(new RequestThreeVThreeSearchPlayer({ playerName })))?.players;
  }

  /**
   * Returns false both if there is no answer and if the answer reports no success; the tip appears
   * for a success alone.
   */
  async cmdThreeVThreeInvitePlayerReqMsg(invitePlayerId: Int64): Promise<boolean> {
    const answer = await sendOnce(new RequestThreeVThreeInvitePlayer({ invitePlayerId }));
    if (answer?.success) DI.showTipFW('已发送邀请');
    return !!answer?.success;
  }

  async cmdThreeVThreeApplyInfoReqMsg(): Promise<readonly CmdThreeVThreePlayerInfo[] | undefined> {
    const answer = await DI.Net.send(new RequestThreeVThreeApplyInfo());
    // After a failed request the former applicants stay, whereas loading the invitations empties
    // their list first.
    if (answer) this.takeApplicants(answer.players);
    return answer?.players;
  }

  async cmdThreeVThreeApplyClearReqMsg(): Promise<boolean> {
    const answer = await sendOnce(new RequestThreeVThreeApplyClear());
    if (answer?.success) this.takeApplicants([]);
    return !!answer?.success;
  }

  /**
   * Hands over the answer as it is. Neither myTeam nor tlApplyPlayer changes here, so the caller
   * has to act on the result.
   */
  cmdThreeVThreeApproveApplyReqMsg(
    applyPlayerId: Int64,
  ): Promise<CmdThreeVThreeApproveApplyRspMsg | undefined> {
    return sendOnce(new RequestThreeVThreeApproveApply({ applyPlayerId }));
  }

  // ---- Order of the members

  async cmdThreeVThreeTeamFormationInfoReqMsg(): Promise<
    readonly CmdThreeVThreeTeamFormationVO[] | undefined
  > {
    return (await DI.Net.send(new RequestThreeVThreeTeamFormationInfo()))?.info;
  }

  async cmdThreeVThreeTeamChangeOrderReqMsg(info: CmdThreeVThreeTeamFormationVO[]): Promise<boolean> {
    // The new order isn't stored in the model; the result just tells whether the server answered.
    return !!(await sendOnce(new RequestThreeVThreeTeamChangeOrder({ info })));
  }
}
