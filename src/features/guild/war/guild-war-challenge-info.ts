/*
 * Lists the strongholds of the enemy guild with stars, defender and power, and opens one at the
 * press of its button. The data come from the war info that the model holds, or from a request if
 * that info doesn't fit. Two war events run the same path again, so the rows and the number of
 * attacks left are redrawn together.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdGuildwarInfoCSRspMsg, CmdGuildwarPlayerItem } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { attacksLeft } from './settings';
import { defenderName, openStronghold } from './show-front';

/** List of all strongholds of the other guild. */
export class GuildWarChallengeInfo extends GameLayerProxy {
  override getUIClass = () => LayerGuildWarChallengeInfo;
  override getUrl = () => 'ui://联盟/组件_联盟争霸_进攻一览';
}

class LayerGuildWarChallengeInfo extends GameLayer<GuildWarChallengeInfo> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildwarConfigRef'] as const;

  override init(): void {
    // Keeps the label blank until the number of attacks left is known.
    this.com.tm('lb_challenge_time').text = '';
    this.com.tm('list', List).initVirtualList(this, showStronghold);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GUILD_WAR_CHALLENGE_STATUS, this.request);
    this.listen(DI.DIEvent, DIEventType.GUILD_WAR_PLAYER_BC, this.request);
    void this.request();
  }

  /** Sends a request only if the map hasn't loaded the strongholds of the other guild. */
  private async request(): Promise<void> {
    const { ModelGuildWar } = DI.ModelMgr;
    const known = ModelGuildWar.WarInfoCs;
    // The map can switch to the player's own side, so the info at hand is used only if its
    // `target` is set. Otherwise the request asks for the other guild with `true`.
    const rsp = known?.target ? known : await ModelGuildWar.CmdGuildwarInfoCSReqMsg(true);
    // Guards both branches below: a layer that closed during the request must neither be drawn nor
    // unloaded again.
    if (!this.isValid) return;
    if (rsp) this.updateView(rsp);
    else this.unload();
  }

  private updateView({ myPlayer, targetItems }: CmdGuildwarInfoCSRspMsg): void {
    const { text } = attacksLeft(myPlayer);
    this.com.tm('lb_challenge_time').text = StringUtil.format(FW.G_W('挑战次数:{0}'), text);
    this.com.tm('list', List).update(targetItems);
  }
}

function showStronghold(index: number, row: Component, stronghold: CmdGuildwarPlayerItem): void {
  // Pages are chosen by name, so the number of stars is passed as text.
  row.setSelectedPage('星级', String(stronghold.star));
  row.tm('lb_name').text = defenderName(stronghold);
  // The space at the end belongs to the name that is looked up; trimming it would look for another
  // child.
  row.tm('lb_power_defend ').text = String(stronghold.power);
  row.tm('lb_index').text = String(index + 1);
  // Set at each drawing, because a virtual list reuses its rows for other strongholds.
  row.tm('btn_challenge').setClick(() => openStronghold(stronghold));
}
