/*
 * Lists teams to join, finds them by name, and opens the panel for creating one. Suggested teams
 * and search results have separate lists that share one row renderer; a controller decides which
 * is visible. Entering loads the suggestions, and the refresh button loads them again under a
 * cooldown. Events about the player's team only switch the hasTeam page and leave the lists alone.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdThreeVThreeTeamInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { TextInput } from '#platform/ui/text-input';
import { ePanelCreateType, Proxy3v3CreateTeam } from './create-team';
import { startCooldown } from './refresh-cooldown';
import { showTeam } from './show-team';

/** Teams with a free place. */
export class Proxy3v3AllianceFindTeam extends GameTabProxy {
  override getUIClass = () => Tab3v3AllianceFindTeam;
  override getUrl = () => 'ui://三V三对抗赛/组件_3v3_结盟大厅_查找队伍';
}

class Tab3v3AllianceFindTeam extends GameTab<Proxy3v3AllianceFindTeam> {
  override readonly tables = ['threeVThreeConfigRef', 'ornamentRef'] as const;

  override init(): void {
    const { com } = this;
    for (const name of ['list', 'find_list']) com.tm(name, List).initVirtualList(this, this.showRow);
    com.tm('btn_find').setClick(this.search, this);
    // Submitting the text field works like the search button.
    this.input.setOn('submit', this.search, this);
    com.tm('btn_refresh').setClick(this.refresh, this);
    com.tm('btn_create').setClick(() => this.proxy.addPanel(Proxy3v3CreateTeam, ePanelCreateType.Create));
  }

  override enter(): void {
    const { HOME_3V3_PAGE_INFO_CREATE_TEAM, HOME_3V3_PAGE_INFO_QUICK_TEAM } = DIEventType;
    this.listen(DI.DIEvent, HOME_3V3_PAGE_INFO_CREATE_TEAM, this.showOwn);
    this.listen(DI.DIEvent, HOME_3V3_PAGE_INFO_QUICK_TEAM, this.showOwn);
    this.showOwn();
    void this.load();
  }

  private get input(): TextInput {
    return this.com.tm('input_team_name', TextInput);
  }

  private showOwn(): void {
    this.com.setSelectedPage('hasTeam', !!DI.ModelMgr.Model3v3.myTeam);
  }

  private async load(): Promise<void> {
    const teams = await DI.ModelMgr.Model3v3.cmdThreeVThreeRefreshTeamReqMsg();
    if (!teams || !this.isValid) return;
    this.show('list', teams);
    // A new set of teams starts at the top, even if the player had scrolled down.
    this.com.tm('list', List).scrollToView(0);
  }

  private refresh(): void {
    // The search is over once the suggestions return, so its text goes too.
    this.input.text = '';
    void this.load();
    // Starts with the click and doesn't wait for the answer.
    startCooldown(this, this.com.tm('btn_refresh'), 'teamRefreshInterval');
  }

  private async search(): Promise<void> {
    const name = this.input.text.trim();
    if (!name) {
      DI.showTipFW('请输入队伍名称');
      return;
    }
    const teams = await DI.ModelMgr.Model3v3.cmdThreeVThreeSearchTeamReqMsg(name);
    // A missing answer changes nothing, unlike an empty one, which is reported below as nothing
    // found.
    if (!teams || !this.isValid) return;
    if (teams.length) {
      this.show('find_list', teams);
    } else {
      DI.showTipFW('未找到队伍');
      // Goes back to the first list but empties it, which selects the page without records.
      // Refreshing fills it again.
      this.show('list', []);
    }
  }

  private show(list: 'list' | 'find_list', teams: readonly CmdThreeVThreeTeamInfo[]): void {
    // Index 0 shows the suggestions, 1 the search results. Set together with the data, so the
    // visible list is the one just filled.
    this.com.setSelectedIndex('state', list === 'list' ? 0 : 1);
    this.com.setSelectedPage('hasRecore', teams.length > 0);
    this.com.tm(list, List).update(teams);
  }

  private showRow(_index: number, row: Component, team: CmdThreeVThreeTeamInfo): void {
    showTeam(row, team, () => {
      const { Model3v3 } = DI.ModelMgr;
      // Checked at the click and not when the row is drawn, since the player may have joined a
      // team in between.
      if (Model3v3.myTeam) DI.showTipFW('你已经有队伍，无法加入');
      else void Model3v3.cmdThreeVThreeJoinTeamReqMsg(team.teamId, false);
    });
  }
}
