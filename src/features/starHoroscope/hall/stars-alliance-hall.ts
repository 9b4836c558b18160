/*
 * Lists teams that the player can join, or those that invited him, depending on the selected tab.
 * `load` fetches the data for the tab and its badge, `show` fills the list, and `join` sends the
 * request from a row. The screen closes itself as soon as `ModelStars` holds a team, whether
 * through a join here or a team event.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdStarsTeam } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { seats, showMemberHead } from '../star-team';
import { StarCreateGroup } from './star-create-group';

/** Teams with free places, and teams that have invited the player. */
export class StarsAllianceHall extends GameLayerProxy {
  override getUIClass = () => LayerStarsAllianceHall;
  override getUrl = () => 'ui://星辰命格/组件_星辰挑战_结盟大厅';
}

class LayerStarsAllianceHall extends GameLayer<StarsAllianceHall> {
  override readonly closesForOthers = true;

  override init(): void {
    const { com } = this;
    const { ModelStars } = DI.ModelMgr;
    com.tm('list', List).initVirtualList(this, this.showTeam);
    com.tm('btn_refresh').setClick(() => this.show(ModelStars.requestUpdateTeamInfo()));
    com.tm('btn_create').setClick(() => this.proxy.addPanel(StarCreateGroup));
    com.tm('btn_clean').setClick(async () => {
      await ModelStars.requestCleanInviteTeamInfo();
      await this.load();
    });
    com.tmc('页签').onChanged(this.load, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.STAR_BATTLE_TEAM_CHANGE, this.leaveWithTeam);
    // A new invitation also reloads the list of open teams if that tab is selected, as `load`
    // serves both.
    this.listen(DI.Net, 'CmdStarsTeamInviteBC', this.load);
    void this.load();
  }

  private get isInvited(): boolean {
    return this.com.tmc('页签').selectedPage === '受邀';
  }

  /** Always loads the invitations, since their tab has a badge. */
  private async load(): Promise<void> {
    const { ModelStars } = DI.ModelMgr;
    const invitations = await ModelStars.requestInviteTeamInfo();
    if (!this.isValid) return;
    // A missing answer counts as no invitations for the badge, but `show` then leaves the list
    // unchanged.
    this.com.tm('btn_tab1').setSelectedPage('红点', !!invitations?.length);
    await this.show(this.isInvited ? invitations : ModelStars.requestTeamInfo());
  }

  private async show(
    asked: Promise<readonly CmdStarsTeam[] | undefined> | readonly CmdStarsTeam[] | undefined,
  ): Promise<void> {
    // Remembers the tab for which the teams were requested. If the player switches tabs during the
    // wait, the answer is dropped, so open teams never appear under the invitations. Two answers
    // for the same tab are both shown, in the order in which they arrive.
    const wasInvited = this.isInvited;
    const teams = await asked;
    if (!teams || !this.isValid || wasInvited !== this.isInvited) return;
    this.com.setSelectedPage('队伍', teams.length > 0);
    this.com.tm('list', List).update(teams);
  }

  private showTeam(_index: number, row: Component, team: CmdStarsTeam): void {
    const { name, rank, powerLimit, audit, teamId } = team;
    row.tm('lb_name').text = name;
    row.tm('lb_rank', Label).setVar('rank', rank).flushVars();
    // A limit of 0 means that players of any power may join.
    row.tm('lb_power').text = powerLimit > 0 ? BigNum.shortNum(powerLimit) : FW.G_W('不限');
    // An invited player sees the row without the approval state, even if the team has `audit` set.
    row.setSelectedPage('审批', audit && !this.isInvited);
    for (const [at, seat] of seats.entries()) showMemberHead(row.tm(`com_head${seat}`), team, at);
    // Both buttons send the same request with the team's id.
    for (const key of ['btn_join', 'btn_apply']) row.tm(key).setClick(() => this.join(teamId));
  }

  /** A refused team may be gone or full, so the list is loaded again. */
  private async join(teamId: number): Promise<void> {
    // Success may still leave the player without a team, for example while an application waits
    // for approval. `leaveWithTeam` then keeps the screen open.
    if (await DI.ModelMgr.ModelStars.requestStarJoinGroup(teamId)) this.leaveWithTeam();
    else if (this.isValid) await this.load();
  }

  /** Closes the screen when the player has joined a team. */
  private leaveWithTeam(): void {
    // Can be called twice for one join, by the answer and by the team event. `isValid` stops the
    // second call from unloading again.
    if (DI.ModelMgr.ModelStars._starsChallengeInfo && this.isValid) this.unload();
  }
}
