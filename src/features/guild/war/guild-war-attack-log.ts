/*
 * Shows the guild war log on two tabs. Picking a tab sends a request for one log type and doesn't
 * wait for its result; the entries arrive through the GUILD_WAR_LOG_ATTACK event, whose listener
 * fills the list and switches the empty label. The layer keeps the chosen tab and no log entries.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdGuildwarLog } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Logs of the war: all events, and those that concern the player. */
export class GuildWarAttackLog extends GameLayerProxy {
  override getUIClass = () => LayerGuildWarAttackLog;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_进攻日志';
}

/** Titles of the tabs, in the order of the log types 1 and 2. */
const tabNames = ['战场日志', '我的日志'];

class LayerGuildWarAttackLog extends GameLayer<GuildWarAttackLog> {
  override readonly closesForOthers = true;

  private tabNow = 0;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, showLine);
    this.com.tm('list_tab', List).init(this, this.showTab, this.clickTab);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GUILD_WAR_LOG_ATTACK, ({ log }) => {
      this.com.tm('list', List).update(log);
      this.com.tm('lb_empty').visible = !log.length;
    });
    // Comes after `listen`, so the answer to this first request finds its listener in place.
    this.clickTab(this.tabNow);
  }

  private showTab(index: number, tab: Component, name: string): void {
    tab.tm('title').text = FW.G_W(name);
    tab.setSelectedPage('button', index === this.tabNow ? 'down' : 'up');
  }

  private clickTab(index: number): void {
    this.tabNow = index;
    // Redraws the tabs after `tabNow` has changed, because `showTab` compares against it to press
    // the right button. On opening, this call also creates the tabs.
    this.com.tm('list_tab', List).update(tabNames);
    void DI.ModelMgr.ModelGuildWar.CmdGuildwarLogListCSReqMsg(index + 1);
  }
}

function showLine(_index: number, line: Component, { time, msg }: CmdGuildwarLog): void {
  line.tm('lb_time').text = TimeUtil.time2String2_(time * 1000);
  line.tm('lb_desc').text = msg;
}
