/*
 * Carries an account through login in two steps that share the `UserInfo` object.
 * `sdkVerification` asks the channel's service and overwrites the account's id, type and time
 * stamp with the confirmed ones; `requestData` then sends that id to the center server, so it has
 * to come second. Its answer ends up in `dataAfterLogin`, in the account and in `ModelServer`,
 * unless another account has become current meanwhile. `requestPayConfiData` is independent of
 * both and caches its result in `ModelServer`.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { PayConfig } from '#app/game/recharge/pay/pay-config';
import { SDK_TYPE } from '#app/game/sdk/sdk-type';
import type { UserInfo } from '#app/game/sdk/user-info';
import type { CmdUserLoginRspMsg } from '#app/generated/messages';
import { AppNetwork } from '#app/net/app-network';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { ModuleMgr } from '#main/module-mgr';
import { systemVersion } from '#platform/host/device';
import { deviceTime } from '#platform/time/time';
import { networkName, platformName } from './device-names';

interface VerificationAnswer {
  status?: number;
  /** JSON of a {@link Verified}. */
  message?: string;
}

/**
 * Only a `returnCode` of 1 confirms the login. The access token comes in `accessToken` or else in
 * `other`.
 */
interface Verified {
  returnCode: number;
  timestamp: number;
  openId: string;
  userType: number;
  accessToken?: string;
  other?: string;
}

/** Whether it is an account of the game itself. The game server verifies those without a channel. */
const isOwn = ({ userType }: UserInfo): boolean => userType === SDK_TYPE.OsTra;

/**
 * Turns a channel's login into a game account: the channel's service verifies it, and the center server returns its
 * roles.
 */
export class ServerDataAfterLogin extends ScriptObject {
  /** The center server's answer to the last login. */
  dataAfterLogin: CmdUserLoginRspMsg | null = null;

  /** Returns whether the channel's service confirms the login. */
  async sdkVerification(account: UserInfo): Promise<boolean> {
    if (isOwn(account)) return true;
    this.clear();
    const { serverBackstageData } = DI.ModelMgr.ModelPublicData;
    const { userType, openId, token, timeStamp, channelId, extra } = account;
    // These fields are logged, so the token is left out here and joins only the request below, as
    // `sign`.
    const shown = {
      userType,
      openId,
      ...serverBackstageData.channel,
      ver: serverBackstageData.getVersionName(),
      timestamp: timeStamp,
      channel: channelId,
    };
    const address = serverBackstageData.getSdkLoginUrl();
    this.log('sdk验证地址', address, shown);
    // `JSON.stringify` skips undefined values, so an empty `extra` sends no `other` at all.
    const data = JSON.stringify({ ...shown, sign: token, other: extra || undefined });
    const answer = await FW.Http.get<VerificationAnswer>(address, { data });
    const verified = this.readVerification(answer);
    // A failed verification leaves the account as it was.
    if (!verified) return false;
    account.timeStamp = verified.timestamp;
    account.openId = verified.openId;
    account.userType = verified.userType;
    account.douyinAccessToken = verified.accessToken ?? verified.other;
    return true;
  }

  /** Logs the account in at the center server and loads its roles. Returns whether that succeeded. */
  async requestData(account: UserInfo): Promise<boolean> {
    const { serverBackstageData, Imei } = DI.ModelMgr.ModelPublicData;
    this.clear();
    // Has to finish before the login message is sent. `init` runs only if `loadModuleProto` gives
    // a truthy result.
    if (await ModuleMgr.inst.loadModuleProto()) await FW.ProtoHttp?.init();
    const answer = await AppNetwork.instance.sendHttp('CmdUserLoginReqMsg', {
      cmdUser: { userType: DI.SDKMgr.loginSdkType, openId: account.openId },
      cmdUserChannel: serverBackstageData.channel,
      cmdUserClientInfo: {
        imei: Imei,
        mac: 'mac',
        idfa: '',
        mobileModel: '',
        mobileNumber: '',
        versionName: serverBackstageData.getVersionName(),
        versionCode: String(serverBackstageData.getVersionCode()),
        systemName: platformName(),
        systemVersion: systemVersion(),
        networkType: networkName(),
      },
    });
    if (!answer) return false;
    // True means that the server answered; `take` may still have dropped the answer because the
    // account changed.
    await this.take(answer, account);
    return true;
  }

  /** Loads the products on sale, unless they are loaded already. Returns whether that succeeded. */
  async requestPayConfiData(): Promise<boolean> {
    const { ModelServer, ModelPublicData } = DI.ModelMgr;
    if (ModelServer.payConfig) return true;
    const answer = await FW.Http.get<{ status: number; data: PayConfig }>(
      ModelPublicData.getPayConfigUrl() ?? '',
    );
    // Nothing is stored on failure, so the next call requests the products again.
    if (answer?.status !== 1) return false;
    this.log('PayConfig', answer.data);
    ModelServer.payConfig = answer.data;
    return true;
  }

  /**
   * Forgets the previous login before a new one is requested; if that fails, both stay null
   * instead of showing another account's roles.
   */
  private clear(): void {
    this.dataAfterLogin = null;
    DI.ModelMgr.ModelServer.tlRoleInfo = null;
  }

  private readVerification(answer: VerificationAnswer | undefined): Verified | undefined {
    if (!answer) {
      this.log('sdk验证', '返回数据为空');
      return undefined;
    }
    // Two levels must agree: `status` 1 for the request itself, then `returnCode` 1 inside the
    // JSON of `message`.
    if (answer.status !== 1 || !answer.message) {
      this.error('sdk验证失败 status', answer.status);
      return undefined;
    }
    const verified = Func.getJsonDataByStr<Verified>(answer.message);
    if (verified?.returnCode === 1) return verified;
    this.error('sdk验证失败 returnCode', verified?.returnCode);
    return undefined;
  }

  private async take(answer: CmdUserLoginRspMsg, account: UserInfo): Promise<void> {
    const { ModelAccount, ModelLogin, ModelServer, ModelTime, ModelWx } = DI.ModelMgr;
    // Compares identity, not ids: logging in again with a new object also makes this answer
    // outdated.
    const isCurrent = () => ModelAccount.getUserInfo() === account;
    if (!isCurrent()) return;
    this.dataAfterLogin = answer;
    account.extra = answer.extra;
    account.ip = answer.ip;
    if (!isOwn(account)) Object.assign(account, { loginToken: '', timeStamp: 0 });
    // Scales the server's time by 1000, so 5 becomes 5000. If it is 0 or missing, the device's
    // clock is used.
    ModelTime.setServerTimeByPlayerEnter(answer.serverTime ? answer.serverTime * 1000 : deviceTime());
    this.log('设置服务器时间');
    void ModelWx.sendLoginOrLogout('login');
    // If this fails, the roles are still usable with the old server list.
    await ModelServer.requestServerListAfterFirstData();
    // The account may have changed during the wait above, so it is checked again before the roles
    // are stored.
    if (!isCurrent()) return;
    ModelServer.tlRoleInfo = answer.tlCmdUserPlayer;
    ModelServer.updateSelectServerIdByRoleInfo();
    ModelLogin.synchronousCreateLimit();
    // Comes last, so listeners already find the roles and the selected server updated.
    DI.DIEvent.dispatchEvent(DIEventType.CmdUserLoginReqMsg);
  }
}
