/*
 * Connects the client to the web script of a channel. `init` loads the script, keeps the global
 * object that it defines and registers for logouts by the channel. Logins, payments and role
 * reports then go through that object with helpers for the same protocol, while the base class
 * handles their results and errors.
 */
import { DI } from '#app/controller/di';
import type { CmdPlayerVO } from '#app/generated/messages';
import { ChannelSDK, type LoginOutcome, type RoleReport } from '../channel-sdk';
import { type Adapters, editions } from '../editions';
import { type Dwel, type DwelHandler, logInAtDwel, payAtDwel, reportToDwel } from '../hosts/dwel';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

interface WebDwel extends Dwel {
  init(options: { debug: false }, handler: DwelHandler): void;
  registerLogout(handler: DwelHandler): void;
  logOut(handler: DwelHandler): void;
}

/** Adapter for web pages of the channel Dorn, which has a script of its own. */
export class DornH5SDK extends ChannelSDK {
  /**
   * Empty, so the base class shows no tip of its own after a failed payment.
   */
  protected override readonly paymentTip = '';
  private dwelSdk: WebDwel | undefined;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.DornH5;
  }

  /** Doesn't wait for the channel's initialization. */
  override async init(): Promise<void> {
    // If loading fails, the field stays undefined and the optional calls below do nothing. The
    // base class remembers the failure and runs `init` again at the next login.
    if (await this.loadScripts()) this.dwelSdk = (globalThis as { CommonDwelSdk?: WebDwel }).CommonDwelSdk;
    this.dwelSdk?.init({ debug: false }, this.logging('初始化'));
    const onSuccess = () => void DI.GameStateMgr.switchToLogin();
    // `onSuccess` must come after the spread. It replaces the handler that only logs, so a logout
    // by the channel leads back to the login screen, while failures are still logged.
    this.dwelSdk?.registerLogout({ ...this.logging('渠道登出'), onSuccess });
  }

  /** Returns a handler that only logs failures. */
  private logging(what: string): DwelHandler {
    return {
      onSuccess: () => this.log(what, '成功'),
      onFail: error => this.error(what, '失败', error),
    };
  }

  protected override logIn(): Promise<LoginOutcome> {
    return logInAtDwel(this.dwelSdk!);
  }

  protected override takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<boolean> {
    // The level and server id are numbers in the client, but are sent as texts.
    return payAtDwel(this.dwelSdk!, {
      productid: order.linkId,
      roleid: order.playerId,
      rolename: player.nickname,
      rolelevel: String(player.level),
      serverid: String(order.serverid),
      userServer: order.serverName,
      extradata: order.queryId,
      gamecno: order.orderid,
      price: order.price,
      channel: '1',
    });
  }

  protected override report(role: RoleReport): void {
    reportToDwel(this.dwelSdk!, role);
  }

  override loginOut(): void {
    this.dwelSdk?.logOut(this.logging('登出'));
  }
}

/**
 * The second name uses the same class and user type, so the two editions differ in their name
 * only.
 */
export const adapters: Adapters = {
  DornH5SDK,
  ...editions(DornH5SDK, { ZKH5SDK: { userType: SDK_TYPE.DornH5 } }),
};
