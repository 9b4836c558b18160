/*
 * Keeps the player's current star team and sends the requests that create, join, prepare, fight
 * with and leave it. Pushes from the server and most answers go through `takeTeam`, which stores
 * the team and then dispatches `STAR_BATTLE_TEAM_CHANGE`. `requestStarChallengeInfo` stores the
 * team without that event, so its callers use the returned value or the field. A request without
 * an answer leaves the stored team as it was. A pushed invitation opens a dialog, and
 * `_showInvite` remembers it until the player answers or the connection is restored.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdStarsGetLogRspMsg,
  CmdStarsJoinTeamCSRspMsg,
  CmdStarsMonster,
  CmdStarsMyTeamBC,
  CmdStarsSystemLevelUpRspMsg,
  CmdStarsTeam,
  CmdStarsTeamInviteBC,
} from '#app/generated/messages';
import {
  RequestStarsBattleCS,
  RequestStarsCreateTeamCS,
  RequestStarsGetLog,
  RequestStarsHomePageCS,
  RequestStarsJoinTeamCS,
  RequestStarsKictOutTeamCS,
  RequestStarsQuitOutTeamCS,
  RequestStarsSaveMonsterCS,
  RequestStarsSweepsCS,
  RequestStarsSystemLevelUp,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { escapeMarkup } from '#platform/text/markup';
import { StarRecruiting } from './star-recruiting';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's team has changed or ended. `isNew` is 1 if he has just created it. */
    [DIEventType.STAR_BATTLE_TEAM_CHANGE]: [isNew?: 1];
  }
}

/** Teams of up to three players against the guardians of the stars. */
export class ModelStars extends StarRecruiting {
  declare static readonly instance: ModelStars;

