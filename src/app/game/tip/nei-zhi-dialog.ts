import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';

/** Shows the last news of an event that the server sent. */
export class NeiZhiDialog extends GameLayerProxy {
  override getUIClass = () => LayerNeiZhiDialog;
  override getUrl = () => 'ui://提示/组件_活动弹窗';
}

class LayerNeiZhiDialog extends GameLayer<NeiZhiDialog> {
  override init(): void {
    const { name = '', desc = '' } = DI.ModelMgr.ModelNeiZhiTips.cmd ?? {};
    this.com.tm('title').text = name;
    this.com.tm('text_desc').text = desc;
    this.com.tm('btn_ok').setClick(this.unload, this);
  }
}
