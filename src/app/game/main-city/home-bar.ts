/*
 * Shows the player's level and name in a bar and lets him log out. The proxy supplies the layer
 * class and its design; the layer fills in the texts on entry and again on updates of the cached
 * player, until it is left.
 */
import { DI } from '../../controller/di';
import { GameLayerUI, GameLayerUIProxy } from '../ui-base/game-layer-ui';

/** Who the player is, and the way out of the game. */
export class HomeBar extends GameLayerUIProxy {
  static override __cname = 'HomeBar';

  override getUIClass() {
    return LayerHomeBar;
  }

  override getUrl() {
    return 'ui://主界面/组件_主界面_简栏';
  }
}

class LayerHomeBar extends GameLayerUI<HomeBar> {
  static override __cname = 'LayerHomeBar';

  override init(): void {
    this.com.tm('btn_logout').setClick(this.logOut, this);
  }

  override enter(): void {
    this.showPlayer();
    DI.CacheMgr.setEventUpdate('CmdPlayerVO', this, this.showPlayer);
    this.whenLeft(() => DI.CacheMgr.removeEventUpdate('CmdPlayerVO', this, this.showPlayer));
  }

  private showPlayer(): void {
    const player = DI.CacheMgr.getCmdPlayer();
    if (!player) return;
    this.com.tm('text_level').text = `LV.${player.level}`;
    this.com.tm('text_name').text = player.nickname;
  }

  /**
   * A falsy result of the request ends the logout before the state switch and the reset, which run
   * in that order.
   */
  private async logOut(): Promise<void> {
    if (!(await DI.ModelMgr.ModelLogin.reqLoginOut())) return;
    await DI.GameStateMgr.switchToLoginByMyself();
    DI.ModelMgr.ModelPlayer.logOffReset();
  }
}