  /**
   * Undefined while the player has no team. An update replaces the whole object, so a reference
   * kept from earlier goes stale.
   */
  _starsChallengeInfo: CmdStarsTeam | undefined;
  /** Whether the dialog with an invitation is open. */
  private _showInvite = false;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(
      DI.Net,
      'CmdStarsTeamInviteBC',
      invitation => invitation && this.showBeInviteDialog(invitation),
    );
    this.listen(DI.Net, 'CmdStarsMyTeamBC', news => news && this.updateTeamInfo(news));
    this.listen(DI.Net, 'reconnectOK', this.unLoadPanelTip);
  }

  /**
   * Clears the recruiting times of the base class, too, so that nothing carries over into the next
   * session.
   */
  override async exit(): Promise<void> {
    await super.exit();
    this._starsChallengeInfo = undefined;
    this._timeStamp1 = 0;
    this._timeStamp2 = 0;
    this._showInvite = false;
  }

  /**
   * Stores the team before the event goes out, because the event carries only `isNew` and
   * listeners have to read the team from the field.
   */
  private takeTeam(team: CmdStarsTeam | null | undefined, isNew?: 1): void {
    this._starsChallengeInfo = team ?? undefined;
    DI.DIEvent.dispatchEvent(DIEventType.STAR_BATTLE_TEAM_CHANGE, isNew);
  }

  /**
   * A dismissal wins over any `teamInfo` in the same message: the team is cleared, and listeners
   * hear of it through the usual event.
   */
  private updateTeamInfo({ teamInfo, dismissed }: CmdStarsMyTeamBC): void {
    if (dismissed) DI.showTipFW('您已被移出队伍');
    this.takeTeam(dismissed ? undefined : teamInfo);
  }

  // ---- Invitations

  private showBeInviteDialog({ teamInfo, name }: CmdStarsTeamInviteBC): void {
    this._showInvite = true;
    const question = [FW.G_W('邀请您一同挑战星辰守卫'), teamInfo.rank, FW.G_W('，是否加入。')].join('');
    // The tip is rich text, so the name is escaped. Otherwise markup characters in a player's name
    // would change the dialog.
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: escapeMarkup(name) + question,
      isRich: true,
      isDouble: true,
      btn1Text: FW.G_W('拒绝'),
      btn2Text: FW.G_W('加入'),
      // Both callbacks reset the flag first. If it stayed set, a later reconnection would call
      // `closePanelTip` for a dialog that is already answered.
      leftCallback: () => {
        this._showInvite = false;
        this.requestCleanInvite();
      },
      rightCallback: () => {
        this._showInvite = false;
        void this.accept(teamInfo.teamId);
      },
    });
  }

  /** Joins the team without opening its screen, since the player may be busy elsewhere. */
  private async accept(teamId: Int64): Promise<void> {
    // An answer alone doesn't prove membership, as it may stand for an application.
    // `requestStarJoinGroup` has refreshed the team by now, so a stored team means that he is in.
    // Otherwise that method has already shown its own tip.
    if ((await this.requestStarJoinGroup(teamId)) && this._starsChallengeInfo) DI.showTipFW('已加入队伍');
  }

  /** Closes the invitation after a reconnection, since it may be outdated. */
  private unLoadPanelTip(): void {
    if (this._showInvite) DI.CtrlMgr.CtrlTip.closePanelTip();
    this._showInvite = false;
  }

  // ---- Team

  async requestStarChallengeInfo(): Promise<CmdStarsTeam | undefined> {
    const answer = await this.askGroup(new RequestStarsHomePageCS());
    // An answer without `info` means no team and clears the field, while a missing answer keeps
    // the last known team.
    if (answer) this._starsChallengeInfo = answer.info ?? undefined;
    return this._starsChallengeInfo;
  }

  /** @param audit - whether the captain approves new members */
  async requestCreateChallengeGroup(
    rank: number,
    powerLimit: number,
    audit: boolean,
  ): Promise<CmdStarsTeam | undefined> {
    const answer = await this.askGroupOnce(new RequestStarsCreateTeamCS({ rank, powerLimit, audit }));
    // Undefined here means that nothing was created; a team stored earlier stays in place.
    if (!answer) return undefined;
    this.takeTeam(answer.teamInfo, 1);
    return this._starsChallengeInfo;
  }

  /** Joins a team, or applies for it if its captain approves new members. */
  async requestStarJoinGroup(teamId: Int64): Promise<CmdStarsJoinTeamCSRspMsg | undefined> {
    const answer = await this.askGroupOnce(new RequestStarsJoinTeamCS({ teamId }));
    // The home page tells whether the player is a member now. If it has no team for him, his
    // request is waiting for the captain.
    if (answer && !(await this.requestStarChallengeInfo())) DI.showTipFW('已申请，请等待队长批准');
    return answer;
  }

  /** Saves the whole line-up and marks the player as ready. */
  async requestReadyBattle(monsters: readonly CmdStarsMonster[]): Promise<void> {
    // The save time comes from the team as last stored here. The answer replaces that team, so the
    // next save sends the newer time.
    const saveTime = this._starsChallengeInfo?.saveTime;
    const answer = await this.askGroup(new RequestStarsSaveMonsterCS({ monsters, saveTime }));
    if (answer) this.takeTeam(answer.info);
  }

  /**
   * Calls `begun` only once the server has answered, so a refused start leaves the caller's screen
   * alone.
   */
  async requestBeginBattle(begun?: () => void): Promise<void> {
    if (await this.askGroupOnce(new RequestStarsBattleCS())) begun?.();
  }

  async requestOutTeam(): Promise<boolean> {
    const answer = await this.askGroup(new RequestStarsQuitOutTeamCS());
    if (answer) this.takeTeam(undefined);
    return !!answer?.success;
  }

  async requestFirePlayer(outPlayerId: Int64): Promise<void> {
    const answer = await this.askGroup(new RequestStarsKictOutTeamCS({ outPlayerId }));
    if (answer) this.takeTeam(answer.teamInfo);
  }

  // ---- Requests without a team

  async requestStarSweep(): Promise<void> {
    const answer = await this.askGroupOnce(new RequestStarsSweepsCS());
    if (answer) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }

  requestLog(): Promise<CmdStarsGetLogRspMsg | undefined> {
    return DI.Net.send(new RequestStarsGetLog());
  }

  /** Lights the next star of the player's destiny. */
  cmdStarsSystemLevelUpReqMsg(): Promise<CmdStarsSystemLevelUpRspMsg | undefined> {
    // Two quick taps must light one star, hence `sendOnce` instead of a plain send.
    return sendOnce(new RequestStarsSystemLevelUp());
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelStars: ModelStars;
  }
}
