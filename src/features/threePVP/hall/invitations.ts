/*
 * Lists the teams that have invited the player and lets him join one or clear the whole list.
 * `enter` requests the invitations, but the rows are drawn in `show`, which runs on
 * HOME_3V3_PAGE_INFO_UPDATE and reads `tlInviteTeam` from the model. The two buttons just send
 * requests and leave the list as it is until such an event comes.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdThreeVThreeTeamInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showTeam } from './show-team';

/** Teams that have invited the player. */
export class Proxy3v3AllianceInvite extends GameTabProxy {
  override getUIClass = () => Tab3v3AllianceInvite;
  override getUrl = () => 'ui://三V三对抗赛/组件_3v3_结盟大厅_邀请';
}

class Tab3v3AllianceInvite extends GameTab<Proxy3v3AllianceInvite> {
  override readonly tables = ['ornamentRef'] as const;

  override init(): void {
    const { Model3v3 } = DI.ModelMgr;
    this.com
      .tm('list', List)
      .initVirtualList(this, (_index, row: Component, team: CmdThreeVThreeTeamInfo) =>
        showTeam(row, team, () => void Model3v3.cmdThreeVThreeJoinTeamReqMsg(team.teamId, true)),
      );
    this.com.tm('btn_clear').setClick(() => Model3v3.cmdThreeVThreeInviteClearReqMsg());
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_UPDATE, this.show);
    void DI.ModelMgr.Model3v3.cmdThreeVThreeInviteInfoReqMsg();
  }

  /**
   * An empty list must still be passed to `update`, or the rows of cleared invitations would stay.
   */
  private show(): void {
    const { tlInviteTeam } = DI.ModelMgr.Model3v3;
    this.com.setSelectedPage('hasRecore', tlInviteTeam.length > 0);
    this.com.tm('btn_clear').visible = tlInviteTeam.length > 0;
    this.com.tm('list', List).update(tlInviteTeam);
  }
}
