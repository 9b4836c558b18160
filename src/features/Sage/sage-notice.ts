import { GameLayer, GameLayerProxy } from '#app/base/game-layer';

/** Tells the player why an action isn't possible. Default text: the hero is busy or locked. */
export class SageNotice extends GameLayerProxy<string | undefined> {
  override getUIClass = () => LayerSageNotice;
  override getUrl = () => 'ui://聚义厅/组件_聚义厅_注意';
}

class LayerSageNotice extends GameLayer<SageNotice> {
  override readonly closesForOthers = true;

  override init(text?: string): void {
    if (text) this.com.tm('lb_desc').text = text;
    this.com.tm('btn_ok').setClick(this.unload, this);
  }
}
