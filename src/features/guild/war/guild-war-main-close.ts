import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { warLine } from '../home/war-line';
import { warPhase } from './phase';
import { leaveWar, setUpButtons, showWarBadges } from './screen-buttons';

/**
 * Screen of the guild war for the time between battles, and for guilds that don't take part. Opens with whether the
 * player comes from the guild's main screen.
 */
export class GuildWarMainClose extends GameLayerProxy<boolean> {
  override getUIClass = () => LayerGuildWarMainClose;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_未开启';
  override GetIsGameLayer = () => true;
}

class LayerGuildWarMainClose extends GameLayer<GuildWarMainClose> {
  override readonly closesForOthers = true;

  override init(fromHome: boolean): void {
    setUpButtons(this, fromHome);
    this.com.tm('lb_next').text = '';
  }

  override enter(): void {
    showWarBadges(this);
    this.listen(DI.DIEvent, DIEventType.GUILD_WAR_OPEN_CACHE, this.openCb);
    this.listen(DI.CacheMgr.changed, 'CmdServerGroupVO', this.showPhase);
    this.whenDayBegins(this.showPhase);
    void this.showPhase();
  }

  override release(): void {
    leaveWar();
  }

  private async showPhase(): Promise<void> {
    this.com.tm('btn_battle_list').visible = warPhase() !== 'normal';
    const line = await warLine();
    if (line && this.isValid) this.com.tm('lb_next').text = line;
  }

  /** Called when the battle begins. Opens the map if the player's guild takes part. */
  private async openCb(isOpen: boolean): Promise<void> {
    if (!isOpen) return;
    const answer = await DI.ModelMgr.ModelGuildWar.CmdGuildwarInfoReqMsg();
    if (answer?.guildAttend && this.isValid) {
      DI.CtrlMgr.CtrlGuild!.openWarMain2();
    }
  }
}
