import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { networkName, platformName } from '#app/game/start-up/device-names';
import type { ServerRecord } from '#app/game/start-up/server-record';
import type { CmdGenderEnum } from '#app/generated/enums';
import type { CmdClientVO, CmdPlayerLoginRspMsg, CmdPlayerRegRspMsg } from '#app/generated/messages';
import { RequestPlayerLogin, RequestPlayerLoginOut, RequestPlayerReg } from '#app/generated/requests';
import { EngineMain, privacyIsPlatform } from '#engine/engine-main';
import { type Int64, parseInt64 } from '#framework/proto/int64';
import { browserName } from '#platform/host/device';
import { findMiniGameHost } from '#platform/host/mini-game-host';

/** The answer to a request, or an error message. */
export interface LoginResult<Answer> {
  rsp?: Answer;
  errMsg?: string;
}

/** Number of the newest recommended servers that accept new roles. */
const enterNewServer = 999;

/** Login, logout and registration of roles, and the player's consent to agreements. */
export class ModelLogin extends ModelBehavior {
  declare static readonly instance: ModelLogin;

  /** True until an account enters the game for the first time since the start. */
  firstLogin = true;
  /** Whether the player has finished the guide. */
  isSkipGuide = false;
  /** Whether the player has finished the small game with which some builds begin. */
  isPassMiniGame = false;
  /** Answer to the last login of a role; `undefined` if the login failed. */
  roleLogin: CmdPlayerLoginRspMsg | undefined;
  /** Servers on which the account may play; `undefined` allows all. */
  tlEnterServer: readonly ServerRecord[] | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.synchronousCreateLimit();
  }

  // ---- Roles

  /**
   * Logs the account's role in on the chosen server. A `playerId` of 0 in the answer means that there is no role yet.
   * Without an account, returns to the login screen and resolves to `undefined`.
   */
  async playerLogin(): Promise<LoginResult<CmdPlayerLoginRspMsg> | undefined> {
    const account = DI.ModelMgr.ModelAccount.getUserInfo();
    if (!account?.openId) {
      this.error('自定义错误:角色数据为空, 或者角色OpenId为空返回登录界面');
      void DI.GameStateMgr.switchToLoginByMyself();
      return undefined;
    }
    const request = new RequestPlayerLogin({ clientVO: this.describeClient(), extra: account.extra });
    this.roleLogin = await DI.Net.sendNow(request);
    return toResult(this.roleLogin);
  }

  /** @param avatarRefId - a row of `ornamentRef` */
  async playerRegist(
    nickname = '',
    gender: CmdGenderEnum,
    avatarRefId: number,
  ): Promise<LoginResult<CmdPlayerRegRspMsg>> {
    const request = new RequestPlayerReg({
      clientVO: this.describeClient(),
      nickname,
      gender,
      extra: DI.ModelMgr.ModelAccount.getUserInfo()?.extra,
      avatarRefId: String(avatarRefId),
      inviterId: this.isSharing ? findInviter() : undefined,
    });
    return toResult(await DI.Net.send(request));
  }

  /** Requests the player's data. Returns whether it has arrived. */
  async enterGame(isReconnect = false): Promise<boolean> {
    const answer = await DI.ModelMgr.ModelTime.CmdPlayerDataReqMsg(isReconnect);
    if (answer) this.isSkipGuide = answer.guidePass;
    return !!answer;
  }

  /** Returns whether the server has logged the role out. */
  async reqLoginOut(): Promise<boolean> {
    return !!(await DI.Net.send(new RequestPlayerLoginOut()));
  }

  /** Updates `tlEnterServer` from the server list and the account's roles. */
  synchronousCreateLimit(): void {
    const { ModelServer } = DI.ModelMgr;
    const openTime = ({ serverOpenTime = 0 }: ServerRecord) => serverOpenTime;
    const newest = ModelServer.tlServerListRecommend.toSorted((a, b) => openTime(b) - openTime(a));
    const played = (ModelServer.tlRoleInfo ?? []).map(role => ModelServer.getServerInfoById(role.serverId));
    this.tlEnterServer = [...newest.slice(0, enterNewServer), ...played.filter(server => !!server)];
  }

  /** Returns whether the account may play on a server. */
  isCanCreateRole({ id }: ServerRecord): boolean {
    return this.tlEnterServer?.some(server => server.id === id) ?? true;
  }

  // ---- Consent

  getTgAgreement(channelCode: string | null): boolean {
    return EngineMain.readLocalStorage(`tgAgreement${channelCode}`) === 'true';
  }

  saveTgAgreement(isAgreed: boolean, channelCode: string | null): void {
    if (!channelCode) {
      this.error('saveTgAgreement channelCode null');
      return;
    }
    this.log('saveTgAgreement', isAgreed);
    EngineMain.saveLocalStorage(`tgAgreement${channelCode}`, isAgreed);
  }

  /** Asks for consent to the privacy policy if the platform requires it. Returns whether the dialog was opened. */
  isShowLoginPrivacy(): boolean {
    const platform = this.privacyPlatform;
    if (!privacyIsPlatform[platform] || this.getPrivacyState() === 'true') return false;
    DI.CtrlMgr.CtrlLogin._xiaomiTips.load();
    return true;
  }

  savePrivacyState(state: 'true' | 'false'): void {
    if (this.privacyPlatform) EngineMain.saveLocalStorage(this.privacyPlatform, state);
  }

  getPrivacyState(): string | undefined {
    if (!this.privacyPlatform) return undefined;
    return EngineMain.readLocalStorage(this.privacyPlatform) || 'false';
  }

  private get privacyPlatform(): string {
    return DI.ModelMgr.ModelPublicData.serverBackstageData.showPrivacy;
  }

  private get isSharing(): boolean {
    return !!DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig.isShowShareGift;
  }

  /** Describes the client for the game server, with the token that proves the account. */
  describeClient(): Partial<CmdClientVO> {
    const { ModelAccount, ModelPublicData, ModelServer } = DI.ModelMgr;
    const { serverBackstageData, versionData } = ModelPublicData;
    return {
      serverId: ModelServer.serverId,
      userType: DI.SDKMgr.loginSdkType,
      openId: ModelAccount.getOpenID() ?? '',
      // Accounts of a channel carry a token of the center server.
      sign: ModelAccount.getLoginToken() || ModelAccount.getUserInfo()?.extra || '',
      loginCheckTime: ModelAccount.getTimeStamp() ?? 0,
      mac: 'mac',
      curVersion: serverBackstageData.getVersionName(),
      ...serverBackstageData.channel,
      clientSystemVersion: versionData.name,
      networkType: networkName(),
      browserType: browserName(),
      phoneModel: '',
      phoneImei: ModelPublicData.Imei,
      phoneNumber: '',
      sourcetype: '',
      phonePlatform: platformName(),
      shareState: this.isSharing ? 1 : 0,
    };
  }
}

function toResult<Answer>(rsp: Answer | undefined): LoginResult<Answer> {
  return rsp ? { rsp } : { errMsg: 'error' };
}

/** Returns the id of the player who invited this one, if the host has stored it. */
function findInviter(): Int64 | undefined {
  const query = findMiniGameHost()?.getStorageSync?.('wx_query') as { playerId?: string } | undefined;
  return parseInt64(query?.playerId) || undefined;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelLogin: ModelLogin;
  }
}
