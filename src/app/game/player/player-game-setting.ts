/*
 * Opens the settings panel, which connects sound, notch, gift code, feedback, credits and logout
 * to their controls. Sound and notch are handled by helpers that work on this panel's component.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { NotchSetting } from './notch-setting';
import { PlayerCredits } from './player-credits';
import { SoundChannels } from './sound-channels';

/** Settings of this device, and logout. */
export class PlayerGameSetting extends GamePanelProxy {
  override getUIClass = () => PanelPlayerGameSetting;
  override getUrl = () => 'ui://角色系统/组件_系统设置';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelPlayerGameSetting extends GamePanel<PlayerGameSetting> {
  private notch!: NotchSetting;

  override init(): void {
    const { com } = this;
    const { ModelPublicData, ModelServer } = DI.ModelMgr;
    const { CtrlPlayer } = DI.CtrlMgr;
    // Created only for its effect on the component, so no reference is kept.
    new SoundChannels(com);
    this.notch = new NotchSetting(com);
    com.tm('lb_server').text = ModelServer.serverInfo?.name ?? '';
    com.tm('按钮_切换账号').setClick(this.onChangeAccount, this);
    com.tm('按钮_切换账号.title').text = FW.G_W(ModelPublicData.autoLogin ? '切换服务器' : '注销账号');
    com.tm('按钮_兑换').setClick(() => CtrlPlayer.showGifts());
    com.tm('按钮_反馈').setClick(() => CtrlPlayer.showPropose());
    com.tm('btn_credits').setClick(() => this.proxy.addPanel(PlayerCredits));
  }

  override release(): void {
    // The notch height is saved when the panel goes away, so the question about a restart comes
    // once and not while the slider moves. This relies on `init` having set `notch`.
    this.notch.save();
  }

  /** Logs out and returns to the login screen, for another account or server. */
  private async onChangeAccount(): Promise<void> {
    // If the logout fails, the player stays in the game with nothing reset. The model is reset
    // only after the switch to the login screen.
    if (!(await DI.ModelMgr.ModelLogin.reqLoginOut())) return;
    await DI.GameStateMgr.switchToLoginByMyself();
    DI.ModelMgr.ModelPlayer.logOffReset();
  }
}
