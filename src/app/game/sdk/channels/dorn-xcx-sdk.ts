/*
 * Runs WeChat editions on the channel's own script. `init` loads the script's module and keeps the
 * SDK object that a global factory returns; login, payments, role reports and text checks then all
 * go through that object. Those four assert that it exists, so `init` has to find the factory
 * first. The second edition reuses the class and changes only its settings.
 */
import { DI } from '#app/controller/di';
import type { CmdPlayerVO } from '#app/generated/messages';
import { ENModuleName } from '#main/en-module-name';
import { ModuleMgr } from '#main/module-mgr';
import type { LoginOutcome, RoleReport } from '../channel-sdk';
import { type Adapters, editions } from '../editions';
import { askDwel, type Dwel, type DwelHandler, logInAtDwel, payAtDwel, reportToDwel } from '../hosts/dwel';
import { WxSdkBase } from '../hosts/wx-sdk-base';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

interface TextCheck {
  errcode: number | string;
  errmsg?: string;
}

interface MiniGameDwel extends Dwel {
  init(game: { gameid: number; adid: number | string; version: string }, handler: DwelHandler): void;
  msgSecCheck(text: { content: string }, handler: DwelHandler<TextCheck>): void;
}

interface HostGlobals {
  /** Returns the channel's script, which is part of the host's package. */
  init_dwelMiniSDK?: () => MiniGameDwel | undefined;
}

interface Settings {
  gameId: number;
  /**
   * Can be a number or a text, as the two editions show: 67374 and '_80945'.
   */
  adId: number | string;
}

/** Adapter for WeChat editions that use the script of the channel Dorn. */
export class DornXCXSDK extends WxSdkBase<Settings> {
  protected override readonly defaults: Settings = { gameId: 159, adId: 67374 };
  protected override readonly paymentTip = '';
  private dwelSdk: MiniGameDwel | undefined;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.DornXcx;
  }

  override isLocalSDK(): boolean {
    return true;
  }

  /** Doesn't wait for the channel's initialization. */
  override async init(): Promise<void> {
    await ModuleMgr.inst.loadModule(ENModuleName.tm.dwelMiniGameSDK);
    const globals = globalThis as HostGlobals;
    this.dwelSdk = globals.init_dwelMiniSDK?.();
    // The factory is used once per load. Another run of `init` gets an SDK only if the global has
    // been set again by then.
    globals.init_dwelMiniSDK = undefined;
    await super.init();
    const { gameId: gameid, adId: adid } = this.settings;
    const version = DI.ModelMgr.ModelPublicData.versionData.version ?? '';
    // Sharing is set up only after the channel reports success. A failure goes to `this.error` and
    // doesn't reject `init`.
    this.dwelSdk?.init(
      { gameid, adid, version },
      {
        onSuccess: () => {
          this.showShareMenu();
          this.onShareAppMessage();
        },
        onFail: error => this.error('初始化失败', error),
      },
    );
  }

  protected override async logIn(): Promise<LoginOutcome> {
    const account = await logInAtDwel(this.dwelSdk!);
    // Runs only after a successful login, because a rejected one leaves the method on the line
    // before.
    this.rememberInviter();
    return account;
  }

  protected override takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<boolean> {
    return payAtDwel(this.dwelSdk!, {
      productid: order.linkId,
      price: order.price,
      roleid: order.playerId,
      rolename: player.nickname,
      rolelevel: String(player.level),
      extradata: order.queryId,
      serverid: String(order.serverid),
      gamecno: order.orderid,
    });
  }

  protected override report(role: RoleReport): void {
    reportToDwel(this.dwelSdk!, role);
  }

  /**
   * Refuses an empty text without asking the channel. The code may come as a number or a text, so
   * it is compared as text: 0 and '0' both allow the content, and any other code refuses it.
   */
  protected override async allowsText(content: string): Promise<boolean> {
    if (!content) return false;
    const { errcode } = await askDwel<TextCheck>(handler => this.dwelSdk!.msgSecCheck({ content }, handler));
    return String(errcode) === '0';
  }
}

export const adapters: Adapters = {
  DornXCXSDK,
  ...editions(DornXCXSDK, { ZKXcxSDK: { userType: SDK_TYPE.DornXcx, gameId: 234, adId: '_80945' } }),
};
