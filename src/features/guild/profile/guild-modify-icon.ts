/*
 * Lets the player look through the emblems in `guildIconRef` and send one as the guild's new
 * emblem. The answer to the guild info request fills `level` and `useHead` and then selects the
 * emblem in use; a tap on a row selects through the same `onClickList`. Rows work out their state
 * from these fields when drawn, so a new selection redraws the list. After a successful change the
 * info is requested again, and its event brings the dialog up to date.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdGuildInfoRspMsg } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGuildItem } from '#app/widgets/players/view-guild-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Dialog to choose the guild's emblem. The level of the guild unlocks them. */
export class GuildModifyIcon extends GameLayerProxy {
  override getUIClass = () => LayerGuildModifyIcon;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟头像';
}

type Emblem = RefRow<'guildIconRef'>;

/** Emblem of every new guild. */
const first = 1;

class LayerGuildModifyIcon extends GameLayer<GuildModifyIcon> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildIconRef'] as const;

  /**
   * 0 until the guild info arrives, so until then emblems that need level 1 or more are shown as
   * not owned.
   */
  private level = 0;
  private useHead = 0;
  /**
   * Emblem being previewed, which `change` sends. It can differ from `useHead`, the one in use.
   */
  private chooseHead = 0;

  override init(): void {
    const { com } = this;
    com
      .tm('list', List)
      .initVirtualList(this, this.updateRenderList, (_index, _cell, { refId }: Emblem) =>
        this.onClickList(refId),
      );
    com.tm('btn_change').setClick(this.change, this);
    com.tm('btn_goto').setClick(this.goHome, this);
    for (const name of ['lb_name', 'lb_has', 'lb_tip']) com.tm(name).text = '';
    this.showEmblems();
  }

  override enter(): void {
    // Listens before `updateView` sends the request, so the answer can't slip past.
    this.listen(DI.DIEvent, DIEventType.GUILD_INFO, this.refreshInfo);
    this.updateView();
  }

  private updateView(): void {
    if (DI.CacheMgr.getCmdPlayer()?.guildId) void DI.ModelMgr.ModelGuild.CmdGuildInfoReqMsg();
  }

  private refreshInfo({ guild }: CmdGuildInfoRspMsg): void {
    this.level = guild.level;
    this.useHead = guild.headRefId;
    this.com.tm('lb_name').text = guild.name;
    // Comes last, since it redraws the rows and the texts from `level` and `useHead`.
    this.onClickList(guild.headRefId);
  }

  private showEmblems(): void {
    this.com.tm('list', List).update(DI.Ref.RefMgrguildIconRef.getRefAll());
  }

  private updateRenderList(_index: number, cell: Component, emblem: Emblem): void {
    const { refId, key, name } = emblem;
    const state = this.isWon(emblem) ? '已拥有' : '未拥有';
    // Being in use wins over owned or not owned, whatever the level says.
    cell.setSelectedPage('状态', refId === this.useHead ? '使用中' : state);
    cell.setSelectedPage('选中', refId === this.chooseHead);
    cell.tm('com_icon', ViewGuildItem).updateByKey(key);
    cell.tm('lb_name').text = FW.G_W(name);
  }

  private isWon({ level }: Emblem): boolean {
    return this.level >= level;
  }

  private onClickList(refId: number): void {
    const emblem = DI.Ref.RefMgrguildIconRef.getRef('refId', refId);
    // An id without a row keeps the earlier selection, preview and texts.
    if (!emblem) return;
    this.chooseHead = refId;
    const { com } = this;
    com.tm('com_icon', ViewGuildItem).updateByRefId(refId);
    com.tm('lb_has').text = FW.G_W(this.isWon(emblem) ? '已拥有' : '未拥有');
    com.tm('lb_tip').text =
      refId === first
        ? FW.G_W('初始解锁的头像')
        : StringUtil.format(FW.G_W('联盟等级{0}级自动解锁'), emblem.level);
    this.showEmblems();
  }

  private async change(): Promise<void> {
    if (!(await DI.ModelMgr.ModelGuild.CmdGuildHeadAlterReqMsg(this.chooseHead))) return;
    // The new answer updates the guild's main screen, too.
    this.updateView();
  }

  private goHome(): void {
    if (DI.CacheMgr.getCmdPlayer()?.guildId) {
      DI.CtrlMgr.CtrlGuild!.GuildMain.load();
    }
    this.unload();
  }
}
