import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { ChannelSDK, type LoginOutcome } from '../channel-sdk';
import { askHost, type MiniGameApi, miniGameApi } from './mini-game-api';

/** Base class for mini-games. The host keeps the screen on, frees memory and opens the customer service. */
export abstract class MiniGameSDK<Settings extends object = object> extends ChannelSDK<Settings> {
  /** Additional functions of the host. */
  protected get api(): Pick<MiniGameApi, 'openCustomerServiceConversation'> | undefined {
    return miniGameApi();
  }

  override async init(): Promise<void> {
    const api = miniGameApi();
    void askHost(answer => api.setKeepScreenOn?.({ keepScreenOn: true, ...answer })).catch(error =>
      this.warn('setKeepScreenOn调用失败', error),
    );
    api.onMemoryWarning?.(() => {
      this.log('Memory Warning');
      api.triggerGC?.();
    });
  }

  /** Logs in with the game's own accounts. Channels with a login of their own override this. */
  protected override async logIn(): Promise<LoginOutcome> {
    return (await DI.CtrlMgr.CtrlLogin.loginAccount.LoadAndLogin()) ?? 'closed';
  }

  override isCanPay(): boolean {
    return DI.ModelMgr.ModelPublicData.isTishenVerCode;
  }

  override isCanPayAndroid(): boolean {
    return !EngineMain.isIOS || this.isCanPay();
  }

  override hasCustomerService(): boolean {
    return true;
  }

  override openCustomerService(): void {
    const { api } = this;
    if (!api?.openCustomerServiceConversation) {
      this.warn('没有客服中心');
      return;
    }
    api.openCustomerServiceConversation({
      sendMessageTitle: FW.G_W('即将进入客服会话'),
      success: () => this.log('客服会话成功'),
      fail: () => this.log('客服会话失败'),
    });
  }
}
