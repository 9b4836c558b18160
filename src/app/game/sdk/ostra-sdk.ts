import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';
import { type LoginCallback, SDKInterface } from './sdk-interface';
import { SDK_TYPE } from './sdk-type';
import type { UserInfo } from './user-info';

/** The adapter of builds without a channel: players have an account with the game's own service. */
export class OstraSDK extends SDKInterface {
  static override __cname = 'OstraSDK';

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.OsTra;
  }

  override init(): void {}

  override afterAgreement(): boolean {
    return true;
  }

  /** Asks for name and password. Without an account the player has closed that screen. */
  override async login(callback?: LoginCallback): Promise<UserInfo | null> {
    const account = await DI.CtrlMgr.CtrlLogin.loginAccount.LoadAndLogin();
    callback?.(account, true);
    return account;
  }

  override isLocalSDK(): boolean {
    return true;
  }

  override isCanPay(): boolean {
    return DI.ModelMgr.ModelPublicData.isTishenVerCode;
  }

  override isCanPayAndroid(): boolean {
    return !EngineMain.isIOS || this.isCanPay();
  }

  override pay(): void {}

  override upDateUserInfo(): void {}
}
