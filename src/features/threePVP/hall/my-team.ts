/*
 * Shows the player's team and lets him change it, remove members, quit or sign up. `show` draws
 * everything from `myTeam` in the model, and `showMember` fills one of the three places. `enter`
 * draws the known state first and then calls `load`, which asks the server and draws again. Later
 * redraws come from the events bound in `enter` or from a successful removal.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdThreeVThreePlayerInfo } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { places, showHeroes, showMemberHead, writePower } from '../members';
import { ePanelCreateType, Proxy3v3CreateTeam } from './create-team';
import { requirementTexts } from './show-team';
import { Proxy3v3SignUpTip } from './sign-up-tip';

/** The player's team: its members, its requirements, and the sign-up for the contest. */
export class Proxy3v3AllianceMyTeam extends GameTabProxy {
  override getUIClass = () => Tab3v3AllianceMyTeam;
  override getUrl = () => 'ui://三V三对抗赛/组件_3v3_结盟大厅_我的队伍';
}

class Tab3v3AllianceMyTeam extends GameTab<Proxy3v3AllianceMyTeam> {
  override readonly tables = ['ornamentRef'] as const;

  override init(): void {
    const { com } = this;
    const change = () => this.proxy.addPanel(Proxy3v3CreateTeam, ePanelCreateType.Change);
    com.tm('btn_change').setClick(change);
    com.tm('btn_change_name').setClick(change);
    com.tm('btn_sign').setClick(this.signUp, this);
    com.tm('btn_quick_team').setClick(this.askToQuit, this);
  }

  override enter(): void {
    const { HOME_3V3_PAGE_INFO_CREATE_TEAM, HOME_3V3_PAGE_INFO_QUICK_TEAM } = DIEventType;
    this.listen(DI.DIEvent, HOME_3V3_PAGE_INFO_CREATE_TEAM, this.show);
    this.listen(DI.DIEvent, HOME_3V3_PAGE_INFO_QUICK_TEAM, this.show);
    // Signing up asks the server for the team again, while the two events above just redraw what
    // the model holds.
    this.listen(DI.DIEvent, DIEventType.HOME_3V3_PAGE_INFO_SIGN, this.load);
    this.show();
    void this.load();
  }

  private async load(): Promise<void> {
    await DI.ModelMgr.Model3v3.cmdThreeVThreeMyTeamReqMsg();
    // The answer isn't used here, because `show` reads the team from the model. The check is
    // needed since the tab can be closed during the wait.
    if (this.isValid) this.show();
  }

  private show(): void {
    const { com } = this;
    const { myTeam } = DI.ModelMgr.Model3v3;
    com.setSelectedPage('hasTeam', !!myTeam);
    // Without a team the labels and places below keep their old content; the page `hasTeam` alone
    // tells the two states apart.
    if (!myTeam) return;
    const [level, power] = requirementTexts(myTeam);
    com.tm('lb_team_name').text = myTeam.teamName;
    com.tm('lb_power').text = String(myTeam.totalPower);
    com.tm('lb_level_limit').text = level;
    com.tm('lb_power_limit').text = power;
    com.setSelectedPage('signUp', !!myTeam.signUp);
    const own = DI.CacheMgr.getCmdPlayer()?.playerId;
    // Both conditions must hold for the same member: the entry is the player's own and its
    // `captain` is 1.
    const isCaptain = myTeam.memberList.some(({ playerId, captain }) => playerId === own && captain === 1);
    // Places are numbered from 1 and members from 0, so `memberList[0]` goes to `com_team_info_1`.
    // With two members the third place gets `undefined` and is drawn as free.
    for (const [at, place] of places.entries()) {
      const member = myTeam.memberList[at];
      this.showMember(
        com.tm(`com_team_info_${place}`, Component),
        member,
        isCaptain && member?.playerId !== own,
      );
    }
  }

  /**
   * Draws one place. `canRemove` is true for the other members if the player is captain. It is
   * also true for a free place then, but the early return comes before it is used.
   */
  private showMember(
    slot: Component,
    member: CmdThreeVThreePlayerInfo | undefined,
    canRemove: boolean,
  ): void {
    slot.setSelectedPage('hasTeamer', !!member);
    // Set before the return, because a free place needs this button.
    slot.tm('btn_add').setClick(() => DI.CtrlMgr.Ctrl3v3!.Proxy3v3AddPalyerMain.load());
    if (!member) return;
    // `captain` serves directly as the page index, 0 or 1.
    slot.setSelectedIndex('isleader', member.captain);
    slot.setSelectedPage('isCaptain', canRemove);
    slot.tm('lb_name').text = member.nickname;
    slot.tm('lb_power').text = writePower(member.power);
    showMemberHead(slot.tm('com_playerInfo'), member);
    showHeroes(slot.tm('list', List), member);
    slot.tm('btn_out').setClick(() => this.askToRemove(member));
  }

  /**
   * Asks first and sends the removal only from the callback of the confirming button.
   */
  private askToRemove({ playerId }: CmdThreeVThreePlayerInfo): void {
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('确定踢出队伍？'),
      isDouble: true,
      rightCallback: async () => {
        const { Model3v3 } = DI.ModelMgr;
        // The team is read when the player confirms, not when the dialog opens, as it may have
        // changed in between.
        const { myTeam } = Model3v3;
        if (!myTeam || !(await Model3v3.cmdThreeVThreeKictOutTeamReqMsg(myTeam.teamId, playerId))) return;
        if (this.isValid) this.show();
      },
    });
  }

  /**
   * Unlike `askToRemove`, the callback doesn't redraw, so the tab changes with the next event or
   * load.
   */
  private askToQuit(): void {
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('确定退出队伍？'),
      isDouble: true,
      rightCallback: () => void DI.ModelMgr.Model3v3.cmdThreeVThreeQuitOutTeamReqMsg(),
    });
  }

  private signUp(): void {
    const { Model3v3 } = DI.ModelMgr;
    // With two members, 2 differs from 3 and the panel opens, which sends the request itself if
    // the player confirms. A full team signs up directly.
    if (Model3v3.myTeam?.memberList.length !== places.length) this.proxy.addPanel(Proxy3v3SignUpTip);
    // The button disappears only when the team has loaded again.
    else void this.decideOnce(() => Model3v3.cmdThreeVThreeSignUpReqMsg());
  }
}
