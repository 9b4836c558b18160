/*
 * Fills the panel with the goods of 'peakDuelShop' whenever it is entered. The shared shop widget
 * supplies both the tables and the drawing.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { shopTables, showShop } from '#app/widgets/trade/show-shop';

/** Shop for the coins that duels earn. */
export class PeakDuelShop extends GamePanelProxy {
  override getUIClass = () => PanelPeakDuelShop;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_巅峰商城';
}

class PanelPeakDuelShop extends GamePanel<PeakDuelShop> {
  override readonly tables = shopTables();

  override enter(): void {
    showShop(this, 'peakDuelShop');
  }
}
