/*
 * Switches one component between two pages, the input and the results. The button and the input's
 * submit event both start `search`, and only an answer turns to the results, so after a failed
 * request the text is still there for another try. The last name that got an answer is kept in
 * `ModelGuild.lastSearchGuild` and filled in again on the next entry.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdGuildRow } from '#app/generated/messages';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { TextInput } from '#platform/ui/text-input';
import { enterGuild } from './enter-guild';
import { showGuild } from './show-guild';

/** Tab to search for guilds by a part of their name. */
export class GuildJoinSearchGuild extends GameTabProxy {
  override getUIClass = () => TabGuildJoinSearchGuild;
  override getUrl = () => 'ui://联盟/组件_联盟_查找军团';
}

/**
 * Pages are counted from 1, so 2 is the second entry of `pages` in the main screen, the tab to
 * create a guild.
 */
const foundingPage = 2;

class TabGuildJoinSearchGuild extends GameTab<GuildJoinSearchGuild> {
  override init(): void {
    const { com } = this;
    com.tm('list', List).initVirtualList(this, this.showRow);
    com.tm('btn_search').setClick(this.search, this);
    this.input.setOn('submit', this.search, this);
    com.tm('btn_back').setClick(() => com.setSelectedPage('状态', '搜索'));
    com
      .tm('btn_creat')
      .setClick(() => DI.DIEvent.dispatchEvent(DIEventType.GUILD_JOIN_MAIN_SWITCH_TAB, foundingPage));
  }

  override enter(): void {
    this.com.setSelectedPage('状态', '搜索');
    const { lastSearchGuild } = DI.ModelMgr.ModelGuild;
    if (lastSearchGuild) this.input.text = lastSearchGuild;
  }

  private get input(): TextInput {
    return this.com.tm('input_name', TextInput);
  }

  private async search(): Promise<void> {
    const { ModelGuild } = DI.ModelMgr;
    const name = this.input.text.trim();
    // Blanks alone are trimmed to nothing and stop here. The list tab sends the same request
    // without a name, so a search has to have one.
    if (!name) {
      DI.showTipFW('请输入完整联盟名或关键词');
      return;
    }
    const answer = await ModelGuild.CmdGuildListReqMsg(name);
    if (!answer || !this.isValid) return;
    ModelGuild.lastSearchGuild = name;
    this.input.text = '';
    this.com.setSelectedPage('状态', '列表');
    // An answer with 0 rows still counts as a search: it turns to the results and picks the page
    // for no data.
    this.com.setSelectedPage('查找状态', answer.rows.length ? '有数据' : '无数据');
    this.com.tm('list', List).update(answer.rows.sort(ModelGuild.sortList));
  }

  private showRow(_index: number, row: Component, guild: CmdGuildRow): void {
    showGuild(row, guild);
    row.tm('btn_join').setClick(() => this.apply(guild));
  }

  private async apply({ guild }: CmdGuildRow): Promise<void> {
    const answer = await DI.ModelMgr.ModelGuild.CmdGuildApplyJoinReqMsg(guild.id);
    if (!answer) return;
    // Without automatic admission the player stays on the results and only gets a tip.
    if (!answer.autoPass) {
      DI.showTipFW('申请已发送');
      return;
    }
    await FW.Task.delayFrame(2);
    if (this.isValid) enterGuild(this);
  }
}
