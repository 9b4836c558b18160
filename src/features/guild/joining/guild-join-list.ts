/*
 * Asks the server for the guilds on entering the tab, keeps the rows in `guilds`, and shows them
 * filtered and sorted. The state of the toggle is held in `ModelGuild`, from which `enter`
 * restores it, so a change of the toggle redraws the stored rows without a new request. Each row
 * offers either to apply or to withdraw the application. Both lead to a fresh load, except that an
 * automatic admission goes on to `enterGuild`.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import type { CmdGuildRow } from '#app/generated/messages';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { enterGuild } from './enter-guild';
import { showGuild } from './show-guild';

/** Tab with the guilds that the player can join. */
export class GuildJoinList extends GameTabProxy {
  override getUIClass = () => TabGuildJoinList;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟列表';
}

class TabGuildJoinList extends GameTab<GuildJoinList> {
  private guilds: readonly CmdGuildRow[] = [];

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showRow);
    const { ModelGuild } = DI.ModelMgr;
    const filter = this.com.tm('tg', Toggle);
    filter.setOn('changed', () => {
      ModelGuild.joinListToggle = filter.selected;
      this.showGuilds();
    });
  }

  override enter(): void {
    this.com.tm('tg', Toggle).selected = !!DI.ModelMgr.ModelGuild.joinListToggle;
    void this.load();
  }

  private async load(): Promise<void> {
    const answer = await DI.ModelMgr.ModelGuild.CmdGuildListReqMsg();
    // Without an answer the rows loaded before stay on screen. The tab may also have closed during
    // the request.
    if (!answer || !this.isValid) return;
    this.guilds = answer.rows;
    this.showGuilds();
  }

  private showGuilds(): void {
    const { joinListToggle, sortList } = DI.ModelMgr.ModelGuild;
    // With the toggle on, a guild with 30 of 30 members is left out, while one with 29 of 30
    // stays.
    const hasRoom = ({ guild }: CmdGuildRow) => guild.memberCount < guild.maxCount;
    const shown = joinListToggle ? this.guilds.filter(hasRoom) : this.guilds;
    // `sort` works in place and `shown` may be `guilds` itself, so a copy is sorted.
    this.com.tm('list', List).update([...shown].sort(sortList));
  }

  private showRow(_index: number, row: Component, guild: CmdGuildRow): void {
    showGuild(row, guild);
    const join = row.tm('btn_join');
    const isTooLow = this.isTooLow(guild);
    join.visible = !guild.hasApply;
    // The button still works: a tap says why the player can't join.
    join.grayed = isTooLow;
    join.text = FW.G_W(isTooLow ? '等级不足' : '申请加入');
    join.setClick(() => this.askOnce(() => this.apply(guild)));
    const cancel = row.tm('btn_join_cancel');
    cancel.visible = guild.hasApply;
    cancel.setClick(() => this.askOnce(() => this.cancel(guild)));
  }

  private isTooLow({ levelLimit }: CmdGuildRow): boolean {
    // A level equal to the limit is enough. An unknown player counts as level 0 and fails any
    // limit from 1 up.
    return (DI.CacheMgr.getCmdPlayer()?.level ?? 0) < levelLimit;
  }

  private async apply(row: CmdGuildRow): Promise<void> {
    if (this.isTooLow(row)) {
      DI.showTipFW('未达到入团等级');
      return;
    }
    const answer = await DI.ModelMgr.ModelGuild.CmdGuildApplyJoinReqMsg(row.guild.id);
    // Reloads after a refusal, too: the guild may have changed meanwhile.
    if (!answer?.autoPass) return this.load();
    await FW.Task.delayFrame(2);
    if (this.isValid) enterGuild(this);
  }

  private async cancel({ guild }: CmdGuildRow): Promise<void> {
    await DI.ModelMgr.ModelGuild.CmdGuildApplyCancelReqMsg(guild.id);
    await this.load();
  }
}
