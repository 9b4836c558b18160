/*
 * Sends the player's suggestion to the server, then thanks him and closes. Blank text only brings
 * a hint.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RequestPlayerPropose } from '#app/generated/requests';
import { TextInput } from '#platform/ui/text-input';

/** Dialog for feedback to the developers. */
export class PlayerPropose extends GameLayerProxy {
  override getUIClass = () => PanelPlayerPropose;
  override getUrl = () => 'ui://角色系统/组件_系统设置_反馈';
}

class PanelPlayerPropose extends GameLayer<PlayerPropose> {
  override init(): void {
    this.com.tm('btn_ok').setClick(this.send, this);
  }

  private async send(): Promise<void> {
    const content = this.com.tm('input', TextInput).text.trim();
    if (!content) {
      DI.showTipFW('请输入您的建议');
      return;
    }
    // Without an answer the panel stays open and the text remains in its field, so the player can
    // send it again.
    if (!(await this.askOnce(() => DI.Net.send(new RequestPlayerPropose({ content }))))) return;
    DI.showTipFW('已收到，多谢主公建言！');
    this.unload();
  }
}
