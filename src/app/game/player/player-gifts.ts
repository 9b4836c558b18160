import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RequestCdkeyUse } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { TextInput } from '#platform/ui/text-input';

/** Dialog for gift codes. */
export class PlayerGifts extends GameLayerProxy {
  override getUIClass = () => PanelPlayerGifts;
  override getUrl = () => 'ui://角色系统/组件_系统设置_兑换码';
}

class PanelPlayerGifts extends GameLayer<PlayerGifts> {
  override init(): void {
    this.com.tm('btn_ok').setClick(this.send, this);
  }

  /** Sends the code. A rejected one stays in the field, so that the player can correct it. */
  private async send(): Promise<void> {
    const input = this.com.tm('input_code', TextInput);
    const key = input.text.trim();
    if (!key) {
      DI.showTipFW('请输入礼包码');
      return;
    }
    const answer = await sendOnce(new RequestCdkeyUse({ key }));
    if (!answer) return;
    if (this.isValid) input.text = '';
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }
}
