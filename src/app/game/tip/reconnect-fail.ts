/*
 * Shows a message with a single button that closes it and then tells the caller. `init` leaves the
 * text to `onReload`, so a reload replaces the text without binding the button again.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { LayerOrder } from '#framework/ui/layer-order';

interface ReconnectFailParams {
  text: string;
  /** Called when the player closes the message. */
  onClose: () => unknown;
}

/** Message that the session can't continue, with the reason. */
export class ReconnectFail extends GameLayerProxy<ReconnectFailParams> {
  override getUIClass = () => LayerReconnectFail;
  override getUrl = () => 'ui://提示/组件_重连失败';
  override getSortOrder = () => LayerOrder.TipsUI;
}

class LayerReconnectFail extends GameLayer<ReconnectFail> {
  override init(params: ReconnectFailParams): void {
    this.onReload(params);
    this.com.tm('btn_login').setClick(() => {
      this.unload();
      // Looked up at the click rather than captured in `init`, and called after the unload.
      this.proxy.initParams.onClose();
    });
  }

  override onReload({ text }: ReconnectFailParams): void {
    this.com.tm('text_msg').text = text;
  }
}
