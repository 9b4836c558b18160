/*
 * Shows a fixed layout above other screens; the panel class adds no behaviour, because the layout
 * needs no data.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { LayerOrder } from '#framework/ui/layer-order';

/** Panel that explains which array beats which. */
export class TacticalRestrain extends GamePanelProxy {
  override getUIClass = () => PanelTacticalRestrain;
  override getUrl = () => 'ui://武将/组件_战阵_相克';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelTacticalRestrain extends GamePanel<TacticalRestrain> {}
