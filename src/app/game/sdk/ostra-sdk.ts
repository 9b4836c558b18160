import { DI } from '#app/controller/di';
import type { OrderAnswer } from '#app/game/recharge/pay/order';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { HttpUtil } from '#main/http-util';
import { type LoginCallback, SDKInterface } from './sdk-interface';
import type { SdkPayParam } from './sdk-pay-param';
import { SDK_TYPE } from './sdk-type';
import type { UserInfo } from './user-info';

/** Adapter for builds without a channel, with the game's own accounts and test payments. */
export class OstraSDK extends SDKInterface {
  override getUserType(): SDK_TYPE {
    return SDK_TYPE.OsTra;
  }

  override init(): void {}

  override afterAgreement(): boolean {
    return true;
  }

  /** Opens the login dialog. Without an account, the player has closed it. */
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

  /** Simulates a payment: the player confirms it, and no money is charged. */
  override pay({ name, price, payExtra }: SdkPayParam, callback?: () => void, caller?: unknown): void {
    const { ModelPublicData } = DI.ModelMgr;
    if (!payExtra) return;
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: StringUtil.format(FW.G_W('测试支付：{0}，{1}元<br/>不会真的扣款'), name, price),
      isRich: true,
      isDouble: true,
      btn2Text: FW.G_W('支付'),
      leftCallback: () => {
        ModelPublicData.payFinish = true;
      },
      rightCallback: async () => {
        ModelPublicData.payFinish = false;
        if (await reportPayment(payExtra)) callback?.call(caller);
        else DI.Net.eventProxy.execute('CmdPayBC');
      },
    });
  }

  override upDateUserInfo(): void {}
}

/** Reports the payment to the order service. If that fails, shows the reason and returns false. */
async function reportPayment(address: string): Promise<boolean> {
  const answer = (await HttpUtil.httpPost(address).catch(() => undefined)) as OrderAnswer | undefined;
  if (answer?.status === 1) return true;
  FW.showTip(FW.G_W(answer?.error ?? '支付未完成，请稍后再试'));
  DI.ModelMgr.ModelPublicData.payFinish = true;
  return false;
}
