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

/** What became of a request: its answer, or why there is none. */
export interface LoginResult<Answer> {
  rsp?: Answer;
  errMsg?: string;
}

/** How many of the newest recommended servers take new roles. */
const enterNewServer = 999;

/** Logs roles in and out, makes new ones, and remembers what the player has agreed to. */
export class ModelLogin extends ModelBehavior {
  declare static readonly instance: ModelLogin;

  /** True until an account enters the game for the first time in this run. */
  firstLogin = true;
  /** Whether the player has the guide behind him. */
  isSkipGuide = false;
  /** Whether he has won the small game that some builds begin with. */
  isPassMiniGame = false;
  /** The answer to the last login of a role; nothing when the server has let nobody in. */
  roleLogin: CmdPlayerLoginRspMsg | undefined;
  /** The servers on which the account may play; any, until that is known. */
  tlEnterServer: readonly ServerRecord[] | undefined;

  override async enter(): Promise<void> {
    await super.enter();
    this.synchronousCreateLimit();
  }

  // ---- Roles

  /**
   * Logs the account's role in on the chosen server. An answer whose `playerId` is 0 says that it has none there.
   * Without an account this leads back to the login and gives nothing.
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

  /** Asks for the player's data. Gives whether they have come. */
  async enterGame(isReconnect = false): Promise<boolean> {
    const answer = await DI.ModelMgr.ModelTime.CmdPlayerDataReqMsg(isReconnect);
    if (answer) this.isSkipGuide = answer.guidePass;
    return !!answer;
  }

  /** Gives whether the server has let the role go. */
  async reqLoginOut(): Promise<boolean> {
    return !!(await DI.Net.send(new RequestPlayerLoginOut()));
  }

  /** Brings `tlEnterServer` up to date with the servers and the account's roles. */
  synchronousCreateLimit(): void {
    const { ModelServer } = DI.ModelMgr;
    const openTime = ({ serverOpenTime = 0 }: ServerRecord) => serverOpenTime;
    const newest = ModelServer.tlServerListRecommend.toSorted((a, b) => openTime(b) - openTime(a));
    const played = (ModelServer.tlRoleInfo ?? []).map(role => ModelServer.getServerInfoById(role.serverId));
    this.tlEnterServer = [...newest.slice(0, enterNewServer), ...played.filter(server => !!server)];
  }

  /** Whether the account may play on a server. */
  isCanCreateRole({ id }: ServerRecord): boolean {
    return this.tlEnterServer?.some(server => server.id === id) ?? true;
  }

  // ---- What the player has agreed to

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

  /** Asks for consent to the privacy policy where the platform wants that first. Gives whether it asks now. */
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

  /** What the game server wants to know of whoever logs in, and how he proves his account. */
  describeClient(): Partial<CmdClientVO> {
    const { ModelAccount, ModelPublicData, ModelServer } = DI.ModelMgr;
    const { serverBackstageData, versionData } = ModelPublicData;
    return {
      serverId: ModelServer.serverId,
      userType: DI.SDKMgr.loginSdkType,
      openId: ModelAccount.getOpenID() ?? '',
      // The center server vouches for accounts of a channel.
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

/** The player whose invitation led this one here, where the host has kept it. */
function findInviter(): Int64 | undefined {
  const query = findMiniGameHost()?.getStorageSync?.('wx_query') as { playerId?: string } | undefined;
  return parseInt64(query?.playerId) || undefined;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelLogin: ModelLogin;
  }
}
