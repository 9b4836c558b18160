/*
 * Shows the world level, the player's own level and the number of quick fights left, and leads on
 * to the quick fight screen. The panel requests the world info when it opens and fills its texts
 * once the answer arrives.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { LayerOrder } from '#framework/ui/layer-order';

/** Panel with the world level. Players below it get additional quick fights. */
export class StageWorldLevel extends GamePanelProxy {
  override getUIClass = () => PanelStageWorldLevel;
  override getUrl = () => 'ui://征战/组件_征战_世界等级';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelStageWorldLevel extends GamePanel<StageWorldLevel> {
  override init(): void {
    this.com.tm('btn_go').setClick(this.goToQuickFights, this);
    void this.updateView();
  }

  private async updateView(): Promise<void> {
    const world = await DI.ModelMgr.ModelStage.CmdMainWorldInfoReqMsg();
    // The panel may have been closed during the request.
    if (!world || !this.isValid) return;
    const { worldLevel, worldLevelFastMainCount, worldLevelFastMainBuyCount } = world;
    // Counts of 10 and 3 show 7; counts of 3 and 5 show 0 instead of -2.
    const left = Math.max(worldLevelFastMainCount - worldLevelFastMainBuyCount, 0);
    this.com.tm('text_world').text = String(worldLevel);
    this.com.tm('text_own').text = String(DI.CacheMgr.getCmdPlayer()?.level);
    this.com.tm('text_count').text = String(left);
  }

  private goToQuickFights(): void {
    this.unload();
    void DI.CtrlMgr.CtrlStage.showStageQuickFight();
  }
}
