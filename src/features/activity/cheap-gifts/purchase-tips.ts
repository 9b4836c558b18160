/*
 * Shows a help screen whose layer wires a single button; a click on it unloads the screen.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';

/** Help text on the packs for diamonds. */
export class SuperGiftTips extends GameLayerProxy {
  override getUIClass = () => LayerSuperGiftTips;
  override getUrl = () => 'ui://超值礼包/组件_超值礼包_购买提示';
}

class LayerSuperGiftTips extends GameLayer<SuperGiftTips> {
  override init(): void {
    this.com.tm('btn_sure').setClick(this.unload, this);
  }
}
