/*
 * Connects the game to an older publisher script that the page provides as the global VeskoSDK.
 * init finds the object, starts it and registers listeners that lead back to the login screen, and
 * login, payment and reports use the same object afterwards. The script answers through callbacks
 * or promises, which ask turns into one form. Login and payment then judge the answer by its code,
 * where 1 is success.
 */
import { DI } from '#app/controller/di';
import type { CmdPlayerVO } from '#app/generated/messages';
import { ask, loginTimeout, noTimeout } from '../ask';
import { ChannelSDK, type LoginOutcome, type RoleReport } from '../channel-sdk';
import type { Adapters } from '../editions';
import { toPublisherPayment, toPublisherRole } from '../hosts/publisher-words';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

/**
 * The common shape of the script's answers. data may be lacking, so logIn checks it along with the
 * code.
 */
interface VeskoAnswer<Data = unknown> {
  /** 1 on success. Otherwise `msg` has the reason. */
  code: number;
  msg?: string;
  data?: Data;
}

type VeskoLogin = VeskoAnswer<{ uid: string | number; time: number; nickname: string; token: string }>;

/** The publisher's script, which is part of the host's page. */
export interface VeskoSDK {
  /**
   * The literal types fix the arguments that this adapter passes. The result is unknown because it
   * may be a promise or a plain value.
   */
  init(
    appId: number,
    appKey: string,
    channel: '',
    version: '',
    isDebug: true,
    answer: (result?: VeskoAnswer) => void,
  ): unknown;
  onLogout(listener: () => void): void;
  onSwitchAccount(listener: () => void): void;
  onResume(listener: () => void): void;
  onStop(listener: () => void): void;
  login(answer: (login: VeskoLogin) => void): unknown;
  getChannelCode(): Promise<string | number>;
  createOrder(order: object, answer: (result: VeskoAnswer) => void): void;
  uploadRole(role: object, answer: () => void): void;
  logout(answer: () => void): void;
}

/** Adapter for pages with the publisher's older script. No build uses it by name. */
export class VeskoH5OldSDK extends ChannelSDK<{ appId: number; appKey: string }> {
  protected override readonly defaults = { appId: 3668, appKey: '' };
  private veskoSDK: VeskoSDK | undefined;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.VeskoH5SDK;
  }

  override isLocalSDK(): boolean {
    return true;
  }

  override async init(): Promise<void> {
    this.veskoSDK = (globalThis as { VeskoSDK?: VeskoSDK }).VeskoSDK;
    const { veskoSDK } = this;
    // Without the script, nothing is started and no listeners are registered.
    if (!veskoSDK) return;
    const { appId, appKey } = this.settings;
    // A call without a result counts as success. This callback only logs, and the wait below
    // doesn't depend on it.
    const onInit = (result?: VeskoAnswer) => {
      if (!result || result.code === 1) this.log('初始化结束');
      else this.error('初始化失败', result.msg);
    };
    // Promise.resolve accepts both a promise and a plain value from init, so the wait ends with
    // the returned value. A failure is logged and swallowed, so the listeners are still
    // registered.
    await ask<unknown>((done, refuse) =>
      Promise.resolve(veskoSDK.init(appId, appKey, '', '', true, onInit)).then(done, refuse),
    ).catch(error => this.error('初始化失败', error));
    veskoSDK.onLogout(() => void DI.GameStateMgr.switchToLogin());
    // Clears the stored account before the login screen opens. The logout listener above only
    // changes the screen.
    veskoSDK.onSwitchAccount(() => {
      DI.ModelMgr.ModelAccount.setUserInfo(null);
      void DI.GameStateMgr.switchToLogin();
    });
    veskoSDK.onResume(() => this.log('回到前台'));
    veskoSDK.onStop(() => this.log('进入后台'));
  }

  protected override async logIn(): Promise<LoginOutcome> {
    const { code, msg, data } = await ask<VeskoLogin>(answer => this.veskoSDK!.login(answer), loginTimeout);
    // A success code without data is refused as well, since the account couldn't be built from it.
    if (code !== 1 || !data) throw new Error(msg);
    const { uid, time, nickname: name, token } = data;
    // The channel code needs a second question to the script. If that one fails, the whole login
    // fails.
    const channelId = await this.getChannelCode();
    return { openId: String(uid), uid, name, token, channelId, timeStamp: time, creatTime: time };
  }

  getChannelCode(): Promise<string | number> {
    return ask((done, refuse) => this.veskoSDK!.getChannelCode().then(done, refuse));
  }

  protected override async takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<boolean> {
    // goods_id comes after the spread and so takes precedence over a field of the same name.
    const request = { ...toPublisherPayment(order, player), goods_id: order.goodsid };
    // The answer comes only when the player is done, so the wait has no time limit. Any code other
    // than 1 gives false.
    const { code } = await ask<VeskoAnswer>(answer => this.veskoSDK!.createOrder(request, answer), noTimeout);
    return code === 1;
  }

  protected override report(role: RoleReport): void {
    this.veskoSDK!.uploadRole(toPublisherRole(role), () => this.log('上报角色信息', role.kind));
  }

  /** Players stay logged in at the publisher when they leave the game. */
  override exit(): void {
    this.veskoSDK?.logout(() => this.log('已登出'));
  }
}

export const adapters: Adapters = { VeskoH5OldSDK };
